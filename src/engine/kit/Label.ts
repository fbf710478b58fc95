import { DisplayObject } from '../display/DisplayObject.ts';
import { EngineEvent, TouchEvent, type EventOf } from '../events.ts';
import type { Rect } from '../geometry.ts';
import { painter, type TextNode } from '../painter.ts';
import { pictures } from '../resource/pictures.ts';
import {
  beginning,
  defaultStyle,
  ellipsis,
  layoutText,
  type TextLayout,
  type TextBox,
  type TextOptions,
  type TextRun,
  type TextStyle,
} from '../text/layout.ts';

export type TextAlign = 'left' | 'center' | 'right';

/**
 * What happens to text that is wider than its box: it wraps, shrinks to one line, or is cut with "…". "auto" wraps it,
 * and makes it a little smaller where that saves a line.
 */
type TextFit = 'wrap' | 'shrink' | 'cut' | 'auto';

/**
 * Fitting by itself, a text keeps this share of its size, and never gets smaller than can be read at ease; a little more
 * only where a word would break.
 */
const AUTO = { share: 0.8, size: 18, word: 16 };

/** Sets the texts of one row in one size: the smallest that any of them needs in the box it is given. */
export function fitAlike(labels: readonly Label[]): void {
  const size = Math.min(...labels.map((label) => label.fittingSize));
  for (const label of labels) label.largestSize = size;
}

/** Turns a colour into the one that is read on another ground. */
type Recolour = (colour: number) => number;

/** A tap on a linked stretch of text. */
export const LINK = 'link';

export class LinkEvent extends EngineEvent {
  constructor(
    /** The link's argument. */
    readonly text: string,
  ) {
    super(LINK, false, text);
  }
}

declare module '../events.ts' {
  interface EventTypes {
    link: LinkEvent;
  }
}

/** Where the room for a picture has come to lie, in the label's own coordinates. */
interface PlacedBox {
  box: TextBox;
  x: number;
  /** Middle of its line. */
  middle: number;
}

/** Half a pixel: a box that was made for the text holds it. */
const GRACE = 0.5;

const smaller = (size: number, share: number): number => Math.min(size, Math.max(12, Math.floor(size * share)));

const inStyle = (layout: TextLayout, change: (style: TextStyle) => Partial<TextStyle>): TextLayout => ({
  ...layout,
  lines: layout.lines.map((line) => ({
    ...line,
    pieces: line.pieces.map((piece) => ({ ...piece, style: { ...piece.style, ...change(piece.style) } })),
  })),
});

/** The words keep their places. */
const DARK = { stroke: 3, strokeColour: 0x2c4a63, widening: 0 };
const isPale = (colour: number): boolean => (colour >> 16) + ((colour >> 8) & 0xff) + (colour & 0xff) > 3 * 0xb8;

/** Until the plates below them are drawn, pale letters need a ground of their own. */
const onAnyGround = ({ stroke, colour }: TextStyle): Partial<TextStyle> => (!stroke && isPale(colour) ? DARK : {});

const shares = { left: 0, top: 0, center: 0.5, middle: 0.5, right: 1, bottom: 1 };

/**
 * Text in one style or in several runs. With a width it wraps there; with `fit`, one line is made smaller, or cut, to
 * stay inside. Mark-up in `text` is shown as the characters it consists of.
 */
export class Label extends DisplayObject {
  declare readonly node: TextNode;
  private style: TextStyle = { ...defaultStyle };
  private _runs: readonly TextRun[] = [];
  private _textAlign: TextAlign = 'left';
  private _verticalAlign: 'top' | 'middle' | 'bottom' = 'top';
  private _lineSpacing = 4;
  private _fit: TextFit = 'wrap';
  private _maxLines = Infinity;
  private _largestSize = Infinity;
  private _typed = Infinity;
  private _recolour: Recolour | null = null;
  private unfitted: TextLayout | null = null;
  private laidOut: { width: number; heightLimit: number; layout: TextLayout } | null = null;

  constructor(text = '') {
    super();
    if (text) this.text = text;
  }

  protected override createNode(): TextNode {
    return painter().text();
  }

  /** As far as it is typed. */
  get text(): string {
    return this.wholeText.slice(0, this._typed);
  }

  private get wholeText(): string {
    return this._runs.map((run) => run.text).join('');
  }

  set text(value: string | number | null | undefined) {
    const text = value === null || value === undefined ? '' : String(value);
    if (this._runs.length === 1 && this._runs[0].text === text && Object.keys(this._runs[0]).length === 1) return;
    this.runs = text ? [{ text }] : [];
  }

  /** Stretches of text, each with what it changes of the label's own style. */
  get runs(): readonly TextRun[] {
    return this._runs;
  }

  set runs(runs: readonly TextRun[]) {
    if (!runs.length && !this._runs.length) return;
    this._runs = runs;
    this.restyled();
  }

  get size(): number {
    return this.style.size;
  }

  set size(size: number) {
    this.restyle('size', size);
  }

