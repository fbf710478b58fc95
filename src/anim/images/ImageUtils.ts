/*
 * Darkens the registered pictures by one shared offset that a timer moves down and up, so that
 * they pulse together. Adding a picture starts the timer and removing the last one stops it; the
 * offset keeps its value, and the next pulse goes on from there.
 */
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { Timer } from '../../engine/time/Timer.ts';

/** How much darker the pictures become, of 255. */
const DARKEST = -60;

/** Lets pictures pulse darker and back, all in step. */
export class ImageUtils {
  private static instance: ImageUtils | null = null;
  private readonly m_pTimer = new Timer(15);
  private readonly m_pImageMap = new Map<number, DisplayObject>();
  private m_iFilterNum = 0;
  private m_iIsAdd = false;

  private constructor() {
    this.m_pTimer.on(Timer.TIMER, this.blink, this);
  }

  static getInstance(): ImageUtils {
    return (ImageUtils.instance ??= new ImageUtils());
  }

  addEffect(picture: DisplayObject): void {
    this.m_pImageMap.set(picture.hashCode, picture);
    this.startTimer();
  }

  removeEffect(picture: DisplayObject): void {
    if (!this.m_pImageMap.delete(picture.hashCode)) return;
    picture.colourMatrix = null;
    if (!this.m_pImageMap.size) this.stopTimer();
  }

  startTimer(): void {
    this.m_pTimer.start();
  }

  stopTimer(): void {
    this.m_pTimer.stop();
  }

  private blink(): void {
    this.m_iFilterNum += this.m_iIsAdd ? 2 : -2;
    // A step past an end is set back to that end and turns the direction: -60, then -62 becomes
    // -60, then -58.
    if (this.m_iFilterNum < DARKEST || this.m_iFilterNum > 0) {
      this.m_iIsAdd = this.m_iFilterNum < DARKEST;
      this.m_iFilterNum = this.m_iIsAdd ? DARKEST : 0;
    }
    const v = this.m_iFilterNum / 255;
    // The fifth column is added to red, green and blue, about -0.24 each at the darkest; alpha
    // stays as it is.
    const matrix = [1, 0, 0, 0, v, 0, 1, 0, 0, v, 0, 0, 1, 0, v, 0, 0, 0, 1, 0];
    for (const picture of this.m_pImageMap.values()) if (picture.parent) picture.colourMatrix = matrix;
  }
}
