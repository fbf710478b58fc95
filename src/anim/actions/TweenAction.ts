import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { type FrameCallback, FrameData } from './FrameData.ts';
import { FrameScript } from './FrameScript.ts';

const TOOL_SCALE = 1.44;
/** Stands for a value that is not given. */
const NONE = -1;

/**
 * Short effects of buttons and labels. Each step has its own duration, in frames at 24 a second or in milliseconds, and
 * "now" values hold at once, while the script is being written.
 */
export class TweenAction extends FrameScript {
  private readonly m_pTween: Tween;

  /** Whatever else moves the object stops. */
  constructor(
    display: DisplayObject,
    delay = 0,
    private readonly m_bIsTime = false,
    loop = false,
  ) {
    super(display);
    Tween.removeTweens(display);
    this.m_pTween = Tween.get(display, { loop });
    if (delay > 0) this.m_pTween.wait(this.time(delay));
  }

  static create(display: DisplayObject, delay = 0, isTime = false, loop = false): TweenAction {
    return new TweenAction(display, delay, isTime, loop);
  }

  private time(duration: number): number {
    return this.m_bIsTime ? duration : lumo.Utils.Frame2TimeFlash(duration);
  }

  wait(duration: number): this {
    this.m_pFrames.push(new FrameData(FrameData.FT_WAIT, this.time(duration)));
    return this;
  }

  next(duration: number): this {
    this.m_pFrames.push(new FrameData(FrameData.FT_ATTR, this.time(duration)));
    return this;
  }

  scaleTo(scale: number, now = NONE): this {
    return this.scaleTo2(scale, scale, now);
  }

  scaleTo2(scaleX: number, scaleY: number, now = NONE): this {
    if (now !== NONE) this.m_pDisplay.scaleX = this.m_pDisplay.scaleY = now;
    return this.attr({ scaleX, scaleY });
  }

  sizeTo(width: number, height: number): this {
    if (width >= 0) this.attr({ width });
    if (height >= 0) this.attr({ height });
    return this;
  }

  visible(visible: boolean): this {
    return this.attr({ visible });
  }

  alphaTo(alpha: number, now = NONE): this {
    if (now !== NONE) this.m_pDisplay.alpha = now;
    return this.attr({ alpha });
  }

  /** Moves the object away at once; the step brings it back. */
  offsetTo(dx: number, dy: number): this {
    const { x, y } = this.m_pDisplay;
    this.m_pDisplay.x = x + dx;
    this.m_pDisplay.y = y + dy;
    return this.attr({ x, y });
  }

  rotateTo(rotation: number, now = false): this {
    if (now) this.m_pDisplay.rotation = rotation;
    return this.attr({ rotation });
  }

  fMoveTo(x: number, y: number, duration = 0, now = false): this {
    if (duration > 0) this.next(duration);
    if (now) this.fSetPos(x, y);
    return this.attr({ x: this.fx(x), y: this.fy(y) });
  }

  fSetPos(x: number, y: number): void {
    this.m_pDisplay.x = this.fx(x);
    this.m_pDisplay.y = this.fy(y);
  }

  /** From the animation tool's coordinates, which start at the object's own corner, to the screen's. */
  fx(x: number): number {
    return x / TOOL_SCALE + this.m_pDisplay.anchorX;
  }

  fy(y: number): number {
    return y / TOOL_SCALE + this.m_pDisplay.anchorY;
  }

  play(callback?: FrameCallback | null, receiver?: unknown): void {
    this.playOn(this.m_pTween, callback, receiver);
  }
}
