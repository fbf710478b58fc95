import { EngineEvent, EventDispatcher } from '../events.ts';
import { Matrix, Rect, type Point } from '../geometry.ts';
import { painter, type PaintNode } from '../painter.ts';
import { report } from '../report.ts';
import type { Container } from './Container.ts';
import { layoutQueue } from './layoutQueue.ts';
import type { Stage } from './Stage.ts';

/** Result of a touch test: something was hit, but nothing there wants touches. The parent may still take it. */
export const HIT_ONLY = Symbol('hit');
export type TouchTarget = DisplayObject | typeof HIT_ONLY | null;

/** Counts all that may have changed a size anywhere: one that was read at the same count still holds. */
let changes = 0;

/** For what sizes depend on and does not stand in here. */
export function sizesMayDiffer(): void {
  changes++;
}

/**
 * Anything that can be shown. Width and height are a layout box that excludes scale; anchors are in pixels of the
 * object's own units, and x and y place the anchor. All of it can be written at any time, also after the object was
 * put away.
 *
 * Sizes are answered on the spot: a box is what code wrote, else what the parent's layout gives, else what the content
 * needs. Width is settled without knowing the height, so wrapped texts need no second pass.
 */
export class DisplayObject extends EventDispatcher {
  static readonly ADDED_TO_STAGE = 'addedToStage';
  static readonly REMOVED_FROM_STAGE = 'removedFromStage';
  static readonly RESIZE = 'resize';

  private _name = '';
  private _touchEnabled: boolean | null = null;
  private listensToTouch = false;
  /** Whether the parent's layout counts this object. */
  private _inLayout = true;
  private _grow = 0;

  readonly node: PaintNode;
  private _parent: Container | null = null;
  private _stage: Stage | null = null;

  private _x = 0;
  private _y = 0;
  private _scaleX = 1;
  private _scaleY = 1;
  private _restScale: number | null = null;
  private _raisedBy = 0;
  private _rotation = 0;
  private _anchorX = 0;
  private _anchorY = 0;
  private _alpha = 1;
  private _visible = true;
  private _veiled = false;
  private _mask: DisplayObject | Rect | null = null;
  private _colourMatrix: readonly number[] | null = null;

  private writtenWidth = NaN;
  private writtenHeight = NaN;
  private givenWidth = NaN;
  private givenHeight = NaN;
  private measuredWidth = NaN;
  private measuredHeight = NaN;
  private measuredFor = NaN;
  private _minWidth = 0;
  private _maxWidth = Infinity;
  private _minHeight = 0;
  private _maxHeight = Infinity;

  private constraints: Constraints | null = null;
  /** The box last shown, and whether it may have changed since. */
  private shownWidth = NaN;
  private shownHeight = NaN;
  private boxDirty = true;
  /** The size that was read last, and when. */
  private readWidth = 0;
  private widthReadAt = -1;
  private readHeight = 0;
  private heightReadAt = -1;

  constructor() {
    super();
    this.node = this.createNode();
  }

  protected createNode(): PaintNode {
    return painter().container();
  }

  get name(): string {
    return this._name;
  }

  set name(name: string) {
    this._name = name;
  }

  // ── Place ──────────────────────────────────────────────────────────────────────────────────────────────────────

  get x(): number {
    this.settlePlace();
    return this._x;
  }

  set x(value: number) {
    if (this._x === value) return;
    this._x = value;
    this.placed();
    this.movedByHand();
  }

  get y(): number {
    this.settlePlace();
    return this._y;
  }

  set y(value: number) {
    if (this._y === value) return;
    this._y = value;
    this.placed();
    this.movedByHand();
  }

  get scaleX(): number {
    return this._scaleX;
  }

  set scaleX(value: number) {
    if (this._scaleX === value) return;
    this._scaleX = value;
    this.placed();
    if (this._restScale === null) this.movedByHand();
  }

  get scaleY(): number {
    return this._scaleY;
  }

