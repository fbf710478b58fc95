/*
 * Makes roofs, pillars, towers and other parts of buildings. A part takes its place on the ground
 * plan and comes back as a solid: the ranges of columns, rows and heights it fills, with its
 * finished drawing. Angular parts project each corner themselves; round ones are drawn in screen
 * units around (0, 0) and handed on with their position. The player sees the wall at the lowest
 * row, called left, and the one at the highest column, called right, and the tones follow from
 * that. Details for a wall use the wall's own x and y.
 */
import { shade } from '../paint/colour.ts';
import { LEFT, LINE, lined, RIGHT, SLAB, standing, type Wall } from './house.ts';
import { icon } from '../paint/icon.ts';
import { project, shadow, SLOPE } from '../paint/iso.ts';
import type { Solid } from '../paint/stack.ts';
import { circle, curve, ellipse, path, polygon, rect, stroke, type Point, type Svg } from '../paint/svg.ts';

/** Parts of which public buildings, landmarks and towers are put together. */

export interface Plan {
  /**
   * The corner with the lowest column and row; `width` extends from it along the columns, `depth`
   * along the rows.
   */
  column: number;
  row: number;
  width: number;
  depth: number;
}

export const plan = (column: number, row: number, width: number, depth = width): Plan => ({
  column,
  row,
  width,
  depth,
});

/**
 * Moves all four edges outwards and keeps the middle: plan(10, 10, 40) grown by 3 is 46 wide and
 * starts at (7, 7). A negative `by` shrinks it.
 */
export const grown = ({ column, row, width, depth }: Plan, by: number): Plan =>
  plan(column - by, row - by, width + 2 * by, depth + 2 * by);

export const middle = ({ column, row, width, depth }: Plan): [number, number] => [column + width / 2, row + depth / 2];

/**
 * `top` is an absolute height, not one above `base`.
 */
const room = ({ column, row, width, depth }: Plan, base: number, top: number) => ({
  column: [column, column + width] as const,
  row: [row, row + depth] as const,
  height: [base, top] as const,
});

/** A roof with four slopes; with a flat part in the middle when `share` is below 1. */
export function hipRoof(at: Plan, base: number, rise: number, colour: string, share = 1): Solid {
  const { column, row, width, depth } = at;
  // How far the flat part lies inside the eaves. At 60 by 40 a share of 1 gives 20, which leaves a
  // ridge 20 long, or a mere point on a square plan; a share of 0.5 gives 10 and a flat part of 40
  // by 20.
  const inset = (Math.min(width, depth) / 2) * share;
  const p = (c: number, r: number, z = 0): Point => project(column + c, row + r, base + z);
  const inner = [
    p(inset, depth - inset, rise),
    p(width - inset, depth - inset, rise),
    p(width - inset, inset, rise),
    p(inset, inset, rise),
  ];
  const lines = (isLeft: boolean): Svg =>
    [0.25, 0.5, 0.75]
      .map((part) => {
        // Going in and up by the same share keeps the line on the slope.
        const [i, z] = [inset * part, rise * part];
        const line = isLeft ? [p(i, i, z), p(width - i, i, z)] : [p(width - i, i, z), p(width - i, depth - i, z)];
        return stroke(line, shade(colour, isLeft ? 0.84 : 0.6), 1);
      })
      .join('');
  // The two far slopes come first and the near ones last, so that the near ones win where they
  // overlap.
  const draw =
    lined(
      polygon([p(0, depth), p(width, depth), inner[1], inner[0]], shade(colour, 1.05)) +
        polygon([p(0, 0), p(0, depth), inner[0], inner[3]], shade(colour, 1.2)) +
        polygon(inner, shade(colour, 1.22)) +
        polygon([p(0, 0), p(width, 0), inner[2], inner[3]], LEFT.tint(colour)) +
        polygon([p(width, 0), p(width, depth), inner[1], inner[2]], RIGHT.tint(shade(colour, 1.06))),
    ) +
    lines(true) +
    lines(false) +
    stroke([p(0, 0), p(width, 0), p(width, depth)], '#ffffff', 1.2, { 'stroke-opacity': 0.45 });
  return { ...room(at, base, base + rise), draw };
}

