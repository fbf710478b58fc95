import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import type { MapBuilding } from './MapBuilding.ts';
import type { MapListsInfo } from './MapListsInfo.ts';
import { Container } from '../../engine/display/Container.ts';
import { Image } from '../../engine/kit/Image.ts';
import { clock } from '../../engine/time/Clock.ts';
import { lumo } from '../../lumo.ts';
import type { ShopRecord } from '../../shop/model/records.ts';
import { BuildingType, NpcBuildType } from '../../ui/sharedEnums.ts';
import { BuildingNameBoardState as Board } from '../boards/BuildingNameBoardState.ts';
import { CacheGameObject } from './CacheGameObject.ts';
import type { IBoardItem } from '../boards/IBoardItem.ts';
import { urgentState } from '../boards/urgentState.ts';
import { iBlockClick } from './iBlockClick.ts';
import { MapBlockPos } from './MapBlockPos.ts';
import type { MapCreateSprite } from '../buildings/MapCreateSprite.ts';
import { runEach } from '../../core/runEach.ts';
import { notify } from '../../core/words.ts';
import type { MapBase } from '../ground/MapBase.ts';
import { sortByDepth } from '../ground/sortByDepth.ts';
import { tapBoard, tapBuilding } from './blockTaps.ts';
import type { Hit } from '../ground/TileMap.ts';
import type { TileVertex } from '../ground/TileVertex.ts';

export type BlockSprite = MapCreateSprite;

/** What a board is to show, or a building's new level. */
export interface BlockNews {
  level?: number;
  state?: Board;
}

/** How much larger the map shows shade than its picture is, and how it turns it. */
const SHADE = { scale: 4, rotation: -30 };
/** The widths of shops, in cells, whose shade has been drawn. */
const SHADED = [7, 9, 12];
/** More sprites than that are painted as one picture. */
const SEVERAL = 5;
/** Behind and in front of everything else on a closed block. */
const BEHIND = -1_000_000;
const IN_FRONT = 1_000_000;
/** Names are in front of the street before their block, and behind the block beyond it. */
const OVER_STREET = 160 * 10_000;
/** The frame at which a new fence stands. */
const FALLEN = 16;
/** Companies below that level are small: their owner's greeting hangs lower. */
const TALL_COMPANY = 30;

/** One land block: its buildings or the sign that stands there instead, and the board that tells how they fare. */
export class MapBlock extends CacheGameObject {
  override className = 'lumo.MapBlock';
  row = -1;
  col = -1;
  /** Below the buildings, where no tap meets it. */
  private readonly shadeLayer = this.addChild(new Container());
  readonly m_pShopLayer = this.addChild(new Container());
  /** The buildings' names, which no tree, lamp or passer-by may cover: they hang beside the block in the map's layer. */
  private readonly plateLayer = Object.assign(new Container(), {
    sortValue: OVER_STREET,
    touchEnabled: false,
    touchChildren: false,
  });
  readonly m_pBoardLayer = this.addChild(new Container());
  /** The building that counts: the last one that is no decoration. */
  m_pBuildSprite: BlockSprite | null = null;
  m_pItem: IBoardItem | null = null;
  readonly m_pBlockPos = new MapBlockPos();
  /** What was last drawn. */
  private look = '';
  /** Calls off that the block is drawn anew once an official's closure ends. */
  private forgetOpening = (): void => {};

  constructor() {
    super();
    const { MAP_BLOCK_WIDTH, MAP_BLOCK_HEIGHT } = lumo.AppConfig;
    this.anchorX = MAP_BLOCK_WIDTH / 2;
    this.anchorY = MAP_BLOCK_HEIGHT / 2;
    this.touchEnabled = false;
    this.touchChildren = false;
  }

  get shop(): BlockSprite | null {
    return this.m_pBuildSprite;
  }

  get item(): IBoardItem | null {
    return this.m_pItem;
  }

  /** The land as the map knows it. */
  private get record(): MapListsInfo | null {
    return lumo.SceneData.GetBlockData(this.col, this.row);
  }

