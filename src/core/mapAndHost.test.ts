/*
 * Exercises jumps between maps, role reports to the hosting page and the parsing of a mini-game
 * login, all through Utils. Plain objects assigned to lumo take the place of the game's data, and
 * the popups, notifications and `done` write to one shared log, so a test can compare the order of
 * effects. Clouds keep the arrival callback until a test calls it, which splits an animated jump
 * into departure and arrival. The first beforeEach runs for every test here, but AppConfig is
 * static, so what a test sets there outlasts it unless it is set back.
 */
import '../../tests/support/features.ts';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { MenuCommand } from '../boot/main/MenuCommand.ts';
import { ToolBarCommand } from '../boot/main/ToolBarCommand.ts';
import { lumo } from '../lumo.ts';
import { AppFacade } from './AppFacade.ts';
import { AppConfig } from './platform/AppConfig.ts';
import type { MapOwner } from './TileGID.ts';
import { Utils } from './Utils.ts';

const { MAP_TOWN, MAP_CITY_A, MAP_CITY_E, MAP_BC } = AppConfig;

const log: unknown[] = [];
let clouds: (() => void)[];
const scene = {
  MapType: 0,
  serverId: 0,
  owner: {} as MapOwner,
  IsChanging: false,
  // Two owners without a clanId count as the same, because undefined equals undefined; that is how
  // `{}` stands for the player's own map.
  isShown(mapType: number, serverId: number, owner: MapOwner) {
    return mapType === this.MapType && serverId === this.serverId && owner.clanId === this.owner.clanId;
  },
};
const competition = { curVisitFile: null as number | null, lastVisitFile: null as number | null };

beforeEach(() => {
  // Emptied in place, since the closures below and the assertions hold this same array.
  log.length = 0;
  clouds = [];
  Object.assign(scene, { MapType: MAP_TOWN, serverId: 0, owner: {}, IsChanging: false });
  Object.assign(competition, { curVisitFile: null, lastVisitFile: null });
  Object.assign(lumo, {
    MenuCommand,
    ToolBarCommand,
    SceneData: scene,
    ActivityBcData: competition,
    UpManager: { closeAll: () => log.push('close') },
    ImageEffect: { playMapChangeCloud: (arrive: () => void) => clouds.push(arrive) },
  });
  // No real listener runs. A map change is logged by its body, any other notification by its name.
  vi.spyOn(AppFacade, 'sendNotification').mockImplementation((name, body) => {
    log.push(name === 'map_change' ? body : name);
  });
});

describe('a jump', () => {
  test('on the same map arrives at once, in a fixed order', () => {
    const done = vi.fn(() => log.push('done'));
    Utils.jumpArea(MAP_TOWN, 3, 4, 0, { offsetX: 5, offsetY: 6, done });
    // The popups close first and `done` comes last, after the new map has been announced and the
    // buttons refreshed.
    expect(log).toEqual([
      'close',
      { mapType: MAP_TOWN, serverId: 0, row: 3, col: 4, offsetX: 5, offsetY: 6, owner: {}, isOther: false },
      ...['MapNameChange', 'RefreshOfficialButton', 'ResetBtn', 'SetMenuToolBarVisible', 'ShowChatNotice'],
      ...['ChangeBcMap', 'done'],
    ]);
  });

  test('to another map goes through clouds; a second one meanwhile only closes popups', () => {
    Utils.jumpArea(MAP_CITY_A, 1, 1, 15);
    Utils.jumpArea(MAP_CITY_A, 2, 2, 16);
    // Two closings but one cloud: the second jump is dropped, not queued. The arrival below
    // therefore carries row 1 and server 15, not row 2 and server 16.
    expect([log, clouds.length]).toEqual([['close', 'close'], 1]);
    clouds[0]();
    expect([log[2], scene.IsChanging]).toMatchObject([{ row: 1, serverId: 15 }, false]);
  });

  test('without animation needs no clouds', () => {
    // With popups left alone, the map change must be the first entry; had the jump waited for
    // clouds, the log would still be empty.
    Utils.jumpArea(MAP_CITY_A, 1, 1, 15, { closePopups: false, animate: false });
    expect(log[0]).toMatchObject({ mapType: MAP_CITY_A });
  });

  test('to another map of the competition changes the map although its type stays', () => {
    scene.MapType = MAP_BC;
    competition.curVisitFile = 2;
    Utils.jumpArea(MAP_BC, 1, 1, 0);
    expect([clouds.length, competition.lastVisitFile]).toEqual([1, 2]);
    // The cloud's callback is never called in this test, so the flag is put back by hand;
    // otherwise the next jump would count as one made during a change.
    scene.IsChanging = false;
    Utils.jumpArea(MAP_TOWN, 1, 1, 0);
    expect(competition).toMatchObject({ curVisitFile: null, lastVisitFile: null });
  });

  // Columns: target map, animation, owner passed, owner expected. Clan 4 is being visited, so
  // without an owner the animated jump to MAP_CITY_E leads home, while the one without animation
  // stays in clan 4's district.
  test.each<[string, number, boolean, MapOwner | undefined, MapOwner]>([
    ['home', MAP_CITY_E, true, undefined, {}],
    ['about the district that is visited', MAP_CITY_E, false, undefined, { clanId: 4 }],
    ['to another clan', MAP_CITY_E, true, { clanId: 5 }, { clanId: 5 }],
    ['to a city', MAP_CITY_A, false, undefined, {}],
  ])('on a visit leads %s', (_, to, animate, owner, expected) => {
    Object.assign(scene, { MapType: MAP_CITY_E, owner: { clanId: 4 } });
    Utils.jumpArea(to, 1, 1, 0, { closePopups: false, animate, owner });
    // Rows without animation may have no cloud to finish, hence the optional call.
    clouds[0]?.();
    expect(log[0]).toMatchObject({ owner: expected, isOther: expected.clanId !== 4 });
  });
});

