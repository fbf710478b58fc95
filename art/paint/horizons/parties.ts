/*
 * Builds four festive scenes as strings of SVG: a café front, a seaside promenade, a ballroom
 * terrace and a garden with a pavilion. Each scene gives its sky, and sometimes a sun, as plain
 * data, and a draw function that turns the air into one string. SVG paints in document order, so
 * the order of the sums is the order of depth, from the skyline or mountains to the people in
 * front. Heights above zero are negative, because y grows downwards. The centrepiece is placed
 * from half of air.wide and keeps its size at any width, while across repeats smaller pieces over
 * the whole breadth.
 */
import { shade } from '../colour.ts';
import { icon } from '../icon.ts';
import { faced, shine, standing } from '../places.ts';
import { circle, ellipse, path, rect, type Svg } from '../svg.ts';
import { across, rod, shadowed, shape, turn, type Land } from './basics.ts';
import { awning, house, skyline, stall } from './buildings.ts';
import { folk } from './folk.ts';
import { tree, fir, lawn, paving, hedge, peaks, table, parasol, bulbs, bush, water } from './things.ts';

/** The café where all meet: we sit at the next table. */
export const cafe: Land = {
  sky: ['#ffb9ae', '#fff2dc'],
  sun: [0.14, '#ffe08a'],
  // The houses leave out n from -1 to 1, which keeps the middle free for the café. A remainder in
  // JavaScript keeps its sign, so an odd house on the right is 112 + 14 = 126 high, an odd one on
  // the left 98, and the even ones 112. The guests take the numbers 2n + 17 and 2n + 18, so no
  // number comes twice: 17 and 18 at n = 0, then 19 and 20.
  draw: (air) => {
    // The front spans 132 to each side of this middle. Its outer windows are centred 84 away and
    // are 72 wide, so they end at 120 and leave 12 of wall. A wider window or a larger spacing has
    // to fit that margin.
    const mid = air.wide / 2;
    return (
      skyline(air, -34, 70, 140, air.seen('#e8806f', 0.34)) +
      across(air.wide, 92, (x, n) =>
        Math.abs(n) > 1
          ? house(x + Math.sign(n) * 8, -30, 80, 112 + (n % 2) * 14, turn(['#f7a08a', '#f2c06a', '#9ec7e0'], n), {
              roof: 'steep',
              roofColour: '#a8485a',
            })
          : '',
      ) +
      faced('#8a2f4a', 'right', (fill) => rect(mid - 132, -132, 264, 104, fill, 3), 0.8) +
      rect(mid - 136, -138, 272, 9, '#ffd9a8', 2) +
      [-1, 0, 1]
        .map(
          (n) =>
            rect(mid + n * 84 - 36, -104, 72, 74, '#ffe9c8', 4) +
            faced('#ffc874', 'down', (fill) => rect(mid + n * 84 - 32, -100, 64, 70, fill, 3), 0.72) +
            shine(mid + n * 84, -84, 26, '#fff6d0') +
            rect(mid + n * 84 - 1.5, -100, 3, 70, '#ffe9c8'),
        )
        .join('') +
      awning(mid, -112, 276, 17, '#e2485a') +
      circle(mid, -146, 21, '#8a2f4a') +
      circle(mid, -146, 18, '#fff6e6') +
      icon('hot-beverage', mid - 14, -161, 28) +
      paving(air.wide, 30, '#f0cdb4') +
      across(air.wide, 172, (x, n) => bush(x + 86, -14, 36, '#5fae6a') + rect(x + 70, -16, 32, 16, '#b5533f', 3)) +
      across(
        air.wide,
        172,
        (x, n) =>
          folk(x - 34, 16, 92, 2 * n + 17, { arms: ['hip', 'in'] }) +
          folk(x + 36, 16, 92, 2 * n + 18, { arms: ['in', 'up'] }) +
          table(
            x,
            20,
            84,
            turn(
              [
                ['croissant', 'tropical-drink', 'cupcake'],
                ['shortcake', 'bouquet', 'cookie'],
              ] as const,
              n,
            ),
          ),
      )
    );
  },
};

