/*
 * Plays the match through its screen against the practice server: buttons are tapped, strokes
 * dragged and messages pushed, and then both the view and the server's own room are checked. Each
 * test starts a game of its own with `inSeason`, opens the screen with `openLand`, and gets its
 * match either by tapping or straight from `delimit.start`. Requests that are held or refused, and
 * messages pushed by hand, bring about orders of events that a plain match would not show
 * reliably.
 */
import { expect, test } from 'vitest';
import { chooseSeason } from '../../../../practice/kit/index.ts';
import { decode } from '../../../../practice/match/decode.ts';
import { asTold, delimit, delimitSeason } from '../../../../practice/match/delimit.ts';
import { play, type Playing } from '../../../../tests/support/play.ts';
import { notify, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { GResActivityDelimitInfo } from '../../../net/messages.ts';
import { DelimitLandJoinType, DelimitLandStepType } from '../match/steps.ts';
import type { DelimitLandView } from './DelimitLandView.ts';

/** Milliseconds in which a match ends whatever anybody does. */
const A_MATCH = 200_000;

const inSeason = (): Promise<Playing> => play({ given: (_, world) => chooseSeason(world, 'games') });

/**
 * The view is fetched anew at each call, so a test that closes the screen has to go on with the
 * one returned here.
 */
async function openLand(game: Playing): Promise<DelimitLandView> {
  await game.open(lumo.ActivityCommand.DelimitLandView, false);
  await game.wait(300);
  return game.view(lumo.DelimitLandView);
}

/**
 * Waits for the room on the server, not for the screen. A test that wants to draw must still wait
 * until `reDelimit_btn` shows.
 */
async function findMatch(game: Playing, view: DelimitLandView): Promise<void> {
  await game.tap(view.group_match_btn);
  await game.until(() => delimit.find(game.player) !== null);
}

test('a cut is drawn, redrawn and confirmed; the reward shows only with the settlement', async () => {
  const game = await inSeason();
  const view = await openLand(game);
  await findMatch(game, view);
  await game.until(() => view.reDelimit_btn.visible);

  // A stroke that ends beside the board counts for nothing.
  await game.drag(view.group_cake, { to: view.lbl_delimitLand_time });
  expect(game.toasts).toContain(text(718676));
  await game.drag(view.group_cake, { by: { x: 150, y: 3 } });
  const land = () => delimit.find(game.player)!.game;
  // The land has 20 units to a cell, so 3 units of height are 0.15 of a cell. That is within the
  // half cell that cutOf takes as level, and the cut runs from x = 0 to x = 24.
  expect(land().cut?.map(({ x }) => x)).toEqual([0, 24]);
  await game.tap(view.reDelimit_btn);
  await game.drag(view.group_cake, { by: { x: 2, y: 120 } });
  // Now the stroke is 2 units wide, 0.1 of a cell, which makes a plumb cut from y = 0 to y = 16.
  // The room holding these ends shows that the second line has replaced the first.
  expect(land().cut?.map(({ y }) => y)).toEqual([0, 16]);
  // The next step is told before the answer.
  game.hold('GReqActivityDelimitConfirm');
  await game.tap(view.sure_btn);
  // With the answer held back, the score can only have come up through the step that was told.
  await game.until(() => view.group_score.visible);
  await game.release('GReqActivityDelimitConfirm');
  // The late answer must leave the room at step 2 and bring no toast 718674.
  expect([delimit.find(game.player)?.step, game.toasts.includes(text(718674))]).toEqual([2, false]);
  expect(Number(view.cut_score.text)).toBe(land().scores[0].own_score);

  await game.until(() => delimit.find(game.player) === null, A_MATCH);
  // The room is gone, but the settlement is not on show yet. Until it is, the news of coins must
  // stay held back, or it would give the reward away early.
  await game.wait(500);
  const { PushNotify } = lumo;
  expect([PushNotify.IsStopPlayCoin, view.group_totle_score.visible]).toEqual([true, false]);
  // One match played through counts as one, although its line was drawn twice.
  expect(delimitSeason.today(game.player).join_times).toBe(1);
  await game.until(() => view.group_totle_score.visible);
  expect([PushNotify.IsStopPlayCoin, PushNotify.IsStopPlayItem]).toEqual([false, false]);
  await game.tap(view.totle_sure_btn);
  expect([view.group_match.visible, view.btn_match.text]).toEqual([true, text(718577)]);
});

test('a match goes on to its end with the screen closed and opened again in every step', async () => {
  const game = await inSeason();
  let view = await openLand(game);
  await findMatch(game, view);
  // Every step is entered by a fresh opening, so the board has to be built from the state of the
  // match alone, without the messages that led up to it.
  for (const step of [1, 2, 3, 4, 5, 6]) {
    await game.until(() => delimit.find(game.player)?.step === step, A_MATCH);
    await game.close();
    view = await openLand(game);
    // Here the player's own cut is the first one, so from step 2 to step 6 the button to confirm
    // must stay hidden.
    const isMine = step === 1;
    expect([view.group_cutting.visible, view.group_match.visible, view.sure_btn.visible]).toEqual([
      true,
      false,
      isMine,
    ]);
    if (!isMine) continue;
    await game.drag(view.group_cake, { by: { x: 150, y: 3 } });
    await game.tap(view.sure_btn);
  }
  await game.until(() => view.group_totle_score.visible, A_MATCH);
  // The total depends on how the match went, so only its form is checked: a whole number, without
  // a sign.
  expect(view.MyteamNum.text).toMatch(/^\d+$/);
  // Left alone, it returns to the lobby.
  await game.until(() => view.group_match.visible, A_MATCH);
  expect(view.btn_match.text).toBe(text(718577));
});

test('a refused line can be drawn again, and a kick lets the held gains go', async () => {
  const game = await inSeason();
  delimit.start(game.player);
  const view = await openLand(game);
  // A line told for seat 4 comes in before the player has drawn; the player's own buttons must
  // still appear.
  await game.push('GResActivityDelimitOtherDrawLine', { draw_seat: 4, cut_a: { x: 0, y: 1 }, cut_b: { x: 24, y: 1 } });
  await game.until(() => view.reDelimit_btn.visible);
  game.refuse('GReqActivityDelimitDrawLine');
  await game.drag(view.group_cake, { by: { x: 150, y: 3 } });
  await game.tap(view.sure_btn);
  // After the refusal there is no line to confirm, and the player is told so.
  expect(game.toasts).toContain(text('delimit.noLine'));
  await game.drag(view.group_cake, { by: { x: 150, y: 3 } });
  // The refusal held for one request only: the second stroke reaches the room.
  expect(delimit.find(game.player)!.game.cut).not.toBeNull();
  await game.push('GResActivityDelimitKick', {});
  // After a kick the lobby's button reads 718537, not the 718577 that follows a match played to
  // its end.
  expect([view.group_match.visible, view.btn_match.text]).toEqual([true, text(718537)]);
});

test('the line on show is the one that is confirmed, also when the one before it has no answer yet', async () => {
  const game = await inSeason();
  delimit.start(game.player);
  const view = await openLand(game);
  await game.until(() => view.reDelimit_btn.visible);
  // Holding the first answer keeps that line under way while the second is drawn and confirmed.
  game.hold('GReqActivityDelimitDrawLine');
  await game.drag(view.group_cake, { by: { x: 150, y: 3 } });
  await game.tap(view.reDelimit_btn);
  await game.drag(view.group_cake, { by: { x: 2, y: 120 } });
  await game.tap(view.sure_btn);
  await game.release('GReqActivityDelimitDrawLine');
  await game.until(() => game.requests.includes('GReqActivityDelimitConfirm'));
  // The order matters: a confirmation sent between the two lines would settle the first, which is
  // no longer the one on show.
  expect(game.requests.filter((name) => /DrawLine|DelimitConfirm/.test(name))).toEqual([
    'GReqActivityDelimitDrawLine',
    'GReqActivityDelimitDrawLine',
    'GReqActivityDelimitConfirm',
  ]);
});

test('an answer from before the match was found does not take the player out of it', async () => {
  const game = await inSeason();
  const view = await openLand(game);
  const room_info = asTold(game.player, delimit.start(game.player));
  await game.push('GResActivityDelimitMatchSuccess', { room_info });
  // This answer still says that the player is waiting and has no room. Coming after the success,
  // it must not bring the lobby's button back.
  const waits = { join_type: DelimitLandJoinType.DE_MATCHING, info: null };
  notify(lumo.ActivityCommand.DelimitLandInfo_Update, waits);
  expect(view.group_match_btn.visible).toBe(false);
  await game.until(() => view.reDelimit_btn.visible);
});

test('opened between the last cut and the settlement, the screen goes on to the settlement', async () => {
  const game = await inSeason();
  const room = asTold(game.player, delimit.start(game.player));
  // The room is described first and then left, so the screen opens without a match and learns of
  // the last step only from the answer below.
  delimit.leave(game.player);
  const view = await openLand(game);
  const info = {
    ...room,
    step: DelimitLandStepType.LIMIT_SETTLE,
    step_start_time: lumo.Utils.getServerTime(),
    info: [],
  };
  // Only two fields are given; the cast lets them pass as a whole answer.
  const answer = { join_type: DelimitLandJoinType.DE_GAMEING, info } as unknown as GResActivityDelimitInfo;
  notify(lumo.ActivityCommand.DelimitLandInfo_Update, answer);
  await game.until(() => view.group_totle_score.visible);
  // Who has won may be told later still.
  expect(view.img_result.visible).toBe(false);
  await game.push('GResActivityDelimitSettle', { room_info: room, win: true });
  expect([view.img_result.visible, view.lbl_outcome.text]).toEqual([true, text('teamWar.won')]);
});

test('a settlement that comes without a word of the last cut is shown all the same', async () => {
  const game = await inSeason();
  const room = delimit.start(game.player);
  const view = await openLand(game);
  await game.until(() => view.reDelimit_btn.visible);
  const room_info = asTold(game.player, room);
  // With the room gone from the server, the pushed settlement is all that tells the screen of the
  // end.
  delimit.leave(game.player);
  await game.push('GResActivityDelimitSettle', { room_info, win: true });
  await game.until(() => view.group_totle_score.visible);
  expect(view.lbl_outcome.text).toBe(text('teamWar.won'));
});

test('the next match begins afresh, also while the settlement of the last one is on show', async () => {
  const game = await inSeason();
  const view = await openLand(game);
  const room = asTold(game.player, delimit.start(game.player));
  delimit.leave(game.player);
  // Starts and settles a match in two messages, without tapping the settlement away, so that the
  // second call meets the one still on show.
  const endAtOnce = async (info: typeof room.info): Promise<void> => {
    await game.push('GResActivityDelimitMatchSuccess', { room_info: room });
    // Checked without waiting: the old settlement has to go, and the seats to show, as soon as the
    // new match is told.
    expect([view.group_totle_score.visible, view.group_roles_up.visible]).toEqual([false, true]);
    await game.push('GResActivityDelimitSettle', { room_info: { ...room, info }, win: true });
    await game.until(() => view.group_totle_score.visible);
  };
  await endAtOnce([{ step: 1, own_score: 30, other_score: 10 }]);
  expect(view.MyteamNum.text).toBe('30');
  await endAtOnce([]);
  // No step was scored this time, so both must read 0; the 30 of the match before would mean that
  // old scores were kept.
  expect([view.MyteamNum.text, view.my_cut_1.text]).toEqual(['0', '0']);
});

test('whoever has left another match open is told so', async () => {
  const game = await inSeason();
  // The other match is started on the server alone, behind the screen's back, so it is the tap
  // that brings the refusal.
  game.world.act(() => decode.start(game.player));
  const view = await openLand(game);
  await game.tap(view.group_match_btn);
  expect(game.toasts).toContain(text('refused.otherMatch'));
});
