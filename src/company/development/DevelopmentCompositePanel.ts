/*
 * Shows the research bench and turns taps on it into requests to DevelopmentData. A refresh
 * rebuilds the entries from the tables, the bag and the department's level, then selects one of
 * them, and that selection fills the figures, picture, piece slots, rates and button states. The
 * entry objects are replaced each time, so the choice survives only as a type in viewData. Answers
 * do not return to the tap handlers: DevelopmentData stores them and sends
 * Refresh_DevelopmentCompositePanel, which starts the same path again. Raises that are still under
 * way are counted here, in raising.
 */
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { DepartmentType } from '../../core/shared/departments.ts';
import { Config } from '../../core/tables/Config.ts';
import { markup, notify, rich, text } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { CardStrip } from '../../ui/controls/CardStrip.tsx';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { type CompositeEntry, isComplete } from './CompositeItem.ts';
import { CompositePartItem } from './CompositePartItem.ts';

const { MTC_GOLD, MTC_SILVER } = MoneyTypeConfig;

const TEXT = {
  composeCost: 721231,
  researchCost: 721232,
  noUsesLeft: 721237,
  owned: 721252,
  size: 721253,
  reach: 721254,
  visitors: 721255,
  rate: 721256,
  locked: 721259,
  raiseEarly: 721281,
  raise: 721282,
  rateIsFull: 721285,
  bagIsFull: 730199,
  toBag: 598950,
};

/** From this type on, drawings come from events and cannot be researched. */
const FIRST_SPECIAL = 2051;
/**
 * Rates are per mille throughout, so 1000 means 100%, and 765 is shown as 76.5%.
 */
const CERTAIN = 1000;
/** The table places a building's picture in units of the design screen, which are so many to one of ours. */
const DESIGN_UNITS = 1.44;
/**
 * Multiplies the scale from the table: 0.5 there becomes 0.6 within pictureBox, which the skin
 * scales once more.
 */
const PICTURE_SCALE = 1.2;

/** A bare number, as the launcher sends, chooses no building. */
export type ResearchWish = { public_type: number } | number | undefined;

const percent = (perMille: number): string => `${perMille / 10}%`;

/**
 * The hint names ComposeNeedResearchLevel, but whether a building is locked is decided in initData
 * by NeedResearchLevel. The two columns may differ, so do not derive one from the other.
 */
const lockHint = ({ config_info }: CompositeEntry): string => text(TEXT.locked, config_info.ComposeNeedResearchLevel);

/** What can be composed comes first, what is locked last. */
const bandOf = (entry: CompositeEntry): number => (entry.islock ? 2 : isComplete(entry) ? 0 : 1);

/** The research bench: a public building's pieces are researched here, and composed to its drawing. */
export class DevelopmentCompositePanel extends BasePanel<ResearchWish> {
  /**
   * The declared fields are parts of the skin and carry the names given there as part. With
   * declare the class creates no fields of its own, so a part renamed in the skin has to be
   * renamed here too.
   */
  declare cards: CardStrip<CompositeEntry>;
  declare pictureBox: Group;
  declare lblName: Label;
  declare richOwned: Rich;
  declare richSize: Rich;
  declare richReach: Rich;
  declare richVisitors: Rich;
  declare m_gpBuy: Group;
  declare m_imgIcon: Image;
  declare GoldResearchBtn: ComButton;

  declare m_pPartGroup: Group;
  declare grpLocked: Group;
  declare lblLocked: Label;
  declare linkUpgrade: Label;

  declare researchLight: Image;
  declare lblResearchRate: Label;
  declare lblUses: Label;
  declare richResearchCost: Rich;
  declare SilverResearchBtn: ComButton;
  declare composeLight: Image;
  declare richRate: Rich;
  declare PackageBtn: Group;
  declare richComposeCost: Rich;
  declare ComposBtn: ComButton;

  private entries: CompositeEntry[] = [];
  /**
   * One of the objects in entries, not a copy. After entries is rebuilt it has to be chosen again,
   * or it would show old piece counts.
   */
  private selected: CompositeEntry | null = null;
  /**
   * The building now drawn in pictureBox. It is remembered so that a refresh of the same building
   * does not create its sprite again.
   */
  private picture: { type: number; sprite: DisplayObject } | null = null;
  /** The buildings whose rate was paid for, and not answered yet: one entry a payment. */
  private readonly raising: number[] = [];

