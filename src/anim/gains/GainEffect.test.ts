/*
 * Drives GainEffectManager on a simulated stage and clock, and reads the outcome from its
 * children, the gains on the screen. A gain goes from AddMessage through the queue and a tick of
 * the timer to the screen, flies off, runs its callback on landing and is removed. The tests check
 * the places, the spacing, and what becomes of waiting gains when frames stop, when gains are held
 * back and on logout.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { loadTexts, UiStage } from '../../../tests/support/uiStage.ts';
import { standIn } from '../../../tests/support/standIn.ts';
import { Container } from '../../engine/display/Container.ts';
import { MoneyTypeConfig as money } from '../../core/MoneyTypeConfig.ts';
import { lumo } from '../../lumo.ts';
import type { GainEffect } from './GainEffect.ts';
import { GainEffectManager } from './GainEffectManager.ts';
import { ImageEffect } from '../sprites/ImageEffect.ts';

let ui: UiStage;
const gains = () => GainEffectManager.getInstance();
const shown = () => gains().children as GainEffect[];

/** The bars of the main screen, as far as gains look for them. */
const bar = Object.assign(new Container(), {
  CashScreenPos: { x: 300, y: 20 },
  SiliverScreenPos: { x: 300, y: 60 },
  GoldScreenPos: { x: 520, y: 20 },
  RoleHeadPos: { x: 20, y: 20 },
});

// The manager is a singleton that adds itself to the coin level when it is built. The one from the
// last test has to go, or it would stay on the former stage.
beforeEach(() => {
  ui = new UiStage();
  loadTexts();
  standIn({ Sound: { play: () => {}, fetch: () => {}, loadSound: () => {} } });
  GainEffectManager.clear();
  bar.name = 'MenuPanel';
  lumo.ApplicationMediator.app().menuLevel.addChild(bar);
});

// The places are the bar's points plus the offsets of the flight: cash lands at 300 + 100 = 400,
// and what has no bar of its own at 20 + 160 = 180 and 20 + 80 = 100. The picture passed as item
// id shows up in the last row alone, because the other kinds find an icon first.
test.each([
  { type: money.MTC_CASH, amount: -500, text: '-500', colour: 0xff0000, icon: 'FCommon_Cash_png', to: [400, 20] },
  { type: money.MTC_SILVER, amount: 1200, text: '+1,200', colour: 0xffffff, icon: 'FCommon_Silver_png', to: [400, 60] },
  { type: money.MTC_BINDING_GOLD, amount: 5, text: '+5', icon: 'FCommon_BindingGold_png', to: [180, 100] },
  { type: money.REPUTATION, amount: 30, text: '+30声望', icon: 'FCommon_ThumbIcon_png', to: [180, 100] },
  { type: null, amount: 2, text: '+2', icon: 'FB_SocialPoint_png', to: [180, 100] },
])('a gain of kind $type comes up as $text and flies to its place', ({ type, amount, text, colour, icon, to }) => {
  const arrived = vi.fn();
  gains().AddMessage(type, amount, arrived, 'FB_SocialPoint_png');
  ui.time.advance(20);
  const [gain] = shown();
  expect([gain.Number.text, gain.IconImg.source]).toEqual([text, icon]);
  expect(gain.Number.textColor).toBe(colour ?? 0xffffff);
  ui.time.advance(1200);
  expect(arrived).not.toHaveBeenCalled();
  ui.time.advance(150);
  expect([gain.x, gain.y]).toEqual(to);
  expect(arrived).toHaveBeenCalledOnce();
  // A gain stays for 560 ms after landing. When the last one goes the timer must stop, and no
  // burst may remain in the bar.
  ui.time.advance(600);
  expect([arrived.mock.calls.length, shown().length, gains().m_pTimer.running]).toEqual([1, 0, false]);
  expect([bar.numChildren, ImageEffect.m_pEffCounte.size]).toEqual([0, 0]);
});

