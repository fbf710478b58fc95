import type { Image } from '../../engine/kit/Image.ts';
import { resources } from '../../engine/resource/Resources.ts';
import { Sheet } from '../../engine/resource/Sheet.ts';
import type { Texture } from '../../engine/resource/Texture.ts';
import { clock } from '../../engine/time/Clock.ts';
import { Animate } from '../actions/Animate.ts';
import { FrameAnim, FrameAnimNumType } from './FrameAnim.ts';

type Ended = () => unknown;
type Loaded = (sheet: Sheet | null) => unknown;

/** Shows the frames of sprite sheets one after another in an image. */
export class SpriteAnimation extends Animate {
  /** Starts over after the last frame. */
  isRepeat = false;
  private m_pActionBitmap: Image | null;
  private readonly m_pFrameAnim: FrameAnim;
  private m_pLoaded = false;
  private m_pIsStart = false;
  private m_pCallback: Ended | null = null;
  private m_pThisArg: unknown = null;
  private m_pLoaderComplete: Loaded | null = null;
  private m_pLoaderCompleteThis: unknown = null;
  private m_pLoaderNum = 0;
  private m_pNumComplete = 0;

  constructor(bitmap: Image, actionName: string, framesToHold = 3, numType = FrameAnimNumType.num) {
    super();
    this.isLife = false;
    this.m_pActionBitmap = bitmap;
    this.m_pFrameAnim = FrameAnim.createAnim(framesToHold, actionName, numType);
  }

  get anim(): FrameAnim {
    return this.m_pFrameAnim;
  }

  get isReverse(): boolean {
    return this.m_pFrameAnim.isReverse;
  }

  set isReverse(reverse: boolean) {
    this.m_pFrameAnim.isReverse = reverse;
  }

  get framesToHold(): number {
    return this.m_pFrameAnim.framesToHold;
  }

  set framesToHold(steps: number) {
    this.m_pFrameAnim.framesToHold = steps;
  }

  /** The callback never comes before this call has returned, also when all sheets are there already. */
  loadFiles(urls: readonly string[], complete?: Loaded | null, receiver?: unknown): void {
    this.m_pLoaded = false;
    this.m_pLoaderNum = urls.length;
    this.m_pNumComplete = 0;
    this.m_pLoaderComplete = complete ?? null;
    this.m_pLoaderCompleteThis = receiver;
    let returned = false;
    // A sheet that the line has lost joins the play when it comes.
    const take = (sheet: unknown): void => {
      if (sheet instanceof Sheet) for (const [name, texture] of sheet.textures) this.m_pFrameAnim.set(name, texture);
    };
    const arrived = (sheet: unknown): void => this.arrived(sheet instanceof Sheet ? sheet : null, returned);
    for (const url of urls) {
      resources.loadItem(url, take, { type: 'sheet', patient: () => this.m_pActionBitmap !== null });
      resources.loadItem(url, arrived, { type: 'sheet' });
    }
    returned = true;
  }

  /** A sheet that could not be loaded counts too: its frames are empty until it comes, but nobody waits for them. */
  private arrived(sheet: Sheet | null, returned: boolean): void {
    // Removed meanwhile.
    if (!this.m_pActionBitmap) return;
    if (++this.m_pNumComplete < this.m_pLoaderNum) return;
    this.m_pLoaded = true;
    // Played backwards it stands on the last frame of a count that was only a guess.
    if (!this.m_pFrameAnim.getFrame()) this.m_pFrameAnim.resetFrameIndex();
    if (this.m_pIsStart) this.isLife = true;
    const tell = (): unknown => this.m_pLoaderComplete?.call(this.m_pLoaderCompleteThis, sheet);
    if (returned) tell();
    else clock.callLater(tell);
  }

  /** Before the sheets have arrived this only marks the start. */
  runAction(
    frames?: ReadonlyMap<string, Texture> | null,
    callback?: Ended | null,
    receiver?: unknown,
    restart = true,
  ): void {
    this.m_pCallback = callback ?? null;
    this.m_pThisArg = receiver;
    if (frames) this.m_pFrameAnim.animations = frames;
    this.m_pIsStart = true;
    if (!this.m_pLoaded) return;
    if (restart) {
      this.m_pFrameAnim.isFrameFinished = false;
      this.m_pFrameAnim.resetFrameIndex();
    }
    this.isLife = true;
  }

  /** The frame stays; running without a restart goes on from it. What still waits for its sheets does not start. */
  stopAction(): void {
    this.m_pIsStart = false;
    this.isLife = false;
  }

  /** For good. */
  removeAction(): void {
    this.onDestroy();
    this.m_pFrameAnim.clear();
    this.m_pActionBitmap = null;
    this.m_pCallback = null;
    this.m_pThisArg = null;
    this.m_pLoaderComplete = null;
    this.m_pLoaderCompleteThis = null;
  }

  /** Whole rounds of a repeated play change nothing, and a night behind another window holds thousands of them. */
  override onTimer(seconds: number): void {
    const { framesToHold, numFrames } = this.m_pFrameAnim;
    const round = this.isRepeat ? Math.max(1, framesToHold) * numFrames * Animate.FRAME_TIME_UPDATE : 0;
    super.onTimer(round > 0 && seconds > 2 * round ? round + (seconds % round) : seconds);
  }

  override onEnterFrame(_step: number): void {
    const anim = this.m_pFrameAnim;
    anim.nextFrame();
    if (anim.isFrameFinished && !this.isRepeat) {
      this.stopAction();
      if (this.m_pCallback) {
        const [callback, receiver] = [this.m_pCallback, this.m_pThisArg];
        // First forgotten, then called: it may start the next play with a callback of its own.
        this.m_pCallback = null;
        this.m_pThisArg = null;
        callback.call(receiver);
        return;
      }
    }
    this.m_pActionBitmap!.source = anim.getFrame();
  }
}
