import type { Group } from '../../../engine/display/Group.ts';
import { lumo } from '../../../lumo.ts';

/** Shows what a day's login brings. */
export function fillLoginRewards(group: Group, day: number): void {
  group.removeChildren();
  const row = lumo.Config.ActivitySevenGoalLogin[day];
  for (const { id = 0, type, num, etime } of lumo.ActivityData.ParseConfigReward(row?.Reward)) {
    const icon = new lumo.SevenDayGoalRewardItem();
    icon.setItem(id, type, num || 1, etime);
    group.addChild(icon);
  }
}