/** A roof with a gable towards the player: to the left wall or the right one. */
export function gableRoof(
  at: Plan,
  base: number,
  rise: number,
  colour: string,
  gableLeft: boolean,
  wall: string,
  badge?: string,
): Solid {
  const { column, row, width, depth } = at;
  const p = (c: number, r: number, z = 0): Point => project(column + c, row + r, base + z);
  // The third point is the tip; the white edging below relies on that to run foot, tip, foot.
  const gable = gableLeft
    ? [p(0, 0), p(width, 0), p(width / 2, 0, rise)]
    : [p(width, 0), p(width, depth), p(width, depth / 2, rise)];
  const slope = gableLeft
    ? polygon(
        [p(width, 0), p(width, depth), p(width / 2, depth, rise), p(width / 2, 0, rise)],
        RIGHT.tint(shade(colour, 1.06)),
      ) + polygon([p(0, 0), p(0, depth), p(width / 2, depth, rise), p(width / 2, 0, rise)], shade(colour, 1.24))
    : polygon([p(0, depth), p(width, depth), p(width, depth / 2, rise), p(0, depth / 2, rise)], shade(colour, 1.24)) +
      polygon([p(0, 0), p(width, 0), p(width, depth / 2, rise), p(0, depth / 2, rise)], LEFT.tint(shade(colour, 1.1)));
  // At a given share of the rise, the slope has come in by half that share of the plan: halfway up
  // a roof 100 wide, the line lies at column 75.
  const tiles = [0.25, 0.5, 0.75].map((part) =>
    gableLeft
      ? stroke(
          [p(width * (1 - part / 2), 0, rise * part), p(width * (1 - part / 2), depth, rise * part)],
          shade(colour, 0.6),
          1,
        )
      : stroke(
          [p(0, (depth * part) / 2, rise * part), p(width, (depth * part) / 2, rise * part)],
          shade(colour, 0.84),
          1,
        ),
  );
  // Takes shares along the ridge and up the slope. Row and height grow together with `up`, which
  // keeps the pane in the plane of the roof.
  const light = (from: number, to: number): Point[] =>
    [
      [from, 0.3],
      [to, 0.3],
      [to, 0.66],
      [from, 0.66],
    ].map(([c, up]) => p(width * c, (depth * up) / 2, rise * up));
  // Only a long slope towards the player has room for them.
  const skylights =
    gableLeft || width < 100
      ? ''
      : [0.5, 0.66, 0.82]
          .map((from) => polygon(light(from, from + 0.09), LEFT.glass, { stroke: '#ffffff', 'stroke-width': 2 }))
          .join('');
  const [x, y] = gableLeft ? p(width / 2, 0, rise * 0.36) : p(width, depth / 2, rise * 0.36);
  // The disc's radius is 1.15 r, and half the diagonal of the icon's square, 1.6 r wide, is 1.13
  // r, so its corners just stay on the disc.
  const r = rise * 0.3;
  const draw =
    lined(slope + polygon(gable, (gableLeft ? LEFT : RIGHT).tint(wall))) +
    tiles.join('') +
    skylights +
    stroke([gable[0], gable[2], gable[1]], '#ffffff', 2.6) +
    stroke([gable[0], gable[1]], '#ffffff', 1.6) +
    (badge ? circle(x, y, r * 1.15, '#ffffff') + icon(badge, x - r * 0.8, y - r * 0.8, r * 1.6) : '');
  return { ...room(at, base, base + rise), draw };
}

/** A round pillar. */
export function pillar(column: number, row: number, z: number, r: number, high: number, colour = '#f6f2e8'): Solid {
  // The pillar's head is drawn twice: within `lined` for the outline, and again at the end because
  // the shaded strip on the right runs up over it.
  const draw =
    lined(
      ellipse(0, 0, r * 1.5, r * 1.5 * SLOPE, shade(colour, 0.86)) +
        path(curve`M${-r} 0v${-high}h${2 * r}v${high}a${r} ${r * SLOPE} 0 0 1 ${-2 * r} 0z`, LEFT.tint(colour)) +
        ellipse(0, -high, r * 1.5, r * 1.5 * SLOPE, shade(colour, 1.2)),
      2,
    ) +
    path(
      curve`M${-r * 0.2} ${r * 0.5}v${-high}h${r * 1.2}v${high - r * 0.5}a${r} ${r * SLOPE} 0 0 1 ${-r * 1.2} ${r * 0.5}z`,
      RIGHT.tint(colour),
    ) +
    ellipse(0, -high, r * 1.5, r * 1.5 * SLOPE, shade(colour, 1.2));
  return standing(column, row, z, r, high, draw);
}

/** Pillars before a left wall. */
export function colonnade(
  from: readonly [number, number],
  long: number,
  count: number,
  z: number,
  r: number,
  high: number,
  colour?: string,
): Solid[] {
  // The first pillar stands at the start and the last at the end, with count - 1 gaps between: 4
  // over a length of 60 are 20 apart. `count` has to be at least 2, as a single pillar would mean
  // 0 / 0.
  return Array.from({ length: count }, (_, n) =>
    pillar(from[0] + (n * long) / (count - 1), from[1], z, r, high, colour),
  );
}

