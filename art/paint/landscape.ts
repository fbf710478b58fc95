import { at, type Svg } from './svg.ts';

interface Piece {
  left: number;
  top: number;
  right: number;
  bottom: number;
  /** Where it stands. */
  foot: number;
  /** What lies higher is drawn later. */
  level: number;
  draw: Svg;
}

/** Everything that stands is drawn over all that lies flat, the furthest first. */
const STANDING = 1000;

/** A drawing too large for one picture, cut into pieces that fit together; with a period it repeats without end. */
export class Landscape {
  private readonly pieces: Piece[] = [];

  constructor(private readonly period?: readonly [width: number, height: number]) {}

  /** Adds something flat. Its box may be larger than the drawing, never smaller. */
  lay(level: number, [left, top, right, bottom]: readonly [number, number, number, number], draw: Svg): void {
    this.pieces.push({ left, top, right, bottom, foot: 0, level, draw });
  }

  /** Adds something that stands at a point, drawn from there. */
  stand(x: number, y: number, reach: number, high: number, draw: Svg): void {
    this.pieces.push({
      left: x - reach,
      right: x + reach,
      top: y - high,
      bottom: y + reach * 0.6,
      foot: y,
      level: STANDING,
      draw: at(x, y, draw),
    });
  }

  /** How far two points lie from each other, or from each other's nearest repeat. */
  apart(one: readonly [number, number], other: readonly [number, number]): number {
    const far = [0, 1].map((axis) => {
      const way = Math.abs(one[axis] - other[axis]);
      const step = this.period?.[axis];
      return step ? Math.min(way % step, step - (way % step)) : way;
    });
    return Math.hypot(far[0], far[1]);
  }

  /** What is seen in a rectangle, in the landscape's own coordinates. */
  within(x: number, y: number, width: number, height: number): Svg {
    const seen: { level: number; y: number; draw: Svg }[] = [];
    for (const { left, top, right, bottom, foot, level, draw } of this.pieces) {
      for (const dx of this.copies(x - right, x + width - left, 0)) {
        for (const dy of this.copies(y - bottom, y + height - top, 1)) {
          seen.push({ level, y: level < STANDING ? 0 : foot + dy, draw: dx || dy ? at(dx, dy, draw) : draw });
        }
      }
    }
    return seen
      .sort((a, b) => a.level - b.level || a.y - b.y)
      .map(({ draw }) => draw)
      .join('');
  }

  /** By how much something has to be moved to be seen, when that lies between two bounds. */
  private copies(from: number, to: number, axis: 0 | 1): number[] {
    if (!this.period) return from < 0 && to > 0 ? [0] : [];
    const step = this.period[axis];
    const moves: number[] = [];
    for (let n = Math.ceil(from / step); n * step < to; n++) moves.push(n * step);
    return moves;
  }
}
