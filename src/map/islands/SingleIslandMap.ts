import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import type { IslandPlot, Point as Place } from '../../core/platform/mapLayout.ts';
import { IMapBlockStatus } from '../../core/shared/mapTypes.ts';
import { TileGID } from '../../core/TileGID.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Point } from '../../engine/geometry.ts';
import { Image } from '../../engine/kit/Image.ts';
import { lumo } from '../../lumo.ts';
import type { GResIslandReclamationLands } from '../../net/messages.ts';
import { iBlockClick } from '../blocks/iBlockClick.ts';
import type { IslandLocation } from '../boards/IslandBoardItem.ts';
import { MapBase } from '../ground/MapBase.ts';
import { openBuilding, type TappedBuilding } from '../buildings/openBuilding.ts';
import { notify } from '../../core/words.ts';
import type { TileVertex } from '../ground/TileVertex.ts';
import { isInCell, isInHotel, isInLock } from './outlines.ts';
import { placesBetween } from './SeaMap.ts';

const SIDE = 10;
/** The block around the hotel, open on every island. */
const CORE = '0';
const CORE_PICTURE = 'block_4_4_png';
/** Blocks that are shown as one once both are open. */
const PAIRS = [
  ['2', '3'],
  ['5', '6'],
  ['8', '9'],
  ['11', '12'],
];
/** What a plot's record tells beside its decorations. */
const NO_DECORATION = ['lock', 'block', 'block_type', 'show_lock'];

/** How far the cells reach, in the units of the layout: a diamond whose left corner lies a little inside the island. */
const CELLS = { left: 40, width: 2150, height: 1300 };

/** A picture or a lock on the ground. */
type Ground = DisplayObject & { islocked?: boolean };

/** One player's island: ground that grows block by block, and the land on it. */
export class SingleIslandMap extends MapBase {
  readonly islandX: number;
  readonly islandY: number;
  /** The block of each cell, by the cell's place. */
  readonly mapConfig = new Map<string, string>();
  /** Open blocks, and joint ones; 0 for a block that is shown as part of a joint one. Unknown until the land came. */
  unlockMap: Map<string, number> | null = null;
  /** Closed blocks beside the open ones. */
  readonly lockMap = new Set<string>();
  /** Blocks that are drawn; 1 for one that has to be drawn anew. */
  curShowBlock = new Map<string, number>();
  curShowGids: TileVertex[] = [];
  /** When the islands' map last wanted it. */
  timeSign = 0;
  private readonly mediator: { destory(): void };

  constructor(location: IslandLocation) {
    super(new TileGID(SIDE - 1, SIDE - 1), false);
    this.islandX = location.islandX;
    this.islandY = location.islandY;
    const mediator = new lumo.SingleIslandMapMediator(this);
    this.mediator = mediator;
    lumo.ApplicationFacade.getInstance().registerMediator(mediator);
    this.initIsland();
  }

  initIsland(): void {
    const { AppConfig, Config, ImageManager, IslandsModel } = lumo;
    this.m_pTileWidth = AppConfig.ISLAND_MAP_WIDTH;
    this.m_pTileHeight = AppConfig.ISLAND_MAP_HEIGHT;
    this.m_pGridRow = this.m_pMapBlockRow = AppConfig.MAP_ISLAND_SIZE_ROW;
    this.m_pGridCol = this.m_pMapBlockCol = AppConfig.MAP_ISLAND_SIZE_COL;
    this.m_pBlock = AppConfig.MAP_ISLAND_BLOCK_SIZE;
    this.m_pWidth = this.m_pTileWidth * this.m_pGridCol;
    this.m_pHeight = this.m_pTileHeight * this.m_pGridRow;
    this.initMapScale();
    this.width = Math.trunc(this.m_pWidth * this.scale);
    this.height = Math.trunc(this.m_pHeight * this.scale);
    // Whoever asks first enlarges the layout that is read below.
    IslandsModel.getTilePos(0, 0);
    // Every island shows it: it can come while the land is asked for.
    ImageManager.islandBlockCache.getResAsync(CORE_PICTURE, () => {});
    this.initWithTileVertexs(AppConfig.ISLAND_TILECOORDINATE, AppConfig.ISLAND_VERTICES);
    for (const { MapType, X, Y, BlockID } of Config.Map ?? []) {
      if (Number(MapType) === AppConfig.MAP_ISLAND) this.mapConfig.set(`${X}_${Y}`, String(BlockID));
    }
  }

