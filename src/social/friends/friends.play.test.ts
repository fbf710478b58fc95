/*
 * Plays the friends, rivals, applications, search, block list and present windows in a simulated
 * world, and compares what the windows show with what the world holds. A test starts its own game
 * through `play`, where the `given` callback can arrange ties and applications before a window
 * opens. It then taps rows and buttons and reads the outcome from `lumo`, `game.requests`,
 * `game.toasts` or the world's own records. Several steps depend on order: amounts and counts are
 * noted before the tap that changes them, and rows are looked up again after a list has changed.
 */
import { expect, test } from 'vitest';
import { company } from '../../../practice/company.ts';
import { give, inbox, incomeOf, MoneyEvent } from '../../../practice/kit/index.ts';
import { groundOf, isShop } from '../../../practice/land/ground.ts';
import { housesAround } from '../../../practice/land/surroundings.ts';
import { whisper } from '../../../practice/social/chat.ts';
import { apply, befriend, circle, invite } from '../../../practice/social/friends.ts';
import { lootFrom, marked, raids } from '../../../practice/social/rivalry.ts';
import { play, type Playing } from '../../../tests/support/play.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { FriendsItem } from './FriendsItem.ts';
import { isLit } from './marks.ts';
import type { FriendPresentItem } from './present/FriendPresentItem.ts';
import type { RivalFriendsItem } from './RivalFriendsItem.ts';
import type { SearchFriendsItem } from './search/SearchFriendsItem.ts';
import type { ShildListItem } from './ShildListItem.ts';

/**
 * Index 0 leads to the friends and 2 to the rivals, the same numbers under which `marks.ts` places
 * their dots.
 */
const openTab = (game: Playing, index: number) => game.open(lumo.SocialFriendsCommand.MAIN, index);
/**
 * Reads the panel that is current at that moment, so one index can mean two tabs: in the friends
 * window the applications mark tab 0, in the search window tab 1.
 */
const isMarked = (tab: number) => lumo.UpManager.currentTagPanal!.Group_Tips.getChildAt(tab)?.visible;

async function search(game: Playing, name: string) {
  const view = game.view(lumo.SearchFriendsListView);
  await game.type(view.searchLabel, name);
  await game.tap(view.m_pSearchBtn);
  return view;
}

/**
 * Looks the rival up by `rid`, so a test needn't know the order of the list. The position is
 * worked out at each call, which is why the tests call this again instead of keeping a row.
 */
function rivalRow(game: Playing, rid: number) {
  const { box } = game.view(lumo.RivalFriendsListView);
  return game.row<RivalFriendsItem>(
    box.list,
    box.items.findIndex((rival) => rival.rid === rid),
  );
}

/**
 * Settles the replay at once instead of watching it. `result` is read only after the wait, because
 * the `!` takes for granted that it exists by then.
 */
async function leaveReplay(game: Playing): Promise<void> {
  const replay = game.view(lumo.AthleticeVsView);
  replay.Settlement();
  await game.wait(2000);
  await game.tap(replay.result!.EnterBtn);
}

