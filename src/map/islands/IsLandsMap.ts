import { text } from '../../core/words.ts';
import { GROUND, layMap } from '../ground/layMap.ts';
import type { MapListsInfo } from '../blocks/MapListsInfo.ts';
import type { Point } from '../../engine/geometry.ts';
import { lumo } from '../../lumo.ts';
import type { GResIslandReclamationLands, IslandTiles } from '../../net/messages.ts';
import type { IslandLocation } from '../boards/IslandBoardItem.ts';
import type { BuildTileBody } from '../ground/MapBase.ts';
import { sortByDepth } from '../ground/sortByDepth.ts';
import type { TileVertex } from '../ground/TileVertex.ts';
import { keyOf, SeaMap, TILE } from './SeaMap.ts';
import type { SingleIslandMap } from './SingleIslandMap.ts';

const SCALE = 0.82;

/** Somewhere an island may lie around the one in the middle of the screen. */
interface Direction {
  /** The screen reaches further this way than the other. */
  isNearer: boolean;
  /** Outside the grid only the way back into it counts. */
  leadsBack: boolean;
  beside: Step;
  /** Past the island's corners lies one more. */
  corners: [isSeen: boolean, step: Step][];
}
type Step = readonly [x: number, y: number];

/** The sea around the player's island, with those of the neighbours. Only islands near the screen exist. */
export class IsLandsMap extends SeaMap {
  /** Unscaled. */
  readonly m_pWidth: number;
  readonly m_pHeight: number;
  readonly islandMapList = new Map<string, SingleIslandMap>();
  /** A block is shown large for its editor. */
  m_pScaleBuildTile = false;
  /** Where the map was before. */
  m_pOrignPos: Point = { x: 0, y: 0 };
  readonly mediator = new lumo.IslandsMapMediator(this);
  private isPlaced = false;

  constructor() {
    const { AppConfig } = lumo;
    const width = AppConfig.ISLAND_MAP_WIDTH * AppConfig.MAP_ISLAND_SIZE_COL;
    const height = AppConfig.ISLAND_MAP_HEIGHT * AppConfig.MAP_ISLAND_SIZE_ROW;
    super(SCALE, width, height);
    this.m_pWidth = (2 * this.range + 1) * width;
    this.m_pHeight = (2 * this.range + 1) * height;
    lumo.ApplicationFacade.getInstance().registerMediator(this.mediator);
  }

  static enter(location: IslandLocation, row = 3, col = 3, dx = 0, dy = 0): void {
    const map = new IsLandsMap();
    layMap(map, GROUND.sea);
    map.jumpTo(location, col, row, dx, dy);
  }

  get isMoving(): boolean {
    return this.mediator.isMoving;
  }

  // ── Place ──────────────────────────────────────────────────────────────────────────────────────────────────────

  /** Brings a cell of an island, or a point so far from it, to the middle of the screen. */
  jumpTo(location: IslandLocation, col = 3, row = 3, dx = 0, dy = 0): void {
    const { stageWidth, stageHeight } = lumo.ApplicationMediator.app();
    const island = this.getIslandPosition(location);
    const [x, y] = lumo.IslandsModel.getTilePos(col, row) ?? [0, 0];
    this.setPosition(
      stageWidth / 2 - (island.x + x * this.scale + dx),
      stageHeight / 2 - (island.y + y * this.scale + dy),
    );
    this.refreshSea();
    this.refreshIsland();
  }

  /** The map always covers the screen. A new one comes as near to the place as it can; later it stays where it is. */
  setPosition(x: number, y: number): void {
    const { stageWidth, stageHeight } = lumo.ApplicationMediator.app();
    const inside = {
      x: Math.min(0, Math.max(stageWidth - this.width, x)),
      y: Math.min(0, Math.max(stageHeight - this.height, y)),
    };
    if (this.isPlaced && (inside.x !== x || inside.y !== y)) {
      lumo.MessageTip.AddMessageInfo(text('islands.beyondEdge'));
      return;
    }
    this.isPlaced = true;
    this.x = Math.round(inside.x);
    this.y = Math.round(inside.y);
  }

  refreshSea(): void {
    const { stageWidth, stageHeight } = lumo.ApplicationMediator.app();
    const { width, height } = TILE;
    const col = Math.floor(-this.x / width) - 1;
    const row = Math.floor(-this.y / height) - 1;
    const cols = Math.ceil((stageWidth - this.x) / width) - col + 1;
    const rows = Math.ceil((stageHeight - this.y) / height) - row + 1;
    this.laySea(row, col, rows, cols);
  }