/** The promenade by the sea, towards evening. */
export const promenade: Land = {
  sky: ['#ff9f9a', '#ffe3a8'],
  // This land names no sun of its own in its data, so the draw function paints one with shine and
  // circle.
  draw: (air) => {
    const mid = air.wide / 2;
    // Draws a palm whose trunk leans to the right as it rises. Its top runs from x + 5 to x + 11,
    // and all seven leaves grow from the middle of that, x + 8.
    const palm = (x: number, foot: number, high: number): Svg => {
      // The leaf is drawn from the origin towards the right. SVG applies the rightmost transform
      // first, so it is turned about its stem and only then moved to the top of the trunk; the
      // other order would swing it away from the tree.
      const leaf = (angle: number, fill: string): Svg =>
        `<g transform="translate(${x + 8} ${foot - high}) rotate(${angle})">${path('M0 0Q22 -18 46 4Q24 -6 0 5Z', fill)}</g>`;
      return (
        shadowed(x, foot, 20) +
        path(
          `M${x - 5} ${foot}Q${x - 2} ${foot - high * 0.6} ${x + 5} ${foot - high}h6Q${x + 6} ${foot - high * 0.5} ${x + 6} ${foot}Z`,
          '#a8704c',
        ) +
        [200, 165, 225, -20, 15, 45, -60].map((angle, n) => leaf(angle, n % 2 ? '#2f9c72' : '#4bbd80')).join('')
      );
    };
    // The sun reaches from -108 down to -40, and the water, painted later from -64 downwards,
    // covers its lower part so that it seems to set. The streak of light is centred on mid + 40
    // like the sun, so the two must move together. Palms stand at odd n, on the left as well,
    // since -1 also counts as true; parasols take the even ones, where n / 2 is a whole index.
    return (
      shine(mid + 40, -66, 150, '#fff0b0', 1) +
      circle(mid + 40, -74, 34, '#fff3c0') +
      peaks(air, -62, 40, air.seen('#c96a9a', 0.5), false, 210) +
      water(air, 64, '#f08a8f', '#fff3c8') +
      path(`M${mid + 12} -64L${mid + 68} -64L${mid + 110} -30L${mid - 30} -30Z`, '#fff0b8', { 'fill-opacity': 0.5 }) +
      standing('sailboat', mid - 92, -42, 56) +
      standing('sailboat', mid + 176, -50, 36) +
      path(`M-20 -34Q${mid} -44 ${air.wide + 20} -32V40H-20Z`, '#ffe2b0') +
      across(air.wide, 128, (x, n) =>
        n % 2
          ? palm(x, -18, 118)
          : parasol(x - 16, -16, 74, turn(['#e2485a', '#2fa5bf', '#ffae2e'], n / 2)) +
            rect(x - 50, -22, 34, 6, '#ffffff', 3) +
            rod('#ffffff', 5, x - 48, -22, x - 58, -34),
      ) +
      paving(air.wide, 14, '#e9a98f') +
      across(
        air.wide,
        256,
        (x, n) =>
          stall(x + 64, 2, 62, '#f0647a', ['soft-ice-cream', 'ice-cream']) +
          folk(x + 116, 4, 66, n + 9, { holds: 'soft-ice-cream', arms: ['down', 'up'] }) +
          folk(x - 74, 2, 68, n + 8, { arms: ['down', 'hip'] }) +
          folk(x - 44, 4, 66, n + 11, { arms: ['hip', 'up'], holds: 'balloon' }) +
          standing('poodle', x - 10, 4, 28),
      )
    );
  },
};