  set scaleY(value: number) {
    if (this._scaleY === value) return;
    this._scaleY = value;
    this.placed();
    if (this._restScale === null) this.movedByHand();
  }

  /**
   * While a finger plays with an object's size, it grows and shrinks about its middle, and layouts go on counting it at
   * the scale given here. Null when its scale is meant.
   */
  get restScale(): number | null {
    return this._restScale;
  }

  set restScale(scale: number | null) {
    if (this._restScale === scale) return;
    this._restScale = scale;
    this.placed();
  }

  /** It is shown, and takes touches, so far above its place. */
  get raisedBy(): number {
    return this._raisedBy;
  }

  set raisedBy(value: number) {
    if (this._raisedBy === value) return;
    this._raisedBy = value;
    this.placed();
  }

  /** The scale that layouts count with. */
  get layoutScaleX(): number {
    return this._restScale ?? this._scaleX;
  }

  get layoutScaleY(): number {
    return this._restScale ?? this._scaleY;
  }

  /** Degrees clockwise, within one turn, −180 to 180: a tween that follows another starts from there. */
  get rotation(): number {
    return this._rotation;
  }

  set rotation(degrees: number) {
    const value = Math.abs(degrees) <= 180 ? degrees : degrees - 360 * Math.round(degrees / 360);
    if (this._rotation === value) return;
    this._rotation = value;
    this.placed();
  }

  get anchorX(): number {
    return this._anchorX;
  }

  set anchorX(value: number) {
    if (this._anchorX === value) return;
    this._anchorX = value;
    this.placed();
    this.movedByHand();
  }

  get anchorY(): number {
    return this._anchorY;
  }

  set anchorY(value: number) {
    if (this._anchorY === value) return;
    this._anchorY = value;
    this.placed();
    this.movedByHand();
  }

  get alpha(): number {
    return this._alpha;
  }

  set alpha(value: number) {
    if (this._alpha === value) return;
    this._alpha = value;
    this.node.setAlpha(Math.min(1, Math.max(0, value)));
  }

  get visible(): boolean {
    return this._visible;
  }

  set visible(value: boolean) {
    if (this._visible === value) return;
    this._visible = value;
    sizesMayDiffer();
    this.node.setVisible(value && !this._veiled);
    if (this._parent?.snug) this._parent.childResized();
  }

  /** Not painted, and deaf to the touches that it would take, without letting them through; in all else it counts as visible. */
  get veiled(): boolean {
    return this._veiled;
  }

  set veiled(value: boolean) {
    if (this._veiled === value) return;
    this._veiled = value;
    this.node.setVisible(this._visible && !value);
  }

  private placed(): void {
    sizesMayDiffer();
    this.moveNode();
  }

  private moveNode(): void {
    const [x, y] = this.shownPlace(this._x, this._y);
    this.node.place(x, y, this._scaleX, this._scaleY, this._rotation, this._anchorX, this._anchorY);
  }

  /** Where the anchor is shown: while the size is played with, moved as far as keeps the middle in its place. */
  private shownPlace(x: number, y: number): [x: number, y: number] {
    const rest = this._restScale;
    if (rest === null) return [x, y - this._raisedBy];
    return [
      x + (rest - this._scaleX) * (this.width / 2 - this._anchorX),
      y - this._raisedBy + (rest - this._scaleY) * (this.height / 2 - this._anchorY),
    ];
  }

  /** A place or scale written by code can change how much room the parent's content takes. */
  private movedByHand(): void {
    this._parent?.childMoved(this);
  }

  /** A place that the parent's layout still owes is worked out before it is read. */
  private settlePlace(): void {
    if (this._parent?.placesChild(this)) this._parent.validateBox();
  }

  // ── Size ───────────────────────────────────────────────────────────────────────────────────────────────────────

  get width(): number {
    if (!Number.isNaN(this.writtenWidth)) return this.writtenWidth;
    if (this.widthReadAt !== changes) {
      const now = changes;
      this.readWidth = this.workOutWidth();
      this.widthReadAt = now;
    }
    return this.readWidth;
  }

