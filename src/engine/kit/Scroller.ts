import { clock } from '../time/Clock.ts';
import { Ease, Tween } from '../time/Tween.ts';
import type { Container } from '../display/Container.ts';
import { type DisplayObject, sizesMayDiffer } from '../display/DisplayObject.ts';
import type { Stage } from '../display/Stage.ts';
import { TouchEvent } from '../events.ts';
import { Rect } from '../geometry.ts';
import { Component } from './Component.ts';
import { List } from './List.ts';
import { TextInput } from './TextInput.ts';

/** Per axis: by the content's size, always, or never. */
export type ScrollPolicy = 'auto' | 'on' | 'off';

/** A finger has to go this far before it scrolls. */
const THRESHOLD = 8;
/** Share of speed that is left after a millisecond of rolling on. */
const FRICTION = 0.9975;
const SLOWEST = 0.02;
/** A list that is filled anew is empty for no longer than so many milliseconds. */
const REFILL = 2000;
/** A wheel that has been still for this many milliseconds has stopped. */
const WHEEL_PAUSE = 150;

/** Which scroller a finger moves: the innermost that can go its way. */
const claims = new Map<number, Scroller>();

interface Finger {
  id: number;
  x: number;
  y: number;
  at: number;
  /** Whether the finger moves this scroller, rather than another one or nothing. */
  own: boolean;
  /** Whether it came down on content that was still moving. */
  caught: boolean;
  stage: Stage;
}

/** Shows a part of something larger, and lets a finger move it. */
export class Scroller extends Component {
  /** The position changed, by finger, by rolling on, or by code. */
  static readonly CHANGE = 'scrollChange';
  /** The content came to rest after a finger or the wheel had moved it. */
  static readonly CHANGE_END = 'scrollChangeEnd';
  /** The mouse's wheel moves the content of one. An event of the stage. */
  static readonly WHEEL = 'wheel';

  private _horizontalPolicy: ScrollPolicy = 'auto';
  private _verticalPolicy: ScrollPolicy = 'auto';
  /** Whether the content gives way a little at its ends. */
  bounces = true;

  private _viewport: DisplayObject | null = null;
  private _scrollX = 0;
  private _scrollY = 0;
  /** Where the content lay before it became too short for that, and when. */
  private cut: { x: number; y: number; at: number } | null = null;
  private finger: Finger | null = null;
  private speedX = 0;
  private speedY = 0;
  /** From the player's first move until the end of the change has been told. */
  private moving = false;

  constructor() {
    super();
    this.on(TouchEvent.BEGIN, this.onBegin, this, true);
  }

  get horizontalPolicy(): ScrollPolicy {
    return this._horizontalPolicy;
  }

  set horizontalPolicy(policy: ScrollPolicy) {
    this._horizontalPolicy = policy;
    sizesMayDiffer();
  }

  get verticalPolicy(): ScrollPolicy {
    return this._verticalPolicy;
  }

  set verticalPolicy(policy: ScrollPolicy) {
    this._verticalPolicy = policy;
    sizesMayDiffer();
  }

  /** What is scrolled. */
  get viewport(): DisplayObject | null {
    return this._viewport;
  }

  set viewport(viewport: DisplayObject | null) {
    if (viewport === this._viewport) return;
    if (this._viewport) {
      if (this._viewport instanceof List) this._viewport.setView(null);
      this.removeChild(this._viewport);
    }
    this._viewport = viewport;
    // Told at once, so that a long list never makes all its rows.
    if (viewport instanceof List) viewport.setView(new Rect());
    if (viewport) this.addChildAt(viewport, 0);
    this.invalidateSize();
  }

  addSkinChild(child: DisplayObject): void {
    this.viewport = child;
  }

  get scrollX(): number {
    return this._scrollX;
  }

  set scrollX(value: number) {
    this.stopRolling();
    this.scrollTo(value, this._scrollY);
  }

  get scrollY(): number {
    return this._scrollY;
  }

  set scrollY(value: number) {
    this.stopRolling();
    this.scrollTo(this._scrollX, value);
  }

  get contentWidth(): number {
    return this._viewport ? this._viewport.width * Math.abs(this._viewport.scaleX) : 0;
  }

  get contentHeight(): number {
    return this._viewport ? this._viewport.height * Math.abs(this._viewport.scaleY) : 0;
  }

  get maxScrollX(): number {
    return Math.max(0, this.contentWidth - this.width);
  }

  get maxScrollY(): number {
    return Math.max(0, this.contentHeight - this.height);
  }

