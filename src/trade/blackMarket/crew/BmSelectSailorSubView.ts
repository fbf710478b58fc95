/*
 * Lists the idle staff with the same row class as the crew, and keeps the chosen slot where a
 * tapped row can read it.
 */
import { TeamPicker } from '../../../contest/team/TeamPicker.ts';
import { notify } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { BlackMarketCommand } from '../BlackMarketCommand.ts';
import { BlackMarketData } from '../BlackMarketData.ts';
import { BmSelectSailorItem } from './BmSelectSailorItem.ts';

/** The idle staff, for a slot of the crew. */
export class BmSelectSailorSubView extends TeamPicker {
  constructor() {
    super();
    this.m_pListView.list.rowClass = BmSelectSailorItem;
  }

  override setPosition(slot: number): void {
    // signOn reads this to work out the position code.
    BlackMarketData.team_position_id = slot;
    super.setPosition(slot);
  }

  override onSortStaffList(): void {
    super.onSortStaffList();
    this.showGuideWithType(lumo.GuideUI.SelectStaffSubView);
  }

  override BackCallback(): void {
    // The crew panel hears this and closes the picker.
    notify(BlackMarketCommand.REFRESH_EDITSAILORTEAM, 'se');
  }
}
