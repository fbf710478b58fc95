// `npm run gallery shop` photographs the samples of a feature; a topic ("shop/robbing"), views and single samples may
// be named as well. Further words choose one language ("english", "chinese"), the screen ("750x1000"; a long one has a
// notch), the browser ("firefox", "webkit"), and "app" puts the client into one.
import { mkdirSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import type { lumo as Lumo } from '../src/lumo.ts';
import { appShell } from '../tests/support/appShell.ts';
import { Game } from '../tests/support/game.ts';
import { type FiledSample, findSamples } from '../tests/tour/onDisk.ts';
import { browserNames } from './browsers.ts';
import { contactSheets, type Shot } from './contactSheets.ts';

/** The register in the page. */
declare const lumo: typeof Lumo;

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
const shots = samples.flatMap((sample, n) => byLanguage.map((all) => ({ sample, ...all[n] })));

if (wanted.length === 0) rmSync(folder, { recursive: true, force: true });
mkdirSync(`${folder}/views`, { recursive: true });
for (const { title, picture } of shots) writeFileSync(`${folder}/views/${title}.png`, picture);
const sheetOf = ({ folder }: FiledSample): string =>
  wanted.length ? wanted[0].replaceAll('/', '-') : folder.split('/')[0];
for (const name of new Set(samples.map(sheetOf))) {
  for (const old of readdirSync(folder)) if (old.replace(/-\d+\.png$/, '') === name) rmSync(`${folder}/${old}`);
  const sheets = await contactSheets(shots.filter(({ sample }) => sheetOf(sample) === name));
  sheets.forEach(({ picture, shots }, n) => {
    writeFileSync(`${folder}/${name}-${n + 1}.png`, picture);
    console.log(`${folder}/${name}-${n + 1}.png  ${[...new Set(shots.map(({ sample }) => sample.name))].join(' ')}`);
  });
}

const faulty = shots.filter(({ fault }) => fault);
for (const { title, fault } of faulty) console.log(`✗ ${title}: ${fault}`);
console.log(`At full size: ${folder}/views/${samples.length === 1 ? shots.at(-1)!.title : '<sample>-<zh|en>'}.png`);
process.exit(faulty.length > 0 ? 1 : 0);

async function photographAll(language: 'zh' | 'en'): Promise<Shot[]> {
  const { page, faults } = await game.visit({ stepped: true, language });
  const shots: Shot[] = [];
  for (const { name } of samples) {
    try {
      await page.evaluate((name) => lumoSamples!.enter(name), name);
      if (height / width > 2) await page.evaluate(showNotch);
      await page.evaluate((name) => lumoSamples!.open(name), name);
    } catch (error) {
      faults.unshift((error as Error).message.replace('page.evaluate: ', ''));
    }
    const address = await page.evaluate(() => lumoSamples!.photograph());
    const picture = Buffer.from(address.slice(address.indexOf(',')), 'base64');
    shots.push({ title: `${name}-${language}`, picture, fault: faults.splice(0)[0]?.split('\n')[0] });
  }
  return shots;
}

function showNotch(): void {
  lumo.AppConfig.isPHX = true;
  if (!lumo.GameMain.getMenuPanel()) return;
  lumo.MenuPanel.show();
  lumo.ToolBarPanel.show();
}
