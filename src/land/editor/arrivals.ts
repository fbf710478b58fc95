// What the answers to building requests change. Records are kept wherever the player is by now; the map is told only
// while it shows the block.
import { IMiniMapType, ITileAction } from '../../core/shared/mapTypes.ts';
import { Config } from '../../core/tables/Config.ts';
import { TileGID } from '../../core/TileGID.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { MapBuilding } from '../../map/blocks/MapBuilding.ts';
import type { BlockAction } from '../../map/ground/MapBase.ts';
import type { TileVertex } from '../../map/ground/TileVertex.ts';
import { letGo } from '../../net/holds.ts';
import type { GResBuildingAdd, LandBuilding, Shop } from '../../net/messages.ts';
import { BuildingType } from '../../ui/sharedEnums.ts';
import { placeOf } from '../model/LandRequests.ts';

const kindOf = (type: number): BuildingType => lumo.ConfigBuildingShop.GetShopType(type);

function vertexOf(at: TileGID): TileVertex | null {
  const isKnown = lumo.SceneData.mapOf(at)?.getMapListInfo(at.col, at.row);
  return isKnown ? lumo.MapModel.getTileVertex(at.col, at.row) : null;
}

function tellMap(at: TileGID, action: BlockAction): void {
  const tile = vertexOf(at);
  if (tile) notify(lumo.MapCommand.MAP_TILE_ACTION, { tile, ...action });
}

/** The map draws a block anew whenever one of the city's own buildings opens there; any other block does as well. */
export function redraw(at: TileGID): void {
  if (!lumo.BlockData.isOnShownMap(at)) return;
  notify(lumo.MapCommand.MAP_TILE_ACTION, { act: ITileAction.NPCOPEN, col: at.col, row: at.row });
}

const ownLand = ({ mapType, col, row, serverId }: TileGID) => lumo.BlockData.getBlockByPos(mapType, col, row, serverId);

/** The editor of that block, or of another one of its plot, unless the player has left it. */
function isEdited({ plot }: TileVertex): boolean {
  const { BlockLayout, UpManager } = lumo;
  const editor = [...UpManager.panels, UpManager.CurrentPanel].find((panel) => panel instanceof BlockLayout);
  return plot.some(({ realCol, realRow }) => editor?.tile.col === realCol && editor.tile.row === realRow);
}

/**
 * From the editor back to the map, where the scaffold rises. It is the scaffold that lets the celebrations go on. Who has
 * left the editor before the answer is busy elsewhere, and stays there.
 */
function raise(at: TileGID, building: MapBuilding, isPublic = false): void {
  const tile = vertexOf(at);
  if (!tile) {
    letGo('celebrations');
    return;
  }
  const returns = isEdited(tile);
  if (returns) {
    lumo.SceneOperModel.tileGid = at;
    notify(lumo.SceneOperCommand.BLOCK_LAYOUT_RETURN, isPublic || undefined);
  }
  notify(lumo.MapCommand.MAP_TILE_ACTION, { tile, data: building, act: ITileAction.ADD });
  if (returns) lumo.UpManager.close(false);
}

/** What was drawn stands, though no answer has told so. */
export function leaveEditor(at: TileGID): void {
  const tile = vertexOf(at);
  if (!tile || !isEdited(tile)) return;
  notify(lumo.SceneOperCommand.BLOCK_LAYOUT_RETURN);
  lumo.UpManager.close(false);
}

function keepShop(at: TileGID, shop: Shop): void {
  const row = Config.BuildingShop[shop.building_type];
  Object.assign(shop, { popularity: row?.PopularityInitial ?? 0, satisfaction: row?.SatisfactionInitial ?? 0 });
  lumo.ShopData.shopsOn(at.mapType)[shop.building_id] = shop;
  lumo.SceneData.setLandType(at.col, at.row, IMiniMapType.Shop, at.mapType, at.serverId);
  // The main screen counts them, and the price may have been told before.
  notify(lumo.MenuCommand.UPDATEINFO);
}

/** An answer need not repeat on which map, and of which server, it was asked to build. */
export function takeBuilding(at: TileGID, answer: GResBuildingAdd): void {
  const place = placeOf(at);
  const building = Object.assign(answer, place);
  const { building_type: type } = building;
  if (kindOf(type) === BuildingType.Shop) {
    takeShop(at, building);
    return;
  }
  const isPublic = kindOf(type) === BuildingType.Public;
  if (isPublic) {
    const max_director_num = lumo.ConfigBuildingPublic.GetDefaultMaxDirector(type);
    lumo.PublicData.buildingsOn(at.mapType)[building.building_id] = Object.assign(building, {
      public_id: building.building_id,
      max_director_num,
      director_num: 0,
    });
  } else {
    const residence = lumo.OfficialModule.buildings[type];
    if (residence) Object.assign(residence, place);
    // A server may list only what stands.
    else lumo.OfficialModule2.GReqOfficialBuildingList();
  }
  raise(at, building, isPublic);
  lumo.BlockData.updateBigPublicBlock(at.mapType, at.col, at.row, IMiniMapType.Building, type, at.serverId);
  if (!isPublic) return;
  lumo.MainTaskModule.CheckFinishTask(lumo.TaskKey.publicBuilding);
  lumo.MainTaskModule.CheckFinishTask(lumo.TaskKey.shopTrafficNum);
}

function takeShop(at: TileGID, shop: GResBuildingAdd): void {
  lumo.TaskGuide.stopGuide(true);
  keepShop(at, Object.assign(shop, { staff_num: 0, income: 0 }));
  if (at.mapType === lumo.AppConfig.MAP_BC) lumo.ActivityBcData.deployManager(shop.building_id, BuildingType.Shop);
  raise(at, shop);
  lumo.ShopModule.ShopListRefreshReq();
}

/** The enlarged shop has its block to itself. */
export function takeExpansion(shop: Shop & MapBuilding): void {
  const at = TileGID.at(shop);
  if (vertexOf(at)) lumo.MapBlockManager.removeBlockSprites(shop.x, shop.y);
  lumo.SceneData.RemoveBuildingData(BuildingType.Shop, shop.building_id, at.mapType);
  tellMap(at, { act: ITileAction.REMOVEALL, data: shop });
  keepShop(at, shop);
  raise(at, shop);
  lumo.ShopModule.ShopListRefreshReq();
  notify(lumo.MapCommand.MAP_Update_Board);
}

export function takeEnvironments(at: TileGID, envirs: LandBuilding[]): void {
  tellMap(at, { act: ITileAction.ENV_ADD, data: envirs });
  redraw(at);
  const land = ownLand(at);
  if (land) land.buildings = [...land.buildings, ...envirs];
}

export function dropEnvironments(at: TileGID): void {
  tellMap(at, { act: ITileAction.CLEARENV });
  const land = ownLand(at);
  if (land) land.buildings = land.buildings.filter((one) => kindOf(one.building_type) !== BuildingType.Environment);
}
