// The koi event: blessings buy gifts, and every few minutes a koi is drawn among those who have taken one.
import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { ItemId } from '../../src/core/shared/itemTypes.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { HOME } from '../contest/guests.ts';
import {
  asRewards,
  DAY,
  diceFor,
  due,
  give,
  type Goods,
  MINUTE,
  MoneyEvent,
  named,
  pay,
  type Player,
  refuse,
  seasonOf,
  sendMail,
  settingIn,
} from '../kit/index.ts';
import { wornFrame } from '../role/frames.ts';
import { medalRewards, medalTasks, taskEvent, whenBlessed } from './collect.ts';

/** From one draw to the next. */
const ROUND = 10 * MINUTE;
/** These take turns. */
const PRIZES: { cost: number; gift: Goods; koi: Goods; winners: number }[] = [
  { cost: 4, gift: { item: [{ id: 9054, num: 3 }] }, koi: { gold: 100 }, winners: 3 },
  { cost: 6, gift: { silver: 200, item: [{ id: 9055, num: 2 }] }, koi: { item: [{ id: 9024, num: 1 }] }, winners: 2 },
  { cost: 10, gift: { item: [{ id: 9053, num: 1 }] }, koi: { car: [{ id: 5, etime: 3 * DAY }] }, winners: 1 },
];

export const koi = taskEvent(ActivityTyps.DoubleEleven, {
  button: 'DoubleEleven',
  // Takes the task numbers 61 to 80, and the repeatable ones.
  tasks: () => medalTasks(60),
  rewards: medalRewards,
  tellFresh: (player) => player.push('GResKoiCollectTaskFresh', {}),
  details(player, tell) {
    // Asking again in the same round adds no second notice, as one is still pending.
    if (!turn.pending(player).length) turn.at(player, drawTime(player, roundOf(player)), {});
    tell('GResKoiFishCollectMessage', {
      tasks: koi.records(player),
      // The next draw comes first, and the last one, which is over, at the end.
      koi: [0, 1, -1].map((step) => prizeOf(player, roundOf(player) + step)).filter(({ id }) => id > 0),
      koi_start_time: drawTime(player, 1),
      accumulative_blessings: blessings(player).sum,
    });
  },
});

/** Whoever has looked at the prizes hears when the next round begins. */
const turn = due('koi-turn', (player) => player.push('GResKoiCollectTaskFresh', {}));

/**
 * The sum counts what came in and isn't lowered by buying gifts; gifts are counted by round.
 */
const blessings = koi.progress(() => ({ sum: 0, hasRebate: false, gifts: {} as Record<number, number | undefined> }));

/** Rounds count from 1. */
const roundOf = (player: Player): number => Math.floor((player.seconds - seasonOf(player).start) / ROUND) + 1;
/**
 * A round is drawn at its end. 25 minutes into the season round 3 is running, and its draw comes
 * at 30 minutes.
 */
const drawTime = (player: Player, round: number): number => seasonOf(player).start + round * ROUND;
/**
 * The very second of the draw counts as drawn, so a draw that runs right on time already finds its
 * winners.
 */
const isDrawn = (player: Player, round: number): boolean => drawTime(player, round) <= player.seconds;
const contentOf = (round: number) => PRIZES[(round - 1) % PRIZES.length];

/** Who takes a gift has one chance in three; rivals take the other places. */
export function winnersOf(player: Player, round: number): Player[] {
  // Winners aren't stored but worked out on each call, for the list as for the mail. Both agree
  // only as long as the dice for the same keys fall the same way.
  if (!isDrawn(player, round)) return [];
  const rivals = diceFor('koi', round).shuffled(player.world.rivals);
  const isLucky = (blessings(player).gifts[round] ?? 0) > 0 && diceFor('koi', round, player.role.rid).chance(1 / 3);
  // A lucky player stands first, so the cut can't drop him; where there is one winner, he leaves
  // no place to the rivals.
  return [...(isLucky ? [player] : []), ...rivals].slice(0, contentOf(round).winners);
}

export function winnerRow(winner: Player) {
  const { rid, nick, head } = winner.role;
  return { rid, nick, head_id: head, head_url: 0, hanger_id: wornFrame(winner), server_name: HOME.server_name };
}

function prizeOf(player: Player, round: number) {
  const { cost, gift, koi: prize, winners } = contentOf(round);
  const own = blessings(player).gifts[round] ?? 0;
  // Grows from 0 to 1 over the two rounds before the draw, to let the number of those who joined
  // rise. For round 5 it starts at 30 minutes and is a half at 40, when a throw of 60 shows 30.
  // The player adds one, however many gifts he took.
  const passed = Math.min(1, Math.max(0, (player.seconds - drawTime(player, round - 2)) / (2 * ROUND)));
  const kind = 1 + ((round - 1) % PRIZES.length);
  return {
    id: round,
    sub_blessing: cost,
    exchange_times: own,
    reward_num: winners,
    gift_name: named(`koi.gift${kind}`),
    gift_reward: asRewards(gift),
    koi_name: named(`koi.prize${kind}`),
    koi_reward: asRewards(prize),
    join_num: Math.floor(diceFor('koi-joined', round).between(30, 90) * passed) + Math.min(1, own),
    reward_time: drawTime(player, round),
    is_reward: isDrawn(player, round),
    winners: winnersOf(player, round).map(winnerRow),
  };
}

/**
 * Planned by the first gift of a round. The notice goes out whether he won or not, the mail only
 * to a winner.
 */
const draw = due('koi-draw', (player, { round }: { round: number }) => {
  if (!koi.isOn(player)) return;
  player.push('GResKoiFishNotice', {});
  if (!winnersOf(player, round).includes(player)) return;
  sendMail(player, SecretaryType.MSystemGMReward, {
    title: named('koi.won'),
    detail: [named('koi.wonInFull')],
    goods: contentOf(round).koi,
  });
});

export function takeGift(player: Player, round: number): void {
  koi.require(player);
  // Open are the running round and the next one: 25 minutes in, rounds 3 and 4.
  const isOffered = round >= 1 && round <= roundOf(player) + 1 && !isDrawn(player, round);
  if (!isOffered) refuse('refused.koiDrawn');
  const { cost, gift } = contentOf(round);
  pay(player, { item: [{ id: ItemId.Blessing, num: cost }] }, MoneyEvent.EventExchange);
  give(player, gift, MoneyEvent.EventExchange);
  const { gifts } = blessings(player);
  // Must look before the count below goes up. Only the first gift plans the draw; one for each
  // gift would send the prize several times.
  if (!gifts[round]) draw.at(player, drawTime(player, round), { round });
  gifts[round] = (gifts[round] ?? 0) + 1;
}

whenBlessed((player, count) => {
  if (!koi.isOn(player)) return;
  const own = blessings(player);
  own.sum += count;
  const needed = settingIn('ActivitySystem', 'Rebate_Need_Item');
  if (own.hasRebate || own.sum < needed) return;
  // Set once and not cleared here, so later blessings still raise the sum but bring no further
  // rebate.
  own.hasRebate = true;
  sendMail(player, SecretaryType.MSystemGMReward, {
    title: named('koi.rebate'),
    detail: [named('koi.rebateInFull')],
    goods: { bindingGold: 100 },
  });
});
