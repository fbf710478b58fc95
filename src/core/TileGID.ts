import { lumo } from '../lumo.ts';
import type { GResDreamVisit } from '../net/messages.ts';
import { AppConfig } from './platform/AppConfig.ts';

/** Whose town or clan district it is, as the messages name them. Both are 0 at home. */
export interface Host {
  readonly clan_id: number;
  readonly other_rid: number;
}

export const HOME: Host = { clan_id: 0, other_rid: 0 };

/** One of the islands, which lie on one map. */
export interface Island {
  readonly islandX: number;
  readonly islandY: number;
}

/** Whom a journey leads to; nothing of it for the player's own maps and for the city. */
export interface MapOwner {
  /** The clan whose district it is. */
  readonly clanId?: number;
  /** The player whose town it is. */
  readonly visit?: GResDreamVisit;
  readonly island?: Island | null;
}

/** Whether that map is one of the city's districts, which each server has for itself. */
export const isDistrict = (mapType: number): boolean =>
  mapType >= AppConfig.MAP_CITY_A && mapType <= AppConfig.MAP_CITY_D;

/** The server by which a map is known: 0 for all but those districts, whatever number other land bears. */
export const serverOf = (mapType: number, serverId: number): number =>
  isDistrict(mapType) ? Number(serverId) || 0 : 0;

/** Whether a place on one server's map lies on the other's as well: all other maps are the same for every server. */
export const isSameServer = (mapType: number, one: number | string, other: number | string): boolean =>
  serverOf(mapType, Number(one)) === serverOf(mapType, Number(other));

/**
 * The address of a block: made where the player taps, and handed on to the window and to its requests. Without a map it
 * lies on the one on show, whosever that is; with one it is the player's own, or in the city.
 */
export class TileGID {
  readonly mapType: number;
  readonly serverId: number;
  readonly host: Host;
  /** Null for the player's own, and on every other map. */
  readonly island: Island | null;

  constructor(
    readonly row = 0,
    readonly col = 0,
    mapType?: number | null,
    serverId?: number | null,
    host?: Host,
    island?: Island | null,
  ) {
    const { SceneData } = lumo;
    this.mapType = mapType ?? SceneData.MapType;
    this.serverId = serverId ?? (isDistrict(this.mapType) ? SceneData.serverId : 0);
    this.host = host ?? (mapType ? HOME : SceneData.host);
    this.island = island ?? (mapType ? null : SceneData.island);
  }

  static create(row?: number, col?: number, mapType?: number | null, serverId?: number | null): TileGID {
    return new TileGID(row, col, mapType, serverId);
  }

  /** Where something of the player's lies, or something in the city. */
  static at(place: { map_type: number; server_id: number | string; x: number; y: number }): TileGID {
    return new TileGID(place.y, place.x, place.map_type, Number(place.server_id));
  }

  /** Another block of the same map. */
  besides(row: number, col: number): TileGID {
    return new TileGID(row, col, this.mapType, this.serverId, this.host, this.island);
  }

  /** Same place; which map it lies on is not compared. */
  equals(other: TileGID): boolean {
    return this.row === other.row && this.col === other.col;
  }

  add(n: number): TileGID {
    return this.besides(this.row + n, this.col + n);
  }

  sub(n: number): TileGID {
    return this.add(-n);
  }
}
