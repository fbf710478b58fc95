import type {
  BanquetBlessing,
  BanquetBroadcast,
  BanquetFortune,
  BanquetRedPacket,
  BanquetWelfare,
} from '../../data/schema/messages.d.ts';
import { lumo } from '../lumo.ts';
import { BanquetBroadcastType, FBWelfareType } from './banquetTypes.ts';

export type WelfareEntry = { create_time: number } & (
  | { type: FBWelfareType.RedPack; info: BanquetRedPacket; is_reward: boolean }
  | { type: FBWelfareType.Blessing; info: BanquetBlessing; is_reward: boolean }
  | { type: FBWelfareType.Fortune; info: BanquetFortune; expired_time: number }
);

export const isCollected = (entry: WelfareEntry): boolean => 'is_reward' in entry && entry.is_reward;

/** Each kind counts its own. */
export function idOf({ type, info }: WelfareEntry): string {
  if (type === FBWelfareType.RedPack) return `${type}_${info.red_packet_id}`;
  return `${type}_${type === FBWelfareType.Blessing ? info.blessing_packet_id : info.fortune_id}`;
}

/** Blessings that the player sent himself are none of his gifts. */
export function readWelfare({ redPackets, blessingPackets, fortune }: BanquetWelfare): WelfareEntry[] {
  const lasts = Number(lumo.Config.SystemStr.Party_Mystical_End_Time?.Value);
  return [
    ...redPackets.map((info): WelfareEntry => {
      return { type: FBWelfareType.RedPack, info, create_time: info.create_time, is_reward: info.is_reward };
    }),
    ...blessingPackets
      .filter(({ rid }) => rid !== lumo.RoleData.RoleID)
      .map((info): WelfareEntry => {
        return { type: FBWelfareType.Blessing, info, create_time: info.create_time, is_reward: info.is_reward };
      }),
    ...fortune.map((info): WelfareEntry => {
      const { create_time } = info;
      return { type: FBWelfareType.Fortune, info, create_time, expired_time: create_time + lasts };
    }),
  ];
}

// ── Broadcasts ─────────────────────────────────────────────────────────────────────────────────────────────────────

/** Broadcasts have no ids. */
export const keyOf = ({ create_time, type, value, remark }: BanquetBroadcast): string =>
  [create_time, type, value, remark].join('_');

/** The second digit from the left. */
export const kindOf = ({ type }: BanquetBroadcast): BanquetBroadcastType => Number(String(type)[1]);

/** Who did it, what with, and what came of it. Only a name can hold further underscores. */
export function partsOf({ value }: BanquetBroadcast): [who: string, what: string, gain: string] {
  const parts = (value ?? '').split('_');
  const [what = '', gain = ''] = parts.length > 2 ? parts.splice(-2) : parts.splice(1);
  return [parts.join('_'), what, gain];
}

/** A red packet's id, and the words that came with it: they may hold anything. */
export function packetOf({ remark }: BanquetBroadcast): [id: number, words: string] {
  const [id, ...words] = (remark ?? '').split('_');
  return [Number(id), words.join('_')];
}
