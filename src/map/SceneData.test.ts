/*
 * Feeds server messages to `SceneData` and checks what the shown map, the player's own lists and
 * the filter lists make of them. Every test starts on map type 2, server 1, so a message for
 * another type is about a map that is not on show. `GameData.create` fills the own lists by
 * message id before a land is taken back, and `BlockDataRefresh` puts the block on the map. Only
 * the visits need the game's clock to move.
 */
import { beforeEach, expect, test } from 'vitest';
import { land, MapStage } from '../../tests/support/mapStage.ts';
import { standIn } from '../../tests/support/standIn.ts';
import { lumo } from '../lumo.ts';
import type { GResLandRefresh, RoleDetail } from '../net/messages.ts';
import { ThumbnailFilterType } from '../ui/sharedEnums.ts';

let game: MapStage;

beforeEach(() => {
  game = new MapStage();
  lumo.Utils.jumpArea(2, 30, 30, 1, { closePopups: false, animate: false });
});

/**
 * Taken once, before the first stage is made, so the tests count on `lumo` keeping this same
 * object.
 */
const { SceneData } = lumo;

test('a told block changes the shown map only, and is made when nobody knew it', () => {
  const sealed = { close_time: 900, official_nick: 'Ann' };
  // The same block of role 5 each time; only the map type differs.
  const taken = (map_type: number) =>
    ({
      map_type,
      status: 4,
      occupied_data: { ...land(30, 31, 5, [8, 1001]), ...sealed },
    }) as unknown as GResLandRefresh;
  SceneData.BlockDataRefresh(taken(3));
  expect(SceneData.GetBlockData(30, 31)).toBe(null);
  // With `false` the message for map 3 is accepted although map 2 is on show.
  SceneData.BlockDataRefresh(taken(3), false);
  SceneData.BlockDataRefresh({ map_type: 2, status: 1, unlocked_data: { x: 3, y: 4, buildings: [] } } as never);
  expect(SceneData.GetBlockData(30, 31)).toMatchObject({ col: 30, row: 31, roleInfo: { rid: 5 }, ...sealed });
  expect(SceneData.GetBlockData(3, 4)).toMatchObject({ status: 1, roleInfo: { rid: 0 } });
});

test('a land that was taken back loses its buildings, here and in the own lists', () => {
  const idle: number[] = [];
  standIn({ StaffData: { setLeisureByBuildingId: (id: number) => idle.push(id) } } as object);
  // One entry serves both lists, as a shop and as the land under it, so building 8 is at column 30
  // in each and 9 at column 29.
  const shop = (building_id: number, x: number) => ({ building_id, building_type: 1001, map_type: 2, x, y: 31 });
  lumo.GameData.create({ list: [shop(8, 30), shop(9, 29)] }, 1108001);
  lumo.GameData.create({ list: [shop(8, 30), shop(9, 29)] }, 1106009);
  // Puts building 8 on the shown block first, so that the reset has something to clear.
  SceneData.BlockDataRefresh({ map_type: 2, status: 4, occupied_data: land(30, 31, 7, [8, 1001]) } as never);
  SceneData.RefreshBlockReset({ lands: [{ map_type: 2, x: 30, y: 31 }] });
  expect(SceneData.GetBlockData(30, 31)).toMatchObject({ buildings: [], roleInfo: { rid: 0 } });
  expect([Object.keys(lumo.GameData.ShopList), SceneData.LandList.map(({ x }) => x), idle]).toEqual([['9'], [29], [8]]);
});

test('a land that is taken back during the business competition leaves the company all the same', () => {
  standIn({ StaffData: { setLeisureByBuildingId() {} } } as object);
  const shop = { building_id: 8, building_type: 1001, map_type: 2, x: 30, y: 31 };
  lumo.GameData.create({ list: [shop] }, 1108001);
  lumo.GameData.create({ list: [shop] }, 1106009);
  // Another map is on show now, so the own lists must be cleaned without relying on the shown
  // blocks.
  SceneData.show(lumo.AppConfig.MAP_BC);
  SceneData.RefreshBlockReset({ lands: [shop] });
  expect([lumo.GameData.ShopList, lumo.GameData.RoleLandList?.list]).toEqual([{}, []]);
});

test('land limits grow by level and by item', () => {
  lumo.RoleData.RoleDetail = { map_develop_limit_upper: 2 } as RoleDetail;
  // Read from the table, so that the check is about the 5 on top and not about the configured
  // limit.
  const basic = Number(lumo.Config.District[3].BuyLandLimit);
  SceneData.RefreshLandLimit(9032, 3, false);
  expect([SceneData.GetLandLimit(3), SceneData.GetLandLimit(99)]).toEqual([basic + 5, 0]);
});

test('lists name the servers of a map and the districts that are open', () => {
  // The key stands for clan 9 and type 50. None of the lists below may name this district, though
  // its size is known.
  lumo.MapModel.setMapSize('9_50', 12, 12);
  // The pattern joins a map's title and its server: 500103 gives "B" for type 3, hence "B 1" and
  // "B 8".
  const titles = { 'map.numbered': '%s %s', 500103: 'B', 500105: 'D', 500101: 'town', 500102: 'A', 500150: 'clan' };
  Object.assign(lumo.Language.getInstance().getObject(), titles);
  const servers = SceneData.GetCurMapServerFilterData(3).map(({ server_id, title }) => [server_id, title]);
  expect([servers, SceneData.GetCurMapServerFilterData(5)]).toEqual([
    [
      [1, 'B 1'],
      [8, 'B 8'],
    ],
    [],
  ]);
  lumo.RoleData.CompanyLevel = 10;
  expect(SceneData.GetThumbnailFilterData(ThumbnailFilterType.AFT_AREA_TYPE).map(({ value }) => value)).toEqual([
    1, 2, 3,
  ]);
});

test('a visit shows the company building of the other town, or the block that was asked for', () => {
  const visited: unknown[] = [];
  // `enter` takes the row first; the pair is turned round to column and row, like X and Y below.
  standIn({ TownMap: { enter: (row: number, col: number) => visited.push([col, row]) } } as object);
  // A place of -1 names no block, so the company building is shown. The second visit has y 0,
  // which is a real row and must not count as missing.
  const visit = { other_rid: 12, state: 1, x: -1, y: -1 };
  for (const at of [visit, { ...visit, other_rid: 13, x: 3, y: 0 }]) {
    SceneData.visitMap(at as never);
    // The clouds have to close first.
    game.time.advance(6000);
  }
  const { X, Y } = Object.values(lumo.Config.RoleNpc).find(({ NpcType }) => NpcType === 3050)!;
  expect(visited).toEqual([
    [X, Y],
    [3, 0],
  ]);
  expect([SceneData.isOnlyLook, SceneData.visitState, SceneData.isVisiting]).toEqual([true, true, true]);
});
