import { beforeEach, expect, test, vi } from 'vitest';
import { standIn } from '../../../tests/support/standIn.ts';
import { loadTexts, UiStage } from '../../../tests/support/uiStage.ts';
import { lumo } from '../../lumo.ts';
import { openMenu } from './rowMenu.ts';
import { type MenuEntry, UIMenu } from './UIMenu.ts';
import { UIMenuManager } from './UIMenuManager.ts';
import { UIMenuType as T } from './UIMenuType.ts';

const ME = 7;
let ui: UiStage;
let social: Record<string, unknown>;
let role: Record<string, unknown>;
const sent = vi.fn();
const friends = { GReqFriendAdd: vi.fn(), GReqFriendDeleteData: vi.fn() };
const manager = () => UIMenuManager.Instance;

beforeEach(() => {
  ui = new UiStage();
  loadTexts();
  vi.restoreAllMocks();
  vi.clearAllMocks();
  manager().removeMenu();
  role = { RoleID: ME, CompanyLevel: 20 };
  const no = () => false;
  social = { checkIsFriend: no, checkIsRival: no, checkIsSendedApply: no, isBlack: no, RivalList: [] };
  standIn({
    ConfigFunctionLimit: { GetBtnVisibleCompanyLevel: () => 10 },
    Config: {
      CompanySystem: { Visit_Level_Limit: { Value: 5 } },
      System: { Consortium_Join_Level: { Value: 15 } },
      CompanyLevel: { 20: { FriendRivalNum: 2 } },
      ClanSystem: { Break_UpperLimit: { Value: 3600 }, Fire_Member_Need_Storage_Percent: { Value: 250 } },
    } as never,
    ApplicationFacade: { sendNotification: sent } as never,
  });
  Object.assign(lumo, {
    RoleData: role,
    RoleModule: { checkCompanyVisitCd: no },
    SocialData: social,
    SocialFriendsModule: friends,
    ConsortiumData: { ConsortiumRid: ME, ConsortiumId: 3 },
  });
});

/** Types of what the shared menu offers; grey ones are negative. */
function offered(): number[] {
  return manager().menuItem.m_pGroup.children.map((button) => {
    const { itemType, gray } = button as unknown as { itemType: number; gray: boolean };
    return gray ? -itemType : itemType;
  });
}

function show(entries: MenuEntry[], invite = false, point = { x: 300, y: 600 }): void {
  manager().ShowMenu(entries, point, invite);
}

function choose(type: T): void {
  ui.time.advance(400);
  ui.tap(manager().menuItem.m_pGroup.getChildAt(offered().map(Math.abs).indexOf(type))!);
}

const about = (rid: number, level?: number | null): MenuEntry => UIMenu.getMenuItem(T.OtherRoleInfo, rid, level);

test('what is open to the player joins the list, which stays the caller’s own', () => {
  const entries = [about(8, 30), UIMenu.getMenuItem(T.SendEmail, 8, 30)];
  for (const _ of [1, 2]) {
    show(entries);
    expect(offered()).toEqual([T.OtherRoleInfo, T.SendEmail, T.VistDreamIsLand, T.AddFriend, T.SetRival, T.AddShield]);
  }
  expect(entries).toHaveLength(2);
});

test.each([
  ['oneself', () => {}, [about(ME, 30)], []],
  ['a clan', () => {}, [UIMenu.getMenuItem(T.LookClanInfo, 5)], []],
  ...[null, 0].map((level): [string, () => void, MenuEntry[], number[]] => [
    `a player whose level is not told (${level})`,
    () => {},
    [about(8, level)],
    [T.VistDreamIsLand, T.AddFriend, T.SetRival, T.AddShield],
  ]),
  ['a small company', () => {}, [about(8, 9)], [T.VistDreamIsLand, -T.FriendNotOpen, -T.RivalNotOpen]],
  ['others, for a small company', () => (role.CompanyLevel = 9), [about(8, 30)], [T.VistDreamIsLand]],
  [
    'a friend and rival who is blocked',
    () => Object.assign(social, { checkIsFriend: () => true, checkIsRival: () => true, isBlack: () => true }),
    [about(8, 30)],
    [T.VistDreamIsLand, T.DeleteFriends, T.DeleteRival, T.RemoveShield],
  ],
  [
    'somebody asked already, with all rivals taken',
    () => Object.assign(social, { checkIsSendedApply: () => true, RivalList: [1, 2] }),
    [about(8, 30)],
    [T.VistDreamIsLand, -T.AddFriend, -T.SetRival, T.AddShield],
  ],
])('a menu about %s', (_who, change, entries, added) => {
  change();
  show(entries);
  expect(offered()).toEqual([entries[0][0], ...added]);
});

