import { atLogout } from '../core/atLogout.ts';
import type { MapBuilding } from './blocks/MapBuilding.ts';
import { MapListsInfo } from './blocks/MapListsInfo.ts';
import { selects } from '../core/selection.ts';
import { ITileAction } from '../core/shared/mapTypes.ts';
import { HOME, type Host, isSameServer, type Island, type MapOwner, serverOf, type TileGID } from '../core/TileGID.ts';
import { whereabouts } from '../core/whereabouts.ts';
import { notify, text } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import type { GResDreamVisit, GResLandRefresh, MapSize, OwnLand } from '../net/messages.ts';
import { BuildingType, FilterCellType, NpcBuildType, ThumbnailFilterType } from '../ui/sharedEnums.ts';
import type { MapBase } from './ground/MapBase.ts';
import type { IsLandsMap } from './islands/IsLandsMap.ts';

/** The map on show, and whose it is. */
interface ShownMap {
  /** -1 for none. */
  readonly mapType: number;
  /** Of a district; every other map has 0. */
  readonly serverId: number;
  readonly owner: MapOwner;
}

const NO_MAP: ShownMap = { mapType: -1, serverId: 0, owner: {} };

/** Whose town is visited, and which block is to be seen first; -1 leaves that to the map. */
export type Visit = GResDreamVisit & { x: number; y: number };

export interface FilterChoice {
  title: string;
  value: number;
}

interface Land {
  map_type: number;
  x: number;
  y: number;
}

/** Where a visited town is shown when it has no company building. */
const VISIT_START = { row: 7, col: 0 };

/** Items that let a company hold more land: what they raise, and the text that tells it. */
const LIMIT_ITEMS = {
  9031: ['map_empolder_limit_upper', 711201],
  9032: ['map_develop_limit_upper', 711202],
  9033: ['map_business_limit_upper', 711203],
  9034: ['map_cbd_limit_upper', 711204],
  9040: ['map_clan_limit_upper', 711211],
} as const;

/** The maps on which those items count. */
const RAISED_LIMITS: Record<number, (typeof LIMIT_ITEMS)[keyof typeof LIMIT_ITEMS][0]> = {
  2: 'map_empolder_limit_upper',
  3: 'map_develop_limit_upper',
  4: 'map_business_limit_upper',
  5: 'map_cbd_limit_upper',
  50: 'map_clan_limit_upper',
};

/** What is known of the map on show, and of the player's own lands. */
export class SceneData {
  /** Replaced as a whole, when the player has arrived. */
  private static shown = NO_MAP;
  /** The visit's reward has not been taken yet. */
  static visitState = false;
  /** The view that opens now was opened by a tap on the map. */
  static isClickBlock = false;
  /** Clouds are closing over the map. */
  static IsChanging = false;
  /** The block in the middle of the screen. */
  static PosX = 0;
  static PosY = 0;
  /** Every building that was seen on the map, by its id. */
  static BuildingData: Record<number, MapBuilding> = {};
  /** The part of the map last asked for. */
  static req_land_xy = '';
  /** How far from the middle, in blocks, the guide looks for land. */
  static ShowSize = 8;

  static {
    selects(this, ['isClickBlock']);
  }

  static get MapType(): number {
    return this.shown.mapType;
  }

  static get serverId(): number {
    return this.shown.serverId;
  }

  static get owner(): MapOwner {
    return this.shown.owner;
  }

  /** The clan whose district is on show, 0 for the player's own or none. */
  static get clan_id(): number {
    return this.owner.clanId ?? 0;
  }

  static get clanId(): number {
    return this.clan_id;
  }

  static get visitData(): GResDreamVisit | null {
    return this.owner.visit ?? null;
  }

  /** The player whose town is on show, 0 for the player's own or none. */
  static get visitId(): number {
    return this.visitData?.other_rid ?? 0;
  }

  static get inBcMap(): boolean {
    return this.MapType === lumo.AppConfig.MAP_BC;
  }

  static get inIsland(): boolean {
    return this.MapType === lumo.AppConfig.MAP_ISLAND;
  }

  static get host(): Host {
    const { clan_id, visitId: other_rid } = this;
    return clan_id || other_rid ? { clan_id, other_rid } : HOME;
  }

  /** The island that was tapped last, while islands are on show. */
  static get island(): Island | null {
    return this.inIsland ? lumo.IslandsModel.curClickIsland : null;
  }

  /** Somebody else's town or clan district: nothing can be done there. */
  static get isOnlyLook(): boolean {
    return (this.clan_id > 0 && this.clan_id !== lumo.ClanInfo.ClanId) || this.visitId > 0;
  }