  // ── Buildings and signs ────────────────────────────────────────────────────────────────────────────────────────

  /** Brings the block up to date. What has not changed stays: a landmark would be gone until its pictures came again. */
  showShop(vertex: TileVertex, record: MapListsInfo): void {
    const { buildings, roleInfo } = record;
    const own = buildings.filter((building) => !isShownBeside(vertex, building));
    if (this.look === lookOf(record, own)) return;
    this.removeAll();
    // What fails is tried again the next time.
    const shown: MapBuilding[] = [];
    const steps = own.map((building) => () => {
      this.show_shop(isLarge(building) ? vertex.groupStartGid() : vertex, building, record);
      shown.push(building);
    });
    runEach('showing what stands on a block', steps);
    if (buildings.length) this.suspend();
    else if (roleInfo.rid) this.sold_type(vertex, roleInfo.rid !== lumo.GameData.rid);
    else if (lumo.SceneData.inBcMap) this.shop_block();
    this.buildingsSort();
    this.awaitOpening(vertex, record.close_time);
    this.look = lookOf(record, shown);
  }

  show_shop(vertex: TileVertex, building: MapBuilding, record: MapListsInfo): void {
    const { ConfigFunctionLimit, RoleData } = lumo;
    const kind = lumo.ConfigBuildingShop.GetShopType(building.building_type);
    // The city's own buildings bear the negative number of what they open.
    const isClosed =
      kind === BuildingType.Npc &&
      RoleData.CompanyLevel < ConfigFunctionLimit.GetNpcCompanyLevel(-building.building_id);
    if (isClosed) this.unopen_type(vertex);
    else this.shop_type(vertex, building, record);
  }

  shop_type(vertex: TileVertex, building: MapBuilding, record: MapListsInfo): void {
    const { building_id, building_type, scale_size, level, pos_x, pos_y } = building;
    const kind: BuildingType = lumo.ConfigBuildingShop.GetShopType(building_type);
    const size = lumo.ConfigBuildingSize.GetConfigByKey(building_type, scale_size);
    const sprite = this.createSprite();
    sprite.IsBlock = sprite.IsPixelHitTest = true;
    sprite.buildingId = building_id;
    sprite.roleID = record.roleInfo.rid;
    sprite.row = record.row;
    sprite.col = record.col;
    sprite.chunkGid = lumo.TileGID.create(pos_y, pos_x);
    sprite.sizeWidth = size?.SizeWidth ?? 1;
    sprite.sizeHeight = size?.SizeHeight ?? 1;
    sprite.create(kind, building_type, scale_size, level, -1, false, record.is_associated);
    this.m_pShopLayer.addChild(sprite);
    this.setBuildPos(sprite, vertex);
    if (kind !== BuildingType.Environment) this.m_pBuildSprite = sprite;
    this.boardItem_type(sprite);
    sprite.loaderCallback = () => {
      if (kind !== BuildingType.Environment) {
        // All others stand in the middle of a square, which their shade does not leave.
        if (kind === BuildingType.Shop) this.addShade(sprite);
        sprite.changeItemPos(1);
        this.raisePlates(sprite);
        this.setItemPos();
        this.refresh();
      }
      // Trees may come later than their shop, of which a picture is kept already.
      this.cacheAsBitmap = true;
    };
    sprite.loader();
    this.buildingsSort();
  }

  /** What a shop keeps from the sun, to the right of its plot. */
  private addShade({ x, y, sizeWidth }: BlockSprite): void {
    // A platform's shops may be of other widths: they take the next wider one, made smaller.
    const drawn = SHADED.find((width) => width >= sizeWidth) ?? SHADED.at(-1)!;
    const shade = this.shadeLayer.addChild(new Image(`Chunk_Shade${drawn}`));
    const [anchorX, anchorY] = [shade.width / 2, shade.height / 2];
    const scale = (SHADE.scale * sizeWidth) / drawn;
    Object.assign(shade, { x, y, anchorX, anchorY, scaleX: scale, scaleY: scale, rotation: SHADE.rotation });
  }

