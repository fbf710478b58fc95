/*
 * Shows one post of a department: what it asks for, who holds it, and what can be done next. A
 * refresh settles the slot first; the getters then read the holder, the post's row and the row
 * after it from the shared data by that slot, so whatever uses them has to run later. Taps lead to
 * the list of posts, to the choice of staff, to a head hunt or to the upgrade request. A note from
 * the department's commands runs the whole refresh again.
 */
import { MoneyEvent } from '../../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import { markup, notify, rich, text } from '../../../core/words.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { StaffModel } from '../../../staff/model/StaffModel.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { Star } from '../../../ui/controls/Star.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { colours } from '../../../ui/skins/look.ts';
import type { DepartmentLevel } from '../ConfigCompanyDepartmentLevel.ts';
import { POSTS_PAGE, POSTS_TAB } from '../DepartmentCommand.ts';
import { levelText, postName, priceFigure, yieldName, yieldText } from '../figures.ts';
import type { PostHolder } from './PostHolder.ts';
import type { SkillStrip } from './SkillStrip.ts';

const TEXT = {
  postHeld: 600054,
  inPost: 593151,
  soManyOf: 740455,
  upgrade: 290203,
  appoint: 508852,
  huntPrice: 508862,
  freeHunt: 593156,
  free: 593155,
  atTop: 602005,
  cannotRise: 603111,
};

/** How high a strip of skills is, or the words in its place. */
const STRIP = 112;

/** How far the picture of the whole office reaches down below its words. */
const WHOLE_ROOM = 206;

/** Leads through a department's vacant posts, one at a time, and then to its next level. Opened with the type. */
export class DepartmentUpgradeView extends BasePanel<number> {
  declare imgRoom: Image;
  declare imgDepartment: Image;
  declare lblDepartmentLevel: Label;
  declare lblYieldName: Label;
  declare lblYield: Label;
  declare lblCount: Label;
  /** On a high screen the land goes on in there. */
  declare grpBelowRoom: Group;
  declare needStars: Star;
  declare lblNeedLevel: Label;
  declare needSkills: SkillStrip;
  declare lblNoSkills: Label;
  declare grpHolder: PostHolder;
  declare holderSkills: SkillStrip;
  declare lblVacantTip: Label;
  declare grpHunt: Group;
  declare btnHunt: ComButton;
  declare freeMark: Group;
  declare huntPrice: Rich;
  declare grpCost: Group;
  declare lblCost: Label;
  declare lblAtTop: Label;
  declare btnUpgrade: ComButton;

  /** The first vacant post, or the top one when all are held. */
  private slot = 1;

  constructor(type: number) {
    super(type);
    this.initApp('department/departmentUpgradeViewSkin');
  }

  /**
   * Undefined while the post is vacant; the texts, the offers and the taps all tell a vacancy by
   * this.
   */
  private get holder(): StaffModel | undefined {
    return lumo.StaffData.GetDepartmentStaff(this.viewData)[this.slot];
  }

  private get position(): number {
    return lumo.DepartmentData.getPositionWithIdAndJob(this.viewData, this.slot);
  }

  /**
   * The slot must have a row in the table: showRequirements takes the result apart at once and
   * would throw on null.
   */
  private get post(): DepartmentLevel {
    return lumo.DepartmentData.getCfgCompanyDepartment(this.viewData, this.slot)!;
  }

  /**
   * Null when no row follows, which the view treats as the top. This goes by the slot, not by the
   * level: at level 12 with post 9 vacant it is the row of 10.
   */
  private get next(): DepartmentLevel | null {
    return lumo.DepartmentData.getCfgCompanyDepartment(this.viewData, this.slot + 1);
  }

  override onCreate(): void {
    super.onCreate();
    this.hear(lumo.DepartmentCommand.DEPARTMENT_UPGRADE_REFRESH, this.onrefresh);
    // News of the player's figures redraws only the offers, because their colours depend on the
    // money held.
    this.hear(lumo.MenuCommand.UPDATEINFO, this.showOffers);
    this.tap(this.lblCount, this.showPosts);
    this.tap(this.grpHolder, this.openPost);
    this.tap(this.btnHunt, this.hunt);
    this.tap(this.btnUpgrade, this.upgrade);
    this.onrefresh();
  }