test('a rival is found, accepts, and invites; the dot goes out with the cooperation', async () => {
  const game = await play();
  await openTab(game, 0);
  const friends = game.view(lumo.FriendsListView);
  await game.tap(friends.ApplyBtn);
  const found = await search(game, 'goldsheaf');
  game.world.isLively = true;
  await game.tap(game.row<SearchFriendsItem>(found.content_list, 0).ApplyBtn);
  game.world.isLively = false;
  // A function, so that each check reads whatever row stands first at that moment.
  const row = () => game.row<SearchFriendsItem>(found.content_list, 0);
  expect([row().ApplyBtn.text, row().ApplyBtn.gray]).toEqual([text(740696), true]);
  // The gray button still takes taps. `apply` in `SearchFriendsItem.ts` sends a request only while
  // the role has no `create_time`, so the count must stay at 1.
  await game.tap(row().ApplyBtn);
  expect(game.requests.filter((name) => name === 'GReqFriendAdd')).toHaveLength(1);

  await game.skip({ seconds: 10 });
  expect([row().ApplyBtn.visible, row().group_finished.visible]).toEqual([false, true]);
  await game.tap(lumo.UpManager.getBackBtn()!);
  // The two are friends by now but no invitation has come, so there is nothing to agree to. The
  // next twenty seconds bring it, and with it the dot.
  expect(friends.AgreeBtn.gray).toBe(true);
  await game.skip({ seconds: 20 });
  await game.wait(200);
  expect([friends.FriendNotice.visible, isMarked(0), friends.AgreeBtn.gray]).toEqual([true, true, false]);

  await game.tap(friends.AgreeBtn);
  await game.celebrate();
  // Tab 0 carries both `Friend` and `FriendApply`, so its mark goes out only when neither dot is
  // lit.
  expect([isLit('Friend'), friends.FriendNotice.visible, isMarked(0)]).toEqual([false, false, false]);
  const friend = game.row<FriendsItem>(friends.content_list, 0);
  // The cooperation has just under or exactly 15 minutes left, so the clock may begin with 00:14
  // or 00:15. Skipping 16 minutes then surely passes its end, and the friend can be invited again.
  expect([friend.Time.text, friends.InviteBtn.gray]).toEqual([expect.stringMatching(/^00:1[45]:/), true]);
  await game.skip({ minutes: 16 });
  expect([friend.Time.visible, friends.InviteBtn.gray]).toEqual([false, false]);
  await game.tap(friends.InviteBtn);
  expect(game.read(friends)).toContain(text(740657));
});

test('cooperation lifts a shop that has a friend’s shop nearby', async () => {
  const game = await play({
    like: 'tycoon',
    given(player) {
      // Looks around every shop of the player for a shop that belongs to somebody else. If there
      // is none, taking `owner` from the missing result throws, so the test stops in its
      // preparation.
      const neighbours = company(player).shops.flatMap((shop) =>
        housesAround(groundOf(player, shop.map_type), shop, 2),
      );
      const { owner } = neighbours.find((one) => one.owner !== player && isShop(one.building.building_type))!;
      befriend(player, owner);
      // The owner is the one who invites, so that the player finds an invitation which `AgreeBtn`
      // can accept.
      invite(owner, player);
    },
  });
  // Taken when the invitation is already there but not accepted, so the difference comes from the
  // cooperation and not from the friendship.
  const before = incomeOf(game.player);
  await openTab(game, 0);
  await game.tap(game.view(lumo.FriendsListView).AgreeBtn);
  expect(incomeOf(game.player)).toBeGreaterThan(before);
});

test('a friend is marked as a rival and robbed; the cash shows after the replay', async () => {
  const game = await play({
    like: 'tycoon',
    given(player, world) {
      // Without other ties the befriended rival is the only friend, and row 0 below is certain to
      // be the victim.
      circle(player).ties = [];
      befriend(player, world.rivals[1]);
    },
  });
  const victim = game.world.rivals[1];
  await openTab(game, 0);
  await game.tap(game.row<FriendsItem>(game.view(lumo.FriendsListView).content_list, 0).Name);
  await game.tap(text(740624));
  await game.wait(100);
  expect(isMarked(2)).toBe(true);
  await game.tap(text(740712));
  // Going to the rivals' tab puts out the dot that marking the friend has lit.
  expect([isLit('Rival'), isMarked(2)]).toEqual([false, false]);

  // Both are read before the tap, since the robbery changes the player's cash and may change what
  // the victim has to lose.
  const [cash, loot] = [game.player.role.cash, lootFrom(victim)];
  await game.tap(rivalRow(game, victim.role.rid).RobBtn);
  // The shown cash is held back while the replay runs. A loot above 0 makes sure that the later
  // sum differs from the old cash and really proves something.
  expect([lumo.PushNotify.IsStopPlayCoin, loot > 0]).toEqual([true, true]);
  await leaveReplay(game);
  expect([lumo.PushNotify.IsStopPlayCoin, Number(lumo.RoleData.Cash)]).toEqual([false, cash + loot]);
  expect(game.read(rivalRow(game, victim.role.rid))).toContain(text(740716));
});