  /** Ends rolling on and bouncing, where the content is now. */
  stopRolling(): void {
    this.cut = null;
    clock.removeFrame(this.roll, this);
    Tween.removeTweens(this);
    this.speedX = 0;
    this.speedY = 0;
    this.moving = false;
  }

  private scrollTo(x: number, y: number): void {
    if (x === this._scrollX && y === this._scrollY) return;
    this._scrollX = x;
    this._scrollY = y;
    this.showPosition();
    this.emit(Scroller.CHANGE);
  }

  private showPosition(): void {
    const viewport = this._viewport;
    if (!viewport) return;
    viewport.placeBox(-this._scrollX, -this._scrollY);
    if (viewport instanceof List) viewport.setView(this.view);
  }

  /** The visible part in the content's coordinates. */
  private get view(): Rect {
    const [sx, sy] = [this._viewport?.scaleX || 1, this._viewport?.scaleY || 1];
    return new Rect(this._scrollX / sx, this._scrollY / sy, this.width / sx, this.height / sy);
  }

  // ── Layout: content keeps its size, but an axis that never scrolls is fitted to the window ─────────────────────

  override placesChild(): boolean {
    return false;
  }

  override stretchedWidth(child: DisplayObject): number {
    return child === this._viewport && this.horizontalPolicy === 'off' && !child.hasWrittenWidth
      ? this.width / (Math.abs(child.scaleX) || 1)
      : NaN;
  }

  /** Content that may `grow` fills the window at least. */
  override stretchedHeight(child: DisplayObject): number {
    if (child !== this._viewport || child.hasWrittenHeight) return NaN;
    const room = this.height / (Math.abs(child.scaleY) || 1);
    return this.verticalPolicy === 'off' || (child.grow && child.preferredHeight < room) ? room : NaN;
  }

  protected override applyBox(width: number, height: number): void {
    this.mask = new Rect(0, 0, width, height);
    if (this._viewport instanceof List) this._viewport.setView(this.view);
    for (const child of this.children) child.validateBox();
    if (this.finger?.own || Tween.has(this) || !this.fitToContent()) this.showPosition();
  }

  /** Content that comes back at once lies where it lay. False if nothing had to move. */
  private fitToContent(): boolean {
    const now = clock.now();
    const cut = this.cut && now - this.cut.at < REFILL ? this.cut : { x: this._scrollX, y: this._scrollY, at: now };
    const [x, y] = [clamp(cut.x, this.maxScrollX), clamp(cut.y, this.maxScrollY)];
    this.cut = x === cut.x && y === cut.y ? null : cut;
    if (x === this._scrollX && y === this._scrollY) return false;
    this.scrollTo(x, y);
    return true;
  }

  // ── Fingers ────────────────────────────────────────────────────────────────────────────────────────────────────

  private canScroll(axis: 'x' | 'y'): boolean {
    const policy = axis === 'x' ? this.horizontalPolicy : this.verticalPolicy;
    if (policy !== 'auto') return policy === 'on';
    return (axis === 'x' ? this.maxScrollX : this.maxScrollY) > 0;
  }

  private onBegin(event: TouchEvent): void {
    const { stage } = this;
    if (!stage || this.finger) return;
    const caught = this.moving;
    this.stopRolling();
    this.finger = { id: event.touchId, x: event.stageX, y: event.stageY, at: event.at, own: false, caught, stage };
    // Inner scrollers hear of a move first, and take the finger when it goes their way.
    let depth = 0;
    for (let at: Container | null = this.parent; at; at = at.parent) depth++;
    stage.on(TouchEvent.MOVE, this.onMove, this, true, depth);
    stage.on(TouchEvent.END, this.onEnd, this, true, depth);
    stage.on(TouchEvent.RELEASE_OUTSIDE, this.onEnd, this, true, depth);
  }