  override onrefresh(): void {
    const { DepartmentData } = lumo;
    const type = this.viewData;
    const { level } = DepartmentData.getDepartmentItem(type);
    const vacant = DepartmentData.getVacantPosts(type);
    // At level 12 with posts 9 and 12 vacant, the slot is 9 and 10 posts count as held. With none
    // vacant the slot is 12 and the next row is that of 13.
    this.slot = vacant[0] ?? level;
    this.showDepartment(level, level - vacant.length);
    this.showRequirements(this.post);
    this.showHolder();
    // Has to follow showRequirements and showHolder, since it reads whether the strip of needed
    // skills was left visible.
    this.showRoom();
    this.showOffers();
    this.showGuideWithType(lumo.GuideUI.DepartmentUpgradeLeft);
    // Only with no post vacant is the button there to upgrade, so only then is it worth pointing
    // at.
    if (vacant.length === 0) this.later(() => this.leadOn());
  }

  /** The tutorial's guide ends as the post is filled, though the department still has to rise. */
  private leadOn(): void {
    const { GuideCondition, TaskData, TaskGuidanceUtil, TaskGuide, TaskKey } = lumo;
    const isLed = GuideCondition.isLow5Level() && TaskGuidanceUtil.isInGuide(TaskKey.departmentLevel);
    if (isLed && !TaskData.IsGuiding) TaskGuide.pointAt(this.btnUpgrade);
  }

  private showDepartment(level: number, held: number): void {
    const type = this.viewData;
    this.imgDepartment.source = lumo.IconHelper.getDepartmentIcon(type);
    this.lblDepartmentLevel.text = levelText(level);
    this.lblYieldName.text = yieldName(type);
    this.lblYield.text = yieldText(type, level);
    this.lblCount.text = text(TEXT.inPost) + text(TEXT.soManyOf, held, level);
    const isNeglected = lumo.DepartmentData.getNeglectedPost(type) > 0;
    this.lblCount.textColor = isNeglected ? colours.unmet : colours.gold;
    // The tip on the posts' tab stays while a post is neglected; opening DepartmentUpgradePanel
    // takes it away in either case.
    if (!isNeglected) lumo.UpManager.hideTagTips(POSTS_PAGE, POSTS_TAB);
  }

  private showRequirements({ ChargeStar, ChargeLevel, Skill, SkillLevel }: DepartmentLevel): void {
    // The row has one level for its whole list of skills, so each skill gets the same one.
    const skills = lumo.StaffData.splitSkillString(Skill).map((skill_id) => ({ skill_id, level: SkillLevel }));
    this.needStars.setStaffStar(ChargeStar, true);
    this.lblNeedLevel.text = levelText(ChargeLevel);
    // The 0 turns off the blank cells that the strip would otherwise add to make five: two skills
    // give just two cells.
    this.needSkills.show(skills, 'big', 0);
    this.needSkills.visible = skills.length > 0;
    this.lblNoSkills.visible = skills.length === 0;
  }

  private showHolder(): void {
    const { holder } = this;
    this.grpHolder.show(holder, postName(this.slot), 'FCommonEx1_PosOn_png');
    this.holderSkills.visible = !!holder;
    // At the top with nobody in the post, neither the strip nor this tip is shown.
    this.lblVacantTip.visible = !holder && !!this.next;
    if (holder) this.holderSkills.show(holder.skill, 'small', 0);
  }

