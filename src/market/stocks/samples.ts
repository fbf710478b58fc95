/*
 * Tells how to reach each stock screen in a known state, and pairs a client figure with the
 * server's. A sample is either just the function that opens the screen, or an object that can also
 * name a player to start from, change that player first and list exceptions to allow.
 */
import { portfolio, quotaOf } from '../../../practice/market/portfolio.ts';
import type { Books, Samples } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

const NEWS = 'There is a new quote every few seconds.';
const quotes = { StockView: NEWS, StockListAll: NEWS, StockListMy: NEWS };

export const samples: Samples = {
  StockListAll: { open: (game) => game.open(lumo.StockCommand.StockListAll), allow: { aged: quotes } },
  StockListMy: {
    like: 'tycoon',
    open: (game) => game.open(lumo.StockCommand.StockListAll, 1),
    allow: { aged: quotes },
  },
  'StockListMy.empty': (game) => game.open(lumo.StockCommand.StockListAll, 1),
  StockAutoBottom: (game) => game.open(lumo.StockCommand.StockAutoBottom),
  'StockAutoBottom.following': {
    like: 'tycoon',
    // Written to the practice portfolio before the screen opens, so that it finds stock 12
    // followed. void drops the assignment's value.
    arrange: (player) => void (portfolio(player).followed = 12),
    open: (game) => game.open(lumo.StockCommand.StockAutoBottom),
  },
  StockAutoBottomInfo: (game) => game.open(lumo.StockCommand.StockAutoBottomInfo, 5),
  StockView: {
    like: 'tycoon',
    async open(game) {
      await game.open(lumo.StockCommand.StockView, 6);
      const view = game.view('StockView');
      view.SliderSell.setValue(200, true);
      view.SliderBuy.setValue(120, true);
    },
    allow: { once: { BuyBtn: 'Each quote takes one purchase, whatever becomes of it.' }, aged: quotes },
  },
  'StockView.empty': { open: (game) => game.open(lumo.StockCommand.StockView, 1), allow: { aged: quotes } },
  async StockBoardView(game) {
    await game.open(lumo.StockCommand.StockView, 9);
    await game.tap(game.view('StockView').news);
  },
  'StockBoardView.empty': (game) => game.open(lumo.StockCommand.StockBoardView),
};

/**
 * Both sides are functions, so each is read when it is called and not when this module loads.
 */
export const books: Books = {
  'stock quota': { client: () => lumo.StockData.LeftTimes, server: (player) => quotaOf(player).left_times },
};
