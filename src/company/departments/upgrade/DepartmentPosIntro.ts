/*
 * Shows one post in a list and answers a tap on it, with staff_id alone telling held, open and
 * locked apart. dataChanged draws the row from the entry, and open reads the same entry again, so
 * no separate state is kept. The slot is worked out from the position whenever it is needed.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { notify, rich } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import { postName } from '../figures.ts';

const OPENS_AT_LEVEL = 603102;
/**
 * Staff ids above 0 mean a holder, so `staff_id > OPEN` covers them all.
 */
const [LOCKED, OPEN] = [-1, 0];

interface PostEntry {
  /** The holder; 0 for an open post, -1 for a locked one. */
  staff_id: number;
  position: number;
  /**
   * These two matter only for a held post; head falls back to 0 when it is missing.
   */
  head?: number;
  family_name?: number;
}

/** A department's post as the row of a list. */
export class DepartmentPosIntro extends ListItemRenderer<PostEntry> {
  declare imgBack: Image;
  declare imgHead: Image;
  declare lblPost: Label;
  declare lblName: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('department', 'DepartmentPosIntroSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this, this.open);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { staff_id, position, head = 0, family_name } = this.data;
    const isHeld = staff_id > OPEN;
    const sign = staff_id === LOCKED ? 'FPublic_PosOff_png' : 'FPublic_PosOn_png';
    this.imgBack.source = staff_id === LOCKED ? 'FCommon_IconBg168_gray_png' : 'FCommon_HeadBg_png';
    this.imgHead.source = isHeld ? lumo.IconHelper.getStaffHead(head) : sign;
    this.lblPost.text = postName(slotOf(position));
    // An old name may linger in the label of an open or locked post, but it is hidden.
    this.lblName.visible = isHeld;
    if (isHeld) this.lblName.text = lumo.StaffData.getStaffName(family_name, head);
  }

  private open(): void {
    const post = this.data;
    if (!post) return;
    // The message names the slot, so slot 4 is announced as opening at level 4. For a held post
    // the entry itself is sent as the staff record.
    if (post.staff_id === LOCKED) lumo.MessageTip.AddMessageError(rich(OPENS_AT_LEVEL, slotOf(post.position)));
    else if (post.staff_id === OPEN) notify(lumo.DepartmentCommand.DEPARTMENT_STAFF, post.position);
    else notify(lumo.StaffCommand.STAFF_INFO, post);
  }
}

/**
 * Takes the third element of getType's result. It stands below the class because the methods reach
 * it only when they are called.
 */
const slotOf = (position: number): number => lumo.StaffData.getType(position)[2];
