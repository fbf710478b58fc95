/*
 * Lays out one card and switches it between an empty seat and a member. An heir picks showVacancy
 * or showStaff when its data changes, and both go through showSeat, which sets what is visible.
 * Taps end in onAdd or onClick, which do nothing until an heir overrides them.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { markup, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { StaffModel } from '../../staff/model/StaffModel.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import type { TeamFace } from './TeamFace.ts';
import type { TeamSkills } from './TeamSkills.ts';

const TEXT = { score: 307903, add: 307908, replace: 307951, choose: 307953 };

/** A caption with the score behind it, as mark-up; the figure may be larger. */
export const scoreLine = (score: number, caption: number = TEXT.score, size?: number): string => {
  // The size wraps the coloured figure alone, so the caption keeps the label's own size.
  const figure = markup`<color=#CE6C6CFF>${lumo.Utils.ConvertNumberCommon(score)}</color>`;
  return text(caption) + String(size ? markup`<font size=${size}>${figure}</font>` : figure);
};

const FIGURE = 26;
/**
 * The x of the stars on the card. The seat number's ground ends at 39 (x -1, width 40), so stars
 * at 40 stand clear of it; a candidate has no number, and his stay at 25.
 */
const STARS = { centred: 25, besideSeat: 40 };

/** The card of every team editor and of its choice of staff: an empty seat, a member, or a candidate. */
export class TeamSeatRow<Entry = unknown> extends ListItemRenderer<Entry> {
  declare m_pNoStaffGroup: Group;
  declare imgAwaited: Image;
  declare AddLabel: Label;
  declare m_pStaffGroup: Group;
  declare m_pHeadCom: TeamFace;
  declare Name: Label;
  declare Score: Rich;
  declare m_pGroupSkillGroup: TeamSkills;
  declare Button: ComButton;
  declare m_pSeatGroup: Group;
  declare SeatLab: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('clan/Athletice', 'SelectStaffItemSkin');
  }

  get ButtonLabel(): Label {
    return this.Button.ylb_text;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.m_pNoStaffGroup, this.onAdd);
    this.tap(this.Button, this.onClick);
  }

  /** The empty seat was tapped. */
  protected onAdd(): void {}

  /** The button was tapped. */
  protected onClick(): void {}

  /**
   * Four pictures take turns over the seats: seats 1 to 6 show 1, 2, 3, 0, 1, 2.
   */
  protected showVacancy(seat: number, invitation: number = TEXT.add): void {
    this.showSeat(seat, false);
    this.imgAwaited.source = `FTeam_Awaited${seat % 4}_png`;
    this.AddLabel.text = text(invitation);
  }

  /** Without a seat he is a candidate. */
  protected showStaff(staff: StaffModel, score: number, seat = 0, scoreCaption?: number): void {
    this.showSeat(seat, true);
    this.m_pHeadCom.setFace(staff);
    // Set both ways each time, because a row may be given other data later.
    this.m_pHeadCom.m_pStar.x = seat ? STARS.besideSeat : STARS.centred;
    this.Score.text = scoreLine(score, scoreCaption, FIGURE);
    this.m_pGroupSkillGroup.skills = staff.skill;
    this.Button.currentState = seat ? 'SBlue' : 'SGreen';
    this.Button.text = text(seat ? TEXT.replace : TEXT.choose);
  }

  /**
   * Exactly one of the two groups is visible, so a tap reaches either the invitation or the
   * button. Seat 0 writes its number too, but the group around it is hidden.
   */
  private showSeat(seat: number, isTaken: boolean): void {
    this.m_pStaffGroup.visible = isTaken;
    this.m_pNoStaffGroup.visible = !isTaken;
    this.m_pSeatGroup.visible = seat > 0;
    this.SeatLab.text = String(seat);
  }
}
