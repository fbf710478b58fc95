import { TouchEvent } from '../../engine/events.ts';
import { Image } from '../../engine/kit/Image.ts';
import type { Layer } from '../../engine/resource/joinPictures.ts';
import { AT_ONCE, URGENT } from '../../engine/resource/Resources.ts';
import type { Texture } from '../../engine/resource/Texture.ts';
import type { Point } from '../../engine/geometry.ts';
import type { Stage } from '../../engine/display/Stage.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { BuildingType, CCDragEvent, NpcBuildType } from '../../ui/sharedEnums.ts';
import { BuildingSprite } from './BuildingSprite.ts';
import type { ImgEffectBuilding } from './ImgEffectBuilding.ts';

/** For which block and which of the sprite's pictures a load was started. */
export interface LoadContext {
  col: number;
  row: number;
  picture: number;
}

type OnDrag = (event: CCDragEvent, sprite: CreateBuildings, x?: number, y?: number) => unknown;

/** Landmarks whose animation draws the whole building. */
const DRAWN_BY_EFFECT: readonly number[] = [
  [2057, 2059],
  [2068, 2069],
  [2080, 2085],
  [2087, 2097],
  [2099, 2100],
  [2102, 2103],
  [2105, 2107],
  [2110, 2111],
  [2113, 2117],
  [2119, 2126],
  [2128, 2133],
  [2136, 2157],
].flatMap(([first, last]) => Array.from({ length: last - first + 1 }, (_, i) => first + i));

/** Landmarks, of which nearly all move. */
const LANDMARKS = [
  [2053, 2060],
  [2066, 2069],
  [2080, 2200],
];

const HIGH_PICTURES: Record<number, Point | undefined> = { 2086: { x: 0, y: -85 }, 2098: { x: 0, y: -312 } };

/** Draws a building of any kind, on the map or in a panel, out of the pictures that belong to it. */
export class CreateBuildings extends BuildingSprite {
  m_pBuildType = 0;
  m_pSizeId = 0;
  m_pLevel = 0;
  /** Storeys between the lowest and the roof; -1 when the level decides. */
  m_pRealLevel = -1;
  /** The landmark's other look. */
  special_effect = false;
  /** Only touches on what is painted count. */
  IsPixelHitTest = false;
  /** It stands on a block of the map, which may have moved away before the picture arrives. */
  IsBlock = false;
  /** Called once, when the picture stands. */
  loaderCallback: ((sprite: CreateBuildings) => void) | null = null;
  /** For editors: whether it may stand here, and the cell where it stood last. */
  isRight = true;
  lastCol = 0;
  lastRow = 0;
  isGray = false;
  buildEffect: ImgEffectBuilding | null = null;
  buidBitmap: Image | null = null;
  readonly dontNeedBuildingImg = DRAWN_BY_EFFECT;
  m_pOnDrag: OnDrag | null = null;
  m_pOnDragEnd: OnDrag | null = null;
  m_pTarget: unknown = null;
  m_pOffsetX = 0;
  m_pOffsetY = 0;
  private dragStage: Stage | null = null;
  /** Counts the pictures that the sprite has had. */
  private picture = 0;
  /** The key of the last one, or of its lowest storey. */
  pictureKey = '';

  get buildType(): number {
    return this.m_pBuildType;
  }

  get sizeId(): number {
    return this.m_pSizeId;
  }

  get level(): number {
    return this.m_pLevel;
  }

  set level(level: number) {
    this.m_pLevel = level;
  }

  static Public(type: number, sizeId = 1, level = 1, floors = -1, special = false): CreateBuildings {
    const sprite = new CreateBuildings();
    sprite.create(BuildingType.Public, type, sizeId, level, floors, true, special);
    return sprite;
  }

  create(
    kind: BuildingType,
    type: number,
    sizeId: number,
    level: number,
    floors = -1,
    load = true,
    special = false,
  ): void {
    this.m_pCreateBuildType = kind;
    this.m_pBuildType = type;
    this.m_pSizeId = sizeId;
    this.m_pLevel = level;
    this.m_pRealLevel = floors;
    this.special_effect = special;
    this.removeSpirte();
    if (load) this.loader();
    this.takeTouches(false);
    this.setSpriteScale(1);
  }

