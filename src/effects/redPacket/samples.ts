import type { Samples } from '../../../tests/tour/sample.ts';
import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  EffectFBRedPacket: { open: () => lumo.EffectManager.startupEffect(IEffectType.FBRedPacket_Show), moment: 600 },
  EffectRichRedPacket: { open: () => lumo.EffectManager.startupEffect(IEffectType.RichRedPacketShow), moment: 2400 },
  EffectLoginRedPack: { open: () => lumo.EffectManager.startupEffect(IEffectType.LoginRedPack), moment: 2600 },
};
