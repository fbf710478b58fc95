/*
 * Plays through the clan hub as the holder of each post and compares what the screens offer with
 * fixed lists. The table test walks the hub's first tab, then opens the menus of the member list
 * on the second. The later tests change the world or push a clan message, and then wait for the
 * open screens to follow. The tests take their game from playAs, which also seats other players in
 * the lower posts, so that there are rows of those posts to tap.
 */
import { expect, test } from 'vitest';
import { membersOf } from '../../practice/clan/clans.ts';
import { appoint, expel, seatAs } from '../../practice/clan/posts.ts';
import { play, type Playing } from '../../tests/support/play.ts';
import { ClanPosition, PostChange } from '../core/shared/clanTypes.ts';
import { text } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import { hideMenu } from '../ui/menu/rowMenu.ts';
import type { MenuButton } from '../ui/menu/UIMenu.ts';
import { UIMenuType } from '../ui/menu/UIMenuType.ts';
import type { ClanManagerSkill } from './hub/ClanManagerSkill.ts';

const { President, VicePresident, Director, Member } = ClanPosition;
/**
 * The order matters: the menus expected in the table below are listed post by post in this
 * sequence, with the player's own row last.
 */
const POSTS = [President, VicePresident, Director, Member];
/** What any menu about another player has. */
const EVERYDAY = /OtherRoleInfo|SendEmail|Consortium|Vist|Friend|Rival|Shield/;

const back = (game: Playing) => game.tap(lumo.UpManager.getBackBtn()!);

/** The tycoon leads a consortium too, which makes his menus the longest. Each lower post has another holder. */
const playAs = (post: ClanPosition) =>
  play({
    like: post === President ? 'tycoon' : 'complete',
    given(player, world) {
      // The player is seated first, as the inner call, so the members listed are those of the clan
      // he now belongs to.
      const others = membersOf(world, seatAs(player, post)).filter((one) => one !== player);
      // Counts from the end of the list: n = 0 gives at(-3), n = 1 gives at(-2) and n = 2 gives
      // at(-1). The last three others thus become vice president, director and member, so the clan
      // needs at least three members besides the player.
      [VicePresident, Director, Member].forEach((wanted, n) => appoint(others.at(n - 3)!, wanted));
    },
  });

/** Taps his way through the hub's first tab, and names each screen that opens and each thing he may edit. */
async function walkHub(game: Playing): Promise<string[]> {
  const hub = game.view(lumo.ClanInfoSubView);
  // The panel on top while the hub is showing. After a tap it is compared with the current panel
  // to tell whether anything opened.
  const popup = lumo.UpManager.CurrentPanel;
  const offered: string[] = [];
  const icons = hub.grpIcons.children.filter(({ visible }) => visible);
  for (const control of [hub.imgEmblem, hub.grpCash, hub.grpNotice, hub.btnRules, ...icons]) {
    await game.tap(control);
    const opened = lumo.UpManager.CurrentPanel!;
    // A control that opens no screen leaves the hub's panel on top. For a director or a member
    // this is the case with the notice, which answers with a toast instead.
    if (opened === popup) continue;
    const isTabbed = opened instanceof lumo.PopTabView;
    // A tabbed window is named after the page inside it, since its own class would be the same for
    // different pages.
    const page = isTabbed ? lumo.UpManager.getTabContentView()! : opened;
    offered.push(page.constructor.name);
    if (page instanceof lumo.ClanRulesPanel && page.btnEdit.visible) offered.push('edit rules');
    if (page instanceof lumo.ClanListPanel && page.btnCreate.visible) offered.push('found a clan');
    // The hub must be on top again before the next tap, otherwise the comparison with popup would
    // count the old screen once more. Screens with a visible back button are left by it, the rest
    // are closed.
    await (lumo.UpManager.getBackBtn()?.visible ? back(game) : game.close());
  }
  return hub.inputQQ.visible ? [...offered, 'edit group'] : offered;
}

