// Lovers' day: its ranking counts the blessings that its tasks and all else have brought.
import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import {
  asRewards,
  diceFor,
  due,
  type Goods,
  HOUR,
  kindOf,
  MINUTE,
  named,
  type Player,
  ranking,
  seasonOf,
  sendMail,
} from '../kit/index.ts';
import { HOME } from '../contest/guests.ts';
import { wornFrame } from '../role/frames.ts';
import { medalTasks, medalRewards, taskEvent, whenBlessed } from './collect.ts';

/** So long before the end the tasks close; what is done can still be claimed. */
const DISPLAY = 6 * HOUR;
const LISTED = 50;
/** What the places bring, each from the one after the entry before it. */
const PRIZES: [last: number, goods: Goods][] = [
  [1, { bindingGold: 300, item: [{ id: 9868, num: 20 }], car: [{ id: 5, etime: 259200 }] }],
  [2, { bindingGold: 200, item: [{ id: 9868, num: 15 }] }],
  [3, { bindingGold: 150, item: [{ id: 9868, num: 10 }] }],
  [10, { bindingGold: 80, item: [{ id: 9868, num: 6 }] }],
  [50, { silver: 500, item: [{ id: 9868, num: 3 }] }],
];

export const lovers = taskEvent(ActivityTyps.ChnValentine, {
  button: 'ChnValentine',
  tasks: () => medalTasks(40),
  rewards: medalRewards,
  tellFresh: (player) => player.push('GResNewSingleCollectTaskFresh', {}),
  details: (player, tell) =>
    tell('GResNewSingleCollectMessage', {
      tasks: lovers.records(player),
      rewards: PRIZES.map(([end_rank, goods], n) => ({
        start_rank: (PRIZES[n - 1]?.[0] ?? 0) + 1,
        end_rank,
        rewards: asRewards(goods),
      })),
      show_time_start: seasonOf(player).end - DISPLAY,
    }),
});

/** `rewarded` is the end of the season whose prizes have been given. */
const collected = lovers.progress(() => ({ blessings: 0, rewarded: 0 }));

function scoreOf(player: Player): number | null {
  if (kindOf(player) !== 'rival') return collected(player).blessings || null;
  return diceFor('lovers', player.role.rid, seasonOf(player).start).between(2, 40);
}

export function loversRanking(viewer: Player) {
  return ranking(viewer.world, scoreOf)
    .slice(0, LISTED)
    .map(({ player, rank, score }) => {
      const { rid, nick, head, company_level } = player.role;
      return {
        rid,
        rank,
        nick,
        company_level,
        level: company_level,
        value: score,
        head_id: head,
        head_url: 0,
        hanger_id: wornFrame(player),
        ...HOME,
      };
    });
}

const prizeGiving = due('lovers-prize', (player) => {
  const { end } = seasonOf(player);
  // A season that was chosen goes on.
  if (end - player.seconds > HOUR) return prizeGiving.at(player, end - MINUTE, {});
  // Blessings may still come in the last minute.
  if (collected(player).rewarded === end) return;
  collected(player).rewarded = end;
  const rank = loversRanking(player).find(({ rid }) => rid === player.role.rid)?.rank ?? Infinity;
  const prize = PRIZES.find(([last]) => rank <= last);
  if (!prize) return;
  sendMail(player, SecretaryType.MSystemGMReward, {
    title: named('collect.loversPrize'),
    detail: [named('collect.loversPrizeInFull')],
    goods: prize[1],
  });
});

whenBlessed((player, count) => {
  if (!lovers.isOn(player) || kindOf(player) === 'rival') return;
  collected(player).blessings += count;
  if (!prizeGiving.pending(player).length) prizeGiving.at(player, seasonOf(player).end - MINUTE, {});
});
