import { text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';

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

/** Underlined, as what leads there. */
export const showPlaceLink = (label: Label, place: Place, key = PLACE): void =>
  lumo.Utils.setLineLabel(label, placeName(place, key));

export function goTo({ map_type, server_id, x, y }: Place): void {
  lumo.Utils.jumpArea(map_type, y, x, server_id);
}
