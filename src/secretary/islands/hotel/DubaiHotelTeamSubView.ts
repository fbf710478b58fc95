/*
 * Shows the boss and six seats, and switches between that list and a picker for one seat. The rows
 * talk to this view through DubaiHotelTeamEditView_Refresh, and the server's scores come in
 * through DubaiHotelTeam_Refresh; both lead back to showTeam, which rebuilds the seats from
 * StaffData. The member under change is kept outside the view, in ClanUtil.EditTeamTempData, and
 * is cleared when the picker closes or the view ends.
 */
import { DepartmentSign } from '../../../core/shared/companyTypes.ts';
import { notify, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { TeamSeat } from '../../../contest/team/SelectStaffItem.ts';
import { TeamEditor } from '../../../contest/team/TeamEditor.ts';
import { DubaiHotelSelectStaffItem } from './DubaiHotelSelectStaffItem.ts';
import { hotelPost } from './DubaiHotelSelectStaffItem2.ts';
import { DubaiHotelSelectStaffView } from './DubaiHotelSelectStaffView.ts';

const TEXT = { score: 726204, count: 307909, filled: 308206, nobodyIdle: 308207 };
const SLOTS = [1, 2, 3, 4, 5, 6];
const HOTEL_STAFF_FILTER = 7;

/** The hotel's managers, who also fight for its island: the boss, and six seats to fill. */
export class DubaiHotelTeamSubView extends TeamEditor<TeamSeat> {
  picker: DubaiHotelSelectStaffView | null = null;
  /** The server's scores by staff id, with the hotel's bonus in them. */
  private capabilities = new Map<number, number>();

  constructor() {
    super();
    this.initApp('sceneOper/island/DubaiHotelTeamSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { ClanCommand, IslandsCommand, StaffCommand, StaffData } = lumo;
    this.m_pListView.list.rowClass = DubaiHotelSelectStaffItem;
    this.tap(this.AppointBtn, this.fillTeam);
    this.tap(this.TrainBtn, () =>
      notify(StaffCommand.STAFF_TRAIN_UP, {
        list: StaffData.GetDubaiHotelStaff(),
        filter: { position: HOTEL_STAFF_FILTER },
      }),
    );
    this.tap(this.m_pUpBtn, () => notify(ClanCommand.TalkFailTip, DepartmentSign.NEGOTIATION_TEAM));
    // The notice carries 'se' to close the picker, a slot number to open it, or nothing to redraw.
    // Slots must not be 0, which would count as nothing.
    this.hear(IslandsCommand.DubaiHotelTeamEditView_Refresh, (step) => {
      if (step === 'se') this.closePicker();
      else if (step) this.pick(step);
      else this.showTeam();
    });
    this.hear(IslandsCommand.DubaiHotelTeam_Refresh, ({ staffCpaInfos }) => {
      // The whole map is replaced, so a member who is not in the new answer falls back to his own
      // score.
      this.capabilities = new Map(staffCpaInfos.map(({ staffId, capability }) => [staffId, capability]));
      this.showTeam();
    });
    // The rows read this shared value, so it must not outlast the view.
    this.atEnd(() => (lumo.ClanUtil.EditTeamTempData = null));
    this.onrefresh();
  }

  override onrefresh(): void {
    // The list is drawn at once with the scores at hand, and again when the answer comes.
    lumo.StaffModule.GReqDubaiStaffCapability();
    this.showTeam();
  }

  /** Another team's tab may use the seat that was being filled. */
  override onGotoOther(): void {
    this.closePicker();
  }

  private showTeam(): void {
    const team = lumo.StaffData.GetDubaiHotelStaff();
    const seats = SLOTS.map((pos_id): TeamSeat => {
      // The team is indexed by slot, from 1 to 6, not from 0.
      const member = team[pos_id];
      if (!member) return { pos_id };
      const score = this.capabilities.get(member.staff_id) ?? member.score;
      // This writes into the object that StaffData returned, so its score is replaced there too,
      // not just in the list.
      return Object.assign(member, { pos_id, edit_view: true as const, score });
    });
    const scores = seats.flatMap((seat) => (seat.edit_view ? [seat.score] : []));
    this.AppointBtn.visible = !scores.length;
    this.TrainBtn.visible = scores.length > 0;
    // The boss counts as well: four filled seats show 5.
    this.NumsLab.text = text(TEXT.count, 1 + scores.length);
    // The sum starts from the boss's score, so an empty team shows that alone.
    this.GradeLab.text = lumo.Utils.ConvertNumberCommon(
      scores.reduce((sum, score) => sum + score, lumo.ClanUtil.GetHeroScore()),
    );
    this.m_pListView.items = seats;
    this.showBoss(TEXT.score);
    // An open picker sorts its candidates again, as the team may have changed.
    if (this.picker?.visible) this.picker.onSortStaffList();
  }

  private pick(slot: number): void {
    // Made on first use, then kept and hidden between uses.
    this.picker ??= this.addChild(new DubaiHotelSelectStaffView());
    this.m_pGroup.visible = false;
    this.picker.visible = true;
    this.picker.setPosition(slot);
  }

  private closePicker(): void {
    lumo.ClanUtil.EditTeamTempData = null;
    if (this.picker) this.picker.visible = false;
    this.m_pGroup.visible = true;
    this.showTeam();
  }

  private fillTeam(): void {
    const { IslandsModel, MessageTip, StaffData } = lumo;
    // One seated member is enough to stop the filling, so no seat that is taken is asked for
    // again.
    if (StaffData.GetDubaiHotelStaff().some(Boolean)) return;
    const idle = StaffData.GetIdleStaffList().sort((a, b) => b.score - a.score);
    if (!idle.length) return MessageTip.AddMessageInfo2Tag(TEXT.nobodyIdle);
    // The best goes to slot 1. With four idle members, slots 1 to 4 are asked for and 5 and 6 stay
    // vacant.
    const asked = idle
      .slice(0, SLOTS.length)
      .map(({ staff_id }, turn) => IslandsModel.GReqStaffSetPosition(staff_id, hotelPost(SLOTS[turn]), turn));
    // Just the last request carries the message, so filling six seats shows it once.
    asked.at(-1)?.for(this, () => MessageTip.AddMessageInfo2Tag(TEXT.filled));
    this.showTeam();
  }
}
