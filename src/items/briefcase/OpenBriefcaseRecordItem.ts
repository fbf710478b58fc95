/*
 * Shows one entry of the briefcase record: the caption is set once when the children exist, and
 * name, time and find follow whenever the data changes.
 */
import type { BriefcaseRecord } from '../../../data/schema/messages.d.ts';
import { LuckyRollerLogItem } from '../../activity/rollerLog/LuckyRollerLogItem.ts';
import { text } from '../../core/words.ts';

const FOUND = 731806;

export class OpenBriefcaseRecordItem extends LuckyRollerLogItem<BriefcaseRecord> {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.Info.text = text(FOUND);
  }

  protected override dataChanged(): void {
    if (this.data) this.showWin(this.data.nick, this.data.open_time, this.data);
  }
}
