import { expect, test } from 'vitest';
import { play } from '../../../tests/support/play.ts';
import { resources } from '../../engine/resource/Resources.ts';
import { lumo } from '../../lumo.ts';
import type { IsLandsMap } from '../islands/IsLandsMap.ts';

test('the next login begins with the buildings that the player has in view, and his portrait', async () => {
  const game = await play();
  await game.wait(3000);
  expect(lumo.LocalData.getLastSight()).toEqual(
    expect.arrayContaining(['City_1_6_png', 'Shop_1005_2_json', 'FNewcomer_json', 'FMap_json']),
  );
});

test('on a new device, his own shops are there before the land is known', async () => {
  const game = await play({ login: false });
  resources.destroy('Shop_1005_2_json');
  game.hold('GReqEnterMap');
  await game.tap(game.view(lumo.LoadingUI).m_pLoginBtn);
  await game.until(() => game.requests.includes('GReqEnterMap') && resources.item('Shop_1005_2_json'));
  expect(lumo.Utils.getMapObject()).toBeFalsy();
  await game.release('GReqEnterMap');
});

test('who has built on his island finds the city again at the next login', async () => {
  const game = await play();
  await game.wait(3000);
  const sight = lumo.LocalData.getLastSight();
  lumo.Utils.jumpArea(lumo.AppConfig.MAP_ISLAND, 3, 3, 0, { animate: false });
  await game.wait(1000);
  (lumo.Utils.getMapObject() as unknown as IsLandsMap).islandAt()!.blockUpdate(3, 5);
  await game.wait(3000);
  expect(lumo.LocalData.getLastSight()).toEqual(sight);
});
