/*
 * Holds the backdrops of the town as constants: colours of a sky, a place for the sun, and a draw
 * function that runs when a scene is wanted. Each draw gets an Air and returns one SVG string,
 * joined from far to near, so the order of the parts decides what covers what. The ground is at y
 * 0 and things rise into negative y. Rows are laid out from the middle by across, whose number n
 * is 0 there; n also picks colours, heights and people, and often gives the middle something of
 * its own. Distant shapes take their colour through air.seen, so they change with the page.
 */
import { shade } from '../colour.ts';
import { icon } from '../icon.ts';
import { faced, standing } from '../places.ts';
import { circle, ellipse, path, rect, stroke, type Svg } from '../svg.ts';
import { across, facet, rod, shadowed, outlined, shape, turn, type Land } from './basics.ts';
import { glassTower, house, skyline } from './buildings.ts';
import { folk } from './folk.ts';
import { tree, fir, lawn, paving, hedge, peaks, flag, lamp, bush } from './things.ts';

/** The company's own square, in the lunch break. */
export const campus: Land = {
  sky: ['#7cc8f7', '#e6f7ff'],
  sun: [0.16, '#ffe07a'],
  // The middle tower is 92 wide, so its neighbours move 8 outwards to give it room. A remainder
  // keeps its sign: n % 2 is -1 on the left, which makes the towers beside the middle 46 wide on
  // the left and 62 on the right. Heights go by Math.abs and are the same on both sides. With 3 *
  // n + 24 and + 25 no two people in the row get the same number, and at the greatest width, where
  // n starts at -4, the lowest is still 12.
  draw: (air) =>
    skyline(air, -30, 70, 150, air.seen('#5f9fe0', 0.34)) +
    across(air.wide, 104, (x, n) =>
      n
        ? glassTower(
            x + (n < 0 ? -8 : 8),
            -32,
            54 + (n % 2) * 8,
            [96, 124, 84, 112][Math.abs(n) % 4],
            turn(['#3f9be6', '#37b5a6', '#6f7fe6'], n),
          )
        : glassTower(x, -32, 92, 146, '#2f86dc') +
          circle(x, -142, 21, '#ffffff') +
          circle(x, -142, 18, '#ffc53d') +
          icon('star', x - 12, -154, 24) +
          rect(x - 24, -58, 48, 26, '#174a80', 3) +
          rect(x - 21, -55, 20, 23, '#ffe6a0') +
          rect(x + 1, -55, 20, 23, '#ffd67a') +
          rect(x - 32, -62, 64, 6, '#ffffff', 3),
    ) +
    paving(air.wide, 34, '#cfdcea') +
    across(air.wide, 150, (x, n) => tree(x + 75, -26, 66, turn(['#4cb963', '#66c257'], n))) +
    across(
      air.wide,
      150,
      (x, n) =>
        folk(x - 42, -10, 66, 3 * n + 24, { arms: ['down', 'down'], holds: 'briefcase' }) +
        folk(x - 4, -5, 68, 3 * n + 25, { arms: ['hip', 'out'], holds: 'sandwich' }) +
        bush(x + 58, 2, 30, '#3fa85a') +
        bush(x + 86, 4, 24, '#58bd5c'),
    ),
};

