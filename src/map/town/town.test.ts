/*
 * Checks the town map on a simulated stage whose clock the tests move by hand. Before each test a
 * new stage is set up and the outgoing calls are diverted into `told`; afterwards the spies are
 * restored and the current map is destroyed. Most tests go in through `enterTown`, feed land
 * answers with `tell` and then look at positions, children or `told`.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { land, MapStage } from '../../../tests/support/mapStage.ts';
import { standIn } from '../../../tests/support/standIn.ts';
import { lumo } from '../../lumo.ts';
import type { TownMap } from './TownMap.ts';

/**
 * The type of the company's building. On the map its id is the negative of this.
 */
const COMPANY = 3050;

let game: MapStage;
const told: unknown[] = [];

beforeEach(() => {
  game = new MapStage();
  told.length = 0;
  // Just enough for the black market; at 13 it is still closed.
  lumo.RoleData.CompanyLevel = 14;
  standIn({
    MessageTip: { AddMessageInfo: (text: string) => told.push(text) },
    MainTaskModule: { CheckFinishTask: (key: string) => told.push(key) },
  } as object);
  // Notifications are only noted and not carried out, so no window opens.
  vi.spyOn(lumo.ApplicationFacade, 'sendNotification').mockImplementation((name) => void told.push(name));
  // Vitest runs a function returned from `beforeEach` as the cleanup after the test.
  return () => {
    vi.restoreAllMocks();
    lumo.Utils.getMapObject()?.destory();
  };
});

function enterTown(row = 4, col = 4): TownMap {
  lumo.Utils.jumpArea(1, row, col, 0, { closePopups: false, animate: false });
  // Lets the deferred part of `showAreaData` run, which creates the festive effects among other
  // things.
  game.time.frames(2);
  return lumo.Utils.getMapObject() as unknown as TownMap;
}

/**
 * Hands the map an answer as if from the server, with only the two lists filled in.
 */
const tell = (map: TownMap, ...lands: ReturnType<typeof land>[]): void =>
  map.loadVisibleAreaData({ occupied_datas: lands, unlocked_datas: [] } as never);
const set = (key: string, value: number): void => {
  lumo.Config.System[key] = { Key: key, Value: value } as never;
};

test("the city's own buildings stand whatever the server says of the land", () => {
  const map = enterTown(7, 0);
  // The same answer comes twice to show that the city's buildings do not pile up: one company
  // building must remain.
  tell(map, land(1, 4, 7, [5, 1003]));
  tell(map, land(1, 4, 7, [5, 1003]));
  const company = map.getMapListInfo(0, 7)!;
  expect([company.isNpc, company.roleInfo.rid, company.buildings.map((one) => one.building_id)]).toEqual([
    ...[true, 7],
    [-COMPANY],
  ]);
  // On a visit the same building must have owner 0 instead of the player's 7.
  lumo.SceneData.show(1, 0, { visit: { other_rid: 9 } as never });
  tell(map);
  expect(map.getMapListInfo(0, 7)!.roleInfo.rid).toBe(0);
});

test('the map ends where its ground ends; a block that the town lacks leaves it where it is', () => {
  const map = enterTown();
  map.setPosition(500, 500);
  expect(map.getPosition()).toEqual({ x: 0, y: 0 });
  map.setPosition(-9999, -9999);
  // The screen is 750 by 1334 and the scaled map 4657 by 3498, so the far corner is at (-3897,
  // -2164).
  expect(map.getPosition()).toEqual({ x: 750 - 4657 + 10, y: 1334 - 3498 });
  const { x, y } = map;
  map.moveToJump(9, 9);
  expect(map.getPosition()).toEqual({ x, y });
  map.jump(4, 4);
  const block = map.getPosByRC(4, 4);
  // Half the screen is (375, 667). A precision of -1 allows differences below 5 pixels, which
  // leaves room for truncated coordinates.
  expect([map.x + block.x, map.y + block.y]).toEqual([expect.closeTo(375, -1), expect.closeTo(667, -1)]);
});

test('what comes to the middle is looked for there', () => {
  const map = enterTown(4, 0);
  const harbour = map.getPosByRC(10, 5);
  map.setPositionToCenter(harbour.x, harbour.y);
  // No frames pass in between, so `setPositionToCenter` must have done the search itself.
  expect([lumo.SceneData.PosX, lumo.SceneData.PosY]).toEqual([10, 5]);
});

test('the black market has its harbour from a level on, also when that level is reached in the town', () => {
  lumo.RoleData.CompanyLevel = 13;
  const map = enterTown();
  expect([map.entryBuilding, map.checkClick(375, 667)]).toEqual([null, false]);
  lumo.RoleData.CompanyLevel = 14;
  // The notification builds the ship, and the direct call after it must not add a second one.
  map.m_pMediator!.handleNotification({ name: lumo.MapCommand.MAP_BUILD_BLACK_MARKET } as never);
  map.addBlackShip();
  expect(map.children.filter((child) => child === map.BlackMarket)).toHaveLength(1);
  const building = map.entryBuilding!;
  // The size is set by hand so that the middle of the house is known: (100, 80) in its own space.
  [building.width, building.height] = [200, 160];
  const { x, y } = map.getEntryBuildingPos();
  map.setPositionToCenter(x, y);
  told.length = 0;
  const middle = building.localToGlobal(100, 80);
  expect([map.checkClick(middle.x, middle.y), told]).toEqual([true, ['CREATE_MAINVIEW']]);
  // The ship beside it is part of the view.
  expect(map.checkClick(middle.x - 300, middle.y)).toBe(false);
  // With the level lowered the click is still taken, but it adds a message instead of opening the
  // view again.
  lumo.RoleData.CompanyLevel = 13;
  expect([map.checkClick(middle.x, middle.y), told]).toEqual([true, ['CREATE_MAINVIEW', expect.any(String)]]);
});

