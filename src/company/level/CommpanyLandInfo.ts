/*
 * Shows how many blocks of land the company holds, in total and map by map, mostly next to the
 * number it may hold. Everything is read from BlockData and RoleData when the panel is created and
 * again in onrefresh, and nothing is kept in between. The explanations are registered once, on
 * creation, and whichever is open is hidden when the panel ends.
 */
import { Config } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';

const HELD_OF_ALLOWED = 400903;
/**
 * The keys are the names of the panel's image fields, by which onCreate finds the part for each
 * text.
 */
const TIPS = { tipCompany: 400901, tipDistricts: 400902, tipTown: 400926, tipClan: 400928, tipIsland: 400930 };
/**
 * Each number is also the ending of two label names, such as lbl_area_2 and lbl_fouce_2, so
 * another map needs both labels on the panel.
 */
export const CITY_MAPS = [2, 3, 4, 5] as const;

const quotaText = ({ count, limit }: { count: number; limit: number }): string => text(HELD_OF_ALLOWED, count, limit);

/** How much land the company holds on each map, and how much it may hold. */
export class CommpanyLandInfo extends BasePanel {
  declare lbl_area: Label;
  declare lbl_area_2: Label;
  declare lbl_area_3: Label;
  declare lbl_area_4: Label;
  declare lbl_area_5: Label;
  declare lbl_fouce_2: Label;
  declare lbl_fouce_3: Label;
  declare lbl_fouce_4: Label;
  declare lbl_fouce_5: Label;
  /** The town's blocks bought with cash, and those bought with silver. */
  declare lbl_area1: Label;
  /**
   * Only the underscore sets it apart from lbl_area1: that one shows a count with its limit, this
   * one a bare count.
   */
  declare lbl_area_1: Label;
  declare lbl_area_50: Label;
  declare lbl_area_11: Label;
  declare tipCompany: Image;
  declare tipDistricts: Image;
  declare tipTown: Image;
  declare tipClan: Image;
  declare tipIsland: Image;

  constructor() {
    super();
    this.initApp('company/LanInfoSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { TipsManager } = lumo;
    this.onrefresh();
    for (const [part, tip] of Object.entries(TIPS))
      TipsManager.registerTips(this[part as keyof typeof TIPS], text(tip));
    this.atEnd(() => TipsManager.hideTips());
  }

  override onrefresh(): void {
    const { AppConfig, BlockData, RoleData } = lumo;
    this.lbl_area.text = quotaText(BlockData.companyQuota());
    for (const map of CITY_MAPS) {
      this[`lbl_area_${map}`].text = quotaText(BlockData.areaQuota(map));
      this[`lbl_fouce_${map}`].text = String(BlockData.GetFouceBuyNum(map));
    }
    // Until RoleDetail is there the count reads 0, and a missing setting gives a limit of 0.
    this.lbl_area1.text = quotaText({
      count: RoleData.RoleDetail?.dream_island_cash_buy_count ?? 0,
      limit: Number(Config.System.Dream_Cash_Buy_Land?.Value ?? 0),
    });
    this.lbl_area_1.text = String(RoleData.RoleDetail?.dream_island_silver_buy_count ?? 0);
    this.lbl_area_50.text = quotaText(BlockData.areaQuota(AppConfig.MAP_CITY_E));
    this.lbl_area_11.text = quotaText(BlockData.areaQuota(AppConfig.MAP_ISLAND));
  }
}
