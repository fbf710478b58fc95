/*
 * Plays the department screens of the company through a harness: a test shapes the player in
 * `given`, opens windows by command, taps what they show, and then reads the outcome. Results are
 * compared on up to three sides: what the window shows, what the client's data under `lumo` holds,
 * and what the player's own record says. Requests can be refused, held back or robbed of their
 * answer, and that must be arranged before the tap that sends them. Animations and late answers
 * take time, so `celebrate`, `wait` or `until` stands between an action and the expectation that
 * depends on its end.
 */
import { expect, test, vi } from 'vitest';
import { company } from '../../../practice/company.ts';
import {
  countOperation,
  departmentLevel,
  staffDepartment,
  startCooldown,
  yieldOf,
} from '../../../practice/company/departments.ts';
import type { Player } from '../../../practice/kit/index.ts';
import {
  dismiss,
  employ,
  holderOf,
  makeStaff,
  seat,
  staffOf,
  type Traits,
  unseat,
} from '../../../practice/staff/roster.ts';
import { play, type Playing } from '../../../tests/support/play.ts';
import { departmentPost, DepartmentType } from '../../core/shared/departments.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { DepartmentListItem } from './overview/DepartmentListItem.ts';
import { colours } from '../../ui/skins/look.ts';
import type { DepartmentUpgradeJobPanel } from './upgrade/DepartmentUpgradeJobPanel.ts';

const { Personnel, Administration, Relations, Finance, Marketing, Purchase } = DepartmentType;
/** Vacant in the grown company; it asks for two stars, level 3 and skill 204. */
const THIRD_POST = departmentPost(Administration, 3);
/**
 * Meets the demands of that post exactly, with nothing to spare, so lowering one trait in a spread
 * copy is enough to make a candidate fail on that trait alone.
 */
const FIT: Traits = { level: 3, stars: 2, skills: [204] };

/**
 * Gives the client's level first and the player's record second; a pair such as [3, 3] shows that
 * the two agree. Types count from 1 while the record is an array from 0, hence the minus one.
 */
const levels = (game: Playing, type: number) => [
  lumo.DepartmentData.getDepartmentItem(type).level,
  company(game.player).departments[type - 1].level,
];
/**
 * Counts what was sent, whatever the answer was, so a refused request is included.
 */
const sent = (game: Playing, name: string) => game.requests.filter((each) => each === name).length;

/**
 * Leaves the player with exactly one member without a position, which makes the candidates of a
 * vacant post predictable. Because it dismisses the idle first, further idle members must be
 * employed after this call. The filter yields a new array, so dismissing does not disturb the
 * loop.
 */
function onlyIdle(player: Player, traits: Traits) {
  for (const staff of staffOf(player).filter(({ position }) => !position)) dismiss(player, staff);
  return employ(player, makeStaff(player, traits));
}

async function openUpgrade(game: Playing, type: number) {
  await game.open(lumo.DepartmentCommand.DEPARTMENT_UPGRADE, type);
  return game.view(lumo.DepartmentUpgradeView);
}

