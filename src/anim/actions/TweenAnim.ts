import { Tween, type TweenOptions } from '../../engine/time/Tween.ts';

/** A tween that moves in whole steps of 16 ms, whatever the frames take. */
export class TweenAnim<T extends object = object> extends Tween<T> {
  static readonly TWEENANIM_FRAME_TIME = 16;
  /** Milliseconds that no step has used yet. */
  private updateTime = 0;

  /** With `override`, whatever else moves the target stops first. The third argument is unused: tweens have no plug-ins. */
  static override get<T extends object>(
    target: T,
    options?: TweenOptions | null,
    _plugins?: unknown,
    override = false,
  ): TweenAnim<T> {
    if (override) Tween.removeTweens(target);
    return new TweenAnim(target, options ?? undefined);
  }

  override advance(elapsed: number): void {
    this.tick(elapsed);
  }

  private tick(elapsed: number): void {
    this.updateTime += elapsed;
    while (this.updateTime >= TweenAnim.TWEENANIM_FRAME_TIME && this.alive && !this.paused) {
      super.advance(TweenAnim.TWEENANIM_FRAME_TIME);
      this.updateTime -= TweenAnim.TWEENANIM_FRAME_TIME;
    }
  }
}
