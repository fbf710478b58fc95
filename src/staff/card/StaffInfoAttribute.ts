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
import { colours } from '../../ui/skins/look.ts';
import { ConfigStaffLevel } from '../model/ConfigStaffLevel.ts';
import type { StaffModel } from '../model/StaffModel.ts';
import { StaffUtil } from '../model/StaffUtil.ts';

interface Attribute {
  name: string;
  tip: number;
  /** What the plus button uses on him. */
  item?: number;
  read(staff: StaffModel): [figure: string, colour?: number];
}

/** Against what the next level needs. */
function towards(level: number, value: number, need: 'NeedExperience' | 'NeedAbility'): [string, number?] {
  const needed = Config.StaffLevel[level + 1]?.[need];
  if (needed === undefined) return [figure(value)];
  return [`${figure(value)} / ${figure(needed)}`, value >= needed ? colours.met : undefined];
}

export const staffAttributes: readonly Attribute[] = [
  { name: 'Level', tip: 509048, read: ({ level }) => [text('staff.level', level)] },
  { name: 'Exp', tip: 509049, item: 9056, read: ({ level, exp }) => towards(level, exp, 'NeedExperience') },
  { name: 'Ability', tip: 509050, item: 9057, read: ({ level, ability }) => towards(level, ability, 'NeedAbility') },
  {
    name: 'Loyalty',
    tip: 509051,
    item: 9001,
    read: (staff) => [
      `${figure(staff.loyalty)} / ${figure(ConfigStaffLevel.capsOf(staff).loyalty)}`,
      staff.loyalty < (Config.StaffLevel[staff.level + 1]?.NeedLoyalty ?? 0) || staff.loyalty_ratio < 0.5
        ? colours.unmet
        : undefined,
    ],
  },
  { name: 'Salary', tip: 509052, item: 9085, read: ({ salary }) => [figure(salary)] },
  { name: 'Savvy', tip: 509053, read: ({ savvy }) => [StaffUtil.savvyName(savvy), StaffUtil.getSavvyInk(savvy)] },
];

/** The upper half of a card: portrait, the six attributes, and the ways up. */
export class StaffInfoAttribute extends BasePanel {
  declare Lbl_Name: Label;
  declare Lbl_Hobby: Label;
  declare Lbl_Score: Label;
  /** The light that he stands in, in the colour of his talent. */
  declare Img_Savvy: Image;
  declare Img_Icon: Image;
  declare m_pStar: Star;
  declare Group_List: Group;
  declare Btn_Help: Image;
  declare Btn_UpStar: ComButton;
  declare Btn_UpLevel: ComButton;

  info: StaffModel | null = null;

  constructor() {
    super();
    this.initApp('staff/staffInfo/StaffInfoAttributeSkin');
  }

  override onCreate(): void {
    super.onCreate();
    staffAttributes.forEach(({ tip, item }, n) => {
      lumo.TipsManager.registerTips(this.partOf(n, 'line'), text(tip));
      if (item) this.tap(this.partOf(n, 'plus'), () => this.useItem(item), { spring: true });
    });
    this.tap(this.Btn_Help, this.explain, { spring: true });
    this.tap(this.Btn_UpStar, () => this.info && notify(lumo.StaffCommand.STAFF_STARUPGRADE, this.info));
    this.tap(this.Btn_UpLevel, () => notify(lumo.StaffCommand.STAFF_TRAIN_UP, { list: [this.info] }));
  }

  /** Of the nth attribute. */
  partOf(n: number, name: 'line' | 'plus'): Group {
    return (this.Group_List.getChildAt(n) as Group).getChildByName(name) as Group;
  }

  override onrefresh(): void {
    const staff = this.info;
    if (!staff) return;
    const score = lumo.SceneData.inBcMap ? staff.score : lumo.StaffData.GetStaffScore(staff.staff_id);
    this.Lbl_Name.text = StaffUtil.nameOf(staff);
    this.Lbl_Hobby.text = StaffUtil.hobbyName(staff.interest);
    this.Lbl_Score.text = figure(score);
    this.Img_Savvy.tint = StaffUtil.getSavvyLight(staff.savvy);
    this.Img_Icon.source = lumo.IconHelper.getStaffBodyIcon(staff.head);
    this.m_pStar.setStaffStar(staff.stars, true, true);
    staffAttributes.forEach(({ read }, n) => {
      const [value, textColor = colours.text] = read(staff);
      Object.assign(this.partOf(n, 'line').getChildByName('value') as Label, { text: value, textColor });
    });
    this.Btn_UpStar.whyNot = Config.StaffStar[staff.stars + 1] ? null : text('staff.topStars');
    this.Btn_UpLevel.whyNot = Config.StaffLevel[staff.level + 1] ? null : text('staff.topLevel');
    this.Btn_UpLevel.showRedPoint(ConfigStaffLevel.canRise(staff));
    this.showGuideWithType(lumo.GuideUI.StaffInfoAttribute);
  }

  /** The competition's staff are only looked at. */
  showBcType(): void {
    this.currentState = 'Bc';
    staffAttributes.forEach((_, n) => (this.partOf(n, 'plus').visible = false));
    this.Btn_Help.visible = this.Btn_UpStar.visible = this.Btn_UpLevel.visible = false;
    this.Group_List.touchChildren = false;
  }

  private explain(): void {
    const tips = staffAttributes.map(({ tip }) => text(tip)).join('\n');
    lumo.UpManager.tell(tips);
  }

  private useItem(item_id: number): void {
    if (!this.info) return;
    const number = lumo.BagData.GetNum(item_id);
    // The mall sells them.
    if (!number) return notify(lumo.MallCommand.USED_MALL, item_id);
    notify(lumo.BagCommand.ITEM_USE, {
      item_id,
      number,
      use_type: PropUseType.PUT_STAFF,
      staff_id: this.info.staff_id,
    });
  }
}