  get textColor(): number {
    return this.style.colour;
  }

  set textColor(colour: number) {
    this.restyle('colour', colour);
  }

  /** Letters are painted in the colours that this makes of theirs, whoever chose them. */
  get recolour(): Recolour | null {
    return this._recolour;
  }

  set recolour(recolour: Recolour | null) {
    this._recolour = recolour;
    this.restyled();
  }

  get font(): string {
    return this.style.font;
  }

  set font(font: string) {
    this.restyle('font', font);
  }

  get bold(): boolean {
    return this.style.bold;
  }

  set bold(bold: boolean) {
    this.restyle('bold', bold);
  }

  get stroke(): number {
    return this.style.stroke;
  }

  set stroke(stroke: number) {
    this.restyle('stroke', stroke);
  }

  get strokeColor(): number {
    return this.style.strokeColour;
  }

  set strokeColor(strokeColour: number) {
    this.restyle('strokeColour', strokeColour);
  }

  get underline(): boolean {
    return this.style.underline;
  }

  set underline(underline: boolean) {
    this.restyle('underline', underline);
  }

  get textAlign(): TextAlign {
    return this._textAlign;
  }

  set textAlign(align: TextAlign) {
    this._textAlign = align;
    this.restyled();
  }

  get verticalAlign(): 'top' | 'middle' | 'bottom' {
    return this._verticalAlign;
  }

  set verticalAlign(align: 'top' | 'middle' | 'bottom') {
    this._verticalAlign = align;
    this.restyled();
  }

  get lineSpacing(): number {
    return this._lineSpacing;
  }

  set lineSpacing(spacing: number) {
    this._lineSpacing = spacing;
    this.restyled();
  }

  get fit(): TextFit {
    return this._fit;
  }

  set fit(fit: TextFit) {
    this._fit = fit;
    this.restyled();
  }

  get maxLines(): number {
    return this._maxLines;
  }

  set maxLines(lines: number) {
    this._maxLines = lines;
    this.restyled();
  }

  /** So many characters are seen. The lines break as they will once all are, so that no word hops to the next. */
  get typed(): number {
    return this._typed;
  }

  set typed(count: number) {
    if (count === this._typed) return;
    this._typed = count;
    this.invalidateBox();
  }

  /** A text that fits itself to its box gets no larger than this, whatever room it has. */
  set largestSize(size: number) {
    if (size === this._largestSize) return;
    this._largestSize = size;
    this.restyled();
  }

  /** The size that the text itself needs in the box it has now. */
  get fittingSize(): number {
    return this.sizeAt(this.width);
  }

  /** What the text takes at the width it has now. */
  get textWidth(): number {
    return this.layoutAt(this.width).textWidth;
  }

  get textHeight(): number {
    return this.layoutAt(this.width).textHeight;
  }

  get numLines(): number {
    return this.layoutAt(this.width).lines.length;
  }

  /** Where its lines stand on the stage. */
  get lineBounds(): Rect[] {
    const { globalMatrix } = this;
    return this.placedAt(this.width, this.height).lines.map((line) =>
      globalMatrix.bounds(line.x, line.y, line.width, line.height),
    );
  }

  get boxes(): PlacedBox[] {
    return this.seenAt(this.width, this.height).lines.flatMap((line) =>
      line.pieces.flatMap((piece) =>
        piece.box ? [{ box: piece.box, x: line.x + piece.x, middle: line.y + line.height / 2 }] : [],
      ),
    );
  }

  private restyle<Key extends keyof TextStyle>(key: Key, value: TextStyle[Key]): void {
    if (this.style[key] === value) return;
    this.style[key] = value;
    this.restyled();
  }

  private restyled(): void {
    this.laidOut = this.unfitted = null;
    this.invalidateSize();
  }

  /** The layout with its lines where they stand in a box of that size. */
  private placedAt(width: number, height: number): TextLayout {
    const layout = this.layoutAt(width);
    // Lines were aligned inside the widest one or the wrapping width; a single fitted line still has to find its place.
    const wraps = this._fit === 'wrap' || this._fit === 'auto';
    const shiftX = wraps ? 0 : Math.max(0, width - layout.textWidth) * shares[this._textAlign];
    const shiftY = Math.max(0, height - layout.textHeight) * shares[this._verticalAlign];
    if (!shiftX && !shiftY) return layout;
    return { ...layout, lines: layout.lines.map((line) => ({ ...line, x: line.x + shiftX, y: line.y + shiftY })) };
  }

  private seenAt(width: number, height: number): TextLayout {
    const layout = this.placedAt(width, height);
    return this._typed < Infinity ? beginning(layout, this.text) : layout;
  }

  private layoutAt(width: number): TextLayout {
    const { heightLimit, laidOut } = this;
    if (laidOut?.width !== width || laidOut.heightLimit !== heightLimit) {
      const layout = laidOut && this.stands(laidOut, width) ? laidOut.layout : this.lay(width);
      this.laidOut = { width, heightLimit, layout };
    }
    return this.laidOut!.layout;
  }

