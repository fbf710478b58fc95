import { lumo } from '../lumo.ts';
import { EngineObject } from '../engine/events.ts';

/** A tile of a map; without map and server, of the map on show. */
export class TileGID extends EngineObject {
  mapType: number;
  serverId: number;

  constructor(
    public row = 0,
    public col = 0,
    mapType?: number | null,
    serverId?: number | null,
  ) {
    super();
    this.mapType = mapType || lumo.SceneData.MapType;
    this.serverId = serverId || lumo.SceneData.serverId;
  }

  static create(row?: number, col?: number, mapType?: number | null, serverId?: number | null): TileGID {
    return new TileGID(row, col, mapType, serverId);
  }

  /** Same place; which map it lies on is not compared. */
  equals(other: TileGID): boolean {
    return this.row === other.row && this.col === other.col;
  }

  add(n: number): TileGID {
    return new TileGID(this.row + n, this.col + n);
  }

  sub(n: number): TileGID {
    return this.add(-n);
  }
}
