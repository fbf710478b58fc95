import type { OccupiedLand } from '../../net/messages.ts';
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

  /** What the server tells of a block that has an owner, but for the buildings. */
  take({ x: col, y: row, role_info, buildings, ...marks }: OccupiedLand): this {
    const names = { nick: role_info?.nick ?? '', clan_name: role_info?.clan_name ?? '' };
    const roleInfo = Object.assign(new MapRoleInfo(), role_info, names);
    const is_associated = buildings[0]?.is_associated ?? false;
    return Object.assign(this, marks, { col, row, roleInfo, is_associated, isNpc: false });
  }
}