  private workOutWidth(): number {
    const stretched = this._parent?.stretchedWidth(this) ?? NaN;
    if (!Number.isNaN(stretched)) return Math.max(0, stretched);
    return Number.isNaN(this.givenWidth) ? this.naturalWidth : this.givenWidth;
  }

  set width(value: number) {
    if (Object.is(this.writtenWidth, value)) return;
    this.writtenWidth = value;
    this.invalidateSize();
  }

  get height(): number {
    if (!Number.isNaN(this.writtenHeight)) return this.writtenHeight;
    if (this.heightReadAt !== changes) {
      const now = changes;
      this.readHeight = this.workOutHeight();
      this.heightReadAt = now;
    }
    return this.readHeight;
  }

  private workOutHeight(): number {
    const stretched = this._parent?.stretchedHeight(this) ?? NaN;
    if (!Number.isNaN(stretched)) return Math.max(0, stretched);
    return Number.isNaN(this.givenHeight) ? this.naturalHeight : this.givenHeight;
  }

  set height(value: number) {
    if (Object.is(this.writtenHeight, value)) return;
    this.writtenHeight = value;
    this.invalidateSize();
  }

  /** The width without what the parent's layout makes of it: as written, else as the content needs. */
  get preferredWidth(): number {
    return Number.isNaN(this.writtenWidth) ? this.naturalWidth : this.writtenWidth;
  }

  get preferredHeight(): number {
    return Number.isNaN(this.writtenHeight) ? this.naturalHeight : this.writtenHeight;
  }

  get hasWrittenWidth(): boolean {
    return !Number.isNaN(this.writtenWidth);
  }

  get hasWrittenHeight(): boolean {
    return !Number.isNaN(this.writtenHeight);
  }

  private get naturalWidth(): number {
    if (Number.isNaN(this.measuredWidth) || this.measuresLive()) {
      this.measuredWidth = Math.min(this._maxWidth, Math.max(this._minWidth, this.measureWidth()));
    }
    return this.measuredWidth;
  }

  private get naturalHeight(): number {
    const width = this.width;
    if (Number.isNaN(this.measuredHeight) || this.measuredFor !== width || this.measuresLive()) {
      this.measuredFor = width;
      this.measuredHeight = Math.min(this._maxHeight, Math.max(this._minHeight, this.measureHeight(width)));
    }
    return this.measuredHeight;
  }

  /** Whether the content changes without telling, so that every read measures again. */
  protected measuresLive(): boolean {
    return false;
  }

  /** How wide the content wants to be. Must not ask for its own width or height. */
  protected measureWidth(): number {
    return 0;
  }

  /** How high the content is at that width. */
  protected measureHeight(_width: number): number {
    return 0;
  }

  get minWidth(): number {
    return this._minWidth;
  }

  set minWidth(value: number) {
    this._minWidth = value;
    this.invalidateSize();
  }

  get maxWidth(): number {
    return this._maxWidth;
  }

  set maxWidth(value: number) {
    this._maxWidth = value;
    this.invalidateSize();
  }

  get minHeight(): number {
    return this._minHeight;
  }

  set minHeight(value: number) {
    this._minHeight = value;
    this.invalidateSize();
  }

  get maxHeight(): number {
    return this._maxHeight;
  }

  set maxHeight(value: number) {
    this._maxHeight = value;
    this.invalidateSize();
  }

  // ── Constraints: distances to the parent's edges or centre; null lets code place the axis ──────────────────────

  get left(): number | null {
    return this.constraints?.left ?? null;
  }

  set left(value: number | null) {
    this.constrain('left', value);
  }

  get right(): number | null {
    return this.constraints?.right ?? null;
  }

  set right(value: number | null) {
    this.constrain('right', value);
  }

  get top(): number | null {
    return this.constraints?.top ?? null;
  }

