// Those who call on a player by themselves while their festival is on.
import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { ItemId } from '../../src/core/shared/itemTypes.ts';
import { corner, daily, every, type Goods, MINUTE, named, type Player, settingIn, when } from '../kit/index.ts';
import { runs } from './timetable.ts';

const MEETINGS = settingIn('SystemStr', 'Festival_Meet_One_Day');
const BLESSINGS = settingIn('ActivitySystem', 'God_Of_Wealth_Meeting_Time');

/** In each of these one of them comes, and never on the player's own heels. */
const VISITING_HOURS = [9, 12, 15, 18, 20, 22];
const PEACE = 15 * MINUTE;

export const hallowmas = runs(ActivityTyps.Hollowmas, { listed: () => ({ remark: named('visitors.halloween') }) });
export const wealth = runs(ActivityTyps.GodOfWealth);

type Caller = 'ghost' | 'witch' | 'wealth';

/** How often each has called today, when last, and since when a visit waits to be claimed. */
export const visits = daily('visits', () => ({
  ghost: { count: 0, last: 0, since: 0 },
  witch: { count: 0, last: 0, since: 0 },
  wealth: { count: 0, last: 0, since: 0 },
}));

const arrival = corner('arrival', () => ({ at: 0 }));
when('login', (player) => void (arrival(player).at = player.seconds));

const CALLERS: Record<
  Caller,
  { event: typeof wealth; aDay: number; tell: (player: Player, meet_time: number) => void }
> = {
  ghost: {
    event: hallowmas,
    aDay: MEETINGS,
    tell: (player) => player.push('GResExpelGhostMessage', { time_slot: '', is_trigger: true }),
  },
  witch: {
    event: hallowmas,
    aDay: MEETINGS,
    tell: (player, meet_time) => player.push('GResMeetTheWitch', { meet_time }),
  },
  wealth: {
    event: wealth,
    aDay: BLESSINGS,
    tell: (player, meet_time) => player.push('GResMeetGodOfWealth', { meet_time }),
  },
};

export function calls(caller: Caller, player: Player): void {
  const visit = visits(player)[caller];
  visit.count++;
  visit.last = visit.since = player.seconds;
  CALLERS[caller].tell(player, player.seconds);
}

/** Whoever may call now, and has been here least. */
function nextCaller(player: Player): Caller | undefined {
  const [now, today] = [new Date(player.seconds * 1000), visits(player)];
  const lastVisit = Math.max(...Object.values(today).map(({ last }) => last));
  if (!VISITING_HOURS.includes(now.getHours()) || player.seconds < arrival(player).at + PEACE) return undefined;
  if (lastVisit >= now.setMinutes(0, 0, 0) / 1000) return undefined;
  return (Object.keys(CALLERS) as Caller[])
    .filter((caller) => CALLERS[caller].event.isOn(player) && today[caller].count < CALLERS[caller].aDay)
    .sort((a, b) => today[a].count - today[b].count)
    .at(0);
}

every('visitors', 3 * MINUTE, (player) => {
  if (!player.world.opensItself) return;
  const next = nextCaller(player);
  if (next) calls(next, player);
});

const MOST_HITS = 120;

/** A ghost that nobody hits drops nothing. */
export function goodsForHits(player: Player, hits: number): Goods {
  const counted = Math.min(MOST_HITS, Math.max(0, hits));
  if (!counted) return {};
  return {
    cash: counted * 200 * player.role.company_level,
    silver: counted * 5,
    item: [{ id: ItemId.Key, num: 1 + Math.floor(counted / 15) }],
  };
}
