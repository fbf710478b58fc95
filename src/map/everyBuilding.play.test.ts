import { expect, test } from 'vitest';
import { company } from '../../practice/company.ts';
import { chooseSeason } from '../../practice/kit/calendar.ts';
import { table } from '../../practice/kit/index.ts';
import { addHouse } from '../../practice/land/building.ts';
import { freeSites } from '../../practice/land/district.ts';
import { isBig, isSamePlace, type Place, plotAt, squareFrom } from '../../practice/land/ground.ts';
import { addLand } from '../../practice/land/holdings.ts';
import type { Player } from '../../practice/Player.ts';
import { play, type Playing } from '../../tests/support/play.ts';
import { backToCity, uppermost } from '../../tests/support/wayOut.ts';
import { IMapBlockStatus } from '../core/shared/mapTypes.ts';
import { text } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import { BuildingType } from '../ui/sharedEnums.ts';
import { BuildingNameBoardState as Board } from './boards/BuildingNameBoardState.ts';
import type { MapBase } from './ground/MapBase.ts';
import type { TownMap } from './town/TownMap.ts';

/** The town's own buildings, by their type. */
const TOWN: Record<number, string> = {
  3001: 'BankCreditLoan',
  3002: 'StockListAll',
  3003: 'CarMainView',
  3004: 'TradeMapView',
  3005: 'RecommendPanelView',
  3006: 'OfficialGuildHallView',
  3007: 'SquareView',
  3008: 'AuctionListView',
  3009: 'PurchaseCenterView1',
  3010: 'FinanceCenterView',
  3011: 'CharityReward',
  3012: 'ChipTradeView',
  3013: 'TicketBetView',
  3015: 'ManagementListed',
  3050: 'VipExchangeVisitView',
};
/** Christmas trees grow in the districts. */
const NPC: Record<number, string> = { ...TOWN, 6001: 'ChristmasWater', 6002: 'ChristmasWater' };
const { Lock, Open, Npc } = IMapBlockStatus;

/** What a shop without staff can be short of besides. */
const TROUBLES = [{ income: 5 }, { inventory: 0 }, { mortgage_time: 1 }, {}];

/** Gives the player a building of every type in a district, and returns where each stands. */
function buildEverything(player: Player, map_type: number) {
  const holdings = company(player);
  const types = [
    ...table('BuildingShop').map((row) => row.ShopType),
    ...table('BuildingPublic').map((row) => row.PublicType),
    ...table('OfficialPrivilegeBuilding').map((row) => row.BuildingId),
  ];
  const sites = freeSites(player.world, map_type, 1500).map(([x, y]) => ({ map_type, x, y }));
  return types.map((building_type, n) => {
    const plan = { building_type, scale_size: 1, pos_x: 0, pos_y: 0 };
    const big = isBig(plan);
    const fits = (site: (typeof sites)[0]): boolean => {
      const plot = plotAt(site);
      if (!big) return plot.size !== 4;
      const isFree = (place: Place): boolean => sites.some((free) => isSamePlace(free, place));
      return plot.size === 4 && isSamePlace(site, { ...site, ...plot }) && squareFrom(site).every(isFree);
    };
    const [site] = sites.splice(sites.findIndex(fits), 1);
    for (const place of big ? squareFrom(site) : [site]) addLand(player, holdings, place);
    const { building_id } = addHouse(player, holdings, site, plan);
    Object.assign(holdings.shops.find((shop) => shop.building_id === building_id) ?? {}, TROUBLES[n % TROUBLES.length]);
    return { ...site, building_type };
  });
}

async function arrive(mapType: number): Promise<[Playing, MapBase]> {
  const game = await play({ like: 'tycoon', given: (_, world) => chooseSeason(world, 'winter') });
  await game.wait(2000);
  lumo.MapModel.jumpArea(mapType, 0);
  await game.until(() => lumo.SceneData.MapType === mapType && !lumo.SceneData.IsChanging);
  await game.wait(3000);
  return [game, lumo.Utils.getMapObject() as unknown as MapBase];
}

/** What a block holds, and what a tap on it ought to open. */
function blockOf(map: MapBase, col: number, row: number): [what: string, opens: string] {
  const status = map.getBlockStatus(col, row);
  if (status === Lock)
    return ['locked', lumo.SceneData.MapType === lumo.AppConfig.MAP_CITY_E ? text(599084) : 'BlockUnLock'];
  if (status === Open) return ['free', 'BlockBuy'];
  const main = map
    .getMapListInfo(col, row)
    ?.buildings.find((one) => lumo.ConfigBuildingShop.GetShopType(one.building_type) !== BuildingType.Environment);
  if (!main) return [`bare ${status}`, 'BlockInfo'];
  if (status === Npc) return [`${main.building_type}`, NPC[main.building_type]];
  const isShop = lumo.ConfigBuildingShop.GetShopType(main.building_type) === BuildingType.Shop;
  const isOffice = main.building_type === 2071 || main.building_type === 2072;
  const opens = isShop ? 'SituationPanel' : isOffice ? 'CompanyBuildingInfoPanel' : 'PublicBuildingInfoPanel';
  return [`${isShop ? 'shop' : main.building_type} ${status}`, opens];
}

