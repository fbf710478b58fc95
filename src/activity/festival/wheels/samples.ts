/*
 * Sets up the wheel windows as samples, and pairs the client's count of turns with the server's. A
 * sample names a kind of player to resemble, may prepare player and world, and opens its window by
 * an activity command. The windows for a reached gift first open the tab of their wheel, because
 * they take the gift out of that wheel's record.
 */
import { drawPrizes } from '../../../../practice/activity/wheels.ts';
import { chooseSeason, MoneyEvent, type Player, type World } from '../../../../practice/kit/index.ts';
import { coinPrizes, coinWins } from '../../../../practice/rules/37-coin-wheel.ts';
import { goldPrizes, goldWins } from '../../../../practice/rules/37-gold-wheel.ts';
import { festivalWins, itemWins } from '../../../../practice/rules/37-ticket-wheels.ts';
import type { Books, Sample, Samples, Visitor } from '../../../../tests/tour/sample.ts';
import { ActivityTyps, LuckyRollerLogType } from '../../../core/shared/activityTypes.ts';
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { RollerRecord } from './BaseRoller.ts';
import { pointsForDraw } from './ScoreBar.ts';

const SCORE_GIFT = 744160;

/**
 * Returns the opener instead of opening, so the type is fixed now and the visitor is supplied
 * later.
 */
const openTab = (type: ActivityTyps) => (game: Visitor) => game.open(lumo.ActivityCommand.LanternAndLover, type);

const wheel = (type: ActivityTyps): Sample => ({
  like: 'tycoon',
  arrange: (_, world) => chooseSeason(world, 'sales'),
  open: openTab(type),
});

const rewards = {
  cars: [{ car_id: 5, number: 1, time: 86400 }],
  items: [{ item_id: 9053, number: 2, time: 0 }],
  money: { cash: 0, silver: 5000, gold: 0, binding_gold: 100, personal_cash: 0 },
};

/** From a wheel that was turned often enough for the first gift. */
const gift = (
  type: ActivityTyps,
  note: 'RollerRewardPanel' | 'FestivalRollerRewardPanel' | 'ItemWheelRewardPanel',
  wins: () => typeof coinWins,
) => ({
  like: 'tycoon' as const,
  arrange(player: Player, world: World) {
    chooseSeason(world, 'sales');
    // The progress is looked up only now, when the sample is arranged, and twelve draws are
    // written straight into it.
    wins()(player).draws = 12;
  },
  async open(game: Visitor) {
    await openTab(type)(game);
    // Read after the tab was opened. The type is asserted, not checked, so a wheel whose record
    // has no point_reward would fail on the next line.
    const record = lumo.LanternAndLoverData.getOtherDataByType(type) as RollerRecord;
    const [first] = record.point_reward;
    // The title counts points, not draws: a gift due after 5 draws is announced with 5 times
    // pointsForDraw.
    await game.open(lumo.ActivityCommand[note], {
      title: text(SCORE_GIFT, pointsForDraw * first.need_times),
      rewards: first.reward,
      index: 0,
    });
  },
});

/**
 * Entries that spread wheel() put their own fields after the spread; placed before it, they would
 * be overwritten.
 */
export const samples: Samples = {
  CoinLuckyRoller: wheel(ActivityTyps.CoinLuckyRoller),
  FestivalRoller: wheel(ActivityTyps.FestivalRoller),
  ItemWheelView: wheel(ActivityTyps.ItemWheel),
  LuckyRoller_Recharge: wheel(ActivityTyps.Activity_Rolling_Recharge),
  LuckyRoller_Pay: wheel(ActivityTyps.Activity_Rolling_Pay),
  'LuckyRoller_Pay.noDraws': { ...wheel(ActivityTyps.Activity_Rolling_Pay), like: 'complete' },
  GoldWheelView: wheel(ActivityTyps.GoldWheel),
  'GoldWheelView.allWon': {
    ...wheel(ActivityTyps.GoldWheel),
    arrange(player, world) {
      chooseSeason(world, 'sales');
      // Won places are numbered from 1, not from 0: three prizes would give 1, 2, 3.
      goldWins(player).won = goldPrizes.map((_, place) => place + 1);
    },
  },

  ShowExtraRewardPanel: (game) =>
    game.open(lumo.ActivityCommand.ShowExtraRewardPanel, { title: text(SCORE_GIFT, 25), rewards }),
  RollerRewardPanel: gift(ActivityTyps.CoinLuckyRoller, 'RollerRewardPanel', () => coinWins),
  FestivalRollerRewardPanel: gift(ActivityTyps.FestivalRoller, 'FestivalRollerRewardPanel', () => festivalWins),
  ItemWheelRewardPanel: gift(ActivityTyps.ItemWheel, 'ItemWheelRewardPanel', () => itemWins),

  LuckyRollerLog: {
    arrange(_, world) {
      chooseSeason(world, 'sales');
      // Up to eight rivals draw once each, which gives the log its lines. The empty sample below
      // leaves this out and asks for another log_type.
      for (const rival of world.rivals.slice(0, 8)) {
        drawPrizes(rival, coinWins, coinPrizes, 1, MoneyEvent.CoinLuckyRoller);
      }
    },
    open: (game) => game.open(lumo.ActivityCommand.LuckyRollerLog, { log_type: LuckyRollerLogType.COINLUCKYROLLER }),
  },
  'LuckyRollerLog.empty': {
    arrange: (_, world) => chooseSeason(world, 'sales'),
    open: (game) => game.open(lumo.ActivityCommand.LuckyRollerLog, { log_type: LuckyRollerLogType.ITEMROLLER }),
  },
};

type Counted = ActivityTyps.CoinLuckyRoller | ActivityTyps.FestivalRoller;

/** How often a wheel was turned whose turns the client counts itself, as long as its event runs. */
const turnsOf = (type: Counted, wins: () => typeof coinWins): Books[string] => ({
  client() {
    const record = lumo.LanternAndLoverData.getOtherDataByType(type);
    // Without a record, or once end_date is reached, there is no count to give, which is not the
    // same as a count of 0.
    return record && record.end_date > lumo.Utils.getServerTime() ? record.wheel_times : undefined;
  },
  server: (player) => wins()(player).draws,
});

export const books: Books = {
  'turns of the gold coin wheel': turnsOf(ActivityTyps.CoinLuckyRoller, () => coinWins),
  'turns of the festival wheel': turnsOf(ActivityTyps.FestivalRoller, () => festivalWins),
};
