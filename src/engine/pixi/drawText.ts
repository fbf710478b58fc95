import { cssFont } from '../text/measure.ts';
import type { TextLine, TextPiece } from '../text/layout.ts';

export type Canvas2D = CanvasRenderingContext2D | OffscreenCanvasRenderingContext2D;

/** Makes letters stand where the layout has measured them: no kerning, and widths that scale evenly with the size. */
export function plainLetters(context: Canvas2D): void {
  context.fontKerning = 'none';
  // Not every browser has this; without it a long line may end a pixel early or late.
  if ('textRendering' in context) context.textRendering = 'geometricPrecision';
}

/** Draws lines in their own coordinates; the context decides where that is and at which scale. */
export function drawLines(context: Canvas2D, lines: readonly TextLine[]): void {
  context.textBaseline = 'alphabetic';
  context.textAlign = 'left';
  context.lineJoin = 'round';
  plainLetters(context);
  // An outline must not cover the letters beside it, so all of them come first.
  for (const line of lines) {
    for (const piece of line.pieces) {
      if (!piece.style.stroke) continue;
      context.font = cssFont(piece.style);
      context.strokeStyle = css(piece.style.strokeColour);
      context.lineWidth = piece.style.stroke * 2;
      context.strokeText(piece.text, line.x + piece.x, line.y + line.baseline);
    }
  }
  for (const line of lines) for (const piece of line.pieces) drawPiece(context, line, piece);
}

function drawPiece(context: Canvas2D, line: TextLine, { text, x, width, style }: TextPiece): void {
  const [left, feet] = [line.x + x, line.y + line.baseline];
  context.font = cssFont(style);
  context.fillStyle = css(style.colour);
  context.fillText(text, left, feet);
  if (style.underline) context.fillRect(left, feet + style.size * 0.1, width, Math.max(1, style.size / 14));
}

const css = (colour: number): string => `#${(colour & 0xffffff).toString(16).padStart(6, '0')}`;
