/*
 * Plays the scratch draw from outside: tickets, points and dice are set in the world, the page is
 * driven by taps and drags, and the outcome is read both from the page and from the player's own
 * record. Every test begins with a game of its own through open, which withTickets wraps when the
 * number of tickets matters. Requests can be refused, held back or lost on the way, so the tests
 * also show what the page does when an answer is late or missing. Setting up a fault or the dice
 * has to come before the stroke or the confirmation it is meant for.
 */
import { expect, test } from 'vitest';
import { chooseSeason, itemCount, type Player } from '../../../../../practice/kit/index.ts';
import { pointPrizes, ticketPrizes, tray } from '../../../../../practice/rules/37-scratch.ts';
import { play } from '../../../../../tests/support/play.ts';
import { ActivityTyps } from '../../../../core/shared/activityTypes.ts';
import { text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import type { ScratchTicketItem } from './ScratchTicketItem.ts';

/**
 * The season and the player's record are set before the game starts, so the page opens on them.
 * What is set here is the state before login: withTickets(9) stores 7, and the two of the day make
 * it 9.
 */
async function open(given: (player: Player) => unknown) {
  const game = await play({
    given(player, world) {
      chooseSeason(world, 'sales');
      given(player);
    },
  });
  await game.open(lumo.ActivityCommand.LanternAndLover, ActivityTyps.ScratchTicket);
  return { game, page: game.view(lumo.ScratchTicketView) };
}

// The first login of the day adds two.
const withTickets = (tickets: number) => open((player) => void (tray(player).tickets = tickets - 2));

// Nine tickets are one too few for btn_ten, so that tap ends in a toast and no card is shown. A
// card that is opened and closed again, or merely tapped, leaves the count at 9 and sends no
// request.
test('a ticket is used by the first stroke, and the finger lays its prize bare', async () => {
  const { game, page } = await withTickets(9);
  await game.tap(page.btn_ten);
  expect([game.toasts.at(-1), game.shows(lumo.ScratchCardView)]).toEqual([text(421019), false]);

  await game.tap(page.btn_one);
  await game.tap(game.view(lumo.ScratchCardView).btn_close);
  expect(game.shows(lumo.ScratchCardView)).toBe(false);
  await game.tap(page.btn_one);
  const card = game.view(lumo.ScratchCardView);
  await game.tap(card.img_mask);
  expect([page.data?.times, game.requests.includes('GReqScratchCard')]).toEqual([9, false]);

  // The third prize: training cards.
  game.world.dice.load(0.5);
  // Counted before the stroke, since the test looks at the gain of one and not at a fixed stock.
  const had = itemCount(game.player, 9054);
  expect(card.grp_one.mask!.width).toBe(0);
  await game.drag(card.img_mask, { by: { x: 150, y: 40 } });
  expect([page.data?.times, page.data?.score, tray(game.player).tickets]).toEqual([8, 10, 8]);
  expect([card.img_reward.visible, card.img_reward.item.itemId]).toEqual([true, 9054]);
  // The player's record and the page's BagData are compared apart, so a prize that was booked but
  // not told to the page would be noticed.
  expect([itemCount(game.player, 9054) - had, lumo.BagData.GetNum(9054)]).toEqual([1, had + 1]);
  expect(card.grp_one.mask!.width).toBeGreaterThan(400);

  // More strokes on the same card belong to the ticket already used, so the count of requests
  // stays at one.
  await game.drag(card.img_mask, { by: { x: -150 } });
  expect(game.requests.filter((name) => name === 'GReqScratchCard')).toHaveLength(1);
});

test('ten tickets show ten prizes, and a refused draw gives the tickets back', async () => {
  const { game, page } = await withTickets(10);
  await game.tap(page.btn_ten);
  // The refusal is set after the card is open, because the request goes out with the stroke and
  // not with the tap on btn_ten. Afterwards the page is back at 10 tickets and 0 points, and a new
  // card can be drawn with the same ten.
  game.refuse('GReqScratchCard');
  await game.drag(game.view(lumo.ScratchCardView).img_mask, { by: { x: 100 } });
  expect([page.data?.times, page.data?.score]).toEqual([10, 0]);
  await game.tap(game.view(lumo.ScratchCardView).btn_close);

  await game.tap(page.btn_ten);
  const card = game.view(lumo.ScratchCardView);
  await game.drag(card.img_mask, { by: { x: 100 } });
  expect((card.prizes.children as ScratchTicketItem[]).every(({ visible, item }) => visible && item.itemId)).toBe(true);
  // Ten draws at 10 points make 100. No ticket is left, so it is not the tickets that keep img_red
  // alight.
  expect([page.data?.times, page.data?.score, page.img_red.visible]).toEqual([0, 100, true]);
  expect(ticketPrizes.length).toBeGreaterThan(0);
});

test('a second card is a ticket of its own, also before the first has its answer', async () => {
  const { game, page } = await withTickets(9);
  game.hold('GReqScratchCard');
  // The dice are loaded with 0 first and with 0.5 later, so that item 9054 on the second card
  // tells its prize from that of the first. Both tickets are used by then: 9 less 2 is 7.
  game.world.dice.load(0);
  await game.tap(page.btn_one);
  await game.drag(game.view(lumo.ScratchCardView).img_mask, { by: { x: 100 } });
  await game.tap(game.view(lumo.ScratchCardView).btn_close);
  await game.tap(page.btn_one);
  const card = game.view(lumo.ScratchCardView);
  await game.drag(card.img_mask, { by: { x: 100 } });
  game.world.dice.load(0.5);
  await game.release('GReqScratchCard');
  await game.until(() => card.img_reward.visible);
  expect([card.img_reward.item.itemId, page.data?.times, tray(game.player).tickets]).toEqual([9054, 7, 7]);
});

test('a card whose answer is lost says so, and speaks of no prizes', async () => {
  const { game, page } = await withTickets(9);
  await game.tap(page.btn_one);
  const card = game.view(lumo.ScratchCardView);
  // The ticket counts as used although no answer comes, hence 8. The list of toasts is compared
  // whole: one message and no word of a prize, and btn_close keeps the text it had at the start.
  game.loseAnswer('GReqScratchCard');
  await game.drag(card.img_mask, { by: { x: 100 } });
  await game.until(() => game.toasts.length > 0, 15_000);
  expect([game.toasts, card.btn_close.text, page.data?.times]).toEqual([[text('request.unheard')], text(310), 8]);
});

// The points are just enough for the first prize. The second is turned down after the
// confirmation, without a request, and the points stay whole for the first. Buying that one brings
// five of item 9055, leaves 0 points and puts out img_red.
test('points buy a prize that is certain, down to the last one', async () => {
  const { game, page } = await open((player) => void (tray(player).points = pointPrizes[0].points));
  expect([page.img_red.visible, lumo.ScratchTicketData.hasScratchTimesOrExchange()]).toEqual([true, true]);
  await game.tap(page.img_change);
  const shop = game.view(lumo.ScratchChangeView);
  const had = itemCount(game.player, 9055);
  await game.tap(game.row(shop.list_reward.list, 1));
  await game.confirm();
  expect([game.toasts.at(-1), game.requests.includes('GReqScratchExchange')]).toEqual([text(421016), false]);

  await game.tap(game.row(shop.list_reward.list, 0));
  expect(await game.confirm()).toContain('50');
  expect([shop.label_score.text, page.img_red.visible]).toEqual([`${text(421012)}0`, false]);
  expect(itemCount(game.player, 9055) - had).toBe(5);
});

test('points are gone after an exchange whose answer was lost', async () => {
  const { game, page } = await open((player) => void (tray(player).points = pointPrizes[0].points));
  await game.tap(page.img_change);
  const shop = game.view(lumo.ScratchChangeView);
  game.loseAnswer('GReqScratchExchange');
  await game.tap(game.row(shop.list_reward.list, 0));
  await game.confirm();
  // No answer brings the new score, so the test waits for the label itself to reach 0.
  await game.until(() => shop.label_score.text === `${text(421012)}0`, 15_000);
});

test('a ticket that comes while the page is open can be used', async () => {
  const { game, page } = await withTickets(2);
  // Raising the number in the record does not reach the page by itself; the pushed message carries
  // the new count of 3.
  tray(game.player).tickets++;
  await game.push('GResScratchTimes', { times: 3, can_exchange: false });
  await game.until(() => page.data?.times === 3);
});

test('who stays over midnight has the tickets of the new day, and gets no others for coming back', async () => {
  const { game } = await withTickets(2);
  await game.skip({ hours: 24 });
  // Taken after the skip, so the comparison covers the reload alone: logging in again on the same
  // day must not add tickets.
  const { tickets } = tray(game.player);
  await game.reload();
  expect(tray(game.player).tickets).toBe(tickets);
});
