/*
 * Shows a member's face and opens his card on a tap. setFace both draws the head and remembers the
 * member, and the tap handler later works from that memory. Heirs can change the skin, the way the
 * head is drawn and the element that takes the tap without touching the rest.
 */
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { TouchEvent } from '../../engine/events.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { Star } from '../../ui/controls/Star.ts';
import type { StaffHeadIcon } from '../../ui/icons/StaffHeadIcon.ts';
import { CComponent2 } from '../../ui/panel/CComponent.ts';
import type { StaffModel } from '../model/StaffModel.ts';
import { StaffUtil } from '../model/StaffUtil.ts';

/**
 * Just the fields needed here, so a face can be shown without a full StaffModel.
 */
export type StaffFace = Pick<StaffModel, 'staff_id' | 'head' | 'family_name' | 'level' | 'stars' | 'savvy'>;

/** A member's head with level, stars and name, framed by his talent. A tap opens the card of one's own staff. */
export class StaffHead extends CComponent2 {
  declare m_pHeadBg: Image;
  declare m_pIcon: StaffHeadIcon;
  declare m_pLevel: Label;
  declare m_pStar: Star;
  declare m_pName: Label;

  /**
   * Null until the first setFace; a tap before that does nothing.
   */
  private staff: StaffFace | null = null;

  constructor() {
    super();
    this.takeUsualSkin();
  }

  protected override usualSkin(): AnySkin {
    return lumo.StaffHeadSkin;
  }

  protected override onEnterStage(): void {
    super.onEnterStage();
    // The opener is read here, on entering the stage, so an heir may return one of its own parts.
    this.tap(this.opener, this.openCard);
  }

  /** What opens his card. */
  protected get opener(): DisplayObject {
    return this;
  }

  setFace(staff: StaffFace): void {
    this.staff = staff;
    this.showHead(staff);
    this.m_pLevel.text = text('staff.level', staff.level);
    this.m_pStar.setStaffStar(staff.stars, false, true);
    this.m_pName.text = StaffUtil.nameOf(staff);
    this.setHeadBg(staff.savvy);
  }

  protected showHead(staff: StaffFace): void {
    this.m_pIcon.setFace(staff);
  }

  setNameVisible(visible: boolean): void {
    this.m_pName.visible = visible;
  }

  /**
   * The reverse of setNameVisible in the form of a property: true hides the name.
   */
  set nameless(nameless: boolean) {
    this.setNameVisible(!nameless);
  }

  setHeadBg(savvy: number): void {
    this.m_pHeadBg.source = lumo.IconHelper.getStaffHeadBg(savvy);
  }

  private openCard(event: TouchEvent): void {
    const { staff } = this;
    // For someone who is not in the player's own list the tap is not stopped, so the row around
    // the head can still react to it.
    if (!staff || !lumo.StaffData.staff_list[staff.staff_id]) return;
    // The row that it stands in is not meant.
    event.stopPropagation();
    // In this map the card is opened by the activity's own command instead of the usual one.
    if (lumo.SceneData.inBcMap) notify(lumo.ActivityBcCommand.BC_STAFF_INFO, staff);
    else notify(lumo.StaffCommand.STAFF_INFO, staff);
  }
}
