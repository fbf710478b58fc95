// Clan contests and the purchase centre: what others need of the classes that are still to come. See docs/ahead.md.
import { unbuilt } from '../core/unbuilt.ts';

// ──

// ──

export const PurchaseCommand = unbuilt.command(
  {
    PurchaseCenterView: 'PurchaseCenterView',
  },
  {
    refresh_PurchaseCenterView: 'refresh_PurchaseCenterView',
    refresh_PurchaseCenterCateView: 'refresh_PurchaseCenterCateView',
    refresh_PurchaseCenterClothView: 'refresh_PurchaseCenterClothView',
    refresh_PurchaseCenterEntertainmentView: 'refresh_PurchaseCenterEntertainmentView',
    refresh_PurchaseIndustryNewsView: 'refresh_PurchaseIndustryNewsView',
    refresh_PurchaseShopView: 'refresh_PurchaseShopView',
  },
);

// ──

// ──
