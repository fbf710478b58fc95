/*
 * Plays the rankings in a running game: where the own place leads, when a row's menu shows and
 * goes, how podium and list share the rows, and what the kept lists hold. The first two tests fill
 * a RankBase view through fillRanking, so rows and places are known. The podium tests open the
 * ranking window and use the rows that come with it, and the last two ask RankData directly
 * without a view. Menu checks read the one UIMenuManager instance, so the result of a tap depends
 * on the taps before it.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/support/play.ts';
import { fillRanking, openRanking } from '../../../tests/support/ranking.tsx';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { UIMenuType } from '../../ui/menu/UIMenuType.ts';

async function ranking() {
  const game = await play();
  openRanking();
  await game.wait(400);
  return { game, view: game.view(lumo.RankBase) };
}

test('the line names the player’s place and leads to it', async () => {
  const { game, view } = await ranking();
  // Number of rows, own place, expected scroll position. The row before the own one comes to the
  // top: place 10 gives 8 × 164 = 1312, and place 2 gives 0. Place 47 of 50 is held at the end of
  // the list, and without a place nothing moves.
  const cases = [
    [50, 10, 1312],
    [50, 2, 0],
    [50, 47, 'end'],
    [4, 4, 0],
    [50, 0, 0],
  ] as const;
  for (const [rows, place, position] of cases) {
    fillRanking(view, rows, place);
    // Back to the top first, or the cases that expect 0 would start from where the case before
    // them ended.
    view.scroller.scrollY = 0;
    await game.wait(50);
    await game.tap(view.rank_label);
    expect(view.rank_richLab.text).toBe(`${text(340205)}\n${place || text(340206)}`);
    expect(view.scroller.scrollY).toBe(position === 'end' ? view.scroller.maxScrollY : position);
    expect(view.rank_list.at(-1)?.rank).toBe(rows);
  }
  // The start of the second row is the step from row to row on which the positions above are
  // built.
  expect(view.contentGroup.startOf(1)).toBe(164);
});

test('another’s row opens the menu; a second tap, the own row, a window on top and leaving put it away', async () => {
  const { game, view } = await ranking();
  // Gives every row of this view the same entry, so that only showing and hiding is tested.
  Object.assign(view, { menuOf: () => [[UIMenuType.LookClanInfo, [1]]] });
  fillRanking(view, 8, 4);
  await game.wait(50);
  const shown = [];
  // Place 4 is the own row, index 3. Row 0 opens the menu, row 2 only closes it, the own row opens
  // nothing, row 0 opens it again, the own row closes it, and row 0 opens it once more for the
  // window that follows.
  for (const index of [0, 2, 3, 0, 3, 0]) {
    await game.tap(game.row(view.contentGroup, index));
    shown.push(lumo.UIMenuManager.Instance.isShow());
  }
  expect(shown).toEqual([true, false, false, true, false, true]);
  lumo.UpManager.tell('News');
  await game.wait(20);
  expect(lumo.UIMenuManager.Instance.isShow()).toBe(false);
  await game.confirm();
  // Opens the menu again; otherwise closing the view would have nothing to put away and the last
  // check would prove nothing.
  await game.tap(game.row(view.contentGroup, 0));
  await game.close();
  expect(lumo.UIMenuManager.Instance.isShow()).toBe(false);
});

test('the first three stand on the podium, and the list leads on from the fourth', async () => {
  const game = await play();
  await game.open(lumo.RankCommand.RANK_INFO);
  const view = game.view(lumo.RankWorld);
  const { first, second, third } = view.podium;
  const [best, ...others] = view.rank_list;
  expect([first, second, third].map(({ lblName }) => lblName.text)).toEqual(
    [best, ...others].slice(0, 3).map(({ nick }) => nick ?? ''),
  );
  expect(view.scroller.scrollY).toBe(view.contentGroup.startOf(3));
  // Fewer rows are in view than without a podium, and the player's own is one of them.
  const many = Array.from({ length: 40 }, (_, n) => ({ ...best, rid: n === 36 ? lumo.RoleData.RoleID! : 9001 + n }));
  // The own row is at index 36, and the tap brings that very row to the top.
  view.setData(many);
  await game.tap(view.rank_label);
  expect(view.scroller.scrollY).toBe(view.contentGroup.startOf(36));
  // Only two are left, and with them the list is seen from its beginning.
  view.setData([best, others[0]]);
  await game.wait(50);
  // Nobody is left for the third step, yet its cup stays visible.
  expect([second.lblName.visible, third.cup.visible, view.scroller.scrollY]).toEqual([true, true, 0]);
});

test('who stands on the podium has the menu of his row', async () => {
  const game = await play();
  await game.open(lumo.RankCommand.RANK_INFO);
  await game.tap(text(400701));
  const view = game.view(lumo.RankCompany);
  // The own row has no menu, so the first row of somebody else is sought. As the player can hold
  // only one place, that is index 0 or 1, and two steps of the podium are enough.
  const stranger = view.rank_list.findIndex(({ rid }) => rid !== lumo.RoleData.RoleID);
  const { first, second } = view.podium;
  await game.tap([first, second][stranger]);
  expect(lumo.UIMenuManager.Instance.isShow()).toBe(true);
});

test('the kept rankings come in order, and do not pass to the next account', async () => {
  const game = await play();
  const { RankData, RankCommand } = lumo;
  RankData.getRankData(ConfigProto.GReqWorldTopRole, RankCommand.RANK_WORLD_REFRESH, 'WorldRoleTopList');
  RankData.getRankData(ConfigProto.GReqTopShop, RankCommand.RANK_SHOP_REFRESH, 'ShopTopList');
  RankData.getRankData(ConfigProto.GReqTopPublicTraffic, RankCommand.RANK_BUILDING_REFRESH, 'BuildingTopList');
  RankData.getRankData(ConfigProto.GReqTopDreamLand, RankCommand.RANK_DREAM_LAND_REFRESH, 'DreamLandTopList');
  await game.wait(200);
  expect(RankData.WorldRoleTopList.map(({ rid }) => rid)).toContain(lumo.RoleData.RoleID);
  const incomes = RankData.ShopTopList.map(({ expect_income }) => expect_income);
  // An empty list would pass the check of the order below, so its length is checked first.
  expect(incomes.length).toBeGreaterThan(30);
  // Sorting works in place, so a copy is sorted; otherwise the list would be compared with itself.
  expect(incomes).toEqual([...incomes].sort((a, b) => b - a));
  await game.changeAccount('tycoon');
  expect([RankData.WorldRoleTopList, RankData.ShopTopList]).toEqual([[], []]);
});

test('the visitors that rank a company are those that its own list of buildings tells', async () => {
  const game = await play({ like: 'tycoon' });
  const { PublicData, RankData, RankCommand, RoleData } = lumo;
  RankData.getRankData(ConfigProto.GReqTopPublicTraffic, RankCommand.RANK_BUILDING_REFRESH, 'BuildingTopList');
  await game.wait(200);
  const buildings = Object.values(PublicData.PublicDataList);
  const listed = buildings.map((one) => PublicData.GetPublicAddPolulation(one.building_type, one.building_id));
  // Also keeps the sum below from running on an empty list, where reduce without a starting value
  // throws.
  expect(listed.length).toBeGreaterThan(1);
  // Rounded once, after adding: 1.4 and 1.4 make 2.8 and so 3, while rounding each building first
  // would give 2.
  expect(RankData.BuildingTopList.find(({ rid }) => rid === RoleData.RoleID)?.traffic).toBe(
    Math.round(listed.reduce((sum, people) => sum + people)),
  );
});
