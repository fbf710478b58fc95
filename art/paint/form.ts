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

/** The drawing's shape in one colour. */
const shape = (drawing: Svg, colour: string): Svg =>
  drawing.replace(/\b(fill|stroke)="(?!none)[^"]*"/g, (_, what: string) => `${what}="${colour}"`);

/** Paints light and shade upon what is drawn, and nowhere else. */
export const upon = (drawing: Svg, paint: Svg): Svg => drawing && masked(shape(drawing, '#ffffff'), paint);

/** A bright edge where the drawing is turned to the light. */
export const rim = (drawing: Svg, width: number, opacity: number, colour = '#ffffff'): Svg =>
  drawing &&
  masked(
    shape(drawing, '#ffffff') + group(shape(drawing, '#000000'), `translate(${width} ${width})`),
    rect(0, 0, 360, 440, colour, 0, { 'fill-opacity': opacity }),
  );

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