  set top(value: number | null) {
    this.constrain('top', value);
  }

  get bottom(): number | null {
    return this.constraints?.bottom ?? null;
  }

  set bottom(value: number | null) {
    this.constrain('bottom', value);
  }

  get horizontalCenter(): number | null {
    return this.constraints?.horizontalCenter ?? null;
  }

  set horizontalCenter(value: number | null) {
    this.constrain('horizontalCenter', value);
  }

  get verticalCenter(): number | null {
    return this.constraints?.verticalCenter ?? null;
  }

  set verticalCenter(value: number | null) {
    this.constrain('verticalCenter', value);
  }

  get inLayout(): boolean {
    return this._inLayout;
  }

  set inLayout(value: boolean) {
    if (this._inLayout === value) return;
    this._inLayout = value;
    sizesMayDiffer();
    this._parent?.childResized();
  }

  /** Takes the room that is left in a row or column. Several share it by their numbers; `true` counts as 1. */
  get grow(): number | boolean {
    return this._grow;
  }

  set grow(share: number | boolean) {
    if (this._grow === Number(share)) return;
    this._grow = Number(share);
    this.invalidateSize();
  }

  /** Whether the object looks right at any width, as texts and groups do and pictures do not. */
  get elastic(): boolean {
    return false;
  }

  /** Whether a snug group may make the object narrower than it wants to be. */
  get givesWay(): boolean {
    return this.elastic;
  }

  private constrain(key: keyof Constraints, value: number | null): void {
    const next = value === null || Number.isNaN(value) ? null : value;
    if ((this.constraints?.[key] ?? null) === next) return;
    this.constraints ??= {
      left: null,
      right: null,
      top: null,
      bottom: null,
      horizontalCenter: null,
      verticalCenter: null,
    };
    this.constraints[key] = next;
    this.invalidateSize();
  }

  // ── Layout passes ──────────────────────────────────────────────────────────────────────────────────────────────

  /** The content or the written box changed: sizes are measured anew and the parents are told. */
  invalidateSize(): void {
    this.measuredWidth = NaN;
    this.measuredHeight = NaN;
    this.invalidateBox();
    this._parent?.childResized();
  }

  /** Something about the inside must be placed or painted again before the next frame is shown. */
  invalidateBox(): void {
    this.boxDirty = true;
    sizesMayDiffer();
    if (this._stage) layoutQueue.addBox(this);
  }

  /** The third pass for this object, at once: takes over its size and places what is inside. */
  validateBox(): void {
    const width = this.width;
    const height = this.height;
    const resized = width !== this.shownWidth || height !== this.shownHeight;
    if (!resized && !this.boxDirty) return;
    this.boxDirty = false;
    this.shownWidth = width;
    this.shownHeight = height;
    this.applyBox(width, height);
    if (resized) this.emit(DisplayObject.RESIZE);
  }

  /** Forgets the measured size, so that the next read measures afresh. */
  validateSize(): void {
    sizesMayDiffer();
    this.measuredWidth = NaN;
    this.measuredHeight = NaN;
  }

  /** All passes at once, for this object and what it holds. */
  validateNow(): void {
    this.boxDirty = true;
    this.validateBox();
  }

  /** Paints or arranges the inside for a box of that size. */
  protected applyBox(_width: number, _height: number): void {}

  get isBoxDirty(): boolean {
    return this.boxDirty;
  }

  /** Whether the box has another size than the one last arranged. */
  protected get outgrown(): boolean {
    return this.width !== this.shownWidth || this.height !== this.shownHeight;
  }

  /** For the parent's layout: the size it gives to this child, NaN to take it back. */
  giveSize(width: number, height: number): void {
    if (Object.is(width, this.givenWidth) && Object.is(height, this.givenHeight)) return;
    sizesMayDiffer();
    this.givenWidth = width;
    this.givenHeight = height;
    this.boxDirty = true;
  }

