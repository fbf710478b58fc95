import type { BriefcaseRecord } from '../../../data/schema/messages.d.ts';
import { LuckyRollerLog } from '../../activity/rollerLog/LuckyRollerLog.ts';
import { OpenBriefcaseRecordItem } from './OpenBriefcaseRecordItem.ts';

/** Who found what in a briefcase. It is given its entries, and asks for nothing. */
export class OpenBriefcaseRecord extends LuckyRollerLog<BriefcaseRecord[]> {
  override onrefresh(): void {
    this.show(this.viewData, OpenBriefcaseRecordItem);
  }
}
