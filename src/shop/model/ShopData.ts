import { freshAtLogout } from '../../core/atLogout.ts';
import { selects } from '../../core/selection.ts';
import { ITileAction } from '../../core/shared/mapTypes.ts';
import { Config } from '../../core/tables/Config.ts';
import { type Dictionary, dictionary } from '../../core/tables/KeyedTable.ts';
import { TileGID } from '../../core/TileGID.ts';
import { notify } from '../../core/words.ts';
import { clock } from '../../engine/time/Clock.ts';
import { lumo } from '../../lumo.ts';
import { amend } from '../../net/amend.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type * as Net from '../../net/messages.ts';
import { query, request } from '../../net/request.ts';
import type { StaffModel } from '../../staff/model/StaffModel.ts';
import { SalesAdditionType as Source, ShopListViewContentType } from './enums.ts';
import { isKeeper } from './formulas.ts';
import { given, type OtherShop, type ShopAddress, type ShopRecord } from './records.ts';
import { ShopFigures } from './ShopFigures.ts';

/** The cells of a 9 × 9 grid that count for an addition, and the texts that label them. */
export interface AdditionLayout {
  addId: Source;
  descrs: number[];
  lanIds: number[];
}

export interface ChooseOption {
  type: ShopListViewContentType;
  index: number;
  /** The key of its title. */
  itemName: number;
}

interface ListView {
  dataProvider: { removeAll(): void } | null;
  itemRenderer: unknown;
}

const { SLVCT_PUBLICIZE, SLVCT_PURCHASE } = ShopListViewContentType;
const READING_PACE = 200;
const [OWN, ALLY, PARTNER] = [501101, 501102, 501203];
const LAYOUTS: readonly AdditionLayout[] = [
  { addId: Source.SAT_GROUP_CHAIN, descrs: [4, 36, 40, 44, 76], lanIds: [OWN] },
  { addId: Source.SAT_CLAN_UNION, descrs: [24, 40], lanIds: [ALLY, OWN] },
  { addId: Source.SAT_FRIEND_COOR, descrs: [40, 60], lanIds: [OWN, PARTNER] },
  { addId: Source.SAT_SCALE_EFFERT, descrs: [20, 40], lanIds: [ALLY, OWN] },
  {
    addId: Source.SAT_Consortium_UNION,
    descrs: [31, 39, 40, 41, 49],
    lanIds: [PARTNER, PARTNER, OWN, PARTNER, PARTNER],
  },
];
const FIRST_PUBLICITY_TITLE = 599307;
const FIRST_PURCHASE_TITLE = 599349;
/** The way of publicity that has free uses, and the one that is offered when they are gone. */
const [FREE_WAY, PAID_WAY] = [4, 2];
const FULL_STOCK = 4;

const BASICS = [
  ...(['building_id', 'map_type', 'x', 'y', 'name', 'building_type'] as const),
  ...(['level', 'scale_size', 'inventory', 'popularity', 'satisfaction'] as const),
];
const FIGURES = [
  ...(['population', 'total_population', 'expected_income', 'consume_willing'] as const),
  ...(['competiveness', 'total_competiveness', 'sales_addition'] as const),
];

const isAt = (shop: ShopRecord, { map_type, x, y }: Net.LandPlace): boolean =>
  shop.map_type === map_type && shop.x === x && shop.y === y;

/** A competition's messages name the file that is visited. */
const inFile = <T extends object>(fields: T) => ({ ...fields, type: lumo.ActivityBcData.curVisitFile ?? 0 });

/** The player's shops, the one that is looked at, and all that keeps them current. */
export class ShopData extends ShopFigures {
  /** Of the whole company, a day. */
  static ExpIncome = 0;

  /** Left by whoever is about to open a status screen. */
  static OPEN_SITUATION_DATA: ShopAddress | null = null;
  /** The open shop: the one that all shop screens are about. */
  static building_id = 0;
  static rid = 0;
  static map_type = 0;
  static server_id = 0;
  static x = 0;
  static y = 0;
  /** Of a shop that was tapped on the map. */
  static tile: TileGID | null = null;
  static from_other = false;
  static needRefreshDetail = false;
  /** The own shop whose window is open, be it below another one; 0 if there is none. */
  static get curr_building_id(): number {
    const { PopTabView, UpManager } = lumo;
    const isOpen = UpManager.allPanels.some(
      (panel) => panel instanceof PopTabView && panel.viewStrs.includes('SituationPanel'),
    );
    return isOpen && !this.from_other ? this.building_id : 0;
  }

