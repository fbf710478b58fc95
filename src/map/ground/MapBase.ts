import { IBuildEffectType, IMapBlockStatus, IMiniMapType, ITileAction } from '../../core/shared/mapTypes.ts';
import type { MapBlock } from '../blocks/MapBlock.ts';
import { MapBuilding } from '../blocks/MapBuilding.ts';
import { MapListsInfo } from '../blocks/MapListsInfo.ts';
import { MapRoleInfo } from '../blocks/MapRoleInfo.ts';
import { runEach } from '../../core/runEach.ts';
import type { TileGID } from '../../core/TileGID.ts';
import { type Point, Rect } from '../../engine/geometry.ts';
import { resources } from '../../engine/resource/Resources.ts';
import { clock } from '../../engine/time/Clock.ts';
import { lumo } from '../../lumo.ts';
import { letGo } from '../../net/holds.ts';
import type { GResLandList, LandBuilding } from '../../net/messages.ts';
import { BuildingType } from '../../ui/sharedEnums.ts';
import type { BuildingSprite } from '../buildings/BuildingSprite.ts';
import { MapBlockPos } from '../blocks/MapBlockPos.ts';
import type { BlockPlace } from '../MapCommand.ts';
import { MapMediator } from './MapMediator.ts';
import { sortByDepth } from './sortByDepth.ts';
import { TileMap } from './TileMap.ts';
import type { TileVertex } from './TileVertex.ts';
import type { DecorationManager } from '../town/DecorationManager.ts';

/** Enough of a building to take it away. */
type Doomed = Pick<MapBuilding, 'building_id' | 'building_type' | 'scale_size'>;

/** What happens on one of the shown blocks. */
export type BlockAction =
  | { act: ITileAction.ADD; data: MapBuilding }
  | { act: ITileAction.ENV_ADD; data: readonly MapBuilding[] }
  /** With `REMOVEALL` one of them: the server's own news of the block may have taken them all away already. */
  | { act: ITileAction.REMOVEBUILDING | ITileAction.REMOVEALL; data: Doomed }
  /** Whether the whole plot is given up. */
  | { act: ITileAction.BLOCKDISCARD; data: boolean }
  | { act: ITileAction.CLEARENV };

/** What other features ask of the map. */
type TileAction =
  | (BlockAction & { tile: TileVertex })
  | { act: ITileAction.REFRESH }
  | { act: ITileAction.NPCOPEN; col: number; row: number }
  | { act: ITileAction.BLOCKMOVE; newBlock: BlockPlace; oldBlock: BlockPlace };

/** A block is shown large for its editor, or the map comes back as it was. */
export interface BuildTileBody {
  scaleBuild: boolean;
  scale?: number;
  center?: Point;
  act?: string;
  col?: number;
  row?: number;
}

/** A building under construction, and how much ground it takes. */
interface Construction {
  type: IBuildEffectType;
  tile: TileVertex;
  buildInfo: MapBuilding;
}

/** How long after a map is shown the guide looks at it. */
const GUIDE_PAUSE = 300;
/** Milliseconds after which a change is over. */
const SETTLED = 2000;
/** The name that hangs on a building, and the portrait above the city. */
const AROUND_THEM = ['FMap_NameBoard_png', 'FRoleHead_RoleHead1_png'];

/** A map with land: what stands on each block, who owns it, and what changes there. */
export class MapBase extends TileMap {
  /** By position hash. */
  m_pMapListsInfo: Record<number, MapListsInfo> = {};
  /** Something is being built; the map takes no touches. */
  m_pIsBulding = false;
  /** Each construction with its blocks, which are hidden while its scaffold stands: any one of them may draw it. */
  private readonly sites = new Map<Construction, TileVertex[]>();
  /** Scale and place before a block was shown large. */
  m_pScaleBuildScale = 1;
  m_pOrignPos: Point | null = null;
  readonly m_pBlockPos = new MapBlockPos();
  m_pMediator: MapMediator | null = null;
  m_pDecorationManager: DecorationManager | null = null;
  /** News of the land came while a block was shown large. */
  private isOutdated = false;
  private isSorting = false;
  private isGone = false;
  private stopGuide = (): void => {};
  private stopKeeping = (): void => {};

