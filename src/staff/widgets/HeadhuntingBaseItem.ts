/*
 * Draws a selectable row for one member of staff and leaves the four captioned values to its
 * heirs. Captions are written once, when the children exist; everything else is written anew for
 * each record. An heir therefore puts fixed words in setTitle and whatever depends on the record
 * in setFace.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { StaffModel } from '../model/StaffModel.ts';
import { StaffUtil } from '../model/StaffUtil.ts';
import type { StaffHead } from './StaffHead.ts';
import type { StaffSkillStrip } from './StaffSkillStrip.ts';

/** A row that can be chosen: head, name, skills, and four captioned values that its heirs fill. */
export class HeadhuntingBaseItem<
  Staff extends StaffModel & { isCheck?: boolean } = StaffModel & { isCheck?: boolean },
> extends ListItemRenderer<Staff> {
  declare plate: Image;
  declare Group_Select: Group;
  declare Group_Skill: StaffSkillStrip;
  declare m_pHeadCom: StaffHead;
  declare Lbl_Name: Label;
  declare m_pItemText1: Label;
  declare m_pItemText2: Label;
  declare m_pItemText3: Label;
  declare m_pItemText4: Label;
  declare m_pItemValue1: Label;
  declare m_pItemValue2: Label;
  declare m_pItemValue3: Label;
  declare m_pItemValue4: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('staff/staffCenter', 'StaffListItemSelectSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // Comes after the super call, since the captions are written to labels that must exist by
    // then.
    this.setTitle();
  }

  protected override dataChanged(): void {
    // Without a record nothing is touched, so the row keeps its last contents.
    if (!this.data) return;
    // isCheck may be absent, which counts as not chosen.
    this.Group_Select.visible = Boolean(this.data.isCheck);
    this.Group_Skill.skills = this.data.skill;
    this.m_pHeadCom.setFace(this.data);
    this.plate.tint = StaffUtil.getSavvyGround(this.data.savvy);
    this.Lbl_Name.text = StaffUtil.nameOf(this.data);
    // Comes last, so an heir can change what was written above.
    this.setFace(this.data);
  }

  /** Writes the captions, once. */
  protected setTitle(): void {}

  /** Writes the values, for each record. */
  protected setFace(_staff: Staff): void {}
}
