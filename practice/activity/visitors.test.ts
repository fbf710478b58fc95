/*
 * Runs a practice world minute by minute from 08:00 to 23:00, collecting the ghost and witch
 * pushes of one player to check them against the visiting hours and the day's counters.
 */
import { expect, test } from 'vitest';
import { openPracticeAccount } from '../accounts.ts';
import { chooseSeason, MINUTE } from '../kit/index.ts';
import { passTime } from '../kit/due.ts';
import { World } from '../world.ts';
import { visits } from './visitors.ts';

test('visitors come one by one, in their hours, and at most so often a day', () => {
  const world = new World(
    undefined,
    () => {},
    () => new Date(2030, 4, 10, 8).getTime(),
  );
  const player = world.player(openPracticeAccount(world, 'complete', 'complete'));
  const came: { at: string; name: string }[] = [];
  const push = (_: number, name: string): void => {
    const at = new Date(player.now()).toTimeString().slice(0, 5);
    if (/Ghost|Witch/.test(name)) came.push({ at, name });
  };
  player.line = { language: 'Cn', push, leave() {}, drop() {} };
  chooseSeason(world, 'games');
  // Without this the visitors' timer returns at once.
  world.opensItself = true;
  for (let minute = 0; minute < 15 * 60; minute++) {
    world.moveClock(MINUTE);
    passTime(world);
  }
  expect(came.map(({ at }) => at)).toEqual(['09:01', '12:01', '15:01', '18:01', '20:01', '22:01']);
  // On equal counts the sort keeps the order of CALLERS, so the ghost opens and the witch, still
  // at 0, comes second.
  expect(new Set(came.slice(0, 2).map(({ name }) => name)).size).toBe(2);
  expect(visits(player)).toMatchObject({ ghost: { count: 3 }, witch: { count: 3 }, wealth: { count: 0 } });
});
