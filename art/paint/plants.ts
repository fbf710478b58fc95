/*
 * Paints trees, bushes and flowers as strings of SVG around a point on the ground. The y axis runs
 * downwards, so whatever grows has a negative y. Later shapes cover earlier ones, which is why the
 * shadow comes first and the light patches near the end. In `tree`, firs and palms return early
 * with colours of their own, while the other kinds take three colours from a table.
 */
import { shade } from './colour.ts';
import { dice, shadow } from './iso.ts';
import { circle, curve, ellipse, group, path, polygon, rect, type Svg } from './svg.ts';

export type Leaves = 'plane' | 'linden' | 'cherry' | 'poplar' | 'fir' | 'birch' | 'maple' | 'palm' | 'frosted';

/**
 * A new kind needs a row here, unless `tree` handles it before the lookup and it is excluded here
 * as well.
 */
const greens: Record<Exclude<Leaves, 'fir' | 'frosted' | 'palm'>, [dark: string, middle: string, light: string]> = {
  plane: ['#3f9a50', '#5bb560', '#8ad27d'],
  linden: ['#52a646', '#76c258', '#a6dd7f'],
  cherry: ['#e887a6', '#f4a9bf', '#fdd0dc'],
  poplar: ['#3c9457', '#55ae66', '#83ca83'],
  birch: ['#6fb544', '#93cd5c', '#bfe486'],
  maple: ['#e08a3a', '#f0a94e', '#fbcb7c'],
};

const ground = (size: number): Svg => shadow(size * 0.14, size * 0.01, size * 0.36, size * 0.15, 0.2);

/** A tree that stands at (0, 0) and is `size` high. */
export function tree(kind: Leaves, size: number): Svg {
  const trunk = (width: number, high: number, colour = '#8f6242'): Svg =>
    rect(-width / 2, -high, width, high, colour) + rect(0, -high, width / 2, high, shade(colour, 1.2));
  if (kind === 'fir' || kind === 'frosted') {
    // Snow lies on the upper half of each branch.
    const snow = (y: number, w: number, h: number): Svg =>
      path(
        curve`M0 ${y - h}L${w * 0.56} ${y - h * 0.44}Q${w * 0.38} ${y - h * 0.26} ${w * 0.2} ${y - h * 0.42}Q0 ${y - h * 0.2} ${-w * 0.2} ${y - h * 0.42}Q${-w * 0.38} ${y - h * 0.26} ${-w * 0.56} ${y - h * 0.44}z`,
        '#ffffff',
      );
    // `y` is the foot of the tier, `h` its height and `w` half its width. The snow's outer corners
    // lie on the slopes: 0.44 of the way up, a triangle is still 0.56 of its width.
    const tier = (y: number, w: number, h: number): Svg =>
      polygon(
        [
          [0, y - h],
          [w, y],
          [-w, y],
        ],
        '#3a8c62',
      ) +
      polygon(
        [
          [0, y - h],
          [w, y],
          [w * 0.15, y],
        ],
        '#57a878',
      ) +
      (kind === 'frosted' ? snow(y, w, h) : '');
    // From the bottom up, so that each tier covers the tip of the one below. The last has its foot
    // at 0.58 and is 0.42 high, which brings the top to exactly `size`.
    return (
      ground(size * 0.8) +
      trunk(size * 0.09, size * 0.2) +
      tier(-size * 0.14, size * 0.27, size * 0.4) +
      tier(-size * 0.36, size * 0.22, size * 0.36) +
      tier(-size * 0.58, size * 0.16, size * 0.42)
    );
  }
  if (kind === 'palm') {
    // Drawn from its own origin, then turned, then moved to the top of the trunk; the other order
    // would swing it around the foot of the tree. Angles that divide by 40, such as 200 or 120,
    // get the lighter green.
    const leaf = (angle: number): Svg =>
      group(
        path(
          curve`M0 0Q${size * 0.2} ${-size * 0.16} ${size * 0.38} ${size * 0.07}Q${size * 0.18} ${-size * 0.04} 0 0`,
          angle % 40 ? '#4fae62' : '#74c878',
        ),
        `translate(${size * 0.06} ${-size * 0.76}) rotate(${angle})`,
      );
    return (
      ground(size * 0.9) +
      path(
        curve`M${-size * 0.04} 0Q${size * 0.01} ${-size * 0.4} ${size * 0.04} ${-size * 0.77}h${size * 0.045}Q${size * 0.08} ${-size * 0.4} ${size * 0.05} 0z`,
        '#b98a5c',
      ) +
      [200, 160, 245, 120, 300, -10, 40].map((angle) => leaf(angle)).join('')
    );
  }
  // Safe to look up only after the returns above, which narrow `kind` to the keys of the table.
  const [dark, middle, light] = greens[kind];
  if (kind === 'poplar') {
    const crown = (x: number, rx: number, ry: number, colour: string): Svg => ellipse(x, -size * 0.56, rx, ry, colour);
    return (
      ground(size * 0.7) +
      trunk(size * 0.08, size * 0.24) +
      crown(0, size * 0.2, size * 0.43, dark) +
      crown(-size * 0.03, size * 0.15, size * 0.37, middle) +
      crown(-size * 0.07, size * 0.07, size * 0.26, light)
    );
  }
  // Takes shares of `size`, with y counted upwards, unlike the rest of the file.
  const ball = (x: number, y: number, r: number, colour: string): Svg => circle(x * size, -y * size, r * size, colour);
  // Dark, middle, light: the order makes the crown look round. An `undefined` colour lets `trunk`
  // fall back to its brown.
  return (
    ground(size) +
    trunk(size * 0.1, size * 0.4, kind === 'birch' ? '#dcd8cf' : undefined) +
    ball(0.13, 0.5, 0.21, dark) +
    ball(-0.15, 0.5, 0.2, dark) +
    ball(0, 0.68, 0.28, dark) +
    ball(-0.03, 0.7, 0.24, middle) +
    ball(-0.17, 0.53, 0.14, middle) +
    ball(0.1, 0.54, 0.13, middle) +
    ball(-0.1, 0.78, 0.12, light) +
    ball(-0.2, 0.58, 0.06, light)
  );
}

