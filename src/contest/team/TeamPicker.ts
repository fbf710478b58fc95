import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { StaffModel } from '../../staff/model/StaffModel.ts';
import type { StaffOrganizer } from '../../staff/widgets/StaffOrganizer.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { OrganizeRow } from '../../ui/filter/UIOrganizeHelper.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';

const TEXT = { nobodyIdle: 308207, nobodyPasses: 307985 };

/**
 * The choice of staff for a seat, which an editor lays over its own page. An heir gives the list its `rowClass`, and
 * says how to go back.
 */
export class TeamPicker extends BasePanel {
  declare m_pListView: ListBox<StaffModel>;
  declare m_pBackBtn: ComButton;
  declare m_pRightView: ComButton;
  declare NoStaffLab: Label;
  declare SeatLab: Label;
  declare FilterLab: Label;

  slot = 0;
  private readonly preset = lumo.StaffFilterUtil.negoFilterData;
  private readonly organizer: StaffOrganizer;

  constructor() {
    super();
    this.initApp('clan/Athletice/SelectStaffSubSkin');
    this.organizer = new lumo.StaffOrganizer(this, this.m_pRightView, this.preset, () => this.onSortStaffList());
    this.tap(this.m_pBackBtn, this.BackCallback);
  }

  setPosition(slot: number): void {
    this.slot = slot;
    this.SeatLab.text = text('team.chooseFor', slot);
    this.onSortStaffList();
    this.m_pListView.scroller.scrollY = 0;
  }

  /** Where the chosen orders leave a tie, the better one comes first, and then the newer. */
  onSortStaffList(): void {
    const places = (rows: OrganizeRow[]) => Object.fromEntries(rows.map(({ key, index }) => [key, index]));
    lumo.StaffData.filter_data = { order: places(this.preset.order), filter: places(this.preset.filter) };
    const all = this.candidates().sort((a, b) => b.score - a.score || b.staff_id - a.staff_id);
    this.m_pListView.items = this.organizer.arrange(all);
    this.NoStaffLab.text = text(all.length ? TEXT.nobodyPasses : TEXT.nobodyIdle);
    this.FilterLab.text = this.organizer.filters.join(' · ') || text('team.howSeatsMeet');
  }

  /** In a list of its own, which is sorted in place. */
  protected candidates(): StaffModel[] {
    return lumo.StaffData.GetIdleStaffList();
  }

  BackCallback(): void {}
}
