import { lumo } from '../../lumo.ts';
import { colours } from '../../ui/skins/look.ts';
import { StaffUtil } from '../model/StaffUtil.ts';
import { StaffListItem, type StaffRow } from '../widgets/StaffListItem.ts';

/** A row of the moving pages: with his hobby, and the way to his shop on the map. */
export class StaffAdjustItem extends StaffListItem {
  constructor() {
    super('staffAdjust/StaffAdjustItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.Btn_Place, (event) => {
      event.stopPropagation();
      this.onGotoMap();
    });
  }

  protected override showEnd(staff: StaffRow & { suitsShop?: boolean }): void {
    this.showFigure('FStaff_Hobby_png', StaffUtil.hobbyName(staff.interest));
    this.showRemark(staff.suitsShop ? 'staff.suitsShop' : '', colours.met);
    this.Btn_Place.visible = staff.building_id > 0;
  }

  onGotoMap(): void {
    const shop = this.data && lumo.ShopData.GetShopData(this.data.building_id);
    if (shop) lumo.Utils.jumpArea(shop.map_type, shop.y, shop.x, shop.server_id);
  }
}
