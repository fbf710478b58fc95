/*
 * Checks the language in two ways: what a new browser gets from its locale and from a stored
 * choice, and what the login screen speaks after a change in the settings.
 */
import { expect } from 'vitest';
import { journey } from '../support/journey.ts';
import { enterCompany } from '../support/company.ts';
import { Player } from '../support/player.ts';
import type { lumo as Lumo } from '../../src/lumo.ts';

declare const lumo: typeof Lumo;

journey('an English browser on a wide window gets English, with the city beside the game', async ({ game }) => {
  // A page of its own, straight from the browser, starts with empty storage, so the locale alone
  // decides the language.
  const page = await game.browser.newPage({ locale: 'en-GB', viewport: { width: 1280, height: 720 } });
  await page.goto(game.practice.url);
  const player = new Player(page);
  await player.read('LoadingUI', /Enter game/);
  expect(await page.evaluate(() => getComputedStyle(document.body).backgroundImage)).toMatch(/url\(.*\.webp/);

  await page.evaluate(() => localStorage.setItem('LanguageType', '1'));
  // The stored choice is read on loading, and outweighs the English locale.
  await page.reload();
  await player.read('LoadingUI', /我已阅读并同意/);
});

journey('after a change of language the next login screen speaks it, the name of the server too', async ({ game }) => {
  const { page, player, faults } = await enterCompany(game);
  await page.evaluate(() => lumo.ApplicationFacade.sendNotification(lumo.SettingCommand.SETTING));
  await player.tap('SettingView.cb_select_language_btn');
  await player.tap('LanguageSelectView.list_language.1');
  await player.tap('LanguageSelectView.cb_select_language_btn');
  await player.tap('SettingView.cb_change_account_btn');
  // Confirming the change of account leads back to the login screen, where the new language must
  // show.
  await player.tap('UIDialog.btnOk');
  await player.read('LoadingUI', /Enter game/);
  await player.read('LoadingUI', /Dawn City/);
  expect(faults).toEqual([]);
});
