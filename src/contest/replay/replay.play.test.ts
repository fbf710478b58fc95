/*
 * Plays whole replays in a running game against the practice world and checks what the player
 * sees, hears and gets afterwards. `watch` opens a replay and hands back its view; `skipped` goes
 * on to press the skip button and hands back the result. Records come either from `fight`, which
 * works on practice sides, or from `battleOf`, which takes made-up line-ups. Times are waited out
 * in game time, so the numbers in the tests follow the length of the show.
 */
import { expect, test, vi } from 'vitest';
import { computerSide, fight, keepBattle, keptBattle, listsOf, sideOf } from '../../../practice/contest/battle.ts';
import { give, MoneyEvent } from '../../../practice/kit/index.ts';
import { play } from '../../../tests/support/play.ts';
import { NO_HEAD } from '../../anim/images/ImageQLoader.ts';
import { whereabouts } from '../../core/whereabouts.ts';
import { notify, text } from '../../core/words.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { hold } from '../../net/holds.ts';
import type { Replay } from './battle.ts';
import { battleOf, lineUpOf } from './sampleBattle.ts';

type Game = Awaited<ReturnType<typeof play>>;

/**
 * Seven fighters of equal score.
 */
const even = (score: number) => lineUpOf(Array<number>(7).fill(score), 'Boss', 2);
/**
 * 9 against 5 wins all seven duels. 5 against 5 loses all seven, since each tie goes to the
 * defender.
 */
const [WON, LOST] = [battleOf(even(9), even(5)), battleOf(even(5), even(5))];
/**
 * One flag for each kind that `hold` is given in the tests: coins, items, labels. Coins count as
 * held if either of two switches is on.
 */
const isHeld = () => [
  lumo.PushNotify.IsStopPlayCoin || lumo.GainEffectManager.getInstance().m_bStopEffect,
  lumo.PushNotify.IsStopPlayItem,
  lumo.EffAddLabel.IsLock,
];

async function watch(game: Game, replay: Replay) {
  await game.open(lumo.ClanCommand.AthleticeVsView, replay);
  return game.view(lumo.AthleticeVsView);
}

/**
 * The button is not there from the start, so it has to be waited for before the tap.
 */
async function skipped(game: Game, replay: Replay) {
  const view = await watch(game, replay);
  await game.until(() => view.JumpBtn.visible);
  await game.tap(view.JumpBtn);
  return view.result!;
}

test('a fight of the practice world is shown duel by duel, and the money waits for its end', async () => {
  const game = await play();
  const battle = fight(sideOf(game.player), sideOf(game.world.rivals[3]));
  expect(keptBattle(game.world, keepBattle(game.world, battle))).toEqual(battle);
  hold('coins', 'items', 'labels');
  const view = await watch(game, { battle });
  // Money arrives in the middle of the show. Its effect must not appear while coins are held,
  // hence no children now and one child after the result is up.
  game.world.act(() => give(game.player, { cash: 15_000 }, MoneyEvent.ClanLandMark));
  await game.wait(12500);
  expect(lumo.GainEffectManager.getInstance().numChildren).toBe(0);
  // 12.5 seconds in, the result is still to come; 1.6 seconds later it is there and the three
  // holds are gone.
  expect([view.result, isHeld()]).toEqual([null, [true, true, true]]);
  await game.wait(1600);
  expect([view.BScore.text, view.AScore.text]).toEqual([
    text(308401, battle.atk_point),
    text(308401, battle.def_point),
  ]);
  expect([view.result?.l_num, isHeld()]).toEqual([battle.atk_point, [false, false, false]]);
  expect(lumo.GainEffectManager.getInstance().numChildren).toBe(1);
});

