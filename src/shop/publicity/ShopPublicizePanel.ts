/*
 * Lists the shops that can be publicized and keeps which of them are ticked. Each refresh builds
 * new rows in `initData` and ticks them again from `first_shop_id` or `publicize_data_list`, so
 * the choice outlives the rows. Later changes of ticks go through `UpdateSelectPanel`, which keeps
 * the rows, the map, the counter and the check-all box in step. The next button hands the ticked
 * rows to the choosing view.
 */
import { RoleDot } from '../../core/RoleDot.ts';
import { Config } from '../../core/tables/Config.ts';
import { dictionary } from '../../core/tables/KeyedTable.ts';
import { notify, rich, text } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { TickList } from '../choose/TickList.ts';
import { ShopListViewContentType } from '../model/enums.ts';
import type { ShopRecord } from '../model/records.ts';
import { buildingSetting } from '../model/ShopFigures.ts';
import { isFamous } from '../status/deeds.ts';
import type { PublicityRow } from './ShopPublicizeItem.ts';

const { SLVCT_PUBLICIZE } = ShopListViewContentType;
const TEXT = { chosen: 599305, allFamous: 599317, chooseFirst: 599322, atLimit: 599340, usesLeft: 290297 };

/** The shops that can still gain fame, the least known first, to be ticked for a campaign. */
export class ShopPublicizePanel extends TickList<PublicityRow> {
  declare lblUses: Label;

  /** Ticked or unticked again, by building id. While it is empty, the tab ticks for the player. */
  publicize_data_list = new Map<number, boolean>();

  constructor(buildingId?: unknown) {
    super(buildingId);
    // The argument can be of another type, and only a number is taken as a building id.
    if (typeof buildingId === 'number') this.first_shop_id = buildingId;
    this.initApp('shop/ShopPublicizeSkin');
  }

  /**
   * Read from the rows each time, so there is no second list of ticked rows to keep up to date.
   */
  private get ticked(): PublicityRow[] {
    return this.handle_data_list.filter(({ is_select }) => is_select);
  }

  get select_num(): number {
    return this.ticked.length;
  }

  get publ_upper_limit(): number {
    // With a setting of 5 and 3 rows the limit is 3, so a short list can still count as fully
    // ticked.
    return Math.min(buildingSetting('Shop_Publicize_Limit'), this.handle_data_list.length);
  }

  override onCreate(): void {
    super.onCreate();
    this.tap(this.btnNext, this.CashCoinPubBtnClick);
    // These two are kept in ShopData, not in the panel, and would otherwise outlast it.
    this.atEnd(() => {
      lumo.ShopData.clearSelectIndex();
      lumo.ShopData.shop_usedDatas = dictionary();
    });
    this.onrefresh();
  }

  override onrefresh(): void {
    this.initData();
    this.ShowPanelView();
    this.showGuideWithType(lumo.GuideUI.ShopPublicize);
  }

  /** Who came to let a shop rise is done when it is known enough. */
  override getGuideNode(): DisplayObject | null {
    const { ShopData, TaskGuidanceUtil, TaskKey, UpManager } = lumo;
    const isWanted = this.ticked.some(({ shop_data }) => ShopData.IsCanUpgrade(shop_data));
    return isWanted || TaskGuidanceUtil.isInGuide(TaskKey.publicize) ? this.btnNext : UpManager.getCloseBtn();
  }

