import type { NineGrid } from '../../src/engine/resource/format.ts';
import type { Tone } from '../../src/ui/skins/tones.ts';
import { picture, type Recipe } from '../recipe.ts';
import { css, palette, shade } from './colour.ts';
import { badge, icon, solid } from './icon.ts';
import { circle, gradient, path, polygon, rect, starPoints, stroke, topRounded, type Point, type Svg } from './svg.ts';

/** All but a border of this width may be stretched. */
export const inner = (width: number, height: number, x: number, y = x): NineGrid => [
  x,
  y,
  width - 2 * x,
  height - 2 * y,
];

/** A flat field with round corners. */
export const field = (
  fill: string,
  r = 20,
  options: { border?: string; borderWidth?: number; opacity?: number; size?: number } = {},
): Recipe => {
  const size = options.size ?? 2 * r + 8;
  const line = options.border ? (options.borderWidth ?? 3) : 0;
  return picture(
    size,
    size,
    () =>
      rect(line / 2, line / 2, size - line, size - line, fill, r - line / 2, {
        'fill-opacity': options.opacity,
        stroke: options.border,
        'stroke-width': line || undefined,
      }),
    { grid: inner(size, size, r + 2) },
  );
};

/** The dark frame that every popup stands in: lip below, head above, and a light field where asked. */
export const popupFrame = (tone: Tone, options: { head: number; field?: number }): Recipe => {
  const [width, lip, side] = [96, 8, 15];
  const fieldTop = options.field ?? options.head + 14;
  const height = fieldTop + 60 + side + lip;
  return picture(
    width,
    height,
    () =>
      rect(0, 0, width, height, css(tone.edge), 34) +
      rect(0, 0, width, height - lip, css(tone.frame), 34) +
      rect(6, 6, width - 12, options.head - 6, shade(css(tone.head), 1.2), 28) +
      rect(6, 9, width - 12, options.head - 9, css(tone.head), 28) +
      rect(side, fieldTop, width - 2 * side, height - lip - side - fieldTop, palette.field, 20),
    { grid: [42, fieldTop + 24, width - 84, 12] },
  );
};

/** Gloss above, a darker lip below. */
export const buttonFace = (width: number, height: number, colour: string): Svg => {
  const r = Math.min(24, height * 0.36);
  const lip = Math.round(height * 0.075);
  return (
    rect(0, 0, width, height, shade(colour, 0.72), r) +
    rect(0, 0, width, height - lip, colour, r) +
    rect(8, 5, width - 16, height * 0.3, '#ffffff', Math.min(r - 6, height * 0.15), { 'fill-opacity': 0.2 })
  );
};

export const button = (width: number, height: number, colour: string): Recipe =>
  picture(width, height, () => buttonFace(width, height, colour), {
    grid: [28, Math.round(height * 0.5), width - 56, 6],
  });

/** A round button with a sign on it. */
export const roundButton = (size: number, colour: string, sign: (middle: number) => Svg): Recipe =>
  picture(size, size, () => {
    const r = size / 2;
    return circle(r, r, r, shade(colour, 0.78)) + circle(r, r - 1.5, r - 1.5, colour) + sign(r);
  });

/** Strokes about a middle point, in tenths of the size. */
export const sign =
  (size: number, colour: string, width: number, ...lines: Point[][]) =>
  (middle: number) =>
    lines
      .map((line) =>
        stroke(
          line.map(([x, y]) => [middle + x * size, middle + y * size]),
          colour,
          width,
        ),
      )
      .join('');

/** A bar's fill or track; the ends stay round when it is stretched. */
export const bar = (
  colour: string,
  height: number,
  options: { gloss?: boolean; opacity?: number; width?: number; grid?: NineGrid } = {},
): Recipe => {
  const width = options.width ?? height + 12;
  return picture(
    width,
    height,
    () =>
      rect(0, 0, width, height, colour, height / 2, { 'fill-opacity': options.opacity }) +
      (options.gloss && height > 12
        ? rect(height * 0.3, height * 0.16, width - height * 0.6, height * 0.26, '#ffffff', height * 0.13, {
            'fill-opacity': 0.35,
          })
        : ''),
    { grid: options.grid ?? [Math.ceil(height / 2), Math.floor(height / 2) - 1, width - 2 * Math.ceil(height / 2), 2] },
  );
};

/** A round plaque, 96 across, with white rim and an icon or a drawing: the main screen's buttons. */
export const plaque = (thing: string | (() => Svg)): Recipe => {
  const size = 96;
  const r = size / 2;
  return picture(
    size,
    size,
    () =>
      circle(r, r + 2, r - 2, palette.edge, { 'fill-opacity': 0.28 }) +
      circle(r, r - 1, r - 2, '#ffffff') +
      circle(r, r - 1, r - 6, '#d0e8f5') +
      (typeof thing === 'string' ? icon(thing, size * 0.21, size * 0.19, size * 0.58) : thing()),
  );
};