/** A quiet corner of the town, for windows that belong to everything. */
export const town: Land = {
  sky: ['#84cdf7', '#f3fbff'],
  sun: [0.84, '#ffe07a'],
  // Heights mirror around the middle, but turn counts on through negative numbers, so roofs and
  // colours do not: n = 1 has a flat roof, n = -1 a gable. Three roofs and five colours repeat
  // together after 15 houses. A house is 74 wide with a side of 10.4, which just fits the step of
  // 86. The fountain stands at n = 0 alone, and the hedge comes last, in front of the rest.
  draw: (air) =>
    skyline(air, -30, 80, 150, air.seen('#6fa8e8', 0.34)) +
    across(air.wide, 86, (x, n) =>
      house(
        x,
        -30,
        74,
        [104, 84, 116][Math.abs(n) % 3],
        turn(['#f4a76a', '#6db5ea', '#62c6b4', '#ee8896', '#8f9df0'], n),
        {
          roof: turn(['steep', 'flat', 'gable'] as const, n),
          roofColour: '#b5533f',
        },
      ),
    ) +
    lawn(air.wide, 30, '#86cf62', 3) +
    across(
      air.wide,
      172,
      (x, n) =>
        tree(x + 86, -16, 78, turn(['#4cb963', '#66c257'], n)) +
        (n ? '' : standing('fountain', x, -4, 68)) +
        folk(x + 46, -4, 60, n + 11) +
        bush(x - 48, 4, 30, '#3fa85a'),
    ) +
    hedge(air, 8, '#4fae5f', '#ffffff'),
};

/**
 * By position: wall, cloth, goods in the window, sign above it. The sign is one of the shop's own
 * goods. As const keeps these as tuples, so that each part has its own type when a row is taken
 * apart.
 */
const SHOPS = [
  ['#ff9d6b', '#f0425c', ['bread', 'croissant', 'pretzel'], 'croissant'],
  ['#5fbff0', '#2f7fd8', ['books', 'teddy-bear', 'kite'], 'teddy-bear'],
  ['#f78fae', '#c23f8a', ['dress', 'handbag', 'lipstick'], 'handbag'],
  ['#6fcf9a', '#1f9a6a', ['sunflower', 'tulip', 'bouquet'], 'tulip'],
  ['#ffd05f', '#e8833a', ['shortcake', 'cupcake', 'cookie'], 'cupcake'],
] as const;

/** A street of shops with their awnings out. */
export const highStreet: Land = {
  sky: ['#8ad4f5', '#fff3d6'],
  sun: [0.12, '#ffd766'],
  // Shops, lamps and people have different steps, 100, 200 and 134, so that they do not line up
  // the same way along the street. Odd places in the last row have a dog, even ones, with the
  // middle, a smaller person with a balloon.
  draw: (air) =>
    skyline(air, -30, 90, 150, air.seen('#f0a06a', 0.26)) +
    across(air.wide, 100, (x, n) => {
      const [colour, cloth, goods, sign] = turn(SHOPS, n);
      // Rows are given because the room alone would decide otherwise: 124 high with a shop of 40
      // would hold three. Even places get one row, odd ones two.
      return house(x, -28, 88, [112, 96, 124][Math.abs(n) % 3], colour, {
        awning: cloth,
        goods,
        sign,
        roof: turn(['flat', 'gable', 'steep'] as const, n),
        rows: 1 + (Math.abs(n) % 2),
      });
    }) +
    paving(air.wide, 28, '#ecd9c0') +
    across(air.wide, 200, (x) => lamp(x + 52, -18, 84) + bush(x + 52, -6, 22, '#4caf5c')) +
    across(
      air.wide,
      134,
      (x, n) =>
        folk(x - 30, -4, 64, 3 * n + 25, { holds: 'shopping-bags', arms: ['out', 'down'] }) +
        (n % 2
          ? standing('dog', x + 8, -2, 26)
          : folk(x + 10, -8, 46, 3 * n + 26, { holds: 'balloon', arms: ['down', 'up'] })),
    ),
};

/**
 * Measured from the middle of its lower edge, in shares of its size, so it can be stacked by its
 * foot. The board across is drawn before the bars at top and bottom, which cover its ends: it
 * starts at 0.88 of the size, and the upper bar reaches from 0.86 to 1.
 */
const crate = (x: number, foot: number, size: number, colour = '#d99a58'): Svg =>
  outlined(
    shadowed(x, foot, size * 0.6) +
      faced(colour, 'right', (fill) => rect(x - size / 2, foot - size, size, size, fill, 2), 0.72) +
      rod(shade(colour, 0.72), size * 0.11, x - size * 0.4, foot - size * 0.88, x + size * 0.4, foot - size * 0.12) +
      rect(x - size / 2, foot - size, size, size * 0.14, shade(colour, 1.35), 1.5) +
      rect(x - size / 2, foot - size * 0.14, size, size * 0.14, shade(colour, 0.8), 1.5),
  );

