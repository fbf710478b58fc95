import { beforeEach, expect, test } from 'vitest';
import { land, MapStage } from '../../../tests/support/mapStage.ts';
import { standIn } from '../../../tests/support/standIn.ts';
import { IMapBlockStatus, IMiniMapType, ITileAction } from '../../core/shared/mapTypes.ts';
import { Container } from '../../engine/display/Container.ts';
import { lumo } from '../../lumo.ts';
import type { MapBase } from './MapBase.ts';
import { MapBlockPos } from '../blocks/MapBlockPos.ts';
import { TileVertex } from './TileVertex.ts';

const SHOP = 1003;
const TREE = 4001;
/** Covers two by two blocks. */
const STADIUM = 2008;

let game: MapStage;
let map: MapBase;
/** Which blocks were drawn anew. */
const drawn: string[] = [];
const uses: unknown[] = [];
/** What the tasks were told. */
const done: string[] = [];

beforeEach(() => {
  game = new MapStage();
  drawn.length = uses.length = done.length = 0;
  standIn({
    MapBlockManager: {
      blockWithGids() {},
      showBlockSign() {},
      cleanBlocks() {},
      clearBlock() {},
      removeBlockSprites() {},
      blockVisible() {},
      getBlock: () => null,
      getPublicBuildingRadiationBlocks: () => [],
      shopBlockData: ({ realCol, realRow }: TileVertex) => drawn.push(`${realCol},${realRow}`),
    },
    BlockData: {
      updateBigPublicBlock: (_map: number, col: number, row: number, use: number) => uses.push([col, row, use]),
    },
    MainTaskModule: { CheckFinishTask: (key: string) => done.push(key) },
    BuildEffectData: class {},
    BuildingEffect: class extends lumo.BuildingSprite {
      static last: { buildEffect: { callback(data: object): void; target: object } };
      showEffect(buildEffect: never) {
        Object.assign(standInEffect, { data: buildEffect });
      }
    },
  } as object);
  lumo.Utils.jumpArea(2, 30, 30, 1, { closePopups: false, animate: false });
  map = lumo.Utils.getMapObject() as unknown as MapBase;
});

const standInEffect = {} as { data: { callback(data: object): void; target: object } };
const block = (col: number, row: number) => map.getMapListInfo(col, row)!;
const vertex = (col: number, row: number) => lumo.MapModel.getTileVertex(col, row)!;
const types = (col: number, row: number) => block(col, row).buildings.map(({ building_type }) => building_type);
const building = (building_id: number, building_type: number) => ({
  building_id,
  building_type,
  level: 1,
  pos_x: 0,
  pos_y: 0,
  scale_size: 1,
  is_associated: false,
});

/** The four blocks of a plot that lies whole on the screen. */
function plot(): [col: number, row: number][] {
  const start = lumo.MapModel.currentMapGids.find((v) => v.groups.length === 3 && v.groupStartGid() === v)!;
  return [start, ...start.groups].map(({ realCol, realRow }) => [realCol, realRow]);
}

function tell(...lands: ReturnType<typeof land>[]): void {
  game.asked.at(-1)!.answer({ occupied_datas: lands, unlocked_datas: [{ x: 28, y: 28, buildings: [] }] });
  drawn.length = 0;
}

test('the answer tells who owns what; blocks it leaves out are locked', () => {
  tell(land(30, 30, 7, [5, SHOP]), land(31, 30, 9));
  const status = [30, 31, 28, 27].map((col) => map.getBlockStatus(col, col === 28 ? 28 : 30));
  const { Self, Occupy, Open, Lock } = IMapBlockStatus;
  expect(status).toEqual([Self, Occupy, Open, Lock]);
  expect([types(30, 30), lumo.SceneData.BuildingData[5].level]).toEqual([[SHOP], 1]);
});

test('a new shop plays its construction, during which the map takes no touch', () => {
  tell(land(30, 30, 7));
  map.doTileAction({ act: ITileAction.ADD, tile: vertex(30, 30), data: building(6, SHOP) });
  expect([types(30, 30), drawn, uses, map.IsBuldingEffect]).toEqual([[SHOP], ['30,30'], [[30, 30, 3]], true]);
  const { x } = map;
  game.touch.begin(1, 300, 300);
  game.touch.move(1, 400, 300);
  game.touch.end(1, 400, 300);
  const { data } = standInEffect;
  data.callback.call(data.target, data);
  expect([map.x, map.IsBuldingEffect, done.at(-1)]).toEqual([x, false, 'shopNum']);
  game.touch.begin(1, 300, 300);
  game.touch.move(1, 400, 300);
  expect(map.x).toBe(x + 100);
});

test('a building larger than a block stands on its whole plot, and leaves all of it', () => {
  const blocks = plot();
  const [[col, row], , , last] = blocks;
  tell(...blocks.map(([x, y]) => land(x, y, 7)));
  map.doTileAction({ act: ITileAction.ADD, tile: vertex(...last), data: building(6, STADIUM) });
  expect(blocks.map(([x, y]) => types(x, y))).toEqual([[STADIUM], [STADIUM], [STADIUM], [STADIUM]]);
  expect(drawn).toEqual([`${col},${row}`]);
  map.doTileAction({ act: ITileAction.REMOVEBUILDING, tile: vertex(col, row), data: building(6, STADIUM) });
  expect([blocks.flatMap(([x, y]) => types(x, y)), uses.at(-1)]).toEqual([[], [col, row, 2]]);
});

