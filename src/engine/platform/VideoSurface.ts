import { DisplayObject } from '../display/DisplayObject.ts';
import { clock } from '../time/Clock.ts';
import { Screen } from './Screen.ts';

/**
 * A video, shown by the page above everything the game paints, where the object stands on the stage. Touches go to the
 * object as to any other.
 */
export class VideoSurface extends DisplayObject {
  /** Each is told once for every address. */
  static readonly LOADED = 'videoLoaded';
  static readonly ERROR = 'videoError';
  static readonly ENDED = 'videoEnded';

  /** Covers the whole stage instead of the object's own box. */
  fullScreen = false;
  private element: HTMLVideoElement | null = null;

  /** Begins to load; it plays when it is told to. */
  load(address: string): void {
    this.close();
    if (typeof document === 'undefined') return;
    const element = document.createElement('video');
    this.element = element;
    element.playsInline = true;
    element.preload = 'auto';
    Object.assign(element.style, { position: 'absolute', objectFit: 'contain', pointerEvents: 'none' });
    const tell = (type: string) => () => this.element === element && this.emit(type);
    element.addEventListener('loadeddata', tell(VideoSurface.LOADED), { once: true });
    element.addEventListener('error', tell(VideoSurface.ERROR), { once: true });
    element.addEventListener('ended', tell(VideoSurface.ENDED), { once: true });
    element.src = address;
    this.follow();
  }

  /** From a position in seconds, once or over and over. */
  play(start = 0, loop = false): void {
    const { element } = this;
    if (!element) return;
    element.loop = loop;
    element.currentTime = start;
    this.resume();
  }

  /** Goes on where it was paused. */
  resume(): void {
    const { element } = this;
    // Before the player's first touch a browser lets only a silent video play.
    void element?.play().catch(() => {
      element.muted = true;
      return element.play().catch(() => {});
    });
  }

  pause(): void {
    this.element?.pause();
  }

  get paused(): boolean {
    return this.element?.paused ?? true;
  }

  /** Stops the video and forgets it. */
  close(): void {
    const { element } = this;
    if (!element) return;
    this.element = null;
    element.pause();
    element.removeAttribute('src');
    element.remove();
  }

  protected override takesTouch(): boolean {
    return true;
  }

  protected override containsPoint(x: number, y: number): boolean {
    return this.fullScreen || super.containsPoint(x, y);
  }

  protected override onEnterStage(): void {
    clock.addFrame(this.follow, this);
  }

  protected override onLeaveStage(): void {
    clock.removeFrame(this.follow, this);
    this.element?.remove();
  }

  private follow(): void {
    const { element, stage } = this;
    const screen = Screen.current;
    if (!element || !stage || !screen) return;
    if (!element.isConnected) screen.holder.append(element);
    const { left, top, perUnit } = screen.place;
    const box = this.fullScreen ? stage.globalBounds : this.globalBounds;
    Object.assign(element.style, {
      left: `${left + box.x * perUnit}px`,
      top: `${top + box.y * perUnit}px`,
      width: `${box.width * perUnit}px`,
      height: `${box.height * perUnit}px`,
    });
  }
}