  isMyIsland(): boolean {
    return lumo.IslandsModel.isMyIsland(this);
  }

  // ── Land on the screen ─────────────────────────────────────────────────────────────────────────────────────────

  /** The island's cells on the screen and some way around it. Plots are never cut. */
  override showScreenBlock(): TileVertex[] {
    const { stageWidth, stageHeight } = lumo.ApplicationMediator.app();
    const { x, y } = this.globalToLocal(0, 0);
    const [left, right] = [x - stageWidth / 2, x + 1.25 * stageWidth];
    const [top, bottom] = [y - stageHeight / 4, y + 1.25 * stageHeight];
    const cells = placesBetween(
      this.getTileByPos(left, top),
      this.getTileByPos(left, bottom),
      this.getTileByPos(right, bottom),
      this.getTileByPos(right, top),
    );
    const shown = new Set<TileVertex>();
    const add = (vertex: TileVertex): void => {
      const { offsetCol: realCol, offsetRow: realRow, x: realX, y: realY } = vertex;
      shown.add(Object.assign(vertex, { realCol, realRow, realX, realY }));
    };
    for (const [col, row] of cells) {
      const block = this.mapConfig.get(`${col}_${row}`);
      const vertex = block !== undefined && this.getChunkCellData(col, row);
      if (!vertex || (this.unlockMap && !this.unlockMap.has(block))) continue;
      add(vertex);
      for (const other of vertex.groups) if (Math.abs(other.offsetCol - col) <= 2) add(other);
    }
    this.curShowGids = [...shown];
    lumo.MapModel.currentMapGids.push(...this.curShowGids);
    return this.curShowGids;
  }

  /** The cell at a point of the island, or one beside it: the cells do not lie quite evenly. */
  getTileByPos(x: number, y: number): [col: number, row: number] {
    const unit = lumo.IslandsModel.scaleX * this.scale;
    const across = (2 * (x - CELLS.left * unit)) / ((CELLS.width * unit) / SIDE);
    const down = (2 * y - this.height) / ((CELLS.height * unit) / SIDE);
    return [Math.round((across + down) / 2) + 0, Math.round((across - down) / 2) + 0];
  }

  override loadVisibleAreaData(message: GResIslandReclamationLands): void {
    this.getVisibleBlock(message.unlocked_land_ids);
    super.loadVisibleAreaData(message);
  }

  /** Whether that cell of the island is on the screen. */
  shows(col: number, row: number): boolean {
    return this.curShowGids.some(({ realCol, realRow }) => realCol === col && realRow === row);
  }

  override showMapData(): void {
    const { MapBlockManager: blocks, SceneData } = lumo;
    // All islands share the blocks by their place. One that served another island still shows what stands there.
    const isOthers = ({ realCol, realRow }: TileVertex): boolean => {
      const held = blocks.getBlock(realCol, realRow);
      return held !== null && held.parent !== this.m_pObjectLayer;
    };
    blocks.cleanBlocks(this.curShowGids.filter(isOthers).map(hashOf));
    blocks.blockWithGids(this.curShowGids, this.m_pObjectLayer);
    blocks.showBlockSign(this.m_pOverflowVers);
    for (const vertex of this.curShowGids) {
      const record = this.m_pMapListsInfo[hashOf(vertex)];
      if (record) blocks.shopBlockData(vertex, record);
    }
    this.hideSites();
    this.buildingsSort();
    SceneData.IsChanging = false;
  }

  // ── Ground ─────────────────────────────────────────────────────────────────────────────────────────────────────

  private plot(key: string): IslandPlot | undefined {
    return lumo.AppConfig.IslandMapObj[key];
  }

  /** Takes over which blocks are open. Later messages do not change that: the island then grows by itself. */
  getVisibleBlock(ids: readonly number[] = []): void {
    if (!this.unlockMap) {
      this.unlockMap = new Map([CORE, ...ids.map(String)].map((id) => [id, 1]));
      for (const id of this.unlockMap.keys()) this.showLocksAround(id);
    }
    for (const [a, b] of PAIRS) {
      if (!this.unlockMap.get(a) || !this.unlockMap.get(b)) continue;
      this.unlockMap.set(a, 0).set(b, 0).set(`${a}_${b}`, 1);
    }
    this.updateBlock();
  }

