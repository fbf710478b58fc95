/*
 * Starts the scene directly with fixed data; the sex of 2 brings up the caption for her hobby.
 */
import type { Samples } from '../../../tests/tour/sample.ts';
import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  EffectEmploySec: () => lumo.EffectManager.startupEffect(IEffectType.EmploySec, { index: 5, sex: 2, skill_id: 4 }),
};
