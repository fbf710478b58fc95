/*
 * Draws one candidate: face, name, title, check mark and a grid of skills. dataChanged picks one
 * of two cell sizes by the number of skills, lays out the cells that the skin already holds, and
 * lets showSkill fill each one in use. Cells are reused and not created, so each is set visible or
 * hidden anew whenever the data changes.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { TeamFace } from '../../../contest/team/TeamFace.ts';
import { lumo } from '../../../lumo.ts';
import type { StaffModel, StaffSkillEntry } from '../../../staff/model/StaffModel.ts';
import type { StaffSkillItem } from '../../../staff/widgets/StaffSkillItem.ts';
import { SkillState } from './candidates.ts';

/**
 * The seventh skill starts a second line and switches all cells to the small size.
 */
const SKILLS_A_LINE = 6;
/** A skill over its name: large where one line holds all, else so that two do. */
const LARGE = { height: 96, icon: { width: 72, height: 72, scaleX: 1, scaleY: 1 } };
const SMALL = { height: 63, icon: { width: 50, height: 50, scaleX: 0.78, scaleY: 0.78 } };

const LEVEL_COLOURS: Record<number, number> = { [SkillState.Enough]: 0x7ef029, [SkillState.TooLow]: 0xff6b7d };
const PLAIN_LEVEL = 0xfaf9fa;

type Skill = StaffSkillEntry & { state?: number };
/**
 * The row carries its own skill list, whose entries may hold a state, and does without copyData,
 * so a plain object will do.
 */
export type CandidateRow = Omit<StaffModel, 'skill' | 'copyData'> & { skill: readonly Skill[]; isCheck?: boolean };

/** A candidate for a post, with his skills coloured by what they are worth for it. The shops' lists use it too. */
export class DepartmentStaffItem extends ListItemRenderer<CandidateRow> {
  static readonly LIST_TYPE_KEY = 'list_type';
  static readonly LIST_TYPE_SHOP_STAFF = 1;
  static readonly LIST_TYPE_SHOP_COMMISSION = 2;

  declare head: TeamFace;
  declare lblName: Label;
  declare lblPost: Label;
  declare imgCheck: Image;
  declare imgChosen: Image;
  /** Cells, each a skill and its name. */
  declare grpSkills: Group;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('department', 'departmentStaffItemSkin');
  }

  protected override dataChanged(): void {
    const staff = this.data;
    if (!staff) return;
    this.head.setFace(staff);
    this.lblName.text = lumo.StaffUtil.nameOf(staff);
    this.lblPost.text = lumo.StaffData.GetStaffTitle(staff.position);
    this.imgCheck.visible = this.imgChosen.visible = !!staff.isCheck;
    const { skill } = staff;
    const { height, icon } = skill.length > SKILLS_A_LINE ? SMALL : LARGE;
    for (const [n, cell] of (this.grpSkills.children as Group[]).entries()) {
      cell.visible = n < skill.length;
      if (!cell.visible) continue;
      const line = Math.floor(n / SKILLS_A_LINE);
      Object.assign(cell, { x: (n % SKILLS_A_LINE) * cell.width, y: line * height, height });
      // The icon must stay the first child and the name the second; showSkill relies on the same
      // order.
      Object.assign(cell.getChildAt(0)!, icon);
      showSkill(cell, skill[n]);
    }
  }
}

function showSkill(cell: Group, { skill_id, level, state }: Skill): void {
  const [icon, name] = cell.children as [StaffSkillItem, Label];
  name.text = lumo.StaffUtil.skillName(skill_id);
  icon.setSkill(skill_id, level, state === SkillState.Missing);
  // Missing, NotNeeded and no state at all have no entry in the table and come out in the plain
  // colour; Missing is told apart by the flag given to setSkill.
  icon.setLevelColor(LEVEL_COLOURS[state ?? SkillState.NotNeeded] ?? PLAIN_LEVEL);
}