  /** They stay where they hang on the building. */
  private raisePlates(sprite: BlockSprite): void {
    if (!sprite.m_pItems.length) return;
    const { x, y, anchorX, anchorY, scaleX, scaleY } = sprite;
    Object.assign(this.plateLayer.addChild(sprite.boardLayer), { x, y, anchorX, anchorY, scaleX, scaleY });
    this.hangPlates();
    // On the islands, where several maps are in view, its own.
    (this.parent?.parent as MapBase | null | undefined)?.buildingsSort();
  }

  /** Keeps the names with their block, wherever that is by now. */
  hangPlates(): void {
    const { parent, plateLayer, x, y, anchorX, anchorY, visible } = this;
    if (!parent || !plateLayer.numChildren) return;
    if (plateLayer.parent !== parent) parent.addChild(plateLayer);
    Object.assign(plateLayer, { x, y, anchorX, anchorY, visible });
  }

  /** A building that the company's level has not opened yet. */
  unopen_type(vertex: TileVertex): void {
    this.m_pBuildSprite = this.addSign(vertex, (sprite) => sprite.BlockSign('mapUnOpen'));
  }

  /** The fence around a bought block; `animate` lets it fall into its place. */
  sold_type(vertex: TileVertex, isOthers = false, animate = false): void {
    // The server's news of the sale may have put it up already.
    if (animate) this.removeAll();
    const fence = this.addSign(vertex, (sprite) => sprite.SoldSign(isOthers));
    if (!animate) return;
    const script = NTweenAction.create(fence).set().offsetToY(300).next(10).offsetToY(0);
    script.next(12).rotateTo(-30).next(14).rotateTo(30).next(FALLEN).rotateTo(0).play();
    // Also when news have the block drawn anew while it falls.
    clock.after(lumo.Utils.Frame2Time(FALLEN), () => {
      lumo.Sound.loadSound('buyBlock', true);
      lumo.MainTaskModule.CheckFinishTask(lumo.TaskKey.land);
      lumo.TaskGuide.HandleAllUIClosed();
    });
  }

  /** The sign of a block that lies outside the map. */
  shop_block(): void {
    this.removeAll();
    this.addSign(null, (sprite) => sprite.BlockSign());
  }

  suspend(): void {
    if (!this.m_pBuildSprite || !lumo.SceneData.isSuspend(this.col, this.row)) return;
    this.addSuspend('mapSuspend', BEHIND);
    this.addSuspend('mapSuspend_Bottom', IN_FRONT);
  }

  private awaitOpening(vertex: TileVertex, closeTime: number): void {
    const left = closeTime - lumo.Utils.getServerTime();
    if (left <= 0) return;
    this.forgetOpening = clock.after(1000 * left, () => lumo.MapBlockManager.shopBlockData(vertex, this.record));
  }

  addSuspend(picture: string, sortValue: number): void {
    const sprite = this.addSign(null, (sign) => sign.BlockSign(picture, BuildingType.ChunkDecorate), 0);
    sprite.sortValue = sortValue;
    this.setBuildPos(sprite, null, -6, 12);
  }

  private addSign(vertex: TileVertex | null, draw: (sprite: BlockSprite) => void, at = Infinity): BlockSprite {
    const sprite = this.createSprite();
    sprite.row = vertex?.realRow ?? this.row;
    sprite.col = vertex?.realCol ?? this.col;
    draw(sprite);
    this.m_pShopLayer.addChildAt(sprite, at);
    this.setBuildPos(sprite, vertex);
    return sprite;
  }

  /** Puts a sprite on its cells; one larger than a block into the middle of its plot. */
  setBuildPos(sprite: BlockSprite, vertex: TileVertex | null = null, dx = 0, dy = 0): void {
    let { x, y } = this.m_pBlockPos.getPosition(0, 0, sprite, vertex);
    if (vertex && sprite.isGroup()) {
      x += this.anchorX - this.x;
      y += this.anchorY - this.y;
    }
    sprite.vertex = vertex;
    sprite.setSpriteScale(1);
    sprite.setPostion(x + dx, y + dy);
  }

