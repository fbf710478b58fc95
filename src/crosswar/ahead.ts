// Cross-server wars: what others need of the classes that are still to come. See docs/ahead.md.
import { unbuilt } from '../core/unbuilt.ts';
import { note } from '../core/words.ts';

// ──

export const CrossWarCommand = unbuilt.command(
  { CROSSWAR_TEAM: 'CROSSWAR_TEAM' },
  {
    RECORD_REFRESH: note<readonly unknown[]>('RECORD_REFRESH'),
  },
);

// ──

export const CrossWarData = {
  isShowRedPoint: false,
  // The real one says why not, and the invitation keeps.
  isCanJoinTeam(): boolean {
    unbuilt.sayMissing();
    return false;
  },
  isLeader: unbuilt.gives(false),
  showApplyRedPoint: unbuilt.ignore,
  clear: unbuilt.ignore,
};

// ──

export const CrossWarModule = {
  changeLeader: unbuilt.sayMissing,
  joinTeam: unbuilt.sayMissing,
  invite: unbuilt.sayMissing,
  kickMember: unbuilt.sayMissing,
  reqCSWTeamMemberBattleDetail: unbuilt.sayMissing,
  GReqCSWStageInfo: unbuilt.ignore,
  getTeamInfo: unbuilt.ignore,
  reqRecord: unbuilt.ignore,
  resUpdateInfo: unbuilt.ignore,
  updateTeamInfo: unbuilt.ignore,
};

// ──

export const PCWData = {
  getCoinIconSrc: unbuilt.gives('FPersonalCW_Gold_png'),
  startPlayCoin: unbuilt.ignore,
  clear: unbuilt.ignore,
};

// ──

export const PCWModel = {
  isReqApply: false,
  GReqIndividualOpenShop: unbuilt.sayMissing,
  GReqIndividualCombatKnockoutRecall: unbuilt.sayMissing,
  GReqIndividualCombatMain: unbuilt.ignore,
  GResIndividualCoin: unbuilt.ignore,
  GResIndividualCombatGroupPoint: unbuilt.ignore,
  GResIndividualCombatKnockout: unbuilt.ignore,
  GResIndividualCombatMain: unbuilt.ignore,
  GResIndividualCombatSeniorPoint: unbuilt.ignore,
  GResIndividualCombatShow: unbuilt.ignore,
  GResIndividualCombatSignUp: unbuilt.ignore,
  GResIndividualRank: unbuilt.ignore,
  GResKonckoutInfo: unbuilt.ignore,
  getOpenInfo: unbuilt.ignore,
};
