/*
 * Takes a tycoon through two views of the clan hub, first to donate gold and then to enlarge the
 * district, and finally travels to that district. The donation and the new level are checked in
 * the practice world, the journey on the page.
 */
import { expect } from 'vitest';
import { ownClan } from '../../practice/clan/clans.ts';
import { membership } from '../../practice/clan/membership.ts';
import type { Lumo } from '../../src/lumo.generated.ts';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';

declare const lumo: Lumo;

journey('from the hub he donates, expands the district and goes there', async ({ game }) => {
  const { page, player, account, faults } = await enterCompany(game, 'tycoon');
  const { world } = game.practice;
  const president = world.player(world.find(account)!);
  // Kept beforehand because the tycoon may have donated already; only the difference of 10,000
  // counts.
  const given = membership(president).donate;
  await player.tap('ToolBarPanel.ClanBtn');
  await player.tap('ClanInfoSubView.grpIcons.3');
  await player.tap('ClanGoldDonationView.btnDonate');
  await expect.poll(() => membership(president).donate).toBe(given + 10_000);
  await page.evaluate(() => lumo.UpManager.history());

  await player.tap('ClanInfoSubView.grpIcons.2');
  await player.read('ClanAreaView', /\+44/);
  await player.caughtUp();
  await player.tap('ClanAreaView.btnUpgrade');
  await player.see('EffectClanZoneUpGrade');
  // The effect has to be over before the next tap, or it could still lie above the button.
  await player.gone('EffectClanZoneUpGrade');
  await player.tap('ClanAreaView.btnGo');
  await page.waitForFunction(() => lumo.SceneData.MapType === lumo.AppConfig.MAP_CITY_E);
  await player.caughtUp();
  await player.frames(120);
  await player.photograph('the clan’s district');
  expect([ownClan(president).map_level, faults]).toEqual([2, []]);
});
