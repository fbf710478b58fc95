/*
 * Draws the single pieces that scenes are put together from: trees, ground, water, mountains,
 * furniture, lights and flags. Each function returns SVG text and keeps nothing between calls.
 * Standing things take the x of their middle and the y of their foot, and most of their measures
 * are shares of one size, so they scale as a whole. Parts are joined from back to front, with
 * shade making the lighter and darker sides from one colour. Hedge, peaks and water also take
 * numbers from the air's roll, so the order of those calls settles which number each piece gets.
 */
import { mix, shade } from '../colour.ts';
import { icon } from '../icon.ts';
import { faced, shine } from '../places.ts';
import { circle, ellipse, gradient, path, polygon, rect, type Point, type Svg } from '../svg.ts';
import { across, facet, rod, shadowed, outlined, shape, turn, type Air } from './basics.ts';

/**
 * Size is close to the full height: the top ball is centred at 0.72 with a radius of 0.29, so the
 * crown ends at 1.01 of it. The trunk goes in first so that the crown hides its upper end, and the
 * darker balls precede the lighter ones on the upper left.
 */
export function tree(x: number, foot: number, size: number, crown: string): Svg {
  const leaf = (dx: number, dy: number, r: number, colour: string): Svg =>
    circle(x + dx * size, foot + dy * size, r * size, colour);
  return outlined(
    shadowed(x, foot, size * 0.42) +
      rect(x - size * 0.05, foot - size * 0.4, size * 0.1, size * 0.4, '#a0714a', 2) +
      leaf(0.16, -0.5, 0.26, shade(crown, 0.76)) +
      leaf(-0.17, -0.5, 0.25, shade(crown, 0.9)) +
      leaf(0, -0.72, 0.29, crown) +
      leaf(-0.08, -0.79, 0.17, shade(crown, 1.3)) +
      leaf(-0.2, -0.56, 0.1, shade(crown, 1.2)),
  );
}

/**
 * Three tiers are stacked from the bottom up, each painted over the tip of the one below. Snow,
 * where asked, lies on both halves of a tier.
 */
export const fir = (x: number, foot: number, size: number, colour: string, snow = false): Svg =>
  outlined(
    shadowed(x, foot, size * 0.28) +
      rect(x - size * 0.04, foot - size * 0.16, size * 0.08, size * 0.16, '#8a6444') +
      [0.14, 0.4, 0.64]
        .map((from, n) => {
          // At size 100 the tiers run from 14 to 52, from 40 to 78 and from 64 to 102 above the
          // foot, with half widths of 28, 22 and 16. The overlaps of 12 and 14 keep the trunk line
          // from showing between them.
          const [half, low, top] = [size * (0.28 - n * 0.06), foot - size * from, foot - size * (from + 0.38)];
          // The sign of to picks the side: a negative value gives the left half, a positive one
          // the right. Both halves share the edge at x.
          const side = (to: number, fill: string): Svg =>
            path(`M${x} ${top}L${x + to} ${low}Q${x + to / 2} ${low + size * 0.05} ${x} ${low}Z`, fill);
          const white = snow
            ? path(
                `M${x} ${top}L${x - half * 0.62} ${low - size * 0.13}L${x - half * 0.2} ${low - size * 0.17}L${x + half * 0.1} ${low - size * 0.1}L${x + half * 0.55} ${low - size * 0.15}Z`,
                '#ffffff',
              )
            : '';
          return side(-half, shade(colour, 1.16)) + side(half, shade(colour, 0.8)) + white;
        })
        .join(''),
  );

/** A ground that swells, with light along its top. */
export function lawn(wide: number, high: number, colour: string, swell = 8, step = 180): Svg {
  // The edge starts at -20 and the loop runs on until it has passed wide by at least one step, so
  // no gap shows on the right. With wide 400 and step 180 it adds four swells and ends at 700. In
  // each, t mirrors the curve before it, so a hump is followed by an equal dip.
  let edge = `M-20 ${-high}`;
  for (let x = -20; x < wide + step; x += step) edge += `q${step / 4} ${-swell} ${step / 2} 0t${step / 2} 0`;
  const ground = gradient([
    [0, shade(colour, 1.3)],
    [0.4, colour],
    [1, shade(colour, 0.86)],
  ]);
  // The definition has to go out together with the path, whose fill refers to it.
  return ground.define + path(`${edge}V60H-20Z`, ground.fill);
}

