import { beforeEach, expect, test, vi } from 'vitest';
import { land, MapStage } from '../../../tests/support/mapStage.ts';
import { standIn } from '../../../tests/support/standIn.ts';
import { Container } from '../../engine/display/Container.ts';
import { lumo } from '../../lumo.ts';
import { BuildingNameBoardState as Board } from '../boards/BuildingNameBoardState.ts';
import { iBlockClick } from './iBlockClick.ts';
import type { MapBase } from '../ground/MapBase.ts';
import type { MapBlock } from './MapBlock.ts';

const SHOP = 1003;
const PARK = 2001;
const STADIUM = 2008;
const OFFICE = 3050;
const ME = 7;
const OTHER = 9;

let game: MapStage;
let map: MapBase;
let blocks: Map<string, MapBlock>;
const toasts: unknown[] = [];

/** A building without pictures, as large as the test needs. */
class Sprite extends lumo.BuildingSprite {
  buildType = 0;
  level = 0;
  sortValue = 0;
  sign = '';
  m_pItems: Board[] = [];
  boardLayer = new Container();
  namesShown = false;
  loaderCallback: ((sprite: Sprite) => void) | null = null;
  create(kind: number, type: number, _size: number, level: number): void {
    Object.assign(this, { m_pCreateBuildType: kind, buildType: type, level });
  }
  loader(): void {
    this.loaderCallback?.(this);
  }
  SoldSign(isOthers = false): void {
    this.sign = isOthers ? 'mapFence_Other' : 'mapFence';
  }
  BlockSign(picture = 'mapBlock'): void {
    this.sign = picture;
  }
  showChunkWithName(): void {}
  addItem(state: Board): void {
    this.m_pItems.push(state);
  }
  changeItemPos(): void {}
  refresh(visible: boolean): void {
    this.namesShown = visible;
  }
  override hitTestPixel(): boolean {
    return true;
  }
}

class BoardItem extends lumo.IBoardItem {
  shown = Board.NONE;
  override refresh(_type: number, news: { state: Board }): void {
    this.shown = news.state;
    this.working = news.state !== Board.NONE;
  }
  override get showState(): Board {
    return this.shown;
  }
}

beforeEach(() => {
  game = new MapStage();
  blocks = new Map();
  toasts.length = 0;
  standIn({
    MapCreateSprite: Sprite,
    ObjectCachePool: { buildingCache: { createObject: () => new Sprite(), removeObject() {}, cleanAll() {} } },
    BoardItemManager: {
      createItem: (state: Board) => Object.assign(new BoardItem(), { state, width: 60, height: 60 }),
      removeObject: (board: BoardItem, off: boolean) => off && board.removeFromParent(),
    },
    MapBlockManager: {
      getBlock: (col: number, row: number) => blocks.get(`${col},${row}`) ?? null,
      collectCash: ({ buildingId }: Sprite) => buildingId === 1,
      blockWithGids() {},
      showBlockSign() {},
      shopBlockData() {},
      cleanBlocks() {},
      pushRandomEvent() {},
    },
    MessageTip: {
      AddMessageError: (text: string) => toasts.push(text),
      AddMessageInfo2Tag: (key: number) => toasts.push(key),
    },
  } as object);
  lumo.Utils.jumpArea(2, 30, 30, 1, { closePopups: false, animate: false });
  map = lumo.Utils.getMapObject() as unknown as MapBase;
});

/** Tells the map of some land and draws its blocks. */
function draw(...lands: (ReturnType<typeof land> & { [more: string]: unknown })[]): MapBlock[] {
  map.loadVisibleAreaData({ occupied_datas: lands, unlocked_datas: [] } as never);
  const drawn = lands.map(({ x, y }) => {
    const vertex = lumo.MapModel.getTileVertex(x, y)!;
    const block = Object.assign(new lumo.MapBlock(), { x: vertex.realX, y: vertex.realY, col: x, row: y });
    blocks.set(`${x},${y}`, block);
    map.m_pObjectLayer.addChild(block);
    return { block, vertex };
  });
  for (const { block, vertex } of drawn) block.showShop(vertex, map.getMapListInfo(block.col, block.row)!);
  return drawn.map(({ block }) => block);
}

const signs = (block: MapBlock) => block.m_pShopLayer.children.map((sprite) => (sprite as Sprite).sign);
const tap = (block: MapBlock, onBoard = false) => {
  const { x, y } = block.item && onBoard ? block.item.globalBounds : { x: -9999, y: -9999 };
  return block.hitTest(x + 5, y + 5)[0];
};

test('an empty block shows whose it is, a closed one its signs, one outside the map that it is none', () => {
  const soon = lumo.Utils.getServerTime() + 60;
  const [own, others, closed] = draw(land(30, 30, ME), land(31, 30, OTHER), {
    ...land(31, 31, OTHER, [5, SHOP]),
    close_time: soon,
  });
  expect([signs(own), signs(others)]).toEqual([['mapFence'], ['mapFence_Other']]);
  // Behind the shop, and in front of it.
  expect(signs(closed)).toEqual(['mapSuspend', '', 'mapSuspend_Bottom']);
  own.shop_block();
  expect(signs(own)).toEqual(['mapBlock']);
});

