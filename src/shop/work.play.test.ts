import { expect, test } from 'vitest';
import { company } from '../../practice/company.ts';
import { departmentOf, DepartmentType } from '../../practice/company/departments.ts';
import { incomeOf, type Player } from '../../practice/kit/index.ts';
import { landAt } from '../../practice/land/ground.ts';
import { capacityOf, figuresOf } from '../../practice/shop/figures.ts';
import { employAt, holderOf, StaffPost } from '../../practice/staff/roster.ts';
import { play } from '../../tests/support/play.ts';
import { text } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import type { ImageBoardItem } from '../map/boards/ImageBoardItem.ts';
import { urgentState } from '../map/boards/urgentState.ts';
import { DetailsTopic } from './details/layout.ts';
import type { BuildingListItem } from './lists/BuildingListItem.ts';
import type { ShopPublicizeItem } from './publicity/ShopPublicizeItem.ts';
import type { ShopPurchaseItem } from './purchases/ShopPurchaseItem.ts';
import type { ShopUpgradeJobPanel } from './upgrade/ShopUpgradeJobPanel.ts';

type Game = Awaited<ReturnType<typeof play>>;

/** A level-2 shop in the town. */
const shopOf = (player: Player) => company(player).shops[1];
const sent = (game: Game, name: string): number => game.requests.filter((request) => request === name).length;

const boardOf = ({ x, y }: { x: number; y: number }) =>
  (lumo.MapBlockManager.getBlock(x, y)!.item as ImageBoardItem).target_show_state;

async function openStatus(game: Game) {
  const { map_type, x, y } = shopOf(game.player);
  lumo.Utils.jumpArea(map_type, y, x, 0);
  await game.wait(3000);
  lumo.ShopData.OPEN_SITUATION_DATA = { ...shopOf(game.player) };
  await game.open(lumo.ShopCommand.SITUATION_VIEW, 0);
  return game.view(lumo.SituationPanel);
}

/** Status screen, details, the map, the menu bar and the server, with the status screen on top. */
async function expectOneStory(game: Game): Promise<void> {
  const { ShopData, Utils } = lumo;
  await game.celebrate();
  await game.wait(3000);
  const shop = shopOf(game.player);
  const { building_id, level, inventory, popularity, expected_income, staff_num } = shop;
  const view = game.view(lumo.SituationPanel);
  const record = ShopData.GetShopData(building_id)!;
  expect(record).toMatchObject({ level, inventory, popularity, expected_income, staff_num });
  expect(record).toMatchObject(figuresOf(game.player, shop).status);
  expect(view.uExpIncome.text).toBe(Utils.formatNumber2(expected_income));
  expect(lumo.SceneData.GetBlockData(shop.x, shop.y)!.buildings).toContainEqual(
    expect.objectContaining({ building_id, level }),
  );
  expect(game.view(lumo.MenuPanel).cptPreIncome.lb_Num.text).toBe(incomeOf(game.player).toLocaleString('en'));
  expect(boardOf(shop)).toBe(urgentState(building_id, shop.building_type));
  expect([lumo.RoleData.Cash, lumo.RoleData.Silver]).toEqual([game.player.role.cash, game.player.role.silver]);
  await game.tap(view.Population);
  const customers = game.view(lumo.ShopDetailsPanel).groups.find(({ plan }) => plan.topic === DetailsTopic.Population)!;
  expect(customers.TotalValueLabel.text).toBe(Utils.ConvertNumberCommon(shop.total_population));
  await game.tap(text(508701));
}

async function toChooseList(game: Game, tab: 0 | 1) {
  await game.open(lumo.ShopCommand.SHOP_PUBLICIZE_VIEW, tab);
  await game.tap((tab ? game.view(lumo.ShopPurchasesPanel) : game.view(lumo.ShopPublicizePanel)).btnNext);
  return game.view(lumo.ShopChoosePanel);
}

