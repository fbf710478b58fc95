import type { Route } from 'playwright-core';
import { expect } from 'vitest';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';

journey('gold is bought once at the cashier, though its answer is lost, and spent in the mall', async ({ game }) => {
  await game.context.clock.install();
  const { page, player, faults, account } = await enterCompany(game);
  const { role } = game.practice.world.find(account)!;
  const purse = () => role.gold + role.binding_gold;
  const before = purse();
  await player.tap('MenuPanel.cptGold.btn_Add2');
  const sheet = page.getByRole('dialog');
  const press = (name: string) => sheet.getByRole('button', { name }).click();
  // Two taps before the first order is there: the sheet keeps to the first.
  const orders: Route[] = [];
  await page.route(/pay\.order/, (route) => (orders.length < 2 ? orders.push(route) : route.fallback()));
  for (const row of [0, 1]) await player.tap(`Recharge.list_RechargeItem.list.${row}.btnPrice`);
  await expect.poll(() => orders.length).toBe(2);
  for (const order of orders) {
    await order.fulfill({ response: await order.fetch() });
    await sheet.waitFor();
  }
  await page.waitForTimeout(500);
  expect(await sheet.locator('strong').allTextContents()).toEqual(['¥6']);
  await press('取消');
  await sheet.waitFor({ state: 'detached' });
  expect(purse()).toBe(before);

  // The first booking goes through, but its answer is cut off; the next answer is late.
  let bookings = 0;
  let arrive = (): unknown => undefined;
  await page.route('**/*', async (route) => {
    if (!route.request().postData()?.includes('pay.book')) return route.fallback();
    const response = await route.fetch();
    if (bookings++) arrive = () => route.fulfill({ response });
    else await route.fulfill({ body: '{"err' });
  });
  await player.tap('Recharge.list_RechargeItem.list.1.btnPrice');
  await press('支付');
  await sheet.getByText('没有响应').waitFor();
  expect(purse()).toBe(before + 600);
  await press('支付');
  await sheet.getByText('没有响应').waitFor({ state: 'detached' });
  await game.context.clock.runFor(10_000);
  await sheet.getByText('没有响应').waitFor();
  await arrive();
  await sheet.waitFor({ state: 'detached' });
  await player.read('Recharge', /赠送10%/);
  expect(purse()).toBe(before + 600);

  await player.tap('PopTabView.y_TabBar.0');
  await player.tap('ItemList.goods.list.3.btnBuy');
  await player.tap('MallBuyTool.cb_gold_buy');
  await expect.poll(purse).toBe(before + 590);
  expect(faults).toEqual([]);
});