test('a robbery that is answered late comes over no other window, and its cash shows at once', async () => {
  // Filled inside `given`, because the world and its rivals exist only once `play` has begun.
  let rid = 0;
  const game = await play({
    like: 'tycoon',
    given(player, world) {
      rid = world.rivals[1].role.rid;
      marked(player).rids = [rid];
    },
  });
  await openTab(game, 2);
  // The answer is held back until the chat is open. When it comes, the replay must not cover the
  // chat, and the cash must not be held back for a replay that nobody will leave.
  game.hold('GReqFriendRivalRob');
  await game.tap(rivalRow(game, rid).RobBtn);
  await game.open(lumo.ChatCommand.CHAT);
  await game.release('GReqFriendRivalRob');
  expect([game.shows(lumo.AthleticeVsView), lumo.PushNotify.IsStopPlayCoin]).toEqual([false, false]);
  expect(Number(lumo.RoleData.Cash)).toBe(game.player.role.cash);
});

test('a lost robbery takes nothing and still uses up the try', async () => {
  let rid = 0;
  const game = await play({
    given(player, world) {
      // The rival with the highest company level is picked so that the new player loses.
      // `toSorted` sorts a copy and leaves the order of `world.rivals` alone.
      rid = world.rivals.toSorted((a, b) => b.role.company_level - a.role.company_level)[0].role.rid;
      marked(player).rids = [rid];
    },
  });
  const { cash } = game.player.role;
  await openTab(game, 2);
  await game.tap(rivalRow(game, rid).RobBtn);
  await leaveReplay(game);
  await game.tap(lumo.UpManager.getBackBtn()!);
  // The cash is unchanged, one try is counted, and the row no longer offers a robbery of this
  // rival.
  expect([game.player.role.cash, lumo.SocialData.RobTims, rivalRow(game, rid).RobBtn.visible]).toEqual([
    cash,
    1,
    false,
  ]);
  expect(lumo.PushNotify.IsStopPlayCoin).toBe(false);
});

test('an exhausted or poor rival, and a day without tries, send nothing', async () => {
  const game = await play({ like: 'tycoon' });
  // Relies on the order of the marked rivals in the tycoon game: the first is skipped, the second
  // is exhausted, the third is poor.
  const [, exhausted, poor] = marked(game.player).rids;
  await openTab(game, 2);
  expect(game.read(rivalRow(game, exhausted))).toContain(text(740717));
  await game.tap(rivalRow(game, poor).RobBtn);
  expect(game.toasts.at(-1)).toBe(text(740736));

  // The four raids go straight into the world's record, so the client learns of them only through
  // the scan that is asked for next.
  raids(game.player).made.push(1, 2, 3, 4);
  lumo.SocialFriendsModule.GreqFriendRivalScan();
  await game.wait(200);
  await game.tap(rivalRow(game, poor).RobBtn);
  // The same poor rival gives another message than before: the lack of tries is reported ahead of
  // his poverty.
  expect(game.toasts.at(-1)).toBe(text(740737));
  expect(game.requests).not.toContain('GReqFriendRivalRob');
});

test('applications come first while their dot is lit; one is accepted and the rest declined', async () => {
  const game = await play({ like: 'tycoon' });
  const count = lumo.SocialData.FriendsNum;
  await openTab(game, 0);
  await game.tap(game.view(lumo.FriendsListView).ApplyBtn);
  const view = game.view(lumo.ApplyFriendsListView);
  // Showing the applications loads them and puts their dot out, so three applicants are listed and
  // no mark is left.
  expect([isLit('FriendApply'), isMarked(1), view.box.items.length]).toEqual([false, false, 3]);
  const agree = () => game.tap(game.row<SearchFriendsItem>(view.content_list, 0).AgreeBtn);
  await agree();
  expect([lumo.SocialData.FriendsNum, view.box.items.length]).toEqual([count + 1, 2]);

  // Raises only the client's number to the limit. The next acceptance then ends in a message and
  // the list keeps its 2 applicants.
  lumo.SocialData.FriendsNum = lumo.SocialData.limitOf('Friend');
  await agree();
  expect([game.toasts.at(-1), view.box.items.length]).toEqual([text(740702), 2]);
  await game.tap(view.DeleteAllApply);
  expect([view.box.items, view.DeleteAllApply.gray, circle(game.player).askedBy]).toEqual([[], true, []]);

  // An application that comes while the list is open is loaded at once, and loading puts the dot
  // out again, so the player sees a new row and no mark.
  apply(game.world.rivals[9], game.player);
  await game.wait(300);
  expect([view.box.items.length, isLit('FriendApply'), isMarked(1)]).toEqual([1, false, false]);
});

