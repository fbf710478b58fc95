/*
 * Puts the offer and gift views of this folder on show for a tour of samples. Where an entry has
 * an `arrange`, it writes the wanted condition straight into the practice player or world, such as
 * the till, the gifts of a recharge or the season, and `open` then brings the view up. A key with
 * a dot shows the same view in a second condition. Buttons named under `untapped` come with the
 * reason why they are left alone: the payment belongs to the hosting page.
 */
import { group } from '../../../../practice/activity/offersLimited.ts';
import { rechargeGifts } from '../../../../practice/cashier/firstRecharge.ts';
import { bookOrder, placeOrder, till } from '../../../../practice/cashier/orders.ts';
import { chooseSeason, type Player, table } from '../../../../practice/kit/index.ts';
import type { Samples } from '../../../../tests/tour/sample.ts';
import { IGoldType } from '../../../core/shared/paidGoods.ts';
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { FirstGift } from './first/FirstGift.ts';

const BY_THE_PAGE = 'The payment is the hosting page’s.';
const paidFor = { untapped: { m_comBtn: BY_THE_PAGE } };

function buy(player: Player, type: IGoldType, subType: number): void {
  // Platform 3 is what `BuyGoldData.OSType` gives for a shell that is neither ios nor android. The
  // table must hold a row for the type and subtype asked for; with none, reading `goods.Idx` below
  // throws.
  const goods = table('BuyGold').find((row) => row.Platform === 3 && row.Type === type && row.SubType === subType)!;
  // Booking takes the number that placing returns, so an order has to be placed first.
  bookOrder(player, placeOrder(player, goods.Idx).order);
}

export const samples: Samples = {
  ActivityFrist: {
    arrange: (player) => void (player.role.create_time = player.seconds),
    open: (game) => game.open(lumo.ActivityCommand.Act_First),
  },
  'ActivityFrist.waiting': {
    arrange: (player) => void (rechargeGifts(player).first = FirstGift.waiting),
    open: (game) => game.open(lumo.ActivityCommand.Act_First),
  },

  RenewGiftView: {
    // `first` is left as the practice player has it. The sample `RenewGiftView.ready` sets it to
    // taken and `next` to 1, with the same 30 of cash.
    arrange: (player) => void Object.assign(rechargeGifts(player), { next: 2, cash: 30 }),
    open: (game) => game.open(lumo.ActivityCommand.RenewGiftView),
  },
  'RenewGiftView.ready': {
    arrange: (player) => void Object.assign(rechargeGifts(player), { first: FirstGift.taken, next: 1, cash: 30 }),
    open: (game) => game.open(lumo.ActivityCommand.RenewGiftView),
  },

  CumulativeCharge: {
    arrange: (player) => void (till(player).paid = 230),
    open: (game) => game.open(lumo.ActivityCommand.CumulativeCharge),
  },

  NovicePackPanel: {
    arrange: (_, world) => chooseSeason(world, 'sales'),
    open: (game) => game.open(lumo.ActivityCommand.NovicePackPanel),
    allow: paidFor,
  },
  SuperValuePackPanel: {
    open: (game) => {
      // This panel is opened through `UpManager` and not by a command, so the sample waits a fixed
      // 500 by itself before it counts as open.
      const title = text(731700);
      lumo.UpManager.tabOneView(title, title, 'SuperValuePackPanel', { stage: 4, state: 0 });
      return game.wait(500);
    },
    allow: paidFor,
  },

  ActivityRushBuy: {
    arrange: (_, world) => chooseSeason(world, 'opening'),
    open: (game) => game.open(lumo.ActivityCommand.ActivityRushBuy),
    allow: { untapped: { BuyButton: BY_THE_PAGE } },
  },
  'ActivityRushBuy.bought': {
    arrange(player, world) {
      chooseSeason(world, 'opening');
      buy(player, IGoldType.rushBuy, 1);
    },
    open: (game) => game.open(lumo.ActivityCommand.ActivityRushBuy),
  },
  ActivityRecharge: {
    arrange: (_, world) => chooseSeason(world, 'sales'),
    open: (game) => game.open(lumo.ActivityCommand.ActivityRecharge),
  },

  LimitTimeGift: {
    arrange(player, world) {
      chooseSeason(world, 'sales');
      buy(player, IGoldType.limitGift, 2);
    },
    open: (game) => game.open(lumo.ActivityCommand.LimitTimeGift),
    allow: { untapped: { reward_btn: BY_THE_PAGE } },
  },

  PreferentialGiftView: {
    arrange: (player) => buy(player, IGoldType.preferentialGift, 2),
    open: (game) => game.open(lumo.ActivityCommand.PreferentialGiftView),
    allow: { untapped: { cb_buy3: BY_THE_PAGE, cb_buy4: BY_THE_PAGE } },
  },
  // The box is looked up when the sample runs, not when the module loads. Index 2 is the third
  // box.
  PreferentialGiftInfoView: (game) =>
    game.open(lumo.ActivityCommand.PreferentialGiftInfoView, lumo.PreferentialGiftData.boxes()[2]),

  TimeLimeiGroupBuyPanel: {
    like: 'tycoon',
    arrange(player, world) {
      chooseSeason(world, 'sales');
      // Buyers are counted on the world and purchases on the player, under the same keys: key 1
      // has 34 buyers, and the player's own entry there is 1.
      group(world).buyers = { 1: 34, 2: 12, 3: 4 };
      group(player).bought = { 1: 1 };
    },
    open: (game) => game.open(lumo.ActivityCommand.TimeLimeiGroupBuy),
  },
  async ShowGiftPackPanel(game) {
    // The rewards are written in the server's shape and parsed first, because the panel is handed
    // the parsed list.
    const rewards = lumo.ActivityData.ParseServerGResRewards({
      cars: [{ car_id: 7, number: 1, time: 86400 }],
      items: [{ item_id: 9043, number: 2, time: 0 }],
      money: { cash: 0, silver: 5000, gold: 0, binding_gold: 0, personal_cash: 0 },
    });
    await game.open(lumo.ActivityCommand.ShowGiftPackPanel, { title: text(716703), list: rewards });
  },
};
