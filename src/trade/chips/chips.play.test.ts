/*
 * Plays the chip market through its real views against the practice server: buying, paging,
 * filtering, selling and the records. `market` and `sell` bring the game to the right screen, and
 * the tests then tap, hold back answers or move the clock. They check what the player sees as well
 * as which requests went out, since several rules are about a request that must not be sent.
 */
import { expect, test } from 'vitest';
import { itemCount } from '../../../practice/kit/index.ts';
import { requestId } from '../../../practice/rule.ts';
import { chipMarket } from '../../../practice/trade/chips.ts';
import { play, type Playing } from '../../../tests/support/play.ts';
import { text } from '../../core/words.ts';
import { Scroller } from '../../engine/kit/Scroller.ts';
import { lumo } from '../../lumo.ts';
import { priceBand } from './chipKinds.ts';
import type { ChipTradeItem } from './ChipTradeItem.ts';
import type { TradeRecordItem } from './TradeRecordItem.ts';

async function market(game: Playing, filter?: { drawType: number; chipType: number }) {
  await game.open(lumo.TradeCenterCommand.TRADE_CENTER, filter);
  return game.view(lumo.ChipTradeView);
}

/**
 * Without a price the slider stays where it starts, at the lowest price allowed.
 */
async function sell(game: Playing, item: number, price?: number) {
  const { expire_time } = lumo.BagData.getItem(item)!;
  await game.open(lumo.TradeCenterCommand.PENDING_ORDER, { item_id: item, expire_time });
  const view = game.view(lumo.PendingOrderView);
  if (price) view.cp_select_price.setValue(price, true);
  await game.tap(view.cb_sell_btn);
}

// The bounds are rounded inwards: 15 × 0.85 = 12.75 becomes 13 and 15 × 1.5 = 22.5 becomes 22. For
// a start price of 1 that would give 2 to 1, so the upper bound is lifted to 2.
test.each([
  [500, 800, 1500, [400, 750]],
  [15, 850, 1500, [13, 22]],
  [1, 1100, 1500, [2, 2]],
])('a start price of %i at rates %i to %i may be asked as %j', (start, min, max, band) => {
  expect(priceBand(start, min, max)).toEqual(band);
});

test('a chip is bought for gold alone, once', async () => {
  const game = await play({ like: 'tycoon', given: ({ role }) => (role.binding_gold = 500) });
  const view = await market(game);
  const { item_id, price, chip_id } = view.list_chip.items[0];
  const [gold, held] = [game.player.role.gold, itemCount(game.player, item_id)];
  const { cb_buy_btn } = game.row<ChipTradeItem>(view.list_chip.list, 0);
  // Holding the answer back keeps the first purchase under way while the second tap falls.
  game.hold('GReqChipBuy');
  await game.tap(cb_buy_btn);
  await game.tap(cb_buy_btn);
  await game.release('GReqChipBuy');
  // The whole price came out of gold, and the 500 of binding gold are untouched.
  expect([lumo.RoleData.Gold, lumo.RoleData.BindingGold]).toEqual([gold - price, 500]);
  expect(lumo.BagData.GetNum(item_id)).toBe(held + 1);
  expect(view.list_chip.items.map((listing) => listing.chip_id)).not.toContain(chip_id);
  // Type 3 is a purchase; it stands first because the newest record leads the list.
  expect(lumo.TradeCenterData.ChipTradeRecordList[0]).toMatchObject({ type: 3, item_id, price });
  expect(game.requests.filter((name) => name === 'GReqChipBuy')).toHaveLength(1);
});

test('a double tap does not buy the chip that moves up under the finger', async () => {
  const game = await play({ like: 'tycoon' });
  const { list_chip } = await market(game);
  const [{ chip_id }] = list_chip.items;
  const buyFirst = () => game.tap(game.row<ChipTradeItem>(list_chip.list, 0).cb_buy_btn);
  game.hold('GReqChipBuy');
  await buyFirst();
  game.player.trouble.release(requestId('GReqChipBuy'));
  // Waits just until another chip has moved into the first row, so the next tap comes within the
  // 400 ms in which `ChipTradeItem` ignores it.
  await game.until(() => list_chip.items[0].chip_id !== chip_id);
  await buyFirst();
  expect(game.requests.filter((name) => name === 'GReqChipBuy')).toHaveLength(1);
});

