/*
 * Builds landscape scenes as strings of SVG markup by joining the output of small drawing helpers.
 * SVG paints in source order, so the order of terms in a draw method is its depth order, from far
 * hills to foreground. Up is negative y, with the ground near 0. Centrepieces are placed from the
 * middle of air.wide, while across repeats a callback with a position and a signed index n, which
 * also picks colours, poses and props. Helpers declared inside a draw method serve that scene
 * alone.
 */
import { mix, shade } from '../colour.ts';
import { icon } from '../icon.ts';
import { confetti, faced, shine } from '../places.ts';
import { circle, ellipse, path, rect, type Svg } from '../svg.ts';
import { across, facet, rod, shadowed, outlined, shape, turn, type Land } from './basics.ts';
import { stall } from './buildings.ts';
import { folk } from './folk.ts';
import { fir, lawn, paving, hedge, peaks, FLAGS, flag, banner } from './things.ts';

/**
 * Takes x as the line of the pole and foot as the ground. The shaded side ends at x + 0.3 wide on
 * the ground, while the lit front runs to x + 0.34 wide and is painted later, so no gap shows
 * between them. A tent 92 wide is about 68 high; with its foot at -18 the canvas peaks near -86.
 */
const tent = (x: number, foot: number, wide: number, colour: string): Svg => {
  const high = wide * 0.74;
  return outlined(
    shadowed(x, foot, wide * 0.6) +
      facet(shade(colour, 0.62), x, foot - high, x + wide * 0.62, foot - 2, x + wide * 0.3, foot) +
      shape(
        colour,
        'right',
        `M${x} ${foot - high}Q${x - wide * 0.2} ${foot - high * 0.3} ${x - wide / 2} ${foot}H${x + wide * 0.34}Z`,
        0.8,
      ) +
      path(`M${x - 2} ${foot - high * 0.84}L${x - wide * 0.2} ${foot}H${x + wide * 0.12}Z`, shade(colour, 0.4)) +
      path(`M${x - 2} ${foot - high * 0.84}L${x - wide * 0.2} ${foot}L${x - wide * 0.27} ${foot}Z`, '#ffe9b8') +
      rect(x - 1.5, foot - high - 12, 3, 14, '#8a6a54') +
      facet('#ffc53d', x + 1, foot - high - 12, x + 16, foot - high - 7, x + 1, foot - high - 2),
  );
};

/** The clan's camp below the pass. */
export const pass: Land = {
  sky: ['#9fb4f7', '#ffeaf2'],
  sun: [0.72, '#fff0b0'],
  // A JavaScript remainder keeps the sign of n, so firs are 62 high for an even n, 76 for a
  // positive odd one and 48 for a negative odd one. Foot values rise from -18 for the tent to 0
  // for the last figure, matching the paint order.
  draw: (air) =>
    peaks(air, -40, 140, air.seen('#8b83d8', 0.5), true, 170) +
    peaks(air, -36, 84, air.seen('#7c74cc', 0.8), true, 112) +
    lawn(air.wide, 46, '#8fcfa0', 8, 240) +
    across(air.wide, 84, (x, n) => fir(x + 42, -36, 62 + (n % 2) * 14, turn(['#3f8f7a', '#4fa382'], n))) +
    lawn(air.wide, 30, '#9fd884', 5, 200) +
    across(
      air.wide,
      156,
      (x, n) =>
        tent(x, -18, 92, turn(['#8a5fd0', '#e8663f', '#2f93c8'], n)) +
        banner(x + 78, -10, 108, turn(['#f0425c', '#6f4fc0', '#ff9a2e'], n), turn(['lion', 'eagle', 'wolf'], n)) +
        folk(x - 36, -2, 64, n + 11, { arms: ['down', 'up'], hat: 'beanie', hatColour: '#f0647a' }) +
        folk(x + 38, 0, 64, n + 9, { arms: ['up', 'down'] }),
    ) +
    hedge(air, 8, '#5aae70', '#ffffff'),
};