  static commission_position = 0;
  /** The list of competing shops is open, be it below the status screen. */
  static get isShowCompetition(): boolean {
    return lumo.UpManager.openPanel('BlockCompetitionShop_BlockCompetitionExplain') !== null;
  }

  static other_shop_data: OtherShop | null = null;

  static ShopInfoDetialList = dictionary<Net.GResBuildingInfoDetails>();
  /** The server's additions by shop, then by source. */
  static ShopAdditionDataList = dictionary<Dictionary<number>>();
  static hunting_shops: Net.ShopHunting[] = [];
  static hunting_buildings: Net.BuildingHunting[] = [];

  /** What the choose list remembers. */
  static m_shopSelectIndex: Partial<Record<ShopListViewContentType, number>> = {};
  static m_shopFreeFirstFinish = false;
  static currChooseNum = 0;
  static shop_usedDatas = dictionary<ShopRecord>();
  static shop_popularity_level = dictionary<number>();

  static {
    selects(this, ['OPEN_SITUATION_DATA', 'building_id', 'rid', 'map_type', 'server_id', 'x', 'y', 'tile']);
    selects(this, ['from_other']);
  }

  static readonly clear = freshAtLogout(this);

  // ── Look-ups ───────────────────────────────────────────────────────────────────────────────────────────────────

  /** On the competition's map these are its shops. */
  static get ShopDataList(): Dictionary<ShopRecord> {
    return this.shopsOn(lumo.SceneData.MapType);
  }

  /** The competition's shops are a list of their own. */
  static shopsOn(mapType: number): Dictionary<ShopRecord> {
    return mapType === lumo.AppConfig.MAP_BC ? (lumo.ActivityBcData.shopList ??= dictionary()) : lumo.GameData.ShopList;
  }

  /** By rising id. */
  static get shops(): ShopRecord[] {
    return Object.values(this.ShopDataList);
  }

  static GetShopData(buildingId: number | string): ShopRecord | undefined {
    return this.ShopDataList[buildingId];
  }

  static getShopDataXY(map_type: number, x: number, y: number): ShopRecord | undefined {
    return this.shops.find((shop) => isAt(shop, { map_type, x, y }));
  }

  static getBuildingWithType(type: number): ShopRecord | undefined {
    return this.shops.find((shop) => shop.building_type === type);
  }

  static getNoStaffShopWithType(type: number): ShopRecord | undefined {
    return this.shops.find((shop) => shop.building_type === type && !shop.staff_num);
  }

  static GetIsHaveShopWithType(mapType: number, type: number, serverId: number | string): boolean {
    return this.shops.some(
      (shop) => shop.map_type === mapType && shop.building_type === type && shop.server_id === Number(serverId),
    );
  }

  static getCountWithTT(mapType: number, type: number): number {
    return this.shops.filter((shop) => shop.map_type === mapType && shop.building_type === type).length;
  }

  /** How many shops stand on each type of map. */
  static getShopAreaCount(): Dictionary<number> {
    const counts = dictionary<number>();
    for (const { map_type } of this.shops) counts[map_type] = (counts[map_type] ?? 0) + 1;
    return counts;
  }

  /** Those of a competition never count. */
  static getShopTotalNum(): number {
    return Object.keys(lumo.GameData.ShopList).length;
  }

  static hasZeroInventory(): boolean {
    return this.shops.some(({ inventory }) => inventory === 0);
  }

  /** The shops that have staff but no keeper. */
  static getNoLeaderShop(): ShopRecord[] {
    for (const shop of this.shops) shop.isHideNum = true;
    return this.shops.filter(
      (shop) => shop.staff_num && !lumo.StaffData.GetBuildStaffList(shop.building_id).some(isKeeper),
    );
  }

  static IsShopFromOther(buildingId: number): boolean {
    return !this.GetShopData(buildingId);
  }

  static isRunningByShop(shop: ShopRecord | OtherShop): boolean {
    if ('running' in shop) return shop.running;
    return shop.inventory > 0 && shop.staff_num > 0 && !this.isSeized(shop);
  }

  /** The loan that it was pledged for is overdue. */
  static isSeized({ mortgage_time }: Pick<ShopRecord, 'mortgage_time'>): boolean {
    return mortgage_time > 0 && mortgage_time <= lumo.Utils.getServerTime();
  }

