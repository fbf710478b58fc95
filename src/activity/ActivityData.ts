import { atLogout } from '../core/atLogout.ts';
import { atMidnight } from '../core/atMidnight.ts';
import { rewardEntries } from './awards/rewardEntries.ts';
import { activityList, freshList } from './data/activityList.ts';
import { dailyWindows } from './data/dailyWindows.ts';
import { events, freshEvents } from './data/events.ts';
import { freshFriends, friends } from './data/friends.ts';
import { freshHubs, hubs } from './data/hubs.ts';
import { freshRecharge, recharge } from './data/recharge.ts';

/** What each theme begins with, and goes back to at logout. */
const FRESH = [freshList, freshHubs, freshRecharge, freshFriends, freshEvents];

/** The manager of all timed activities. Each theme has its file in `data/`; see docs/activities.md. */
export const ActivityData = {
  ...rewardEntries,
  ...activityList,
  ...hubs,
  ...dailyWindows,
  ...recharge,
  ...friends,
  ...events,

  clear: atLogout(() => {
    for (const fresh of FRESH) Object.assign(ActivityData, fresh());
  }),
};

atMidnight(() => ActivityData.renewActList());
