/*
 * Plays the bag's windows from the outside: stacks are given to a practice player or pushed as
 * server messages, windows are opened by commands and tapped, and the outcome is read from the
 * client's data in lumo, from the practice player, or from both. holding starts a game with a
 * known bag, and choose goes from the bag's list to the window of one item. Several tests hold
 * back or lose an answer, or reload, to show that both sides still agree afterwards.
 */
import { expect, test, vi } from 'vitest';
import { addStacks, DAY, FOREVER, itemCount, stacksOf, takeStacks } from '../../../practice/kit/index.ts';
import { staffOf } from '../../../practice/staff/roster.ts';
import { play, type Playing } from '../../../tests/support/play.ts';
import { ClanPosition } from '../../core/shared/clanTypes.ts';
import { PropUseType } from '../../core/shared/companyTypes.ts';
import { notify, text } from '../../core/words.ts';
import { useFromBag } from '../../company/useFromBag.ts';
import { raiseAreaLimit } from '../../land/block/limits.ts';
import { lumo } from '../../lumo.ts';
import type { MapBase } from '../../map/ground/MapBase.ts';
import { NpcBuildType } from '../../ui/sharedEnums.ts';
import type { BagListItemRender } from './BagListItemRender.ts';
import { secondsUntilChange } from './bagRows.ts';

/**
 * Without further arguments a stack neither expires nor carries the clan mark; a mark of 1 makes
 * it a separate stack of the same item.
 */
const stack = (item_id: number, number: number, expire_time = FOREVER, is_clan = 0) => ({
  item_id,
  number,
  expire_time,
  is_clan,
});
/** A company whose bag holds exactly these. */
const holding = (...stacks: ReturnType<typeof stack>[]) =>
  play({
    // The player's starting stacks are taken away first, or they would turn up in the rows and
    // counts that the tests compare exactly.
    given(player) {
      takeStacks(player, stacksOf(player));
      addStacks(player, stacks);
    },
  });
/**
 * Read afresh at each call, since every refresh of the panel puts a new array in place.
 */
const rows = (game: Playing) => game.view(lumo.BagItemPanel).m_itemList.items;

/**
 * Taps the button of the first row with this id, so it cannot tell apart two rows that differ only
 * in expiry. The item must be listed, as findIndex gives -1 otherwise, and its button must be one
 * that leads to ItemUsePanel.
 */
async function choose(game: Playing, id: number) {
  if (!game.shows(lumo.BagItemPanel)) await game.open(lumo.BagCommand.BAG);
  const index = rows(game).findIndex((row) => row.item_id === id);
  await game.tap(game.row<BagListItemRender>(game.view(lumo.BagItemPanel).m_itemList.list, index).m_btn);
  return game.view(lumo.ItemUsePanel);
}

test('stacks merge by item, expiry and clan mark; too large a subtraction changes nothing', async () => {
  const game = await holding(stack(9001, 2));
  await game.push('GResAddItems', { list: [stack(9001, 3), stack(9001, 3, FOREVER, 1)] });
  expect(lumo.BagData.prop_list.map(({ number }) => number)).toEqual([5, 3]);
  // The marked and the unmarked stack share one place, and GetNum adds them up: 5 + 3 = 8.
  expect([lumo.BagData.GetItemCount(), lumo.BagData.GetNum(9001)]).toEqual([1, 8]);
  // Taking 6 from 5 is dropped as a whole and not cut down to 5. The other entry of the same
  // message still counts and removes the marked stack entirely.
  await game.push('GResSubItems', { list: [stack(9001, 6), stack(9001, 3, FOREVER, 1)] });
  expect(lumo.BagData.prop_list).toEqual([stack(9001, 5)]);
});

