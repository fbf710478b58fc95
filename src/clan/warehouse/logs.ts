/*
 * Two panels show the warehouse's log, one for goods put in and one for goods allotted. Their
 * shared base prepares the list, listens for the entries and then asks for them. The entries come
 * back by a note rather than as a return value, so the panels differ only in the log type, the
 * note they hear and the words for an empty list.
 */
import { ClanDonationLogType } from '../../core/shared/clanTypes.ts';
import { text } from '../../core/words.ts';
import type { Note } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { ClanLogEntry } from '../../net/messages.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { ClanDonationLogItem, type LogLine } from '../donation/ClanDonationLogItem.ts';

const NOTHING_ALLOTTED = 300817;

abstract class WarehouseLog extends BasePanel {
  declare log: ListBox<LogLine>;

  constructor() {
    super();
    this.initApp('ClanFunction/ClanWarehouseLogSkin');
  }

  protected follow(log_type: ClanDonationLogType, arrival: Note<ClanLogEntry[]>, empty: string): void {
    this.log.rowClass = ClanDonationLogItem;
    this.log.empty = empty;
    // Hearing starts before the request below, so that an answer finds its listener. Each entry is
    // copied with `log_type` added for the row, which leaves the received entries unchanged.
    this.hear(arrival, (log) => (this.log.items = log.map((entry) => ({ ...entry, log_type }))));
    lumo.ClanMudule.ReqDonationLog(log_type);
  }
}

/** What has come into the warehouse. */
export class ClanWarehousePutInLogView extends WarehouseLog {
  override onCreate(): void {
    super.onCreate();
    const arrival = lumo.ClanCommand.refresh_ClanWarehousePutInLogView;
    this.follow(ClanDonationLogType.LOG_TYPE_PUT_IN, arrival, text('clanWarehouse.nothingPutIn'));
  }
}

/** What has gone out of it, and to whom. */
export class ClanWarehouseAllotLogView extends WarehouseLog {
  override onCreate(): void {
    super.onCreate();
    const arrival = lumo.ClanCommand.refresh_ClanWarehouseAllotLogView;
    this.follow(ClanDonationLogType.LOG_TYPE_ALLOT, arrival, text(NOTHING_ALLOTTED));
  }
}