test('an empty shop is restocked at the price shown; the next purchase waits, until gold ends that', async () => {
  const game = await play({ given: (player) => Object.assign(shopOf(player), { inventory: 0, income: 0 }) });
  const status = await openStatus(game);
  await expectOneStory(game);
  expect([shopOf(game.player).expected_income, boardOf(shopOf(game.player))]).toEqual([
    0,
    lumo.BuildingNameBoardState.Stockout,
  ]);
  await game.tap(status.uCapacityPlusBtn);
  const tab = game.view(lumo.ShopPurchasesPanel);
  expect(tab.select_data_list.map(({ building_id }) => building_id)).toEqual([shopOf(game.player).building_id]);
  await game.tap(tab.btnNext);
  const choose = game.view(lumo.ShopChoosePanel);
  const [cash, { realCost, totalCd }] = [game.player.role.cash, choose.entries.items[3]];
  await game.tap(choose.btnMain);

  const capacity = capacityOf(game.player, shopOf(game.player));
  const { operation_time, last_operation_time } = departmentOf(game.player, DepartmentType.Purchase);
  expect([cash - game.player.role.cash, shopOf(game.player).inventory]).toEqual([realCost, capacity]);
  expect(operation_time - last_operation_time).toBe(totalCd);
  expect(tab.handle_data_list.filter(({ rise }) => rise)).toMatchObject([{ rise: { from: 0, to: capacity } }]);
  await game.celebrate();
  await game.wait(600);
  const full = game.row<ShopPurchaseItem>(tab.list.list, tab.handle_data_list.length - 1);
  await game.tap(full.imgIcon);
  expect([full.lblState.text, game.toasts.at(-1)]).toEqual([text(599348), text(599377)]);

  await game.tap(tab.btnNext);
  const again = game.view(lumo.ShopChoosePanel);
  const purse = (): number => game.player.role.gold + game.player.role.binding_gold;
  const [gold, price] = [purse(), again.cd_gold_cost];
  expect(again.btnMain.text).toBe(text(508549));
  await game.tap(again.btnMain);
  expect([again.btnMain.text, gold - purse()]).toEqual([text(599620), price]);
  await game.tap(lumo.UpManager.getBackBtn()!);
  await game.tap(lumo.UpManager.getBackBtn()!);
  await expectOneStory(game);
  expect(shopOf(game.player).expected_income).toBeGreaterThan(0);
});

test('the price that was shown holds while the shops sell on, and ratios that bring nothing are refused', async () => {
  const game = await play();
  lumo.ShopData.setSelectIndex(lumo.ShopListViewContentType.SLVCT_PURCHASE, 1);
  const choose = await toChooseList(game, 1);
  expect(choose.popularity_type).toBe(3);
  await game.tap(game.row(choose.entries.list, 0));
  expect([choose.entries.list.selectedIndex, game.toasts.at(-1)]).toEqual([2, text(599378)]);
  await game.skip({ minutes: 30 });
  const cash = game.player.role.cash;
  await game.tap(choose.btnMain);
  expect(cash - game.player.role.cash).toBe(choose.purchasePrices[2]);
});

test('an unknown shop is advertised, gets a supervisor and is upgraded', async () => {
  const game = await play({
    given(player) {
      Object.assign(shopOf(player), { popularity: 100, income: 0 });
      employAt(player, StaffPost.IDLE, { level: 5, stars: 2 });
    },
  });
  const status = await openStatus(game);
  await game.tap(status.uButtomBtn1);
  await game.confirm();
  const publicity = game.view(lumo.ShopPublicizePanel);
  await game.tap(publicity.btnNext);
  await game.tap(game.view(lumo.ShopChoosePanel).btnMain);
  const row = game.row<ShopPublicizeItem>(publicity.list.list, 0);
  expect([row.grpRise.visible, row.lblRise.text]).toEqual([true, `+${shopOf(game.player).popularity - 100}`]);
  await game.celebrate();
  await game.wait(2000);
  expect([row.grpRise.visible, row.lblLevel.text]).toEqual([false, '3']);
  await game.tap(lumo.UpManager.getBackBtn()!);
  await expectOneStory(game);

  await game.tap(status.uButtomBtn1);
  await game.tap(game.view(lumo.ShopCommissionPanel).btnCommission);
  await game.celebrate();
  await game.tap(lumo.UpManager.getBackBtn()!);
  await expectOneStory(game);
  await game.tap(status.uButtomBtn1);
  const upgrade = game.view(lumo.ShopUpgradeLeft);
  const { cash, silver } = game.player.role;
  const prices = [upgrade.cashCost.price!.amount, upgrade.silverCost.price!.amount];
  await game.tap(upgrade.btnUpgrade);
  expect([cash - game.player.role.cash, silver - game.player.role.silver]).toEqual(prices);
  expect(shopOf(game.player).level).toBe(3);
  await expectOneStory(game);
  // The upgrade's window lies below the shop's by now.
  for (const _ of ['shop', 'upgrade']) await game.tap(lumo.UpManager.getBackBtn()!);
  expect([lumo.UpManager.havePanel, lumo.ShopData.curr_building_id]).toEqual([false, 0]);
  await openStatus(game);
  await expectOneStory(game);
});

