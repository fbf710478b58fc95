import { Rect } from '../geometry.ts';
import type { SheetFile } from './format.ts';
import { colouredOf } from './grey.ts';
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

  /** With "gray_" or "Gray_" before its key, a picture comes in grey, unless one is drawn under that very name. */
  get(key: string): Texture | null {
    const known = this.textures.get(key);
    if (known) return known;
    const grey = this.textures.get(colouredOf(key))?.inGrey();
    if (grey) this.textures.set(key, grey);
    return grey ?? null;
  }
}
