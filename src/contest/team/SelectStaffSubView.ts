/*
 * Fits the general picker to the contest team: its rows are seat cards, and its way back is the
 * message that makes the editor close it.
 */
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { SelectStaffItem } from './SelectStaffItem.ts';
import { TeamPicker } from './TeamPicker.ts';

/** The idle staff, for a seat of the contest team. */
export class SelectStaffSubView extends TeamPicker {
  constructor() {
    super();
    this.m_pListView.list.rowClass = SelectStaffItem;
  }

  override setPosition(slot: number): void {
    // Stored before the list is drawn, because a tapped candidate reads his slot from here.
    lumo.ClanData.team_position_id = slot;
    super.setPosition(slot);
  }

  override onSortStaffList(): void {
    super.onSortStaffList();
    this.showGuideWithType(lumo.GuideUI.SelectStaffSubView);
  }

  override BackCallback(): void {
    notify(lumo.ClanCommand.refresh_EditTeamSubView, 'se');
  }
}
