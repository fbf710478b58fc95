import { afterEach, expect, test } from 'vitest';
import { play, type Playing, type PlayOptions } from '../../tests/support/play.ts';
import { device } from '../../tests/support/play/device.ts';
import { expectEntrance } from '../../practice/activity/timetable.ts';
import { chooseSeason, type Season } from '../../practice/kit/index.ts';
import { partedFeatures } from '../../tools/lateScreens.ts';
import type { MainButton } from '../boot/main/MainButton.ts';
import { lumo } from '../lumo.ts';
import { ActivityTyps } from './shared/activityTypes.ts';
import { lateScreens } from './lateScreens.ts';

const screens = Object.fromEntries(
  [...partedFeatures().late.values()].flat().map((name) => [name, (lumo as unknown as Record<string, unknown>)[name]]),
);
/** Who has asked for one that was not there. */
const asked: string[] = [];

/** As players' builds have it: until the returned function is called, only the main screen's code is there. */
function bringScreensLate(): () => void {
  for (const name of Object.keys(screens)) {
    const get = (): undefined => void asked.push(`${name}${new Error().stack!.split('\n').slice(2, 8).join('\n')}`);
    Object.defineProperty(lumo, name, { get, configurable: true, enumerable: true });
  }
  lateScreens.expect();
  let arrive!: () => void;
  const download = new Promise<void>((done) => (arrive = done)).then(giveScreens);
  Object.assign(device.client, { fetchScreens: () => download });
  return arrive;
}

function giveScreens(): void {
  for (const [name, value] of Object.entries(screens)) {
    Object.defineProperty(lumo, name, { value, configurable: true, enumerable: true, writable: true });
  }
}

const companyButton = (game: Playing) => Reflect.get(game.view(lumo.ToolBarPanel), 'CompanyBtn') as MainButton;

afterEach(() => {
  giveScreens();
  lateScreens.arrive();
  asked.length = 0;
});

test.each<PlayOptions & { season?: Season; isFounded?: boolean }>([
  { like: 'complete' },
  { like: 'tycoon', season: 'fairs' },
  { like: 'tycoon', season: 'winter' },
  { like: 'new' },
  { like: 'unattended', opening: true },
  { like: 'unattended', opening: true, isFounded: true },
])('the main screen stands without any other: $like $season', async ({ season, isFounded = false, ...options }) => {
  const arrive = bringScreensLate();
  const game = await play({ ...options, login: false, given: (_, world) => season && chooseSeason(world, season) });
  lumo.TaskGuide.isFirst = isFounded;
  await game.enter();
  await game.wait(8000);
  expect(asked).toEqual([]);
  arrive();
  await game.wait(1000);
});

test('an offer that opens by itself at the login comes with the screens', async () => {
  const arrive = bringScreensLate();
  const game = await play({
    given(player, world) {
      chooseSeason(world, 'sales');
      expectEntrance(player, ActivityTyps.Activity_First);
    },
  });
  expect(asked).toEqual([]);
  arrive();
  await game.wait(1000);
  expect(game.shows(lumo.ActivityFrist)).toBe(true);
});

test('what is tapped, told and celebrated too early comes with the screens', async () => {
  const arrive = bringScreensLate();
  const game = await play();
  const { gold } = game.player.role;
  await game.push('GResMoneyInfo', { gold: gold + 5 });
  lumo.EffectManager.startupEffect(lumo.IEffectType.CompanyUpgrade, { level: 13 } as never);
  await game.tap(companyButton(game));
  await game.tap(companyButton(game));
  await game.wait(15_000);
  expect([lumo.UpManager.havePanel, lumo.RoleData.Gold, asked]).toEqual([false, gold, []]);
  expect(game.toasts).toEqual([lumo.Language.getLanguage('listLoading')]);
  arrive();
  await game.wait(1000);
  expect(lumo.RoleData.Gold).toBe(gold + 5);
  expect(await game.celebrate()).toHaveLength(1);
  expect(lumo.UpManager.havePanel).toBe(true);
});

test('who leaves while the screens are on their way finds a game that answers', async () => {
  const arrive = bringScreensLate();
  const game = await play();
  await game.tap(companyButton(game));
  await game.reload();
  arrive();
  await game.wait(1000);
  expect([lumo.UpManager.havePanel, asked]).toEqual([false, []]);
  await game.tap(companyButton(game));
  expect(lumo.UpManager.havePanel).toBe(true);
});
