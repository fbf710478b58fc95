import { group, path, type Svg } from './svg.ts';

/** People are drawn on a ground this wide, mostly as one half and its mirror image. */
const WIDTH = 360;

export const otherSide = (drawing: Svg): Svg => group(drawing, `translate(${WIDTH} 0) scale(-1 1)`);
export const both = (drawing: Svg): Svg => drawing + otherSide(drawing);

/** A line with round ends along a path. */
export const line = (d: string, colour: string, width: number, more: Record<string, string | number> = {}): Svg =>
  path(d, 'none', { stroke: colour, 'stroke-width': width, 'stroke-linecap': 'round', ...more });

/** Wider and higher about a point that stays. */
export const scaledAt = (x: number, y: number, wide: number, high: number, drawing: Svg): Svg =>
  !drawing || (wide === 1 && high === 1)
    ? drawing
    : group(drawing, `translate(${x} ${y}) scale(${wide} ${high}) translate(${-x} ${-y})`);
