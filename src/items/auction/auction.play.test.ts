/*
 * Plays the two auctions and the assistant from the player's side against a practice world. A
 * typical test starts a game at a chosen time, opens a view by command, taps and types, moves the
 * game's clock on, and then compares what the view shows with what the world holds for the player.
 * `currentLot`, `salon` and `assistant` hand out the world's own objects, which tests also change
 * to force an outcome, while `lumo.AuctionData` is what the client knows. The table of histories
 * needs no game and calls `historyOf` directly.
 */
import { expect, test } from 'vitest';
import { assistant, noteOutcome } from '../../../practice/auction/assistant.ts';
import { currentLot, saleroom } from '../../../practice/auction/openSale.ts';
import { salon } from '../../../practice/auction/sealedSale.ts';
import { inbox, itemCount, tally } from '../../../practice/kit/index.ts';
import { useFromBag } from '../../../practice/items/uses.ts';
import { play } from '../../../tests/support/play.ts';
import { SecretaryType } from '../../core/shared/SecretaryType.ts';
import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { AuctionRecord } from '../../net/messages.ts';
import type { AuctionAssistantItem } from './assistant/AuctionAssistantItem.ts';
import { AuctionType, RoundState } from './auctionTypes.ts';
import { historyOf } from './AuctionData.ts';

/**
 * `Date` counts months from 0, so 2 is March. The result is local time in milliseconds; what the
 * auction counts in seconds is therefore compared after dividing by 1000.
 */
const at = (hour: number, minute: number, second = 0): number => new Date(2026, 2, 3, hour, minute, second).getTime();
/** Soon after a lot has opened. */
const IN_A_SALE = at(15, 0, 6);

test('a rival overbids and the cash returns; the next bid wins the lot', async () => {
  const game = await play({ manners: '', at: IN_A_SALE });
  const { player, world } = game;
  const cash = player.role.cash;
  await game.open(lumo.AuctionCommand.AUCTION_INIT);
  await game.tap(game.row(game.view(lumo.AuctionListView).entrances.list, 0));
  const view = game.view(lumo.AuctionView);
  // This is the world's own lot, not a copy in the client: setting its `limit` below changes how
  // the sale goes on.
  const lot = currentLot(world)!;
  const { OriginalPrice, AddPrice } = lumo.Config.Auction[lot.item_id]!;
  // The first bid is the opening price itself, so there is no raise to choose yet.
  expect(view.SliderBuy.visible).toBe(false);
  await game.tap(view.btnBid);
  // The money leaves with the bid, not with the win, and the button stays gray while the player's
  // own bid leads.
  expect([lumo.RoleData.Cash, view.btnBid.gray]).toEqual([cash - OriginalPrice, true]);

  // Two steps above the opening price leave a rival room to overbid. The world is lively just
  // until that bid has reached the view, so that no further one changes the price worked out
  // below.
  lot.limit = OriginalPrice + 2 * AddPrice;
  world.isLively = true;
  await game.until(() => !view.btnBid.gray);
  world.isLively = false;
  // The overbid sum is back in full, before the player bids again.
  expect(player.role.cash).toBe(cash);
  expect(view.richCurrent.text).toContain(lumo.AuctionData.auction_info!.nick);

  // The slider counts as it stands at the tap, though no poll has come since.
  const price = lot.bids[0].price + 3 * AddPrice;
  // Three steps above the leading bid, which stands first in `bids`.
  view.SliderBuy.setValue(3);
  await game.tap(view.btnBid);
  // One second past the end, so that the lot has closed for certain.
  await game.skip({ seconds: lot.end_time - world.seconds + 1 });
  await game.until(() => view.stamp.visible);
  // The price is taken once: the refunded first bid must not be charged again.
  expect([player.role.cash, itemCount(player, lot.item_id)]).toEqual([cash - price, 1]);
  expect(game.toasts).toContain(text(740816));
  expect(inbox(player).mails[0].type).toBe(SecretaryType.MAuctionWin);
  // Two bids on one lot: the attempts count 2, the wins 1.
  expect([tally(player, 'auctionTimes').ever, tally(player, 'auctionWinCount').ever]).toEqual([2, 1]);

  const silver = player.role.silver;
  world.act(() => useFromBag(player, lot.item_id, null, 1));
  // What the item yields is drawn from a range, so just the lower bound can be checked.
  expect(player.role.silver - silver).toBeGreaterThanOrEqual(lumo.Config.ItemRangeRandom[lot.item_id]!.NumberMin);
});