test('the bag lists usable things first and pieces last, and is searched by plain text', async () => {
  const game = await holding(stack(301, 1), stack(9004, 1), stack(9061, 2), stack(9061, 3, FOREVER, 1));
  await game.open(lumo.BagCommand.BAG);
  // Two stacks of 9061 that differ only in the clan mark make one row of 2 + 3 = 5.
  expect(rows(game).map((row) => [row.item_id, row.number])).toEqual([
    [9061, 5],
    [9004, 1],
    [301, 1],
  ]);
  const view = game.view(lumo.BagItemPanel);
  // Takes letters from inside the name, so a match has to be found elsewhere than at the start.
  await game.type(view.itemNameInput, lumo.IconHelper.getItemName(9004).slice(1, 3), { enter: true });
  expect(rows(game).map((row) => row.item_id)).toEqual([9004]);
  // As a pattern, a dot would match every name. That nothing is found shows the word is taken
  // literally, and this time the button starts the search instead of the enter key.
  await game.type(view.itemNameInput, '.');
  await game.tap(view.searchBtn);
  expect(game.read()).toContain(text(730194));
});

test('a stack leaves the open bag as it expires, and a bag over its limit counts in red', async () => {
  const game = await holding(stack(9004, 1), stack(9001, 1));
  // Expires 8 seconds from now, so the wait of 9 seconds below goes just past it.
  await game.push('GResAddItems', { list: [stack(9054, 1, game.player.seconds + 8)] });
  vi.spyOn(lumo.BagData, 'GetItemLimit').mockReturnValue(2);
  // Set up before the bag opens, because the occupancy is written while the panel is being
  // created.
  const written = vi.spyOn(lumo.Rich.prototype, 'text', 'set');
  await game.open(lumo.BagCommand.BAG);
  expect(rows(game)).toHaveLength(3);
  expect(written).toHaveBeenCalledWith(expect.stringContaining(`${lumo.UIColorTypeStr.Red}>3<`));
  // Nothing is pushed in the meantime; the row can only go through the timer that the panel set
  // for itself.
  await game.wait(9000);
  expect(rows(game)).toHaveLength(2);
  // Expiry takes the stack off the list but not out of the data, where its number is still 1.
  expect([lumo.BagData.IsExpire(9054), lumo.BagData.getItem(9054)?.number]).toEqual([true, 1]);
});

test.each([
  ['the mall', 9031, () => notify(lumo.MallCommand.USED_MALL, 9031)],
  ['the list of land', 9031, () => raiseAreaLimit(lumo.AppConfig.MAP_CITY_A)],
  ['the head frames', 9501, () => useFromBag([9501])],
])('behind an expired stack, %s finds the one that can be used', async (_, item, use) => {
  const game = await holding(stack(item, 1));
  // An expiry of 1 is long past. Put in front, this stack is what a search by id alone would find
  // first.
  lumo.BagData.prop_list.unshift(stack(item, 1, 1));
  use();
  expect(game.view(lumo.ItemUsePanel).itemData.expire_time).toBe(FOREVER);
});

test('of several privilege cards the chosen one is used', async () => {
  const game = await holding(stack(9041, 1));
  // The two cards share an id and differ only in expiry, so the row is looked up by expire_time
  // and not through choose.
  const soon = game.player.seconds + DAY;
  game.world.act(() => addStacks(game.player, [stack(9041, 1, soon)]));
  await game.wait(1000);
  await game.open(lumo.BagCommand.BAG);
  const row = rows(game).findIndex(({ expire_time }) => expire_time === soon);
  await game.tap(game.row<BagListItemRender>(game.view(lumo.BagItemPanel).m_itemList.list, row).m_btn);
  await game.tap(game.view(lumo.ItemUsePanel).m_btnUse);
  // The card without expiry is left, which shows that the use took the tapped stack and not just
  // the first with that id.
  expect(stacksOf(game.player)).toEqual([stack(9041, 1)]);
});

// Pairs of seconds left and seconds until the text changes. With 61 left, 61 and 60 read alike and
// 59 does not, hence 2. With 7800 left, the text holds down to 7200 and changes at 7199, hence
// 601.
test.each([
  [60, 1],
  [61, 2],
  [3000, 1],
  [7800, 601],
  [DAY, 1],
  [2 * DAY - 1, DAY],
])('with %i seconds left a row reads otherwise in %i', (left, seconds) => {
  expect(secondsUntilChange(left)).toBe(seconds);
  const { FormatTime5Up } = lumo.TimeUtil;
  // Checks the boundary from both sides: one second before the change the text is still the same,
  // and at the change it differs. A wait that is too short fails below, one that is too long fails
  // here.
  expect(FormatTime5Up(left - seconds + 1)).toBe(FormatTime5Up(left));
  expect(FormatTime5Up(left - seconds)).not.toBe(FormatTime5Up(left));
});

