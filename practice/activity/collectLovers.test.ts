/*
 * Plays one company through the lovers' event on a clock that moves only when told to, and counts
 * its mails to see that the prize comes once.
 */
import { expect, test } from 'vitest';
import { ItemId } from '../../src/core/shared/itemTypes.ts';
import { openPracticeAccount } from '../accounts.ts';
import { passTime } from '../kit/due.ts';
import { chooseSeason, DAY, give, inbox, MINUTE, MoneyEvent, seasonOf } from '../kit/index.ts';
import { World } from '../world.ts';
import { lovers } from './collectLovers.ts';

test('blessings that come after the prizes bring no second one', () => {
  const world = new World(
    undefined,
    () => {},
    () => new Date(2030, 0, 10, 12).getTime(),
  );
  chooseSeason(world, 'fairs');
  world.opensItself = true;
  const player = world.player(openPracticeAccount(world, 'tycoon', 'tycoon'));
  for (let day = 0; day < 20 && !lovers.isOn(player); day++) world.moveClock(DAY);
  const known = inbox(player).mails.length;
  const blessing = (): void =>
    world.act(() => give(player, { item: [{ id: ItemId.Blessing, num: 60 }] }, MoneyEvent.TaskAward));
  blessing();
  // Half a minute before the end the prize, due a full minute before it, is ready, yet the event
  // is still on. The second blessing therefore counts and plans another prize giving, which has to
  // stop at the season already rewarded.
  world.moveClock(seasonOf(player).end - MINUTE / 2 - player.seconds);
  passTime(world);
  expect(inbox(player).mails).toHaveLength(known + 1);
  blessing();
  passTime(world);
  expect(inbox(player).mails).toHaveLength(known + 1);
});
