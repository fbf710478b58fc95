import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { selects } from '../../core/selection.ts';
import { IMiniMapType, ITileAction } from '../../core/shared/mapTypes.ts';
import { Config } from '../../core/tables/Config.ts';
import { hasRow } from '../../core/tables/hasRow.ts';
import { type Island, TileGID } from '../../core/TileGID.ts';
import { markup, notify, rich } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { MapListsInfo } from '../../map/blocks/MapListsInfo.ts';
import type { MapBuilding } from '../../map/blocks/MapBuilding.ts';
import type { TileVertex } from '../../map/ground/TileVertex.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { letGo } from '../../net/holds.ts';
import type {
  GResLandBuy,
  GResLandClear,
  GResLandCompetitionList,
  GResLandRefresh,
  GResLandUnlock,
  GResRobLand,
  GResRobLandInfo,
} from '../../net/messages.ts';
import { type Asked, type Closable, isWaiting, query, request } from '../../net/request.ts';
import { BuildingType } from '../../ui/sharedEnums.ts';

export const inCompetition = ({ mapType }: TileGID): boolean => mapType === lumo.AppConfig.MAP_BC;

/** As the messages name it. */
export const placeOf = ({ mapType: map_type, serverId: server_id, col: x, row: y }: TileGID) => ({
  map_type,
  server_id,
  x,
  y,
});

/** The same on the map of the business competition. */
export const placeInFile = ({ col: x, row: y }: TileGID) => ({ type: lumo.ActivityBcData.curVisitFile ?? 0, x, y });

const heldBy = (rid: number, { mapType: map_type, col: x, row: y }: TileGID) => ({ rid, x, y, map_type });

type House = Pick<MapBuilding, 'building_id' | 'building_type'>;

/** The `result` of a takeover or negotiation that was made for a value which the block no longer has. */
export const VALUE_CHANGED = 2;
const ASK_COMPETITION_PRICE = 599091;

/**
 * The requests about land. They are asked of `SceneOperModel`, with the address of the block: what was tapped last may be
 * another one by then. A view adds its own part with `.for(this, …)`.
 */
export class LandRequests {
  /** Null until the player taps one. Windows remember this, for `tileGid` then asks which map is on show. */
  static tapped: TileGID | null = null;

  static {
    selects(this, ['tapped']);
  }

  /** The block that was tapped last, or that the window on view is about. */
  static get tileGid(): TileGID {
    return (LandRequests.tapped ??= new TileGID(0, 0, 0, 0));
  }

  static set tileGid(tile: TileGID) {
    LandRequests.tapped = tile;
  }

  static get currentTileVertex(): TileVertex | null {
    return lumo.BlockData.vertexOf(this.tileGid);
  }

  static get UnLockBlockLock(): boolean {
    return isWaiting(ConfigProto.PRO_REQ_LANDUNLOCK);
  }

  // ── Asking ─────────────────────────────────────────────────────────────────────────────────────────────────────

  static getLandBuyInfo(tile: TileGID) {
    return request(ConfigProto.PRO_REQ_BLOCKBUY, { ...placeOf(tile), ...tile.host });
  }

  static getLandInvestigate(tile: TileGID) {
    const { map_type, x, y } = placeOf(tile);
    return request(ConfigProto.PRO_REQ_INVESTIGATE, { map_type, x, y, ...tile.host });
  }

  static getLandInfo(tile: TileGID) {
    return request(ConfigProto.PRO_REQ_LANDINFO, { ...placeOf(tile), ...tile.host });
  }

  static getIslandLandInfo({ islandX, islandY }: Island, { col: x, row: y }: TileGID) {
    return request(ConfigProto.GReqIslandLandInfo, { islandX, islandY, x, y });
  }