/** The clan's own entries in the menu of a row. All of the menu must be within reach. */
async function menuOf(game: Playing, isWanted: (rid: number, post: number) => boolean): Promise<string> {
  const { members } = game.view(lumo.ClanRolesSubView);
  const index = members.items.findIndex(({ rid, position }) => isWanted(rid, position));
  // Nobody fits, as when the president looks for another president. The result is then the same
  // empty string as for a menu with nothing but everyday entries.
  if (index < 0) return '';
  await game.tap(game.row(members.list, index));
  await game.wait(320);
  const menu = lumo.UIMenuManager.Instance.menuItem;
  // A menu that is not visible counts as having no buttons, so entries left in it from an earlier
  // row are not read.
  const buttons = (menu.visible ? menu.m_pGroup.children : []) as MenuButton[];
  // Whatever obstacle reports for a button ends up in this list, so a single covered button fails
  // the test.
  expect(buttons.map((button) => game.obstacle(button)).filter(Boolean)).toEqual([]);
  const names = buttons.map(({ itemType }) => UIMenuType[itemType]);
  // The menu is one shared instance. It is closed here so that the next row is tapped with no menu
  // open, and the names are taken before that.
  hideMenu();
  return names.filter((name) => !EVERYDAY.test(name)).join(' ');
}

const FOR_ALL = [
  'ClanCashLogView',
  'ClanRulesPanel',
  'HeadUpgradeView',
  'ClanAreaView',
  'ClanGoldDonationView',
  'ClanSilverExchangeView',
  'ClanWarehouseItemListView',
  'ClanListPanel',
];
const FOR_LEADERS = [
  'ClanNoticePanel',
  'edit rules',
  'edit group',
  'ClanUpgradeView',
  'ClanInvestedList',
  'ClanMailView',
  'ClanMemberVerifyView',
];
const OVER_MEMBERS = 'AllotCar InvestMember AppointVicePresident Expel';

// The menus stand for the rows of a president, a vice president, a director, a member and the
// player himself. For the president the first is empty, as there is no second one, and the last is
// his own row. For the lower posts the first is the president's row, where they find
// CheckImpeachment.
test.each([
  {
    post: President,
    offered: [...FOR_LEADERS, 'ClanHeadView'],
    recruit: 'works',
    menus: ['', 'AllotCar InvestMember TransferPresident Dismiss Expel', OVER_MEMBERS, OVER_MEMBERS, 'AllotCar'],
  },
  { post: VicePresident, offered: FOR_LEADERS, recruit: 'says why', menus: ['CheckImpeachment', '', '', '', ''] },
  { post: Director, offered: ['ClanMemberVerifyView'], recruit: 'off', menus: ['CheckImpeachment', '', '', '', ''] },
  { post: Member, offered: [], recruit: 'off', menus: ['CheckImpeachment', '', '', '', ''] },
])('what post $post is offered, screen by screen', async ({ post, offered, recruit, menus }) => {
  const game = await playAs(post);
  await game.open(lumo.ClanCommand.ClanInfoSubView);
  // Both sides are sorted, so the order in which the hub shows its icons does not matter, but a
  // screen that is missing, extra or met twice does. The president should come to 8 + 7 + 1 = 16
  // entries, a plain member to 8.
  expect((await walkHub(game)).sort()).toEqual([...FOR_ALL, ...offered].sort());
  // Only the notice turns anybody away; nothing that is offered meets a refusal of the server.
  expect(game.toasts).toHaveLength(post <= VicePresident ? 0 : 1);

  await game.resize(1000);
  await game.tap(lumo.UpManager.getTabViewWithIndex(1)!);
  const { btnPower, btnRecruit } = game.view(lumo.ClanRolesSubView);
  expect(btnPower.visible).toBe(post === President);
  // Disabled is asked first, so a button that is both disabled and gray counts as off. Gray alone
  // means that it can still be tapped and gives its reason.
  expect(btnRecruit.disabled ? 'off' : btnRecruit.gray ? 'says why' : 'works').toBe(recruit);
  const own = game.player.role.rid;
  const shown: string[] = [];
  // The rows are visited one after another, because each visit opens and closes the same shared
  // menu.
  for (const wanted of POSTS) shown.push(await menuOf(game, (rid, theirs) => rid !== own && theirs === wanted));
  expect([...shown, await menuOf(game, (rid) => rid === own)]).toEqual(menus);
});

test('the hub closes on an expelled member, also when he has just come back to it', async () => {
  const game = await playAs(Member);
  await game.open(lumo.ClanCommand.ClanInfoSubView);
  await game.tap(game.view(lumo.ClanInfoSubView).btnRules);
  await back(game);
  game.world.act(() => expel(game.player));
  // The clan id has to be gone before the message is pushed. The news then reaches a player who is
  // already outside, and still the hub must be closed and exactly one toast shown.
  await game.until(() => !lumo.ClanInfo.ClanId);
  await game.push('GResClanSendMessage', { rid: game.player.role.rid, state: PostChange.Expel });
  await game.wait(500);
  expect([lumo.UpManager.havePanel, game.toasts]).toEqual([false, [text(710002)]]);
});