  private takeTouches(does: boolean): void {
    this.touchEnabled = does;
    this.touchChildren = does;
  }

  // ── Pictures that have to be loaded ────────────────────────────────────────────────────────────────────────────

  loader(): void {
    const type = this.m_pBuildType;
    switch (this.createBuildType) {
      case BuildingType.Shop:
        this.loadShop(`Bottom_${type}_${this.m_pSizeId}`);
        break;
      case BuildingType.Public:
      case BuildingType.Official:
      case BuildingType.Activity:
      case BuildingType.CompanyBuilding:
        this.load(`${type}_png`, this.onBuildLoaderComplete);
        break;
      case BuildingType.Npc:
        this.load(type === NpcBuildType.CompanyBuilding ? `npc_${type}_Bottom` : `npc_${type}_1`, this.drawNpc);
        break;
      case BuildingType.Environment:
        this.load(this.isGray ? `Gray_${type}` : String(type), this.drawEnvironment);
    }
  }

  private loadShop(key: string): void {
    const stack = lumo.StackedPictures.find(this.lookOfShop);
    if (!stack) {
      this.load(key, this.drawShop);
      return;
    }
    const context = this.expect(key);
    if (this.visible && this.isCanAdd(context)) this.raiseShop(stack.base, stack.layers);
  }

  private expect(key: string): LoadContext {
    this.pictureKey = key;
    return { col: this.col, row: this.row, picture: ++this.picture };
  }

  private load(key: string, draw: (texture: Texture, context: LoadContext) => void): void {
    const context = this.expect(key);
    const arrived = (texture: Texture): void => {
      if (this.visible && this.isCanAdd(context)) draw.call(this, texture, context);
    };
    // The player looks for his own first.
    const priority = this.roleID === lumo.RoleData.RoleID ? URGENT : AT_ONCE;
    lumo.ImageManager.shopCache.getResAsync(key, arrived, this, context, false, priority);
  }

  /** Whether a picture that has arrived is still the one that belongs here. */
  isCanAdd({ col, row, picture }: LoadContext): boolean {
    if (picture !== this.picture) return false;
    if (!this.IsBlock) return true;
    return col === this.col && row === this.row && Boolean(lumo.MapBlockManager.getBlock(col, row));
  }

  /** The higher the shop's level, the more storeys. */
  private get floors(): number {
    const size = lumo.ConfigBuildingSize.GetConfigByKey(this.m_pBuildType, this.m_pSizeId);
    return this.m_pRealLevel >= 0 ? this.m_pRealLevel : Math.floor(this.m_pLevel / (size?.LevelPerFloor || Infinity));
  }

  private get lookOfShop(): string {
    return `${this.m_pBuildType}_${this.m_pSizeId}_${this.floors}`;
  }

  private drawShop(bottom: Texture, context: LoadContext): void {
    const look = `${this.m_pBuildType}_${this.m_pSizeId}`;
    const storeys = (): Layer[] => this.storeys(bottom, `Mid_${look}`, this.floors, `Top_${look}`, 0.408);
    lumo.StackedPictures.get(this.lookOfShop, storeys, (layers) => {
      if (this.visible && this.isCanAdd(context)) this.raiseShop(bottom, layers);
    });
  }

  private raiseShop(base: Pick<Texture, 'width' | 'height'>, layers: readonly Layer[]): void {
    this.addStoreys(base, layers);
    this.signTop = this.scaleSprite * (this.anchorY - Math.min(...layers.map(({ y }) => y)));
    this.hangBoards(8);
    this.dispatchLoaderComplete();
  }

  /** Piles storeys onto the lowest one; `shrink` is the pictures' size by that of the drawings the table speaks of. */
  stack(bottom: Texture, middle: string, floors: number, top: string, shrink: number): void {
    this.addStoreys(bottom, this.storeys(bottom, middle, floors, top, shrink));
  }

