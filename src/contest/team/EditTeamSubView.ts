/*
 * Shows the contest team and lets the player fill, change or train it. A refresh asks for the
 * members' scores and draws the boss, the count and the buttons at once; the seats follow when the
 * scores come or the request fails. Changes arrive through refresh_EditTeamSubView: a seat number
 * opens the picker over the page, 'se' closes it, and no value redraws. The seats are rebuilt from
 * StaffData at each drawing, so the team's make-up is not kept here.
 */
import { DepartmentSign } from '../../core/shared/companyTypes.ts';
import { notify, text } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { lumo } from '../../lumo.ts';
import type { GResStaffCapability } from '../../net/messages.ts';
import { SEATS } from '../replay/battle.ts';
import { ClanUtil } from './ClanUtil.ts';
import { contestPost } from './contestPost.ts';
import { SelectStaffItem, type TeamSeat } from './SelectStaffItem.ts';
import { SelectStaffSubView } from './SelectStaffSubView.ts';
import { TeamEditor } from './TeamEditor.ts';

const TEXT = { count: 307909, filled: 308206, nobodyIdle: 308207 };
/**
 * The boss's seat cannot be filled, so it is left out, and row 0 of the list box is seat 1.
 */
const SLOTS = SEATS.slice(1);

/** The contest team: the boss, and six seats to fill. It is a tab of every contest. */
export class EditTeamSubView extends TeamEditor<TeamSeat> {
  picker: SelectStaffSubView | null = null;
  /** The server's scores by staff id; the seats are not shown before it has been heard. */
  private capabilities: Map<number, number> | null = null;

