/**
 * Holds the steps a script collects before it is played: a type, a duration, and either values to
 * change or a function to call.
 */
export type FrameCallback = () => unknown;
export type Attributes = Record<string, number | boolean>;

/** One step of a written animation. */
export class FrameData {
  static readonly FT_WAIT = 1;
  static readonly FT_ATTR = 2;
  static readonly FT_CALL = 3;
  static readonly FT_SET = 4;

  attr: Attributes = {};

  constructor(
    readonly frameType: number,
    readonly millsecond = 0,
    public callback: FrameCallback | null = null,
    public target: unknown = null,
  ) {}

  /**
   * Replaces `attr` instead of emptying it, so a tween that was handed the old object keeps its
   * values.
   */
  dispose(): void {
    this.attr = {};
    this.callback = null;
    this.target = null;
  }
}
