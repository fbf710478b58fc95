import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { IMiniMapType, ITileAction } from '../../core/shared/mapTypes.ts';
import { Config } from '../../core/tables/Config.ts';
import { markup, notify, rich } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { MapListsInfo } from '../../map/blocks/MapListsInfo.ts';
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
  LandTalk,
  LandTalker,
} from '../../net/messages.ts';
import { type Asked, type Closable, isWaiting, request } from '../../net/request.ts';
import { BuildingType } from '../../ui/sharedEnums.ts';
import type { BlockAddress } from './BlockData.ts';

/** One negotiation for a block of the player's; `my_list` is the player's team. */
export type FouceBuyRecord = Omit<LandTalk, 'our_list'> & { my_list: LandTalker[] };

/** The `result` of a takeover or negotiation that was made for a value which the block no longer has. */
const VALUE_CHANGED = 2;
const ASK_COMPETITION_PRICE = 599091;

/** The requests about land. They are asked of `SceneOperModel`; a view adds its own part with `.for(this, …)`. */
export class LandRequests {
  private static tapped: BlockAddress = { row: 0, col: 0, mapType: 0, serverId: 0 };

  /** The block that the player is working on. */
  static get tileGid(): BlockAddress {
    return LandRequests.tapped;
  }

  static set tileGid(tile: BlockAddress) {
    LandRequests.tapped = tile;
  }

  static get currentTileVertex(): TileVertex | null {
    return lumo.MapModel.getTileVertex(this.tileGid.col, this.tileGid.row);
  }

  static get UnLockBlockLock(): boolean {
    return isWaiting(ConfigProto.PRO_REQ_LANDUNLOCK);
  }

  /** The tapped block, or another of its map, as the messages name it. */
  protected static place(row = this.tileGid.row, col = this.tileGid.col) {
    return { map_type: this.tileGid.mapType, server_id: this.tileGid.serverId, x: col, y: row };
  }

  /** The same on the map of the business competition. */
  protected static placeInFile(row = this.tileGid.row, col = this.tileGid.col) {
    return { type: lumo.ActivityBcData.curVisitFile ?? 0, x: col, y: row };
  }

  /** Whose district or town is visited. What was not opened from the map is at home. */
  private static host(isOnMap = lumo.SceneData.isClickBlock) {
    const { clanId, visitId } = lumo.SceneData;
    return isOnMap ? { clan_id: clanId, other_rid: visitId } : { clan_id: 0, other_rid: 0 };
  }

  // ── Asking ─────────────────────────────────────────────────────────────────────────────────────────────────────

  static getLandBuyInfo(row: number, col: number) {
    return request(ConfigProto.PRO_REQ_BLOCKBUY, { ...this.place(row, col), ...this.host(true) });
  }

  static getLandInvestigate(row: number, col: number) {
    return request(ConfigProto.PRO_REQ_INVESTIGATE, {
      map_type: this.tileGid.mapType,
      x: col,
      y: row,
      ...this.host(true),
    });
  }

  static getLandInfo(row: number, col: number) {
    return request(ConfigProto.PRO_REQ_LANDINFO, { ...this.place(row, col), ...this.host() });
  }

  static getIslandLandInfo(islandX: number, islandY: number, row: number, col: number) {
    return request(ConfigProto.GReqIslandLandInfo, { islandX, islandY, x: col, y: row });
  }

  static getLandRefresh(row: number, col: number): Asked<GResLandRefresh> {
    return lumo.SceneData.inBcMap
      ? request(ConfigProto.GReqBcLandRefresh, this.placeInFile(row, col))
      : request(ConfigProto.PRO_REQ_LANDREFRESH, { ...this.place(row, col), ...this.host() });
  }

