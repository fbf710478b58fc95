import { markup, rich, text } from '../../core/words.ts';
import type { ItemRenderer } from '../../engine/kit/ItemRenderer.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { CheckBox } from '../../ui/controls/CheckBox.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';
import type { StaffPreset } from '../model/StaffFilterUtil.ts';
import type { StaffModel } from '../model/StaffModel.ts';
import { StaffUtil } from '../model/StaffUtil.ts';
import { StaffOrganizer } from './StaffOrganizer.ts';

const TEXT = { ticked: 290324, tickSome: 290315, noMore: 290318, noMoreAtOnce: 710051 };

/** A copy of his record that says whether he is ticked. */
export type StaffRow = StaffModel & { isSelect?: boolean };

/** A filtered list of staff with ticks, and a box that ticks from the top. */
export abstract class StaffTicks<Data = unknown> extends BasePanel<Data> {
  declare m_pList: ListBox<StaffRow>;
  declare m_pRightView: ComButton;
  declare m_pCheckAll: CheckBox;
  declare lblAll: Label;
  declare Lbl_Select: Rich;

  protected ticks = new Set<number>();
  /** The records behind the rows, in their order. */
  protected listed: StaffModel[] = [];
  protected organizer!: StaffOrganizer;
  private isStale = false;

  protected abstract get rowClass(): new () => ItemRenderer<StaffRow>;
  protected abstract get preset(): StaffPreset;
  /** Whom it offers, in the order they have while the player chooses none. */
  protected abstract records(): StaffModel[];
  protected abstract get whyEmpty(): string;

  /** The most that can be ticked. */
  protected get most(): number {
    return StaffUtil.setting('Handle_Check_All_Max', Infinity);
  }

  /** What a tick too many is told; the text takes the number. */
  protected get tooManyText(): number {
    return this.most === StaffUtil.setting('Handle_Check_All_Max') ? TEXT.noMoreAtOnce : TEXT.noMore;
  }

  /** Why he is listed but cannot be ticked; null when he can. */
  protected whyNot(_staff: StaffModel): string | null {
    return null;
  }

  protected mayTick(staff: StaffModel): boolean {
    return this.whyNot(staff) === null;
  }

  private get tickable(): StaffModel[] {
    return this.listed.filter((staff) => this.mayTick(staff));
  }

  protected get ticked(): StaffModel[] {
    return this.listed.filter(({ staff_id }) => this.ticks.has(staff_id));
  }

  /** How many the box for all ticks. */
  private get reach(): number {
    return Math.min(this.tickable.length, this.most);
  }

  protected get isAllTicked(): boolean {
    return this.ticks.size === this.reach;
  }

  override get losesWhenRedrawn(): boolean {
    return this.ticks.size > 0;
  }

  override onCreate(): void {
    super.onCreate();
    this.organizer = new StaffOrganizer(this, this.m_pRightView, this.preset, () => this.onrefresh());
    this.m_pList.rowClass = this.rowClass;
    this.m_pList.onItemTap((staff) => this.toggle(staff));
    this.m_pCheckAll.addOnClickListener(this, this.toggleAll);
    this.hear(lumo.StaffCommand.RefreshStaffInfo, this.refreshSoon);
    this.onrefresh();
  }

  override onrefresh(): void {
    const offered = this.records();
    this.listed = this.organizer.arrange(offered);
    const stillThere = this.ticked.filter((staff) => this.mayTick(staff)).slice(0, this.most);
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
    this.ticks = new Set(this.tickable.slice(0, this.most).map(({ staff_id }) => staff_id));
  }

  protected rowOf(staff: StaffModel): StaffRow {
    return Object.assign(lumo.StaffModel.loadData(staff), { isSelect: this.ticks.has(staff.staff_id) });
  }

  protected showTicks(): void {
    this.m_pList.items = this.listed.map((staff) => this.rowOf(staff));
    const { reach } = this;
    this.m_pCheckAll.setSelect(this.ticks.size > 0 && this.isAllTicked);
    this.lblAll.text = reach && reach < this.listed.length ? text('staff.tickFirst', reach) : text('staff.tickAll');
    this.Lbl_Select.text = rich(TEXT.ticked, markup`<color=209D0F>${this.ticks.size}</color>`, this.listed.length);
  }

  private toggle(staff: StaffModel): void {
    if (!this.ticks.delete(staff.staff_id)) {
      const hindrance = this.whyNot(staff);
      if (hindrance !== null) lumo.MessageTip.AddMessageInfo(hindrance);
      else if (this.ticks.size < this.most) this.ticks.add(staff.staff_id);
      else lumo.MessageTip.AddMessageInfo(rich(this.tooManyText, this.most));
    }
    this.showTicks();
  }

  private toggleAll(): void {
    if (this.isAllTicked) this.ticks.clear();
    else this.tickFromTop();
    this.showTicks();
  }

  /** Makes a button act on those who are ticked. */
  protected tapToAct(button: ComButton, act: (ticked: StaffModel[]) => void): void {
    this.tap(button, () => {
      if (this.isStale) this.onrefresh();
      if (this.ticks.size) act(this.ticked);
      else lumo.MessageTip.AddMessageInfo2Tag(TEXT.tickSome);
    });
  }
}
