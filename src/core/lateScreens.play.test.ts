import { expect, test } from 'vitest';
import { expectEntrance } from '../../practice/activity/timetable.ts';
import { chooseSeason, type Season } from '../../practice/kit/index.ts';
import { play, type Playing, type PlayOptions } from '../../tests/support/play.ts';
import type { MainButton } from '../boot/main/MainButton.ts';
import { lumo } from '../lumo.ts';
import { ActivityTyps } from './shared/activityTypes.ts';
import { text } from './words.ts';

/** On a slow line: the other screens come when `arrive` is called. */
function slowLine() {
  let arrive!: () => void;
  const arrived = new Promise<void>((done) => (arrive = done));
  return { arrive, download: () => arrived };
}

const companyButton = (game: Playing) => Reflect.get(game.view(lumo.ToolBarPanel), 'CompanyBtn') as MainButton;

test.each<PlayOptions & { season?: Season; isFounded?: boolean }>([
  { like: 'complete' },
  { like: 'tycoon', season: 'fairs' },
  { like: 'tycoon', season: 'winter' },
  { like: 'new' },
  { like: 'unattended', opening: true },
  { like: 'unattended', opening: true, isFounded: true },
])('the main screen stands without any other: $like $season', async ({ season, isFounded = false, ...options }) => {
  const { arrive, download } = slowLine();
  const given: PlayOptions['given'] = (_, world) => season && chooseSeason(world, season);
  const game = await play({ ...options, login: false, download, given });
  lumo.TaskGuide.isFirst = isFounded;
  await game.enter();
  await game.wait(8000);
  arrive();
  await game.wait(1000);
});

test('what is tapped, told and celebrated too early comes with the screens', async () => {
  const { arrive, download } = slowLine();
  const game = await play({ download });
  const { gold } = game.player.role;
  game.player.role.gold += 5;
  await game.push('GResMoneyInfo', { gold: gold + 5 });
  lumo.EffectManager.startupEffect(lumo.IEffectType.CompanyUpgrade, { level: 13 } as never);
  await game.tap(companyButton(game));
  await game.tap(companyButton(game));
  await game.wait(15_000);
  expect([lumo.UpManager.havePanel, lumo.RoleData.Gold]).toEqual([false, gold]);
  expect(game.toasts).toEqual([text('listLoading')]);
  arrive();
  await game.wait(1000);
  expect(lumo.RoleData.Gold).toBe(gold + 5);
  expect(await game.celebrate()).toHaveLength(1);
  expect(lumo.UpManager.havePanel).toBe(true);
});

test('prizes and broadcasts of the time when the state loads are seen, and so are later ones', async () => {
  const game = await play({ login: false });
  const notice = (name: string) => ({ notice_id: 1, parameters: ['15◆1', `4◆${name}`, '20◆5'] });
  game.backstage.beforeRequest = (request) => {
    if (request !== 'GReqItemsList') return;
    game.player.push('GResNotice', notice('Early'));
    game.player.push('GResCloseBulletinRoll', { id: 1 });
    game.player.push('GResAddRandomItemList', { list: [{ item_id: 9024, number: 1 }] });
  };
  await game.enter();
  expect(game.shows(lumo.ShowRandomItemList)).toBe(true);
  const ticker = lumo.ChatNewsTickerView.Instance;
  await game.until(() => ticker.lblNew.text.includes('Early'));
  await game.push('GResNotice', notice('Late'));
  await game.until(() => ticker.lblNew.text.includes('Late'));
});

test('no window opens over the loading screen of a later login', async () => {
  const game = await play();
  let isEarly = false;
  game.backstage.beforeRequest = (request) => {
    if (request === 'GReqItemsList') {
      game.player.push('GResAddRandomItemList', { list: [{ item_id: 9024, number: 1 }] });
    } else isEarly ||= lumo.LoadControl.IS_LOADING && game.shows(lumo.ShowRandomItemList);
  };
  await game.reload();
  expect([isEarly, game.shows(lumo.ShowRandomItemList)]).toEqual([false, true]);
});

test('who is thrown out while the screens are on their way reads why, and nothing opens over it', async () => {
  const { arrive, download } = slowLine();
  const game = await play({
    download,
    given(player, world) {
      chooseSeason(world, 'sales');
      expectEntrance(player, ActivityTyps.Activity_First);
    },
  });
  await game.push('GResForcedOffline', {});
  await game.cutLine();
  arrive();
  await game.wait(1000);
  expect(await game.confirm()).toContain(text(730010));
  await game.until(() => game.shows(lumo.LoadingUI));
});

test('who leaves while the screens are on their way finds a game that answers', async () => {
  const { arrive, download } = slowLine();
  const game = await play({ download });
  await game.tap(companyButton(game));
  await game.reload();
  arrive();
  await game.wait(1000);
  expect(lumo.UpManager.havePanel).toBe(false);
  await game.tap(companyButton(game));
  expect(lumo.UpManager.havePanel).toBe(true);
});
