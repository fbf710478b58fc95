/*
 * Draws three crowns as SVG strings, and the rope, pennants and flower that crowns in the
 * neighbouring files borrow. A crown is put together from back to front: raised scenery, the sign,
 * then icons. Positions and colours come from the running index by plain arithmetic, without
 * chance, so the same call gives the same picture.
 */
import { shade } from '../../paint/colour.ts';
import { raised } from '../../paint/moulded.ts';
import { circle, clipped, curve, ellipse, path, polygon, rect, times, type Point, type Svg } from '../../paint/svg.ts';
import { beam, MIDDLE, mirrored, sign, thing, things, WIDE } from './signs.ts';

/** A thick line that hangs through between two points. */
export const rope = ([x, y]: Point, [to, end]: Point, sag: number, colour = '#e6c084', wide = 7): Svg => {
  // The control point lies 2 * sag below the middle of the straight line, and a quadratic curve
  // goes half way to it, so the rope hangs exactly sag deep at its middle.
  const line = (fill: string, width: number, more = {}): Svg =>
    path(curve`M${x} ${y}Q${(x + to) / 2} ${(y + end) / 2 + sag * 2} ${to} ${end}`, 'none', {
      stroke: fill,
      'stroke-width': width,
      'stroke-linecap': 'round',
      ...more,
    });
  // The dark stroke is 3 wider and leaves a rim of 1.5 on either side. The dashes need butt ends:
  // round ones at width 7 would lengthen a dash of 3 to 10 and nearly close the gap of 8.
  return (
    line(shade(colour, 0.5), wide + 3) +
    line(colour, wide) +
    line(shade(colour, 0.72), wide, { 'stroke-dasharray': '3 8', 'stroke-linecap': 'butt' })
  );
};

/** Pennants on a line that hangs through. */
export const pennants = ([x, y]: Point, [to, end]: Point, sag: number, colours: readonly string[], size = 30): Svg => {
  // Rounded to whole pennants, about 5 apart: a span of 320 at size 30 gives 320 / 35, so 9. The
  // line must run from left to right, and one shorter than half a pitch gets none.
  const count = Math.round((to - x) / (size + 5));
  return times(count, (n) => {
    const part = (n + 0.5) / count;
    // The same parabola as the rope's, so equal ends and an equal sag make the two coincide. The
    // half step in part keeps pennants off the very ends.
    const [at, top] = [x + (to - x) * part, y + (end - y) * part + 4 * sag * part * (1 - part)];
    const fill = colours[n % colours.length];
    return (
      polygon(
        [
          [at - size / 2, top],
          [at + size / 2, top],
          [at, top + size * 1.1],
        ],
        fill,
      ) +
      polygon(
        [
          [at, top],
          [at + size / 2, top],
          [at, top + size * 1.1],
        ],
        shade(fill, 0.8),
      )
    );
  });
};

const SIGNALS = ['#f0425c', '#ffd45c', '#3aa0e8', '#ffffff'] as const;

export const harbour = (): Svg =>
  raised(mirrored(pennants([40, -46], [MIDDLE, -46], 14, SIGNALS) + rope([30, -44], [MIDDLE, -44], 15)), 5) +
  sign('#0e6fa0', '#e6b35c') +
  things('ring-buoy', 28, 30, 84) +
  thing('anchor', MIDDLE, 0, 56);

/** A barrier in warning stripes, with its lamps. */
export const site = (): Svg => {
  // The slanted stripes run from 4 up to -32, past the bar on both sides, so that the clip to the
  // bar cuts their ends level.
  const stripes = times(17, (n) =>
    polygon(
      [
        [n * 48 - 40, 4],
        [n * 48 - 14, 4],
        [n * 48 + 18, -32],
        [n * 48 - 8, -32],
      ],
      '#2b2f38',
    ),
  );
  const lamp = (x: number): Svg =>
    circle(x, -40, 26, '#ff8a2a', { 'fill-opacity': 0.3 }) +
    path(`M${x - 16} -32v-7a16 17 0 0 1 32 0v7z`, '#ff7a1f') +
    path(`M${x - 9} -34v-5a9 10 0 0 1 9 -11z`, '#ffe0b0') +
    rect(x - 20, -34, 40, 6, '#3a4250', 2);
  return (
    raised(mirrored(lamp(60)) + beam(-30, 36, '#ffc629'), 6) +
    clipped(rect(-6, -28, WIDE + 12, 30, '#ffffff', 4), stripes) +
    rect(-6, -28, WIDE + 12, 7, '#ffffff', 3, { 'fill-opacity': 0.35 }) +
    sign('#1d7a4f', '#ffc629', 'cut') +
    thing('building-construction', MIDDLE, 0, 58)
  );
};

/** Leaves hang over the edge, as over a garden wall; some of them are in flower. */
const leaves = (colours: readonly string[], blossom: readonly string[]): Svg => {
  const leaf = (n: number): Svg => {
    const x = -4 + n * 13.5;
    // Two waves: a quick one of 9 either way, and a slow lift of up to 8 that is nothing at n 0,
    // 18, 36 and 54.
    const y = -14 + 9 * Math.sin(n * 1.7) - 8 * Math.sin((n / 54) * Math.PI * 3) ** 2;
    // Spreads the tilt between -65 and 64 degrees with neighbours far apart: n 0, 1, 2 give -65,
    // -18, 29.
    const turn = ((n * 47) % 130) - 65;
    const fill = colours[n % colours.length];
    return (
      ellipse(x, y, 11, 21, shade(fill, 0.62), { transform: `rotate(${turn} ${x} ${y})` }) +
      ellipse(x - 1, y - 1, 9.5, 19, fill, { transform: `rotate(${turn} ${x} ${y})` }) +
      ellipse(x - 4, y - 3, 3, 13, '#ffffff', { transform: `rotate(${turn} ${x} ${y})`, 'fill-opacity': 0.25 })
    );
  };
  return raised(
    times(55, leaf) +
      times(12, (n) => flower(18 + n * 62, -20 + 12 * Math.sin(n * 2.4), 10, blossom[n % blossom.length])),
    4,
  );
};

/**
 * Petals reach beyond r: their centres lie 0.72 r out and their radius is 0.66 r, so r 10 spreads
 * to 13.8. The yellow disc comes last to cover the small hole where they meet. leaves uses this
 * constant from above, so it must not run before this line has.
 */
export const flower = (x: number, y: number, r: number, colour: string): Svg =>
  times(5, (n) => {
    const turn = (n * 2 * Math.PI) / 5 - Math.PI / 2;
    const [px, py] = [x + Math.cos(turn) * r * 0.72, y + Math.sin(turn) * r * 0.72];
    return circle(px, py, r * 0.66, shade(colour, 0.8)) + circle(px - 0.6, py - 1, r * 0.58, colour);
  }) + circle(x, y, r * 0.4, '#ffd23f');

export const lunchGarden = (): Svg =>
  leaves(['#5fc05a', '#3f9e4e', '#86d667'], ['#ffffff', '#ff8fb0', '#ffffff']) +
  sign('#2a6b46', '#d99a58') +
  things('hot-beverage', 92, 2, 52) +
  thing('pot-of-food', MIDDLE, -2, 54);
