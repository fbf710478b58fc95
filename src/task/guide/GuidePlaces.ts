import { IMapBlockStatus } from '../../core/shared/mapTypes.ts';
import { Config } from '../../core/tables/Config.ts';
import { TileGID } from '../../core/TileGID.ts';
import type { Point } from '../../engine/geometry.ts';
import { lumo } from '../../lumo.ts';
import type { MapBuilding } from '../../map/blocks/MapBuilding.ts';
import type { MapListsInfo } from '../../map/blocks/MapListsInfo.ts';
import type { MapBase } from '../../map/ground/MapBase.ts';
import type { OwnLand } from '../../net/messages.ts';

/** The guided town lies on the eight blocks round this one. */
const FIRST_QUARTER = { x: 2, y: 6 };
const EMPTY_LAND = [0, 2];
const DIAGONAL = 1.4;

const nowhere = (): TileGID => TileGID.create(-1, -1);
const loadedBlocks = (): MapListsInfo[] => Object.values(lumo.SceneData.CellGameData);
/** The islands lie in a sea of their own, which no arrow finds its way about. */
const isAshore = ({ map_type }: { map_type: number }): boolean => map_type !== lumo.AppConfig.MAP_ISLAND;
const ownShops = () => Object.values(lumo.ShopData.ShopDataList).filter(isAshore);

const isTownShown = (): boolean => lumo.SceneData.MapType === lumo.AppConfig.MAP_TOWN;

/** Whether it stands on the map on show. */
function isShown({ map_type, server_id }: { map_type: number; server_id?: number | null }): boolean {
  const { MapType, serverId } = lumo.SceneData;
  return map_type === MapType && (!serverId || Number(server_id) === serverId);
}

/** The map on show if it is one of blocks. */
export function shownMap(): MapBase | null {
  const map = lumo.Utils.getMapObject();
  return map instanceof lumo.MapBase ? map : null;
}

/** The district in which the guide's task wants land or a shop; 0 for any. */
export function wantedDistrict(): number {
  const { ConfigTask, ConfigTaskNew, TaskData, TaskKey } = lumo;
  const task = TaskData.CurrTaskGuidanceId;
  const key = ConfigTaskNew.getConfigByTaskId(task)?.Key;
  return key === TaskKey.land || key === TaskKey.shopNum ? ConfigTask.GetTaskConditionType(task) : 0;
}

/** Finds the blocks, shops and buildings that a guide points at. Others know it as part of `TaskGuidanceUtil`. */
export class GuidePlaces {
  /** By column and row: the own lands and the landmarks. */
  static BlockStatus: Record<number, Record<number, number>> = {};

  // ── Blocks ─────────────────────────────────────────────────────────────────────────────────────────────────────

  static centerX(): number {
    return Math.floor(lumo.SceneData.MapWidth(0, lumo.AppConfig.MAP_TOWN) / 2);
  }

  static centerY(): number {
    return Math.floor(lumo.SceneData.MapHeight(0, lumo.AppConfig.MAP_TOWN) / 2);
  }

  static diagonal(block: Pick<TileGID, 'row' | 'col'>, col: number, row: number): number {
    const [across, down] = [Math.abs(block.col - col), Math.abs(block.row - row)];
    return DIAGONAL * Math.min(across, down) + Math.abs(across - down);
  }

  static updateBlockStatus(): void {
    const grid: typeof this.BlockStatus = {};
    for (const { x, y, type } of lumo.BlockData.BlockDataList.filter(isShown)) (grid[x] ??= {})[y] = type ?? 0;
    for (const { X, Y } of Object.values(Config.RoleNpc)) (grid[X] ??= {})[Y] = IMapBlockStatus.Npc;
    this.BlockStatus = grid;
  }

  /** In a city most land is others', and the map knows it where it was loaded. */
  static getBlockStatus(col: number, row: number): IMapBlockStatus {
    const map = shownMap();
    if (map && !isTownShown()) return map.getBlockStatus(col, row);
    return (
      this.BlockStatus[col]?.[row] || (map?.getChunkCellData(col, row) ? IMapBlockStatus.Open : IMapBlockStatus.Lock)
    );
  }

  /** The square round a block, column by column. The block to its left comes before all others. */
  static GetRangeBlocks(radius: number, col = -1, row = -1): TileGID[] {
    const [x, y] = [col === -1 ? this.centerX() : col, row === -1 ? this.centerY() : row];
    const blocks = [TileGID.create(y, x - 1)];
    for (let across = -radius; across <= radius; across++) {
      for (let down = -radius; down <= radius; down++) blocks.push(TileGID.create(y + down, x + across));
    }
    return blocks;
  }

