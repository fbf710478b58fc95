/*
 * Plays whole games and checks the shop's status screen against the figures the server side keeps.
 * The `open` helper hands a copy of one shop to `OPEN_SITUATION_DATA`, shows the screen and
 * returns it together with the server's own record. Tests then tap or send requests through
 * `ShopData`; the client shows the hoped-for result at once, and `game.wait` or `game.release`
 * lets the answers confirm it or take it back. What is read before such a wait is therefore a
 * guess of the client, and what is read after it is settled.
 */
import { expect, test } from 'vitest';
import { company } from '../../../practice/company.ts';
import { incomeOf, type Player } from '../../../practice/kit/index.ts';
import { figuresOf } from '../../../practice/shop/figures.ts';
import { employAt, staffIn, StaffPost, unseat } from '../../../practice/staff/roster.ts';
import { play } from '../../../tests/support/play.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { DetailsTopic } from '../details/layout.ts';
import { additionSources } from '../model/enums.ts';

type Game = Awaited<ReturnType<typeof play>>;

/**
 * `n` is the place in the player's list of shops, not a building id. The screen gets a shallow
 * copy, while the returned `shop` is the server's live record, so a later `shop.level` shows what
 * the server has really done.
 */
async function open(game: Game, n: number) {
  const shop = company(game.player).shops[n];
  lumo.ShopData.OPEN_SITUATION_DATA = { ...shop };
  await game.open(lumo.ShopCommand.SITUATION_VIEW, 0);
  return { shop, view: game.view(lumo.SituationPanel) };
}

/**
 * The order counts: tests read place 0 as the income and place 1 as the addition, and compare
 * whole lists before and after.
 */
const figures = (view: InstanceType<typeof lumo.SituationPanel>): string[] =>
  [view.uExpIncome, view.uAdditionLbl, view.uWillingLbl, view.uCompetLbl, view.uPopuLbl].map((label) => label.text);

/**
 * Hidden buttons are dropped, so an empty list means that the screen offers nothing to do.
 */
const buttons = (view: InstanceType<typeof lumo.SituationPanel>) =>
  [view.uButtomBtn1, view.uButtomBtn2, view.uButtomBtn3, view.uButtomBtn4]
    .filter((one) => one.visible)
    .map((one) => one.text);

/** A level-2 shop with all that its next level needs. */
const readyToGrow = () =>
  play({
    given(player) {
      employAt(player, StaffPost.KEEPER + 2, {}, { at: company(player).shops[1] });
    },
  });

// Each row names a ready-made player and the places of the shops to visit in his list.
test.each([
  ['complete', [0, 4, 8]],
  ['tycoon', [0, 6, 20]],
] as const)(
  'screen, details and server tell one story of the shops of %s, on this map and others',
  async (like, shops) => {
    const game = await play({ like });
    const { ShopData, Utils } = lumo;
    for (const n of shops) {
      const { shop, view } = await open(game, n);
      const id = shop.building_id;
      const { status, additions } = figuresOf(game.player, shop);
      // The expected figures are worked out before this wait, and the labels are read after it,
      // when the answers have had time to arrive.
      await game.wait(1500);
      expect(view.uExpIncome.text).toBe(shop.expected_income.toLocaleString('en-US'));
      // Only the whole part of the client's daily sale has to agree with the server.
      expect(Math.floor(ShopData.getDaySale(id))).toBe(shop.expected_sell_amount);
      expect(ShopData.CalculateCompetition(id)).toBe(status.competiveness);
      for (const source of additionSources) {
        // A source that the server does not list counts as 0. The server tells tenths of a percent
        // and the client rounds them: 125 becomes 12.5 and then 13.
        const told = additions.find(({ addition_id }) => addition_id === source)?.addtion_value ?? 0;
        // The source stands on both sides so that a failure names the one that differs.
        expect([source, ShopData.getShopAdditionValue(id, source)]).toEqual([source, Math.round(told / 10)]);
      }
      await game.tap(view.Population);
      const details = game.view(lumo.ShopDetailsPanel);
      const group = (topic: DetailsTopic) => details.groups.find(({ plan }) => plan.topic === topic)!;
      // A tap on a figure must open the details scrolled to its own group, not at the top.
      expect(details.scroller.scrollY).toBe(group(DetailsTopic.Population).y);
      expect(group(DetailsTopic.Population).TotalValueLabel.text).toBe(
        Utils.ConvertNumberCommon(shop.total_population),
      );
      expect(group(DetailsTopic.BuyPrice).TotalValueLabel.text).toBe(
        Utils.ConvertNumberCommon(ShopData.getShopBuyPrice(id)),
      );
      await game.close();
    }
  },
);

