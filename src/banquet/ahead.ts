// The famous banquet: what others need of the classes that are still to come. See docs/ahead.md.
import { unbuilt } from '../core/unbuilt.ts';

// ──

export const FamousBanquetCommand = unbuilt.command(
  { FamousBanquetInviteView: 'FamousBanquetInviteView' },
  {
    FamousBanquetMain_Refresh: 'FamousBanquetMain_Refresh',
    FamousBanquetPointPush: 'FamousBanquetPointPush',
  },
);

// ──

export const FamousBanquetData = {
  banquet: null as { atmosphere: number; member_num: number } | null,
  atmosphere: 0,
  FamousBanquetRedPoint: unbuilt.gives(false),
  GReqBanquetList: unbuilt.sayMissing,
  paraseBroadcastsPush: unbuilt.ignore,
  paraseRedPacketTimesPush: unbuilt.ignore,
  paraseWelfarePush: unbuilt.ignore,
};