  /**
   * The hint is a block of the town, and holds while the player has built where the guide proposed; after that the search
   * follows his shops. In a city it begins where he looks.
   */
  static getBlockWithStatus(status: IMapBlockStatus, hint?: Point | null): TileGID {
    this.updateBlockStatus();
    const { PosX: x, PosY: y } = lumo.SceneData;
    const stray = isTownShown() ? this.getUnOrderShop() : { x, y };
    if (hint && !stray && this.getBlockStatus(hint.x, hint.y) === status) return TileGID.create(hint.y, hint.x);
    const centre = stray ?? hint;
    for (let radius = 1; radius <= lumo.SceneData.ShowSize; radius++) {
      const blocks = this.GetRangeBlocks(radius, centre?.x, centre?.y);
      const found = blocks.find(({ col, row }) => this.getBlockStatus(col, row) === status);
      if (found) return found;
    }
    return nowhere();
  }

  /** The own land without a building that is nearest to the middle of the town, where the task wants one. */
  static getEmptyLand(): OwnLand | undefined {
    const distance = ({ x, y }: OwnLand): number => this.diagonal({ col: x, row: y }, this.centerX(), this.centerY());
    const district = wantedDistrict();
    const isWanted = ({ map_type }: OwnLand): boolean => !district || !map_type || map_type === district;
    const empty = lumo.SceneData.LandList.filter(
      (land) => EMPTY_LAND.includes(land.type ?? 0) && isAshore(land) && isWanted(land),
    );
    return empty.sort((a, b) => distance(a) - distance(b)).at(0);
  }

  static GetEmptyBlockPosition(): TileGID {
    const land = this.getEmptyLand();
    return land ? TileGID.create(land.y, land.x) : nowhere();
  }

  static GetNpcCellPosition(type: number): TileGID {
    const npc = Object.values(Config.RoleNpc).find(({ NpcType }) => Number(NpcType) === type);
    return npc ? TileGID.create(npc.Y, npc.X) : nowhere();
  }

  // ── Buildings on the loaded blocks ─────────────────────────────────────────────────────────────────────────────

  static CheckHasShopInCell(block: MapListsInfo, type: number): [found: boolean, building: MapBuilding | null] {
    const building = block.buildings.find(({ building_type }) => building_type === type) ?? null;
    return [building !== null, building];
  }

  static CheckHasShopInCellWithId(block: MapListsInfo, id: number): MapBuilding | null {
    return block.buildings.find(({ building_id }) => building_id === id) ?? null;
  }

  static CheckHasShop(type: number): boolean {
    return loadedBlocks().some((block) => this.CheckHasShopInCell(block, type)[0]);
  }

  /** With `fallBack`, an own shop counts whose block is not loaded: that one comes without its building. */
  static GetShopPosition(type: number, fallBack = false): [col: number, row: number, building: MapBuilding | null] {
    for (const block of loadedBlocks()) {
      const [found, building] = this.CheckHasShopInCell(block, type);
      if (found) return [block.col, block.row, building];
    }
    const shop = fallBack ? lumo.ShopData.getBuildingWithType(type) : undefined;
    return [shop?.x ?? -1, shop?.y ?? -1, null];
  }

  static GetShopPositionWithId(id: number): MapBuilding | null {
    return loadedBlocks().flatMap((block) => this.CheckHasShopInCellWithId(block, id) ?? [])[0] ?? null;
  }

  // ── Own buildings that still lack something ────────────────────────────────────────────────────────────────────

  static getNoKeeperShop() {
    return ownShops().find(({ building_id }) => !lumo.StaffData.GetShopkeeperData(building_id));
  }

  /** Of those that are too low, one that can still rise without being enlarged first. */
  static getUnLevelShop(level: number) {
    const low = ownShops().filter((shop) => shop.level < level);
    return low.find((shop) => !lumo.ShopData.isShopMaxLv(shop)) ?? low[0];
  }

  static getUnPublicDirNum() {
    const wanted = lumo.ConfigTask.GetTaskConditionType(lumo.TaskData.CurrTaskGuidanceId);
    const buildings = Object.values(lumo.PublicData.PublicDataList).filter(isAshore);
    return buildings.find(({ building_id }) => lumo.StaffData.getPublicStaffList(building_id).length < wanted);
  }

  static getUnOrderShop() {
    const { x: col, y: row } = FIRST_QUARTER;
    return ownShops().find((shop) => isShown(shop) && Math.max(Math.abs(shop.x - col), Math.abs(shop.y - row)) !== 1);
  }
}
