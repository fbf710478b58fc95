/*
 * Works through one shop's main tasks, which are restocking, advertising, appointing a supervisor
 * and upgrading, and compares its figures before and after. The steps share one open situation
 * panel, so each has to wait out its celebration and come back there before the next button can be
 * tapped.
 */
import { expect } from 'vitest';
import type { lumo as Lumo } from '../../src/lumo.ts';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';

declare const lumo: typeof Lumo;

journey('a shop is restocked and advertised, gets a supervisor, and is upgraded', async ({ game }) => {
  const { page, player, faults } = await enterCompany(game);
  const shop = () =>
    page.evaluate(() => {
      // Index 1 is the shop that the journey later opens by row 1 of the list. Plain numbers are
      // copied out, so later changes do not touch before.
      const { level, inventory, popularity } = lumo.ShopData.shops[1];
      return { level, inventory, popularity };
    });
  const calm = () => page.waitForFunction(() => !lumo.EffectManager.getIsPlaying());
  // Pays in the given tab and returns to the situation panel. It expects that tab to be open
  // already.
  const payAndReturn = async (tab: string): Promise<void> => {
    await player.tap(`${tab}.btnNext`);
    await player.tap('ShopChoosePanel.btnMain');
    await player.gone('ShopChoosePanel');
    await player.frames(15);
    await player.photograph(`the rise in ${tab}`);
    // The server tells of a higher income after its answer, and the celebration covers the screen.
    await player.caughtUp();
    // Asking earlier could find nothing playing yet, and the tap on the back button would then
    // meet the celebration.
    await calm();
    await player.tap('PopUpComponent.m_pBackBtn');
  };
  const before = await shop();

  await player.tap('ToolBarPanel.ShopBtn');
  await player.tap('BuildingListPanel1.list.list.1.imgIcon');
  await player.tap('SituationPanel.uCapacityPlusBtn');
  await payAndReturn('ShopPurchasesPanel');
  await player.tap('SituationPanel.uButtomBtn2');
  await payAndReturn('ShopPublicizePanel');
  await player.tap('SituationPanel.uButtomBtn1');
  await player.tap('ShopCommissionPanel.btnCommission');
  // The effect must be seen before calm is asked, or calm could pass before it has begun.
  await player.see('EffectSetPosition');
  await calm();
  await player.tap('ShopUpgradeLeft.btnUpgrade');
  await player.see('EffectShopUpgrade');
  await calm();
  await player.see('SituationPanel');

  const after = await shop();
  // The upgrade is exactly one level, while stock and popularity need only have risen.
  expect(after.level).toBe(before.level + 1);
  expect(after.inventory).toBeGreaterThan(before.inventory);
  expect(after.popularity).toBeGreaterThan(before.popularity);
  expect(faults).toEqual([]);
});