/** The terrace of the ballroom, with the first dance. */
export const terrace: Land = {
  sky: ['#9a5a9a', '#ffb08a'],
  draw: (air) => {
    const mid = air.wide / 2;
    // Draws one tall window with its foot at -36. The round head has the radius of half its width,
    // so the frame peaks at -96 - 24 = -120 and the pane at -96 - 19 = -115, which leaves an even
    // rim of 5. The curtains come last and lie over glass and bars.
    const arch = (x: number): Svg =>
      path(`M${x - 24} -36V-96A24 24 0 0 1 ${x + 24} -96V-36Z`, '#fff0d8') +
      shape('#ffd27a', 'down', `M${x - 19} -36V-96A19 19 0 0 1 ${x + 19} -96V-36Z`, 0.7) +
      shine(x, -92, 20, '#fffbe0') +
      rect(x - 1, -114, 2, 78, '#fff0d8') +
      rect(x - 19, -80, 38, 2, '#fff0d8') +
      path(`M${x - 19} -96Q${x - 17} -60 ${x - 10} -36H${x - 19}Z`, '#c23f57') +
      path(`M${x + 19} -96Q${x + 17} -60 ${x + 10} -36H${x + 19}Z`, '#a52f48');
    // Paints two dancers over one shared shadow. The first stands 2 higher and is painted first,
    // so the second overlaps him and seems nearer. Her hair is looked up at n + 1 and his at n, so
    // the two do not move through their lists in step.
    const couple = (x: number, foot: number, n: number): Svg =>
      shadowed(x, foot, 34) +
      folk(x + 11, foot - 2, 70, 0, {
        coat: turn(['#2a2f5c', '#3d2a4a', '#1f4a58'], n),
        legs: '#22264a',
        hair: turn(['#4a2f22', '#2b2233', '#d99a3c'], n),
        arms: ['in', 'out'],
      }) +
      folk(x - 13, foot, 68, 1, {
        coat: turn(['#f0425c', '#ffb52e', '#3fb5c0', '#c46ae0'], n),
        cut: turn(['bun', 'tail', 'bob'] as const, n),
        hair: turn(['#7a3f22', '#2b2233', '#d99a3c'], n + 1),
        arms: ['out', 'in'],
      });
    // Six arches at half steps of 66 stand 33, 99 and 165 from the middle, inside a wall that
    // reaches 210. Firs are kept beyond 214, clear of that wall. Each string of bulbs is as long
    // as the step of 160, so its end meets the start of the next. The couples stand at -4 for even
    // n, -9 for odd n on the right and 1 for odd n on the left, which breaks up the row.
    return (
      skyline(air, -30, 70, 150, air.seen('#7a3f80', 0.6), '#ffe08a') +
      faced('#f3c9b0', 'right', (fill) => rect(mid - 210, -132, 420, 100, fill), 0.84) +
      rect(mid - 216, -140, 432, 10, '#fff0e0', 2) +
      across(420, 66, (x) => rect(mid - 210 + x - 4, -130, 8, 98, '#fff0e0', 1)) +
      [-2.5, -1.5, -0.5, 0.5, 1.5, 2.5].map((n) => arch(mid + n * 66)).join('') +
      shape('#a84a66', 'down', `M${mid - 72} -140Q${mid} -186 ${mid + 72} -140Z`, 0.7) +
      circle(mid, -152, 9, '#ffd45c') +
      across(air.wide, 30, (x, n) => (Math.abs(x - mid) > 214 ? fir(x, -28, 66, '#3f6f78') : '')) +
      paving(air.wide, 34, '#d99a94') +
      ellipse(mid, -8, 190, 20, '#ffe0b0', { 'fill-opacity': 0.5 }) +
      across(air.wide, 160, (x) => bulbs([x, -150], [x + 160, -150], 15)) +
      across(air.wide, 118, (x, n) => couple(x, -4 - (n % 2) * 5, n + 12)) +
      across(air.wide, 118, (x) => rect(x + 52, -14, 14, 18, '#fff0e0', 4) + standing('bouquet', x + 59, -10, 32))
    );
  },
};

