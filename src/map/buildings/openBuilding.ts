import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { BuildingType } from '../../ui/sharedEnums.ts';

/** A building sprite as a tap finds it. */
export interface TappedBuilding {
  createBuildType: BuildingType;
  buildType: number;
  buildingId: number;
  roleID: number;
  col: number;
  row: number;
  isGroup(): boolean;
}

/** Opens what a building is for. What the city's own buildings do is the map's business. */
export function openBuilding(sprite: TappedBuilding, openNpc: () => void): void {
  const { MapBlockManager, RoleData, SceneData } = lumo;
  if (MapBlockManager.isOpenShop(sprite)) return;
  const { buildType, buildingId, roleID, col, row } = sprite;
  const { MapType, serverId } = SceneData;
  if (sprite.createBuildType === BuildingType.Public) {
    SceneData.isClickBlock = true;
    lumo.PublicData.SetShopBuildingId(roleID, buildingId, MapType, serverId, col, row, lumo.TileGID.create(row, col));
    if (roleID !== RoleData.RoleID) return;
    notify(lumo.PublicCommand.PublicBuildingInfoPanel);
  } else if (sprite.createBuildType === BuildingType.Npc) {
    openNpc();
  } else if (sprite.createBuildType === BuildingType.Official) {
    lumo.OfficialModule2.openMansionPanel(true, { type: buildType, map_type: MapType, col, row });
  }
}
