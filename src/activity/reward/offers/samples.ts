import { chooseSeason } from '../../../../practice/kit/index.ts';
import { rechargeGifts } from '../../../../practice/cashier/firstRecharge.ts';
import { till } from '../../../../practice/cashier/orders.ts';
import type { Samples } from '../../../../tests/tour/sample.ts';
import { lumo } from '../../../lumo.ts';
import { FirstGift } from './first/FirstGift.ts';

const paidFor = { untapped: { m_comBtn: 'The payment is the hosting page’s.' } };

export const samples: Samples = {
  ActivityFrist: {
    like: 'new',
    open: (game) => game.open(lumo.ActivityCommand.Act_First),
  },
  'ActivityFrist.waiting': {
    arrange: (player) => void (rechargeGifts(player).first = FirstGift.waiting),
    open: (game) => game.open(lumo.ActivityCommand.Act_First),
  },

  RenewGiftView: {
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
      lumo.UpManager.tabOneView('', '', 'SuperValuePackPanel', { stage: 4, state: 0 });
      return game.wait(500);
    },
    allow: paidFor,
  },
};