test('whoever is accepted without an answer is a friend all the same', async () => {
  const game = await play({ like: 'tycoon' });
  const count = lumo.SocialData.FriendsNum;
  await game.open(lumo.SocialFriendsCommand.APPLY, 1);
  const view = game.view(lumo.ApplyFriendsListView);
  // The request still reaches the world and only its answer is dropped. The client has to catch up
  // by itself: the list goes from 3 to 2 and the count of friends rises by one.
  game.loseAnswer('GReqFriendOperation');
  await game.tap(game.row<SearchFriendsItem>(view.content_list, 0).AgreeBtn);
  await game.skip({ seconds: 11 });
  await game.until(() => view.box.items.length === 2);
  expect(lumo.SocialData.FriendsNum).toBe(count + 1);
});

test('the search checks names, and whom it may ask', async () => {
  const game = await play();
  await game.open(lumo.SocialFriendsCommand.APPLY, 0);
  const { box } = game.view(lumo.SearchFriendsListView);
  // Noted before the tap, because whoever has been asked leaves the recommendations.
  const recommended = box.items[0].rid;
  await game.tap(game.row<SearchFriendsItem>(box.list, 0).ApplyBtn);
  expect(box.items.map(({ rid }) => rid)).not.toContain(recommended);

  // These names are turned down by the client itself, each with its own message, and no search
  // request may go out for them.
  for (const [name, fault] of [
    ['', 740690],
    ['a_b', 111937],
  ] as const) {
    await search(game, name);
    expect(game.toasts.at(-1)).toBe(text(fault));
  }
  expect(game.requests).not.toContain('GReqFriendSearch');
  // These names are found, but tapping `ApplyBtn` is refused: the first is the player himself, the
  // second a company below the level needed for friends.
  for (const [name, fault] of [
    [lumo.RoleData.Nick, 740740],
    ['海蓝', 740738],
  ] as const) {
    await search(game, name);
    await game.tap(game.row<SearchFriendsItem>(box.list, 0).ApplyBtn);
    expect(game.toasts.at(-1)).toBe(text(fault));
  }
});

test('the menu ends a friendship and blocks; the next account knows nothing of it', async () => {
  const game = await play({ like: 'tycoon' });
  const { SocialData, UIMenuManager } = lumo;
  expect(SocialData.BlackList).toEqual(circle(game.player).blacklist);
  await openTab(game, 0);
  const { content_list, friends_num } = game.view(lumo.FriendsListView);
  const tapFirst = () => game.tap(game.row<FriendsItem>(content_list, 0).roleHead);
  const { rid } = SocialData.FriendsList[0];
  // Two ways to put the menu away: a second tap on the row, which `toggleMenu` turns into hiding,
  // and a tap on a point to the side of the friends' count.
  for (const putAway of [tapFirst, () => game.tap(friends_num.localToGlobal(600, 0))]) {
    await tapFirst();
    await putAway();
    expect(UIMenuManager.Instance.isShow()).toBe(false);
  }
  await tapFirst();
  await game.tap(text(740761));
  await tapFirst();
  await game.tap(text(740640));
  await game.confirm();
  // The id is passed as a string here and as a number further down; `isBlack` has to recognise
  // both.
  expect([SocialData.isBlack(String(rid)), SocialData.checkIsFriend(rid)]).toEqual([true, false]);
  // Counted before the blocked friend whispers, so that an equal count afterwards shows that no
  // letter was delivered.
  const letters = inbox(game.player).mails.length;
  whisper(game.world.playerOf(rid)!, game.player, 'hello');
  expect(inbox(game.player).mails).toHaveLength(letters);

  await game.tap(text(740750));
  const { box } = game.view(lumo.ShildListView);
  // Row 2 is the last of three and holds the person just blocked, which `isBlack(rid)` confirms
  // once the row's button is tapped.
  await game.tap(game.row<ShildListItem>(box.list, 2).RemoveBtn);
  expect([SocialData.isBlack(rid), box.items.length]).toEqual([false, 2]);
  // The lists live in `SocialData`, outside the windows, so they must be emptied when the account
  // changes.
  await game.changeAccount('complete');
  expect([SocialData.BlackList, SocialData.FriendsList, SocialData.RivalList]).toEqual([[], [], []]);
});

