import { expect } from 'vitest';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';

journey('gold is bought at the cashier and spent in the mall', async ({ game }) => {
  const { page, player, faults, account } = await enterCompany(game);
  const { role } = game.practice.world.find(account)!;
  const purse = () => role.gold + role.binding_gold;
  const before = purse();
  await player.tap('MenuPanel.cptGold.btn_Add2');
  await player.tap('Recharge.list_RechargeItem.list.1.btnPrice');
  await page.getByRole('button', { name: '支付' }).click();
  await player.read('Recharge', /赠送10%/);
  expect(purse()).toBe(before + 600);

  await player.tap('PopTabView.y_TabBar.0');
  await player.tap('ItemList.goods.list.3.btnBuy');
  await player.tap('MallBuyTool.cb_gold_buy');
  await expect.poll(purse, { timeout: 10_000 }).toBe(before + 590);
  expect(faults).toEqual([]);
});