  constructor(extent?: TileGID | null, withMediator = true) {
    super();
    if (extent) {
      this.m_pMaxTileRow = extent.row;
      this.m_pMaxTileCol = extent.col;
    }
    if (!withMediator) return;
    this.m_pMediator = new MapMediator(this);
    lumo.ApplicationFacade.getInstance().registerMediator(this.m_pMediator);
  }

  get MaxTileRow(): number {
    return this.m_pMaxTileRow;
  }

  get MaxTileCol(): number {
    return this.m_pMaxTileCol;
  }

  get IsBuldingEffect(): boolean {
    return this.m_pIsBulding;
  }

  /** Dragged, or gliding on. */
  get isMoving(): boolean {
    return this.m_pMediator?.isMoving ?? false;
  }

  set cellData(block: MapListsInfo) {
    this.m_pMapListsInfo[lumo.GameData.GenPosHash(block.col, block.row)] = block;
  }

  initMapScale(scale = 0.82): void {
    this.m_pCurrentScale = scale;
    this.scaleLayers();
  }

  private scaleLayers(): void {
    for (const layer of [this.m_pMapLayer, this.m_pObjectLayer]) layer.scaleX = layer.scaleY = this.scale;
  }

  override initWithTileVertexs(...tables: Parameters<TileMap['initWithTileVertexs']>): void {
    super.initWithTileVertexs(...tables);
    if (lumo.SceneData.inIsland) return;
    const { m_pTileWidth, m_pTileHeight, m_pGridCol, m_pGridRow } = this;
    this.m_pDecorationManager = new lumo.DecorationManager(m_pTileWidth, m_pTileHeight, m_pGridCol, m_pGridRow);
  }

  /** Whether something of the map's own takes the tap. */
  checkClick(_stageX: number, _stageY: number): boolean {
    return false;
  }

  // ── Land on the screen ─────────────────────────────────────────────────────────────────────────────────────────

  refresh(): void {
    const { MapBlockManager, MapModel, SceneData } = lumo;
    const known = SceneData.req_land_xy;
    MapModel.getMapDataWithGids(this.showScreenBlock(), this.loadVisibleAreaData, this);
    this.keepSight();
    if (SceneData.req_land_xy !== known || !Object.keys(this.m_pMapListsInfo).length) return;
    // The same land, of which other blocks have come into view.
    const inView = [...MapModel.currentMapGids, ...this.m_pOverflowVers];
    if (inView.some(({ realCol, realRow }) => !MapBlockManager.getBlock(realCol, realRow))) this.showMapData();
  }

  /** The next login begins here: on this ground, and with the player's own buildings on it. None begins on an island. */
  private keepSight(): void {
    const { LocalData, RoleData, SceneData } = lumo;
    if (SceneData.isOnlyLook || SceneData.inBcMap || SceneData.inIsland) return;
    const own = this.blocksInView.flatMap(({ shop }) =>
      shop?.roleID === RoleData.RoleID ? shop.pictureKey || [] : [],
    );
    const sheets = [...own, ...AROUND_THEM].map((key) => resources.fileOf(key));
    LocalData.setLastSight([...new Set([...this.groundInView, ...sheets])]);
  }

  private keepSightSoon(): void {
    this.stopKeeping();
    this.stopKeeping = clock.after(SETTLED, () => this.keepSight());
  }

