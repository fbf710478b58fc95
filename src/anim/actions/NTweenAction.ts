import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { type FrameCallback, FrameData } from './FrameData.ts';
import { FrameScript } from './FrameScript.ts';

/** The drawing board of the animation tool is that much larger than the screen. */
const TOOL_SCALE = 1.44;

/**
 * Plays key frames as the animation tool gives them: frame numbers count from the start of the script, scales are
 * percentages, and positions are the tool's. The reference point is the tool's position of the place where the object
 * stands when the script is made.
 */
export class NTweenAction extends FrameScript {
  private m_iFps = 60;
  private m_bIsTransform = true;
  private m_bOffsetSub = true;
  private readonly m_iStartX: number;
  private readonly m_iStartY: number;
  private m_iStartScaleX = 1;
  private m_iStartScaleY = 1;
  private m_iDelay = 0;
  private m_bIsLoop = false;
  private m_iPreFrame = 0;

  private constructor(
    display: DisplayObject,
    public endX: number,
    public endY: number,
  ) {
    super(display);
    this.m_iStartX = display.x;
    this.m_iStartY = display.y;
  }

  /** 60 frames a second; the tool's axes point the other way. */
  static create(display: DisplayObject, endX = 0, endY = 0, visible = false): NTweenAction {
    display.visible = visible;
    return new NTweenAction(display, endX, endY);
  }

  /** 30 frames a second; positions have the screen's size and direction. */
  static createFl(display: DisplayObject, endX = 0, endY = 0, visible = false): NTweenAction {
    const action = NTweenAction.create(display, endX, endY, visible);
    action.m_iFps = 30;
    action.m_bIsTransform = false;
    action.m_bOffsetSub = false;
    return action;
  }

  // ── Steps ──────────────────────────────────────────────────────────────────────────────────────────────────────

  /** Nothing happens until that frame. */
  wait(frame: number): this {
    return this.until(frame, FrameData.FT_WAIT);
  }

  /** What follows is reached at that frame. */
  next(frame: number): this {
    return this.until(frame, FrameData.FT_ATTR);
  }

  /** Shows the object; what follows holds at once. */
  set(): this {
    this.m_pFrames.push(new FrameData(FrameData.FT_SET));
    return this.attr({ visible: true });
  }

  private until(frame: number, type: number): this {
    // A frame that has passed already takes no time.
    const millseconds = Math.max(0, this.Frame2Time(frame - this.m_iPreFrame));
    this.m_iPreFrame = frame;
    this.m_pFrames.push(new FrameData(type, millseconds));
    return this;
  }

  private Frame2Time(frames: number): number {
    return Math.floor((1000 / this.m_iFps) * frames);
  }

  // ── What the last step changes ─────────────────────────────────────────────────────────────────────────────────

  orderTo(x: number, y: number): this {
    return this.attr({ x, y });
  }

  orderToX(x: number): this {
    return this.attr({ x });
  }

  orderToY(y: number): this {
    return this.attr({ y });
  }

  offsetTo(x: number, y: number): this {
    return this.offsetToX(x).offsetToY(y);
  }

  offsetToX(x: number): this {
    return this.attr({ x: this.m_iStartX + this.offset(x - this.endX) });
  }

  offsetToY(y: number): this {
    return this.attr({ y: this.m_iStartY + this.offset(y - this.endY) });
  }

  private offset(distance: number): number {
    return (this.m_bOffsetSub ? -distance : distance) / (this.m_bIsTransform ? TOOL_SCALE : 1);
  }

  scaleTo(x: number, y = -1): this {
    return this.scaleToX(x).scaleToY(y === -1 ? x : y);
  }

  scaleToX(percent: number): this {
    return this.attr({ scaleX: percent / 100 });
  }

  scaleToY(percent: number): this {
    return this.attr({ scaleY: percent / 100 });
  }

  /** The scale that `base2Scale` is a percentage of. */
  baseScale(x: number, y = -1): this {
    this.m_iStartScaleX = x / 100;
    this.m_iStartScaleY = (y === -1 ? x : y) / 100;
    return this;
  }

  base2Scale(x: number, y = -1): this {
    return this.attr({
      scaleX: (this.m_iStartScaleX * x) / 100,
      scaleY: (this.m_iStartScaleY * (y === -1 ? x : y)) / 100,
    });
  }

  alphaTo(alpha: number): this {
    return this.attr({ alpha });
  }

  rotateTo(rotation: number): this {
    return this.attr({ rotation });
  }

  /** For bars and whatever else has a value. */
  valueTo(value: number): this {
    return this.attr({ value });
  }

  // ── The whole script ───────────────────────────────────────────────────────────────────────────────────────────

  delay(frames: number): this {
    this.m_iDelay = this.Frame2Time(frames);
    return this;
  }

  loop(loop: boolean): this {
    this.m_bIsLoop = loop;
    return this;
  }

  /** Other scripts of the object go on beside this one. Afterwards a new script can be written. */
  play(callback?: FrameCallback | null, receiver?: unknown): void {
    const tween = Tween.get(this.m_pDisplay, { loop: this.m_bIsLoop });
    if (this.m_iDelay > 0) tween.wait(this.m_iDelay);
    this.playOn(tween, callback, receiver);
    this.m_iPreFrame = 0;
  }
}
