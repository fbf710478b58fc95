/*
 * Adapts the public building tab to buildings that house staff: it hides the figures about people,
 * swaps two icons, and replaces the step that writes the figures, while the base panel keeps the
 * rest of the flow.
 */
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { PublicBuildingInfoPanel } from './PublicBuildingInfoPanel.ts';

const TEXT = { onceOpened: 599431, onceFilled: 599432, staffRoom: 599433 };

/** The same for the two buildings that draw nobody, and make room for more staff. */
export class CompanyBuildingInfoPanel extends PublicBuildingInfoPanel {
  override onCreate(): void {
    this.grpPeople.visible = false;
    this.imgReach.source = this.imgAddition.source = 'FStaff_StaffIcon_png';
    super.onCreate();
  }

  /**
   * The number of held posts stands in for director_num, so the room follows the posts on display.
   */
  protected override showFigures(building_type: number): void {
    const { post, posts } = this;
    const director_num = posts.filter(({ holder }) => holder).length;
    this.lblReach.text = text(TEXT.staffRoom, lumo.ConfigBuildingPublic.staffRoomOf({ building_type, director_num }));
    if (!post) return;
    this.lblAddition.text = `+${post.row.DirectorAddStaffNum}`;
    this.lblTip.text = text(post.isLocked ? TEXT.onceOpened : TEXT.onceFilled, post.row.DirectorAddStaffNum);
  }
}
