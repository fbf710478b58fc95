import outlines from './outlines.json' with { type: 'json' };
import { picture, type Recipe } from '../recipe.ts';
import { at, path, type Point, stroke, type Svg } from './svg.ts';

/** In thousandths of the letters' size, like their outlines, which stand on 0. */
const HEIGHT = 840;
const MIDDLE = -352;
const RIM = 54;

/** What the game's letters lack, as strokes in a box 10 wide and 14 high. */
const strokes: Record<string, Point[][]> = {
  万: [
    [
      [0.8, 2.6],
      [9.2, 2.6],
    ],
    [
      [4.4, 2.6],
      [4, 7],
      [1, 12.4],
    ],
    [
      [4.2, 6.2],
      [8.4, 6.2],
      [7.8, 11.6],
      [5.8, 11.8],
    ],
  ],
  亿: [
    [
      [3, 1.6],
      [0.8, 6],
    ],
    [
      [2.2, 5],
      [2.2, 12.6],
    ],
    [
      [4.2, 3],
      [8.6, 3],
      [4.2, 10],
      [4.8, 12],
      [9, 12],
      [9.2, 9.8],
    ],
  ],
};

interface Letter {
  /** From its start to the next letter's. */
  width: number;
  /** Where its ink begins and ends. */
  ink: readonly [left: number, right: number];
  draw: (colour: string, rim: number) => Svg;
}

const drawn: Record<string, Letter> = {};
for (const [letter, { width, path: outline }] of Object.entries(outlines)) {
  const across = Array.from(outline.matchAll(/([-\d.]+) [-\d.]+/g), ([, x]) => Number(x));
  drawn[letter] = {
    width,
    ink: [Math.min(...across), Math.max(...across)],
    draw: (colour, rim) =>
      path(outline, colour, rim ? { stroke: colour, 'stroke-width': 2 * rim, 'stroke-linejoin': 'round' } : {}),
  };
}
for (const [letter, lines] of Object.entries(strokes)) {
  const unit = HEIGHT / 14;
  const draw = (colour: string, rim: number): Svg =>
    lines.map((line) => stroke(line, colour, 1.4 + (2 * rim) / unit)).join('');
  drawn[letter] = {
    width: 10 * unit,
    ink: [0, 10 * unit],
    draw: (colour, rim) => at(0, MIDDLE - HEIGHT / 2, draw(colour, rim), unit),
  };
}

export const letters = Object.keys(drawn);

/** The room that a letter takes with its rim. */
export const widthOf = (letter: string, height: number): number =>
  ((drawn[letter].ink[1] - drawn[letter].ink[0] + 2 * RIM) * height) / HEIGHT;

/**
 * A word in the game's own letters, the same whatever fonts a machine has. It is centred on a point, and its capitals
 * and figures are `height` high with a dark rim. Without one they are as large, and only the rim's room stays free.
 */
export function lettering(word: string, cx: number, cy: number, height: number, colour: string, rim?: string): Svg {
  let end = 0;
  const row = [...word].map((letter) => {
    if (!drawn[letter]) throw new Error(`the letter "${letter}" is not drawn`);
    const x = end;
    end += drawn[letter].width;
    return { ...drawn[letter], x };
  });
  const [first, last] = [row[0], row.at(-1)!];
  const middle = (first.ink[0] + last.x + last.ink[1]) / 2;
  const draw = (fill: string, edge: number): Svg =>
    row.map((letter) => at(letter.x, 0, letter.draw(fill, edge))).join('');
  const scale = height / HEIGHT;
  return at(cx - middle * scale, cy - MIDDLE * scale, (rim ? draw(rim, RIM) : '') + draw(colour, 0), scale);
}

/** A picture for each figure, from which numbers are put together. */
export const figures = (
  keyOf: (figure: string) => string,
  [width, height]: readonly [number, number],
  size: number,
  colour: string,
  rim: string,
): Record<string, Recipe> =>
  Object.fromEntries(
    [...'0123456789'].map((figure) => [
      keyOf(figure),
      picture(width, height, () => lettering(figure, width / 2, height / 2, size, colour, rim)),
    ]),
  );
