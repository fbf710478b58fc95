/*
 * Holds the notes that open the market's screens and those that make them redraw.
 * `TradeCenterData` sends the two refresh notes after it has changed its stored listings or
 * records, and the open views answer by reading them again.
 */
import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { note, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { ChipFilter } from './chipKinds.ts';
import type { HeldChip } from './TradeCenterData.ts';

const TEXT = { title: 721400, market: 721451, records: 721501, sell: 730106 };

export class TradeCenterCommand extends FeatureCommand {
  static readonly TRADE_CENTER = this.answers('trade_center', (filter: ChipFilter | undefined) => {
    // Titles and view names belong together by position, so both lists must keep the same order.
    const tabs = [text(TEXT.market), text(TEXT.records)];
    lumo.UpManager.tabView(text(TEXT.title), tabs, ['ChipTradeView', 'TradeRecordView'], 0, filter);
  });
  static readonly PENDING_ORDER = this.answers('pending_order', (chip: HeldChip) => {
    lumo.UpManager.popSmallView(new lumo.PendingOrderView(chip), text(TEXT.sell));
  });
  static readonly ADDITIONAL_BID = this.answers('additional_bid');
  static readonly TRADE_CENTER_REFRESH = note('trade_center_refresh');
  static readonly Trade_Record_REFRESH = note('Trade_Record_REFRESH');
}
