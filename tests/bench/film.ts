import type { Page } from 'playwright-core';
import type { Measure } from '../support/bench.ts';
import { slowProcessor } from '../support/browser.ts';
import { comeBack, seeMainScreen } from '../support/company.ts';
import { Film } from '../support/Film.ts';
import { followGuideInBrowser } from '../support/followGuide.ts';
import { Game, type Visit } from '../support/game.ts';
import { slowDown } from '../support/line.ts';

export const weighs = true;

const LINE = { down: 9, up: 9, latency: 170 };
const PROCESSOR = 4;
/** Milliseconds in which somebody sees what a screen is about. */
const GLANCE = 1500;

/**
 * The first minutes as players see them: someone new until the first task, that player's next login, and a grown company
 * on a phone that has kept nothing yet. No picture may lack its ground, its scene or its people.
 */
export default async function film(): Promise<Measure[]> {
  return [...(await meetGame('this machine')), ...(await meetGame('a phone')), ...(await bringCompany())];
}

type Device = 'this machine' | 'a phone';

const empty = (what: string, value: number): Measure => ({
  name: `${what}: empty pictures`,
  value,
  unit: '',
  budget: 0,
});

/** On a phone only in a browser that can be slowed. */
async function openOn(device: Device, game: Game): Promise<Page | null> {
  const page = await game.context.newPage();
  if (device === 'this machine') return page;
  if (!(await slowProcessor(page, PROCESSOR))) return null;
  await slowDown(page, LINE);
  return page;
}

async function meetGame(device: Device): Promise<Measure[]> {
  const game = await Game.open();
  try {
    const scenes = await Film.of(game, device);
    const page = await openOn(device, game);
    if (!page) return [];
    const visit = await game.visit({ page });
    const { player } = visit;
    await player.tap('LoadingUI.m_agreeCb');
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

    await page.reload();
    const { toGame } = await logIn(visit);
    const later = await scenes.cut(page, '3 next login');
    return [
      empty(`${device}, from "Enter game" to "Hire"`, choosing),
      empty(`${device}, from "Hire" to the first task`, beginning),
      { name: `${device}, from "Hire" to the first task`, value: toTask, unit: 's', budget: 25 },
      empty(`${device}, next login`, later),
      { name: `${device}, next login to main screen`, value: toGame, unit: 's', budget: 3 },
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
    const page = await openOn('a phone', game);
    if (!page) return [];
    const { toGame, toCity } = await logIn(await comeBack(game, 'complete', {}, { page }));
    return [
      empty('a new phone, grown company', await scenes.cut(page, '4 grown company')),
      { name: 'a new phone, login to main screen', value: toGame, unit: 's', budget: 2.1 },
      { name: 'a new phone, login to all pictures', value: toCity, unit: 's', budget: 5 },
    ];
  } finally {
    await game.close();
  }
}

/** Presses the button as soon as it is there, and looks at the city. Answers the seconds from then on. */
async function logIn(visit: Visit): Promise<{ toGame: number; toCity: number }> {
  const { page, player } = visit;
  await player.see('LoadingUI.m_pLoginBtn');
  const pressed = performance.now();
  const passed = (): number => (performance.now() - pressed) / 1000;
  await player.tap('LoadingUI.m_pLoginBtn');
  await seeMainScreen(visit);
  const toGame = passed();
  await player.caughtUp();
  const toCity = passed();
  await page.waitForTimeout(GLANCE);
  return { toGame, toCity };
}
