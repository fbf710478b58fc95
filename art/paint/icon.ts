import { mix } from './colour.ts';
import { iconDrawing } from './iconSet.ts';
import { at, gradient, group, masked, rect, tag, type Svg } from './svg.ts';

/**
 * A thing or person of the icon set, drawn into a square of the given size.
 * Names: https://icon-sets.iconify.design/fluent-emoji/
 *
 * Its light and shade take long to draw, so a picture only names it; `art/icons.ts` draws it once for all.
 */
export function icon(name: string, x: number, y: number, size: number): Svg {
  iconDrawing(name);
  return at(x, y, tag('image', { href: `icon:${name}`, width: 32, height: 32 }), size / 32);
}

/** The same by its middle, and turned by so many degrees. */
export const tilted = (name: string, x: number, y: number, size: number, turn = 0): Svg =>
  group(icon(name, -size / 2, -size / 2, size), `translate(${x} ${y}) rotate(${turn})`);

/** A drawing's shape in one colour, so much larger on each side. */
function grown(drawing: Svg, colour: string, by: number): Svg {
  const shape = inOneColour(drawing, colour).replace(
    /\bstroke-width="([\d.]+)"/g,
    (_, width: string) => `stroke-width="${Number(width) + 2 * by}"`,
  );
  return group(shape, undefined, { stroke: colour, 'stroke-width': 2 * by, 'stroke-linejoin': 'round' });
}

/** A small sign with a white edge, so that it stands out from the thing that it lies on. */
export const badge = (name: string, x: number, y: number, size: number): Svg =>
  at(x, y, grown(iconDrawing(name), '#ffffff', 2.5), size / 32) + icon(name, x, y, size);

/** What a drawing stands on to have the dark line that things have. */
export const inkLine = (drawing: Svg, width = 2): Svg => grown(drawing, '#3a2238', width);

/** Only the shapes of a drawing, all in the same colour. */
export function inOneColour(drawing: Svg, colour: string): Svg {
  return drawing
    .replace(/ filter="[^"]*"/g, '')
    .replace(/\b(fill|stroke|stop-color)="(?!none)[^"]*"/g, (_, what: string) => `${what}="${colour}"`)
    .replace(/"icon:([\w-]+)[^"]*"/g, `"icon:$1 flat ${colour}"`);
}

/** The same drawing in shades of one colour. */
export const tinted = (drawing: Svg, colour: string): Svg =>
  drawing
    .replace(/#[0-9a-fA-F]{6}\b/g, (found) => tintOf(colour, found))
    .replace(/"icon:([\w-]+)"/g, `"icon:$1 tint ${colour}"`);

/** What a colour becomes in a drawing that is tinted. */
export function tintOf(colour: string, found: string): string {
  const [r, g, b] = [1, 3, 5].map((i) => parseInt(found.slice(i, i + 2), 16));
  const light = (r * 0.3 + g * 0.59 + b * 0.11) / 255;
  return light < 0.6 ? mix('#1c2a36', colour, light / 0.6) : mix(colour, '#ffffff', (light - 0.6) / 0.4);
}

/**
 * What is drawn in a square, as the city's light falls on it from the top left: the right and lower edges are shaded, as
 * those of a thing of that size.
 */
export function lit(drawing: Svg, x: number, y: number, size: number, thing = size): Svg {
  const all = (colour: string): Svg => inOneColour(drawing, colour);
  const over = (shape: Svg, fill: string, opacity: number, blend: string): Svg =>
    tag(
      'g',
      { style: `mix-blend-mode:${blend}` },
      masked(shape, rect(x, y, size, size, fill, 0, { 'fill-opacity': opacity })),
    );
  const rim = (share: number): Svg =>
    all('#ffffff') + group(all('#000000'), `translate(${share * thing} ${share * thing})`);
  const light = gradient(
    [
      [0, '#ffffff', 0.5],
      [0.5, '#ffffff', 0],
      [0.5, '#000000', 0],
      [1, '#000000', 0.55],
    ],
    'across',
  );
  return (
    drawing +
    light.define +
    over(all('#ffffff'), light.fill, 1, 'soft-light') +
    over(rim(-0.045), '#a06a5a', 0.55, 'multiply') +
    over(rim(0.03), '#ffffff', 0.35, 'normal')
  );
}

/** A thing that can be won or spent. */
export const solid = icon;
