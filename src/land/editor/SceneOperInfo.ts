/*
 * Holds the occupancy of the edited block in one static array and answers where a building may
 * stand by handing that array to the grid functions. Because the state is static, there is one
 * grid at a time: initBit has to fill it before cells are marked or searched, and clearBit empties
 * it afterwards. Marks and fit checks take x as the column and y as the row, while found cells
 * come back as a TileGID.
 */
import { TileGID } from '../../core/TileGID.ts';
import { lumo } from '../../lumo.ts';
import { BuildingType } from '../../ui/sharedEnums.ts';
import * as grid from './grid.ts';

const extentOf = (kind: BuildingType, width: number, height: number): grid.Extent => ({
  isShop: kind === BuildingType.Shop,
  width,
  height,
});

/**
 * TileGID takes the row first, the searches here the column first; both are numbers, so a swap
 * would still compile. Row or column 0 is kept, and only a missing cell gives -1.
 */
const gidOf = (cell: grid.Cell | null): TileGID => new TileGID(cell?.row ?? -1, cell?.col ?? -1);

/** The grid of the block that is being edited. A search that finds nothing answers (-1, -1). */
export class SceneOperInfo {
  /** One cell of the enlarged block, in pixels. */
  static readonly CHUNKTILE_WIDTH_BLOK = 534 / grid.CELLS;
  static readonly CHUNKTILE_HEIGHT_BLOCK = 302 / grid.CELLS;
  /** Row by row; empty while no editor is open. */
  static m_pBitArray: number[] = [];

  /**
   * Appends to the array, so calling it on a filled one would leave two grids end to end; reset
   * clears first for that reason.
   */
  static initBit(): void {
    this.m_pBitArray.push(...grid.freeCells());
  }

  static clearBit(): void {
    this.m_pBitArray = [];
  }

  static reset(): void {
    this.clearBit();
    this.initBit();
  }

  static getBitIndex(x: number, y: number): number {
    return grid.cellIndex(x, y);
  }

  static getEmptyBit(): number {
    return this.m_pBitArray.filter((cell) => cell === grid.IBlockBitType.None).length;
  }

  static setBit(
    kind: BuildingType,
    x: number,
    y: number,
    width: number,
    height: number,
    value?: grid.IBlockBitType,
  ): void {
    grid.mark(this.m_pBitArray, extentOf(kind, width, height), { col: x, row: y }, value);
  }

  static checkFitSetting(kind: BuildingType, x: number, y: number, width: number, height: number): boolean {
    return grid.fits(this.m_pBitArray, extentOf(kind, width, height), { col: x, row: y });
  }

  static GetIsInCellRect(width: number, height: number, x: number, y: number): boolean {
    return grid.isInRect(width, height, x, y);
  }

  static GetBuildingIsNeedGroup(width: number, height: number): boolean {
    return grid.spansBlocks(width, height);
  }

  /** Whether the whole plot of the tapped block is the player's, and empty. */
  static CheckGroupFitSetting(): boolean {
    const { BlockData, RoleData, SceneData, SceneOperModel } = lumo;
    const others = SceneOperModel.currentTileVertex?.plot.slice(1) ?? [];
    // The tapped block is checked here and the rest of its plot below. A plot without further
    // blocks fails, and so does missing block data, since undefined is not 0.
    if (!others.length || BlockData.getBlockData()?.buildings.length !== 0) return false;
    return others.every(({ realCol, realRow }) => {
      const block = SceneData.GetBlockData(realCol, realRow);
      return block?.buildings.length === 0 && block.roleInfo.rid === RoleData.RoleID;
    });
  }

  /**
   * The size decides the path: a building of several blocks needs the whole plot and ignores the
   * start cell, any other is searched for in the array.
   */
  static SearchAvailPos(kind: BuildingType, width: number, height: number, col = -1, row = -1): TileGID {
    if (!this.GetBuildingIsNeedGroup(width, height)) return this.SearchOneTileAvailPos(kind, width, height, col, row);
    return this.CheckGroupFitSetting() ? this.SearchGroupAvailPos(width, height, col, row) : gidOf(null);
  }

  static SearchOneTileAvailPos(kind: BuildingType, width: number, height: number, col = -1, row = -1): TileGID {
    // Both coordinates must be 0 or more to count as a start; (3, -1) is treated like no start.
    const start = col >= 0 && row >= 0 ? { col, row } : null;
    return gidOf(grid.search(this.m_pBitArray, extentOf(kind, width, height), start));
  }

  /** A building of several blocks fills its plot. */
  static SearchGroupAvailPos(_width: number, _height: number, _col?: number, _row?: number): TileGID {
    return new TileGID(0, 0);
  }

  static GetCenterPos(width: number, height: number): TileGID {
    return gidOf(grid.centreCell(width, height));
  }
}
