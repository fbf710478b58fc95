/*
 * Buys the next honour title from the menu bar's logo and compares the client's Honor before and
 * after. The success text is awaited before the second reading, which must be exactly one higher.
 */
import { expect } from 'vitest';
import type { lumo as Lumo } from '../../src/lumo.ts';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';

declare const lumo: typeof Lumo;

journey('the head in the menu bar leads to the next honour title', async ({ game }) => {
  const { page, player, faults } = await enterCompany(game);
  const honor = () => page.evaluate(() => lumo.RoleData.Honor);
  const before = await honor();
  await player.tap('MenuPanel.img_logo');
  await player.tap('RoleInfo.btnUpgrade');
  await player.tap('UIDialog.btnOk');
  await player.see('EffectMainRoleHonor.successText');
  expect(await honor()).toBe(before + 1);
  expect(faults).toEqual([]);
});