/** Broad steps up to a door in a left wall. */
export function steps(at: Plan, high: number, count = 4, colour = '#e9e4d8'): Solid {
  const { column, row, width, depth } = at;
  let draw = '';
  // Each step is a block that reaches to the very back, and the next covers its rear, hence from
  // the lowest up. With 12 high and 20 deep, the second of four begins 5 in and goes from 3 to 6.
  for (let n = 0; n < count; n++) {
    const [top, base] = [(high * (n + 1)) / count, (high * n) / count];
    const [c1, r0] = [column + width, row + depth * (n / count)];
    draw +=
      polygon(
        [project(column, r0, base), project(c1, r0, base), project(c1, r0, top), project(column, r0, top)],
        LEFT.tint(colour),
      ) +
      polygon(
        [project(c1, r0, base), project(c1, row + depth, base), project(c1, row + depth, top), project(c1, r0, top)],
        RIGHT.tint(colour),
      ) +
      polygon(
        [
          project(column, r0, top),
          project(c1, r0, top),
          project(c1, row + depth, top),
          project(column, row + depth, top),
        ],
        shade(colour, 1.3),
      );
  }
  return { ...room(at, 0, high), draw: lined(draw, 2.4) };
}

/** A round tower; its bands run around it at the given heights. */
export function drum(
  column: number,
  row: number,
  base: number,
  r: number,
  high: number,
  colour: string,
  options: { roof?: string; windows?: number; rows?: number; bands?: string } = {},
): Solid {
  const { roof = shade(colour, 1.35), windows = 0, rows = 1, bands } = options;
  const ry = r * SLOPE;
  // A strip of wall between two angles on the flattened circle: pi is the left edge, half of it
  // the front, and 0 the right edge.
  const slice = (from: number, to: number, fill: string): Svg => {
    const [a, b] = [Math.cos(from) * r, Math.cos(to) * r];
    const [ya, yb] = [Math.sin(from) * ry, Math.sin(to) * ry];
    return path(
      curve`M${a} ${ya}v${-high}A${r} ${ry} 0 0 0 ${b} ${yb - high}v${high}A${r} ${ry} 0 0 1 ${a} ${ya}z`,
      fill,
    );
  };
  // From the left edge over the front to the right edge: light, middle, dark.
  const tones = [1.02, 1.08, 0.98, 0.88, 0.77, 0.7];
  // Six tones of 30 degrees fill the visible half, so their number has to match the 6 in the
  // angles. Each slice runs 0.02 into the next, which keeps the seams closed.
  let draw =
    (base <= SLAB && r > 14 ? shadow(r * 0.42, r * 0.06, r * 1.12, ry * 1.05, 0.3) : '') +
    lined(
      tones
        .map((tone, n) =>
          slice(Math.PI - (n * Math.PI) / 6, Math.PI - ((n + 1) * Math.PI) / 6 - 0.02, shade(colour, tone)),
        )
        .join('') + (roof === 'none' ? '' : ellipse(0, -high, r, ry, roof)),
    );
  for (let k = 0; k < rows; k++) {
    for (let n = 0; n < windows; n++) {
      const angle = Math.PI - ((n + 0.5) * Math.PI) / windows;
      // Narrower towards the edges, where the wall turns away: with a radius of 30 and 6 windows
      // about 2.5, 6.7 and 9.2 from the edge to the middle.
      const wide = (Math.abs(Math.sin(angle)) * r * 1.9) / windows;
      if (wide < 1.4) continue;
      const tall = (high / rows) * 0.52;
      // The sine lowers the windows along the curve of the wall. Glass starts 0.24 down its row
      // and takes 0.52 of it, which leaves 0.24 below.
      const [x, y] = [Math.cos(angle) * r, Math.sin(angle) * ry - high + (high / rows) * (k + 0.24)];
      draw += rect(x - wide / 2, y, wide, tall, n < windows / 2 ? LEFT.glass : RIGHT.glass, 1);
    }
    if (bands)
      draw += path(
        curve`M${-r} ${-high + (high * k) / rows}a${r} ${ry} 0 0 0 ${2 * r} 0v2a${r} ${ry} 0 0 1 ${-2 * r} 0z`,
        bands,
      );
  }
  // Once more, now above the windows and bands; the first one took part in the outline.
  draw += roof === 'none' ? '' : ellipse(0, -high, r, ry, roof);
  return standing(column, row, base, r, high, draw);
}