  private get blocksInView(): MapBlock[] {
    const { stageWidth, stageHeight } = lumo.ApplicationMediator.app();
    const half = (lumo.AppConfig.MAP_BLOCK_WIDTH * this.scale) / 2;
    const view = new Rect(-half, -half, stageWidth + 2 * half, stageHeight + 2 * half);
    const blocks = this.m_pObjectLayer.children.filter((child) => child instanceof lumo.MapBlock);
    return blocks.filter(({ x, y }) => view.contains(this.x + x * this.scale, this.y + y * this.scale));
  }

  /** The land of the part of the map on the screen replaces what was known. */
  loadVisibleAreaData({ occupied_datas, unlocked_datas }: GResLandList, show = true): void {
    this.clearCellDatas();
    for (const land of occupied_datas) {
      const block = new MapListsInfo().take(land);
      this.setBuildings(block, land.buildings);
      this.cellData = block;
    }
    for (const { x, y, buildings } of unlocked_datas) {
      const status = lumo.SceneData.inBcMap ? IMapBlockStatus.Lock : IMapBlockStatus.Open;
      const block = Object.assign(new MapListsInfo(), { row: y, col: x, status, isNpc: buildings.length > 0 });
      this.setBuildings(block, buildings);
      this.cellData = block;
    }
    if (show) this.showMapData();
  }

  setBuildings(block: MapListsInfo, buildings: readonly LandBuilding[], register = true): void {
    for (const told of buildings) {
      const building = Object.assign(new MapBuilding(), told);
      block.buildings.push(building);
      if (register) lumo.SceneData.BuildingData[building.building_id] = building;
    }
  }

  clearCellDatas(): void {
    for (const block of Object.values(this.m_pMapListsInfo)) {
      block.buildings.length = 0;
      block.roleInfo = new MapRoleInfo();
    }
    this.m_pMapListsInfo = {};
  }

  showMapData(): void {
    const { GameData, MapModel, SceneData } = lumo;
    const blocks = lumo.MapBlockManager;
    const vertices = [...MapModel.currentMapGids, ...this.m_pOverflowVers];
    this.showDecoration();
    blocks.blockWithGids(vertices, this.m_pObjectLayer);
    blocks.showBlockSign(this.m_pOverflowVers);
    const steps = vertices.map((vertex) => () => {
      blocks.shopBlockData(vertex, this.m_pMapListsInfo[GameData.GenPosHash(vertex.realCol, vertex.realRow)]);
    });
    runEach('showing the land', steps);
    this.hideSites();
    this.buildingsSort();
    this.keepSightSoon();
    SceneData.IsChanging = false;
    this.stopGuide();
    this.stopGuide = clock.after(GUIDE_PAUSE, () => lumo.TaskGuide.MapBlockListResp());
  }

  showDecoration(): void {
    const { AppConfig, SceneData, SourceUtils } = lumo;
    if (SourceUtils.isApk() ? SceneData.MapType !== AppConfig.MAP_TOWN : SceneData.inIsland) return;
    this.m_pDecorationManager?.showDecorations(this, this.m_pObjectLayer, this.m_pCacheMaps);
  }

  getMapListsInfo(): Record<number, MapListsInfo> {
    return this.m_pMapListsInfo;
  }

  getMapListInfo(col: number, row: number): MapListsInfo | null {
    return this.m_pMapListsInfo[lumo.GameData.GenPosHash(col, row)] ?? null;
  }

  getBlockStatus(col: number, row: number): IMapBlockStatus {
    const block = this.getMapListInfo(col, row);
    if (!block) return IMapBlockStatus.Lock;
    if (block.isNpc) return IMapBlockStatus.Npc;
    const { rid } = block.roleInfo;
    if (!rid) return lumo.SceneData.inBcMap ? IMapBlockStatus.Lock : IMapBlockStatus.Open;
    return rid === lumo.RoleData.RoleID ? IMapBlockStatus.Self : IMapBlockStatus.Occupy;
  }

  // ── Changes on single blocks ───────────────────────────────────────────────────────────────────────────────────