test('a visited town stands lower, and has no black market', () => {
  const { y } = enterTown();
  lumo.SceneData.visitMap({ other_rid: 9, x: 4, y: 4 } as never);
  game.time.advance(6000);
  const map = lumo.Utils.getMapObject() as unknown as TownMap;
  // The shift shows in full because the map is far enough from its upper edge here.
  expect([map.y, map.BlackMarket]).toEqual([y + 200, null]);
  expect(told).toContain('dreamVisit');
});

test('lamps and trees stand around the screen only, on every repeat of the ground', () => {
  lumo.Utils.jumpArea(2, 30, 30, 1, { closePopups: false, animate: false });
  const map = lumo.Utils.getMapObject() as unknown as TownMap;
  // The live collection, so each call of `show` reads what is set up at that moment.
  const lamps = map.m_pDecorationManager!.m_pObjects;
  const show = (): string[] => {
    map.showMap();
    map.showDecoration();
    return [...lamps.values()].map(({ x, y }) => `${x},${y}`).sort();
  };
  const before = show();
  expect(before.length).toBeGreaterThan(10);
  // Showing the same place twice must change nothing.
  expect(show()).toEqual(before);
  // Moves the view by one repeat of the ground, 4908 unscaled pixels. The same places must come
  // back, each with x larger by 4908.
  map.setPosition(map.x - 4908 * map.scale, map.y);
  const after = show();
  const moved = before.map((place) => place.split(',').map(Number)).map(([x, y]) => `${x + 4908},${y}`);
  expect(after).toEqual(moved.sort());
  // What stood around the old place must be gone from the layer as well.
  expect(map.m_pObjectLayer.numChildren).toBe(after.length);
});

test('without its switch the town has no traffic and no festival', () => {
  // Has to come before `enterTown`, since the constructor reads this switch.
  set('Traffic_Open', 0);
  const map = enterTown();
  tell(map);
  game.time.advance(20000);
  expect([map.m_pTrafficManager!.m_pSceneTraffics.length, map.CommonNewYearEffect]).toEqual([0, null]);
});

test('festive figures dance around the screen, and fireworks go up while their places are seen', () => {
  set('Spring_Festival_Effect_Open', 1);
  // A fixed number makes the random choices the same on each run.
  vi.spyOn(Math, 'random').mockReturnValue(0.99);
  const played: string[] = [];
  const { ImageEffect } = lumo;
  // Effects are noted by name and not played.
  const run = vi.spyOn(ImageEffect, 'runAction').mockImplementation(({ EFF_NAME }) => void played.push(EFF_NAME));
  const map = enterTown(0, 0);
  tell(map);
  expect(Object.keys(map.CommonNewYearEffect!.effList)).toEqual(['2692', '2937', '3056', '3873']);
  // The holiday village lies at (1100, 2250) of the map's own space.
  map.setPositionToCenter(1100, 2250);
  tell(map);
  played.length = 0;
  game.time.advance(3000);
  // One rocket has gone up by 3000, and the two others follow within the next 400.
  expect(played).toEqual(['Eff_FireworksRed']);
  game.time.advance(400);
  expect(played).toEqual(['Eff_FireworksRed', 'Eff_FireworksGreen', 'Eff_FireworksYellow']);
  map.setPositionToCenter(4000, 3000);
  tell(map);
  game.time.advance(9000);
  // Out of sight nothing more is launched: the count stays at 3 and no place is left in the list.
  expect([played.length, map.FireworksManager!.FireworksArray.length]).toEqual([3, 0]);
  run.mockRestore();
});

test('birds fly in two flocks, and none after the town was left', async () => {
  // Birds are started only when `isApk` says yes.
  vi.spyOn(lumo.SourceUtils, 'isApk').mockReturnValue(true);
  vi.spyOn(lumo.ImageEffect, 'loadSpriteAnimation').mockImplementation((name, loaded) => {
    // The picture counts as loaded one microtask later, which is why the test awaits a resolved
    // promise before it counts birds.
    void Promise.resolve().then(() => loaded?.());
    return new lumo.EImageSprite(name);
  });
  const map = enterTown();
  const birds = lumo.Bery.getInstance();
  await Promise.resolve();
  expect(map.m_pBeryLayer.numChildren).toBeGreaterThan(3);
  const [bird] = map.m_pBeryLayer.children;
  const { x } = bird;
  game.time.advance(1000);
  expect([bird.x > x, birds.times]).toEqual([true, 1]);
  game.time.advance(30000);
  await Promise.resolve();
  expect(birds.times).toBe(2);
  map.destory();
  game.time.advance(300000);
  // However long the clock runs on after `destory`, no further flock may start and the layer stays
  // empty.
  expect([birds.times, map.m_pBeryLayer.numChildren]).toEqual([0, 0]);
});