/** Tea in the garden of the island, with the secretary. */
export const teaGarden: Land = {
  sky: ['#ffb7c8', '#fff6ea'],
  sun: [0.84, '#ffe9b0'],
  draw: (air) => {
    const mid = air.wide / 2;
    // The white dots are placed and sized as shares of the tree's size, so they stay on the crown
    // at any scale. For a tree of 96, the highest lies 0.86 * 96, about 83, above the foot.
    const blossoms = (x: number, foot: number, size: number): Svg =>
      tree(x, foot, size, '#f795b4') +
      [
        [-0.2, -0.66],
        [0.08, -0.86],
        [0.2, -0.52],
        [-0.06, -0.56],
      ]
        .map(([dx, dy]) => circle(x + dx * size, foot + dy * size, size * 0.035, '#ffffff'))
        .join('');
    // Draws one curved roof around the middle: y is the height of the eaves, half their reach to
    // each side, and high the rise to the ridge. The ridge is a fifth as wide as the eaves, and a
    // short rod turns up at each corner.
    const roof = (y: number, half: number, high: number): Svg =>
      shape(
        '#d84a5f',
        'right',
        `M${mid - half} ${y}Q${mid - half * 0.5} ${y - high * 0.3} ${mid - half * 0.2} ${y - high}H${mid + half * 0.2}Q${mid + half * 0.5} ${y - high * 0.3} ${mid + half} ${y}Q${mid} ${y - high * 0.24} ${mid - half} ${y}Z`,
        0.68,
      ) +
      rod('#ffc53d', 3, mid - half, y, mid - half - 6, y - 7) +
      rod('#ffc53d', 3, mid + half, y, mid + half + 6, y - 7);
    // The lower roof rises from -102 to -128 and the upper one starts at -126, so they overlap by
    // 2 and show no gap. Both come after the posts, whose tops at -106 they cover. The bridge
    // follows the pond it crosses, and its five rail posts take their tops by index from a second
    // list, so both lists must keep the same length and order. The middle, n = 0, gets neither
    // tree nor guest.
    return (
      peaks(air, -44, 80, air.seen('#e08aa8', 0.4), true, 190) +
      lawn(air.wide, 56, '#a8d892', 10, 260) +
      across(air.wide, 100, (x, n) => (n ? blossoms(x + Math.sign(n) * 26, -42, 96 + (n % 2) * 14) : '')) +
      faced('#f6dfc4', 'right', (fill) => rect(mid - 58, -48, 116, 12, fill, 2), 0.8) +
      rect(mid - 46, -104, 92, 56, '#fff3d8') +
      shine(mid, -78, 46, '#ffe08a') +
      [-50, -18, 14, 45].map((dx) => rect(mid + dx, -106, 6, 60, '#b53a4e')).join('') +
      folk(mid - 22, -44, 44, 3, { arms: ['hip', 'in'], hair: '#2b2233' }) +
      folk(mid + 22, -44, 44, 0, { arms: ['in', 'hip'] }) +
      table(mid, -42, 30, ['teapot']) +
      roof(-102, 78, 26) +
      roof(-126, 46, 24) +
      circle(mid, -152, 5, '#ffc53d') +
      [-62, 62].map((dx) => icon('red-paper-lantern', mid + dx - 10, -102, 20)).join('') +
      faced('#6fcbe0', 'down', (fill) => ellipse(mid, 4, air.wide * 0.42, 32, fill), 0.8) +
      ellipse(mid, 4, air.wide * 0.42, 32, 'none', { stroke: '#f6ecd6', 'stroke-width': 5 }) +
      path(
        `M${mid - 96} -10Q${mid - 40} -58 ${mid + 16} -10L${mid + 8} -2Q${mid - 40} -42 ${mid - 88} -2Z`,
        '#d84a5f',
      ) +
      path(`M${mid - 96} -20Q${mid - 40} -70 ${mid + 16} -20`, 'none', { stroke: '#f0647a', 'stroke-width': 4 }) +
      [-84, -62, -40, -18, 4]
        .map((dx, n) => rect(mid + dx - 1.5, [-26, -42, -46, -42, -26][n], 3, 18, '#b53a4e'))
        .join('') +
      icon('swan', mid + 44, -30, 40) +
      icon('swan', mid + 90, -20, 32) +
      icon('lotus', mid - 140, -12, 26) +
      icon('lotus', mid + 142, -14, 24) +
      across(air.wide, 190, (x, n) =>
        n ? folk(x, 4, 60, n + 13, { arms: ['hip', 'down'] }) + bush(x + 40, 6, 30, '#f795b4') : '',
      ) +
      hedge(air, 14, shade('#74c27a', 1), '#ff9fba')
    );
  },
};