test('a use takes both halves of a row, and pays', async () => {
  const game = await holding(stack(9061, 2), stack(9061, 1, FOREVER, 1));
  const cash = game.player.role.cash;
  // The slider is left alone and stands at its maximum, so one tap uses all 3 of the row, 2
  // unmarked and 1 marked, at 20,000 each.
  await game.tap((await choose(game, 9061)).m_btnUse);
  expect([lumo.RoleData.Cash, rows(game), game.shows(lumo.ItemUsePanel)]).toEqual([cash + 60_000, [], false]);
});

test('an answer takes effect after its window has closed, and leaves the bag open', async () => {
  const game = await play();
  const left = () => lumo.DepartmentData.GetOperationNum(lumo.DepartmentData.DT_ADMINISTRATIVE);
  const before = left();
  // Keeps the answer back, so that the window can be closed while the use is still under way.
  game.hold('GReqUseItems');
  const view = await choose(game, 9054);
  await game.tap(view.m_btnUse);
  // A second tap before the answer must not add to the gain, which stays at 3 in all.
  await game.tap(view.m_btnUse);
  await game.close();
  await game.release('GReqUseItems');
  // The late answer has to take effect although its window is gone, and its closing callback must
  // not shut the bag, which is now in front.
  expect([left(), game.shows(lumo.BagItemPanel)]).toEqual([before + 3, true]);
  await game.reload();
  expect(left()).toBe(before + 3);
});

test('permits and votes last beyond a login', async () => {
  const game = await holding(stack(9031, 2), stack(9011, 1));
  const gained = () => [lumo.RoleData.RoleDetail?.map_empolder_limit_upper, lumo.RoleData.ElectionVote];
  for (const id of [9031, 9011]) await game.tap((await choose(game, id)).m_btnUse);
  // Two permits raise the limit by 2, and the single ticket brings 10 votes.
  expect(gained()).toEqual([2, 10]);
  await game.reload();
  expect(gained()).toEqual([2, 10]);
});

test.each([9001, 9056, 9057, 9085])('item %i changes a member of staff alike on both sides', async (item_id) => {
  // Makes room for loyalty to rise; at its limit there would be nothing for a loyalty item to do,
  // and the window would not open.
  const game = await play({ given: (player) => void (staffOf(player)[0].loyalty -= 207) });
  const values = ({ loyalty, exp, ability, salary }: Record<'loyalty' | 'exp' | 'ability' | 'salary', number>) => [
    loyalty,
    exp,
    ability,
    salary,
  ];
  const { staff_id } = staffOf(game.player)[0];
  const before = values(staffOf(game.player)[0]);
  // Opened by command for one member of staff and not from a row of the bag, so the use type is
  // PUT_STAFF.
  await game.open(lumo.BagCommand.ITEM_USE, { item_id, staff_id, use_type: PropUseType.PUT_STAFF });
  await game.tap(game.view(lumo.ItemUsePanel).m_btnUse);
  const after = values(staffOf(game.player)[0]);
  expect(after).not.toEqual(before);
  // The client's own result must equal that of the practice side before any reload could bring the
  // two together.
  expect(values(lumo.StaffData.staff_list[staff_id])).toEqual(after);
  // What marks the disloyal in the lists follows at once, not only with the next login.
  const { loyalty_ratio } = lumo.StaffData.staff_list[staff_id];
  await game.reload();
  // The ratio after a fresh login is the measure for the one that the client worked out at the
  // moment of use.
  expect(lumo.StaffData.staff_list[staff_id].loyalty_ratio).toBe(loyalty_ratio);
});

test('no more loyalty is offered than there is room for, and no more than nine letters', async () => {
  const game = await play({ like: 'tycoon' });
  const staff = lumo.StaffData.staff_list[staffOf(game.player)[0].staff_id];
  const use = { item_id: 9001, staff_id: staff.staff_id, use_type: PropUseType.PUT_STAFF };
  staff.loyalty = lumo.GameConfig.getCfgStaffLevel(staff.level)!.LoyaltyLimit - 207;
  expect(lumo.BagData.GetOptimizeNum(use)).toBe(2);
  // Closes the gap exactly. With no room left the command gives a message, and no window opens.
  staff.loyalty += 207;
  notify(lumo.BagCommand.ITEM_USE, use);
  await game.wait();
  expect([game.toasts, lumo.UpManager.CurrentPanel]).toEqual([[text('bag.staffIsFull')], null]);
  // More than nine could be used here, so the maximum shows the cap on letters and not the stock.
  expect((await choose(game, 9071)).m_slider.getMaximum()).toBe(9);
});

