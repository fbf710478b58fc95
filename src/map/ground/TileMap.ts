import { TileGID } from '../../core/TileGID.ts';
import { Container } from '../../engine/display/Container.ts';
import { HIT_ONLY, type TouchTarget } from '../../engine/display/DisplayObject.ts';
import { type Point, Rect } from '../../engine/geometry.ts';
import { resources } from '../../engine/resource/Resources.ts';
import type { Texture } from '../../engine/resource/Texture.ts';
import { lumo } from '../../lumo.ts';
import type { BuildingSprite } from '../buildings/BuildingSprite.ts';
import { iBlockClick } from '../blocks/iBlockClick.ts';
import { fromAfar } from './fromAfar.ts';
import { MapBitmap } from './MapBitmap.ts';
import { TileVertex } from './TileVertex.ts';

/** What a tap on the map met, and the building there. */
export type Hit = [kind: iBlockClick, sprite: BuildingSprite | null];

/** For the ground beside the screen: before what loads for later, after all that can be seen. */
const AROUND = 50;
/** A touch between the blocks. */
const BESIDE = -10000;

/**
 * A ground of pictures, of which only those around the middle of the screen exist, and the layer with everything that
 * stands on it. Knows where each land block lies. A ground that repeats has no end in any direction.
 */
export class TileMap extends Container {
  static readonly SCALE_MIN = 0.5;
  static readonly SCALE_MAX = 0.82;

  m_pTileWidth = 0;
  m_pTileHeight = 0;
  m_pGridRow = 0;
  m_pGridCol = 0;
  /** The whole ground, unscaled. */
  m_pWidth = 0;
  m_pHeight = 0;
  m_pIsLoop = false;
  /** How many pictures are kept around the middle one. */
  m_pBlock = 0;
  m_pSourcePrefix = '';
  m_pMapBlockRow = 0;
  m_pMapBlockCol = 0;
  readonly m_pMapLayer = this.addChild(new Container());
  readonly m_pObjectLayer = this.addChild(new Container());
  m_pCacheMaps: MapBitmap[] = [];
  /** Every block of the layout, by the hash of its row and column. */
  m_pObjectVertexs = new Map<number, TileVertex>();
  /** The blocks on each picture of the ground. */
  m_pBlockVertexs = new Map<number, TileVertex[]>();
  /** Blocks on the screen that lie outside the map. */
  m_pOverflowVers: TileVertex[] = [];
  /** The picture in the middle when the ground was last laid. */
  m_pMoveGid = new TileGID(-1, -1);
  /** How many blocks the map has down and across. */
  m_pMaxTileRow = 300;
  m_pMaxTileCol = 300;
  m_pCurrentScale = 1;
  /** A block is shown large for its editor. */
  m_pScaleBuildTile = false;

  constructor() {
    super();
    // Dragging moves the groups as they are: nothing inside them is painted anew.
    for (const layer of [this, this.m_pMapLayer, this.m_pObjectLayer]) layer.node.isolate();
    this.touchChildren = false;
  }

  initWithContext(coordinates: readonly Coordinate[], vertices: readonly Corner[]): void {
    this.initWithMapBitmap();
    this.initWithTileVertexs(coordinates, vertices);
  }

  initWithMapBitmap(): void {
    const count = (2 * this.m_pBlock + 1) * (2 * this.m_pBlock + 3);
    this.m_pCacheMaps = Array.from({ length: count }, () => this.m_pMapLayer.addChild(new MapBitmap()));
  }

  /** Row i of both tables tells of the same block. */
  initWithTileVertexs(coordinates: readonly Coordinate[], vertices: readonly Corner[]): void {
    const plots = new Map<number, TileVertex[]>();
    coordinates.forEach(([x, y], i) => {
      const [offsetCol, offsetRow, group, corner] = vertices[i];
      const row = clamp(Math.trunc(y / this.m_pTileHeight), this.m_pGridRow - 1);
      const col = clamp(Math.trunc(x / this.m_pTileWidth), this.m_pGridCol - 1);
      const vertex = TileVertex.create(x, y, row, col, offsetRow, offsetCol);
      vertex.groupId = group;
      this.m_pObjectVertexs.set(this.posHash(offsetRow, offsetCol), vertex);
      const image = this.posHash(row, col);
      this.m_pBlockVertexs.set(image, [...(this.m_pBlockVertexs.get(image) ?? []), vertex]);
      const plot = plots.get(group) ?? [];
      plot[corner] = vertex;
      plots.set(group, plot);
    });
    for (const list of this.m_pBlockVertexs.values()) {
      for (const vertex of list) {
        vertex.groups = (plots.get(vertex.groupId) ?? []).filter((other) => other && other !== vertex);
      }
    }
  }