/** The yard of a warehouse, where all that was won and bought arrives. */
export const depot: Land = {
  sky: ['#86cdf2', '#fdf6e3'],
  sun: [0.3, '#ffe07a'],
  // In the yard the third crate rests on the other two. Those have their tops at -10 - 34 = -44
  // and -6 - 38 = -44, and its foot is at -43, so a new size or foot for one of them means moving
  // the others. People come last, in front of the cars and crates.
  draw: (air) =>
    skyline(air, -30, 50, 110, air.seen('#4f8fc8', 0.34)) +
    across(air.wide, 214, (x, n) => {
      const colour = turn(['#2f7fc8', '#e2683f', '#2b9c8a'], n);
      // Dark opening first, then the light inside, then two slats at its top like a shutter rolled
      // up, and the crates in front. The opening ends at -28, on the foot line of the warehouse.
      const door = (at: number, thing: string): Svg =>
        rect(at - 28, -80, 56, 52, '#16324f', 3) +
        faced('#ffcf7a', 'down', (fill) => rect(at - 25, -70, 50, 42, fill), 0.6) +
        rect(at - 25, -78, 50, 4, '#dfe9f2') +
        rect(at - 25, -72, 50, 4, '#b9c9d8') +
        crate(at - 12, -29, 22) +
        crate(at + 11, -29, 20, '#c9824a') +
        icon(thing, at - 20, -66, 18);
      // With rows at 0 the wall stays blank for the two gates. They leave 36 units free between
      // them, where the door that house draws for itself, 16 wide, can still be seen. The curved
      // front starts at -108 to cover the edge of the flat roof, and peaks at -130, halfway to its
      // control point.
      return (
        house(x, -28, 176, 82, colour, { roof: 'flat', rows: 0 }) +
        shape(shade(colour, 0.8), 'down', `M${x - 94} -108Q${x} -152 ${x + 94} -108Z`, 0.8) +
        circle(x, -119, 12, '#ffffff') +
        icon('package', x - 9, -128, 18) +
        door(x - 46, 'trophy') +
        door(x + 46, 'amphora')
      );
    }) +
    paving(air.wide, 30, '#c7d3dd') +
    across(
      air.wide,
      214,
      (x, n) =>
        (n % 2 ? standing('automobile', x, -10, 76) : standing('delivery-truck', x + 6, -6, 88)) +
        crate(x + 86, -10, 34) +
        crate(x + 120, -6, 38, '#c9824a') +
        crate(x + 100, -43, 28, '#e8b26a') +
        folk(x - 66, -4, 66, n + 8, {
          wears: 'vest',
          coat: '#f5843a',
          hat: 'cap',
          hatColour: '#2f6fc0',
          arms: ['in', 'in'],
          holds: 'package',
        }) +
        folk(x + 62, -2, 62, n + 11, {
          wears: 'vest',
          coat: '#3a9be0',
          hat: 'helmet',
          hatColour: '#ffc53d',
          arms: ['down', 'up'],
        }),
    ),
};

