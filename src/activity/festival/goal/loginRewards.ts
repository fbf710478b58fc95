import type { Group } from '../../../engine/display/Group.ts';
import { lumo } from '../../../lumo.ts';

/** So many stand beside each other; more are shown smaller. */
const FIT = 4;

/** Shows what a day's login brings. */
export function fillLoginRewards(group: Group, day: number): void {
  group.removeChildren();
  const rewards = lumo.ActivityData.ParseConfigReward(lumo.Config.ActivitySevenGoalLogin[day]?.Reward);
  for (const { id = 0, type, num, etime } of rewards) {
    const icon = new lumo.SevenDayGoalRewardItem();
    icon.setItem(id, type, num || 1, etime);
    icon.scaleX = icon.scaleY = Math.min(1, FIT / rewards.length);
    group.addChild(icon);
  }
}