  createSprite(): BlockSprite {
    const sprite: BlockSprite = lumo.ObjectCachePool.buildingCache.createObject(lumo.MapCreateSprite);
    this.setSpriteEnbled(sprite);
    return sprite;
  }

  setSpriteEnbled(sprite: BlockSprite, enabled = false): void {
    sprite.touchEnabled = enabled;
    sprite.touchChildren = enabled;
  }

  buildingsSort(): void {
    sortByDepth(this.m_pShopLayer);
  }

  /** Keeps a crowded block as one picture, until something on it changes. */
  set cacheAsBitmap(on: boolean) {
    const main = this.m_pBuildSprite;
    const isCrowded = Math.max(this.m_pShopLayer.numChildren, main?.numChildren ?? 0) > SEVERAL;
    // A building that moves would stand still in the picture.
    const isKept = on && isCrowded && !main?.buildEffect && !lumo.NativeHelper.isNative();
    this.m_pShopLayer.node.cacheAsBitmap(isKept, isKept);
  }

  removeAll(): void {
    const { buildingCache } = lumo.ObjectCachePool;
    this.m_pShopLayer.node.cacheAsBitmap(false, false);
    const sprites = this.m_pShopLayer.children.toReversed() as BlockSprite[];
    const boards = this.m_pBoardLayer.children.toReversed() as IBoardItem[];
    for (const sprite of sprites) buildingCache.removeObject(sprite);
    for (const board of boards) lumo.BoardItemManager.removeObject(board);
    this.shadeLayer.removeChildren();
    this.m_pShopLayer.removeChildren();
    this.plateLayer.removeChildren();
    this.plateLayer.removeFromParent();
    this.m_pBoardLayer.removeChildren();
    this.m_pBuildSprite = null;
    this.m_pItem = null;
    this.look = '';
    this.forgetOpening();
  }

  // ── Board ──────────────────────────────────────────────────────────────────────────────────────────────────────

  /** Gives a new building its name plate and the block the board that fits it. */
  boardItem_type(sprite: BlockSprite): void {
    const { RoleData, SceneData } = lumo;
    const isOwn = sprite.roleID === RoleData.RoleID;
    const { createBuildType: kind, buildType } = sprite;
    if (kind === BuildingType.Environment || buildType === NpcBuildType.LotteryTicket) return;
    if (isOwn || (kind !== BuildingType.Shop && kind !== BuildingType.Public)) sprite.addItem(Board.NAME);
    if (kind === BuildingType.Shop) {
      this.addBoardItem(Board.WARNING);
    } else if (buildType === NpcBuildType.EntrepreneursSquare) {
      if (!SceneData.isOnlyLook) this.addBoardItem(Board.WARNING);
    } else if (buildType === NpcBuildType.CompanyBuilding || (kind === BuildingType.Public && isOwn)) {
      this.addBoardItem(Board.WARNING);
      if (this.m_pItem) this.m_pItem.isShow = !SceneData.inBcMap;
    } else if (kind === BuildingType.Public && isSpecial(buildType)) {
      this.addBoardItem(Board.Gift);
    }
  }

  addBoardItem(state: Board): void {
    const main = this.m_pBuildSprite;
    if (!main || this.m_pItem?.state === state) return;
    const boards = lumo.BoardItemManager;
    if (this.m_pItem) boards.removeObject(this.m_pItem, true);
    const board: IBoardItem = boards.createItem(state);
    Object.assign(board, { state, buildingId: main.buildingId, buildingType: main.buildType });
    this.m_pItem = board;
    board.setInfo(main);
    this.m_pBoardLayer.addChild(board);
    this.setItemPos();
  }