  doTileAction(action: TileAction): void {
    switch (action.act) {
      case ITileAction.ADD:
        this.createBuilding(action);
        break;
      case ITileAction.ENV_ADD:
        for (const item of action.data) put(this.blockOf(action.tile), item);
        break;
      case ITileAction.REMOVEALL:
        this.blockRemoveAll(action.tile, action.data);
        break;
      case ITileAction.REMOVEBUILDING:
        this.blockRemoveBuilding(action);
        break;
      case ITileAction.BLOCKDISCARD:
        this.blockDiscard(action.tile, action.data);
        break;
      case ITileAction.CLEARENV:
        this.clearEnv(action.tile);
        break;
      case ITileAction.REFRESH:
        this.isOutdated = this.m_pScaleBuildTile;
        if (this.isOutdated) break;
        this.showMapData();
        break;
      case ITileAction.NPCOPEN:
        this.blockUpdate(action.col, action.row);
        break;
      case ITileAction.BLOCKMOVE:
        this.moveBlock(action);
    }
  }

  private blockOf({ realCol, realRow }: TileVertex): MapListsInfo | null {
    return this.getMapListInfo(realCol, realRow);
  }

  private redraw(vertex: TileVertex): void {
    this.keepSightSoon();
    lumo.MapBlockManager.shopBlockData(vertex, this.blockOf(vertex));
  }

  /** Shows what has changed on a visible block, or on the plot that its building covers. */
  blockUpdate(col: number, row: number): void {
    for (const vertex of lumo.MapModel.getTileVertex(col, row)?.plot ?? []) this.redraw(vertex);
  }

  private moveBlock({ newBlock, oldBlock }: { newBlock: BlockPlace; oldBlock: BlockPlace }): void {
    const old = this.getMapListInfo(oldBlock.col, oldBlock.row);
    if (!old) return;
    const { MapModel } = lumo;
    const to = MapModel.getTileVertex(newBlock.col, newBlock.row);
    if (to) [...old.buildings].forEach((data, i) => this.createBuilding({ tile: to, data }, i === 0, false));
    const from = MapModel.getTileVertex(old.col, old.row);
    if (from) this.blockRemoveAll(from);
  }

  /** A new building; one larger than a block takes the whole plot. */
  createBuilding({ tile, data }: { tile: TileVertex; data: MapBuilding }, clearFirst = true, withEffect = true): void {
    const block = this.blockOf(tile);
    if (!block) return;
    const kind = lumo.ConfigBuildingShop.GetShopType(data.building_type);
    if (clearFirst) lumo.MapBlockManager.clearBlock(tile, data);
    put(block, data);
    let start = tile;
    if (kind !== BuildingType.Environment) {
      let size = IBuildEffectType.One;
      if (isLarge(data) && tile.groups.length > 1) {
        for (const other of tile.neighbours) put(this.blockOf(other), data);
        start = tile.groupStartGid();
        size = IBuildEffectType.Four;
      }
      if (withEffect) this.createBuildEffect(size, start, data);
      this.setUse(tile, data.building_type, kind === BuildingType.Shop ? IMiniMapType.Shop : IMiniMapType.Building);
    }
    this.redraw(start);
  }

  /** In the player's own list of lands, if the block is his. */
  private setUse({ realCol, realRow }: TileVertex, buildingType: number, use: IMiniMapType): void {
    const { MapType, serverId } = lumo.SceneData;
    lumo.BlockData.updateBigPublicBlock(MapType, realCol, realRow, use, buildingType, serverId);
  }

  blockRemoveAll(tile: TileVertex, first?: Doomed): void {
    // Lands are told of a large building by its first block, whichever was tapped.
    const vertex = first && isLarge(first) ? tile.groupStartGid() : tile;
    const block = this.blockOf(vertex);
    if (!block) return;
    if (!block.buildings.length) this.setUse(vertex, first?.building_type ?? 0, IMiniMapType.Buy);
    const isOthers = block.roleInfo.rid !== lumo.RoleData.RoleID;
    for (const building of [...block.buildings]) {
      lumo.MapBlockManager.clearBlock(vertex, building, true, isOthers);
    }
    block.buildings.length = 0;
    this.redraw(vertex);
  }

