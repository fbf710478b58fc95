import { IMiniMapType } from '../../core/shared/mapTypes.ts';
import { TileGID } from '../../core/TileGID.ts';
import { Container } from '../../engine/display/Container.ts';
import { Group } from '../../engine/display/Group.ts';
import { TouchEvent } from '../../engine/events.ts';
import type { Point } from '../../engine/geometry.ts';
import { Image } from '../../engine/kit/Image.ts';
import { Shape } from '../../engine/kit/Shape.ts';
import { lumo } from '../../lumo.ts';
import { isAtCanal, plotOf } from './plots.ts';
import { minimapColours as colours, minimapPaints } from './minimapPaints.ts';

/** A colour for each kind of cell; those without one are not drawn. */
type CellColours = Partial<Record<number, number>>;

/** The paint of each colour, which names its ready-made picture too. */
const paints = new Map(
  (Object.keys(colours) as (keyof typeof colours)[]).map((name) => [colours[name] as number, name]),
);
/** Land of the player's own within so many blocks of a pin needs none of its own. */
const PIN_REACH = 3;
/** Its point, in a map that stands on a corner. */
const PIN = { anchorX: 20, anchorY: 50, rotation: -45 };

/** The width of a street along the rows, and of the avenues that cross it, in cells. */
const [STREET, AVENUE] = [0.13, 0.22];
/** All but the player's own land keeps close to the lawn, so that his stands out. */
const GROUND = {
  street: 0xdff3bd,
  canal: 0x8ed0e8,
  own: 0xffb02e,
  frame: 0xffffff,
} as const;

const { None, Buy, Shop, Building, ClanShop, ClanPublic, MyShop, MyPublic, CompeteShop } = IMiniMapType;

/** A map from above, a small square for each block, of which one window is drawn. Row 0 lies at the bottom. */
export class MinimapTexture extends Group {
  readonly clanShopCollor = colours.clanShopCollor;
  readonly otherPublic = colours.otherPublic;
  readonly competeShopColor = colours.red;
  readonly red = colours.red;
  readonly yellow = colours.yellow;
  readonly green = colours.green;
  readonly purple = colours.purple;
  readonly gray = colours.gray;

  m_pSelfColorConfig: CellColours = {
    [None]: this.gray,
    [Buy]: this.yellow,
    [Shop]: this.yellow,
    [Building]: this.purple,
    [ClanShop]: this.clanShopCollor,
    [ClanPublic]: this.otherPublic,
    [MyShop]: this.yellow,
    [MyPublic]: this.purple,
    [CompeteShop]: this.competeShopColor,
  };
  m_pOtherColorConfig: CellColours = {
    [None]: this.gray,
    [Buy]: this.green,
    [Shop]: this.green,
    [Building]: this.otherPublic,
    [ClanShop]: this.clanShopCollor,
    [ClanPublic]: this.otherPublic,
    [CompeteShop]: this.competeShopColor,
  };
  /** The competition has codes of its own. */
  readonly m_bcMapColorConfig: CellColours = {
    1: this.competeShopColor,
    7: this.yellow,
    8: this.purple,
    9: this.green,
    10: this.otherPublic,
  };

  /** For dark ground. */
  isVivid = false;
  /** The first column and row that are drawn. */
  centerX = 0;
  centerY = 0;
  private mapType = 0;
  private serverId = 0;
  private mapWidth = 1;
  private mapHeight = 1;
  private selected = new TileGID(0, 0);
  protected readonly drawing = this.addChild(new Container());
  private readonly shape = this.drawing.addChild(new Shape());
  private readonly marker = this.addChild(new Image('FMap_VisualArea_png'));
  /** Over the player's own land; upright, while its owner turns the whole map. */
  private readonly pins = this.addChild(new Container());
  private readonly touchGroup = this.addChild(new Group());
  private chosen: ((gid: TileGID) => void) | null = null;

  constructor(width: number, height: number, markerVisible = true) {
    super();
    this.setSize(width, height);
    for (const layer of [this.drawing, this.pins]) layer.touchEnabled = layer.touchChildren = false;
    this.marker.touchEnabled = false;
    this.marker.anchorX = this.marker.width / 2;
    this.marker.anchorY = this.marker.height / 2;
    // Its owner turns the whole map by as much the other way.
    this.marker.rotation = -45;
    this.marker.visible = markerVisible;
    this.touchGroup.touchEnabled = true;
  }

