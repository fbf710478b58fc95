import { atLogout } from '../../core/atLogout.ts';
import { selects } from '../../core/selection.ts';
import { IMiniMapType } from '../../core/shared/mapTypes.ts';
import { Config } from '../../core/tables/Config.ts';
import { isSameServer, type TileGID } from '../../core/TileGID.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { MapListsInfo } from '../../map/blocks/MapListsInfo.ts';
import type { TileVertex } from '../../map/ground/TileVertex.ts';
import type { GResLandRefresh, OwnLand } from '../../net/messages.ts';
import { BuildingType } from '../../ui/sharedEnums.ts';
import { areaQuota, companyQuota } from '../block/limits.ts';

/** What shops and public buildings have in common. */
export interface OwnBuilding {
  building_id: number;
  building_type: number;
  scale_size: number;
  map_type: number;
  server_id: number;
  x: number;
  y: number;
  total_population?: number;
}

/** What keeps a block from being taken over. */
export enum FouceBuyState {
  Possible = 0,
  NoNeighbour = 1,
  LimitReached = 2,
  PublicBuilding = 3,
  Protected = 4,
  SameClan = 6,
}

const REFUSALS = {
  [FouceBuyState.NoNeighbour]: 599086,
  [FouceBuyState.LimitReached]: 599087,
  [FouceBuyState.PublicBuilding]: 599085,
  [FouceBuyState.Protected]: 599089,
  [FouceBuyState.SameClan]: 599088,
};
const NO_OTHER_CLAN = 16015;
/** The `state` of a land that was taken over. */
const TAKEN_OVER = 2;

function isSamePlace(a: TileGID, b: TileGID): boolean {
  const keyOf = ({ row, col, mapType, serverId, host, island }: TileGID) =>
    [row, col, mapType, serverId, host.clan_id, host.other_rid, island?.islandX, island?.islandY].join();
  return keyOf(a) === keyOf(b);
}

/** The three blocks that a big building covers beside its first. */
const restOfSquare = (x: number, y: number) => [
  [x + 1, y],
  [x, y + 1],
  [x + 1, y + 1],
];

/** The player's lands, and the block that is being worked on. */
export class BlockData {
  /** The shop or public building whose panel is open. */
  static currentBuildingData: { building_id: number; type: BuildingType } | null = null;
  /** A building's panel can be open over another map, which has a block of its own at that place. */
  private static far: { at: TileGID; block: MapListsInfo } | null = null;

  static {
    atLogout(() => (this.currentBuildingData = this.far = null));
    selects(this, ['currentBuildingData']);
  }

  // ── The tapped block ───────────────────────────────────────────────────────────────────────────────────────────

  static isOnShownMap(tile: TileGID): boolean {
    return lumo.SceneData.mapOf(tile) !== null;
  }

  static getBlockData(tile: TileGID = lumo.SceneOperModel.tileGid): MapListsInfo | null {
    const map = lumo.SceneData.mapOf(tile);
    if (map) return map.getMapListInfo(tile.col, tile.row);
    return this.far && isSamePlace(this.far.at, tile) ? this.far.block : null;
  }

  /** The block as the map has laid it out, while it is in view. */
  static vertexOf(tile: TileGID): TileVertex | null {
    return this.isOnShownMap(tile) ? lumo.MapModel.getTileVertex(tile.col, tile.row) : null;
  }

  /** Keeps what the server has told of a block that was asked for. */
  static takeRefresh(tile: TileGID, refresh: GResLandRefresh): void {
    const map = lumo.SceneData.mapOf(tile);
    if (map) return lumo.SceneData.BlockDataRefresh(refresh, false, map);
    const block = Object.assign(new lumo.MapListsInfo(), { row: tile.row, col: tile.col });
    const { role_info, buildings = [], protect_time = 0 } = refresh.occupied_data ?? {};
    Object.assign(block, { buildings, protect_time });
    Object.assign(block.roleInfo, role_info);
    this.far = { at: tile, block };
  }

