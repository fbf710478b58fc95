import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { Config } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { StaffModel } from '../../staff/model/StaffModel.ts';
import type { StaffPortrait } from '../../staff/widgets/StaffPortrait.ts';
import type { StaffSkillStrip } from '../../staff/widgets/StaffSkillStrip.ts';
import { colours } from '../../ui/skins/look.ts';
import { isKeeper } from '../model/formulas.ts';

/** A copy of the roster's record. */
export type ShopStaffRow = StaffModel & { isCheck?: boolean; list_type?: number };

const TEXT = { soMuchOf: 730022, hobbies: 201000 };

const { met: KEEPER, onYellow: OTHER } = colours;

/** The card of somebody who works in a shop. */
export class ShopStaffItem extends ListItemRenderer<ShopStaffRow> {
  declare m_pHeadCom: StaffPortrait;
  declare Group_Skill: StaffSkillStrip;
  declare Lbl_Post: Label;
  declare Lbl_Loyalty: Label;
  declare Lbl_Hobby: Label;
  declare Img_Chosen: Image;

  constructor(skin = 'ShopStaffCardSkin') {
    super();
    this.skinName = lumo.Utils.getAppSkin('shop', skin);
  }

  protected override dataChanged(): void {
    const staff = this.data;
    if (!staff) return;
    this.m_pHeadCom.setFace(staff);
    this.Group_Skill.skills = staff.skill;
    this.Img_Chosen.visible = Boolean(staff.isCheck);
    this.Lbl_Post.text = lumo.StaffData.GetStaffTitle(staff.position);
    this.Lbl_Post.textColor = isKeeper(staff) ? KEEPER : OTHER;
    this.Lbl_Loyalty.text = text(TEXT.soMuchOf, staff.loyalty, Config.StaffLevel[staff.level]?.LoyaltyLimit ?? 0);
    this.Lbl_Hobby.text = text(TEXT.hobbies + staff.interest);
  }
}

/** A supervisor, who knows more than a clerk. */
export class ShopSupervisorItem extends ShopStaffItem {
  constructor() {
    super('SupervisorCardSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    Object.assign(this.m_pHeadCom.m_pName, { size: 30, left: 162 });
  }
}
