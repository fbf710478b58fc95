/*
 * Opens the bench through the launcher, researches one piece and checks that the client counts it.
 */
import { expect } from 'vitest';
import type { Lumo } from '../../src/lumo.generated.ts';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';
import { launch } from '../support/launcher.ts';

declare const lumo: Lumo;

journey('the business button leads to the bench, where a first piece is researched', async ({ game }) => {
  const { page, player, faults } = await enterCompany(game);
  await launch(player, 'Function82');
  await player.tap('DevelopmentCompositePanel.SilverResearchBtn');
  await player.see('EffectResearch.m_pTitleName');
  const held = () => page.evaluate(() => lumo.DevelopmentData.GetBuildingPartCount(2001)[0]);
  // The count is polled, so it does not matter whether the effect's title or the new count comes
  // first.
  await expect.poll(held).toBe(1);
  await player.photograph('the research bench');
  expect(faults).toEqual([]);
});
