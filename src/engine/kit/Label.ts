import { DisplayObject } from '../display/DisplayObject.ts';
import { EngineEvent, TouchEvent, type EventOf } from '../events.ts';
import type { Rect } from '../geometry.ts';
import { painter, type TextNode } from '../painter.ts';
import {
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
 * What happens to text that is wider than its box: it wraps, shrinks to one line, or is cut with "…". "auto" makes it a
 * little smaller, and wraps what is still over.
 */
type TextFit = 'wrap' | 'shrink' | 'cut' | 'auto';

/** Fitting by itself, a text keeps this share of its size, and never gets smaller than can be read at ease. */
const AUTO = { share: 0.8, size: 18 };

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
  private laidOut: { width: number; layout: TextLayout } | null = null;

  constructor(text = '') {
    super();
    if (text) this.text = text;
  }

  protected override createNode(): TextNode {
    return painter().text();
  }

  get text(): string {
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
    this.restyle({ size });
  }

  get textColor(): number {
    return this.style.colour;
  }

  set textColor(colour: number) {
    this.restyle({ colour });
  }

  get font(): string {
    return this.style.font;
  }

  set font(font: string) {
    this.restyle({ font });
  }

  get bold(): boolean {
    return this.style.bold;
  }

  set bold(bold: boolean) {
    this.restyle({ bold });
  }

  get stroke(): number {
    return this.style.stroke;
  }

  set stroke(stroke: number) {
    this.restyle({ stroke });
  }

  get strokeColor(): number {
    return this.style.strokeColour;
  }

  set strokeColor(strokeColour: number) {
    this.restyle({ strokeColour });
  }

  get underline(): boolean {
    return this.style.underline;
  }

  set underline(underline: boolean) {
    this.restyle({ underline });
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
    return this.placedAt(this.width, this.height).lines.flatMap((line) =>
      line.pieces.flatMap((piece) =>
        piece.box ? [{ box: piece.box, x: line.x + piece.x, middle: line.y + line.height / 2 }] : [],
      ),
    );
  }

  private restyle(changes: Partial<TextStyle>): void {
    if ((Object.keys(changes) as (keyof TextStyle)[]).every((key) => changes[key] === this.style[key])) return;
    this.style = { ...this.style, ...changes };
    this.restyled();
  }

  private restyled(): void {
    this.laidOut = null;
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

  private layoutAt(width: number): TextLayout {
    if (this.laidOut?.width !== width) this.laidOut = { width, layout: this.lay(width) };
    return this.laidOut.layout;
  }

  private lay(width: number): TextLayout {
    const options = { width, lineSpacing: this._lineSpacing, align: shares[this._textAlign], maxLines: this._maxLines };
    if (this._fit === 'wrap') return layoutText(this._runs, this.style, options);
    const whole = layoutText(this._runs, this.style, { ...options, width: Infinity });
    if (this._fit === 'auto') {
      const { size } = this.style;
      // Half a pixel of grace: a box that was made for the text holds it.
      const fits = whole.textWidth <= width + 0.5;
      const share = fits
        ? 1
        : Math.min(Math.max(AUTO.share, width / whole.textWidth), width / this.longestWord(options));
      const style = { ...this.style, size: Math.min(size, Math.max(AUTO.size, Math.floor(size * share))) };
      return layoutText(this._runs, style, { ...options, width: share < 1 ? width : Math.max(width, whole.textWidth) });
    }
    if (whole.textWidth <= width) return whole;
    if (this._fit === 'cut') return ellipsis(this._runs, this.style, width);
    // Below about half the size nobody can read it any more: then cut.
    const share = Math.max(0.55, width / whole.textWidth);
    const smaller = (size: number): number => Math.max(12, Math.floor(size * share));
    const runs = this._runs.map((run) => (run.size ? { ...run, size: smaller(run.size) } : run));
    return ellipsis(runs, { ...this.style, size: smaller(this.style.size) }, width);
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
    this.node.show(this.placedAt(width, height));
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
