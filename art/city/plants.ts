/*
 * Draws trees, groups of trees, bushes and flowers as SVG strings, with the foot at (0, 0) and
 * nearly all measures as shares of a size. `tree` branches by kind: firs, palms and poplars have
 * shapes of their own, and the rest share the round crown that `copse` uses too. Outlines are
 * mostly larger shapes in a dark tone, painted first and then covered. Light falls from the upper
 * left, so bright parts are shifted that way.
 */
import { mix, shade } from '../paint/colour.ts';
import { cast, dice, shadow } from '../paint/iso.ts';
import { at, circle, curve, ellipse, group, path, polygon, rect, type Svg } from '../paint/svg.ts';

export type Leaves = 'plane' | 'linden' | 'cherry' | 'poplar' | 'fir' | 'birch' | 'maple' | 'palm' | 'frosted';

/**
 * Kinds without a palette are excluded by type, so a new kind in `Leaves` does not compile until
 * it has colours here or is excluded as well.
 */
const greens: Record<Exclude<Leaves, 'fir' | 'frosted' | 'palm'>, [dark: string, middle: string, light: string]> = {
  plane: ['#23803f', '#3ea64b', '#86d257'],
  linden: ['#3a8f33', '#63b93b', '#aee25c'],
  cherry: ['#d65a8e', '#f48cb2', '#ffcadd'],
  poplar: ['#237a48', '#3fa05a', '#7fd072'],
  birch: ['#5f9c2c', '#8bc63f', '#cdec78'],
  maple: ['#cf5f22', '#f08e38', '#ffc866'],
};

/** The line around a crown: its own shade, nearly black. */
const around = (dark: string): string => mix(dark, '#1d1238', 0.62);

const ground = (size: number): Svg => cast(-size * 0.12, 0, size * 1.05, size * 0.34);

/** A tree that stands at (0, 0) and is `size` high. */
export function tree(kind: Leaves, size: number): Svg {
  // The outline is a wider rectangle beneath that shows 1.2 at either side; the right half is then
  // darkened.
  const trunk = (width: number, high: number, colour = '#8f6242'): Svg =>
    rect(-width / 2 - 1.2, -high, width + 2.4, high + 1, around(shade(colour, 0.8)), 1) +
    rect(-width / 2, -high, width, high, colour) +
    rect(0, -high, width / 2, high, shade(colour, 0.76));
  if (kind === 'fir' || kind === 'frosted') {
    const line = around('#1f7a4e');
    // Snow lies on the upper half of each branch.
    const snow = (y: number, w: number, h: number): Svg =>
      path(
        curve`M0 ${y - h}L${w * 0.56} ${y - h * 0.44}Q${w * 0.38} ${y - h * 0.26} ${w * 0.2} ${y - h * 0.42}Q0 ${y - h * 0.2} ${-w * 0.2} ${y - h * 0.42}Q${-w * 0.38} ${y - h * 0.26} ${-w * 0.56} ${y - h * 0.44}z`,
        '#ffffff',
      );
    // A branch with its base at y, half as wide as 2 * w and h high. The lighter left part has no
    // stroke and covers the inner half of the outline there.
    const tier = (y: number, w: number, h: number): Svg =>
      polygon(
        [
          [0, y - h],
          [w, y],
          [-w, y],
        ],
        '#1f7a4e',
        { stroke: line, 'stroke-width': Math.min(3, size * 0.07), 'stroke-linejoin': 'round' },
      ) +
      polygon(
        [
          [0, y - h],
          [-w * 0.08, y],
          [-w, y],
        ],
        '#4fb878',
      ) +
      (kind === 'frosted' ? snow(y, w, h) : '');
    // From the lowest tier up, each overlapping the one before. The last starts at 0.58 and is
    // 0.42 high, so the tip is exactly at `size`.
    return (
      ground(size * 0.8) +
      trunk(size * 0.09, size * 0.2) +
      tier(-size * 0.14, size * 0.27, size * 0.4) +
      tier(-size * 0.36, size * 0.22, size * 0.36) +
      tier(-size * 0.58, size * 0.16, size * 0.42)
    );
  }
  if (kind === 'palm') {
    // Each leaf is drawn to the right from its base, turned there and then moved to the top of the
    // trunk. Angles that are multiples of 40 give the light green: 200, 160, 120 and 40, but not
    // 245, 300 or -10.
    const leaf = (angle: number): Svg =>
      group(
        path(
          curve`M0 0Q${size * 0.2} ${-size * 0.16} ${size * 0.38} ${size * 0.07}Q${size * 0.18} ${-size * 0.04} 0 0`,
          angle % 40 ? '#35a150' : '#7fd05a',
          { stroke: around('#23803f'), 'stroke-width': Math.min(1.2, size * 0.02), 'stroke-linejoin': 'round' },
        ),
        `translate(${size * 0.06} ${-size * 0.76}) rotate(${angle})`,
      );
    return (
      ground(size * 0.9) +
      path(
        curve`M${-size * 0.04} 0Q${size * 0.01} ${-size * 0.4} ${size * 0.04} ${-size * 0.77}h${size * 0.045}Q${size * 0.08} ${-size * 0.4} ${size * 0.05} 0z`,
        '#c08a52',
        { stroke: around('#8f6242'), 'stroke-width': Math.min(1.6, size * 0.03) },
      ) +
      [200, 160, 245, 120, 300, -10, 40].map((angle) => leaf(angle)).join('')
    );
  }
  // Firs and palms have returned by now, which is what lets the compiler accept `kind` as a key of
  // the palettes.
  const [dark, middle, light] = greens[kind];
  const line = around(dark);
  const thin = Math.min(1.5, size * 0.04);
  if (kind === 'poplar') {
    const crown = (x: number, rx: number, ry: number, colour: string): Svg => ellipse(x, -size * 0.56, rx, ry, colour);
    return (
      ground(size * 0.7) +
      trunk(size * 0.08, size * 0.24) +
      crown(0, size * 0.2 + thin, size * 0.43 + thin, line) +
      crown(0, size * 0.2, size * 0.43, dark) +
      crown(-size * 0.035, size * 0.155, size * 0.38, middle) +
      crown(-size * 0.08, size * 0.07, size * 0.26, light)
    );
  }
  const ball = ballOf(size);
  // All outline circles come before any leaves, so the lines inside the crown are covered and one
  // rim remains. For other kinds than birch, `undefined` lets the trunk take its default colour.
  return (
    ground(size) +
    trunk(size * 0.11, size * 0.34, kind === 'birch' ? '#efe9dc' : undefined) +
    crown.map((one) => ball(one, line, thin)).join('') +
    leavesOf(size, [dark, middle, light])
  );
}