/** A low bush at (0, 0), with blossoms when a colour is given. */
export function bush(size: number, blossom?: string): Svg {
  // An empty string counts as no blossom too.
  const dots = blossom
    ? (
        [
          [-0.25, -0.42],
          [0.12, -0.56],
          [0.3, -0.28],
          [-0.05, -0.24],
        ] as const
      )
        .map(([x, y]) => circle(x * size, y * size, size * 0.08, blossom))
        .join('')
    : '';
  return (
    shadow(size * 0.08, 0, size * 0.55, size * 0.2) +
    circle(-size * 0.24, -size * 0.22, size * 0.25, '#4aa455') +
    circle(size * 0.24, -size * 0.2, size * 0.23, '#4aa455') +
    circle(0, -size * 0.34, size * 0.32, '#5fb863') +
    circle(-size * 0.1, -size * 0.42, size * 0.16, '#8fd384') +
    dots
  );
}

/** Grass tufts and small flowers within a radius around (0, 0). */
export function meadow(
  radius: number,
  seed: number,
  colours: readonly string[] = ['#ffffff', '#ffe27a', '#ffc2d1'],
): Svg {
  const roll = dice(seed);
  return Array.from({ length: 9 }, (_, n) => {
    const angle = roll() * 6.28;
    // The root spreads flowers evenly over the area: a roll of 0.25 gives half the radius, and
    // that inner circle holds a quarter of the ground.
    const r = Math.sqrt(roll()) * radius;
    return circle(Math.cos(angle) * r, Math.sin(angle) * r * 0.57, 1.3, colours[n % colours.length]);
  }).join('');
}
