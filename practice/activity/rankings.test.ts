/*
 * Checks when the closing of a season pays its prizes, counted by the negotiators' letters in a
 * player's inbox. Both tests let events last a day, then drive the clock by hand and call
 * `passTime` so that what is due gets done. The rankings are imported only for their effect:
 * loading them registers the handlers for login and new day that set up the closing.
 */
import { expect, test } from 'vitest';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { openPracticeAccount } from '../accounts.ts';
import { passTime } from '../kit/due.ts';
import { chooseSeason, DAY, happened, inbox } from '../kit/index.ts';
import { World } from '../world.ts';
import './rankings.ts';

test('who logs in again in the last minute of an event gets its prizes once', () => {
  const world = new World(
    undefined,
    () => {},
    () => new Date(2030, 0, 10, 23, 58).getTime(),
  );
  chooseSeason(world, 'games');
  world.opensItself = true;
  const player = world.player(openPracticeAccount(world, 'tycoon', 'tycoon'));
  // The logins are 11 seconds apart, from 23:58:00 to 23:59:39. They therefore fall on both sides
  // of the closing a minute before midnight, and the later ones must not bring the prizes again.
  for (let n = 0; n < 10; n++) {
    happened(player, 'login', {});
    passTime(world);
    world.moveClock(11);
  }
  const prizes = inbox(player).mails.filter(({ type }) => type === SecretaryType.TopNegoScoreReward);
  expect(prizes).toHaveLength(1);
});

test('who stays in the game over midnight gets the prizes of each day', () => {
  const world = new World(
    undefined,
    () => {},
    () => new Date(2030, 0, 10, 12).getTime(),
  );
  chooseSeason(world, 'games');
  world.opensItself = true;
  const player = world.player(openPracticeAccount(world, 'tycoon', 'tycoon'));
  happened(player, 'login', {});
  for (let day = 0; day < 3; day++) {
    world.moveClock(DAY);
    passTime(world);
  }
  const prizes = inbox(player).mails.filter(({ type }) => type === SecretaryType.TopNegoScoreReward);
  // There is a single login, so the second and third closing can only have been set up by the
  // change of day.
  expect(prizes).toHaveLength(3);
});
