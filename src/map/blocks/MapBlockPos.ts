import { TileGID } from '../../core/TileGID.ts';
import { numbers } from '../../core/utils/numbers.ts';
import type { Point } from '../../engine/geometry.ts';
import { lumo } from '../../lumo.ts';
import { INumOddEven } from '../../ui/sharedEnums.ts';
import type { TileVertex } from '../ground/TileVertex.ts';

/** What a building covers, in cells from its first one. */
interface Footprint {
  chunkGid: { row: number; col: number } | null;
  sizeWidth: number;
  sizeHeight: number;
  isGroup(): boolean;
}

/** Cells along each side of a block. */
const CELLS = 12;

/**
 * The cells of one block. Its diamond lies in a box: the left corner is grid point (0, 0), columns run down to the
 * right, rows up to the right.
 */
export class MapBlockPos {
  Scale = 1;

  /** The size of one cell. */
  constructor(
    private readonly m_pBlockWidth: number = lumo.AppConfig.MAP_BLOCK_SIZE_WIDTH,
    private readonly m_pBlockHeight: number = lumo.AppConfig.MAP_BLOCK_SIZE_HEIGHT,
  ) {}

  private get halfWidth(): number {
    return (this.m_pBlockWidth * this.Scale) / 2;
  }

  private get halfHeight(): number {
    return (this.m_pBlockHeight * this.Scale) / 2;
  }

  /** A grid point of the block whose box begins at (left, top). */
  getTilePos(left: number, top: number, col: number, row: number): Point {
    return { x: left + (row + col) * this.halfWidth, y: top + (CELLS - row + col) * this.halfHeight };
  }

  getCenterGid({ chunkGid, sizeWidth, sizeHeight }: Footprint): TileGID {
    const { row, col } = chunkGid ?? { row: 0, col: 0 };
    return new TileGID(row + Math.floor(sizeHeight / 2), col + Math.floor(sizeWidth / 2));
  }

  getOddEven(n: number): INumOddEven {
    return n % 2 ? INumOddEven.Odd : INumOddEven.Even;
  }

  /** The middle of what the building covers. */
  getOnePosition(left: number, top: number, sprite: Footprint): Point {
    const { row, col } = this.getCenterGid(sprite);
    const corner = this.getTilePos(left, top, col, row);
    const beside = this.besideCorner(sprite);
    return { x: corner.x + beside.x, y: corner.y + beside.y };
  }

  /** From the grid point in the middle to the middle itself: an odd number of cells has none of its own. */
  private besideCorner({ sizeWidth, sizeHeight }: Footprint): Point {
    const oddWidth = this.getOddEven(sizeWidth) === INumOddEven.Odd;
    const oddHeight = this.getOddEven(sizeHeight) === INumOddEven.Odd;
    if (oddWidth && oddHeight) return { x: this.halfWidth, y: 0 };
    if (oddWidth) return { x: this.halfWidth / 2, y: this.halfHeight / 2 };
    if (oddHeight) return { x: this.halfWidth / 2, y: -this.halfHeight / 2 };
    return { x: 0, y: 0 };
  }

  /** As `getOnePosition`; a building larger than a block stands in the middle of its plot, in the map's own pixels. */
  getPosition(left: number, top: number, sprite: Footprint, vertex?: TileVertex | null): Point {
    return vertex && sprite.isGroup() ? vertex.GetGroupCenterPos() : this.getOnePosition(left, top, sprite);
  }

  /** The grid point next to a place on the block whose box begins at the origin. */
  calTileGidByPos(x: number, y: number, originX: number, originY: number): TileGID {
    const across = (x - originX) / this.halfWidth;
    const down = (y - originY) / this.halfHeight;
    const col = (across + down - CELLS) / 2;
    return new TileGID(numbers.ceil(across - col) + 0, numbers.ceil(col) + 0);
  }

  /** The first cell of a building that stands at its x and y. */
  getGidFromPos(sprite: Footprint & Point, origin: Point): TileGID {
    const beside = this.besideCorner(sprite);
    const { row, col } = this.calTileGidByPos(sprite.x - beside.x, sprite.y - beside.y, origin.x, origin.y);
    return new TileGID(row - Math.floor(sprite.sizeHeight / 2), col - Math.floor(sprite.sizeWidth / 2));
  }
}
