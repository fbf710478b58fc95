/*
 * Plays the match through its screen, with the room, the secret and the queue of the practice side
 * within reach of each test. A test chooses the season, opens the view, and then either taps its
 * way into the queue or starts a room directly. It then compares labels, visible groups and wheels
 * with what the player ought to see. Many cases are about order: hold keeps an answer back, push
 * brings news in the meantime, and release lets the late answer arrive. Others lose an answer
 * altogether, or change the room without telling the view.
 */
import { expect, test, vi } from 'vitest';
import { chooseSeason } from '../../../../practice/kit/index.ts';
import { asTold, decode, decodeSeason } from '../../../../practice/match/decode.ts';
import { play, type Playing } from '../../../../tests/support/play.ts';
import { notify, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { GResActivityDecodeInfo as DecodeInfo } from '../../../net/messages.ts';
import { DecodeStepType, JoinType } from '../match/steps.ts';
import { CELL } from './CodeWheel.ts';
import type { DecodeRewardItem } from './DecodeRewardItem.ts';
import type { DecodeView } from './DecodeView.ts';

/**
 * The language is spread in only when it is given, so that play gets no such key at all otherwise.
 */
const inSeason = (language?: 'En'): Promise<Playing> =>
  play({ ...(language ? { language } : {}), given: (_, world) => chooseSeason(world, 'games') });

/**
 * With false the view merely opens. The test of the link passes true, which also puts the player
 * into the queue.
 */
async function openLock(game: Playing): Promise<DecodeView> {
  await game.open(lumo.ActivityCommand.DecodeView, false);
  await game.wait(300);
  return game.view(lumo.DecodeView);
}

/** Turns each wheel by touch. */
async function dial(game: Playing, view: DecodeView, number: number): Promise<void> {
  // The order is that of the digits, hundreds first, and stands relies on the same order.
  const wheels = [view.scroller_1, view.scroller_2, view.scroller_3];
  // Padding gives each wheel a digit: 213 becomes 2, 1, 3, and 7 would become 0, 0, 7.
  for (const [n, figure] of [...String(number).padStart(3, '0')].entries())
    for (let tries = 0; tries < 12; tries++) {
      // The wheel's figure is its scroll position in cells. It is read afresh on each try, because
      // one drag may fall short or run too far. From 2 to a wanted 5 this gives 3 steps, and from
      // 5 to 2 it gives -3.
      const steps = Number(figure) - Math.round(wheels[n].scrollY / CELL);
      if (!steps) break;
      // A higher figure needs a larger scrollY, so the finger moves up, which is a negative y. One
      // drag covers 100 at most, and figures further off take several tries.
      await game.drag(wheels[n], { by: { x: 0, y: -Math.sign(steps) * Math.min(Math.abs(steps) * CELL, 100) } });
      // The wheel must come to rest before its position is read again, or the next drag would be
      // reckoned from a passing value.
      await game.wait(1500);
    }
}

/**
 * Joins the three wheels into one number: 2, 1, 3 gives ((2 * 10) + 1) * 10 + 3 = 213. Nothing is
 * rounded, so a wheel resting between two figures yields a fraction and fails the comparison.
 */
const stands = (view: DecodeView): number =>
  [view.scroller_1, view.scroller_2, view.scroller_3].reduce((sum, { scrollY }) => 10 * sum + scrollY / CELL, 0);

test('a code is dialled by touch and found, and its first prize is claimed', async () => {
  const game = await inSeason();
  const view = await openLock(game);
  await game.tap(view.group_match);
  expect(view.lbl_match.text).toBe(text('decode.matching'));
  // A function, so that the same three groups are read anew before and after the match is found.
  const seen = (): boolean[] => [view.group_before.visible, view.group_seats.visible, view.group_say.visible];
  expect(seen()).toEqual([true, false, false]);
  await game.until(() => view.group_game_info.visible);
  expect(seen()).toEqual([false, true, true]);
  // The words alone don't show whose turn it is, since STAND_BY and CONFIRM_CODE share them. Only
  // together with wheels that can be touched do they mean that the player may guess.
  await game.until(() => view.lbl_match.text === text('decode.confirm') && view.group_scroller.touchChildren);

  // 000 lies outside the range, and is not sent.
  await game.tap(view.group_match);
  expect(game.toasts).toContain(text(718560));
  const secret = 213;
  // The secret is set on the practice side once the room exists, so that the guess is certain to
  // hit.
  decode.find(game.player)!.game.secret = secret;
  await dial(game, view, secret);
  expect(stands(view)).toBe(secret);
  // Taken out as a plain number before the winning guess, so that it doesn't follow the role when
  // silver is added.
  const { silver } = game.player.role;
  await game.tap(view.group_match);
  expect(view.lbl_match.text).toBe(text('decode.correct'));
  await game.until(() => view.img_result.visible);
  // Once the match is settled, the place in the middle of the lock shows the code itself.
  expect([view.decode_time.text, view.img_result.source]).toEqual([String(secret), 'DecodeGame_WIN_png']);
  expect(game.player.role.silver).toBeGreaterThan(silver);

  await game.tap(view.lbl_prizes);
  const goals = game.view(lumo.DecodeRewardView);
  // Looked up at each use, so that the check after the tap reads the row which the list holds by
  // then.
  const row = (): DecodeRewardItem => game.row<DecodeRewardItem>(goals.itemList.list, 0);
  const before = game.player.role.silver;
  await game.tap(row().btn);
  expect([row().hasGet.visible, game.player.role.silver]).toEqual([true, before + 100]);
});

test('a match goes on to its end with the screen closed and opened again in every step', async () => {
  const game = await inSeason();
  // Each round closes the view and opens it again, so the variable must be set anew. Checks on the
  // former view would say nothing about the one on screen.
  let view = await openLock(game);
  await game.tap(view.group_match);
  await game.until(() => view.group_game_info.visible);
  for (const step of [
    DecodeStepType.ROUND_A,
    DecodeStepType.ROUND_B,
    DecodeStepType.ROUND_C,
    DecodeStepType.ROUND_LAST,
  ]) {
    await game.until(() => decode.find(game.player)?.step === step);
    await game.close();
    view = await openLock(game);
    const room = decode.find(game.player)!;
    expect([view.group_game_info.visible, view.roles_up.length]).toEqual([true, 3]);
    // The player's own turns are the first and the last step. In the two between them the wheels
    // must stay locked, even for a view that has just been opened.
    const isMine = step === DecodeStepType.ROUND_A || step === DecodeStepType.ROUND_LAST;
    expect(view.group_scroller.touchChildren).toBe(isMine);
    if (!isMine) continue;
    // A text such as '1 - 999' gives 1 and 999, and one of these ends becomes the guess. With a
    // secret of 500 the lower end is guessed, as 499 is more than 1. With a secret of 1 or 2 it is
    // the upper end, so that the guess doesn't hit.
    const [least, most] = view.range_down.text.split(' - ').map(Number);
    const code = room.game;
    if (step === DecodeStepType.ROUND_LAST) {
      // All guess within the range that they see, whoever is first.
      code.secret = least;
      await game.until(() => code.last[2] > least);
    }
    // Far from the code, so that the match goes on.
    lumo.DecodeModule.GReqActivityDecodeGuess(code.secret - least > 1 ? least : most);
    await game.wait(300);
    // Having guessed, the player is locked out although the step may still be running.
    expect(view.group_scroller.touchChildren).toBe(false);
  }
  await game.until(() => view.img_result.visible);
  // The room is gone, and opening the view four more times has counted as one match joined, not as
  // several.
  expect([decode.find(game.player), decodeSeason.today(game.player).join_times]).toEqual([null, 1]);
  expect(view.lbl_match.text).toBe(text('decode.rematch'));
});

test('the match may be found before the request for it is answered', async () => {
  const game = await inSeason();
  const view = await openLock(game);
  // Both answers are held, so that the news of the match overtakes them.
  game.hold('GReqActivityDecodeMatch');
  game.hold('GReqActivityDecodeInfo');
  await game.tap(view.group_match);
  // The room is started directly on the practice side, and asTold gives it in the form in which
  // this player hears of it.
  const room_info = asTold(game.player, decode.start(game.player));
  await game.push('GResActivityDecodeMatchSuccess', { room_info });
  await game.release('GReqActivityDecodeMatch');
  // The late answer to the request must not put the view back into the queue. The first seat below
  // is the player's own.
  expect([view.group_game_info.visible, view.roles_down[0].rid]).toEqual([true, game.player.role.rid]);

  // So may the question for the player's place, which would let him dial before the time.
  notify(lumo.ActivityCommand.DecodeInfo_Update, { join_type: JoinType.GAMEING, info: room_info } as DecodeInfo);
  expect(view.group_scroller.touchChildren).toBe(false);
});

test('whoever comes back just as a step changes sees the match, although his place is told later', async () => {
  const game = await inSeason();
  const room = decode.start(game.player);
  await game.wait();
  game.hold('GReqActivityDecodeInfo');
  const view = await openLock(game);
  // The spread makes a copy with another step, so the view hears of ROUND_B while the practice
  // room itself stays as it was.
  await game.push('GResActivityDecodeStepChange', {
    room_info: { ...asTold(game.player, room), step: DecodeStepType.ROUND_B },
  });
  await game.release('GReqActivityDecodeInfo');
  // The answer released last must not bring the lobby back over the match.
  expect([view.group_game_info.visible, view.group_activity_info.visible]).toEqual([true, false]);
});

test('who taps for a match again before his place is told asks once', async () => {
  const game = await play({ manners: '', given: (_, world) => chooseSeason(world, 'games') });
  const view = await openLock(game);
  game.hold('GReqActivityDecodeInfo');
  // Both taps fall while the view still waits to hear the player's place, so the first can't yet
  // have changed the button.
  for (let n = 0; n < 2; n++) {
    await game.tap(view.group_match);
    await game.wait(400);
  }
  await game.release('GReqActivityDecodeInfo');
  expect([view.lbl_match.text, game.toasts]).toEqual([text('decode.matching'), []]);
});

test('the next match begins afresh, although it was found before an answer that knows nothing of it', async () => {
  const game = await inSeason();
  const view = await openLock(game);
  const room_info = asTold(game.player, decode.start(game.player));
  await game.push('GResActivityDecodeMatchSuccess', { room_info });
  await game.push('GResActivityDecodeSettle', { room_info, real_value: 300, result_A: 299, win: true });
  // The second match is found straight after the first is settled, with nothing in between to tidy
  // up. The picture of the outcome and the title of the range must therefore be reset by this
  // message.
  await game.push('GResActivityDecodeMatchSuccess', { room_info });
  expect([view.img_result.visible, view.range_down_title.text]).toEqual([false, text(718507)]);
  // An answer written while the player was still in the queue: it carries no room, and must not
  // take the match off the screen.
  notify(lumo.ActivityCommand.DecodeInfo_Update, { join_type: JoinType.MATCHING, info: null });
  expect([view.lbl_match.text, view.group_game_info.visible]).toEqual([text('decode.confirm'), true]);
});

test('after the line was cut, the player finds himself where the server has him', async () => {
  const game = await inSeason();
  const room = decode.start(game.player);
  const view = await openLock(game);
  expect(view.group_game_info.visible).toBe(true);
  decode.leave(game.player);
  // Leaving takes the player's place away but not his rid from the room, so the list of rids can't
  // tell whether he is still playing.
  expect(room.rids).toContain(game.player.role.rid);
  const line = lumo.CSocket.getInstance();
  // A copy made once: equal in content, but another object than before. The spy hands out this
  // same copy on each call, so the line looks like one new login and not like a new one at every
  // question.
  const login = { ...line.getRspLogin()! };
  vi.spyOn(line, 'getRspLogin').mockReturnValue(login);
  await game.until(() => view.lbl_match.text === text('decode.match'));
  expect(view.group_activity_info.visible).toBe(true);
});

test('the step and the match may end before the verdict on the guess that ended them', async () => {
  const game = await inSeason();
  const room = decode.start(game.player);
  const view = await openLock(game);
  game.hold('GReqActivityDecodeGuess');
  lumo.DecodeModule.GReqActivityDecodeGuess(300);
  // Written down before the player leaves, because the messages pushed below still speak of this
  // room.
  const room_info = { ...asTold(game.player, room), step: DecodeStepType.ROUND_B };
  decode.leave(game.player);
  await game.push('GResActivityDecodeStepChange', { room_info });
  // A guess is on its way, so the end of the step must not be reported to the player as if he had
  // let it pass.
  expect(game.toasts).not.toContain(text(718553));
  await game.push('GResActivityDecodeSettle', { room_info, real_value: 300, win: true });
  await game.release('GReqActivityDecodeGuess');
  // From here on come messages that belong to a settled match. Neither a fellow's late guess nor
  // the last step may wake it again: the button stays at rematch and the range at its dash.
  await game.push('GResActivityDecodeOtherGuess', { seat: 'a_2', value: 300, trend: 3 });
  await game.push('GResActivityDecodeStepChange', { room_info: { ...room_info, step: DecodeStepType.END } });
  await game.wait(1500);
  expect([view.lbl_match.text, view.range_down.text]).toEqual([text('decode.rematch'), '–']);
});

test('who dials on before the verdict has guessed all the same', async () => {
  const game = await inSeason();
  const code = decode.start(game.player).game;
  code.secret = 500;
  // Nobody else ends the step.
  code.guessAt.fill(Infinity);
  const view = await openLock(game);
  await game.until(() => view.group_scroller.touchChildren);
  await dial(game, view, 300);
  game.hold('GReqActivityDecodeGuess');
  await game.tap(view.group_match);
  // The wheels are moved to 400 while the verdict on 300 is held back, and the tap that follows
  // must send nothing.
  await dial(game, view, 400);
  await game.tap(view.group_match);
  await game.release('GReqActivityDecodeGuess');
  // The seat shows the number that was sent, not the one on the wheels. 300 lies below the secret
  // of 500, hence too small.
  expect([view.roles_down[0].lbl_number.text, view.lbl_match.text]).toEqual(['300', text('decode.tooSmall')]);
  expect(game.requests.filter((name) => name === 'GReqActivityDecodeGuess')).toHaveLength(1);
});

test('a guess that the server does not take locks the wheels and gets no verdict', async () => {
  const game = await inSeason();
  const code = decode.start(game.player).game;
  code.guessAt.fill(Infinity);
  const view = await openLock(game);
  await game.until(() => view.group_scroller.touchChildren);
  await dial(game, view, 300);
  // His fellow was quicker, and the word of it is still on its way.
  code.ranges.fill([301, 999]);
  // The dialled 300 lies just below the new lower end of 301, so the practice side refuses it.
  await game.tap(view.group_match);
  // The button keeps its words, as the waiting state has the same ones, so the locked wheels are
  // what shows the change.
  expect([view.group_scroller.touchChildren, view.lbl_match.text]).toEqual([false, text('decode.confirm')]);
  expect(game.toasts).toEqual([text(718552)]);
});

test("a fellow's dialling turns the wheels, his guess stands in his place, and he is heard", async () => {
  const game = await inSeason();
  const room = decode.start(game.player);
  // Set before the view opens, so that it starts in a step that belongs to a fellow.
  room.step = DecodeStepType.ROUND_B;
  const view = await openLock(game);
  await game.push('GResActivityDecodeAttemptGuess', { seat: 'a_2', value: 407 });
  // The other side's dialling must leave the wheels alone. Were it followed, they would stand at
  // 999 and not at 407.
  await game.push('GResActivityDecodeAttemptGuess', { seat: 'b_2', value: 999 });
  await game.wait(1700);
  expect(stands(view)).toBe(407);
  // Trend 2 is the verdict too small, and seat a_2 is the second one in the lower row.
  await game.push('GResActivityDecodeOtherGuess', { seat: 'a_2', value: 420, trend: 2 });
  expect([view.lbl_match.text, view.roles_down[1].lbl_number.text]).toEqual([text('decode.tooSmall'), '420']);
  await game.push('GResActivtyDecodeChat', { sender_seat: 'b_3', content: '<u>hi' });
  // The chat shows the characters as they were sent: the tag is neither obeyed nor cut out. Seat
  // b_3 is the third in the upper row.
  expect([view.roles_up[2].group_chat.visible, view.roles_up[2].lbl_content.text]).toEqual([true, '<u>hi']);
});

test('leaving the queue is asked about; a kick stops the countdowns', async () => {
  const game = await inSeason();
  const view = await openLock(game);
  await game.tap(view.group_match);
  await game.close();
  // Closing while in the queue raises a question, and cancelling it must leave the view open.
  await game.cancel();
  expect(game.shows(lumo.DecodeView)).toBe(true);
  decode.leave(game.player);
  await game.push('GResActivityDecodeKick', {});
  expect(view.lbl_match.text).toBe(text('decode.rematch'));
  // Long enough for a countdown still running to write over the label, which is why the same check
  // is made twice.
  await game.wait(1500);
  expect(view.lbl_match.text).toBe(text('decode.rematch'));
});

test('who finds himself in a match between its steps waits no more', async () => {
  const game = await inSeason();
  const view = await openLock(game);
  await game.tap(view.group_match);
  // A room in its END step with the player still in it: no turn is open, yet the words of waiting
  // for a match must go.
  const info = { ...asTold(game.player, decode.start(game.player)), step: DecodeStepType.END };
  notify(lumo.ActivityCommand.DecodeInfo_Update, { join_type: JoinType.GAMEING, info } as DecodeInfo);
  expect(view.lbl_match.text).toBe(text('decode.confirm'));
});

test('whom the server has lost from the queue does not wait for ever', async () => {
  const game = await inSeason();
  const view = await openLock(game);
  await game.tap(view.group_match);
  // The player is dropped without any message being pushed, so the view must come back to the
  // lobby without being told.
  decode.leave(game.player);
  await game.until(() => view.lbl_match.text === text('decode.match'));
});

test('a link puts the player into the queue once, and not again after he has left it', async () => {
  const game = await inSeason();
  await game.open(lumo.ActivityCommand.DecodeView, true);
  const view = game.view(lumo.DecodeView);
  await game.until(() => view.lbl_match.text === text('decode.matching'));
  // The answer to the cancelling is lost, so the view must learn of it another way, and that must
  // not set off the link a second time.
  game.loseAnswer('GReqActivityDecodeCancelMatch');
  await game.tap(view.group_match);
  await game.until(() => view.lbl_match.text === text('decode.match'));
  // Leaves time for a second entry into the queue. The place is then read from the practice side,
  // where such an entry would show whatever the label says.
  await game.wait(1000);
  expect(decode.joinType(game.player)).toBe(JoinType.NOT_INVOTE);
});

test('whoever has left the queue is told so, although the answer was lost', async () => {
  const game = await inSeason();
  const view = await openLock(game);
  await game.tap(view.group_match);
  game.loseAnswer('GReqActivityDecodeCancelMatch');
  await game.tap(view.group_match);
  // With the answer lost, the label can't change by it; the view must find out where the player
  // stands.
  await game.until(() => view.lbl_match.text === text('decode.match'));
  expect(view.group_activity_info.visible).toBe(true);
});

test('the lobby counts on to the next round', async () => {
  // Months count from 0. The clock starts five seconds short of a full minute, so that the wait
  // for the other line of the lobby is brief.
  const at = new Date(2026, 0, 5, 11, 54, 55).getTime();
  const game = await play({ at, given: (_, world) => chooseSeason(world, 'games') });
  const view = await openLock(game);
  expect(view.lbl_time.text).toContain(text(718501));
  await game.until(() => view.lbl_time.text.startsWith(text(718502)));
});

test('what the player has dialled stays over a new line, as long as it is his turn', async () => {
  const game = await play({
    given(player, world) {
      chooseSeason(world, 'games');
      // The step begins a little later, so that it outlasts the login.
      decode.start(player).since += 15;
    },
  });
  const view = await openLock(game);
  await game.until(() => view.group_scroller.touchChildren);
  await dial(game, view, 200);
  await game.lookAway(() => {});
  await game.wait(3000);
  // Both must hold: the turn is still open, and the wheels have not gone back from 200.
  expect([view.group_scroller.touchChildren, stands(view)]).toEqual([true, 200]);
});