  static get isVisiting(): boolean {
    return this.isOnlyLook;
  }

  private static get map(): MapBase | IsLandsMap | null {
    return lumo.Utils.getMapObject() as MapBase | IsLandsMap | null;
  }

  // ── Scene and visits ───────────────────────────────────────────────────────────────────────────────────────────

  static show(mapType: number, serverId: number = 0, owner: MapOwner = {}): void {
    this.shown = { mapType, serverId: serverOf(mapType, serverId), owner };
    this.visitState = Boolean(owner.visit?.state);
    this.isClickBlock = false;
    // The same part of another map is another land.
    this.req_land_xy = '';
  }

  /** Whether that is the map on show, and that owner's. */
  static isShown(mapType: number, serverId: number, owner: MapOwner): boolean {
    return (
      mapType === this.MapType &&
      isSameServer(mapType, serverId, this.serverId) &&
      (owner.clanId ?? 0) === this.clan_id &&
      (owner.visit?.other_rid ?? 0) === this.visitId
    );
  }

  /** Whether an old answer would lead the player away from what he has turned to since. Who is nowhere yet has to arrive. */
  static get keepsPlayer(): boolean {
    return whereabouts.isElsewhere && this.MapType !== -1;
  }

  /** The company level for which a map still waits, or 0. Who has proven worthy of an island need not wait for it. */
  static levelMissingFor(mapType: number): number {
    const { AppConfig, Config, RoleData } = lumo;
    const isIsland = mapType === AppConfig.MAP_ISLAND;
    const level = Number(
      isIsland ? Config.System.Map_Dubai_Open_Level?.Value : Config.District[mapType]?.CompanyNeedLevel,
    );
    const isOpen = RoleData.CompanyLevel >= level || (isIsland && lumo.IslandsModel.isOpenDubaiHotel());
    return isOpen ? 0 : level || 0;
  }

  /** No map is on show any more. */
  static changeMap(): void {
    this.show(-1);
    notify(lumo.ToolBarCommand.ResetBtn);
  }

  static readonly clear = atLogout(() => {
    // A change of map that was cut off would hold up the first map of the next login.
    this.IsChanging = false;
    this.visitState = false;
    this.isClickBlock = false;
    this.req_land_xy = '';
    this.BuildingData = {};
  });

  static visitMap(visit: Visit, done?: () => void): void {
    const company = lumo.TaskGuidanceUtil.GetNpcCellPosition(NpcBuildType.CompanyBuilding);
    const start = company.row === -1 ? VISIT_START : company;
    const row = visit.y === -1 ? start.row : visit.y;
    const col = visit.x === -1 ? start.col : visit.x;
    const cloudStyle = visit.special_effects;
    lumo.Utils.jumpArea(lumo.AppConfig.MAP_TOWN, row, col, 0, { done, cloudStyle, owner: { visit } });
  }

  /** Whether that part of the map was the last one asked for; it counts as asked for from now on. */
  static is_same_req_landlist(x: number, y: number, width: number, height: number, serverId: number): boolean {
    const key = `${x}_${y}__${width}_${height}_${serverId}`;
    if (key === this.req_land_xy) return true;
    this.req_land_xy = key;
    return false;
  }

  static MapWidth(serverId: number = this.serverId, mapType = this.MapType): number {
    return sizeOf(serverId, mapType)?.width ?? 0;
  }

  static MapHeight(serverId: number = this.serverId, mapType = this.MapType): number {
    return sizeOf(serverId, mapType)?.height ?? 0;
  }

  /** The map that has that block, while it is on show. */
  static mapOf({ mapType, serverId, host, island }: TileGID): MapBase | null {
    const isShown =
      mapType === this.MapType &&
      isSameServer(mapType, serverId, this.serverId) &&
      host.clan_id === this.host.clan_id &&
      host.other_rid === this.host.other_rid;
    return isShown ? this.landOf(island) : null;
  }

  /** Of the player's own map, or of the city; null while somebody else's is on show. */
  private static get ownMap(): MapBase | null {
    return this.isOnlyLook ? null : this.landOf();
  }

  private static landOf(island?: Island | null): MapBase | null {
    const { map } = this;
    return this.inIsland ? ((map as IsLandsMap | null)?.islandAt(island) ?? null) : (map as MapBase | null);
  }

  // ── Blocks of the map on show ──────────────────────────────────────────────────────────────────────────────────

  /** By position hash. */
  static get CellGameData(): Record<number, MapListsInfo> {
    return this.map?.getMapListsInfo() ?? {};
  }

  static GetBlockData(col: number, row: number): MapListsInfo | null {
    return this.map?.getMapListInfo(col, row) ?? null;
  }

