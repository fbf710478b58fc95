import { Container } from '../../engine/display/Container.ts';
import { HIT_ONLY, type TouchTarget } from '../../engine/display/DisplayObject.ts';
import type { Point } from '../../engine/geometry.ts';
import { Image } from '../../engine/kit/Image.ts';
import type { Texture } from '../../engine/resource/Texture.ts';
import { lumo } from '../../lumo.ts';
import type { MapListsInfo } from '../blocks/MapListsInfo.ts';
import type { IslandLocation } from '../boards/IslandBoardItem.ts';
import { wrap } from '../ground/TileMap.ts';

/** The sea's pictures, of which it is laid without an end: so many down and across. */
export const TILE = { width: 482, height: 468, rows: 4, cols: 6 };

/**
 * A sea with a place for everybody's island. They lie on a diamond grid around the middle: one further in X is half a
 * box right and down, one further in Y half a box right and up.
 */
export abstract class SeaMap extends Container {
  readonly seaLayer = this.addChild(new Container());
  readonly islandsLayer = this.addChild(new Container());
  readonly objectLayer = this.addChild(new Container());
  /** How far the grid reaches in every direction. */
  protected readonly range = lumo.IslandsModel.maxRange ?? 0;
  /** Which picture each place of the sea waits for, or shows. */
  private readonly seaKeys: string[] = [];

  constructor(
    readonly scale: number,
    readonly islandWidth: number,
    readonly islandHeight: number,
  ) {
    super();
    const islands = 2 * this.range + 1;
    this.width = Math.floor(islands * islandWidth * scale);
    this.height = Math.floor(islands * islandHeight * scale);
    // Dragging moves the groups as they are: nothing inside them is painted anew.
    for (const layer of [this, this.seaLayer, this.islandsLayer]) layer.node.isolate();
    this.touchChildren = false;
  }

  /** From an island's corner to its middle. */
  protected get halfBox(): Point {
    return { x: (this.scale * this.islandWidth) / 2, y: (this.scale * this.islandHeight) / 2 };
  }

  /** The upper left corner of an island's box. */
  getIslandPosition({ islandX, islandY }: IslandLocation): Point {
    const { x, y } = this.halfBox;
    return {
      x: Math.round(this.width / 2 + (islandX + islandY - 1) * x),
      y: Math.round(this.height / 2 + (islandX - islandY - 1) * y),
    };
  }

  /** The island, or the empty place for one, at a point of the map. */
  getTileByPos(x: number, y: number): IslandLocation {
    const across = (2 * x - this.width) / this.islandWidth;
    const down = (2 * y - this.height) / this.islandHeight;
    return {
      islandX: Math.round((across + down) / 2 / this.scale) + 0,
      islandY: Math.round((across - down) / 2 / this.scale) + 0,
    };
  }

  isLegalLocation({ islandX, islandY }: IslandLocation): boolean {
    return Math.abs(islandX) <= this.range && Math.abs(islandY) <= this.range;
  }

  getPosition(): Point {
    return { x: this.x, y: this.y };
  }

  /** To an island, or to so many pixels past one of its blocks where those can be seen. */
  abstract jumpTo(island: IslandLocation, col?: number, row?: number, dx?: number, dy?: number): void;

  abstract refreshSea(): void;

  abstract refreshIsland(): void;

  /** Lays the sea's pictures, counted from a row and a column, with the places that it has already. */
  protected laySea(row: number, col: number, rows: number, cols: number, shift = { row: 0, col: 0 }): void {
    for (let n = 0; n < rows * cols; n++) {
      const [c, r] = [col + Math.floor(n / rows), row + (n % rows)];
      const bitmap = (this.seaLayer.getChildAt(n) as Image | null) ?? this.seaLayer.addChild(new Image());
      bitmap.x = TILE.width * (c + shift.col);
      bitmap.y = TILE.height * (r + shift.row);
      const key = `sea_${wrap(r, TILE.rows)}_${wrap(c, TILE.cols)}_jpg`;
      if (this.seaKeys[n] === key && bitmap.texture) continue;
      this.seaKeys[n] = key;
      lumo.ImageManager.mapCache.getResAsync(key, (texture: Texture) => {
        // The sea may have been laid anew meanwhile.
        if (this.seaKeys[n] === key) bitmap.source = texture;
      });
    }
  }

  showObjects(visible = true): void {
    this.objectLayer.visible = visible;
  }

  showBoards(_visible = true): void {}

  /** Land is the islands' own. */
  getMapListsInfo(): Record<number, MapListsInfo> {
    return {};
  }

  getMapListInfo(_col: number, _row: number): MapListsInfo | null {
    return null;
  }

  protected override touchInside(_x: number, _y: number): TouchTarget {
    return this.touchEnabled ? this : HIT_ONLY;
  }

  destory(): void {
    this.seaKeys.length = 0;
    this.seaLayer.removeChildren();
  }
}

/** The name under which an island's things are kept. */
export function keyOf({ islandX, islandY }: IslandLocation): string {
  return `${islandX}_${islandY}`;
}

/**
 * The places of a diamond grid that a rectangle covers, given the places under its corners: the upper left, the lower
 * left, the lower right and the upper right one.
 */
export function placesBetween([x1, y1]: Place, [x2, y2]: Place, [x3, y3]: Place, [x4, y4]: Place): Place[] {
  const places: Place[] = [];
  for (let x = x1; x <= x3; x++) {
    const k = x - x1;
    const last = x < x4 ? y1 + k : y4 - (k - (y4 - y1));
    for (let y = x < x2 ? y1 - k : y2 + (k - (y1 - y2)); y <= last; y++) places.push([x, y]);
  }
  return places;
}

export type Place = readonly [x: number, y: number];
