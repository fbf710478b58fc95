/*
 * Chooses the tycoon's account on the desk page and checks that the client starts in the city with
 * his company.
 */
import { expect } from 'vitest';
import { comeBack, onMainScreen } from '../support/company.ts';
import { journey } from '../support/journey.ts';

journey('the desk leads into the city as the tycoon', async ({ game }) => {
  const visit = await comeBack(game);
  const { page, player, faults } = visit;
  await player.see('LoadingUI.m_pLoginBtn');
  // Stored once the client has loaded, because localStorage belongs to the origin of the open
  // page. The desk and the client share it.
  await page.evaluate(() => {
    localStorage.setItem('LanguageType', '3');
    localStorage.setItem('IsAgreeCb_tycoon', '1');
  });
  await page.goto(`${game.practice.url}desk`);
  await page.click('[data-account=tycoon]');
  await page.waitForURL(game.practice.url);
  await player.read('LoadingUI', /Dawn City/);
  await player.tap('LoadingUI.m_pLoginBtn');
  await onMainScreen(visit);
  await player.read('MenuPanel', /Summit Holdings/);
  expect(faults).toEqual([]);
});
