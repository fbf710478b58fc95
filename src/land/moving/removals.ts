// Each removal of a block, with what follows from it whether or not its view is still open.
import { ITileAction } from '../../core/shared/mapTypes.ts';
import { Config } from '../../core/tables/Config.ts';
import { TileGID } from '../../core/TileGID.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { MapBuilding } from '../../map/blocks/MapBuilding.ts';
import type { BlockAction } from '../../map/ground/MapBase.ts';
import type { Asked } from '../../net/request.ts';
import type { OwnBuilding } from '../model/BlockData.ts';

export function removeBuilding(building: OwnBuilding, item: number) {
  const tile = TileGID.at(building);
  const asked = lumo.SceneOperModel.BuildingRemoveReq(tile, building.building_type, building.building_id, item);
  return always(asked, () => tellMap(tile, { act: ITileAction.REMOVEBUILDING, data: building }));
}

export function clearBlock(tile: TileGID, first: MapBuilding, item: number) {
  const type = first.building_type;
  return always(lumo.SceneOperModel.BlockClearReq(tile, item), () => {
    const official = Config.OfficialPrivilegeBuilding[type] && lumo.OfficialModule.buildings[type];
    if (official) Object.assign(official, { map_type: 0 });
    tellMap(tile, { act: ITileAction.REMOVEALL, data: first });
  });
}

export function giveUpBlock(tile: TileGID, item: number) {
  const asked = lumo.SceneOperModel.BlockRemoveReq(tile, item);
  return always(asked, () => tellMap(tile, { act: ITileAction.BLOCKDISCARD, data: false }));
}

export function resetClanBlock(tile: TileGID) {
  return always(lumo.SceneOperModel.ClanLandResetReq(tile), ({ lands }) => {
    if (lands.length) tellMap(tile, { act: ITileAction.BLOCKDISCARD, data: lands.length > 1 });
  });
}

function always<Answer>(asked: Asked<Answer>, then: (answer: Answer) => void): Asked<Answer> {
  asked.for({}, then);
  return asked;
}

/** The map keeps the list of own lands in step; of a block that it does not show, the server has to tell. */
function tellMap(place: TileGID, action: BlockAction): void {
  const tile = lumo.BlockData.vertexOf(place);
  if (tile) notify(lumo.MapCommand.MAP_TILE_ACTION, { tile, ...action });
  else lumo.LandData.refreshLists();
}
