/*
 * Places an order at the bourse and takes it back, all through the screens.
 */
import { expect } from 'vitest';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';

journey('from the main screen to the bourse, where an order is typed, placed and cancelled', async ({ game }) => {
  const { player, faults } = await enterCompany(game, 'tycoon');
  await player.tap('ToolBarPanel.CompanyBtn');
  await player.tap('CompanyInfoPanel.btnListing');
  await player.see('ManagementListed.btn_Up');
  await player.tap('PopTabView.y_TabBar.0');
  await player.tap('EquityMarketPrice.stocks.list.2');
  await player.read('EquityMarketTrade', /600115/);
  await player.tap('EquityMarketTrade.btnBuy');
  await player.tap('EquityMarketBuy.inputLots');
  await player.type('2.5');
  await player.tap('EquityMarketBuy.btnAction');
  // Waiting for the placed order matters: the next tap goes to the same button, which now cancels.
  await player.read('EquityMarketBuy', /2\.5(手| lots)/);
  await player.tap('EquityMarketBuy.btnAction');
  // The price field is back once no order stands.
  await player.see('EquityMarketBuy.inputPrice');
  expect(faults).toEqual([]);
});