  /** Whether that block of the map on show is the player's. */
  static GetCellData(col: number, row: number): boolean {
    return lumo.SceneData.GetBlockData(col, row)?.roleInfo.rid === lumo.RoleData.RoleID;
  }

  /** A building was dragged to another cell of its block. */
  static MoveBlockBuild(sprite: {
    col: number;
    row: number;
    buildingId: number;
    chunkGid: { col: number; row: number } | null;
  }): void {
    const { buildings = [] } = lumo.SceneData.GetBlockData(sprite.col, sprite.row) ?? {};
    const building = buildings.find(({ building_id }) => building_id === sprite.buildingId);
    if (building && sprite.chunkGid)
      Object.assign(building, { pos_x: sprite.chunkGid.col, pos_y: sprite.chunkGid.row });
  }

  // ── Own lands ──────────────────────────────────────────────────────────────────────────────────────────────────

  static get BlockDataList(): OwnLand[] {
    return lumo.SceneData.LandList;
  }

  static GetLandWealth(): number {
    return this.BlockDataList.reduce((sum, land) => sum + land.land_valuation, 0);
  }

  static readonly companyQuota = companyQuota;
  static readonly areaQuota = areaQuota;

  static GetFouceBuyNum(mapType: number): number {
    const lands = lumo.SceneData.landsOn(mapType);
    return lands.filter((land) => land.map_type === mapType && land.state === TAKEN_OVER).length;
  }

  /** Only the city has its districts once on every server: of any other map the player has just one. */
  static getBlockInServer(mapType: number, serverId: number): OwnLand[] {
    const lands = lumo.SceneData.landsOn(mapType);
    return lands.filter((land) => land.map_type === mapType && isSameServer(mapType, land.server_id, serverId));
  }

  static getNullBlock(mapType: number, serverId: number, type: IMiniMapType): OwnLand[] {
    return this.getBlockInServer(mapType, serverId).filter((land) => land.type === type && !land.buildings.length);
  }

  static getBlockByPos(mapType: number, x: number, y: number, serverId: number): OwnLand | null {
    return this.getBlockInServer(mapType, serverId).find((land) => land.x === x && land.y === y) ?? null;
  }

  static updateSingleBlock(mapType: number, x: number, y: number, type: IMiniMapType, serverId: number): void {
    const land = this.getBlockByPos(mapType, x, y, serverId);
    if (!land) return;
    land.type = type;
    if (type === IMiniMapType.Buy) land.buildings = [];
  }

  static updateBigPublicBlock(
    this: void,
    mapType: number,
    x: number,
    y: number,
    type: IMiniMapType,
    buildingType: number,
    serverId: number,
  ): void {
    const blocks = [[x, y], ...(BlockData.checkIsBigPublic(buildingType) ? restOfSquare(x, y) : [])];
    for (const [col, row] of blocks) BlockData.updateSingleBlock(mapType, col, row, type, serverId);
  }

  /** The old and the new block of a relocated building swap their uses. `building` still has its old place. */
  static updateMovedBlockData(target: { x: number; y: number }, building: OwnBuilding): void {
    const { map_type, server_id, building_type } = building;
    const [to, from] = [target, building].map(({ x, y }) => this.getBlockByPos(map_type, x, y, server_id));
    if (!to || !from) return;
    const left = to.type;
    this.updateBigPublicBlock(map_type, to.x, to.y, from.type, building_type, server_id);
    this.updateBigPublicBlock(map_type, from.x, from.y, left, building_type, server_id);
  }

  // ── The building whose panel is open ───────────────────────────────────────────────────────────────────────────

  static getCurrentBuildingData(): [record: OwnBuilding, kind: BuildingType] | undefined {
    const record = this.refreshTotalPopulation();
    return record ? [record, lumo.ConfigBuildingShop.GetShopType(record.building_type)] : undefined;
  }