test('an upgrade counts once, and the screen is the same when opened anew', async () => {
  const game = await readyToGrow();
  const { shop, view } = await open(game, 1);
  const price = lumo.ConfigBuildingShop.getUpgradePrice(shop.building_id);
  // These are copied as plain numbers before the request. Read after the payment, they would
  // already be lower, and the price would be taken off twice in the check below.
  const { cash, silver } = game.player.role;
  const before = figures(view);
  lumo.ShopData.BuildingUpgradeReq();
  // Drawn before the answer can have come, so `hoped` is the client's own forecast. It has to
  // equal the figure the server settles on later.
  view.onrefresh();
  const hoped = view.uAdditionLbl.text;
  await game.wait(2000);
  const after = figures(view);
  expect([shop.level, lumo.RoleData.Cash, lumo.RoleData.Silver]).toEqual([3, cash - price.cash, silver - price.silver]);
  // Without this, a screen that never redraws its income could still pass the comparison at the
  // end.
  expect(after[0]).not.toBe(before[0]);
  expect([hoped, after[1]]).toEqual(Array(2).fill(`${Math.floor(shop.addition / 10)}%`));
  expect(lumo.ShopData.ExpIncome).toBe(incomeOf(game.player));
  await game.close();
  expect(figures((await open(game, 1)).view)).toEqual(after);
});

test('an upgrade that is paid for before the figures of the shop have come counts all the same', async () => {
  const game = await readyToGrow();
  // With both answers held back, the upgrade is asked for while the client still lacks the shop's
  // figures. They are then let go in the order named here, the figures first.
  for (const name of ['GReqBuildingInfo', 'GReqBuildingUpgrade'] as const) game.hold(name);
  const { shop, view } = await open(game, 1);
  lumo.ShopData.BuildingUpgradeReq();
  // Not every server tells the list anew.
  game.loseAnswer('GReqShopListRefresh');
  await game.release('GReqBuildingInfo');
  await game.release('GReqBuildingUpgrade');
  await game.wait(1000);
  // The server's level and the name on the screen must both reach 3 without the help of the
  // refreshed list.
  expect([shop.level, view.m_lblShopName.text]).toEqual([3, expect.stringContaining('Lv 3')]);
});

test('a refused upgrade or appointment is taken back, and can be tried again', async () => {
  const game = await readyToGrow();
  const { shop, view } = await open(game, 1);
  // This is the client's record, apart from the server's `shop`. It is kept by reference, so a
  // refusal has to be undone in this same object for the later checks to pass.
  const record = lumo.ShopData.GetShopData(shop.building_id)!;
  const before = [view.m_lblShopName.text, ...figures(view)];
  // A refusal holds for one request: further down the same upgrade goes through without being
  // allowed again.
  game.refuse('GReqBuildingUpgrade');
  lumo.ShopData.BuildingUpgradeReq();
  expect(record.level).toBe(3);
  await game.wait(500);
  expect([view.m_lblShopName.text, ...figures(view)]).toEqual(before);

  // Kept before the request, because the record names the new keeper at once.
  const { shopkeeper } = record;
  // The idle list only gives the id. The object itself comes from `m_pStaffList`, since `toBe`
  // below asks for the identical object in the shop's record.
  const idle = lumo.StaffData.m_pStaffList[lumo.StaffData.GetIdleStaffList()[0].staff_id];
  game.refuse('GReqStaffSetPosition');
  lumo.ShopData.StaffSetPositionReq(idle, StaffPost.KEEPER);
  expect(record.shopkeeper).toBe(idle);
  await game.wait(500);
  // Both sides of the appointment must go back: the shop has its old keeper again and the
  // candidate is idle.
  expect([record.shopkeeper, idle.position]).toEqual([shopkeeper, StaffPost.IDLE]);

  // The two requests follow each other without a wait, so the second is sent while the first is
  // unanswered. The keeper who is replaced stays on as a clerk and does not become idle.
  lumo.ShopData.StaffSetPositionReq(idle, StaffPost.KEEPER);
  lumo.ShopData.BuildingUpgradeReq();
  await game.wait(500);
  const demoted = lumo.StaffData.m_pStaffList[shopkeeper!.staff_id];
  expect([shop.level, record.shopkeeper?.staff_id, demoted.position]).toEqual([3, idle.staff_id, StaffPost.CLERK]);
  expect(record.sales_addition).toBe(shop.addition);
});

test('a shop without staff offers only to get some; an unknown one is sent to publicity', async () => {
  // Place 0 becomes the shop without staff, place 1 the one that hardly anybody knows.
  const given = (player: Player) => {
    const { shops } = company(player);
    shops[1].popularity = 100;
    for (const member of staffIn(player, shops[0].building_id)) unseat(player, member);
  };
  const game = await play({ given });
  const { view: bare } = await open(game, 0);
  expect(buttons(bare)).toEqual([text(508878)]);
  expect([bare.staff_anim, bare.uPopuLbl.text]).toEqual([true, '0']);
  const { view } = await open(game, 1);
  // The first screen was not closed, so this also checks that one own shop follows another without
  // adding to `panelSize`.
  expect([lumo.UpManager.panelSize, view.shop_data?.level]).toEqual([0, 2]);
  await game.tap(view.uButtomBtn1);
  expect(game.read()).toContain(text(508794, 2));
});

