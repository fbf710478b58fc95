import { atLogout } from '../core/atLogout.ts';
import { atMidnight } from '../core/atMidnight.ts';
import { rewardEntries } from './awards/rewardEntries.ts';
import { activityList, freshList } from './data/activityList.ts';
import { cards, freshCards } from './data/cards.ts';
import { dailyWindows } from './data/dailyWindows.ts';
import { events, freshEvents } from './data/events.ts';
import { freshFriends, friends } from './data/friends.ts';
import { freshHubs, hubs } from './data/hubs.ts';
import { freshLoginRewards, loginRewards } from './data/loginRewards.ts';
import { freshRecharge, recharge } from './data/recharge.ts';
import { freshSevenDayGoals, sevenDayGoals } from './data/sevenDayGoals.ts';

/** What each theme begins with, and goes back to at logout. */
const FRESH = [
  freshList,
  freshHubs,
  freshLoginRewards,
  freshSevenDayGoals,
  freshRecharge,
  freshCards,
  freshFriends,
  freshEvents,
];

/** The manager of all timed activities. Each theme has its file in `data/`; see docs/activities.md. */
export const ActivityData = {
  ...rewardEntries,
  ...activityList,
  ...hubs,
  ...loginRewards,
  ...sevenDayGoals,
  ...dailyWindows,
  ...recharge,
  ...cards,
  ...friends,
  ...events,

  clear: atLogout(() => {
    for (const fresh of FRESH) Object.assign(ActivityData, fresh());
  }),
};

atMidnight(() => ActivityData.GetSevenDaysData());
// The new day's goals have not been looked at.
atMidnight(() => (ActivityData.IsOpenSevenDayGoal = false));
atMidnight(() => ActivityData.GetPrivilegeCardInfo());
atMidnight(() => ActivityData.renewActList());
