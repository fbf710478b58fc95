import { beforeEach, describe, expect, test } from 'vitest';
import { land, MapStage } from '../../../tests/support/mapStage.ts';
import { standIn } from '../../../tests/support/standIn.ts';
import { ITileAction } from '../../core/shared/mapTypes.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { IsLandsMap } from './IsLandsMap.ts';
import type { ScaleIslandsMap } from './ScaleIslandsMap.ts';
import type { SingleIslandMap } from './SingleIslandMap.ts';

const LANDS = 1157001;
const UNLOCK = 1157002;
const MESSAGE = 1157003;
const OWNERS = 1157007;

let game: MapStage;
const toasts: string[] = [];
const sent: [name: string, body: unknown][] = [];

beforeEach(() => {
  game = new MapStage();
  lumo.IslandsModel.clear();
  toasts.length = sent.length = 0;
  const { sendNotification } = lumo.AppFacade;
  standIn({
    MessageTip: { AddMessageInfo: (text: string) => toasts.push(text) },
    ApplicationFacade: {
      getInstance: () => lumo.AppFacade.getInstance(),
      sendNotification: (name: string, body: unknown) => {
        sent.push([name, body]);
        sendNotification.call(lumo.AppFacade, name, body);
      },
    },
  });
});

/** Enters the islands as the player whose island lies there. */
function enter(mapType: number, x = 0, y = 0, max_range = 3): void {
  lumo.Utils.jumpArea(mapType, 3, 3, 0, { closePopups: false, animate: false, offsetX: 520, offsetY: -80 });
  const island = { hotel_level: 1, unlocked_land_count: 16, hotel_exp: 0, protect_buy_times: 0, protect_time: 0 };
  game.asked.findLast(({ id }) => id === MESSAGE)!.answer({ ...island, island_x: x, island_y: y, max_range });
}

const islands = () => lumo.Utils.getMapObject() as unknown as IsLandsMap;
const overview = () => lumo.Utils.getMapObject() as unknown as ScaleIslandsMap;
const at = (x: number, y: number): SingleIslandMap => islands().islandMapList.get(`${x}_${y}`)!;
const asked = (id: number) => game.asked.filter((question) => question.id === id);

function answer(x: number, y: number, blocks: number[], occupied: object[] = [], free: object[] = []): void {
  lumo.ApplicationFacade.sendNotification('map_show_island', {
    island_x: x,
    island_y: y,
    unlocked_land_ids: blocks,
    occupied_datas: occupied,
    unlocked_datas: free,
  });
  game.time.frames(1);
}

function drag(steps: number, dx: number, dy: number): void {
  game.touch.begin(1, 400, 600);
  for (let step = 1; step <= steps; step++) {
    game.time.frames(1);
    game.touch.move(1, 400 + dx * step, 600 + dy * step);
  }
}

/** A point of an island, in its own coordinates, on the stage. */
const onStage = (island: SingleIslandMap, x: number, y: number) => island.localToGlobal(x, y);

