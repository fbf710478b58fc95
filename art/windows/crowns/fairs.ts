/*
 * Draws crowns for fairs and feasts as SVG strings, layered by the order in which the pieces are
 * joined. Repeated parts such as icicles, rays, roof panels and bulbs are placed by an index over
 * the width, and parity of that index picks colour or height. What would spill into the window is
 * either clipped or covered by a beam, a rail or the sign painted later.
 */
import { shade } from '../../paint/colour.ts';
import { moulded, raised } from '../../paint/moulded.ts';
import { circle, clipped, curve, path, polygon, rect, stroke, times, type Svg } from '../../paint/svg.ts';
import { beam, bulb, MIDDLE, mirrored, sign, thing, things, WIDE } from './signs.ts';

/**
 * lights picks from these with n % 5, so a change in their number must be made there too.
 */
const BULBS = ['#ff5470', '#ffd84a', '#55d68a', '#5ec4ff', '#ffffff'] as const;

/** Snow that lies on the frame and hangs over its edge. */
const snow = (): Svg => {
  const drops = [26, 40, 20, 32, 48, 24, 16, 22, 16, 24, 46, 30, 22, 38, 26];
  const step = (WIDE + 20) / drops.length;
  // The outline arrives at the right end, so the drops are walked from right to left and the first
  // entry is the rightmost. Each one goes down and comes back to its starting height, with a
  // smooth tip at 0.62 of its number: 40 hangs 24.8 deep.
  const lower = drops.map(
    (drop) => curve`q${-step * 0.1} ${drop * 0.62} ${-step / 2} ${drop * 0.62}t${-step / 2} ${-drop * 0.62}`,
  );
  return moulded(
    path(
      `M-10 0Q-16 -30 26 -36Q70 -52 120 -38Q200 -52 270 -40Q360 -56 450 -40Q530 -52 600 -38Q660 -52 698 -36Q736 -30 730 0${lower.join('')}Z`,
      '#ffffff',
    ),
    7,
    '#5b8fd0',
  );
};

/** Bulbs along the upper edge of the sign. */
const lights = (count = 9): Svg =>
  times(count, (n) => bulb(150 + (n * 420) / (count - 1), -8 + (n % 2) * 7, BULBS[n % 5]));

/**
 * The bulbs follow the sign because they sit across its upper edge. lights divides by count - 1,
 * so it needs at least two bulbs.
 */
export const winterFair = (): Svg =>
  raised(snow(), 5) +
  sign('#c2283f', '#ffd45c') +
  lights() +
  things('snowflake', 86, 2, 52) +
  thing('bell', MIDDLE, -4, 54);

/** Bursts over the roofs. */
export const fireworks = (): Svg => {
  const burst = (x: number, y: number, r: number, colour: string): Svg =>
    circle(x, y, r * 0.9, colour, { 'fill-opacity': 0.25 }) +
    times(14, (n) => {
      const turn = (n * Math.PI) / 7;
      const [cos, sin] = [Math.cos(turn), Math.sin(turn)];
      // Long and short rays take turns: r 46 gives 46 and about 35. The number of rays must stay
      // even, or two of the same length would meet where the circle closes.
      const reach = n % 2 ? r : r * 0.76;
      return (
        stroke(
          [
            [x + cos * r * 0.24, y + sin * r * 0.24],
            [x + cos * reach * 0.82, y + sin * reach * 0.82],
          ],
          n % 2 ? colour : '#ffffff',
          4.5,
        ) + circle(x + cos * reach, y + sin * reach, 4, n % 2 ? '#ffffff' : colour)
      );
    });
  const bursts =
    burst(70, -9, 46, '#ff5f8f') +
    burst(168, -19, 36, '#5ed0ff') +
    burst(262, -17, 38, '#ffd84a') +
    burst(458, -17, 38, '#7bea8a') +
    burst(552, -19, 36, '#ffd84a') +
    burst(650, -9, 46, '#b98aff');
  // The clip ends at 0, so sparks that fall lower do not enter the window, and the beam from -6 to
  // 8 hides the straight cut.
  return (
    clipped(rect(-12, -60, WIDE + 24, 60, '#ffffff'), bursts) +
    raised(beam(-6, 14, '#ffc53d'), 3) +
    sign('#6a2aa8', '#ffc53d', 'cut') +
    thing('party-popper', MIDDLE, -2, 58)
  );
};

/** Lanterns hang from a painted beam, before a lattice. */
export const lanterns = (): Svg =>
  rect(-2, -28, WIDE + 4, 34, '#6b1220') +
  times(25, (n) => rect(n * 30 - 1, -24, 3, 28, '#e0963a')) +
  rect(-2, -12, WIDE + 4, 3, '#e0963a') +
  raised(beam(-3, 10, '#d2303f'), 3) +
  raised(beam(-46, 22, '#d2303f', 11), 5) +
  times(13, (n) => path(`M${n * 58 - 4} -36h14v-5h14v10h-8v-1`, 'none', { stroke: '#ffd45c', 'stroke-width': 4 })) +
  raised(mirrored(path('M-11 -24H60Q40 -22 30 -10Q16 -12 -4 4Z', '#f2bd4b')), 3) +
  things('red-paper-lantern', 92, 18, 62) +
  things('red-paper-lantern', 168, 10, 52) +
  sign('#b3202f', '#ffd45c', 'hollow') +
  thing('red-envelope', MIDDLE, -2, 52);

/** The roof of the big top, its edge full of bulbs. */
export const funfair = (): Svg => {
  const [count, left] = [16, -8];
  const step = (WIDE + 16) / count;
  // Three peaks across the roof, 245.4 apart. away is 0 at a peak and 1 in a valley: x -8 gives
  // -26, x 114.7 gives -58. The power of 0.7 makes the slope steepest near the peak, like
  // stretched canvas.
  const top = (x: number): number => {
    const away = Math.abs(((x + 8) % 245.4) - 122.7) / 122.7;
    return -58 + 32 * away ** 0.7;
  };
  const colours = ['#ff4f6b', '#ffe07a'];
  return (
    raised(
      times(count, (n) => {
        const x = left + n * step;
        const fill = colours[n % 2];
        // The top is sampled at the middle too, so that a panel follows the curve. The extra 0.5
        // on the right slips under the next panel and closes the seam; the rail painted later
        // covers the join with the scallop.
        return (
          polygon(
            [
              [x, top(x)],
              [x + step / 2, top(x + step / 2)],
              [x + step + 0.5, top(x + step)],
              [x + step + 0.5, -6],
              [x, -6],
            ],
            fill,
          ) + path(curve`M${x} -6h${step}v6a${step / 2} ${step / 2.4} 0 0 1 ${-step} 0Z`, shade(fill, 0.82))
        );
      }),
      6,
    ) +
    rect(-10, -12, WIDE + 20, 11, '#7a2a8c', 5) +
    times(25, (n) => bulb(n * 30, -7, n % 2 ? '#ffffff' : '#ffe26a', 5)) +
    sign('#7a2a8c', '#ffd45c') +
    thing('ferris-wheel', MIDDLE, 0, 60)
  );
};