  registerEvent(callback: (this: never, gid: TileGID) => void, owner: unknown): void {
    this.chosen = (gid) => callback.call(owner as never, gid);
    this.touchGroup.on(TouchEvent.TAP, this.onTap, this);
  }

  setSize(width: number, height: number): void {
    for (const box of [this, this.touchGroup]) {
      box.width = width;
      box.height = height;
    }
  }

  create(serverId: number, mapType: number, mapWidth: number, mapHeight: number): void {
    Object.assign(this, { serverId, mapType, mapWidth, mapHeight });
    this.drawTexture();
  }

  setSelfColorConfig(config: CellColours): void {
    this.m_pSelfColorConfig = config;
  }

  setOtherColorConfig(config: CellColours): void {
    this.m_pOtherColorConfig = config;
  }

  setSeleImgVisible(visible: boolean): void {
    this.marker.visible = visible;
  }

  // ── Drawing ────────────────────────────────────────────────────────────────────────────────────────────────────

  protected get cellWidth(): number {
    return this.width / this.mapWidth;
  }

  protected get cellHeight(): number {
    return this.height / this.mapHeight;
  }

  drawTexture(): void {
    const { node } = this.drawing;
    node.cacheAsBitmap(false, false);
    this.shape.clear();
    while (this.drawing.numChildren > 1) this.drawing.removeChildAt(1);
    this.pins.removeChildren();
    this.drawGround();
    const pinned: TileGID[] = [];
    const { cols, rows } = this.window;
    for (let col = cols[0]; col < cols[1]; col++) {
      for (let row = rows[0]; row < rows[1]; row++) {
        const colour = this.colourOf(row, col);
        if (colour === undefined) continue;
        this.drawBlockRect(row, col, colour);
        const isOwn = colour === this.yellow || colour === this.purple;
        const isFar = (pin: TileGID) => Math.max(Math.abs(pin.row - row), Math.abs(pin.col - col)) > PIN_REACH;
        if (isOwn && pinned.every(isFar)) pinned.push(new TileGID(row, col));
      }
    }
    for (const { row, col } of pinned) this.pin(row, col);
    node.cacheAsBitmap(true, true);
  }

  /** The first and the last column and row that are drawn, the last ones exclusive. */
  private get window(): { cols: readonly [number, number]; rows: readonly [number, number] } {
    const size = Number(lumo.Config.System.Small_Map_Max_Block?.Value);
    const reach = (from: number, end: number): readonly [number, number] => {
      const first = Math.max(0, Math.trunc(from));
      return [first, Math.min(first + size, end)];
    };
    return { cols: reach(this.centerX, this.mapWidth), rows: reach(this.centerY, this.mapHeight) };
  }

