/*
 * Runs the block manager against a staged map whose view has jumped to column 30, row 30. Messages
 * and tips that the code under test sends are caught in `views`. `own` writes the player's shops
 * and then answers the pending land request, so the map places buildings that the tests look up by
 * id and inspect. The object behind `shops` is the very one the manager reads as its shop list, so
 * a test changes an income there to imitate news from the server.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { hearNothingElse } from '../../../tests/support/hearNothingElse.ts';
import { land, MapStage } from '../../../tests/support/mapStage.ts';
import { standIn } from '../../../tests/support/standIn.ts';
import { IBuildEffectType, ITileAction } from '../../core/shared/mapTypes.ts';
import { MapBuilding } from './MapBuilding.ts';
import { loadTexts } from '../../../tests/support/uiStage.ts';
import { setReporter } from '../../engine/report.ts';
import { lumo } from '../../lumo.ts';
import { BuildingType, NpcBuildType } from '../../ui/sharedEnums.ts';
import { BuildingNameBoardState as Board } from '../boards/BuildingNameBoardState.ts';
import { MapBlockManager as Blocks } from './MapBlockManager.ts';
import type { MapBase } from '../ground/MapBase.ts';

const SHOP = 1003;
const LANDMARK = 2008;
const ME = 7;
const OTHER = 9;

let game: MapStage;
let map: MapBase;
const views: unknown[] = [];
// oxlint-disable-next-line no-explicit-any
let shops: Record<number, any>;

beforeEach(() => {
  setReporter(() => {});
  game = new MapStage();
  views.length = 0;
  shops = {};
  lumo.Utils.jumpArea(2, 30, 30, 1, { closePopups: false, animate: false });
  map = lumo.Utils.getMapObject() as unknown as MapBase;
  standIn({
    ApplicationFacade: Object.assign(Object.create(lumo.ApplicationFacade), {
      sendNotification: (name: string, body: unknown) => views.push([name, body]),
    }),
    ShopCommand: { SITUATION_VIEW: 'situation_view' },
    BankCommand: { LOAN_PANEL: 'loan_panel' },
    DotUtils: { sendBckShopDot() {}, sendBckBankDot() {} },
    MessageTip: { AddMessageInfo: (text: string) => views.push(text) },
    ShopData: { ShopDataList: shops, GetShopData: (id: number) => shops[id] },
  } as object);
});

/** Answers the last question for land: own shops with these incomes side by side, and a neighbour. */
function own(...incomes: unknown[]): void {
  // Ids start at 1, since `updateBoard` takes 0 for no id and would refresh every block. With
  // three incomes the shops stand in column 30 on rows 28, 29 and 30.
  incomes.forEach((income, i) => {
    shops[i + 1] = { building_id: i + 1, building_type: SHOP, level: 1, x: 30, y: 28 + i, inventory: 9, income };
  });
  const lands = incomes.map((_, i) => land(30, 28 + i, ME, [i + 1, SHOP]));
  const answer = { occupied_datas: [...lands, land(31, 30, OTHER, [99, SHOP])], unlocked_datas: [] };
  // Needs a land request that has already been asked; the latest one is answered.
  game.asked.findLast(({ id }) => id === 1106001)!.answer(answer);
}

/**
 * Looks by building, not by place. The `!` hides that the result is undefined once the building is
 * gone, so a test that removes one has to hold on to its block beforehand.
 */
const block = (id: number) => [...Blocks.m_pBlocks.values()].find(({ shop }) => shop?.buildingId === id)!;
const incomes = () => Object.values(shops).map((shop) => Number(shop.income));

test('a tap on income takes that of all shops; what the server refuses is put back', () => {
  own('100', 0, 50);
  lumo.RoleData.Cash = 1000;
  expect(Blocks.isOpenShop(block(99).shop!)).toBe(true);
  expect(views.at(-1)).toEqual(['situation_view', undefined]);
  // Shop 2 has no income itself, so nothing is collected although shops 1 and 3 have some.
  expect(Blocks.collectCash(block(2).shop!)).toBe(false);
  expect(block(1).item!.showState).toBe(Board.INFO);

  // The money is there before any answer: 1000 + 100 + 0 + 50 = 1150, with one request for all
  // three shops.
  expect(Blocks.collectCash(block(1).shop!)).toBe(true);
  expect([lumo.RoleData.Cash, incomes(), block(1).item!.showState]).toEqual([1150, [0, 0, 0], Board.NONE]);
  expect(game.asked.filter(({ id }) => id === 1108014)).toHaveLength(1);
  // Without an answer the undo step runs: 1150 - 150 = 1000, and each shop gets its own share
  // back, the text '100' now as a number.
  hearNothingElse(game.time);
  expect([lumo.RoleData.Cash, incomes(), block(1).item!.showState]).toEqual([1000, [100, 0, 50], Board.INFO]);

  Blocks.collectCash(block(3).shop!);
  // News from before the server has heard of it.
  shops[1].income = 110;
  // The total from the server replaces the cash worked out here, and the 110 that came in
  // meanwhile is set to 0, not added.
  game.asked.at(-1)!.answer({ total_cash: 1160 });
  game.time.advance(6000);
  expect([lumo.RoleData.Cash, incomes()]).toEqual([1160, [0, 0, 0]]);
});