test('land can be cleared, given up and moved', () => {
  tell(land(30, 30, 7, [5, SHOP], [6, TREE]), land(31, 30, 7));
  map.doTileAction({ act: ITileAction.ENV_ADD, tile: vertex(30, 30), data: [building(8, TREE)] });
  expect(types(30, 30)).toEqual([SHOP, TREE, TREE]);
  map.doTileAction({ act: ITileAction.CLEARENV, tile: vertex(30, 30) });
  const [from, to] = [
    { col: 30, row: 30 },
    { col: 31, row: 30 },
  ];
  map.doTileAction({ act: ITileAction.BLOCKMOVE, oldBlock: from, newBlock: to });
  expect([types(30, 30), types(31, 30), map.IsBuldingEffect]).toEqual([[], [SHOP], false]);
  // Trees that everybody waters are nobody's.
  map.getMapListInfo(31, 30)!.isNpc = true;
  map.doTileAction({ act: ITileAction.BLOCKDISCARD, tile: vertex(31, 30), data: false });
  expect([types(31, 30), map.getBlockStatus(31, 30)]).toEqual([[], IMapBlockStatus.Open]);
  // Nobody knows this block, and that one is not on the screen.
  map.doTileAction({ act: ITileAction.ADD, tile: vertex(29, 29), data: building(9, SHOP) });
  map.doTileAction({ act: ITileAction.NPCOPEN, col: 2, row: 2 });
});

test('what the server has told of a block before its answer changes nothing twice', () => {
  const [tile, shop, { Buy, Shop }] = [vertex(30, 30), building(5, SHOP), IMiniMapType];
  tell(land(30, 30, 7, [5, SHOP]));
  map.doTileAction({ act: ITileAction.ADD, tile, data: shop });
  expect(types(30, 30)).toEqual([SHOP]);
  for (const act of [ITileAction.REMOVEBUILDING, ITileAction.REMOVEALL] as const) {
    block(30, 30).buildings = [];
    map.doTileAction({ act, tile, data: shop });
  }
  expect(uses).toEqual([Shop, Buy, Buy].map((use) => [30, 30, use]));
});

test('the editor sees one block large, and gives the map back as it was', () => {
  const { x, y, scale } = map;
  const center = { x: vertex(30, 30).realX, y: vertex(30, 30).realY };
  map.showBuildTile({ scaleBuild: true, scale: 1.5, center });
  const at = map.localToGlobal(center.x * map.scale, center.y * map.scale);
  expect([map.scale, map.m_pObjectLayer.visible, Math.round(at.x / 2), Math.round(at.y / 2)]).toEqual([
    1.5,
    false,
    188,
    334,
  ]);
  map.showBuildTile({ scaleBuild: false });
  expect([map.x, map.y, map.scale, map.m_pObjectLayer.visible, map.width]).toEqual([x, y, scale, true, 3926]);
  map.mapScaleTo(1.2, center);
  expect(map.scale).toBe(0.82);
  map.mapScaleTo(0.1, center);
  expect(map.scale).toBe(0.5);
});

test('whatever is lower on the map lies above, sorted once a frame', () => {
  const place = (x: number, y: number) => Object.assign(map.m_pObjectLayer.addChild(new Container()), { x, y });
  const [front, back, left] = [place(0, 50), place(10, 20), place(5, 20)];
  map.buildingsSort();
  map.buildingsSort();
  game.time.frames(1);
  expect(map.m_pObjectLayer.children).toEqual([left, back, front]);
});

test('a picture of the ground that comes late does not cover the one asked for since', async () => {
  const [slot] = map.m_pCacheMaps;
  const first = slot.wanted;
  map.setPosition(map.x - 2 * map.tileWidth, map.y);
  map.showMap();
  const arrive = async (key: string) => {
    game.loading.get(`/${key.replace('_png', '.png')}`)?.();
    for (let i = 0; i < 5; i++) await Promise.resolve();
  };
  await arrive(first);
  expect([slot.wanted === first, slot.visible]).toEqual([false, false]);
});

test('cells of a block: its corners, its middle, and where a building of each size stands', () => {
  const cells = new MapBlockPos();
  const at = (col: number, row: number) => cells.getTilePos(0, 0, col, row);
  expect([at(0, 0), at(6, 6), at(0, 12), at(12, 0)]).toEqual([
    { x: 0, y: 100 },
    { x: 174, y: 100 },
    { x: 174, y: 0 },
    { x: 174, y: 200 },
  ]);
  for (const [sizeWidth, sizeHeight] of [
    [4, 4],
    [5, 4],
    [4, 5],
    [7, 7],
    [12, 12],
    [1, 1],
  ]) {
    const sprite = { chunkGid: { row: 0, col: 0 }, sizeWidth, sizeHeight, isGroup: () => false };
    const { x, y } = cells.getOnePosition(0, 0, sprite);
    // The middle between the footprint's own corners.
    const [left, right] = [at(0, 0), at(sizeWidth, sizeHeight)];
    expect([x, y]).toEqual([expect.closeTo((left.x + right.x) / 2), expect.closeTo((left.y + right.y) / 2)]);
    const back = cells.getGidFromPos({ ...sprite, x: x + 3, y: y - 3 }, { x: 0, y: 0 });
    expect([back.row, back.col]).toEqual([0, 0]);
  }
});

test('a plot keeps its middle when one of its blocks stands for a far copy', () => {
  const [col, row] = plot()[0];
  const first = vertex(col, row);
  const middle = first.GetGroupCenterPos();
  const [other] = first.groups;
  Object.assign(other, { realX: other.realX + 4908, realCol: other.realCol + 7, realRow: other.realRow + 7 });
  expect(first.GetGroupCenterPos()).toEqual(middle);
  Object.assign(other, { realX: other.realX - 9816, realCol: other.realCol - 14, realRow: other.realRow - 14 });
  expect([first.GetGroupCenterPos(), first.groupStartGid()]).toEqual([middle, first]);
});
