/*
 * Lays out the town as a scrollable map and fills it with ground, buildings, traffic and festive
 * effects. `enter` makes the map, jumps to a block and calls `showAreaData`, which draws the
 * ground at once and leaves the rest to a deferred call. Each land answer then passes through
 * `loadVisibleAreaData`, where the city's own buildings join the server's land before the map is
 * drawn. Every move ends in `setPosition`, which keeps the screen on the ground. `destory` stops
 * the effects and the traffic before the base class takes the map down.
 */
import { GROUND, layMap } from '../ground/layMap.ts';
import { MapBuilding } from '../blocks/MapBuilding.ts';
import { MapListsInfo } from '../blocks/MapListsInfo.ts';
import type { TileGID } from '../../core/TileGID.ts';
import { notify, text } from '../../core/words.ts';
import { Container } from '../../engine/display/Container.ts';
import { Group } from '../../engine/display/Group.ts';
import type { Point } from '../../engine/geometry.ts';
import { Image } from '../../engine/kit/Image.ts';
import { resources } from '../../engine/resource/Resources.ts';
import { lumo } from '../../lumo.ts';
import type { GResLandList } from '../../net/messages.ts';
import { MapBase } from '../ground/MapBase.ts';
import { clamp } from '../ground/TileMap.ts';
import type { NameBoardItem } from '../boards/NameBoardItem.ts';
import type { CommonNewYearEffect } from './CommonNewYearEffect.ts';
import type { FireworksManager } from './FireworksManager.ts';
import type { SceneTrafficManager } from './SceneTrafficManager.ts';

/** A visited town stands that much lower, so that its host's plate does not cover it. */
const VISIT_SHIFT = 200;

/** The player's own town on its island: streets with traffic, the city's own buildings, and a harbour with a secret. */
export class TownMap extends MapBase {
  /**
   * Field initialisers run once `super()` has returned, so these three layers stack in this order
   * above whatever the base constructor added. For the same reason a value that a method set
   * during `super()` would be reset by the fields below.
   */
  readonly m_pNewYearEffect = this.addChild(new Container());
  readonly m_pEffectLayer = this.addChild(new Container());
  readonly m_pBeryLayer = this.addChild(new Container());
  m_pTrafficManager: SceneTrafficManager | null = null;
  BlackMarket: Group | null = null;
  entryBuilding: Image | null = null;
  buildingNameItem: NameBoardItem | null = null;
  CommonNewYearEffect: CommonNewYearEffect | null = null;
  FireworksManager: FireworksManager | null = null;

  constructor(extent?: TileGID | null) {
    super(extent);
    const { AppConfig, Config } = lumo;
    this.m_pTileWidth = AppConfig.TOWN_MAP_WIDTH;
    this.m_pTileHeight = AppConfig.TOWN_MAP_HEIGHT;
    this.m_pGridRow = this.m_pMapBlockRow = AppConfig.MAP_TOWN_SIZE_ROW;
    this.m_pGridCol = this.m_pMapBlockCol = AppConfig.MAP_TOWN_SIZE_COL;
    this.m_pWidth = this.m_pTileWidth * this.m_pGridCol;
    this.m_pHeight = this.m_pTileHeight * this.m_pGridRow;
    this.m_pBlock = AppConfig.MAP_TOWN_BLOCK_SIZE;
    this.m_pSourcePrefix = 'Town_';
    for (const layer of [this.m_pNewYearEffect, this.m_pEffectLayer, this.m_pBeryLayer]) {
      // The effects lie over the town, so they must not catch the touches meant for what is under
      // them.
      layer.touchEnabled = false;
      layer.touchChildren = false;
    }
    // The scale must be settled before the two products below use it.
    this.initMapScale();
    this.initWithContext(AppConfig.TOWN_TILECOORDINATE, AppConfig.TOWN_VERTICES);
    // From here on there are two sizes: `m_pWidth` and `m_pHeight` are unscaled map pixels, while
    // `width` and `height` are scaled and serve as the limits in `setPosition`.
    this.width = Math.trunc(this.m_pWidth * this.scale);
    this.height = Math.trunc(this.m_pHeight * this.scale);
    // A missing row gives NaN and counts as off. The manager then still exists, but it has no
    // streets and stands still.
    if (Number(Config.System.Traffic_Open?.Value)) this.onGenTraffic();
  }