  blockRemoveBuilding({ tile, data }: { tile: TileVertex; data: Doomed }): void {
    const block = this.blockOf(tile);
    if (!block) return;
    const at = block.buildings.findLastIndex((building) => building.building_id === data.building_id);
    const building = at < 0 ? data : block.buildings.splice(at, 1)[0];
    if (isLarge(building)) {
      for (const other of tile.neighbours) {
        const rest = this.blockOf(other);
        if (rest) rest.buildings.length = 0;
        this.redraw(other);
      }
    }
    if (isLarge(building) || !block.buildings.length) this.setUse(tile, building.building_type, IMiniMapType.Buy);
    this.redraw(tile);
  }

  /** Gives the land up, and with it the other blocks of its plot when all of them are meant. */
  blockDiscard(vertex: TileVertex, wholePlot = false): void {
    if (wholePlot) for (const other of vertex.neighbours) this.blockReset(other);
    this.blockReset(vertex);
  }

  private blockReset(vertex: TileVertex): void {
    lumo.MapBlockManager.removeBlockSprites(vertex.realCol, vertex.realRow);
    const block = this.blockOf(vertex);
    if (block)
      Object.assign(block, { status: IMapBlockStatus.Open, roleInfo: new MapRoleInfo(), buildings: [], isNpc: false });
  }

  clearEnv(vertex: TileVertex): void {
    const block = this.blockOf(vertex);
    if (!block) return;
    block.buildings = block.buildings.filter(
      ({ building_type }) => lumo.ConfigBuildingShop.GetShopType(building_type) !== BuildingType.Environment,
    );
    this.redraw(vertex);
  }

  // ── Construction ───────────────────────────────────────────────────────────────────────────────────────────────

  createBuildEffect(size: IBuildEffectType, vertex: TileVertex, building: MapBuilding): void {
    const data = new lumo.BuildEffectData(size);
    Object.assign(data, { tile: vertex, buildInfo: building, target: this, callback: this.buildEffectComplete });
    const effect = new lumo.BuildingEffect();
    effect.chunkGid = lumo.TileGID.create(building.pos_y, building.pos_x);
    effect.row = vertex.realRow;
    effect.col = vertex.realCol;
    this.m_pIsBulding = true;
    this.sites.set(data, size === IBuildEffectType.Four ? vertex.plot : [vertex]);
    effect.showEffect(data);
    this.m_pObjectLayer.addChild(effect);
    this.setBuildingPos(vertex, effect);
    this.hideSites();
    this.buildingsSort();
  }

  protected hideSites(): void {
    for (const { realCol, realRow } of [...this.sites.values()].flat()) {
      lumo.MapBlockManager.blockVisible(realCol, realRow, false);
    }
  }

  /** The scaffold has gone: the building stands, and the blocks around feel it. */
  buildEffectComplete(data: Construction): void {
    if (!this.m_pIsBulding) return;
    const { type, tile, buildInfo } = data;
    const blocks = lumo.MapBlockManager;
    for (const { realCol, realRow } of this.sites.get(data) ?? []) blocks.blockVisible(realCol, realRow, true);
    this.sites.delete(data);
    const reached = blocks.getPublicBuildingRadiationBlocks(type, tile, buildInfo);
    if (!reached.length) this.allEffectComplete(data);
    reached.forEach(({ row, col, x, y }: { row: number; col: number } & Point, i: number) => {
      const at = lumo.TileVertex.create(x, y, 0, 0, row, col);
      Object.assign(at, { realX: x, realY: y, realRow: row, realCol: col });
      const effect = new lumo.BuildingEffectRadiation();
      Object.assign(effect, { row, col });
      const callback = i === 0 ? () => this.allEffectComplete(data) : null;
      this.m_pObjectLayer.addChild(effect);
      this.setBuildingPos(at, effect);
      effect.showEffect({ buildInfo, callback });
    });
  }