test('a campaign that began in the list of shops counts in the shop whose window lies below', async () => {
  const game = await play({ given: (player) => void (shopOf(player).popularity = 100) });
  await openStatus(game);
  await game.open(lumo.BuildingCommand.BUILDING_VIEW);
  const choose = await toChooseList(game, 0);
  await game.tap(choose.btnMain);
  await game.celebrate();
  for (const _ of ['publicity', 'list']) await game.tap(lumo.UpManager.getBackBtn()!);
  await expectOneStory(game);
});

test('an upgraded shop has its new storey when the map is seen again', async () => {
  const game = await play({
    given(player) {
      const shop = shopOf(player);
      shop.level = landAt(company(player), shop)!.buildings[0].level = 1;
    },
  });
  const status = await openStatus(game);
  const { x, y } = shopOf(game.player);
  const storeys = () => lumo.MapBlockManager.getBlock(x, y)!.shop!.numChildren;
  const before = storeys();
  await game.tap(status.uButtomBtn1);
  await game.tap(game.view(lumo.ShopUpgradeLeft).btnUpgrade);
  await game.celebrate();
  expect([shopOf(game.player).level, storeys()]).toEqual([2, before + 1]);
});

test.each(['before', 'after'])(
  'an upgrade is celebrated once, though the server tells of it %s its answer',
  async (when) => {
    const game = await play({ given: (player) => void (shopOf(player).level = 1) });
    const { building_id, building_type } = shopOf(game.player);
    const tell = () => game.push('GResEIShopUp', { building_id, building_type, new_level: 2 });
    await game.tap((await openStatus(game)).uButtomBtn1);
    game.hold('GReqBuildingUpgrade');
    await game.tap(game.view(lumo.ShopUpgradeLeft).btnUpgrade);
    if (when === 'before') await tell();
    await game.release('GReqBuildingUpgrade');
    if (when === 'after') await tell();
    expect(await game.celebrate()).toEqual([expect.stringContaining(text(508822, ''))]);
    await tell();
    expect(await game.celebrate()).toEqual([]);
  },
);

test('a refused upgrade and a refused purchase change nothing, and the second tap works', async () => {
  const game = await play({
    // While slow news are waited for, the celebration would be over.
    manners: '',
    given: (player) => employAt(player, StaffPost.KEEPER + 2, {}, { at: shopOf(player) }),
  });
  const status = await openStatus(game);
  const cash = game.player.role.cash;
  game.refuse('GReqBuildingUpgrade');
  for (const level of [2, 3]) {
    await game.tap(status.uButtomBtn1);
    await game.tap(game.view(lumo.ShopUpgradeLeft).btnUpgrade);
    expect(await game.celebrate()).toHaveLength(level - 2);
    await expectOneStory(game);
    expect([shopOf(game.player).level, game.player.role.cash < cash]).toEqual([level, level === 3]);
  }
  const choose = await toChooseList(game, 1);
  game.refuse('GReqShopPurchase');
  await game.tap(choose.btnMain);
  expect(lumo.DepartmentData.GetDepartmentCDTime(DepartmentType.Purchase)).toBeLessThanOrEqual(0);
  await game.tap(choose.btnMain);
  expect(shopOf(game.player).inventory).toBe(capacityOf(game.player, shopOf(game.player)));
});

