/*
 * Presents one building with the dates of its three steps and the item it is exchanged for.
 * Everything is filled in once, on opening, from the sale data that ActivityData holds at that
 * moment. The button leads on to the recharge event, which is looked up on opening to decide
 * whether the button shows, and again on the tap.
 */
import { ActivityRewardType } from '../../../core/shared/ActivityRewardType.ts';
import { notify, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { ItemIcon } from '../../../ui/icons/ItemIcon.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import { exhibit } from './exhibit.ts';
import { rechargeEvent } from './rechargeEvent.ts';

const FIRST_STEP = 718402;

/** A building that can be had ahead of its ordinary sale, in three steps. */
export class PresellView extends BasePanel {
  declare label_time1: Label;
  declare label_time2: Label;
  declare label_time3: Label;
  declare label_time4: Label;
  declare label_time5: Label;
  declare label_time6: Label;
  declare label_event1: Label;
  declare label_event2: Label;
  declare label_event3: Label;
  declare grp_build: Group;
  declare item: ItemIcon;
  declare cb_goto: ComButton;

  constructor() {
    super();
    this.initApp('activity/Presell/PresellSkin');
  }

  override onCreate(): void {
    super.onCreate();
    // The three titles follow each other: steps 0, 1 and 2 read texts 718402, 718403 and 718404.
    [this.label_event1, this.label_event2, this.label_event3].forEach((label, step) => {
      label.text = text(FIRST_STEP + step);
    });
    this.cb_goto.visible = rechargeEvent() !== undefined;
    this.tap(this.cb_goto, this.go);
    const sale = lumo.ActivityData.presellData;
    // Without a sale the titles and the button still work; the dates, the building and the item
    // are left as the skin has them.
    if (!sale) return;

    // dayOf is a const declared below the class. That works because this runs only after the whole
    // module has been loaded.
    this.label_time1.text = dayOf(sale.presell_start_time);
    this.label_time2.text = dayOf(sale.presell_end_time);
    this.label_time3.text = dayOf(sale.exchange_start_time);
    this.label_time4.text = dayOf(sale.exchange_end_time);
    this.label_time5.text = dayOf(sale.buy_start_time);
    this.label_time6.text = dayOf(sale.buy_end_time);
    // The building is destroyed together with this view, as exhibit() sees to that itself. A type
    // without a size in the table leaves the stand as it is.
    exhibit(this, this.grp_build, sale.item_type);
    // One pair serves both the icon and the tap, so the details that open belong to the item
    // shown.
    const card = { itemId: sale.exchange_item_type, itemType: ActivityRewardType.Item };
    this.item.setItemId(card.itemId, card.itemType);
    this.item.setBgVisible(false);
    this.tap(this.item, () => notify(lumo.ActivityCommand.AwardItemInfo, card));
  }

  /** The events may have ended while the view was open. */
  private go(): void {
    const event = rechargeEvent();
    if (event) notify(lumo.ActivityCommand.LanternAndLover, event);
    else lumo.UpManager.close();
  }
}

/** Month and day: "3.5", "Mar 5". */
const dayOf = (seconds: number): string => lumo.Utils.shortDate('M.d', seconds);
