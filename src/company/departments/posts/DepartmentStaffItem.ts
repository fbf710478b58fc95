import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { StaffModel, StaffSkillEntry } from '../../../staff/model/StaffModel.ts';
import type { StaffHead } from '../../../staff/widgets/StaffHead.ts';
import type { StaffSkillItem } from '../../../staff/widgets/StaffSkillItem.ts';
import { SkillState } from './candidates.ts';

export const SKILLS_A_LINE = 6;

const LEVEL_COLOURS: Record<number, number> = { [SkillState.Enough]: 0x7ef029, [SkillState.TooLow]: 0xff6b7d };
const PLAIN_LEVEL = 0xfaf9fa;

type Skill = StaffSkillEntry & { state?: number };
export type CandidateRow = Omit<StaffModel, 'skill' | 'copyData'> & { skill: readonly Skill[]; isCheck?: boolean };

/** A candidate for a post, with his skills coloured by what they are worth for it. The shops' lists use it too. */
export class DepartmentStaffItem extends ListItemRenderer<CandidateRow> {
  static readonly LIST_TYPE_KEY = 'list_type';
  static readonly LIST_TYPE_SHOP_STAFF = 1;
  static readonly LIST_TYPE_SHOP_COMMISSION = 2;

  declare plate: Image;
  declare head: StaffHead;
  declare lblName: Label;
  declare lblPost: Label;
  declare imgCheck: Image;
  declare imgChosen: Image;
  /** Lines of cells, each a skill over its name. */
  declare grpSkills: Group;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('department', 'departmentStaffItemSkin');
  }

  protected override dataChanged(): void {
    const staff = this.data;
    if (!staff) return;
    this.head.setFace(staff);
    this.plate.tint = lumo.StaffUtil.getSavvyGround(staff.savvy);
    this.lblName.text = lumo.StaffData.getStaffName(staff.family_name, staff.head);
    this.lblPost.text = lumo.StaffData.GetStaffTitle(staff.position);
    this.imgCheck.visible = this.imgChosen.visible = !!staff.isCheck;
    for (const [index, line] of (this.grpSkills.children as Group[]).entries()) {
      const skills = staff.skill.slice(index * SKILLS_A_LINE);
      line.visible = index === 0 || skills.length > 0;
      if (line.visible) line.children.forEach((cell, place) => showSkill(cell as Group, skills[place]));
    }
  }
}

function showSkill(cell: Group, skill: Skill | undefined): void {
  const [icon, name] = cell.children as [StaffSkillItem, Label];
  cell.visible = !!skill;
  if (!skill) return;
  name.text = lumo.StaffUtil.skillName(skill.skill_id);
  icon.setSkill(skill.skill_id, skill.level, skill.state === SkillState.Missing);
  icon.setLevelColor(LEVEL_COLOURS[skill.state ?? SkillState.NotNeeded] ?? PLAIN_LEVEL);
}
