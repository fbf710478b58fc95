import { expect } from 'vitest';
import { chooseSeason } from '../../practice/kit/index.ts';
import type { Lumo } from '../../src/lumo.generated.ts';
import { onMainScreen } from '../support/company.ts';
import { journey } from '../support/journey.ts';
import { StandInShell } from '../support/StandInShell.ts';

declare const lumo: Lumo;

journey('an app shell logs the player in, takes a payment, shares, and ends the session', async ({ game }) => {
  const { control, world, url } = game.practice;
  chooseSeason(world, 'fairs');
  // The account must exist before the login answer is put together, since its uid is the one the
  // client will enter with.
  const { account } = control.open({ like: 'complete' });
  const { role } = world.find(account)!;
  const login = { uid: account, os: 'ios', VERSION: '201801010000', serverCfg: url, IS_SWITCH: true };
  const shell = await StandInShell.around(game.context, 'iOS', {
    getConfig: () => ['onGetConfig', { platform: 'orvantios', isWXAppInstalled: true }],
    // A call without a kind returns undefined instead of a login.
    showlogin: (kind) => (kind ? ['onLoginSuccess', { ...login, isWXAppInstalled: true }] : undefined),
    // The purchase is booked with the practice server before the shell reports success, so the
    // gold is already due when the client hears of it.
    async payment(text) {
      const { order, rid } = JSON.parse(text) as Record<string, string>;
      await fetch(url, { method: 'POST', body: new URLSearchParams({ action: 'pay.book', rid, order }) });
      return ['onPayResult', { result: 'ok' }];
    },
    gameShare: () => ['onGameShareCallback', { ret: true }],
    logout: () => ['onLogoutSuccess', ''],
  });
  const visit = await game.visit();
  const { player, page, faults } = visit;
  await player.tap('VersionUpdateView.btn');
  await player.gone('VersionUpdateView');
  await player.tap('LoadingUI.m_pLoginWxBtn');
  await onMainScreen(visit);
  expect(JSON.parse(shell.last('setGameRoleInfo')!)).toMatchObject({ eventType: 2, gameRoleName: role.nick });

  // The number is copied now, because role itself changes with the payment.
  const before = role.gold;
  await player.tap('MenuPanel.cptGold.btn_Add2');
  await player.tap('Recharge.list_RechargeItem.list.1.btnPrice');
  // Row 1 is the second offer, sent as goodsId 2, and it brings 600 gold.
  await expect.poll(() => role.gold).toBe(before + 600);
  expect(JSON.parse(shell.last('payment')!)).toMatchObject({ goodsId: 2, roleName: role.nick, roleLevel: 12 });

  await page.evaluate(() => lumo.UpManager.closeAll(false));
  await player.tap('MenuPanel.ShareBtn');
  await player.tap('ActivitySharePanel.m_Get');
  await expect.poll(() => shell.last('gameShare')).toContain('shareType');

  // After a minute behind other apps the game begins anew.
  await page.evaluate(() => {
    // A test cannot easily hide the page, so the property is overridden and the event sent by
    // hand. It has to be configurable, or the second call could not define it again.
    const show = (isShown: boolean): void => {
      Object.defineProperty(document, 'hidden', { value: !isShown, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    };
    show(false);
    // The old clock is kept apart, since calling Date.now inside its own replacement would never
    // end. The jump lies between hiding and showing, so the game finds a minute gone.
    const now = Date.now.bind(Date);
    Date.now = () => now() + 60_000;
    show(true);
  });
  await player.see('LoadingUI.m_pLoginBtn');

  await page.evaluate(() => lumo.Client.switchAccount());
  await expect.poll(() => shell.last('showloginView')).toBe('');
  expect(await page.evaluate(() => lumo.LocalData.getOpenId())).toBe('');
  expect(faults).toEqual([]);
});
