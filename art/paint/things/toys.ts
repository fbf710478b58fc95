import { at, tag, times, type Svg } from '../svg.ts';

/** Colours that run over a shape. Their names begin with the thing's, since its drawing may stand in any picture. */
export interface Paints {
  /** From the light at the upper left to the shade at the lower right. */
  across(...colours: string[]): string;
  down(...colours: string[]): string;
}

/** A thing in the square of 32, as a toy of thick, soft pieces. */
export type Toy = (paints: Paints) => Svg;

export function painted(name: string, toy: Toy): Svg {
  const fills: Svg[] = [];
  const fill =
    (x2: number) =>
    (...colours: string[]): string => {
      const id = `${name}-${fills.length}`;
      const stops = colours.map((colour, n) => tag('stop', { offset: n / (colours.length - 1), 'stop-color': colour }));
      fills.push(tag('linearGradient', { id, x1: 0, y1: 0, x2, y2: 1 }, stops.join('')));
      return `url(#${id})`;
    };
  const drawing = toy({ across: fill(0.7), down: fill(0) });
  return tag('defs', {}, fills.join('')) + drawing;
}

/** A thick piece: below its face, its side runs so far to the right and down. */
export const thick = (shape: (fill: string) => Svg, face: string, side: string, right = 1.4, down = 2.4): Svg =>
  times(5, (n) => at(right * (1 - n / 5), down * (1 - n / 5), shape(side))) + shape(face);

/** What rounds the corners of a shape by half as much. */
export const soft = (colour: string, width: number) => ({
  stroke: colour,
  'stroke-width': width,
  'stroke-linejoin': 'round',
  'stroke-linecap': 'round',
});
