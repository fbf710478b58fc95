/*
 * Goes over the sea map to the black market, picks a cargo and a port, and sets sail, then checks
 * the voyage in the practice world.
 */
import { voyageOf } from '../../practice/smuggling/voyages.ts';
import { expect } from 'vitest';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';

journey('from the main screen over the sea map to the black market, and off with a cargo', async ({ game }) => {
  const { player, faults } = await enterCompany(game, 'tycoon');
  await player.tap('ToolBarPanel.TradeBtn');
  await player.tap('TradeMapView.grp_bm');
  await player.see('BmMainView.btn_cargo');
  await player.caughtUp();
  await player.tap('BmMainView.btn_cargo');
  await player.tap('BmCargo.list_cargo.list.0.btn_trans');
  await player.see('TradeBmMapView.Btn_Cancel');
  await player.caughtUp();
  await player.tap('TradeBmMapView.m_pMap1.grp_clk.9');
  await player.tap('BmSailStart.btn_start');
  await player.read('BmMainView', /求助|Call for help/);
  // The tapped spot has index 9 and the destination is 10. A single entry also means that just one
  // company is present.
  expect(game.practice.world.present.map((company) => voyageOf(company)?.destination_id)).toEqual([10]);
  expect(faults).toEqual([]);
});
