import { ActivityRewardType } from '../../../../core/shared/ActivityRewardType.ts';
import { MoneyTypeConfig } from '../../../../core/MoneyTypeConfig.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { OfferRow } from '../OfferRow.ts';
import type { PackPrize } from './packPrizes.ts';

/** One thing that a pack holds. Money comes in bundles. */
export abstract class PackItem extends OfferRow<PackPrize> {
  declare lblCount: Label;

  protected override dataChanged(): void {
    super.dataChanged();
    this.lblCount.text = this.data?.amount ?? '';
    // The tile itself is the picture's ground.
    this.m_itemIcon.setBgVisible(false);
    if (this.data?.type !== ActivityRewardType.Coin) return;
    if (this.data.itemId === MoneyTypeConfig.MTC_GOLD) this.m_itemIcon.setSpecialGold();
    if (this.data.itemId === MoneyTypeConfig.MTC_CASH) this.m_itemIcon.setSpecialCash();
    if (this.data.itemId === MoneyTypeConfig.MTC_SILVER) this.m_itemIcon.setSpecialSilver();
  }
}