test('a large building is drawn once, in the middle of its plot', () => {
  const first = lumo.MapModel.currentMapGids.find((v) => v.groups.length === 3)!;
  const plot = [first, ...first.groups];
  const drawn = draw(...plot.map(({ realCol, realRow }) => land(realCol, realRow, OTHER, [5, STADIUM])));
  const [[block], none] = [drawn.filter(({ shop }) => shop), drawn.filter(({ shop }) => !shop)];
  expect(none).toHaveLength(3);
  const { x, y } = block.shop!;
  const center = block.localToGlobal(x, y);
  const middle = first.GetGroupCenterPos();
  const expected = map.localToGlobal(middle.x * map.scale, middle.y * map.scale);
  expect([center.x, center.y]).toEqual([expect.closeTo(expected.x), expect.closeTo(expected.y)]);
});

test('a building of the city opens with the company level', () => {
  lumo.GameConfig.getInstance().parseConfig('FunctionLimit', [{ Type: 1, FuncName: 3003, CompanyLevel: 12 }]);
  lumo.RoleData.CompanyLevel = 11;
  const [block] = draw(land(30, 30, ME, [-3003, 3003]));
  expect(signs(block)).toEqual(['mapUnOpen']);
  lumo.RoleData.CompanyLevel = 12;
  block.showShop(lumo.MapModel.getTileVertex(30, 30)!, map.getMapListInfo(30, 30)!);
  expect([signs(block), block.shop?.buildType]).toEqual([[''], 3003]);
});

test("a shop's name lies over its trees and whoever walks by, in its place and behind the next block", () => {
  const [block] = draw(land(30, 30, ME, [4, SHOP], [5, 4001]));
  const plates = (block.shop as unknown as Sprite).boardLayer;
  const layer = map.m_pObjectLayer;
  const [next, walker] = [200, 140].map((dy) =>
    Object.assign(layer.addChild(new Container()), { x: block.x, y: block.y + dy }),
  );
  block.x += 30;
  map.buildingsSort();
  game.time.frames(1);
  const standing: unknown[] = [block, walker, plates.parent, next];
  expect(layer.children.filter((child) => standing.includes(child))).toEqual(standing);
  expect(plates.localToGlobal(0, 0)).toEqual(block.shop!.localToGlobal(0, 0));
  block.removeAll();
  expect(layer.children).not.toContain(standing[2]);
});

test('trees that come later than their shop get into the picture that is kept of the block', () => {
  const loader = vi.spyOn(Sprite.prototype, 'loader').mockImplementation(() => {});
  const [block] = draw(land(30, 30, ME, [4, SHOP], ...[5, 6, 7, 8, 9].map((id): [number, number] => [id, 4001])));
  const [shop, ...trees] = loader.mock.contexts as Sprite[];
  loader.mockRestore();
  shop.loader();
  const keep = vi.spyOn(block.m_pShopLayer.node, 'cacheAsBitmap');
  trees[0].loader();
  expect(keep).toHaveBeenCalledWith(true, true);
});

test('boards tell of gifts, contests and closed blocks', () => {
  lumo.GameConfig.getInstance().parseConfig('BuildingSpecial', [{ Type: PARK, ImagePosY: 0 }]);
  const soon = lumo.Utils.getServerTime() + 60;
  const [gift, contest, closed, mine, plain] = draw(
    { ...land(30, 30, OTHER, [1, PARK]), building_gift: 1 },
    { ...land(31, 30, OTHER, [2, SHOP]), is_compete: true },
    { ...land(30, 31, OTHER, [3, SHOP]), close_time: soon },
    land(31, 31, ME, [4, SHOP]),
    land(29, 30, OTHER, [6, SHOP]),
  );
  const shown = [gift, contest, closed, mine, plain].map(({ item }) => item?.showState);
  expect(shown).toEqual([Board.Gift, Board.Compete, Board.Suspend, Board.NONE, Board.NONE]);
  // The name plate gives way to a board that tells something.
  expect([contest, mine].map(({ shop }) => (shop as unknown as Sprite).namesShown)).toEqual([false, true]);
  mine.refresh({ state: Board.Event, level: 4 });
  expect([mine.item?.showState, map.getMapListInfo(31, 31)?.buildings[0].level]).toEqual([Board.Event, 4]);
  expect(tap(closed, true)).toBe(iBlockClick.Item);
  expect(toasts).toHaveLength(1);
});

test('a tap collects income, opens a shop, or names the building', () => {
  const [rich, poor, park, office] = draw(
    land(30, 30, ME, [1, SHOP]),
    land(31, 30, ME, [2, SHOP]),
    land(30, 31, OTHER, [3, PARK]),
    land(31, 31, ME, [-OFFICE, OFFICE]),
  );
  const { Item, Shop, Building, NPC } = iBlockClick;
  expect([rich, poor, park, office].map((block) => tap(block))).toEqual([Item, Shop, Building, NPC]);
});

test('the reward for a visit is taken once', () => {
  const taken: number[] = [];
  Object.assign(lumo.RoleModule, { GReqDreamVisitReward: (rid: number) => taken.push(rid) });
  lumo.SceneData.show(2, 1, { visit: { other_rid: OTHER, state: 1 } as never });
  lumo.RoleData.RoleDetail = { dream_prestige_count: 0 } as never;
  const [office] = draw(land(30, 30, 0, [-OFFICE, OFFICE]));
  expect(office.item?.showState).toBe(Board.Visit);
  expect([tap(office), tap(office), taken, toasts]).toEqual([iBlockClick.None, iBlockClick.None, [OTHER], [731498]]);
  expect(office.item?.state).toBe(Board.VipDialog);
});
