import { expect } from 'vitest';
import { comeBack, enterCompany, onMainScreen } from '../support/company.ts';
import { journey } from '../support/journey.ts';
import { Line } from '../support/line.ts';

journey('who hires in a tunnel has hired once he is out of it', async ({ game }) => {
  const line = await Line.of(game.context);
  const { player, faults, account } = await enterCompany(game);
  const { world } = game.practice;
  const company = world.player(world.find(account)!);
  const hires = (): number => company.requests.filter((name) => name === 'GReqStaffHires').length;
  await player.tap('ToolBarPanel.StaffBtn');
  await player.tap('StaffCenter.Btn_Recruit');
  await player.see('StaffHireList.m_pList.list.0');
  await player.caughtUp();
  await line.tunnel(12_000, async () => {
    await player.tap('StaffHireList.m_pList.list.0');
    await line.pass(12_000);
    await player.tap('StaffHireList.m_pList.list.0');
    expect(hires()).toBe(0);
  });
  await player.tap('EffectStaffHire.Btn_Back');
  expect(hires()).toBe(1);
  expect(faults).toEqual([]);
});

journey('who founds a company in a tunnel reads why it takes so long, and has it once he is out', async ({ game }) => {
  const line = await Line.of(game.context);
  const visit = await comeBack(game, 'unattended');
  const { player, faults } = visit;
  await player.tap('LoadingUI.m_pLoginBtn');
  await player.see('SecretaryCreateView.Group_RoleBody');
  await line.tunnel(6000, async () => {
    await player.tap('SecretaryCreateView.btn_Sure');
    await line.pass(14_000);
    await player.read('StandingMsg', /信号不好/);
    await player.photograph('a secretary in a tunnel');
  });
  await onMainScreen(visit);
  expect(faults).toEqual([]);
});

journey('who asks for something on a line that never speaks again has a way on within a minute', async ({ game }) => {
  const line = await Line.of(game.context);
  const visit = await enterCompany(game);
  const { player, faults } = visit;
  await player.tap('ToolBarPanel.StaffBtn');
  await player.tap('StaffCenter.Btn_Recruit');
  await player.see('StaffHireList.m_pList.list.0');
  line.silence();
  await player.tap('StaffHireList.m_pList.list.0');
  await line.pass(60_000);
  await player.tap('UIDialog.btnOk');
  await player.tap('LoadingUI.m_pLoginBtn');
  await onMainScreen(visit);
  expect(faults).toEqual([]);
});
