import { heightBelowNotch } from '../../core/platform/stageRoom.ts';
import { ImageManager } from '../../anim/images/ImageManager.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Point } from '../../engine/geometry.ts';
import { Image } from '../../engine/kit/Image.ts';
import type { Texture } from '../../engine/resource/Texture.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { spareWhatIsCovered } from '../../ui/panel/spareWhatIsCovered.ts';
import { Direction } from '../../ui/sharedEnums.ts';
import type { TradeMapState } from '../tradeTypes.ts';
import { SEA_HEIGHT, SEA_WIDTH } from './chart.ts';
import type { SeaDrawing } from './SeaDrawing.ts';

const [TILE_WIDTH, TILE_HEIGHT] = [SEA_WIDTH / 2, SEA_HEIGHT / 2];
const LARGEST_SCALE = 1.3;

/**
 * A sea without an end to the left or the right. Two copies of the drawing take turns under the screen, and the four
 * tiles of the painting serve both; scrolling only ever places them anew.
 */
export abstract class SeaView<Drawing extends SeaDrawing = SeaDrawing, Data = unknown> extends BasePanel<Data> {
  /** Its place and scale are the map's. */
  declare m_pMapGroup: Group;
  declare m_pMap0: Drawing;
  declare m_pMap1: Drawing;

  m_pBackground1: Image | null = null;
  m_pBackground2: Image | null = null;
  m_pBackground3: Image | null = null;
  m_pBackground4: Image | null = null;
  SCALE_MAX = LARGEST_SCALE;
  /** At which the world is as high as the view. */
  SCALE_MIN = 1;
  m_pCurrentScale = 1;
  /** Of the last drag; 0 before the map was first placed. */
  m_iMoveDirection: Direction | 0 = 0;
  /** None while the view is loading: it cannot be dragged yet. */
  map_state: TradeMapState | null = null;
  /** A low screen shows more than a tile's width, and so parts of three columns. */
  private thirdColumn: Image[] = [];
  private readonly textures: (Texture | null)[] = [null, null, null, null];

  get maps(): Drawing[] {
    return [this.m_pMap0, this.m_pMap1];
  }

  get scale(): number {
    return this.m_pCurrentScale;
  }

  override onCreate(): void {
    super.onCreate();
    for (const layer of [this.m_pMapGroup, ...this.maps.map((map) => map.Group_Place)]) layer.node.isolate();
    this.maps.forEach((map, n) => {
      map.name = `Map${n}`;
      map.onCreate();
    });
    this.setMapPosition(0, 0);
    spareWhatIsCovered(this, () => this.textures.every(Boolean));
    this.atEnd(() => {
      for (const map of this.maps) map.onDestroy();
      this.m_pMapGroup.removeChildren();
      ImageManager.tradeMapCache.removeAll();
    });
  }

  override resize(): void {
    this.height = heightBelowNotch();
    this.SCALE_MIN = this.height / lumo.AppConfig.CONTENT_HEIGHT;
    this.SCALE_MAX = Math.max(LARGEST_SCALE, this.SCALE_MIN);
    this.m_pCurrentScale = this.m_pMapGroup.scaleX = this.m_pMapGroup.scaleY = this.SCALE_MIN;
    this.setMapPosition(this.m_pMapGroup.x, 0);
  }

  // ── The painting ───────────────────────────────────────────────────────────────────────────────────────────────

  createMapBg(): void {
    const tiles = [0, 0, 1, 1, 0, 1].map((row) =>
      Object.assign(new Image(), { width: TILE_WIDTH, height: TILE_HEIGHT, y: row * TILE_HEIGHT }),
    );
    tiles.forEach((tile, n) => this.m_pMapGroup.addChildAt(tile, n));
    [this.m_pBackground1, this.m_pBackground2, this.m_pBackground3, this.m_pBackground4, ...this.thirdColumn] = tiles;
    for (const n of this.textures.keys()) {
      ImageManager.tradeMapCache.getResAsync(`FTradeMap${n + 1}_png`, (texture) => {
        if (this.m_bIsClose) return;
        tiles[n].source = this.textures[n] = texture;
        this.setMapBackgroundX();
      });
    }
    this.setMapBackgroundX();
  }

