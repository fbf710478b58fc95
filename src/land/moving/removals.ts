// Each removal of the tapped block, with what follows from it whether or not its view is still open.
import { ITileAction } from '../../core/shared/mapTypes.ts';
import { Config } from '../../core/tables/Config.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { MapBuilding } from '../../map/blocks/MapBuilding.ts';
import type { Asked } from '../../net/request.ts';
import type { BlockAddress, OwnBuilding } from '../model/BlockData.ts';

export function removeBuilding(building: OwnBuilding, item: number) {
  const asked = lumo.SceneOperModel.BuildingRemoveReq(building.building_type, building.building_id, item);
  return always(asked, (tile) => tellMap(tile, ITileAction.REMOVEBUILDING, building));
}

export function clearBlock(first: MapBuilding, item: number) {
  const type = first.building_type;
  return always(lumo.SceneOperModel.BlockClearReq(item), (tile) => {
    const official = Config.OfficialPrivilegeBuilding?.[type] && lumo.OfficialModule.buildings[type];
    if (official) Object.assign(official, { map_type: 0 });
    tellMap(tile, ITileAction.REMOVEALL, first);
  });
}

export function giveUpBlock(item: number) {
  return always(lumo.SceneOperModel.BlockRemoveReq(item), (tile) => tellMap(tile, ITileAction.BLOCKDISCARD, false));
}

export function resetClanBlock() {
  return always(lumo.SceneOperModel.ClanLandResetReq(), (tile, { lands }) => {
    if (lands.length && !lumo.SceneData.isOnlyLook) tellMap(tile, ITileAction.BLOCKDISCARD, lands.length > 1);
  });
}

function always<Answer>(asked: Asked<Answer>, then: (tile: BlockAddress, answer: Answer) => void): Asked<Answer> {
  const tile = lumo.SceneOperModel.tileGid;
  asked.for({}, (answer) => then(tile, answer));
  return asked;
}

/** The map keeps the list of own lands in step; of a block that it does not show, the server has to tell. */
function tellMap(place: BlockAddress, act: ITileAction, data: unknown): void {
  const tile = lumo.BlockData.isOnShownMap(place) && lumo.MapModel.getTileVertex(place.col, place.row);
  if (tile) notify(lumo.MapCommand.MAP_TILE_ACTION, { act, tile, data });
  else lumo.LandData.refreshLists();
}
