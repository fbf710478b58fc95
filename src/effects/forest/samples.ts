import type { Samples } from '../../../tests/tour/sample.ts';
import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  EffectFertilizeTree: { open: () => lumo.EffectManager.startupEffect(IEffectType.FertilizeTree), moment: 400 },
  EffectWaterTree: { open: () => lumo.EffectManager.startupEffect(IEffectType.WaterTree), moment: 400 },
};
