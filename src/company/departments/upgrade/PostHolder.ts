/*
 * Shows the holder of a post with head, name, stars and level, or else a picture and words for a
 * vacancy; one call to show sets up either case.
 */
import { text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { AnySkin } from '../../../engine/skin/skin.ts';
import { lumo } from '../../../lumo.ts';
import type { StaffModel } from '../../../staff/model/StaffModel.ts';
import type { Star } from '../../../ui/controls/Star.ts';
import type { StaffHeadIcon } from '../../../ui/icons/StaffHeadIcon.ts';
import { CComponent } from '../../../ui/panel/CComponent.ts';

const TEXT = { vacant: 600052, nobody: 600053, level: 600003 };

/** Who holds a post, or that it is vacant. */
export class PostHolder extends CComponent {
  declare imgHeadBg: Image;
  declare head: StaffHeadIcon;
  declare lblPost: Label;
  declare lblHolder: Label;
  declare grpRank: Group;
  declare holderStars: Star;
  declare lblHolderLevel: Label;

  protected override usualSkin(): AnySkin {
    return lumo.PostHolderSkin;
  }

  /** `seat` is the picture of the vacant post. */
  show(holder: StaffModel | undefined, post: string, seat: string): void {
    // The rank is hidden as a whole, because the vacant path returns before the stars and the
    // level are set and would leave those of the last holder.
    this.grpRank.visible = !!holder;
    this.imgHeadBg.source = lumo.IconHelper.getStaffHeadBg(holder?.savvy);
    // A vacancy is announced in the line that otherwise names the post, so the name passed in is
    // not shown then.
    this.lblPost.text = holder ? post : text(TEXT.vacant);
    this.lblHolder.text = holder ? lumo.StaffUtil.nameOf(holder) : text(TEXT.nobody);
    if (!holder) return this.head.setIcon(seat);
    this.head.setStaffHead(holder.head);
    this.holderStars.setStaffStar(holder.stars, true);
    this.lblHolderLevel.text = text(TEXT.level, holder.level);
  }
}
