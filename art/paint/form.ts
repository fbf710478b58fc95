import { ellipse, gradient, group, masked, rect, type Svg } from './svg.ts';

/** A spot of light or shade that runs out to nothing. */
export function haze(x: number, y: number, rx: number, ry: number, colour: string, opacity: number): Svg {
  const spot = gradient(
    [
      [0, colour, opacity],
      [0.5, colour, opacity * 0.6],
      [1, colour, 0],
    ],
    'radial',
  );
  return spot.define + ellipse(x, y, rx, ry, spot.fill);
}

/** Seen in a mirror: what was at the left of so wide a picture is at its right. */
export const mirrored = (width: number, drawing: Svg): Svg => group(drawing, `translate(${width} 0) scale(-1 1)`);

/** The drawing's shape in one colour. */
const shape = (drawing: Svg, colour: string): Svg =>
  drawing.replace(/\b(fill|stroke)="(?!none)[^"]*"/g, (_, what: string) => `${what}="${colour}"`);

/** What only shades a drawing, and has no edge of its own. */
const SHADING =
  /<defs>.*?<\/defs>|<image[^>]*>|<ellipse[^>]*url[^>]*>|<\w+[^>]* (fill-)?opacity="0?\.[^>]*\/>|<g filter=[^>]*>((?!<g\b).)*?<\/g>/gs;
export const INK = '#2b1626';

/** A dark line to lie behind a drawing, like the one around things: so broad around its shapes, and around its lines. */
export const contour = (drawing: Svg, width = 7, aroundLines = 7): Svg =>
  group(
    shape(drawing.replace(SHADING, ''), INK)
      .replace(/ (filter|mask|stroke-opacity)="[^"]*"/g, '')
      .replace(/\bstroke-width="([\d.]+)"/g, (_, own: string) => `stroke-width="${Number(own) + aroundLines}"`),
    undefined,
    { stroke: INK, 'stroke-width': width, 'stroke-linejoin': 'round' },
  );

/** Paints light and shade upon what is drawn, and nowhere else. */
export const upon = (drawing: Svg, paint: Svg): Svg => drawing && masked(shape(drawing, '#ffffff'), paint);

/** A bright edge where the drawing is turned to the light. */
export const rim = (drawing: Svg, width: number, opacity: number, colour = '#ffffff'): Svg =>
  drawing &&
  masked(
    shape(drawing, '#ffffff') + group(shape(drawing, '#000000'), `translate(${width} ${width})`),
    rect(0, 0, 360, 440, colour, 0, { 'fill-opacity': opacity }),
  );

/** The whole drawing, things of the icon set too, so far on the way to one colour. */
export const sunk = (drawing: Svg, colour: string, part: number): Svg =>
  group(drawing, undefined, { filter: `sunk ${colour} ${part}` });

/** Light from the top left, shade at the bottom right, over a part of the figure's ground. */
export function slope(
  [x, y, width, height]: readonly [x: number, y: number, width: number, height: number],
  [light, bright]: readonly [colour: string, opacity: number],
  [dark, deep]: readonly [colour: string, opacity: number],
): Svg {
  const fall = gradient(
    [
      [0, light, bright],
      [0.48, light, 0],
      [0.52, dark, 0],
      [1, dark, deep],
    ],
    'across',
  );
  return fall.define + rect(x, y, width, height, fall.fill);
}
