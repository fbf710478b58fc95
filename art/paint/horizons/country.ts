/*
 * Paints three busy scenes as SVG strings: a building site, a lunch in the park and a port. Their
 * draw methods join pieces from back to front, so moving a term changes what covers what. Rows
 * made by across choose their contents from n, often by whether it is odd, and the port is laid
 * out from the middle of the width. The crane serves the building site, while the containers and
 * their palette are shared by the port's ship, gantries and quay.
 */
import { shade } from '../colour.ts';
import { faced, standing } from '../places.ts';
import { circle, path, rect, type Svg } from '../svg.ts';
import { across, facet, rod, shadowed, shape, turn, type Land } from './basics.ts';
import { house, skyline } from './buildings.ts';
import { folk } from './folk.ts';
import { tree, lawn, paving, hedge, peaks, table, parasol, flag, water } from './things.ts';

/** A crane whose arm reaches to the right, or to the left. */
function crane(x: number, foot: number, high: number, reach: number, colour: string): Svg {
  // The sign of reach sets the direction, and the counterweight goes 30 units the other way. The
  // building site's crane has foot -30, high 148 and reach -112, so its top is -178 and its arm
  // runs left. A reach of 0 would fold both arms onto the mast.
  const [top, side] = [foot - high, Math.sign(reach)];
  const lattice = (from: number, to: number, y: number): Svg =>
    Array.from({ length: 8 }, (_, n) => {
      // Bays are signed fractions of the span, so the same sum works leftwards. From x + 30 to x -
      // 112 the bays are -17.75 wide, and the zigzag stays between the two chords, which lie 8
      // apart.
      const [a, b] = [from + ((to - from) * n) / 8, from + ((to - from) * (n + 1)) / 8];
      return rod(colour, 1.8, a, y + 8, (a + b) / 2, y, b, y + 8);
    }).join('');
  return (
    rect(x - 6, top, 3, high, colour) +
    rect(x + 4, top, 3, high, shade(colour, 0.76)) +
    Array.from({ length: Math.floor(high / 13) }, (_, n) =>
      rod(colour, 1.8, x - 5, top + n * 13, x + 5, top + n * 13 + 13),
    ).join('') +
    lattice(x - side * 30, x + reach, top) +
    rod(colour, 3, x - side * 30, top, x + reach, top) +
    rod(shade(colour, 0.8), 3, x - side * 30, top + 8, x + reach, top + 8) +
    rod('#6b5a4c', 1.4, x - side * 26, top, x, top - 20, x + reach * 0.8, top) +
    rect(x - side * 30 - 8, top + 4, 16, 15, '#7d8a98', 2) +
    rect(x - 8, top + 6, 17, 17, colour, 3) +
    rect(x - 5, top + 9, 11, 8, '#bfe9fa', 1.5)
  );
}

/** A new quarter goes up. */
export const site: Land = {
  sky: ['#86d3ea', '#f4fbe0'],
  sun: [0.8, '#ffe07a'],
  draw: (air) => {
    // Floors repeat every 30 units. Three panels need four slabs, the last closing the top at
    // -124, and the columns run on to -136 so that the frame looks unfinished.
    const frame = (x: number): Svg => {
      const [left, right] = [x - 44, x + 44];
      return (
        [0, 1, 2]
          .map(
            (n) =>
              rect(left + 5, -60 - n * 30, 78, 27, '#f6cfa0') +
              rect(left + 12, -56 - n * 30, 18, 20, '#8a5f48') +
              rect(left + 50, -56 - n * 30, 18, 20, '#8a5f48'),
          )
          .join('') +
        [0, 1, 2, 3].map((n) => rect(left - 5, -34 - n * 30, 98, 4.5, n % 2 ? '#e8a050' : '#f2b463', 1)).join('') +
        [left - 3, x - 2, right + 1].map((at) => rect(at, -136, 3.4, 106, '#7d93a8')).join('') +
        rod('#a9bccd', 2.4, left, -34, x, -62) +
        rod('#a9bccd', 2.4, x, -64, right, -92)
      );
    };
    // Both rows use a spacing of 150 and the same odd or even test, which keeps builders by the
    // crane and residents by the house; change them together. The hanging load is placed by hand:
    // its rope starts at -170, the crane's lower chord. In the brick pile slice(row) leaves 4, 3
    // and 2 bricks, and because at keeps its value, the row above shifts by 6.5, half a step.
    return (
      lawn(air.wide, 74, air.seen('#74c793', 0.5), 18, 300) +
      across(air.wide, 150, (x, n) =>
        n % 2
          ? house(x, -30, 66, 60, turn(['#ffd9a0', '#9fd8f0', '#f7b0a0'], n), {
              roof: 'gable',
              roofColour: turn(['#d9573f', '#3f8fc0', '#8a5fc0'], n),
            }) + tree(x + 52, -28, 54, '#58bd5c')
          : crane(x + 62, -30, 148, -112, '#ffbb2a') +
            rod('#6b5a4c', 1.6, x - 24, -170, x - 24, -146) +
            rect(x - 42, -147, 36, 9, '#d9804a', 2) +
            frame(x),
      ) +
      lawn(air.wide, 30, '#e0bd84', 4) +
      across(air.wide, 150, (x, n) =>
        n % 2
          ? folk(x - 30, -4, 64, n + 9, { arms: ['up', 'down'] }) +
            folk(x + 2, -8, 62, n + 12) +
            flag(x - 80, -4, 62, '#f0425c', 24, 'house')
          : folk(x - 34, -6, 66, n + 8, {
              wears: 'vest',
              coat: '#ff8a3c',
              hat: 'helmet',
              hatColour: '#ffc53d',
              arms: ['down', 'up'],
              holds: 'hammer',
            }) +
            folk(x + 10, 0, 64, n + 14, {
              wears: 'vest',
              coat: '#3a9be0',
              hat: 'helmet',
              hatColour: '#ffffff',
              arms: ['hip', 'out'],
              holds: 'scroll',
            }) +
            [0, 1, 2]
              .map((row) =>
                [0, 1, 2, 3]
                  .slice(row)
                  .map((at) =>
                    rect(x + 36 + at * 13 - row * 6.5, -8 - row * 8, 12, 7, (at + row) % 2 ? '#d9684a' : '#e8805c', 1),
                  )
                  .join(''),
              )
              .join(''),
      ) +
      hedge(air, 8, '#62b85c')
    );
  },
};