  /** Tiles 1 and 3 lie in whichever column on the screen is the left half of a world, 2 and 4 in the other. */
  private setMapBackgroundX(): void {
    const { x } = this.m_pMapGroup;
    for (const map of this.maps) map.global_x = x + map.x * this.scale;
    if (!this.m_pBackground1) return;
    const first = Math.floor(-x / this.scale / TILE_WIDTH);
    const half = Math.abs(first) % 2;
    this.m_pBackground1.x = this.m_pBackground3!.x = (first + half) * TILE_WIDTH;
    this.m_pBackground2!.x = this.m_pBackground4!.x = (first + 1 - half) * TILE_WIDTH;
    this.thirdColumn.forEach((tile, row) => {
      tile.x = (first + 2) * TILE_WIDTH;
      tile.visible = x + tile.x * this.scale < this.width;
      if (tile.visible) tile.source = this.textures[row * 2 + half];
    });
  }

  // ── Place and scale ────────────────────────────────────────────────────────────────────────────────────────────

  getMapPosition(): Point {
    return { x: this.m_pMapGroup.x, y: this.m_pMapGroup.y };
  }

  setMapPosition(x: number, y: number): void {
    const lowest = (1 - this.scale / this.SCALE_MIN) * this.height;
    this.m_pMapGroup.x = x;
    this.m_pMapGroup.y = Math.max(Math.min(y, 0), lowest);
    this.setMapX();
  }

  /** The copy under the screen's left edge is in front, and the other lies on the side that is nearer to come. */
  private setMapX(): void {
    const group = this.m_pMapGroup;
    const { width } = this.m_pMap0;
    const front = this.getShowMap();
    const other = front === this.m_pMap0 ? this.m_pMap1 : this.m_pMap0;
    this.m_iMoveDirection ||= group.x >= 0 ? Direction.DIRECTION_RIGHT : Direction.DIRECTION_LEFT;
    front.x = -(this.worldsPassed + 1) * width;
    const hidden = -group.x / this.scale - front.x;
    const isRightInView = hidden + this.width / this.scale > width;
    other.x = front.x + (hidden > width / 2 || isRightInView ? width : -width);
    if (group.children.at(-1) !== front) group.setChildIndex(front, group.numChildren - 1);
    this.setMapBackgroundX();
  }

  private get worldsPassed(): number {
    return Math.floor(this.m_pMapGroup.x / (this.m_pMap0.width * this.scale));
  }

  getShowMap(): Drawing {
    return this.worldsPassed % 2 ? this.m_pMap1 : this.m_pMap0;
  }

  /** Zooms about a point of the group, which keeps its place on the screen. */
  mapScaleTo(wanted: number, anchor: Point): void {
    const group = this.m_pMapGroup;
    const scale = Math.max(this.SCALE_MIN, Math.min(wanted, this.SCALE_MAX));
    const change = this.scale - scale;
    this.m_pCurrentScale = group.scaleX = group.scaleY = scale;
    this.setMapPosition(group.x + Math.trunc(change * anchor.x), group.y + Math.trunc(change * anchor.y));
  }

  convertToNodeSpace(stageX: number, stageY: number): Point {
    return this.m_pMapGroup.globalToLocal(stageX, stageY);
  }

  /** Brings a point of the world to the middle of the screen, as far as the top and bottom edges allow. */
  centreOn({ x, y }: Point): void {
    this.setMapPosition(this.width / 2 - x * this.scale, this.height / 2 - y * this.scale);
  }

  location2Port(id: number): void {
    const port = this.m_pMap0.getPortView(id);
    if (port) this.centreOn(port.bezierPoint);
  }

  /** The button of a harbour on the copy that shows it nearest to the middle of the screen. */
  portInView(id: number) {
    const away = ({ centerPoint }: { centerPoint: Point }): number => Math.abs(centerPoint.x - this.width / 2);
    const ports = this.maps.flatMap((map) => map.getPortView(id) ?? []);
    return ports.sort((one, other) => away(one) - away(other)).at(0) ?? null;
  }
}
