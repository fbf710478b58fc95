import type { Texture } from 'pixi.js';
import type { PixelSource, TextureHandle } from '../painter.ts';

/** Pixels on the graphics card, or on their way there. */
export class PixiHandle implements TextureHandle {
  constructor(readonly texture: Texture) {}

  get pixels(): PixelSource | null {
    return this.texture.source?.resource ?? null;
  }

  get isHalved(): boolean {
    return this.texture.source?.mipLevelCount > 1;
  }

  destroy(): void {
    if (this.texture.destroyed) return;
    const { pixels } = this;
    this.texture.destroy(true);
    // A large sheet should not wait for the garbage collector.
    if (pixels instanceof ImageBitmap) pixels.close();
  }
}