test('gains come up a quarter of a second apart, above each other', () => {
  for (const amount of [1, 2, 3]) gains().AddMessage(money.MTC_GOLD, amount);
  ui.time.frames(1);
  expect(shown()).toHaveLength(1);
  ui.time.advance(240);
  expect(shown()).toHaveLength(1);
  ui.time.advance(400);
  // The middle of the screen is at 667. When the third gain comes, the first moves up by 2 × 80
  // and the second by 80.
  expect(shown().map((gain) => gain.y)).toEqual([667 - 160, 667 - 80, 667]);
});

test('a gain that comes just as the last one leaves is not forgotten', () => {
  const arrived = vi.fn();
  gains().AddMessage(money.MTC_SILVER, 1);
  ui.time.advance(1800);
  // If the timer still runs for the first gain, this call only queues the second. The end of the
  // first must then leave the timer on, or no tick would release what waits.
  gains().AddMessage(money.MTC_SILVER, 2, arrived);
  ui.time.advance(3000);
  expect([arrived.mock.calls.length, gains().m_pTimer.running]).toEqual([1, false]);
});

test('what is gained behind another window comes up as its sum, and each gain is told', () => {
  const arrived = vi.fn();
  for (let n = 0; n < 240; n++) {
    gains().AddMessage(money.MTC_CASH, 50, arrived);
    if (n % 120 === 0) gains().AddMessage(money.OTHER_ITEM, 1, null, 9054);
    // Time passes without a frame, so the release that the first tick asked for stays pending and
    // the queue grows.
    ui.time.skip(15_000);
  }
  expect(shown()).toEqual([]);
  ui.time.advance(600);
  // 240 × 50 makes 12,000, and the item was added at n = 0 and n = 120, which makes 2.
  expect(shown().map((gain) => gain.Number.text)).toEqual(['+12,000', '+2']);
  ui.time.advance(3000);
  expect([arrived.mock.calls.length, gains().m_pTimer.running]).toEqual([240, false]);
});

test('while gains are held back none comes up; then they come by themselves', () => {
  gains().AddMessage(money.MTC_GOLD, 1);
  ui.time.frames(1);
  gains().stopEffect();
  gains().AddMessage(money.MTC_GOLD, 2);
  // The first gain ends meanwhile and stops the timer although one still waits, so startEffect has
  // to start it again.
  ui.time.advance(3000);
  expect(shown()).toHaveLength(0);
  gains().startEffect();
  ui.time.frames(1);
  expect(shown().map((gain) => gain.Number.text)).toEqual(['+2']);
});

test('expected income has nothing to show, items show their picture, and the competition counts points', () => {
  const told = vi.fn();
  gains().AddMessage(money.MTC_ADVANCE, 100, told);
  // This kind never enters the queue: its callback runs within AddMessage.
  expect([told.mock.calls.length, shown().length]).toEqual([1, 0]);
  gains().AddMessage(money.OTHER_ITEM, 1, null, 9054);
  ui.time.frames(1);
  const [item] = shown();
  expect([item.item_icon.visible, item.item_icon.itemId, item.IconImg.visible]).toEqual([true, 9054, false]);
  standIn({ SceneData: { inBcMap: true } });
  gains().AddMessage(money.MTC_CASH, 1);
  ui.time.advance(260);
  expect(shown()[1].IconImg.source).toBe('FActivity_BcPoint_png');
});

test('a logout takes gains away with what they would have told', () => {
  const arrived = vi.fn();
  const before = gains();
  before.AddMessage(money.MTC_CASH, 1, arrived);
  GainEffectManager.clear();
  // A release may still be pending from before the logout; it finds the timer stopped and shows
  // nothing.
  ui.time.advance(3000);
  expect(arrived).not.toHaveBeenCalled();
  expect(gains()).not.toBe(before);
  expect(lumo.ApplicationMediator.app().coinLevel.children).toEqual([gains()]);
});
