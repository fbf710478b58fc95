/*
 * Writes a shop's daily takings, cost of goods, salaries and upkeep into four labels. Each refresh
 * reads everything anew for the shop that is current at that moment, so the panel keeps no figures
 * of its own.
 */
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { followStatus } from '../upgrade/posts.ts';

/** A shop's day in figures: what it sells for, and what that costs. */
export class ShopProfitRatePanel extends BasePanel {
  declare shop_income: Label;
  declare shop_cost: Label;
  declare staff_salary: Label;
  declare shop_maintain: Label;

  constructor() {
    super();
    this.initApp('shop/ShopProfitRateSkin');
  }

  override onCreate(): void {
    super.onCreate();
    followStatus(this);
    this.onrefresh();
  }

  override onrefresh(): void {
    const shops = lumo.ShopData;
    const id = shops.curr_building_id;
    const sold = shops.getDaySale(id);
    const show = (label: Label, amount: number): void => {
      label.text = lumo.Utils.ConvertNumberCommon(amount);
    };
    // Takings and cost of goods use the same number sold: 50 sold at 12 each make 600. Without a
    // record of the shop, type 0 is looked up.
    show(this.shop_income, shops.getSellPrice(shops.GetShopData(id)?.building_type ?? 0) * sold);
    show(this.shop_cost, shops.getShopBuyPrice(id) * sold);
    show(this.staff_salary, Math.floor(shops.getStaffSalarys(id)));
    show(this.shop_maintain, shops.getUpkeepCost(id));
  }
}
