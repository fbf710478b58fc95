/*
 * Describes how to bring up the new server's views, and some of their variants, for the tour. In a
 * sample, `arrange` prepares the player and the world, and `open` leads the game to the view. Hub
 * pages share the `tab` helper, and variants spread its result and replace what differs. `allow`
 * names the exceptions, each with its reason, such as buttons whose payment is not the game's own.
 */
import { bookOrder, placeOrder } from '../../../practice/cashier/orders.ts';
import { chooseSeason, type Player, type Season, table, type World } from '../../../practice/kit/index.ts';
import type { Sample, Samples } from '../../../tests/tour/sample.ts';
import { NSActivityType as Tab } from '../../core/shared/activityTypes.ts';
import { IGoldType } from '../../core/shared/paidGoods.ts';
import { lumo } from '../../lumo.ts';

const BY_THE_PAGE = 'The payment is the hosting page’s.';
const inSeason = (season: Season) => (_: Player, world: World) => chooseSeason(world, season);

/**
 * The plan and both rank pages ask for 'pioneers' instead of the default: newServerTabs offers
 * them just to servers that opened before NEWER_SERVERS.
 */
const tab = (type: Tab, season: Season = 'opening'): Sample => ({
  arrange: inSeason(season),
  open: (game) => game.open(lumo.ActivityCommand.NSActivityCenter_JumpToView, type),
});

/**
 * Places an order for the goods and books it at once, as if it had been paid. The type and subType
 * must have a row for platform 3, or reading goods.Idx throws.
 */
function buy(player: Player, type: IGoldType, subType: number): void {
  const goods = table('BuyGold').find((row) => row.Platform === 3 && row.Type === type && row.SubType === subType)!;
  bookOrder(player, placeOrder(player, goods.Idx).order);
}

export const samples: Samples = {
  NSActivityCenter: {
    arrange: inSeason('opening'),
    open: (game) => game.open(lumo.ActivityCommand.NSActivityNotice),
    allow: { untapped: { button: BY_THE_PAGE } },
  },
  NSActivityRecharge: {
    ...tab(Tab.recharge),
    // Standing after the spread, this replaces the helper's own arrange, so it has to choose the
    // season itself.
    arrange(player, world) {
      chooseSeason(world, 'opening');
      buy(player, IGoldType.nsSingle, 1);
    },
    allow: { untapped: { 'itemList.1.button': BY_THE_PAGE } },
  },
  NSActivityPlan: tab(Tab.plan, 'pioneers'),
  NSActivityCompanyRank: tab(Tab.companyRank, 'pioneers'),
  NSActivityClanRank: tab(Tab.clanRank, 'pioneers'),
  NSActivitySuperGift: { ...tab(Tab.superGift), allow: { untapped: { m_comBtn: BY_THE_PAGE } } },
  'NSActivitySuperGift.bought': {
    ...tab(Tab.superGift),
    arrange(player, world) {
      chooseSeason(world, 'opening');
      buy(player, IGoldType.gift, 1);
    },
  },
  NSActivityRushBuy: { ...tab(Tab.rushBuy), allow: { untapped: { BuyButton: BY_THE_PAGE } } },
  'NSActivityRushBuy.bought': {
    ...tab(Tab.rushBuy),
    arrange(player, world) {
      chooseSeason(world, 'opening');
      buy(player, IGoldType.rushBuy, 2);
    },
  },

  ActivityRankCenter: {
    arrange: inSeason('opening'),
    open: (game) => game.open(lumo.ActivityCommand.ActivityRank),
  },
  ActivityRank: {
    arrange(player, world) {
      chooseSeason(world, 'opening');
      // Adds two days in milliseconds, 172800000, to the offset the player already has.
      player.clockOffset += 2 * 86400 * 1000;
    },
    open: (game) => game.open(lumo.ActivityCommand.ActivityRank),
  },
  NewServerRank: {
    arrange: inSeason('opening'),
    // The standings are reached by a tap inside ActivityRank, so that view must be open before its
    // img_rank can be looked up.
    async open(game) {
      await game.open(lumo.ActivityCommand.ActivityRank);
      await game.tap(game.view('ActivityRank').img_rank);
    },
    allow: { aged: { NewServerRank: 'It leads to the standings of the day.' } },
  },
};
