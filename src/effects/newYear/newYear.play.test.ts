/*
 * Plays the New Year scene through: a tap beside the gift leaves the scene up, while a tap on the
 * gift's label pays 888 silver and lets it close.
 */
import { expect, test } from 'vitest';
import { announceNewYear } from '../../../practice/activity/promotions.ts';
import { chooseSeason } from '../../../practice/kit/index.ts';
import { play } from '../../../tests/support/play.ts';
import { lumo } from '../../lumo.ts';

test('the gift of the New Year waits for a tap, pays once and leaves by itself', async () => {
  const game = await play({ given: (_, world) => chooseSeason(world, 'winter') });
  announceNewYear(game.player);
  // Read before the scene comes up, so that the last comparison covers the whole payment.
  const { silver } = game.player.role;
  await game.until(() => game.shows(lumo.EffNewYearCountDown));
  const scene = game.view(lumo.EffNewYearCountDown);
  await game.wait(2000);
  await game.tap({ x: 60, y: 60 });
  expect(game.shows(lumo.EffNewYearCountDown)).toBe(true);
  await game.tap(scene.label_tip);
  await game.until(() => !game.shows(lumo.EffNewYearCountDown));
  expect(game.player.role.silver).toBe(silver + 888);
});
