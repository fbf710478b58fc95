import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { StaffModel } from '../model/StaffModel.ts';
import type { AdjustWish } from '../StaffCommand.ts';
import type { StaffRow } from '../widgets/StaffTicks.ts';
import { StaffTickList } from '../widgets/StaffTickList.ts';
import { StaffAdjustItem } from './StaffAdjustItem.ts';
import type { StaffShopStrip, StripShop } from './StaffShopStrip.ts';

/** What moving in and moving out share: a strip of shops above the list. Heirs may replace rows, records and request. */
export abstract class StaffMoveView extends StaffTickList<AdjustWish | undefined> {
  declare m_pShops: StaffShopStrip;
  /** Says why the list is empty. */
  declare Lbl_ErrorStaffTips: Label;

  /** The shop that it was opened for, until the player picks another. */
  protected returnTo: number | undefined;
  private granted: AdjustWish | undefined | false = false;

  /** Whether a shop has a place in the strip. */
  protected abstract offers(shop: StripShop): boolean;

  protected get rowClass(): new () => StaffAdjustItem {
    return StaffAdjustItem;
  }

  protected get shop(): StripShop | undefined {
    return this.m_pShops.chosen;
  }

  protected get ownShopId(): number | undefined {
    return this.viewData?.building_id;
  }

  override onCreate(): void {
    this.m_pShops.onPick = ({ building_id, building_type }) => {
      this.returnTo = undefined;
      lumo.StaffData.currShopData = { building_id, building_type };
      this.ticks.clear();
      this.onrefresh();
    };
    super.onCreate();
  }

  override onrefresh(): void {
    const isNewWish = this.viewData !== this.granted;
    this.granted = this.viewData;
    if (isNewWish) this.returnTo = this.viewData?.building_id;
    const own = this.ownShopId;
    const isOwn = ({ building_id }: StripShop): boolean => building_id === own;
    const all: StripShop[] = Object.values(lumo.ShopData.ShopDataList);
    // Only where a keeper is named does the head count not matter.
    for (const shop of all) shop.isHideNum = false;
    const shops = (this.viewData?.isShop ? all.filter(isOwn) : all).filter((shop) => this.offers(shop));
    // The order follows the wish alone, so that no tile moves under the finger.
    const isFirst = ({ building_id }: StripShop): number => Number(building_id === this.viewData?.building_id);
    shops.sort((a, b) => isFirst(b) - isFirst(a));
    this.m_pShops.setShops(shops, isNewWish ? own : undefined);
    super.onrefresh();
  }

  /** His hobby is the one that the chosen shop's customers share. */
  protected suitsShop({ interest }: StaffModel): boolean {
    const type = this.shop && lumo.Config.BuildingShop[this.shop.building_type];
    return Boolean(type) && Number(type?.NeedInterest) === interest;
  }

  protected override rowOf(staff: StaffModel): StaffRow {
    return Object.assign(super.rowOf(staff), { suitsShop: this.suitsShop(staff) });
  }
}
