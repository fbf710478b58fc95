import { mkdirSync, rmSync } from 'node:fs';
import sharp from 'sharp';
import { Game } from '../tests/support/game.ts';
import { registeredNames } from './lumoTypes.ts';

interface Shot {
  view: string;
  picture: Buffer;
  /** Why the picture does not show what it should. */
  fault?: string;
}

const folder = '.cache/gallery';
const pagesAtOnce = 4;
const card = { width: 250, height: 445, label: 44, gap: 10 };
const columns = 6;
const rows = 4;

// `npm run gallery shop` opens only the views of that feature, or the one view of that name.
const [, , , only] = process.argv;

const featureOf = new Map([...registeredNames()].map(([name, file]) => [name, file.split('/')[0]]));
const game = await Game.open();
const views = (await registeredViews()).filter((view) => !only || view === only || featureOf.get(view) === only);
const shots = await photographAll(views);
await game.close();

if (!only) rmSync(folder, { recursive: true, force: true });
mkdirSync(`${folder}/views`, { recursive: true });
for (const { view, picture } of shots) await sharp(picture).toFile(`${folder}/views/${view}.png`);
for (const [feature, theirs] of groupByFeature(shots)) await layOut(feature, theirs);

const faulty = shots.filter((shot) => shot.fault);
for (const { view, fault } of faulty) console.log(`${view}: ${fault}`);
console.log(`${shots.length} views photographed, ${faulty.length} with faults: see ${folder}`);
process.exit(faulty.length > 0 ? 1 : 0);

/** Every class that can be opened as a panel. */
async function registeredViews(): Promise<string[]> {
  const { page } = await game.visit();
  await page.waitForLoadState('networkidle');
  const found = await page.evaluate(() => {
    const { lumo } = globalThis as unknown as { lumo: Record<string, { prototype?: object }> };
    const panel = lumo.GPanel as unknown as (new () => object) | undefined;
    return panel ? Object.keys(lumo).filter((name) => lumo[name]?.prototype instanceof panel) : [];
  });
  await page.close();
  return found.sort();
}

async function photographAll(names: string[]): Promise<Shot[]> {
  const waiting = [...names];
  const done: Shot[] = [];
  async function work(): Promise<void> {
    for (let view = waiting.shift(); view; view = waiting.shift()) done.push(await photograph(view));
  }
  await Promise.all(Array.from({ length: pagesAtOnce }, work));
  return done.sort((a, b) => (a.view < b.view ? -1 : 1));
}

async function photograph(view: string): Promise<Shot> {
  const { page, player, faults } = await game.visit({ view });
  try {
    await player.see(view).catch((error: Error) => faults.unshift(error.message));
    await page.waitForLoadState('networkidle');
    await player.frames(2);
    return { view, picture: await page.screenshot(), fault: faults[0]?.split('\n')[0] };
  } finally {
    await page.close();
  }
}

/** Sheets of small pictures with their names, so that a whole feature is looked at in one go. */
async function layOut(feature: string, all: Shot[]): Promise<void> {
  const perSheet = columns * rows;
  for (let first = 0; first < all.length; first += perSheet) {
    const sheet = all.slice(first, first + perSheet);
    const step = { x: card.width + card.gap, y: card.height + card.label + card.gap };
    const cards = await Promise.all(
      sheet.map(async (shot, index) => {
        const left = card.gap + (index % columns) * step.x;
        const top = card.gap + Math.floor(index / columns) * step.y;
        const small = await sharp(shot.picture).resize(card.width, card.height, { fit: 'contain' }).toBuffer();
        return [
          { input: small, left, top },
          { input: label(shot), left, top: top + card.height },
        ];
      }),
    );
    const number = all.length > perSheet ? `-${first / perSheet + 1}` : '';
    await sharp({
      create: {
        width: card.gap + Math.min(columns, sheet.length) * step.x,
        height: card.gap + Math.ceil(sheet.length / columns) * step.y,
        channels: 3,
        background: '#dde6ec',
      },
    })
      .composite(cards.flat())
      .png()
      .toFile(`${folder}/${feature}${number}.png`);
  }
}

function label({ view, fault }: Shot): Buffer {
  const line = (text: string, y: number, colour: string) =>
    `<text x="2" y="${y}" font-family="sans-serif" font-size="14" fill="${colour}">${escape(text.slice(0, 36))}</text>`;
  const lines = line(view, 17, '#163a5c') + (fault ? line(fault, 36, '#c0143c') : '');
  return Buffer.from(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${card.width}" height="${card.label}">${lines}</svg>`,
  );
}

function escape(text: string): string {
  return text.replaceAll('&', '&amp;').replaceAll('<', '&lt;');
}

function groupByFeature(all: Shot[]): Map<string, Shot[]> {
  const groups = new Map<string, Shot[]>();
  for (const shot of all) {
    const feature = featureOf.get(shot.view) ?? 'other';
    groups.set(feature, [...(groups.get(feature) ?? []), shot]);
  }
  return groups;
}
