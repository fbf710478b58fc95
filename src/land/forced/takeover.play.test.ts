import { expect, test, vi } from 'vitest';
import { company } from '../../../practice/company.ts';
import { landAt } from '../../../practice/land/ground.ts';
import { addLand, takeBack } from '../../../practice/land/holdings.ts';
import { redraw } from '../../../practice/land/messages.ts';
import { recordsOf, talksFor } from '../../../practice/land/takeovers.ts';
import { neighbourShop } from '../../../practice/land/takeoverSites.ts';
import { teamOf, StaffPostKind, unseat } from '../../../practice/staff/roster.ts';
import { inbox, type Player } from '../../../practice/kit/index.ts';
import { play } from '../../../tests/support/play.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { MapBase } from '../../map/ground/MapBase.ts';
import { AGREED } from './prices.ts';

type Game = Awaited<ReturnType<typeof play>>;
type Site = ReturnType<typeof neighbourShop>;

async function talksWith(team: 'weak' | 'strong', given?: (player: Player, site: Site) => void) {
  let site!: Site;
  const game = await play({
    manners: 'thrifty',
    given(player) {
      player.role.cash = 50_000_000;
      site = neighbourShop(player, team);
      given?.(player, site);
    },
  });
  const map = lumo.Utils.getMapObject() as unknown as MapBase;
  lumo.Utils.jumpArea(site.map_type, site.y, site.x, 1);
  await game.wait(1500);
  const { x, y } = map.getPosByRC(site.x, site.y);
  await game.tap(map.localToGlobal(x, y));
  await game.tap(text(500001));
  await game.tap(game.view(lumo.BlockInfo).BtnView);
  return { game, site, view: game.view(lumo.BlockFouceBuyTalks) };
}

async function contest(game: Game): Promise<void> {
  await game.tap(game.view(lumo.BlockFouceBuyTalks).cb_fouce_buy);
  const replay = game.view(lumo.AthleticeVsView);
  replay.Settlement();
  await game.wait(2000);
  await game.tap(replay.result!.EnterBtn);
}

test('four won contests open the purchase, and block and shop become the player’s', async () => {
  const { game, site, view } = await talksWith('weak');
  for (const progress of ['25%', '50%', '75%', '100%']) {
    await game.skip({ minutes: 1 });
    await contest(game);
    expect([view.lpb_progress.figure.text, view.lbl_time.visible]).toEqual([progress, true]);
  }
  const [cash, value] = [game.player.role.cash, view.viewData.valuation!];
  const told = vi.spyOn(site.rival, 'push');
  await game.tap(view.cb_fouce_buy);
  expect(told).toBeCalledWith('GResLandReset', { lands: [{ map_type: site.map_type, x: site.x, y: site.y }] });
  expect(game.player.role.cash).toBe(cash - Math.floor(1.5 * value));
  expect(lumo.BlockData.getBlockByPos(site.map_type, site.x, site.y, 1)).toMatchObject({ state: 2 });
  expect(Object.values(lumo.ShopData.ShopDataList).find(({ x, y }) => x === site.x && y === site.y)?.level).toBe(4);
  expect([landAt(company(site.rival), site), lumo.UpManager.havePanel]).toEqual([undefined, false]);
});

test('a neighbour’s block can be had while the map shows another district', async () => {
  let site!: Site;
  const game = await play({
    given(player) {
      player.role.cash = 50_000_000;
      site = neighbourShop(player, 'weak');
      talksFor(player, site.rival, site).rob_rate = AGREED;
    },
  });
  lumo.Utils.jumpArea(1, 4, 4, 0);
  await game.wait(3000);
  await game.open(lumo.SceneOperCommand.BLOCK_INFO, lumo.TileGID.at({ ...site, server_id: 1 }));
  await game.tap(game.view(lumo.BlockInfo).BtnView);
  await game.tap(game.view(lumo.BlockFouceBuyTalks).cb_fouce_buy);
  expect(lumo.BlockData.getBlockByPos(site.map_type, site.x, site.y, 1)).toMatchObject({ state: 2 });
  expect(lumo.UpManager.havePanel).toBe(false);
});