  /** Other people's quarters, streets between the plots, the canal, and bright ground under the player's own land. */
  protected drawGround(): void {
    if (this.isVivid) return;
    const { mapType, serverId, shape, cellWidth, cellHeight, mapWidth, mapHeight } = this;
    const { cols, rows } = this.window;
    const [wide, high] = [cellWidth * AVENUE, cellHeight * STREET];
    const [canals, own]: [Point[], Point[]] = [[], []];
    this.drawQuarters(this.green);
    this.drawQuarters(this.otherPublic);
    const across = (x: number, y: number) => shape.rect(x - wide / 2, y - high / 2, cellWidth + wide, high);
    const along = (x: number, y: number) => shape.rect(x - wide / 2, y - high / 2, wide, cellHeight + high);
    // Where the map goes on beyond the window, so do its streets.
    for (let col = Math.max(0, cols[0] - 1); col < Math.min(cols[1] + 1, mapWidth); col++) {
      for (let row = Math.max(0, rows[0] - 1); row < Math.min(rows[1] + 1, mapHeight); row++) {
        const corner = this.getXY(col, row);
        // Half of a cell's gap lies on either side of what is drawn there.
        const [x, y] = [corner.x - cellWidth / 6, corner.y - cellHeight / 6];
        if (lumo.MiniMapModel.getBlockType(serverId, mapType, row, col) > 0) own.push({ x, y });
        const plot = plotOf(mapType, col, row);
        if (plot === undefined) continue;
        const right = col + 1 < mapWidth ? plotOf(mapType, col + 1, row) : undefined;
        const above = row + 1 < mapHeight ? plotOf(mapType, col, row + 1) : undefined;
        if (right !== undefined && isAtCanal(mapType, plot, right)) canals.push({ x: x + cellWidth, y });
        else if (right !== plot) along(x + cellWidth, y);
        if (above !== plot) across(x, y);
        // A street goes all around the land.
        if (!col || plotOf(mapType, col - 1, row) === undefined) along(x, y);
        if (!row || plotOf(mapType, col, row - 1) === undefined) across(x, y + cellHeight);
      }
    }
    shape.fill(GROUND.street);
    for (const { x, y } of canals) shape.rect(x - wide * 0.75, y, wide * 1.5, cellHeight);
    if (canals.length) shape.fill(GROUND.canal);
    for (const [more, colour] of [
      [3 * STREET, GROUND.frame],
      [0, GROUND.own],
    ]) {
      const [dx, dy] = [more * cellWidth, more * cellHeight];
      for (const { x, y } of own) shape.rect(x - dx, y - dy, cellWidth + 2 * dx, cellHeight + 2 * dy);
      if (own.length) shape.fill(colour);
    }
  }

  /** Neighbouring blocks of one colour lie together on one ground: few large fields, and no speckles. */
  private drawQuarters(colour: number): void {
    const { cellWidth, cellHeight, shape } = this;
    const { cols, rows } = this.window;
    let isAny = false;
    for (let col = cols[0]; col < cols[1]; col++) {
      for (let row = rows[0]; row < rows[1]; row++) {
        if (this.colourOf(row, col) !== colour) continue;
        const { x, y } = this.getXY(col, row);
        shape.rect(x - cellWidth / 6, y - cellHeight / 6, cellWidth, cellHeight);
        isAny = true;
      }
    }
    if (isAny) shape.fill(minimapPaints[paints.get(colour)!]);
  }

  private pin(row: number, col: number): void {
    const pin = this.pins.addChild(new Image('Minimap_pin_png'));
    const { x, y } = this.getXY(col, row);
    Object.assign(pin, { ...PIN, x: x + this.cellWidth / 3, y: y + this.cellHeight / 3 });
  }

  /** The name of a colour's paint. */
  protected paintOf(colour: number): string {
    return paints.get(colour)!;
  }

  protected drawBlockRect(row: number, col: number, colour: number): void {
    const paint = paints.get(colour)!;
    const { x, y } = this.getXY(col, row);
    const [width, height] = [this.cellWidth, this.cellHeight].map((side) => Math.max(1, side / 1.5));
    if (!lumo.AppConfig.IS_BROWSER) {
      this.shape.rect(x, y, width, height).fill(this.isVivid ? colour : minimapPaints[paint]);
      return;
    }
    const cell = new Image(`Minimap_${this.isVivid ? 'vivid_' : ''}${paint}_png`);
    Object.assign(cell, { x, y, width, height });
    this.drawing.addChild(cell);
  }

  private colourOf(row: number, col: number): number | undefined {
    const { AppConfig, MiniMapModel } = lumo;
    const { mapType, serverId } = this;
    if (mapType === AppConfig.MAP_BC) {
      return this.m_bcMapColorConfig[lumo.ActivityBcData.miniMapData[`${row}_${col}`] ?? 0];
    }
    const isOwn = MiniMapModel.getBlockType(serverId, mapType, row, col) > 0;
    const config = isOwn ? this.m_pSelfColorConfig : this.m_pOtherColorConfig;
    return config[MiniMapModel.getMiniData(serverId, mapType, row, col)];
  }

  // ── Places ─────────────────────────────────────────────────────────────────────────────────────────────────────

  /** A cell's corner in the drawing. */
  protected getXY(col: number, row: number): Point {
    return { x: this.cellWidth * col, y: this.cellHeight * (this.mapHeight - row - 1) };
  }

  private clickCoordinate(x: number, y: number): TileGID {
    const row = this.mapHeight - Math.floor(y / this.cellHeight) - 1;
    return new TileGID(Math.max(0, row), Math.max(0, Math.floor(x / this.cellWidth)));
  }