  /** An official has closed it for now. */
  static isSealUp(buildingId: number): boolean {
    return (this.GetShopData(buildingId)?.close_time ?? 0) > lumo.Utils.getServerTime();
  }

  static IsLackShopChief(buildingId: number): boolean {
    return !this.GetShopData(buildingId)?.shopkeeper;
  }

  static GetShopLimitLevel(type: number, sizeId: number): number {
    return lumo.ConfigBuildingSize.GetConfigByKey(type, sizeId)?.MaxLevel ?? 0;
  }

  static GetInfoDetial(buildingId: number): Net.GResBuildingInfoDetails | undefined {
    return this.ShopInfoDetialList[buildingId];
  }

  static GetDreamVisitAdd(buildingId: number): number {
    return this.GetInfoDetial(buildingId)?.dream_visit_raise_population ?? 0;
  }

  static getShopAddDescByIndex(index: number): AdditionLayout {
    return LAYOUTS[index];
  }

  /** The number of a source's layout; -1 for one that does not depend on the neighbourhood. */
  static getShopAddDescIndex(source: Source): number {
    return LAYOUTS.findIndex(({ addId }) => addId === source);
  }

  // ── Changes ────────────────────────────────────────────────────────────────────────────────────────────────────

  static SetShopBuildingId(buildingId: number): void {
    const { rid, map_type = 0, server_id = 0, x = 0, y = 0, tile = null } = this.OPEN_SITUATION_DATA ?? {};
    Object.assign(this, { rid: rid ?? 0, map_type, server_id: Number(server_id), x, y, tile });
    this.building_id = buildingId;
    this.from_other = !lumo.SceneData.inBcMap && this.IsShopFromOther(buildingId);
    this.needRefreshDetail = false;
  }

  static SetBuildingMortgageInfo(buildingId: number, time: number): void {
    // The bank lends on the company's own shops, whatever map is on show when it answers.
    const shop: ShopRecord | undefined = lumo.GameData.ShopList[buildingId];
    if (shop) shop.mortgage_time = time;
  }

  static removeShopData(buildingId: number): void {
    delete lumo.GameData.ShopList[buildingId];
  }

  static removeShop(lands: readonly Net.LandPlace[]): void {
    for (const land of lands) {
      const shop = Object.values(lumo.GameData.ShopList).find((one) => isAt(one, land));
      if (shop) this.removeShopData(shop.building_id);
    }
  }

  /** Lets `sales_addition` follow what has changed in the client's own sources since it was told. */
  static catchUpAddition(shop: ShopRecord): void {
    const now = this.getShopDynamicAddition(shop.building_id);
    if (shop.sales_addition === undefined) return;
    if (shop.m_preAddition) shop.sales_addition += now - shop.m_preAddition;
    shop.m_preAddition = now;
  }

  static copyShopData<T extends object>(shop: T, target?: object | null, without?: readonly string[]): T;
  static copyShopData<T extends object>(
    shop?: T | null,
    target?: object | null,
    without?: readonly string[],
  ): T | undefined;
  static copyShopData(
    shop?: object | null,
    target?: object | null,
    without: readonly string[] = [],
  ): object | undefined {
    if (!shop) return undefined;
    return Object.assign(
      target ?? {},
      Object.fromEntries(Object.entries(shop).filter(([key]) => !without.includes(key))),
    );
  }

  /** Lets go of a list's rows as its screen closes. */
  static removeListData(list: ListView | null | undefined, keepsData = false): void {
    if (!list) return;
    if (!keepsData) list.dataProvider?.removeAll();
    list.dataProvider = list.itemRenderer = null;
  }

  // ── Headhunts by post ──────────────────────────────────────────────────────────────────────────────────────────

  static setHuntingCounts({ shops, buildings }: Net.GResAccumulateHuntingCount): void {
    this.hunting_shops = shops;
    this.hunting_buildings = buildings;
  }

  static getShopHuntingCount(shopId: number, post: number): number {
    return (
      this.hunting_shops.find((hunt) => hunt.shop_id === shopId && hunt.position_id === post)?.accumulate_count ?? 0
    );
  }

  static getBuildingHuntingCount(buildingId: number, post: number): number {
    const hunt = this.hunting_buildings.find((one) => one.building_id === buildingId && one.position_id === post);
    return hunt?.accumulate_count ?? 0;
  }

