/*
 * Plays clan membership from end to end against a practice world: joining, founding, posts and
 * rights, titles, impeachment, dues, rules and mail. A test sets up player and world through play,
 * acts by taps, typing or commands, and then compares what the client holds in lumo with what the
 * world holds for the same player. Requests can be held, lost or refused by name, and time can be
 * skipped, which is how late answers, lost answers and waiting periods are reached. Helpers at the
 * top seat the player, apply to a clan and open the member list.
 */
import { expect, test } from 'vitest';
import { clans, findClan, membersOf, ownClan, presidentOf } from '../../practice/clan/clans.ts';
import { membership } from '../../practice/clan/membership.ts';
import { expel, Occasion, seatAs, tellChanged } from '../../practice/clan/posts.ts';
import { company } from '../../practice/company.ts';
import { inbox, MoneyEvent, named, pay } from '../../practice/kit/index.ts';
import { addLand } from '../../practice/land/holdings.ts';
import { openShop } from '../../practice/shop/share.ts';
import { play } from '../../tests/support/play.ts';
import { ClanPosition, ClanRight } from '../core/shared/clanTypes.ts';
import { SecretaryType } from '../core/shared/SecretaryType.ts';
import { text } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import { ConfigProto } from '../net/ConfigProto.ts';
import { request } from '../net/request.ts';
import { hideMenu } from '../ui/menu/rowMenu.ts';
import type { ClanManagerSkill } from './hub/ClanManagerSkill.ts';
import type { ClanRoleListItem } from './members/ClanRoleListItem.ts';
import type { ClanRulesEditItem } from './office/ClanRulesItem.ts';

type Game = Awaited<ReturnType<typeof play>>;
const { President, VicePresident, Director, Member } = ClanPosition;
/**
 * Clans of the practice world, named by how they behave here: 9003 turns an applicant away, 9001
 * takes him at once, 9002 lets him wait, and 9004 has a president who can be impeached.
 */
const [OPEN, BY_APPROVAL, CLOSED, NEGLECTED] = [9001, 9002, 9003, 9004];

/**
 * The player is seated before the game starts, so the client meets the post at its first loading.
 * Without a clanId the choice of the clan is left to seatAs.
 */
const playAs = (post: ClanPosition, clanId?: number) => play({ given: (player) => seatAs(player, post, clanId) });

/**
 * Checks nothing itself, so that it serves accepted, refused and lost applications alike; the
 * caller looks at the outcome.
 */
async function applyTo(game: Game, clanId: number): Promise<void> {
  await game.open(lumo.ClanCommand.RoleClanInfoPanel, { clanId });
  await game.tap(game.view(lumo.RoleClanInfoPanel).btnApply);
}

/**
 * Opens the hub on its members' tab and returns a function that taps a row by its index. The row
 * is looked up at each tap, so the function stays usable after the list has been redrawn.
 */
async function openMembers(game: Game) {
  lumo.ClanMudule.INFO_TAG = 1;
  await game.open(lumo.ClanCommand.ClanInfoSubView);
  const { members } = game.view(lumo.ClanRolesSubView);
  return (index: number) => game.tap(game.row<ClanRoleListItem>(members.list, index));
}

test('a closed clan says no, an open one takes him, and who leaves must wait', async () => {
  const game = await play();
  await applyTo(game, CLOSED);
  expect(game.toasts).toContain(text(730054));
  await applyTo(game, OPEN);
  const hub = game.view(lumo.ClanInfoSubView);
  expect([lumo.RoleData.ClanId, lumo.ClanInfo.Position]).toEqual([OPEN, Member]);

  await game.tap(hub.btnLeave);
  await game.confirm();
  // The request log is checked rather than the membership: the leave was confirmed, yet the client
  // sent nothing. Six minutes later the same taps succeed.
  expect(game.requests).not.toContain('GReqClanExit');
  await game.skip({ minutes: 6 });
  await game.tap(hub.btnLeave);
  await game.confirm();
  // Client and world must agree that he has no clan, and the hub must have closed with the
  // membership.
  expect([lumo.RoleData.ClanId, membership(game.player).clan_id, lumo.UpManager.havePanel]).toEqual([0, 0, false]);
  await applyTo(game, BY_APPROVAL);
  // Having just left, he cannot apply either: the clan's own list of applicants stays empty until
  // another six minutes have passed.
  expect(ownClan(game.world.rivals[1]).applicants).toEqual([]);
  await game.skip({ minutes: 6 });
  await applyTo(game, BY_APPROVAL);
  // Approval takes time, unlike the open clan above, so the test skips ahead and then waits for
  // the client to learn its new clan.
  await game.skip({ minutes: 2 });
  await game.until(() => lumo.ClanInfo.ClanId === BY_APPROVAL);
});

