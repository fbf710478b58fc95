import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { Config, type Row } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { colours } from '../../ui/skins/look.ts';
import { skillTypeOf } from '../model/formulas.ts';
import type { StaffSkillEntry } from '../model/StaffModel.ts';
import { StaffUtil } from '../model/StaffUtil.ts';
import type { StaffSkillItem } from '../widgets/StaffSkillItem.ts';

export interface SkillStep extends StaffSkillEntry {
  isTop: boolean;
  isTicked: boolean;
  /** How the last try went; absent if it was not tried. */
  hasRisen?: boolean;
}

/** A skill on its way to the next level. */
export class StaffSkillUpItem extends ListItemRenderer<SkillStep> {
  declare m_pSkill: StaffSkillItem;
  declare Lbl_Name: Label;
  declare Lbl_Step: Label;
  /** Who wants it, or how the last try went. */
  declare Lbl_Use: Label;
  declare Img_Kind: Image;
  declare Img_Mark: Image;
  declare Img_Tick: Image;
  declare Img_Chosen: Image;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('staff/staffSkill', 'StaffSkillUpItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { skill_id, level, isTop, isTicked, hasRisen } = this.data;
    this.m_pSkill.setSkill(skill_id, level);
    this.Lbl_Name.text = StaffUtil.skillName(skill_id);
    this.Lbl_Step.text = isTop ? text('staff.train.atTop') : `${text('staff.level', level)} → ${level + 1}`;
    this.Img_Kind.source = lumo.IconHelper.getStaffEffSavvyBg(skillTypeOf(skill_id));
    this.Img_Tick.visible = !isTop;
    this.Img_Tick.source = isTicked ? 'FCommon_CheckOn_png' : 'FCommon_CheckOff_png';
    this.Img_Chosen.visible = isTicked;
    this.Img_Mark.visible = hasRisen !== undefined;
    this.Img_Mark.source = hasRisen ? 'FStaffTrain_Success_png' : 'FStaffTrain_Failure_png';
    this.Img_Mark.scaleX = this.Img_Mark.scaleY = 1;
    this.Lbl_Use.text =
      hasRisen === undefined ? useOf(skill_id) : text(hasRisen ? 'staff.skill.rose' : 'staff.skill.stayed');
    this.Lbl_Use.textColor = hasRisen ? colours.met : colours.soft;
  }

  stampMark(): void {
    if (!this.Img_Mark.visible) return;
    const sized = (scale: number) => ({ scaleX: scale, scaleY: scale });
    this.tween(this.Img_Mark).set(sized(2.2)).to(sized(0.85), 160).to(sized(1), 90);
  }
}

/** Some skills make a good manager in a few kinds of shops, of which it names one; the others are for departments. */
function useOf(skillId: number): string {
  const { ConfigBuildingShop, StaffData } = lumo;
  const wanted = ({ NeedSkill }: Row<'BuildingShop'>): boolean =>
    StaffData.splitSkillString(String(NeedSkill)).includes(skillId);
  const shops = Object.values(Config.BuildingShop).filter(wanted);
  if (!shops.length) return text('staff.skill.forPosts');
  const names = shops.map(({ ShopType }) => text(ConfigBuildingShop.GetShopTypeLanguageID(ShopType)));
  return names.length > 1 ? `${names[0]} +${names.length - 1}` : names[0];
}