  constructor(wish?: ResearchWish) {
    super(wish);
    this.initApp('development/DevelopmentCompositeSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.initUI();
    this.hear(lumo.DevelopmentCommand.Refresh_DevelopmentCompositePanel, this.initData);
    this.hear(lumo.BagCommand.REFRESH_LIST, this.initData);
    this.initData();
  }

  override onrefresh(): void {
    this.initData();
  }

  private initUI(): void {
    this.cards.onItemTap((entry) => this.onListSelect(entry));
    this.tap(this.SilverResearchBtn, this.SilverResearchBtnClick);
    this.tap(this.ComposBtn, this.ComposBtnClick);
    this.tap(this.PackageBtn, this.PackageBtnClick, { spring: true });
    this.tap(this.GoldResearchBtn, this.onClickBuy);
    this.tap(this.linkUpgrade, this.onUpClick);
    // Bound once for each slot. The handler reads the slot's part when tapped, so it stays right
    // when another building's pieces are put into the same slots.
    for (const slot of this.slots) this.tap(slot, () => this.tradeFor(slot), { spring: true });
  }

  /**
   * Read from the group's children, so the number and order of slots are those of the skin.
   */
  private get slots(): CompositePartItem[] {
    return this.m_pPartGroup.children.filter((child) => child instanceof CompositePartItem);
  }

  // ── The buildings ──────────────────────────────────────────────────────────────────────────────────────────────

  private initData(): void {
    // Has to be read before entries is replaced, because the new objects all start with isCheck
    // false. It is -1 on the first run, so the strip then scrolls to the chosen building.
    const before = this.entries.findIndex(({ isCheck }) => isCheck);
    const { level } = lumo.DepartmentData.getDepartmentItem(DepartmentType.Development);
    this.entries = Object.values(Config.BuildingPublic)
      .filter(({ PublicType }) => PublicType < FIRST_SPECIAL)
      .map((config_info) => {
        const type = config_info.PublicType;
        const [have_part_count, part_count] = lumo.DevelopmentData.GetBuildingPartCount(type);
        // A building that needs exactly the present level is open: with level 5, a need of 5 is
        // unlocked and a need of 6 is locked.
        const islock = config_info.NeedResearchLevel > level;
        return { type, config_info, have_part_count, part_count, islock, isCheck: false };
      })
      .sort((a, b) => bandOf(a) - bandOf(b) || a.type - b.type);
    // Without a single building, entries[0] would be undefined and onListSelect would fail on it.
    if (!this.entries.length) return;

    const wanted = typeof this.viewData === 'object' ? this.viewData?.public_type : undefined;
    // findIndex gives -1 when no building is wished for or the wished type is not in the list. The
    // maximum turns that into 0, the first card, which is a complete building if there is one.
    const index = Math.max(
      0,
      this.entries.findIndex(({ type }) => type === wanted),
    );
    this.onListSelect(this.entries[index]);
    // While the chosen one keeps its place, the player may be looking further on.
    if (index !== before) this.later(() => this.cards.scrollToItem(index));
    this.showGuideWithType(lumo.GuideUI.DevelopmentPanel);
  }

  /**
   * Stores the type in viewData, from where the next initData takes it up again. That keeps the
   * player's choice through refreshes, even when sorting moves the building to another place.
   */
  private onListSelect(chosen: CompositeEntry): void {
    this.selected = chosen;
    this.viewData = { public_type: chosen.type };
    // Compares objects, not types, so chosen must come from the present entries. Otherwise no card
    // would be marked.
    for (const entry of this.entries) entry.isCheck = entry === chosen;
    this.cards.items = [...this.entries];
    this.updateItemUI(chosen);
    this.updateBuyIcon();
  }

  private updateItemUI(entry: CompositeEntry): void {
    this.lblName.text = text(lumo.ConfigBuildingShop.GetPublicTypeLanguageID(entry.type));
    this.richRate.text = `<color=#F7E08E>${text(TEXT.rate)}</color>${percent(rateOf(entry))}`;
    this.showBuilding(entry);
    this.RefreshPartInfo(entry);
    this.SetIsBuildinglock(entry);
  }

  private showBuilding({ type, config_info }: CompositeEntry): void {
    const { MaxNum, RadiationSize: reach, PopulationPerLand } = config_info;
    this.richOwned.text = rich(TEXT.owned, lumo.PublicData.GetBuildingNum(type), MaxNum);
    this.richReach.text = rich(TEXT.reach, reach, reach);
    // The reach is the side of a square, so it counts twice: 3 visitors per land and a reach of 5
    // give 3 * 5 * 5 = 75.
    this.richVisitors.text = rich(TEXT.visitors, lumo.Utils.ConvertNumberCommon(PopulationPerLand * reach * reach));
    // The texts above can change with a refresh, such as the number owned. Size and picture depend
    // on the type alone, so they are left as they are.
    if (this.picture?.type === type) return;

    this.picture?.sprite.removeFromParent();
    // Cleared before the size is looked up. If this building has no size row, the box stays empty,
    // and going back to the former building draws it anew.
    this.picture = null;
    const size = lumo.ConfigBuildingSize.GetConfigByKey(type, 1);
    this.richSize.visible = !!size;
    if (!size) return;
    const { Land_Size_Width, Land_Size_Height } = Config.System;
    // Turns lengths into blocks of land: a width of 300 with a land width of 100 gives 3.
    const blocks = [size.SizeWidth / Number(Land_Size_Width.Value), size.SizeHeight / Number(Land_Size_Height.Value)];
    this.richSize.text = rich(TEXT.size, ...blocks);

    const sprite = this.pictureBox.addChild(lumo.CreateBuildings.Public(type, 1, 1, size.MidLayerNum));
    sprite.scaleX = sprite.scaleY = size.ResearchImageScale * PICTURE_SCALE;
    sprite.x = size.ResearchImagePosX / DESIGN_UNITS;
    // The sign is turned because the table counts upwards and the display downwards: 72 in the
    // table becomes -50.
    sprite.y = -size.ResearchImagePosY / DESIGN_UNITS;
    this.picture = { type, sprite };
  }

  /**
   * Pairs slots and pieces by position. Slots beyond the last piece are hidden, and pieces beyond
   * the last slot are not shown. A piece with a count of 0 is marked locked and grey.
   */
  private RefreshPartInfo(entry: CompositeEntry): void {
    const { type, config_info: row } = entry;
    const parts = lumo.ConfigBuildingPublic.GetPartConfigWithPublicType(type);
    for (const [index, slot] of this.slots.entries()) {
      const config_info = parts[index];
      slot.visible = !!config_info;
      if (!config_info) continue;
      const num = lumo.DevelopmentData.GetPartItemCount(config_info.PublicChipType);
      slot.SetPartInfo({ type, config_info, num, islock: !num }, index);
      slot.setGray(!num);
    }
    this.lblResearchRate.text = percent(row.ResearchClientRate);
    this.lblUses.text = lumo.DepartmentData.GetRemainResearchCount().join('/');
    this.richComposeCost.text = costLine(TEXT.composeCost, '', row.ComposeNeedSilver, '#FF0000');
    this.richResearchCost.text = costLine(TEXT.researchCost, ' ', row.ResearchNeedSilver, '#FF1C1C');
    // At most one light is on: composing for a complete building, research for an incomplete one,
    // neither for a locked one.
    this.composeLight.visible = !entry.islock && isComplete(entry);
    this.researchLight.visible = !entry.islock && !isComplete(entry);
  }

  /**
   * Pieces and lock notice share the same place in the skin, so exactly one of them is made
   * visible.
   */
  private SetIsBuildinglock(entry: CompositeEntry): void {
    this.m_pPartGroup.visible = !entry.islock;
    this.grpLocked.visible = entry.islock;
    this.lblLocked.text = lockHint(entry);
    const locked = entry.islock ? lockHint(entry) : null;
    this.SilverResearchBtn.whyNot = locked;
    // The lock outranks missing pieces as the reason given. Null means that nothing stands in the
    // way.
    this.ComposBtn.whyNot = locked ?? (isComplete(entry) ? null : text('development.piecesMissing'));
  }

  private GetIsCollectAllPart(): boolean {
    return !!this.selected && isComplete(this.selected);
  }

  /**
   * The guide has a target only when the selected building's pieces are complete. Before any
   * selection it gets null as well.
   */
  override getGuideNode(): DisplayObject | null {
    return this.GetIsCollectAllPart() ? this.ComposBtn : null;
  }

  // ── Research and composing ─────────────────────────────────────────────────────────────────────────────────────

  private SilverResearchBtnClick(): void {
    const { BagData, UpManager } = lumo;
    // A full bag, such as 40 of 40, stops the research before a try or silver is spent, and the
    // way to the bag is offered instead.
    if (BagData.GetItemCount() < BagData.GetItemLimit()) return this.ResearchBuilding();
    UpManager.offer(text(TEXT.bagIsFull), text(TEXT.toBag), () => notify(lumo.BagCommand.BAG));
  }

  private ResearchBuilding(): void {
    if (!this.selected) return;
    const { type, config_info } = this.selected;
    const [left] = lumo.DepartmentData.GetRemainResearchCount();
    // Checked before the money, so that a player without tries left is not asked about silver.
    if (left < 1) return lumo.MessageTip.AddMessageError2Tag(TEXT.noUsesLeft);
    // The type is fixed here. Choosing another building before MoneyCheck calls back does not
    // change what is researched.
    const research = () => lumo.DevelopmentData.DevelopmentResearchBuildingReq(type, MTC_SILVER);
    lumo.MoneyManager.MoneyCheck(MTC_SILVER, config_info.ResearchNeedSilver, null, research);
  }

  /**
   * Completeness is tested here for the tap and once more in DevelopmentCompositeBuildingReq,
   * which runs only when MoneyCheck calls back.
   */
  private ComposBtnClick(): void {
    if (!this.selected || !isComplete(this.selected)) return;
    const { type, config_info } = this.selected;
    const compose = () => lumo.DevelopmentData.DevelopmentCompositeBuildingReq(type);
    lumo.MoneyManager.MoneyCheck(MTC_SILVER, config_info.ComposeNeedSilver, null, compose);
  }

  /** Raises the rate. What is paid for counts at once, so that quick taps cannot buy past certainty. */
  private PackageBtnClick(): void {
    const { selected: entry, raising } = this;
    if (!entry) return;
    const { type, config_info } = entry;
    // The raise button is a plain Group without whyNot, so the lock has to be tested in its
    // handler.
    if (entry.islock) return lumo.MessageTip.AddMessageError(lockHint(entry));
    const step = Number(Config.BuildingSystem.Public_Compose_Add_Rate.Value);
    const underWay = raising.filter((one) => one === type).length;
    // Example: at a rate of 900 with a step of 50 and two raises under way, 900 + 2 * 50 reaches
    // 1000 and a third is turned away. With one under way it is 950, and one more may be bought.
    if (rateOf(entry) + underWay * step >= CERTAIN) return lumo.MessageTip.AddMessageInfo2Tag(TEXT.rateIsFull);

    const gold = config_info.ComposeRateNeedGold;
    const prompt = rich(isComplete(entry) ? TEXT.raise : TEXT.raiseEarly, markup(lumo.Utils.getRichGold()), gold);
    const raise = (): void => {
      // Entered when the payment goes ahead, not at the tap, so a prompt that is declined does not
      // count.
      raising.push(type);
      // Takes out one entry of this type. Equal entries are interchangeable, so the first will do.
      // It has to run after a refusal too, or the entry would count against the limit for as long
      // as the panel lives.
      const free = () => void raising.splice(raising.indexOf(type), 1);
      lumo.DevelopmentData.DevelopmentCompositeRateAddReq(type).for(this, { free });
    };
    lumo.MoneyManager.MoneyCheck(MTC_GOLD, gold, null, raise, prompt);
  }

  // ── Other ways to the pieces ───────────────────────────────────────────────────────────────────────────────────

  private tradeFor({ part_data: part }: CompositePartItem): void {
    if (!part) return;
    // The trade centre wants short numbers: type 2003 becomes 3, and piece 307 becomes 7 by its
    // last digit.
    const wish = { drawType: part.type - 2000, chipType: part.config_info.PublicChipType % 10 };
    notify(lumo.TradeCenterCommand.TRADE_CENTER, wish);
  }

  /** The mall numbers the buildings' packages in hundreds, in the order of their types. */
  private getMallData() {
    const lowest = Math.min(...Object.values(Config.BuildingPublic).map(({ PublicType }) => PublicType));
    // With 2001 as the lowest type, 2003 gives 100 * 3 = 300. Without a selection the id is null
    // and matches no offer.
    const id = this.selected && 100 * (this.selected.type - lowest + 1);
    return lumo.MallData.getItemList().find(({ tool_id }) => tool_id === id);
  }

  private updateBuyIcon(): void {
    const offer = this.getMallData();
    this.m_gpBuy.visible = !!offer;
    // Goes back from the package to the building's type: 300 gives 3 + 2000, so Item_2003_png.
    if (offer) this.m_imgIcon.source = `Item_${Math.floor(offer.tool_id / 100) + 2000}_png`;
  }

  private onClickBuy(): void {
    const offer = this.getMallData();
    if (offer) notify(lumo.MallCommand.MALL_BUYTOOL, { id: offer.tool_id, type: offer.tool_type });
  }

  private onUpClick(): void {
    notify(lumo.DepartmentCommand.DEPARTMENT_UPGRADE, DepartmentType.Development);
  }
}

/**
 * A stored rate of 0 counts as none, so || is needed here: ?? would let the 0 through and show 0%
 * after a drawing was made.
 */
function rateOf({ type, config_info }: CompositeEntry): number {
  return lumo.DevelopmentData.GetBuildingCompositeRateWithType(type) || config_info.ComposeClientRate;
}

/**
 * Silver that exactly equals the cost is enough and shows green. Only less than that takes the
 * tooDear colour.
 */
function costLine(caption: number, gap: string, silver: number, tooDear: string): string {
  const { MoneyManager, Utils } = lumo;
  const colour = MoneyManager.getMoney(MTC_SILVER) < silver ? tooDear : '#57EE43';
  return `${text(caption)}${Utils.getRichSilver()}${gap}<color=${colour}>${Utils.ConvertNumberCommon(silver)}</color>`;
}