/** The steps of the town hall, on the day of an election. */
export const townHall: Land = {
  sky: ['#7fb8f0', '#fff4dc'],
  sun: [0.86, '#ffe07a'],
  draw: (air) => {
    const mid = air.wide / 2;
    // The cap and the base each overlap the shaft by 1 and 3 units, so no wall shows between them.
    const column = (x: number): Svg =>
      faced('#fff6e4', 'right', (fill) => rect(x - 5, -92, 10, 46, fill), 0.74) +
      rect(x - 7.5, -95, 15, 4, '#ffffff', 1) +
      rect(x - 7.5, -49, 15, 4, '#f0dfc2', 1);
    // Each step is 9 wider on both sides and 5.5 lower than the one above, but 6 high, so they
    // overlap by half a unit. The last is 278 wide and ends at -23.5. It is handed straight to
    // map, which would also pass the index to a second parameter.
    const step = (n: number): Svg =>
      faced('#f5e9d2', 'down', (fill) => rect(mid - 112 - n * 9, -46 + n * 5.5, 224 + n * 18, 6, fill, 1), 0.86);
    // Houses begin at the second place from the middle: their walls start 151 from it, while the
    // lowest step reaches 139. The red carpet is in two pieces because the paving is drawn between
    // them and would cover the lower one; they meet at y -24 with the same width of 52. The crowd
    // stands with its feet below 0, where the strip ends, so it is seen from behind and cut off.
    // Its middle place stays empty to keep the speaker in view.
    return (
      skyline(air, -30, 50, 100, air.seen('#5c8fd0', 0.3)) +
      across(air.wide, 92, (x, n) =>
        Math.abs(n) > 1
          ? house(x + (n < 0 ? -4 : 4), -28, 74, 74 + (n % 2) * 12, turn(['#f2c07a', '#e8917a', '#8fb4e0'], n), {
              roof: 'steep',
              roofColour: '#b5533f',
            })
          : '',
      ) +
      lawn(air.wide, 28, '#86cf6a', 2) +
      faced('#f6e8cd', 'right', (fill) => rect(mid - 108, -96, 216, 50, fill), 0.86) +
      [-2, -1, 1, 2].map((n) => rect(mid + n * 40 - 9, -84, 18, 34, '#6d9ccc', 8)).join('') +
      rect(mid - 13, -84, 26, 38, '#8a4a34', 11) +
      [-2.6, -1.55, -0.55, 0.55, 1.55, 2.6].map((n) => column(mid + n * 38)).join('') +
      rect(mid - 114, -102, 228, 8, '#ffffff', 2) +
      faced('#ffefd0', 'right', (fill) => facet(fill, mid - 66, -102, mid, -128, mid + 66, -102), 0.8) +
      faced('#f6e8cd', 'right', (fill) => rect(mid - 28, -138, 56, 18, fill), 0.8) +
      shape('#2f86c8', 'right', `M${mid - 32} -136A32 32 0 0 1 ${mid + 32} -136Z`, 0.62) +
      rect(mid - 34, -138, 68, 5, '#ffd45c', 2) +
      flag(mid, -166, 24, '#f0425c', 22) +
      circle(mid, -111, 8, '#ffffff', { stroke: '#c99a3c', 'stroke-width': 2 }) +
      [0, 1, 2, 3].map(step).join('') +
      facet('#d83a52', mid - 15, -46, mid + 15, -46, mid + 26, -24, mid - 26, -24) +
      paving(air.wide, 24, '#e6d8c2') +
      facet('#d83a52', mid - 26, -24, mid + 26, -24, mid + 44, 2, mid - 44, 2) +
      [-1, 1].map((side) => flag(mid + side * 142, -20, 108, side < 0 ? '#2f7fd8' : '#f0425c', 36, 'star')).join('') +
      folk(mid, -27, 42, 0, { arms: ['up', 'up'], coat: '#27406e', hair: '#a9afb8' }) +
      [-1, 1].map((side) => folk(mid + side * 30, -29, 36, side + 4, { arms: ['hip', 'hip'] })).join('') +
      across(air.wide, 66, (x, n) =>
        n
          ? folk(x - Math.sign(n) * 16, 22 + (n % 2) * 7, 84, n + 17, {
              away: true,
              arms: turn(
                [
                  ['down', 'up'],
                  ['up', 'up'],
                  ['up', 'down'],
                ] as const,
                n,
              ),
              ...(n % 3 ? {} : { holds: 'bouquet' }),
            })
          : '',
      )
    );
  },
};