test('after a defeat the wait shows, and gold ends it; once it has run out nothing is charged', async () => {
  const { game, view } = await talksWith('strong');
  const gold = () => game.player.role.gold + game.player.role.binding_gold;
  const before = gold();
  for (const isLate of [false, true]) {
    await contest(game);
    lumo.UpManager.history();
    await game.wait(600);
    expect(view.lbl_time.visible).toBe(true);
    await game.tap(view.cb_fouce_buy);
    if (isLate) await game.skip({ minutes: 1 });
    await game.confirm();
    expect([view.lbl_time.visible, gold()]).toEqual([false, before - 1]);
  }
});

test('a value that has changed is shown, and costs nothing', async () => {
  const { game, site, view } = await talksWith('weak');
  const [cash, value] = [game.player.role.cash, view.viewData.valuation!];
  landAt(company(site.rival), site)!.capital = 100_000;
  // The map is told of its land anew while the talks are open.
  lumo.SceneData.req_land_xy = '';
  (lumo.Utils.getMapObject() as unknown as MapBase).refresh();
  await game.wait(500);
  await game.tap(view.cb_fouce_buy);
  expect(view.lbl_company_cash.text).toBe(lumo.Utils.ConvertNumberCommon(value + 100_000));
  expect(game.player.role.cash).toBe(cash);
});

test('a contest that is answered after the talks have closed is not shown', async () => {
  const { game, view } = await talksWith('weak');
  game.hold('GReqNegotiateLand');
  await game.tap(view.cb_fouce_buy);
  await game.close();
  await game.release('GReqNegotiateLand');
  expect(game.shows(lumo.AthleticeVsView)).toBe(false);
});

test('an agreement says that it wanes, and talks that have done so go on after the refusal', async () => {
  const { game, view } = await talksWith('weak', (player, site) => {
    talksFor(player, site.rival, site).rob_rate = AGREED;
  });
  expect(view.cb_fouce_buy.text).toBe(text(508442));
  expect(game.read(view)).toContain(view.lbl_point2.text);
  await game.skip({ hours: 1 });
  await game.tap(view.cb_fouce_buy);
  await game.wait(500);
  expect([view.cb_fouce_buy.text, view.lpb_progress.figure.text]).toEqual([text(508441), '95%']);
});

test('the talks end when somebody else gets the block', async () => {
  const { game, site } = await talksWith('weak');
  const other = game.world.rivals.find((rival) => rival !== site.rival)!;
  game.world.act(() => {
    takeBack(site.rival, [site]);
    addLand(other, company(other), site);
    redraw(other, site);
  });
  await game.until(() => !lumo.UpManager.havePanel);
  expect(game.toasts).toEqual([text('refused.ownerChanged')]);
});

test('five are no team', async () => {
  const { game, view } = await talksWith('weak', (player) => unseat(player, teamOf(player, StaffPostKind.Contest)[2]));
  await game.tap(view.cb_fouce_buy);
  expect([game.toasts.at(-1), game.shows(lumo.AthleticeVsView)]).toEqual([text(508407), false]);
});

test('a rival’s bid for a block leaves a record and a letter', async () => {
  const game = await play();
  const records = () => company(game.player).lands.flatMap((land) => recordsOf(game.player, land)).length;
  const letters = () => inbox(game.player).mails.filter(({ type }) => type === 11509).length;
  const before = records();
  game.world.isLively = true;
  for (let quarter = 0; quarter < 20 && !letters(); quarter++) await game.skip({ minutes: 15 });
  expect([records() - before, letters()]).toEqual([1, 1]);
});

test('the records of one block do not come into the tab of another', async () => {
  const game = await play();
  const [told, quiet] = company(game.player).lands.filter(({ map_type }) => map_type === 2);
  expect([told, quiet].map((land) => recordsOf(game.player, land).length > 0)).toEqual([true, false]);
  const look = async ({ x, y }: { x: number; y: number }) => {
    await game.open(lumo.SceneOperCommand.BLOCK_INFO, lumo.TileGID.create(y, x));
    await game.tap(text(599038));
    return game.view(lumo.BlockFouceBuyRecordView).list_record;
  };
  expect((await look(told)).items).toHaveLength(recordsOf(game.player, told).length);
  game.delayAnswer('GReqLandRobList', 2000);
  await look(told);
  game.lose('GReqLandRobList');
  const list = await look(quiet);
  await game.wait(3000);
  expect(list.items).toEqual([]);
});
