import { expect, test } from 'vitest';
import { company } from '../../practice/company.ts';
import type { Player } from '../../practice/Player.ts';
import { raisePublic } from '../../practice/public/share.ts';
import { standing } from '../../practice/role/standing.ts';
import { play, type Playing } from '../../tests/support/play.ts';
import { taps } from '../engine/display/TouchInput.ts';
import { lumo } from '../lumo.ts';
import { whereabouts } from './whereabouts.ts';

const RIVAL = 10_000_001;
const TOWN = 1;
const FRONTIER = 2;
const CITY = 3;
/** Clouds, and whatever opens behind them. */
const TRAVEL = 3000;

/** Titles enough for the whole test. */
function deserve(player: Player): void {
  player.role.personal_cash = 1e12;
  Object.assign(standing(player), { leader_exp: 1e9, charm_exp: 1e9, prestige_exp: 1e9, honor: 1 });
}

const place = (): number[] => [lumo.SceneData.MapType, lumo.SceneData.visitId];
const journey = (mapType: number) => lumo.MapModel.jumpArea(mapType, mapType === TOWN ? 0 : 1);

interface Wish {
  request: Parameters<Playing['hold']>[0];
  ask: () => unknown;
  /** What comes true for somebody who waits. */
  granted: () => boolean;
}

const wishes: Wish[] = [
  { request: 'GReqEnterMap', ask: () => journey(FRONTIER), granted: () => place()[0] === FRONTIER },
  {
    request: 'GReqDreamVisit',
    ask: () => lumo.RoleModule.GReqDreamVisit(RIVAL),
    granted: () => lumo.SceneData.visitId === RIVAL,
  },
  {
    request: 'GReqIslandReclamation',
    ask: () => lumo.IslandsModel.jumpToIslandByRid(RIVAL, { x: 3, y: 3 }),
    granted: () => lumo.SceneData.inIsland,
  },
  {
    request: 'GReqUpgradeRoleHonor',
    ask: () => lumo.RoleGrowth.upgradeHonor(),
    granted: () => lumo.EffectManager.has(lumo.IEffectType.MainRoleHonorLevelUp),
  },
];

/** Where the player has gone before he hears of it. */
const elsewhere: Record<string, (game: Playing) => Promise<unknown>> = {
  'in a window': (game) => game.open(lumo.ChatCommand.CHAT),
  async 'back from a window'(game) {
    await game.open(lumo.ChatCommand.CHAT);
    await game.close();
  },
  async 'on another map'(game) {
    taps.hear(() => lumo.Utils.jumpArea(CITY, 30, 30, 1));
    await game.wait(TRAVEL);
  },
};

test.each(wishes)(
  'what $request grants late moves only a player who still waits',
  async ({ request, ask, granted }) => {
    const game = await play({ like: 'tycoon', given: deserve });
    for (const [where, go] of Object.entries(elsewhere)) {
      game.hold(request);
      taps.hear(ask);
      await go(game);
      const before = [...place(), lumo.UpManager.CurrentPanel];
      await game.release(request);
      await game.wait(TRAVEL);
      expect([...place(), lumo.UpManager.CurrentPanel, granted()], where).toEqual([...before, false]);
      lumo.UpManager.closeAll(false);
      // The next visit has to wait for so long.
      await game.skip({ minutes: 10 });
    }
    taps.hear(ask);
    await game.until(granted);
  },
);

test.each(wishes)('what $request grants comes also after its window was closed', async ({ request, ask, granted }) => {
  const game = await play({ like: 'tycoon', given: deserve });
  await game.open(lumo.ChatCommand.CHAT);
  game.hold(request);
  taps.hear(ask);
  await game.close();
  await game.release(request);
  await game.until(granted);
});

test('a map that was chosen is entered though the picker is closed; one that was turned away from asks for nothing later', async () => {
  const game = await play({ like: 'tycoon' });
  const choose = async (): Promise<void> => {
    await game.open(lumo.MapCommand.MAP_AREA);
    game.hold('GReqEnterMap');
    await game.tap(game.view(lumo.MapArea).EmpolderArea.imgArea);
    await game.close();
  };
  const waits = () => [lumo.MapModel.needClosePop, lumo.TaskData.IsChangeMapContinue];
  await choose();
  await game.open(lumo.SettingCommand.SETTING);
  expect(waits()).toEqual([true, true]);
  await game.release('GReqEnterMap');
  expect([...waits(), game.shows(lumo.SettingView), place()[0] === FRONTIER]).toEqual([false, false, true, false]);
  await game.close();
  await choose();
  await game.release('GReqEnterMap');
  await game.until(() => place()[0] === FRONTIER);
});

test('who is paid for is welcomed, wherever the player has gone meanwhile', async () => {
  const game = await play({ like: 'tycoon' });
  await game.open(lumo.StaffCommand.STAFF_HIRE);
  game.hold('GReqStaffHires');
  await game.tap(game.row(game.view(lumo.StaffHireList).m_pList.list, 0));
  await game.open(lumo.ChatCommand.CHAT);
  await game.release('GReqStaffHires');
  await game.until(() => lumo.EffectManager.has(lumo.IEffectType.StaffHire));
});

test('of two journeys asked for in a tunnel the later one is made, and closes the windows', async () => {
  const game = await play({ like: 'tycoon' });
  await game.tunnel(30_000, async () => {
    for (const mapType of [FRONTIER, CITY]) {
      await game.open(lumo.MapCommand.MAP_SERVER_SELECT, mapType);
      taps.hear(() => {
        lumo.MapModel.needClosePop = true;
        journey(mapType);
      });
      await game.wait(11_000);
    }
  });
  await game.wait(TRAVEL);
  expect([place()[0], lumo.UpManager.havePanel]).toEqual([CITY, false]);
});

test('a journey that has begun ends, whatever is opened under the clouds', async () => {
  const game = await play({ like: 'tycoon' });
  taps.hear(() => journey(FRONTIER));
  await game.until(() => lumo.SceneData.IsChanging);
  await game.open(lumo.ChatCommand.CHAT);
  await game.until(() => !lumo.SceneData.IsChanging);
  expect([place()[0], lumo.Utils.getMapObject()]).toEqual([FRONTIER, expect.any(lumo.CityMap)]);
});

test('the first map comes, whatever was tapped while it was on its way', async () => {
  const game = await play({ login: false });
  lumo.LocalData.setLastMapVisit(0, 0, 0, 0);
  let isAsked = false;
  game.backstage.beforeRequest = (name) => {
    if (name !== 'GReqEnterMap') return;
    isAsked = true;
    taps.hear(() => whereabouts.move());
  };
  await game.enter();
  expect([isAsked, place()[0] > 0]).toEqual([true, true]);
});

test('of two buildings the later one opens, and the first neither before nor behind it', async () => {
  const game = await play({
    manners: '',
    given: (_, { rivals }) =>
      rivals.slice(0, 2).forEach((rival, n) => raisePublic(rival, { map_type: 2, x: 8 + n, y: 8 }, 2001)),
  });
  const [first, second] = game.world.rivals;
  await game.tunnel(30_000, async () => {
    for (const rival of [first, second]) {
      const { public_id, x, y, map_type } = company(rival).publics.at(-1)!;
      taps.hear(() => lumo.PublicData.SetShopBuildingId(rival.role.rid, public_id, map_type, 1, x, y));
      await game.wait(11_000);
    }
  });
  await game.wait(500);
  expect([lumo.PublicData.other_data?.nick, lumo.UpManager.panelSize]).toEqual([second.role.nick, 0]);
  expect(lumo.UpManager.havePanel).toBe(true);
});