/** The clan's castle, with its flags out for a feast. */
export const castle: Land = {
  sky: ['#b39cf5', '#ffe6d8'],
  sun: [0.18, '#ffe08a'],
  draw: (air) => {
    const mid = air.wide / 2;
    const stone = '#d9cdf0';
    // Stands on y = -34 with x as its centre line; high counts the stonework, not the roof. The
    // middle tower, 40 wide and 98 high, has stone up to -132 and a roof peak at -180. Its flag
    // starts at -176, below the peak, so pole and roof stay joined.
    const tower = (x: number, wide: number, high: number, roof: string): Svg =>
      faced(stone, 'right', (fill) => rect(x - wide / 2, -34 - high, wide, high, fill), 0.72) +
      rect(x - wide / 2 - 3, -36 - high, wide + 6, 7, '#f3ecff', 1.5) +
      shape(
        roof,
        'right',
        `M${x} ${-36 - high - wide * 1.15}L${x + wide * 0.66} ${-34 - high}Q${x} ${-28 - high} ${x - wide * 0.66} ${-34 - high}Z`,
        0.6,
      ) +
      rect(x - 4, -22 - high, 8, 14, '#5b4690', 4) +
      flag(x, -34 - high - wide * 1.1, 16, '#ffb52e', 16);
    // Battlements are 9 wide on a step of 14 and reach 2 units into the wall, so no seam shows.
    // Math.floor drops a partial step: a wall 260 wide gets 18 of them, and one narrower than 14
    // gets none.
    const wall = (x: number, wide: number, high: number): Svg =>
      faced(stone, 'right', (fill) => rect(x - wide / 2, -34 - high, wide, high, fill), 0.86) +
      Array.from({ length: Math.floor(wide / 14) }, (_, n) =>
        rect(x - wide / 2 + 2 + n * 14, -42 - high, 9, 10, '#eae0fb', 1),
      ).join('');
    // The higher wall must follow the pair of tall towers to stand in front of them, and the
    // corner towers must follow the long wall to cover its ends. The gate is painted on the middle
    // tower. At n = 0 the crowned figure stands on the road; elsewhere Math.sign(n) pushes the
    // stall outwards and its visitor back towards the middle.
    return (
      lawn(air.wide, 78, air.seen('#9a8ae0', 0.4), 26, 340) +
      across(air.wide, 46, (x, n) => fir(x, -42, 54 + ((n * 7) % 3) * 8, air.seen('#6a6fc4', 0.66))) +
      lawn(air.wide, 46, '#9fd48a', 8, 300) +
      wall(mid, 260, 36) +
      tower(mid - 62, 30, 84, '#8a5fd0') +
      tower(mid + 62, 30, 84, '#8a5fd0') +
      wall(mid, 100, 62) +
      tower(mid - 128, 36, 58, '#e8663f') +
      tower(mid + 128, 36, 58, '#e8663f') +
      tower(mid, 40, 98, '#6f4fc0') +
      path(`M${mid - 22} -34V-62A22 22 0 0 1 ${mid + 22} -62V-34Z`, '#5b4690') +
      path(`M${mid - 17} -34V-61A17 17 0 0 1 ${mid + 17} -61V-34Z`, '#ffdf8a') +
      [-1, 1].map((side) => banner(mid + side * 36, -38, 52, '#f0425c', 'crown')).join('') +
      lawn(air.wide, 32, '#b0dc8c', 3) +
      facet('#f3dfae', mid - 22, -34, mid + 22, -34, mid + 64, 10, mid - 64, 10) +
      across(air.wide, 104, (x, n) =>
        n
          ? stall(
              x + Math.sign(n) * 20,
              -8,
              60,
              turn(['#8a5fd0', '#f0425c', '#2f93c8'], n),
              turn(
                [
                  ['grapes', 'red-apple'],
                  ['cheese-wedge', 'bread'],
                  ['crown', 'shield'],
                ] as const,
                n,
              ),
            ) + folk(x - Math.sign(n) * 28, -2, 48, n + 16, { arms: ['down', 'out'] })
          : folk(x - 16, -8, 48, 4, { coat: '#6f4fc0', arms: ['hip', 'up'], hat: 'crown' }) +
            folk(x + 16, -4, 46, 3, { arms: ['up', 'down'] }),
      )
    );
  },
};

