import { TileGID } from '../../core/TileGID.ts';
import { notify } from '../../core/words.ts';
import { Container } from '../../engine/display/Container.ts';
import { type Point, Rect } from '../../engine/geometry.ts';
import { Image } from '../../engine/kit/Image.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import type { MapBuilding } from '../../map/blocks/MapBuilding.ts';
import type { CreateBuildings } from '../../map/buildings/CreateBuildings.ts';
import type { TileVertex } from '../../map/ground/TileVertex.ts';
import { BuildingType, CCDragEvent } from '../../ui/sharedEnums.ts';
import { CELLS } from './grid.ts';
import { GroundMark } from './GroundMark.ts';
import { SceneOperInfo } from './SceneOperInfo.ts';

/** One block large, or a whole plot: the scale of map and sprites, that of the grid, and how far down the view rests. */
const VIEWS = {
  block: { zoom: 1.5, grid: 1, below: 100 },
  plot: { zoom: 0.7, grid: 0.5, below: 200 },
};
const LOW_SCREEN_ZOOM = 0.92;

/** The grid's picture, and where the box of its diamond begins in it. */
const CHUNK = { width: 556, height: 312, left: 11, top: 5 };
/** So far beside the picture a building still follows the finger. */
const REACH = { x: 80, y: 100 };
/** Green and blue are taken down as well: a pale or a warm wall has no more red to gain. */
const RED_TINT = [0.62, 0, 0, 0, 100 / 255, 0, 0.42, 0, 0, 0, 0, 0, 0.42, 0, 0, 0, 0, 0, 1, 0];
const SORT_BASE = 4096;
/** Where the search for the first environment item begins. */
const FIRST_ITEM = { col: 11, row: 0 };
/** How a new environment item springs up: its scale, and the milliseconds to reach it. */
const POP = [
  [0.7, 15],
  [0.8, 15],
  [0.9, 30],
  [0.6, 30],
  [0.7, 30],
  [0.6, 30],
  [0.9, 30],
  [1.3, 30],
  [1, 60],
];

/** The block under the editor's finger: its grid over the zoomed map, and all that stands or is to stand on it. */
export class BlockBoard extends Container {
  /** The building that is being placed. */
  m_pCreateBuilds: CreateBuildings | null = null;
  /** What stands on the block already. */
  m_pBuildLists: CreateBuildings[] = [];
  /** Environment items that are placed and not yet sent. */
  m_pCreateEnvItes: CreateBuildings[] = [];
  /** Where something was last put or dragged: the next search begins there. */
  lastBuildCol?: number;
  lastBuildRow?: number;
  /** A standing building was dropped on another cell where it fits. */
  onMove: (sprite: CreateBuildings) => void = () => {};

  private readonly chunk = this.addChild(new Image('FSceneOper_Chunk_png'));
  private readonly mark = this.addChild(new GroundMark());
  private readonly sprites = this.addChild(new Container());
  private readonly cells = new lumo.MapBlockPos(
    SceneOperInfo.CHUNKTILE_WIDTH_BLOK,
    SceneOperInfo.CHUNKTILE_HEIGHT_BLOCK,
  );
  private view = VIEWS.block;
  /** The middle of the plot, from the middle of the grid. */
  private plotMiddle: Point = { x: 0, y: 0 };
  /** Where the dragged sprite stood when the finger came down. */
  private grip: { x: number; y: number; cell: TileGID } | null = null;

  constructor(private readonly vertex: TileVertex) {
    super();
  }

  get m_pScaleMap(): number {
    return this.view.zoom;
  }

  get isBig(): boolean {
    return this.view === VIEWS.plot;
  }

  /** A building larger than a block needs a plot of several. */
  lacksPlot(sprite: CreateBuildings): boolean {
    return sprite.isGroup() && this.vertex.groups.length < 2;
  }

  private get everything(): CreateBuildings[] {
    return [...this.m_pBuildLists, ...this.m_pCreateEnvItes, ...(this.m_pCreateBuilds ? [this.m_pCreateBuilds] : [])];
  }