  /** Hangs the board over the building; it looks equally large at every scale of the map. */
  setItemPos(state = Board.NONE): void {
    // What it tells decides how high it is.
    this.itemRefresh(state);
    const [board, main] = [this.m_pItem, this.m_pBuildSprite];
    if (!board || !main) return;
    const scale = 1.2 / (lumo.Utils.getMapObject()?.scale ?? 1);
    board.setScale(scale, scale);
    let [left, lift] = [0, board.offsetHeight];
    if (board.state === Board.VipDialog) {
      [left, lift] = [board.width / 2 + 80, 2 * board.height];
      if (Number(lumo.SceneData.visitData?.company_level) < TALL_COMPANY) lift -= 100;
    } else if (board.state === Board.EventTip) {
      [left, lift] = [board.width / 2 + 50, board.height / 2 + 130];
    } else if (state === Board.Event && main.createBuildType === BuildingType.Public) {
      lift -= 100;
    }
    board.x = main.x - left;
    board.y = -main.offsetHeight - lift;
    board.y -= board.liftOver(main.signTop - main.y + board.y);
    board.triggerAnim();
  }

  /** The map has another scale by now. */
  changeItemPos(): void {
    this.setItemPos(this.m_pItem?.showState);
  }

  /** Decides what the board has to tell. */
  itemRefresh(state = Board.NONE): void {
    const [main, record] = [this.m_pBuildSprite, this.record];
    if (!main || !record) return;
    this.m_pItem?.refresh(main.buildType, { state: this.boardState(main, record, state) });
  }

  private boardState(main: BlockSprite, record: MapListsInfo, wanted: Board): Board {
    const { RoleData, RoleModule, SceneData } = lumo;
    const isCompany = main.buildType === NpcBuildType.CompanyBuilding;
    if (record.building_gift && isSpecial(main.buildType)) return Board.Gift;
    if (main.roleID === RoleData.RoleID) return isCompany && RoleModule.has_new_visitor ? Board.newVisit : wanted;
    if (record.is_compete) return Board.Compete;
    if (SceneData.isSuspend(this.col, this.row)) return Board.Suspend;
    if (!isCompany || !SceneData.visitId) return Board.NONE;
    if (SceneData.visitState) return Board.Visit;
    this.addBoardItem(Board.VipDialog);
    return Board.NONE;
  }

  refresh({ level, state = Board.NONE }: BlockNews = {}): void {
    const main = this.m_pBuildSprite;
    if (!main) return;
    if (level) {
      main.level = level;
      this.updateBShopLv(level);
    }
    let showsName = true;
    if (this.m_pItem) {
      this.m_pItem.visible = true;
      if (this.m_pItem.state !== Board.EventTip) {
        // A remark hangs there until it is read, or until there is something to hear first.
        if (this.m_pItem.showState !== Board.Event || this.isUrgent) this.setItemPos(state);
        showsName = !this.m_pItem.working;
      }
    }
    if (main.createBuildType === BuildingType.Public) {
      main.level = 1 + Number(lumo.PublicData.GetShopData(main.buildingId)?.director_num ?? 0);
    } else if (main.createBuildType === BuildingType.Shop) {
      main.level = lumo.ShopData.GetShopData(main.buildingId)?.level ?? main.level;
    }
    main.refresh(showsName);
  }

  private get isUrgent(): boolean {
    const { buildingId = 0, buildType = 0 } = this.m_pBuildSprite ?? {};
    return urgentState(buildingId, buildType) !== Board.NONE;
  }

  updateBShopLv(level: number): void {
    const building = this.record?.buildings.find(({ building_id }) => building_id === this.m_pBuildSprite?.buildingId);
    if (building) building.level = level;
  }

  /** The speech bubble has said what it had to say. */
  refreshBoardEvent(): void {
    this.addBoardItem(Board.WARNING);
    lumo.MapBlockManager.pushRandomEvent(this);
    if (this.m_pItem) this.m_pItem.isShow = true;
  }

  // ── Taps ───────────────────────────────────────────────────────────────────────────────────────────────────────

