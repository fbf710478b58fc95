import { beforeEach, describe, expect, test, vi } from 'vitest';
import '../../tests/support/features.ts';
import { setReporter } from '../engine/report.ts';
import { ManualTime } from '../engine/time/ManualTime.ts';
import { lumo } from '../lumo.ts';
import { abandonRequests, answerRequest } from '../net/endings.ts';
import { ApplicationFacade } from './ApplicationFacade.ts';
import { GameData } from './GameData.ts';
import { GameInfo } from './GameInfo.ts';
import { GameMain } from './GameMain.ts';
import { initialRequests } from './initialRequests.ts';
import { Language } from './Language.ts';
import { TimerQueue } from './TimerQueue.ts';

const STAFF = 1105037;
const [ROLE, ...OTHERS] = initialRequests.map(({ id }) => id);

/** Stands in for the connection: requests wait here until a test answers them. */
class Server {
  sent: { id: number }[] = [];
  login: object | null = null;
  private answers: Record<number, object> = {
    1106014: { datas: [] },
    1108015: { list: [], museum_list: [] },
    1102016: { rank: 3 },
  };

  getInstance = () => this;
  getRspLogin = () => this.login;
  close = vi.fn();
  connect = vi.fn();
  setConnectInfo = vi.fn();

  requestWithCallback = ({ protocol: id }: { protocol: number }) => {
    this.sent.push({ id });
  };

  answer(id: number, answer?: object): void {
    if (answer) this.answers[id] = answer;
    answerRequest(id + 100000, this.answers[id] ?? {});
  }

  /** The connection is lost, and with it every callback. */
  drop(): void {
    abandonRequests();
    this.sent = [];
  }
}

let server: Server;
let tips: string[];
let progress: number;
let done: () => void;
const map = { isFirstEnterGame: true, initMapWithGame: vi.fn() };
const role = {
  RoleDetail: { friend_to_follow: 0 },
  initData: vi.fn(),
  sendErrorReport: vi.fn(),
  sendGameRoleInfo: vi.fn(),
  CompanyLevelRank: 0,
};
const nothing = () => {};
/** What the session clears at its end, or hands an answer to. */
const others = {
  Client: { Is_First: false },
  DotUtils: { sendDot: nothing },
  GainEffectManager: { clear: nothing },
  ImageEffect: { loadConfig: nothing },
  IslandsModel: { museum_data: new Map() },
  MainTaskModule: { NewTaskListRes: nothing },
  MenuPanelMediator: { NAME: 'MenuPanelMediator' },
  MoneyEffectManager: { clearAnim: nothing },
  RedPoint: { load: nothing },
  RoleDot: {},
  RoleModule: { getRoleTitleList: nothing, CarportOpenResp: nothing, GResHangerList: nothing },
  ToolBarMediator: { NAME: 'ToolBarMediator' },
  UpManager: { clear: nothing },
  Utils: { getServerTime: () => 0, getCurDayTime: () => 0 },
};
const loadRoster = vi.fn<(done: () => void) => void>();
const rosterIsRead = (): void => loadRoster.mock.lastCall?.[0]();

beforeEach(() => {
  vi.clearAllMocks();
  ManualTime.install();
  abandonRequests();
  server = new Server();
  tips = [];
  done = vi.fn();
  map.isFirstEnterGame = true;
  GameData.clear();
  Object.assign(lumo, others, {
    GameData,
    GameMain,
    CSocket: server,
    H5SDKConfig: {},
    ConfigProto: { getReqProtocol: (id: number) => id - 100000, getInstance: () => ({ registerProto: vi.fn() }) },
    ProtoBuilder: { newClazz: (protocol: number) => ({ protocol }) },
    SourceUtils: { isSarnet: () => false },
    ConfigFunctionLimit: { FunctionIsOpen: () => true },
    RoleData: role,
    MapModel: map,
    StaffData: { SetAllShopKeeperData: nothing },
    StaffModule: { loadRoster },
  });
  const texts = Language.getInstance().getObject();
  for (const id of [ROLE, ...OTHERS.slice(0, -3), STAFF]) texts[`proto_${id}`] = `tip ${id}`;
});

function load(): void {
  GameInfo.getInstance().initInfo(done, {
    setTip: (text) => tips.push(text),
    setProgress: (share) => (progress = share),
  });
}

describe('the state load', () => {
  test('asks for the role, then for the rest at once, then for the staff', () => {
    load();
    expect(server.sent).toEqual([{ id: ROLE }]);
    server.answer(ROLE);
    expect(server.sent.slice(1)).toEqual(OTHERS.map((id) => ({ id })));
    expect(OTHERS).toHaveLength(35);

    // In any order: the tip is always the awaited request of the lowest number.
    for (const [i, id] of OTHERS.toReversed().entries()) {
      server.answer(id);
      expect(progress).toBeCloseTo((i + 2) / 37);
    }
    expect(tips.at(-2)).toBe(`tip ${OTHERS[0]}`);
    expect(map.initMapWithGame).toHaveBeenCalledTimes(1);
    expect(done).not.toHaveBeenCalled();
    rosterIsRead();
    expect(done).toHaveBeenCalledTimes(1);
    expect(role.sendGameRoleInfo).toHaveBeenCalledWith(2);
  });

  test('after a lost connection only what is missing is asked for again', () => {
    load();
    server.answer(ROLE);
    for (const id of OTHERS.slice(2)) server.answer(id);
    server.drop();
    GameInfo.getInstance().startRequest();
    expect(server.sent).toEqual([{ id: OTHERS[0] }, { id: OTHERS[1] }]);
    server.answer(OTHERS[0]);
    server.answer(OTHERS[1]);

    map.isFirstEnterGame = false;
    server.drop();
    GameInfo.getInstance().startRequest();
    expect([server.sent, loadRoster.mock.calls.length]).toEqual([[], 2]);
    rosterIsRead();
    expect(done).toHaveBeenCalledTimes(1);
    expect(map.initMapWithGame).toHaveBeenCalledTimes(1);
    server.drop();
    GameInfo.getInstance().startRequest();
    expect([server.sent, loadRoster.mock.calls.length]).toEqual([[], 2]);
  });

  test('reports once when it takes more than five seconds', () => {
    const time = ManualTime.install();
    GameInfo.startErrorCheck(2);
    time.advance(4999);
    load();
    time.advance(4999);
    expect(role.sendErrorReport).not.toHaveBeenCalled();
    time.advance(5000);
    expect(role.sendErrorReport.mock.calls).toEqual([[1]]);
  });

  test('a model that fails does not keep the player out', () => {
    const before = setReporter(() => {});
    role.initData.mockImplementationOnce(() => {
      throw new Error('broken');
    });
    load();
    server.answer(ROLE);
    setReporter(before);
    expect(server.sent).toHaveLength(36);
  });
});

