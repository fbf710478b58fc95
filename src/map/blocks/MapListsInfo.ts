import type { MapBuilding } from './MapBuilding.ts';
import { MapRoleInfo } from './MapRoleInfo.ts';

/** A land block of the map on show. Times are in seconds. */
export class MapListsInfo {
  declare row: number;
  declare col: number;
  status = 1;
  protect_time = 0;
  compete_survey_time = 0;
  roleInfo = new MapRoleInfo();
  /** A group building stands on every block that it covers. */
  buildings: MapBuilding[] = [];
  isNpc = false;
  old = false;
  is_compete = false;
  building_gift = 0;
  /** Until then the block is suspended by an official. */
  close_time = 0;
  official_nick = '';
  official_rid = 0;
  official_id = 0;
  /** As its first building. */
  is_associated = false;
  /** What a forced buy of it is reckoned from; known once that was begun. */
  declare valuation?: number;
  /** When the player bought it, if that was in this visit to the map. */
  declare time_stamp?: number;
}