test("an item's window counts what arrives, and keeps the amount that was chosen", async () => {
  const game = await holding(stack(9061, 5));
  const { item_count, m_slider } = await choose(game, 9061);
  m_slider.setValue(2, true);
  // Three more arrive while the window is open: the count and the maximum go from 5 to 8, and the
  // chosen 2 stays.
  await game.push('GResAddItems', { list: [stack(9061, 3)] });
  expect([item_count.text, m_slider.getValue(), m_slider.getMaximum()]).toEqual(['8', 2, 8]);
});

test("a lucky box lists its prizes in place of the item's window", async () => {
  const game = await holding(stack(9064, 1));
  await game.tap((await choose(game, 9064)).m_btnUse);
  // The box was the only stack and is used up, so the first stack the player now holds is one of
  // the prizes.
  expect(game.read()).toContain(lumo.IconHelper.getItemName(stacksOf(game.player)[0].item_id));
  await game.tap(game.view(lumo.ShowRandomItemList).btnDone);
  expect(game.shows(lumo.BagItemPanel)).toBe(true);

  // The item's window may have closed by then, over the bag or over the shop that sold it.
  const arrives = async () => {
    // The same list comes without an item's window behind it. Closing it must lead back to
    // whatever was open, first the bag and then the shop, and not close that as well.
    await game.push('GResAddRandomItemList', { list: [{ item_id: 9024, number: 1 }] });
    await game.tap(game.view(lumo.ShowRandomItemList).btnDone);
  };
  await arrives();
  expect(game.shows(lumo.BagItemPanel)).toBe(true);
  await game.open(lumo.MallCommand.MALL_TOOLS);
  const mall = lumo.UpManager.CurrentPanel;
  await arrives();
  expect(lumo.UpManager.CurrentPanel).toBe(mall);
});

test('a set of pieces needs seven free places', async () => {
  const game = await holding(stack(498, 1));
  const limit = vi.spyOn(lumo.BagData, 'GetItemLimit').mockReturnValue(7);
  const view = await choose(game, 498);
  await game.tap(view.m_btnUse);
  expect(game.toasts).toEqual([text(10000012)]);
  // The window stays open after the refusal, and the limit is read anew at each tap, so the second
  // try goes through.
  limit.mockReturnValue(8);
  await game.tap(view.m_btnUse);
  // The set itself is gone, and its seven pieces stand in the order of their ids.
  expect(rows(game).map((row) => row.item_id)).toEqual([401, 402, 403, 404, 405, 406, 407]);
});

test('a piece that expires is extended for gold, and discarded whole', async () => {
  const game = await play();
  const [{ expire_time }] = lumo.BagData.liveStacks(305);
  // Both kinds of gold are added up, so the test does not depend on which of them pays.
  const gold = () => game.player.role.gold + game.player.role.binding_gold;
  const before = gold();
  await game.tap((await choose(game, 305)).m_btnDelay);
  await game.confirm();
  // The seven days are added to the old expiry and not to the present time, so the time that was
  // left is not lost.
  expect(lumo.BagData.liveStacks(305)).toEqual([stack(305, 1, expire_time + 7 * DAY)]);
  expect(gold()).toBeLessThan(before);

  const view = await choose(game, 301);
  // This piece does not expire, so there is nothing to extend.
  expect(view.m_btnDelay.visible).toBe(false);
  await game.tap(view.m_btnDrop);
  await game.confirm();
  // Checked on the client and on the practice side, since a stack dropped on one of them alone
  // would come back or linger.
  expect([lumo.BagData.GetNum(301), itemCount(game.player, 301)]).toEqual([0, 0]);
});

