/*
 * Shows a shelf of exhibits under two tabs, previews one of them on a stand with its present and
 * next level, and sends the request to raise it. A tab or a tap leads to preview, which stores the
 * exhibit in shown; upgrade works on shown, not on the shelf's mark. The request changes nothing
 * here by itself: the refresh commands rebuild the exhibits and preview them again. Exhibits are
 * snapshots, so they have to be fetched anew after each change.
 */
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import { notify, rich, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { CreateBuildings } from '../../../map/buildings/CreateBuildings.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { YTabBar } from '../../../ui/controls/YTabBar.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { BuildingType } from '../../../ui/sharedEnums.ts';
import { TabBar } from '../../../engine/kit/TabBar.ts';
import { BuildingMuseumItem } from './BuildingMuseumItem.ts';
import { type Exhibit, exhibitsOf, populationAt } from './exhibits.ts';

/**
 * Keys of the texts. The lists now and next are read by position: level heading, base people,
 * directors' people.
 */
const TEXT = {
  tabs: [599851, 599953],
  locked: 599897,
  now: [726831, 726833, 726834],
  next: [726845, 726847, 726848],
  upgrade: 726840,
  atTop: 726841,
  question: 726842,
  noDrawing: 599883,
  /** Plus the type; the newer ones share one text. */
  noActivityDrawing: 718000,
  noNewActivityDrawing: 720100,
  ok: 720251,
  go: 720255,
};
/**
 * Runs parallel to TEXT.tabs: the selected tab's index picks the kind, so both lists must keep the
 * same order and length.
 */
const KINDS = [BuildingType.Public, BuildingType.Activity];
const LAST_NAMED_ACTIVITY = 2100;
/** Every building is shown as large as one that is so many cells wide. */
const SHOWN_WIDTH = 12;

/**
 * Activity buildings are named under BuildingType.Public too; the Activity kind only chooses what
 * a tab lists.
 */
const nameOf = (type: number): string => lumo.ConfigBuildingShop.getTypeLan(BuildingType.Public, type);

/** Raises each type of public building by levels, for silver and drawings. */
export class BuildingMuseumView extends BasePanel {
  /**
   * These names match the part names in the view's skin. A declared field emits no code, so it
   * cannot reset a part that the base class has already assigned.
   */
  declare tabBar: YTabBar;
  declare shelf: ListBox<Exhibit>;
  declare stand: Group;
  declare lblName: Label;
  declare lblNow: Label;
  declare lblNowBase: Rich;
  declare lblNowDirectors: Rich;
  declare grpNext: Group;
  declare lblNext: Label;
  declare lblNextBase: Rich;
  declare lblNextDirectors: Rich;
  declare btnUpgrade: ComButton;

  /** The one in the preview, which a tap on a locked building leaves there. */
  private shown: Exhibit | null = null;
  private sprite: CreateBuildings | null = null;

  constructor() {
    super();
    this.initApp('sceneOper/island/BuildingMuseumView');
  }

  override onCreate(): void {
    super.onCreate();
    this.tabBar.tabWidth = 175;
    this.tabBar.dataSource = TEXT.tabs.map((key) => ({ title: text(key), enabled: true }));
    // Must come before the first showShelf, since fillShelf reads this index to choose the kind.
    this.tabBar.selectedIndex = 0;
    this.shelf.rowClass = BuildingMuseumItem;
    this.listen(this.tabBar, TabBar.ITEM_TAP, () => this.showShelf(0));
    this.shelf.onItemTap((exhibit) => this.preview(exhibit));
    this.tap(this.btnUpgrade, this.upgrade);
    this.hear(lumo.IslandsCommand.BuildingMuseumView_Refresh, this.onrefresh);
    // The drawings may leave the bag after the answer.
    this.hear(lumo.BagCommand.REFRESH_LIST, this.onrefresh);
    this.atEnd(() => this.clearStand());
    this.showShelf(0);
  }

  private showShelf(selected: number): void {
    this.fillShelf(selected);
    // An empty list, or an index outside it, leaves the preview as it was.
    const exhibit = this.shelf.items[selected];
    if (exhibit) this.preview(exhibit);
  }

  private fillShelf(selected: number): void {
    this.shelf.items = exhibitsOf(KINDS[this.tabBar.selectedIndex]);
    this.shelf.list.selectedIndex = selected;
  }

  /** While a locked one is marked, the other that is in the preview stays there, with its new level. */
  override onrefresh(): void {
    // The lock is read from the old items, before the shelf is refilled. If the marked exhibit is
    // unlocked, or there is none, showShelf does the whole job; previewing a locked one would
    // raise its error message again at each refresh.
    const { selectedIndex } = this.shelf.list;
    if (!this.shelf.items[selectedIndex]?.isLock) return this.showShelf(selectedIndex);
    this.fillShelf(selectedIndex);
    const type = this.shown?.building_config.PublicType;
    // Both kinds are searched because the previewed building may belong to the other tab: changing
    // to a tab whose first building is locked leaves the earlier one on the stand.
    const raised = KINDS.flatMap(exhibitsOf).find(({ building_config }) => building_config.PublicType === type);
    if (raised) this.preview(raised);
  }

  private preview(exhibit: Exhibit): void {
    const { building_config: building, museum_config: now, museum_config_next: next } = exhibit;
    // Returning before shown is set keeps the button, the stand and both cards on the same earlier
    // building.
    if (exhibit.isLock) return lumo.MessageTip.AddMessageError(text(TEXT.locked, building.BuildNeedResearchLevel));
    this.shown = exhibit;
    this.showBuilding(building.PublicType);

    // Fills either card. A null row stands for level 0, without the museum's addition to the base.
    const fill = (keys: number[], row: typeof now, level: Label, base: Rich, directors: Rich): void => {
      const people = populationAt(building, row);
      level.text = text(keys[0], row?.Level ?? 0);
      base.text = rich(keys[1], lumo.Utils.ConvertNumberCommon(people.base));
      directors.text = rich(keys[2], lumo.Utils.ConvertNumberCommon(people.directors));
    };
    fill(TEXT.now, now, this.lblNow, this.lblNowBase, this.lblNowDirectors);
    // Without a next level the card keeps its old texts, which is harmless only because grpNext is
    // hidden below.
    if (next) fill(TEXT.next, next, this.lblNext, this.lblNextBase, this.lblNextDirectors);
    this.grpNext.visible = Boolean(next);
    this.btnUpgrade.text = text(next ? TEXT.upgrade : TEXT.atTop);
    this.btnUpgrade.whyNot = next ? null : text(TEXT.atTop);
    this.btnUpgrade.price = next && { money: MoneyTypeConfig.MTC_SILVER, amount: next.NeedSilver };
  }

  private showBuilding(type: number): void {
    // The old sprite has to go first, or two buildings would share the stand and the field would
    // lose hold of the first.
    this.clearStand();
    this.lblName.text = nameOf(type);
    this.sprite = this.stand.addChild(new lumo.CreateBuildings());
    this.sprite.create(BuildingType.Public, type, 1, 1);
    // A building 6 cells wide is scaled by 12 / 6 = 2, one of 24 by 0.5; without a size row the
    // scale is 1.
    const width = lumo.ConfigBuildingSize.GetConfigByKey(type, 1)?.SizeWidth ?? SHOWN_WIDTH;
    this.sprite.scaleX = this.sprite.scaleY = SHOWN_WIDTH / width;
  }

  private clearStand(): void {
    this.sprite?.cancel();
    this.sprite?.destroy();
    this.sprite = null;
  }

  /**
   * Checks silver first, then drawings, and asks the player only when both suffice. At the top
   * level, or with nothing previewed, it does nothing.
   */
  private upgrade(): void {
    const next = this.shown?.museum_config_next;
    if (!this.shown || !next) return;
    // Taken before the dialog opens, so the answer applies to the building named in the question
    // even if shown is replaced meanwhile.
    const type = this.shown.building_config.PublicType;
    if (next.NeedSilver > 0 && !lumo.MoneyManager.CheckMoney(MoneyTypeConfig.MTC_SILVER, next.NeedSilver)) return;
    if (this.shown.have_num < next.NeedItem) return tellOfDrawings(type);
    lumo.UpManager.dialog(rich(TEXT.question, next.NeedItem, nameOf(type)), (isAgreed) => {
      if (isAgreed) lumo.IslandsModel.GReqMuseumUpgrade(type);
    });
  }
}

/**
 * Explains a lack of drawings: an activity building gets a plain message, any other an offer that
 * leads to research.
 */
function tellOfDrawings(type: number): void {
  if (lumo.ConfigBuildingShop.IsActivity(type)) {
    const ownText = TEXT.noActivityDrawing + type;
    // Type 2060 would look for text 720060 and fall back to the shared one if that is absent. The
    // limit matters because higher sums run into other texts: 2251 would give 720251, the key used
    // here for the button.
    const key = type <= LAST_NAMED_ACTIVITY && lumo.Language.IsExist(ownText) ? ownText : TEXT.noNewActivityDrawing;
    return lumo.UpManager.offer(rich(key), text(TEXT.ok));
  }
  // Handed over as the offer's callback; the type goes along with the second command so that the
  // receiver knows which building was meant.
  const toResearch = (): void => {
    notify(lumo.SceneOperCommand.BLOCK_LAYOUT_RETURN);
    notify(lumo.DevelopmentCommand.DevelopmentResearchPanel, { public_type: type });
  };
  lumo.UpManager.offer(rich(TEXT.noDrawing), text(TEXT.go), toResearch);
}
