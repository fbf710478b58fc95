/*
 * Fills the shared log window with the treasury's past prizes, asking the server for the list at
 * every refresh.
 */
import { lumo } from '../../../../lumo.ts';
import { LuckyRollerLog } from '../../../rollerLog/LuckyRollerLog.ts';

/** What the chest has given, to whom. */
export class TreasuryRecordPanel extends LuckyRollerLog<unknown> {
  constructor() {
    super(undefined);
  }

  override onrefresh(): void {
    lumo.TreasuryData.GetTreasureRewardList().for(this, {
      shows: ({ List }) => this.show(List, lumo.TreasuryRecordItem),
    });
  }
}
