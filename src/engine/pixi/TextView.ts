import { clusters, type TextLayout, type TextPiece } from '../text/layout.ts';
import { advancesIn } from '../text/measure.ts';
import type { Glyph, Glyphs } from './Glyphs.ts';
import type { GlyphPage } from './GlyphPage.ts';
import { QuadPart, QuadView, type Upload } from './QuadView.ts';

const letter = '[\\u0590-\\u0fff\\u1000-\\u109f\\u1780-\\u17ff\\ufb1d-\\ufdff\\ufe70-\\ufefc]+';
/** Scripts whose letters change with their neighbours: their words are drawn together, not by the letter. */
const JOINED = new RegExp(`(${letter}(?: ${letter})*)`);
/** What brings its own colours, where the device has them. */
const PICTOGRAM = /\p{Emoji_Presentation}|\ufe0f|\p{RI}/u;

/** By how much of its width an outline reaches further down. */
const THICKER = 0.6;

/** Rectangles of one colour on one page. */
class Batch {
  readonly positions: number[] = [];
  readonly uvs: number[] = [];

  constructor(
    readonly page: GlyphPage,
    readonly colour: number,
  ) {}

  add(glyph: Glyph, left: number, top: number, right: number, bottom: number): void {
    this.positions.push(left, top, right, top, right, bottom, left, bottom);
    const { pixelWidth, pixelHeight } = this.page;
    const [u0, v0] = [glyph.x / pixelWidth, glyph.y / pixelHeight];
    const [u1, v1] = [(glyph.x + glyph.width) / pixelWidth, (glyph.y + glyph.height) / pixelHeight];
    this.uvs.push(u0, v0, u1, v0, u1, v1, u0, v1);
  }
}

/** A text made of the letters that all texts share. They are looked up when the text is first seen, and not before. */
export class TextView extends QuadView {
  private layout: TextLayout | null = null;
  private round = -1;

  constructor(
    private readonly glyphs: Glyphs,
    private readonly sending: Upload,
  ) {
    super();
  }

  override get upload(): Upload {
    return this.sending;
  }

  show(layout: TextLayout | null): void {
    if (layout === this.layout) return;
    this.layout = layout;
    this.round = -1;
    this.onViewUpdate();
  }

  override prepare(): void {
    if (this.round === this.glyphs.round) return;
    this.round = this.glyphs.round;
    const outlines: Batch[] = [];
    const letters: Batch[] = [];
    const pieces = this.layout?.lines.flatMap((line) =>
      line.pieces.map((piece) => ({ piece, x: line.x + piece.x, y: line.y + line.baseline })),
    );
    // An outline must not cover the letters beside it, so all of them are painted first.
    for (const { piece, x, y } of pieces ?? []) {
      const { stroke } = piece.style;
      if (stroke) this.write(outlines, piece, x, y, true);
      // Below, an outline is thicker: the letters look cast, not printed.
      if (stroke > 1) this.write(outlines, piece, x, y + Math.round(stroke * THICKER), true);
      this.write(letters, piece, x, y, false);
    }
    this.setParts(
      [...outlines, ...letters].map(({ page, positions, uvs, colour }) => {
        const quads = { positions: new Float32Array(positions), uvs: new Float32Array(uvs) };
        return new QuadPart(this, page.texture, quads, { colour, roundPixels: 1 });
      }),
    );
  }

  /** Looks its letters up while there is time, and tells whether there still is. */
  prepareWhile(hasTime: () => boolean): boolean {
    if (this.round === this.glyphs.round) return true;
    for (const line of this.layout?.lines ?? []) {
      for (const piece of line.pieces) {
        for (const outline of piece.style.stroke ? [true, false] : [false]) {
          for (const _ of this.lettersOf(piece, line.x + piece.x, outline)) if (!hasTime()) return false;
        }
      }
    }
    this.prepare();
    return true;
  }

  private *lettersOf({ text, style }: TextPiece, x: number, outline: boolean) {
    const { glyphs } = this;
    const { scale } = glyphs;
    const letters = glyphs.letters(style, outline ? style.stroke : 0);
    const advance = advancesIn(style);
    let pen = x * scale;
    for (const unit of unitsOf(text)) {
      const ownColours = !outline && PICTOGRAM.test(unit);
      const glyph = glyphs.get(ownColours ? glyphs.letters(style, 0, css(style.colour)) : letters, unit, pen);
      yield { glyph, pen, ownColours };
      // As the layout counts it, character by character.
      for (const cluster of unit.length > 1 ? clusters(unit) : unit) pen += advance(cluster) * scale;
    }
  }

  private write(batches: Batch[], piece: TextPiece, x: number, y: number, outline: boolean): void {
    const { glyphs } = this;
    const { scale } = glyphs;
    const { width, style } = piece;
    const colour = outline ? style.strokeColour : style.colour;
    const feet = Math.round(y * scale);
    for (const { glyph, pen, ownColours } of this.lettersOf(piece, x, outline)) {
      if (glyph.page) {
        const [left, top] = [Math.floor(pen) + glyph.left, feet + glyph.top];
        batchFor(batches, glyph.page, ownColours ? 0xffffff : colour).add(
          glyph,
          left / scale,
          top / scale,
          (left + glyph.width) / scale,
          (top + glyph.height) / scale,
        );
      }
    }
    if (style.underline && !outline) {
      const [spot, top] = [glyphs.white, (feet + Math.round(style.size * scale * 0.1)) / scale];
      const thickness = Math.max(1, Math.round((style.size * scale) / 14)) / scale;
      batchFor(batches, spot.page!, colour).add(spot, x, top, x + width, top + thickness);
    }
  }
}

function unitsOf(text: string): string[] {
  const parts = text.split(JOINED);
  return parts.length > 1 ? parts.flatMap((part, i) => (i % 2 ? [part] : clusters(part))) : clusters(text);
}

function batchFor(batches: Batch[], page: GlyphPage, colour: number): Batch {
  const found = batches.find((batch) => batch.page === page && batch.colour === colour);
  if (found) return found;
  const batch = new Batch(page, colour);
  batches.push(batch);
  return batch;
}

const css = (colour: number): string => `#${colour.toString(16).padStart(6, '0')}`;
