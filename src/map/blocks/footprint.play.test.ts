import { expect, onTestFinished, test } from 'vitest';
import { company } from '../../../practice/company.ts';
import { play } from '../../../tests/support/play.ts';
import { lumo } from '../../lumo.ts';

// The footprints of shops stand in a table that the platform publishes. A picture that nobody has drawn fails the test.
test('shops of another footprint than ours stand on the map with whole pictures', async () => {
  const game = await play({ like: 'tycoon' });
  const { shops } = company(game.player);
  const sizeOf = ({ building_type, scale_size }: (typeof shops)[0]) =>
    lumo.ConfigBuildingSize.GetConfigByKey(building_type, scale_size)!;
  for (const row of new Set(shops.map(sizeOf))) {
    const { SizeWidth, SizeHeight } = row;
    onTestFinished(() => void Object.assign(row, { SizeWidth, SizeHeight }));
    Object.assign(row, { SizeWidth: SizeWidth - 1, SizeHeight: SizeHeight - 1 });
  }
  const [{ map_type, x, y }] = shops;
  const { MAP_TOWN, MAP_CITY_A } = lumo.AppConfig;
  lumo.Utils.jumpArea(map_type === MAP_TOWN ? MAP_CITY_A : MAP_TOWN, 3, 3, 0);
  await game.wait(4000);
  lumo.Utils.jumpArea(map_type, y, x, 0);
  await game.wait(5000);
  expect(lumo.MapBlockManager.getBlock(x, y)!.shop!.sizeWidth).toBe(sizeOf(shops[0]).SizeWidth);
});
