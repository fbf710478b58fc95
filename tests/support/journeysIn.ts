import sharp from 'sharp';
import { expect } from 'vitest';
import { type BrowserName, hasBrowser } from '../../tools/browsers.ts';
import { hide } from './browser.ts';
import { enterCompany, onMainScreen } from './company.ts';
import { journey } from './journey.ts';

/** Milliseconds on a busy machine, where the other browsers draw far slower than Chromium. */
const TIMEOUT = 240_000;

/** What a player does each day, in the browser of that name; left out where it is not installed. */
export function journeysIn(browser: BrowserName): void {
  const inBrowser = journey.extend({ browser }).skipIf(!hasBrowser(browser));

  inBrowser(
    `${browser}: a company is founded under a name that was typed`,
    { timeout: TIMEOUT },
    async ({ game, visit }) => {
      const { page, player } = visit;
      await player.tap('LoadingUI.m_agreeCb');
      await player.tap('LoadingUI.m_pLoginBtn');
      await player.tap('RoleCreate.input_Name');
      await page.keyboard.press('ControlOrMeta+A');
      await page.keyboard.press('Backspace');
      await player.type('晴天花店2');
      await player.tap('RoleCreate.Btn_Sure');
      await player.tap('SecretaryCreateView.btn_Sure');
      await onMainScreen(visit);
      await player.read('MenuPanel', /晴天花店2/);
      const { control } = game.practice;
      expect(control.accounts().at(-1)!.nick).toBe('晴天花店2');
    },
  );

  inBrowser(
    `${browser}: who looked away while the line was cut goes on in the city`,
    { timeout: TIMEOUT },
    async ({ game }) => {
      const { page, player, account, faults } = await enterCompany(game);
      await player.caughtUp();
      // Ground, roofs and sea: a city that is not painted is all of one colour.
      const city = sharp(await player.photograph(`the city in ${browser}`));
      expect((await city.extract({ left: 150, top: 400, width: 450, height: 450 }).stats()).entropy).toBeGreaterThan(5);

      const show = await hide(page);
      game.practice.control.drop({ account });
      await page.waitForTimeout(1000);
      await show();

      await player.tap('ToolBarPanel.grpChat');
      await player.tap('ChatMain.InputContent');
      await player.type('Still open');
      await player.tap('ChatMain.BtnSend');
      // In the window's own field the words stand even unsent.
      await player.read('ToolBarPanel', /Still open/);
      expect(faults).toEqual([]);
    },
  );
}
