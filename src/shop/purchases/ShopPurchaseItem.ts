import { figure, text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { Meter } from '../../ui/pieces/Meter.tsx';
import { colours } from '../../ui/skins/look.ts';
import { type Ticked, TickRow } from '../choose/TickRow.ts';
import type { ShopRecord } from '../model/records.ts';
import { hasStaff } from '../status/deeds.ts';

export interface PurchaseRow extends ShopRecord, Ticked {
  /** How full the stock is, from 0 to 1. */
  purchase_rate: number;
  /** Seconds until its purchase centre sells to the player's clan again. */
  purTime: number;
}

const TEXT = { stock: 599342, soldOut: 599344, notTrading: 599345, price: 599346, full: 599348 };

export const isFull = ({ purchase_rate }: Pick<PurchaseRow, 'purchase_rate'>): boolean => purchase_rate >= 1;

/** A shop's stock, how long that will last, and what more of it costs. */
export class ShopPurchaseItem extends TickRow<PurchaseRow> {
  declare stock: Meter;
  declare lblState: Label;
  declare lblStock: Label;
  declare base_price: Label;
  declare price_change: Label;
  declare lblBarred: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('shop', 'ShopPurchaseItemSkin');
  }

  protected show(row: PurchaseRow): void {
    const { ConfigBuildingShop, ShopData, TimeUtil } = lumo;
    const capacity = ConfigBuildingShop.GetShopCapacityUpperLimit(row.building_id);
    const alarm = alarmOf(row);
    const [stock, most] = [row.inventory, capacity].map(figure);
    const lasts = TimeUtil.FormatTime2(ShopData.CalculateExpectedSellTime(row.building_id));
    this.showTicked(row, row);
    this.imgTick.visible = alarm !== TEXT.full;
    this.stock.progress = [row.inventory, capacity];
    this.lblStock.text = text(TEXT.stock, stock, most);
    this.lblState.text = alarm ? text(alarm) : text('shopWork.lasts', lasts);
    this.lblState.textColor = alarm ? colours.unmet : colours.heading;
    this.lblBarred.text = row.purTime > 0 ? text('shopWork.barred', lumo.Utils.formatTime(row.purTime)) : '';
    this.showPrice(row.building_id);
  }

  /** The usual price of a piece, and what the purchase centre makes of it. */
  private showPrice(buildingId: number): void {
    const { ShopData, Utils } = lumo;
    const usual = ShopData.getShopPriceExceptPower(buildingId);
    // To the cent: the two are reckoned in different ways, and may differ by a rounding error.
    const change = Math.round(100 * (ShopData.getShopBuyPrice(buildingId) - usual)) / 100;
    this.base_price.text = text(TEXT.price, Utils.ConvertNumberCommon(usual));
    this.price_change.visible = change !== 0;
    this.price_change.text = (change < 0 ? '-' : '+') + Utils.ConvertNumberCommon(Math.abs(change));
    this.price_change.textColor = change < 0 ? colours.met : colours.unmet;
  }
}

/** The text that stands in place of the time to sell out, if there is one. */
function alarmOf(row: PurchaseRow): number | null {
  if (row.inventory <= 0) return TEXT.soldOut;
  if (!hasStaff(row) || lumo.ShopData.isSealUp(row.building_id)) return TEXT.notTrading;
  return isFull(row) ? TEXT.full : null;
}
