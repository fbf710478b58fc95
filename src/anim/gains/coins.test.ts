/*
 * Checks the flight of single coins, the showers made of them, the pulsing of pictures and the
 * flowing text on a simulated clock. Flights are random in their throw, so the tests either fix
 * the random numbers or check only what holds for any throw, such as the end point and the number
 * of landings.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { UiStage } from '../../../tests/support/uiStage.ts';
import { Image } from '../../engine/kit/Image.ts';
import { lumo } from '../../lumo.ts';
import { ImageUtils } from '../images/ImageUtils.ts';
import { MoneyEffectManager } from './MoneyEffectManager.ts';
import { UIFlowTextManager } from '../actions/UIFlowTextManager.ts';
import { UIMoneyEffectManager } from './UIMoneyEffectManager.ts';

let ui: UiStage;
const layer = () => lumo.ApplicationMediator.app().topLevel;

beforeEach(() => {
  ui = new UiStage();
  // The first test replaces Math.random with four fixed draws; left in place, it would run dry and
  // give later coins no valid speed.
  vi.restoreAllMocks();
});

const [start, end] = [
  { x: 0, y: 0 },
  { x: 300, y: 500 },
];

test('a coin takes half as long again as its path and lands exactly', () => {
  // Thrown 300 pixels a second downward and 270 to the left.
  const draws = [0, 0.1, 1 / 12, 0.9];
  // Each speed takes two draws, size and direction, x before y. The way down is longer and sets
  // the time: (-300 + √(300² + 2 × 1600 × 500)) / 1600 = 0.625 s, so the flight takes 0.9375 s. At
  // 925 ms it is still on its way, at 975 ms it has landed.
  vi.spyOn(Math, 'random').mockImplementation(() => draws.shift()!);
  const coin = new Image();
  const landed = vi.fn();
  UIMoneyEffectManager.DoAnim(coin, start, end, landed);
  ui.time.advance(300);
  expect(coin.x).toBeLessThan(0);
  ui.time.advance(625);
  expect([coin.x, coin.y]).not.toEqual([300, 500]);
  expect(landed).not.toHaveBeenCalled();
  ui.time.advance(50);
  expect([coin.x, coin.y, coin.scaleX]).toEqual([300, 500, 1]);
  expect(landed).toHaveBeenCalledExactlyOnceWith(coin);
});

test('a coin that has landed can be sent off again at once', () => {
  const coin = new Image();
  const back = vi.fn();
  // The second flight starts inside the handler of the first. If the first were cleared away only
  // afterwards, it would take the new one with it and back would never run.
  UIMoneyEffectManager.DoAnim(coin, end, end, () => UIMoneyEffectManager.DoAnim(coin, end, start, back));
  ui.time.advance(5000);
  expect(back).toHaveBeenCalledOnce();
  expect([coin.x, coin.y]).toEqual([0, 0]);
});

test('coins leave 100 ms apart; the one that lands last completes the shower', () => {
  const landed: [number, boolean][] = [];
  MoneyEffectManager.ShowByScreenPos('coin', start, end, 5, (...args) => landed.push(args));
  // Coins leave at 100 and 200 ms, so two are in the air.
  ui.time.advance(250);
  expect(layer().numChildren).toBe(2);
  ui.time.advance(5000);
  // Different throws let coins overtake each other, so the numbers are sorted; the last flag
  // follows the count of landings, not the number of the coin.
  expect(landed.map(([coin]) => coin).sort()).toEqual([1, 2, 3, 4, 5]);
  expect(landed.map(([, last]) => last)).toEqual([false, false, false, false, true]);
  expect(layer().numChildren).toBe(0);
});

test('a stop takes away what is still being launched; complete showers finish, empty ones never start', () => {
  const [complete, stopped, empty] = [vi.fn(), vi.fn(), vi.fn()];
  MoneyEffectManager.ShowByScreenPos('coin', start, end, 1, complete);
  MoneyEffectManager.ShowByScreenPos('coin', start, end, 3, stopped);
  MoneyEffectManager.ShowByScreenPos('coin', start, end, 0, empty);
  ui.time.advance(210);
  // The single coin left at 100 ms and completed its launch, so it flies on. The shower of three
  // loses the two coins in the air and never launches its third.
  MoneyEffectManager.clearAnim();
  expect(layer().numChildren).toBe(1);
  ui.time.advance(5000);
  expect([complete, stopped, empty].map((callback) => callback.mock.calls.length)).toEqual([1, 0, 0]);
});

test('registered pictures pulse together until they are taken out', () => {
  const [one, two, off] = [new Image(), new Image(), new Image()];
  for (const picture of [one, two]) layer().addChild(picture);
  for (const picture of [one, two, off]) ImageUtils.getInstance().addEffect(picture);
  ui.time.advance(15 * 30);
  expect(one.colourMatrix?.[4]).toBeCloseTo(-60 / 255);
  expect(two.colourMatrix).toEqual(one.colourMatrix);
  // This one was registered but never put on the layer, and it stays without a matrix.
  expect(off.colourMatrix).toBeNull();
  ui.time.advance(15 * 31);
  expect(one.colourMatrix?.[4]).toBeCloseTo(0);
  for (const picture of [one, two, off]) ImageUtils.getInstance().removeEffect(picture);
  ui.time.advance(100);
  expect([one.colourMatrix, two.colourMatrix]).toEqual([null, null]);
});

test('a flowing text rises by 95 and is gone after a second and a half', () => {
  UIFlowTextManager.StartAnim({ x: 375, y: 600 }, '+100', 0xffffff);
  const [text] = layer().children;
  expect(text.scaleX).toBe(0);
  ui.time.advance(1320);
  // It has risen from 600 to 600 - 95 = 505 and grown from no width to its full one.
  expect([text.y, text.scaleX]).toEqual([505, 1]);
  ui.time.advance(200);
  expect(layer().numChildren).toBe(0);
});