  static setShopHuntingCount(shop_id: number, position_id: number, accumulate_count: number): void {
    const others = this.hunting_shops.filter((hunt) => hunt.shop_id !== shop_id || hunt.position_id !== position_id);
    this.hunting_shops = [...others, { shop_id, position_id, accumulate_count }];
  }

  static setBuildingHuntingCount(building_id: number, position_id: number, accumulate_count: number): void {
    const others = this.hunting_buildings.filter(
      (one) => one.building_id !== building_id || one.position_id !== position_id,
    );
    this.hunting_buildings = [...others, { building_id, position_id, accumulate_count }];
  }

  // ── What the choose list remembers ─────────────────────────────────────────────────────────────────────────────

  static getShopChooseList(type: ShopListViewContentType): ChooseOption[] {
    const first = type === SLVCT_PUBLICIZE ? FIRST_PUBLICITY_TITLE : FIRST_PURCHASE_TITLE;
    return [1, 2, 3, 4].map((index) => ({ type, index, itemName: first + index - 1 }));
  }

  static setSelectIndex(type: ShopListViewContentType, index: number): void {
    this.m_shopSelectIndex[type] = index;
  }

  static clearSelectIndex(): void {
    this.m_shopSelectIndex = {};
  }

  static getSelectIndex(type: ShopListViewContentType): number {
    return type === SLVCT_PUBLICIZE ? this.getPublicizeIndex() : this.getPurchasesIndex();
  }

  /** Once the last free use has gone it turns to a paid way, once: so ask it only where the answer is used. */
  static getPublicizeIndex(): number {
    const free = this.getPublicizRemainFreeTime(FREE_WAY);
    const [paid] = lumo.DepartmentData.getRemainPublicizeCount();
    if (free === 1) {
      this.m_shopFreeFirstFinish = true;
    } else if (free === 0 && paid > 0 && this.m_shopFreeFirstFinish) {
      this.m_shopFreeFirstFinish = false;
      return PAID_WAY;
    }
    return this.m_shopSelectIndex[SLVCT_PUBLICIZE] || (free > 0 || paid === 0 ? FREE_WAY : PAID_WAY);
  }

  static getPurchasesIndex(): number {
    return this.m_shopSelectIndex[SLVCT_PURCHASE] || FULL_STOCK;
  }

  static getPublicizRemainFreeTime(way: number): number {
    return Math.max(0, (Config.PopularityWay[way]?.FreeTimes ?? 0) - lumo.RoleData.getPublicizeFree(way));
  }

  /** Keeps the shops as they are now, to compare with afterwards. Publicity's rows hold theirs as `shop_data`. */
  static setPreUsedData(
    type: ShopListViewContentType,
    rows: readonly (ShopRecord | { shop_data: ShopRecord })[],
  ): void {
    this.shop_usedDatas = dictionary();
    for (const row of rows) {
      const shop = type === SLVCT_PUBLICIZE && 'shop_data' in row ? row.shop_data : (row as ShopRecord);
      this.shop_usedDatas[shop.building_id] = { ...shop };
    }
  }

  static getPreUsedData(_type: ShopListViewContentType, buildingId: number): ShopRecord | undefined {
    return this.shop_usedDatas[buildingId];
  }

  static clearPreUsedData(buildingId: number): void {
    delete this.shop_usedDatas[buildingId];
  }

  // ── Questions about an own shop ────────────────────────────────────────────────────────────────────────────────

  static BuildingInfoReq(building_id = this.building_id): void {
    const shop = this.GetShopData(building_id);
    if (!shop) return;
    const { map_type, server_id, x, y } = shop;
    const fields = { building_id, map_type, x, y, server_id };
    const shops = this.ShopDataList;
    const take = (answer: Net.GResBuildingInfo): void => this.onBuildingInfoRes(answer, shops);
    if (lumo.SceneData.inBcMap) query(ConfigProto.GReqBcShopInfo, inFile(fields), take);
    else query(ConfigProto.PRO_REQ_BUILDING_INFO, fields, take);
  }

  /** One after the other: whoever opens a shop meanwhile does not wait for them all. Some may be gone by then. */
  static readAll(): void {
    const read = (shop: ShopRecord): void => {
      if (this.shops.includes(shop)) this.BuildingInfoReq(shop.building_id);
    };
    this.shops.forEach((shop, n) => clock.after(READING_PACE * n, () => read(shop)));
  }