  private storeys(bottom: Texture, middle: string, floors: number, top: string, shrink: number): Layer[] {
    const size = lumo.ConfigBuildingSize.GetConfigByKey(this.m_pBuildType, this.m_pSizeId);
    const { BottomOffset = 0, MidOffset = 0, TopOffset = 0 } = size ?? {};
    const { shopCache } = lumo.ImageManager;
    const [storey, roof] = [floors > 0 ? shopCache.getRes(middle) : null, shopCache.getRes(top)];
    const layers: Layer[] = [{ texture: bottom, x: 0, y: 0 }];
    let y = -BottomOffset * shrink;
    for (let floor = 0; floor < floors; floor++) {
      if (storey) layers.push({ texture: storey, x: 0, y });
      y -= MidOffset * shrink;
    }
    if (roof) layers.push({ texture: roof, x: 0, y: y - TopOffset * shrink });
    return layers;
  }

  private addStoreys(bottom: Pick<Texture, 'width' | 'height'>, layers: readonly Layer[]): void {
    for (const { texture, x, y } of layers) Object.assign(this.addPicture(texture), { x, y });
    this.takeSize(bottom);
  }

  onBuildLoaderComplete(texture: Texture, _context: LoadContext): void {
    const picture = this.addPicture(texture);
    const { x, y } = this.getBuildingImgPos();
    this.setChildIndex(picture, 0);
    this.buidBitmap = picture;
    picture.visible = this.isNeedBuildingImg();
    picture.x = x;
    picture.y = y;
    this.takeSize(picture, true);
    this.hangBoards(8);
    this.dispatchLoaderComplete();
    this.buildPublicEffect();
  }

  private drawNpc(texture: Texture): void {
    if (!lumo.PluginCreate.hook_type(this, texture)) {
      this.takeSize(this.addPicture(texture), true);
      this.hangBoards(4);
    }
    this.dispatchLoaderComplete();
  }

  private drawEnvironment(texture: Texture): void {
    this.takeSize(this.addPicture(texture), true);
    this.dispatchLoaderComplete();
  }

  private addPicture(source: Texture | string): Image {
    const picture = this.addChild(new Image(source));
    picture.pixelHit = this.IsPixelHitTest;
    return picture;
  }

  /** Its middle is what stands on its place. */
  private takeSize({ width, height }: Pick<Texture, 'width' | 'height'>, hasBox = false): void {
    this.buildWidth = width;
    this.buildHeight = height;
    if (hasBox) {
      this.width = width;
      this.height = height;
    }
    this.anchorX = width / 2;
    this.anchorY = height / 2;
  }

  private hangBoards(share: number): void {
    this.offsetHeight = (this.buildHeight * this.scaleSprite) / share;
  }

  dispatchLoaderComplete(): void {
    const callback = this.loaderCallback;
    this.loaderCallback = null;
    callback?.(this);
  }

  // ── Landmarks ──────────────────────────────────────────────────────────────────────────────────────────────────

  isNeedBuildingImg(): boolean {
    return !this.dontNeedBuildingImg.includes(this.m_pBuildType);
  }

  getBuildingImgPos(): Point {
    return HIGH_PICTURES[this.m_pBuildType] ?? { x: 0, y: 0 };
  }

  isNeedEffBuilding(type: number): boolean {
    return LANDMARKS.some(([first, last]) => type >= first && type <= last);
  }

  buildPublicEffect(): void {
    this.endEffect();
    if (!this.isNeedEffBuilding(this.m_pBuildType)) return;
    this.buildEffect = new lumo.ImgEffectBuilding(this.m_pBuildType, this.special_effect);
    this.addChildAt(this.buildEffect, 1);
  }

  private endEffect(): void {
    this.buildEffect?.destroy();
    this.buildEffect?.removeFromParent();
    this.buildEffect = null;
  }

  // ── Signs and furniture ────────────────────────────────────────────────────────────────────────────────────────

  /** The fence of a block that is bought and empty. */
  SoldSign(isOthers = false): void {
    this.showChunkWithName(isOthers ? 'mapFence_Other' : 'mapFence');
    this.sizeWidth = 1;
    this.sizeHeight = 1;
    this.chunkGid = lumo.TileGID.create(4, 6);
  }