/** Friends around the fire, when the day's work is done. */
export const campfire: Land = {
  sky: ['#8a78d8', '#ffb59a'],
  draw: (air) => {
    const mid = air.wide / 2;
    // Math.abs keeps the firs' mix weight at 0, 0.25 or 0.5 when n is negative. Tents shift by
    // 115, half their spacing, to stand between the row's own positions. The last row of folk
    // skips n from -1 to 1, leaving the middle to the four friends, the crossed logs and the fire.
    return (
      shine(mid, -40, 190, '#ffd08a', 0.9) +
      peaks(air, -40, 96, air.seen('#6a5ac0', 0.7), false, 150) +
      across(air.wide, 44, (x, n) =>
        fir(x + 20, -38, 96 + ((n * 5) % 4) * 12, mix('#3d3a8c', '#5a6ac0', (Math.abs(n) % 3) / 4)),
      ) +
      lawn(air.wide, 42, '#6a6ab8', 6, 240) +
      shine(mid, -14, 120, '#ffcf7a', 0.95) +
      across(air.wide, 230, (x, n) => tent(x + 115, -26, 84, turn(['#f0794a', '#3fa3c8'], n))) +
      folk(mid - 92, -10, 68, 4, { arms: ['hip', 'in'] }) +
      icon('guitar', mid - 112, -54, 38) +
      folk(mid - 52, -18, 64, 3, { arms: ['up', 'down'] }) +
      folk(mid + 50, -18, 64, 2, { arms: ['down', 'up'] }) +
      folk(mid + 92, -10, 68, 1, { arms: ['hip', 'out'], holds: 'cookie' }) +
      across(air.wide, 96, (x, n) =>
        Math.abs(n) > 1 ? folk(x + Math.sign(n) * 6, -6, 64, n + 16, { arms: ['up', 'down'] }) : '',
      ) +
      rod('#7a4a34', 9, mid - 26, 0, mid + 24, -11) +
      rod('#95603f', 9, mid + 26, 0, mid - 24, -11) +
      icon('fire', mid - 29, -70, 58) +
      [-40, 40].map((dx) => ellipse(mid + dx, 1, 9, 5, '#9a94c8')).join('') +
      [
        [-14, -92],
        [10, -108],
        [24, -84],
        [-30, -116],
        [2, -130],
      ]
        .map(([dx, y]) => circle(mid + dx, y, 2.2, '#ffe08a'))
        .join('') +
      hedge(air, 12, '#55559f')
    );
  },
};