  // ── Islands ────────────────────────────────────────────────────────────────────────────────────────────────────

  /** The island in the middle of the screen and those that the screen reaches into: five at most. */
  getScreenIsland(): IslandLocation[] {
    const { stageWidth, stageHeight } = lumo.ApplicationMediator.app();
    const { range } = this;
    const middle = this.globalToLocal(stageWidth / 2, stageHeight / 2);
    const center = this.getTileByPos(middle.x, middle.y);
    const { islandX: X, islandY: Y } = center;
    if (Math.abs(X) > range + 1 || Math.abs(Y) > range + 1) return [];

    const found = new Map<string, IslandLocation>();
    const add = ([x, y]: Step): void => {
      const location = { islandX: X + x, islandY: Y + y };
      if (this.isLegalLocation(location)) found.set(keyOf(location), location);
    };
    const isInside = this.isLegalLocation(center);
    add([0, 0]);

    // The screen's edges, seen from the island's middle in halves of its box.
    const corner = this.getIslandPosition(center);
    const half = this.halfBox;
    const [x, y] = [middle.x - corner.x - half.x, middle.y - corner.y - half.y];
    const [left, right] = [(x - stageWidth / 2) / half.x, (x + stageWidth / 2) / half.x];
    const [top, bottom] = [(y - stageHeight / 2) / half.y, (y + stageHeight / 2) / half.y];
    const toRight: [boolean, Step] = [right > 1, [1, 1]];
    const toLeft: [boolean, Step] = [left < -1, [-1, -1]];
    const above: [boolean, Step] = [top < -1, [-1, 1]];
    const below: [boolean, Step] = [bottom > 1, [1, -1]];
    const addFirst = (directions: Direction[]): boolean => {
      const way = directions.find(({ isNearer, leadsBack }) => isNearer && (isInside || leadsBack));
      if (!way) return false;
      add(way.beside);
      const further = way.corners.find(([isSeen]) => isSeen);
      if (further) add(further[1]);
      return true;
    };
    const isFound = addFirst([
      { isNearer: right > top, leadsBack: Y === -range - 1, beside: [0, 1], corners: [toRight, above] },
      { isNearer: bottom > left, leadsBack: Y === range + 1, beside: [0, -1], corners: [toLeft, below] },
    ]);
    if (isInside) lumo.IslandsModel.curLocation = center;
    else if (isFound) return [...found.values()];
    addFirst([
      { isNearer: right + bottom > 0, leadsBack: X === -range - 1, beside: [1, 0], corners: [toRight, below] },
      { isNearer: left + top < 0, leadsBack: X === range + 1, beside: [-1, 0], corners: [toLeft, above] },
    ]);
    return [...found.values()];
  }

  /** Makes the islands that have come near, takes the others away, and asks for the land on the screen. */
  refreshIsland(): void {
    const { IslandsModel, MapModel, Utils } = lumo;
    const timeSign = Utils.getServerTimeMill();
    const points: IslandTiles[] = [];
    const visible = new Set<string>();
    MapModel.currentMapGids = [];
    const near = new Set<SingleIslandMap>();
    for (const location of this.getScreenIsland()) {
      const island = this.islandMapList.get(keyOf(location)) ?? this.addIsland(location);
      island.timeSign = timeSign;
      near.add(island);
      const point = island.showScreenBlock().map(({ offsetCol, offsetRow }) => ({ x: offsetCol, y: offsetRow }));
      if (!point.length) continue;
      points.push({ island_x: location.islandX, island_y: location.islandY, point });
      for (const { x, y } of point) visible.add(`${x}_${y}`);
    }
    for (const island of this.islandMapList.values()) if (!near.has(island)) this.removeIsland(island, visible);
    sortByDepth(this.islandsLayer);
    IslandsModel.getIslandMapData(points);
  }

  private addIsland(location: IslandLocation): SingleIslandMap {
    const island = this.islandsLayer.addChild(new lumo.SingleIslandMap(location));
    const { x, y } = this.getIslandPosition(location);
    island.setPosition(x, y);
    this.islandMapList.set(keyOf(location), island);
    return island;
  }

  private removeIsland(island: SingleIslandMap, visible: ReadonlySet<string>): void {
    island.cleanIsland(visible);
    island.removeFromParent();
    this.islandMapList.delete(keyOf(island));
  }

