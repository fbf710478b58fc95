/*
 * Tells the tour how to reach these screens in a game. An arrangement first puts the world in a
 * season, then the page is opened by the common activity command with its type; screens that need
 * more write out their own steps.
 */
import { chooseSeason, type Season } from '../../../../practice/kit/index.ts';
import { type Sample, type Samples, triedElsewhere } from '../../../../tests/tour/sample.ts';
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { lumo } from '../../../lumo.ts';

const page = (season: Season, type: ActivityTyps): Sample => ({
  like: 'tycoon',
  arrange: (_, world) => chooseSeason(world, season),
  open: (game) => game.open(lumo.ActivityCommand.LanternAndLover, type),
});

export const samples: Samples = {
  PosterPage: { noScreen: 'Only its heirs are pages.' },
  Hallowmas: page('games', ActivityTyps.Hollowmas),
  GodOfWealthPanel: page('winter', ActivityTyps.GodOfWealth),
  BlackTradeDiscount: page('games', ActivityTyps.BlackTradeDiscount),
  StaffDiscount: page('sales', ActivityTyps.DiscountPanel),
  AdditionPanel: page('winter', ActivityTyps.AdditionPanel),
  ExchangeMarket: page('fairs', ActivityTyps.ExchangeMarket),
  TopNegoScoreInfo: { ...page('games', ActivityTyps.TopNegoScore), allow: triedElsewhere('img_rank') },
  TopNegoScoreRank: {
    like: 'tycoon',
    arrange: (_, world) => chooseSeason(world, 'games'),
    // The ranking is reached through its page, and the tap works only once the details have come,
    // as showRanking ignores it before.
    async open(game) {
      await game.open(lumo.ActivityCommand.LanternAndLover, ActivityTyps.TopNegoScore);
      await game.tap(game.view('TopNegoScoreInfo').img_rank);
    },
  },
  LoginRedPackPanel: {
    arrange: (_, world) => chooseSeason(world, 'winter'),
    async open(game) {
      const { festivalData } = lumo.LanternAndLoverData;
      // Adds a record only where the season has none; with an infinite end_time it cannot run out
      // during the visit.
      festivalData[ActivityTyps.LoginRedPack] ??= { start_date: 1, end_date: 99, end_time: Infinity };
      await game.open(lumo.ActivityCommand.LanternAndLover, ActivityTyps.LoginRedPack);
    },
  },
};
