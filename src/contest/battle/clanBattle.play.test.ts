/*
 * Plays the clan battle through its views on practice data: challenge, opening hours, level limit,
 * likes and shop. Each test starts its own game, often at a fixed moment, opens a view or taps its
 * rows and buttons, and then compares toasts, the model or the practice player's state. The
 * refuse, hold and release calls steer single requests, which lets a test tap again while an
 * answer is still out.
 */
import { expect, test } from 'vitest';
import { ownClan } from '../../../practice/clan/clans.ts';
import { seatAs } from '../../../practice/clan/posts.ts';
import { battleDay, battleScore } from '../../../practice/contest/clanBattle.ts';
import { itemCount } from '../../../practice/kit/index.ts';
import { play } from '../../../tests/support/play.ts';
import { ClanPosition } from '../../core/shared/clanTypes.ts';
import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { ClanBattle_MemberItem } from './ClanBattle_MemberView.ts';
import type { ClanBattle_OpponentItem } from './ClanBattle_OpponentView.ts';

/**
 * Months count from 0, and the time is local; 5 January 2026 is a Monday and the 8th a Thursday.
 */
const january = (day: number, hour: number, minute = 0): number => Number(new Date(2026, 0, day, hour, minute));
const MONDAY = january(5, 10);

test('a challenge survives a refusal, counts once, and tells its gain after the replay', async () => {
  const game = await play({ like: 'tycoon', at: MONDAY });
  await game.open(lumo.ClanCommand.ClanBattleView, 0);
  await game.tap(game.view(lumo.ClanBattle_ChallengeView).btnChallenge);
  const { opponents } = game.view(lumo.ClanBattle_OpponentView);
  expect(new Set(opponents.items.map(({ mark }) => mark))).toEqual(new Set([0, 1, 2]));
  const row = () => game.row<ClanBattle_OpponentItem>(opponents.list, 0);
  const { reward } = row().data!;
  // The refused challenge must unlock the row, or the next tap would send nothing.
  game.refuse('GReqClanCompetitionChallengePlayer');
  await game.tap(row().btnChallenge);
  game.hold('GReqClanCompetitionChallengePlayer');
  await game.tap(row().btnChallenge);
  // The answer is held, so this tap meets a locked row and must not send a request.
  await game.tap(row().btnChallenge);
  await game.release('GReqClanCompetitionChallengePlayer');

  const replay = game.view(lumo.AthleticeVsView);
  replay.Settlement();
  await game.wait(700);
  game.hold('GReqClanCompetitionPlayersInfo');
  await game.tap(replay.result!.EnterBtn);
  // The replay is closed but the new list is held, so the row must still be locked.
  await game.tap(row().btnChallenge);
  await game.release('GReqClanCompetitionPlayersInfo');
  // The refused request and the accepted one; both taps on the locked row add none.
  expect(game.requests.filter((name) => name === 'GReqClanCompetitionChallengePlayer')).toHaveLength(2);
  expect(game.toasts.at(-1)).toBe(text(732507, reward));
  expect([lumo.ClanBattleModel.my_score, battleDay(game.player).challenges]).toEqual([480 + reward, 4]);
  expect([row().tagDone.visible, row().btnChallenge.visible]).toEqual([true, false]);

  await game.changeAccount('complete');
  expect(lumo.ClanBattleModel.my_score).toBe(0);
});

// Monday 00:05 and 23:55 lie outside the fighting hours, so the tap brings a toast and no list; on
// Thursday at 10:00 the list opens.
test.for([
  [january(5, 0, 5), [732404, 320485], true],
  [january(5, 23, 55), [732405], true],
  [january(8, 10), [732482, 732409], false],
] as const)('the challenge tab follows the hours (%#)', async ([at, says, rests]) => {
  const game = await play({ like: 'tycoon', at });
  await game.open(lumo.ClanCommand.ClanBattleView, 0);
  for (const key of says) expect(game.read()).toContain(text(key));
  await game.tap(game.view(lumo.ClanBattle_ChallengeView).btnChallenge);
  expect([game.toasts.includes(text(732483)), game.shows(lumo.ClanBattle_OpponentView)]).toEqual([rests, !rests]);
});

test('whoever waits at the gate sees the battle begin and end', async () => {
  const game = await play({ like: 'tycoon', at: january(5, 0, 5) });
  await game.open(lumo.ClanCommand.ClanBattleView, 0);
  const { btnChallenge } = game.view(lumo.ClanBattle_ChallengeView);
  // 00:05 plus 10 minutes is 00:15, when the button wakes; 23 hours 40 more make 23:55, when it is
  // gray again.
  await game.skip({ minutes: 10 });
  await game.until(() => !btnChallenge.gray);
  await game.skip({ hours: 23, minutes: 40 });
  await game.until(() => btnChallenge.gray);
});

test('a young clan has no battle', async () => {
  const game = await play({ like: 'tycoon', given: (player) => (ownClan(player).level = 2) });
  notify(lumo.ClanCommand.ClanBattleView, 0);
  await game.wait(100);
  expect([game.toasts.at(-1), game.shows(lumo.ClanBattle_ChallengeView)]).toEqual([text(320474, 3), false]);
});

test('a mate with enough wins is liked once, and nobody likes himself', async () => {
  const game = await play({ like: 'tycoon', at: MONDAY, given: (player) => (battleDay(player).wins = 3) });
  await game.open(lumo.ClanCommand.ClanBattleView, 2);
  const { members } = game.view(lumo.ClanBattle_MemberView);
  // The second tap is the like that pays 5, the third repeats it, and the last row is the player
  // himself; 480 points thus become 485.
  const taps = [
    [0, text(732509)],
    [1, text(732507, 5)],
    [1, text(732508)],
    [members.items.length - 1, text(732510)],
  ] as const;
  for (const [index, toast] of taps) {
    await game.tap(game.row<ClanBattle_MemberItem>(members.list, index).btnLike);
    expect(game.toasts.at(-1)).toBe(toast);
  }
  expect(battleScore(game.player).points).toBe(485);
});

// The first good costs 40: 100 points buy 2 units and leave 20, while 30 points buy none and stay
// 30.
test.for([
  [100, 2, 20],
  [30, 0, 30],
])('with %i points the shop hands over %i units', async ([points, units, left]) => {
  const game = await play({
    given(player) {
      seatAs(player, ClanPosition.Member);
      battleScore(player).points = points;
    },
  });
  const before = itemCount(game.player, 9054);
  await game.open(lumo.ClanCommand.ClanBattleView, 3);
  const shop = game.view(lumo.ClanBattle_ShopView);
  await game.tap(game.row(shop.goods.list, 0));
  const popup = game.view(lumo.ClanBattle_ShopExchangeView);
  for (let n = 0; n < 2; n++) await game.tap(popup.slider.addBtn);
  expect(popup.lblTotal.text).toBe(text(732553) + units * 40);
  await game.tap(popup.btnExchange);
  // One unit holds two pieces of item 9054, hence units * 2.
  expect([itemCount(game.player, 9054) - before, shop.lblScore.text]).toEqual([units * 2, text(732552) + left]);
});
