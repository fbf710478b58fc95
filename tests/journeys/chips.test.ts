/*
 * Buys the first piece offered in the trade centre and expects the company's ledger to grow by one
 * record.
 */
import { expect } from 'vitest';
import { chipLedger } from '../../practice/trade/chips.ts';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';
import { launch } from '../support/launcher.ts';

journey('from the main screen into the trade centre, where a piece is bought', async ({ game }) => {
  const { player, faults, account } = await enterCompany(game, 'tycoon');
  const { world } = game.practice;
  const { records } = chipLedger(world.player(world.find(account)!));
  // Kept as a number, because the list itself may grow in place.
  const before = records.length;
  await launch(player, 'TradeCenter');
  await player.tap('ChipTradeView.list_chip.list.0.cb_buy_btn');
  // Polled, as the purchase may reach the ledger after the tap returns.
  await expect.poll(() => chipLedger(world.player(world.find(account)!)).records.length).toBe(before + 1);
  expect(faults).toEqual([]);
});