  // ── The map below ──────────────────────────────────────────────────────────────────────────────────────────────

  /** Zooms the map onto the block, or onto its whole plot, and lies down on it. */
  drawToMap(big = false): void {
    const { MAP_BUILD_TILE } = lumo.MapCommand;
    const view = (this.view = big ? VIEWS.plot : VIEWS.block);
    const corner = big ? this.vertex.groupStartGid() : this.vertex;
    const middle = big ? this.vertex.GetGroupCenterPos() : { x: corner.realX, y: corner.realY };
    const fit = lumo.ApplicationMediator.app().screenScale === 1 ? 1 : LOW_SCREEN_ZOOM;
    const center = { x: middle.x, y: middle.y + view.below };
    notify(MAP_BUILD_TILE, { scaleBuild: false });
    notify(MAP_BUILD_TILE, { scaleBuild: true, scale: view.zoom * fit, center });

    const map = lumo.Utils.getMapObject()!;
    const onMap = map.getTilePos(corner, CELLS / 2, CELLS / 2);
    const onStage = map.localToGlobal(onMap.x, onMap.y);
    const { x, y } = this.parent!.globalToLocal(onStage.x, onStage.y);
    Object.assign(this, { x, y, scaleX: fit, scaleY: fit });
    this.cells.Scale = view.grid;
    this.plotMiddle = { x: (middle.x - corner.realX) * view.zoom, y: (middle.y - corner.realY) * view.zoom };
    this.layGrid();
    for (const sprite of this.everything) this.setBuildPostion(sprite);
    this.mark.lieBelow(this.m_pCreateBuilds);
  }

  /** Over all the ground that is built on: from the block's left corner to as far beyond the middle. */
  private layGrid(): void {
    const { x, y } = this.plotMiddle;
    const scale = this.view.grid + (2 * Math.abs(x)) / CHUNK.width;
    const [width, height] = [CHUNK.width * scale, CHUNK.height * scale];
    Object.assign(this.chunk, { width, height, x: x - width / 2, y: y - height / 2 });
  }

  private get tileStart(): Point {
    const { grid } = this.view;
    return { x: (CHUNK.left - CHUNK.width / 2) * grid, y: (CHUNK.top - CHUNK.height / 2) * grid };
  }

  private setBuildPostion(sprite: CreateBuildings, rescale = true): void {
    const start = this.tileStart;
    const { x, y } = sprite.isGroup() ? this.plotMiddle : this.cells.getPosition(start.x, start.y, sprite);
    if (rescale) sprite.setSpriteScale(this.m_pScaleMap);
    sprite.setPostion(x, y);
  }

  // ── What stands ────────────────────────────────────────────────────────────────────────────────────────────────

  showBuilds(buildings: readonly MapBuilding[]): void {
    this.m_pBuildLists.forEach(dispose);
    this.m_pBuildLists = buildings.map(({ building_id, building_type, scale_size, level, pos_x, pos_y }) => {
      const sprite = this.newSprite(
        lumo.ConfigBuildingShop.GetShopType(building_type),
        building_type,
        scale_size,
        level,
      );
      const { realCol: col, realRow: row } = this.vertex;
      Object.assign(sprite, { col, row, buildingId: building_id, isNew: false, chunkGid: new TileGID(pos_y, pos_x) });
      this.setBuildPostion(sprite);
      return sprite;
    });
    this.settle();
    this.letStandingMove(!this.m_pCreateBuilds && !this.m_pCreateEnvItes.length);
  }

  letStandingMove(may: boolean): void {
    for (const sprite of this.m_pBuildLists) {
      if (may && !sprite.isGroup()) this.letMove(sprite);
      else sprite.unBindDragEvent();
    }
  }

  /** Faint shops let the player see what he plants behind them. */
  fadeShops(alpha: number): void {
    for (const sprite of this.m_pBuildLists) if (sprite.createBuildType === BuildingType.Shop) sprite.alpha = alpha;
  }

