import type { Texture } from 'pixi.js';
import type { TextureHandle } from '../painter.ts';

/** Pixels on the graphics card, or on their way there. */
export class PixiHandle implements TextureHandle {
  constructor(readonly texture: Texture) {}

  destroy(): void {
    if (!this.texture.destroyed) this.texture.destroy(true);
  }
}