test('a notice of many lines can be read to its end, and leaves the button below it on the screen', async () => {
  // Twenty line breaks make 21 lines, with the last word far below the first.
  const out_notice = `Join us!${'\n'.repeat(20)}Soon!`;
  const game = await play({ given: (_, world) => void Object.assign(findClan(world, OPEN)!, { out_notice }) });
  await game.open(lumo.ClanCommand.RoleClanInfoPanel, { clanId: OPEN });
  const { lblNotice, btnApply } = game.view(lumo.RoleClanInfoPanel);
  // A function, because the last line moves with the drag and has to be measured again.
  const end = () => lblNotice.lineBounds.at(-1)!.y;
  // Before the drag nothing covers the button, although the last line lies lower than it does.
  // Both are needed: with a short notice the test would prove nothing.
  expect([game.obstacle(btnApply), end() > btnApply.globalBounds.y]).toEqual([undefined, true]);
  // Takes hold of the fourth line and pulls it up by 900, far enough to bring the end of the text
  // above the button.
  await game.drag(lblNotice.lineBounds[3], { by: { y: -900 } });
  await game.wait(500);
  expect(end()).toBeLessThan(btnApply.globalBounds.y);
});

test('a search stops the paging, and an emptied field begins with the first page again', async () => {
  // The language is fixed because the words searched for below have to match clan names in it.
  const game = await play({ language: 'En' });
  await game.open(lumo.ClanCommand.ClanListPanel);
  const view = game.view(lumo.ClanListPanel);
  const ids = () => view.m_pClanList.map(({ item }) => item.clan_id);
  // Kept to be compared at the end, when the search is over and the list has been loaded again.
  const firstPage = ids().slice(0, 6);
  await game.type(view.input, 'union', { enter: true });
  await game.wait(200);
  expect(ids()).toEqual([9003, 9012]);
  // This search gets no answer at all, so the failure shows only after a long wait, here twelve
  // seconds.
  game.lose('GReqClanSearch');
  await game.type(view.input, 'group', { enter: true });
  await game.wait(12_000);
  const isOffered = (): boolean => game.read().includes(text('listFailed'));
  expect(isOffered()).toBe(true);
  await game.type(view.input, '');
  await game.wait();
  expect(isOffered()).toBe(false);
  // Drags until the client knows that it has reached the bottom; the limit of 20 ends the loop if
  // that never happens.
  for (let drags = 0; drags < 20 && !lumo.ClanMudule.IsClanListBottom; drags++) {
    await game.drag(view.clans, { by: { y: -250 } });
    await game.wait(200);
  }
  // The first six are the same as before the searches, and the total equals the world's list, so
  // no page was left out or added twice.
  expect([ids().slice(0, 6), ids().length]).toEqual([firstPage, clans(game.world).list.length]);
});

test('a search that is refused leaves the list as it was, which goes on with its next page', async () => {
  const game = await play({ language: 'En' });
  await game.open(lumo.ClanCommand.ClanListPanel);
  const view = game.view(lumo.ClanListPanel);
  const { length } = view.m_pClanList;
  game.refuse('GReqClanSearch');
  await game.type(view.input, 'group', { enter: true });
  await game.wait(200);
  // A refusal is an answer, unlike the lost search in the test above: the rows stay and no failure
  // is shown.
  expect([view.m_pClanList.length, game.read().includes(text('listFailed'))]).toEqual([length, false]);
  // Paging must still work after the refusal, so a few drags have to bring more rows than there
  // were.
  for (let drags = 0; drags < 10 && view.m_pClanList.length === length; drags++) {
    await game.drag(view.clans, { by: { y: -250 } });
    await game.wait(200);
  }
  expect(view.m_pClanList.length).toBeGreaterThan(length);
});

test('a list that is opened anew takes no page that was asked for the last one', async () => {
  const game = await play();
  await game.open(lumo.ClanCommand.ClanListPanel);
  const { clans: box } = game.view(lumo.ClanListPanel);
  const shown = box.items.length;
  // The next pages are asked for by the drags, but their answers are kept back until the list has
  // been closed and opened again.
  game.hold('GReqClanList');
  for (let drags = 0; drags < 3; drags++) await game.drag(box, { by: { y: -250 } });
  await game.close();
  await game.open(lumo.ClanCommand.ClanListPanel);
  // The old page now arrives at a list that did not ask for it.
  await game.release('GReqClanList');
  const ids = lumo.ClanInfo.ClanList.map(({ clan_id }) => clan_id);
  // Two faults would show here: an added page makes the first number larger than shown, and a clan
  // listed twice makes the second smaller than the first.
  expect([ids.length, new Set(ids).size]).toEqual([shown, shown]);
});

