/*
 * Fills what rows about a shop have in common. A subclass calls `showShop` when it shows its item;
 * that sets house, seal and name, then leaves the line about the place to `showPlace`.
 */
import { text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { PlaceRow } from '../../land/block/PlaceRow.ts';
import type { Place } from '../../land/block/places.ts';
import { lumo } from '../../lumo.ts';
import type { ShopRecord } from '../model/records.ts';

/** A row about one of the player's shops: its house, its name, and the way to it on the map. */
export abstract class ShopRow<Item extends Place> extends PlaceRow<Item> {
  declare imgIcon: Image;
  declare imgSealed: Image;
  declare lblName: Label;
  private hasJumped = false;

  protected showShop(shop: ShopRecord, placeWording?: number): void {
    this.imgIcon.source = lumo.IconHelper.getBuildingIcon(shop.building_type);
    this.imgSealed.visible = lumo.ShopData.isSealUp(shop.building_id);
    // An empty name falls back to one made up by `getShopNameWithSize`, which a subclass may
    // override.
    this.lblName.text = text('shopWork.nameLine', shop.level, shop.name || this.getShopNameWithSize(shop));
    this.showPlace(shop, placeWording);
  }

  protected getShopNameWithSize(shop: ShopRecord): string {
    return lumo.ShopData.GetShopNameWithSize(shop.building_id, shop);
  }

  protected override onLocationClick(): void {
    if (this.hasJumped) return;
    // Set before the jump and not reset here, so further taps on the link do nothing.
    this.hasJumped = true;
    super.onLocationClick();
  }
}