  private newSprite(kind: BuildingType, type: number, sizeId: number, level: number, pops = false): CreateBuildings {
    const sprite = this.sprites.addChild(new lumo.CreateBuildings());
    const size = lumo.ConfigBuildingSize.GetConfigByKey(type, sizeId);
    Object.assign(sprite, { IsPixelHitTest: true, sizeWidth: size?.SizeWidth ?? 1, sizeHeight: size?.SizeHeight ?? 1 });
    if (pops) sprite.loaderCallback = () => this.PlayBuildTween(sprite);
    sprite.create(kind, type, sizeId, level);
    return sprite;
  }

  private PlayBuildTween(sprite: CreateBuildings): void {
    const full = this.m_pScaleMap * sprite.scaleSprite;
    const tween = Tween.get(sprite);
    for (const [scale, time] of POP) tween.to({ scaleX: full * scale, scaleY: full * scale }, time);
  }

  // ── What is being placed ───────────────────────────────────────────────────────────────────────────────────────

  /** Puts a new building on a free spot. Where there is none it stands in the middle, and is red unless `plain`. */
  place(kind: BuildingType, type: number, sizeId: number, plain = false): CreateBuildings {
    this.discard();
    const isItem = kind === BuildingType.Environment;
    const sprite = (this.m_pCreateBuilds = this.newSprite(kind, type, sizeId, 0, isItem));
    const { sizeWidth: width, sizeHeight: height } = sprite;
    if (kind === BuildingType.Shop) this.lastBuildCol = this.lastBuildRow = undefined;
    if (isItem && this.lastBuildCol === undefined) this.remember(FIRST_ITEM);
    const spot = SceneOperInfo.SearchAvailPos(kind, width, height, this.lastBuildCol, this.lastBuildRow);
    const fits = spot.col >= 0 && !this.lacksPlot(sprite);
    sprite.chunkGid = spot.col >= 0 ? spot : SceneOperInfo.GetCenterPos(width, height);
    judge(sprite, fits);
    if (plain) sprite.colourMatrix = null;
    if (fits) this.remember(spot);
    if (isItem || kind === BuildingType.Shop) this.letMove(sprite);
    this.setBuildPostion(sprite);
    this.letStandingMove(false);
    this.settle();
    return sprite;
  }

  /** The item being placed joins those that wait, if it stands where it may. */
  enqueue(): boolean {
    const item = this.m_pCreateBuilds;
    if (!item?.isRight) return false;
    this.m_pCreateBuilds = null;
    this.m_pCreateEnvItes.push(item);
    this.settle();
    return true;
  }

  discard(): void {
    if (this.m_pCreateBuilds) dispose(this.m_pCreateBuilds);
    this.m_pCreateBuilds = null;
    this.mark.lieBelow(null);
  }

  /** Takes the last waiting items back; without a number, all of them. */
  takeBack(count = Infinity): void {
    this.m_pCreateEnvItes.splice(-count).forEach(dispose);
    this.settle();
  }

  /**
   * Marks the grid afresh and puts the sprites in their order. Giving back single cells would not do: a shop's margin
   * would take the marks of the items in it along, and an item those of the margin below it.
   */
  private settle(lifted?: CreateBuildings): void {
    SceneOperInfo.reset();
    for (const sprite of [...this.m_pBuildLists, ...this.m_pCreateEnvItes]) {
      const { createBuildType, chunkGid, sizeWidth, sizeHeight, isRight } = sprite;
      if (isRight && sprite !== lifted)
        SceneOperInfo.setBit(createBuildType, chunkGid!.col, chunkGid!.row, sizeWidth, sizeHeight);
    }
    this.RefreshBuildingsSort();
    this.mark.lieBelow(lifted ?? this.m_pCreateBuilds);
    if (lifted) this.sprites.setChildIndex(lifted, this.sprites.numChildren - 1);
  }

