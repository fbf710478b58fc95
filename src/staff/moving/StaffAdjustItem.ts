/*
 * Draws one person's card in the lists where staff are moved, and takes the player to his profile
 * or to his shop on the map. Taps are wired once, when the skin's children exist; after that
 * showMore writes a row into the parts, setting each part it touches on every call. The row's
 * suitsShop flag colours the hobby and, for somebody idle, replaces the line that names his post.
 */
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { colours } from '../../ui/skins/look.ts';
import { StaffPost } from '../model/posts.ts';
import { StaffUtil } from '../model/StaffUtil.ts';
import { StaffCard } from '../widgets/StaffCard.ts';
import type { StaffRow } from '../widgets/StaffTicks.ts';
import type { StaffSkillStrip } from '../widgets/StaffSkillStrip.ts';

const { met: SUITS, gold: HOBBY, soft: OTHER } = colours;

/** Somebody who can be moved: with his skills, his hobby and his post, and the way to his shop on the map. */
export class StaffAdjustItem extends StaffCard<StaffRow & { suitsShop?: boolean }> {
  declare Group_Skills: StaffSkillStrip;
  declare Lbl_Hobby: Label;
  /** What he is there. */
  declare Lbl_Title: Label;
  /** Where he works. */
  declare Lbl_Post: Label;
  declare Btn_Place: Group;
  declare Btn_Profile: Group;
  declare Img_Tick: Image;
  declare Img_Chosen: Image;

  constructor() {
    super('staffAdjust/StaffAdjustItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.opensProfile(this.Btn_Profile);
    this.tap(this.Btn_Place, (event) => {
      // Otherwise the tap would travel on to the card's ancestors, where it could count as a tap
      // on the row.
      event.stopPropagation();
      this.onGotoMap();
    });
  }

  protected override showMore(staff: StaffRow & { suitsShop?: boolean }): void {
    this.Img_Tick.source = staff.isSelect ? 'FCommon_CheckOn_png' : 'FCommon_CheckOff_png';
    this.Img_Chosen.visible = Boolean(staff.isSelect);
    this.Group_Skills.skills = staff.skill;
    this.Lbl_Hobby.text = StaffUtil.hobbyName(staff.interest);
    this.Lbl_Hobby.textColor = staff.suitsShop ? SUITS : HOBBY;
    const isIdle = staff.position === StaffPost.IDLE;
    // Somebody with a post keeps the line that says where he works, even if his hobby fits.
    const suits = isIdle && Boolean(staff.suitsShop);
    const [place, title] = [StaffUtil.workplaceOf(staff), lumo.StaffData.GetStaffTitle(staff.position)];
    this.Lbl_Title.text = title;
    // Without a workplace Lbl_Post may fall back to the title, so it is hidden here lest it stand
    // twice.
    this.Lbl_Title.visible = Boolean(place);
    this.Lbl_Post.text = suits ? text('staff.suitsShop') : place || title;
    this.Lbl_Post.textColor = suits ? SUITS : OTHER;
    this.Btn_Place.visible = staff.building_id > 0;
  }

  onGotoMap(): void {
    const shop = this.data && lumo.ShopData.GetShopData(this.data.building_id);
    if (shop) lumo.Utils.jumpArea(shop.map_type, shop.y, shop.x, shop.server_id);
  }
}
