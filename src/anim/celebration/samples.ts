/*
 * Maps the name of an effect to a function that shows it with sample text.
 */
import type { Samples } from '../../../tests/tour/sample.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  EffectCommonText: () => lumo.EffectManager.showCommonTextEffect(text(8010801)),
};