// The player has 500 of binding gold but no gold, so the tap leads to a hint and no request.
test('binding gold does not make up for missing gold', async () => {
  const game = await play({ like: 'tycoon', given: ({ role }) => Object.assign(role, { gold: 0, binding_gold: 500 }) });
  const view = await market(game);
  await game.tap(game.row<ChipTradeItem>(view.list_chip.list, 0).cb_buy_btn);
  expect(game.read()).toContain(text(711011));
  expect(game.requests).not.toContain('GReqChipBuy');
});

test('pages follow the scrolling, a refused one is asked for again, and ended listings go', async () => {
  const game = await play({ like: 'tycoon' });
  const { list_chip, chip_scroller } = await market(game);
  const scrollToEnd = async (): Promise<number> => {
    // 190 from the end lies within the 200 at which the view asks for the next page.
    chip_scroller.scrollY = chip_scroller.maxScrollY - 190;
    chip_scroller.emit(Scroller.CHANGE_END);
    await game.wait();
    return list_chip.items.length;
  };
  game.refuse('GReqChipScan');
  // The first scroll is refused and leaves the 10 listings of the opening page. The second asks
  // for the same page again and makes 20, the third brings the next one and makes 30.
  expect([await scrollToEnd(), await scrollToEnd(), await scrollToEnd()]).toEqual([10, 20, 30]);
  // The shown listing is the stored object itself, so changing it here is enough. The wait of 2100
  // ms covers the second until it ends and the view's check, which runs once a second.
  list_chip.items[0].end_time = game.player.seconds + 1;
  await game.wait(2100);
  expect(list_chip.items).toHaveLength(29);
});

test('the market opens on the piece that was asked for', async () => {
  const game = await play({ like: 'tycoon' });
  // Opened first without a filter, so that other listings are already stored and the second
  // opening has to leave them out.
  await market(game);
  await game.close();
  const wanted = chipMarket(game.world).listings.at(-1)!.item_id;
  const view = await market(game, { drawType: Math.floor(wanted / 100), chipType: wanted % 100 });
  expect(new Set(view.list_chip.items.map(({ item_id }) => item_id))).toEqual(new Set([wanted]));
});

test('a rival buys a cheap chip and the record links to him; a dear one comes back', async () => {
  const game = await play({ like: 'tycoon' });
  const gold = lumo.RoleData.Gold;
  await sell(game, 301);
  // The price of 40 is the dear one: this chip finds no buyer and comes back.
  await sell(game, 302, 40);
  // Listing takes the chip out of the bag at once, before anyone has bought it.
  expect([lumo.BagData.GetNum(301), lumo.BagData.GetNum(302)]).toEqual([1, 0]);
  await game.skip({ minutes: 11 });
  // After eleven minutes 301 has been sold for 16 gold, while 302 is back in the bag and has
  // brought nothing.
  expect([lumo.RoleData.Gold, lumo.BagData.GetNum(301), lumo.BagData.GetNum(302)]).toEqual([gold + 16, 1, 1]);

  await market(game);
  await game.tap(text(721501));
  const { list_record } = game.view(lumo.TradeRecordView);
  // Type 2 is a chip that came back and type 1 a sale; the return is the newer of the two and so
  // stands first.
  expect(list_record.items.slice(0, 2)).toMatchObject([
    { type: 2, item_id: 302 },
    { type: 1, item_id: 301 },
  ]);
  const story = game.row<TradeRecordItem>(list_record.list, 1).lbl_trade_record;
  // The link's event is sent by hand to the row of the sale, the one whose sentence names a buyer.
  story.dispatch(new lumo.RichTextEvent(lumo.RichTextEvent.Link, true, false, ''));
  await game.wait(600);
  expect(game.shows(lumo.TradeRecordView)).toBe(false);
  expect(game.read()).toContain(list_record.items[1].buyer);
});

// The refusal comes from the window itself: the message appears and no sale request leaves the
// client.
test('a chip that is about to expire is not listed', async () => {
  const game = await play({ like: 'tycoon' });
  await sell(game, 601);
  expect(game.toasts).toContain(text(730133));
  expect(game.requests).not.toContain('GReqChipSell');
});