test('an upgrade that is answered after it has been read counts once', async () => {
  const game = await play({ given: (player) => employAt(player, StaffPost.KEEPER + 2, {}, { at: shopOf(player) }) });
  await game.tap((await openStatus(game)).uButtomBtn1);
  game.hold('GReqBuildingUpgrade');
  await game.tap(game.view(lumo.ShopUpgradeLeft).btnUpgrade);
  await game.skip({ seconds: 11 });
  await game.wait(500);
  await game.release('GReqBuildingUpgrade');
  await expectOneStory(game);
});

test('free campaigns come first and are remembered; then cash takes the uses of the day', async () => {
  const game = await play();
  const ways: number[] = [];
  const [uses] = lumo.DepartmentData.getRemainPublicizeCount();
  const cash = game.player.role.cash;
  for (let n = 0; n < 4; n++) {
    const choose = await toChooseList(game, 0);
    ways.push(choose.popularity_type);
    await game.tap(choose.btnMain);
    await game.celebrate();
  }
  expect(ways).toEqual([4, 4, 4, 2]);
  expect(cash - game.player.role.cash).toBe(3000 * lumo.ShopData.currChooseNum);
  await game.reload();
  expect(lumo.ShopData.getPublicizRemainFreeTime(4)).toBe(0);
  expect(lumo.DepartmentData.getRemainPublicizeCount()[0]).toBe(uses - 1);
});

test('a campaign takes only so many shops, and counts though its list was closed before the answer', async () => {
  const game = await play({ like: 'tycoon' });
  await game.open(lumo.ShopCommand.SHOP_PUBLICIZE_VIEW, 0);
  const tab = game.view(lumo.ShopPublicizePanel);
  await game.tap(game.row<ShopPublicizeItem>(tab.list.list, 10).imgIcon);
  expect([tab.select_num, game.toasts.at(-1)]).toEqual([10, text(599340)]);
  await game.tap(tab.btnNext);
  game.hold('GReqShopPublicize');
  await game.tap(game.view(lumo.ShopChoosePanel).btnMain);
  await game.tap(game.view(lumo.ShopChoosePanel).btnMain);
  await game.close();
  await game.release('GReqShopPublicize');
  expect([sent(game, 'GReqShopPublicize'), lumo.RoleData.getPublicizeFree(4)]).toEqual([1, 1]);
  for (const { building_id, popularity } of company(game.player).shops)
    expect(lumo.ShopData.GetShopData(building_id)!.popularity).toBe(popularity);
});

test('what a purchase and a free campaign have used up is known although their answers were lost', async () => {
  const game = await play();
  const { DepartmentData: departments, ShopData } = lumo;
  const free = ShopData.getPublicizRemainFreeTime(4);
  for (const [tab, name] of [[0, 'GReqShopPublicize'] as const, [1, 'GReqShopPurchase'] as const]) {
    const choose = await toChooseList(game, tab);
    game.loseAnswer(name);
    await game.tap(choose.btnMain);
    await game.skip({ seconds: 11 });
    await game.wait(500);
  }
  expect([ShopData.getPublicizRemainFreeTime(4), game.view(lumo.ShopChoosePanel).btnMain.text]).toEqual([
    free - 1,
    text(508549),
  ]);
  expect(departments.getDepartmentItem(DepartmentType.Purchase)).toEqual(
    departmentOf(game.player, DepartmentType.Purchase),
  );
});