  private initData(): void {
    const { first_shop_id: opened, publicize_data_list: known } = this;
    const isOpened = ({ building_id }: ShopRecord): number => Number(building_id === opened);
    // Shops with a popularity of 0 are left out too. `filter` makes a new array, so the sort below
    // does not reorder the model's list.
    const shops = lumo.ShopData.shops.filter((shop) => shop.popularity && !isFamous(shop));
    // The opened shop comes first, then low popularity, then low level: popularities 50, 20, 20
    // with levels 1, 3, 2 give 20 at level 2, 20 at level 3, then 50.
    shops.sort((a, b) => isOpened(b) - isOpened(a) || a.popularity - b.popularity || a.level - b.level);
    this.handle_data_list = shops.map((shop) => this.asRow(shop));
    // Read after the rows are set, because the limit counts them.
    const limit = this.publ_upper_limit;
    // An opened shop is ticked alone. Otherwise the remembered ticks count, and with none
    // remembered the first rows up to the limit. A map holding only `false` is not empty, so a
    // player who unticked each row by hand finds them unticked after a refresh.
    const isWanted = ({ shop_data }: PublicityRow, place: number) => {
      if (opened) return isOpened(shop_data);
      return known.size ? known.get(shop_data.building_id) : place < limit;
    };
    this.UpdateSelectPanel(this.handle_data_list.filter(isWanted), true);
  }

  private asRow(shop_data: ShopRecord): PublicityRow {
    const { map_type, server_id, x, y } = shop_data;
    const rise = this.riseOf(shop_data, SLVCT_PUBLICIZE, 'popularity');
    return { shop_data, map_type, server_id, x, y, rise, is_select: false };
  }

  /** The day's uses are not told while the department has a long cooldown before it. */
  private ShowPanelView(): void {
    const { DepartmentData } = lumo;
    const cooldown = DepartmentData.GetDepartmentCDTime(DepartmentData.DT_RELATIONS);
    // If the setting is missing, the comparison is with NaN and fails, so the uses are shown.
    if (cooldown > Number(Config.CompanySystem.Pr_Buffer_Cd?.Value)) return;
    this.lblUses.text = text(TEXT.usesLeft) + DepartmentData.getRemainPublicizeCount().join('/');
  }

  protected onListSelect(row: PublicityRow): void {
    // From the first tap on, the map decides at a refresh and no longer the opened shop.
    this.first_shop_id = 0;
    if (row.is_select || this.select_num < this.publ_upper_limit) this.UpdateSelectPanel([row], !row.is_select);
    else lumo.MessageTip.AddMessageError2Tag(TEXT.atLimit);
  }

  protected CheckAllBtnClick(isChecked: boolean): void {
    // With a limit of 5 and 3 ticked, room is 2, and the first two unticked rows are added.
    const room = this.publ_upper_limit - this.select_num;
    this.first_shop_id = 0;
    if (!isChecked && room <= 0) {
      this.UpdateSelectPanel(this.ticked, false);
      // Must follow the call above, which writes a `false` for each row. Once the map is empty,
      // the next refresh ticks for the player again.
      this.publicize_data_list.clear();
    } else {
      this.UpdateSelectPanel(this.handle_data_list.filter(({ is_select }) => !is_select).slice(0, room), true);
    }
  }

  private UpdateSelectPanel(rows: readonly PublicityRow[], isTicked: boolean): void {
    for (const row of rows) {
      row.is_select = isTicked;
      this.publicize_data_list.set(row.shop_data.building_id, isTicked);
    }
    this.list.items = this.handle_data_list;
    this.lblSelected.text = rich(TEXT.chosen, this.select_num, this.publ_upper_limit);
    this.checkAll.setSelect(this.select_num === this.publ_upper_limit);
  }

  private CashCoinPubBtnClick(): void {
    const { DotUtils, MessageTip, ShopCommand } = lumo;
    // The rows hold the model's own records, so a shop may have become famous since the list was
    // built.
    const rows = this.ticked.filter(({ shop_data }) => !isFamous(shop_data));
    DotUtils.sendTPPublicDot(RoleDot.D_BTN_PUBLIC_M);
    if (rows.length) notify(ShopCommand.SHOP_CHOOSE_VIEW, [SLVCT_PUBLICIZE, rows]);
    else MessageTip.AddMessageError2Tag(this.select_num ? TEXT.allFamous : TEXT.chooseFirst);
  }
}