/** Staff at lunch, under the parasols in the park. */
export const lunchGarden: Land = {
  sky: ['#8edbe0', '#fbffe6'],
  sun: [0.14, '#ffe58a'],
  // The table comes after the three guests and covers their lower halves, while the waiter follows
  // it and stands in front. The test n % 2 is true for negative odd numbers too, so the two dishes
  // alternate on both sides of n = 0.
  draw: (air) =>
    skyline(air, -40, 50, 110, air.seen('#4fae9a', 0.3)) +
    lawn(air.wide, 62, air.seen('#74c98a', 0.7), 12, 260) +
    across(air.wide, 92, (x, n) =>
      tree(x + 46, -44, 82 + (n % 2) * 12, turn(['#4cb56a', '#79c757', '#f5a9bd', '#3fa878'], n)),
    ) +
    lawn(air.wide, 42, '#93d66e', 4) +
    across(
      air.wide,
      168,
      (x, n) =>
        parasol(x, -14, 124, turn(['#f0564f', '#ff9f2e', '#2f9be0'], n)) +
        folk(x - 38, -14, 66, 2 * n + 17, { arms: ['hip', 'in'] }) +
        folk(x + 38, -14, 66, 2 * n + 20, { arms: ['in', 'up'] }) +
        folk(x + 4, -20, 64, 2 * n + 22, { arms: ['hip', 'hip'] }) +
        table(
          x,
          0,
          80,
          turn(
            [
              ['green-salad', 'pizza', 'tropical-drink'],
              ['hamburger', 'tropical-drink', 'bento-box'],
            ] as const,
            n,
          ),
        ) +
        folk(x + 84, -8, 64, 2 * n + 19, {
          wears: 'apron',
          coat: '#2f9c7a',
          arms: ['down', 'up'],
          holds: n % 2 ? 'shortcake' : 'pizza',
        }),
    ) +
    hedge(air, 10, '#4cab5c', '#ffffff'),
};

/**
 * Palette for the containers, picked by whole-number positions; the gantry rounds its x for this,
 * since half of an odd width is not whole.
 */
const CARGO = ['#e2523f', '#2f86d0', '#ffb52e', '#35a585', '#8a62c8'] as const;

/**
 * Here x is the left edge, not the centre, and foot is the bottom. Height is 0.46 of the width, so
 * a box 29 wide is 13.34 high. It gets 3 ribs, at 5, 11 and 17; the - 1 in the count keeps the
 * last rib off the right edge.
 */
const box = (x: number, foot: number, wide: number, colour: string): Svg => {
  const high = wide * 0.46;
  return (
    faced(colour, 'down', (fill) => rect(x, foot - high, wide, high, fill, 1.5), 0.78) +
    Array.from({ length: Math.floor(wide / 6) - 1 }, (_, n) =>
      rect(x + 5 + n * 6, foot - high + 3, 1.6, high - 6, shade(colour, 0.74)),
    ).join('') +
    rect(x, foot - high, wide, 2, shade(colour, 1.4))
  );
};

