/*
 * Plays the server for the map model: the stage collects each question in `game.asked`, and a test
 * answers it, refuses it or lets time pass. The tests then look at the shown map, at `SceneData`
 * or at the purse. They follow two paths, from the choice of a map to its entry, and from the
 * blocks on the screen to the land put on them. The questions and the game's clock belong to the
 * stage, so a new one is made before every test, with the device's storage emptied.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { hearNothingElse } from '../../tests/support/hearNothingElse.ts';
import { emptyStorage } from '../../tests/support/localStorage.ts';
import { land, MapStage } from '../../tests/support/mapStage.ts';
import { standIn } from '../../tests/support/standIn.ts';
import { lumo } from '../lumo.ts';
import { abandonRequests, refuseOldestRequest } from '../net/endings.ts';
import type { MapBase } from './ground/MapBase.ts';

const LAND_LIST = 1106001;
const ENTER_MAP = 1106017;
let game: MapStage;

beforeEach(() => {
  game = new MapStage();
  emptyStorage();
});

afterEach(() => vi.unstubAllGlobals());

const shownMap = () => lumo.Utils.getMapObject() as unknown as MapBase;
/**
 * Filters anew at each call, so a list taken before an answer does not show the questions that the
 * answer sets off.
 */
const asks = (id: number) => game.asked.filter((question) => question.id === id);
/**
 * Goes past `MapModel.jumpArea`, so the map opens without an ENTER_MAP question to be answered
 * first.
 */
const enter = (mapType: number, serverId = 1) =>
  lumo.Utils.jumpArea(mapType, 30, 30, serverId, { closePopups: false, animate: false });
/**
 * The ids rise from 90 in the order of the arguments, which makes the first place named the oldest
 * shop.
 */
const shops = (...places: [mapType: number, serverId: number, x?: number, y?: number][]) =>
  lumo.GameData.create(
    { list: places.map(([map_type, server_id, x, y], n) => ({ building_id: 90 + n, map_type, server_id, x, y })) },
    1108001,
  );

test('land that was asked for the last map is not put on this one', () => {
  enter(2);
  enter(3);
  // Two maps were entered, but the question for map 3 waits until the one for map 2 has ended.
  const [first, ...rest] = asks(LAND_LIST);
  expect([first.request.map_type, rest]).toEqual([2, []]);

  first.answer({ occupied_datas: [land(30, 30, 5, [1, 1001])], unlocked_datas: [] });
  expect(shownMap().getMapListsInfo()).toEqual({});
  const second = asks(LAND_LIST)[1];
  expect(second.request.map_type).toBe(3);
  second.answer({ occupied_datas: [land(31, 30, 6)], unlocked_datas: [] });
  expect(shownMap().getMapListInfo(31, 30)?.roleInfo.rid).toBe(6);
});

test('a refused question for land does not hold up the next', () => {
  enter(2);
  const map = shownMap();
  // Brings other blocks onto the screen; the same rectangle again would not be asked for.
  map.setPosition(map.x - 900, map.y);
  map.refresh();
  expect(asks(LAND_LIST)).toHaveLength(1);
  refuseOldestRequest();
  expect(asks(LAND_LIST)).toHaveLength(2);
  // Nobody answers this one either, and the map would stay bare.
  hearNothingElse(game.time);
  expect(asks(LAND_LIST)).toHaveLength(3);
  hearNothingElse(game.time);
  expect(asks(LAND_LIST)).toHaveLength(4);
});

test('the same land is asked for once, but the place is remembered at every rest', () => {
  enter(2);
  asks(LAND_LIST)[0].answer({ occupied_datas: [], unlocked_datas: [] });
  // Overwrites the remembered place, so that the values below can only come from the refresh.
  lumo.LocalData.setLastMapVisit(0, 0, 0, 0);
  shownMap().refresh();
  expect(asks(LAND_LIST)).toHaveLength(1);
  // The storage returns strings, in the order type, server, column, row; `initMapWithGame` turns
  // them into numbers.
  expect(lumo.LocalData.getLastMapVist()).toEqual(['2', '1', '30', '30']);
});

