// Festivals, lotteries and limited-time events: what others need of the classes that are still to come. See docs/ahead.md.
import { unbuilt } from '../../core/unbuilt.ts';

// ──

// ──

// ──

// ──

// ──

// ──

// ──

// ──

// ──

type Packet = { word: string; is_reward: number | boolean };

export const RedPacketData = {
  startTime: 0,
  endTime: 0,
  chatRedPacketData: {} as Record<number, { item: Packet; click: boolean } | undefined>,
  curRedPacketData: null as Packet | null,
  GReqGetRedPackReward: unbuilt.sayMissing,
  redPacketList: unbuilt.none(),
  isOpen: unbuilt.gives(false),
  canGetRedPacket: unbuilt.gives(false),
  hasRedPacketReward: unbuilt.gives(false),
  initCountTimer: unbuilt.ignore,
  updateChatRedPacketState: unbuilt.ignore,
  clear: unbuilt.ignore,
};

// ──

export const RedWarsData = {
  redWarsConfigData: null as unknown,
  canAutoFund: true,
  clear: unbuilt.ignore,
  createRole: false,
  isOpen: unbuilt.gives(false),
};

// ──

export const TimelimitIndianaData = {
  isOpen: unbuilt.gives(false),
  getSnatchTreasureActivityInfo: unbuilt.ignore,
  clear: unbuilt.ignore,
};

// ──