/**
 * Turns shares into a circle, while `more` is added unscaled. At size 50 the ball [0.01, 0.66,
 * 0.29] lies at (0.5, -33) with radius 14.5, or 16 with an outline of 1.5.
 */
const ballOf =
  (size: number) =>
  ([x, y, r]: Ball, colour: string, more = 0): Svg =>
    circle(x * size, -y * size, r * size + more, colour);

/**
 * The middle tone repeats the crown at 0.8 of each radius, shifted up and left, which leaves the
 * dark tone showing at the lower right.
 */
function leavesOf(size: number, [dark, middle, light]: readonly string[]): Svg {
  const ball = ballOf(size);
  return (
    crown.map((one) => ball(one, dark)).join('') +
    crown.map(([x, y, r]) => ball([x - 0.035, y + 0.045, r * 0.8], middle)).join('') +
    glints.map((one) => ball(one, light)).join('')
  );
}

/**
 * Poplars are left out because their crown is made of ellipses, not of the shared balls.
 */
export type RoundLeaves = Exclude<keyof typeof greens, 'poplar'>;

/** Trees so close that they are one shape from afar, with one line around all: by the place of each foot, and its size. */
export function copse(kind: RoundLeaves, trees: readonly (readonly [x: number, y: number, size: number])[]): Svg {
  // They stay behind the houses: lighter than a tree that stands alone.
  const leaves = greens[kind].map((colour) => mix(colour, kind === 'cherry' ? '#ffd3de' : '#b4dc6c', 0.2));
  const line = mix(greens[kind][0], '#1d1238', 0.34);
  // Paints one layer for all trees before the next begins, so no outline cuts through a
  // neighbour's leaves. Within a layer, later trees cover earlier ones.
  const each = (draw: (size: number) => Svg): Svg => trees.map(([x, y, size]) => at(x, y, draw(size))).join('');
  return (
    group(
      each((size) => cast(-size * 0.14, 0, size * 1.15, size * 0.42, 1)),
      undefined,
      { opacity: 0.34 },
    ) +
    each((size) => rect(-size * 0.06, -size * 0.3, size * 0.12, size * 0.31, '#7c5a44')) +
    each((size) => crown.map((one) => ballOf(size)(one, line, 1.5)).join('')) +
    each((size) => leavesOf(size, leaves))
  );
}

/**
 * Shares of the tree's size, with y counted upward; `ballOf` flips it for SVG.
 */
type Ball = readonly [x: number, y: number, r: number];

/** What a round crown is made of, and where the sun meets it. */
const crown: readonly Ball[] = [
  [0.2, 0.42, 0.19],
  [-0.21, 0.43, 0.2],
  [0, 0.4, 0.2],
  [0.01, 0.66, 0.29],
];
const glints: readonly Ball[] = [
  [-0.1, 0.8, 0.12],
  [-0.28, 0.52, 0.07],
  [-0.2, 0.68, 0.05],
];

/** A low bush at (0, 0), with blossoms when a colour is given. */
export function bush(size: number, blossom?: string): Svg {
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
  const balls = [
    [-0.24, -0.22, 0.25],
    [0.24, -0.2, 0.23],
    [0, -0.34, 0.32],
  ] as const;
  // Called twice, first 1.2 larger as the outline, then as the filling. Here y is already
  // negative, unlike in a `Ball`.
  const round = (more: number, colour: string): Svg =>
    balls.map(([x, y, r]) => circle(x * size, y * size, r * size + more, colour)).join('');
  return (
    shadow(size * 0.14, 0, size * 0.58, size * 0.2, 0.28) +
    round(1.2, around('#2f8a3c')) +
    round(0, '#2f8a3c') +
    circle(-size * 0.04, -size * 0.38, size * 0.26, '#55b346') +
    circle(-size * 0.27, -size * 0.27, size * 0.16, '#55b346') +
    circle(-size * 0.1, -size * 0.47, size * 0.13, '#a4dc5e') +
    dots
  );
}

/** Grass tufts and small flowers within a radius around (0, 0). */
export function meadow(
  radius: number,
  seed: number,
  colours: readonly string[] = ['#ffffff', '#ffe27a', '#ffc2d1'],
): Svg {
  // The same seed gives the same flowers, as each takes two rolls in a fixed order.
  const roll = dice(seed);
  return Array.from({ length: 9 }, (_, n) => {
    const angle = roll() * 6.28;
    // The root spreads flowers evenly over the area: a roll of 0.25 lands at half the radius,
    // within which a quarter of the circle lies.
    const r = Math.sqrt(roll()) * radius;
    return circle(Math.cos(angle) * r, Math.sin(angle) * r * 0.57, 1.3, colours[n % colours.length]);
  }).join('');
}
