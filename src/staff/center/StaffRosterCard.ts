/*
 * Adds score, post, skills and two warning signs to the common staff card, by overriding its
 * `groundOf` and `showMore`. It keeps no state: what it shows comes from the staff passed in and
 * from the shared data.
 */
import { figure } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { colours } from '../../ui/skins/look.ts';
import { ConfigStaffLevel } from '../model/ConfigStaffLevel.ts';
import { StaffPost } from '../model/posts.ts';
import type { StaffModel } from '../model/StaffModel.ts';
import { StaffUtil } from '../model/StaffUtil.ts';
import { StaffCard } from '../widgets/StaffCard.ts';
import type { StaffSkillStrip } from '../widgets/StaffSkillStrip.ts';

const { gold: IDLE, soft: AT_WORK } = colours;

/** With his score, where he works, and what he can do. */
export class StaffRosterCard extends StaffCard {
  declare Lbl_Score: Label;
  declare Lbl_Post: Label;
  declare Group_Skills: StaffSkillStrip;
  /** He may be promoted. */
  declare Img_Ready: Image;
  /** He may soon leave. */
  declare Img_Unhappy: Image;

  constructor() {
    super('StaffRosterCardSkin');
  }

  /**
   * A savvy of 3 gives `FRoster_Card3_png`, so a picture is needed for each value.
   */
  protected override groundOf(savvy: number): string {
    return `FRoster_Card${savvy}_png`;
  }

  protected override showMore(staff: StaffModel): void {
    this.Lbl_Score.text = figure(lumo.StaffData.GetStaffScore(staff.staff_id));
    // Where the workplace is an empty string, the title of his post is shown.
    this.Lbl_Post.text = StaffUtil.workplaceOf(staff) || lumo.StaffData.GetStaffTitle(staff.position);
    this.Lbl_Post.textColor = staff.position === StaffPost.IDLE ? IDLE : AT_WORK;
    this.Group_Skills.skills = staff.skill;
    // Exactly half still counts as content.
    this.Img_Unhappy.visible = staff.loyalty_ratio < 0.5;
    // Both signs stand in the same spot of the skin, so unhappiness hides the arrow.
    this.Img_Ready.visible = !this.Img_Unhappy.visible && ConfigStaffLevel.canRise(staff);
  }
}