test('the player seats an idle member, headhunts the next post and raises the department', async () => {
  const game = await play({
    given(player) {
      // With post 3 vacant from the start, emptying post 2 leaves one of three held, which is the
      // 1/3 expected below.
      dismiss(player, holderOf(player, departmentPost(Administration, 2))!);
      onlyIdle(player, FIT);
    },
  });
  // Both kinds of gold are added up because only the total spent is checked, not which of the two
  // paid.
  const { gold, cash } = { gold: lumo.RoleData.Gold + lumo.RoleData.BindingGold, cash: lumo.RoleData.Cash };
  const view = await openUpgrade(game, Administration);
  // A function, as the dot must be read again after each step.
  const hasDot = () => game.view(lumo.PopTabView).Group_Tips.getChildAt(1)!.visible;
  expect([view.lblCount.text, view.lblCount.textColor, hasDot()]).toEqual([`${text(593151)}1/3`, colours.unmet, true]);

  // While a post is vacant and somebody fits, this button leads to the seating; the same button
  // raises the department once all three posts are held, as its changed text shows after the hunt.
  await game.tap(view.btnUpgrade);
  await game.tap(game.view(lumo.DepartmentStallPanel).m_pJobBtn);
  await game.celebrate();
  expect([view.lblCount.text, view.lblCount.textColor, hasDot()]).toEqual([`${text(593151)}2/3`, colours.gold, false]);

  await game.tap(view.btnHunt);
  await game.celebrate();
  expect(view.btnUpgrade.text).toBe(text(290203));

  await game.tap(view.btnUpgrade);
  await game.celebrate();
  expect(game.shows(lumo.DepartmentUpgradeView)).toBe(false);
  expect(levels(game, Administration)).toEqual([4, 4]);
  // The hunt is priced by the row of level 3, at which it took place, but the upgrade by the row
  // of level 4, which it reaches.
  expect(gold - lumo.RoleData.Gold - lumo.RoleData.BindingGold).toBe(departmentLevel(Administration, 3)!.HireGold);
  expect(cash - lumo.RoleData.Cash).toBe(departmentLevel(Administration, 4)!.UpgradeCash);
});

test('a link to a department is followed when the tab has been looked at before, and a choice is kept', async () => {
  const game = await play();
  const shown = () => game.view(lumo.CompanyDepartmentPanel).lblName.text;
  await game.open(lumo.CompanyCommand.COMPANY, { select: Personnel - 1 });
  // The second opening meets a panel that already exists, so the selection has to reach it without
  // the panel being built anew. `select` is a row counted from 0, hence the type minus one.
  await game.open(lumo.CompanyCommand.COMPANY, { select: Finance - 1 });
  expect(shown()).toBe(lumo.DepartmentData.getDepartmentName(Finance));

  const panel = game.view(lumo.CompanyDepartmentPanel);
  // A choice by hand must win over the earlier link: returning from the upgrade window has to show
  // Relations and not Finance again.
  await game.tap(game.row(panel.departments.list, Relations - 1));
  await game.tap(panel.btnUpgrade);
  await game.tap(lumo.UpManager.getBackBtn());
  expect(shown()).toBe(lumo.DepartmentData.getDepartmentName(Relations));
});

test('who goes back before the seating is confirmed does not lose the window below', async () => {
  const game = await play({ given: (player) => onlyIdle(player, FIT) });
  await openUpgrade(game, Administration);
  await game.open(lumo.DepartmentCommand.DEPARTMENT_STAFF, THIRD_POST);
  // Holding the answer lets the back button close the seating window first. The late answer then
  // finds the upgrade window on top, and closing whatever is topmost would take away the wrong
  // one.
  game.hold('GReqStaffSetPosition');
  await game.tap(game.view(lumo.DepartmentStallPanel).m_pJobBtn);
  await game.tap(lumo.UpManager.getBackBtn());
  await game.release('GReqStaffSetPosition');
  await game.celebrate();
  expect([game.shows(lumo.DepartmentStallPanel), game.shows(lumo.DepartmentUpgradeView)]).toEqual([false, true]);
});

test('a window whose post was filled closes although the answer was lost', async () => {
  const game = await play({ given: (player) => onlyIdle(player, FIT) });
  await openUpgrade(game, Administration);
  await game.open(lumo.DepartmentCommand.DEPARTMENT_STAFF, THIRD_POST);
  game.loseAnswer('GReqStaffSetPosition');
  await game.tap(game.view(lumo.DepartmentStallPanel).m_pJobBtn);
  // No answer marks the moment of closing here, so the test polls for it instead of waiting a
  // fixed time.
  await game.until(() => !game.shows(lumo.DepartmentStallPanel));
  expect(game.shows(lumo.DepartmentUpgradeView)).toBe(true);
});

