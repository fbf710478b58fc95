/*
 * Swipes 208 pixels across the running game and checks how far the map went.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/support/play.ts';
import { lumo } from '../../lumo.ts';

test.each([
  ['a slow drag ends where the finger did', { takes: 1300, from: 208, to: 240 }],
  ['a flick flies on', { takes: 150, from: 350, to: 420 }],
])('on a busy page, too, %s', async (_, { takes, from, to }) => {
  const game = await play();
  await game.wait(2000);
  const map = lumo.Utils.getMapObject()!;
  const { x } = map;
  await game.swipe({ x: 300, y: 700 }, { x: 208 }, { takes, busy: 150 });
  // A slow drag may overshoot by less than 32 pixels; a flick must add at least 142.
  expect(map.x - x).toBeGreaterThanOrEqual(from);
  expect(map.x - x).toBeLessThan(to);
});
