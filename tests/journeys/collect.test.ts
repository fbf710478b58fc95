/*
 * Follows a collecting task to the bank, takes the loan there, returns to claim the reward and
 * opens the exchange with the pieces.
 */
import { expect } from 'vitest';
import { chooseSeason } from '../../practice/kit/index.ts';
import { comeBack, onMainScreen } from '../support/company.ts';
import { journey } from '../support/journey.ts';

journey('a task leads to the bank, and the loan brings its pieces', async ({ game }) => {
  chooseSeason(game.practice.world, 'fairs');
  const visit = await comeBack(game, 'complete');
  const { player, faults } = visit;
  await player.tap('LoadingUI.m_pLoginBtn');
  await onMainScreen(visit);
  await player.tap('MenuPanel.CollectItem');
  await player.see('CollectItemView.m_pListView.list.0');
  // Pulls the list up by 300 so that its fourth entry can be reached.
  await player.drag({ x: 375, y: 1000 }, { x: 375, y: 700 });
  await player.tap('CollectItemView.m_pListView.list.3.getBtn');
  await player.tap('BankCreditLoan.cb_loanBtn');
  await player.tap('PopUpComponent.m_pBackBtn');
  await player.read('CollectItemView', /\(1\/1\)/);
  // The same button as before: with the task at 1/1 it no longer leads to the bank.
  await player.tap('CollectItemView.m_pListView.list.3.getBtn');
  await player.tap('CollectItemView.img_exchange');
  await player.read('CollectItemExchangeView', /2\/3/);
  expect(faults).toEqual([]);
});