test('a refused upgrade changes nothing, and the button works again, once for a double tap', async () => {
  const game = await play();
  const view = await openUpgrade(game, Personnel);
  game.refuse('GReqDepartmentUp');
  await game.tap(view.btnUpgrade);
  expect(levels(game, Personnel)).toEqual([2, 2]);

  // With the answer held, the second tap falls while the first request is still pending. Two
  // requests in total are right: the refused one and a single one for the double tap. A second
  // upgrade would also show as level 4.
  game.hold('GReqDepartmentUp');
  await game.tap(view.btnUpgrade);
  await game.tap(view.btnUpgrade);
  await game.release('GReqDepartmentUp');
  expect([sent(game, 'GReqDepartmentUp'), ...levels(game, Personnel)]).toEqual([2, 3, 3]);
});

test('an upgrade whose answer comes after the departments were loaded again counts once', async () => {
  const game = await play();
  const view = await openUpgrade(game, Personnel);
  game.hold('GReqDepartmentUp');
  await game.tap(view.btnUpgrade);
  // Time passes while the answer is held, so that the departments are loaded again before it
  // arrives. The level starts at 2; an answer that merely added one to a reloaded 3 would end at
  // 4.
  await game.skip({ seconds: 12 });
  await game.wait();
  await game.release('GReqDepartmentUp');
  expect(levels(game, Personnel)).toEqual([3, 3]);
});

// Level 60 offers sixty posts, so 59 leaves one vacant and the button stays usable although no
// higher level exists; with 60 it has nowhere to lead and turns grey.
test.each([59, 60])(
  'a department at its top level leads to its posts while one of them is vacant: %i are held',
  async (held) => {
    const game = await play({ like: 'tycoon', given: (player) => staffDepartment(player, Personnel, 60, held) });
    await game.open(lumo.CompanyCommand.COMPANY, { select: Personnel - 1 });
    expect(game.view(lumo.CompanyDepartmentPanel).btnUpgrade.gray).toBe(held === 60);
  },
);

test('a department cannot outgrow the company, and says so at every tap', async () => {
  // The department starts level with the company, so the next step would already exceed it. The
  // client refuses by itself: a toast for each tap, and no request.
  const game = await play({ given: (player) => staffDepartment(player, Personnel, player.role.company_level) });
  const view = await openUpgrade(game, Personnel);
  await game.tap(view.btnUpgrade);
  await game.wait(4000);
  await game.tap(view.btnUpgrade);
  expect(game.toasts).toEqual([text(603107), text(603107)]);
  expect(game.requests).not.toContain('GReqDepartmentUp');
});

test('the hunt names the discounted price, and can be asked for again after a no', async () => {
  // Five of six posts are held, which leaves one to hunt for.
  const game = await play({ given: (player) => staffDepartment(player, Personnel, 6, 5) });
  vi.spyOn(lumo.RoleModule, 'PrivilegeOnSale').mockReturnValue(0.9);
  const view = await openUpgrade(game, Personnel);
  await game.tap(view.btnHunt);
  expect(await game.cancel()).toContain('63');
  await game.tap(view.btnHunt);
  await game.confirm();
  // One request in total proves that the declined dialog sent none.
  expect(sent(game, 'GReqStaffHeadHunting')).toBe(1);
});

