/*
 * Fills one card of the losing team from a staff record. TalkFailTipView makes a card for each
 * member and calls setStaffData once the card has been added.
 */
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../panel/CComponent.ts';
import type { StaffHeadIcon } from '../icons/StaffHeadIcon.ts';

/** The kind of post that the company's negotiation team holds. */
const NEGOTIATION = 4;

export interface StaffMember {
  staff_id: number;
  head: number;
  family_name: number;
  savvy: number;
  position: number;
}

/** One member of the negotiation team: head, name and score. */
export class TalkFailStaffItem extends CComponent {
  declare m_pIcon: StaffHeadIcon;
  declare m_pHeadBg: Image;
  declare m_pNameLbl: Label;
  declare m_pScoreLbl: Label;

  protected override usualSkin(): AnySkin {
    return lumo.TalkFailStaffItemSkin;
  }

  /**
   * The skin is taken first because the lines after it write to its parts. The position decides
   * how the score is worked out: if the first entry of its type is 4, GetStaffScore is told that
   * the member is in the negotiation team.
   */
  setStaffData(staff: StaffMember): void {
    this.takeUsualSkin();
    const data = lumo.StaffData;
    const inTeam = data.getType(staff.position)[0] === NEGOTIATION;
    this.m_pIcon.setStaffHead(staff.head);
    this.m_pHeadBg.source = lumo.IconHelper.getStaffHeadBg(staff.savvy);
    this.m_pNameLbl.text = data.getStaffName(staff.family_name, staff.head);
    this.m_pScoreLbl.text = data.GetStaffScore(staff.staff_id, null, inTeam);
  }
}