  allEffectComplete(_data: Construction): void {
    if (!this.m_pIsBulding || this.sites.size) return;
    this.m_pIsBulding = false;
    letGo('celebrations');
    if (lumo.SceneData.inBcMap) return;
    lumo.MainTaskModule.CheckFinishTask(lumo.TaskKey.shopNum);
    lumo.TaskGuide.showShopAdjustTalk();
  }

  // ── Editor's view of one block ─────────────────────────────────────────────────────────────────────────────────

  showBuildTile({ scaleBuild, scale = 1, center }: BuildTileBody): void {
    if (scaleBuild) {
      if (!this.m_pScaleBuildTile) {
        this.m_pOrignPos = this.getPosition();
        this.m_pScaleBuildScale = this.scale;
        this.m_pScaleBuildTile = true;
      }
      if (scale === this.scale || !center) return;
      const { stageWidth, stageHeight } = lumo.ApplicationMediator.app();
      const { x, y } = center;
      this.setPosition(Math.trunc(-x * this.scale + stageWidth / 2), Math.trunc(-y * this.scale + stageHeight / 2));
      this.mapScaleTo(scale, center, false);
      this.showObjects(false);
      return;
    }
    if (!this.m_pScaleBuildTile) return;
    this.m_pCurrentScale = this.m_pScaleBuildScale;
    this.width = Math.trunc(this.m_pWidth * this.scale);
    this.height = Math.trunc(this.m_pHeight * this.scale);
    if (this.m_pOrignPos) this.setPosition(this.m_pOrignPos.x, this.m_pOrignPos.y);
    this.m_pScaleBuildTile = false;
    this.showscaleObjects();
    this.showObjects();
    if (this.isOutdated) this.doTileAction({ act: ITileAction.REFRESH });
  }

  /** A block that is shown large stands alone. */
  showObjects(visible = true): void {
    this.m_pObjectLayer.visible = visible && !this.m_pScaleBuildTile;
  }

  showBoards(_visible = true): void {}

  override showscaleObjects(): void {
    this.scaleLayers();
    for (const child of this.m_pObjectLayer.children as readonly Partial<{ changeItemPos(scale: number): void }>[]) {
      child.changeItemPos?.(this.scale);
    }
  }

  /** What is lower on the map covers what is higher. However often it is asked for, it is done once a frame. */
  buildingsSort(): void {
    if (this.isSorting) return;
    this.isSorting = true;
    clock.callLater(() => {
      this.isSorting = false;
      if (this.isGone) return;
      for (const child of [...this.m_pObjectLayer.children]) if (child instanceof lumo.MapBlock) child.hangPlates();
      sortByDepth(this.m_pObjectLayer);
    });
  }

  // ── Places ─────────────────────────────────────────────────────────────────────────────────────────────────────

  /** Where the map has to stand so that the block is in the middle. */
  jumpArea(_row: number, _col: number, _dx = 0, _dy = 0): Point | null {
    return { x: 0, y: 0 };
  }

  moveToJump(col: number, row: number, dx = 0, dy = 0): void {
    const to = this.jumpArea(row, col, dx, dy);
    if (!to || (to.x === this.x && to.y === this.y)) return;
    this.setPosition(to.x, to.y);
    this.showMap();
    this.refresh();
  }

  /** The corner of the box around a block whose middle lies there. */
  getTileRealXY(x: number, y: number): Point {
    const { MAP_BLOCK_WIDTH, MAP_BLOCK_HEIGHT } = lumo.AppConfig;
    return { x: (x - MAP_BLOCK_WIDTH / 2) * this.scale, y: (y - MAP_BLOCK_HEIGHT / 2) * this.scale };
  }