// The rows fix the order in which shortcomings are reported: skill before stars, stars before
// level. The first candidate lacks skill 204 and a star but hears of the skill; the second has the
// skill and hears of the stars though the level is short too.
test.each([
  { lacks: 'a skill and stars', traits: { level: 3, stars: 1 }, says: 508869, leads: 'staff_skill_learn' },
  { lacks: 'stars and level', traits: { ...FIT, stars: 1, level: 1 }, says: 508868, leads: 'staff_starupgrade' },
  { lacks: 'level', traits: { ...FIT, level: 2 }, says: 508870, leads: 'staff_train_up' },
])('a candidate who lacks $lacks is led to $leads', async ({ traits, says, leads }) => {
  const game = await play({ given: (player) => onlyIdle(player, traits) });
  await game.open(lumo.DepartmentCommand.DEPARTMENT_STAFF, THIRD_POST);
  await game.tap(game.view(lumo.DepartmentStallPanel).m_pJobBtn);
  // Spying starts after the dialog is open, so only notifications from the confirmation onwards
  // are recorded; the spy still lets them through.
  const notes = vi.spyOn(lumo.ApplicationFacade, 'sendNotification');
  expect(await game.confirm()).toContain(text(says));
  expect(notes.mock.calls.map(([name]) => name)).toContain(leads);
  expect(game.requests).not.toContain('GReqStaffSetPosition');
});

test('the best fit comes first, and the choice outlasts a reload of the list', async () => {
  let [fit, star] = [0, 0];
  const game = await play({
    given(player) {
      // The stronger member is employed first and lacks skill 204, so neither roster order nor
      // sheer strength would put the exact fit on top.
      star = onlyIdle(player, { level: 20, stars: 10 }).staff_id;
      fit = employ(player, makeStaff(player, FIT)).staff_id;
    },
  });
  await game.open(lumo.DepartmentCommand.DEPARTMENT_STAFF, THIRD_POST);
  const { candidates, needSkills } = game.view(lumo.DepartmentStallPanel);
  const checked = () => candidates.items.filter(({ isCheck }) => isCheck).map(({ staff_id }) => staff_id);
  expect([candidates.items.map(({ staff_id }) => staff_id), checked()]).toEqual([[fit, star], [fit]]);
  expect(game.read(game.row(candidates.list, 0))).toContain(lumo.StaffUtil.skillName(204));

  await game.tap(game.row(candidates.list, 1));
  await game.open(lumo.DepartmentCommand.refresh_DepartmentStallPanel);
  expect(checked()).toEqual([star]);
  // The demands follow the checked candidate: skill 204 is grey because the member now chosen does
  // not have it.
  expect(needSkills.dataSource!.source).toEqual([{ skill_id: 204, level: 1, isGray: true }]);
});

// The lowest vacant slot decides the page: slot 3 lies on page 0 even though 12 is vacant too,
// while 12 alone opens page 1.
test.each([
  { vacant: [3, 12], page: 0 },
  { vacant: [12], page: 1 },
])('with posts $vacant of twelve vacant the posts open on page $page', async ({ vacant, page }) => {
  const game = await play({
    given(player) {
      staffDepartment(player, Finance, 12);
      for (const slot of vacant) unseat(player, holderOf(player, departmentPost(Finance, slot))!);
    },
  });
  await game.open(lumo.DepartmentCommand.DEPARTMENT_UPGRADE, { department_id: Finance });
  const view = game.view(lumo.DepartmentUpgradePanel);
  expect(view.pages.nowPage).toBe(page);
  // Brings both rows to the page with slot 12; the row that opens there has no further page to
  // turn to.
  if (view.btnRight.visible) await game.tap(view.btnRight);
  await game.wait(1000);

  const { items } = view.pages.currentPageView as DepartmentUpgradeJobPanel;
  // The middle item is slot 12, the vacant one, between a held slot and one that level 12 does not
  // offer yet.
  expect(items.slice(0, 3).map((item) => item.currentState)).toEqual(['held', 'open', 'locked']);
  await game.tap(items[2]);
  expect(game.toasts).toEqual([text(603112)]);
  await game.tap(items[1]);
  expect(lumo.DepartmentData.OPEN_STAFF_POSITION).toBe(departmentPost(Finance, 12));
});

