/*
 * Lists the player's finished trades, or a tip when there are none. Opening the panel asks for the
 * records, and the refresh note then brings `showRecords` to fill the list. A purchase or sale
 * reaches it by the same note, since both have the records read again.
 */
import type { ChipTrade } from '../../../data/schema/messages.d.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { TradeCenterCommand } from './TradeCenterCommand.ts';
import { TradeCenterData } from './TradeCenterData.ts';
import { TradeRecordItem } from './TradeRecordItem.ts';

/** The player's own sales and purchases of chips. */
export class TradeRecordView extends BasePanel {
  declare list_record: ListBox<ChipTrade>;
  declare lbl_record_tip: Label;

  constructor() {
    super();
    this.initApp('TradeCenter/TradeRecordViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.list_record.rowClass = TradeRecordItem;
    this.hear(TradeCenterCommand.Trade_Record_REFRESH, this.showRecords);
    // Comes after the listener and the row class, so that both are in place when the answer is
    // announced.
    TradeCenterData.getChipScanRecord();
  }

  private showRecords(): void {
    this.list_record.items = TradeCenterData.ChipTradeRecordList;
    this.lbl_record_tip.visible = !this.list_record.items.length;
  }
}