test('a refused application leaves the list as it is, and a refused founding its form', async () => {
  // Enough gold for the founding, so that only the refusal can stop it.
  const game = await play({ given: ({ role }) => Object.assign(role, { gold: 5000 }) });
  await game.resize(1000);
  lumo.ClanMudule.CheckJoinClan();
  await game.until(() => game.shows(lumo.ClanListPanel));
  const { clans: box, btnCreate } = game.view(lumo.ClanListPanel);
  await game.until(() => box.items.length > 0);
  await game.tap(game.row(box.list, 0));
  game.refuse('GReqClanJoin');
  await game.tap(game.view(lumo.RoleClanInfoPanel).btnApply);
  // The refused application must not have stopped the paging: the drags still lead to the bottom
  // and to the world's full number of clans.
  for (let drags = 0; drags < 6; drags++) await game.drag(box, { by: { y: -250 } });
  await game.until(() => lumo.ClanMudule.IsClanListBottom);
  expect(box.items).toHaveLength(clans(game.world).list.length);

  await game.tap(btnCreate);
  await game.type(game.view(lumo.CreateClanPanel).inputName, 'Lumos');
  game.refuse('GReqCreateClan');
  await game.tap(game.view(lumo.CreateClanPanel).btnCreate);
  // The founding may ask for a confirmation first. The request log tells whether it did: if
  // nothing has been sent yet, the dialog is still waiting.
  if (!game.requests.includes('GReqCreateClan')) await game.confirm();
  await game.wait(200);
  expect(game.shows(lumo.CreateClanPanel)).toBe(true);
});

test('who has joined or founded a clan although the answer was lost is taken there', async () => {
  const game = await play({ given: ({ role }) => Object.assign(role, { gold: 5000 }) });
  // The world carries out the request and only its answer is lost, so the client has to find out
  // by itself that he is a member. That takes longer than a normal answer, hence the limit of 15
  // seconds.
  game.loseAnswer('GReqClanJoin');
  await applyTo(game, OPEN);
  await game.until(() => game.shows(lumo.ClanInfoSubView), 15_000);

  await game.changeAccount('complete');
  // The gold given at the start belonged to the account before this one. World and client are both
  // set, since nothing here tells the client of the change.
  game.player.role.gold = lumo.RoleData.Gold = 5000;
  // Keeps the list's answer back, so the form is opened before it has come; the price on the form
  // must be right all the same.
  game.hold('GReqClanList');
  await game.open(lumo.ClanCommand.ClanListPanel);
  await game.tap(game.view(lumo.ClanListPanel).btnCreate);
  const form = game.view(lumo.CreateClanPanel);
  await game.release('GReqClanList');
  expect(form.btnCreate.price).toMatchObject({ amount: Number(lumo.Config.ClanSystem.Create_Gold.Value) });
  await game.type(form.inputName, 'Lumos');
  game.loseAnswer('GReqCreateClan');
  await game.tap(form.btnCreate);
  if (!game.requests.includes('GReqCreateClan')) await game.confirm();
  await game.until(() => game.shows(lumo.ClanInfoSubView), 15_000);
  // Reaching the hub is not enough: the form has to be off the stage as well, or it would stay
  // behind the new window.
  await game.until(() => !form.stage);
});

test('who was expelled unheard leaves the clan as soon as the server says that he has none', async () => {
  const game = await playAs(Member);
  await game.open(lumo.ClanCommand.ClanInfoSubView);
  // The membership is removed in the world without telling the client, which still shows the hub.
  // Only its next request for the clan's data brings the news.
  game.world.act(() => Object.assign(membership(game.player), { clan_id: 0 }));
  lumo.ClanMudule.SendClanInfo();
  await game.until(() => !lumo.UpManager.havePanel);
});

test('the founding form keeps a typed name, and closes with its clan, whatever lies over it', async () => {
  const game = await play({ given: ({ role }) => Object.assign(role, { gold: 5000 }) });
  // The answer to this request comes only after the player has typed, and must not replace his
  // text.
  game.hold('GReqClanName');
  await game.open(lumo.ClanCommand.CreateClanPanel);
  await game.type(game.view(lumo.CreateClanPanel).inputName, 'Lumos');
  await game.release('GReqClanName');
  expect(game.view(lumo.CreateClanPanel).inputName.text).toBe('Lumos');
  game.hold('GReqCreateClan');
  await game.tap(game.view(lumo.CreateClanPanel).btnCreate);
  if (!game.requests.includes('GReqCreateClan')) await game.confirm();
  // Another window is laid over the form while the founding is under way, so the form has to close
  // although it is not on top.
  await game.open(lumo.SettingCommand.EXCHANGE_CODE);
  await game.release('GReqCreateClan');
  await game.celebrate();
  expect([lumo.ClanInfo.ClanId > 0, game.shows(lumo.CreateClanPanel)]).toEqual([true, false]);
});