  getChunkCellData(col: number, row: number): TileVertex | null {
    return this.m_pObjectVertexs.get(this.posHash(row, col)) ?? null;
  }

  posHash(row: number, col: number): number {
    return 10000 * row + 100 * col;
  }

  getMapNameByRC(row: number, col: number, suffix = '_png'): string {
    return `${this.m_pSourcePrefix}${row}_${col}${suffix}`;
  }

  // ── Place and scale ────────────────────────────────────────────────────────────────────────────────────────────

  get tileWidth(): number {
    return Math.trunc(this.m_pTileWidth * this.scale);
  }

  get tileHeight(): number {
    return Math.trunc(this.m_pTileHeight * this.scale);
  }

  get scale(): number {
    return this.m_pCurrentScale;
  }

  setPosition(x: number, y: number): void {
    this.x = x;
    this.y = y;
  }

  getPosition(): Point {
    return { x: this.x, y: this.y };
  }

  /** A point of the stage in unscaled map pixels. */
  convertToNodeSpace(stageX: number, stageY: number): Point {
    const { x, y } = this.globalToLocal(stageX, stageY);
    return { x: x / this.scale, y: y / this.scale };
  }

  /** Scales about a point, given in unscaled map pixels, that keeps its place on the screen. */
  mapScaleTo(scale: number, fixed: Point, redraw = true): void {
    let next = Math.max(TileMap.SCALE_MIN, scale);
    if (!this.m_pScaleBuildTile) next = Math.min(TileMap.SCALE_MAX, next);
    const before = this.m_pCurrentScale;
    if (next === before) return;
    this.width = Math.trunc(this.m_pWidth * next);
    this.height = Math.trunc(this.m_pHeight * next);
    this.m_pCurrentScale = next;
    this.setPosition(this.x + Math.trunc((before - next) * fixed.x), this.y + Math.trunc((before - next) * fixed.y));
    this.showscaleObjects();
    if (redraw) this.showMap();
  }

  // ── Ground ─────────────────────────────────────────────────────────────────────────────────────────────────────

  /** The picture of the ground in the middle of the screen. */
  getCenterGid(): TileGID {
    const { stageWidth, stageHeight } = lumo.ApplicationMediator.app();
    const row = Math.trunc((stageHeight / 2 - this.y) / this.tileHeight) + 0;
    return new TileGID(row, Math.trunc((stageWidth / 2 - this.x) / this.tileWidth) + 0);
  }

  /**
   * Lays the ground anew once another picture has come to the middle. Beyond the first picture, to the left or above, that
   * is the one before: otherwise the ground would end within a tall screen.
   */
  showMap(): void {
    const { stageWidth, stageHeight } = lumo.ApplicationMediator.app();
    const { row, col } = this.getCenterGid();
    const center = new TileGID(row - Number(this.y > stageHeight / 2), col - Number(this.x > stageWidth / 2));
    if (center.equals(this.m_pMoveGid)) return;
    this.sortMap(center);
    this.m_pMoveGid = center;
  }

  sortMap(center: TileGID): void {
    const cols = 2 * this.m_pBlock + 3;
    const slots = this.m_pCacheMaps.map((_, index) => {
      const [down, right] = [Math.floor(index / cols) - this.m_pBlock, (index % cols) - this.m_pBlock - 1];
      // The pictures are twice as high as they are wide.
      return { index, down, right, distance: Math.hypot(2 * down, right) };
    });
    // What is seen first is loaded first.
    slots.sort((a, b) => a.distance - b.distance);
    for (const { index, down, right } of slots) this.generate(center.row + down, center.col + right, index);
    for (const picture of this.groundInView) resources.loadItem(picture);
  }

