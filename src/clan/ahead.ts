// Clan and consortium: what others need of the classes that are still to come. See docs/ahead.md.
import { unbuilt } from '../core/unbuilt.ts';

// ──

export const ClanCommand = unbuilt.command(
  {
    CheckImpeachmentView: 'CheckImpeachmentView',
    ClanInvestIntroView: 'ClanInvestIntroView',
    ClanWarehouseAllotItemView: 'ClanWarehouseAllotItemView',
    ClanWarehouseAllotView: 'ClanWarehouseAllotView',
    ImpeachmentView: 'ImpeachmentView',
    RoleClanInfoPanel: 'RoleClanInfoPanel',
  },
  {
    refresh_ClanArenalRecord: 'refresh_ClanArenalRecord',
    refresh_ClanCarDonationView: 'refresh_ClanCarDonationView',
  },
);

// ──

export const ClanData = {
  curr_activity: '',
};

// ──

export const ClanInfo = {
  MemberLevel: 0,
  RoleDonateLevel: 0,
  AddPositionFun: unbuilt.gives(0),
  ClanId: 0,
  ClanName: '',
  ClanLevel: 0,
  Position: 0,
  ImpeachmentState: 0,
  LastSilverNum: 0,
  IsOpenClanView: false,
  ClanRoles: { vicepresidents: 0, directors: 0 },
  ConfigClanDetail: { VicePresidentNumber: 0, DirectorNumber: 0 },
  getSkillLevel: unbuilt.gives(0),
};

// ──

export const ClanMudule = {
  INFO_TAG: 0,
  SKILL_SELECT: 1,
  show_info_view: false,
  Init_Data: null as unknown,
  CheckJoinClan: unbuilt.sayMissing,
  SendClanRoleManager: unbuilt.sayMissing,
  HandleClanCancelInvestment: unbuilt.sayMissing,
  SendClanInfo: unbuilt.ignore,
  SendClanUserList: unbuilt.ignore,
  DealReturnData: unbuilt.ignore,
  GetRoleClanInfoRes: unbuilt.ignore,
  GResClanDonation: unbuilt.ignore,
  GResClanSendMessageData: unbuilt.ignore,
};

// ──

export const ConsortiumCommand = unbuilt.command({
  GIVECASH: 'consortium_give_cash',
});

// ──

export const ConsortiumData = {
  ConsortiumId: 0,
  ConsortiumRid: 0,
  clear: unbuilt.ignore,
};

// ──

export const ConsortiumModule = {
  OpenConsortium: unbuilt.sayMissing,
  GReqConsortiumInvitationData: unbuilt.sayMissing,
  GReqConsortiumKickOutMember: unbuilt.sayMissing,
  GResConsortiumInfoData: unbuilt.ignore,
};
