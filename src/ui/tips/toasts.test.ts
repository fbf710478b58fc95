/*
 * Moves time on by hand and checks where floating messages and rising labels stand, in what order
 * they come and when they go. Both kinds wait in static queues that outlive a test, so these are
 * emptied before each one, on a fresh stage.
 */
import { beforeEach, expect, test } from 'vitest';
import { UiStage } from '../../../tests/support/uiStage.ts';
import { lumo } from '../../lumo.ts';
import { MessageTip } from './MessageTip.ts';
import { UIMsgAnimManager } from './UIMsgAnimManager.ts';

let ui: UiStage;
const onTop = () => lumo.ApplicationMediator.app().topLevel.children;

beforeEach(() => {
  ui = new UiStage();
  MessageTip.m_pQueue = [];
  UIMsgAnimManager.clearQueue();
  UIMsgAnimManager.m_iLastTime = 0;
});

test('a message rises, fades and goes; its colour tells information from error', () => {
  MessageTip.AddMessageInfo('saved <color=209D0F>1,000</color>');
  MessageTip.AddMessageError('refused');
  const [info, error] = MessageTip.m_pQueue;
  expect([info.lblMessage.text, info.lblMessage.label.textColor]).toEqual(['saved 1,000', 0xebffff]);
  expect(error.lblMessage.label.textColor).toBe(0xff9b9b);
  const start = error.y;
  // `y` is the middle of the message, where its anchor lies; less half the height it gives the top
  // edge.
  expect(start - error.height / 2).toBe(320);
  // Appearing takes 300, waiting 100 and rising 1200, so at 1650 the newer message rests 40
  // higher. The older one, with a shorter way, has gone by then.
  ui.time.advance(1650);
  expect(error.y).toBeCloseTo(start - 40);
  expect(onTop()).toEqual([error]);
  ui.time.advance(500);
  expect([onTop(), MessageTip.m_pQueue]).toEqual([[], []]);
});

test.each([
  ['two lines in English', 'word '.repeat(16), 4000],
  ['as many in Chinese', '店铺'.repeat(20), 4000],
])('who reads %s has the time for it', (_, words, time) => {
  MessageTip.AddMessageInfo(words);
  // Both texts count as 80 letters: 80 * 50 - 1600 = 2400 of standing still after the first 1600.
  // The fade thus runs from 4000 to 4400, and the checks fall at 3900 and 4500.
  ui.time.advance(time - 100);
  expect(MessageTip.m_pQueue[0].alpha).toBe(1);
  ui.time.advance(600);
  expect(onTop()).toEqual([]);
});

test('at most four stay; the older, the higher and the shorter their way', () => {
  for (const text of ['1', '2', '3', '4', '5']) MessageTip.AddMessageInfo(text);
  expect(onTop().map((toast) => (toast as (typeof MessageTip.m_pQueue)[0]).lblMessage.text)).toEqual([
    '2',
    '3',
    '4',
    '5',
  ]);
  expect(MessageTip.m_pQueue.map((toast) => toast.y)).toEqual([190, 250, 310, 350]);
  // The oldest has a quarter of its way left: 300 of rising, at least 100 of standing and 400 of
  // fading, with 17 more to be past the end.
  ui.time.advance(300 + 100 + 400 + 17);
  expect(MessageTip.m_pQueue).toHaveLength(3);
});

test('a message of several lines pushes the others further up', () => {
  MessageTip.AddMessageInfo('1');
  MessageTip.AddMessageInfo('long '.repeat(40));
  MessageTip.AddMessageInfo('3');
  const [first, long] = MessageTip.m_pQueue;
  expect(long.height).toBeGreaterThan(120);
  expect(long.y + long.height / 2).toBe(340);
  // Half the height added to `y` gives the lower edge, so the first message ends just where the
  // long one begins.
  expect(first.y + first.height / 2).toBe(340 - long.height);
});

test('rising labels start one after another, in order', () => {
  for (const text of ['a', 'b', 'c']) UIMsgAnimManager.AddMessage(text);
  const seen = (): string =>
    onTop()
      .filter((label) => label.visible)
      .map((label) => (label as (typeof UIMsgAnimManager.m_pQueue)[0]).text)
      .join('');
  expect(seen()).toBe('');
  const steps = Array.from({ length: 12 }, () => {
    ui.time.advance(30);
    return seen();
  });
  // The timer ticks every 30, and two labels need 100 between them. `a` goes at 30; at 120 only 90
  // have passed, so `b` goes at 150 and `c` at 270.
  expect(steps).toEqual(['a', 'a', 'a', 'a', 'ab', 'ab', 'ab', 'ab', 'abc', 'abc', 'abc', 'abc']);
  ui.time.advance(2000);
  expect([onTop().length, UIMsgAnimManager.m_pRunAniMap.size, UIMsgAnimManager.m_pTimer]).toEqual([0, 0, null]);

  UIMsgAnimManager.AddMessage('d');
  UIMsgAnimManager.AddMessage('e');
  ui.time.advance(60);
  // By now `d` is rising while `e` still waits, so both the running and the queued labels must go.
  // The second call finds nothing left and must not fail.
  UIMsgAnimManager.clearQueue();
  UIMsgAnimManager.clearQueue();
  expect(onTop()).toHaveLength(0);
});
