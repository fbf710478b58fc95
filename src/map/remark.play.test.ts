/*
 * Plays the game and checks what the boards over the player's own shops show, and what a tap on
 * them does. The tests change the shop that the game knows and, where takings are really
 * collected, also the same shop in the practice company, as both sides must agree before the tap.
 * After that they wait, tap or push news, and read the board or the purse.
 */
import { expect, test } from 'vitest';
import { company } from '../../practice/company.ts';
import { play } from '../../tests/support/play.ts';
import { lumo } from '../lumo.ts';
import { BuildingNameBoardState } from './boards/BuildingNameBoardState.ts';
import type { EventBoardItem } from './boards/EventBoardItem.ts';

/** An own shop in view without takings, of a company that is not yet told of every trifle, over which a "!" hangs. */
async function shopWithRemark() {
  const game = await play({ given: ({ role }) => (role.company_level = 11) });
  await game.wait(2000);
  const shop = lumo.ShopData.shops.find(({ map_type }) => map_type === lumo.SceneData.MapType)!;
  // Takings would turn the board to INFO, as the test on takings shows, and the remark would not
  // stay.
  shop.income = 0;
  const block = lumo.MapBlockManager.getBlock(shop.x, shop.y)!;
  block.refresh({ state: BuildingNameBoardState.Event });
  return { game, shop, block };
}

test('what a shop has to say can be read over the page that the tap on its "!" opens, and on the map after it', async () => {
  const { game, block } = await shopWithRemark();
  const { globalBounds: board } = block.item!;
  await game.tap({ x: board.x + board.width / 2, y: board.y + board.height / 2 });
  // Held on to from here, so that the end of the test looks at this very bubble and not at one
  // that took its place.
  const bubble = block.item as EventBoardItem;
  await game.until(() => game.shows(lumo.SituationPanel) && game.toasts.includes(bubble.word));
  // Long enough to show that the remark does not run out while the page covers it.
  await game.wait(15_000);
  await game.close();
  await game.until(() => bubble.eventText.text === bubble.word);
  expect([bubble.parent !== null, bubble.alpha]).toEqual([true, 1]);
});

test('takings and an empty shelf are to be seen at once, also where a "!" hangs', async () => {
  const { game, shop, block } = await shopWithRemark();
  const shown = async (news: { inventory?: number; income?: number }) => {
    // Starts each case from the remark again, so that the result comes from this push alone and
    // not from the one before.
    block.refresh({ state: BuildingNameBoardState.Event });
    const { building_id, inventory } = shop;
    // The news comes last and so overrides the defaults: without any, the shop keeps its stock and
    // has no takings.
    await game.push('GResShopSalesList', { sales_shops: [{ building_id, inventory, income: 0, ...news }] });
    return BuildingNameBoardState[block.item!.showState];
  };
  // The three are awaited one after another, as they share one block. The first shows that a push
  // without news leaves the remark hanging.
  expect([await shown({}), await shown({ income: 90 }), await shown({ inventory: 0 })]).toEqual([
    'Event',
    'INFO',
    'Stockout',
  ]);
});

test('takings are in the purse, and no longer in the shops, although the answer was lost', async () => {
  const game = await play({ manners: 'talkative' });
  await game.wait(2000);
  const shop = lumo.ShopData.shops.find(({ map_type }) => map_type === lumo.SceneData.MapType)!;
  // The same shop as the practice company keeps it; the takings are paid from there.
  const own = company(game.player).shops.find(({ building_id }) => building_id === shop.building_id)!;
  own.income = shop.income = 500;
  // Has to come before the click, which sends the request whose answer is to be lost.
  game.loseAnswer('GReqShopIncomeCollect');
  expect(lumo.MapBlockManager.isClickShopBlock({ col: shop.x, row: shop.y })).toBe(true);
  await game.skip({ seconds: 11 });
  await game.wait(500);
  const { showState } = lumo.MapBlockManager.getBlock(shop.x, shop.y)!.item!;
  expect([lumo.RoleData.Cash, shop.income]).toEqual([game.player.role.cash, 0]);
  expect(showState).not.toBe(BuildingNameBoardState.INFO);
});

test('a finger on its way to a second money bag does not hit what the shop asks for next', async () => {
  const game = await play();
  await game.wait(2000);
  const shop = lumo.ShopData.shops.find(({ map_type }) => map_type === lumo.SceneData.MapType)!;
  const own = company(game.player).shops.find(({ building_id }) => building_id === shop.building_id)!;
  Object.assign(own, { income: 500, inventory: 0 });
  Object.assign(shop, { income: 500, inventory: 0 });
  const { item } = lumo.MapBlockManager.getBlock(shop.x, shop.y)!;
  lumo.MapBlockManager.updateBoard();
  // Measures the board anew for each tap, as its size may change with its state, and waits only
  // 100 milliseconds, so that two taps follow each other like those of a quick finger.
  const tap = async () => {
    const { globalBounds: board } = item!;
    await game.tap({ x: board.x + board.width / 2, y: board.y + board.height / 2 }, { wait: 100 });
    return lumo.UpManager.havePanel;
  };
  // The first tap collects, and the second comes too early to open what the empty shelf calls for.
  // A second later the same tap does open a panel.
  expect([await tap(), await tap()]).toEqual([false, false]);
  expect(lumo.RoleData.Cash).toBe(game.player.role.cash);
  await game.wait(1000);
  expect(await tap()).toBe(true);
});
