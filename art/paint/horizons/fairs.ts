/*
 * Composes four festive scenes as SVG strings: a funfair, a winter fair, river lanterns and
 * fireworks. The big top and the wheel belong to the funfair, while the other scenes declare their
 * own small helpers inside draw. Terms are joined from back to front, so boats cover their
 * passengers' legs and falling snow lies over the fair. Rows from across vary by n, which can be
 * negative, and several sums depend on that sign. The snow takes its positions and sizes from
 * air.roll().
 */
import { mix, shade } from '../colour.ts';
import { icon } from '../icon.ts';
import { faced, shine, standing } from '../places.ts';
import { circle, ellipse, path, rect, stroke, type Svg } from '../svg.ts';
import { across, facet, rod, shadowed, outlined, shape, turn, type Land } from './basics.ts';
import { skyline, stall } from './buildings.ts';
import { folk } from './folk.ts';
import { tree, fir, lawn, paving, peaks, FLAGS, bunting, flag, water, rocketTrail } from './things.ts';

const bigTop = (x: number, foot: number, wide: number, colour: string): Svg => {
  const [high, half] = [wide * 0.42, wide / 2];
  // Cuts walls and roof at the same fractions of the width, so their stripes line up. With 9
  // strips the outer two both take the tent's colour, and strip 4 straddles x. The shade falls
  // with n, to 0.72 at the right edge for both parts. Roof offsets are stretched by 1.08 to
  // overhang the walls.
  const strip = (n: number, count: number, top: boolean): Svg => {
    const [a, b] = [-half + (wide * n) / count, -half + (wide * (n + 1)) / count];
    const fill = n % 2 ? '#fff8ea' : colour;
    return top
      ? path(
          `M${x} ${foot - high - wide * 0.34}L${x + a * 1.08} ${foot - high}L${x + b * 1.08} ${foot - high}Z`,
          shade(fill, 1.12 - n * 0.05),
        )
      : facet(shade(fill, 1 - n * 0.035), x + a, foot - high, x + b, foot - high, x + b, foot, x + a, foot);
  };
  // The roof follows the entrance, and the scallops follow the roof to cover the seam at the
  // eaves. Their diameter, 0.12 of the width, equals their spacing of 1.08 / 9, so they just
  // touch; changing the 9 means changing the radius as well.
  return outlined(
    shadowed(x, foot, half * 1.1) +
      Array.from({ length: 9 }, (_, n) => strip(n, 9, false)).join('') +
      path(
        `M${x} ${foot - high}Q${x - wide * 0.08} ${foot - high * 0.4} ${x - wide * 0.17} ${foot}H${x + wide * 0.17}Q${x + wide * 0.08} ${foot - high * 0.4} ${x} ${foot - high}Z`,
        '#6b2a3c',
      ) +
      Array.from({ length: 9 }, (_, n) => strip(n, 9, true)).join('') +
      Array.from({ length: 9 }, (_, n) =>
        circle(
          x + (-half + (wide * (n + 0.5)) / 9) * 1.08,
          foot - high,
          wide * 0.06,
          n % 2 ? shade(colour, 0.9) : '#ffd45c',
        ),
      ).join('') +
      flag(x, foot - high - wide * 0.32, wide * 0.2, '#3aa0e8', wide * 0.2),
  );
};

const wheel = (x: number, foot: number, r: number): Svg => {
  // Puts the hub so that the rim clears the ground by 18, leaving room for the cabins: with foot
  // -26 and r 66 the hub is at -110 and the rim's lowest point at -44.
  const y = foot - r - 18;
  // Ten points 36 degrees apart, starting at the right and going clockwise because y grows
  // downwards.
  const spots = Array.from(
    { length: 10 },
    (_, n) => [x + r * Math.cos((n * Math.PI) / 5), y + r * Math.sin((n * Math.PI) / 5)] as const,
  );
  return (
    rod('#b5485a', 6, x - r * 0.5, foot, x, y, x + r * 0.5, foot) +
    circle(x, y, r, 'none', { stroke: '#f0647a', 'stroke-width': 5 }) +
    circle(x, y, r * 0.82, 'none', { stroke: '#ffd45c', 'stroke-width': 2.5 }) +
    spots.map((spot) => stroke([[x, y], spot], '#f7a0ac', 2.4)).join('') +
    spots
      .map(([sx, sy], n) => {
        const colour = turn(FLAGS, n);
        // Offsets are added straight to the rim point without turning them, so a cabin hangs
        // upright wherever it is on the wheel.
        return (
          faced(colour, 'right', (fill) => rect(sx - 9, sy + 2, 18, 13, fill, 5), 0.7) +
          path(`M${sx - 11} ${sy + 3}Q${sx} ${sy - 9} ${sx + 11} ${sy + 3}Z`, shade(colour, 1.3)) +
          rect(sx - 6, sy + 4, 12, 4, '#fff6d8', 1.5)
        );
      })
      .join('') +
    circle(x, y, 10, '#ffd45c') +
    icon('star', x - 7, y - 7, 14)
  );
};

