/*
 * Lists the open income activities and counts down to their end once a second. The list must be
 * filled before showTime first runs, because the time is read from its first row.
 */
import { daysAndHours } from '../../../core/lasting.ts';
import { text } from '../../../core/words.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { GResActivity } from '../../../net/messages.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import { byType } from './StaffDiscount.ts';

const CAPTION = 713009;

/** What brings in more than usual just now. */
export class AdditionPanel extends BasePanel {
  declare lblTime: Label;
  declare list: ListBox<GResActivity>;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/LanternAndLover/AdditionPanel');
  }

  override onCreate(): void {
    super.onCreate();
    this.list.items = byType(lumo.LanternAndLoverData.openList);
    this.every(1000, this.showTime);
    this.showTime();
  }

  private showTime(): void {
    // Rows are in order of type, so the lowest type sets the countdown for the whole panel. An
    // empty list counts as an end of 0, which the clamp below turns into no time left.
    const left = (this.list.items.at(0)?.end_date ?? 0) - lumo.Utils.getServerTime();
    this.lblTime.text = text(CAPTION) + daysAndHours(Math.max(0, left));
  }
}
