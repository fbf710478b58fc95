/*
 * Fits the general staff picker with the hotel's candidate rows, and answers its back callback
 * with the same 'se' notice that an appointment sends, so both close it through the team view.
 */
import { notify } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { SelectStaffSubView } from '../../../contest/team/SelectStaffSubView.ts';
import { DubaiHotelSelectStaffItem2 } from './DubaiHotelSelectStaffItem2.ts';

/** The idle staff, for a seat of the hotel team. */
export class DubaiHotelSelectStaffView extends SelectStaffSubView {
  constructor() {
    super();
    this.m_pListView.list.rowClass = DubaiHotelSelectStaffItem2;
  }

  override BackCallback(): void {
    notify(lumo.IslandsCommand.DubaiHotelTeamEditView_Refresh, 'se');
  }
}
