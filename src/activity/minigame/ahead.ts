// Mini-games and competitions: what others need of the classes that are still to come. See docs/ahead.md.
import { unbuilt } from '../../core/unbuilt.ts';

// ──

// ──

// ──

// ──

// ──

// ──

export const ExpeditionItemType = {
  SuperBox: 1,
  LowBox: 3,
};

// ──

export const ExpeditionModel = {
  clear: unbuilt.ignore,
  ExpeditionData: null as unknown,
  GReqExplorationHandleEvent: unbuilt.ignore,
};

// ──

export const GVECommand = unbuilt.command({
  GVEMyTeam: 'GVEMyTeam',
  GVEList: 'GVEList',
});

// ──

export const GVEData = {
  IsShowGVERedpoint: unbuilt.gives(false),
};

// ──

export const GVEModule = {
  GReqGveApplyJoin: unbuilt.sayMissing,
  GReqGveJoinTeam: unbuilt.sayMissing,
  GReqGveRejectInvite: unbuilt.ignore,
  GReqGveKickTeamMember: unbuilt.sayMissing,
  GReqGveMyTeam: unbuilt.ignore,
  GResGveFirstView: unbuilt.ignore,
  GResGveMyTeam: unbuilt.ignore,
};

// ──

export const PokerData = {
  startTime: 0,
  endTime: 0,
  isOpen: unbuilt.gives(false),
  open_times: 0,
  change_times: 0,
};
