import { expect } from 'vitest';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';

journey('from the main screen to the stock market, where a stock is bought and sold', async ({ game }) => {
  const { player, faults } = await enterCompany(game);
  await player.tap('ToolBarPanel.StockBtn');
  await player.tap('StockListAll.stocks.list.3');
  await player.see('StockView.chart.CurrPrice');
  await player.tap('StockView.SliderBuy');
  await player.tap('StockView.BuyBtn');
  await player.see('StockView.chart.CostLine.0');
  await player.tap('StockView.SliderSell');
  await player.tap('StockView.SellBtn');
  await player.tap('StockView.news');
  await player.see('StockBoardView.m_pListViewBottom.list.0');
  expect(faults).toEqual([]);
});