/** The stadium after the final. */
export const stadium: Land = {
  sky: ['#8fa6f5', '#f5ecff'],
  sun: [0.86, '#fff0b0'],
  draw: (air) => {
    const mid = air.wide / 2;
    // Paints the stand, then the crowd over it, with lower rows covering the shirts behind. For
    // foot -28 and high 38 the heads sit at -56, -43 and -30, and the last shirts reach -17, below
    // the foot. The pitch, painted later, hides that overhang, as the white rail does for the
    // upper stand.
    const stand = (foot: number, high: number, colour: string, shift: number): Svg => {
      let heads = '';
      for (let row = 0; row < 3; row++)
        for (let x = shift + (row % 2) * 7; x < air.wide; x += 14)
          heads +=
            circle(x, foot - high + 10 + row * 13, 4.4, turn(['#ffd9c0', '#e0a57c', '#b97a52'], Math.round(x) + row)) +
            rect(
              x - 5.4,
              foot - high + 14 + row * 13,
              10.8,
              9,
              turn([...FLAGS, '#ffffff'], Math.round(x / 14) * 5 + row * 2),
              4,
            );
      return (
        shape(
          colour,
          'down',
          `M-20 ${foot - high + 4}Q${mid} ${foot - high - 12} ${air.wide + 20} ${foot - high + 4}V${foot}H-20Z`,
          0.72,
        ) + heads
      );
    };
    // The lamps form two rows of four: n % 4 gives the column and Math.floor(n / 4) the row, so
    // lamp 5 lands at x - 5.4, y = -147.
    const light = (x: number): Svg =>
      shine(x, -152, 50, '#ffffff', 0.85) +
      rect(x - 2.5, -146, 5, 50, '#6a6a9a') +
      rect(x - 23, -164, 46, 24, '#5b5a90', 3) +
      [0, 1, 2, 3, 4, 5, 6, 7]
        .map((n) => circle(x - 16 + (n % 4) * 10.6, -158 + Math.floor(n / 4) * 11, 4, '#fffbe0'))
        .join('');
    // The block starts at -8 - high and is high + 4 tall, so steps of different heights share a
    // base at -4.
    const step = (x: number, high: number, colour: string, medal: string): Svg =>
      faced(colour, 'right', (fill) => rect(x - 25, -8 - high, 50, high + 4, fill, 2), 0.76) +
      rect(x - 27, -11 - high, 54, 5, '#ffffff', 2) +
      icon(medal, x - 10, -6 - high, 20);
    // The winners' feet at -44, -26 and -20 equal -8 minus the step heights 36, 18 and 12. The
    // steps are painted afterwards and their white caps start 3 units higher, covering the soles,
    // so a step's height and its winner's foot have to change together.
    return (
      across(air.wide, 168, (x) => light(x + 84)) +
      stand(-66, 48, '#5d55b0', 3) +
      rect(-20, -68, air.wide + 40, 6, '#ffffff') +
      stand(-28, 38, '#7a5fd0', 9) +
      across(
        air.wide,
        60,
        (x, n) =>
          rect(x - 29, -38, 58, 13, turn(['#f0425c', '#2f86d0', '#ffb52e'], n)) +
          icon(turn(['star', 'trophy', 'crown'], n), x - 6, -38, 12),
      ) +
      faced('#66c25c', 'down', (fill) => rect(-20, -26, air.wide + 40, 60, fill), 0.8) +
      across(air.wide, 76, (x, n) => (n % 2 ? rect(x - 38, -26, 76, 50, '#ffffff', 0, { 'fill-opacity': 0.13 }) : '')) +
      shadowed(mid, 0, 92) +
      folk(mid - 50, -26, 62, 3, { arms: ['up', 'up'] }) +
      folk(mid + 50, -20, 62, 4, { arms: ['up', 'up'] }) +
      folk(mid, -44, 66, 2, { arms: ['up', 'up'], coat: '#f0425c' }) +
      icon('trophy', mid - 17, -142, 34) +
      step(mid - 50, 18, '#9fb2c8', '2nd-place-medal') +
      step(mid + 50, 12, '#d9915a', '3rd-place-medal') +
      step(mid, 36, '#ffc53d', '1st-place-medal') +
      across(air.wide, 118, (x, n) =>
        n ? folk(x + Math.sign(n) * 6, 0, 64, n + 14, { arms: ['down', 'up'], holds: 'camera' }) : '',
      ) +
      `<g transform="translate(0 -170)">${confetti(air.wide, 140, Math.round(air.wide / 9), 4, [...FLAGS])}</g>`
    );
  },
};

/**
 * Scales the hull and its fittings from long, with x and y at the hull's centre. The fins come
 * first so that the hull covers their roots, and the gondola follows the ropes to hide their ends.
 * For long = 148 the hull is about 53 high.
 */
