import { freshAtLogout } from '../../core/atLogout.ts';
import { type Dictionary, dictionary } from '../../core/tables/KeyedTable.ts';
import { lumo } from '../../lumo.ts';
import type { StaffModel } from '../../staff/model/StaffModel.ts';

/** A shop whose customers are being lured away. The role is the other side's. */
export interface Robbing {
  rid: number;
  nick: string;
  head: number;
  building_id: number;
  end_time: number;
  population: number;
}

/** With what a list shows of the shop. */
export interface PlacedRobbing extends Robbing {
  map_type: number;
  x: number;
  y: number;
  /** A fight's answer does not tell it. */
  server_id?: number;
  building_type: number;
  level: number;
  name?: string | null;
}

/** The roster's own record, with what the server says of his seat. */
export type TeamMember = StaffModel & { capability: number; seat: number };

/** Who robs whom, and the teams of the relations and marketing departments. What has run out goes when it is read. */
export class RobbedData {
  /** Other companies' shops that the player holds. */
  static RobbedOtherList = dictionary<PlacedRobbing>();
  /** The player's shops that others hold. */
  static RobbedSelfList = dictionary<Robbing>();
  static departmentNegoTeam = dictionary<TeamMember[]>();
  /** The seat that the editor is filling. */
  static team_position_id = 0;

  static {
    freshAtLogout(this);
  }

  static Clear(): void {
    this.RobbedOtherList = dictionary();
    this.RobbedSelfList = dictionary();
  }

  static GetRobbedSelfList(): Robbing[] {
    return Object.values(running(this.RobbedSelfList));
  }

  static GetRobbedOtherList(): PlacedRobbing[] {
    return Object.values(running(this.RobbedOtherList));
  }

  static GetSelfRobbedData(buildingId: number): Robbing | undefined {
    return running(this.RobbedSelfList)[buildingId];
  }

  static GetOtherRobbedData(buildingId: number): PlacedRobbing | undefined {
    return running(this.RobbedOtherList)[buildingId];
  }

  /** Without a map, on the one that is shown. */
  static GetOtherRobbedDataWithType(type: number, mapType?: number): PlacedRobbing | undefined {
    const map = mapType || lumo.SceneData.MapType;
    return this.GetRobbedOtherList().find((held) => held.building_type === type && held.map_type === map);
  }

  static AddRobbedSelfInfo(record: Robbing): void {
    this.RobbedSelfList[record.building_id] = record;
  }

  static AddRobbedOtherInfo(record: PlacedRobbing): void {
    this.RobbedOtherList[record.building_id] = record;
  }

  static RemoveRobbedSelfInfo(buildingId: number): void {
    delete this.RobbedSelfList[buildingId];
  }

  static RemoveRobbedOtherInfo(buildingId: number): void {
    delete this.RobbedOtherList[buildingId];
  }
}

function running<Entry extends Robbing>(records: Dictionary<Entry>): Dictionary<Entry> {
  const now = lumo.Utils.getServerTime();
  for (const { building_id, end_time } of Object.values(records)) if (end_time <= now) delete records[building_id];
  return records;
}