test('the leader of a consortium can invite those who are large enough', () => {
  const info = vi.spyOn(lumo.MessageTip, 'AddMessageInfo2Tag').mockImplementation(() => {});
  show([about(8, 14)], true);
  expect(offered()[1]).toBe(-T.AddConsortium);
  choose(T.AddConsortium);
  expect(info).toHaveBeenCalledWith(331083);
  show([about(8, 15), UIMenu.getMenuItem(T.SendEmail, 8), UIMenu.getMenuItem(T.LookClanInfo, 5)], true);
  expect(offered().slice(0, 4)).toEqual([T.OtherRoleInfo, T.SendEmail, T.AddConsortium, T.LookClanInfo]);
  for (const entry of [about(ME, 30), UIMenu.getMenuItem(T.LookClanInfo, 5)]) {
    show([entry], true);
    expect(offered()).toEqual([entry[0]]);
  }
});

test('a tap acts and closes the menu; grey entries act too, but a replay waits for its answer', () => {
  show([about(8, 30)]);
  choose(T.OtherRoleInfo);
  expect([sent.mock.calls, manager().isShow()]).toEqual([[['role_card_Info', 8]], false]);
  social.checkIsSendedApply = () => true;
  show([about(8, 30)]);
  choose(T.AddFriend);
  expect(friends.GReqFriendAdd).toHaveBeenCalledWith(8);

  const recall = vi.fn();
  Object.assign(lumo, { PCWModel: { GReqIndividualCombatKnockoutRecall: recall } });
  show([
    [T.PCWKnockout1, [3, 1, null], true],
    [T.PCWKnockout2, [3, 2, null]],
  ]);
  choose(T.PCWKnockout1);
  choose(T.PCWKnockout2);
  expect([recall.mock.calls, manager().isShow()]).toEqual([[[3, 2, null]], true]);
});

test('near an edge the menu moves in, its tail stays at the point', () => {
  show([about(8, 30)], false, { x: 700, y: 20 });
  const menu = manager().menuItem;
  ui.time.advance(400);
  const { x, y, right } = menu.globalBounds;
  expect([y, right]).toEqual([8, 742]);
  expect(x).toBeGreaterThan(0);
  expect(menu.img_tail.globalBounds.y + menu.img_tail.height / 2).toBeCloseTo(20);
});

test('whoever the menu is about looks over it, near the upper edge too', () => {
  const head = ui.stage.addChild(new lumo.RoleHead());
  head.setHead('FRoleHead_RoleHead5_png');
  openMenu(head, [about(8, 30)], { x: 60 });
  const { face } = manager().menuItem;
  ui.time.advance(400);
  expect([face.visible, face.Icon.source]).toEqual([true, 'FRoleHead_RoleHead5_png']);
  expect(face.globalBounds.y).toBeGreaterThanOrEqual(0);
});

// ── Clan posts ─────────────────────────────────────────────────────────────────────────────────────────────────────

test('posts are given after a question that no name can change', () => {
  const clan = { DealReturnData: vi.fn(), SendClanRoleManager: vi.fn() };
  const info = {
    Position: 1,
    ImpeachmentState: 0,
    ClanRoles: { vicepresidents: 1, directors: 2 },
    ConfigClanDetail: { VicePresidentNumber: 2, DirectorNumber: 2 },
  };
  Object.assign(lumo, { ClanMudule: clan, ClanInfo: info });
  const questions: string[] = [];
  vi.spyOn(lumo.UpManager, 'dialog').mockImplementation((text, answer) => {
    questions.push(text);
    answer?.(true);
  });
  const told = vi.spyOn(lumo.MessageTip, 'AddMessageInfo2Tag').mockImplementation(() => {});
  const menu = new UIMenu();

  menu.HandleTransferPresident(8, 'Anna%s<b>');
  expect(questions[0]).toContain('\n');
  expect(questions[0]).toContain('Anna');
  expect(questions[0]).not.toMatch(/%s|<b>/);
  expect(clan.DealReturnData).toHaveBeenCalledWith({ state: 1, rid: 8, nick: 'Anna%s<b>' });
  menu.HandleAppointVicePresident(8, 'Anna');
  menu.HandleAppointDirector(8, 'Anna');
  expect([questions.length, told.mock.calls]).toEqual([2, [[310006]]]);

  const now = lumo.Utils.getServerTime();
  menu.HandleExpel(8, 'Anna', 4000, now - 3000);
  menu.HandleExpel(8, 'Anna', 4000, now - 4000);
  expect(questions[2]).toMatch(/25%.*1,000/);
  expect(questions[3]).toBe(lumo.Language.getLanguage(310031));
  info.ImpeachmentState = 1;
  menu.HandleExpel(8, 'Anna', 4000, now);
  menu.HandleTransferPresident(8, 'Anna');
  expect(clan.SendClanRoleManager.mock.calls).toEqual([
    [8, 1],
    [8, 2],
    [8, 5],
    [8, 5],
  ]);
  expect(clan.DealReturnData).toHaveBeenCalledTimes(2);
});