test('who is blocked neither asks, invites nor seeks an investor', async () => {
  const game = await play({
    given(player, { rivals }) {
      befriend(player, rivals[1]);
      apply(rivals[2], player);
    },
  });
  // Rivals 1 and 2, that is the friend and the applicant prepared above; `blocked[1]` is therefore
  // the applicant.
  const blocked = game.world.rivals.slice(1, 3).map(({ role }) => role.rid);
  for (const rid of blocked) lumo.SocialFriendsModule.GReqAddBlackFriend(rid);
  await game.wait(300);
  game.world.isLively = true;
  // Fifteen turns of 21 seconds make 315 seconds, which gives the lively world many chances to ask
  // or invite.
  for (let turn = 0; turn < 15; turn++) await game.skip({ seconds: 21 });
  const { askedBy, ties } = circle(game.player);
  expect(askedBy).not.toContain(blocked[1]);
  // The friendship outlasts the block as the single tie, and its `inviter` of 0 shows that the
  // blocked friend has not invited.
  expect(ties).toMatchObject([{ inviter: 0 }]);
  expect(lumo.OnlineMessageModule.MessageList.map(({ push_id }) => push_id)).not.toContain(12);
});

test('the switch for news of friends is kept', async () => {
  const game = await play();
  lumo.SettingData.setFriendPushState(false);
  await game.wait(200);
  await game.reload();
  // The two sides express the switch in opposite ways: `to_follow` is 1 when `FriendPushState` is
  // false.
  expect([circle(game.player).to_follow, lumo.SettingData.FriendPushState]).toEqual([1, false]);
});

test('a present leaves the bag, and the page shows all families again', async () => {
  const game = await play({ like: 'tycoon', manners: 'late' });
  await game.open(lumo.SocialFriendsCommand.FRIEND_PRESENT, lumo.SocialData.FriendsList[0]);
  const view = game.view(lumo.FriendPresent);
  await game.tap(view.AllowBtn);
  // Nothing is chosen yet, so the button only asks the player to choose first.
  expect(game.toasts.at(-1)).toBe(text(740749));
  await game.tap(view.SelectTag);
  await game.tap(view.SelectTag.getElementAt(view.SelectTag.datas.findIndex(({ value }) => value === 600))!);
  // Dividing by 100 gives the number of the family, so an item 301 would yield 3 and must not show
  // under family 600.
  expect(view.box.items.map(({ item_id }) => Math.floor(item_id / 100))).not.toContain(3);
  const { item_id, number } = view.box.items[0];
  await game.tap(game.row(view.m_pListview, 0));
  // Something else enters the bag between choosing and giving. The list is refilled, but the
  // choice has to survive, or the next tap would give nothing.
  game.world.act(() => give(game.player, { item: [{ id: 9501, num: 1 }] }, MoneyEvent.UseItem));
  await game.wait();
  await game.tap(view.AllowBtn);
  await game.until(() => game.toasts.includes(text('friends.given')));
  expect(view.selectType).toBe(-1);
  // The position is searched again by id, because the list now shows more families than when the
  // item was chosen.
  const row = () => view.box.items.findIndex((one) => one.item_id === item_id);
  // Waits, since the bag may change only after the answer. The chosen stack must have held at
  // least two, or its row would be gone instead of showing one less.
  await game.until(() => game.row<FriendPresentItem>(view.m_pListview, row()).LevelLabel.text === String(number - 1));
});