  /** Its record. A public building has no other way to learn how many people its block has. */
  static refreshTotalPopulation(total?: number): OwnBuilding | null {
    const { PublicData, ShopData } = lumo;
    const current = this.currentBuildingData;
    if (!current) return null;
    if (current.type === BuildingType.Shop) return ShopData.GetShopData(current.building_id) ?? null;
    const record: OwnBuilding | undefined = PublicData.PublicDataList[current.building_id];
    if (record && total !== undefined) record.total_population = total;
    return record ?? null;
  }

  // ── Buildings of four blocks ───────────────────────────────────────────────────────────────────────────────────

  static checkIsBigPublic(buildingType: number): boolean {
    if (lumo.ConfigBuildingShop.GetShopType(buildingType) !== BuildingType.Public) return false;
    const [size] = lumo.ConfigBuildingSize.GetConfigByShopId(buildingType);
    const twice = (key: string): number => 2 * Number(Config.System[key]?.Value);
    return size?.SizeHeight === twice('Land_Size_Height') && size.SizeWidth === twice('Land_Size_Width');
  }

  static getIsBigPublic(): boolean {
    const [record] = this.getCurrentBuildingData() ?? [];
    return record !== undefined && this.checkIsBigPublic(record.building_type);
  }

  /** Those of the lands at which a square of four of them begins, all of one plot. */
  static getCanBigPublicMoveBlock(lands: readonly OwnLand[]): OwnLand[] {
    const keyOf = (x: number, y: number): number => 10000 * x + y;
    const plots = new Map(lands.map(({ x, y, group_id }) => [keyOf(x, y), group_id]));
    return lands.filter((land) =>
      restOfSquare(land.x, land.y).every(([x, y]) => plots.get(keyOf(x, y)) === land.group_id),
    );
  }

  // ── Takeovers ──────────────────────────────────────────────────────────────────────────────────────────────────

  /** Whether one of the four blocks around it is the player's, whatever part of the world the map shows. */
  private static isBesideOwn({ col, row, mapType, serverId, host }: TileGID): boolean {
    if (host.clan_id || host.other_rid) return false;
    return this.getBlockInServer(mapType, serverId).some(({ x, y }) => Math.abs(x - col) + Math.abs(y - row) === 1);
  }

  static InitFouceBuyState(tile: TileGID): FouceBuyState {
    const { ClanInfo, ConfigBuildingShop, ConfigMap, Utils } = lumo;
    const { mapType } = tile;
    const block = this.getBlockData(tile);
    if (!block || !this.isBesideOwn(tile)) return FouceBuyState.NoNeighbour;
    const limit = Config.District[mapType]?.ForcedBuyLimit ?? Infinity;
    if (!ConfigMap.GetMapIsCouldFouceBuy(mapType) || this.GetFouceBuyNum(mapType) >= limit) {
      return FouceBuyState.LimitReached;
    }
    const kinds = block.buildings.map(({ building_type }) => ConfigBuildingShop.GetShopType(building_type));
    if (kinds.includes(BuildingType.Public)) return FouceBuyState.PublicBuilding;
    if (block.protect_time > Utils.getServerTime()) return FouceBuyState.Protected;
    if (ClanInfo.ClanId && block.roleInfo.clan_id === ClanInfo.ClanId) return FouceBuyState.SameClan;
    return FouceBuyState.Possible;
  }

  /** Opens the negotiation for a block, or says why there can be none. */
  static CanFouceBuy(tile: TileGID, state: FouceBuyState, valuation: number): void {
    const { MessageTip } = lumo;
    if (state !== FouceBuyState.Possible) return MessageTip.AddMessageError2Tag(REFUSALS[state]);
    const block = this.getBlockData(tile);
    if (!block) return;
    if (block.roleInfo.clan_id === lumo.ClanInfo.ClanId) return MessageTip.AddMessageError2Tag(NO_OTHER_CLAN);
    block.valuation = valuation;
    notify(lumo.SceneOperCommand.BLOCK_FOUCE_BUY, block);
  }
}
