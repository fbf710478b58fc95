import { Rect } from '../geometry.ts';
import type { SheetFile } from './format.ts';
import { Texture, type TextureSource } from './Texture.ts';

/** The pictures of one loaded file, by key. */
export class Sheet {
  readonly textures = new Map<string, Texture>();

  constructor(
    readonly source: TextureSource,
    { frames, scale }: SheetFile,
  ) {
    for (const [key, f] of Object.entries(frames)) {
      const cut = f.sourceW !== undefined || f.sourceH !== undefined;
      this.textures.set(
        key,
        new Texture(
          source,
          new Rect(f.x, f.y, f.w, f.h),
          (f.sourceW ?? f.w) / scale,
          (f.sourceH ?? f.h) / scale,
          cut ? new Rect((f.offX ?? 0) / scale, (f.offY ?? 0) / scale, f.w / scale, f.h / scale) : null,
          f.grid ?? null,
          f.outline ?? null,
        ),
      );
    }
  }

  get(key: string): Texture | null {
    return this.textures.get(key) ?? null;
  }
}
