import { expect } from 'vitest';
import type { Lumo } from '../../src/lumo.generated.ts';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';

declare const lumo: Lumo;

journey('the business button leads to the bench, where a first piece is researched', async ({ game }) => {
  const { page, player, faults } = await enterCompany(game);
  await player.tap('ToolBarPanel.BusinessBtn');
  await player.see('BusinessView.InfoList');
  await page.waitForTimeout(600);
  await player.tap(
    await page.evaluate(() => {
      const icon = lumo.UpManager.CurrentPanel as InstanceType<Lumo['BusinessView']>;
      return icon.getGuideNode({ Param: 'Function82' as never })!.localToGlobal(70, 70);
    }),
  );
  await player.tap('DevelopmentCompositePanel.SilverResearchBtn');
  await player.see('EffectResearch.m_pTitleName');
  const held = () => page.evaluate(() => lumo.DevelopmentData.GetBuildingPartCount(2001)[0]);
  await expect.poll(held, { timeout: 20_000 }).toBe(1);
  await player.photograph('the research bench');
  expect(faults).toEqual([]);
});