test('a large sealed bid is sent as it was confirmed, bars the other saleroom, and comes back when it loses', async () => {
  // Without cash the bid button is gray at first, which lets the test see it wake when money
  // arrives.
  const game = await play({ like: 'tycoon', at: IN_A_SALE, given: ({ role }) => void (role.cash = 0) });
  const { player, world } = game;
  await game.open(lumo.AuctionCommand.AUCTION_LUXURY);
  const view = game.view(lumo.LuxuryAuctionView);
  const round = salon(world).round!;
  const price = lumo.Config.AuctionBidding[round.item_id]!.OriginalPrice;
  // The inner assignment gives the world's player the same sum that is pushed to the client, so
  // both sides agree on what can be bid.
  await game.push('GResMoneyInfo', { cash: (player.role.cash = 2 * price) });
  await game.until(() => !view.btnBid.gray);
  await game.tap(view.btnBid);
  // The slider moves while the question is still open. The bid must stay what was asked about:
  // `price` out of `2 * price`, which is the 50% in the question and leaves exactly `price`.
  view.SliderBuy.setValue(4);
  await game.wait(1100);
  expect(await game.confirm()).toContain('50%');
  expect(player.role.cash).toBe(price);

  await game.close();
  await game.open(lumo.AuctionCommand.AUCTION_INIT);
  await game.tap(game.row(game.view(lumo.AuctionListView).entrances.list, 0));
  // The sealed bid still stands, so entering the other saleroom is answered with a toast.
  expect(game.toasts).toContain(text(740875));

  // One more than the player's bid is enough to beat it.
  round.bids.push({ rid: world.rivals[0].role.rid, nick: 'Rival', value: price + 1, time: world.seconds, by: 'rival' });
  await game.skip({ seconds: 45 });
  // The whole bid has returned, and `auction_type` is back at 0, so neither saleroom is barred
  // now.
  expect([player.role.cash, lumo.AuctionData.auction_type]).toEqual([2 * price, 0]);
  expect(game.toasts).toContain(text(740877));
  expect(inbox(player).mails.some(({ type }) => type === SecretaryType.RAuctionFail)).toBe(true);
});

test('who has won unheard is not told of a defeat when the next round ends', async () => {
  const game = await play({ like: 'tycoon', manners: '', at: IN_A_SALE });
  await game.open(lumo.AuctionCommand.AUCTION_LUXURY);
  const { item_id } = salon(game.world).round!;
  await game.tap(game.view(lumo.LuxuryAuctionView).btnBid);
  // The round ends while the line is down, so the client does not hear of the win as it happens.
  await game.breakLine(() => game.skip({ seconds: 45 }));
  // Long enough for the following round, in which the player has no bid, to end as well.
  await game.skip({ seconds: 65 });
  // With a single text listed, `not.arrayContaining` means that this text is absent.
  expect([itemCount(game.player, item_id), game.toasts]).toEqual([1, expect.not.arrayContaining([text(740877)])]);
});

