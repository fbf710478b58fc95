/*
 * Applies to a clan from the list, waits for the hub and opens its tab of members, then checks the
 * player's own position in the clan data of the page.
 */
import { expect } from 'vitest';
import type { Lumo } from '../../src/lumo.generated.ts';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';

declare const lumo: Lumo;

journey('the clan button leads to the list, an open clan takes him, and its hub opens', async ({ game }) => {
  const { page, player, faults } = await enterCompany(game);
  await player.tap('ToolBarPanel.ClanBtn');
  await player.tap('ClanListPanel.clans.list.2');
  await player.tap('RoleClanInfoPanel.btnApply');
  await player.see('ClanInfoSubView.btnLeave');
  await player.photograph('the clan’s hub');
  await player.tap('PopTabView.y_TabBar.1');
  await player.see('ClanRolesSubView.members');
  // Without membership the lookup gives undefined, which fails here as surely as a wrong position.
  expect(await page.evaluate(() => lumo.ClanInfo.GetClanUser(Number(lumo.RoleData.RoleID))?.position)).toBe(4);
  expect(faults).toEqual([]);
});
