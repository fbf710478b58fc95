/*
 * Plays through the title list as a player sees it: order and total, expiry while the list is
 * open, earning by item or letter, and putting a friend title in use. Each test starts its own
 * game, opens the list, acts on a row and reads that row again.
 */
import { expect, test, vi } from 'vitest';
import { invitations } from '../../../practice/activity/freeInvitations.ts';
import { give, MoneyEvent } from '../../../practice/kit/index.ts';
import { holdsTitle } from '../../../practice/role/titles.ts';
import { play, type Playing } from '../../../tests/support/play.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { RoleTitleListItem } from './RoleTitleListItem.ts';
import { TitleType } from './TitleType.ts';

/**
 * Looks the place up on every call, because a title that becomes held moves to the front and an
 * earlier row may then show another entry.
 */
function rowOf(game: Playing, type: TitleType, index: number) {
  const { titles } = game.view(lumo.RoleTitleList);
  const place = titles.items.findIndex((entry) => entry.TitleType === type && entry.Index === index);
  return game.row<RoleTitleListItem>(titles.list, place);
}

test('held titles stand first, add up to the limit, and run out while the list is open', async () => {
  const game = await play();
  await game.open(lumo.RoleCommand.RoleTitleList);
  await game.wait(500);
  const { titles, total } = game.view(lumo.RoleTitleList);
  // Type and index packed into one number: 23 is item title 3. The held 21 and 23 lead, the rest
  // follow by falling type and rising index, and no friend title (41 and up) appears on this
  // platform.
  expect(titles.items.map((entry) => 10 * entry.TitleType + entry.Index)).toEqual([
    21, 23, 51, 52, 53, 31, 32, 22, 11, 12, 13,
  ]);
  expect([total.figure.text, rowOf(game, TitleType.Item, 3).lblTime.text]).toEqual(['1%/1%', text(118305)]);
  // The title ends in 3 seconds, so skipping 4 takes it past its end without the list being opened
  // again.
  await game.push('GResTitle', { type: TitleType.Quiz, index: 1, end_time: game.player.seconds + 3 });
  expect(rowOf(game, TitleType.Quiz, 1).markHeld.visible).toBe(true);
  await game.skip({ seconds: 4 });
  expect(rowOf(game, TitleType.Quiz, 1).markHeld.visible).toBe(false);
});

// 9912 is the item for title 2 itself; 9072 is a letter for staff that title 1 needs.
test.each([
  { type: TitleType.Item, index: 2, item: 9912 },
  { type: TitleType.Staff, index: 1, item: 9072 },
])('item $item earns its title from the list', async ({ type, index, item }) => {
  const game = await play({ given: (player) => give(player, { item: [{ id: item, num: 1 }] }, MoneyEvent.UseItem) });
  await game.open(lumo.RoleCommand.RoleTitleList);
  await game.tap(rowOf(game, type, index).btnGet);
  await game.tap(game.view(lumo.ItemUsePanel).m_btnUse);
  await game.celebrate();
  expect([holdsTitle(game.player, type, index), rowOf(game, type, index).markHeld.visible]).toEqual([true, true]);
});

test('a friend title that is earned is put in use; one without a record shows none reached', async () => {
  const game = await play({
    // Three invited friends complete friend title 1, which gives the 3/3 below, and leave title 2
    // without a record.
    given(player, world) {
      invitations(player).friends = world.rivals.slice(0, 3).map(({ role }) => role.rid);
    },
  });
  // Has to come before the list opens, since `titleEntries` drops friend titles on other
  // platforms.
  vi.spyOn(lumo.SourceUtils, 'isWanBaOrWeiXin').mockReturnValue(true);
  await game.open(lumo.RoleCommand.RoleTitleList);
  expect(rowOf(game, TitleType.Friend, 2).lblCondition.text).toContain(text('titles.noneReached'));
  expect(rowOf(game, TitleType.Friend, 1).lblCondition.text).toContain('3/3');
  await game.tap(rowOf(game, TitleType.Friend, 1).btnGet);
  expect(rowOf(game, TitleType.Friend, 1).markHeld.visible).toBe(true);
});
