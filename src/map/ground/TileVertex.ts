import type { Point } from '../../engine/geometry.ts';
import { lumo } from '../../lumo.ts';
import type { MapBitmap } from './MapBitmap.ts';

/** A block of the layout. On a ground that repeats it stands for one of its copies at a time. */
export class TileVertex {
  /** The middle of the copy shown, in unscaled map pixels; -1 until one is. */
  realX = -1;
  realY = -1;
  realRow = -1;
  realCol = -1;
  /** Which repeat of the ground that copy lies in. */
  mapX = 0;
  mapY = 0;
  groupId = 0;
  /** The other blocks of its plot in the layout; each may stand for another copy at the moment. */
  groups: TileVertex[] = [];

  constructor(
    /** The block's middle in the layout. */
    public x = 0,
    public y = 0,
    /** The ground picture that holds it. */
    public defaultRow = 0,
    public defaultCol = 0,
    public offsetRow = 0,
    public offsetCol = 0,
  ) {}

  static create(
    x?: number,
    y?: number,
    defaultRow?: number,
    defaultCol?: number,
    offsetRow?: number,
    offsetCol?: number,
  ): TileVertex {
    return new TileVertex(x, y, defaultRow, defaultCol, offsetRow, offsetCol);
  }

  /** The same block of the layout, neither placed nor in a plot. */
  clone(): TileVertex {
    return new TileVertex(this.x, this.y, this.defaultRow, this.defaultCol, this.offsetRow, this.offsetCol);
  }

  realPosition(ground: MapBitmap, tileWidth: number, tileHeight: number): void {
    this.realX = this.x + (ground.loopCol - ground.c) * tileWidth;
    this.realY = this.y + (ground.loopRow - ground.r) * tileHeight;
  }

  realGid({ r, c, loopRow, loopCol }: MapBitmap): void {
    const { MAP_CITY_SIZE_COL, MAP_CITY_SIZE_ROW } = lumo.AppConfig;
    this.mapX = Math.trunc((loopCol - c) / MAP_CITY_SIZE_COL) + 0;
    this.mapY = Math.trunc((r - loopRow) / MAP_CITY_SIZE_ROW) + 0;
    Object.assign(this, this.gidAt(this.mapX, this.mapY));
  }

  private gidAt(mapX: number, mapY: number): { realRow: number; realCol: number } {
    const { MAP_CITY_ROW_NUM: across, MAP_CITY_COL_NUM: down } = lumo.AppConfig;
    return {
      realRow: this.offsetRow + across * mapX + down * mapY,
      realCol: this.offsetCol + across * mapX - (down - 1) * mapY,
    };
  }

  /** The other blocks of the plot as they lie beside this one. */
  get neighbours(): TileVertex[] {
    return this.groups.map((other) => this.neighbourOf(other));
  }

  get plot(): TileVertex[] {
    return [this, ...this.neighbours];
  }

  /** The block of the plot with the smallest column, then the smallest row. */
  groupStartGid(): TileVertex {
    return this.plot.sort((a, b) => a.realCol - b.realCol || a.realRow - b.realRow)[0];
  }

  /** The plot's blocks, this one last. */
  getGroups(): TileVertex[] {
    return [...this.neighbours, this];
  }

  /** The middle of the plot. */
  GetGroupCenterPos(): Point {
    const { plot } = this;
    const mean = (side: 'x' | 'y', real: 'realX' | 'realY'): number =>
      plot.reduce((sum, at) => sum + (at.realX === -1 ? at[side] : at[real]), 0) / plot.length;
    return { x: mean('x', 'realX'), y: mean('y', 'realY') };
  }

  /**
   * Another block of the plot as it lies beside this one. The block itself may at the moment stand for a copy in a far
   * repeat of the ground, from where it would tear the plot apart.
   */
  private neighbourOf(other: TileVertex): TileVertex {
    if (this.realX === -1 || (other.realX !== -1 && this.touches(other))) return other;
    const { CITY_MAP_WIDTH, MAP_CITY_SIZE_COL, CITY_MAP_HEIGHT, MAP_CITY_SIZE_ROW } = lumo.AppConfig;
    for (const mapX of [this.mapX, this.mapX - 1, this.mapX + 1]) {
      for (const mapY of [this.mapY, this.mapY - 1, this.mapY + 1]) {
        const copy = Object.assign(other.clone(), other.gidAt(mapX, mapY), { mapX, mapY });
        if (!this.touches(copy)) continue;
        copy.realX = other.x + mapX * CITY_MAP_WIDTH * MAP_CITY_SIZE_COL;
        copy.realY = other.y - mapY * CITY_MAP_HEIGHT * MAP_CITY_SIZE_ROW;
        copy.groupId = other.groupId;
        copy.groups = other.groups;
        return copy;
      }
    }
    return other;
  }

  private touches(other: TileVertex): boolean {
    return Math.abs(other.realCol - this.realCol) <= 2 && Math.abs(other.realRow - this.realRow) <= 2;
  }
}
