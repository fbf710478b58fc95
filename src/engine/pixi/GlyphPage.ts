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

/** Letters of like height, side by side. */
interface Shelf {
  y: number;
  height: number;
  filled: number;
  /** How much of it the graphics card has. */
  sent: number;
}

export const GLYPH_PAGE = { width: 2048, height: 1024 };

const { width: WIDTH, height: HEIGHT } = GLYPH_PAGE;

/** A canvas full of letters. Only what is new on it is sent to the graphics card. */
export class GlyphPage extends TextureSource<HTMLCanvasElement> {
  override uploadMethodId = 'glyphPage';
  readonly texture: Texture;
  readonly context: CanvasRenderingContext2D;
  private readonly shelves: Shelf[] = [];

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
      this.shelves.push((row = { y, height: rowHeight, filled: 0, sent: 0 }));
    }
    const place = { x: row.filled, y: row.y };
    row.filled += width;
    return place;
  }

  clear(): void {
    this.shelves.length = 0;
    this.context.setTransform(1, 0, 0, 1, 0, 0);
    this.context.clearRect(0, 0, WIDTH, HEIGHT);
  }

  /** Sends what was drawn since the last time. */
  flush(): void {
    if (this.shelves.some((shelf) => shelf.sent < shelf.filled)) this.update();
  }

  send(target: GlTexture, gl: GlRenderingContext): void {
    const { target: kind, format, type } = target;
    if (target.width !== WIDTH) {
      // New on this card, or the card has lost everything: the canvas still has it.
      gl.texImage2D(kind, 0, target.internalFormat, WIDTH, HEIGHT, 0, format, type, null);
      target.width = WIDTH;
      target.height = HEIGHT;
      for (const shelf of this.shelves) shelf.sent = 0;
    }
    for (const shelf of this.shelves) {
      const { y, height, filled, sent } = shelf;
      if (sent === filled) continue;
      const letters = this.context.getImageData(sent, y, filled - sent, height);
      gl.texSubImage2D(kind, 0, sent, y, format, type, letters);
      shelf.sent = filled;
    }
  }
}

const uploader: GLTextureUploader & { extension: unknown } = {
  extension: { type: ExtensionType.TextureUploaderWebGL, name: 'glyphPage' },
  id: 'glyphPage',
  upload: (source: TextureSource, target: GlTexture, gl: GlRenderingContext) => (source as GlyphPage).send(target, gl),
};

extensions.add(uploader);
