import type { Page } from 'playwright-core';
import type { Lumo } from '../../src/lumo.generated.ts';
import type { MapBase } from '../../src/map/ground/MapBase.ts';
import type { Measure } from '../support/bench.ts';
import { keepFiles, slowProcessor } from '../support/browser.ts';
import { comeBack, seeMainScreen } from '../support/company.ts';
import { Film, type Scene } from '../support/Film.ts';
import { followGuideInBrowser } from '../support/followGuide.ts';
import { Game, type Visit } from '../support/game.ts';
import { slowDown } from '../support/line.ts';
import { slowRoadTo } from '../support/slowRoad.ts';

/** There in the page. */
declare const lumo: Lumo;

export const weighs = true;
export const isByNameOnly = true;

const LINE = { down: 9, up: 9, latency: 170 };
const PROCESSOR = 4;
/** Milliseconds in which somebody sees what a screen is about. */
const GLANCE = 1500;
/** Staff, land, a shop, and its manager. */
const TASKS = 4;

/**
 * The first minutes as players see them: someone new until the first shop has a manager, that player's next login, and a
 * grown company on a phone that has kept nothing yet. No picture may lack its ground, its scene or its people. Of whatever
 * else comes late, the table names the file and the view, and tells in how many pictures.
 */
export default async function film(): Promise<Measure[]> {
  return [...(await meetGame('this machine')), ...(await meetGame('a phone')), ...(await bringCompany())];
}

/** In seconds. */
const BUDGETS = {
  'this machine': { toTask: 17, toGame: 1 },
  'a phone': { toTask: 19, toGame: 2 },
};
type Device = keyof typeof BUDGETS;

/** In so many pictures a grown company's own buildings may be late. */
const OWN = 5;

/** How many of a scene's pictures lack something large, how many anything at all, and then what that was. */
function gaps(what: string, { empty, late, missing }: Scene, lateBudget?: number): Measure[] {
  const count = (name: string, value: number, budget?: number): Measure => ({ name, value, unit: '', budget });
  return [
    count(`${what}: empty pictures`, empty, 0),
    count(`${what}: pictures in which something is late`, late, lateBudget),
    ...[...missing]
      .sort(([, a], [, b]) => b - a)
      .map(([name, value]) => count(`${what}, without ${name}`, value, name === 'own building' ? OWN : undefined)),
  ];
}

/** Only Chromium can have a phone's processor as well as its line. */
async function openOn(device: Device, game: Game): Promise<{ page: Page; at?: string }> {
  const page = await game.context.newPage();
  if (device === 'this machine') return { page };
  if (!(await slowProcessor(page, PROCESSOR))) return { page, at: await slowRoadTo(game.practice.url, LINE) };
  await slowDown(page, LINE);
  return { page };
}

async function meetGame(device: Device): Promise<Measure[]> {
  const budgets = BUDGETS[device];
  const game = await Game.open();
  try {
    keepFiles(game.context);
    const scenes = await Film.of(game, device);
    const visit = await game.visit(await openOn(device, game));
    const { page, player } = visit;
    // What counts here is the game's time: between two steps the guide's pupil looks long enough.
    player.glance = 0;
    await player.tap('LoadingUI.m_agreeCb');
    await scenes.roll(page);
    await player.tap('LoadingUI.m_pLoginBtn');
    for (const button of ['RoleCreate.Btn_Sure', 'SecretaryCreateView.btn_Sure']) {
      await player.see(button);
      await page.waitForTimeout(GLANCE);
      await player.tap(button);
    }
    const choosing = await scenes.cut(page, '1 who are you');

    const hired = performance.now();
    let toTask = 0;
    await followGuideInBrowser(
      player,
      () => toTask,
      async ({ what }) => {
        // Until then there is only somebody to listen to.
        if (/^\d/.test(what)) toTask = (performance.now() - hired) / 1000;
      },
    );
    const beginning = await scenes.cut(page, '2 to the first task');

    const tasks = new Set<unknown>();
    await followGuideInBrowser(
      player,
      () => tasks.size > TASKS,
      async () => tasks.add(await page.evaluate(() => globalThis.lumoTest!.pupil.task)),
    );
    const shop = await scenes.cut(page, '3 first tasks');

    await page.reload();
    const { toGame } = await logIn(visit, scenes);
    const later = await scenes.cut(page, '4 next login');
    return [
      ...gaps(`${device}, from "Enter game" to "Hire"`, choosing, 0),
      ...gaps(`${device}, from "Hire" to the first task`, beginning, 0),
      { name: `${device}, from "Hire" to the first task`, value: toTask, unit: 's', budget: budgets.toTask },
      ...gaps(`${device}, first tasks`, shop, 0),
      ...gaps(`${device}, next login`, later, 0),
      { name: `${device}, next login to main screen`, value: toGame, unit: 's', budget: budgets.toGame },
    ];
  } finally {
    await game.close();
  }
}

/** Everything is there to be seen, and nothing has been kept of it. */
async function bringCompany(): Promise<Measure[]> {
  const game = await Game.open();
  try {
    const scenes = await Film.of(game, 'a phone');
    const visit = await comeBack(game, 'complete', {}, await openOn('a phone', game));
    const { toGame, toGround } = await logIn(visit, scenes);
    return [
      ...gaps('a new phone, grown company', await scenes.cut(visit.page, '5 grown company')),
      { name: 'a new phone, login to main screen', value: toGame, unit: 's', budget: 2.5 },
      { name: 'a new phone, login to a sharp ground', value: toGround, unit: 's', budget: 5 },
    ];
  } finally {
    await game.close();
  }
}

/** Presses the button as soon as it is there, and looks at the city. Answers the seconds from then on. */
async function logIn(visit: Visit, scenes: Film): Promise<{ toGame: number; toGround: number }> {
  const { page, player } = visit;
  await player.see('LoadingUI.m_pLoginBtn');
  await scenes.roll(page);
  const pressed = performance.now();
  const passed = (): number => (performance.now() - pressed) / 1000;
  await player.tap('LoadingUI.m_pLoginBtn');
  await seeMainScreen(visit);
  const toGame = passed();
  await page.waitForFunction(() => {
    const { Utils, ImageManager } = lumo;
    return (Utils.getMapObject() as MapBase | null)?.groundInView.every((key) => ImageManager.mapCache.existRes(key));
  });
  const toGround = passed();
  await page.waitForTimeout(2 * GLANCE);
  return { toGame, toGround };
}