describe('what the server told', () => {
  test('public buildings are kept by id, the museum goes to the islands', () => {
    const museum = new Map();
    Object.assign(lumo, { IslandsModel: { museum_data: museum } });
    const list = [{ public_id: 9, x: 1, is_associated: false }];
    GameData.create({ list, museum_list: [{ building_type: 2101, level: 4 }] }, 1108015);
    expect(GameData.PublicList).toEqual({ 9: { building_id: 9, x: 1, is_associated: false } });
    expect(museum.get(2101)).toEqual({ building_type: 2101, level: 4 });
  });

  test('shops are merged into one table that stays', () => {
    const shops = GameData.ShopList;
    Object.assign(lumo, {
      ShopModule: { ShopListRefreshResp: ({ id }: { id: number }) => (GameData.ShopList[id] = {} as never) },
    });
    GameData.create({ id: 5 }, 1108001);
    GameData.create({ id: 6 }, 1108001);
    expect([GameData.ShopList, Object.keys(shops)]).toEqual([shops, ['5', '6']]);
  });

  test.each([
    [[15], false],
    [[15, 16], true],
  ])('servers %j: merged is %s', (servers, isMerge) => {
    const cities = vi.fn(() => Object.values(GameData.MapSizeInfo!));
    Object.assign(lumo, { SceneData: { GetCurMapServerFilterData: cities } });
    expect(GameData.MapSizeInfo).toBeNull();
    GameData.create({ datas: servers.map((server_id) => ({ server_id, map_type: 2, width: 8 })) }, 1106014);
    expect(GameData.MapSizeInfo?.['15_2'].width).toBe(8);
    expect(GameData.MapSizeInfo).toBe(GameData.MapSizeInfo);
    expect([GameData.IsMerge, cities.mock.calls.length]).toEqual([isMerge, 1]);
  });
});

describe('the session', () => {
  test.each([
    [{ secretary_id: 3 }, ['role_create']],
    [{ rid: 0, secretary_id: 3 }, ['role_create']],
    [{ rid: 7, secretary_id: '0' }, ['Secretary_create']],
    [{ rid: 7, secretary_id: 3 }, []],
  ])('a login answered with %j', (login, opened) => {
    const send = vi.spyOn(ApplicationFacade.getInstance(), 'sendNotification').mockImplementation(() => {});
    server.login = login;
    GameMain.loginGame();
    expect(send.mock.calls.map(([name]) => name)).toEqual(opened);
    expect(server.sent).toEqual(opened.length ? [] : [{ id: ROLE }]);
    send.mockRestore();
  });

  test('commands are registered by the first start only; every start connects', () => {
    const startupCommand = vi.spyOn(ApplicationFacade.getInstance(), 'startupCommand').mockImplementation(() => {});
    const loadControl = { setTip: vi.fn(), enterGame: vi.fn() };
    GameMain.startup(loadControl);
    GameMain.startup(loadControl);
    expect([startupCommand.mock.calls.length, server.connect.mock.calls.length]).toEqual([1, 2]);
  });

  test('the loading screen goes even when something of the main screen fails', () => {
    const reports: string[] = [];
    const before = setReporter((message) => reports.push(message));
    const loadControl = { setTip: vi.fn(), enterGame: vi.fn() };
    Object.assign(lumo, {
      MallData: {
        boughtWeekLimitTimes: () => {
          throw new Error('broken');
        },
      },
    });
    GameMain.startup(loadControl);
    GameMain.onInitInfo();
    setReporter(before);
    expect(reports).toHaveLength(1);
    expect(loadControl.enterGame).toHaveBeenCalledTimes(1);
    expect(TimerQueue.isExistKey('AcrossDayTimer')).toBe(true);
  });

  test('the teardown leaves no map, no timer and no answer of the player', () => {
    const scene = { MapType: 2, changeMap: () => (scene.MapType = -1) };
    Object.assign(lumo, { SceneData: scene, EffectManager: { clear() {} } });
    map.isFirstEnterGame = false;
    GameData.create({ list: [] }, 1106009);
    TimerQueue.AcrossDayTimer();
    const reports: string[] = [];
    const before = setReporter((message) => reports.push(message));
    GameMain.clearClientData();
    setReporter(before);
    expect(reports).toEqual([]);
    expect(GameData.RoleLandList).toBeUndefined();
    expect([scene.MapType, map.isFirstEnterGame]).toEqual([-1, true]);
    expect([TimerQueue.m_pQueue, server.close.mock.calls.length]).toEqual([[], 1]);
  });
});