/** The port, with a ship under the cranes. */
export const harbour: Land = {
  sky: ['#62c3e6', '#fff2d0'],
  sun: [0.6, '#ffd766'],
  draw: (air) => {
    const mid = air.wide / 2;
    // The hanging box spans x - 70 to x - 34, which centres it on the rope at x - 52. Its top is
    // near -114.6 and the rope ends at -112, so the box, painted last, covers the rope's end.
    const gantry = (x: number, colour: string): Svg =>
      [-26, 20].map((dx) => rect(x + dx, -132, 6, 104, dx < 0 ? colour : shade(colour, 0.76))).join('') +
      rect(x - 30, -98, 60, 5, colour) +
      rod(shade(colour, 0.9), 3, x - 23, -96, x + 22, -40) +
      facet(colour, x - 82, -138, x + 58, -138, x + 58, -130, x - 82, -133) +
      rod(shade(colour, 0.8), 2, x - 78, -138, x, -164, x + 54, -138) +
      rect(x - 3, -164, 6, 28, colour) +
      rect(x - 20, -130, 18, 12, '#ffffff', 2) +
      rod('#5a6470', 1.6, x - 52, -134, x - 52, -112) +
      box(x - 70, -98, 36, turn(CARGO, Math.round(x)));
    // Cargo rows rise by 13.6, just over a box height of 13.34. The third row drops its first box,
    // giving 5, 5 and 4. The hull must come after the cargo and the bridge: its deck line at -64
    // hides the lowest 6 units of the bottom row, whose foot is -58.
    const ship = (): Svg =>
      [0, 1, 2]
        .map((row) =>
          [0, 1, 2, 3, 4]
            .slice(row > 1 ? 1 : 0)
            .map((n) => box(mid - 92 + n * 30, -58 - row * 13.6, 29, turn(CARGO, n * 2 + row * 3)))
            .join(''),
        )
        .join('') +
      faced('#ffffff', 'right', (fill) => rect(mid + 66, -106, 34, 50, fill, 3), 0.78) +
      [0, 1, 2].map((n) => rect(mid + 70, -100 + n * 14, 26, 6, '#4f9fd0', 1.5)).join('') +
      rect(mid + 76, -122, 14, 17, '#e2523f', 2) +
      rect(mid + 76, -117, 14, 4, '#ffffff') +
      shape('#254b7c', 'down', `M${mid - 128} -64H${mid + 120}L${mid + 106} -26H${mid - 104}Z`, 0.74) +
      path(`M${mid - 112} -38H${mid + 110}L${mid + 104} -24H${mid - 104}Z`, '#e2523f') +
      rect(mid - 124, -61, 242, 2.5, '#ffffff');
    const gull = (x: number, y: number): Svg =>
      path(`M${x - 10} ${y - 4}Q${x - 5} ${y - 8} ${x} ${y}Q${x + 5} ${y - 8} ${x + 10} ${y - 4}`, 'none', {
        stroke: '#ffffff',
        'stroke-width': 3,
        'stroke-linecap': 'round',
      });
    // The quay follows the ship, and its yellow edge starts at -24, where the red strip of the
    // hull ends. An even n gets a second container with its foot at -26, just above the lower
    // one's top at -25.44.
    return (
      peaks(air, -50, 54, air.seen('#4fa8b0', 0.4), false, 150) +
      skyline(air, -48, 14, 50, air.seen('#3f9ab8', 0.44)) +
      water(air, 52, '#2aa0cc') +
      gantry(mid - 172, '#f0562f') +
      gantry(mid + 218, '#ffae1f') +
      ship() +
      gull(mid + 20, -150) +
      gull(mid + 48, -136) +
      gull(mid - 150, -172) +
      standing('sailboat', mid - 256, -30, 58) +
      paving(air.wide, 22, '#c9d0d2') +
      rect(-20, -24, air.wide + 40, 4, '#ffc53d') +
      across(
        air.wide,
        178,
        (x, n) =>
          shadowed(x + 92, 4, 60) +
          box(x + 60, 4, 64, turn(CARGO, n + 1)) +
          (n % 2 ? '' : box(x + 66, -26, 60, turn(CARGO, n + 3))) +
          folk(x - 42, 0, 50, n + 8, {
            wears: 'vest',
            coat: '#ff8a3c',
            hat: 'helmet',
            hatColour: '#ffffff',
            arms: ['up', 'hip'],
          }) +
          folk(x + 20, 2, 50, n + 13, {
            hat: 'cap',
            hatColour: '#24507e',
            coat: '#2f6fb0',
            arms: ['hip', 'out'],
            holds: 'clipboard',
          }) +
          rect(x - 12, -9, 12, 11, '#4a5568', 3) +
          rect(x - 15, -12, 18, 5, '#5d6a80', 2.5) +
          circle(x - 78, -4, 9, 'none', { stroke: '#e2523f', 'stroke-width': 5 }),
      )
    );
  },
};
