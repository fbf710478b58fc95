// `npm run gallery shop` photographs the samples of a feature; a topic ("shop/robbing"), views and single samples may
// be named as well. Further words choose one language ("english", "chinese"), the screen ("750x1000"; a long one has a
// notch), the browser ("firefox", "webkit"), and "app" puts the client into one. Celebrations fill the screen: without a
// size they are photographed on a tall phone as well.
import { mkdirSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import type { lumo as Lumo } from '../src/lumo.ts';
import { appShell } from '../tests/support/appShell.ts';
import { Game } from '../tests/support/game.ts';
import { type FiledSample, findSamples } from '../tests/tour/onDisk.ts';
import { browserNames } from './browsers.ts';
import { contactSheets, type Shot } from './contactSheets.ts';

/** The register in the page. */
declare const lumo: typeof Lumo;

/** A photograph, and what its sheet is called after the folder. */
interface Take extends Shot {
  sample: FiledSample;
  shape: '' | '-tall';
}

const TALL = 1624;
const LANGUAGES = { chinese: 'zh', english: 'en' } as const;

const words = process.argv.slice(3);
const size = words.find((word) => /^\d+x\d+$/.test(word));
const [width, height] = (size ?? '750x1334').split('x').map(Number);
const named = Object.entries(LANGUAGES).flatMap(([name, language]) => (words.includes(name) ? language : []));
const languages = named.length ? named : Object.values(LANGUAGES);
const isInApp = words.includes('app');
const browser = browserNames.find((name) => words.includes(name));
const settings = [size, isInApp && 'app', browser].filter((word) => typeof word === 'string');
const wanted = words.filter((word) => !settings.includes(word) && !Object.hasOwn(LANGUAGES, word));
const folder = ['.cache/gallery', ...settings].join('-');

const samples = await findSamples(...wanted);
if (samples.length === 0) {
  console.error(`No sample answers to ${wanted.join(', ')}. Name a folder of src/ or a view: see docs/tour.md.`);
  process.exit(1);
}

const game = await Game.open({ screen: { width, height }, browser });
if (isInApp) await game.context.addInitScript(`globalThis.lumoShell = (${appShell})(() => 'complete')`);
const byLanguage = await Promise.all(languages.map(photographAll)).finally(() => game.close());
// The languages of one sample stand side by side.
const shots = byLanguage[0].flatMap((_, n) => byLanguage.map((all) => all[n]));

if (wanted.length === 0) rmSync(folder, { recursive: true, force: true });
mkdirSync(`${folder}/views`, { recursive: true });
for (const { title, picture } of shots) writeFileSync(`${folder}/views/${title}.png`, picture);
const sheetOf = ({ sample, shape }: Take): string =>
  (wanted.length ? wanted[0].replaceAll('/', '-') : sample.folder.split('/')[0]) + shape;
for (const name of new Set(shots.map(sheetOf))) {
  for (const old of readdirSync(folder)) if (old.replace(/-\d+\.png$/, '') === name) rmSync(`${folder}/${old}`);
  const sheets = await contactSheets(shots.filter((shot) => sheetOf(shot) === name));
  sheets.forEach(({ picture, shots }, n) => {
    writeFileSync(`${folder}/${name}-${n + 1}.png`, picture);
    console.log(`${folder}/${name}-${n + 1}.png  ${[...new Set(shots.map(({ sample }) => sample.name))].join(' ')}`);
  });
}

const faulty = shots.filter(({ fault }) => fault);
for (const { title, fault } of faulty) console.log(`✗ ${title}: ${fault}`);
console.log(
  `At full size: ${folder}/views/${samples.length === 1 ? byLanguage.at(-1)![0].title : '<sample>-<zh|en>'}.png`,
);
process.exit(faulty.length > 0 ? 1 : 0);

async function photographAll(language: 'zh' | 'en'): Promise<Take[]> {
  const { page, faults } = await game.visit({ stepped: true, language });
  const take = async (sample: FiledSample, shape: Take['shape'] = ''): Promise<Take> => {
    const { name } = sample;
    try {
      await page.evaluate((name) => lumoSamples!.enter(name), name);
      if (shape || height / width > 2) await page.evaluate(showNotch);
      await page.evaluate((name) => lumoSamples!.open(name), name);
    } catch (error) {
      faults.unshift((error as Error).message.replace('page.evaluate: ', ''));
    }
    const address = await page.evaluate(() => lumoSamples!.photograph());
    const picture = Buffer.from(address.slice(address.indexOf(',')), 'base64');
    return { sample, shape, title: `${name}-${language}${shape}`, picture, fault: faults.splice(0)[0]?.split('\n')[0] };
  };
  const shots: Take[] = [];
  for (const sample of samples) shots.push(await take(sample));
  const celebrations = size
    ? []
    : await page.evaluate(celebrationsAmong, [...new Set(samples.map(({ view }) => view))]);
  if (celebrations.length) await page.setViewportSize({ width, height: TALL });
  for (const sample of samples) if (celebrations.includes(sample.view)) shots.push(await take(sample, '-tall'));
  return shots;
}

function celebrationsAmong(views: FiledSample['view'][]): FiledSample['view'][] {
  return views.filter((view) => lumo[view]?.prototype instanceof lumo.EffectBase);
}

function showNotch(): void {
  lumo.AppConfig.isPHX = true;
  if (!lumo.GameMain.getMenuPanel()) return;
  lumo.MenuPanel.show();
  lumo.ToolBarPanel.show();
}
