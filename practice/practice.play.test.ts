/*
 * Plays a tycoon's game and checks that a change made by a timer on the practice side reaches the
 * client's data unasked.
 */
import { expect, test } from 'vitest';
import { lumo } from '../src/lumo.ts';
import { play } from '../tests/support/play.ts';
import { company } from './company.ts';
import { due, give, incomeOf, MoneyEvent } from './kit/index.ts';

const windfall = due('test-windfall', (player) => {
  give(player, { cash: 700, personalCash: 5 }, MoneyEvent.GMMONEY);
  // An empty shop lowers the income, which the last expectation relies on.
  company(player).shops[0].inventory = 0;
});

test('the tycoon reaches the city, and hears of what falls due without asking', async () => {
  const game = await play({ like: 'tycoon', language: 'En' });
  const { RoleData, ShopData } = lumo;
  expect([RoleData.Nick, RoleData.CompanyLevel]).toEqual(['Summit Holdings', 60]);
  const [cash, income] = [game.player.role.cash, incomeOf(game.player)];
  windfall.after(game.player, 600, {});
  await game.skip({ minutes: 9 });
  // Nine of the ten minutes have passed, so nothing may have changed yet.
  expect(RoleData.Cash).toBe(cash);
  await game.skip({ minutes: 1 });
  expect([RoleData.Cash, ShopData.ExpIncome]).toEqual([cash + 700, incomeOf(game.player)]);
  expect(ShopData.ExpIncome).toBeLessThan(income);
});
