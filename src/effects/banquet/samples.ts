/*
 * Offers two samples of the banquet fireworks, types 1 and 3, each started through the effect
 * manager when its `open` is called.
 */
import type { Samples } from '../../../tests/tour/sample.ts';
import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { lumo } from '../../lumo.ts';

const light = (type: number) => ({
  open: () => lumo.EffectManager.startupEffect(IEffectType.FamousBanquetFireworks, type),
  moment: 1300,
});

export const samples: Samples = {
  EffectFamousBanquetFireworks: light(1),
  'EffectFamousBanquetFireworks.large': light(3),
};
