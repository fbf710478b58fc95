/*
 * Lists the team's past fights, using the team war's record window with its own request and rows.
 * Each refresh asks for the whole list again and draws it when the answer comes.
 */
import { text } from '../../../core/words.ts';
import { CrossWarRecord } from '../../../crosswar/team/records/CrossWarRecord.ts';
import type { Mediator } from '../../../engine/notify.ts';
import { lumo } from '../../../lumo.ts';
import { BaseMediator } from '../../../ui/panel/BaseMediator.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import { GVERecordItem } from './GVERecordItem.ts';

const NO_FIGHTS = 723638;

/** The team's fights, the latest first. */
export class GVERecord extends CrossWarRecord {
  /** In place of the war's own: it has other records, and hears of none. */
  override onCreate(): void {
    // Goes past CrossWarRecord's onCreate straight to BasePanel's, so the row class, the tip and
    // the first request have to be set up here.
    BasePanel.prototype.onCreate.call(this);
    this.list_record.rowClass = GVERecordItem;
    this.label_tip.text = text(NO_FIGHTS);
    this.onrefresh();
  }

  override mediator(): Mediator<unknown> {
    return new BaseMediator(this, 'GVERecord');
  }

  override regNotification(): string[] {
    return [];
  }

  override onrefresh(): void {
    lumo.GVEModule.GReqGveVSLogs().for(this, {
      // Sorts a copy by falling time: 100, 300, 200 becomes 300, 200, 100.
      shows: ({ list }) => this.updateData(list.toSorted((a, b) => b.time - a.time)),
    });
  }
}