  /** An official has closed the block for now. */
  static isSuspend(col: number, row: number): boolean {
    const block = this.GetBlockData(col, row);
    return block !== null && lumo.Utils.getServerTime() < block.close_time;
  }

  /** The map's record of a block, which is made where nothing was known of it. */
  static blockOn(map: MapBase, { x, y }: { x: number; y: number }): MapListsInfo {
    const known = map.getMapListInfo(x, y);
    return known ?? (map.cellData = Object.assign(new MapListsInfo(), { row: y, col: x }));
  }

  /** What the server tells of one block. Without a map that is named it is one of the player's own, or in the city. */
  static BlockDataRefresh(refresh: GResLandRefresh, onlyShownMap = true, map = this.ownMap): void {
    const { map_type, status, unlocked_data: open, occupied_data: taken } = refresh;
    if (!map || !status || (onlyShownMap && map_type !== this.MapType)) return;
    if (status === 1) {
      // Whatever stood there is gone with its owner.
      if (open)
        Object.assign(this.blockOn(map, open), {
          status: 1,
          buildings: [],
          roleInfo: new lumo.MapRoleInfo(),
          isNpc: false,
        });
      return;
    }
    if (!taken) return;
    const { buildings } = taken;
    Object.assign(this.blockOn(map, taken).take(taken), { buildings });
    for (const building of buildings) this.BuildingData[building.building_id] = building;
  }

  static MapBlockRefreshRes(refresh: GResLandRefresh): void {
    this.BlockDataRefresh(refresh);
    const { MapCommand } = lumo;
    if (refresh.map_type === this.MapType) {
      notify(MapCommand.MAP_TILE_ACTION, { act: ITileAction.REFRESH });
    }
    notify(lumo.SceneOperCommand.BLOCK_LAND_REFRESH);
  }

  static RefreshBlockReset({ lands }: { lands: Land[] }): void {
    for (const land of lands) this.RemoveBlockReset(land);
  }

  /** A land was taken back: nothing stands on it any more, and nobody owns it. */
  static RemoveBlockReset(land: Land): void {
    const { map_type, x, y } = land;
    const block = map_type === this.MapType && this.ownMap?.getMapListInfo(x, y);
    if (block) {
      lumo.MapBlockManager.removeBlockSprites(x, y);
      block.buildings.length = 0;
      block.roleInfo.rid = 0;
      block.isNpc = false;
    }
    this.RemoveShopReset(land);
    this.RemovePublicReset(land);
    this.removeLand(x, y, map_type);
  }

  static RemoveShopReset(land: Land): void {
    removeBuildingsOn(land, lumo.GameData.ShopList);
  }

  static RemovePublicReset(land: Land): void {
    removeBuildingsOn(land, lumo.GameData.PublicList);
  }

  static RemoveBuildingData(kind: BuildingType, buildingId: number, mapType = this.MapType): void {
    if (kind === BuildingType.Shop) delete lumo.ShopData.shopsOn(mapType)[buildingId];
    else if (kind === BuildingType.Public) delete lumo.PublicData.buildingsOn(mapType)[buildingId];
    else return;
    delete this.BuildingData[buildingId];
    countAnew();
  }

  // ── Own lands ──────────────────────────────────────────────────────────────────────────────────────────────────

  /** On the competition's map these are its lands. */
  static get LandList(): OwnLand[] {
    return this.landsOn(this.MapType);
  }

  /** The company's lands change on other maps too while the player is in the competition. */
  static landsOn(mapType: number): OwnLand[] {
    if (mapType === lumo.AppConfig.MAP_BC) return lumo.ActivityBcData.roleLandList;
    return lumo.GameData.RoleLandList?.list ?? [];
  }

  static addLandList(land: OwnLand): void {
    this.landsOn(land.map_type).push(land);
    countAnew();
  }

  /** Without a server, that of whichever comes first. */
  static removeLand(x: number, y: number, mapType: number, serverId?: number): void {
    const lands = this.landsOn(mapType);
    const at = lands.findIndex((land) => isOn(land, x, y, mapType, serverId));
    if (at >= 0) lands.splice(at, 1);
    countAnew();
  }

  static setLandType(x: number, y: number, type: number, mapType = this.MapType, serverId = this.serverId): void {
    for (const land of this.landsOn(mapType)) if (isOn(land, x, y, mapType, serverId)) land.type = type;
  }

  static clearBlockFromMap(mapType: number): void {
    const lands = this.landsOn(mapType);
    for (let i = lands.length - 1; i >= 0; i--) if (lands[i].map_type === mapType) lands.splice(i, 1);
    countAnew();
  }