  /** For the parent's layout: puts the top left corner of the scaled box there. NaN leaves an axis alone. */
  placeBox(x: number, y: number): void {
    const nextX = Number.isNaN(x) ? this._x : x + this._anchorX * this.layoutScaleX;
    const nextY = Number.isNaN(y) ? this._y : y + this._anchorY * this.layoutScaleY;
    if (nextX === this._x && nextY === this._y) return;
    this._x = nextX;
    this._y = nextY;
    // Nothing that has a box grows when its layout moves what it holds.
    if (this._parent?.hasBox) this.moveNode();
    else this.placed();
  }

  /** Left edge of the scaled box as code placed it, without asking for a layout. */
  get writtenLeft(): number {
    return this._x - this._anchorX * this.layoutScaleX;
  }

  get writtenTop(): number {
    return this._y - this._anchorY * this.layoutScaleY;
  }

  // ── Looks ──────────────────────────────────────────────────────────────────────────────────────────────────────

  /** A rectangle in own coordinates, or another object whose opaque pixels show this one. */
  get mask(): DisplayObject | Rect | null {
    return this._mask;
  }

  set mask(value: DisplayObject | Rect | null) {
    this._mask = value;
    this.node.clip(value instanceof Rect ? value : null);
    this.node.mask(value instanceof DisplayObject ? value.node : null);
  }

  get colourMatrix(): readonly number[] | null {
    return this._colourMatrix;
  }

  set colourMatrix(value: readonly number[] | null) {
    if (value === this._colourMatrix) return;
    this._colourMatrix = value;
    this.node.colourMatrix(value);
  }

  // ── Tree ───────────────────────────────────────────────────────────────────────────────────────────────────────

  get parent(): Container | null {
    return this._parent;
  }

  get stage(): Stage | null {
    return this._stage;
  }

  removeFromParent(): void {
    this._parent?.removeChild(this);
  }

  /** Only for the parent. */
  attach(parent: Container | null): void {
    this._parent = parent;
    sizesMayDiffer();
    this.givenWidth = NaN;
    this.givenHeight = NaN;
    this.boxDirty = true;
  }

  /** Tells this object, and what it holds, that it is now on the stage; inner ones first. */
  enterStage(stage: Stage): void {
    if (this._stage === stage) return;
    this._stage = stage;
    this.enterChildren(stage);
    // An inner object's hook may have taken this one off again.
    if (this._stage !== stage) return;
    this.onEnterStage();
    this.emit(DisplayObject.ADDED_TO_STAGE);
    if (this.boxDirty) layoutQueue.addBox(this);
  }

  protected enterChildren(_stage: Stage): void {}

  /** Tells once that the object has left, whatever clean-ups take away meanwhile. */
  leaveStage(): void {
    if (!this._stage) return;
    const leaving: DisplayObject[] = [];
    this.collect(leaving);
    for (const object of leaving) {
      if (!object._stage) continue;
      object._stage = null;
      object.boxDirty = true;
      try {
        object.onLeaveStage();
      } catch (error) {
        report(`${object.constructor.name} failed to clean up`, error);
      }
      object.emit(DisplayObject.REMOVED_FROM_STAGE);
    }
  }

  /** This object and everything below it, outer ones first. */
  collect(into: DisplayObject[]): void {
    into.push(this);
  }

  protected onEnterStage(): void {}

  protected onLeaveStage(): void {}

  /**
   * Whether the object gets touches itself; what lies below one without touch gets them instead. Unless code decides,
   * plain pictures and texts take touches as soon as somebody listens for them.
   */
  get touchEnabled(): boolean {
    return this._touchEnabled ?? (this.listensToTouch || this.takesTouch());
  }

  set touchEnabled(value: boolean) {
    this._touchEnabled = value;
  }

  /** What holds while neither code nor a listener has decided. */
  protected takesTouch(): boolean {
    return false;
  }

  protected override listened(type: string): void {
    if (type.startsWith('touch')) this.listensToTouch = true;
  }

