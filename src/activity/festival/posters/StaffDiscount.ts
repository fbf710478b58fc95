/*
 * Lists the current training discounts, and lends byType to the income panel. On opening it asks
 * for the discounts; the answer is announced by a command, and hearing that command fills the list
 * from LanternAndLoverData.
 */
import { notify, text } from '../../../core/words.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { GResActivity } from '../../../net/messages.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';

const CAPTION = 724712;

/**
 * Drops the holes of a record and orders the rest by type number. The filter returns a new array,
 * so sorting in place does not touch the source.
 */
export const byType = (records: Record<number, GResActivity | undefined>): GResActivity[] =>
  Object.values(records)
    .filter((record) => record !== undefined)
    .sort((a, b) => a.type - b.type);

/** What the training of staff costs less just now. */
export class StaffDiscount extends BasePanel {
  declare lblTime: Label;
  declare list: ListBox<GResActivity>;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/StaffDiscount/StaffDiscountSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { ActivityCommand, ActivityData } = lumo;
    this.lblTime.text = text(CAPTION);
    // Listening comes before the request, so that the answer cannot be announced unheard.
    this.hear(ActivityCommand.RefreshStaffDiscount, this.showAll);
    ActivityData.GReqStaffDiscount(() => notify(ActivityCommand.RefreshStaffDiscount));
  }

  private showAll(): void {
    this.list.items = byType(lumo.LanternAndLoverData.DiscountList);
  }
}
