import type { TextLayout, TextLine } from '../text/layout.ts';
import { drawLines } from './drawText.ts';
import { QuadPart, QuadView, type Upload } from './QuadView.ts';
import type { TextPages, TextPlace } from './TextPages.ts';

/** Lines of one stretch this high, in pixels, share a place; a long text takes several. */
const STRIP = 240;

/** What all texts of one painter have in common. */
export interface TextWorkshop {
  pages: TextPages;
  /** Pixels of the screen for one unit of the game. */
  scale: number;
  /** Texts that have a place now. */
  drawn: Set<TextView>;
  upload: Upload;
}

interface Strip {
  lines: TextLine[];
  /** The stretch's corner and size in the text's own units, outlines and overhang included. */
  x: number;
  y: number;
  width: number;
  height: number;
}

/** A text, drawn when it is first seen and not before. */
export class TextView extends QuadView {
  private layout: TextLayout | null = null;
  private stale = false;
  private places: TextPlace[] = [];

  constructor(private readonly workshop: TextWorkshop) {
    super();
  }

  override get upload(): Upload {
    return this.workshop.upload;
  }

  show(layout: TextLayout | null): void {
    if (layout === this.layout) return;
    this.layout = layout;
    this.redraw();
  }

  redraw(): void {
    this.stale = true;
    this.onViewUpdate();
  }

  /** Gives the places back; the text is drawn again when it is next seen. */
  release(): void {
    for (const place of this.places) this.workshop.pages.release(place);
    this.forget();
  }

  /** The places are gone already. */
  forget(): void {
    this.places = [];
    this.parts = [];
    this.regrouped = true;
    this.workshop.drawn.delete(this);
    this.redraw();
  }

  override prepare(): void {
    if (!this.stale) return;
    this.stale = false;
    const { pages, drawn } = this.workshop;
    const strips = this.layout ? stripsOf(this.layout.lines, this.workshop.scale) : [];
    const places: TextPlace[] = [];
    const parts = strips.map((strip, i) => {
      // A text too long for any canvas is drawn coarser.
      const scale = Math.min(this.workshop.scale, (pages.longest - 2) / Math.max(strip.width, strip.height));
      const [width, height] = [Math.ceil(strip.width * scale), Math.ceil(strip.height * scale)];
      const place = this.placeFor(i, width, height);
      places.push(place);
      pages.draw(place, (context) => {
        context.scale(scale, scale);
        context.translate(-strip.x, -strip.y);
        drawLines(context, strip.lines);
      });
      return this.part(strip, place, width, height, scale);
    });
    for (const place of this.places) if (!places.includes(place)) pages.release(place);
    this.places = places;
    if (places.length) drawn.add(this);
    else drawn.delete(this);
    this.setParts(parts);
  }

  /** The old place serves again when the new text fits in and does not waste it. */
  private placeFor(index: number, width: number, height: number): TextPlace {
    const old = this.places[index];
    if (old && width <= old.slot.width && height <= old.slot.height && width * 2 + 64 >= old.slot.width) return old;
    return this.workshop.pages.take(width, height);
  }

  private part(strip: Strip, { page, slot }: TextPlace, width: number, height: number, scale: number): QuadPart {
    const [left, top] = [strip.x, strip.y];
    const [right, bottom] = [left + width / scale, top + height / scale];
    const [u0, v0] = [slot.x / page.canvasWidth, slot.y / page.canvasHeight];
    const [u1, v1] = [(slot.x + width) / page.canvasWidth, (slot.y + height) / page.canvasHeight];
    return new QuadPart(
      this,
      page.texture,
      {
        positions: new Float32Array([left, top, right, top, right, bottom, left, bottom]),
        uvs: new Float32Array([u0, v0, u1, v0, u1, v1, u0, v1]),
      },
      1,
    );
  }
}

function stripsOf(lines: readonly TextLine[], scale: number): Strip[] {
  const strips: Strip[] = [];
  let group: TextLine[] = [];
  for (const line of lines) {
    if (!line.pieces.some((piece) => piece.text.trim())) continue;
    if (group.length && (line.y + line.height - group[0].y) * scale > STRIP) {
      strips.push(strip(group, scale));
      group = [];
    }
    group.push(line);
  }
  if (group.length) strips.push(strip(group, scale));
  return strips;
}

function strip(lines: TextLine[], scale: number): Strip {
  let [left, top, right, bottom] = [Infinity, Infinity, -Infinity, -Infinity];
  for (const line of lines) {
    let margin = 1;
    for (const { style } of line.pieces) {
      margin = Math.max(margin, style.stroke + 1, style.italic ? style.size * 0.3 : 0);
    }
    left = Math.min(left, line.x - margin);
    right = Math.max(right, line.x + line.width + margin);
    top = Math.min(top, line.y - margin);
    bottom = Math.max(bottom, line.y + line.height + margin);
  }
  // Starting on a whole pixel keeps the letters as sharp as the canvas drew them.
  const x = Math.floor(left * scale) / scale;
  const y = Math.floor(top * scale) / scale;
  return { lines, x, y, width: right - x, height: bottom - y };
}
