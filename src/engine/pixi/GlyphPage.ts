import {
  extensions,
  ExtensionType,
  Texture,
  TextureSource,
  type GlRenderingContext,
  type GlTexture,
  type GLTextureUploader,
} from 'pixi.js';

interface Place {
  x: number;
  y: number;
}

export const GLYPH_PAGE = { width: 2048, height: 1024 };

const { width: WIDTH, height: HEIGHT } = GLYPH_PAGE;

/** A canvas full of letters. Only the rows that changed are sent to the graphics card. */
export class GlyphPage extends TextureSource<HTMLCanvasElement> {
  override uploadMethodId = 'glyphPage';
  readonly texture: Texture;
  readonly context: CanvasRenderingContext2D;
  private readonly shelves: { y: number; height: number; filled: number }[] = [];
  private changedFrom = Infinity;
  private changedTo = 0;

  constructor() {
    const canvas = document.createElement('canvas');
    canvas.width = WIDTH;
    canvas.height = HEIGHT;
    super({
      resource: canvas,
      width: WIDTH,
      height: HEIGHT,
      alphaMode: 'premultiply-alpha-on-upload',
    });
    this.texture = new Texture({ source: this });
    // Its pixels are read after every change, so they are better kept out of the graphics card.
    const context = canvas.getContext('2d', { willReadFrequently: true });
    if (!context) throw new Error('there is no room for another canvas');
    this.context = context;
  }

  /** Finds room in rows of like height; none when the page is full. */
  take(width: number, height: number): Place | null {
    const rowHeight = Math.ceil(height / 4) * 4;
    let row = this.shelves.find((shelf) => shelf.height === rowHeight && shelf.filled + width <= WIDTH);
    if (!row) {
      const last = this.shelves.at(-1);
      const y = last ? last.y + last.height : 0;
      if (y + rowHeight > HEIGHT || width > WIDTH) return null;
      this.shelves.push((row = { y, height: rowHeight, filled: 0 }));
    }
    const place = { x: row.filled, y: row.y };
    row.filled += width;
    this.changedFrom = Math.min(this.changedFrom, row.y);
    this.changedTo = Math.max(this.changedTo, row.y + height);
    return place;
  }

  clear(): void {
    this.shelves.length = 0;
    this.context.setTransform(1, 0, 0, 1, 0, 0);
    this.context.clearRect(0, 0, WIDTH, HEIGHT);
  }

  /** Sends what was drawn since the last time. */
  flush(): void {
    if (this.changedTo) this.update();
  }

  send(target: GlTexture, gl: GlRenderingContext): void {
    const { target: kind, format, type } = target;
    if (target.width !== WIDTH) {
      // New on this card, or the card has lost everything: the canvas still has it.
      gl.texImage2D(kind, 0, target.internalFormat, WIDTH, HEIGHT, 0, format, type, null);
      target.width = WIDTH;
      target.height = HEIGHT;
      this.changedFrom = 0;
      const last = this.shelves.at(-1);
      this.changedTo = last ? last.y + last.height : 0;
    }
    if (this.changedTo) {
      const rows = this.context.getImageData(0, this.changedFrom, WIDTH, this.changedTo - this.changedFrom);
      gl.texSubImage2D(kind, 0, 0, this.changedFrom, format, type, rows);
    }
    this.changedFrom = Infinity;
    this.changedTo = 0;
  }
}

const uploader: GLTextureUploader & { extension: unknown } = {
  extension: { type: ExtensionType.TextureUploaderWebGL, name: 'glyphPage' },
  id: 'glyphPage',
  upload: (source: TextureSource, target: GlTexture, gl: GlRenderingContext) => (source as GlyphPage).send(target, gl),
};

extensions.add(uploader);
