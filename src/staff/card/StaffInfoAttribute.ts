/*
 * Fills the upper half of a staff card and sends the player on to items, stars and levels. The
 * owner sets info and then calls onrefresh, which writes everything from that record; setting info
 * alone changes nothing on screen. Explanations and plus buttons are wired by name from two
 * tables, whose keys must match the fields of the class. The buttons change nothing themselves but
 * send commands, and a new refresh shows the outcome.
 */
import { PropUseType } from '../../core/shared/companyTypes.ts';
import { Config } from '../../core/tables/Config.ts';
import { figure, notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { Star } from '../../ui/controls/Star.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { Meter } from '../../ui/pieces/Meter.tsx';
import { colours } from '../../ui/skins/look.ts';
import { ConfigStaffLevel } from '../model/ConfigStaffLevel.ts';
import type { StaffModel } from '../model/StaffModel.ts';
import { StaffUtil } from '../model/StaffUtil.ts';

/** Six things make him: each explains itself at a tap. */
const TIPS = { Level: 509048, Exp: 509049, Ability: 509050, Loyalty: 509051, Salary: 509052, Savvy: 509053 } as const;
/** What the plus button beside four of them uses on him. */
const ITEMS = { Exp: 9056, Ability: 9057, Loyalty: 9001, Salary: 9085 } as const;

/**
 * The keys serve as field names in onCreate, so a new entry needs a field of that name, and an
 * improvable one also a group named with Add_ before it.
 */
const attributes = Object.keys(TIPS) as (keyof typeof TIPS)[];
const improvable = Object.keys(ITEMS) as (keyof typeof ITEMS)[];

/** Against what the next level needs; at the top there is nothing left to reach. */
function showGrowth(meter: Meter, value: number, needed: number | undefined): void {
  // With 120 of 300 the bar is blue and the figure names both numbers. Without a next level the
  // value is measured against itself, so 120 fills the bar in green and stands alone.
  const isEnough = value >= (needed ?? 0);
  meter.progress = [value, needed ?? value];
  meter.figure.text = [value, needed]
    .filter((amount) => amount !== undefined)
    .map(figure)
    .join(' / ');
  meter.figure.textColor = isEnough ? colours.met : colours.text;
  meter.colour = isEnough ? 'green' : 'blue';
}

/** The upper half of a card: portrait, the six things that make him, and the ways up. */
export class StaffInfoAttribute extends BasePanel {
  declare Lbl_Name: Label;
  declare Lbl_Hobby: Label;
  declare Lbl_Score: Label;
  /** The light that he stands in, in the colour of his talent. */
  declare Img_Savvy: Image;
  declare Img_Icon: Image;
  declare m_pStar: Star;
  declare Level: Label;
  declare Savvy: Label;
  declare Exp: Meter;
  declare Ability: Meter;
  declare Loyalty: Meter;
  declare Salary: Group;
  declare Lbl_Salary: Label;
  declare Add_Exp: Group;
  declare Add_Ability: Group;
  declare Add_Loyalty: Group;
  declare Add_Salary: Group;
  declare Btn_Help: Image;
  declare Btn_UpStar: ComButton;
  declare Btn_UpLevel: ComButton;

  /**
   * Null until the card has found its record; refreshing and using items do nothing until then.
   */
  info: StaffModel | null = null;

  constructor() {
    super();
    this.initApp('staff/staffInfo/StaffInfoAttributeSkin');
  }

  override onCreate(): void {
    super.onCreate();
    for (const name of attributes) lumo.TipsManager.registerTips(this[name], text(TIPS[name]));
    for (const name of improvable) {
      this.tap(this[`Add_${name}`], () => this.useItem(ITEMS[name]), { spring: true });
    }
    this.tap(this.Btn_Help, this.explain, { spring: true });
    this.tap(this.Btn_UpStar, () => this.info && notify(lumo.StaffCommand.STAFF_STARUPGRADE, this.info));
    // The list of one narrows the training popup to this member.
    this.tap(this.Btn_UpLevel, () => notify(lumo.StaffCommand.STAFF_TRAIN_UP, { list: [this.info] }));
  }

  override onrefresh(): void {
    const staff = this.info;
    if (!staff) return;
    // On the competition's map the score comes with the record; elsewhere StaffData works from the
    // id.
    const score = lumo.SceneData.inBcMap ? staff.score : lumo.StaffData.GetStaffScore(staff.staff_id);
    this.Lbl_Name.text = StaffUtil.nameOf(staff);
    this.Lbl_Hobby.text = StaffUtil.hobbyName(staff.interest);
    this.Lbl_Score.text = figure(score);
    this.Img_Savvy.tint = StaffUtil.getSavvyLight(staff.savvy);
    this.Img_Icon.source = lumo.IconHelper.getStaffBodyIcon(staff.head);
    this.m_pStar.setStaffStar(staff.stars, true, true);
    this.Level.text = text('staff.level', staff.level);
    this.Savvy.text = StaffUtil.savvyName(staff.savvy);
    this.Lbl_Salary.text = figure(staff.salary);
    // Undefined at the top level, which the lines below take as nothing more being needed.
    const next = Config.StaffLevel[staff.level + 1];
    showGrowth(this.Exp, staff.exp, next?.NeedExperience);
    showGrowth(this.Ability, staff.ability, next?.NeedAbility);
    // Two things make him unhappy: loyalty below the next level's need, or a ratio under one half.
    // Loyalty 40 against a need of 60 is red even at a ratio of 0.7; at the top level only the
    // ratio counts.
    const isUnhappy = staff.loyalty < (next?.NeedLoyalty ?? 0) || staff.loyalty_ratio < 0.5;
    // Unlike experience and ability, loyalty is measured against his cap and not against the next
    // level.
    this.Loyalty.progress = [staff.loyalty, ConfigStaffLevel.capsOf(staff).loyalty];
    this.Loyalty.figure.textColor = isUnhappy ? colours.unmet : colours.text;
    this.Loyalty.colour = isUnhappy ? 'red' : 'blue';
    // A missing row for the next star means that he is at the top, and the button then gives that
    // as its reason.
    this.Btn_UpStar.whyNot = Config.StaffStar[staff.stars + 1] ? null : text('staff.topStars');
    this.Btn_UpLevel.whyNot = Config.StaffLevel[staff.level + 1] ? null : text('staff.topLevel');
    this.Btn_UpLevel.showRedPoint(ConfigStaffLevel.canRise(staff));
    this.showGuideWithType(lumo.GuideUI.StaffInfoAttribute);
  }

  /** The competition's staff are only looked at. */
  showBcType(): void {
    this.currentState = 'Bc';
    for (const name of improvable) this[`Add_${name}`].visible = false;
    this.Btn_Help.visible = this.Btn_UpStar.visible = this.Btn_UpLevel.visible = false;
    // Besides hiding the buttons, this stops touches on everything inside, the explanations at a
    // tap included.
    this.touchChildren = false;
  }

  /**
   * Gathers the same texts that the single taps show, one to a line in the order of TIPS.
   */
  private explain(): void {
    const tips = attributes.map((name) => text(TIPS[name])).join('\n');
    lumo.UpManager.tell(tips);
  }

  private useItem(item_id: number): void {
    if (!this.info) return;
    // With none in the bag the player is sent to the mall for that very item, and no use is asked
    // for.
    const number = lumo.BagData.GetNum(item_id);
    // The mall sells them.
    if (!number) return notify(lumo.MallCommand.USED_MALL, item_id);
    // The number sent is the whole stock: with 7 in the bag it is 7, not 1.
    notify(lumo.BagCommand.ITEM_USE, {
      item_id,
      number,
      use_type: PropUseType.PUT_STAFF,
      staff_id: this.info.staff_id,
    });
  }
}
