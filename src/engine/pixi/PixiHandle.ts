import type { Texture } from 'pixi.js';
import type { TextureHandle } from '../painter.ts';

/** Pixels on the graphics card, or on their way there. */
export class PixiHandle implements TextureHandle {
  constructor(readonly texture: Texture) {}

  destroy(): void {
    if (this.texture.destroyed) return;
    const pixels: unknown = this.texture.source.resource;
    this.texture.destroy(true);
    // A large sheet should not wait for the garbage collector.
    if (pixels instanceof ImageBitmap) pixels.close();
  }
}
