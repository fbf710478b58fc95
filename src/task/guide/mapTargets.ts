import { IMapBlockStatus } from '../../core/shared/mapTypes.ts';
import { whereabouts } from '../../core/whereabouts.ts';
import type { Point } from '../../engine/geometry.ts';
import { clock } from '../../engine/time/Clock.ts';
import { lumo } from '../../lumo.ts';
import { request } from '../../net/request.ts';
import { TaskData } from '../TaskData.ts';
import { shownMap, wantedDistrict } from './GuidePlaces.ts';
import type { GuideRow, MapKey } from './table/rows.ts';
import { currentRow, TaskGuidanceUtil as find } from './TaskGuidanceUtil.ts';

export interface MapPlace {
  map_type: number;
  server_id?: number | string | null;
}

/** By then the land that the camera has moved to is loaded. */
const LOADING_TIME = 300;
/** Shops with less than this from their surroundings are worth the arrow, in thousandths. */
const GOOD_ENVIRONMENT = 500;

/** Moves the camera to what a map step means, and points at it. Where there is no such thing, nothing happens. */
export function pointOnMap(step: GuideRow): void {
  const { block, shop, npc, buildingType, shopEnvi, shopKeeper, shopLevel, publicDir, heishi } = step.Key as MapKey;
  if (block === 'unbuyed') atOpenBlock(step);
  else if (block === 'empty') atOwn(find.getEmptyLand(), (land) => atBlock(step, land));
  else if (shop) atShopOfType(step, shop);
  else if (npc) atLandmark(step, npc);
  else if (buildingType) atBuildingOfType(step, buildingType);
  else if (shopEnvi) atBarestShop(step);
  else if (shopKeeper) atShop(step, find.getNoKeeperShop());
  else if (shopLevel)
    atShop(step, find.getUnLevelShop(lumo.ConfigTask.GetTaskConditionType(TaskData.CurrTaskGuidanceId)));
  else if (publicDir) atOwn(find.getUnPublicDirNum(), (building) => atBuilding(step, building));
  else if (heishi) atHarbour(step);
}

function atOpenBlock(step: GuideRow): void {
  if (isLandBought()) return;
  const district = wantedDistrict();
  const isThere = district ? lumo.TaskGuide.checkBuildingMapType({ map_type: district }) : shownMap() || isInTown();
  if (!isThere) return;
  const { col, row } = find.getBlockWithStatus(IMapBlockStatus.Open, step.Param as Point | undefined);
  if (row === -1) return;
  jumpTo({ x: col, y: row });
  atBlock(step, { x: col, y: row });
}

/** The server has yet to say so, and the player looks at what he has bought. */
function isLandBought(): boolean {
  const { ConfigTask, ConfigTaskNew, SceneData, TaskKey } = lumo;
  const task = TaskData.CurrTaskGuidanceId;
  if (ConfigTaskNew.getConfigByTaskId(task)?.Key !== TaskKey.land) return false;
  const own = SceneData.LandList.filter(({ map_type }) => map_type === ConfigTask.GetTaskConditionType(task));
  return own.length >= ConfigTask.GetTaskConditionValue(task);
}

function atLandmark(step: GuideRow, type: number): void {
  if (!isInTown()) return;
  const { col, row } = find.GetNpcCellPosition(type);
  if (row === -1) return;
  jumpTo({ x: col, y: row });
  atBlock(step, { x: col, y: row });
}

function atHarbour(step: GuideRow): void {
  const town = shownMap();
  if (!isInTown() || !(town instanceof lumo.TownMap)) return;
  const entry = town.getEntryBuildingPos();
  town.setPositionToCenter(entry.x, entry.y);
  lumo.TaskGuide.showArrow(entry, step);
}

function atShopOfType(step: GuideRow, type: number): void {
  const [x, y] = find.GetShopPosition(type, true);
  if (x === -1) return;
  jumpTo({ x, y });
  whenLoaded(
    step,
    () => find.CheckHasShop(type),
    () => atBuilding(step, { x, y }),
  );
}

function atBuildingOfType(step: GuideRow, type: number): void {
  const [x, y] = find.GetShopPosition(type, true);
  if (x === -1) return;
  jumpTo({ x, y });
  atBuilding(step, { x, y });
}

function atShop(step: GuideRow, wanted: (MapPlace & Point & { building_id: number }) | undefined): void {
  atOwn(wanted, (shop) =>
    whenLoaded(
      step,
      () => find.GetShopPositionWithId(shop.building_id) !== null,
      () => atBuilding(step, shop),
    ),
  );
}

function atBarestShop(step: GuideRow): void {
  request(lumo.ConfigProto.GReqEnvironmentAddition, { addition: GOOD_ENVIRONMENT }).for({}, ({ building_id }) => {
    if (isDue(step) && !whereabouts.isElsewhere) atShop(step, lumo.ShopData.ShopDataList[building_id]);
  });
}

/** What is the player's may lie on another map: the guide then changes the map, and comes here again. */
function atOwn<Place extends MapPlace & Point>(place: Place | undefined, point: (place: Place) => void): void {
  if (!place || !lumo.TaskGuide.checkBuildingMapType(place)) return;
  jumpTo(place);
  point(place);
}

function whenLoaded(step: GuideRow, isLoaded: () => boolean, point: () => void): void {
  if (isLoaded()) point();
  else clock.after(LOADING_TIME, () => isDue(step) && isLoaded() && point());
}

function atBlock(step: GuideRow, { x, y }: Point): void {
  const middle = shownMap()?.getPosByRC(x, y);
  if (middle && middle.x !== -1) lumo.TaskGuide.showArrow(middle, step);
}

function atBuilding(step: GuideRow, { x, y }: Point): void {
  const middle = shownMap()?.getPosByPosXY(x, y);
  if (middle && middle.x !== -1) lumo.TaskGuide.showArrow(middle, step);
}

function jumpTo({ x, y }: Point): void {
  lumo.Utils.jumpArea(lumo.SceneData.MapType, y, x, lumo.SceneData.serverId, { closePopups: false });
}

const isInTown = (): boolean => lumo.TaskGuide.checkBuildingMapType({ map_type: lumo.AppConfig.MAP_TOWN });
const isDue = (step: GuideRow): boolean => TaskData.IsGuiding && currentRow() === step;