  /** Begins to load the ground around the company's building, which every new company sees first. */
  static prepare(): void {
    // Works from the tables alone, without a map, so it can run before the town is entered.
    const { AppConfig, TaskGuidanceUtil, NpcBuildType } = lumo;
    const { TOWN_MAP_WIDTH, TOWN_MAP_HEIGHT, MAP_TOWN_SIZE_ROW, MAP_TOWN_SIZE_COL } = AppConfig;
    const { stageWidth, stageHeight } = lumo.ApplicationMediator.app();
    const { row, col } = TaskGuidanceUtil.GetNpcCellPosition(NpcBuildType.CompanyBuilding);
    // The table holds the column before the row. The index found here also picks the block's place
    // from `TOWN_TILECOORDINATE`, so both tables must keep the same order.
    const block = AppConfig.TOWN_VERTICES.findIndex(([c, r]) => c === col && r === row);
    if (block < 0) return;
    /** The first and the last picture on the screen and half a block around it. The map keeps within its ground. */
    const span = (middle: number, screen: number, size: number, count: number): [first: number, last: number] => {
      // Dividing by the largest scale gives the smallest stretch of ground that can fill the
      // screen.
      const long = screen / TownMap.SCALE_MAX + AppConfig.MAP_BLOCK_WIDTH;
      const from = clamp(middle - long / 2, size * count - long);
      // With pictures of 512, a stretch of 1000 and a middle of 1300, `from` is 800 and the
      // pictures are 1 to 3. A stretch that ends exactly at the edge of ten pictures gives 5120 /
      // 512 = 10, which the minimum turns into 9, the last one.
      return [Math.floor(from / size), Math.min(count - 1, Math.floor((from + long) / size))];
    };
    const [x, y] = AppConfig.TOWN_TILECOORDINATE[block];
    const [top, bottom] = span(y, stageHeight, TOWN_MAP_HEIGHT, MAP_TOWN_SIZE_ROW);
    const [left, right] = span(x, stageWidth, TOWN_MAP_WIDTH, MAP_TOWN_SIZE_COL);
    for (let r = top; r <= bottom; r++) {
      // The key has to follow `m_pSourcePrefix`, with the row before the column.
      for (let c = left; c <= right; c++) resources.loadItem(`Town_${r}_${c}_png`);
    }
  }

  /**
   * The shift for a visit comes after `jump`, which sets the position outright and would undo it.
   * It passes the limits too: from y = -100 the map moves down to 0 only. The ship appears only in
   * the player's own town, and a missing level row compares as false and leaves it out.
   */
  static enter(row: number, col: number, dx = 0, dy = 0): void {
    const { AppConfig, Config, MapModel, RoleData, SceneData } = lumo;
    const map = new TownMap(MapModel.getMapTileMaxGid(0, AppConfig.MAP_TOWN));
    layMap(map, GROUND.lawn);
    map.jump(row, col, dx, dy);
    map.showAreaData();
    if (SceneData.visitId > 0) {
      lumo.MainTaskModule.CheckFinishTask(lumo.TaskKey.dreamVisit);
      map.setPosition(map.x, map.y + VISIT_SHIFT);
    } else if (RoleData.CompanyLevel >= Number(Config.NavigationSystem.Open_Level?.Value)) {
      map.addBlackShip();
    }
  }

  /**
   * Touches a field of this class, so it must not be called from within the base constructor,
   * where the layer does not exist yet.
   */
  override initMapScale(scale = 0.82): void {
    super.initMapScale(scale);
    this.m_pEffectLayer.scaleX = this.m_pEffectLayer.scaleY = scale;
  }

  override initWithTileVertexs(...tables: Parameters<MapBase['initWithTileVertexs']>): void {
    super.initWithTileVertexs(...tables);
    // Cars and walkers become children of the object layer. The manager stays idle until
    // `onGenTraffic` hands it the streets.
    this.m_pTrafficManager = new lumo.SceneTrafficManager(this.m_pObjectLayer, this);
  }

  override onGenTraffic(): void {
    const { SceneTrafficConfig } = lumo;
    // The order counts: streets, starting places, lights, pavements. The lights are tied to blocks
    // made from the other tables.
    this.m_pTrafficManager?.onGenPreData(
      SceneTrafficConfig.DreamIsland_SceneCar_StreetBlocks,
      SceneTrafficConfig.DreamIsland_SceneCar_CarBorns,
      SceneTrafficConfig.DreamIsland_SceneCar_Semaphores,
      SceneTrafficConfig.DreamIsland_SceneCar_ScenePedestrians,
    );
  }

