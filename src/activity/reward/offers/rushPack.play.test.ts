import { afterEach, expect, test } from 'vitest';
import { chooseSeason } from '../../../../practice/kit/index.ts';
import { play } from '../../../../tests/support/play.ts';
import { AppConfig } from '../../../core/platform/AppConfig.ts';
import { IGoldType } from '../../../core/shared/paidGoods.ts';
import { lumo } from '../../../lumo.ts';

const { Pay } = AppConfig;
afterEach(() => void (AppConfig.Pay = Pay));

test('the cashier opens for no pack that the player has left before the server has answered', async () => {
  const game = await play({ given: (_, world) => chooseSeason(world, 'opening'), manners: '' });
  const paid: number[] = [];
  AppConfig.Pay = () => paid.push(lumo.BuyGoldData.good_id);
  await game.open(lumo.ActivityCommand.ActivityRushBuy);
  const view = game.view(lumo.ActivityRushBuy);
  const buyAnd = async (look: () => Promise<void>) => {
    game.hold('GReqPanicBuyingGift');
    await game.tap(view.BuyButton);
    await look();
    await game.wait(2500);
    await game.release('GReqPanicBuyingGift');
    await game.wait(1000);
  };
  await buyAnd(() => game.tap(game.row(view.m_pListView.list, 1)));
  await buyAnd(() => game.tap(view.rewardIcon2));
  expect(paid).toEqual([]);
  await game.close();
  await game.tap(view.BuyButton);
  await game.wait(1000);
  expect(paid).toEqual([lumo.ConfigBuyGift.getGiftIndex(IGoldType.rushBuy, view.curType)]);
});