  private showLocksAround(id: string): void {
    for (const other of this.plot(id)?.show_lock ?? []) {
      if (this.plot(String(other)) && !this.unlockMap!.has(String(other))) this.lockMap.add(String(other));
    }
  }

  /** Draws what has changed on the ground. Others' islands show no locks. */
  updateBlock(): void {
    const wanted = new Map<string, number>();
    if (this.isMyIsland()) for (const key of this.lockMap) wanted.set(key, 1);
    for (const [key, isSeen] of this.unlockMap ?? []) wanted.set(key, isSeen);
    const drawn = this.curShowBlock;
    for (const key of drawn.keys()) if (!wanted.has(key)) this.removeGround(key);
    this.curShowBlock = new Map([...wanted.keys()].map((key) => [key, 0]));
    const isPair = (key: string): number => Number(key.includes('_'));
    for (const key of [...wanted.keys()].sort((a, b) => isPair(a) - isPair(b) || parseInt(a) - parseInt(b))) {
      if (!wanted.get(key) || drawn.get(key) === 0) continue;
      if (this.unlockMap?.get(key)) this.drawBlock(key);
      else this.drawLock(key);
    }
  }

  private groundOf(key: string): Ground | null {
    return this.m_pMapLayer.getChildByName(key);
  }

  private removeGround(key: string): void {
    const ground = this.groundOf(key);
    if (ground?.islocked) lumo.ImageEffect.removeAction(ground as EImageSprite);
    else ground?.removeFromParent();
  }

  private drawBlock(key: string): void {
    const plot = this.plot(key);
    if (!plot?.block) return;
    for (const half of key.split('_')) {
      const isDrawn = half !== key && this.groundOf(half) && !this.groundOf(half)!.islocked;
      if (!isDrawn) this.initDecoration(this.plot(half));
    }
    const old = this.groundOf(key);
    const bitmap = old instanceof Image ? old : this.m_pMapLayer.addChild(new Image());
    this.place(bitmap, key, plot.block);
    const picture = key === CORE ? CORE_PICTURE : `block_${plot.block_type}`;
    lumo.ImageManager.islandBlockCache.getResAsync(picture, (texture) => (bitmap.source = texture));
  }

  private drawLock(key: string): void {
    const plot = this.plot(key);
    if (!plot?.lock) return;
    const { ImageEffect } = lumo;
    const lock: EImageSprite = ImageEffect.loadSpriteAnimation(`Eff_Lock_${plot.block_type}`, () => {
      // The block may have been opened, or the island left, before its pictures came.
      if (lock.parent) ImageEffect.runAction(lock);
    });
    this.m_pMapLayer.addChild(lock);
    this.place(lock, key, plot.lock);
    Object.assign(lock, { islocked: true });
  }

  private place(ground: DisplayObject, key: string, [x, y]: Place): void {
    const { scaleX, scaleY } = lumo.IslandsModel;
    ground.name = key;
    [ground.x, ground.y, ground.scaleX, ground.scaleY] = [x * scaleX, y * scaleY, scaleX, scaleY];
  }

  /** Trees, bridges and wharfs belong to a block and come with it. */
  private initDecoration(plot: IslandPlot | undefined): void {
    for (const [picture, places] of Object.entries(plot ?? {})) {
      if (NO_DECORATION.includes(picture)) continue;
      const list = (picture.includes('tree') ? places : [places]) as Place[];
      for (const place of list) this.addDecoration(picture, place);
    }
  }

  private addDecoration(picture: string, [x, y]: Place): void {
    const { ImageManager, IslandsModel } = lumo;
    const bitmap = this.m_pObjectLayer.addChild(new Image());
    [bitmap.x, bitmap.y] = [x * IslandsModel.scaleX, y * IslandsModel.scaleX];
    [bitmap.scaleX, bitmap.scaleY] = [IslandsModel.scaleX, IslandsModel.scaleY];
    ImageManager.islandDecorationCache.getResAsync(picture, (texture) => (bitmap.source = texture));
  }

  /** The server has opened the block that this cell is part of. */
  unlockBlock(col: number, row: number): void {
    const id = this.mapConfig.get(`${col}_${row}`);
    // After a late answer it is told twice.
    if (id === undefined || !this.unlockMap || this.unlockMap.has(id)) return;
    this.unlockMap.set(id, 1);
    this.lockMap.delete(id);
    this.showLocksAround(id);
    this.removeGround(id);
    this.curShowBlock.set(id, 1);
    this.getVisibleBlock();
    // Nobody has asked yet what lies there.
    const sea = lumo.Utils.getMapObject();
    if (sea instanceof lumo.IsLandsMap) sea.refreshIsland();
  }