test('a founding of which the server tells last is celebrated all the same', async () => {
  const game = await playAs(President);
  // The player is president already when this message arrives, so the effect must not depend on
  // the message coming first.
  await game.push('GResEIClanCreate', { expected_income_info: { expected_income: 5 } });
  await game.until(() => game.shows(lumo.EffectCreateClan));
});

test('he founds a clan, takes applicants, appoints one and raises the level', async () => {
  // With binding_gold at 0 the price can come only from the 500 gold, which makes the sum below
  // exact.
  const game = await play({ given: ({ role }) => Object.assign(role, { gold: 500, binding_gold: 0 }) });
  await game.open(lumo.ClanCommand.ClanListPanel);
  await game.tap(game.view(lumo.ClanListPanel).btnCreate);
  const form = game.view(lumo.CreateClanPanel);
  // A name with a space is turned down with a message, and the form stays open for the next
  // attempt.
  await game.type(form.inputName, 'a b');
  await game.tap(form.btnCreate);
  expect(game.toasts).toContain(text(111937));
  await game.type(form.inputName, 'Lumos');
  await game.type(form.inputQQ, '12x3');
  await game.tap(form.btnCreate);
  if (!game.requests.includes('GReqCreateClan')) await game.confirm();
  expect(String(await game.celebrate())).toContain(text(8010801));
  // The founding costs 200, so 500 gold become 300, and the letter typed into the number is
  // dropped: 12x3 is kept as 123.
  expect([lumo.RoleData.Gold, lumo.ClanInfo.QQNumber, lumo.ClanInfo.Position]).toEqual([300, 123, President]);

  const applicants = game.world.rivals.slice(20, 22);
  // Two rivals are put on the waiting list, and the clan gets the cash that raising its level
  // needs later on.
  Object.assign(ownClan(game.player), { applicants: applicants.map(({ role }) => role.rid), cash: 2_500_000 });
  await game.open(lumo.ClanCommand.ClanMemberVerifyView);
  await game.tap(game.view(lumo.ClanMemberVerifyView).btnAccept);
  // The founder and two applicants make three members, and the waiting list is empty after one
  // tap.
  expect([lumo.ClanInfo.Count, lumo.ClanInfo.ClanRoles.JoinRoles]).toEqual([3, []]);
  await game.close();

  const tapRow = await openMembers(game);
  // What they have given today went to their last clan.
  expect(lumo.ClanInfo.ClanRoles.list?.map((one) => one.today_donate)).toEqual([0, 0, 0]);
  // Row 0 is the president, so row 1 is the first of the two newcomers. His appointment turns the
  // posts 1, 4, 4 into 1, 2, 4.
  await tapRow(1);
  await game.tap(text(302004));
  await game.confirm();
  expect(membersOf(game.world, ownClan(game.player)).map((one) => membership(one).position)).toEqual([1, 2, 4]);

  await game.open(lumo.ClanCommand.ClanUpgradeView);
  await game.tap(game.view(lumo.ClanUpgradeView).btnUpgrade);
  // The client's cash is compared with the world's instead of a fixed sum, so the test holds
  // whatever the level costs.
  expect([lumo.ClanInfo.ClanLevel, lumo.ClanInfo.CashStorage]).toEqual([2, ownClan(game.player).cash]);
});