export const iconPicture = (name: string, size: number): Recipe => picture(size, size, () => icon(name, 0, 0, size));

/** An item on nothing, with a smaller thing at its upper corner where asked: the count stands below. */
export const item = (thing: string, addition?: string): Recipe =>
  picture(110, 110, () => solid(thing, 9, 7, 92) + (addition ? badge(addition, 63, 3, 44) : ''));

/** The same where no count stands: the smaller thing lies below, and leaves the larger one's head free. */
export const itemWith = (thing: string, addition: string): Recipe =>
  picture(110, 110, () => solid(thing, 9, 7, 92) + badge(addition, 62, 62, 44));

/** A large plus where something may be put; its arms reach so far from the middle. */
export const emptyPlace = (colour: string, reach: number): Recipe => {
  const [low, high] = [58 - reach, 58 + reach];
  return picture(
    116,
    116,
    () =>
      stroke(
        [
          [low, 58],
          [high, 58],
        ],
        colour,
        12,
      ) +
      stroke(
        [
          [58, low],
          [58, high],
        ],
        colour,
        12,
      ),
  );
};

export const star = (size: number, fill: string, edge: string): Recipe =>
  picture(size, size, () =>
    polygon(starPoints(size / 2, size * 0.53, size * 0.44, size * 0.21), fill, {
      stroke: edge,
      'stroke-width': size * 0.07,
      'stroke-linejoin': 'round',
    }),
  );

/** A coin with a sign in its middle. */
export const coinFace = (x: number, y: number, size: number, colour: string, drawing: Svg): Svg => {
  const r = size / 2;
  return (
    circle(x + r, y + r, r, shade(colour, 0.7)) +
    circle(x + r, y + r - size * 0.03, r * 0.94, colour) +
    circle(x + r, y + r - size * 0.03, r * 0.72, shade(colour, 0.84)) +
    drawing
  );
};

/** A hanging ribbon or corner tag. */
export const ribbon = (width: number, height: number, colour: string): Recipe =>
  picture(
    width,
    height,
    () =>
      polygon(
        [
          [0, 0],
          [width, 0],
          [width - height * 0.35, height / 2],
          [width, height],
          [0, height],
        ],
        shade(colour, 0.96),
      ) + rect(0, 0, width - height * 0.5, height * 0.16, '#ffffff', 0, { 'fill-opacity': 0.25 }),
    { grid: [8, 4, width - 16 - height * 0.5, height - 8] },
  );

/** What somebody has decided, in coloured letters: its ground is nearly white, and the edge has the colour. */
export const verdictSign = (colour: string): Recipe =>
  picture(120, 40, () =>
    polygon(
      [
        [2, 2],
        [117, 2],
        [106, 20],
        [117, 38],
        [2, 38],
      ],
      shade(colour, 1.9),
      { stroke: colour, 'stroke-width': 3, 'stroke-linejoin': 'round' },
    ),
  );

export const pill = (width: number, height: number, colour: string, more: Partial<Recipe> = {}): Recipe =>
  picture(width, height, () => rect(0, 0, width, height, colour, height / 2), {
    grid: [Math.ceil(height / 2), Math.floor(height / 2) - 1, width - 2 * Math.ceil(height / 2), 2],
    ...more,
  });

export const tab = (fill: string, width = 100, height = 64): Recipe =>
  picture(width, height, () => topRounded(0, 0, width, height, fill, 16), { grid: [20, 20, width - 40, height - 24] });

export const arrow = (size: number, colour: string, turn: 'up' | 'down' | 'right'): Recipe =>
  picture(size, size, () => {
    const degrees = { up: 0, right: 90, down: 180 }[turn];
    const d = 'M16 3 L28 16 L21 16 L21 28 L11 28 L11 16 L4 16 Z';
    return path(d, colour, {
      transform: `rotate(${degrees} ${size / 2} ${size / 2}) scale(${size / 32})`,
      stroke: '#ffffff',
      'stroke-width': 2.5,
      'stroke-linejoin': 'round',
    });
  });

/** A square of light fading outwards. */
export const glow = (size: number, colour: string): Recipe =>
  picture(size, size, () => {
    const light = gradient(
      [
        [0, colour, 0.95],
        [0.45, colour, 0.45],
        [1, colour, 0],
      ],
      'radial',
    );
    return light.define + rect(0, 0, size, size, light.fill);
  });
