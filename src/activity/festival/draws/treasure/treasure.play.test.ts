/*
 * Plays the treasure draw from the player's side against a practice server: buying shares, the
 * draw at a round's end, refunds, and the change from one round to the next. Most tests start from
 * open(), act by taps or commands, and compare the windows with the client's data and the practice
 * world. Several hold back the server's answers to see that late or repeated ones neither open a
 * wrong page nor count gold twice. The last checks how a share of the total is worded.
 */
import { expect, test } from 'vitest';
import { holdersOf, takeShares, treasuresOf, winnerOf } from '../../../../../practice/activity/drawsTreasure.ts';
import { chooseSeason, inbox } from '../../../../../practice/kit/index.ts';
import { play } from '../../../../../tests/support/play.ts';
import { ActivityTyps } from '../../../../core/shared/activityTypes.ts';
import { SecretaryType } from '../../../../core/shared/SecretaryType.ts';
import { figure, text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import type { TreasureTab } from './TimelimitIndianaData.ts';
import { shareSold } from './wording.ts';

/**
 * The clock starts within round 3, so rounds 1 and 2 are already over and round 4 is still to
 * come; the tests rely on these numbers. The 900 gold has to cover the shares they buy.
 */
async function open() {
  const game = await play({
    given(player, world) {
      chooseSeason(world, 'games');
      player.role.gold = 900;
    },
  });
  await game.tap(text(716800));
  return { game, data: lumo.TimelimitIndianaData };
}

test('the player buys shares, rivals take the rest, and the result names the winner', async () => {
  const { game, data } = await open();
  // While a round runs, the strict and the lenient question give the same number; they part in a
  // pause.
  expect([data.getCurRound(), data.getCurRound(true), data.isOpen()]).toEqual([3, 3, true]);
  const [treasure] = treasuresOf(3);
  await game.tap(game.row(game.view(lumo.IndianaInfoPanel).list_Indiana.list, 0));
  const page = game.view(lumo.IndianaPanel);
  const { onePrice } = treasure;
  expect([page.lbl_price1?.text, page.lbl_price2?.text]).toEqual([figure(onePrice), figure(5 * onePrice)]);
  const gold = game.player.role.gold;
  await game.tap(page.cb_buy2);
  // The purchase may ask for a confirmation first, so the dialog is answered just when it shows.
  if (game.shows(lumo.UIDialog)) await game.confirm();
  expect([page.lbl_myTimes.text, gold - game.player.role.gold]).toEqual([text(716902, 5), 5 * treasure.onePrice]);
  // Asking for the activity again rebuilds the rounds, and their message does not carry what was
  // spent. The sum survives because it is taken over from the known round with the same start
  // time.
  lumo.ActivityData.getActivityDetailedInfo([ActivityTyps.TimelimitIndiana]);
  await game.wait();
  expect(data.rounds[3]!.useMoney).toBe(5 * treasure.onePrice);

  // The rival takes what is left while the page still offers shares, so the next tap is refused: a
  // notice shows, the buttons give way, and neither the gold nor the sum spent changes.
  takeShares(game.world.rivals[0], treasure, treasure.timeLimit);
  await game.tap(page.cb_buy1);
  expect([game.toasts.at(-1), page.group_indiana.visible, page.lbl_endTip.text]).toEqual([
    text(716908),
    false,
    text(716904),
  ]);
  expect([game.player.role.gold, data.rounds[3]!.useMoney]).toEqual([
    gold - 5 * treasure.onePrice,
    5 * treasure.onePrice,
  ]);

  // The player's first share is drawn.
  game.world.dice.load((holdersOf(game.world, treasure.key).indexOf(game.player.role.rid) + 0.5) / treasure.timeLimit);
  // Round 3 is now over and round 4 has not begun: the lenient question names 4, the strict one
  // gives 0.
  await game.skip({ minutes: 8 });
  expect([data.getCurRound(), data.getCurRound(true)]).toEqual([4, 0]);
  expect(winnerOf(game.world, treasure.key)).toBe(game.player.role.rid);
  expect(inbox(game.player).mails.map(({ type }) => type)).toEqual(
    expect.arrayContaining([SecretaryType.TimelimitIndianaReward, SecretaryType.TimelimitIndianaExtra]),
  );
  // Nothing is tapped here. The panel noticed the new round and asks for the watched treasure 5
  // seconds later, again and again until it is drawn.
  await game.until(() => game.shows(lumo.IndianaResult));
  expect(game.view(lumo.IndianaResult).lbl_gainer.text).toContain(game.player.role.nick);
});

test('the result of a treasure that has sold out opens once it is drawn, and nobody is said to have lost it before', async () => {
  const { game, data } = await open();
  await game.tap(game.row(game.view(lumo.IndianaInfoPanel).list_Indiana.list, 0));
  await game.tap(game.view(lumo.IndianaPanel).cb_buy1);
  const [treasure] = treasuresOf(3);
  takeShares(game.world.rivals[0], treasure, treasure.timeLimit);
  await game.skip({ minutes: 7 });
  // Twelve seconds leave time for two looks of the panel, 5 seconds apart. Both find the shares
  // sold but no winner, so no result may open yet.
  await game.wait(12_000);
  expect([data.getCurRound(true), game.shows(lumo.IndianaResult)]).toEqual([0, false]);
  // A direct question about a round that is over opens the result even before the draw, and it
  // must then say that the draw is pending.
  data.getItemDetailInfo(3, treasure.key);
  await game.until(() => game.shows(lumo.IndianaResult));
  expect(game.view(lumo.IndianaResult).lbl_gainer.text).toBe(text(716904));
  await game.close();
  await game.skip({ minutes: 1 });
  await game.until(() => game.shows(lumo.IndianaResult));
  const winner = game.world.playerOf(winnerOf(game.world, treasure.key)!)!;
  expect(game.view(lumo.IndianaResult).lbl_gainer.text).toContain(game.manners.heard(winner.role.nick));
});

test('gold for a treasure that nobody wins comes back, also after the season', async () => {
  const { game } = await open();
  await game.tap(game.row(game.view(lumo.IndianaInfoPanel).list_Indiana.list, 0));
  await game.tap(game.view(lumo.IndianaPanel).cb_buy1);
  // The season ends before the round does, and the single share bought must still be paid back by
  // mail.
  chooseSeason(game.world, 'quiet');
  await game.skip({ minutes: 8 });
  expect(inbox(game.player).mails[0]).toMatchObject({
    type: SecretaryType.TimelimitIndianaGold,
    goods: { gold: treasuresOf(3)[0].onePrice },
  });
});

test('details that come after a silence go to the page of their own treasure', async () => {
  const { game } = await open();
  const [first, second] = treasuresOf(3);
  await game.open(lumo.ActivityCommand.ChangeToDetailPanel, first.key);
  const page = game.view(lumo.IndianaPanel);
  await game.open(lumo.ActivityCommand.ChangeToDetailPanel, second.key);
  const other = game.view(lumo.IndianaPanel);
  // Both pages exist by now, so choosing a treasure again merely refreshes its page, and these
  // answers are held back.
  game.hold('GReqItemDetailInfo');
  await game.open(lumo.ActivityCommand.ChangeToDetailPanel, first.key);
  // After so long a silence an answer may belong to an earlier question. Each page must therefore
  // be updated by the key within the details, not by the treasure asked for last.
  await game.wait(11_000);
  await game.open(lumo.ActivityCommand.ChangeToDetailPanel, second.key);
  await game.release('GReqItemDetailInfo');
  expect([page.viewData.key, other.viewData.key]).toEqual([first.key, second.key]);
});

test('shares whose answer comes too late are shown, and counted once', async () => {
  const { game, data } = await open();
  await game.tap(game.row(game.view(lumo.IndianaInfoPanel).list_Indiana.list, 0));
  const page = game.view(lumo.IndianaPanel);
  game.hold('GReqSnatchTreasureBuy');
  await game.tap(page.cb_buy1);
  // The answer to the purchase is still held, so the share shows because the client read the
  // details and the sums anew after the silence.
  await game.until(() => page.lbl_myTimes.text === text(716902, 1));
  await game.release('GReqSnatchTreasureBuy');
  // The late answer names the same gold again; adding it to the sum already read would give two
  // prices instead of one.
  expect(data.rounds[3]!.useMoney).toBe(treasuresOf(3)[0].onePrice);
});

test('what a share costs is counted once, although the sum of all is told before the answer', async () => {
  const { game, data } = await open();
  await game.tap(game.row(game.view(lumo.IndianaInfoPanel).list_Indiana.list, 0));
  game.hold('GReqSnatchTreasureBuy');
  await game.tap(game.view(lumo.IndianaPanel).cb_buy1);
  // The server has booked the purchase although its answer is held, so this sum already contains
  // it. The answer that follows must not be added on top.
  data.getRoundMoneyInfo();
  await game.until(() => data.rounds[3]!.useMoney === treasuresOf(3)[0].onePrice);
  await game.release('GReqSnatchTreasureBuy');
  expect(data.rounds[3]!.useMoney).toBe(treasuresOf(3)[0].onePrice);
});

test('the result of a treasure opens once for whoever taps again while it is on its way', async () => {
  const { game } = await open();
  const page = game.view(lumo.IndianaInfoPanel);
  // Rows count from 0, so row 1 is round 2, which is over; its treasures lead to a result instead
  // of a page.
  await game.tap(game.row(page.tb_rounds, 1));
  game.hold('GReqItemDetailInfo');
  // The second tap comes while the first question is open and has the same purpose, so it joins
  // that one instead of opening a second result.
  for (let n = 0; n < 2; n++) {
    await game.tap(game.row(page.list_Indiana.list, 0));
    await game.wait(400);
  }
  await game.release('GReqItemDetailInfo');
  await game.until(() => game.shows(lumo.IndianaResult));
  await game.close();
  // One close has to be enough; a second result would still be showing.
  expect(game.shows(lumo.IndianaResult)).toBe(false);
});

test('a link tells what was spent before this login', async () => {
  const { game, data } = await open();
  await game.tap(game.row(game.view(lumo.IndianaInfoPanel).list_Indiana.list, 0));
  await game.tap(game.view(lumo.IndianaPanel).cb_buy1);
  // A reload forgets the purchase on the client, so the sum has to come from the server, which the
  // panel asks when it opens.
  await game.reload();
  await game.open(lumo.ActivityCommand.TimelimitIndiana);
  expect(data.rounds[3]!.useMoney).toBe(treasuresOf(3)[0].onePrice);
  const { lbl_curInput } = game.view(lumo.IndianaInfoPanel).cp_extraReward;
  // The non-digit before the price and the end after it pin the whole number: a price of 50 would
  // not match a text that ends in 150.
  expect(lbl_curInput.text).toMatch(new RegExp(`\\D${treasuresOf(3)[0].onePrice}$`));
});

test('in a pause the next treasures wait for their round, and then are on sale', async () => {
  const { game, data } = await open();
  await game.skip({ minutes: 8 });
  game.view(lumo.TimelimitIndianaPanel).onrefresh();
  const [treasure] = treasuresOf(4);
  await game.open(lumo.ActivityCommand.ChangeToDetailPanel, treasure.key);
  const page = game.view(lumo.IndianaPanel);
  // The page of a coming treasure opens during the pause, but without its buttons; in their place
  // stands the time left until the round starts.
  expect([page.viewData.key, page.group_indiana.visible]).toEqual([treasure.key, false]);
  expect(page.lbl_endTip.text).toBe(
    text(716909, lumo.Utils.formatTime(data.rounds[4]!.startTime - lumo.Utils.getServerTime())),
  );
  await game.skip({ minutes: 1 });
  // The page is not opened again: it has to notice the start by itself and bring the buttons back.
  await game.until(() => page.group_indiana.visible);
});

test('tabs of a round that is over give way to those of the next', async () => {
  const { game } = await open();
  // Entry 0 is the page about all treasures, so entry 2 is the round's second treasure, index 1 in
  // treasuresOf.
  const tab = () => game.view(lumo.TimelimitIndianaPanel).m_pListView.dataSource!.getItemAt(2) as TreasureTab;
  expect(tab().key).toBe(treasuresOf(3)[1].key);
  await game.skip({ minutes: 8 });
  // The tabs change without a tap, since the panel watches the current round; the old pages go,
  // and the page about all remains as the one shown.
  expect(tab().key).toBe(treasuresOf(4)[1].key);
  expect(game.shows(lumo.IndianaInfoPanel)).toBe(true);
  await game.tap(game.row(game.view(lumo.IndianaInfoPanel).tb_rounds, 3));
  await game.tap(game.row(game.view(lumo.IndianaInfoPanel).list_Indiana.list, 0));
  expect(game.view(lumo.IndianaPanel).viewData.key).toBe(treasuresOf(4)[0].key);
});

test('a treasure that is looked at again shows what others have bought meanwhile', async () => {
  const { game } = await open();
  const [treasure] = treasuresOf(3);
  await game.open(lumo.ActivityCommand.ChangeToDetailPanel, treasure.key);
  const page = game.view(lumo.IndianaPanel);
  // Leaving for key 0 keeps the treasure's page alive, so the return finds it built with the old
  // numbers. Showing it again asks for fresh details, and with all shares sold the buttons must
  // go.
  await game.open(lumo.ActivityCommand.ChangeToDetailPanel, 0);
  takeShares(game.world.rivals[0], treasure, treasure.timeLimit);
  await game.open(lumo.ActivityCommand.ChangeToDetailPanel, treasure.key);
  await game.until(() => !page.group_indiana.visible);
});

test('an answer that comes late opens the page of its own treasure', async () => {
  const { game } = await open();
  const [first, second] = treasuresOf(3);
  game.hold('GReqItemDetailInfo');
  await game.open(lumo.ActivityCommand.ChangeToDetailPanel, first.key);
  await game.open(lumo.ActivityCommand.ChangeToDetailPanel, second.key);
  // Both answers arrive now and both pages are built, but the panel turns to the treasure chosen
  // last.
  await game.release('GReqItemDetailInfo');
  await game.until(() => game.shows(lumo.IndianaPanel));
  expect(game.view(lumo.IndianaPanel).viewData.key).toBe(second.key);
});

// A whole percentage has no decimals, any other has two: 1 of 8 is 12.5 and reads 12.50%, while 1
// of 2 reads 50%.
test.each([
  [1, 3, '33.33%'],
  [1, 2, '50%'],
  [1, 8, '12.50%'],
  [0, 8, '0%'],
])('%i of %i shares reads %s', (allTime, timeLimit, shown) => {
  expect(shareSold({ allTime, timeLimit })).toBe(shown);
});