  BlockSign(picture = 'mapBlock', kind = BuildingType.Chunk): void {
    this.showChunkWithName(picture, kind);
    this.sizeWidth = lumo.AppConfig.MAP_BLOCK_SIZE;
    this.sizeHeight = lumo.AppConfig.MAP_BLOCK_SIZE;
  }

  showChunkWithName(name: string, kind = BuildingType.Chunk): void {
    this.removeSpirte();
    this.m_pCreateBuildType = kind;
    this.chunkGid = lumo.TileGID.create(0, 0);
    const sign = this.addPicture(name);
    const fit = (): void => void (sign.parent === this && this.takeSize(sign, true));
    fit();
    if (!sign.texture) sign.once(Image.LOADED, fit);
    this.setSpriteScale(1);
  }

  // ── Dragging, for editors ──────────────────────────────────────────────────────────────────────────────────────

  bindDragEvent(onDrag: OnDrag, target?: unknown): void {
    this.unBindDragEvent();
    this.m_pOnDrag = onDrag;
    this.m_pTarget = target;
    this.takeTouches(true);
    this.on(TouchEvent.BEGIN, this.onDragBegin, this);
    this.on(TouchEvent.END, this.onDragEnd, this);
    this.on(TouchEvent.RELEASE_OUTSIDE, this.onDragOutside, this);
  }

  /** Told when the finger is lifted beside the sprite. */
  bindDragEndEvent(onDragEnd: OnDrag): void {
    this.m_pOnDragEnd = onDragEnd;
  }

  unBindDragEvent(): void {
    this.takeTouches(false);
    this.stopDrag();
    this.m_pOnDrag = null;
    this.m_pOnDragEnd = null;
    this.m_pTarget = null;
    this.off(TouchEvent.BEGIN, this.onDragBegin, this);
    this.off(TouchEvent.END, this.onDragEnd, this);
    this.off(TouchEvent.RELEASE_OUTSIDE, this.onDragOutside, this);
  }

  private onDragBegin({ stageX, stageY }: TouchEvent): void {
    this.m_pOffsetX = stageX - this.x;
    this.m_pOffsetY = stageY - this.y;
    this.m_pOnDrag?.call(this.m_pTarget, CCDragEvent.BEGIN, this);
    this.stopDrag();
    // The sprite only moves in steps, so that the finger is often beside it.
    this.dragStage = this.stage;
    this.dragStage?.on(TouchEvent.MOVE, this.onDragMove, this);
  }

  private onDragMove({ stageX, stageY }: TouchEvent): void {
    this.m_pOnDrag?.call(this.m_pTarget, CCDragEvent.DRAG, this, stageX - this.m_pOffsetX, stageY - this.m_pOffsetY);
  }

  private onDragEnd(): void {
    this.stopDrag();
    this.m_pOnDrag?.call(this.m_pTarget, CCDragEvent.END, this);
  }

  private onDragOutside(): void {
    this.stopDrag();
    this.m_pOnDragEnd?.call(this.m_pTarget, CCDragEvent.END, this);
  }

  private stopDrag(): void {
    this.dragStage?.off(TouchEvent.MOVE, this.onDragMove, this);
    this.dragStage = null;
  }

  // ── End ────────────────────────────────────────────────────────────────────────────────────────────────────────

  removeSpirte(): void {
    // Whatever is still being loaded belongs to the old picture.
    this.picture++;
    this.signTop = 0;
    this.endEffect();
    this.removeChildren();
    this.buidBitmap = null;
    this.width = NaN;
    this.height = NaN;
  }

  cancel(): void {
    this.removeSpirte();
  }

  override destroy(final?: boolean): void {
    Tween.removeTweens(this);
    this.rotation = 0;
    this.removeSpirte();
    this.loaderCallback = null;
    this.m_pCreateBuildType = BuildingType.None;
    this.m_pSizeId = 0;
    this.buildingId = 0;
    super.destroy(final);
  }
}