  static GetBlockCountWithMap(mapType: number): number {
    return this.landsOn(mapType).filter((land) => land.map_type === mapType).length;
  }

  /** How many lands count against the company's limit. */
  static GetUserBlockCount(): number {
    const { AppConfig, ConfigMap, RoleData } = lumo;
    const own = [AppConfig.MAP_TOWN, AppConfig.MAP_ISLAND] as number[];
    const counted = this.LandList.filter(
      ({ map_type }) => !own.includes(map_type) && ConfigMap.GetMapIsCountBlockNum(map_type),
    );
    return counted.length + Number(RoleData.RoleDetail?.dream_island_cash_buy_count ?? 0);
  }

  static GetLandLimit(mapType: number): number {
    const { AppConfig, Config, RoleData } = lumo;
    const basic =
      mapType === AppConfig.MAP_CITY_E
        ? Config.CompanyLevel[RoleData.CompanyLevel]?.ClanLand
        : Config.District[mapType]?.BuyLandLimit;
    const raised = RAISED_LIMITS[mapType];
    return Number(basic ?? 0) + Number((raised && RoleData.RoleDetail?.[raised]) ?? 0);
  }

  /** The player has used an item that raises a land limit. */
  static RefreshLandLimit(item: number, amount = 1, toast = true): void {
    const { Language, MessageTip, RoleData } = lumo;
    const [field, text] = LIMIT_ITEMS[item as keyof typeof LIMIT_ITEMS] ?? [];
    if (!field) return;
    const detail = RoleData.RoleDetail;
    if (detail) detail[field] = Number(detail[field] ?? 0) + amount;
    if (toast) MessageTip.AddMessageInfo(Language.getInstance().getLanguageFormat(text, amount));
  }

  // ── Lists for the views of the map ─────────────────────────────────────────────────────────────────────────────

  /** The servers that have this map. */
  static GetCurMapServerFilterData(mapType: number): { server_id: number; title: string }[] {
    const { GameData, Utils } = lumo;
    return Object.entries(GameData.MapSizeInfo ?? {})
      .filter(([key]) => key.endsWith(`_${mapType}`))
      .map(([, { server_id }]) => ({
        server_id: serverOf(mapType, server_id),
        title: text('map.numbered', Utils.getMapName(mapType), server_id),
      }))
      .sort((a, b) => a.server_id - b.server_id);
  }

  static GetThumbnailFilterData(kind: ThumbnailFilterType): FilterChoice[] {
    const { AppConfig, Config, Language, RoleData } = lumo;
    const choice = (text: number, value: number): FilterChoice => ({ title: Language.getLanguageNum(text), value });
    if (kind === ThumbnailFilterType.AFT_CELL_TYPE) {
      return [
        choice(598921, FilterCellType.FCT_ALL),
        choice(598926, FilterCellType.FCT_SHOP_EMPTY),
        choice(598927, FilterCellType.FCT_PUBLICE),
      ];
    }
    if (kind !== ThumbnailFilterType.AFT_AREA_TYPE) return [];
    const isOpen = (mapType: number, level: number): boolean =>
      mapType === AppConfig.MAP_CITY_E ? lumo.ClanInfo.ClanId > 0 : RoleData.CompanyLevel >= level;
    return Object.values(Config.District)
      .map(({ MapType, CompanyNeedLevel }) => [Number(MapType), Number(CompanyNeedLevel)])
      .filter(([map, level]) => map !== AppConfig.MAP_BC && map !== AppConfig.MAP_ISLAND && isOpen(map, level))
      .sort(([a], [b]) => a - b)
      .map(([map]) => choice(500100 + map, map));
  }
}

function sizeOf(serverId: number, mapType: number): MapSize | undefined {
  return lumo.GameData.MapSizeInfo?.[`${serverId}_${mapType}`];
}

function isOn(land: OwnLand, x: number, y: number, mapType: number, serverId?: number): boolean {
  const isThere = serverId === undefined || isSameServer(mapType, land.server_id, serverId);
  return isThere && land.x === x && land.y === y && land.map_type === mapType;
}

interface OwnBuilding extends Land {
  building_id: number;
  building_type: number;
}

/** The main screen counts lands and shops. The price may have been told before them. */
function countAnew(): void {
  notify(lumo.MenuCommand.UPDATEINFO);
}

/** Whoever works there has no post any more. */
function removeBuildingsOn({ map_type, x, y }: Land, buildings: Record<string, OwnBuilding>): void {
  for (const [id, building] of Object.entries(buildings)) {
    if (building.map_type !== map_type || building.x !== x || building.y !== y) continue;
    lumo.StaffData.setLeisureByBuildingId(building.building_id, building.building_type);
    delete buildings[id];
  }
}
