/*
 * Offers one sample that starts the finished task effect with `open` false, at moment 600.
 */
import type { Samples } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  EffectTaskFinish: {
    moment: 600,
    open: () => lumo.EffectManager.startupEffect(lumo.IEffectType.TaskFinish, { open: false }),
  },
};