test('a new round of the luxury auction begins without the raise of the last', async () => {
  const game = await play({ like: 'tycoon', at: IN_A_SALE });
  await game.open(lumo.AuctionCommand.AUCTION_LUXURY);
  const { SliderBuy } = game.view(lumo.LuxuryAuctionView);
  // Read afresh at each call, since a new round changes the answer; before the first answer there
  // may be no round at all.
  const round = () => lumo.AuctionData.luxury_auction_info?.start_time;
  await game.until(() => !!round());
  const first = round();
  // This raise belongs to the first round; the slider has to be back at 0 once `start_time`
  // differs.
  SliderBuy.setValue(4, true);
  await game.skip({ seconds: 60 });
  await game.until(() => round() !== first);
  expect(SliderBuy.getValue()).toBe(0);
});

test('a sealed bid and an order to the assistant count although their answers are lost', async () => {
  const game = await play({ like: 'tycoon', at: IN_A_SALE });
  // The request still takes effect and just its answer goes missing, so the client must learn of
  // the bid in another way. It has to be set before the tap that sends the request.
  game.loseAnswer('GReqNewAuctionBid');
  await game.open(lumo.AuctionCommand.AUCTION_LUXURY);
  await game.tap(game.view(lumo.LuxuryAuctionView).btnBid);
  await game.until(() => lumo.AuctionData.auction_type === 2);
  game.loseAnswer('GReqAutoAuctionSwitch');
  await game.open(lumo.AuctionCommand.AUCTION_INIT, 1);
  // With no unsaved change this tap switches the assistant on; otherwise it would open the summary
  // with its save button.
  await game.tap(game.view(lumo.AuctionAssistantView).btnConfirm);
  await game.until(() => lumo.AuctionData.assistant_switch === 1);
});

test('between two sales the luxury room counts down to the next, without a toast', async () => {
  const game = await play({ like: 'tycoon', at: at(12, 30) });
  await game.open(lumo.AuctionCommand.AUCTION_LUXURY);
  const view = game.view(lumo.LuxuryAuctionView);
  // The countdown aims at the next sale, at 12:40, in seconds.
  expect([view.countdown.until, view.btnBid.visible, game.toasts]).toEqual([at(12, 40) / 1000, false, []]);
});

test('bids whose envelopes are opened after hours are seen', async () => {
  const game = await play({ like: 'tycoon', at: at(12, 30) });
  await game.open(lumo.AuctionCommand.AUCTION_LUXURY);
  const bid = [{ rid: 1, nick: 'Rival', value: 70_000 }];
  // This round began at 12:29:10, 50 seconds before the time at which the game starts.
  const start_time = at(12, 29, 10) / 1000;
  lumo.AuctionData.luxury_auction_info = { item_id: 9356, round: 1, start_time, state: RoundState.Result, bid };
  // The round is put in place before the notice goes out, so that a view reading it on the notice
  // finds the new one.
  notify(lumo.AuctionCommand.LUXURY_AUCTION_REFRESH);
  expect(game.read(game.view(lumo.LuxuryAuctionView))).toContain('Rival');
});

test('between two sales the last lot is still told of, without its stamp', async () => {
  const game = await play({ at: at(12, 30) });
  await game.open(lumo.AuctionCommand.AUCTION_SILVER);
  const start_time = at(12, 40) / 1000;
  // State 4 is `LotEvent.Sold`. The sale lies 1200 seconds before the next start at 12:40, thus at
  // 12:20, ten minutes before the game's present.
  const sold = { state: 4, item_id: 9351, nick: 'Rival', rid: 1, price: 1, round: 1, time: start_time - 1200 };
  const auction = { auction_id: 1, item_id: 9351, price: 0, start_time, end_time: start_time + 60, nick: '' };
  lumo.AuctionData.AunctionInfoResp({ auction: { ...auction, head: 0, rid: 0, freeze_cash: 0, records: [sold] } });
  const { richCurrent, stamp } = game.view(lumo.AuctionView);
  expect([richCurrent.text, stamp.visible]).toEqual([expect.stringContaining('Rival'), false]);
});