test('late answers open and close nothing but their own, and no other choice is paid for meanwhile', async () => {
  const game = await play();
  const purchase = await toChooseList(game, 1);
  game.hold('GReqShopPurchase');
  await game.tap(purchase.btnMain);
  await game.tap(game.row(purchase.entries.list, 2));
  await game.tap(purchase.btnMain);
  await game.tap(lumo.UpManager.getBackBtn()!);
  game.hold('GReqShopPurchasePrice');
  await game.tap(game.view(lumo.ShopPurchasesPanel).btnNext);
  await game.tap(text(599301));
  await game.release('GReqShopPurchasePrice');
  await game.tap(game.view(lumo.ShopPublicizePanel).btnNext);
  await game.release('GReqShopPurchase');
  expect(game.view(lumo.ShopChoosePanel).actionType).toBe(lumo.ShopListViewContentType.SLVCT_PUBLICIZE);
  expect(sent(game, 'GReqShopPurchase')).toBe(1);
});

test.each([true, false])('whom a hunt has found is shown in his post, if the player has waited: %s', async (waits) => {
  const game = await play();
  lumo.ShopData.building_id = shopOf(game.player).building_id;
  await game.open(lumo.ShopCommand.shop_upgrade_view, { index: 0 });
  game.hold('GReqShopSupervisorHunting');
  await game.tap(game.view(lumo.ShopUpgradeLeft).btnHunt);
  if (!waits) await game.close();
  await game.release('GReqShopSupervisorHunting');
  await game.celebrate();
  expect(holderOf(game.player, StaffPost.KEEPER + 2, shopOf(game.player).building_id)).toBeDefined();
  expect(game.shows(lumo.ShopUpgradeLeft)).toBe(waits);
  if (waits) expect(game.view(lumo.ShopUpgradeLeft).btnHunt.visible).toBe(false);
});

test('a clerk who is named keeper heads the list; a refusal puts the old keeper back', async () => {
  const game = await play();
  await game.tap((await openStatus(game)).uButtomBtn3);
  const panel = game.view(lumo.ShopStaffPanel);
  const [keeper, clerk] = panel.handle_data_list.map(({ staff_id }) => staff_id);
  await game.tap(panel.btnKeeper);
  expect(game.toasts.at(-1)).toBe(text(508791));
  game.refuse('GReqStaffSetPosition');
  for (const expected of [keeper, clerk]) {
    await game.tap(game.row(panel.list.list, 1));
    await game.tap(panel.btnKeeper);
    expect(await game.celebrate()).toHaveLength(Number(expected === clerk));
    expect(panel.handle_data_list[0].staff_id).toBe(expected);
    expect(holderOf(game.player, StaffPost.KEEPER, shopOf(game.player).building_id)!.staff_id).toBe(expected);
  }
  await game.tap(lumo.UpManager.getBackBtn()!);
  await expectOneStory(game);
});

test('candidates rank by fit, and one who falls short is told the first thing that he lacks', async () => {
  const game = await play({
    given(player) {
      company(player).staff = company(player).staff.filter(({ position }) => position);
      for (const [level, stars] of [
        [9, 1],
        [1, 2],
        [9, 4],
        [9, 2],
      ])
        employAt(player, StaffPost.IDLE, { level, stars });
    },
  });
  lumo.ShopData.building_id = company(game.player).shops[2].building_id;
  await game.open(lumo.ShopCommand.ShopCommissionPanel, StaffPost.KEEPER + 3);
  const panel = game.view(lumo.ShopCommissionPanel);
  expect(panel.candidates.items.map(({ level, stars }) => `${level} ${stars}`)).toEqual(['9 2', '9 4', '1 2', '9 1']);
  for (const [row, lack] of [
    [2, 508870],
    [3, 508868],
  ]) {
    await game.tap(game.row(panel.candidates.list, row));
    await game.tap(panel.btnCommission);
    expect(game.read()).toContain(text(lack));
    await game.tap(game.view(lumo.UIDialog).btnClose);
  }
  expect(sent(game, 'GReqStaffSetPosition')).toBe(0);
});