test('the first map is the last visited one, else the highest with a shop, else the town', () => {
  // Ends what is still open and empties the list, so that only the questions of this start are
  // returned. Without arguments the remembered visit stays as it was.
  const start = (...last: [number, number, number, number] | []) => {
    abandonRequests();
    game.asked.length = 0;
    if (last.length) lumo.LocalData.setLastMapVisit(...last);
    lumo.MapModel.initMapWithGame();
    return asks(ENTER_MAP).map(({ request }) => [request.map_type, request.server_id]);
  };
  shops();
  expect(start()).toEqual([[1, 0]]);
  // Type 11 is the island, which never counts as home. Of the two shops on type 5 the one with
  // server 8 comes first, and an equal type does not replace it.
  shops([2, 1], [5, 8], [11, 0], [5, 1]);
  expect(start()).toEqual([[5, 8]]);
  // Without a clan its district cannot be entered.
  expect(start(50, 0, 3, 3)).toEqual([[5, 8]]);
  const arrival = (col: number, row: number): number[] => {
    // A remembered map that can be entered is opened without asking the server, so the place is
    // read from `SceneData`.
    expect(start(3, 8, col, row)).toEqual([]);
    const { MapType, serverId, PosX, PosY } = lumo.SceneData;
    return [MapType, serverId, PosX, PosY];
  };
  expect(arrival(10, 11)).toEqual([3, 8, 10, 11]);
  // The map has become smaller, as a clan's district is after a change of clans: now that is beyond its edge.
  expect(arrival(55, 50)).toEqual([3, 8, 20, 20]);
});

test('an answer without a place leads to the oldest shop there, else to the middle', () => {
  // These get the ids 90, 91 and 92. On server 8 only 91 and 92 count, and 91 wins with column 11,
  // row 12. Map 2 has no shop, so its middle is taken.
  shops([3, 1, 1, 1], [3, 8, 11, 12], [3, 8, 7, 9]);
  const place = (mapType: number, serverId: number) => {
    const { col, row } = lumo.MapModel.getMapInitPos(mapType, serverId);
    return [col, row];
  };
  expect([place(3, 8), place(2, 1)]).toEqual([
    [11, 12],
    [30, 30],
  ]);
  // A clan's district has its size under the clan.
  standIn({ ClanInfo: { ClanId: 77 } } as object);
  lumo.MapModel.setMapSize('77_50', 24, 16);
  expect(place(50, 0)).toEqual([12, 8]);
  // The place of a clan mate's shop may come without the district's level, or with the clan's.
  for (const level of [0, 1]) lumo.MapModel.visitOtherClanMap(77, level, 3, 3);
  // The size of the own district is not overwritten by a visit, so the middle of 24 by 16 remains.
  expect(place(50, 0)).toEqual([12, 8]);
});

test('the town has its size whatever server it names', () => {
  // The server comes first here, while `getMapInitPos` takes the map type first.
  const sizeAt = (serverId: number) => {
    const { col, row } = lumo.MapModel.getMapTileMaxGid(serverId, 1);
    return [col, row];
  };
  lumo.GameData.clear();
  lumo.GameData.create({ datas: [{ server_id: 7, map_type: 1, width: 11, height: 9 }] }, 1106014);
  expect([sizeAt(0), sizeAt(7), lumo.SceneData.MapWidth(0, 1)]).toEqual([[11, 9], [11, 9], 11]);
  const answer = { map_type: 1, server_id: 7, clan_id: 5, width: 12, height: 9, x: 3, y: 3 };
  lumo.MapModel.GResJumpArea(answer);
  expect(sizeAt(0)).toEqual([12, 9]);
});

test('collected income counts a second after the server has told the sum', () => {
  lumo.RoleData.Cash = 10;
  lumo.MapModel.ShopIncomeCollectReq();
  game.asked.at(-1)!.answer({ total_cash: 500 });
  game.time.advance(999);
  expect(lumo.RoleData.Cash).toBe(10);
  game.time.advance(1);
  expect(lumo.RoleData.Cash).toBe(500);
});

test('income that comes in while some is being collected is collected, too', () => {
  lumo.RoleData.Cash = 10;
  // The second tap is not swallowed while the first is open. The sum of 500 is then passed over
  // because another is awaited; if it were not, it would change the purse first and the 530 would
  // be dropped as too late.
  for (let tap = 0; tap < 2; tap++) lumo.MapModel.ShopIncomeCollectReq();
  for (const total_cash of [500, 530]) game.asked.at(-1)!.answer({ total_cash });
  game.time.advance(1000);
  expect(lumo.RoleData.Cash).toBe(530);
});

test.each([
  ['something is bought meanwhile', { Cash: 300 }, 300],
  ['another company logs in', { RoleID: 77 }, 500],
])('the sum of collected income comes too late when %s', (_, change, left) => {
  // Both values are noted when the answer arrives and compared a second later. In the first case
  // 300 is no longer 500; in the second the cash is equal and only the other `RoleID` keeps the
  // 501 out.
  Object.assign(lumo.RoleData, { Cash: 500, RoleID: 76 });
  lumo.MapModel.ShopIncomeCollectReq();
  game.asked.at(-1)!.answer({ total_cash: 501 });
  Object.assign(lumo.RoleData, change);
  game.time.advance(1000);
  expect(lumo.RoleData.Cash).toBe(left);
});