/** The exchange at the closing bell. */
export const exchange: Land = {
  sky: ['#6db2ef', '#ffe7b0'],
  sun: [0.2, '#ffcf5a'],
  draw: (air) => {
    const board = (x: number): Svg => {
      // The two lists go together by index, so they need the same length. Heights count up from
      // -70: the last point is at x + 50, -124, and gets the white dot through line[6].
      const line = [0, 0.16, 0.3, 0.46, 0.62, 0.8, 1].map(
        (part, at) => [x - 50 + part * 100, -70 - [4, 16, 9, 28, 22, 42, 54][at]] as const,
      );
      // Bars grow by 5 but share a lower edge at -64, as the top rises by as much as the height.
      // The remainder of 1 gives bars 1 and 4 the red.
      return (
        rect(x - 60, -140, 120, 84, '#ffd45c', 7) +
        faced('#14406e', 'down', (fill) => rect(x - 56, -136, 112, 76, fill, 4), 0.7) +
        [0, 1, 2].map((row) => rect(x - 50, -124 + row * 20, 100, 1, '#ffffff', 0, { 'fill-opacity': 0.2 })).join('') +
        [0, 1, 2, 3, 4, 5]
          .map((bar) =>
            rect(x - 48 + bar * 17, -64 - 10 - bar * 5, 9, 10 + bar * 5, bar % 3 === 1 ? '#f0647a' : '#3fc79a', 1.5),
          )
          .join('') +
        stroke(line, '#ffe27a', 4) +
        circle(...line[6], 5, '#ffffff') +
        rect(x - 50, -58, 7, 28, '#7d93aa') +
        rect(x + 43, -58, 7, 28, '#7d93aa')
      );
    };
    // Both rows have the step of 138, so the people's middle place meets the board, which is 120
    // wide and drawn at n = 0 only. The signed remainder makes the sides differ: the left tower of
    // a pair is 126 high at n = 1 and 90 at n = -1.
    return (
      skyline(air, -30, 90, 165, air.seen('#f2a04a', 0.34), '#fff0b0') +
      across(air.wide, 138, (x, n) =>
        n
          ? glassTower(x - 24, -30, 46, 108 + (n % 2) * 18, turn(['#3c7fc8', '#4a64c0', '#2f93b8'], n)) +
            glassTower(x + 28, -30, 42, 96 - (n % 2) * 16, turn(['#e89a45', '#d9705a', '#e8b23f'], n))
          : board(x),
      ) +
      paving(air.wide, 32, '#d6cfc6') +
      across(air.wide, 138, (x, n) =>
        n
          ? folk(x - 26, -8, 66, n + 8, {
              wears: 'suit',
              coat: '#2e4b86',
              arms: ['hip', 'up'],
              holds: 'mobile-phone',
            }) + folk(x + 20, -3, 64, n + 10, { holds: 'newspaper', arms: ['down', 'out'] })
          : shadowed(x, -4, 46) +
            faced('#8696a8', 'right', (fill) => rect(x - 40, -22, 80, 20, fill, 3), 0.7) +
            rect(x - 44, -25, 88, 5, '#dfe6ee', 2) +
            icon('ox', x - 36, -83, 72) +
            folk(x - 62, -1, 62, n + 12, { wears: 'suit', coat: '#b8404e', arms: ['up', 'up'] }) +
            folk(x + 62, -4, 62, n + 9, { arms: ['up', 'down'] }),
      )
    );
  },
};