describe('the ground of an island', () => {
  const ground = (island: SingleIslandMap) =>
    (island.m_pMapLayer.children as readonly { name: string; islocked?: boolean }[]).map(
      ({ name, islocked }) => (islocked ? 'lock ' : '') + name,
    );

  test('grows by blocks: neighbours join, and the locks move outwards', () => {
    enter(11);
    expect(ground(at(0, 0))).toEqual([]);
    answer(0, 0, [2]);
    const locks = [1, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 15, 16].map((id) => `lock ${id}`);
    expect(ground(at(0, 0)).sort()).toEqual(['0', '2', ...locks].sort());
    const trees = at(0, 0).m_pObjectLayer.numChildren;

    // A cell of block 3.
    const requests = asked(LANDS).length;
    lumo.ApplicationFacade.sendNotification('MAP_UNLOCK_BLOCK', { row: 1, col: 5 });
    expect(asked(LANDS)).toHaveLength(requests + 1);
    const now = ground(at(0, 0));
    expect(now).toContain('2_3');
    expect(now).toContain('lock 17');
    expect(now).not.toContain('lock 3');
    expect(at(0, 0).m_pObjectLayer.numChildren).toBe(trees + 3);

    // What the server tells later, or again, does not tear the island apart.
    answer(0, 0, []);
    lumo.ApplicationFacade.sendNotification('MAP_UNLOCK_BLOCK', { row: 1, col: 5 });
    expect(ground(at(0, 0))).toEqual(now);
  });

  test('is the player’s own to grow and to build on, whichever island was told of last', () => {
    enter(11);
    const map = islands();
    answer(0, 0, [2], [land(3, 3, 7, [11, 1001])]);
    const other = map.islandsLayer.addChild(new lumo.SingleIslandMap({ islandX: 0, islandY: 1 }));
    map.islandMapList.set('0_1', other);
    const [col, row] = lumo.AppConfig.ISLAND_VERTICES.find(([x, y]) => !at(0, 0).shows(x, y))!;
    const cell = Object.assign(other.getChunkCellData(col, row)!, { realCol: col, realRow: row });
    other.curShowGids = [cell];
    lumo.MapModel.currentMapGids.push(cell);
    answer(0, 1, [], [land(col, row, 8, [22, 1002])]);
    // News that leave both islands as they are leave their buildings, too.
    lumo.ApplicationFacade.sendNotification('map_tile_act', { act: ITileAction.REFRESH });
    const blocks = lumo.MapBlockManager;
    expect([blocks.getBlock(3, 3), blocks.getBlock(col, row)].map((block) => block?.shop?.buildingId)).toEqual([
      11, 22,
    ]);

    lumo.ApplicationFacade.sendNotification('MAP_UNLOCK_BLOCK', { row: 1, col: 5 });
    expect([at(0, 0).unlockMap!.has('2_3'), other.unlockMap!.has('3')]).toEqual([true, false]);
  });

  test("of somebody else's shows no locks, and joins what was open from the start", () => {
    enter(11, 0, 0);
    lumo.IslandsModel.myIslandLocation = { islandX: 2, islandY: 2 };
    answer(0, 0, [5, 6]);
    expect(ground(at(0, 0))).toEqual(['0', '5_6']);
  });
});

describe('a tap on an island', () => {
  const tapCell = (col: number, row: number): void => {
    const [x, y] = lumo.IslandsModel.getTilePos(col, row)!;
    const island = at(0, 0);
    const place = onStage(island, x * island.scale, y * island.scale);
    islands().hitTestIsland(place.x, place.y);
  };
  const everyBlock = Array.from({ length: 38 }, (_, n) => n + 1);
  const cells = lumo.AppConfig.ISLAND_VERTICES.map(([x, y]) => ({ x, y, buildings: [] }));

  test('finds every one of its cells, though they do not lie evenly', () => {
    enter(11);
    answer(0, 0, everyBlock, [], cells);
    const found = cells.map(({ x, y }) => {
      sent.length = 0;
      tapCell(x, y);
      const [name, body] = sent[0] ?? [];
      return name === 'block_buy' ? `${(body as { col: number }).col}_${(body as { row: number }).row}` : name;
    });
    const isHotel = (index: number) => index === 4 || index === 5;
    const wanted = cells.map(({ x, y }) => (isHotel(x) && isHotel(y) ? 'myIslandCenterView' : `${x}_${y}`));
    expect(found).toEqual(wanted);
  });

  test("on somebody else's only tells about the land", () => {
    enter(11);
    answer(0, 0, everyBlock, [], cells);
    lumo.IslandsModel.myIslandLocation = { islandX: 2, islandY: 2 };
    tapCell(3, 3);
    tapCell(4, 4);
    expect(sent.map(([name]) => name)).toEqual(['map_show_island', 'block_info']);
  });

  test('on a lock asks the price of all its cells, and opens the block once the server agrees', () => {
    enter(11);
    answer(0, 0, []);
    const dialogs: Parameters<typeof lumo.UpManager.dialog>[] = [];
    standIn({
      UpManager: { dialog: (...given) => void dialogs.push(given) },
      RoleData: { Cash: 1e9, Silver: 1e9 },
    });
    Object.assign(lumo.Language.getInstance().getObject(), { 726051: '%s?' });
    const prices = lumo.Config.MapDubaiExploitPrice.slice(16, 20).map(({ Cost }) => Cost.cash);
    const total = lumo.Utils.ConvertNumberCommon(prices.reduce((sum: number, cash) => sum + Number(cash), 0));
    tapCell(1, 1);
    expect(dialogs[0][0]).toContain(total);
    dialogs[0][1]!(true);
    expect(asked(UNLOCK)[0].request.block_id).toBe(1);
    expect(at(0, 0).unlockMap!.has('1')).toBe(false);
    asked(UNLOCK)[0].answer({});
    expect([at(0, 0).unlockMap!.get('1'), lumo.IslandsModel.landCount]).toEqual([1, 20]);
  });
});

