import { cssFont } from '../text/measure.ts';
import type { TextStyle } from '../text/layout.ts';
import { GLYPH_PAGE, GlyphPage } from './GlyphPage.ts';

/** A letter, or its outline, drawn in white; in pixels. */
export interface Glyph {
  /** None where there is nothing to see. */
  page: GlyphPage | null;
  x: number;
  y: number;
  width: number;
  height: number;
  /** From the pen to the picture's corner. */
  left: number;
  top: number;
}

/** The letters of one font that were seen, or their outlines. */
interface Letters {
  readonly style: TextStyle;
  /** Width of the outline; 0 for the letters themselves. */
  readonly stroke: number;
  /** What the letters are drawn with: white, so that they take any colour, except where they bring their own. */
  readonly ink: string;
  readonly seen: Map<string, Glyph>;
}

/** Letters may stand between pixels; narrow ones look uneven unless they are drawn for where they stand. */
const PHASES = 4;
const MOST_PAGES = 4;
/**
 * The device's characters are thinner than our letters, in whose lines they stand: by this share of their size they are
 * drawn thicker.
 */
const FIRMER = 0.02;

const isWide = (text: string): boolean => text >= '\u2e80';

/** Makes letters stand where the layout has measured them: no kerning, and widths that grow evenly with the size. */
export function plainLetters(context: CanvasRenderingContext2D): void {
  context.fontKerning = 'none';
  // Not every browser has this; without it a long line may end a pixel early or late.
  if ('textRendering' in context) context.textRendering = 'geometricPrecision';
}

/**
 * Every letter that was seen, once for each font, on a few pages that all texts share. A text that changes costs
 * nothing but new corners, and a whole panel of labels is one batch.
 */
export class Glyphs {
  /** Grows when all letters were thrown away; texts laid out before have to look them up again. */
  round = 0;
  /** Too many letters for the pages: best thrown away before the next frame. */
  full = false;
  private pages: GlyphPage[] = [];
  private spot: Glyph | null = null;
  private fonts = new Map<string, Letters>();

  constructor(
    /** Pixels of the screen for one unit of the game. */
    public scale: number,
  ) {}

  reset(scale = this.scale): void {
    this.scale = scale;
    this.full = false;
    this.round++;
    this.fonts.clear();
    this.spot = null;
    // A page may still be in a batch, so it is cleared rather than given up.
    for (const page of this.pages) page.clear();
  }

  letters(style: TextStyle, stroke: number, ink = '#fff'): Letters {
    const name = `${stroke} ${ink} ${cssFont(style)}`;
    let letters = this.fonts.get(name);
    if (!letters) this.fonts.set(name, (letters = { style, stroke, ink, seen: new Map() }));
    return letters;
  }

  /** A letter for a pen at that pixel, or between it and the next. */
  get(letters: Letters, text: string, penX: number): Glyph {
    // Wide characters fill their square, and a quarter of a pixel does not show.
    const phase = isWide(text) ? 0 : Math.floor((penX - Math.floor(penX)) * PHASES);
    const key = phase ? text + phase : text;
    let glyph = letters.seen.get(key);
    if (!glyph) letters.seen.set(key, (glyph = this.draw(letters, text, phase / PHASES)));
    return glyph;
  }

  /** A spot of plain white, for lines. */
  get white(): Glyph {
    if (!this.spot) {
      const { page, x, y } = this.place(6, 6);
      page.context.setTransform(1, 0, 0, 1, 0, 0);
      page.context.fillStyle = '#fff';
      page.context.fillRect(x, y, 6, 6);
      // From its middle, so that no neighbour shines in.
      this.spot = { page, x: x + 2, y: y + 2, width: 2, height: 2, left: 0, top: 0 };
    }
    return this.spot;
  }

  private draw({ style, stroke, ink }: Letters, text: string, phase: number): Glyph {
    // Any page's context measures alike.
    const { context } = this.pages[0] ?? this.addPage();
    const { scale } = this;
    context.font = cssFont(style);
    const box = context.measureText(text);
    const around = stroke + 1 / scale;
    const left = Math.floor((-box.actualBoundingBoxLeft - around) * scale);
    const top = Math.floor((-box.actualBoundingBoxAscent - around) * scale);
    const right = Math.ceil((box.actualBoundingBoxRight + around) * scale + phase);
    const bottom = Math.ceil((box.actualBoundingBoxDescent + around) * scale);
    // What no page can hold is cut off.
    const width = Math.min(right - left, GLYPH_PAGE.width);
    const height = Math.min(bottom - top, GLYPH_PAGE.height);
    if (!text.trim() || width <= 0 || height <= 0) {
      return { page: null, x: 0, y: 0, width: 0, height: 0, left: 0, top: 0 };
    }
    const place = this.place(width, height);
    const pen = place.page.context;
    pen.setTransform(scale, 0, 0, scale, place.x - left + phase, place.y - top);
    pen.font = context.font;
    if (stroke) {
      pen.strokeStyle = ink;
      pen.lineWidth = stroke * 2;
      pen.strokeText(text, 0, 0);
    } else {
      pen.fillStyle = ink;
      pen.fillText(text, 0, 0);
      if (!style.bold && isWide(text)) {
        pen.strokeStyle = ink;
        pen.lineWidth = FIRMER * style.size;
        pen.strokeText(text, 0, 0);
      }
    }
    return { ...place, width, height, left, top };
  }

  private place(width: number, height: number): { page: GlyphPage; x: number; y: number } {
    for (let i = 0; ; i++) {
      const page = this.pages[i] ?? this.addPage();
      const place = page.take(width, height);
      this.full ||= i >= MOST_PAGES;
      if (place) return { page, ...place };
    }
  }

  private addPage(): GlyphPage {
    const page = new GlyphPage();
    plainLetters(page.context);
    page.context.lineJoin = 'round';
    this.pages.push(page);
    return page;
  }

  /** Sends new letters to the graphics card. */
  flush(): void {
    for (const page of this.pages) page.flush();
  }
}