/** The yard from which great plans take off. */
export const rocketYard: Land = {
  sky: ['#74b4f2', '#fbe9ff'],
  sun: [0.66, '#fff0b0'],
  draw: (air) => {
    const rocket = (x: number, high: number, colour: string): Svg => {
      const [wide, foot] = [high * 0.3, -38];
      // Turns a share of the rocket's height into a y: 0 is the foot at -38, and 1 is the tip, at
      // -178 for a height of 140.
      const at = (part: number): number => foot - high * part;
      // The tower and its two arms come first, so that the body covers the arms' near ends. The
      // coloured nose repeats the body's tip at (x, at(1)) and must move with it.
      return outlined(
        rect(x + wide * 0.9, at(1.02), 5, high * 1.02, '#b5485a') +
          rect(x + wide * 1.5, at(1.02), 5, high * 1.02, '#8f3648') +
          Array.from({ length: 7 }, (_, n) =>
            rod('#d0607a', 2.5, x + wide * 0.92, at(n / 7), x + wide * 1.56, at((n + 1) / 7)),
          ).join('') +
          [0.36, 0.74].map((part) => rect(x + wide * 0.3, at(part), wide * 0.8, 4, '#d0607a')).join('') +
          facet(colour, x - wide * 0.4, at(0.34), x - wide * 0.95, at(0), x - wide * 0.3, at(0.07)) +
          facet(shade(colour, 0.7), x + wide * 0.4, at(0.34), x + wide * 0.95, at(0), x + wide * 0.3, at(0.07)) +
          shape(
            '#ffffff',
            'right',
            `M${x - wide * 0.34} ${at(0.04)}Q${x - wide * 0.66} ${at(0.5)} ${x} ${at(1)}Q${x + wide * 0.66} ${at(0.5)} ${x + wide * 0.34} ${at(0.04)}Z`,
            0.7,
          ) +
          shape(
            colour,
            'right',
            `M${x - wide * 0.34} ${at(0.77)}Q${x - wide * 0.2} ${at(0.9)} ${x} ${at(1)}Q${x + wide * 0.2} ${at(0.9)} ${x + wide * 0.34} ${at(0.77)}Q${x} ${at(0.72)} ${x - wide * 0.34} ${at(0.77)}Z`,
            0.7,
          ) +
          circle(x, at(0.58), wide * 0.2, colour) +
          circle(x, at(0.58), wide * 0.14, '#7fd3f7') +
          circle(x - wide * 0.04, at(0.6), wide * 0.05, '#ffffff') +
          rect(x - wide * 0.42, at(0.2), wide * 0.84, high * 0.05, colour, 2),
      );
    };
    // The domed house is drawn before its rocket: it starts 60 right of the middle, and the tower
    // of the tall rocket reaches 68, so it stands in front. The pads come after the paving and
    // rise to -43, which hides the lowest 5 units of the rockets.
    return (
      peaks(air, -30, 90, air.seen('#8f8fe0', 0.36), false) +
      across(
        air.wide,
        186,
        (x, n) =>
          house(x + 93, -30, 66, 44, '#7fa8d8', { roof: 'dome', roofColour: '#e9f2fb', rows: 1 }) +
          rocket(x, n ? 104 : 140, turn(['#f0425c', '#ff9a3c', '#7a62e0'], n)),
      ) +
      paving(air.wide, 32, '#c3cfe0') +
      across(
        air.wide,
        186,
        (x, n) =>
          ellipse(x, -34, 52, 8, '#8295ac') +
          ellipse(x, -37, 46, 6, '#e6edf5') +
          folk(x - 56, -10, 46, n + 13, {
            wears: 'vest',
            coat: '#ff8a3c',
            hat: 'helmet',
            hatColour: '#ffffff',
            arms: ['down', 'up'],
          }) +
          folk(x + 58, -8, 46, n + 9, {
            coat: '#ffffff',
            wears: 'plain',
            hat: 'helmet',
            hatColour: '#ffc53d',
            arms: ['hip', 'out'],
            holds: 'clipboard',
          }) +
          standing('satellite-antenna', x + 104, -8, 52) +
          standing('toolbox', x - 84, 0, 26),
      )
    );
  },
};

const BALLOONS = [
  ['#f0425c', '#ffd05a'],
  ['#3aa0e8', '#ffffff'],
  ['#ff9a3c', '#fff0c0'],
] as const;

/**
 * x and y are the middle of the round part, and the rest is in shares of r. It needs 1.06 r above
 * that point and 1.92 r below, down to the floor of the basket: 40 and 73 for an r of 38.
 */
