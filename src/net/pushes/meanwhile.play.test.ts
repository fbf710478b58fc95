import { expect, test } from 'vitest';
import { passTime } from '../../../practice/kit/due.ts';
import { chooseSeason } from '../../../practice/kit/index.ts';
import { play, type Playing } from '../../../tests/support/play.ts';
import { books } from '../../../tests/tour/everySample.ts';
import { differences } from '../../../tests/tour/WayHome.ts';
import { lumo } from '../../lumo.ts';

/** All that rivals, visitors and events do now and then happens at once. */
function stir({ player, world }: Playing): void {
  world.isLively = true;
  // What has not been awaited yet begins to count with the first call.
  passTime(world);
  for (const habit of player.habits.keys()) player.habits.set(habit, 0);
  passTime(world);
  world.isLively = false;
}

test('whatever is told while the state loads or the map changes, client and server agree', async () => {
  const game = await play({ like: 'tycoon', given: (_, world) => chooseSeason(world, 'fairs') });
  const busy = ['GReqRoleInfo', 'GReqItemsList', 'GReqScanStaff'];
  game.backstage.beforeRequest = (name) => {
    if (name !== busy[0]) return;
    busy.shift();
    stir(game);
  };
  await game.reload();
  expect(busy).toEqual([]);
  await game.wait(3000);
  expect(differences(game, books)).toEqual([]);

  lumo.MapModel.jumpArea(2, 0);
  await game.wait(500);
  expect(lumo.SceneData.IsChanging).toBe(true);
  stir(game);
  await game.until(() => !lumo.SceneData.IsChanging);
  await game.wait(3000);
  expect(differences(game, books)).toEqual([]);
});