function airship(x: number, y: number, long: number, colour: string, mark: string): Svg {
  const high = long * 0.36;
  return outlined(
    facet(shade(colour, 0.7), x - long * 0.4, y, x - long * 0.62, y - high * 0.62, x - long * 0.52, y) +
      facet(shade(colour, 0.55), x - long * 0.4, y, x - long * 0.62, y + high * 0.62, x - long * 0.52, y) +
      faced(colour, 'down', (fill) => ellipse(x, y, long / 2, high / 2, fill), 0.58) +
      path(
        `M${x - long * 0.48} ${y - high * 0.1}Q${x} ${y - high * 0.34} ${x + long * 0.48} ${y - high * 0.1}V${y + high * 0.08}Q${x} ${y - high * 0.1} ${x - long * 0.48} ${y + high * 0.08}Z`,
        '#ffffff',
        { 'fill-opacity': 0.75 },
      ) +
      ellipse(x - long * 0.1, y - high * 0.34, long * 0.24, high * 0.07, '#ffffff', { 'fill-opacity': 0.55 }) +
      circle(x, y - high * 0.02, high * 0.27, '#ffffff') +
      icon(mark, x - high * 0.22, y - high * 0.24, high * 0.44) +
      rod('#5b4a6c', 1.6, x - long * 0.16, y + high * 0.4, x - long * 0.12, y + high * 0.62) +
      rod('#5b4a6c', 1.6, x + long * 0.16, y + high * 0.4, x + long * 0.12, y + high * 0.62) +
      shape(
        '#b9744a',
        'down',
        `M${x - long * 0.17} ${y + high * 0.58}H${x + long * 0.17}L${x + long * 0.12} ${y + high * 0.84}H${x - long * 0.12}Z`,
      ) +
      [-1, 0, 1].map((n) => circle(x + n * long * 0.08, y + high * 0.69, long * 0.022, '#ffe9a0')).join(''),
  );
}

/** Fleets from other towns arrive above the clouds. */
export const airships: Land = {
  sky: ['#7f8ff0', '#ffd9e6'],
  draw: (air) => {
    const mid = air.wide / 2;
    // Puffs of radius size sit 1.5 times size apart, less than their diameter, so they merge; the
    // rect fills in below. For n = 1 the remainder lifts a puff by 10, for n = -1 it lowers it by
    // 10.
    const clouds = (y: number, size: number, colour: string, shift: number): Svg =>
      across(air.wide, size * 1.5, (x, n) => circle(x + shift, y - ((n * 5) % 3) * 5, size, colour)) +
      rect(-20, y, air.wide + 40, 120, colour);
    // The spread must stay after arms: where n is a multiple of 3 it replaces the pose from turn
    // with the one for the megaphone. The railing follows the folk so that it passes in front of
    // them.
    return (
      peaks(air, -44, 78, air.seen('#7a68cc', 0.7), true, 190) +
      clouds(-44, 24, '#d9cdf7', 0) +
      airship(mid - 12, -128, 148, '#f0425c', 'lion') +
      airship(mid + 158, -104, 104, '#2f86d0', 'eagle') +
      airship(mid - 172, -100, 110, '#ff9a2e', 'wolf') +
      clouds(-26, 20, '#efe6fc', 14) +
      paving(air.wide, 16, '#c2b2de') +
      across(air.wide, 62, (x, n) =>
        folk(x, -4, 64, n + 17, {
          away: n % 3 !== 0,
          arms: turn(
            [
              ['up', 'down'],
              ['hip', 'hip'],
              ['down', 'up'],
            ] as const,
            n,
          ),
          ...(n % 3
            ? {}
            : { hat: 'cap' as const, hatColour: '#6f4fc0', holds: 'megaphone', arms: ['hip', 'up'] as const }),
        }),
      ) +
      across(air.wide, 22, (x) => faced('#f6efff', 'right', (fill) => rect(x - 4, -14, 8, 22, fill, 3), 0.76)) +
      rect(-20, -18, air.wide + 40, 6, '#ffffff', 2) +
      rect(-20, -13, air.wide + 40, 2, '#a794c8') +
      across(air.wide, 200, (x, n) => flag(x + 100, 4, 104, turn(['#8a5fd0', '#f0425c'], n), 38, 'crossed-swords'))
    );
  },
};