  /** Acts on whatever lies under the finger, and tells what is left to do. To be asked once a tap. */
  hitTest(stageX: number, stageY: number): Hit {
    const [board, main] = [this.m_pItem, this.m_pBuildSprite];
    if (board?.visible && main && board.globalBounds.contains(stageX, stageY)) {
      if (board.hasJustChanged) return [iBlockClick.Item, null];
      const hit = tapBoard(this, main, board.showState);
      if (hit) return hit;
    }
    return main?.hitTestPixel(stageX, stageY) ? tapBuilding(this, main) : [iBlockClick.None, main];
  }

  /** Takes the reward for a visit; false when there is none left. */
  visitReward(): boolean {
    const { RoleModule, SceneData } = lumo;
    if (!SceneData.visitState) return false;
    RoleModule.GReqDreamVisitReward(SceneData.visitId);
    SceneData.visitState = false;
    this.refresh();
    return true;
  }

  onNoShopKeeperClickHandler(shop: ShopRecord | null | undefined): void {
    if (!shop || !this.selectShop(shop)) return;
    notify(lumo.ShopCommand.shop_staff_panel2);
  }

  onNoShopChargeClickHandler(shop: ShopRecord | null | undefined): void {
    if (!shop || !this.selectShop(shop)) return;
    const post = lumo.ShopData.getDefalutCommissionChargeId(shop);
    notify(lumo.ShopCommand.ShopCommissionPanel, post);
  }

  /** Makes the shop the one that the shop views are about. Without staff it gets some first: then the answer is false. */
  private selectShop(shop: ShopRecord): boolean {
    const [shops, staff, command] = [lumo.ShopData, lumo.StaffData, lumo.StaffCommand];
    shops.OPEN_SITUATION_DATA = { ...shop };
    shops.SetShopBuildingId(shop.building_id);
    if (lumo.SceneData.inBcMap) command.showStaffAdjustIn(shop.building_id);
    else if (staff.GetBuildStaffList(shop.building_id, false).length) return true;
    else if (staff.GetIdleStaffNum() > 0) command.showStaffAdjustIn(shop.building_id);
    else notify(command.STAFF_HIRE);
    return false;
  }
}

/** A large building is told of on all blocks of its plot, and stands on one of them. */
function isShownBeside(vertex: TileVertex, building: MapBuilding): boolean {
  if (!isLarge(building)) return false;
  return vertex.neighbours.some(({ realCol, realRow }) => {
    const block: MapBlock | null = lumo.MapBlockManager.getBlock(realCol, realRow);
    return block?.shop?.buildingId === building.building_id;
  });
}

function isLarge({ building_type, scale_size }: MapBuilding): boolean {
  return lumo.ConfigBuildingSize.GetIsGroupBuilding(building_type, scale_size);
}

/** All that the picture of a block depends on, with those of its buildings that stand there. */
function lookOf(record: MapListsInfo, shown: readonly MapBuilding[]): string {
  const { buildings, roleInfo, is_associated, col, row, close_time } = record;
  const looks = buildings.map((building) => {
    const { building_id, building_type, scale_size, pos_x, pos_y } = building;
    return shown.includes(building) && [building_id, building_type, scale_size, pos_x, pos_y, ...growthOf(building)];
  });
  return JSON.stringify([roleInfo.rid, is_associated, lumo.SceneData.isSuspend(col, row) && close_time, looks]);
}

/** What changes a building that stays. */
function growthOf({ building_type, level }: MapBuilding): unknown[] {
  const { OfficialModule, RoleData } = lumo;
  switch (lumo.ConfigBuildingShop.GetShopType(building_type)) {
    case BuildingType.Shop:
      return [level];
    case BuildingType.Npc:
      // They open with the company's level, and its own tower bears its name.
      return [RoleData.CompanyLevel, RoleData.Nick];
    case BuildingType.Official:
      return [OfficialModule.buildings[building_type]?.rid];
    default:
      return [];
  }
}

/** Buildings of events, which hold gifts. */
function isSpecial(type: number): boolean {
  return Boolean(lumo.Config.BuildingSpecial[type]);
}
