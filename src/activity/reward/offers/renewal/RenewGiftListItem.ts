import { OfferRow } from '../OfferRow.ts';

export class RenewGiftListItem extends OfferRow {
  constructor() {
    super('RenewGiftListItemSkin');
  }

  protected override dataChanged(): void {
    super.dataChanged();
    // The card is the picture's ground.
    this.m_itemIcon.setBgVisible(false);
  }
}
