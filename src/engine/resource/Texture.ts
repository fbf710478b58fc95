import { EngineObject } from '../events.ts';
import type { Rect } from '../geometry.ts';
import type { TextureHandle } from '../painter.ts';
import type { NineGrid, Outline } from './format.ts';
import type { Patience } from './pictures.ts';

/** Whoever shows a texture, so that it can be taken from them before it is destroyed. */
export interface TextureUser {
  blank(texture: Texture): void;
}

let uses = 0;

/** The pixels of one loaded file; several textures of a sheet share it. */
export class TextureSource extends EngineObject {
  destroyed = false;
  /** The higher, the more recently one of its pictures was wanted. */
  lastUse = ++uses;
  readonly textures = new Set<Texture>();
  private mask: AlphaMask | null = null;

  constructor(
    readonly handle: TextureHandle,
    /** In pixels. */
    readonly width: number,
    readonly height: number,
    private readAlpha: (() => AlphaMask | null) | null = null,
  ) {
    super();
  }

  /** Where the file is opaque. Worked out for the few pictures that fingers have to hit exactly, at their first touch. */
  get alpha(): AlphaMask | null {
    if (this.readAlpha) {
      this.mask = this.readAlpha();
      this.readAlpha = null;
    }
    return this.mask;
  }

  /** Somebody wants it now: it is the last to be let go. */
  keep(): void {
    this.lastUse = ++uses;
  }

  destroy(): void {
    if (this.destroyed) return;
    this.destroyed = true;
    for (const texture of [...this.textures]) texture.blankUsers();
    this.readAlpha = null;
    this.handle.destroy();
  }
}

/** One bit a pixel, set where it is more than half opaque. The mask may be smaller than the picture. */
export interface AlphaMask {
  width: number;
  height: number;
  bits: Uint8Array;
}

/** A picture, or a part of a sheet. Width and height are in units of the game, whatever the stored size. */
export class Texture extends EngineObject {
  /** Set when the pixels were let go only to save memory: brings the same picture anew. */
  again: ((done: (texture: Texture | null) => void, patient: Patience) => void) | null = null;
  private readonly users = new Set<TextureUser>();

  constructor(
    readonly source: TextureSource,
    /** The part of the source, in its pixels. */
    readonly frame: Rect,
    readonly width: number,
    readonly height: number,
    /** Where the part lies inside the whole picture, in units of the game; transparent edges may have been cut off. */
    readonly trim: Rect | null = null,
    readonly grid: NineGrid | null = null,
    /** Of the part. */
    readonly outline: Outline | null = null,
    /** Shown as switched-off things look: without its colours, a little paler. */
    readonly isGrey = false,
  ) {
    super();
    source.textures.add(this);
  }

  inGrey(): Texture {
    return new Texture(this.source, this.frame, this.width, this.height, this.trim, this.grid, this.outline, true);
  }

  get destroyed(): boolean {
    return this.source.destroyed;
  }

  addUser(user: TextureUser): void {
    this.users.add(user);
  }

  removeUser(user: TextureUser): void {
    if (this.users.delete(user)) this.source.keep();
  }

  get userCount(): number {
    return this.users.size;
  }

  blankUsers(): void {
    for (const user of [...this.users]) user.blank(this);
    this.users.clear();
  }

  /** Whether the pixel at a point of the picture is opaque; true where nothing is known. */
  opaqueAt(x: number, y: number): boolean {
    const { alpha } = this.source;
    if (!alpha) return true;
    const trim = this.trim;
    const [inX, inY] = trim ? [x - trim.x, y - trim.y] : [x, y];
    const [w, h] = trim ? [trim.width, trim.height] : [this.width, this.height];
    if (inX < 0 || inY < 0 || inX >= w || inY >= h) return false;
    const px = Math.floor(((this.frame.x + (inX / w) * this.frame.width) / this.source.width) * alpha.width);
    const py = Math.floor(((this.frame.y + (inY / h) * this.frame.height) / this.source.height) * alpha.height);
    const bit = py * alpha.width + px;
    return ((alpha.bits[bit >> 3] >> (bit & 7)) & 1) === 1;
  }
}
