// Poker: everybody plays alone, with a deck of his own.
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { beats, type Card, judge } from '../../src/activity/minigame/poker/hands.ts';
import {
  asRewards,
  daily,
  type Dice,
  diceFor,
  due,
  type Goods,
  HOUR,
  kindOf,
  named,
  type Player,
  rankOf,
  rivalsAct,
  seasonOf,
  sendMail,
} from '../kit/index.ts';
import { runs } from './timetable.ts';

const FREE = { deals: 3, changes: 5 };
/** Of the season's end, for the results. */
const SHOWS_RESULTS = HOUR;

const PRIZES: readonly [first: number, last: number, goods: Goods][] = [
  [1, 1, { item: [{ id: 9072, num: 2 }], bindingGold: 500, silver: 50_000 }],
  [2, 2, { item: [{ id: 9072, num: 1 }], bindingGold: 300, silver: 30_000 }],
  [3, 3, { item: [{ id: 9071, num: 3 }], bindingGold: 200, silver: 20_000 }],
  [4, 10, { item: [{ id: 9071, num: 1 }], bindingGold: 80, silver: 10_000 }],
  [11, 30, { item: [{ id: 9054, num: 3 }], silver: 4000 }],
];

const deck: readonly Card[] = [1, 2, 3, 4].flatMap((tag) =>
  Array.from({ length: 13 }, (_, n) => ({ tag, num: n + 2 })),
);

/** `spent` are the cards that were changed: they do not come back. */
const freshTable = () => ({ score: 0, hand: [] as Card[], spent: [] as Card[] });

/** From 0 down each use is paid for. */
export const uses = daily('poker', () => ({ deals: FREE.deals, changes: FREE.changes }));
const best = daily('poker-best', () => ({ hand: [] as Card[], nick: '' }));

export const groupOf = (hand: readonly Card[]) => ({
  cards: hand.map((card, index) => ({ index, ...card })),
  card_type: hand.length ? judge(hand) : 0,
});

export const playsUntil = (player: Player): number => seasonOf(player).end - SHOWS_RESULTS;

export const poker = runs(ActivityTyps.PokerGame, {
  button: 'PokerGameBtn',
  details: (player, tell) => {
    const { score, hand } = tableOf(player);
    const { deals, changes } = uses(player);
    tell('GResPokerInfo', {
      show_time: playsUntil(player),
      open_times: deals,
      change_times: changes,
      group: groupOf(hand),
      score,
      best_group: groupOf(best(player.world).hand),
      nick: best(player.world).nick,
      reward: PRIZES.map(([start_rank, end_rank, goods]) => ({ start_rank, end_rank, rewards: asRewards(goods) })),
    });
  },
});

export const tableOf = poker.progress(freshTable);

export const deal = (dice: Dice): Card[] => dice.shuffled(deck).slice(0, 5);

export function drawInstead({ hand, spent }: ReturnType<typeof freshTable>, dice: Dice): Card {
  // Once the deck is used up, what was changed is shuffled again.
  if (hand.length + spent.length >= deck.length) spent.length = 0;
  const isOut = (card: Card): boolean =>
    [...hand, ...spent].some(({ tag, num }) => tag === card.tag && num === card.num);
  return dice.pick(deck.filter((card) => !isOut(card)));
}

/** Says whether the hand is the day's best now. */
export function showHand(player: Player, hand: Card[]): boolean {
  const leader = best(player.world);
  if (leader.hand.length && !beats(hand, leader.hand)) return false;
  Object.assign(leader, { hand, nick: player.role.nick });
  return true;
}

rivalsAct('poker-hands', 5 * 60, (rival) => void showHand(rival, deal(rival.world.dice)));

/** A rival's score is that of his whole season. */
export function pokerScore(player: Player): number | null {
  if (kindOf(player) !== 'rival') return tableOf(player).score || null;
  const dice = diceFor('poker', player.role.rid, seasonOf(player).start);
  return dice.chance(0.7) ? 5 * dice.between(2, 90) : null;
}

/** The ranking's prizes are sent when the playing time is over. */
export const prizesAreSent = due('poker-prizes', (player) => {
  const rank = rankOf(player, pokerScore);
  const prize = PRIZES.find(([first, last]) => first <= rank && rank <= last);
  if (!prize) return;
  const words = [named('pokerPrize')];
  sendMail(player, SecretaryType.MSystemGMReward, { brief: words, detail: words, goods: prize[2] });
});
