import { known, text } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { Ease, Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import type { LocationTip } from '../../ui/icons/LocationTip.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { Meter } from '../../ui/pieces/Meter.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { BuildingType } from '../../ui/sharedEnums.ts';
import { colours } from '../../ui/skins/look.ts';
import type { OtherShop, ShopRecord } from '../model/records.ts';
import { buildingSetting } from '../model/ShopFigures.ts';
import { isFamous } from './deeds.ts';

type Shown = ShopRecord | OtherShop;

const TEXT = { level: 740452, owner: 'shop.owner', staff: 508715, popularity: 508705 };
const HOT_STATES = { 1: 'FShop_hot_png', 0: null, [-1]: 'FShop_cold_png' };
/** In a house's picture: half the depth of one cell of ground, and one step of the size table. */
const [HALF_CELL, STEP] = [4.95, 0.408];
/** What stands above the walls, with what is sold on the roof; a larger house has another storey there. */
const [ROOF, HIGH_ROOF] = [74, 108];

export const isOwn = (shop: Shown): shop is ShopRecord => !('running' in shop);

const percent = (thousandths: number): string => `${Math.floor(thousandths / 10)}%`;
const size = (scale: number) => ({ scaleX: scale, scaleY: scale });

function write(label: Label, words: string, isWarning = false): void {
  label.text = words;
  label.textColor = isWarning ? colours.unmet : colours.text;
}

/** The figures of the status screen. */
export abstract class ShopBoard extends BasePanel {
  declare uIconImg: Image;
  declare m_lblShopName: Label;
  declare m_gpCompany: Group;
  declare m_lblCompany: Label;
  declare m_pLocationTip: LocationTip;
  /** Satisfaction, popularity, staff and stock. */
  declare uTopLbl2: Label;
  declare uTopLbl3: Label;
  declare uTopLbl4: Label;
  declare uTopLbl5: Label;
  declare uPopPlusBtn: Group;
  declare uStaffPlusBtn: Group;
  declare uCapacityPlusBtn: Group;
  declare uExpIncome: Label;
  declare uStateImg: Image;
  declare m_gpNetMargin: Group;
  declare m_lblNetMargin: Label;
  declare uAdditionLbl: Label;
  declare uAdditionPro: Meter;
  declare uWillingLbl: Label;
  declare uWillingPro: Meter;
  declare uCompetLbl: Label;
  declare uCompetPro: Meter;
  declare uPopuLbl: Label;
  declare uPopuPro: Meter;

  /** The tips, and what calls them up. */
  declare m_pTopGroup: Group;
  declare m_pTopTipGroup: Group;
  declare m_pHelpTip: Group;
  declare TitleLabel: Label;
  declare ContentLabel: Rich;
  declare m_gpBotTip: Group;
  declare m_lblBotTip: Label;
  declare ScaleEffectBtn: Group;
  declare ShopkeeperSkillBtn: Group;
  declare StaffHobbyBtn: Group;
  declare ShopEnvirBtn: Group;
  declare ShopLevelBtn: Group;
  declare ClanLevelBtn: Group;
  declare m_imgAdd: Image;
  declare m_imgWil: Image;
  declare m_imgCom: Image;
  declare m_imgPop: Image;

  /** As shown last; -1 before that. */
  cacheExpIncome = -1;
  cachePopulation = -1;
  /** Which plus buttons call for a tap. */
  pop_anim = false;
  staff_anim = false;
  capa_anim = false;

  protected showShop(shop: Shown): void {
    this.showName(shop);
    this.showStaff(shop);
    this.showStock(shop);
    this.showSatisfaction(shop);
    this.showPopularity(shop);
    this.showIncome(shop);
    this.showAddition(shop);
    this.showWillingness(shop);
    this.showCompetition(shop);
    this.showPopulation(shop);
    if (!isOwn(shop)) return;
    this.showMargin(shop);
    this.pulse(this.uPopPlusBtn, this.pop_anim);
    this.pulse(this.uStaffPlusBtn, this.staff_anim);
    this.pulse(this.uCapacityPlusBtn, this.capa_anim);
  }

  /** The house stands where its placeholder does; a tall one is drawn smaller, so that its roof stays in the scene. */
  protected showPicture(shop: Shown): void {
    const { SizeWidth, BottomOffset, MidOffset, LevelPerFloor } = lumo.ConfigBuildingShop.premisesOf(shop).size;
    const place = this.uIconImg;
    const halfGround = SizeWidth * HALF_CELL;
    const walls = (BottomOffset + MidOffset * Math.floor(shop.level / LevelPerFloor)) * STEP;
    const height = halfGround + walls + (shop.scale_size > 1 ? HIGH_ROOF : ROOF);
    const scale = Math.min((2.2 * 7) / SizeWidth, place.height / height);
    const house = new lumo.CreateBuildings();
    house.IsPixelHitTest = true;
    house.create(BuildingType.Shop, shop.building_type, shop.scale_size, shop.level);
    Object.assign(house, size(scale));
    house.x = place.x + place.width / 2;
    house.y = place.y + place.height - halfGround * scale;
    place.parent?.addChildAt(house, place.parent.getChildIndex(place));
    place.visible = false;
    this.atEnd(() => house.destroy());
  }

  protected pulse(button: DisplayObject, isOn: boolean): void {
    Tween.removeTweens(button);
    Object.assign(button, { restScale: 1, ...size(1) });
    if (!isOn) return;
    Tween.get(button, { loop: true })
      .wait(3000)
      .to(size(1.3), 150)
      .to(size(1), 150)
      .to(size(1.3), 150)
      .to(size(1), 150);
  }

  // ── Beside the house ───────────────────────────────────────────────────────────────────────────────────────────

  private showName(shop: Shown): void {
    const { map_type, x, y, server_id } = shop;
    const name = lumo.ShopData.GetShopNameWithSize(shop.building_id, shop);
    this.m_lblShopName.text = `${name} ${text(TEXT.level, shop.level)}`;
    this.m_pLocationTip.visible = true;
    if (isOwn(shop)) return this.m_pLocationTip.setTip(map_type, x, y, server_id);
    this.m_lblCompany.text = known`${text(TEXT.owner)}${shop.nick}`;
    this.m_pLocationTip.setTip(map_type, x, y, server_id, shop.rid, shop.robbed_clan_id, shop.clan_level);
  }

  private showStaff(shop: Shown): void {
    const count = isOwn(shop) ? lumo.StaffData.GetBuildStaffList(shop.building_id, false).length : shop.staff_count;
    const limit = lumo.ConfigBuildingShop.premisesOf(shop).size.MaxStaff;
    this.staff_anim = !count;
    write(this.uTopLbl4, text(TEXT.staff, count, limit), !count);
    this.uStaffPlusBtn.visible = isOwn(shop) && count < limit;
  }

  private showStock(shop: Shown): void {
    const capacity = lumo.ConfigBuildingShop.GetShopCapacityUpperLimit(shop.building_id, 0, shop);
    const filled = lumo.SceneData.inBcMap ? 1000 : capacity && (1000 * shop.inventory) / capacity;
    this.capa_anim = !filled;
    write(this.uTopLbl5, percent(filled), !filled || filled < buildingSetting('Low_Capacity_Rate'));
    this.uCapacityPlusBtn.visible = isOwn(shop) && Math.floor(filled / 10) !== 100;
  }

  private showSatisfaction(shop: Shown): void {
    const { ConfigBuildingShop, Utils } = lumo;
    const share = (100 * shop.satisfaction) / ConfigBuildingShop.premisesOf(shop).type.SatisfactionMax;
    const isShut = isOwn(shop) && (this.capa_anim || this.staff_anim || lumo.ShopData.isSeized(shop));
    const isLow = !share || share < buildingSetting('Low_Satisfaction_Rate') / 10;
    write(this.uTopLbl2, `${Utils.ConvertNumberCommon(share)}%`, isShut || isLow);
  }

  private showPopularity(shop: Shown): void {
    const level = lumo.ShopData.CalculatePopularityLevel(shop.popularity);
    this.pop_anim = level <= 1;
    write(this.uTopLbl3, text(TEXT.popularity, level, lumo.ShopData.topPopularityLevel));
    this.uPopPlusBtn.visible = isOwn(shop) && !isFamous(shop);
  }

  // ── Below it ───────────────────────────────────────────────────────────────────────────────────────────────────

  private showIncome(shop: Shown): void {
    const income = lumo.ShopData.isSealUp(shop.building_id) ? 0 : shop.expected_income;
    this.roll(this.uExpIncome, this.cacheExpIncome, income);
    this.cacheExpIncome = income;
  }

  private showMargin({ building_id, expected_income }: ShopRecord): void {
    const { SceneData, ShopData } = lumo;
    const margin = expected_income > 0 ? ShopData.getNetMargin(building_id) : 0;
    this.m_gpNetMargin.visible = !SceneData.inBcMap && !ShopData.isSealUp(building_id);
    this.m_lblNetMargin.text = `${margin}%`;
    this.m_lblNetMargin.textColor = margin < 0 ? colours.unmet : colours.met;
  }

  private showAddition(shop: Shown): void {
    if (isOwn(shop)) lumo.ShopData.catchUpAddition(shop);
    const addition = shop.sales_addition ?? shop.addition;
    const most = lumo.ShopData.GetShopAdditionUpperLimit(shop.building_id);
    this.uAdditionPro.caption = text('shop.additionUpTo', Math.floor(most / 10));
    // It counts as full without what supervisors' skills may add.
    this.uAdditionPro.progress = [addition, lumo.ShopData.GetShopAdditionUpperLimit()];
    this.uAdditionLbl.text = percent(addition);
  }

  private showWillingness(shop: Shown): void {
    const willing = shop.consume_willing || (lumo.SceneData.inBcMap ? 1000 : 0);
    this.uWillingPro.progress = [willing, 1000];
    this.uWillingLbl.text = percent(willing);
  }

  private showCompetition(shop: Shown): void {
    const { ShopData, Utils } = lumo;
    const strength = ShopData.CalculateCompetition(shop.building_id);
    const shown = ShopData.isRunningByShop(shop) ? strength : 0;
    this.uCompetPro.progress = [shown, shown ? Math.max(shown, shop.total_competiveness ?? 0) : strength];
    write(this.uCompetLbl, Utils.ConvertNumberCommon(shown), shown > 0 && isOwn(shop) && shop.competive_state > 0);
  }

  private showPopulation(shop: Shown): void {
    const { ShopData } = lumo;
    const isRunning = ShopData.isRunningByShop(shop);
    const served = isRunning ? shop.population : 0;
    const [most, overflow] = isRunning ? crowdOf(shop) : [0, 0];
    const { uPopuPro: bar, cachePopulation: before } = this;
    bar.progress = [served, Math.max(most, served)];
    bar.overflows = overflow > 0;
    this.uPopuLbl.textColor = overflow > 0 ? colours.unmet : colours.text;
    this.roll(this.uPopuLbl, before, served);
    this.cachePopulation = served;
    this.uStateImg.source = isRunning && isOwn(shop) ? HOT_STATES[ShopData.getHotState(shop)] : null;
    if (before < 0 || before === served) return;
    bar.track.restScale = 1;
    this.tween(bar.track).to(size(1.1), 250, Ease.backOut).to(size(1), 250);
  }

  /** A figure that has risen counts up; any other is simply written. */
  private roll(label: Label, from: number, to: number): void {
    if (from === to) return;
    const { UIAnimUtil, Utils } = lumo;
    const format = (value: number): string => Utils.currencyForamt(Math.floor(value));
    UIAnimUtil.removeAction(label);
    if (from < 0) this.atEnd(() => UIAnimUtil.removeAction(label));
    label.text = format(to);
    if (from < 0 || to < from) return;
    label.restScale = 1;
    this.tween(label).to(size(1.2), 200).to(size(1), 200);
    UIAnimUtil.DoMoneyValue(label, from, to, 1, format);
  }
}

/** What the customers are measured against, and how many more come than are served. */
function crowdOf(shop: Shown): [most: number, overflow: number] {
  const { SceneData, ShopData } = lumo;
  const { building_id: id, population } = shop;
  const all = shop.total_population || population;
  if (!isOwn(shop)) return [all, all - population];
  if (ShopData.GetInfoDetial(id)) shop.have_population = ShopData.getAllPopulation(id);
  if (all !== population) return [all, all - population];
  const limit = ShopData.getShopLimitPop(id) - (SceneData.inBcMap ? ShopData.GetSkillAddPopulation(id) : 0);
  return [limit, population - limit];
}