  /** From back to front, and whatever stands where it may not before all the rest. */
  private RefreshBuildingsSort(): void {
    const all = this.everything;
    for (const sprite of all) {
      sprite.sort_value = lumo.Utils.GenSortLayerBuilding(sprite.chunkGid!.col, sprite.chunkGid!.row) + SORT_BASE;
    }
    all.sort((a, b) => Number(b.isRight) - Number(a.isRight) || a.sort_value - b.sort_value);
    all.forEach((sprite, depth) => this.sprites.setChildIndex(sprite, depth));
  }

  private remember({ col, row }: { col: number; row: number }): void {
    [this.lastBuildCol, this.lastBuildRow] = [col, row];
  }

  // ── Dragging ───────────────────────────────────────────────────────────────────────────────────────────────────

  /** The sprite moves in steps, so the finger is as often beside it as on it when it lets go: both are one drop. */
  private letMove(sprite: CreateBuildings): void {
    sprite.bindDragEvent(this.onDrag, this);
    sprite.bindDragEndEvent(this.onDrag);
  }

  private onDrag(phase: CCDragEvent, sprite: CreateBuildings, x = 0, y = 0): void {
    if (phase === CCDragEvent.BEGIN) this.lift(sprite);
    else if (phase === CCDragEvent.DRAG) this.follow(sprite, x, y);
    else this.drop(sprite);
  }

  private lift(sprite: CreateBuildings): void {
    // One that was left where it may not stand has never been sent, so any cell is news.
    this.grip = { x: sprite.x, y: sprite.y, cell: sprite.isRight ? sprite.chunkGid! : new TileGID(-1, -1) };
    this.remember(sprite.chunkGid!);
    this.settle(sprite);
  }

  private follow(sprite: CreateBuildings, fingerX: number, fingerY: number): void {
    const { grip } = this;
    if (!grip) return;
    // The finger's way is measured on the stage, and the board may be smaller.
    const [x, y] = [grip.x + (fingerX - grip.x) / this.scaleX, grip.y + (fingerY - grip.y) / this.scaleY];
    judge(sprite, this.moveTo(sprite, x, y));
    this.mark.lieBelow(sprite);
  }

  /** Snaps to the cell at that point, as far as there is one. Whether the building may stand there. */
  private moveTo(sprite: CreateBuildings, x: number, y: number): boolean {
    const { chunk } = this;
    const reach = new Rect(chunk.x - REACH.x, chunk.y - REACH.y, chunk.width + 2 * REACH.x, chunk.height + 2 * REACH.y);
    if (!reach.contains(x, y)) return false;
    sprite.setPostion(x, y);
    const cell = this.cells.getGidFromPos(sprite, this.tileStart);
    if (cell.col < 0 || cell.row < 0) return false;
    sprite.chunkGid = cell;
    this.remember(cell);
    this.setBuildPostion(sprite, false);
    return SceneOperInfo.checkFitSetting(
      sprite.createBuildType,
      cell.col,
      cell.row,
      sprite.sizeWidth,
      sprite.sizeHeight,
    );
  }

  private drop(sprite: CreateBuildings): void {
    const { grip } = this;
    if (!grip) return;
    this.grip = null;
    this.settle();
    if (sprite.isRight && !sprite.isNew && !grip.cell.equals(sprite.chunkGid!)) this.onMove(sprite);
  }

  // ── End ────────────────────────────────────────────────────────────────────────────────────────────────────────

  /** Gives the map back, which draws the block anew from its record. */
  close(): void {
    const { realCol: col, realRow: row } = this.vertex;
    notify(lumo.MapCommand.MAP_BUILD_TILE, { scaleBuild: false, col, row, act: 'blockUpdate' });
    this.everything.forEach(dispose);
    [this.m_pBuildLists, this.m_pCreateEnvItes, this.m_pCreateBuilds] = [[], [], null];
    SceneOperInfo.clearBit();
  }
}

function judge(sprite: CreateBuildings, fits: boolean): void {
  sprite.isRight = fits;
  sprite.colourMatrix = fits ? null : RED_TINT;
}

function dispose(sprite: CreateBuildings): void {
  Tween.removeTweens(sprite);
  sprite.unBindDragEvent();
  sprite.removeFromParent();
  sprite.destroy(true);
}