/** The funfair, with its wheel and its tents. */
export const funfair: Land = {
  sky: ['#7fd0f0', '#fff0c0'],
  sun: [0.14, '#ffd24a'],
  // The wheel takes n = 0, tents the odd places and trees the other even ones. For the tents (n -
  // 1) / 2 turns 1, 3, 5 into 0, 1, 2, so neighbours take consecutive colours. The bunting reaches
  // 75 to both sides on a spacing of 150, so its strings meet end to end.
  draw: (air) =>
    skyline(air, -30, 40, 90, air.seen('#f0a04a', 0.35)) +
    lawn(air.wide, 40, '#a5d86a', 6, 240) +
    across(air.wide, 150, (x, n) =>
      n % 2
        ? bigTop(x, -26, 112, turn(['#f0425c', '#2f9be0'], (n - 1) / 2))
        : n
          ? tree(x, -26, 84, '#62bd5a') + tree(x + 34, -22, 64, '#7acb5c')
          : wheel(x, -26, 66),
    ) +
    paving(air.wide, 26, '#f2d39a') +
    across(air.wide, 150, (x) => bunting([x - 75, -128], [x + 75, -128], 14)) +
    across(
      air.wide,
      150,
      (x, n) =>
        stall(
          x + 75,
          -4,
          58,
          turn(['#ff9a2e', '#8a5fd0'], n),
          turn(
            [
              ['popcorn', 'lollipop'],
              ['teddy-bear', 'balloon'],
            ] as const,
            n,
          ),
        ) +
        folk(x - 26, 0, 62, n + 9, { arms: ['up', 'down'] }) +
        folk(x + 4, 2, 44, n + 10, { arms: ['down', 'up'], holds: 'balloon' }) +
        folk(x + 30, 0, 62, n + 14, { arms: ['hip', 'up'], holds: 'lollipop' }),
    ),
};

