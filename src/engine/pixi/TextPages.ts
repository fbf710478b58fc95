import {
  extensions,
  ExtensionType,
  Texture,
  TextureSource,
  type GlTexture,
  type GLTextureUploader,
  type GlRenderingContext,
} from 'pixi.js';
import type { Canvas2D } from './drawText.ts';
import { Shelves, type Slot } from './Shelves.ts';

/** A canvas whose changed places alone are sent to the graphics card. */
class Page extends TextureSource<HTMLCanvasElement> {
  override uploadMethodId = 'textPage';
  readonly texture: Texture;
  readonly context: Canvas2D;
  /** Places drawn since the last upload. */
  changed: Slot[] = [];

  constructor(
    readonly canvasWidth: number,
    readonly canvasHeight: number,
    readonly shelves: Shelves | null,
  ) {
    const canvas = document.createElement('canvas');
    canvas.width = canvasWidth;
    canvas.height = canvasHeight;
    super({
      resource: canvas,
      width: canvasWidth,
      height: canvasHeight,
      alphaMode: 'premultiply-alpha-on-upload',
      autoGarbageCollect: false,
    });
    this.texture = new Texture({ source: this });
    // Its pixels are read after every change, so they are better kept out of the graphics card.
    this.context = canvas.getContext('2d', { willReadFrequently: true })!;
  }
}

const uploader: GLTextureUploader & { extension: unknown } = {
  extension: { type: ExtensionType.TextureUploaderWebGL, name: 'textPage' },
  id: 'textPage',
  upload(source: TextureSource, target: GlTexture, gl: GlRenderingContext): void {
    const page = source as Page;
    const { canvasWidth: width, canvasHeight: height } = page;
    if (target.width !== width || target.height !== height) {
      // New on this card, or the card has lost everything: the canvas still has it.
      gl.texImage2D(target.target, 0, target.internalFormat, target.format, target.type, page.resource);
      target.width = width;
      target.height = height;
    } else {
      for (const { x, y, width: w, height: h } of page.changed) {
        gl.texSubImage2D(target.target, 0, x, y, target.format, target.type, page.context.getImageData(x, y, w, h));
      }
    }
    page.changed = [];
  },
};

extensions.add(uploader);

/** Where a text was drawn. */
export interface TextPlace {
  readonly page: Page;
  readonly slot: Slot;
}

/** Keeps drawn texts together on a few large canvases, so that a panel full of labels is one batch. */
export class TextPages {
  private pages: Page[] = [];
  private readonly waiting = new Set<Page>();

  constructor(
    private size: number,
    private readonly largest: number,
  ) {}

  /** The longest side that a single text can have. */
  get longest(): number {
    return this.largest;
  }

  /** Forgets every place, for texts of another resolution. */
  reset(size: number): void {
    for (const page of this.pages) page.destroy();
    this.pages = [];
    this.waiting.clear();
    this.size = size;
  }

  take(width: number, height: number): TextPlace {
    if (width > this.size || height > this.size / 4) {
      const page = new Page(width, height, null);
      return { page, slot: { x: 0, y: 0, width, height } };
    }
    for (const page of this.pages) {
      const slot = page.shelves!.take(width, height);
      if (slot) return { page, slot };
    }
    const page = new Page(this.size, this.size, new Shelves(this.size));
    this.pages.push(page);
    return { page, slot: page.shelves!.take(width, height)! };
  }

  release({ page, slot }: TextPlace): void {
    if (!page.shelves) {
      this.waiting.delete(page);
      page.destroy();
      return;
    }
    page.shelves.release(slot);
    // One empty page is kept for the next panel.
    if (!page.shelves.used && this.pages.length > 1) {
      this.pages = this.pages.filter((other) => other !== page);
      this.waiting.delete(page);
      page.destroy();
    }
  }

  /** Clears the place and lets `paint` draw into it, with its own corner as the origin. */
  draw({ page, slot }: TextPlace, paint: (context: Canvas2D) => void): void {
    const { context } = page;
    context.save();
    context.beginPath();
    context.rect(slot.x, slot.y, slot.width, slot.height);
    context.clip();
    context.clearRect(slot.x, slot.y, slot.width, slot.height);
    context.translate(slot.x, slot.y);
    paint(context);
    context.restore();
    page.changed.push(slot);
    this.waiting.add(page);
  }

  /** Sends what was drawn to the graphics card. */
  flush(): void {
    for (const page of this.waiting) page.update();
    this.waiting.clear();
  }
}