  getTilePos({ realX, realY }: { realX: number; realY: number }, col = 0, row = 0): Point {
    const corner = this.getTileRealXY(realX, realY);
    this.m_pBlockPos.Scale = this.scale;
    return this.m_pBlockPos.getTilePos(corner.x, corner.y, col, row);
  }

  /** A cell of a block that is on the screen, the middle without one; (-1, -1) for any other block. */
  getPosByRC(col: number, row: number, cellCol = 6, cellRow = 6): Point {
    const vertex = lumo.MapModel.getTileVertex(col, row);
    return vertex ? this.getTilePos(vertex, cellCol, cellRow) : { x: -1, y: -1 };
  }

  /** The middle of what stands on the block. */
  getPosByPosXY(col: number, row: number): Point {
    const shop: BuildingSprite | null = lumo.MapBlockManager.getBlock(col, row)?.shop ?? null;
    const vertex = lumo.MapModel.getTileVertex(col, row);
    if (!shop || !vertex) return this.getPosByRC(col, row);
    const { x, y } = this.placeOf(vertex, shop);
    return { x: x * this.scale, y: y * this.scale - (shop.offsetHeight / 2) * shop.scaleX };
  }

  private placeOf(vertex: TileVertex, sprite: BuildingSprite): Point {
    const { MAP_BLOCK_WIDTH, MAP_BLOCK_HEIGHT } = lumo.AppConfig;
    this.m_pBlockPos.Scale = 1;
    const [left, top] = [vertex.realX - MAP_BLOCK_WIDTH / 2, vertex.realY - MAP_BLOCK_HEIGHT / 2];
    return this.m_pBlockPos.getPosition(left, top, sprite, vertex);
  }

  getGroupPos(vertex: TileVertex): Point {
    return { ...vertex.GetGroupCenterPos() };
  }

  /** The block of the layout that a block of the map is a copy of, and which repeat of the ground the copy lies in. */
  getVertext(col: number, row: number): [vertex: TileVertex, across: number, down: number] | null {
    const vertex = this.getChunkCellData(col, row);
    return vertex && [vertex, 0, 0];
  }

  setBuildingPos(vertex: TileVertex, sprite: BuildingSprite): void {
    const { x, y } = this.placeOf(vertex, sprite);
    sprite.vertex = vertex;
    sprite.setPostion(x, y);
  }

  // ── End ────────────────────────────────────────────────────────────────────────────────────────────────────────

  /** The map is left while something is built: nobody else lets the celebrations go on that wait for it. */
  protected giveUpBuilding(): void {
    if (this.m_pIsBulding) letGo('celebrations');
    this.m_pIsBulding = false;
    this.sites.clear();
  }

  destory(): void {
    this.isGone = true;
    this.giveUpBuilding();
    this.stopGuide();
    this.stopKeeping();
    lumo.MapModel.dropLand(this);
    this.destroy();
    this.m_pMediator?.destory();
    this.clearCellDatas();
    this.m_pDecorationManager?.$onRemoveFromStage();
    this.m_pDecorationManager = null;
    this.m_pObjectLayer.removeChildren();
    this.removeChildren();
    lumo.MapBlockManager.cleanBlocks();
    lumo.ObjectCachePool.buildingCache.cleanAll();
    lumo.ImageManager.removeAll();
    lumo.StackedPictures.release();
  }
}

/** The server's own news of the block may have brought it already. */
function put(block: MapListsInfo | null, building: MapBuilding): void {
  if (!block) return;
  const { building_id, pos_x, pos_y } = building;
  const known = block.buildings.findIndex(
    (one) => one.building_id === building_id && one.pos_x === pos_x && one.pos_y === pos_y,
  );
  if (known < 0) block.buildings.push(building);
  else block.buildings[known] = building;
}

function isLarge({ building_type, scale_size }: Doomed): boolean {
  return lumo.ConfigBuildingSize.GetIsGroupBuilding(building_type, scale_size);
}
