/*
 * Shows all departments as tiles and, for the chosen one, its texts, the conditions and gains of
 * its next level, and its buttons. onCreate wires the taps and draws once through onrefresh, which
 * settles this.type from viewData and then rebuilds the tiles and the details. A tap on a tile
 * goes through pick, which stores the choice in viewData so that the next onrefresh comes to the
 * same department. The details read this.type throughout, so it has to be set before they are
 * drawn.
 */
import { DepartmentType, departmentTypes, departmentYield } from '../../../core/shared/departments.ts';
import { Config } from '../../../core/tables/Config.ts';
import { GameConfig } from '../../../core/tables/GameConfig.ts';
import { figure, notify, text } from '../../../core/words.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel, type GuideStep } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import { colours } from '../../../ui/skins/look.ts';
import { buttonName, levelText, percentText, yieldAt, yieldText } from '../figures.ts';
import { type CompanyDepartmentItem, type DepartmentEntry, laggingDepartments } from './CompanyDepartmentItem.ts';
import { desks } from './desks.ts';
import { featuresOf } from './features.ts';

const TEXT = {
  companyLevel: 600011,
  postsHeld: 600012,
  met: 602003,
  unmet: 602004,
  atTop: 602005,
  percentGain: 111301,
  gain: 111302,
};
/** Each department's own texts are these plus a hundred times its type. */
const OWN_TEXT = { yield: 600003, shops: 600004 };
/** The row of the shops' bonuses that says what a level of any department adds. */
const DEPARTMENT_BONUS = 401;
const OWN_TAB = 1;

/** The company's second tab: the departments on the desk of the chosen one, and what its next level takes. */
export class CompanyDepartmentPanel extends BasePanel<{ select?: number } | undefined> {
  declare departments: ListBox<DepartmentEntry>;
  declare imgRoom: Image;
  declare imgDesk: Image;
  declare imgIcon: Image;
  declare grpOverview: Group;
  declare lblName: Label;
  declare lblLevel: Label;
  declare lblIntro: Label;
  declare lblCompany: Label;
  declare lblCompanyMark: Label;
  declare grpPosts: Group;
  declare lblPosts: Label;
  declare lblPostsMark: Label;
  declare grpYield: Group;
  declare lblYield: Label;
  declare lblYieldGain: Label;
  declare grpShops: Group;
  declare lblShops: Label;
  declare lblShopsGain: Label;
  declare btnFeature0: ComButton;
  declare btnFeature1: ComButton;
  declare btnFeature2: ComButton;
  declare btnUpgrade: ComButton;

  /**
   * Department types count from 1, while viewData.select and the tile rows count from 0, hence the
   * shifts by one in this class. They rely on departmentTypes listing the types in that order.
   */
  private type = 1;

  constructor(wish?: { select?: number }) {
    super(wish);
    this.initApp('company/DepartmentViewSkin');
  }

  private get featureButtons(): ComButton[] {
    return [this.btnFeature0, this.btnFeature1, this.btnFeature2];
  }

  override onCreate(): void {
    super.onCreate();
    this.departments.onItemTap(({ id }) => this.pick(Number(id)));
    // The type is read at the tap and not when the handler is bound, so the same three buttons
    // serve whichever department is chosen by then.
    this.featureButtons.forEach((button, index) => this.tap(button, () => featuresOf[this.type][index]()));
    this.tap(this.grpOverview, () => notify(lumo.DepartmentCommand.DEPARTMENT_LIST), { spring: true });
    this.tap(this.btnUpgrade, () => notify(lumo.DepartmentCommand.DEPARTMENT_UPGRADE, this.type));
    this.onrefresh();
  }

  /**
   * Without a wish the current type is kept, and an index outside departmentTypes falls back to
   * Personnel. The tip on the tab goes once no department lags; it is set only while the panel in
   * front is the tab view that holds this page.
   */
  override onrefresh(): void {
    // A link on another tab may have named a department since this page was made.
    this.type = departmentTypes[this.viewData?.select ?? this.type - 1] ?? DepartmentType.Personnel;
    this.showDepartments();
    this.showDetails();
    const { UpManager } = lumo;
    const popup = UpManager.CurrentPanel;
    if (!laggingDepartments().length) UpManager.hideTagTips('CompanyDepartmentPanel', OWN_TAB);
    else if (popup instanceof lumo.PopTabView && popup.contains(this)) {
      UpManager.showTagTips(popup, 'CompanyDepartmentPanel', [OWN_TAB]);
    }
  }

  private pick(type: number): void {
    if (type === this.type) return;
    this.type = type;
    // onrefresh prefers select to this.type, so a stale select would throw the choice back to the
    // earlier department.
    if (this.viewData) this.viewData.select = type - 1;
    this.showDepartments();
    this.showDetails();
    lumo.Sound.play('BtnClick');
  }

  private showDepartments(): void {
    this.departments.items = departmentTypes.map((type) => ({
      id: String(type),
      name: lumo.DepartmentData.getDepartmentName(type),
      icon: lumo.IconHelper.getDepartmentIcon(type),
      level: levelText(lumo.DepartmentData.getDepartmentItem(type).level),
      select: type === this.type,
    }));
  }