test("the guide points at a department's row, then at its upgrade button; finance needs a clan", async () => {
  const game = await play();
  lumo.UpManager.tabOneView('', '', 'CompanyDepartmentPanel', { select: 0 });
  await game.wait(500);
  const view = game.view(lumo.CompanyDepartmentPanel);
  // Makes the current task ask for Development, so the guide first gives that department's row
  // and, once it is selected, the upgrade button.
  vi.spyOn(lumo.ConfigTask, 'GetTaskConditionType').mockReturnValue(DepartmentType.Development);
  await game.tap(view.getGuideNode({})!);
  expect([view.viewData, view.getGuideNode({}) === view.btnUpgrade]).toEqual([{ select: 7 }, true]);
  expect(view.getGuideNode({ Param: 7, Key: '0' }) === view.btnFeature0).toBe(true);

  lumo.ClanInfo.ClanId = 0;
  await game.tap(game.row(view.departments.list, Finance - 1));
  await game.tap(view.btnFeature0);
  expect(game.toasts).toEqual([text(307012)]);
});

test('a cooldown that the server will not clear comes back; one that it clears costs gold', async () => {
  const game = await play({ given: (player) => startCooldown(player, Marketing, 900) });
  const purse = () => game.player.role.gold + game.player.role.binding_gold;
  const before = purse();
  game.refuse('GReqDepartmentCleanCd');
  lumo.DepartmentData.DepartmentCleanCdReq(Marketing);
  // Read without waiting: the client drops the cooldown at once, before the answer. The refusal
  // must then restore it, and 800 of the original 900 seconds leaves room for the time that has
  // passed.
  expect(lumo.DepartmentData.GetDepartmentCDTime(Marketing)).toBe(0);
  await game.wait(500);
  expect(lumo.DepartmentData.GetDepartmentCDTime(Marketing)).toBeGreaterThan(800);

  lumo.DepartmentData.DepartmentCleanCdReq(Marketing);
  await game.wait(500);
  expect([lumo.DepartmentData.GetDepartmentCDTime(Marketing) <= 0, before - purse()]).toEqual([true, 3]);
  // A department without a cooldown reads below zero, so an ended one is tested with `<= 0` and
  // not for equality.
  expect(lumo.DepartmentData.GetDepartmentCDTime(Purchase)).toBeLessThan(0);
});

test('publicity is counted by the day, and an item may give more than the limit', async () => {
  const game = await play({ given: (player) => countOperation(player, Relations) });
  const { DepartmentData } = lumo;
  const limit = yieldOf(game.player, Relations).AdvertisingNum;
  expect(DepartmentData.getRemainPublicizeCount()).toEqual([limit - 1, limit]);
  await game.skip({ hours: 24 });
  // The new day has cleared the one use, so two extra raise the remainder to limit + 2 while the
  // limit itself stays.
  DepartmentData.addPublicizeCount(2);
  expect(DepartmentData.getRemainPublicizeCount()).toEqual([limit + 2, limit]);
});

const FIRST_SUPERVISOR = 200002;

/**
 * Returns once the request had time to be answered, but before the scene of the hunt is over. The
 * player must own at least one shop, since the first is taken apart unchecked.
 */
async function huntSupervisor(game: Playing): Promise<number> {
  const [{ building_id }] = company(game.player).shops;
  lumo.DepartmentData.GReqShopSupervisorHunting(FIRST_SUPERVISOR, building_id, 5);
  await game.wait(300);
  return building_id;
}

test('a hunt that finds nobody holds the purse still until its scene ends, and then tells of the rebate', async () => {
  const game = await play();
  const cash = lumo.RoleData.Cash;
  // A high roll makes the hunt fail; the test of a successful one loads 0.
  game.world.dice.load(0.99);
  const released = vi.spyOn(lumo.PushNotify, 'startPlayCoin');
  const shop = await huntSupervisor(game);
  expect([released.mock.calls, game.toasts]).toEqual([[], []]);
  await game.wait(3200);
  expect(released).toHaveBeenCalled();
  expect(game.toasts).toEqual([text(508866, '5,000')]);
  // `cash` was read before the hunt, so the rebate of 5,000 is the whole net change.
  await game.until(() => lumo.RoleData.Cash === cash + 5000);
  expect(lumo.ShopData.getShopHuntingCount(shop, FIRST_SUPERVISOR)).toBe(1);
});