  constructor() {
    super();
    this.initApp('clan/Athletice/EditTeamSubSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { ClanCommand } = lumo;
    lumo.MainTaskModule.CurrCheckKeyType(lumo.TaskKey.negotiation);
    this.m_pListView.list.rowClass = SelectStaffItem;
    this.tap(this.AppointBtn, this.fillTeam);
    this.tap(this.TrainBtn, this.trainTeam);
    this.tap(this.m_pUpBtn, () => notify(ClanCommand.TalkFailTip, DepartmentSign.NEGOTIATION_TEAM));
    this.hear(ClanCommand.refresh_EditTeamSubView, (slot) => {
      if (slot === 'se') this.closePicker();
      else if (slot) this.pick(slot);
      else this.showTeam();
    });
    this.hear(ClanCommand.refresh_EditTeamScore, this.takeScores);
    // EditTeamTempData is static and would outlive this panel, so it is dropped here.
    this.atEnd(() => {
      lumo.ClanData.clear();
      ClanUtil.EditTeamTempData = null;
    });
    // Comes after the listeners, so that the scores it asks for find takeScores waiting.
    this.onrefresh();
  }

  override onrefresh(): void {
    notify(lumo.ClanCommand.refresh_TeamAthleticsSubView, 'tab');
    lumo.StaffModule.GReqStaffCapability().for(this, { failed: () => this.reckonScores() });
    this.showTeam();
  }

  private takeScores({ staffCpaInfos }: GResStaffCapability): void {
    const told = new Map(staffCpaInfos.map(({ staffId, capability }) => [staffId, capability]));
    const members = lumo.StaffData.GetAthleticsStaffList();
    // A member whom the reply leaves out counts 0. One who joins later is not in the map at all,
    // and showSeats reckons his score until the next reply.
    this.capabilities = new Map(members.map(({ staff_id }) => [staff_id, told.get(staff_id) ?? 0]));
    this.showTeam();
  }

  /** Without the server's word the client's own reckoning serves, and the team can still be changed. */
  private reckonScores(): void {
    // Empty rather than null: showSeats then runs, finds no score for anyone, and reckons each of
    // them itself.
    this.capabilities = new Map();
    this.showTeam();
  }

  private showTeam(): void {
    const [count] = ClanUtil.GetTeamNumsScore();
    // The count includes the boss, so 1 means that no seat is filled, and a single member (2)
    // already brings the training button instead.
    this.AppointBtn.visible = count < 2;
    this.TrainBtn.visible = count >= 2;
    this.NumsLab.text = text(TEXT.count, count);
    this.showBoss();
    if (this.picker?.visible) this.picker.onSortStaffList();
    if (this.capabilities) this.showSeats(this.capabilities);
    this.showGuideWithType(lumo.GuideUI.EditTeamSubView);
  }

  private showSeats(capabilities: Map<number, number>): void {
    const team = lumo.StaffData.GetAthleticsStaff();
    const seats = SLOTS.map((pos_id): TeamSeat => {
      const member = team[pos_id];
      if (!member) return { pos_id };
      const score = capabilities.get(member.staff_id) ?? lumo.StaffData.GetStaffScore(member.staff_id, null, true);
      return Object.assign(member, { pos_id, edit_view: true as const, score });
    });
    // The boss's score starts the sum and an empty seat adds 0: his 1000 with members of 300 and
    // 200 give 1500.
    const total = seats.reduce((sum, seat) => sum + (seat.edit_view ? seat.score : 0), ClanUtil.GetHeroScore());
    this.GradeLab.text = lumo.Utils.ConvertNumberCommon(total);
    this.m_pListView.items = seats;
  }

  // ── Changing it ────────────────────────────────────────────────────────────────────────────────────────────────

  private pick(slot: number): void {
    this.picker ??= this.addChild(new SelectStaffSubView());
    this.m_pGroup.visible = false;
    this.picker.visible = true;
    this.picker.setPosition(slot);
  }

  private closePicker(): void {
    if (this.picker) this.picker.visible = false;
    this.m_pGroup.visible = true;
    this.showTeam();
  }

  private fillTeam(): void {
    const { ClanMudule, MainTaskModule, MessageTip, StaffData, TaskGuide } = lumo;
    if (StaffData.GetAthleticsStaffList().length) return;
    const idle = StaffData.GetIdleStaffList().sort((a, b) => b.score - a.score);
    if (!idle.length) return MessageTip.AddMessageInfo2Tag(TEXT.nobodyIdle);
    // The best go to the seats in order, seat 1 as post 400001. With three idle, seats 1 to 3 are
    // filled and the others stay empty.
    const asked = idle
      .slice(0, SLOTS.length)
      .map(({ staff_id }, place) => ClanMudule.GReqStaffSetPosition(staff_id, contestPost(SLOTS[place]), place));
    // Tied to the last request alone, so that a whole filling brings one message and not six.
    asked.at(-1)?.for(this, () => MessageTip.AddMessageInfo2Tag(TEXT.filled));
    MainTaskModule.CheckFinishTask();
    TaskGuide.hideArrow(); // another button takes the place of this one
    this.showTeam();
  }

  private trainTeam(): void {
    const list = lumo.StaffData.GetAthleticsStaff();
    notify(lumo.StaffCommand.STAFF_TRAIN_UP, { list, filter: { position: lumo.StaffPositionFilter.Team } });
  }

  /** The first empty seat; with a whole team, the way back to the contest. */
  override getGuideNode(): DisplayObject | null {
    if (ClanUtil.GetTeamSize()) return lumo.UpManager.getTabViewWithIndex(0);
    const seats = this.m_pListView;
    const index = seats.items.findIndex(({ edit_view }) => !edit_view);
    if (index < 0 || !lumo.StaffData.GetIdleStaffNum()) return null;
    // The search below goes through the visible rows, so the seat must be scrolled in and the list
    // laid out first.
    seats.scrollToItem(index);
    seats.validateNow();
    const row = seats.list.visibleRows.find(({ data }) => data === seats.items[index]);
    return row instanceof SelectStaffItem ? row.m_pNoStaffGroup : null;
  }
}