  /** The drawing always fills the view. */
  private setPos(x: number, y: number): void {
    const { THUMBNAIL_SIZE } = lumo.ThumbnailView;
    this.pins.x = this.drawing.x = Math.min(0, Math.max(THUMBNAIL_SIZE - this.width, x));
    this.pins.y = this.drawing.y = Math.min(0, Math.max(THUMBNAIL_SIZE - this.height, y));
  }

  /** Brings a cell as near to the middle as the map's edges let it, and chooses it. */
  setXYCenter(col: number | string, row: number | string): void {
    const gid = new TileGID(Number(row), Number(col));
    const { x, y } = this.getXY(gid.col, gid.row);
    const middle = lumo.ThumbnailView.THUMBNAIL_SIZE / 2;
    this.setPos(middle - x, middle - y);
    this.select(gid);
  }

  private select(gid: TileGID): void {
    this.selected = gid;
    const { x, y } = this.getXY(gid.col, gid.row);
    this.marker.x = this.drawing.x + x + this.cellWidth / 3;
    this.marker.y = this.drawing.y + y + this.cellHeight / 3;
  }

  private onTap({ localX, localY }: TouchEvent): void {
    this.select(this.clickCoordinate(localX - this.drawing.x, localY - this.drawing.y));
    this.chosen?.(this.selected);
  }

  /** Tells whether the drawing lay against the edge already. Otherwise the cell that came under the marker is chosen. */
  moveMap(dx: number, dy: number, callback: (this: never, isAtBorder: boolean) => void, owner: unknown): void {
    const { x, y } = this.drawing;
    this.setPos(x + dx, y + dy);
    const [movedX, movedY] = [this.drawing.x - x, this.drawing.y - y];
    const isAtBorder = !movedX && !movedY;
    callback.call(owner as never, isAtBorder);
    if (isAtBorder) return;
    const { col, row } = this.selected;
    const corner = this.getXY(col, row);
    // Half a cell further in, so that no rounding leads to the cell beside it.
    const under = this.clickCoordinate(corner.x - movedX + this.cellWidth / 2, corner.y - movedY + this.cellHeight / 2);
    const size = Math.min(this.mapWidth, Number(lumo.Config.System.Small_Map_Max_Block?.Value));
    const most = lumo.MapModel.getMapTileMaxGid(this.serverId, this.mapType).col - size;
    const hold = (first: number): number => Math.max(0, Math.min(most, first));
    this.centerX = hold(this.centerX + under.col - col);
    this.centerY = hold(this.centerY + under.row - row);
    this.selected = under;
    this.chosen?.(under);
  }

  // ── Counting ───────────────────────────────────────────────────────────────────────────────────────────────────

  private count(isCounted: (code: IMiniMapType, isOwn: boolean) => boolean): number {
    const { MiniMapModel } = lumo;
    const { mapType, serverId } = this;
    let count = 0;
    for (let row = 0; row < this.mapHeight; row++) {
      for (let col = 0; col < this.mapWidth; col++) {
        const isOwn = MiniMapModel.getBlockType(serverId, mapType, row, col) > 0;
        if (isCounted(MiniMapModel.getMiniData(serverId, mapType, row, col), isOwn)) count++;
      }
    }
    return count;
  }

  getBuildingNum(own = true): number {
    const kinds = [Building, own ? MyPublic : ClanPublic];
    return this.count((code, isOwn) => isOwn === own && kinds.includes(code));
  }

  getLandNum(own = true): number {
    const kinds = [Shop, Buy, own ? MyShop : ClanShop];
    return this.count((code, isOwn) => isOwn === own && kinds.includes(code));
  }

  /** What can still be bought. */
  getBuyNum(): number {
    return this.count((code) => code === None || code === IMiniMapType.UnBuy);
  }

  onDestroy(): void {
    this.drawing.node.cacheAsBitmap(false, false);
    this.shape.clear();
    this.m_pSelfColorConfig = {};
    this.m_pOtherColorConfig = {};
    this.touchGroup.off(TouchEvent.TAP, this.onTap, this);
    this.chosen = null;
    this.removeFromParent();
  }
}
