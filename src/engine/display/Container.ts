import { Rect } from '../geometry.ts';
import { DisplayObject, HIT_ONLY, type TouchTarget } from './DisplayObject.ts';
import type { Stage } from './Stage.ts';

/** Holds other objects, and nothing more: no layout, no box of its own. For layers, maps and everything that moves. */
export class Container extends DisplayObject {
  /** Whether objects inside get touches; without, they count as parts of this one. */
  touchChildren = true;
  protected readonly kids: DisplayObject[] = [];

  get numChildren(): number {
    return this.kids.length;
  }

  get children(): readonly DisplayObject[] {
    return this.kids;
  }

  getChildAt(index: number): DisplayObject | null {
    return this.kids[index] ?? null;
  }

  getChildByName(name: string): DisplayObject | null {
    return this.kids.find((child) => child.name === name) ?? null;
  }

  getChildIndex(child: DisplayObject): number {
    return this.kids.indexOf(child);
  }

  /** Whether the object is this one or lies anywhere below it. */
  contains(object: DisplayObject | null): boolean {
    for (let at = object; at; at = at.parent) if (at === this) return true;
    return false;
  }

  addChild<T extends DisplayObject>(child: T): T {
    return this.addChildAt(child, this.kids.length);
  }

  /** An index past the end means the end. Within the same parent this only changes the order. */
  addChildAt<T extends DisplayObject>(child: T, index: number): T {
    if (child.parent === this) {
      this.setChildIndex(child, index);
      return child;
    }
    if (child instanceof Container && child.contains(this)) throw new Error('an object cannot hold itself');
    child.removeFromParent();
    const at = clampIndex(index, this.kids.length);
    this.kids.splice(at, 0, child);
    this.node.insert(child.node, at);
    child.attach(this);
    this.childResized();
    if (this.stage) child.enterStage(this.stage);
    return child;
  }

  setChildIndex(child: DisplayObject, index: number): void {
    const from = this.kids.indexOf(child);
    const to = clampIndex(index, this.kids.length - 1);
    if (from < 0 || from === to) return;
    this.kids.splice(from, 1);
    this.kids.splice(to, 0, child);
    this.node.remove(child.node);
    this.node.insert(child.node, to);
    this.childResized();
  }

  /** Puts the children into this order, the lowest first. All of them have to be named. */
  arrange(children: readonly DisplayObject[]): void {
    if (children.every((child, i) => child === this.kids[i])) return;
    this.kids.splice(0, this.kids.length, ...children);
    this.node.arrange(children.map((child) => child.node));
    this.childResized();
  }

  removeChild<T extends DisplayObject>(child: T): T {
    const at = this.kids.indexOf(child);
    if (at < 0) return child;
    this.kids.splice(at, 1);
    this.node.remove(child.node);
    child.attach(null);
    this.childResized();
    child.leaveStage();
    return child;
  }

  removeChildAt(index: number): DisplayObject | null {
    const child = this.kids[index];
    return child ? this.removeChild(child) : null;
  }

  removeChildren(): void {
    while (this.kids.length) this.removeChild(this.kids[this.kids.length - 1]);
  }

  protected override enterChildren(stage: Stage): void {
    for (const child of [...this.kids]) if (child.parent === this) child.enterStage(stage);
  }

  override collect(into: DisplayObject[]): void {
    into.push(this);
    for (const child of this.kids) child.collect(into);
  }

  // ── Asked and told by children; a plain container places nobody ────────────────────────────────────────────────

  /** Whether hidden children give up their room. */
  get snug(): boolean {
    return false;
  }

  /** Whether this container still owes the child a place. */
  placesChild(_child: DisplayObject): boolean {
    return false;
  }

  /** The width that the child's edges give it, or NaN. */
  stretchedWidth(_child: DisplayObject): number {
    return NaN;
  }

  stretchedHeight(_child: DisplayObject): number {
    return NaN;
  }

  childMoved(_child: DisplayObject): void {}

  childResized(): void {}

  // ── Size: whatever the content covers, measured when asked ─────────────────────────────────────────────────────

  /** The rectangle around everything inside, in own coordinates. */
  get contentBounds(): Rect {
    let [left, top, right, bottom] = [Infinity, Infinity, -Infinity, -Infinity];
    for (const child of this.kids) {
      const own = child instanceof Container && !child.hasBox ? child.contentBounds : null;
      const box = own
        ? child.matrix.bounds(own.x, own.y, own.width, own.height)
        : child.matrix.bounds(0, 0, child.width, child.height);
      left = Math.min(left, box.x);
      top = Math.min(top, box.y);
      right = Math.max(right, box.right);
      bottom = Math.max(bottom, box.bottom);
    }
    return right >= left ? new Rect(left, top, right - left, bottom - top) : new Rect();
  }

  /** Whether the object has a box of its own, starting at its corner, rather than just its content. */
  get hasBox(): boolean {
    return this.hasWrittenWidth && this.hasWrittenHeight;
  }

  protected override measuresLive(): boolean {
    return true;
  }

  protected override measureWidth(): number {
    return this.contentBounds.width;
  }

  protected override measureHeight(_width: number): number {
    return this.contentBounds.height;
  }

  protected override containsPoint(x: number, y: number): boolean {
    return this.kids.some((child) => child.touchAt(x, y) !== null);
  }

  override hitTestPixel(stageX: number, stageY: number): boolean {
    return this.kids.some((child) => child.visible && child.hitTestPixel(stageX, stageY));
  }

  protected override touchInside(x: number, y: number): TouchTarget {
    let hit = false;
    for (let i = this.kids.length - 1; i >= 0; i--) {
      const target = this.kids[i].touchAt(x, y);
      if (target === null) continue;
      hit = true;
      if (!this.touchChildren) break;
      if (target !== HIT_ONLY) return target;
    }
    if (!hit && !this.coversPoint(x, y)) return null;
    return this.touchEnabled ? this : HIT_ONLY;
  }

  /** Whether the container itself, beside its children, catches a touch there. */
  protected coversPoint(_x: number, _y: number): boolean {
    return false;
  }
}

function clampIndex(index: number, length: number): number {
  return Math.max(0, Math.min(Math.floor(index) || 0, length));
}