  /** A text on the left that had more room, and did not need it, breaks as before. */
  private stands({ width, layout }: { width: number; layout: TextLayout }, next: number): boolean {
    return this._fit === 'wrap' && this._textAlign === 'left' && next < width && layout.textWidth <= next;
  }

  private optionsAt(width: number): TextOptions {
    return {
      width,
      lineSpacing: this._lineSpacing,
      align: shares[this._textAlign],
      maxLines: this._maxLines,
      even: this._fit === 'auto' || this._textAlign === 'center',
    };
  }

  private lay(width: number): TextLayout {
    const options = this.optionsAt(width);
    if (this._fit === 'wrap') return layoutText(this._runs, this.style, options);
    const size = Math.min(this._largestSize, this.sizeAt(width));
    const share = size / this.style.size;
    const style = { ...this.style, size };
    const runs =
      this._fit === 'shrink' && share < 1
        ? this._runs.map((run) => (run.size ? { ...run, size: smaller(run.size, share) } : run))
        : this._runs;
    const whole = share === 1 ? this.whole : layoutText(runs, style, { ...options, width: Infinity });
    if (this._fit === 'auto') {
      const fits = whole.textWidth <= width + GRACE;
      return layoutText(runs, style, { ...options, width: fits ? Math.max(width, whole.textWidth) : width });
    }
    return whole.textWidth <= width ? whole : ellipsis(runs, style, width);
  }

  /** In its own size and as wide as it likes: what it is fitted by, and mostly also what is shown. */
  private get whole(): TextLayout {
    return (this.unfitted ??= layoutText(this._runs, this.style, this.optionsAt(Infinity)));
  }

  /** The size at which the text fits itself to a width. */
  private sizeAt(width: number): number {
    const { size } = this.style;
    if (this._fit === 'wrap' || this._fit === 'cut') return size;
    const options = { ...this.optionsAt(width), maxLines: Infinity };
    const whole = this.whole.textWidth;
    if (this._fit === 'shrink') {
      if (whole <= width) return size;
      // Outlines stay as wide as they are, and so does their share of the blanks.
      const outlines = this.style.stroke * (this.wholeText.match(/[ \u00a0]/g)?.length ?? 0);
      // Below about half the size nobody can read it any more: then it is cut.
      return smaller(size, Math.max(0.55, (width - outlines) / (whole - outlines)));
    }
    if (whole <= width + GRACE) return size;
    const most = Math.floor(Math.min(size, (size * width) / this.longestWord(options)));
    const least = Math.min(size, Math.max(AUTO.size, Math.floor(size * AUTO.share)));
    if (most <= least) return Math.min(size, Math.max(AUTO.word, most));
    const at = (size: number): TextLayout => layoutText(this._runs, { ...this.style, size }, options);
    const fewest = at(least).lines.length;
    for (let size = most; size > least; size--) {
      const { lines, textHeight } = at(size);
      if (lines.length === fewest && textHeight <= this.heightLimit) return size;
    }
    return least;
  }

  private get heightLimit(): number {
    return this.hasWrittenHeight ? this.height : this.maxHeight;
  }

  /** No line can be narrower without breaking a word. */
  private longestWord(options: TextOptions): number {
    const words = this._runs.flatMap(({ text }) => text.match(/[!-~]+/g) ?? []);
    const longest = words.reduce((long, word) => (word.length > long.length ? word : long), '');
    return layoutText([{ text: longest }], this.style, { ...options, width: Infinity }).textWidth;
  }

  override get elastic(): boolean {
    return true;
  }

  protected override measureWidth(): number {
    return this.layoutAt(this.maxWidth).textWidth;
  }

  protected override measureHeight(width: number): number {
    return this.layoutAt(width).textHeight;
  }

  protected override applyBox(width: number, height: number): void {
    const { _recolour: recolour } = this;
    let layout = this.seenAt(width, height);
    if (recolour) layout = inStyle(layout, ({ colour }) => ({ colour: recolour(colour) }));
    if (pictures().lack?.(this)) layout = inStyle(layout, onAnyGround);
    this.node.show(layout);
  }

  // ── Links ──────────────────────────────────────────────────────────────────────────────────────────────────────

  protected override listened(type: string): void {
    super.listened(type);
    if (type === LINK) this.on(TouchEvent.TAP, this.followLink, this);
  }

  private followLink(event: EventOf<'touchTap'>): void {
    const { x, y } = this.globalToLocal(event.stageX, event.stageY);
    const line = this.placedAt(this.width, this.height).lines.find(
      (l) => y >= l.y && y < l.y + l.height + this._lineSpacing,
    );
    const piece = line?.pieces.find((p) => x >= line.x + p.x && x < line.x + p.x + p.width);
    if (piece?.style.link == null) return;
    event.stopPropagation();
    this.dispatch(new LinkEvent(piece.style.link));
  }
}