test("a rename card puts the new name on the menu bar and on the company's tower", async () => {
  const game = await play();
  lumo.MapModel.jumpArea(lumo.AppConfig.MAP_TOWN, 0);
  await game.until(() => lumo.SceneData.MapType === lumo.AppConfig.MAP_TOWN);
  const town = lumo.Utils.getMapObject() as unknown as MapBase;
  const { row, col } = lumo.TaskGuidanceUtil.GetNpcCellPosition(NpcBuildType.CompanyBuilding);
  // The column comes first here, the other way round from the row and col taken above.
  town.moveToJump(col, row);
  const view = await choose(game, 9010);
  // Each name comes with the key of the objection it must meet; an empty name and a single letter
  // meet the same one.
  for (const [name, objection] of [
    ['', 111913],
    ['a', 111913],
    ['一二三四五', 111936],
    ['a b', 111937],
  ] as const) {
    await game.type(view.input_Name, name);
    await game.tap(view.m_btnUse);
    // The 12 is the greatest length, which the panel passes along with every objection.
    await game.until(() => game.toasts.at(-1) === text(objection, 12));
  }
  // All four names were turned down on the client, before anything was sent.
  expect(game.requests).not.toContain('GReqChangeNick');
  await game.type(view.input_Name, 'Northwind');
  await game.tap(view.m_btnUse);
  expect([game.player.role.nick, lumo.BagData.GetNum(9010)]).toEqual(['Northwind', 0]);
  await game.close();
  await game.wait(1000);
  expect([game.read(game.view(lumo.MenuPanel)), game.read(town)]).toEqual(
    Array(2).fill(expect.stringContaining('Northwind')),
  );
});

test('a rename whose answer is lost shows all the same, and its card is put away', async () => {
  const game = await holding(stack(9010, 1));
  const view = await choose(game, 9010);
  await game.type(view.input_Name, 'Northwind');
  // The practice side carries out the request and only its answer goes missing, so the client has
  // to learn of the new name by another way.
  game.loseAnswer('GReqChangeNick');
  await game.tap(view.m_btnUse);
  await game.wait(11_000);
  // The window closes even without its answer, because the card is no longer held and the next
  // refresh finds an empty stack.
  expect([lumo.RoleData.Nick, game.shows(lumo.ItemUsePanel)]).toEqual(['Northwind', false]);
});

test('only their heads rename clan and consortium, and a refused card is kept', async () => {
  const game = await holding(stack(9101, 1), stack(9103, 1));
  await game.tap((await choose(game, 9103)).m_btnUse);
  await game.close();
  const view = await choose(game, 9101);
  await game.type(view.input_Name, 'Harbour');
  await game.tap(view.m_btnUse);
  // Two different texts, one for each card: the holder of neither office gets past the client's
  // check.
  expect(game.toasts).toEqual([text(719035), text(719025)]);

  // Changes the client's view alone. The request now goes out, and it is the other side that turns
  // it down, so the name stays as it was and the card is kept.
  Object.assign(lumo.ClanInfo, { ClanId: 1, Position: ClanPosition.President });
  await game.tap(view.m_btnUse);
  expect(game.requests).toContain('GReqClanChangeNameCard');
  expect([lumo.ClanInfo.ClanName, lumo.BagData.GetNum(9101)]).toEqual(['', 1]);
});

test('every item has a name, a description and a picture', async () => {
  const game = await play();
  const { Config, Language } = lumo;
  const ids = Object.values(Config.Item).map(({ Key }) => Key);
  // Each item has its two texts at fixed distances from its key: 9001 needs 909001 and 919001. The
  // ids that lack either are listed, so a failure names them.
  expect(ids.filter((id) => !Language.IsExist(900000 + id) || !Language.IsExist(910000 + id))).toEqual([]);
  // A picture that is missing fails the test by itself.
  const icons = ids.map((id) => {
    // Put on a stage that is shown, and given a moment below, so that the pictures are really
    // asked for.
    const icon = game.view(lumo.MenuPanel).stage!.addChild(new lumo.ItemIcon());
    icon.setItemId(id);
    return icon;
  });
  await game.wait(200);
  for (const icon of icons) icon.removeFromParent();
});

test('an item that arrives does not say that the bag is full', async () => {
  const game = await play();
  // The entry has nothing but an id: number, expiry and clan mark are left out.
  await game.push('GResAddItems', { list: [{ item_id: 9004 }] });
  expect(game.toasts).toEqual([]);
});
