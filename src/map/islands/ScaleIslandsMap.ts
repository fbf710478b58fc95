import { GROUND, layMap } from '../ground/layMap.ts';
import { Container } from '../../engine/display/Container.ts';
import type { Point } from '../../engine/geometry.ts';
import { Image } from '../../engine/kit/Image.ts';
import { lumo } from '../../lumo.ts';
import type { IslandOwner } from '../../net/messages.ts';
import { BuildingNameBoardState } from '../boards/BuildingNameBoardState.ts';
import type { IslandBoardItem, IslandLocation } from '../boards/IslandBoardItem.ts';
import { notify } from '../../core/words.ts';
import { keyOf, SeaMap, TILE } from './SeaMap.ts';

const SCALE = 1.3;
const BOX = { width: 459.8, height: 265.1 };
/** Islands are shown larger than their boxes, so that they lie close together. */
const PICTURE_SCALE = 1.8;
const [MIN_ZOOM, MAX_ZOOM] = [0.5, 1.5];
const AREAS = 6;
/** From one island down to the next in its column. */
const PITCH = SCALE * BOX.height;
/** So far above the lower edge of the bars, names have room below the task on the left. */
const ROOM = 267;

/**
 * How far below the middle an island is shown at first. In the middle, its neighbours' names on the left begin at half
 * the stage's height; so they come to stand clear of the buttons there.
 */
function besideButtons(): number {
  const away = lumo.ApplicationMediator.app().stageHeight / 2 - lumo.AppConfig.gestureBar - ROOM;
  return away - PITCH * Math.round(away / PITCH);
}

/** All islands from afar, with their owners. */
export class ScaleIslandsMap extends SeaMap {
  /** The map's scale between the player's fingers. */
  m_pCurrentScale = 1;
  /** Where the next pinch goes on from. */
  touchBeginScale = 1;
  /** Boards of the islands on the screen. */
  readonly islandMapList = new Map<string, IslandBoardItem & { timeSign?: number }>();
  /** Pictures of all islands that were on the screen at any time. */
  readonly islandBgMapList = new Map<string, Image>();
  /** A layer of pictures for each area. */
  private readonly areaLayers = Array.from({ length: AREAS }, (_, area) => {
    const layer = this.addChildAt(new Container(), 1 + area);
    layer.name = `islandsBg${area}Layer`;
    return layer;
  });
  readonly mediator = new lumo.ScaleIslandsMapMediator(this);

  constructor() {
    super(SCALE, BOX.width, BOX.height);
    lumo.ApplicationFacade.getInstance().registerMediator(this.mediator);
  }

  static enter(location: IslandLocation): void {
    const map = new ScaleIslandsMap();
    layMap(map, GROUND.sea);
    map.bringIntoView(location, besideButtons());
  }

  get isMoving(): boolean {
    return this.mediator.isMoving;
  }

  isMyIsland(islandX: number, islandY: number): boolean {
    return lumo.IslandsModel.isMyIsland({ islandX, islandY });
  }

  // ── Place ──────────────────────────────────────────────────────────────────────────────────────────────────────

  /** Unlike on the islands' own map, there are no blocks to go on to. */
  jumpTo(location: IslandLocation): void {
    this.bringIntoView(location);
  }

  private bringIntoView(location: IslandLocation, below = 0): void {
    const { stageWidth, stageHeight } = lumo.ApplicationMediator.app();
    const { x, y } = this.getIslandPosition(location);
    const zoom = this.m_pCurrentScale;
    this.setPosition(
      stageWidth / 2 - (x + BOX.width / 2) * zoom,
      stageHeight / 2 - (y + BOX.height / 2) * zoom + below,
    );
    this.refreshSea();
    this.refreshIsland();
  }

  /** The sea has no end here. */
  setPosition(x: number, y: number): void {
    this.x = Math.round(x);
    this.y = Math.round(y);
  }

  refreshSea(): void {
    const { stageWidth, stageHeight } = lumo.ApplicationMediator.app();
    const { x, y } = this.globalToLocal(0, 0);
    const zoom = this.m_pCurrentScale;
    const cols = Math.ceil(stageWidth / (TILE.width * zoom)) + 2;
    const rows = Math.ceil(stageHeight / (TILE.height * zoom)) + 3;
    this.laySea(Math.floor(y / TILE.height), Math.floor(x / TILE.width), rows, cols, { row: -2, col: -1 });
  }

  mapScaleTo(zoom: number, anchor?: Point | null): void {
    const next = Math.min(MAX_ZOOM, Math.max(MIN_ZOOM, zoom));
    if (!anchor || next === this.m_pCurrentScale) return;
    this.moveAnchor(anchor);
    this.scaleX = this.scaleY = this.m_pCurrentScale = next;
    this.refreshSea();
  }