  // ── Place ──────────────────────────────────────────────────────────────────────────────────────────────────────

  jump(row: number, col: number, dx = 0, dy = 0): void {
    // An unknown block leaves the map where it is.
    const to = this.jumpArea(row, col, dx, dy);
    if (to) this.setPosition(to.x, to.y);
  }

  /**
   * Gives the map position that brings the block to the middle of the screen, not yet held to the
   * edges. At scale 0.82 on a screen 750 wide, a vertex at x = 1000 gives -820 + 375 = -445.
   */
  override jumpArea(row: number, col: number, dx = 0, dy = 0): Point | null {
    const vertex = this.getChunkCellData(col, row);
    if (!vertex) return null;
    const { stageWidth, stageHeight } = lumo.ApplicationMediator.app();
    return {
      x: Math.trunc(-vertex.x * this.scale - dx + stageWidth / 2),
      y: Math.trunc(-vertex.y * this.scale - dy + stageHeight / 2),
    };
  }

  /** Also of a block that is not on the screen. */
  override getPosByRC(col: number, row: number, cellCol = 6, cellRow = 6): Point {
    // The column comes first here, while `jump` and `jumpArea` take the row first. An unknown
    // block gives (-1, -1) instead of null.
    const vertex = this.getChunkCellData(col, row);
    return vertex ? this.getTilePos({ realX: vertex.x, realY: vertex.y }, cellCol, cellRow) : { x: -1, y: -1 };
  }

  /** The map ends where its ground ends. */
  override setPosition(x: number, y: number): void {
    const { stageWidth, stageHeight } = lumo.ApplicationMediator.app();
    // Positions run from `least` up to 0. If the map is smaller than the screen, `least` is
    // positive and the result is 0, so the map sticks to the upper left corner.
    const between = (value: number, least: number): number => Math.min(0, Math.max(least, value));
    super.setPosition(between(x, stageWidth - this.width + 10), between(y, stageHeight - this.height));
  }

  /** A point of the map's own space comes to the middle of the screen. */
  override setPositionToCenter(x: number, y: number): void {
    // No scale is applied, unlike in `jumpArea`: the point must already be in the units of the
    // map's position, as `getPosByRC` returns it.
    const { stageWidth, stageHeight } = lumo.ApplicationMediator.app();
    this.setPosition(Math.trunc(-x + stageWidth / 2), Math.trunc(-y + stageHeight / 2));
    // The search for land goes by the pictures of the ground.
    this.showMap();
    // Runs at once and not through `callLater`, so the block in the middle is known when this
    // method returns.
    this.refresh();
  }

  // ── What is shown ──────────────────────────────────────────────────────────────────────────────────────────────

  showAreaData(): void {
    this.showMap();
    lumo.Utils.callLater(() => {
      // The map may have been taken off the stage before the deferred call comes.
      if (!this.parent) return;
      this.refresh();
      this.showBery();
      this.showNewYearEff();
    });
  }

  /** Birds need more than a browser can spare. */
  showBery(): void {
    if (lumo.SourceUtils.isApk()) lumo.Bery.BeryFlyTimeController(this.m_pBeryLayer, this.m_pWidth, this.m_pHeight);
  }

  /**
   * Without the switch both fields stay null, which is why the other methods reach them through
   * `?.`.
   */
  showNewYearEff(): void {
    const { CommonNewYearEffect, Config, FireworksManager } = lumo;
    if (!Number(Config.System.Spring_Festival_Effect_Open?.Value)) return;
    this.CommonNewYearEffect = new CommonNewYearEffect(this.m_pObjectLayer);
    this.FireworksManager = new FireworksManager(this.m_pNewYearEffect);
  }

  /**
   * The order matters: `addNpcs` adds to the lists that the base class has just built, and
   * `showMapData` draws the result. `addNpcs` does not look for duplicates, so it relies on the
   * lists starting afresh with each answer.
   */
  override loadVisibleAreaData(answer: GResLandList): void {
    super.loadVisibleAreaData(answer, false);
    this.addNpcs();
    this.showMapData();
    lumo.NewYearEffectManager.addEffectToScene(this.m_pNewYearEffect);
    this.CommonNewYearEffect?.ShowItemOnView(this);
  }

