import { beforeEach, expect, test, vi } from 'vitest';
import { UiStage } from '../../../tests/support/uiStage.ts';
import { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { Group } from '../../engine/display/Group.ts';
import { lumo } from '../../lumo.ts';
import { BtnBgEffectUtil } from './BtnBgEffectUtil.ts';

let ui: UiStage;
let button: Group;
let content: Group;

beforeEach(() => {
  ui = new UiStage();
  vi.restoreAllMocks();
  vi.spyOn(lumo.ImageEffect, 'loadSpriteAnimation').mockImplementation((name) => new EImageSprite(name));
  button = ui.stage.addChild(new Group());
  content = button.addChild(new Group());
  content.width = content.height = 90;
});

test('a button glows once, stays its own size, and ends as it was', () => {
  content.scaleX = 0.5;
  BtnBgEffectUtil.removeEffect(button);
  expect(content.scaleX).toBe(0.5);
  content.scaleX = 1;

  const effect = BtnBgEffectUtil.addEffect(button);
  expect(BtnBgEffectUtil.addEffect(button)).toBe(effect);
  expect([button.numChildren, button.getChildIndex(effect!), button.getChildIndex(content)]).toEqual([3, 1, 2]);
  ui.time.advance(400);
  expect(content.scaleX).toBeLessThan(0.95);
  BtnBgEffectUtil.removeEffect(button);
  ui.time.advance(400);
  expect([button.children, content.scaleX, button.width]).toEqual([[content], 1, 90]);
});

test('the gift button has its own two lights', () => {
  const gift = Object.assign(button, { name: 'BuyGift', group: content, haveEff: false });
  content.addChild(new Group());
  BtnBgEffectUtil.addEffect(gift);
  BtnBgEffectUtil.addEffect(gift);
  expect([content.numChildren, BtnBgEffectUtil.getEffect(gift)?.EFF_NAME]).toEqual([3, 'Eff_BuyGiftBg']);
  BtnBgEffectUtil.removeEffect(gift);
  expect([content.numChildren, gift.haveEff, BtnBgEffectUtil.getEffect(gift)]).toEqual([1, false, null]);
});