  private onMove(event: TouchEvent): void {
    const finger = this.finger;
    if (!finger || event.touchId !== finger.id) return;
    const matrix = this.globalMatrix;
    const [dx, dy] = [(event.stageX - finger.x) / (matrix.a || 1), (event.stageY - finger.y) / (matrix.d || 1)];
    if (!finger.own) {
      if (claims.has(finger.id)) {
        this.letGo();
        if (finger.caught) this.settle();
        return;
      }
      const sideways = Math.abs(dx) > Math.abs(dy);
      if (Math.max(Math.abs(dx), Math.abs(dy)) < THRESHOLD || !this.canScroll(sideways ? 'x' : 'y')) return;
      finger.own = true;
      claims.set(finger.id, this);
      event.claim();
    }
    const passed = Math.max(1, event.at - finger.at);
    const [stepX, stepY] = [this.canScroll('x') ? -dx : 0, this.canScroll('y') ? -dy : 0];
    // Fresh moves count more, but one jerk alone does not throw the content away.
    this.speedX = this.speedX * 0.4 + (stepX / passed) * 0.6;
    this.speedY = this.speedY * 0.4 + (stepY / passed) * 0.6;
    finger.x = event.stageX;
    finger.y = event.stageY;
    finger.at = event.at;
    this.scrollTo(this.give(this._scrollX, stepX, this.maxScrollX), this.give(this._scrollY, stepY, this.maxScrollY));
  }

  /** Past its ends the content follows the finger at half the pace, or not at all. */
  private give(from: number, step: number, max: number): number {
    const next = from + step;
    if (next >= 0 && next <= max) return next;
    return this.bounces ? from + step / 2 : clamp(next, max);
  }

  private onEnd(event: TouchEvent): void {
    const finger = this.finger;
    if (!finger || event.touchId !== finger.id) return;
    this.letGo();
    if (!finger.own && !finger.caught) return;
    this.moving = true;
    // A finger that rested before it was lifted does not throw.
    if (event.at - finger.at > 80) {
      this.speedX = 0;
      this.speedY = 0;
    }
    clock.addFrame(this.roll, this);
  }

  private letGo(): void {
    const { finger } = this;
    if (!finger) return;
    this.finger = null;
    if (claims.get(finger.id) === this) claims.delete(finger.id);
    finger.stage.off(TouchEvent.MOVE, this.onMove, this, true);
    finger.stage.off(TouchEvent.END, this.onEnd, this, true);
    finger.stage.off(TouchEvent.RELEASE_OUTSIDE, this.onEnd, this, true);
  }

  private roll(_now: number, elapsed: number): void {
    const inside = (value: number, max: number): boolean => value >= 0 && value <= max;
    const brake = FRICTION ** elapsed;
    // Outside its ends the content loses its speed at once.
    if (!inside(this._scrollX, this.maxScrollX)) this.speedX = 0;
    if (!inside(this._scrollY, this.maxScrollY)) this.speedY = 0;
    this.speedX *= brake;
    this.speedY *= brake;
    if (Math.abs(this.speedX) < SLOWEST && Math.abs(this.speedY) < SLOWEST) {
      clock.removeFrame(this.roll, this);
      this.settle();
      return;
    }
    const [x, y] = [this._scrollX + this.speedX * elapsed, this._scrollY + this.speedY * elapsed];
    this.scrollTo(this.bounces ? x : clamp(x, this.maxScrollX), this.bounces ? y : clamp(y, this.maxScrollY));
  }

  private settle(): void {
    const [x, y] = [clamp(this._scrollX, this.maxScrollX), clamp(this._scrollY, this.maxScrollY)];
    if (x === this._scrollX && y === this._scrollY) {
      this.rest();
      return;
    }
    const [fromX, fromY] = [this._scrollX, this._scrollY];
    Tween.get(this)
      .follow(250, (share) => {
        const eased = Ease.cubicOut(share);
        this.scrollTo(fromX + (x - fromX) * eased, fromY + (y - fromY) * eased);
      })
      .call(this.rest, this);
  }

  private rest(): void {
    this.moving = false;
    this.emit(Scroller.CHANGE_END);
  }

  /** For the mouse wheel. */
  wheel(dx: number, dy: number): boolean {
    const x = this.canScroll('x') ? clamp(this._scrollX + dx, this.maxScrollX) : this._scrollX;
    const y = this.canScroll('y') ? clamp(this._scrollY + dy, this.maxScrollY) : this._scrollY;
    if (x === this._scrollX && y === this._scrollY) return false;
    // The row may be another item's in a moment, and what was written would go there.
    TextInput.blurIn(this);
    this.stage?.emit(Scroller.WHEEL);
    this.stopRolling();
    this.moving = true;
    Tween.get(this).wait(WHEEL_PAUSE).call(this.settle, this);
    this.scrollTo(x, y);
    return true;
  }

  protected override onLeaveStage(): void {
    super.onLeaveStage();
    this.letGo();
    this.stopRolling();
  }
}

function clamp(value: number, max: number): number {
  return Math.min(max, Math.max(0, value));
}