describe('the hosting page', () => {
  const reported: object[] = [];
  const page: Record<string, unknown> = {};

  beforeEach(() => {
    reported.length = 0;
    // The page object is shared by these tests; a getSDKInfo left behind would turn the next
    // test's reports into signed ones.
    for (const key of Object.keys(page)) delete page[key];
    page.reportRoleStatus = (status: object) => reported.push(status);
    AppConfig.Server.id = 15;
    Object.assign(lumo, {
      H5SDKConfig: page,
      RoleData: { RoleID: 0, Nick: '', CompanyLevel: 60, Cash: '50', Sex: 1 },
      ClanInfo: { ClanId: 0, ClanName: '' },
    });
  });

  test('is told of the role; until one is known, nothing that an earlier account left', () => {
    Utils.sendRoleStatusReport(1, -1, '0');
    Utils.sendRoleStatusReport(2, 9, '晨光');
    lumo.RoleData.RoleID = 7;
    Utils.sendRoleStatusReport(3);
    // While RoleID is 0, level 60 and cash '50' are withheld: level '1' and money 0 go out, and an
    // id of -1 becomes an empty text. With RoleID 7 the real values follow, the cash as a number.
    expect(reported).toMatchObject([
      { datatype: '1', serverid: '15', roleid: '', rolename: '0', rolelevel: '1', moneynum: 0 },
      { datatype: '2', roleid: '9', rolename: '晨光', rolelevel: '1', moneynum: 0 },
      { datatype: '3', roleid: '7', rolelevel: '60', moneynum: 50 },
    ]);
  });

  test('gets signed reports when it asks for them', () => {
    page.getSDKInfo = () => {};
    let answer: (reply: object) => void;
    Object.assign(lumo, { HttpClient: { get: (callback: typeof answer) => (answer = callback) } });
    Utils.sendRoleStatusReport(3);
    // Nothing is reported until the request for the signature is answered.
    expect(reported).toEqual([]);
    answer!({ sign: 'abc' });
    expect(reported).toMatchObject([{ datatype: '3', sign: 'abc' }]);
  });

  test('hands over the login of the mini-game, whose values cannot add parameters', () => {
    const onLoginSuccess = vi.fn();
    Object.assign(lumo, {
      ApplicationMediator: { app: () => ({ root: { onLoginSuccess } }) },
      SourceUtils: { IsLH: () => true },
    });
    Object.assign(AppConfig, { IsWxGame: true, IS_WX_CALL: undefined, _point_id: undefined });
    const options = { uid: 7, platform: 'weixin', version: '2', server: 'https://platform.test/' };
    const login = { ...options, token: 'a&sid=1#', head_logo: 'http%3A//x' };
    Utils.parseLogingOptions(login);
    // The first call only sets IS_WX_CALL to 1; the same login given again enters the game.
    expect([onLoginSuccess.mock.calls.length, AppConfig.IS_WX_CALL]).toEqual([0, 1]);
    Utils.parseLogingOptions(login);
    expect(onLoginSuccess).toHaveBeenCalledTimes(1);
    expect(AppConfig.HTTP_QUERY).toBe('&token=a%26sid%3D1%23&head_url=http%3A%2F%2Fx');
    expect(AppConfig.OPEN_ID).toBe('weixin.7');
    expect(Utils.isCanSwitch()).toBe(false);
    AppConfig.IsWxGame = false;
  });
});

// The number at the end matters: pelago13 keeps the gift while pelago3 and pelago10 do not, so
// comparing only the beginning of a name would fail here.
test.each([
  ['orvantios', true],
  ['pelago', true],
  ['pelago13', true],
  ['pelago3', false],
  ['pelago10', false],
  ['orvantios5', false],
])('%s keeps the third gift: %s', (platform, keeps) => expect(Utils.showIosThreeYuan(platform)).toBe(keeps));
