/*
 * Empties the fund by collecting its last money, pays for a month card in the page's payment
 * dialog, and returns to find that the fund can be collected from again.
 */
import { expect } from 'vitest';
import { nearlyEmptyFund } from '../../practice/activity/cards.ts';
import { chooseSeason } from '../../practice/kit/index.ts';
import { comeBack, onMainScreen } from '../support/company.ts';
import { journey } from '../support/journey.ts';

journey('whoever has emptied the venture fund buys a month card, and the fund has room again', async ({ game }) => {
  const { world } = game.practice;
  chooseSeason(world, 'sales');
  const visit = await comeBack(game, 'complete');
  const { page, player, faults, account } = visit;
  const company = world.player(world.find(account)!);
  nearlyEmptyFund(company, 5000);
  // Noted after the fund is prepared and before the login, so that the collected 5000 can be told
  // from what was there.
  const before = company.role.cash;
  await player.tap('LoadingUI.m_pLoginBtn');
  await onMainScreen(visit);
  await player.tap('MenuPanel.ActBtn');
  await player.tap('ActivityCenter.m_pListView.3');
  await player.tap('ActivityFund.Btn_Sure');
  await player.read('ActivityFund', /已经全部领完/);
  expect(company.role.cash).toBe(before + 5000);

  // The button means something else now: who taps at once still meant to collect.
  await page.waitForTimeout(1000);
  await player.tap('ActivityFund.Btn_Sure');
  await player.tap('MonthCardPanel.cb_getBtn');
  const sheet = page.getByRole('dialog');
  await sheet.getByRole('button', { name: '支付' }).click();
  // The payment dialog must be gone before the card's panel is read and tapped again.
  await sheet.waitFor({ state: 'detached' });
  await player.read('MonthCardPanel', /30/);
  // Closes the card's panel, which leads back to the fund.
  await player.tap('PopUpComponent.m_pBackBtn');
  await player.read('ActivityFund', /收进口袋/);
  expect(faults).toEqual([]);
});
