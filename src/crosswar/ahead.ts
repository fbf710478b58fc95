// Cross-server wars: what others need of the classes that are still to come. See docs/ahead.md.
import { unbuilt } from '../core/unbuilt.ts';

// ──

// ──

// ──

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