// The columns are a name, the records as pairs of state and item, the item held, and the expected
// length. States are those of `LotEvent`, and records run from the newest back. In the first row
// the sale (4) is kept and the older bid (0) behind it dropped, leaving 1. In the last,
// `FirstOpened` (5) is the third and final one kept. In the third, the newest record is of item 2
// while item 1 is held, so nothing is left.
test.each([
  [
    'ends at a sale',
    [
      [4, 1],
      [0, 1],
    ],
    1,
    1,
  ],
  [
    'keeps results of other items',
    [
      [1, 1],
      [3, 2],
      [1, 2],
    ],
    1,
    2,
  ],
  [
    'is empty when the item has just changed',
    [
      [1, 2],
      [4, 1],
    ],
    1,
    0,
  ],
  [
    'takes any item at first',
    [
      [0, 2],
      [1, 1],
      [5, 1],
      [0, 1],
    ],
    undefined,
    3,
  ],
])('the history %s', (_, records, held, length) => {
  // The cast stands in for the remaining fields, of which these cases set none.
  const received = records.map(([state, item_id]) => ({ state, item_id }) as AuctionRecord);
  expect(historyOf(received, held)).toHaveLength(length);
});

test('the assistant is set up, wins a lot within its orders, and logs it', async () => {
  const game = await play({ like: 'tycoon', at: IN_A_SALE });
  const { player, world } = game;
  await game.open(lumo.AuctionCommand.AUCTION_INIT, 1);
  // Opening the assistant for the first time already sends one setting request, before the player
  // has changed anything.
  expect(game.requests.filter((name) => name === 'GReqAutoAuctionSetting')).toHaveLength(1);
  const view = game.view(lumo.AuctionAssistantView);
  const row = game.row<AuctionAssistantItem>(view.rows.list, 0);
  // 83000 lies between two steps and is saved further down as 80000: typed amounts fall to the
  // step below.
  await game.type(row.up.box, '83000', { enter: true });
  // Text that is no number leaves the 80000 in place.
  await game.type(row.up.box, 'many', { enter: true });
  // Far too much, and saved as 80000, no more than the target above it.
  await game.type(row.down.box, '999999', { enter: true });
  // Answered with a toast at this budget. After one step more on the budget line, the same tap
  // leads to the summary.
  await game.tap(view.btnConfirm);
  expect(game.toasts).toContain(text(9999222));

  await game.tap(view.budgetLine.bar.img_addBtn);
  // Second thoughts cost no edit.
  await game.tap(view.btnReset);
  await game.cancel();
  await game.tap(view.btnConfirm);
  await game.close();
  game.refuse('GReqAutoAuctionSetting');
  // The refused save must keep the edits, so that confirming again opens the summary and the
  // second attempt goes through.
  for (let n = 0; n < 2; n++) {
    await game.tap(view.btnConfirm);
    await game.tap(game.view(lumo.AuctionAssistantConfigTips).btnSave);
  }
  expect(assistant(player).open[0]).toEqual({ item_id: 9351, target_value: 80_000, add_value: 80_000 });
  // Budgets are indexed by `AuctionType`, so 1 is the traditional auction.
  expect(assistant(player).budgets[1]).toBe(610_000);

  await game.tap(view.btnConfirm);
  await game.until(() => !!saleroom(world).lot?.bids.length);
  // Noted before the clock moves on, because the saleroom may hold another lot by the time the log
  // is read.
  const { item_id, end_time } = saleroom(world).lot!;
  await game.skip({ seconds: end_time - world.seconds + 1 });
  await game.open(lumo.AuctionCommand.AUCTION_INIT, 2);
  const log = game.view(lumo.AuctionAssistantLog);
  expect(log.records.items[0]).toMatchObject({ item_id, is_success: true, time: end_time });
  await game.tap(log.btnCosts);
  // The set also proves that entries remain: an empty list would give an empty set.
  expect(new Set(log.records.items.map(({ is_success }) => is_success))).toEqual(new Set([false]));

  await game.changeAccount('complete');
  // Nothing of the previous account's assistant may be left for the next one.
  expect([lumo.AuctionData.assistant_data, lumo.AuctionData.assistant_switch]).toEqual([null, 0]);
});