  // ── Taps ───────────────────────────────────────────────────────────────────────────────────────────────────────

  /** Whether the island takes the tap. */
  hitTest(stageX: number, stageY: number): boolean {
    const point = this.globalToLocal(stageX, stageY);
    const [halfWidth, halfHeight] = [this.width / 2, this.height / 2];
    const way = Math.abs(point.x - halfWidth) / halfWidth + Math.abs(point.y - halfHeight) / halfHeight;
    if (way >= 1) return false;
    lumo.IslandsModel.curClickIsland = { islandX: this.islandX, islandY: this.islandY };
    const [kind, sprite] = this.hitTestBuilding(stageX, stageY) as [iBlockClick, TappedBuilding | null];
    if (kind === iBlockClick.Item) {
      // A board that does nothing itself leads to its building.
      if (sprite) openBuilding(sprite, () => this.clickHotel());
      return true;
    }
    if (!(kind === iBlockClick.Building && sprite?.isGroup()) && this.testBlock(point)) return true;
    if (kind === iBlockClick.None || !sprite) return false;
    openBuilding(sprite, () => this.clickHotel());
    return true;
  }

  private testBlock(point: Point): boolean {
    const [nearCol, nearRow] = this.getTileByPos(point.x, point.y);
    for (let col = nearCol - 1; col <= nearCol + 1; col++) {
      for (let row = nearRow - 1; row <= nearRow + 1; row++) if (this.tapCell(col, row, point)) return true;
    }
    return false;
  }

  private tapCell(col: number, row: number, point: Point): boolean {
    const { IslandsModel } = lumo;
    const block = this.mapConfig.get(`${col}_${row}`);
    const unit = IslandsModel.scaleX * this.scale;
    if (isHotel(col) && isHotel(row)) {
      if (!isInHotel(point, this.plot('0_0')?.hotel, unit)) return false;
      this.clickHotel();
    } else if (block === undefined || !this.curShowBlock.has(block)) {
      return false;
    } else if (this.lockMap.has(block)) {
      if (!isInLock(point, this.plot(block), unit)) return false;
      if (this.isMyIsland()) IslandsModel.unlockBlock(Number(block), col, row);
    } else {
      if (!isInCell(point, IslandsModel.getTilePos(col, row), this.scale)) return false;
      this.clickUnlockBlock(col, row);
    }
    return true;
  }

  private clickUnlockBlock(col: number, row: number): void {
    const { MapBlockManager, SceneData } = lumo;
    const land = lumo.SceneOperCommand;
    SceneData.isClickBlock = true;
    if (!this.getMapListInfo(col, row)) return;
    const tile = new TileGID(row, col);
    const sprite: TappedBuilding | null = MapBlockManager.getBlock(col, row)?.shop ?? null;
    if (this.getBlockStatus(col, row) === IMapBlockStatus.Open && this.isMyIsland()) {
      notify(land.BLOCK_BUY, tile);
    } else if (sprite) openBuilding(sprite, () => this.clickHotel());
    else notify(land.BLOCK_INFO, tile);
  }

  private clickHotel(): void {
    if (!this.isMyIsland()) return;
    notify(lumo.IslandsCommand.MyIslandCenterView);
  }

  // ── End ────────────────────────────────────────────────────────────────────────────────────────────────────────

  /** Gives the land blocks back, but for those whose place another island shows. */
  cleanIsland(kept: ReadonlySet<string>): void {
    this.giveUpBuilding();
    this.mediator.destory();
    this.clearCellDatas();
    for (const key of this.curShowBlock.keys()) this.removeGround(key);
    this.m_pMapLayer.removeChildren();
    this.m_pObjectLayer.removeChildren();
    this.removeChildren();
    const gone = this.curShowGids.filter(({ realCol, realRow }) => !kept.has(`${realCol}_${realRow}`));
    lumo.MapBlockManager.cleanBlocks(gone.map(hashOf));
    this.curShowGids = [];
    this.curShowBlock.clear();
  }
}

const hashOf = ({ realCol, realRow }: TileVertex): number => lumo.GameData.GenPosHash(realCol, realRow);

function isHotel(index: number): boolean {
  return index === 4 || index === 5;
}
