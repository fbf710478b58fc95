import { text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { BuildingType } from '../../ui/sharedEnums.ts';
import type { OwnBuilding } from '../model/BlockData.ts';

export interface Place {
  map_type: number;
  server_id: number;
  x: number;
  y: number;
}

const PLACE = 599111;
export const IDLE_LAND_ICON = 'FBuilding_0_png';

/** "Frontier (30, 31)", by the text with this key. */
export const placeName = ({ map_type, server_id, x, y }: Place, key = PLACE): string =>
  text(key, lumo.IconHelper.getAreaName(map_type, server_id), x, y);

/** For questions about a building of the player's: where he has two of one name, its place tells which is meant. */
export function whichBuilding(building: OwnBuilding): string {
  const { PublicData, ShopData } = lumo;
  const name = buildingName(building);
  const namesakes = [...ShopData.shops, ...PublicData.buildings].filter((one) => buildingName(one) === name);
  return namesakes.length > 1 ? `${name} · ${placeName(building)}` : name;
}

export function buildingName(building: OwnBuilding): string {
  const { ConfigBuildingShop, ShopData } = lumo;
  const { building_id, building_type: type } = building;
  const kind = ConfigBuildingShop.GetShopType(type);
  return kind === BuildingType.Shop
    ? ShopData.GetShopNameWithSize(building_id, building)
    : ConfigBuildingShop.getTypeLan(kind, type);
}

/** Underlined, as what leads there. */
export const showPlaceLink = (label: Label, place: Place, key = PLACE): void =>
  lumo.Utils.setLineLabel(label, placeName(place, key));

export function goTo({ map_type, server_id, x, y }: Place): void {
  lumo.Utils.jumpArea(map_type, y, x, server_id);
}
