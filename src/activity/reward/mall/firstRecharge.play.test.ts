import { afterEach, expect, test } from 'vitest';
import { bookOrder } from '../../../../practice/cashier/orders.ts';
import { play } from '../../../../tests/support/play.ts';
import { AppConfig, type PayOrder } from '../../../core/platform/AppConfig.ts';
import { lumo } from '../../../lumo.ts';
import type { RechargeItem } from './RechargeItem.ts';

const { Pay } = AppConfig;
afterEach(() => void (AppConfig.Pay = Pay));

test('whose line breaks while he pays outside the game is promised no bonus that he has had', async () => {
  const game = await play({ manners: '' });
  const orders: PayOrder[] = [];
  AppConfig.Pay = (order) => orders.push(order);
  const offer = () => game.row<RechargeItem>(game.view(lumo.Recharge).list_RechargeItem.list, 1);
  const openGold = async () => {
    await game.open(lumo.MallCommand.MALL_RECHARGE);
    await game.wait(500);
  };
  // He has looked at the prices before.
  await openGold();
  await game.close();
  await openGold();
  await game.tap(offer().btnPrice);
  await game.until(() => orders.length === 1);
  await game.lookAway(() => game.world.act(() => bookOrder(game.player, String(orders[0].order))));
  await game.wait(4000);
  const promised = game.read(offer());
  await game.reload();
  await openGold();
  expect(promised).toBe(game.read(offer()));
});
