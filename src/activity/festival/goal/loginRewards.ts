import type { Group } from '../../../engine/display/Group.ts';
import { lumo } from '../../../lumo.ts';

/** So many stand beside each other; more are shown smaller. */
const FIT = 4;

/** Shows what a day's login brings, at the most so large. */
export function fillLoginRewards(group: Group, day: number, most = 1): void {
  group.removeChildren();
  const rewards = lumo.ActivityData.ParseConfigReward(lumo.Config.ActivitySevenGoalLogin[day]?.Reward);
  for (const { id = 0, type, num, etime } of rewards) {
    const icon = new lumo.SevenDayGoalRewardItem();
    icon.setItem(id, type, num || 1, etime);
    icon.scaleX = icon.scaleY = Math.min(most, FIT / rewards.length);
    group.addChild(icon);
  }
}
