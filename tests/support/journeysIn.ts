import sharp from 'sharp';
import { expect } from 'vitest';
import { type BrowserName, hasBrowser } from '../../tools/browsers.ts';
import { enterCompany, onMainScreen } from './company.ts';
import { journey } from './journey.ts';
import { cutDuring } from './line.ts';

const IPHONE = 'Mozilla/5.0 (iPhone; CPU iPhone OS 17_5 like Mac OS X) AppleWebKit/605.1.15';

/** What a player does each day, in the browser of that name; left out where it is not installed. */
export function journeysIn(browser: BrowserName): void {
  const inBrowser = journey.extend({ browser }).skipIf(!hasBrowser(browser));

  inBrowser(
    `${browser}: a company is founded under a name that was typed, though the line is cut while nobody looks`,
    async ({ game, visit }) => {
      const { practice } = game;
      const { page, player } = visit;
      await player.tap('LoadingUI.m_agreeCb');
      await player.tap('LoadingUI.m_pLoginBtn');
      // Nobody is chosen before all can be seen.
      await player.see('RoleCreate.Group_RoleShow');
      await player.tap('RoleCreate.input_Name');
      await page.keyboard.press('ControlOrMeta+A');
      await page.keyboard.press('Backspace');
      await player.type('晴天花店2');
      const newest = () => practice.control.accounts().at(-1)!;
      const { account } = newest();
      const found = () => player.tap('RoleCreate.Btn_Sure');
      await cutDuring(found, { practice, page, account, request: 'GReqInit', looksAway: true });
      await player.see('SecretaryCreateView.Group_RoleBody');
      await player.tap('SecretaryCreateView.btn_Sure');
      await onMainScreen(visit);
      await player.read('MenuPanel', /晴天花店2/);
      expect(newest().nick).toBe('晴天花店2');
    },
  );

  // On an iPhone a line is mended even while he looks.
  const isIPhone = browser === 'webkit';

  inBrowser(
    `${browser}: what the player was doing when the line was cut${isIPhone ? '' : ' out of sight'} is done once`,
    async ({ game }) => {
      const { practice, context } = game;
      if (isIPhone)
        await context.addInitScript(`Object.defineProperty(navigator, 'userAgent', { value: '${IPHONE}' })`);
      const { page, player, account, faults } = await enterCompany(game);
      await player.caughtUp();
      // Ground, roofs and sea: a city that is not painted is all of one colour.
      const city = sharp(await player.photograph(`the city in ${browser}`));
      expect((await city.extract({ left: 150, top: 400, width: 450, height: 450 }).stats()).entropy).toBeGreaterThan(5);

      const { role } = practice.world.find(account)!;
      const purse = () => role.gold + role.binding_gold;
      const before = purse();
      const cut = { practice, page, account, looksAway: !isIPhone };
      await player.tap('MenuPanel.cptGold.btn_Add2');
      await player.tap('PopTabView.y_TabBar.0');
      await player.tap('ItemList.goods.list.3.btnBuy');
      await cutDuring(() => player.tap('MallBuyTool.cb_gold_buy'), { ...cut, request: 'GReqShopBuyItem' });
      await expect.poll(purse).toBe(before - 10);

      for (const counter of ['MallBuyTool', 'ItemList']) {
        await player.tap('PopUpComponent.m_pCloseBtn');
        await player.gone(counter);
      }
      await player.read('MenuPanel', new RegExp(role.gold.toLocaleString('en')));
      expect(purse()).toBe(before - 10);
      await player.tap('ToolBarPanel.grpChat');
      await player.tap('ChatMain.InputContent');
      await player.type('Still open');
      await cutDuring(() => player.tap('ChatMain.BtnSend'), { ...cut, request: 'GReqGroupChat' });
      await player.read('ChatMain', /\]\nStill open/);
      expect(faults).toEqual([]);
    },
  );
}
