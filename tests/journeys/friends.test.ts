/*
 * Opens the friends from the business menu, applies to the first recommended founder and waits for
 * the page to record it.
 */
import { expect } from 'vitest';
import type { Lumo } from '../../src/lumo.generated.ts';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';
import { launch } from '../support/launcher.ts';

declare const lumo: Lumo;

journey('the business button leads to the friends, where a recommended founder is asked', async ({ game }) => {
  const { page, player, faults } = await enterCompany(game);
  await launch(player, 'Friend');
  await player.tap('FriendsListView.ApplyBtn');
  await player.tap('SearchFriendsListView.content_list.0.ApplyBtn');
  // The sum covers both outcomes: an application still waiting and one accepted at once each count
  // as 1.
  const asked = () => page.evaluate(() => lumo.SocialData.SendedApplyList.length + lumo.SocialData.FriendsNum);
  await expect.poll(asked).toBe(1);
  await player.photograph('finding friends');
  expect(faults).toEqual([]);
});
