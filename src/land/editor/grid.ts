// The cells of one block, and what fits on them. Nothing here knows the client: the practice server checks with it too.

export enum IBlockBitType {
  None = 0,
  Builded = 1,
  /** In the margin of one shop; every further shop adds as much. */
  OneR = 2,
  TwoR = 4,
  ThrR = 6,
  FourR = 8,
}

/** Cells along each side of a block. */
export const CELLS = 12;
/** The index of whatever lies outside the grid. */
const NO_CELL = 99999;

export interface Cell {
  col: number;
  row: number;
}

/** The ground that a building takes. Only shops keep a margin of one cell around them. */
export interface Extent {
  isShop: boolean;
  width: number;
  height: number;
}

export const spansBlocks = (width: number, height: number): boolean => Math.max(width, height) > CELLS;

export function isInRect(width: number, height: number, col: number, row: number): boolean {
  return col >= 0 && col < width && row >= 0 && row < height;
}

export function cellIndex(col: number, row: number): number {
  return isInRect(CELLS, CELLS, col, row) ? row * CELLS + col : NO_CELL;
}

/** The first cell of a building that stands in the middle of the block. */
export function centreCell(width: number, height: number): Cell {
  return { col: Math.floor((CELLS - width) / 2), row: Math.floor((CELLS - height) / 2) };
}

export const freeCells = (): number[] => Array.from({ length: CELLS * CELLS }, () => IBlockBitType.None);

/** Takes a building's cells, or gives them back with `None`. */
export function mark(cells: number[], extent: Extent, at: Cell, value = IBlockBitType.Builded): void {
  const { width, height } = extent;
  const margin = extent.isShop ? 1 : 0;
  for (let row = -margin; row < height + margin; row++) {
    for (let col = -margin; col < width + margin; col++) {
      const index = cellIndex(at.col + col, at.row + row);
      if (index >= cells.length) continue;
      const put = isInRect(width, height, col, row) ? value : IBlockBitType.OneR;
      cells[index] = value === IBlockBitType.None ? freed(cells[index]) : taken(cells[index], put);
    }
  }
}

function freed(cell: number): number {
  return cell > IBlockBitType.OneR ? cell - IBlockBitType.OneR : IBlockBitType.None;
}

function taken(cell: number, put: IBlockBitType): number {
  if (cell === IBlockBitType.None || put === IBlockBitType.Builded) return put;
  return cell >= IBlockBitType.OneR ? cell + IBlockBitType.OneR : cell;
}

/** A shop needs cells that are wholly free; anything else may stand in a shop's margin. */
export function fits(cells: readonly number[], { isShop, width, height }: Extent, at: Cell): boolean {
  if (cellIndex(at.col, at.row) >= cells.length) return false;
  for (let row = at.row; row < at.row + height; row++) {
    for (let col = at.col; col < at.col + width; col++) {
      const cell = cells.at(cellIndex(col, row));
      if (cell === undefined || (isShop ? cell !== IBlockBitType.None : cell === IBlockBitType.Builded)) return false;
    }
  }
  return true;
}

/** A place that fits: near the start, or without one as far to the back of the block as can be. */
export function search(cells: readonly number[], extent: Extent, start?: Cell | null): Cell | null {
  for (const cell of start ? around(start) : fromTheBack(extent)) if (fits(cells, extent, cell)) return cell;
  return null;
}

function* fromTheBack({ width, height }: Extent): Generator<Cell> {
  for (let col = 0; col <= CELLS - width; col++) {
    for (let row = CELLS - height; row >= 0; row--) yield { col, row };
  }
}

/** The edges of ever larger rectangles around a cell. */
function* around({ col, row }: Cell): Generator<Cell> {
  const off = (cols: number, rows: number): Cell => ({ col: col + cols, row: row + rows });
  yield off(0, 0);
  for (let high = 1; high <= CELLS; high++) {
    for (let wide = 1; wide <= CELLS; wide++) {
      yield* [off(0, -high), off(wide, 0), off(-wide, 0), off(0, high)];
      for (let up = -high; up <= high; up++) yield* [off(-wide, up), off(wide, up)];
      for (let across = 1 - wide; across < wide; across++) yield* [off(across, -high), off(across, high)];
    }
  }
}