/** Stones from here to the front. */
export const paving = (wide: number, high: number, colour: string): Svg =>
  faced(colour, 'down', (fill) => rect(-20, -high, wide + 40, high + 40, fill), 0.82) +
  rect(-20, -high, wide + 40, 2.5, shade(colour, 1.5)) +
  [0.3, 0.62].map((part) => rect(-20, -high * (1 - part), wide + 40, 1.4, shade(colour, 0.88))).join('') +
  across(wide, 46, (x) => rod(shade(colour, 0.88), 1.4, x, -high, x + (x - wide / 2) * 0.16, 0));

/**
 * Sets bushes at uneven distances of 30 to 100 for rolls between 0 and 1. A roll of 0.5 gives a
 * size of 14 and a step of 65. Blossoms use up rolls too, so the same air gives a different row
 * with them than without.
 */
export function hedge({ wide, roll }: Air, foot: number, colour: string, blossom?: string): Svg {
  let row = '';
  for (let x = 12; x < wide; x += 30 + roll() * 70) {
    const size = 10 + roll() * 8;
    row +=
      ellipse(x, foot - size * 0.7, size * 1.3, size, shade(colour, 0.82)) +
      ellipse(x - size * 0.25, foot - size * 0.95, size * 0.85, size * 0.6, shade(colour, 1.2));
    if (blossom)
      for (let n = 0; n < 4; n++)
        row += circle(x + (roll() - 0.5) * size * 2, foot - size * (0.4 + roll() * 0.8), 2.6, blossom);
  }
  return row;
}

/** Far mountains, white on top where asked. */
export const peaks = ({ wide, roll }: Air, foot: number, high: number, colour: string, snow = true, step = 120): Svg =>
  across(wide, step, (x) => {
    // For rolls from 0 to 1, a mountain has 0.66 to 1 of the full height and a half width of 0.72
    // to 0.92 of the step. Since that is more than half a step, neighbours overlap and leave no
    // gaps at the foot.
    const [top, half] = [foot - high * (0.66 + roll() * 0.34), step * (0.72 + roll() * 0.2)];
    // Gives a point on a slope: part 0 is the peak and 1 the foot, side -1 is left and 1 right.
    // The snow uses it so that its outer corners lie exactly on the edges of the mountain.
    const down = (part: number, side: number): Point => [x + side * half * part, top + (foot - top) * part];
    return (
      facet(shade(colour, 1.16), x, top, x - half, foot, x + half, foot) +
      path(
        `M${x} ${top}L${x + half * 0.1} ${top + (foot - top) * 0.4}L${x - half * 0.06} ${foot}L${x + half} ${foot}Z`,
        shade(colour, 0.86),
      ) +
      (snow
        ? polygon(
            [
              [x, top],
              down(0.3, -1),
              [x - half * 0.12, top + (foot - top) * 0.22],
              [x, top + (foot - top) * 0.34],
              [x + half * 0.13, top + (foot - top) * 0.22],
              down(0.28, 1),
            ],
            '#ffffff',
          )
        : '')
    );
  });

/** A table with a white cloth, and what is on it. */
export const table = (x: number, foot: number, wide: number, things: readonly string[], cloth = '#ffffff'): Svg => {
  // The things share 0.8 of the width in equal slots, and each icon is moved left by half its own
  // width of 0.28. Three things on a table of 84 are centred at -22.4, 0 and 22.4; a single one
  // stands in the middle, and an empty list leaves the table bare.
  const high = wide * 0.42;
  return outlined(
    shadowed(x, foot, wide * 0.6) +
      shape(
        cloth,
        'right',
        `M${x - wide / 2} ${foot - high}L${x - wide * 0.56} ${foot}Q${x} ${foot + 6} ${x + wide * 0.56} ${foot}L${x + wide / 2} ${foot - high}Z`,
        0.8,
      ) +
      ellipse(x, foot - high, wide / 2, wide * 0.1, shade(cloth, 1.4)) +
      things
        .map((thing, n) =>
          icon(
            thing,
            x + ((n + 0.5) / things.length - 0.5) * wide * 0.8 - wide * 0.14,
            foot - high - wide * 0.25,
            wide * 0.28,
          ),
        )
        .join(''),
  );
};

