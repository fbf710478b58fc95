import { expect } from 'vitest';
import { comeBack } from '../support/company.ts';
import { journey } from '../support/journey.ts';

journey('a new player reads and accepts the agreement before the first login', async ({ game, player }) => {
  const { control } = game.practice;
  const requests = (): string[] => control.requests({ account: control.accounts().at(-1)!.account });
  await player.see('LoadingUI.m_pLoginBtn');
  await player.photograph('login');
  await player.tap('LoadingUI.m_pLoginBtn');
  expect(requests()).toEqual([]);

  await player.tap('LoadingUI.m_ageTips');
  await player.read('AgeTipsView', /16周岁/);
  await player.tap('AgeTipsView.btn');
  await player.gone('AgeTipsView');
  await player.tap('LoadingUI.m_userTxt');
  await player.read('UserProtoView', /欢迎来到 Lumo/);
  await player.tap('UserProtoView.m_pBtn');
  await player.gone('UserProtoView');
  await player.tap('LoadingUI.m_companyTxt');
  await player.read('UserPrivacyView', /我们不会出售您的信息/);
  await player.tap('UserPrivacyView.m_pBtn');
  await player.gone('UserPrivacyView');

  await player.tap('LoadingUI.m_agreeCb');
  await player.tap('LoadingUI.m_pLoginBtn');
  await expect.poll(requests).toContain('GReqLogin');
});

journey('a returning player is back in the company with one touch', async ({ game }) => {
  const { player, faults } = await comeBack(game);
  await player.tap('LoadingUI.m_pLoginBtn');
  await player.gone('LoadingUI');
  await player.frames(30);
  await player.photograph('returned');
  expect(faults).toEqual([]);
});

journey('the player chooses another server, but no full one, and enters none that is closed', async ({ player }) => {
  await player.tap('LoadingUI.m_pSelServerGrp');
  await player.read('ServerListPanel', /晨光城/);
  await player.photograph('servers');
  await player.tap('ServerListPanel.m_pServerList.1');
  await player.tap('ServerListPanel.m_pServerList.0');
  await player.read('LoadingUI', /云顶城/);
  await player.tap('LoadingUI.m_agreeCb');
  await player.tap('LoadingUI.m_pLoginBtn');
  await player.see('LoadingUI.m_pLoginBtn');
});

journey('when the platform server fails, the player reads why and tries again', async ({ game }) => {
  game.practice.control.platform({ action: 'user.login', status: 500 });
  const { player } = await game.visit();
  await player.read('UIDialog', /请检查网络后重试/);
  await player.tap('UIDialog.btnOk');
  await player.read('UIDialog', /请检查网络后重试/);
  game.practice.control.calm();
  await player.tap('UIDialog.btnOk');
  await player.see('LoadingUI.m_pSelServerGrp');
});

journey('when tables or texts do not arrive, the game starts again from the login', async ({ game }) => {
  const { control } = game.practice;
  for (const file of ['h5-config', 'h5-LanguageCn']) {
    // Before the visit: they come behind the login screen.
    control.platform({ action: 'game.h5Download', query: { file }, status: 500 });
    const { player } = await comeBack(game);
    await player.tap('LoadingUI.m_pLoginBtn');
    await player.read('UIDialog', /下载配置失败/);
    control.calm();
    await player.tap('UIDialog.btnOk');
    await player.tap('LoadingUI.m_pLoginBtn');
    await player.gone('LoadingUI');
  }
});

journey('a banned player is told so, and can go back to the login', async ({ game }) => {
  const { player, account } = await comeBack(game);
  game.practice.control.set({ account, role: { forbid_time: 2_000_000_000 } });
  await player.tap('LoadingUI.m_pLoginBtn');
  await player.read('UIDialog', /停用/);
  await player.tap('UIDialog.btnOk');
  await player.see('LoadingUI.m_pLoginBtn');
});

journey('when the game server is out of reach, the player can choose it afresh', async ({ game }) => {
  const { control } = game.practice;
  control.platform({ action: 'user.login', reply: { server: { http_port: 1 } } });
  const { player } = await comeBack(game);
  await player.tap('LoadingUI.m_pLoginBtn');
  await player.read('UIDialog', /断开/);
  await player.tap('UIDialog.btnOk');
  await player.tap('LoadingUI.m_pSelServerGrp');
  await player.tap('ServerListPanel.m_pServerList.0');
  await player.tap('LoadingUI.m_pLoginBtn');
  await player.gone('LoadingUI');
});

journey('a line lost while the company loads leads back to the login, and then into the game', async ({ game }) => {
  const { control } = game.practice;
  const { player, account } = await comeBack(game);
  control.hold({ account, request: 'GReqItemsList' });
  await player.tap('LoadingUI.m_pLoginBtn');
  await player.read('LoadingUI', /物品列表/);
  await player.photograph('loading');
  control.drop({ account });
  await player.read('UIDialog', /断开/);
  control.release({ account, request: 'GReqItemsList' });
  await player.tap('UIDialog.btnOk');
  await player.tap('LoadingUI.m_pLoginBtn');
  await player.gone('LoadingUI');
});

journey('without its pictures the page itself says what to do', async ({ game }) => {
  await game.context.route(/default\.res.*json/, (route) => route.abort());
  const { page } = await game.visit();
  await page.getByText('请检查网络后重试').waitFor();
  await game.context.unroute(/default\.res.*json/);
  await page.getByText('重试').last().click();
  await page.waitForFunction(() => globalThis.lumoTest?.rect('LoadingUI', 'm_pLoginBtn'));
});
