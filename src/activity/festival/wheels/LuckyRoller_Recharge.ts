import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { LuckyRoller_Pay } from './LuckyRoller_Pay.ts';

/** The wheel whose draws are earned by recharging. */
export class LuckyRoller_Recharge extends LuckyRoller_Pay {
  constructor(viewData?: unknown) {
    super(viewData, ActivityTyps.Activity_Rolling_Recharge, 'LuckyRoller_RechargeSkin');
  }
}