// Each line gives a post, the icons in the order in which the hub shows them, and the deeds that
// the server lets pass. Icons and deeds differ on purpose: the vice president sees the same ten
// icons as the president but is refused rights, emblem and expel.
test.each([
  [President, [0, 1, 2, 3, 5, 4, 6, 7, 8, 9], ['upgrade', 'mail', 'verify', 'notice', 'rights', 'emblem', 'expel']],
  [VicePresident, [0, 1, 2, 3, 5, 4, 6, 7, 8, 9], ['upgrade', 'mail', 'verify', 'notice']],
  [Director, [1, 2, 3, 5, 4, 8, 9], ['verify']],
  [Member, [1, 2, 3, 5, 4, 9], []],
])('post %s sees its own icons, and the server refuses the rest', async (post, icons, allowed) => {
  const game = await playAs(post);
  await game.open(lumo.ClanCommand.ClanInfoSubView);
  const shown = game.view(lumo.ClanInfoSubView).grpIcons.children.filter(({ visible }) => visible);
  expect(shown.map((icon) => (icon as ClanManagerSkill).type)).toEqual(icons);

  const rid = game.world.rivals[33].role.rid;
  // So much cash that a refused upgrade can only be due to the post.
  ownClan(game.player).cash = 1e9;
  // These requests go straight to the server, past the client's own checks and hidden buttons.
  // Their order matters, because done is compared with the table as a list.
  const deeds = {
    upgrade: () => request(ConfigProto.GReqClanUpgrade),
    mail: () => request(ConfigProto.GReqClanEmail, { title: 'a', content: 'b' }),
    verify: () => request(ConfigProto.GReqClanVerifySetting, { verify_type: 1 }),
    notice: () => request(ConfigProto.GReqClanNoticeSetting, { inside_notice: 'a', out_notice: 'b' }),
    // 63 sets the six lowest bits, one for each right.
    rights: () => request(ConfigProto.GReqSetClanPermission, { director_permission: 63 }),
    emblem: () => request(ConfigProto.GReqChangeClanHead, { head_id: 1 }),
    expel: () => request(ConfigProto.GReqClanMemberFunction, { rid, state: 5 }),
  };
  const done: string[] = [];
  for (const [name, deed] of Object.entries(deeds)) {
    // The name is noted only when the request succeeds; a refused one leaves no trace, and the
    // loop goes on to the next deed.
    deed().for({}, () => done.push(name));
    await game.wait(100);
  }
  expect(done).toEqual(allowed);
});

test('a director with the right expels only plain members', async () => {
  // Sets the bit of this one right and clears the others, so nothing but the expulsion can come
  // from the mask.
  const game = await play({ given: (player) => (seatAs(player, Director).director_permission = 1 << ClanRight.Expel) });
  const tapRow = await openMembers(game);
  const offers: boolean[] = [];
  for (const [index, { rid }] of lumo.ClanInfo.ClanRoles.list!.slice(0, 4).entries()) {
    // His own row offers no expulsion in any case. Leaving it out makes three results of four
    // rows, so the test also fails if he is not among the first four.
    if (rid === game.player.role.rid) continue;
    await tapRow(index);
    offers.push(String(game.read(lumo.UIMenuManager.Instance.menuItem)).includes(text(302007)));
    // Closed before the next row is tapped, so that each reading comes from that row's own menu.
    hideMenu();
  }
  expect(offers).toEqual([false, false, true]);
});

test('a refused title costs nothing, a granted one is celebrated', async () => {
  const game = await play({ given: (player) => seatAs(player, Member) && (player.role.personal_cash = 60_000) });
  await game.open(lumo.ClanCommand.HeadUpgradeView);
  const { btnUpgrade } = game.view(lumo.HeadUpgradeView);
  // Holds for one request: the second tap below goes through without anything being reset.
  game.refuse('GReqClanUpgradeTitle');
  await game.tap(btnUpgrade);
  // After the refusal both level and cash are as before, so the client has not deducted anything
  // in advance.
  expect([lumo.ClanInfo.MemberLevel, lumo.RoleData.PersonalCash]).toEqual([1, 60_000]);
  await game.tap(btnUpgrade);
  expect(String(await game.celebrate())).toContain(text(300722));
  // The title costs 50,000, which turns 60,000 into 10,000. The level is read from the world, the
  // cash from the client.
  expect([membership(game.player).member_level, lumo.RoleData.PersonalCash]).toEqual([2, 10_000]);
});

test('a title whose answer got lost is shown, with what it has cost', async () => {
  const game = await play({ given: (player) => seatAs(player, Member) && (player.role.personal_cash = 60_000) });
  await game.open(lumo.ClanCommand.HeadUpgradeView);
  const { btnUpgrade, lblTitle } = game.view(lumo.HeadUpgradeView);
  game.loseAnswer('GReqClanUpgradeTitle');
  await game.tap(btnUpgrade);
  // Nothing is tapped again: within these eleven seconds the client must learn by itself that the
  // title was granted and paid for.
  await game.wait(11_000);
  expect([lblTitle.text, lumo.RoleData.PersonalCash]).toEqual([text(300722), 10_000]);
});

