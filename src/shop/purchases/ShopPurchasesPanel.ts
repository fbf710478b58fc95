/*
 * Lists the player's shops by how full their stock is, and asks for prices for the ticked ones.
 * The rows are copies made at each refresh, so `select_data_list` is rebuilt along with them, and
 * `tick` keeps it in step with `is_select` in between. A timer updates the purchase centres'
 * waiting times every second. When the prices arrive, they go with the ticked rows to the choosing
 * view.
 */
import type { Stop } from '../../core/chores.ts';
import { inColour, notify, rich } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { lumo } from '../../lumo.ts';
import { isWaiting } from '../../net/request.ts';
import { colours } from '../../ui/skins/look.ts';
import { calculateCost } from '../choose/supplies.ts';
import { TickList } from '../choose/TickList.ts';
import { PurchaseRatio, ShopListViewContentType } from '../model/enums.ts';
import type { ShopRecord } from '../model/records.ts';
import { isFull, type PurchaseRow } from './ShopPurchaseItem.ts';

const { SLVCT_PURCHASE } = ShopListViewContentType;
const TEXT = { chooseFirst: 599362, full: 599377 };
/** After a purchase the rows stay in their places for so long, to show what each has got. */
const SORT_DELAY = 500;

/** The shops by how empty they are, to be ticked for a purchase. */
export class ShopPurchasesPanel extends TickList<PurchaseRow> {
  /** A purchase was made since the last refresh. */
  static IsPurchase = false;

  /** In the order in which they were ticked. */
  select_data_list: PurchaseRow[] = [];
  /**
   * Stops the sorted refresh that is still to come after a purchase.
   */
  private cancelSorting: Stop | null = null;

  constructor() {
    super();
    this.initApp('shop/ShopPurchasesSkin');
  }

  /** How many shops have room for goods. */
  get purc_upper_limit(): number {
    return this.handle_data_list.filter((row) => !isFull(row)).length;
  }

  override onCreate(): void {
    super.onCreate();
    // The flag is static, so one left over from an earlier panel must be cleared here.
    ShopPurchasesPanel.IsPurchase = false;
    this.tap(this.btnNext, this.PurchaseBtnClick);
    this.hear(lumo.ShopCommand.refresh_purchase_panel, (what) => what === 'list' && this.showRows());
    this.every(1000, this.onPurTimer);
    this.RefreshShopList(true);
    // A shop the panel was opened for stays the only one ticked. Checking all would go through
    // `tick`, which forgets that shop.
    if (this.first_shop_id) this.scrolleToOnSelect();
    else this.CheckAllBtnClick(true);
    this.showGuideWithType(lumo.GuideUI.ShopPurchase);
  }

  override onrefresh(): void {
    const { IsPurchase } = ShopPurchasesPanel;
    // Cleared before the rest, so that the delayed second call finds it false, sorts the rows and
    // plans no further call.
    ShopPurchasesPanel.IsPurchase = false;
    // A newer refresh replaces the one still waiting, which would otherwise sort the rows too
    // early.
    this.cancelSorting?.();
    this.RefreshShopList(!IsPurchase);
    this.CheckAllBtnClick(true);
    if (IsPurchase) this.cancelSorting = this.after(SORT_DELAY, this.onrefresh);
  }

  override getGuideNode(): DisplayObject {
    return this.checkAll.isSelect() ? this.btnNext : this.checkAll;
  }

  // ── Rows ───────────────────────────────────────────────────────────────────────────────────────────────────────

  private RefreshShopList(sorts: boolean): void {
    const { ShopData } = lumo;
    // Unsorted, the present rows give the order, and a shop the model no longer has drops out
    // through the empty array.
    const shops = sorts
      ? ShopData.shops
      : this.handle_data_list.flatMap(({ building_id }) => ShopData.GetShopData(building_id) ?? []);
    const rows = shops.map((shop) => this.asRow(shop));
    const isOpened = ({ building_id }: PurchaseRow): number => Number(building_id === this.first_shop_id);
    // The opened shop goes ahead only among equally full ones: at 0.5 it still stands below a shop
    // at 0.2.
    if (sorts) rows.sort((a, b) => a.purchase_rate - b.purchase_rate || isOpened(b) - isOpened(a));
    this.handle_data_list = rows;
    // Must come after the rows are made, since `asRow` looks up the old selection. The selection
    // now holds the new copies, in the order of the rows.
    this.select_data_list = rows.filter(({ is_select }) => is_select);
    this.onPurTimer();
    this.RefreshSelectPanel();
  }