  /** The fingers have left the map. */
  reductionAnchorPoint(): void {
    if (!this.anchorX && !this.anchorY) return;
    this.touchBeginScale = this.m_pCurrentScale;
    this.moveAnchor({ x: 0, y: 0 });
    this.refreshIsland();
  }

  /** From now on the map is scaled about that point. Nothing moves yet. */
  private moveAnchor({ x, y }: Point): void {
    this.x += (x - this.anchorX) * this.m_pCurrentScale;
    this.y += (y - this.anchorY) * this.m_pCurrentScale;
    this.anchorX = x;
    this.anchorY = y;
  }

  // ── Islands ────────────────────────────────────────────────────────────────────────────────────────────────────

  /** Whatever reaches into the screen with its box. */
  getScreenIsland(): IslandLocation[] {
    const { stageWidth, stageHeight } = lumo.ApplicationMediator.app();
    const { x: halfWidth, y: halfHeight } = this.halfBox;
    // In halves of a box from the map's middle: islands lie where both are even, or both odd.
    const [first, last] = [this.globalToLocal(0, 0), this.globalToLocal(stageWidth, stageHeight)].map(({ x, y }) => ({
      across: (x - this.width / 2) / halfWidth,
      down: (y - this.height / 2) / halfHeight,
    }));
    const seen: IslandLocation[] = [];
    for (let across = Math.floor(first.across); across <= Math.ceil(last.across); across++) {
      for (let down = Math.floor(first.down); down <= Math.ceil(last.down); down++) {
        const location = { islandX: (across + down) / 2, islandY: (across - down) / 2 };
        if ((across + down) % 2 === 0 && this.isLegalLocation(location)) seen.push(location);
      }
    }
    return seen;
  }

  /** Hangs a board over each island on the screen and asks who owns them. */
  refreshIsland(): void {
    const { BoardItemManager, IslandsModel } = lumo;
    const seen = this.getScreenIsland();
    const keys = new Set(seen.map(keyOf));
    for (const location of seen) this.addIsland(location);
    for (const [key, board] of this.islandMapList) {
      if (keys.has(key)) continue;
      BoardItemManager.removeObject(board, true);
      this.islandMapList.delete(key);
    }
    if (seen.length) IslandsModel.getScaleIslandMapData(seen.map(({ islandX: x, islandY: y }) => ({ x, y })));
  }

  private addIsland(location: IslandLocation): void {
    const key = keyOf(location);
    const corner = this.getIslandPosition(location);
    const [x, y] = [corner.x + this.halfBox.x, corner.y + this.halfBox.y];
    if (!this.islandMapList.has(key)) {
      const board = lumo.BoardItemManager.createItem<IslandBoardItem>(BuildingNameBoardState.Island);
      this.islandsLayer.addChild(board);
      board.setPos(location);
      board.visible = false;
      [board.x, board.y] = [x - 150, y - 215];
      this.islandMapList.set(key, board);
    }
    if (this.islandBgMapList.has(key)) return;
    const area = Math.max(0, lumo.IslandsModel.areaOf(location));
    const picture = this.areaLayers[area].addChild(new Image());
    picture.scaleX = picture.scaleY = PICTURE_SCALE;
    picture.x = x - (BOX.width / 2) * PICTURE_SCALE;
    picture.y = y - (BOX.height / 2) * PICTURE_SCALE;
    this.islandBgMapList.set(key, picture);
    lumo.ImageManager.scaleMapCache.getResAsync(`ScaleIsland_${area}_png`, (texture) => (picture.source = texture));
  }

  showLand(owners: readonly IslandOwner[]): void {
    for (const owner of owners) {
      const board = this.islandMapList.get(`${owner.island_x}_${owner.island_y}`);
      if (!board) continue;
      board.visible = Boolean(owner.rid);
      if (owner.rid) board.updateIslandData(owner);
    }
  }

  hitTestIsland(stageX: number, stageY: number): void {
    const { IslandsModel } = lumo;
    const { x, y } = this.globalToLocal(stageX, stageY);
    const location = this.getTileByPos(x, y);
    if (!this.islandBgMapList.get(keyOf(location))?.hitTestPixel(stageX, stageY)) return;
    IslandsModel.isClickMyScaleIsland = IslandsModel.isMyIsland(location);
    IslandsModel.curLocation = location;
    notify(lumo.IslandsCommand.OtherIslandCenterView);
  }

  // ── End ────────────────────────────────────────────────────────────────────────────────────────────────────────

  override destory(): void {
    this.mediator.destory();
    super.destory();
    lumo.ImageManager.scaleMapCache.removeAll();
    for (const board of this.islandMapList.values()) lumo.BoardItemManager.removeObject(board, true);
    this.islandMapList.clear();
  }
}