  static getLandRefresh(tile: TileGID): Asked<GResLandRefresh> {
    return inCompetition(tile)
      ? request(ConfigProto.GReqBcLandRefresh, placeInFile(tile))
      : request(ConfigProto.PRO_REQ_LANDREFRESH, { ...placeOf(tile), ...tile.host });
  }

  /** With the gold check the request may wait for the player's consent, so the view's part is handed in. */
  static BlockCompetitionListReq(
    tile: TileGID,
    checksGold: boolean,
    shows: (answer: GResLandCompetitionList) => void,
    view: Closable,
  ): void {
    const { MoneyManager, Utils } = lumo;
    if (!checksGold) return this.getLandCompetitionList(tile).for(view, { shows });
    // What may have cost gold is not asked again.
    const ask = (): void => this.getLandCompetitionList(tile).for(view, shows);
    const gold = Config.District[tile.mapType]?.CompetitionCheckGold ?? 0;
    const prompt = rich(ASK_COMPETITION_PRICE, markup(Utils.getRichGold()), Utils.ConvertNumberCommon(gold));
    MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_GOLD, gold, MoneyEvent.LandCompetition, ask, prompt);
  }

  static getLandCompetitionList(tile: TileGID) {
    return request(ConfigProto.PRO_REQ_LANDCOMPETITIONLIST, placeOf(tile));
  }

  static getLandRecommendList(tile: TileGID) {
    return request(ConfigProto.GReqLandRecommendList, placeOf(tile));
  }

  /**
   * After silence nobody knows whether the server did it: the block itself tells, and the player's lists follow. These
   * leave out what is gone, so it has to be named what was to be `pulledDown`.
   */
  protected static readAnew(tile: TileGID, pulledDown: readonly House[] = []): void {
    const { BlockData, GameData, LandData, RoleData } = lumo;
    this.getLandRefresh(tile).for({}, (refresh) => {
      const standing = new Set(refresh.occupied_data?.buildings.map(({ building_id }) => building_id));
      this.ExecuteBlockClear(
        tile,
        pulledDown.filter(({ building_id }) => !standing.has(building_id)),
      );
      if (BlockData.isOnShownMap(tile)) {
        BlockData.takeRefresh(tile, refresh);
        notify(lumo.MapCommand.MAP_TILE_ACTION, { act: ITileAction.REFRESH });
      }
      notify(lumo.SceneOperCommand.BLOCK_LAND_REFRESH);
    });
    if (inCompetition(tile)) return lumo.ActivityBcModule.readAnew();
    LandData.refreshLists();
    for (const list of [ConfigProto.PRO_REQ_SHOPLIST, ConfigProto.PRO_REQ_PUBLICLIST]) GameData.reload(list);
    if (tile.mapType === lumo.AppConfig.MAP_TOWN) RoleData.updateRoleData();
    if (tile.mapType === lumo.AppConfig.MAP_ISLAND) lumo.IslandsModel.catchUp();
  }

  protected static countBuildings(tile: TileGID): number | undefined {
    return lumo.BlockData.getBlockData(tile)?.buildings.length;
  }

  // ── Getting land ───────────────────────────────────────────────────────────────────────────────────────────────

  /** `cost` is what the land is worth until the server says more. */
  static landBuy(tile: TileGID, money_type: number, cost: number) {
    const fields = { ...placeOf(tile), money_type, time: lumo.Utils.getServerTime() };
    return request(ConfigProto.PRO_REQ_LANDBUY, fields, {
      answered: (land) => this.takeBought(tile, land, money_type, cost),
      reads: () => this.readAnew(tile),
    });
  }

  private static takeBought(tile: TileGID, land: GResLandBuy, money: number, cost: number): void {
    const { AppConfig, RoleData, SceneData } = lumo;
    const detail = RoleData.RoleDetail;
    if (land.map_type === AppConfig.MAP_ISLAND) lumo.IslandsModel.buyCount++;
    else if (land.map_type === AppConfig.MAP_TOWN && detail) {
      if (money === MoneyTypeConfig.MTC_SILVER) detail.dream_island_silver_buy_count++;
      if (money === MoneyTypeConfig.MTC_CASH) detail.dream_island_cash_buy_count++;
    }
    const { serverId: server_id } = tile;
    SceneData.addLandList({ ...land, server_id, type: IMiniMapType.Buy, buildings: [], land_valuation: cost });
    const map = SceneData.mapOf(tile);
    if (!map) return;
    const place = { row: land.y, col: land.x };
    const block = SceneData.blockOn(map, land);
    this.makeOwn(block);
    block.time_stamp = Math.ceil(lumo.Utils.getServerTimeMill() / 1000);
    notify(lumo.MapCommand.MAP_TILE_BUY, place);
  }

  private static makeOwn({ roleInfo }: MapListsInfo): void {
    const { RoleID, Nick, Head } = lumo.RoleData;
    Object.assign(roleInfo, { rid: RoleID, nick: Nick, head: Head });
  }

  /** `opened` runs when the map on show has a new block by it. */
  static UnLockBlockReq(tile: TileGID, money_type: number, opened?: () => void) {
    const { map_type, x, y } = placeOf(tile);
    // Asked now: the server's news of the block may come before its answer.
    const isNew = !lumo.BlockData.getBlockData(tile);
    return request(
      ConfigProto.PRO_REQ_LANDUNLOCK,
      { map_type, x, y, money_type },
      {
        hold: ['coins'],
        answered: (answer) => {
          letGo('coins');
          this.takeUnlocked(tile, answer);
          if (isNew) opened?.();
        },
        reads: () => this.readAnew(tile),
      },
    );
  }

  private static takeUnlocked(tile: TileGID, { map_type, x, y }: GResLandUnlock): void {
    const { AppConfig, RoleData, SceneData } = lumo;
    if (map_type === AppConfig.MAP_TOWN) RoleData.UnlockDreamBlockCount++;
    const map = SceneData.mapOf(tile);
    if (!map || map.getMapListInfo(x, y)) return;
    SceneData.blockOn(map, { x, y });
    notify(lumo.MapCommand.MAP_TILE_ACTION, { act: ITileAction.REFRESH });
  }

  static BlockAddPriceReq(tile: TileGID, amount: number) {
    const { map_type, x, y } = placeOf(tile);
    const fields = { map_type, x, y, cash: amount };
    return request(ConfigProto.PRO_REQ_LANDCAPITALADD, fields, { reads: () => this.readAnew(tile) });
  }

  // ── Giving it up ───────────────────────────────────────────────────────────────────────────────────────────────

  static BlockClearReq(tile: TileGID, item_id: number): Asked<GResLandClear> {
    // The map empties its records when it loads the land anew, and when the server tells of the block first.
    const buildings = [...(lumo.BlockData.getBlockData(tile)?.buildings ?? [])];
    const then = {
      answered: () => this.ExecuteBlockClear(tile, buildings),
      reads: () => this.readAnew(tile, buildings),
      addsTo: () => this.countBuildings(tile),
    };
    return inCompetition(tile)
      ? request(ConfigProto.GReqBcClearLand, placeInFile(tile), then)
      : request(ConfigProto.PRO_REQ_LANDCLEAR, { ...placeOf(tile), item_id }, then);
  }

  /** Forgets the buildings of a block. The block's own list is the map's to change. */
  static ExecuteBlockClear(tile: TileGID, buildings: readonly House[]): void {
    for (const { building_id, building_type } of buildings) this.dropBuilding(tile, building_type, building_id);
  }

  /** Whoever worked there has no post any more. */
  protected static dropBuilding(tile: TileGID, type: number, id: number): void {
    const kind: BuildingType = lumo.ConfigBuildingShop.GetShopType(type);
    if (inCompetition(tile)) lumo.ActivityBcData.fleeManager(id, kind);
    else lumo.StaffData.setLeisureByBuildingId(id, type);
    lumo.SceneData.RemoveBuildingData(kind, id, tile.mapType);
  }

  static BlockRemoveReq(tile: TileGID, item_id: number) {
    const place = placeOf(tile);
    const fields = { ...place, item_id };
    return request(ConfigProto.PRO_REQ_LANDREMOVE, fields, {
      answered: () => lumo.SceneData.removeLand(place.x, place.y, place.map_type, place.server_id),
      reads: () => this.readAnew(tile),
      addsTo: () => lumo.BlockData.getBlockData(tile)?.roleInfo.rid,
    });
  }

  static ClanLandResetReq(tile: TileGID) {
    const { col: x, row: y } = tile;
    return request(ConfigProto.GReqClanLandReset, { x, y }, { answered() {}, reads: () => this.readAnew(tile) });
  }

  // ── Takeovers ───────────────────────────────────────────────────────────────────────────────────────────────────

  static getFouceBuyRecordList({ mapType: map_type, col: x, row: y }: TileGID) {
    return request(ConfigProto.PRO_REQ_LANDROBLIST, { map_type, x, y });
  }

  static getFouceBuyData(rid: number, tile: TileGID) {
    return query(ConfigProto.PRO_REQ_ROBLANDINFO, heldBy(rid, tile), (talks) => {
      notify(lumo.SceneOperCommand.BLOCK_FOUCE_BUY_TALKS_REFRESH, talks);
    });
  }

  static FouceBuyCDCleanReq(rid: number, tile: TileGID, talks: GResRobLandInfo) {
    const answered = (): void => {
      talks.start_time = lumo.Utils.getServerTime();
      notify(lumo.SceneOperCommand.BLOCK_FOUCE_BUY_TALKS_REFRESH, talks);
    };
    const reads = (): unknown => this.getFouceBuyData(rid, tile);
    return request(ConfigProto.PRO_REQ_CLEANROBLANDCD, heldBy(rid, tile), { answered, reads });
  }

  /** The contest is for the talks to show, while they are open. */
  static FouceBuyProgressReq(rid: number, tile: TileGID, land_valuation: number) {
    const fields = { ...heldBy(rid, tile), land_valuation };
    return request(ConfigProto.PRO_REQ_NEGOTIATELAND, fields, {
      answered: (answer) => {
        if (answer.result === VALUE_CHANGED) this.revalue(tile, answer.land_valuation);
      },
      reads: () => this.getFouceBuyData(rid, tile),
    });
  }

  static FouceBuyReq(rid: number, tile: TileGID, land_valuation: number) {
    const fields = { ...heldBy(rid, tile), land_valuation };
    return request(ConfigProto.PRO_REQ_ROBLAND, fields, {
      answered: (answer) => {
        if (answer.result === VALUE_CHANGED) this.revalue(tile, answer.land_valuation);
        else this.takeOver(tile, answer);
      },
      reads: () => this.readAnew(tile),
    });
  }

  private static revalue(tile: TileGID, valuation: number): void {
    const block = lumo.BlockData.getBlockData(tile);
    if (!block) return;
    block.valuation = valuation;
    this.getFouceBuyData(block.roleInfo.rid, tile);
  }

  private static takeOver(tile: TileGID, { data, shop_datas }: GResRobLand): void {
    const block = lumo.BlockData.getBlockData(tile);
    if (block) this.makeOwn(block);
    // The answer need not repeat of which server it was asked.
    const { serverId: server_id } = tile;
    if (data) lumo.SceneData.addLandList({ ...data, server_id });
    const shops = lumo.GameData.ShopList;
    for (const shop of shop_datas.filter(hasRow('BuildingShop', 'building_type')))
      shops[shop.building_id] = Object.assign(shops[shop.building_id] ?? {}, shop, { server_id });
    notify(lumo.MapCommand.MAP_TILE_ACTION, { act: ITileAction.REFRESH });
  }
}
