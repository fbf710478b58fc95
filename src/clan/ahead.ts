// Clan and consortium: what others need of the classes that are still to come. See docs/ahead.md.
import { unbuilt } from '../core/unbuilt.ts';
import { lumo } from '../lumo.ts';

// ──

// ──

// ──

// ──

// ──

export const ConsortiumCommand = unbuilt.command({
  CHECK: 'consortium_check',
  GIVECASH: 'consortium_give_cash',
});

// ──

export const ConsortiumData = {
  ConsortiumName: '',
  ConsortiumId: 0,
  ConsortiumRid: 0,
  clear: unbuilt.ignore,
};

// ──

export const ConsortiumModule = {
  open_view: false,
  isJoinConsotium: (): boolean => Boolean(lumo.RoleData.ConsortiumId),
  GReqConsortiumInfoData: unbuilt.sayMissing,
  OpenConsortium: unbuilt.sayMissing,
  GReqConsortiumInvitationData: unbuilt.sayMissing,
  GReqConsortiumKickOutMember: unbuilt.sayMissing,
  GResConsortiumInfoData: unbuilt.ignore,
};
