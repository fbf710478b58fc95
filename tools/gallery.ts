import type { UncheckedView } from '../src/ui/panel/viewNames.ts';
import { mkdirSync, rmSync } from 'node:fs';
import sharp from 'sharp';
import type { lumo as Lumo } from '../src/lumo.ts';
import { Game } from '../tests/support/game.ts';
import { notViews, samples } from './gallerySamples.ts';
import { registeredNames } from './lumoTypes.ts';

/** The register in the page. */
declare const lumo: typeof Lumo;

interface Shot {
  view: string;
  picture: Buffer;
  /** Why the picture does not show what it should. */
  fault?: string;
}

const patience = 10_000;
const columns = 6;
const rows = 4;

// `npm run gallery shop` opens only the views of that feature, or the one view of that name. Further words choose the
// screen and the language: `npm run gallery shop 750x1000 english`. A long screen has a notch.
const words = process.argv.slice(3);
const size = words.find((word) => /^\d+x\d+$/.test(word));
const [width, height] = (size ?? '750x1334').split('x').map(Number);
const card = { width: 250, height: Math.round((250 * height) / width), label: 44, gap: 10 };
const isEnglish = words.includes('english');
const only = words.find((word) => word !== size && word !== 'english');
const folder = ['.cache/gallery', size, isEnglish && 'english'].filter(Boolean).join('-');

const featureOf = new Map([...registeredNames()].map(([name, file]) => [name, file.split('/')[0]]));
const game = await Game.open({ screen: { width, height } });
if (isEnglish) await game.context.addInitScript(() => localStorage.setItem('LanguageType', '3'));
const { page, player, faults } = await game.visit({ view: 'WidgetsView' });
await player.see('WidgetsView');
if (height / width > 2) await page.evaluate(showNotch);
const shots: Shot[] = [];
for (const view of await registeredViews()) {
  if (!only || view === only || featureOf.get(view) === only) shots.push(await photograph(view));
}
await game.close();

if (!only) rmSync(folder, { recursive: true, force: true });
mkdirSync(`${folder}/views`, { recursive: true });
for (const { view, picture } of shots) await sharp(picture).toFile(`${folder}/views/${view}.png`);
for (const [feature, theirs] of groupByFeature(shots)) await layOut(feature, theirs);

const faulty = shots.filter((shot) => shot.fault);
for (const { view, fault } of faulty) console.log(`${view}: ${fault}`);
console.log(`${shots.length} views photographed, ${faulty.length} with faults: see ${folder}`);
process.exit(faulty.length > 0 ? 1 : 0);

function showNotch(): void {
  lumo.AppConfig.isPHX = true;
  lumo.MenuPanel.show();
  lumo.ToolBarPanel.show();
}

/** Every class that can be opened as a panel. */
async function registeredViews(): Promise<string[]> {
  const found = await page.evaluate(() => {
    const classes = lumo as unknown as Record<string, { prototype?: object } | undefined>;
    return Object.keys(classes).filter((name) => classes[name]?.prototype instanceof lumo.GPanel);
  });
  return [...new Set([...found, ...Object.keys(samples)])].filter((view) => !notViews.has(view)).sort();
}

/** Views are opened one after the other in the same game, as a player would. */
async function photograph(view: string): Promise<Shot> {
  faults.length = 0;
  await page.evaluate(() => {
    lumo.UpManager.closeAll(false);
    lumo.ApplicationMediator.app().topLevel.removeChildren();
  });
  try {
    await page.evaluate(samples[view] ?? openPlainly, view);
    await page.waitForFunction((name) => lumoTest?.rect(name), view, { timeout: patience });
    await page.waitForLoadState('networkidle');
    await player.frames(12);
  } catch (error) {
    faults.unshift((error as Error).message);
  }
  return { view, picture: await page.screenshot(), fault: faults[0]?.split('\n')[0] };
}

/** What brings no frame of its own fills the screen, or is a page of a tabbed popup. */
function openPlainly(name: string): void {
  const { PopUpComponent, UpManager } = lumo;
  const view = UpManager.newView(name as UncheckedView);
  if (!view) return;
  const isWhole = view.width >= 750;
  UpManager.popView(view, name, isWhole ? UpManager.STYLE_FULL : UpManager.STYLE_UP);
  if (PopUpComponent.getPopUpComponent(view) || isWhole) return;
  UpManager.closeAll(false);
  UpManager.tabOneView(name, name, name as UncheckedView);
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
        const small = await sharp(shot.picture).resize(card.width, card.height).toBuffer();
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
