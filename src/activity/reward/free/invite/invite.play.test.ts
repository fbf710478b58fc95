/*
 * Plays the invitation pages from the tap to the player's purse. Friends and payments are set up
 * in the practice world, the pages are opened by tab, and both the screen and the player's record
 * are checked. Time is skipped where friends have to grow, and a page is opened anew where it has
 * to ask the server again.
 */
import { expect, test, vi } from 'vitest';
import { invitations, invite, invitedFriends } from '../../../../../practice/activity/freeInvitations.ts';
import { play } from '../../../../../tests/support/play.ts';
import { lumo } from '../../../../lumo.ts';
import type { MainButton } from '../../../../boot/main/MainButton.ts';
import type { FriendNumberRewardItem } from './FriendNumberRewardItem.ts';
import type { FriendRewardItem } from './FriendRewardItem.ts';
import type { MyInviteItem } from './MyInviteItem.ts';

const open = (game: Awaited<ReturnType<typeof play>>, tab: number) =>
  game.open(lumo.ActivityCommand.Invite_Friends, tab);

test('an invitation brings a rival who levels up, and the tier is claimed', async () => {
  const game = await play();
  await open(game, 0);
  const mine = game.view(lumo.MyInviteView);
  // Looked up at each use, since the list may have been rebuilt after a tap.
  const step = () => game.row<MyInviteItem>(mine.list.list, 0);
  await game.tap(step().btnAct);
  const silver = game.player.role.silver;
  // The same button now claims: the first tap shared, this one brings 50 silver.
  await game.tap(step().btnAct);
  expect([game.player.role.silver, step().lblProgress.text]).toEqual([silver + 50, '(1/5)']);
  expect(step().cooldown.text).toMatch(/00:00:\d\d/);

  // Invitations hold role ids; the world turns them into players.
  const [friend] = invitations(game.player).friends.map((rid) => game.world.playerOf(rid)!);
  friend.role.company_level = 8;
  await game.close();
  await open(game, 2);
  const levels = game.view(lumo.FriendLevelRewardView);
  expect(levels.list.items.some(({ isCanGet }) => isCanGet)).toBe(false);
  // Gives the rival time to rise from level 8 to the 11 expected below.
  await game.skip({ minutes: 3 });
  await game.close();
  await open(game, 2);
  const first = game.row<FriendRewardItem>(game.view(lumo.FriendLevelRewardView).list.list, 0);
  await game.tap(first.btnAct);
  // 130 silver in all: 50 from sharing, and 80 from the friend's level.
  expect([friend.role.company_level, game.player.role.silver]).toEqual([11, silver + 130]);
});

test('a number of friends is paid once, and what can be claimed comes first', async () => {
  const game = await play({
    given: (player, world) => void (invitations(player).friends = world.rivals.slice(0, 3).map(({ role }) => role.rid)),
  });
  await open(game, 1);
  const { list } = game.view(lumo.FriendNumberRewardView);
  // Three friends make the steps for 1 and 3 claimable (1); those for 5 and 10 are short (2).
  expect(list.items.map(({ Value, state }) => [Value, state])).toEqual([
    [1, 1],
    [3, 1],
    [5, 2],
    [10, 2],
  ]);
  const silver = game.player.role.silver;
  // The first claim is turned down, so of the two taps one pays. The row must stay claimable in
  // between.
  game.refuse('GReqReceiveReward');
  await game.tap(game.row<FriendNumberRewardItem>(list.list, 0).btnAct);
  await game.tap(game.row<FriendNumberRewardItem>(list.list, 0).btnAct);
  // The paid step moves to the end as claimed (3), behind the two that are short.
  expect([game.player.role.silver, list.items.map(({ state }) => state)]).toEqual([silver + 100, [1, 2, 2, 3]]);
});

test('a reward that waits lights the way to it, at a login and when a friend has grown', async () => {
  vi.spyOn(lumo.SourceUtils, 'isWanBaOrWeiXin').mockReturnValue(true);
  const game = await play({
    given: (player, world) => void (invitations(player).friends = [world.rivals[0].role.rid]),
  });
  // Asks for the menu each time, because `reload` comes between the checks.
  const isLit = (): boolean => (Reflect.get(game.view(lumo.MenuPanel), 'InviteBtn') as MainButton).redSpot.visible;
  expect(isLit()).toBe(true);
  // No friends, and the step for one already paid: nothing is left to wait for.
  game.world.act(() => Object.assign(invitations(game.player), { friends: [], numbersPaid: [1] }));
  await game.reload();
  expect(isLit()).toBe(false);
  game.world.act(() => {
    invite(game.player);
    // With no shares, and the first number paid above, the light must come from the friend's
    // level.
    invitations(game.player).shares = 0;
    for (const { role } of invitedFriends(game.player)) role.company_level = 9;
  });
  await game.skip({ minutes: 1 });
  await game.wait(500);
  expect(isLit()).toBe(true);
});

test("last week's share of what friends recharge is paid once, and the next account sees none of it", async () => {
  const game = await play({ like: 'tycoon' });
  await open(game, 3);
  const view = game.view(lumo.FriendRechargeRewardView);
  const gold = game.player.role.binding_gold;
  await game.tap(view.btnClaim);
  // 64 gold is paid, and the button turns gray once the profit has been read again.
  expect([game.player.role.binding_gold - gold, view.btnClaim.gray]).toEqual([64, true]);
  await game.changeAccount('complete');
  // Back to the empty values, not those of the account before.
  expect([lumo.InviteData.friendRechargeProfitInfo, lumo.InviteData.myInviteList]).toEqual([null, []]);
});
