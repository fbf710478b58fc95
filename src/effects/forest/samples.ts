import type { Samples } from '../../../tests/tour/sample.ts';
import { openForest, plantGrove } from '../../activity/festival/forest/samples.ts';
import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { lumo } from '../../lumo.ts';

/** Over the tree that it falls on. */
const care = (type: IEffectType.FertilizeTree | IEffectType.WaterTree): Samples['EffectWaterTree'] => ({
  arrange: plantGrove,
  async open(game) {
    await openForest(game);
    lumo.EffectManager.startupEffect(type);
  },
  moment: 400,
});

export const samples: Samples = {
  EffectFertilizeTree: care(IEffectType.FertilizeTree),
  EffectWaterTree: care(IEffectType.WaterTree),
};
