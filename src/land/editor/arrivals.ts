// What the answers to building requests change. Records are kept wherever the player is by now; the map is told only
// while it shows the block.
import { IMiniMapType, ITileAction } from '../../core/shared/mapTypes.ts';
import { Config } from '../../core/tables/Config.ts';
import { TileGID } from '../../core/TileGID.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { TileVertex } from '../../map/ground/TileVertex.ts';
import { letGo } from '../../net/holds.ts';
import type { GResBuildingAdd, LandBuilding, Shop } from '../../net/messages.ts';
import { BuildingType } from '../../ui/sharedEnums.ts';

/** A block on any map. */
export interface Address {
  map_type: number;
  server_id: number;
  x: number;
  y: number;
}

const kindOf = (type: number): BuildingType => lumo.ConfigBuildingShop.GetShopType(type);

export function isOnShow({ map_type, server_id }: Address): boolean {
  return lumo.BlockData.isOnShownMap({ mapType: map_type, serverId: server_id });
}

function vertexOf(at: Address): TileVertex | null {
  return isOnShow(at) && lumo.SceneData.GetBlockData(at.x, at.y) ? lumo.MapModel.getTileVertex(at.x, at.y) : null;
}

function tellMap(at: Address, act: ITileAction, data?: unknown): void {
  const tile = vertexOf(at);
  if (tile) notify(lumo.MapCommand.MAP_TILE_ACTION, { tile, data, act });
}

/** The map draws a block anew whenever one of the city's own buildings opens there; any other block does as well. */
export function redraw(at: Address): void {
  if (isOnShow(at)) notify(lumo.MapCommand.MAP_TILE_ACTION, { act: ITileAction.NPCOPEN, col: at.x, row: at.y });
}

const ownLand = ({ map_type, x, y, server_id }: Address) => lumo.BlockData.getBlockByPos(map_type, x, y, server_id);

/** Back to the map, where the scaffold rises. It is the scaffold that lets the celebrations go on. */
function raise(at: Address, building: object, isPublic = false): void {
  const tile = vertexOf(at);
  if (!tile) {
    letGo('celebrations');
    return;
  }
  lumo.SceneOperModel.tileGid = new TileGID(at.y, at.x);
  notify(lumo.SceneOperCommand.BLOCK_LAYOUT_RETURN, isPublic || undefined);
  notify(lumo.MapCommand.MAP_TILE_ACTION, { tile, data: building, act: ITileAction.ADD });
  lumo.UpManager.close(false);
}

function keepShop(at: Address, shop: Shop): void {
  const row = Config.BuildingShop[shop.building_type];
  Object.assign(shop, { popularity: row?.PopularityInitial ?? 0, satisfaction: row?.SatisfactionInitial ?? 0 });
  lumo.ShopData.ShopDataList[shop.building_id] = shop;
  lumo.SceneData.setLandType(at.x, at.y, IMiniMapType.Shop, at.map_type, at.server_id);
}

export function takeBuilding(at: Address, building: GResBuildingAdd): void {
  const { building_type: type } = building;
  if (kindOf(type) === BuildingType.Shop) {
    takeShop(at, building);
    return;
  }
  const isPublic = kindOf(type) === BuildingType.Public;
  if (isPublic) {
    const max_director_num = lumo.ConfigBuildingPublic.GetDefaultMaxDirector(type);
    lumo.PublicData.PublicDataList[building.building_id] = Object.assign(building, {
      public_id: building.building_id,
      max_director_num,
      director_num: 0,
    });
  } else {
    const residence = lumo.OfficialModule.buildings[type];
    if (residence) residence.map_type = at.map_type;
  }
  raise(at, building, isPublic);
  lumo.BlockData.updateBigPublicBlock(at.map_type, at.x, at.y, IMiniMapType.Building, type, at.server_id);
  if (!isPublic) return;
  lumo.MainTaskModule.CheckFinishTask(lumo.TaskKey.publicBuilding);
  lumo.MainTaskModule.CheckFinishTask(lumo.TaskKey.shopTrafficNum);
}

function takeShop(at: Address, shop: GResBuildingAdd): void {
  lumo.TaskGuide.stopGuide(true);
  keepShop(at, Object.assign(shop, { staff_num: 0, income: 0 }));
  if (at.map_type === lumo.AppConfig.MAP_BC) {
    const { ActivityBcData } = lumo;
    ActivityBcData.deployManager(shop.building_id, BuildingType.Shop);
    const file = ActivityBcData.FileData[ActivityBcData.curVisitFile ?? 0];
    if (file) file.shops_num = (file.shops_num ?? 0) + 1;
  }
  raise(at, shop);
  lumo.ShopModule.ShopListRefreshReq();
}

/** The enlarged shop has its block to itself. */
export function takeExpansion(shop: Shop): void {
  if (vertexOf(shop)) lumo.MapBlockManager.removeBlockSprites(shop.x, shop.y);
  lumo.SceneData.RemoveBuildingData(BuildingType.Shop, shop.building_id);
  tellMap(shop, ITileAction.REMOVEALL, shop);
  keepShop(shop, shop);
  raise(shop, shop);
  lumo.ShopModule.ShopListRefreshReq();
  notify(lumo.MapCommand.MAP_Update_Board);
}

export function takeEnvironments(at: Address, envirs: LandBuilding[]): void {
  tellMap(at, ITileAction.ENV_ADD, envirs);
  redraw(at);
  const land = ownLand(at);
  if (land) land.buildings = [...(land.buildings ?? []), ...envirs];
}

export function dropEnvironments(at: Address): void {
  tellMap(at, ITileAction.CLEARENV);
  const land = ownLand(at);
  if (land?.buildings)
    land.buildings = land.buildings.filter((one) => kindOf(one.building_type) !== BuildingType.Environment);
}