test('whoever challenges his equal has a point more, and an empty stage goes to the defender', () => {
  // Equal bosses at 824 become 825 against 824, the first point. Seat 1 meets nobody and gives the
  // second; the five seats empty on both sides go to the defender, hence 2 to 5.
  const battle = fight(computerSide({ NPC00: 824, NPC01: 5, NPC01Id: 3 }), computerSide({ NPC00: 824 }));
  expect([battle.atk_point, battle.def_point, battle.rounds[0].attacker?.score]).toEqual([2, 5, 825]);
});

test('ties and seats that are empty on both sides go to the defender, in lists as in a battle', async () => {
  const game = await play();
  const attackers = computerSide({ NPC00: 9, NPC00Id: 1, NPC01: 5, NPC01Id: 3, NPC02: 1, NPC02Id: 4 });
  const battle = fight(attackers, computerSide({ NPC00: 8, NPC00Id: 2, NPC01: 6, NPC01Id: 6 }));
  // Changed after `fight` has counted, so the lists made below hold a true tie at seat 1. Seats 0
  // (9 to 8) and 2 (1 to nobody) are the attacker's, and counting from the lists must again give 2
  // to 5.
  battle.rounds[1].defender!.score = 5;
  expect([battle.atk_point, battle.def_point, battle.rounds.length]).toEqual([2, 5, 7]);
  expect(lumo.ClanUtil.IsFrightingNPC(battle.rounds)).toBe(true);
  expect(lumo.ClanUtil.IsFrightingNPC(fight(attackers, sideOf(game.player)).rounds)).toBe(false);

  const lists = listsOf(battle);
  const callback = vi.fn<(hasWon: boolean) => void>();
  const vs_data = { below_team_staff: lists.attackers, above_team_staff: lists.defenders };
  const result = await skipped(game, { vs_data, isCross: true, callback });
  expect([result.l_num, result.r_num]).toEqual([2, 5]);
  await game.tap(result.EnterBtn);
  expect(callback.mock.calls).toEqual([[false]]);
});

test("skipping stops only the replay, and sounds by the record's points", async () => {
  const game = await play();
  const sound = vi.spyOn(lumo.Sound, 'loadSound');
  // A tween that has nothing to do with the replay; it must still reach its end after the skip.
  const other = { x: 0 };
  Tween.get(other).to({ x: 1 }, 5000);
  await skipped(game, { battle: WON });
  // Counted right after the skip: a sound of the replay left running would raise the number during
  // the next five seconds.
  const played = sound.mock.calls.length;
  await game.wait(5000);
  expect(other.x).toBe(1);
  expect(sound).toHaveBeenCalledWith('resultWin', true);
  expect(sound).toHaveBeenCalledTimes(played);
});

// The columns are the replay, the calls the callback should get, and whether the advice opens.
// After a plain defeat the advice takes the callback's place; `isCross` rules advice out, so the
// callback hears `false`.
test.each([
  ['a win', { battle: WON }, [[true]], false],
  ['a defeat', { battle: LOST }, [], true],
  ['a defeat that gives no advice', { battle: LOST, isCross: true }, [[false]], false],
])('leaving after %s', async (_, replay, calls, advises) => {
  const game = await play();
  const callback = vi.fn<(hasWon: boolean) => void>();
  await game.tap((await skipped(game, { ...replay, callback })).EnterBtn);
  expect(callback.mock.calls).toEqual(calls);
  expect([game.shows(lumo.AthleticeVsView), game.shows(lumo.TalkFailTipView)]).toEqual([false, advises]);
});