  /** Where the cards have no skills to show, they leave room for the whole office. */
  private showRoom(): void {
    const isBare = !this.holder && !this.needSkills.visible;
    // A bare pair of texts takes 50 + 78 = 128 in place of two strips of 112, which leaves 96 more
    // for the picture.
    this.lblNoSkills.height = isBare ? 50 : STRIP;
    this.lblVacantTip.height = isBare ? 78 : STRIP;
    const isWhole = isBare || !this.next;
    // For type 3 this gives FDepartmentRoom_3_png for the whole office and
    // FDepartmentRoom_Low3_png for the low one.
    this.imgRoom.source = `FDepartmentRoom_${isWhole ? '' : 'Low'}${this.viewData}_png`;
    this.grpBelowRoom.paddingTop = isWhole ? WHOLE_ROOM : 0;
  }

  private showOffers(): void {
    const { holder, next, post } = this;
    // The price of a hunt, the cost of the upgrade and the words for the top exclude each other:
    // exactly one of them is visible. A vacant post whose row has HuntingOpen at 0 still shows the
    // cost.
    const canHunt = !!next && !holder && post.HuntingOpen !== 0;
    this.grpHunt.visible = this.huntPrice.visible = canHunt;
    this.grpCost.visible = !!next && !canHunt;
    this.lblAtTop.visible = !next;
    this.btnUpgrade.text = text(holder ? TEXT.upgrade : TEXT.appoint);
    this.btnUpgrade.whyNot = next ? null : text(TEXT.atTop);
    if (canHunt) this.showHuntPrice(lumo.DepartmentData.getHuntPrice(post));
    if (next) this.showCost(next.UpgradeCash);
  }

  private showHuntPrice(price: number): void {
    const { Gold, BindingGold } = lumo.RoleData;
    const gold = markup(lumo.Utils.getRichGold2Cost(MoneyEvent.StaffHeadHire));
    // Both kinds of gold count together, and an exact match is enough: 30 and 20 meet a price of
    // 50. At price 0 the text names no figure and the free mark appears.
    const figure = priceFigure(price, price <= Gold + BindingGold);
    this.freeMark.visible = price === 0;
    this.huntPrice.text = price ? rich(TEXT.huntPrice, gold, figure) : rich(TEXT.freeHunt);
  }

  private showCost(cash: number): void {
    this.lblCost.text = cash ? lumo.Utils.ConvertNumberCommon(cash) : text(TEXT.free);
    // A cost equal to the cash in hand is still met; only a higher one changes the colour.
    this.lblCost.textColor = cash > lumo.RoleData.Cash ? colours.unmet : colours.text;
  }

  private showPosts(): void {
    const popup = lumo.UpManager.CurrentPanel;
    // Another kind of panel may be current, and that has no tab to select.
    if (popup instanceof lumo.PopTabView) popup.selectTab(POSTS_TAB);
  }

  private openPost(): void {
    const { holder } = this;
    // The order matters: without a next row the tap only brings a message, even if somebody holds
    // the post.
    if (!this.next) lumo.MessageTip.AddMessageInfo2Tag(TEXT.cannotRise);
    else if (holder) notify(lumo.StaffCommand.STAFF_INFO, holder);
    else notify(lumo.DepartmentCommand.DEPARTMENT_STAFF, this.position);
  }

  private hunt(): void {
    // The holder is read at the tap, so a post filled since the button was drawn gets a message
    // and no request goes out.
    if (this.holder) lumo.MessageTip.AddMessageError2Tag(TEXT.postHeld);
    else lumo.DepartmentData.reqStaffHeadHunting(this.position);
  }

  private upgrade(): void {
    const { next } = this;
    // With the post vacant the same button serves to appoint, so it does what a tap on the holder
    // does. At the top this ends in the message there.
    if (!this.holder || !next) return this.openPost();
    if (!lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_CASH, next.UpgradeCash, MoneyEvent.UpDepartment)) return;
    lumo.DepartmentData.ReqDepartmentUpgrade(this.viewData, () => {
      // By now the player may be looking at something else.
      if (lumo.UpManager.CurrentPanel?.contains(this)) lumo.UpManager.history();
    });
  }

  override getGuideNode(): DisplayObject {
    return this.holder ? this.btnUpgrade : this.grpHolder.head;
  }
}
