import type { Texture } from '../../engine/resource/Texture.ts';

/** How frames are numbered in their names: 7 or 07. */
export enum FrameAnimNumType {
  num = 0,
  string = 1,
}

/** Knows which picture of an animation is on, and for how long. */
export class FrameAnim {
  private m_pAnimations: Map<string, Texture> | null = new Map();
  private m_pNumFrames = 0;
  private m_pNextFrameIndex = 0;
  private m_pFrameIndex = 0;
  private m_bIsReverse = false;
  /** Stands between the underscore and a plain number. */
  frameToCenter = '';
  /** The last step went past the last frame. */
  isFrameFinished = false;

  constructor(
    /** Steps for which each frame stays. */
    public framesToHold = 3,
    public actionName = '',
    public frameNumType = FrameAnimNumType.num,
  ) {}

  static createAnim(framesToHold = 3, actionName = '', frameNumType = FrameAnimNumType.num): FrameAnim {
    return new FrameAnim(framesToHold, actionName, frameNumType);
  }

  set(name: string, texture: Texture): void {
    if (!this.m_pAnimations) return;
    this.m_pAnimations.set(name, texture);
    this.m_pNumFrames = this.m_pAnimations.size;
  }

  set animations(animations: ReadonlyMap<string, Texture>) {
    this.m_pAnimations = new Map(animations);
    this.m_pNumFrames = animations.size;
  }

  /** As many as there are pictures, unless only the first of them are to be played. */
  get numFrames(): number {
    return this.m_pNumFrames;
  }

  set numFrames(count: number) {
    this.m_pNumFrames = count;
  }

  get isReverse(): boolean {
    return this.m_bIsReverse;
  }

  set isReverse(reverse: boolean) {
    this.m_bIsReverse = reverse;
    this.resetFrameIndex();
  }

  resetFrameIndex(): void {
    this.m_pFrameIndex = this.m_bIsReverse ? this.m_pNumFrames - 1 : 0;
  }

  nextFrame(): void {
    if (++this.m_pNextFrameIndex < this.framesToHold) return;
    this.m_pNextFrameIndex = 0;
    this.m_pFrameIndex += this.m_bIsReverse ? -1 : 1;
    this.isFrameFinished = this.m_bIsReverse ? this.m_pFrameIndex < 0 : this.m_pFrameIndex >= this.m_pNumFrames;
    if (this.isFrameFinished) this.resetFrameIndex();
  }

  getFrame(): Texture | null {
    return this.frameAt(this.m_pFrameIndex);
  }

  /** Where the play ends. */
  getLastFrame(): Texture | null {
    return this.frameAt(this.m_bIsReverse ? 0 : this.m_pNumFrames - 1);
  }

  /** Sheets may hold other pictures beside the frames. */
  getFrameByName(name: string): Texture | null {
    return this.m_pAnimations?.get(name) ?? null;
  }

  private frameAt(index: number): Texture | null {
    const number = this.frameNumType === FrameAnimNumType.string ? this.num2Zero(index) : this.frameToCenter + index;
    return this.getFrameByName(`${this.actionName}_${number}`);
  }

  num2Zero(index: number): string {
    return index < 10 ? `0${index}` : String(index);
  }

  clear(): void {
    this.m_pAnimations = null;
  }
}