test("an officer's notice of applicants goes with his post, and the clan's button reminds who has none", async () => {
  const game = await playAs(VicePresident);
  // Reaches the button by the name of its part, which the panel's own type does not offer in this
  // form.
  type Bar = Record<'ClanBtn', InstanceType<typeof lumo.MainButton>>;
  const hasDot = () => (game.view(lumo.ToolBarPanel) as unknown as Bar).ClanBtn.redSpot.visible;
  await game.push('GResRedPointInfo', { red_point_type: lumo.RedPointType.ClanVerify, red_point_id: 1 });
  expect(hasDot()).toBe(true);
  // The post is taken away in the world and the client is told. The notice of applicants had lit
  // the dot, so it must go out although the notice itself was not withdrawn.
  game.world.act(() => {
    seatAs(game.player, Member);
    tellChanged([game.player]);
  });
  await game.until(() => !hasDot());
  // The dot comes back for another reason: he now has no clan at all.
  game.world.act(() => expel(game.player));
  await game.until(hasDot);
});

test("the company's page, which loads the role anew, knows the clan by its name", async () => {
  const game = await playAs(Member);
  const { ClanName } = lumo.ClanInfo;
  await game.open(lumo.CompanyCommand.COMPANY);
  // The first half guards the second: two empty names would be equal too.
  expect([ClanName !== '', lumo.ClanInfo.ClanName]).toEqual([true, ClanName]);
});

test('expelled in the district, he is home with no hub and no land there', async () => {
  const game = await play({
    given(player) {
      seatAs(player, Member);
      // A plot of his own in the district, map 50, so that the expulsion has something to take
      // away.
      addLand(player, company(player), { map_type: 50, x: 2, y: 2 });
    },
  });
  lumo.Utils.jumpArea(50, 2, 2, 0);
  // Waits for the end of the change as well as for the new map number, because MapType alone may
  // be set while the scene is still loading.
  await game.until(() => lumo.SceneData.MapType === 50 && !lumo.SceneData.IsChanging);
  await game.open(lumo.ClanCommand.ClanInfoSubView);
  await game.open(lumo.ClanCommand.ClanRulesPanel);
  await game.close();
  game.world.act(() => expel(game.player));
  // Any map from 1 to 49 counts as home; the hub, to which he had returned from the rules, has to
  // be gone as well.
  await game.until(() => lumo.SceneData.MapType > 0 && lumo.SceneData.MapType < 50 && !lumo.UpManager.havePanel);
  // The plot must vanish on both sides: from the client's count for map 50 and from the company's
  // holdings in the world.
  expect([lumo.ClanInfo.ClanId, lumo.SceneData.GetBlockCountWithMap(50)]).toEqual([0, 0]);
  expect(company(game.player).lands.filter(({ map_type }) => map_type === 50)).toEqual([]);
});

test('the bar counts no shop in a district that he has left, also when the server tells the income first', async () => {
  const game = await play({
    manners: 'early',
    given(player) {
      seatAs(player, Member);
      openShop(player, addLand(player, company(player), { map_type: 50, x: 9, y: 9 }), 0, 1);
    },
  });
  const { lblShopNum } = game.view(lumo.MenuPanel);
  // The shop in the district is part of this number, so leaving the clan has to lower it by
  // exactly one.
  const before = Number(lblShopNum.text);
  lumo.ClanMudule.QuitClan();
  await game.until(() => !lumo.ClanInfo.ClanId);
  expect(Number(lblShopNum.text)).toBe(before - 1);
});

test('he impeaches the absent president, votes once and wins', async () => {
  const game = await playAs(Member, NEGLECTED);
  const tapRow = await openMembers(game);
  // Row 0 is the president. The entry is offered although the player is a plain member, since
  // impeaching needs no right.
  await tapRow(0);
  await game.tap(text(306500));
  await game.tap(game.view(lumo.CheckImpeachmentView).btnImpeach);
  const vote = game.view(lumo.ImpeachmentView);
  await game.tap(vote.btnVote);
  // One vote is counted, and the button is disabled so that it cannot be given twice.
  expect([vote.btnVote.enabled, vote.lblFor.text]).toEqual([false, '1']);
  // The vote has run out after six minutes; the client must then hold the new post and have closed
  // the voting window.
  await game.skip({ minutes: 6 });
  await game.until(() => lumo.ClanInfo.Position === President && !game.shows(lumo.ImpeachmentView));
  expect(game.toasts).toContain(text(306010));
  expect(presidentOf(game.world, ownClan(game.player))).toBe(game.player);
});