test('the posts open on the page of the first vacancy, which leads to its candidates', async () => {
  const game = await play({
    like: 'tycoon',
    given(player) {
      const holder = holderOf(player, StaffPost.KEEPER + 10, company(player).shops[0].building_id);
      company(player).staff = company(player).staff.filter((member) => member !== holder);
    },
  });
  lumo.ShopData.building_id = company(game.player).shops[0].building_id;
  await game.open(lumo.ShopCommand.shop_upgrade_view, { index: 1 });
  const { pages } = game.view(lumo.ShopUpgradePanel);
  expect([pages.nowPage, pages.pageNum]).toEqual([0, 2]);
  await game.tap((pages.currentPageView as ShopUpgradeJobPanel).appointCell!);
  expect(game.view(lumo.ShopCommissionPanel).position_id).toBe(11);
});

test('pushed figures ask for nothing, and what a list leaves out stays or is 0', async () => {
  const game = await play();
  await openStatus(game);
  const { building_id } = shopOf(game.player);
  const { level, building_type, scale_size } = lumo.ShopData.GetShopData(building_id)!;
  const before = sent(game, 'GReqBuildingInfo');
  for (let n = 0; n < 3; n++) await game.push('GResShopUpdate', { shop: [{ building_id, expected_income: n }] });
  await game.push('GResShopListRefresh', { list: [{ building_id, inventory: 0 }] });
  expect(sent(game, 'GReqBuildingInfo')).toBe(before);
  expect(lumo.ShopData.GetShopData(building_id)).toMatchObject({ level, inventory: 0 });
  const fresh = { building_id: 99, building_type, scale_size, level, map_type: 1, x: 9 };
  await game.push('GResShopListRefresh', { list: [fresh] });
  expect(lumo.ShopData.getShopDataXY(1, 9, 0)).toMatchObject({ building_id: 99, inventory: 0 });
  await game.push('GResShopListRefresh', { list: [{ ...fresh, competive_state: 2, mortgage_time: 9 }] });
  await game.push('GResShopListRefresh', { list: [{ ...fresh, competive_state: 0 }] });
  expect(lumo.ShopData.GetShopData(99)).toMatchObject({ competive_state: 0, mortgage_time: 9 });
});

test('the list filters and sorts on every tab, follows the shops, and forgets its choices on closing', async () => {
  const game = await play({ like: 'tycoon' });
  await game.open(lumo.BuildingCommand.IncomeGuideLack, { key: 'state', index: 1 });
  const town = game.view(lumo.BuildingListPanel1);
  expect(town.list.items.map(({ inventory }) => inventory)).toEqual([0]);

  lumo.BuildingListPanel.FilterData = { order: { income: 2, level: 1 }, filter: { state: 0 } };
  await game.tap(text(500102));
  const frontier = game.view(lumo.BuildingListPanel2);
  const last = frontier.list.items.at(-1)!;
  const incomes = frontier.list.items.map(({ expected_income }) => expected_income);
  expect(incomes).toEqual([...incomes].sort((a, b) => b - a));
  await game.push('GResShopUpdate', { shop: [{ building_id: last.building_id, expected_income: 1e9 }] });
  expect(frontier.list.items[0].building_id).toBe(last.building_id);

  await game.tap(text(500101));
  const [first, second] = [0, 1].map((n) => game.row<BuildingListItem>(town.list.list, n));
  await game.tap(first.markKeeper);
  await game.tap(second.markKeeper);
  expect([first.grpTip.visible, second.grpTip.visible]).toEqual([false, true]);
  await game.tap(first.imgIcon);
  expect(lumo.ShopData.curr_building_id).toBe(town.list.items[0].building_id);
  await game.close();
  expect(lumo.BuildingListPanel.FilterData).toBeNull();
});

test('the dots of maps with crowded shops go with the crowd, move with their tabs and stay within the frame', async () => {
  const game = await play({ like: 'tycoon' });
  const frontier = lumo.ShopData.shops.filter(({ map_type }) => map_type === 2);
  await game.open(lumo.BuildingCommand.BUILDING_VIEW);
  const popup = lumo.UpManager.currentTagPanal!;
  for (const population of [1e9, 1]) {
    const crowd = { population, have_population: population };
    await game.push('GResShopListRefresh', {
      list: frontier.map(({ building_id }) => ({ building_id, ...crowd })),
    });
    expect(popup.Group_Tips.getChildAt(1)!.visible).toBe(population > 1);
  }
  popup.showTagTips([0, 4]);
  const seen = () => [0, 4].map((tab) => popup.Group_Tips.getChildAt(tab)!.alpha);
  expect(seen()).toEqual([1, 0]);
  await game.drag(popup.y_Scroller, { by: { x: -300 } });
  expect(seen()).toEqual([0, 1]);
});

