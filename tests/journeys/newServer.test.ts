import { expect } from 'vitest';
import { chooseSeason, itemCount } from '../../practice/kit/index.ts';
import { comeBack, onMainScreen } from '../support/company.ts';
import { journey } from '../support/journey.ts';

journey('a pack of the new server is paid at the cashier and claimed', async ({ game }) => {
  const { world } = game.practice;
  chooseSeason(world, 'opening');
  const visit = await comeBack(game, 'complete');
  const { page, player, faults, account } = visit;
  const company = world.player(world.find(account)!);
  const keys = itemCount(company, 9052);
  await player.tap('LoadingUI.m_pLoginBtn');
  await onMainScreen(visit);
  await player.tap('MenuPanel.NoticeBtn');
  await player.tap('NSActivityCenter.m_pListView.4');
  await player.tap('NSActivityRushBuy.BuyButton');
  const sheet = page.getByRole('dialog');
  await sheet.getByRole('button', { name: '支付' }).click();
  await sheet.waitFor({ state: 'detached' });
  await player.tap('NSActivityRushBuy.GetButton');
  await player.read('NSActivityRushBuy', /2\/3/);
  expect(itemCount(company, 9052)).toBe(keys + 3);
  expect(faults).toEqual([]);
});
