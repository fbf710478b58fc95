import { portfolio, quotaOf } from '../../../practice/market/portfolio.ts';
import type { Books, Samples } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  StockListAll: (game) => game.open(lumo.StockCommand.StockListAll),
  StockListMy: { like: 'tycoon', open: (game) => game.open(lumo.StockCommand.StockListAll, 1) },
  'StockListMy.empty': (game) => game.open(lumo.StockCommand.StockListAll, 1),
  StockAutoBottom: (game) => game.open(lumo.StockCommand.StockAutoBottom),
  'StockAutoBottom.following': {
    like: 'tycoon',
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
    allow: { once: { BuyBtn: 'Each quote takes one purchase, whatever becomes of it.' } },
  },
  'StockView.empty': (game) => game.open(lumo.StockCommand.StockView, 1),
  async StockBoardView(game) {
    await game.open(lumo.StockCommand.StockView, 9);
    await game.tap(game.view('StockView').news);
  },
  'StockBoardView.empty': (game) => game.open(lumo.StockCommand.StockBoardView),
};

export const books: Books = {
  'stock quota': { client: () => lumo.StockData.LeftTimes, server: (player) => quotaOf(player).left_times },
};