test('the hub has one member fewer when somebody is expelled', async () => {
  const game = await playAs(Member);
  await game.open(lumo.ClanCommand.ClanInfoSubView);
  const { lblMembers } = game.view(lumo.ClanInfoSubView);
  const before = parseInt(lblMembers.text);
  const rid = lumo.ClanInfo.ClanRoles.list!.at(-1)!.rid;
  // Nobody is removed from the world here, so the message by itself has to bring the number down.
  await game.push('GResClanSendMessage', { rid, state: PostChange.Expel });
  expect(parseInt(lblMembers.text)).toBe(before - 1);
});

test('an application lights its dot in the open hub', async () => {
  const game = await playAs(President);
  await game.open(lumo.ClanCommand.ClanInfoSubView);
  const { grpIcons } = game.view(lumo.ClanInfoSubView);
  const { imgDot } = (grpIcons.children as ClanManagerSkill[]).find(({ type }) => type === 8)!;
  expect(imgDot.visible).toBe(false);
  await game.push('GResRedPointInfo', { red_point_type: lumo.RedPointType.ClanVerify });
  await game.until(() => imgDot.visible);
});

test('two quick changes of post both stay on the list, and a refused one goes', async () => {
  const game = await playAs(President);
  const { ClanInfo } = lumo;
  const others = [VicePresident, Director, Member].map((post) =>
    ClanInfo.ClanRoles.list!.findLast(({ position }) => position === post)!,
  );
  // Looks each player up by rid at every call, so that it sees the present record even after the
  // list has been replaced.
  const posts = () => others.map(({ rid }) => ClanInfo.GetClanUser(rid)?.position);
  const menu = new lumo.UIMenu();
  // While the answers are held back, both dismissals are confirmed and the member list is asked
  // for. The two must show as members before the server has answered, again after the list was
  // requested, and still after the answers are let through.
  game.hold('GReqClanMemberFunction');
  for (const { rid, nick } of others.slice(0, 2)) {
    menu.HandleDismiss(rid, nick ?? '');
    await game.confirm();
  }
  lumo.ClanMudule.SendClanUserList();
  await game.wait();
  expect(posts()).toEqual([Member, Member, Member]);
  await game.release('GReqClanMemberFunction');
  await game.wait(1000);
  expect(posts()).toEqual([Member, Member, Member]);

  // The third player is a member already. His refused appointment must leave him one, and must not
  // disturb the two earlier changes.
  game.refuse('GReqClanMemberFunction');
  menu.HandleAppointDirector(others[2].rid, others[2].nick ?? '');
  await game.confirm();
  await game.wait(1000);
  expect(posts()).toEqual([Member, Member, Member]);
});

test('the hub tells who presides now', async () => {
  const game = await playAs(VicePresident);
  await game.open(lumo.ClanCommand.ClanInfoSubView);
  const { lblPresident } = game.view(lumo.ClanInfoSubView);
  game.world.act(() => appoint(game.player, President));
  await game.push('GResClanSendMessage', { rid: game.player.role.rid, state: PostChange.President });
  await game.until(() => lblPresident.text.startsWith(lumo.RoleData.Nick));
});

test('a hub that could not be fetched does not open with the next news of the clan', async () => {
  const game = await playAs(Member);
  game.refuse('GReqClanInfo');
  lumo.ClanMudule.CheckJoinClan();
  await game.wait(100);
  game.world.act(() => appoint(game.player, Director));
  await game.push('GResClanSendMessage', { rid: game.player.role.rid, state: 6 });
  // Waiting for the new post proves that the news has been dealt with. Without it the last check
  // could pass merely because nothing had arrived yet.
  await game.until(() => lumo.ClanInfo.Position === Director);
  expect(lumo.UpManager.havePanel).toBe(false);
});

test('neither the hint on the bonus nor a long notice moves the buttons below', async () => {
  const game = await playAs(Member);
  await game.open(lumo.ClanCommand.ClanInfoSubView);
  const hub = game.view(lumo.ClanInfoSubView);
  // The height is taken before the notice grows to 20 times 18, or 360, characters and before the
  // hint opens. One comparison afterwards covers both.
  const { y } = hub.btnLeave.globalBounds;
  lumo.ClanInfo.InsideNotice = 'Donate every day. '.repeat(20);
  hub.onrefresh();
  await game.tap(hub.grpPostAddition);
  expect([hub.grpTip.visible, hub.btnLeave.globalBounds.y]).toEqual([true, y]);
});