  /** Gives one place of the endless ground to one of the pictures that are kept. */
  generate(loopRow: number, loopCol: number, index: number): void {
    const r = this.m_pIsLoop ? wrap(loopRow, this.m_pGridRow) : loopRow;
    const c = this.m_pIsLoop ? wrap(loopCol, this.m_pGridCol) : loopCol;
    if (r < 0 || c < 0 || r >= this.m_pGridRow || c >= this.m_pGridCol) return;
    const bitmap = this.m_pCacheMaps[index];
    const key = this.getMapNameByRC(r, c);
    const { mapCache } = lumo.ImageManager;
    bitmap.x = Math.floor(loopCol * this.m_pTileWidth);
    bitmap.y = Math.floor(loopRow * this.m_pTileHeight);
    const isThere = mapCache.existRes(key);
    const standIn = isThere ? null : fromAfar(this, r, c);
    if (standIn) bitmap.source = standIn;
    bitmap.visible = isThere || standIn !== null;
    Object.assign(bitmap, { r, c, loopRow, loopCol, wanted: key });
    mapCache.getResAsync(key, this.loadMapRes, this, { bitmap, key }, false, AROUND);
  }

  private loadMapRes(texture: Texture, { bitmap, key }: { bitmap: MapBitmap; key: string }): void {
    // The map has moved on meanwhile.
    if (bitmap.wanted !== key) return;
    bitmap.source = texture;
    bitmap.visible = true;
  }

  /** The pictures on the screen, and those that a step to the next block would bring onto it. */
  get groundInView(): string[] {
    const { stageWidth, stageHeight } = lumo.ApplicationMediator.app();
    const step = (lumo.AppConfig.MAP_BLOCK_WIDTH * this.scale) / 2;
    const view = new Rect(-this.x - step, -this.y - step, stageWidth + 2 * step, stageHeight + 2 * step);
    const isInView = ({ x, y }: MapBitmap): boolean =>
      view.overlaps(new Rect(x * this.scale, y * this.scale, this.tileWidth, this.tileHeight));
    return this.m_pCacheMaps.filter((piece) => piece.wanted && isInView(piece)).map(({ wanted }) => wanted);
  }

  // ── Blocks on the screen ───────────────────────────────────────────────────────────────────────────────────────

  /** The map's blocks within one screen around the one that is seen. Plots are never cut. */
  showScreenBlock(): TileVertex[] {
    const { SceneData, AppConfig, ApplicationMediator } = lumo;
    const { stageWidth, stageHeight } = ApplicationMediator.app();
    const origin = this.localToGlobal();
    const around = new Rect(-stageWidth, -stageHeight, 3 * stageWidth, 3 * stageHeight);
    const nearest = new Map<TileVertex, { bitmap: MapBitmap; x: number; y: number; distance: number }>();
    for (const bitmap of this.m_pCacheMaps) {
      for (const vertex of this.m_pBlockVertexs.get(this.posHash(bitmap.r, bitmap.c)) ?? []) {
        vertex.realPosition(bitmap, this.m_pTileWidth, this.m_pTileHeight);
        const x = origin.x + vertex.realX * this.scale;
        const y = origin.y + vertex.realY * this.scale;
        const distance = (x - stageWidth / 2) ** 2 + (y - stageHeight / 2) ** 2;
        // Around a tall screen lie two copies of one block of the layout.
        if (distance < (nearest.get(vertex)?.distance ?? Infinity)) nearest.set(vertex, { bitmap, x, y, distance });
      }
    }
    this.m_pOverflowVers = [];
    const visible: TileVertex[] = [];
    let middle = Infinity;
    // The search reaches a little further to the right and down than to the left and up.
    const shift = AppConfig.MAP_BLOCK_HEIGHT * this.scale;
    for (const [vertex, { bitmap, x, y, distance }] of nearest) {
      vertex.realPosition(bitmap, this.m_pTileWidth, this.m_pTileHeight);
      vertex.realGid(bitmap);
      if (!around.contains(x - shift, y - shift)) continue;
      if (!this.isOnMap(vertex)) {
        this.m_pOverflowVers.push(vertex);
        continue;
      }
      visible.push(vertex);
      if (distance >= middle) continue;
      middle = distance;
      SceneData.PosX = vertex.realCol;
      SceneData.PosY = vertex.realRow;
    }
    return this.withPlots(visible);
  }

