/*
 * Shows the steps of a listing application and lets the player reopen a rejected one. Opening the
 * panel asks for the steps; the refresh event hands them to show, which fills the list and picks
 * the button or the waiting tag by BourseData.ListingState. That shared state can change while the
 * panel is open, so the panel remembers the state it last drew and asks again when a pending
 * review is decided.
 */
import type { ListingReview } from '../../../../data/schema/messages.d.ts';
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { Utils } from '../../../core/Utils.ts';
import { rich, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import { closeWindow } from '../../../ui/panel/closeWindow.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { BourseCommand } from '../BourseCommand.ts';
import { BourseData } from '../BourseData.ts';
import { BourseModel } from '../BourseModel.ts';
import { ListingStatus } from '../bourseTypes.ts';

const TEXT = { steps: 420460, waiting: 420482, rejected: 420483 };

/** How the review stands. */
export function reviewTip(): string {
  // Every state but InReview gets the rejection text, so callers hide the tip where neither text
  // fits.
  if (BourseData.ListingState !== ListingStatus.InReview) return text(TEXT.rejected);
  // A deadline already passed counts as 0: with ListingTime 1000 and server time 1030 the time
  // left is 0, not -30.
  return text(TEXT.waiting, TimeUtil.FormatTime2(Math.max(0, BourseData.ListingTime - Utils.getServerTime())));
}

/** What has become of the application so far, and the way to ask again. */
export class ListingReviewView extends BasePanel {
  declare steps: ListBox<ListingReview>;
  declare btn_Up: ComButton;
  declare tagTip: Group;
  declare lbl_applyTip: Label;

  private shownState = BourseData.ListingState;

  constructor() {
    super();
    this.initApp('Bourse/ListingReviewView');
  }

  override onCreate(): void {
    super.onCreate();
    this.steps.rowClass = ListingReviewItem;
    this.tap(this.btn_Up, () => BourseModel.GReqReOpenListingReview().for(this, { done: () => closeWindow(this) }));
    this.hear(BourseCommand.ListingReviewViewRefresh, this.show);
    // The verdict may come while the player is waiting for it here.
    this.hear(BourseCommand.ManagementListedRefresh, () => {
      // Asks only when the review on show has left InReview. The refresh also comes for other
      // reasons, and without the comparison each of them would cause a request.
      if (this.shownState === ListingStatus.InReview && BourseData.ListingState !== this.shownState)
        BourseModel.GReqListingReviewInfo();
    });
    BourseModel.GReqListingReviewInfo();
  }

  private show(steps: readonly ListingReview[]): void {
    this.shownState = BourseData.ListingState;
    // toSorted copies, so the array in the event keeps its order; times 100, 300, 200 come out as
    // 300, 200, 100.
    this.steps.items = steps.toSorted((a, b) => b.time - a.time);
    this.btn_Up.visible = this.shownState === ListingStatus.Rejected;
    this.tagTip.visible = this.shownState === ListingStatus.InReview;
    this.lbl_applyTip.text = reviewTip();
  }
}

export class ListingReviewItem extends ListItemRenderer<ListingReview> {
  declare lblDate: Label;
  declare lblStep: Rich;

  constructor() {
    super();
    this.skinName = Utils.getAppSkin('Bourse', 'ListingReviewItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.lblDate.text = Utils.dateFormat('yyyy-MM-dd', this.data.time);
    // The step's id is added to the base id: id 2 gives text 420462, filled with the player's
    // nick.
    this.lblStep.text = rich(TEXT.steps + this.data.id, lumo.RoleData.Nick);
  }
}
