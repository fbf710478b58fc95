/*
 * Starts the three red packet effects for the tour; only the rich packet is given data, and the
 * other two start from their type alone.
 */
import type { Samples } from '../../../tests/tour/sample.ts';
import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import type { OpenedPacket } from '../../activity/festival/packets/RedPacketData.ts';
import { lumo } from '../../lumo.ts';

/**
 * The effect keeps this record whole: on closing it reads the packet's word and passes the record
 * on to the result view.
 */
const opened: OpenedPacket = {
  packet: {
    type: 1,
    send_time: 0,
    is_over: false,
    is_reward: true,
    reward_type: 2,
    reward_total: 100,
    reward_limit: 10,
    word: '',
  },
  shares: { logs: [], total_num: 0, total_value: 0 },
};

export const samples: Samples = {
  EffectFBRedPacket: { open: () => lumo.EffectManager.startupEffect(IEffectType.FBRedPacket_Show), moment: 600 },
  EffectRichRedPacket: {
    open: () => lumo.EffectManager.startupEffect(IEffectType.RichRedPacketShow, opened),
    moment: 2900,
  },
  EffectLoginRedPack: { open: () => lumo.EffectManager.startupEffect(IEffectType.LoginRedPack), moment: 2600 },
};