/** A parasol in two colours, open to all sides. */
export function parasol(x: number, foot: number, size: number, colour: string): Svg {
  const [top, half] = [foot - size, size * 0.46];
  // From and to are shares of the half width, from -1 to 1. The five strips must meet at the same
  // values, or the sky shows between them. The hem dips to 0.25 of the size at the ribs and curves
  // up between them.
  const cloth = (from: number, to: number, fill: string): Svg =>
    path(
      `M${x} ${top}Q${x + from * half * 0.8} ${top + size * 0.05} ${x + from * half} ${top + size * 0.25}Q${x + ((from + to) / 2) * half} ${top + size * 0.2} ${x + to * half} ${top + size * 0.25}Q${x + to * half * 0.8} ${top + size * 0.05} ${x} ${top}Z`,
      fill,
    );
  return outlined(
    shadowed(x, foot, half * 0.8) +
      rect(x - 2, top, 4, size, '#b98a5c', 2) +
      cloth(-1, -0.6, colour) +
      cloth(-0.6, -0.2, '#ffffff') +
      cloth(-0.2, 0.2, shade(colour, 1.1)) +
      cloth(0.2, 0.6, '#eadfd6') +
      cloth(0.6, 1, shade(colour, 0.78)) +
      circle(x, top, 3, '#ffd45c'),
  );
}

/** A line between two points that hangs through, and what is on it. */
function hung(
  [x, y]: Point,
  [to, end]: Point,
  sag: number,
  count: number,
  thing: (x: number, y: number, n: number) => Svg,
  colour: string,
): Svg {
  // This is the same curve as the path below: a control point 2 * sag under the middle makes a
  // quadratic curve hang by sag at its lowest, just as 4 * sag * part * (1 - part) does at 0.5.
  // Change one only with the other, or the things leave the line.
  const spot = (part: number): Point => [x + (to - x) * part, y + (end - y) * part + 4 * sag * part * (1 - part)];
  return (
    path(`M${x} ${y}Q${(x + to) / 2} ${(y + end) / 2 + sag * 2} ${to} ${end}`, 'none', {
      stroke: colour,
      'stroke-width': 1.8,
    }) + Array.from({ length: count }, (_, n) => thing(...spot((n + 0.5) / count), n)).join('')
  );
}

export const FLAGS = ['#f0425c', '#ffc53d', '#3aa0e8', '#4cc38a', '#9a7be0'] as const;

/**
 * The count comes from the horizontal distance alone, one flag for about 17. The first point must
 * therefore be the left one: a negative length makes Array.from return an empty list, and only the
 * bare string is drawn.
 */
export const bunting = (from: Point, to: Point, sag = 18, colours: readonly string[] = FLAGS): Svg =>
  hung(
    from,
    to,
    sag,
    Math.round((to[0] - from[0]) / 17),
    (x, y, n) => facet(turn(colours, n), x - 7, y - 1, x + 7, y - 1, x, y + 14),
    '#8a5a3c',
  );

/**
 * A string 160 wide gets 9 bulbs, since 160 / 18 is 8.9. They sit in the middle of equal parts,
 * half a part from either end, so strings joined end to end do not put two bulbs on one spot.
 */
export const bulbs = (from: Point, to: Point, sag = 18): Svg =>
  hung(
    from,
    to,
    sag,
    Math.round((to[0] - from[0]) / 18),
    (x, y) => circle(x, y + 4, 11, '#ffd56a', { 'fill-opacity': 0.28 }) + circle(x, y + 4, 4.2, '#fff0b0'),
    '#6b4a5c',
  );

/** A flag on a pole, in the wind. */
export const flag = (x: number, foot: number, high: number, colour: string, wide = 34, mark?: string): Svg =>
  outlined(
    rect(x - 1.8, foot - high, 3.6, high, '#8a6a54', 1.5) +
      circle(x, foot - high, 4, '#ffd45c') +
      shape(
        colour,
        'right',
        `M${x + 1.8} ${foot - high + 5}q${wide * 0.3} -7 ${wide * 0.55} 0t${wide * 0.45} 0v${wide * 0.62}q${-wide * 0.2} 6 ${-wide * 0.45} 0t${-wide * 0.55} 0z`,
        0.72,
      ) +
      (mark ? icon(mark, x + wide * 0.28, foot - high + 6, wide * 0.5) : ''),
    Math.min(1.3, wide / 28),
  );