/** Half a ball on a round base, with a small top. */
export function dome(
  column: number,
  row: number,
  base: number,
  r: number,
  colour: string,
  { tall = 1, top = '#ffd867' }: { tall?: number; top?: string } = {},
): Solid {
  const [ry, high] = [r * SLOPE, r * tall];
  // A dome's outline `k` times as wide with its middle at `x`; the height stays full whatever `k`
  // is.
  const shape = (k: number, x: number, fill: string): Svg =>
    path(
      curve`M${x - r * k} 0C${x - r * k} ${-high * 0.75} ${x - r * k * 0.5} ${-high} ${x} ${-high}S${x + r * k} ${-high * 0.75} ${x + r * k} 0A${r * k} ${ry * k} 0 0 1 ${x - r * k} 0z`,
      fill,
    );
  // The lower ends lie on the front of the base ellipse: at 0.36 of the radius to the side, it is
  // sqrt(1 - 0.36 * 0.36) = 0.93 of `ry` down.
  const ribs = [0.36, 0.74].map((k) =>
    path(
      curve`M0 ${-high}C${-r * k} ${-high * 0.9} ${-r * k} ${-high * 0.4} ${-r * k} ${ry * Math.sqrt(1 - k * k)}M0 ${-high}C${r * k} ${-high * 0.9} ${r * k} ${-high * 0.4} ${r * k} ${ry * Math.sqrt(1 - k * k)}`,
      'none',
      { stroke: shade(colour, 0.82), 'stroke-width': 1 },
    ),
  );
  // The plain shape spans -0.94 r to 0.66 r, so the dark one below it stays visible mainly at the
  // right; the light one sits further left.
  const draw =
    lined(shape(1, 0, shade(colour, 0.74))) +
    shape(0.8, -r * 0.14, colour) +
    shape(0.34, -r * 0.26, shade(colour, 1.4)) +
    ribs.join('') +
    rect(-1.6, -high - 9, 3.2, 10, shade(top, 0.8)) +
    circle(0, -high - 10, 3, top);
  return standing(column, row, base, r, high + 12, draw);
}

export function spire(column: number, row: number, base: number, r: number, high: number, colour: string): Solid {
  const ry = r * SLOPE;
  const draw =
    lined(path(curve`M${-r} 0L0 ${-high}L${r} 0A${r} ${ry} 0 0 1 ${-r} 0z`, shade(colour, 1.1)), 3) +
    path(curve`M${r * 0.1} ${ry}L0 ${-high}L${r} 0A${r} ${ry} 0 0 1 ${r * 0.1} ${ry}z`, RIGHT.tint(colour)) +
    circle(0, -high, 2, '#ffd867');
  return standing(column, row, base, r, high, draw);
}

export function flag(column: number, row: number, z: number, high: number, colour: string): Solid {
  // The cloth grows with the pole: 0.66 of `high` wide and 0.3 tall. The pole is a dark bar with a
  // lighter one inside, which leaves an edge of 1 on either side.
  const draw =
    rect(-1.9, -high, 3.8, high, LINE) +
    rect(-0.9, -high, 1.8, high, '#e6dfd8') +
    path(
      curve`M1 ${-high}q${high * 0.18} ${high * 0.08} ${high * 0.36} 0t${high * 0.3} 0v${high * 0.3}q${-high * 0.16} ${high * 0.07} ${-high * 0.3} 0t${-high * 0.36} 0z`,
      colour,
      { stroke: LINE, 'stroke-width': 1.4, 'stroke-linejoin': 'round' },
    ) +
    circle(0, -high, 1.8, '#ffd867');
  return standing(column, row, z, 2, high, draw);
}

/** A clock on a wall, `x` and `y` on the wall. */
export const clock = (x: number, y: number, r: number): Svg =>
  circle(x, y, r, '#ffffff') +
  circle(x, y, r * 0.86, '#24577f') +
  circle(x, y, r * 0.76, '#fdfaf0') +
  stroke(
    [
      [x, y - r * 0.5],
      [x, y],
      [x + r * 0.38, y + r * 0.18],
    ],
    '#163a5c',
    Math.max(1, r * 0.14),
  );

/** A tall arch to walk or look through, drawn on a wall. */
export const arch = (x: number, bottom: number, width: number, high: number, fill: string, rim?: string): Svg => {
  // The sides rise by high - r before the half circle begins, so `high` has to be at least half
  // the width: 20 wide and 30 high means sides of 20 and a radius of 10.
  const r = width / 2;
  const shape = (by: number, colour: string): Svg =>
    path(
      curve`M${x - r - by} ${bottom}v${-(high - r)}a${r + by} ${r + by} 0 0 1 ${2 * (r + by)} 0v${high - r}z`,
      colour,
    );
  return (rim ? shape(2, rim) : '') + shape(0, fill);
};

/** Different drawings for the two walls. */
export const walls =
  (left: Wall, right: Wall): Wall =>
  (side, length, height) =>
    (side.isLeft ? left : right)(side, length, height);