  private asRow(shop: ShopRecord): PurchaseRow {
    // A stock of 50 with a capacity of 200 gives 0.25.
    const purchase_rate = shop.inventory / lumo.ConfigBuildingShop.GetShopCapacityUpperLimit(shop.building_id);
    // A shop that has become full loses its tick at the refresh.
    const is_select = this.IsSelected(shop.building_id) && !isFull({ purchase_rate });
    return {
      ...shop,
      purchase_rate,
      is_select,
      purTime: 0,
      rise: this.riseOf(shop, SLVCT_PURCHASE, 'inventory'),
    };
  }

  private IsSelected(buildingId: number): boolean {
    // While an opened shop is set, it overrides the earlier selection.
    if (this.first_shop_id) return buildingId === this.first_shop_id;
    return this.select_data_list.some(({ building_id }) => building_id === buildingId);
  }

  private onPurTimer(): void {
    for (const row of this.handle_data_list) row.purTime = lumo.PurchaseData.purchaseShopLeft(row.building_type);
    this.showRows();
  }

  private showRows(): void {
    this.list.items = this.handle_data_list;
  }

  private scrolleToOnSelect(): void {
    const index = this.handle_data_list.findIndex(({ building_id }) => building_id === this.first_shop_id);
    // Neither -1, for a shop not found, nor 0, for one already on top, needs scrolling.
    if (index > 0) this.later(() => this.list.scrollToItem(index));
  }

  // ── Ticks ──────────────────────────────────────────────────────────────────────────────────────────────────────

  protected onListSelect(row: PurchaseRow): void {
    // Only ticking is refused for a full shop; a ticked row can still be unticked.
    if (!row.is_select && isFull(row)) return lumo.MessageTip.AddMessageError2Tag(TEXT.full);
    this.tick([row], !row.is_select);
  }

  /** Shops whose purchase centre is restricted are left to be ticked by hand. */
  protected CheckAllBtnClick(isChecked: boolean): void {
    // A type for which no purchase centre is found counts as open.
    const isOpen = (row: PurchaseRow): boolean => lumo.PurchaseData.GetShop(row.building_type)?.restrict !== 1;
    if (!isChecked && this.select_data_list.length >= this.purc_upper_limit) this.tick(this.select_data_list, false);
    else
      this.tick(
        this.handle_data_list.filter((row) => !row.is_select && !isFull(row) && isOpen(row)),
        true,
      );
    this.showGuideWithType(lumo.GuideUI.ShopPurchase);
  }

  private tick(rows: readonly PurchaseRow[], isTicked: boolean): void {
    this.first_shop_id = 0;
    for (const row of rows) row.is_select = isTicked;
    // Newly ticked rows go to the end and unticked ones fall out. Callers tick only rows that are
    // not ticked yet, so none gets in twice.
    this.select_data_list = [...this.select_data_list, ...rows].filter(({ is_select }) => is_select);
    this.showRows();
    this.RefreshSelectPanel();
  }

  private RefreshSelectPanel(): void {
    const count = this.select_data_list.length;
    // The total counts full shops, but the box below does not: with 10 shops, 3 of them full, 7
    // ticked reads as 7 of 10 and sets the box.
    this.lblSelected.text = rich('shopWork.soManyOf', inColour(count, colours.met), this.handle_data_list.length);
    this.checkAll.setSelect(count === this.purc_upper_limit);
  }

  private PurchaseBtnClick(): void {
    const { MessageTip, RedPoint, RedPointType, ShopCommand, ShopData } = lumo;
    const shops = this.select_data_list;
    // While a price request is under way, another press does nothing.
    if (!this.handle_data_list.length || isWaiting(lumo.ConfigProto.GReqShopPurchasePrice)) return;
    if (!shops.length) return MessageTip.AddMessageError2Tag(TEXT.chooseFirst);
    if (!calculateCost(shops, PurchaseRatio.PR_FOUR_QUARTER).cash) return MessageTip.AddMessageInfo2Tag(TEXT.full);
    RedPoint.putOut(RedPointType.Purchase);
    // `tick` replaces the selection array instead of changing it, so `shops` still lists the shops
    // that were asked about when the answer comes.
    ShopData.GReqShopPurchasePrice(shops.map(({ building_id }) => building_id)).for(this, ({ shopPurchasePrices }) => {
      // An answer that comes after the player has moved to another tab opens nothing.
      if (!this.isTabbedAway) notify(ShopCommand.SHOP_CHOOSE_VIEW, [SLVCT_PURCHASE, shops, shopPurchasePrices]);
    });
  }
}