/** Taps one block of each sort, and checks what that opened or said. */
async function tapEach(game: Playing, map: MapBase, blocks: [col: number, row: number][]) {
  const opened: Record<string, string | undefined> = {};
  const expected: Record<string, string> = {};
  for (const [col, row] of blocks) {
    map.moveToJump(col, row);
    await game.wait(300);
    const [what, opens] = blockOf(map, col, row);
    if (what in opened) continue;
    const { x, y } = map.getPosByPosXY(col, row);
    await game.tap(map.localToGlobal(x, y), { wait: 1000 });
    expected[what] = opens;
    opened[what] = uppermost() ?? game.toasts.at(-1);
    await backToCity(game);
    await game.celebrate();
  }
  expect(opened).toEqual(expected);
  return Object.keys(opened);
}

test('every building of the town opens what it is for, and so does the ship behind it', async () => {
  const [game, map] = await arrive(lumo.AppConfig.MAP_TOWN);
  const blocks = [...map.m_pObjectVertexs.values()].map(({ offsetCol, offsetRow }) => [offsetCol, offsetRow] as const);
  const found = await tapEach(game, map, blocks as [number, number][]);
  expect(found).toEqual(expect.arrayContaining([...Object.keys(TOWN), 'free', 'locked']));

  const town = map as TownMap;
  const { x, y } = town.getEntryBuildingPos();
  town.setPositionToCenter(x, y);
  await game.tap(town.localToGlobal(town.getEntryBuildingPos().x, town.getEntryBuildingPos().y), { wait: 1500 });
  expect(uppermost()).toBe('BmMainView');
  await backToCity(game);
  expect(game.toasts).toEqual([]);
});

test('however the town is dragged, no block in view stays bare', async () => {
  const [game, map] = await arrive(lumo.AppConfig.MAP_TOWN);
  map.moveToJump(0, 0);
  const isDrawn = () =>
    lumo.MapModel.currentMapGids.every(({ realCol, realRow }) => lumo.MapBlockManager.getBlock(realCol, realRow));
  for (let i = 0; i < 20; i++) {
    await game.drag({ x: 500, y: 600 }, { by: { x: -200, y: 0 } });
    await game.until(() => !map.isMoving && isDrawn());
  }
});

test.each([2, 3, 4, 5, 50])('every sort of block in district %i opens what it should', async (district) => {
  const [game, map] = await arrive(district);
  const blocks = lumo.MapModel.currentMapGids.map(({ realCol, realRow }) => [realCol, realRow] as [number, number]);
  expect((await tapEach(game, map, blocks)).length).toBeGreaterThan(2);
});

test('every kind of shop has something to say about itself', async () => {
  await play({ like: 'tycoon' });
  const { BuildingShop, BuildingStatusLanguage } = lumo.Config;
  const shops = Object.keys(BuildingShop).filter(
    (type) => lumo.ConfigBuildingShop.GetShopType(+type) === BuildingType.Shop,
  );
  const silent = shops.filter((type) => {
    const ranges = Object.values(BuildingStatusLanguage[+type]?.LangueId ?? {}).flatMap((found) => found ?? []);
    const said = ranges.flatMap(({ id, num }) => [text(id + 1), text(id + num)]);
    return !said.length || !said.every(Boolean);
  });
  expect(shops.length).toBeGreaterThan(30);
  expect(silent).toEqual([]);
});

test('every building stands before any screen but the main one is there', async () => {
  const district = 5;
  let built: ReturnType<typeof buildEverything> = [];
  const game = await play({
    like: 'tycoon',
    download: () => new Promise(() => {}),
    given(player, world) {
      chooseSeason(world, 'winter');
      built = buildEverything(player, district);
    },
  });
  const standing = new Set<number>();
  const told = new Set<Board | undefined>();
  const lookAt = async (col: number, row: number) => {
    (lumo.Utils.getMapObject() as unknown as MapBase).moveToJump(col, row);
    await game.wait(300);
    for (const { shop, item } of lumo.MapBlockManager.m_pBlocks.values()) {
      if (shop?.numChildren) standing.add(shop.buildType);
      told.add(item?.showState);
    }
  };
  for (const { x, y } of built) await lookAt(x, y);
  expect([...told]).toEqual(expect.arrayContaining([Board.INFO, Board.Stockout, Board.Mortgage, Board.NotEnoughStaff]));

  lumo.MapModel.jumpArea(lumo.AppConfig.MAP_TOWN, 0);
  await game.until(() => lumo.SceneData.MapType === lumo.AppConfig.MAP_TOWN && !lumo.SceneData.IsChanging);
  for (const { X, Y } of Object.values(lumo.Config.RoleNpc)) await lookAt(Number(X), Number(Y));
  const expected = [...built.map(({ building_type }) => building_type), ...Object.keys(NPC).map(Number)];
  expect(expected.filter((type) => !standing.has(type))).toEqual([]);
});
