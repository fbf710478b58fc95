/*
 * Opens the town hall from the business menu, picks a post in the tree of cards, confirms the
 * candidacy and waits until the page knows about it.
 */
import { expect } from 'vitest';
import type { Lumo } from '../../src/lumo.generated.ts';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';
import { launch } from '../support/launcher.ts';

declare const lumo: Lumo;

journey('the business button leads to the town hall, where he stands for a post', async ({ game }) => {
  const { page, player, faults } = await enterCompany(game, 'tycoon');
  await launch(player, 'Official');
  await player.tap('OfficialGuildHallView.TradeElectionBtn');
  await player.tap('OfficialTreeCardPanel.card_3_3');
  await player.tap('OfficialElectionOperDetail.DelateBtn');
  await player.tap('OfficialDialog.AgreeBtn');
  await player.see('OfficialElectionOperRank.VoteBtn');
  const standsFor = () => page.evaluate(() => lumo.DataUserOfficialInfo.GetMyElectingPosition());
  // The page reports the post he stands for by its number, and does so only after the server has
  // accepted him.
  await expect.poll(standsFor).toBe(1101);
  await player.photograph('a candidate');
  expect(faults).toEqual([]);
});