test('a map that was drawn before its land came has the buildings as soon as it comes', () => {
  map.doTileAction({ act: ITileAction.REFRESH });
  own(1);
  expect(block(1)).toBeDefined();
});

test('a building that fails takes no other along, be it new or on view', () => {
  const { MapCreateSprite } = lumo;
  const create = vi.spyOn(MapCreateSprite.prototype, 'create');
  // A plain `function`, since `this` tells which sprite is being built. The others go on to the
  // parent prototype's method; calling `this.create` would end up in the mock again.
  create.mockImplementation(function (this: typeof MapCreateSprite.prototype, ...building) {
    if (this.buildingId === 2) throw new Error('planted');
    Object.getPrototypeOf(MapCreateSprite.prototype).create.apply(this, building);
  });
  own(0, 0, 0);
  create.mockRestore();
  const standing = () => [1, 2, 3, 99].filter((id) => block(id));
  expect(standing()).toEqual([1, 3, 99]);

  const refresh = vi.spyOn(block(1), 'refresh');
  // Blocks are used again.
  onTestFinished(() => refresh.mockRestore());
  // Block 1 now fails both when the map is drawn and when boards are updated. Building 2 must
  // still be made up for, and shop 3 must still show its new income.
  refresh.mockImplementation(() => {
    throw new Error('planted');
  });
  map.showMapData();
  expect(standing()).toEqual([1, 2, 3, 99]);
  shops[3].income = 5;
  Blocks.updateBoard();
  expect(block(3).item!.showState).toBe(Board.INFO);
});

test('a neighbour who has given his land up is gone from it with the next look at the map', () => {
  own(0);
  const theirs = block(99);
  map.loadVisibleAreaData({ occupied_datas: [], unlocked_datas: [{ x: 31, y: 30, buildings: [] }] });
  // The block stays in place as the same object; just its building and what lay on its layer are
  // gone.
  expect([Blocks.getBlock(31, 30) === theirs, theirs.shop, theirs.m_pShopLayer.numChildren]).toEqual([true, null, 0]);
});

test('blocks that stay in view keep their buildings, others go back and are used again', () => {
  own(1, 1);
  const [kept, sprite] = [block(1), block(1).shop];
  const held = Blocks.m_pBlocks.size;
  const refresh = vi.spyOn(kept, 'refresh');
  map.showMapData();
  expect([block(1), block(1).shop, refresh.mock.calls.length]).toEqual([kept, sprite, 1]);
  expect(Blocks.m_pBlocks.size).toBe(held);
  // Drops the whole row of the kept block from the view, which the next drawing compares with the
  // blocks it holds.
  lumo.MapModel.currentMapGids = lumo.MapModel.currentMapGids.filter(({ realRow }) => realRow !== kept.row);
  map.showMapData();
  expect([kept.parent, kept.shop]).toEqual([null, null]);
  Blocks.cleanBlocks();
  expect([Blocks.m_pBlocks.size, map.m_pObjectLayer.children.some((child) => child === kept)]).toEqual([0, false]);
});

test('a landmark stays as it is while the map comes to rest and news arrive, until something has changed', () => {
  const start = lumo.MapModel.currentMapGids.find((vertex) => vertex.groups.length === 3)!;
  const plot = start.plot.map(({ realCol, realRow }) => [realCol, realRow] as const);
  const tell = (rid: number, id: number | null) => {
    const lands = plot.map(([col, row]) => land(col, row, rid, ...(id ? [[id, LANDMARK] as [number, number]] : [])));
    map.loadVisibleAreaData({ occupied_datas: lands, unlocked_datas: [] } as never);
  };
  const standing = () => plot.flatMap(([col, row]) => Blocks.getBlock(col, row)?.shop ?? []);
  const create = vi.spyOn(lumo.MapCreateSprite.prototype, 'create');
  tell(OTHER, 5);
  tell(OTHER, 5);
  map.doTileAction({ act: ITileAction.REFRESH });
  // Four tiles, but one sprite among them, and it was created once despite two equal answers and a
  // redraw.
  expect([standing().length, create.mock.calls.length]).toEqual([1, 1]);
  // The block that it stands on leaves the view before the others.
  const { row, col } = [...Blocks.m_pBlocks.values()].find(({ shop }) => shop)!;
  // Only the block carrying the sprite is put away, so the next drawing has to create the landmark
  // a second time.
  Blocks.cleanBlocks([lumo.GameData.GenPosHash(col, row)]);
  map.showMapData();
  expect([standing().length, create.mock.calls.length]).toEqual([1, 2]);
  for (const [rid, id] of [
    [ME, 5],
    [ME, 6],
  ]) {
    // First only the owner differs from what stands there, then only the building id; either has
    // to be noticed.
    tell(rid, id);
    expect(standing().map(({ roleID, buildingId }) => [roleID, buildingId])).toEqual([[rid, id]]);
  }
  tell(ME, null);
  const fences = plot.map(([c, r]) => Blocks.getBlock(c, r)!.m_pShopLayer.numChildren);
  expect([standing(), fences]).toEqual([[], [1, 1, 1, 1]]);
});

