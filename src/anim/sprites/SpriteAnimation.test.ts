/*
 * Checks the play of frames by `SpriteAnimation` on a clock that is moved by hand. `loaded`
 * prepares an animation whose sheet is there, and `play` steps it and writes down the frames on
 * show, so an expected string reads as one number per step. The last tests load for themselves,
 * because they are about what happens before or while the sheets arrive.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { serveSheets, settle } from '../../../tests/support/serveSheets.ts';
import { Image } from '../../engine/kit/Image.ts';
import { resources } from '../../engine/resource/Resources.ts';
import { ManualTime } from '../../engine/time/ManualTime.ts';
import { FrameAnimNumType } from './FrameAnim.ts';
import { SpriteAnimation } from './SpriteAnimation.ts';

let time: ManualTime;
let bitmap: Image;

beforeEach(() => {
  time = ManualTime.install();
  bitmap = new Image();
});

function names(prefix: string, count: number): string[] {
  return Array.from({ length: count }, (_, i) => `${prefix}_${i}`);
}

/** The animation of one loaded sheet, still standing. */
async function loaded(prefix: string, frames: string[], hold = 3, type?: FrameAnimNumType): Promise<SpriteAnimation> {
  // The file is named after the prefix because `play` finds the sheet again by `actionName`.
  serveSheets({ [`${prefix}.json`]: frames });
  const animation = new SpriteAnimation(bitmap, prefix, hold, type);
  animation.loadFiles([`${prefix}.json`]);
  await settle();
  return animation;
}

/** The numbers of the frames on show during the next steps. */
function play(animation: SpriteAnimation, steps: number): string {
  const frames = [...resources.sheet(`${animation.anim.actionName}.json`)!.textures];
  return Array.from({ length: steps }, () => {
    // An ended animation is no longer stepped, but its picture is still noted, which shows what
    // remains on the bitmap.
    if (animation.isLife) animation.onEnterFrame(1 / 60);
    // Goes by the texture on the bitmap and not by the index in the animation, so it tells what is
    // really seen.
    const name = frames.find(([, texture]) => texture === bitmap.texture)?.[0];
    return name?.split('_').at(-1) ?? '-';
  }).join(' ');
}

test('each frame is held, and the end keeps the last one only when somebody is told', async () => {
  const animation = await loaded('A', names('A', 2));
  const ended = vi.fn();
  animation.runAction(null, ended);
  // With a hold of 3 the third step moves on to frame 1, and the sixth goes past the end. The last
  // frame then stays, as there is a callback.
  expect(play(animation, 7)).toBe('0 0 1 1 1 1 1');
  expect(ended).toHaveBeenCalledOnce();
  animation.runAction();
  // Without a callback the sixth step puts the first frame back.
  expect(play(animation, 7)).toBe('0 0 1 1 1 0 0');
  expect(animation.isLife).toBe(false);
  animation.removeAction();
});

test('it plays backwards, over and over, and on from where it was stopped', async () => {
  const animation = await loaded('B', ['B_00', 'B_01', 'B_02'], 1, FrameAnimNumType.string);
  animation.isReverse = true;
  animation.isRepeat = true;
  animation.runAction();
  // Starts on frame 02, and with a hold of 1 the first step already moves to 01. After 00 the
  // round begins again at 02.
  expect(play(animation, 4)).toBe('01 00 02 01');
  animation.stopAction();
  animation.runAction(null, null, null, false);
  // Goes on from 01. A restart would have shown 01 once more.
  expect(play(animation, 2)).toBe('00 02');
  animation.removeAction();
});

