/*
 * Collects steps in order and translates them into calls on a tween. Subclasses add the steps and
 * pass their own tween to `playOn`, which empties the list for the next script. Until then nothing
 * reaches the tween from here.
 */
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Tween } from '../../engine/time/Tween.ts';
import { type Attributes, type FrameCallback, FrameData } from './FrameData.ts';

/** An animation of one object, written step by step and then handed to a tween. */
export abstract class FrameScript {
  protected readonly m_pFrames: FrameData[] = [];

  constructor(protected readonly m_pDisplay: DisplayObject) {}

  call(callback: FrameCallback, receiver?: unknown): this {
    this.m_pFrames.push(new FrameData(FrameData.FT_CALL, 0, callback, receiver));
    return this;
  }

  clear(): void {
    for (const frame of this.m_pFrames) frame.dispose();
    this.m_pFrames.length = 0;
  }

  /** Adds to what the last step changes. */
  protected attr(attributes: Attributes): this {
    // Before the first step there is nothing to change, and the values are dropped without an
    // error.
    Object.assign(this.m_pFrames.at(-1)?.attr ?? {}, attributes);
    return this;
  }

  protected playOn(tween: Tween, callback?: FrameCallback | null, receiver?: unknown): void {
    // Added as the last step, so it runs after all others, and once per round in a loop.
    if (callback) this.call(callback, receiver);
    for (const { frameType, millsecond, attr, callback, target } of this.m_pFrames) {
      if (frameType === FrameData.FT_WAIT) tween.wait(millsecond);
      else if (frameType === FrameData.FT_ATTR) tween.to(attr, millsecond);
      else if (frameType === FrameData.FT_SET) tween.set(attr);
      else if (callback) tween.call(callback, target);
    }
    this.clear();
  }
}
