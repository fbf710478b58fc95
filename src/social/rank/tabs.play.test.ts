/*
 * Plays the tabs of the ranking window: the company, clan and shop tabs are reached by tapping
 * their titles, while the platform's tab is opened alone. The tests follow a tap through to what
 * it causes, such as a scroll position, a menu, a request sent or a panel opened. Some replace
 * rows or replies with their own, so that places, names and late answers are under their control.
 */
import { expect, test, vi } from 'vitest';
import { play } from '../../../tests/support/play.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { RankRowItem } from './RankRowItem.ts';

async function openTab(title: number) {
  const game = await play();
  await game.open(lumo.RankCommand.RANK_INFO);
  await game.tap(text(title));
  return game;
}

test('the company tab leads to the own row, and shows names as they are written', async () => {
  const game = await openTab(400701);
  const view = game.view(lumo.RankCompany);
  expect(view.role_rank_data?.rank).toBe(lumo.RoleData.CompanyLevelRank);
  // Rows, own place, expected position. Place 3 brings the row before it to the top, at 164; place
  // 38 stops at 5750, short of 36 × 164 = 5904.
  for (const [rows, place, position] of [
    [40, 3, 164],
    [40, 38, 5750],
    [40, 40, 'end'],
    [3, 2, 0],
  ] as const) {
    // The own id sits at the wanted place and the others count up from 9001, so 9001 is the first
    // row unless that is the own one.
    const rids = Array.from({ length: rows }, (_, n) => (n + 1 === place ? lumo.RoleData.RoleID! : 9001 + n));
    view.setContent({ list: rids.map((rid) => ({ rid, head: 1, clan_name: rid === 9001 ? '1234567' : '' })) });
    await game.wait(50);
    await game.tap(view.rank_label);
    expect(view.scroller.scrollY).toBe(position === 'end' ? view.scroller.maxScrollY : position);
  }
  // Read from the last case, where row 0 is 9001 and row 1 the player's own. A clan name made of
  // digits must stay as it is and not be formatted as a number; an empty one gives way to a set
  // text.
  const clans = [0, 1].map((index) => game.row<RankRowItem>(view.contentGroup, index).itemPostFix.text);
  expect(clans).toEqual(['1234567', text(720001)]);
});

test('whoever is in the company tab can be asked for friendship', async () => {
  const game = await openTab(400701);
  const view = game.view(lumo.RankCompany);
  // Neither the player himself nor a friend will do, as the test needs a row that still offers
  // friendship.
  const stranger = view.rank_list.findIndex(
    ({ rid }) => rid !== lumo.RoleData.RoleID && !lumo.SocialData.checkIsFriend(rid!),
  );
  await game.tap(game.row(view.contentGroup, stranger));
  await game.tap(text(lumo.UIMenuType.AddFriend));
  expect(game.requests).toContain('GReqFriendAdd');
});

test('the clan tab tells the place of the player’s clan; a tap on the frame puts the menu away', async () => {
  const game = await openTab(400702);
  const view = game.view(lumo.RankClan);
  expect(view.rank_richLab.text).toContain(text(340206));
  // Puts the player into the clan of the third row. The line is worked out when data is set, so
  // the same list is set again.
  lumo.ClanInfo.ClanId = view.rank_list[2].clan_id!;
  view.setData(view.rank_list);
  expect(view.rank_richLab.text).toBe(`${text(340205)}\n3`);
  await game.tap(game.row(view.contentGroup, 0));
  expect(lumo.UIMenuManager.Instance.isShow()).toBe(true);
  // A negative y lies above the view, on the frame around it.
  await game.tap(view.localToGlobal(view.width / 2, -120));
  expect(lumo.UIMenuManager.Instance.isShow()).toBe(false);
});

test('a rival’s shop opens from the shop tab, whose list is asked for once', async () => {
  const game = await openTab(400750);
  await game.close();
  await game.open(lumo.RankCommand.RANK_INFO);
  await game.tap(text(400750));
  // Two visits to the tab, one request: the second is served from the kept list.
  expect(game.requests.filter((name) => name === 'GReqTopShop')).toHaveLength(1);
  const view = game.view(lumo.RankShop);
  const rival = view.rank_list.findIndex(({ rid }) => rid > 10_000_000);
  await game.tap(game.row(view.contentGroup, rival));
  await game.tap(text(400754));
  expect(game.shows(lumo.SituationPanel)).toBe(true);
});

test('a rival’s shop that comes late does not take the place of the one that is open by then', async () => {
  const game = await openTab(400750);
  const view = game.view(lumo.RankShop);
  // Held before the tap, so that the answer is still out when the own shop opens.
  game.hold('GReqOtherShopInfo');
  await game.tap(
    game.row(
      view.contentGroup,
      view.rank_list.findIndex(({ rid }) => rid > 10_000_000),
    ),
  );
  await game.tap(text(400754));
  await game.close();
  const [own] = lumo.ShopData.shops;
  lumo.ShopData.OPEN_SITUATION_DATA = { ...own };
  await game.open(lumo.ShopCommand.SITUATION_VIEW, 0);
  await game.release('GReqOtherShopInfo');
  // After the late answer, both the building and the mark of a foreign shop must still be those of
  // the own one.
  expect([lumo.ShopData.building_id, lumo.ShopData.from_other]).toEqual([own.building_id, false]);
});

// Reply, rows expected, toasts expected. With error 0 the msg is a list of rows; with another
// error it is no list, so no row appears and one toast tells of the failure.
test.each([
  [{ error: 0, msg: [{ rid: '5', head: 1, head_url: '', name: 'Ann', level: 9, server: 'S2' }] }, 1, []],
  [{ error: 3, msg: 'no' }, 0, ['获取排行榜失败']],
])('the platform’s tab takes %j', async (reply, rows, toasts) => {
  const game = await play();
  // Answers at once with the given reply, calling back on the owner that the view passed.
  vi.spyOn(lumo.RoleData, 'getQQRankList').mockImplementation((callback, owner) => callback.call(owner, reply));
  lumo.UpManager.tabOneView('', '', 'QQRank');
  await game.wait(400);
  expect([game.view(lumo.QQRank).rank_list.length, game.toasts]).toEqual([rows, toasts]);
});
