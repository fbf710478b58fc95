import { expect, test, vi } from 'vitest';
import { company } from '../../../practice/company.ts';
import { play } from '../../../tests/support/play.ts';
import { lumo } from '../../lumo.ts';

test('income whose answer is lost flies in once', async () => {
  const game = await play({ manners: '' });
  const { RoleData, ShopData, GainEffectManager, MapBlockManager } = lumo;
  const [shop, ...others] = company(game.player).shops;
  for (const { building_id } of others) ShopData.ShopDataList[building_id].income = 0;
  for (const other of others) other.income = 0;
  ShopData.ShopDataList[shop.building_id].income = shop.income = 5000;
  const before = Number(RoleData.Cash);
  const gains = vi.spyOn(GainEffectManager.getInstance(), 'AddMessage');
  game.loseAnswer('GReqShopIncomeCollect');
  const sprite = { roleID: Number(RoleData.RoleID), buildingId: shop.building_id, createBuildType: 0, col: 0, row: 0 };
  MapBlockManager.collectCash(sprite);
  await game.wait(15_000);
  expect([RoleData.Cash, gains.mock.calls.map(([, amount]) => amount)]).toEqual([before + 5000, [5000]]);
});