test('after a night behind another window it is where it would have come to, at once', async () => {
  const animation = await loaded('N', names('N', 3), 2);
  animation.isRepeat = true;
  animation.runAction();
  const step = vi.spyOn(animation, 'onEnterFrame');
  // Three frames of two steps make a round of 6. After 300,000 rounds, more than eight hours, 2
  // steps remain, which lead to frame 1; the half step keeps rounding from losing one.
  animation.onTimer((6 * 300_000 + 2.5) / 60);
  // So few calls show that whole rounds are skipped and not played one after another.
  expect([animation.anim.getFrame(), step.mock.calls.length < 20]).toEqual([
    animation.anim.getFrameByName('N_1'),
    true,
  ]);
  animation.removeAction();
});

test('only the first frames are played when the count says so; other pictures stay within reach', async () => {
  const animation = await loaded('C', [...names('C', 3), 'Extra'], 1);
  // Without a count of its own an animation takes the pictures in its sheets as frames, `Extra`
  // included.
  expect(animation.anim.numFrames).toBe(4);
  animation.anim.numFrames = 2;
  animation.isRepeat = true;
  animation.runAction();
  expect(play(animation, 4)).toBe('1 0 1 0');
  expect(animation.anim.getFrameByName('Extra')).not.toBeNull();
  animation.removeAction();
});

test('a play started in the end callback gets its own callback', async () => {
  const animation = await loaded('D', names('D', 1), 1);
  const second = vi.fn();
  // The single frame ends at the first step, so the second play starts while the first is still
  // ending. Its callback must not be wiped by that end.
  animation.runAction(null, () => animation.runAction(null, second));
  play(animation, 3);
  expect(second).toHaveBeenCalledOnce();
  animation.removeAction();
});

test('started early it waits for all sheets; one that the line has lost does not hold it up, and joins it', async () => {
  // Kept in a variable because `E_2.json` is added to it later, when the server is already
  // answering from it.
  const files: Record<string, string[]> = { 'E_1.json': names('E', 2) };
  serveSheets(files);
  const animation = new SpriteAnimation(bitmap, 'E');
  const [complete, ended] = [vi.fn(), vi.fn()];
  animation.loadFiles(['E_1.json', 'E_2.json'], complete);
  animation.runAction(null, ended);
  await settle();
  // The first sheet is there, but the start and the callback wait until the second has failed for
  // good.
  expect([animation.isLife, complete.mock.calls.length]).toEqual([false, 0]);
  // The failed one is tried a second time.
  time.advance(500);
  await settle();
  expect(complete).toHaveBeenCalledOnce();
  time.advance(200);
  expect(ended).toHaveBeenCalledOnce();
  files['E_2.json'] = ['E_2'];
  time.advance(1000);
  await settle();
  // The late sheet raises the count from 2 to 3 without a second call of `complete`.
  expect([animation.anim.numFrames, complete.mock.calls.length]).toEqual([3, 1]);
  animation.removeAction();
});

test('stopped before its sheets have arrived it does not start with them', async () => {
  serveSheets({ 'G.json': names('G', 2) });
  const animation = new SpriteAnimation(bitmap, 'G');
  const ended = vi.fn();
  animation.loadFiles(['G.json']);
  animation.runAction(null, ended);
  // Has to cancel the start that is waiting for the sheet, since nothing is playing yet.
  animation.stopAction();
  await settle();
  time.advance(200);
  expect(ended).not.toHaveBeenCalled();
  animation.removeAction();
});

test('loaded sheets answer after the call has returned, and a removed animation is told nothing', async () => {
  // Leaves the sheet loaded for the two animations below.
  (await loaded('F', names('F', 1))).removeAction();
  const [kept, removed] = [new SpriteAnimation(bitmap, 'F'), new SpriteAnimation(bitmap, 'F')];
  const [complete, never] = [vi.fn(), vi.fn()];
  kept.loadFiles(['F.json'], complete);
  removed.loadFiles(['F.json'], never);
  // Removed while its answer is still pending, which is the case `never` watches.
  removed.removeAction();
  expect(complete).not.toHaveBeenCalled();
  time.frames(2);
  expect(complete).toHaveBeenCalledOnce();
  expect(never).not.toHaveBeenCalled();
  kept.removeAction();
});