describe('the sea of islands', () => {
  test('ends at its edges: a drag stops there, and its finger moves nothing more', () => {
    enter(11, 0, 0, 0);
    answer(0, 0, [13, 14, 15, 38, 1]);
    const requests = asked(LANDS).length;
    drag(40, 100, 0);
    expect(toasts).toEqual([text('islands.leftEdge')]);
    expect(islands().x).toBeLessThanOrEqual(0);
    expect(islands().x).toBeGreaterThan(-100);
    game.touch.end(1, 4400, 600);
    expect(asked(LANDS).length).toBe(requests + 1);
  });

  test('a first look at an outer cell comes as near as it can; a later jump beyond the edge is refused', () => {
    enter(11, 3, 3);
    const map = islands();
    map.destory();
    map.removeFromParent();
    lumo.IsLandsMap.enter({ islandX: 3, islandY: 3 }, 9, 9, 900);
    expect(islands().x).toBe(750 - islands().width);
    expect([...islands().islandMapList.keys()]).toContain('3_3');
    islands().jumpTo({ islandX: 3, islandY: 3 }, 9, 9, 5000);
    expect(toasts).toEqual([text('islands.beyondEdge')]);
    expect(islands().x).toBe(750 - islands().width);
  });

  test('holds the islands that the screen reaches into, five at most, and drops land of those that are gone', () => {
    enter(11);
    const map = islands();
    const near: Record<string, string[]> = {};
    const half = { x: (map.scale * map.islandWidth) / 2, y: (map.scale * map.islandHeight) / 2 };
    for (const [name, dx, dy] of [
      ['middle', 0, 0],
      ['right corner', half.x - 50, 0],
      ['upper corner', 0, -half.y + 50],
      ['lower left side', -half.x / 2, half.y / 2 - 20],
    ] as const) {
      map.setPosition(375 - map.width / 2 - dx, 667 - map.height / 2 - dy);
      map.refreshIsland();
      near[name] = [...map.islandMapList.keys()].sort();
    }
    expect(near['right corner']).toEqual(['0_0', '0_1', '1_0', '1_1']);
    expect(near['upper corner']).toEqual(['-1_0', '-1_1', '0_0', '0_1']);
    expect(near['lower left side']).toContain('0_-1');
    for (const list of Object.values(near)) expect(list).toContain('0_0');
    answer(1, 1, [2]);
    expect([...map.islandMapList.keys()]).not.toContain('1_1');
  });

  test('a land block never shows what stands at its place on another island', () => {
    enter(11);
    const map = islands();
    const blocks = lumo.MapBlockManager;
    answer(0, 0, [], [land(3, 3, 7, [11, 1001])]);
    expect(blocks.getBlock(3, 3)?.shop?.buildingId).toBe(11);
    // Both islands are there while the view passes from one to the other.
    const other = map.islandsLayer.addChild(new lumo.SingleIslandMap({ islandX: 0, islandY: 1 }));
    map.islandMapList.set('0_1', other);
    other.curShowGids = [other.getChunkCellData(3, 3)!];
    Object.assign(other.curShowGids[0], { realCol: 3, realRow: 3 });
    answer(0, 1, [], [land(3, 3, 8, [22, 1002])]);
    expect(blocks.getBlock(3, 3)?.shop?.buildingId).toBe(22);
  });

  test.each([
    { m_bIsPlaying: false, started: 1 },
    { m_bIsPlaying: true, started: 0 },
  ])('left in the middle of a construction, it lets celebrations go on: %o', ({ m_bIsPlaying, started }) => {
    enter(11);
    const [tile] = at(0, 0).curShowGids;
    answer(0, 0, [], [land(tile.realCol, tile.realRow, 7)]);
    let unlocked = 0;
    const EffectManager = { m_bIsPlaying, unlockEffect: () => void unlocked++ };
    standIn({
      EffectManager,
      Sound: { play() {}, loadSound() {}, stop() {} },
    });
    const shop = { building_id: 5, building_type: 1001, level: 1, pos_x: 0, pos_y: 0, scale_size: 1 };
    at(0, 0).doTileAction({ act: ITileAction.ADD, tile, data: { ...shop, is_associated: false } });
    expect([at(0, 0).IsBuldingEffect, unlocked]).toEqual([true, 0]);
    lumo.Utils.getMapObject()!.destory();
    expect(unlocked).toBe(started);
  });

  test('a finger taken away by the platform ends the drag, and the land is asked for', () => {
    enter(11);
    const requests = asked(LANDS).length;
    drag(5, -20, 0);
    game.touch.cancel(1);
    expect(asked(LANDS).length).toBe(requests + 1);
    const { x } = islands();
    game.touch.begin(1, 100, 100);
    game.touch.move(1, 110, 100);
    expect(islands().x).toBe(x + 10);
  });

  test('the editor shows a place large in the middle, and the map comes back as it was', () => {
    enter(11);
    answer(0, 0, []);
    const before = [islands().x, islands().y];
    const center = { x: 2700, y: 1500 };
    for (const scale of [1.6, 2]) {
      lumo.ApplicationFacade.sendNotification('map_build_tile', { scaleBuild: true, scale, center });
      const { x, y } = at(0, 0).localToGlobal(center.x * 0.82, center.y * 0.82);
      expect([Math.round(x), Math.round(y)]).toEqual([375, 667]);
      expect(at(0, 0).m_pObjectLayer.visible).toBe(false);
    }
    lumo.ApplicationFacade.sendNotification('map_build_tile', { scaleBuild: false });
    expect([islands().x, islands().y, islands().scaleX]).toEqual([...before, 1]);
    expect(at(0, 0).m_pObjectLayer.visible).toBe(true);
  });
});

