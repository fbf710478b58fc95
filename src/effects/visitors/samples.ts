import type { Samples } from '../../../tests/tour/sample.ts';
import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { lumo } from '../../lumo.ts';

const call = (type: IEffectType) => () => lumo.EffectManager.startupEffect(type, { meet_time: 1 });

export const samples: Samples = {
  HallowmasGhost: call(IEffectType.HallowmasGhost),
  HallowmasWitch: call(IEffectType.HallowmasWitch),
  EffectGodOfWealth: call(IEffectType.GodOfWealth),
  Visitor: { noScreen: 'The base of those who leave when they are answered.' },
};
