/*
 * Lists the log entries it is given, in the log's own order. The item class puts each entry into
 * words with wordsOf, the same function the auction screen uses, so both read alike.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { type CarLogEntry, wordsOf } from './CarAuctionLog.ts';

/** The whole log of a car's auction. */
export class CarRecordView extends BasePanel<CarLogEntry[]> {
  declare contentList: ListBox<CarLogEntry>;

  constructor(log: CarLogEntry[]) {
    // The entries travel as the panel's data and are read back in onCreate.
    super(log);
    this.name = 'car_record';
    this.initApp('auction/AuctionDetailSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.contentList.items = this.viewData;
  }
}

/**
 * A line of the log: what happened, and the time of day.
 */
export class CarRankLogItem extends ListItemRenderer<CarLogEntry> {
  declare Content: Rich;
  declare End: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('auction', 'AuctionDetailItemSkin');
  }

  protected override dataChanged(): void {
    // An item may be without an entry, and then keeps what it shows.
    if (!this.data) return;
    this.Content.text = wordsOf(this.data);
    this.End.text = lumo.Utils.dateFormat('hh:mm:ss', this.data.time);
  }
}
