/*
 * Checks that a client whose answer was lost refreshes only what the open window needs.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/support/play.ts';
import { lumo } from '../../lumo.ts';

test.each([
  ['on his first line', false],
  ['on his second line', true],
])('a lost answer has an open window ask for what it shows, and not for the whole company: %s', async (_, isSecond) => {
  const game = await play({ like: 'tycoon', manners: '' });
  await game.open(lumo.SocialFriendsCommand.APPLY, 0);
  if (isSecond) {
    await game.lookAway(() => {});
    await game.wait(3000);
  }
  game.loseAnswer('GReqAddBlackFriend');
  // Counted once the window is open, so the requests that opened it don't weigh on the limit of
  // 20.
  const before = game.requests.length;
  lumo.SocialFriendsModule.GReqAddBlackFriend(game.world.rivals[1].role.rid);
  await game.skip({ seconds: 11 });
  await game.wait(3000);
  expect(game.requests.length - before).toBeLessThan(20);
});