  // ── Points and touches ─────────────────────────────────────────────────────────────────────────────────────────

  get matrix(): Matrix {
    const [x, y] = this.shownPlace(this.x, this.y);
    return this.matrixAt(x, y, this._scaleX, this._scaleY);
  }

  /** A finger that plays with an object's size feels it at rest: its edge does not shrink away from under the finger. */
  private get matrixForTouch(): Matrix {
    const rest = this._restScale;
    return rest === null ? this.matrix : this.matrixAt(this.x, this.y - this._raisedBy, rest, rest);
  }

  private matrixAt(x: number, y: number, sx: number, sy: number): Matrix {
    const { _rotation: r, _anchorX: ax, _anchorY: ay } = this;
    if (r === 0) return new Matrix(sx, 0, 0, sy, x - ax * sx, y - ay * sy);
    const angle = (r * Math.PI) / 180;
    const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
    const [a, b, c, d] = [cos * sx, sin * sx, -sin * sy, cos * sy];
    return new Matrix(a, b, c, d, x - (a * ax + c * ay), y - (b * ax + d * ay));
  }

  /** From own coordinates to the stage's (to the topmost parent's, when off stage). */
  get globalMatrix(): Matrix {
    const own = this.matrix;
    return this._parent ? this._parent.globalMatrix.times(own) : own;
  }

  localToGlobal(x = 0, y = 0): Point {
    return this.globalMatrix.apply(x, y);
  }

  globalToLocal(x = 0, y = 0): Point {
    return this.globalMatrix.applyInverse(x, y);
  }

  /** The upright rectangle on the stage around this object's box. */
  get globalBounds(): Rect {
    return this.globalMatrix.bounds(0, 0, this.width, this.height);
  }

  /** Whether a point of the stage lies on this object. */
  hitTestPoint(stageX: number, stageY: number): boolean {
    const { x, y } = this.globalToLocal(stageX, stageY);
    return this.containsPoint(x, y);
  }

  /** Like `hitTestPoint`, but of pictures only the opaque pixels count. */
  hitTestPixel(stageX: number, stageY: number): boolean {
    return this.hitTestPoint(stageX, stageY);
  }

  /** Whether a point, in own coordinates, belongs to the object itself. */
  protected containsPoint(x: number, y: number): boolean {
    return x >= 0 && y >= 0 && x < this.width && y < this.height;
  }

  /** Who gets a touch at a point given in the parent's coordinates. */
  touchAt(parentX: number, parentY: number): TouchTarget {
    if (!this._visible) return null;
    const { x, y } = this.matrixForTouch.applyInverse(parentX, parentY);
    if (this._mask instanceof Rect && !this._mask.contains(x, y)) return null;
    if (this._mask instanceof DisplayObject) {
      const at = this.localToGlobal(x, y);
      if (!this._mask.hitTestPoint(at.x, at.y)) return null;
    }
    const target = this.touchInside(x, y);
    return target && target !== HIT_ONLY && this._veiled ? this._stage : target;
  }

  protected touchInside(x: number, y: number): TouchTarget {
    if (!this.containsPoint(x, y)) return null;
    return this.touchEnabled ? this : HIT_ONLY;
  }

  /** An event that bubbles goes down from the stage to the target's capture listeners, then back up. */
  override dispatch(event: EngineEvent): boolean {
    if (!event.bubbles) return super.dispatch(event);
    event.target = this;
    const path: DisplayObject[] = [];
    for (let at: DisplayObject | null = this; at; at = at._parent) path.push(at);
    for (let i = path.length - 1; i >= 0 && !event.stopped; i--) path[i].deliver(event, true);
    for (let i = 0; i < path.length && !event.stopped; i++) path[i].deliver(event, false);
    return !event.prevented;
  }
}

interface Constraints {
  left: number | null;
  right: number | null;
  top: number | null;
  bottom: number | null;
  horizontalCenter: number | null;
  verticalCenter: number | null;
}
