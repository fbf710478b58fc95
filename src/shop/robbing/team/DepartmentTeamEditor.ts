/*
 * Shows a department's team as a fixed row of seats and lets the player fill, change or train it.
 * The subclass supplies the team and the picker; the editor draws the seats from that team and
 * asks RobbedModule for newer data. A tapped seat swaps the group of seats for the picker, and the
 * news that a seat was taken swaps them back. Drawing (refreshData) and asking (initData) are
 * separate steps, so the known team can be seen while the request is under way.
 */
import { TeamEditor } from '../../../contest/team/TeamEditor.ts';
import type { DepartmentSign } from '../../../core/shared/companyTypes.ts';
import type { DepartmentType } from '../../../core/shared/departments.ts';
import { Config } from '../../../core/tables/Config.ts';
import { notify, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { TeamMember } from '../RobbedData.ts';
import { RobbedModule } from '../RobbedModule.ts';
import { SEAT_NUMBERS } from '../terms.ts';
import type { RobbedStaffSubView } from './RobbedStaffSubView.ts';

/** A member in his seat, or an empty one. */
export type DepartmentSeat = { pos_id: number } & (TeamMember | { staff_id?: undefined });

/** Whose team it is. */
interface TeamOwner {
  department: DepartmentType;
  sign: DepartmentSign;
  title: number;
}

const TEXT = { count: 508556, train: 508575 };

/** A department's negotiation team: the boss, and six seats for its own staff. */
export abstract class DepartmentTeamEditor extends TeamEditor<DepartmentSeat> {
  /**
   * Made when a seat is first chosen and then kept; afterwards it is merely shown and hidden.
   */
  picker: RobbedStaffSubView | null = null;

  constructor(
    protected readonly owner: TeamOwner,
    skin: string,
  ) {
    super();
    this.initApp(skin);
  }

  abstract get team(): TeamMember[];
  protected abstract makePicker(): RobbedStaffSubView;

  get m_iDepartmentID(): DepartmentType {
    return this.owner.department;
  }

  override onCreate(): void {
    super.onCreate();
    this.initUI();
    this.hear(lumo.RobbedCommand.DepartmentNegoSet, this.onSeatTaken);
    this.refreshData();
    this.initData();
  }

  override onrefresh(): void {
    this.initData();
  }

  initUI(): void {
    Object.assign(this.m_pStaffTitle, { text: text(this.owner.title), visible: true });
    this.TrainBtn.text = text(TEXT.train);
    this.tap(this.AppointBtn, this.onAppoint);
    this.tap(this.TrainBtn, this.TrainBtnClick);
    this.tap(this.m_pUpBtn, this.onUpClick);
  }

  initData(): void {
    this.showBoss();
    RobbedModule.GetDepartmentNegoInfo(this.m_iDepartmentID);
  }

  /** Of two who claim one seat, the first has it. */
  refreshData(): void {
    const { team } = this;
    const members = SEAT_NUMBERS.map((number) => team.find(({ seat }) => seat === number));
    const seated = members.filter((member) => member !== undefined);
    // Starts from the hero's score, so an empty team is not worth 0: a hero of 1000 with members
    // of 300 and 200 gives 1500.
    const total = seated.reduce((sum, { capability }) => sum + capability, lumo.ClanUtil.GetHeroScore());
    // Writes pos_id on the member object itself, not on a copy. An empty seat gets a new object
    // with nothing but its number.
    this.m_pListView.items = SEAT_NUMBERS.map((pos_id, place) => Object.assign(members[place] ?? {}, { pos_id }));
    this.GradeLab.text = lumo.Utils.ConvertNumberCommon(total);
    // The boss counts on both sides: two seated members and a limit of 6 in the table read as 3 of
    // 7.
    this.NumsLab.text = text(TEXT.count, seated.length + 1, Number(Config.CompanySystem.Pr_Team_Staff_Num.Value) + 1);
    this.AppointBtn.visible = !seated.length;
    this.TrainBtn.visible = seated.length > 0;
    if (this.picker?.visible) this.picker.onSortStaffList();
  }

  showStaffView(seat: number | undefined): void {
    if (!seat) return;
    this.picker ??= this.addChild(this.makePicker());
    this.m_pGroup.visible = false;
    this.picker.visible = true;
    this.picker.setPosition(seat);
  }

  /** The player may be choosing for the next seat by now. */
  private onSeatTaken(seat: number): void {
    // If the answer for seat 2 comes while the picker stands at seat 4, the picker stays open and
    // only the data is asked for again.
    if (this.picker?.visible && this.picker.slot !== seat) this.initData();
    else this.picker?.BackCallback();
  }

  ShowEditTeamSubView(): void {
    if (this.picker) this.picker.visible = false;
    this.m_pGroup.visible = true;
    this.initData();
  }

  onAppoint(): void {
    RobbedModule.GReqDepartmentNegoOneKey(true, this.m_iDepartmentID);
  }

  TrainBtnClick(): void {
    // Passes a new array, so the receiver can sort or cut it without touching the team's own; the
    // members in it are shared.
    notify(lumo.StaffCommand.STAFF_TRAIN_UP, { list: [...this.team] });
  }

  onUpClick(): void {
    notify(lumo.ClanCommand.TalkFailTip, this.owner.sign);
  }
}