  showLand(message: GResIslandReclamationLands): void {
    const { island_x: islandX, island_y: islandY } = message;
    this.islandMapList.get(keyOf({ islandX, islandY }))?.loadVisibleAreaData(message);
  }

  hitTestIsland(stageX: number, stageY: number): void {
    for (const island of this.islandMapList.values()) if (island.hitTest(stageX, stageY)) return;
  }

  // ── Editor's view of one block ─────────────────────────────────────────────────────────────────────────────────

  showBuildTile({ scale, center, scaleBuild }: BuildTileBody): void {
    // One builds on the own island only.
    const island = this.islandAt();
    if (!scaleBuild) {
      if (!this.m_pScaleBuildTile) return;
      this.zoomAbout({ x: 0, y: 0 }, 1);
      // The window may have grown while the editor was open.
      const lowest = lumo.ApplicationMediator.app().stageHeight - this.height;
      this.setPosition(this.m_pOrignPos.x, Math.min(0, Math.max(lowest, this.m_pOrignPos.y)));
      island?.showObjects(true);
      this.m_pScaleBuildTile = false;
      return;
    }
    if (!this.m_pScaleBuildTile) {
      this.m_pOrignPos = this.getPosition();
      this.m_pScaleBuildTile = true;
    }
    const zoom = (scale || 1) / this.scale;
    if (!center || zoom === this.scaleX) return;
    const corner = island ? this.getIslandPosition(island) : { x: 0, y: 0 };
    const middle = { x: corner.x + center.x * this.scale, y: corner.y + center.y * this.scale };
    const { stageWidth, stageHeight } = lumo.ApplicationMediator.app();
    this.zoomAbout({ x: 0, y: 0 }, 1);
    this.setPosition(Math.trunc(stageWidth / 2 - middle.x), Math.trunc(stageHeight / 2 - middle.y));
    this.zoomAbout(middle, zoom);
    island?.showObjects(false);
  }

  /** Shows the map at another scale; the point keeps the place that it has without one. */
  private zoomAbout(point: Point, zoom: number): void {
    this.x += point.x - this.anchorX;
    this.y += point.y - this.anchorY;
    this.anchorX = point.x;
    this.anchorY = point.y;
    this.scaleX = this.scaleY = zoom;
  }

  /** Without a place the player's own. */
  islandAt(location?: IslandLocation | null): SingleIslandMap | null {
    const wanted = location ?? lumo.IslandsModel.myIslandLocation;
    return (wanted && this.islandMapList.get(keyOf(wanted))) ?? null;
  }

  // ── What is asked of the map on show ───────────────────────────────────────────────────────────────────────────

  /** The island that was tapped last, else the player's own, which alone is built on. */
  getCurActiveIsland(): SingleIslandMap | null {
    const tapped = this.m_pScaleBuildTile ? null : lumo.IslandsModel.curClickIsland;
    return this.islandAt(tapped) ?? this.islandAt();
  }

  /** Islands lie so far apart that the screen never shows two cells of one place. */
  private islandWith(col: number, row: number): SingleIslandMap | null {
    for (const island of this.islandMapList.values()) if (island.shows(col, row)) return island;
    return this.getCurActiveIsland();
  }

  override getMapListsInfo(): Record<number, MapListsInfo> {
    return this.getCurActiveIsland()?.getMapListsInfo() ?? {};
  }

  override getMapListInfo(col: number, row: number): MapListsInfo | null {
    return this.islandWith(col, row)?.getMapListInfo(col, row) ?? null;
  }

  getTilePos(vertex: TileVertex, col = 0, row = 0): Point | null {
    return this.islandWith(vertex.realCol, vertex.realRow)?.getTilePos(vertex, col, row) ?? null;
  }

  getGroupPos(vertex: TileVertex): Point | null {
    return this.islandWith(vertex.realCol, vertex.realRow)?.getGroupPos(vertex) ?? null;
  }

  /** Of a point of the active island; without one, of a point of the map. */
  override localToGlobal(x = 0, y = 0): Point {
    return this.getCurActiveIsland()?.localToGlobal(x, y) ?? super.localToGlobal(x, y);
  }

  // ── End ────────────────────────────────────────────────────────────────────────────────────────────────────────

  override destory(): void {
    this.mediator.destory();
    super.destory();
    for (const island of this.islandMapList.values()) this.removeIsland(island, new Set());
    lumo.ObjectCachePool.buildingCache.cleanAll();
    lumo.ImageManager.removeAll();
  }
}
