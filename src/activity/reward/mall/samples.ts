import { till } from '../../../../practice/cashier/orders.ts';
import { chooseSeason, give, MoneyEvent, type Player, type World } from '../../../../practice/kit/index.ts';
import { boughtThisWeek } from '../../../../practice/mall/counter.ts';
import type { Samples } from '../../../../tests/tour/sample.ts';
import { lumo } from '../../../lumo.ts';

const [VOUCHER, GOLD_CARD, PLATINUM_CARD] = [9024, 9043, 9044];

function salesWithCards(player: Player, world: World): void {
  chooseSeason(world, 'sales');
  give(player, { item: [9121, 9122].map((id) => ({ id, num: 3 })) }, MoneyEvent.BuyItem);
}

const untapped = { btnPrice: 'The payment is the hosting page’s.' };

export const samples: Samples = {
  ItemList: {
    arrange: (player) => void Object.assign(boughtThisWeek(player), { [GOLD_CARD]: 1, [PLATINUM_CARD]: 2 }),
    open: (game) => game.open(lumo.MallCommand.MALL_TOOLS),
  },

  MallBuyTool: { like: 'tycoon', open: (game) => game.open(lumo.MallCommand.MALL_BUYTOOL, { id: GOLD_CARD }) },

  MallLimitTimePanel: { arrange: salesWithCards, open: (game) => game.open(lumo.MallCommand.MALL_TOOLS) },

  'MallLimitTimePanel.alone': { arrange: salesWithCards, open: (game) => game.open(lumo.MallCommand.MALL_LIMITTIME) },

  MallLimitBuyTool: {
    arrange: salesWithCards,
    open: (game) => game.open(lumo.MallCommand.MALL_BUYTOOL, { id: VOUCHER }),
  },

  Recharge: { open: (game) => game.open(lumo.MallCommand.MALL_RECHARGE), allow: { untapped } },

  'Recharge.regular': {
    like: 'tycoon',
    arrange: (player) => void Object.assign(till(player), { paid: 232, bought: [201, 202, 203, 204] }),
    open: (game) => game.open(lumo.MallCommand.MALL_RECHARGE),
    allow: { untapped },
  },
};