test('a supervisor who is found displaces the holder, and no callback stays on the roster', async () => {
  let holder = 0;
  const game = await play({
    given(player) {
      const staff = onlyIdle(player, FIT);
      seat(player, staff, FIRST_SUPERVISOR, company(player).shops[0]);
      holder = staff.staff_id;
    },
  });
  // The first hunt is refused, so the second also shows that a failed one leaves nothing behind
  // that hinders the next.
  game.refuse('GReqShopSupervisorHunting');
  await huntSupervisor(game);
  game.world.dice.load(0);
  const shop = await huntSupervisor(game);
  await game.celebrate();
  const found = lumo.StaffData.getBuildShopCharge(shop).filter(({ position }) => position === FIRST_SUPERVISOR);
  expect(found.map(({ staff_id }) => staff_id)).toEqual([holderOf(game.player, FIRST_SUPERVISOR, shop)!.staff_id]);
  // Position 0 means idle: the displaced holder stays on the roster without a post.
  expect([lumo.StaffData.staff_list[holder].position, 'callback' in found[0]]).toEqual([0, false]);
});

// Only the tycoon's tap at 1000 ms closes the card. Either way it must be gone after six more
// seconds, without another tap.
test.each([
  { like: 'complete', tapAt: 1000, staysOpen: true },
  { like: 'tycoon', tapAt: 1000, staysOpen: false },
  { like: 'tycoon', tapAt: 2500, staysOpen: true },
] as const)('a tap of $like on the upgrade card after $tapAt ms leaves it open: $staysOpen', async (row) => {
  const game = await play({ like: row.like });
  lumo.EffectsNotify.getInstance().EIDepartmentUpResp(Personnel, 2);
  await game.wait(row.tapAt);
  await game.tap({ x: 375, y: 200 });
  expect(lumo.EffectManager.getIsPlaying()).toBe(row.staysOpen);
  await game.wait(6000);
  expect(lumo.EffectManager.getIsPlaying()).toBe(false);
});

test("the company's page leads to all departments, these to their introductions, and those to what they do", async () => {
  const game = await play({ given: (player) => startCooldown(player, Purchase, 754) });
  await game.open(lumo.CompanyCommand.COMPANY, { select: 0 });
  await game.tap(game.view(lumo.CompanyDepartmentPanel).grpOverview);
  const { departments } = game.view(lumo.DepartmentListPanel);
  const row = game.row<DepartmentListItem>(departments.list, Purchase - 1);
  // 754 seconds are 12 minutes and 34 seconds; leaving the seconds open gives the navigation 34
  // seconds before the minute changes.
  expect(row.lblCooldown.text).toMatch(/^00:12:/);
  await game.tap(row);
  const { duties } = game.view(lumo.DepartmentInfoPanel6);
  await game.tap(game.row(duties.list, 0));
  expect(game.shows(lumo.ShopPurchasesPanel)).toBe(true);
});

test('on a high screen the land goes on below the picture of the whole office', async () => {
  const game = await play({
    given: (player) => unseat(player, holderOf(player, departmentPost(Personnel, 1))!),
  });
  const { imgRoom, grpBelowRoom } = await openUpgrade(game, Personnel);
  const { height } = game.stage;
  await game.resize(1624);
  const [land] = grpBelowRoom.children;
  // The distance from the picture's lower edge to the top of the land; a negative value would mean
  // that they overlap.
  const gap = land.globalBounds.y - imgRoom.globalBounds.bottom;
  // The height is restored before the expectation, so a failure does not skip it.
  await game.resize(height);
  expect(gap).toBeGreaterThanOrEqual(0);
});
