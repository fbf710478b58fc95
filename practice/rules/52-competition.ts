/*
 * Lists, sets up, clears and describes the competition's saved games, and answers with the charts
 * and the player's places on them. Setting up a game fills it, settles it and then promises the
 * rewards, in that order. The lists of shops and public buildings mark which ones are fixed.
 */
import { on } from '../kit/index.ts';
import { CHART, chartOf, placeOf, promiseRewards } from '../competition/charts.ts';
import {
  clearGame,
  competition,
  gameOf,
  gamesOf,
  incomeOfGame,
  isFixed,
  playedGame,
  settle,
  setUp,
  summaryOf,
  TARGET_INCOME,
} from '../competition/games.ts';
import { postings } from '../competition/staff.ts';

// ── Saved games ────────────────────────────────────────────────────────────────────────────────────────────────────

// Also after the end: the window of a player who is thrown out of the map opens again, and asks.
on('GReqBcOpenGame', (_, player) => ({
  target_income: TARGET_INCOME,
  games: competition.isOn(player)
    ? gamesOf(player).map((game) => ({
        type: game.save.type,
        is_init: Number(game.save.is_init),
        incomme: incomeOfGame(game),
        bc_points: game.save.points,
      }))
    : [],
}));

on('GReqBcInitConfigBuilding', ({ type }, player) => {
  const game = playedGame(player, type);
  // setUp comes before settle, so that settling sees the buildings the game starts with.
  setUp(game);
  settle(player, game);
  promiseRewards(player);
});

on('GReqClearFileData', ({ type }, player) => clearGame(player, type));

// Every change is kept at once.
on('GReqSaveFileData', () => {});

on('GReqBcGetGameInfo', ({ type }, player) => {
  const game = playedGame(player, type);
  return { game: summaryOf(game), shops_num: game.holdings.shops.length };
});

on('GReqBcShopList', ({ type }, player) => {
  const game = gameOf(player, type);
  // Each shop is copied before is_config is added, so the flag does not end up in the game's own
  // record.
  return { bc_shop_list_elems: game.holdings.shops.map((shop) => ({ ...shop, is_config: isFixed(game, shop) })) };
});

// The client counts the directors by itself.
on('GReqBcPublicBuildingList', ({ type }, player) => {
  const game = gameOf(player, type);
  // director_num is dropped while copying. The fixed check expects a building_id, which for a
  // public building is its public_id.
  return {
    public_building_list: game.holdings.publics.map(({ director_num: _counted, ...building }) => ({
      ...building,
      is_config: isFixed(game, { building_id: building.public_id }),
    })),
  };
});

on('GReqBcStaffPosition', ({ type }, player) => ({ staff_positions: postings(gameOf(player, type).holdings) }));

// ── Charts ─────────────────────────────────────────────────────────────────────────────────────────────────────────

on('GReqBcReward', (_, player) => ({
  server_rank: placeOf(player, CHART.server),
  cross_server_rank: placeOf(player, CHART.all),
}));

// The chart is asked of the world alone; the player is not passed on.
on('GReqBcServerChart', (_, __, world) => ({ charts: chartOf(world, CHART.server) }));
on('GReqBcAllServerChart', (_, __, world) => ({ charts: chartOf(world, CHART.all) }));
