import { OfferRow } from '../OfferRow.ts';

export class RenewGiftListItem extends OfferRow {
  constructor() {
    super('RenewGiftListItemSkin');
  }
}
