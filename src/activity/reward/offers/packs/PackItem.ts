/*
 * Base of the rows in a pack's list of prizes, which gives gold, cash and silver their special
 * icons.
 */
import { ActivityRewardType } from '../../../../core/shared/ActivityRewardType.ts';
import { MoneyTypeConfig } from '../../../../core/MoneyTypeConfig.ts';
import { OfferRow } from '../OfferRow.ts';
import type { PackPrize } from './packPrizes.ts';

/** One thing that a pack holds. Money comes in bundles. */
export abstract class PackItem extends OfferRow<PackPrize> {
  protected override dataChanged(): void {
    super.dataChanged();
    // Also ends for an empty row. For other types `itemId` is not compared with the money ids, as
    // the numbers could coincide.
    if (this.data?.type !== ActivityRewardType.Coin) return;
    if (this.data.itemId === MoneyTypeConfig.MTC_GOLD) this.m_itemIcon.setSpecialGold();
    if (this.data.itemId === MoneyTypeConfig.MTC_CASH) this.m_itemIcon.setSpecialCash();
    if (this.data.itemId === MoneyTypeConfig.MTC_SILVER) this.m_itemIcon.setSpecialSilver();
  }
}
