import { lumo } from '../../../../lumo.ts';
import { StaffAdjustItem } from '../../../../staff/moving/StaffAdjustItem.ts';

/** The row of the moving pages, with the way to a shop of the competition. */
export class BcStaffAdjustItem extends StaffAdjustItem {
  override onGotoMap(): void {
    const shop = this.data && lumo.ActivityBcData.GetShopData(this.data.building_id);
    if (shop) lumo.Utils.jumpArea(shop.map_type, shop.y, shop.x, 0);
  }
}