/** A long banner that hangs from its pole. */
export const banner = (x: number, foot: number, high: number, colour: string, mark: string): Svg => {
  // All of the cloth follows from the height of the pole. At 100 it is 34 wide and 57.8 long, with
  // a notch of 13.6 cut into its lower edge.
  const [wide, top] = [high * 0.34, foot - high + 6];
  return outlined(
    rect(x - 2, foot - high, 4, high, '#6b4d78', 2) +
      rect(x - wide * 0.6, top - 3, wide * 1.2, 4, '#ffd45c', 2) +
      shape(
        colour,
        'right',
        `M${x - wide / 2} ${top}h${wide}v${wide * 1.7}l${-wide / 2} ${-wide * 0.4}l${-wide / 2} ${wide * 0.4}z`,
        0.7,
      ) +
      icon(mark, x - wide * 0.34, top + wide * 0.24, wide * 0.68),
  );
};

/**
 * The glow stays outside outlined, so only the lamp itself passes through it. The cap ends 11
 * above the given height.
 */
export const lamp = (x: number, foot: number, high: number, colour = '#4a5a78'): Svg =>
  shine(x, foot - high + 4, 26, '#ffe9a0', 0.8) +
  outlined(
    rect(x - 2, foot - high + 8, 4, high - 8, colour, 1.5) +
      rect(x - 6, foot - 5, 12, 5, colour, 2) +
      rect(x - 6, foot - high - 4, 12, 15, '#fff0b0', 4) +
      path(`M${x - 9} ${foot - high - 3}L${x} ${foot - high - 11}L${x + 9} ${foot - high - 3}Z`, colour),
  );

export const bush = (x: number, foot: number, size: number, colour: string): Svg =>
  outlined(
    ellipse(x, foot - size * 0.4, size * 0.7, size * 0.5, shade(colour, 0.8)) +
      circle(x - size * 0.24, foot - size * 0.6, size * 0.36, colour) +
      circle(x + size * 0.22, foot - size * 0.55, size * 0.3, shade(colour, 0.92)) +
      ellipse(x - size * 0.28, foot - size * 0.74, size * 0.22, size * 0.14, shade(colour, 1.35)),
  );

/** Water with light on its waves. */
export function water({ wide, roll }: Air, high: number, colour: string, glint = '#ffffff'): Svg {
  let glints = '';
  for (let n = 0; n < wide / 14; n++) {
    // One roll sets depth, length and thickness together, so glints grow towards the front: at 0
    // they are 10 long and lie near the far edge, at 1 they are 36 long and lie just above zero.
    const near = roll();
    glints += rect(roll() * wide, -high + 5 + near * (high - 6), 10 + near * 26, 1.4 + near * 1.2, glint, 1, {
      'fill-opacity': 0.45,
    });
  }
  return faced(colour, 'down', (fill) => rect(-20, -high, wide + 40, high + 40, fill), 0.78) + glints;
}

export const rocketTrail = (x: number, y: number, r: number, colour: string, rays = 16): Svg =>
  shine(x, y, r * 1.1, colour, 0.55) +
  Array.from({ length: rays }, (_, n) => {
    // The rays share the full circle equally, 22.5 degrees apart for 16. Pale and full colours
    // alternate, so an odd number of rays would put two pale ones side by side where the circle
    // closes.
    const angle = (n / rays) * 2 * Math.PI;
    const [dx, dy] = [Math.cos(angle), Math.sin(angle)];
    return (
      rod(
        n % 2 ? colour : mix(colour, '#ffffff', 0.6),
        r * 0.055,
        x + dx * r * 0.28,
        y + dy * r * 0.28,
        x + dx * r * 0.84,
        y + dy * r * 0.84,
      ) + circle(x + dx * r, y + dy * r, r * 0.055, '#fff6cf')
    );
  }).join('') +
  circle(x, y, r * 0.12, '#ffffff');
