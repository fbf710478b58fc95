// Clan contests and the purchase centre: what others need of the classes that are still to come. See docs/ahead.md.
import { unbuilt } from '../core/unbuilt.ts';

// ──

export const ClanUtil = {
  showTeamCheck: unbuilt.ignore,
};

// ──

export const PurchaseCommand = unbuilt.command({
  PurchaseCenterView: 'PurchaseCenterView',
});

// ──

export const PurchaseData = {
  getAllPowerDecrease: unbuilt.gives(0),
  getPowerDiffrence: unbuilt.gives(0),
  updatePurchaseDiff: unbuilt.ignore,
  updatePurchaseLimit: unbuilt.ignore,
};

// ──

export const PurchaseModule = {
  ResPurchaseScan: unbuilt.ignore,
};