test('a name of up to twelve letters is taken, also when the answer is lost, and a refused one is not kept', async () => {
  const game = await play();
  await openStatus(game);
  await game.tap(game.view(lumo.SituationPanel).RenameBtn);
  const { input, btnConfirm } = game.view(lumo.ShopRemamePanel);
  const record = lumo.ShopData.GetShopData(lumo.ShopData.building_id)!;
  await game.type(input, 'Thirteen long');
  await game.tap(btnConfirm);
  expect(sent(game, 'GReqBuildingRename')).toBe(0);
  await game.type(input, 'Twelve, just');
  game.refuse('GReqBuildingRename');
  await game.tap(btnConfirm);
  expect(record.name).toBeFalsy();
  game.loseAnswer('GReqBuildingRename');
  await game.tap(btnConfirm);
  await game.wait(11_000);
  expect(game.view(lumo.SituationPanel).m_lblShopName.text).toContain(shopOf(game.player).name);
  await game.tap(btnConfirm);
  expect(game.shows(lumo.ShopRemamePanel)).toBe(false);
});

test('a name that is given before the figures of the shop have come is kept', async () => {
  const game = await play({ manners: '' });
  for (const name of ['GReqBuildingInfo', 'GReqBuildingRename'] as const) game.hold(name);
  const status = await openStatus(game);
  await game.tap(status.RenameBtn);
  const { input, btnConfirm } = game.view(lumo.ShopRemamePanel);
  await game.type(input, 'Corner');
  await game.tap(btnConfirm);
  await game.release('GReqBuildingInfo');
  await game.release('GReqBuildingRename');
  expect(status.m_lblShopName.text).toContain('Corner');
});

test('the cooldown bar counts down, and its button ends the wait', async () => {
  const game = await play({
    given: (player) => (departmentOf(player, DepartmentType.Purchase).operation_time = player.seconds + 400),
  });
  const bar = (await openStatus(game)).addChild(new lumo.ShopCDPanel());
  bar.initUI(false);
  bar.UpdateInfo(400, 600);
  await game.wait(2100);
  expect(bar.bar.figure.text).toBe('00:06:38');
  await game.tap(bar.btnSpeed);
  expect([bar.bar.value, sent(game, 'GReqDepartmentCleanCd')]).toEqual([0, 1]);
});

test('a wait that is paid off is over, though the departments were asked for before that', async () => {
  const game = await play({
    manners: '',
    given: (player) => (departmentOf(player, DepartmentType.Purchase).operation_time = player.seconds + 400),
  });
  game.hold('GReqDepartmentList');
  lumo.GameData.reload(lumo.ConfigProto.PRO_REQ_DEPARTMENTLIST);
  lumo.DepartmentData.DepartmentCleanCdReq(DepartmentType.Purchase);
  await game.wait();
  await game.release('GReqDepartmentList');
  expect(lumo.DepartmentData.GetDepartmentCDTime(DepartmentType.Purchase)).toBeLessThanOrEqual(0);
});

test('the shop that was open last is nothing to the next company', async () => {
  const game = await play();
  lumo.ShopData.OPEN_SITUATION_DATA = { ...Object.values(lumo.ShopData.ShopDataList)[0] };
  await game.open(lumo.ShopCommand.SITUATION_VIEW);
  expect(lumo.ShopData.building_id).toBeGreaterThan(0);
  await game.changeAccount();
  const { building_id, map_type, x, y } = lumo.ShopData;
  expect([building_id, map_type, x, y]).toEqual([0, 0, 0, 0]);
});
