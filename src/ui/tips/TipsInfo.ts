import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { TipsBase } from './TipsBase.ts';

/** A kind of tip with one object for all, or a tip of the caller's own. */
export type TipClass = { instance: unknown } | TipsBase<never>;

/** What a tap on an object tells about it. */
export class TipsInfo {
  constructor(
    public target: DisplayObject,
    public tips: unknown,
    /** From the tapped point to the tip's corner. */
    public offsetX: number,
    public offsetY: number,
    public tipClass: TipClass | null = null,
  ) {}
}