test('a closed shop earns nothing and names who closed it', async () => {
  const game = await play({ like: 'tycoon' });
  const { view } = await open(game, 3);
  expect([view.uExpIncome.text, view.m_gpNetMargin.visible]).toEqual(['0', false]);
  expect(view.m_lblLimit.text).toContain(lumo.ShopData.shops[3].official_nick ?? '');
});

test('only the reset of its own land closes the screen, and the shown map keeps its blocks', async () => {
  const game = await play();
  // Turned into a string so that a change made inside the same objects is noticed too.
  const blocks = () => JSON.stringify(lumo.SceneData.CellGameData);
  const before = blocks();
  const { map_type, x, y } = (await open(game, 0)).shop;
  // The shop must lie on another map than the one shown. Otherwise unchanged blocks at the end
  // would prove nothing.
  expect(map_type).not.toBe(lumo.SceneData.MapType);
  // Land on the same map but beside the shop: the screen has to stay open.
  await game.push('GResLandReset', { lands: [{ map_type, x: x + 1, y: y + 3 }] });
  expect(game.shows(lumo.SituationPanel)).toBe(true);
  await game.push('GResLandReset', { lands: [{ map_type, x, y }] });
  expect([game.shows(lumo.SituationPanel), blocks()]).toEqual([false, before]);
  expect(game.toasts).toContain(text(400755));
});

test("a rival's shop in a town cannot be attacked, and the own shop below it comes back", async () => {
  const game = await play();
  const { shop, view: own } = await open(game, 0);
  const [rival] = game.world.rivals;
  const theirs = company(rival).shops[0];
  // The added `rid` tells whose shop it is, and the screen then counts it as another player's.
  lumo.ShopData.OPEN_SITUATION_DATA = { ...theirs, rid: rival.role.rid };
  await game.open(lumo.ShopCommand.SITUATION_VIEW, 0);
  const view = game.view(lumo.SituationPanel);
  expect([view.isFromOther, view.shop_data?.building_id, buttons(view)]).toEqual([true, theirs.building_id, []]);
  // Going back must drop the rival's data as well as his screen, or the own shop would go on
  // working with a foreign building id.
  lumo.UpManager.history(false);
  await game.wait(500);
  expect([lumo.ShopData.curr_building_id, lumo.ShopData.other_shop_data]).toEqual([shop.building_id, null]);
  expect(own.shop_data?.building_id).toBe(lumo.ShopData.building_id);

  await game.tap(own.SalesAddition);
  lumo.ShopData.OPEN_SITUATION_DATA = { ...theirs, rid: rival.role.rid };
  await game.open(lumo.ShopCommand.SITUATION_VIEW, 0);
  lumo.UpManager.history(false);
  // There is no wait after going back this time, so the own id has to be restored at once, even
  // with a further panel opened in between.
  expect(lumo.ShopData.building_id).toBe(shop.building_id);
});

test('in the competition the shelves are always full, nothing grows, and the twins are asked', async () => {
  const game = await play();
  const { ActivityBcData, AppConfig, SceneData, ShopData } = lumo;
  // The stock is 0 on purpose: the 100% expected below can then only come from the rules of this
  // map.
  const shop = { ...ShopData.shops[0], building_id: 7, map_type: AppConfig.MAP_BC, inventory: 0, is_config: true };
  ActivityBcData.shopList = { 7: shop };
  SceneData.show(AppConfig.MAP_BC);
  // Since these requests are refused, the screen has to manage with what `shopList` holds. That
  // they were sent is still checked below.
  for (const twin of ['GReqBcLandRefresh', 'GReqBcBuildingInfoDetails', 'GReqBcShopInfo'] as const) game.refuse(twin);
  ShopData.OPEN_SITUATION_DATA = shop;
  lumo.ShopCommand.showSituationPanel(0, false);
  await game.wait(1000);
  const view = game.view(lumo.SituationPanel);
  expect([view.uTopLbl5.text, view.uWillingLbl.text, buttons(view)]).toEqual(['100%', '100%', [text(508878)]]);
  expect(game.requests).toContain('GReqBcShopInfo');
  await game.tap(view.RemoveBtn);
  expect(game.toasts).toContain(text(370381));
  await game.tap(view.ConsumeWilling);
  expect(game.view(lumo.ShopDetailsPanel).groups).toHaveLength(6);
});