/** The winter fair, on and around the ice. */
export const winterFair: Land = {
  sky: ['#8fc0ee', '#f3f8ff'],
  edge: '#fff4ec',
  draw: (air) => {
    const mid = air.wide / 2;
    // Goods are 18 wide on a step of 19, starting at x - 27, so three end at x + 29, inside the
    // window that ends at x + 31. A fourth would run past it.
    const hut = (x: number, colour: string, goods: readonly string[]): Svg =>
      shadowed(x, -26, 50) +
      faced(colour, 'right', (fill) => rect(x - 38, -74, 76, 48, fill, 2), 0.74) +
      rect(x - 31, -66, 62, 24, '#ffe09a', 2) +
      shine(x, -56, 30, '#fff6c8') +
      goods.map((thing, n) => icon(thing, x - 27 + n * 19, -62, 18)).join('') +
      rect(x - 36, -43, 72, 5, '#ffe9cf', 1) +
      facet(shade(colour, 0.7), x - 50, -70, x, -112, x + 50, -70) +
      path(
        `M${x - 54} -70L${x} -118L${x + 54} -70Q${x + 42} -62 ${x + 34} -74Q${x + 22} -66 ${x + 14} -80Q${x} -70 ${x - 10} -82Q${x - 22} -66 ${x - 32} -74Q${x - 44} -62 ${x - 54} -70Z`,
        '#ffffff',
      );
    const skater = (x: number, foot: number, n: number): Svg =>
      folk(x, foot, 60, n, {
        hat: 'beanie',
        hatColour: turn(['#f0425c', '#2f86d0', '#ffae2e', '#35a585'], n),
        arms: turn(
          [
            ['out', 'out'],
            ['up', 'out'],
            ['out', 'up'],
          ] as const,
          n,
        ),
        wears: 'scarf',
      });
    // Skating marks fill 0.8 of the width and shift by 0.1 of it to stay centred: at a width of
    // 500 the row covers 50 to 450, within the ice from 20 to 480. Skaters use 0.84 and 0.08
    // likewise, plus half their spacing.
    return (
      peaks(air, -36, 96, air.seen('#7fa5e0', 0.6), true, 150) +
      lawn(air.wide, 46, '#e6f1fd', 10, 240) +
      across(air.wide, 66, (x, n) => (n ? fir(x + Math.sign(n) * 18, -38, 84 + (n % 2) * 16, '#3f9080', true) : '')) +
      across(air.wide, 128, (x, n) =>
        n
          ? hut(
              x,
              turn(['#b5533f', '#8a5f9c', '#c9803c'], n),
              turn(
                [
                  ['wrapped-gift', 'candy', 'cookie'],
                  ['hot-beverage', 'pretzel', 'star'],
                ] as const,
                n,
              ),
            )
          : icon('christmas-tree', x - 64, -160, 128) +
            standing('wrapped-gift', x - 44, -22, 24) +
            standing('wrapped-gift', x + 44, -20, 28),
      ) +
      lawn(air.wide, 28, '#f7fbff', 3) +
      faced('#a9ddf7', 'down', (fill) => ellipse(mid, 8, air.wide * 0.46, 32, fill), 0.84) +
      across(air.wide * 0.8, 70, (x, n) =>
        rod('#ffffff', 2.2, x + air.wide * 0.1 - 14, -4 + (n % 3) * 5, x + air.wide * 0.1 + 16, -9 + (n % 3) * 5),
      ) +
      across(air.wide * 0.84, 84, (x, n) => skater(x + air.wide * 0.08 + 42, 0 - (n % 2) * 8, n + 16)) +
      standing('snowman', mid - 4, -2, 54) +
      Array.from({ length: Math.round(air.wide / 9) }, () =>
        circle(air.roll() * air.wide, -air.roll() * air.high, 1.4 + air.roll() * 2, '#ffffff', { 'fill-opacity': 0.9 }),
      ).join('')
    );
  },
};

