// What matches bring: a reward for the first few of a day, and prizes for a number of wins in the season.
import type { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { runs } from '../activity/timetable.ts';
import {
  daily,
  give,
  type Goods,
  type MoneyEvent,
  type Player,
  refuse,
  sendMail,
  together,
  tried,
  valueIn,
} from '../kit/index.ts';

/** These tables spell their cars like the messages. */
type Cell = Omit<Goods, 'car'> & { cars?: { car_id: number; time: number }[] };

interface Prizes {
  button: string;
  message: 'GResActivityDecodeMessage' | 'GResActivityDelimitMessage';
  why: MoneyEvent;
  /** Rows of `SystemStr`: what a won and what a lost match brings. */
  won: string;
  lost: string;
  /** So many matches of a day bring a reward. */
  rewarded(): number;
  goals(): readonly { WinTimes: number; Reward: object }[];
  extras(): readonly { Reward: object; Rate: number }[];
}

const asGoods = ({ cars = [], ...cell }: Cell): Goods => ({
  ...cell,
  ...(cars.length ? { car: cars.map(({ car_id, time }) => ({ id: car_id, etime: time })) } : {}),
});

export function matchSeason(type: ActivityTyps, prizes: Prizes) {
  const today = daily(`matches-${type}`, () => ({ join_times: 0 }));
  const activity = runs(type, {
    button: prizes.button,
    details: (player, tell) => tell(prizes.message, { ...progress(player), ...today(player) }),
  });
  const progress = activity.progress(() => ({ win_times: 0, win_reward: [] as number[] }));

  return {
    activity,
    progress,
    today,

    claim(player: Player, wins: number): void {
      activity.require(player);
      const { win_times, win_reward } = progress(player);
      const goal = prizes.goals().find(({ WinTimes }) => WinTimes === wins);
      if (!goal || win_times < wins || win_reward.includes(wins)) return refuse('refused.matchGoal');
      give(player, asGoods(goal.Reward), prizes.why);
      win_reward.push(wins);
    },

    /** A match has ended. Its reward goes by letter when the bag is full. */
    finish(player: Player, hasWon: boolean): void {
      if (hasWon) progress(player).win_times++;
      if (++today(player).join_times > prizes.rewarded()) return;
      const extra = player.world.dice.pick(prizes.extras(), ({ Rate }) => Rate);
      const cell = valueIn('SystemStr', hasWon ? prizes.won : prizes.lost) as Cell;
      const goods = together(asGoods(cell), asGoods(extra.Reward));
      if (!tried(() => give(player, goods, prizes.why))) sendMail(player, SecretaryType.MBagFullTS, { goods });
    },
  };
}