  /** With the gold check the request may wait for the player's consent, so the view's part is handed in. */
  static BlockCompetitionListReq(
    checksGold: boolean,
    answered: (answer: GResLandCompetitionList) => void,
    view: Closable,
  ): void {
    const { MoneyManager, Utils } = lumo;
    const { row, col, mapType } = this.tileGid;
    const ask = (): void => this.getLandCompetitionList(row, col).for(view, answered);
    if (!checksGold) return ask();
    const gold = Config.District[mapType]?.CompetitionCheckGold ?? 0;
    const prompt = rich(ASK_COMPETITION_PRICE, markup(Utils.getRichGold()), Utils.ConvertNumberCommon(gold));
    MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_GOLD, gold, MoneyEvent.LandCompetition, ask, prompt);
  }

  static getLandCompetitionList(row: number, col: number) {
    return request(ConfigProto.PRO_REQ_LANDCOMPETITIONLIST, this.place(row, col));
  }

  static getLandRecommendList(row: number, col: number) {
    return request(ConfigProto.GReqLandRecommendList, this.place(row, col));
  }

  // ── Getting land ───────────────────────────────────────────────────────────────────────────────────────────────

  /** `cost` is what the land is worth until the server says more. */
  static landBuy({ row, col }: Pick<BlockAddress, 'row' | 'col'>, money_type: number, cost: number) {
    const fields = { ...this.place(row, col), money_type, time: lumo.Utils.getServerTime() };
    return request(ConfigProto.PRO_REQ_LANDBUY, fields, (land) => this.takeBought(land, money_type, cost));
  }

  private static takeBought(land: GResLandBuy, money: number, cost: number): void {
    const { AppConfig, GameData, RoleData, SceneData } = lumo;
    const detail = RoleData.RoleDetail;
    if (land.map_type === AppConfig.MAP_ISLAND) lumo.IslandsModel.buyCount++;
    else if (land.map_type === AppConfig.MAP_TOWN && detail) {
      if (money === MoneyTypeConfig.MTC_SILVER) detail.dream_island_silver_buy_count++;
      if (money === MoneyTypeConfig.MTC_CASH) detail.dream_island_cash_buy_count++;
    }
    SceneData.addLandList({ ...land, type: IMiniMapType.Buy, buildings: [], land_valuation: cost });
    if (GameData.selectedMap !== land.map_type) return;
    const place = { row: land.y, col: land.x };
    const block = SceneData.GetBlockData(land.x, land.y) ?? this.newBlock(place);
    this.makeOwn(block);
    block.time_stamp = Math.ceil(lumo.Utils.getServerTimeMill() / 1000);
    notify(lumo.MapCommand.MAP_TILE_BUY, place);
  }

  private static newBlock(place: { row: number; col: number }): MapListsInfo {
    return (lumo.SceneData.cellData = Object.assign(new lumo.MapListsInfo(), place));
  }

  private static makeOwn({ roleInfo }: MapListsInfo): void {
    const { RoleID, Nick, Head } = lumo.RoleData;
    Object.assign(roleInfo, { rid: RoleID, nick: Nick, head: Head });
  }

  /** `opened` runs when the map on show has a new block by it. */
  static UnLockBlockReq(money_type: number, opened?: () => void) {
    const { map_type, x, y } = this.place();
    return request(
      ConfigProto.PRO_REQ_LANDUNLOCK,
      { map_type, x, y, money_type },
      {
        hold: ['coins'],
        answered: (answer) => {
          letGo('coins');
          if (this.takeUnlocked(answer)) opened?.();
        },
      },
    );
  }

  private static takeUnlocked({ map_type, x, y }: GResLandUnlock): boolean {
    const { AppConfig, RoleData, SceneData } = lumo;
    if (map_type === AppConfig.MAP_TOWN) RoleData.UnlockDreamBlockCount++;
    if (map_type !== SceneData.MapType || SceneData.GetBlockData(x, y)) return false;
    this.newBlock({ row: y, col: x });
    return true;
  }

  static BlockAddPriceReq(amount: number) {
    const { map_type, x, y } = this.place();
    return request(ConfigProto.PRO_REQ_LANDCAPITALADD, { map_type, x, y, cash: Number(amount) });
  }

  // ── Giving it up ───────────────────────────────────────────────────────────────────────────────────────────────

  static BlockClearReq(item_id: number): Asked<GResLandClear> {
    const { ActivityBcData, BlockData, ConfigBuildingShop, SceneData } = lumo;
    const block = BlockData.getBlockData();
    const clear = (): void => this.ExecuteBlockClear(undefined, block);
    if (!SceneData.inBcMap) {
      return request(ConfigProto.PRO_REQ_LANDCLEAR, { ...this.place(), item_id }, clear);
    }
    const answered = (): void => {
      for (const { building_id, building_type } of block?.buildings ?? []) {
        const kind = ConfigBuildingShop.GetShopType(building_type);
        if (kind !== BuildingType.Environment) ActivityBcData.fleeManager(building_id, kind);
      }
      clear();
    };
    return request(ConfigProto.GReqBcClearLand, this.placeInFile(), answered);
  }

  /** Forgets the buildings of a block, or those of one kind. The block's own list is the map's to change. */
  static ExecuteBlockClear(only?: BuildingType, block = lumo.BlockData.getBlockData()): void {
    const { ConfigBuildingShop, ShopData } = lumo;
    for (const { building_id, building_type } of block?.buildings ?? []) {
      const kind = ConfigBuildingShop.GetShopType(building_type);
      if (only !== BuildingType.Environment) ShopData.removeShopData(building_id);
      if (only !== undefined && kind !== only) continue;
      this.freeStaff(kind, building_id);
      ConfigBuildingShop.RemoveBuildingData(kind, building_id);
    }
  }

  protected static freeStaff(kind: BuildingType, buildingId: number): void {
    const { StaffData } = lumo;
    const staff =
      kind === BuildingType.Shop ? StaffData.GetBuildStaffList(buildingId) : StaffData.getPublicStaffList(buildingId);
    for (const worker of staff)
      Object.assign(worker, { building_id: 0, position: 0, building_type: 0, is_manager: false });
  }

  static BlockRemoveReq(item_id: number) {
    const place = this.place();
    const answered = (): void => lumo.SceneData.removeLand(place.x, place.y, place.map_type);
    return request(ConfigProto.PRO_REQ_LANDREMOVE, { ...place, item_id }, answered);
  }

  static ClanLandResetReq() {
    const { x, y } = this.place();
    return request(ConfigProto.GReqClanLandReset, { x, y });
  }

  // ── Takeovers. These take x before y. ──────────────────────────────────────────────────────────────────────────

  static getFouceBuyRecordList(map_type: number, x: number, y: number) {
    return request(ConfigProto.PRO_REQ_LANDROBLIST, { map_type, x, y }, (answer) => {
      if (answer.map_type !== this.tileGid.mapType) return;
      const records = answer.data.map(({ our_list, ...talk }): FouceBuyRecord => ({ ...talk, my_list: our_list }));
      notify(
        lumo.SceneOperCommand.BLOCK_FOUCE_BUY_RECORD_REFRESH,
        records.sort((a, b) => b.time - a.time),
      );
    });
  }

  static getFouceBuyData(rid: number, x: number, y: number, map_type: number) {
    return request(ConfigProto.PRO_REQ_ROBLANDINFO, { rid, x, y, map_type }, (talks) => {
      notify(lumo.SceneOperCommand.BLOCK_FOUCE_BUY_TALKS_REFRESH, talks);
    });
  }

  static FouceBuyCDCleanReq(rid: number, x: number, y: number, map_type: number, talks: GResRobLandInfo) {
    const answered = (): void => {
      talks.start_time = lumo.Utils.getServerTime();
      notify(lumo.SceneOperCommand.BLOCK_FOUCE_BUY_TALKS_REFRESH, talks);
    };
    return request(ConfigProto.PRO_REQ_CLEANROBLANDCD, { rid, x, y, map_type }, answered);
  }

  static FouceBuyProgressReq(rid: number, x: number, y: number, map_type: number, land_valuation: number) {
    const tile = this.tileGid;
    return request(ConfigProto.PRO_REQ_NEGOTIATELAND, { rid, x, y, map_type, land_valuation }, (answer) => {
      if (answer.result === VALUE_CHANGED) this.revalue(tile, answer.land_valuation);
      else lumo.BlockFouceBuyTalks.StartFight(answer);
    });
  }

  static FouceBuyReq(rid: number, x: number, y: number, map_type: number, land_valuation: number) {
    const tile = this.tileGid;
    return request(ConfigProto.PRO_REQ_ROBLAND, { rid, x, y, map_type, land_valuation }, (answer) => {
      if (answer.result === VALUE_CHANGED) this.revalue(tile, answer.land_valuation);
      else this.takeOver(tile, answer);
    });
  }

  private static revalue(tile: BlockAddress, valuation: number): void {
    const block = lumo.BlockData.getBlockData(tile);
    if (!block) return;
    block.valuation = valuation;
    this.getFouceBuyData(block.roleInfo.rid, block.col, block.row, tile.mapType);
  }

  private static takeOver(tile: BlockAddress, { data, shop_datas }: GResRobLand): void {
    const block = lumo.BlockData.getBlockData(tile);
    if (block) this.makeOwn(block);
    if (data) lumo.SceneData.addLandList(data);
    const shops = lumo.ShopData.ShopDataList;
    for (const shop of shop_datas) shops[shop.building_id] = Object.assign(shops[shop.building_id] ?? {}, shop);
    notify(lumo.MapCommand.MAP_TILE_ACTION, { act: ITileAction.REFRESH });
    if (tile === this.tileGid) lumo.UpManager.close();
  }
}
