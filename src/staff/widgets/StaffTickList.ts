import { markup, rich, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { CheckBox } from '../../ui/controls/CheckBox.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';
import type { StaffPreset } from '../model/StaffFilterUtil.ts';
import type { StaffModel } from '../model/StaffModel.ts';
import { StaffUtil } from '../model/StaffUtil.ts';
import type { StaffListItem, StaffRow } from './StaffListItem.ts';
import { StaffOrganizer } from './StaffOrganizer.ts';

const TEXT = { ticked: 290324, tickSome: 290315, noMore: 290318, noMoreAtOnce: 710051 };

/** A filtered list of staff with ticks, a box that ticks from the top, and one button that acts on the ticked. */
export abstract class StaffTickList<Data = unknown> extends BasePanel<Data> {
  declare m_pList: ListBox<StaffRow>;
  declare m_pRightView: ComButton;
  declare m_pCheckAll: CheckBox;
  declare Lbl_Select: Rich;
  declare Btn_Com: ComButton;

  protected ticks = new Set<number>();
  /** The records behind the rows, in their order. */
  protected listed: StaffModel[] = [];
  private organizer!: StaffOrganizer;
  private isStale = false;

  protected abstract get rowClass(): new () => StaffListItem;
  protected abstract get preset(): StaffPreset;
  /** Whom it offers, in the order they have while the player chooses none. */
  protected abstract records(): StaffModel[];
  protected abstract get whyEmpty(): string;
  protected abstract act(ticked: StaffModel[]): void;

  /** The most that can be ticked. */
  protected get most(): number {
    return StaffUtil.setting('Handle_Check_All_Max', Infinity);
  }

  protected get ticked(): StaffModel[] {
    return this.listed.filter(({ staff_id }) => this.ticks.has(staff_id));
  }

  protected get isAllTicked(): boolean {
    return this.ticks.size === Math.min(this.listed.length, this.most);
  }

  override onCreate(): void {
    super.onCreate();
    this.organizer = new StaffOrganizer(this, this.m_pRightView, this.preset, () => this.onrefresh());
    this.m_pList.rowClass = this.rowClass;
    this.m_pList.onItemTap(({ staff_id }) => this.toggle(staff_id));
    this.m_pCheckAll.addOnClickListener(this, this.toggleAll);
    this.tap(this.Btn_Com, this.confirm);
    this.hear(lumo.StaffCommand.RefreshStaffInfo, this.refreshSoon);
    this.onrefresh();
  }

  override onrefresh(): void {
    const offered = this.records();
    this.listed = this.organizer.arrange(offered);
    const stillThere = this.ticked.slice(0, this.most);
    this.ticks = new Set(stillThere.map(({ staff_id }) => staff_id));
    this.m_pList.empty = offered.length ? text('staff.nobodyPasses') : this.whyEmpty;
    this.listChanged();
    this.showTicks();
  }

  /** The list has been made anew, and is about to be shown. */
  protected listChanged(): void {}

  /** Once for all who leave together. */
  private refreshSoon(): void {
    if (this.isStale) return;
    this.isStale = true;
    this.later(() => {
      this.isStale = false;
      this.onrefresh();
    });
  }

  protected tickFromTop(): void {
    this.ticks = new Set(this.listed.slice(0, this.most).map(({ staff_id }) => staff_id));
  }

  protected rowOf(staff: StaffModel): StaffRow {
    return Object.assign(lumo.StaffModel.loadData(staff), { isSelect: this.ticks.has(staff.staff_id) });
  }

  protected showTicks(): void {
    this.m_pList.items = this.listed.map((staff) => this.rowOf(staff));
    this.m_pCheckAll.setSelect(this.ticks.size > 0 && this.isAllTicked);
    this.Lbl_Select.text = rich(TEXT.ticked, markup`<color=209D0F>${this.ticks.size}</color>`, this.listed.length);
  }

  private toggle(staffId: number): void {
    if (!this.ticks.delete(staffId)) {
      const { most } = this;
      const isGeneralLimit = most === StaffUtil.setting('Handle_Check_All_Max');
      if (this.ticks.size < most) this.ticks.add(staffId);
      else lumo.MessageTip.AddMessageInfo(rich(isGeneralLimit ? TEXT.noMoreAtOnce : TEXT.noMore, most));
    }
    this.showTicks();
  }

  private toggleAll(): void {
    if (this.isAllTicked) this.ticks.clear();
    else this.tickFromTop();
    this.showTicks();
  }

  private confirm(): void {
    if (this.isStale) this.onrefresh();
    if (this.ticks.size) this.act(this.ticked);
    else lumo.MessageTip.AddMessageInfo2Tag(TEXT.tickSome);
  }
}