test('news come up over some own shops with nothing else to tell, and again once they are read', () => {
  own(0, 0, 0, 0);
  lumo.Config.BuildingSystem.Status_Show_Max_Num.Value = 2;
  const told = () => [1, 2, 3, 4].filter((id) => block(id).item!.showState === Board.Event);
  map.m_pMediator!.m_pIsMove = true;
  Blocks.randomBlockEvent();
  expect(told()).toHaveLength(0);
  map.m_pMediator!.m_pIsMove = false;
  const inBcMap = vi.spyOn(lumo.SceneData, 'inBcMap', 'get').mockReturnValue(true);
  Blocks.randomBlockEvent();
  expect(told()).toHaveLength(0);
  inBcMap.mockRestore();
  for (const count of [1, 2, 2]) {
    // The third call finds candidates left but stops at the limit of 2.
    Blocks.randomBlockEvent();
    expect(told()).toHaveLength(count);
  }
  expect(block(99).item!.showState).toBe(Board.NONE);
  // Reading lowers the count from 2 to 1 and makes the block a candidate again, which leaves room
  // for one more.
  Blocks.pushRandomEvent(block(told()[0]));
  Blocks.randomBlockEvent();
  expect(Blocks.m_pRandomEventNum).toBe(2);
});

test('a shop on another map does not change the building that stands on its place here', () => {
  own(0);
  // Shares its place with the neighbour's shop 99 but has an id that no block in view bears, so
  // the update must match nothing.
  shops[50] = { ...shops[1], building_id: 50, x: 31, y: 30, map_type: 3 };
  Blocks.updateBoard(50, { level: 12 });
  expect(block(99).shop!.level).toBe(1);
  Blocks.updateBoard(1, { level: 5 });
  expect(map.getMapListInfo(30, 28)!.buildings[0].level).toBe(5);
});

test.each([
  [{ RadiationSize: 3, PopulationPerLand: 10 }, IBuildEffectType.One, [29, 31], [29, 31]],
  [{ RadiationSize: 4, PopulationPerLand: 10 }, IBuildEffectType.Four, [29, 32], [29, 32]],
  [{ RadiationSize: 4, PopulationPerLand: 0 }, IBuildEffectType.Four, null, null],
])('a public building reaches the blocks around it: %j', (row, size, cols, rows) => {
  own();
  Object.assign(lumo.Config.BuildingPublic[2001], row);
  const building = Object.assign(new MapBuilding(), { building_type: 2001 });
  // Side 3 starts ceil((3 - 1) / 2) = 1 tile before 30 and covers 29 to 31. Side 4 with size Four
  // starts ceil((4 - 2) / 2) = 1 before and covers 29 to 32. Without population per land the
  // result is empty.
  const reached = Blocks.getPublicBuildingRadiationBlocks(size, lumo.MapModel.getTileVertex(30, 30)!, building);
  const range = (side: 'col' | 'row') => {
    const all = reached.map((one) => one[side]);
    return all.length ? [Math.min(...all), Math.max(...all)] : null;
  };
  // The count, 9 or 16, shows that the square has no gaps, which the outer limits alone would not.
  expect([range('col'), range('row'), reached.length]).toEqual([cols, rows, cols ? row.RadiationSize ** 2 : 0]);
});

test("the city's own buildings open with the company's level", () => {
  lumo.GameConfig.getInstance().parseConfig('FunctionLimit', [{ FuncName: '1', CompanyLevel: 12, Type: 1 }]);
  loadTexts();
  lumo.RoleData.CompanyLevel = 11;
  // The id -1 is negated to find the limit named '1', so level 11 gets a tip naming 12 and no
  // panel.
  Blocks.showNpcBuild(NpcBuildType.Bank, -1, 3, 3);
  expect(views).toEqual([expect.stringContaining('12')]);
  lumo.RoleData.CompanyLevel = 12;
  Blocks.showNpcBuild(NpcBuildType.Bank, -1, 3, 3);
  expect(views.at(-1)).toEqual(['loan_panel', undefined]);
  Blocks.showNpcBuild(NpcBuildType.DuBaiHotal, -2, 3, 3);
  expect(views).toHaveLength(2);
  expect(Blocks.isOpenShop({ createBuildType: BuildingType.Npc } as never)).toBe(false);
});