test('a vote that ends beneath another window leaves the player there', async () => {
  const game = await playAs(Member, NEGLECTED);
  await game.open(lumo.ClanCommand.CheckImpeachmentView);
  await game.tap(game.view(lumo.CheckImpeachmentView).btnImpeach);
  await game.open(lumo.SettingCommand.EXCHANGE_CODE);
  // Remembered while the other window is on top, to be compared by identity after the vote has
  // ended beneath it.
  const { CurrentPanel } = lumo.UpManager;
  await game.skip({ minutes: 6 });
  await game.wait(500);
  // The vote is over and its window gone, though it was not the one in front.
  expect([lumo.ClanInfo.ImpeachmentState, game.shows(lumo.ImpeachmentView)]).toEqual([0, false]);
  expect(lumo.UpManager.CurrentPanel).toBe(CurrentPanel);
});

test('what is known of an earlier vote does not end the one that runs', async () => {
  const game = await playAs(Member, NEGLECTED);
  await game.open(lumo.ClanCommand.CheckImpeachmentView);
  await game.tap(game.view(lumo.CheckImpeachmentView).btnImpeach);
  const earlier = { ...lumo.ClanInfo.ImpeachmentData!, time: lumo.Utils.getServerTime() - 1000 };
  await game.close();
  // Put in place between closing and opening, so the window starts with the record of a vote whose
  // time lies before the running one.
  lumo.ClanInfo.ImpeachmentData = earlier;
  await game.open(lumo.ClanCommand.ImpeachmentView);
  await game.wait(500);
  expect(game.view(lumo.ImpeachmentView).btnVote.enabled).toBe(true);
});

test('who leaves that to others for long gets a rival for his president', async () => {
  const game = await playAs(Member, NEGLECTED);
  const absent = presidentOf(game.world, ownClan(game.player));
  // Lets the rivals act on their own; here one of them must start the impeachment, since the
  // player does nothing.
  game.world.isLively = true;
  for (const minutes of [1, 11]) await game.skip({ minutes });
  const { OnlineMessageModule, OnlineMessageType, OnlineMessageUtil } = lumo;
  const call = OnlineMessageModule.MessageList.find(({ push_id }) => push_id === OnlineMessageType.ClanImpeach)!;
  // Follows the call that the clan has received, as a player would by tapping it, and so arrives
  // at the vote without the member list.
  OnlineMessageUtil.MessageController(call, () => {});
  await game.until(() => game.shows(lumo.ImpeachmentView));
  await game.skip({ minutes: 6 });
  // Neither the old president nor the player may hold the post, which leaves another member; which
  // one is left open.
  expect([absent, game.player]).not.toContain(presidentOf(game.world, ownClan(game.player)));
});

test('a rival who presides thanks a large donation with a post', async () => {
  const game = await playAs(Member, OPEN);
  // The number is read before the donation, so it keeps the old level for the comparison at the
  // end.
  const { level } = ownClan(game.player);
  game.world.isLively = true;
  // Paid within the world and booked as a donation to the clan, which is what the presiding rival
  // reacts to once two minutes have passed.
  game.world.act(() => pay(game.player, { cash: 5_000_000 }, MoneyEvent.ClanDonation));
  await game.skip({ minutes: 2 });
  await game.until(() => lumo.ClanInfo.Position === VicePresident);
  expect(ownClan(game.player).level).toBe(level + 1);
});

test('who donates on every day that he plays stays in the clan; who forgets is reminded, then told why he had to go', async () => {
  const game = await play({ language: 'En', given: (_, world) => void (world.isLively = true) });
  /** He comes back at the same hour. */
  const stayAway = async (days: number) => {
    await game.visit();
    await game.skip({ days });
    await game.enter();
    await game.skip({ minutes: 3 });
  };
  const titles = () => inbox(game.player).mails.map(({ title }) => title);
  await applyTo(game, OPEN);
  expect(inbox(game.player).mails[0].content.detail).toContain(named('clanDues.asked'));
  await stayAway(1);
  // He donates on each day that he plays. Even the absence of three days does no harm, because no
  // day on which he played went without a donation.
  for (const days of [1, 1, 3, 1, 1]) {
    request(ConfigProto.GReqClanDonation, { number: 10 }, () => {});
    await game.wait(200);
    await stayAway(days);
    expect(membership(game.player).clan_id).toBe(OPEN);
  }
  expect(titles()).not.toContain(named('clanDues.reminderSubject'));
  // After the loop he has come back but not donated. One day later that brings the reminder, not
  // yet the end of his membership.
  await stayAway(1);
  expect(membership(game.player).clan_id).toBe(OPEN);
  expect(titles()).toContain(named('clanDues.reminderSubject'));
  // Again he leaves without a donation, and this time he returns to find himself without a clan
  // and a letter that gives the reason.
  await stayAway(3);
  expect([lumo.RoleData.ClanId, titles()]).toEqual([0, expect.arrayContaining([named('clanDues.missed')])]);
});

