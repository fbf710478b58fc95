import { company } from '../company.ts';
import { on } from '../rule.ts';

on('GReqShopList', (_, _world, player) => ({ list: company(player).shops }));

on('GReqPublicList', (_, _world, player) => ({ list: company(player).publics }));

/** The client has already added the income to its own cash and takes the sum from here. */
on('GReqShopIncomeCollect', (_, _world, player) => {
  for (const shop of company(player).shops) {
    player.role.cash += shop.income;
    shop.income = 0;
  }
  return { total_cash: player.role.cash };
});
