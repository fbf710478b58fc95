import { freshAtLogout } from '../../../../core/atLogout.ts';
import { lumo } from '../../../../lumo.ts';
import { TaskEventData } from '../shared/TaskEventData.ts';

/** The pig's new year. Its tasks are the first group of the collected words. */
export class NewYearPigData extends TaskEventData {
  protected static override readonly button = 'NewYearPigBtn';

  static {
    freshAtLogout(this);
  }

  static getNewYearPigInfo(): void {
    lumo.ActivityData.getActivityDetailedInfo([lumo.ActivityTyps.NewYearPig]);
  }
}
