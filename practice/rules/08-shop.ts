import { company } from '../company.ts';
import { museum } from '../islands/hotel.ts';
import { give, MoneyEvent, on, untold } from '../kit/index.ts';
import { shopsToTell } from '../shop/shops.ts';

on('GReqShopList', (_, player) => ({ list: shopsToTell(player) }));

on('GReqPublicList', (_, player) => ({ list: company(player).publics, museum_list: museum(player).exhibits }));

/** The client has already added the income to its own cash and takes the sum from here. */
on('GReqShopIncomeCollect', (_, player) => {
  const { shops } = company(player);
  const cash = shops.reduce((sum, shop) => sum + shop.income, 0);
  for (const shop of shops) shop.income = 0;
  untold(() => give(player, { cash }, MoneyEvent.ShopIncomeCollect));
  return { total_cash: player.role.cash };
});
