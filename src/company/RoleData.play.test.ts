/*
 * Plays a simulated game to check that RoleData's free uses start again each day and that an
 * account's company data ends with its login.
 */
import { expect, test } from 'vitest';
import { play } from '../../tests/support/play.ts';
import { lumo } from '../lumo.ts';

test('free uses count by the day, and one without a date is of today', async () => {
  const game = await play();
  const { RoleData } = lumo;
  // Way 2 goes from 3 to 4, way 1 gets a new record with 1, and way 3 has none and reads 0.
  RoleData.RoleDetail!.staff_train_free = [{ type: 1, way: 2, count: 3, ymd: 0 }];
  RoleData.addTrainFree(1, 2);
  RoleData.addTrainFree(1, 1);
  expect([1, 2, 3].map((way) => RoleData.getTrainFree(1, way))).toEqual([1, 4, 0]);
  await game.skip({ days: 1 });
  expect(RoleData.getTrainFree(1, 2)).toBe(0);
});

test('the next account sees nothing of the books and the holders', async () => {
  const game = await play();
  await game.open(lumo.CompanyCommand.COMPANYREPORT);
  const { rid } = game.player.role;
  await game.changeAccount('tycoon');
  expect(lumo.RoleData.IncomeList).toEqual([]);
  expect(lumo.RoleData.Shareholder.map(({ member_id }) => member_id)).not.toContain(rid);
});
