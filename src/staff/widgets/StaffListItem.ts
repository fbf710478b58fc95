import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { colours } from '../../ui/skins/look.ts';
import { StaffPost } from '../model/posts.ts';
import type { StaffModel } from '../model/StaffModel.ts';
import { StaffUtil } from '../model/StaffUtil.ts';
import type { StaffHead } from './StaffHead.ts';
import type { StaffSkillStrip } from './StaffSkillStrip.ts';

/** In a list with ticks, rows are copies that say whether they are ticked. */
export type StaffRow = StaffModel & { isSelect?: boolean };

/** One of the player's staff: who he is, where he works, what he can do, and one figure at the end. */
export abstract class StaffListItem extends ListItemRenderer<StaffRow> {
  declare plate: Image;
  declare m_pHeadCom: StaffHead;
  declare Lbl_Name: Label;
  declare Lbl_Savvy: Label;
  declare Lbl_Post: Label;
  declare Group_Skill: StaffSkillStrip;
  declare Img_Figure: Image;
  declare Lbl_Figure: Label;
  /** A word under the figure. */
  declare Lbl_Remark: Label;
  /** Leads to his workplace, in the lists that offer that. */
  declare Btn_Place: Group;
  declare Img_Tick: Image;
  declare Img_Chosen: Image;

  constructor(skin: string) {
    super();
    this.skinName = lumo.Utils.getAppSkin('staff', skin);
  }

  protected override dataChanged(): void {
    const staff = this.data;
    if (!staff) return;
    this.m_pHeadCom.setFace(staff);
    this.plate.tint = StaffUtil.getSavvyGround(staff.savvy);
    this.Lbl_Name.text = StaffUtil.nameOf(staff);
    this.Lbl_Savvy.text = StaffUtil.savvyName(staff.savvy);
    this.Lbl_Savvy.textColor = StaffUtil.getSavvyInk(staff.savvy);
    this.Lbl_Post.text = StaffUtil.describePost(staff);
    this.Lbl_Post.textColor = staff.position === StaffPost.IDLE ? colours.gold : colours.soft;
    this.Group_Skill.skills = staff.skill;
    this.Img_Tick.visible = staff.isSelect !== undefined;
    this.Img_Tick.source = staff.isSelect ? 'FCommon_CheckOn_png' : 'FCommon_CheckOff_png';
    this.Img_Chosen.visible = Boolean(staff.isSelect);
    this.showEnd(staff);
  }

  /** What this list is about. */
  protected abstract showEnd(staff: StaffRow): void;

  protected showFigure(picture: string, figure: string): void {
    this.Img_Figure.source = picture;
    this.Lbl_Figure.text = figure;
  }

  protected showRemark(key: string, colour: number): void {
    this.Lbl_Remark.visible = key !== '';
    this.Lbl_Remark.text = key && lumo.Language.getLanguage(key);
    this.Lbl_Remark.textColor = colour;
  }
}