/** Lanterns on the river, and above it. */
export const lanterns: Land = {
  sky: ['#c9578a', '#ffb35c'],
  draw: (air) => {
    const mid = air.wide / 2;
    const floating = (x: number, y: number, size: number): Svg =>
      shine(x, y, size * 1.3, '#ffd27a', 0.8) +
      shape(
        '#ffb23c',
        'down',
        `M${x - size * 0.32} ${y - size * 0.5}H${x + size * 0.32}L${x + size * 0.42} ${y + size * 0.4}H${x - size * 0.42}Z`,
        0.82,
      ) +
      ellipse(x, y + size * 0.4, size * 0.42, size * 0.1, '#fff3b0');
    // The hull follows the two passengers to hide their legs. The yellow rim repeats the hull's
    // upper curve, so the two paths must change together.
    const boat = (x: number, y: number, n: number): Svg =>
      folk(x - 18, y + 4, 50, n, { arms: ['hip', 'up'] }) +
      folk(x + 18, y + 4, 50, n + 1, { arms: ['up', 'hip'] }) +
      shape(
        '#a8442f',
        'down',
        `M${x - 62} ${y - 24}Q${x} ${y - 4} ${x + 62} ${y - 24}Q${x + 44} ${y + 8} ${x + 26} ${y + 8}H${x - 26}Q${x - 44} ${y + 8} ${x - 62} ${y - 24}Z`,
        0.66,
      ) +
      path(`M${x - 62} ${y - 24}Q${x} ${y - 4} ${x + 62} ${y - 24}`, 'none', { stroke: '#ffc53d', 'stroke-width': 3 }) +
      icon('red-paper-lantern', x - 66, y - 36, 24) +
      icon('red-paper-lantern', x + 43, y - 36, 24);
    const roof = (x: number, y: number, half: number): Svg =>
      path(
        `M${x - half} ${y}Q${x - half * 0.4} ${y - 6} ${x - half * 0.3} ${y - 18}H${x + half * 0.3}Q${x + half * 0.4} ${y - 6} ${x + half} ${y}Z`,
        mix('#8a2f5c', '#4a2454', 0.5),
      );
    const pagoda = (x: number, foot: number, tiers: number): Svg =>
      Array.from({ length: tiers }, (_, n) => {
        // A tier is 25 higher and 4.5 less in half-width than the one below, so tier 3 has a
        // half-width of 16.5. Beyond seven tiers the half-width would turn negative. Upper tiers
        // are added later and cover the tops of the roofs beneath.
        const [half, y] = [30 - n * 4.5, foot - n * 25];
        return (
          rect(x - half * 0.66, y - 25, half * 1.32, 25, '#a03a5c') +
          [-0.36, 0, 0.36].map((dx) => rect(x + dx * half - 3, y - 19, 6, 12, '#ffd27a', 1)).join('') +
          roof(x, y - 20, half * 1.16)
        );
      }).join('');
    // Adding 70, 50, 370 and 30 before the remainders keeps them from going negative down to n =
    // -10. For n = -1 in the sky row, 333 % 88 is 69, which puts the lantern at -201; without the
    // 370 it would hang at -95, near the bridge. On the bridge n * n lowers the folk equally
    // towards both ends.
    return (
      shine(mid, -70, 170, '#ffe08a', 0.7) +
      peaks(air, -56, 74, air.seen('#a8407a', 0.6), false, 170) +
      pagoda(mid - 166, -54, 4) +
      pagoda(mid + 172, -54, 3) +
      pagoda(mid - 290, -54, 3) +
      pagoda(mid + 300, -54, 4) +
      water(air, 58, '#b0487c', '#ffdb8a') +
      path(`M${mid - 130} -50Q${mid} -124 ${mid + 130} -50L${mid + 112} -46Q${mid} -88 ${mid - 112} -46Z`, '#7a2a4c') +
      path(`M${mid - 130} -62Q${mid} -136 ${mid + 130} -62`, 'none', { stroke: '#f0647a', 'stroke-width': 4 }) +
      [-3, -2, -1, 0, 1, 2, 3]
        .map((n) => folk(mid + n * 26, -88 + n * n * 2.9, 34, n + 11, { arms: n % 2 ? ['up', 'down'] : ['hip', 'up'] }))
        .join('') +
      [-4, -3, -2, -1, 0, 1, 2, 3, 4]
        .map((n) => rect(mid + n * 26 - 14, -99 + n * n * 2.4, 3, 16, '#f0647a'))
        .join('') +
      path(`M${mid - 130} -54Q${mid} -124 ${mid + 130} -54`, 'none', { stroke: '#ffc53d', 'stroke-width': 2.5 }) +
      across(air.wide, 58, (x, n) => floating(x + 20, -34 + ((n * 7 + 70) % 4) * 7, 12 + ((n * 5 + 50) % 3) * 3)) +
      across(air.wide, 196, (x, n) => boat(x, -6, n + 10)) +
      across(air.wide, 74, (x, n) => floating(x + 12, -132 - ((n * 37 + 370) % 88), 11 + ((n * 3 + 30) % 4) * 3))
    );
  },
};

/** Fireworks above the town, seen from the hill. */
export const fireworks: Land = {
  sky: ['#4a4fa8', '#f58a6a'],
  edge: '#e8708c',
  draw: (air) => {
    const mid = air.wide / 2;
    // A picture more than 200 high gets its two extra bursts above the others; a lower one gets
    // them out at the sides instead. For an odd n the spread, placed after arms, replaces the pose
    // with the one that holds the sparkler. The test n % 3 === 1 fails for negative n, so shorter
    // figures appear only at positive places.
    return (
      skyline(air, -26, 50, 100, '#3f3a8a', '#ffe08a') +
      rocketTrail(mid - 10, -138, 44, '#ffd45c', 20) +
      rocketTrail(mid - 132, -112, 32, '#ff7a9a') +
      rocketTrail(mid + 122, -118, 36, '#7ae0f0') +
      (air.high > 200
        ? rocketTrail(mid + 66, -186, 24, '#a8f08a') + rocketTrail(mid - 84, -184, 26, '#ffa85c')
        : rocketTrail(mid - 236, -104, 28, '#a8f08a') + rocketTrail(mid + 232, -108, 30, '#ffa85c')) +
      lawn(air.wide, 30, '#4a6a9a', 8, 260) +
      across(air.wide, 68, (x, n) =>
        folk(x, 24 + (n % 2) * 8, n % 3 === 1 ? 72 : 96, n + 16, {
          away: true,
          arms: turn(
            [
              ['hip', 'up'],
              ['up', 'up'],
              ['down', 'down'],
              ['up', 'down'],
            ] as const,
            n,
          ),
          ...(n % 2 ? { holds: 'sparkler', arms: ['down', 'up'] as const } : {}),
        }),
      )
    );
  },
};
