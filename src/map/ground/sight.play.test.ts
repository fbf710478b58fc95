import { expect, test } from 'vitest';
import { play } from '../../../tests/support/play.ts';
import { lumo } from '../../lumo.ts';

test('the next login begins with the buildings that the player has in view, and his portrait', async () => {
  const game = await play();
  await game.wait(3000);
  expect(lumo.LocalData.getLastSight()).toEqual(
    expect.arrayContaining(['City_1_6_png', 'Shop_1005_2_json', 'FNewcomer_json', 'FMap_json']),
  );
});