test.each([
  { outcome: 'held', points: { atk_point: 2, def_point: 5 }, heard: 'resultWin', read: 'battle.won', next: 308413 },
  { outcome: 'lost', points: { atk_point: 5, def_point: 2 }, heard: 'resultLose', read: 'battle.lost', next: 307400 },
] as const)('who was attacked and has $outcome is told so, and trains their own staff', async (told) => {
  const game = await play();
  const sound = vi.spyOn(lumo.Sound, 'loadSound');
  // The player is the defender here, so 2 to 5 means victory. The points are overwritten in the
  // record, which shows that they are believed over the fighters' scores, and the left number
  // stays the attacker's.
  const attacked = fight(sideOf(game.world.rivals[3]), sideOf(game.player));
  const result = await skipped(game, { battle: { ...attacked, ...told.points } });
  expect([result.l_num, result.m_pRstLab.text, result.EnterBtn.text]).toEqual([
    told.points.atk_point,
    text(told.read),
    text(told.next),
  ]);
  expect(sound).toHaveBeenCalledWith(told.heard, true);
  await game.tap(result.FosterBtn);
  // The boss at seat 0 is not trained, and empty seats drop out. The check that the list is not
  // empty keeps the comparison below from passing on nothing.
  const team = attacked.rounds.slice(1).flatMap(({ defender }) => (defender ? { staff_id: defender.staff_id } : []));
  expect(team).not.toEqual([]);
  expect(game.view(lumo.StaffTrainUp).viewData).toMatchObject({ list: team });
});

test('who has lost looks beaten, and who has no face of his own is still an outline', async () => {
  const game = await play();
  // The defender has a boss alone and loses to seven nines. The result is left each time so that
  // the next replay can open.
  const figureOf = async (head: number): Promise<unknown> => {
    const result = await skipped(game, { battle: battleOf(even(9), lineUpOf([5], 'Boss', head)) });
    await game.tap(result.EnterBtn);
    return result.RightHero.source;
  };
  expect([await figureOf(2), await figureOf(NO_HEAD)]).toEqual([
    'Beaten_PlayerHalf_Role2_png',
    'PlayerHalf_EmptyRole_png',
  ]);
});

// The same record opens the advice when left by `EnterBtn`; the close button must not.
test('who has lost may leave without advice', async () => {
  const game = await play();
  await game.tap((await skipped(game, { battle: LOST })).CloseBtn);
  expect([game.shows(lumo.AthleticeVsView), game.shows(lumo.TalkFailTipView)]).toEqual([false, false]);
});

test('its opener hears of the end, but not on the login screen', async () => {
  const game = await play();
  const ended = vi.fn<() => void>();
  await watch(game, { battle: WON, ended });
  lumo.UpManager.closeAll(false);
  await game.wait(100);
  expect(ended).toHaveBeenCalledOnce();
  // Shown a second time and cut off by a return to the login screen; the count staying at one
  // proves that this ending added no call.
  await watch(game, { battle: WON, ended });
  await game.visit();
  await game.wait(100);
  expect(ended).toHaveBeenCalledOnce();
});

test('taken down early, it lets go of what was held and tells nobody; a young company cannot skip', async () => {
  const game = await play();
  // At these levels the skip button has to stay hidden, even three seconds in.
  Object.assign(lumo.RoleData, { CompanyLevel: 9, VipLevel: 1 });
  const callback = vi.fn<(hasWon: boolean) => void>();
  hold('coins', 'items', 'labels');
  const view = await watch(game, { battle: WON, callback });
  await game.wait(3000);
  expect(view.JumpBtn.visible).toBe(false);
  lumo.UpManager.closeAll(false);
  expect(isHeld()).toEqual([false, false, false]);
  // Longer than a full show, so a step left waiting would have brought up the result or called
  // back by now.
  await game.wait(15000);
  expect([view.result, callback.mock.calls]).toEqual([null, []]);
});

test('for a player who has gone elsewhere since he asked there is no show, and nothing stays held', async () => {
  const game = await play();
  // Taken before the tap moves the player elsewhere, so the request below is made on behalf of a
  // place he has left. The holds must be let go even though no view opens to do it.
  const asked = whereabouts.now();
  hold('coins', 'items', 'labels');
  await game.tap(Reflect.get(game.view(lumo.ToolBarPanel), 'CompanyBtn'));
  whereabouts.onBehalfOf(asked, () => notify(lumo.ClanCommand.AthleticeVsView, { battle: WON }));
  expect([game.shows(lumo.AthleticeVsView), isHeld()]).toEqual([false, [false, false, false]]);
});