function balloon(x: number, y: number, r: number, [colour, second]: readonly [colour: string, second: string]): Svg {
  // A stripe seen from the front: an ellipse of full height but less width. The wide one in the
  // second colour has to come before the narrow one, which would otherwise vanish under it.
  const gore = (part: number, fill: string): Svg => ellipse(x, y, r * part, r * 1.06, fill);
  // The basket is drawn after the ropes and covers their ends, which reach 0.04 r into it.
  return outlined(
    rod('#8a6a54', 1.4, x - r * 0.5, y + r * 0.85, x - r * 0.16, y + r * 1.62) +
      rod('#8a6a54', 1.4, x + r * 0.5, y + r * 0.85, x + r * 0.16, y + r * 1.62) +
      shape(
        colour,
        'right',
        `M${x - r} ${y}A${r} ${r * 1.06} 0 0 1 ${x + r} ${y}Q${x + r * 0.9} ${y + r * 0.7} ${x + r * 0.3} ${y + r * 1.26}H${x - r * 0.3}Q${x - r * 0.9} ${y + r * 0.7} ${x - r} ${y}Z`,
        0.7,
      ) +
      gore(0.66, second) +
      gore(0.34, shade(colour, 1.1)) +
      ellipse(x - r * 0.44, y - r * 0.44, r * 0.2, r * 0.3, '#ffffff', { 'fill-opacity': 0.4 }) +
      faced('#c98a4c', 'right', (fill) => rect(x - r * 0.22, y + r * 1.58, r * 0.44, r * 0.34, fill, 3)) +
      rect(x - r * 0.26, y + r * 1.55, r * 0.52, r * 0.09, '#f2cb92', 2),
  );
}

/** The lookout above the town, from where one sees all there is to explore. */
export const lookout: Land = {
  sky: ['#6cc5f5', '#e8fbff'],
  sun: [0.5, '#ffe07a'],
  // Even balloons hang 62 below the top of the view, but no higher than -150: with air.high at 200
  // that is -138, which leaves 22 units above one with an r of 38. Odd ones are smaller and stay
  // at -118. The hills go from hazy to full colour as they come nearer. The footpath runs on to y
  // 20 and the two people stand at 14 and 18, so the strip's lower edge cuts them off; in the
  // middle they and the telescope take the place of a fir and a bush.
  draw: (air) =>
    peaks(air, -40, 110, air.seen('#6a9fd8', 0.5), true, 150) +
    lawn(air.wide, 62, air.seen('#6fc79a', 0.7), 16, 300) +
    lawn(air.wide, 46, '#7acb6c', 10, 240) +
    across(air.wide, 176, (x, n) =>
      balloon(x + (n ? 0 : 8), n % 2 ? -118 : Math.max(-150, -air.high + 62), n % 2 ? 27 : 38, turn(BALLOONS, n)),
    ) +
    path(
      `M${air.wide / 2 - 30} -46Q${air.wide / 2 + 80} -34 ${air.wide / 2 - 10} -22T${air.wide / 2 + 30} 20H${air.wide / 2 - 60}Q${air.wide / 2 - 70} -10 ${air.wide / 2 - 30} -24T${air.wide / 2 - 40} -46Z`,
      '#f3dfae',
    ) +
    across(
      air.wide,
      176,
      (x, n) =>
        fir(x - 84, -26, 78, '#3f9d66') +
        fir(x - 62, -18, 60, '#4fae62') +
        tree(x + 76, -18, 62, turn(['#5fbf5a', '#f0a53c'], n)) +
        (n
          ? fir(x + 20, -8, 70, '#3a9860') + bush(x - 10, 0, 34, '#58bd5c')
          : folk(x - 38, 14, 96, 3, { away: true, arms: ['down', 'up'], hat: 'straw' }) +
            folk(x + 4, 18, 92, 2, { away: true, arms: ['hip', 'down'] }) +
            standing('telescope', x + 54, 8, 62)),
    ) +
    hedge(air, 6, '#4caf5c', '#ffffff'),
};
