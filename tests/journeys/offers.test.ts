import { expect } from 'vitest';
import { expectEntrance } from '../../practice/activity/timetable.ts';
import { chooseSeason } from '../../practice/kit/index.ts';
import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { comeBack, onMainScreen } from '../support/company.ts';
import { journey } from '../support/journey.ts';

journey('the first recharge is paid at the cashier and earns a car', async ({ game }) => {
  const { world } = game.practice;
  chooseSeason(world, 'sales');
  const visit = await comeBack(game, 'complete');
  const { page, player, faults, account } = visit;
  const company = world.player(world.find(account)!);
  expectEntrance(company, ActivityTyps.Activity_First);
  const before = company.role.gold;
  await player.tap('LoadingUI.m_pLoginBtn');
  await onMainScreen(visit);
  await player.tap('ActivityFrist.Btn_Com');
  const sheet = page.getByRole('dialog');
  for (const answer of ['取消', '支付']) {
    await player.tap('Recharge.list_RechargeItem.list.0.btnPrice');
    await sheet.getByRole('button', { name: answer }).click();
    await sheet.waitFor({ state: 'detached' });
    if (answer === '取消') expect(company.role.gold).toBe(before);
    else expect(company.role.gold).toBeGreaterThanOrEqual(before + 120);
  }
  await player.tap('PopUpComponent.m_pBackBtn');
  await player.read('ActivityFrist', /领取礼包/);
  await player.tap('ActivityFrist.Btn_Com');
  await player.gone('ActivityFrist');
  await player.tap('MenuPanel.RenewGiftBtn');
  await player.read('RenewGiftView', /再充值/);
  expect(faults).toEqual([]);
});