test('rules are saved only on the answer, and a refusal keeps the edits', async () => {
  const game = await playAs(VicePresident);
  await game.open(lumo.ClanCommand.ClanRulesPanel);
  const { btnEdit, rules } = game.view(lumo.ClanRulesPanel);
  const row = (index: number) => game.row<ClanRulesEditItem>(rules.list, index);
  await game.tap(btnEdit);
  await game.tap(row(1).btnDelete);
  await game.tap(row(2).btnAdd);
  await game.tap(row(2).input);
  // The new rule starts with a standard text, which the field clears as soon as it is tapped. Left
  // empty, the rule has the standard text again, as the saved list below shows.
  expect(row(2).input.text).toBe('');
  row(2).input.blur();
  await game.type(row(0).input, '<b>Be kind');
  row(0).input.blur();
  // Only the first attempt to save is refused. No message of success may appear, and the edits
  // must still be there for the second tap on the same button.
  game.refuse('GReqEditClanRules');
  await game.tap(btnEdit);
  expect(game.toasts).not.toContain(text(301106));
  await game.tap(btnEdit);
  // One rule was deleted and one added, so three remain. The tag is saved as it was typed, and the
  // line below finds it on the screen as plain characters.
  expect(ownClan(game.player).rules.map(({ rule }) => rule)).toEqual(['<b>Be kind', expect.any(String), text(301102)]);
  expect(String(game.read())).toContain('<b>Be kind');
});

test('a rule that is being written stays where it was begun when the wheel moves the list', async () => {
  const game = await playAs(VicePresident);
  await game.open(lumo.ClanCommand.ClanRulesPanel);
  const { btnEdit, rules } = game.view(lumo.ClanRulesPanel);
  await game.tap(btnEdit);
  // Adds rules until the list is longer than its window, for without a scroll range the wheel
  // could not move the first row away.
  while (!rules.scroller.maxScrollY)
    await game.tap(game.row<ClanRulesEditItem>(rules.list, rules.items.length - 1).btnAdd);
  rules.scroller.scrollY = 0;
  await game.wait(50);
  const { input } = game.row<ClanRulesEditItem>(rules.list, 0);
  const before = rules.items.map(({ rule }) => rule);
  await game.tap(input);
  input.text = 'Be kind';
  // Scrolls to the very end while the field is still being written in, so its row leaves the view
  // with the text not yet finished.
  rules.scroller.wheel(0, rules.scroller.maxScrollY);
  await game.wait(300);
  // The whole list is compared, so the test also fails if the text ends up in a different rule.
  expect(rules.items.map(({ rule }) => rule)).toEqual(['Be kind', ...before.slice(1)]);
});

test('an automatic letter comes from the president', async () => {
  const welcome = { type: Occasion.Joined, auto: 1, mail: 'Welcome' };
  // Replaces the clan's automatic letters by a single one that is sent when somebody joins, so the
  // letter found below can come only from it.
  const game = await play({ given: (_, world) => void (findClan(world, OPEN)!.autoMails = [welcome]) });
  await applyTo(game, OPEN);
  const letter = inbox(game.player).mails.find(({ type }) => type === SecretaryType.MClanMail);
  expect(letter?.sender_nick).toBe(presidentOf(game.world, ownClan(game.player))!.role.nick);
});

test('a mail reaches the members, and an automatic one is kept with its switch', async () => {
  const game = await playAs(President);
  await game.open(lumo.ClanCommand.ClanMailView, 1);
  const auto = game.view(lumo.ClanAutoMailView);
  const { box } = auto.grpMails.children[0] as InstanceType<typeof lumo.ClanAutoMailItem>;
  // Outside editing a tap on the box has no effect. Only between the two taps on btnEdit does it
  // count, and the second of these saves it.
  await game.tap(box);
  expect(box.isSelect()).toBe(false);
  await game.tap(auto.btnEdit);
  await game.tap(box);
  await game.tap(auto.btnEdit);
  expect(ownClan(game.player).autoMails.map((mail) => mail.auto)).toEqual([1, 0, 0, 0]);

  // The second argument chooses the side of the mail window: 1 opened the automatic letters, 0
  // opens the one to be written now.
  await game.open(lumo.ClanCommand.ClanMailView, 0);
  // Only the title is typed; the letter's content is then expected to hold text 303212.
  await game.type(game.view(lumo.ClanMailView).inputTitle, 'Tonight');
  await game.tap(game.view(lumo.ClanMailView).btnSend);
  expect(inbox(game.player).mails[0].content.detail).toContain(text(303212));
});
