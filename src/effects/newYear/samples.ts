/*
 * Tells how to open the New Year scene as a sample, with a moment of 2700, just after the
 * greeting's fade ends at 2500.
 */
import type { Samples } from '../../../tests/tour/sample.ts';
import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  EffNewYearCountDown: {
    open: () => lumo.EffectManager.startupEffect(IEffectType.NewYearCountDown),
    moment: 2700,
    allow: { once: { gift_group: 'The scene closes, whatever the server says.' } },
  },
};
