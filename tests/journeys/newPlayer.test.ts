import { expect } from 'vitest';
import { comeBack, onMainScreen } from '../support/company.ts';
import type { Visit } from '../support/game.ts';
import { journey } from '../support/journey.ts';

async function writeName({ page, player }: Visit, name: string): Promise<void> {
  await player.tap('RoleCreate.input_Name');
  await page.keyboard.press('ControlOrMeta+A');
  await page.keyboard.press('Backspace');
  await player.type(name);
}

journey('a new player goes from the first page into a company of their own', async ({ game, visit }) => {
  const { player } = visit;
  await player.tap('LoadingUI.m_agreeCb');
  await player.tap('LoadingUI.m_pLoginBtn');
  await player.read('RoleCreate', /林致远/);
  // Nobody is chosen before all can be seen.
  await player.see('RoleCreate.Group_RoleShow');
  await player.photograph('who are you');
  await player.drag({ x: 600, y: 500 }, { x: 200, y: 500 });
  await player.read('RoleCreate', /苏晚晴/);
  await writeName(visit, '晴天花店');
  await player.photograph('a name of my own');
  await player.tap('RoleCreate.Btn_Sure');

  await player.read('SecretaryCreateView', /秦川/);
  await player.see('SecretaryCreateView.Group_RoleBody');
  await player.photograph('who helps me');
  await player.tap('SecretaryCreateView.img_RightBtn');
  await player.read('SecretaryCreateView', /安然/);
  await player.tap('SecretaryCreateView.btn_Sure');
  await onMainScreen(visit);
  await player.read('MenuPanel', /晴天花店/);
  await player.frames(60);
  await player.photograph('my company');
  expect(await visit.page.evaluate(() => globalThis.lumoTest?.rect('SecretaryCreateView'))).toBeNull();
  const { control } = game.practice;
  const { role } = control.set({ account: control.accounts().at(-1)!.account });
  expect(role).toMatchObject({ nick: '晴天花店', head: 2, secretary_id: 3 });
});

journey('a name that cannot be is refused with a reason, and the next one counts', async ({ game, visit }) => {
  const { player } = visit;
  const { control } = game.practice;
  await player.tap('LoadingUI.m_agreeCb');
  await player.tap('LoadingUI.m_pLoginBtn');
  await player.see('RoleCreate.Group_RoleShow');
  const refused: [name: string, reason: RegExp][] = [
    ['一二三四五六七八', /太长/],
    ['', /起个名字/],
    ['天天 向上', /只能使用/],
    [control.accounts().find(({ account }) => account === 'complete')!.nick, /已被使用/],
  ];
  for (const [name, reason] of refused) {
    await writeName(visit, name);
    await player.tap('RoleCreate.Btn_Sure');
    await player.read('UIMsg', reason);
  }
  await player.photograph('name taken');
  await player.tap('RoleCreate.img_Rand');
  await player.frames(20);
  await player.tap('RoleCreate.Btn_Sure');
  await player.see('SecretaryCreateView');
});

journey('who left before there was a secretary finds one, also when the first choice fails', async ({ game }) => {
  const { control } = game.practice;
  const visit = await comeBack(game, 'unattended');
  const { account, player, faults } = visit;
  await player.tap('LoadingUI.m_pLoginBtn');
  await player.see('SecretaryCreateView.Group_RoleBody');
  control.fail({ account, request: 'GReqInitSecretary', code: 10003 });
  await player.tap('SecretaryCreateView.btn_Sure');
  await player.read('UIMsg', /繁忙/);
  await player.tap('SecretaryCreateView.btn_Sure');
  await onMainScreen(visit);
  expect(faults).toEqual([]);
});

journey('a line lost while the player chooses leads back to the login, and on from there', async ({ game, visit }) => {
  const { player } = visit;
  await player.tap('LoadingUI.m_agreeCb');
  await player.tap('LoadingUI.m_pLoginBtn');
  await player.see('RoleCreate');
  const { control } = game.practice;
  control.drop({ account: control.accounts().at(-1)!.account });
  await player.read('UIDialog', /断开/);
  await player.photograph('line lost while choosing');
  await player.tap('UIDialog.btnOk');
  await player.tap('LoadingUI.m_pLoginBtn');
  await player.see('RoleCreate');
});
