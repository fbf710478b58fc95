import { expect, test } from 'vitest';
import { UiStage } from '../../../tests/support/uiStage.ts';
import { standIn } from '../../../tests/support/standIn.ts';
import { lumo } from '../../lumo.ts';
import type { EffectCommonText } from './EffectCommonText.ts';
import { EffectManager } from './EffectManager.ts';
import { ImageEffect } from '../sprites/ImageEffect.ts';

test('texts are celebrated one after the other, each to its end, whatever is tapped', () => {
  const ui = new UiStage();
  const heard: number[] = [];
  standIn({ Sound: { play: () => {}, loadSound: () => void heard.push(Math.round(ui.time.now() / 100)) } });
  const layer = lumo.ApplicationMediator.app().effectLevel;
  const shown = () =>
    layer.children.filter((effect) => effect.visible).map((effect) => (effect as EffectCommonText).successText.text);

  EffectManager.showCommonTextEffect('first');
  EffectManager.showCommonTextEffect('second');
  ui.time.advance(600);
  ui.tapAt(375, 600);
  ui.time.advance(1900);
  expect(shown()).toEqual(['first']);
  ui.time.advance(200);
  expect(shown()).toEqual(['second']);
  ui.time.advance(2800);
  expect(layer.numChildren).toBe(0);
  expect(heard).toEqual([5, 33]);
  expect(ImageEffect.m_pEffCounte.size).toBe(0);
});
