import { expect } from 'vitest';
import { staffOf } from '../../practice/staff/roster.ts';
import { enterCompany, onMainScreen } from '../support/company.ts';
import { journey } from '../support/journey.ts';
import { Line } from '../support/line.ts';

journey('who hires in a tunnel has hired once he is out of it', async ({ game }) => {
  const line = await Line.of(game.context);
  const { player, faults, account } = await enterCompany(game);
  const staff = (): number => staffOf(game.practice.world.player(game.practice.world.find(account)!)).length;
  await player.tap('ToolBarPanel.StaffBtn');
  await player.tap('StaffCenter.Btn_Recruit');
  await player.see('StaffHireList.m_pList.list.0');
  await player.caughtUp();
  const before = staff();
  await line.tunnel(12_000, async () => {
    await player.tap('StaffHireList.m_pList.list.0');
    await line.pass(12_000);
    await player.tap('StaffHireList.m_pList.list.0');
    expect(staff()).toBe(before);
  });
  await player.tap('EffectStaffHire.Btn_Back');
  expect(staff()).toBe(before + 1);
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
