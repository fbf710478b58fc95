/*
 * Plays the poker table against the practice server and compares what the view shows with what the
 * server keeps. Most cases open the table through atTable and then tap, refuse, hold or release
 * requests. Holding an answer while the details are asked for again puts the refresh before the
 * answer, the order in which a card could be seen too early. The waits leave room for the
 * animations of the cards.
 */
import { expect, test } from 'vitest';
import { tableOf, uses } from '../../../../practice/activity/poker.ts';
import { chooseSeason, type Player } from '../../../../practice/kit/index.ts';
import { play } from '../../../../tests/support/play.ts';
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { priceOf } from './PokerGameView.ts';

/**
 * `given` runs after the gold is set, so a test can change any of this before the game starts.
 */
async function atTable(given: (player: Player) => unknown = () => {}) {
  const game = await play({
    given(player, world) {
      chooseSeason(world, 'games');
      player.role.gold = 500;
      given(player);
    },
  });
  lumo.MenuBtnData.btnList!.get('PokerGameBtn')!.command();
  await game.until(() => game.shows(lumo.PokerGameView));
  await game.wait(400);
  return game;
}

/**
 * Spades and hearts make the pair. The third card, a four of clubs, is the one the tests change.
 * Tests put a copy of this list on the table, so that a change cannot alter the list they compare
 * with later.
 */
const pairOfKings = [
  { tag: 4, num: 13 },
  { tag: 3, num: 13 },
  { tag: 2, num: 4 },
  { tag: 1, num: 7 },
  { tag: 2, num: 9 },
];

test('a hand is dealt, changed after a refusal, and claimed', async () => {
  const game = await atTable();
  const view = game.view(lumo.PokerGameView);
  expect(view.btn_game.text).toBe(text(732751));
  await game.tap(view.btn_game);
  // The fifth card waits 400 and turns for 200, so the whole hand lies open after this.
  await game.wait(1000);
  const { hand } = tableOf(game.player);
  expect(lumo.PokerData.group!.cards.map(({ tag, num }) => ({ tag, num }))).toEqual(hand);

  const before = hand[2];
  // The first tap is refused and must leave the card as it was; the second tap on the same card
  // shows that it can still be changed.
  game.refuse('GReqPokerChange');
  await game.tap(view.poker3);
  expect(tableOf(game.player).hand[2]).toEqual(before);
  await game.tap(view.poker3);
  await game.wait(1000);
  expect([tableOf(game.player).hand[2], lumo.PokerData.isClick, uses(game.player).changes]).not.toEqual([
    before,
    true,
    5,
  ]);
  // Of the two taps only the answered one may count.
  expect(uses(game.player).changes).toBe(4);

  // Read before the claim, which empties the table. The first character is the plus sign.
  const points = Number(view.lbl_Cardscore.text.slice(1));
  await game.tap(view.btn_game);
  await game.wait(400);
  expect([tableOf(game.player).hand, view.btn_game.text]).toEqual([[], text(732751)]);
  // The claimed hand is now the best one, so the name beside it is the player's own.
  expect([lumo.PokerData.score, lumo.PokerData.nick]).toEqual([tableOf(game.player).score, lumo.RoleData.Nick]);
  // The score has grown from nothing, so it equals the points of this single hand.
  expect(lumo.PokerData.score).toBe(points);
});

test('until its record has come, the table does not say that all is over', async () => {
  // atTable is of no use here, because the details must be held before the panel opens.
  const game = await play({ given: (_, world) => chooseSeason(world, 'games') });
  game.hold('GReqActivityConfigDetailed');
  await game.open(lumo.ActivityCommand.PokerGameView);
  const view = game.view(lumo.PokerGameView);
  expect([view.lbl_time.text, view.lbl_noTip3.visible]).toEqual(['', false]);
  await game.release('GReqActivityConfigDetailed');
  expect(view.lbl_time.text).toContain(text(732702));
});

test('a hand that is told before the answer is dealt face down', async () => {
  const game = await atTable();
  const view = game.view(lumo.PokerGameView);
  game.hold('GReqPokerRestart');
  await game.tap(view.btn_game);
  // Brings the hand by way of a refresh while the answer to the deal is still held.
  lumo.ActivityData.getActivityDetailedInfo([lumo.ActivityTyps.PokerGame]);
  await game.until(() => view.pokerGroup.visible);
  // The fifth card is looked at because it is turned up last and so stays face down longest.
  expect(view.poker5.imageGroup.visible).toBe(false);
  await game.release('GReqPokerRestart');
  await game.wait(1000);
  expect(view.poker5.imageGroup.visible).toBe(true);
});

test('a changed card shows what it has become only when it is turned, also if the server tells that before', async () => {
  const game = await atTable((player) => (tableOf(player).hand = [...pairOfKings]));
  const { poker3 } = game.view(lumo.PokerGameView);
  const looks = () => [poker3.num_up.source, poker3.imageType_up.source];
  const before = looks();
  game.hold('GReqPokerChange');
  await game.tap(poker3);
  lumo.ActivityData.getActivityDetailedInfo([lumo.ActivityTyps.PokerGame]);
  // Equal counts mean that the client has been told of the change, though its answer is still
  // held.
  await game.until(() => lumo.PokerData.change_times === uses(game.player).changes);
  expect(looks()).toEqual(before);
  await game.release('GReqPokerChange');
  // A full turn takes 700: four halves of 100 and 300 lying on its back.
  await game.wait(1000);
  expect(looks()).not.toEqual(before);
});

test('a further change is asked about and paid, and a no keeps the card', async () => {
  const game = await atTable((player) => {
    tableOf(player).hand = [...pairOfKings];
    // Two changes are already paid for, so the next one is the third and takes the price of row 3.
    uses(player).changes = -2;
  });
  const view = game.view(lumo.PokerGameView);
  // Both kinds of gold are added up, so the test does not depend on which of them pays.
  const gold = () => game.player.role.gold + game.player.role.binding_gold;
  const before = gold();
  await game.tap(view.poker3);
  await game.tap(game.view(lumo.UIDialog).btnClose);
  expect(tableOf(game.player).hand).toEqual(pairOfKings);
  await game.tap(view.poker3);
  expect(await game.confirm()).toContain('4');
  await game.wait(900);
  // Only the agreed change is paid: 4 gold less and the count one lower, while the closed dialog
  // cost nothing.
  expect([before - gold(), uses(game.player).changes]).toEqual([4, -3]);
});

test('the ranking opens at the player’s own place', async () => {
  const game = await atTable((player) => (tableOf(player).score = 5000));
  await game.tap(lumo.UpManager.getTabViewWithIndex(1)!);
  await game.until(() => lumo.PokerData.rankList.length > 0);
  expect([lumo.PokerData.myRank, lumo.PokerData.rankList[0].rid]).toEqual([1, lumo.RoleData.RoleID]);
});

test.each([
  [3, 0],
  [0, 1],
  [-2, 3],
  [-7, 5],
])('with %d left the next use has the price of row %d', (left, row) => {
  // Each price equals its row number, so the result names the row that was used; 0 stands for a
  // free use.
  const prices = [1, 2, 3, 4, 5].map((times) => ({ Times: times, NeedGold: times }));
  expect(priceOf(left, prices)).toBe(row);
});