  /** The player may have gone to the competition meanwhile, or come back. */
  static onBuildingInfoRes(answer: Net.GResBuildingInfo, shops = this.ShopDataList): void {
    const { basic_info } = answer;
    const shop = basic_info && shops[basic_info.building_id];
    if (!shop) return;
    const { building_id: id } = shop;
    const { close_time, official_id, official_nick, official_rid } = answer;
    Object.assign(shop, given(basic_info, BASICS), given(answer, FIGURES));
    Object.assign(shop, { close_time, official_id, official_nick, official_rid });
    this.storeAdditions(id, answer.additions, this.ShopAdditionDataList[id]);
    shop.shopkeeper = lumo.StaffData.GetShopkeeperData(id);
    shop.max_level = this.GetShopLimitLevel(shop.building_type, shop.scale_size);
    shop.m_preAddition = this.getShopDynamicAddition(id);
    notify(lumo.ShopCommand.SITUATION_VIEW_REFRESH);
  }

  static BuildingInfoDetailsReq(building_id = this.building_id): void {
    const take = (answer: Net.GResBuildingInfoDetails): void => {
      this.ShopInfoDetialList[answer.building_id] = answer;
      notify(lumo.ShopCommand.SITUATION_VIEW_REFRESH);
      notify(lumo.ShopCommand.SHOP_DETAIL_REFRESH);
    };
    if (lumo.SceneData.inBcMap) query(ConfigProto.GReqBcBuildingInfoDetails, inFile({ building_id }), take);
    else query(ConfigProto.PRO_REQ_BUILDINGINFODETAILS, { building_id }, take);
  }

  static ShopSalesAdditionReq(): void {
    const { building_id } = this;
    const take = (answer: Net.GResShopSalesAddition): void => {
      this.storeAdditions(answer.building_id, answer.list);
      notify(lumo.ShopCommand.SALES_ADDITION_REFRESH);
    };
    if (lumo.SceneData.inBcMap) query(ConfigProto.GReqBcShopSalesAddition, inFile({ building_id }), take);
    else query(ConfigProto.PRO_REQ_SHOPSALESADDITION, { building_id }, take);
  }

  private static storeAdditions(
    id: number,
    additions: readonly Net.SalesAddition[],
    known = dictionary<number>(),
  ): void {
    for (const { addition_id, addtion_value } of additions) known[addition_id] = addtion_value;
    this.ShopAdditionDataList[id] = known;
  }

  /** The caller takes the answer with `for`. */
  static GReqShopPurchasePrice(building_ids: readonly number[]) {
    return request(ConfigProto.GReqShopPurchasePrice, { building_ids }, () => {});
  }

  /** Asks again for the shop on the status screen, if there is one. */
  static RefreshSituationInfo(): void {
    if (!this.from_other) {
      if (this.curr_building_id) this.BuildingInfoReq();
    } else if (this.other_shop_data?.building_id === this.building_id) {
      this.askOtherShop();
    }
  }

  static ShopSalesListResp({ sales_shops }: Net.GResShopSalesList): void {
    const { MapBlockManager, RedPoint, RedPointType } = lumo;
    for (const sales of sales_shops) {
      // Also while the player is on the competition's map, whose shops sell nothing.
      const shop: ShopRecord | undefined = lumo.GameData.ShopList[sales.building_id];
      if (shop) Object.assign(shop, { inventory: sales.inventory, income: sales.income });
      MapBlockManager.updateBoard(sales.building_id);
      if (shop?.inventory === 0 && !RedPoint.isLit(RedPointType.Purchase))
        RedPoint.showRedPointByType(RedPointType.Purchase);
    }
  }

  // ── Another company's shop ─────────────────────────────────────────────────────────────────────────────────────

  static askOtherShop() {
    return this.map_type === lumo.AppConfig.MAP_ISLAND ? this.IslandOtherShopInfoReq() : this.OtherShopInfoReq();
  }

  static OtherShopInfoReq() {
    const { building_id, rid, map_type, server_id, x, y } = this;
    const fields = { building_id, rid, map_type, server_id, x, y };
    return query(ConfigProto.PRO_REQ_OTHERSHOPINFO, fields, (answer) => this.OtherShopInfoResp(answer));
  }