  private isOnMap({ realRow, realCol }: TileVertex): boolean {
    return realRow >= 0 && realCol >= 0 && realRow < this.m_pMaxTileRow && realCol < this.m_pMaxTileCol;
  }

  private withPlots(visible: TileVertex[]): TileVertex[] {
    const shown = new Map<number, TileVertex>();
    const add = (vertex: TileVertex): void => {
      const key = this.posHash(vertex.realRow, vertex.realCol);
      if (shown.has(key)) return;
      shown.set(key, vertex);
      this.showTest(vertex);
    };
    for (const vertex of visible) {
      add(vertex);
      for (const other of vertex.groups) {
        if (other.realX !== -1 && Math.abs(other.realCol - vertex.realCol) <= 2) add(other);
      }
    }
    return [...shown.values()];
  }

  // ── Touches ────────────────────────────────────────────────────────────────────────────────────────────────────

  /** The ground is everywhere, and nothing on it takes touches itself. */
  protected override touchInside(_x: number, _y: number): TouchTarget {
    return this.touchEnabled ? this : HIT_ONLY;
  }

  /** The block whose diamond holds a point of the map's own space. */
  hitTestTile(x: number, y: number, vertices: readonly TileVertex[]): TileVertex | null {
    const { MAP_BLOCK_WIDTH, MAP_BLOCK_HEIGHT } = lumo.AppConfig;
    const [halfWidth, halfHeight] = [(MAP_BLOCK_WIDTH * this.scale) / 2, (MAP_BLOCK_HEIGHT * this.scale) / 2];
    const isInside = ({ realX, realY }: TileVertex): boolean =>
      Math.abs(x - realX * this.scale) / halfWidth + Math.abs(y - realY * this.scale) / halfHeight <= 1 + 1e-9;
    return vertices.find(isInside) ?? null;
  }

  /** Nothing for a block outside the map; between the blocks a vertex that says so. */
  hitTestBlock(x: number, y: number, vertices: readonly TileVertex[]): TileVertex | null {
    const vertex = this.hitTestTile(x, y, vertices);
    if (vertex) return this.isOnMap(vertex) ? vertex : null;
    return this.hitTestTile(x, y, this.m_pOverflowVers) ? null : TileVertex.create(0, 0, BESIDE, BESIDE);
  }

  /** Whether that is the vertex for a touch between the blocks. */
  static isBeside(vertex: TileVertex | null): boolean {
    return vertex?.defaultCol === BESIDE;
  }

  /** Boards and buildings act when they are hit: to be asked once a tap. */
  hitTestBuilding(stageX: number, stageY: number): Hit {
    const asked = new Set<unknown>();
    const children = this.m_pObjectLayer.children as readonly { row?: number; col?: number }[];
    for (let i = children.length - 1; i >= 0; i--) {
      const block = lumo.MapBlockManager.getBlock(children[i].col ?? -1, children[i].row ?? -1);
      if (!block || asked.has(block)) continue;
      asked.add(block);
      const hit: Hit = block.hitTest(stageX, stageY);
      if (hit[0] !== iBlockClick.None) return hit;
    }
    return [iBlockClick.None, null];
  }

  // ── For the maps above ─────────────────────────────────────────────────────────────────────────────────────────

  /** The scale has changed. */
  showscaleObjects(): void {}

  /** Told of every block that the search found. */
  showTest(_vertex: TileVertex): void {}

  setPositionToCenter(_x: number, _y: number): void {}

  onGenTraffic(): void {}

  destroy(): void {
    this.m_pObjectVertexs.clear();
    this.m_pBlockVertexs.clear();
    this.m_pCacheMaps = [];
    this.m_pOverflowVers = [];
  }
}

type Coordinate = readonly [x: number, y: number];
type Corner = readonly [column: number, row: number, group: number, corner: number];

export function clamp(value: number, last: number): number {
  return Math.max(0, Math.min(last, value));
}

export function wrap(value: number, count: number): number {
  return ((value % count) + count) % count;
}