  private showDetails(): void {
    const { DepartmentData } = lumo;
    const { level } = DepartmentData.getDepartmentItem(this.type);
    this.imgRoom.source = `FDepartmentRoom_${this.type}_png`;
    // Takes the colour and skips the picture, which is the first of the pair.
    [, this.imgDesk.tint] = desks[this.type];
    this.imgIcon.source = lumo.IconHelper.getDepartmentIcon(this.type);
    this.lblName.text = DepartmentData.getDepartmentName(this.type);
    this.lblLevel.text = levelText(level);
    this.lblIntro.text = DepartmentData.getDepartmentIntro(this.type);

    const canRise = level < DepartmentData.getTopByDepartmentType(this.type);
    // grpYield is left out because setYield decides on it, and lblCompany because it stays to say
    // that the top is reached.
    for (const part of [this.lblCompanyMark, this.grpPosts, this.grpShops]) part.visible = canRise;
    if (canRise) {
      this.showConditions(level);
      this.showYield(level);
      this.showShopBonus(level);
    } else {
      this.lblCompany.text = text(TEXT.atTop);
      this.setYield(text(TEXT.atTop));
    }
    this.showButtons();
    // It also leads to the posts.
    this.btnUpgrade.gray = !canRise && !DepartmentData.getVacantPosts(this.type).length;
    this.showGuideWithType(lumo.GuideUI.DepartmentList);
  }

  /**
   * Going from level 4 to 5 takes company level 5 and at least 4 posts held. CompanyLevel > level
   * is the same test as having reached level + 1.
   */
  private showConditions(level: number): void {
    this.lblCompany.text = text(TEXT.companyLevel, level + 1);
    mark(this.lblCompanyMark, lumo.RoleData.CompanyLevel > level);
    this.lblPosts.text = text(TEXT.postsHeld, level);
    mark(this.lblPostsMark, lumo.DepartmentData.countDepartmentStaffSumForMe(this.type) >= level);
  }

  /**
   * For Development the line names the type of public building that the next level opens, without
   * a gain beside it. Where none opens the line is empty, and setYield hides the row.
   */
  private showYield(level: number): void {
    const { type } = this;
    const line = this.own(OWN_TEXT.yield);
    if (type === DepartmentType.Development) {
      const opened = GameConfig.selectOne('BuildingPublic', { NeedResearchLevel: level + 1 });
      return this.setYield(
        opened ? text(line, text(lumo.ConfigBuildingShop.GetPublicTypeLanguageID(opened.PublicType))) : '',
      );
    }
    // The gain is the difference between two yields, so it need not be the same at each level. For
    // a per mille yield, 120 now and 145 next give 25, shown as 2.5.
    const gain = yieldAt(type, level + 1) - yieldAt(type, level);
    const gainText = departmentYield(type).isPerMille
      ? text(TEXT.percentGain, gain / 10)
      : text(TEXT.gain, figure(gain));
    this.setYield(text(line, yieldText(type, level)), gainText);
  }

  /**
   * The empty default wipes the gain that a department shown earlier may have left.
   */
  private setYield(line: string, gain = ''): void {
    this.grpYield.visible = line !== '';
    this.lblYield.text = line;
    this.lblYieldGain.text = gain;
  }

  /**
   * The bonus grows evenly with the level: 5 per level at level 4 hands 20 to percentText, and the
   * gain is shown as 0.5. A missing row counts as 0.
   */
  private showShopBonus(level: number): void {
    const perLevel = Config.BuildingShopAddition[DEPARTMENT_BONUS]?.Value ?? 0;
    this.lblShops.text = text(this.own(OWN_TEXT.shops), percentText(perLevel * level));
    this.lblShopsGain.text = text(TEXT.percentGain, perLevel / 10);
  }

  /**
   * The names run on from the features to the upgrade: Personnel has two features, so places 0 and
   * 1 name its feature buttons, place 2 names btnUpgrade, and the third feature button is hidden.
   */
  private showButtons(): void {
    const count = featuresOf[this.type].length;
    for (const [index, button] of this.featureButtons.entries()) {
      button.visible = index < count;
      if (button.visible) button.text = buttonName(this.type, index);
    }
    this.btnUpgrade.text = buttonName(this.type, count);
    this.btnUpgrade.showRedPoint(laggingDepartments().includes(this.type));
  }

  /**
   * For type 3 the yield text 600003 becomes 600303.
   */
  private own(key: number): number {
    return key + 100 * this.type;
  }

  /** A step names department and button by their places, or means the upgrade of the department that its task is about. */
  override getGuideNode(step: GuideStep): DisplayObject | null {
    const { Param, Key } = step;
    const ofTask = Param == null;
    // Param counts from 0, so 2 means type 3; without it the type comes from the task being
    // guided.
    const type = ofTask ? lumo.ConfigTask.GetTaskConditionType(lumo.TaskData.CurrTaskGuidanceId) : Number(Param) + 1;
    // Above one department stands another: the arrow lies on the picture of its own.
    step.offsetY = type === this.type ? 0 : 35;
    // The buttons belong to the chosen department, so the guide first points at the tile of the
    // wanted one, or at nothing while that tile has no row.
    if (type !== this.type)
      return (this.departments.list.rowAt(type - 1) as CompanyDepartmentItem | null)?.imgIcon ?? null;
    // Key counts the feature buttons from 0; a Key past the last of them means the upgrade, as
    // does a step without Param.
    const isFeature = !ofTask && Number(Key) < featuresOf[type].length;
    return isFeature ? this.featureButtons[Number(Key)] : this.btnUpgrade;
  }
}

function mark(label: Label, isMet: boolean): void {
  label.text = text(isMet ? TEXT.met : TEXT.unmet);
  label.textColor = isMet ? colours.met : colours.unmet;
}