  static IslandOtherShopInfoReq() {
    const { building_id, x, y, tile } = this;
    const { islandX, islandY } = tile?.island ?? { islandX: 0, islandY: 0 };
    const fields = { building_id, x, y, islandX, islandY };
    return query(ConfigProto.GReqIslandOtherShopInfo, fields, (answer) => this.IslandOtherShopInfoReps(answer));
  }

  static OtherShopInfoResp(answer: Net.GResOtherShopInfo | null): void {
    if (!answer?.basic_info) return;
    const { basic_info, robbed_end_time, clan_id, ...figures } = answer;
    this.other_shop_data = { ...basic_info, ...figures, rob_end_time: robbed_end_time, robbed_clan_id: clan_id };
    notify(lumo.ShopCommand.SITUATION_VIEW_REFRESH);
  }

  static IslandOtherShopInfoReps({ rid, info }: Net.GResIslandOtherShopInfo): void {
    if (!info) return;
    const { target_nick: nick, ...rest } = info;
    this.OtherShopInfoResp({ ...rest, rid, nick });
  }

  // ── Deeds: each shows at once, and is taken back if the server refuses ─────────────────────────────────────────

  /** Gives a staff member a post in the open shop. */
  static StaffSetPositionReq(staff: StaffModel, position: number): void {
    const shop = this.GetShopData(this.building_id);
    if (shop) lumo.StaffData.StaffSetPositionReq(staff, shop, position);
  }

  static BuildingUpgradeReq() {
    const shop = this.GetShopData(this.building_id);
    if (!shop) return undefined;
    // Fixed now: a late answer makes the change again, and the list may have told of it by then.
    const next = shop.level + 1;
    return request(
      ConfigProto.PRO_REQ_BuildingUpgrade,
      { building_id: shop.building_id, server_id: shop.server_id },
      {
        change() {
          const undo = raiseLevel(shop, next);
          notify(lumo.ShopCommand.SITUATION_VIEW_REFRESH);
          return undo;
        },
        toldBy: [ConfigProto.PRO_REQ_BUILDING_INFO, ConfigProto.PRO_REQ_SHOPLIST],
        answered: () => {
          this.BuildingUpgradeResp();
          drawAnew(shop);
        },
        failed() {
          notify(lumo.ShopCommand.SITUATION_VIEW_REFRESH);
          refreshLevel();
        },
        reads: () => {
          lumo.ShopModule.ShopListRefreshReq();
          this.BuildingInfoReq(shop.building_id);
        },
      },
    );
  }

  static BuildingUpgradeResp(): void {
    notify(lumo.ShopCommand.SHOP_UPGRADE_SUC);
    refreshLevel();
  }
}

/** The higher the shop, the more storeys it has on the map. */
function drawAnew(shop: ShopRecord): void {
  const { BlockData, MapCommand } = lumo;
  if (!BlockData.isOnShownMap(TileGID.at(shop))) return;
  notify(MapCommand.MAP_TILE_ACTION, { act: ITileAction.NPCOPEN, col: shop.x, row: shop.y });
}

function raiseLevel(shop: ShopRecord, level: number): () => void {
  const { building_id: id } = shop;
  const top = ShopData.GetShopLimitLevel(shop.building_type, shop.scale_size);
  const strength = ShopData.CalculateCompetition(id, level) - ShopData.CalculateCompetition(id);
  const addition = ShopData.CalculateShopLevelAdd(level, top) - ShopData.CalculateShopLevelAdd(shop.level, top);
  const onMap = lumo.SceneData.GetBlockData(shop.x, shop.y)?.buildings.find(({ building_id }) => building_id === id);
  const undo = [
    amend(shop, {
      level,
      addition: shop.addition + addition,
      sales_addition: (shop.sales_addition ?? shop.addition) + addition,
      m_preAddition: shop.m_preAddition && shop.m_preAddition + addition,
      competiveness: (shop.competiveness ?? 0) + strength,
      total_competiveness: (shop.total_competiveness ?? 0) + strength,
    }),
    amend(onMap, { level }),
  ];
  return () => undo.forEach((putBack) => putBack());
}

function refreshLevel(): void {
  const { BuildingCommand, MapCommand, ShopCommand } = lumo;
  notify(BuildingCommand.BUILDING_LIST_REFRESH);
  notify(ShopCommand.refresh_shop_upgrade_panel);
  notify(ShopCommand.refresh_shop_upgrade_left_panel);
  notify(MapCommand.MAP_Update_Board);
}
