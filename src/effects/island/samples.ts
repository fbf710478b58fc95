import type { Samples } from '../../../tests/tour/sample.ts';
import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { lumo } from '../../lumo.ts';

const rise = (step: 'level' | 'star') => ({
  open: () => lumo.EffectManager.startupEffect(IEffectType.IslandSecretaryUpgrade, step),
  moment: 600,
});

export const samples: Samples = {
  EffectIslandEmploySecretary: () => lumo.EffectManager.startupEffect(IEffectType.IslandSecretaryEmploy, 4),
  EffectIslandSecretaryUpgrade: rise('level'),
  'EffectIslandSecretaryUpgrade.star': rise('star'),
};