describe('the islands from afar', () => {
  const owner = (island_x: number, island_y: number, rid: number) => ({
    island_x,
    island_y,
    rid,
    owner_nick: `company ${rid}`,
    server_name: 'S1',
    head: 1,
  });

  test('show who owns them, and a tap chooses one', () => {
    enter(110, 1, 0);
    const points = asked(OWNERS)[0].request.point as { x: number; y: number }[];
    expect(points).toContainEqual({ x: 1, y: 0 });
    asked(OWNERS)[0].answer({ islandReclamations: [owner(1, 0, 7), owner(0, 0, 0), owner(9, 9, 3)] });
    const map = overview();
    const boards = [...map.islandMapList]
      .filter(([, board]) => board.visible)
      .map(([key, { nick }]) => [key, nick.text]);
    expect(boards).toEqual([['1_0', 'company 7']]);
    const { x, y } = map.getIslandPosition({ islandX: 1, islandY: 0 });
    const place = map.localToGlobal(x + 298, y + 172);
    // Without a picture its box counts.
    Object.assign(map.islandBgMapList.get('1_0')!, { width: 460, height: 265 });
    lumo.IslandsModel.curLocation = null;
    map.hitTestIsland(place.x, place.y);
    expect(lumo.IslandsModel.curLocation).toEqual({ islandX: 1, islandY: 0 });
    expect([lumo.IslandsModel.isClickMyScaleIsland, sent.at(-1)![0]]).toEqual([true, 'otherIslandCenterView']);
  });

  test('two fingers scale them within limits, the next two go on from there', () => {
    enter(110);
    const map = overview();
    const pinch = (from: number, to: number): number => {
      game.touch.begin(1, 375 - from / 2, 600);
      game.touch.begin(2, 375 + from / 2, 600);
      const middle = map.globalToLocal(375, 600);
      game.touch.move(1, 375 - to / 2, 600);
      game.touch.move(2, 375 + to / 2, 600);
      const after = map.globalToLocal(375, 600);
      expect(Math.hypot(after.x - middle.x, after.y - middle.y), `${from} to ${to}`).toBeLessThan(0.01);
      game.touch.end(1, 375 - to / 2, 600);
      game.touch.end(2, 375 + to / 2, 600);
      return map.m_pCurrentScale;
    };
    expect(pinch(100, 280)).toBeCloseTo(1.2);
    expect(pinch(100, 280)).toBeCloseTo(1.4);
    expect(pinch(100, 700)).toBe(1.5);
    expect(pinch(700, 10)).toBeCloseTo(1.5 - 690 / 900);
    expect(pinch(700, 10)).toBe(0.5);
    expect([map.anchorX, map.anchorY]).toEqual([0, 0]);
    // An island that is jumped to comes to the middle at every scale.
    map.jumpTo({ islandX: 2, islandY: 1 });
    const middle = map.globalToLocal(375, 667);
    expect(map.getTileByPos(middle.x, middle.y)).toEqual({ islandX: 2, islandY: 1 });
    // So it does on a journey, which names a tile as well.
    const place = map.getPosition();
    lumo.IslandsModel.curLocation = { islandX: 2, islandY: 1 };
    lumo.Utils.jumpArea(110, 9, 9, 0, { closePopups: false, animate: false });
    expect(map.getPosition()).toEqual(place);
  });

  test('none is missing on the screen, wherever that lies', () => {
    enter(110);
    const map = overview();
    const everywhere = Array.from({ length: 49 }, (_, n) => ({ islandX: Math.floor(n / 7) - 3, islandY: (n % 7) - 3 }));
    for (let n = 0; n < 60; n++) {
      map.setPosition(-1500 + 37 * n, -900 + 23 * n);
      const onScreen = everywhere.filter((location) => {
        const corner = map.getIslandPosition(location);
        const { x, y } = map.localToGlobal(corner.x + 299, corner.y + 172);
        return x > 0 && x < 750 && y > 0 && y < 1334;
      });
      expect(map.getScreenIsland()).toEqual(expect.arrayContaining(onScreen));
    }
  });

  test('the sea goes on where no islands are, and nobody is asked about it', () => {
    enter(110);
    const requests = asked(OWNERS).length;
    overview().setPosition(9000, 0);
    overview().refreshSea();
    overview().refreshIsland();
    expect([overview().islandMapList.size, asked(OWNERS).length]).toEqual([0, requests]);
    const { x, y } = overview().globalToLocal(0, 0);
    const tiles = overview().seaLayer.children.map((tile) => [tile.x - x, tile.y - y]);
    expect(tiles.some(([left, top]) => left <= 0 && top <= 0)).toBe(true);
    expect(tiles.some(([left, top]) => left + 482 >= 750 && top + 468 >= 1334)).toBe(true);
  });
});
