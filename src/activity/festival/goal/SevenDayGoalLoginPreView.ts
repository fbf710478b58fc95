/*
 * Shows the login rewards of a single day with no button to claim them. The viewData is the bare
 * day number, and the rewards are filled in without the enlargement that the login page asks for.
 */
import type { Group } from '../../../engine/display/Group.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import { fillLoginRewards } from './loginRewards.ts';

/** What the login of that day will bring. */
export class SevenDayGoalLoginPreView extends BasePanel<number> {
  declare rewardGroup: Group;
  declare btnClose: ComButton;

  constructor(day: number) {
    super(day);
    this.initApp('activity/SevenDayGoal/SevenDayGoalLoginPreViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    fillLoginRewards(this.rewardGroup, this.viewData);
    this.tap(this.btnClose, () => lumo.UpManager.history());
  }
}
