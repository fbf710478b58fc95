/*
 * Lists the trees that can be watered, searches them by name and counts down to the next charge.
 * Opening it asks for the unfiltered list; answers are stored in `RichForestData` and reach the
 * panel as events. A successful watering closes it.
 */
import { text } from '../../../core/words.ts';
import type { TextInput } from '../../../engine/kit/TextInput.ts';
import { lumo } from '../../../lumo.ts';
import type { GPlantTreeHelpInfo } from '../../../net/messages.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { closeOwnHub } from '../../hub/closeOwnHub.ts';
import { RichForestData } from './RichForestData.ts';

const TEXT = { about: 717819, charges: 717820, next: 717821 };

/** Whose trees can be watered, and how often the player still can. */
export class RichForestWaterView extends BasePanel {
  declare itemNameInput: TextInput;
  declare searchBtn: ComButton;
  declare m_itemList: ListBox<GPlantTreeHelpInfo>;
  declare lbl_waterTimes: Rich;
  declare lbl_waterText: Rich;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/RichForest/RichForestWaterViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { ActivityCommand } = lumo;
    this.lbl_waterText.text = text(TEXT.about, RichForestData.setting('Water_Self_Growth'));
    this.tap(this.searchBtn, this.search);
    this.hear(ActivityCommand.RichForestWaterView_Refresh, this.showTrees);
    this.hear(ActivityCommand.RichForestWaterView_Watered, () => closeOwnHub(this));
    // Each tick works the charges out afresh from the server's time, so no counter is kept here
    // that could drift.
    this.every(1000, this.showCharges);
    this.showCharges();
    // The search text is static and is used again when the list is reloaded after a watering, so
    // an old one must not survive into a new opening.
    RichForestData.searchText = '';
    RichForestData.GReqPlantTreeHelpList('');
  }

  private search(): void {
    const wanted = this.itemNameInput.text.trim();
    // Only a different search jumps to the top; repeating the same one keeps the place. The
    // comparison has to come before the text is stored.
    if (wanted !== RichForestData.searchText) this.m_itemList.scroller.scrollY = 0;
    RichForestData.searchText = wanted;
    RichForestData.GReqPlantTreeHelpList(wanted);
  }

  private showTrees(): void {
    this.m_itemList.items = RichForestData.plantWaterList;
    this.showCharges();
  }

  private showCharges(): void {
    const { left, most, next } = RichForestData.charges();
    const count = `${text(TEXT.charges)}<font color='#83F6FB'>${left}/${most}</font>`;
    // `next` is above 0 and at most `cd`, so the remainder alters only the full value: with 90
    // seconds, 90 becomes 0 and 60 stays 60.
    const cd = RichForestData.setting('Water_Recover_Cd');
    // In the second in which one comes back, the countdown stands at zero.
    const wait = next === null ? '' : text(TEXT.next, lumo.Utils.formatTime(next % cd));
    // With all charges there, or before the first watering, the count stands alone.
    this.lbl_waterTimes.text = wait ? `${count}    <font color='#209D0F'>${wait}</font>` : count;
  }
}
