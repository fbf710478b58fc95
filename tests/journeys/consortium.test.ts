/*
 * Two visits from the business menu, each by a tycoon: one gives to the vault of the consortium,
 * the other invests in the purchase centre. Both poll the data held by the page, since it changes
 * only with the server's answer.
 */
import { expect } from 'vitest';
import type { Lumo } from '../../src/lumo.generated.ts';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';
import { launch } from '../support/launcher.ts';

declare const lumo: Lumo;

journey('the business button leads to the consortium, whose vault takes a donation', async ({ game }) => {
  const { page, player, faults } = await enterCompany(game, 'tycoon');
  await launch(player, 'Consortium');
  await player.see('ConsortiumManagerPanel.btnUpgrade');
  const storage = () => page.evaluate(() => lumo.ConsortiumData.ConsortiumGoldStorage);
  const before = await storage();
  // The donation has a tab of its own, so the storage is read before leaving the first one.
  await player.tap('PopTabView.y_TabBar.2');
  await player.tap('ConsortiumDonatePanel.btnDonate');
  await expect.poll(storage).toBe(before + 1);
  await player.photograph('a donation');
  expect(faults).toEqual([]);
});

journey('the business button leads to the purchase centre, where he invests', async ({ game }) => {
  const { page, player, faults } = await enterCompany(game, 'tycoon');
  await launch(player, 'Shop');
  await player.tap('PopTabView.SelectView.box.list.0.imgShop');
  await player.tap('PurchaseShopView.btnInvest');
  // One centre with cash in it is enough, whichever the investment went to.
  const invested = () => page.evaluate(() => lumo.PurchaseData.center_infos.some(({ cur_cash }) => cur_cash > 0));
  await expect.poll(invested).toBe(true);
  await player.photograph('an investment');
  expect(faults).toEqual([]);
});