  /** The city's own buildings are no land of the server's. */
  private addNpcs(): void {
    const { Config, RoleData, SceneData } = lumo;
    for (const { NpcType, X, Y, PosX, PosY, ScaleSize } of Object.values(Config.RoleNpc)) {
      const [type, col, row] = [NpcType, X, Y].map(Number);
      let block = this.getMapListInfo(col, row);
      // A block without land from the server gets an empty list first. `block` receives the new
      // object itself, whatever `cellData` would read back.
      if (!block) this.cellData = block = Object.assign(new MapListsInfo(), { row, col });
      // Owner 0 while the player is only looking, so the buildings do not count as his.
      block.roleInfo.rid = SceneData.isOnlyLook ? 0 : (RoleData.RoleID ?? 0);
      block.isNpc = true;
      // The id is the negated type, such as -3050 for type 3050, which keeps it apart from any
      // positive id.
      const building = { building_id: -type, building_type: type, level: 1, scale_size: Number(ScaleSize) };
      block.buildings.push(Object.assign(new MapBuilding(), building, { pos_x: Number(PosX), pos_y: Number(PosY) }));
    }
  }

  // ── Black market ───────────────────────────────────────────────────────────────────────────────────────────────

  /** A ship at the quay, and the house behind which the black market is held. */
  addBlackShip(): void {
    // Both entering the town and a later notification can lead here, and `entryBuilding` marks
    // that the ship is already there.
    if (this.entryBuilding) return;
    const { NameBoardItem } = lumo;
    const entry = new Group();
    [entry.x, entry.y] = [3870, 1910];
    const ship = entry.addChild(new Image('FBlackMarket_EntryShip_png'));
    ship.scaleX = ship.scaleY = 1.5;
    // Kept in a field because clicks and `getEntryBuildingPos` go by the house alone, not by the
    // whole group.
    this.entryBuilding = entry.addChild(new Image('FBlackMarket_EntryBuilding_png'));
    this.entryBuilding.x = 265;
    const board = entry.addChild(new NameBoardItem());
    board.currentState = 'npc';
    board.lblName.text = text(503014);
    [board.x, board.y] = [320, 30];
    this.buildingNameItem = board;
    // Above the ground, and below all that stands in the town.
    this.BlackMarket = this.addChildAt(entry, 1);
  }

  /**
   * True means that the click hit the house, also when the level is too low and only a message
   * appears.
   */
  override checkClick(stageX: number, stageY: number): boolean {
    if (!this.entryBuilding?.hitTestPoint(stageX, stageY)) return false;
    const { ActivityDot, Config, DotUtils, MessageTip, RoleData } = lumo;
    // Read anew at each click, since the ship's presence does not prove that the level is still
    // enough.
    const level = Number(Config.NavigationSystem.Open_Level?.Value);
    if (RoleData.CompanyLevel >= level) {
      DotUtils.sendActivityDot(ActivityDot.BlackMarketEntr1, 2);
      notify(lumo.BlackMarketCommand.CREATE_MAINVIEW);
    } else {
      MessageTip.AddMessageInfo(text(690121, level));
    }
    return true;
  }

  setBlackMarketVisible(visible: boolean): void {
    // Does nothing before the ship is there, and the wish is not kept for later.
    if (this.BlackMarket) this.BlackMarket.visible = visible;
  }

  /** In the map's own space. */
  getEntryBuildingPos(): Point {
    const building = this.entryBuilding;
    if (!building) return { x: 0, y: 0 };
    // Going through screen coordinates takes in the group's offset and any scaling in between.
    // Without a house the answer is (0, 0).
    const { x, y } = building.localToGlobal(building.width / 2, building.height / 2);
    return this.globalToLocal(x, y);
  }

  // ── End ────────────────────────────────────────────────────────────────────────────────────────────────────────

  override destory(): void {
    // Whatever runs on timers or draws into the layers stops first, and the base class comes last.
    const { Bery, NewYearEffectManager } = lumo;
    Bery.stopFly();
    this.m_pTrafficManager?.destory();
    this.CommonNewYearEffect?.DestroyAll();
    this.FireworksManager?.clearTimer();
    NewYearEffectManager.clear();
    this.buildingNameItem?.removeFromParent();
    super.destory();
  }
}
