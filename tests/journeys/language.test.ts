import { expect } from 'vitest';
import { journey } from '../support/journey.ts';
import { Player } from '../support/player.ts';

journey('an English browser on a wide window gets English, with the city beside the game', async ({ game }) => {
  const page = await game.browser.newPage({ locale: 'en-GB', viewport: { width: 1280, height: 720 } });
  await page.goto(game.practice.url);
  const player = new Player(page);
  await player.read('LoadingUI', /Enter game/);
  expect(await page.evaluate(() => getComputedStyle(document.getElementById('stage')!).backgroundImage)).toMatch(
    /url\(.*\.webp/,
  );

  await page.evaluate(() => localStorage.setItem('LanguageType', '1'));
  await page.reload();
  await player.read('LoadingUI', /我已阅读并同意/);
});