test('what is changed while a save is on its way can be saved next', async () => {
  const game = await play({ like: 'tycoon', at: IN_A_SALE });
  await game.open(lumo.AuctionCommand.AUCTION_INIT, 1);
  const view = game.view(lumo.AuctionAssistantView);
  const { img_addBtn } = view.budgetLine.bar;
  // Saving takes two taps: confirming opens the summary, and its button sends the orders.
  const save = async (): Promise<void> => {
    await game.tap(view.btnConfirm);
    await game.tap(game.view(lumo.AuctionAssistantConfigTips).btnSave);
  };
  await game.tap(img_addBtn);
  game.hold('GReqAutoAuctionSetting');
  await save();
  // A second edit, made after the first was sent and before its answer is let through.
  await game.tap(img_addBtn);
  await game.release('GReqAutoAuctionSetting');
  // The late answer covers the first edit alone; taking it for both would lose the second.
  expect(view.ConfigModified).toBe(true);
  await save();
  expect(view.ConfigModified).toBe(false);
});

test('over a new line the assistant tells what it has spent meanwhile, but drops no order that is being changed', async () => {
  const game = await play({ like: 'tycoon', at: IN_A_SALE });
  await game.open(lumo.AuctionCommand.AUCTION_INIT, 1);
  const view = game.view(lumo.AuctionAssistantView);
  const { box } = game.row<AuctionAssistantItem>(view.rows.list, 0).up;
  // The player's own `rid`, so that the outcome counts as bought by the assistant.
  const winner = { rid: game.player.role.rid, nick: '', value: 70_000 };
  const buysMeanwhile = async (): Promise<string> => {
    // Noted while the line is down, so the client can learn of it just by asking again once it is
    // back.
    await game.breakLine(() => noteOutcome(game.player, AuctionType.TraditionAuction, 9351, 70_000, winner));
    await game.wait(6000);
    return view.lblSpent.text;
  };
  const untouched = await buysMeanwhile();
  expect(untouched).toContain(lumo.Utils.ConvertNumberCommon(70_000));

  await game.type(box, '90000', { enter: true });
  // An edit is open, so the view keeps its old figure rather than reload over it.
  expect(await buysMeanwhile()).toBe(untouched);
  expect(view.rows.items[0].target_value).toBe(90_000);

  await game.tap(view.budgetLine.bar.img_addBtn);
  await game.tap(view.btnConfirm);
  await game.tap(game.view(lumo.AuctionAssistantConfigTips).btnSave);
  // Once saved, the view catches up: three purchases at 70,000 make 210,000, including the one
  // held back during the edit.
  expect(await buysMeanwhile()).toContain(lumo.Utils.ConvertNumberCommon(210_000));
});

test('saved prices survive being shown to a company that is short of cash', async () => {
  const game = await play({
    like: 'tycoon',
    given(player) {
      // Less than the saved target of 900,000, so that target is beyond the slider's reach.
      player.role.cash = 600_000;
      assistant(player).open = [{ item_id: 9351, target_value: 900_000, add_value: 5000 }];
    },
  });
  await game.open(lumo.AuctionCommand.AUCTION_INIT, 1);
  const view = game.view(lumo.AuctionAssistantView);
  await game.tap(view.tabLuxury);
  await game.tap(view.tabTraditional);
  // Changing tabs and back shows the orders anew. `Grid.positionOf` caps the slider's position,
  // and that cap must not flow back into the saved amount or count as an edit.
  expect([view.rows.items[0].target_value, view.ConfigModified]).toEqual([900_000, false]);
  await game.tap(view.btnReset);
  await game.confirm();
  expect(view.rows.items[0].target_value).toBe(lumo.Config.Auction[9351]?.OriginalPrice);
});
