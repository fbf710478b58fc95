/*
 * Draws five crowns for the upper edge of a window as SVG strings: scenery first, then the sign,
 * then one icon at MIDDLE. Pieces are joined with +, and a later piece paints over an earlier one,
 * so the order of the terms is the depth of the picture. Heights are mostly negative because y
 * grows downwards from the window's upper edge. Side pieces are drawn for the left and doubled by
 * mirrored.
 */
import { shade } from '../../paint/colour.ts';
import { moulded, raised } from '../../paint/moulded.ts';
import { circle, ellipse, path, polygon, rect, times, type Svg } from '../../paint/svg.ts';
import { pennants, rope } from './country.ts';
import { beam, MIDDLE, mirrored, sign, thing, WIDE } from './signs.ts';

/** Battlements between two towers with their pennants. */
export const castle = (): Svg => {
  const stone = '#cfc3e6';
  // The light face is 3 narrower than the dark one, which leaves a shaded strip on the right. The
  // highlight is wide - 10 across, so a merlon must be wider than 10: one of 24 gets a face of 21
  // and a highlight of 14.
  const merlon = (x: number, top: number, wide: number, foot: number): Svg =>
    rect(x, top, wide, foot - top, '#6f5f96', 3) +
    rect(x, top, wide - 3, foot - top, shade(stone, 1.2), 3) +
    rect(x + 3, top + 3, wide - 10, 3, '#ffffff', 1.5, { 'fill-opacity': 0.7 });
  const tower =
    rect(44, -60, 4, 24, '#5b3f2c', 2) +
    path('M48 -59q14 -5 22 1t20 0l-7 8l7 8q-12 5 -20 0t-22 0z', '#ffc53d') +
    path('M70 -58q8 6 20 0l-7 8l7 8q-12 5 -20 0z', '#e59a1c') +
    rect(6, -24, 82, 34, '#6f5f96', 4) +
    rect(8, -24, 78, 32, shade(stone, 1.3), 4) +
    rect(62, -22, 24, 29, stone) +
    rect(0, -28, 94, 10, '#6f5f96', 3) +
    rect(0, -28, 92, 7, shade(stone, 1.45), 3) +
    times(3, (n) => merlon(n * 35, -40, 24, -26)) +
    path('M40 8v-12a7 8 0 0 1 14 0v12z', '#5a4a86');
  // The merlons reach down to -10 and the wall starts at -14, so the wall, painted after them,
  // hides their feet. The towers come last and cover both ends of the wall.
  return (
    raised(
      times(11, (n) => merlon(104 + n * 47.5, -30, 30, -10)) +
        rect(0, -14, WIDE, 20, '#6f5f96') +
        rect(0, -14, WIDE, 17, stone) +
        mirrored(tower),
      6,
    ) +
    times(10, (n) => rect(112 + n * 52, n % 2 ? -9 : -3, 26, 3, '#9c8cc2', 1)) +
    sign('#6a3fb0', '#ffc53d', 'swallow') +
    thing('shield', MIDDLE, 2, 60)
  );
};

/** Snowy peaks over the pass, and swords. */
export const pass = (): Svg => {
  // A whole peak, its darker right flank, then the snow. The outer corners of the snow lie just
  // above the slope: with high 56 the slope is at about -30 there and the corner at -31.4, so no
  // rock shows over the snow's edge.
  const peak = (x: number, high: number, half: number): Svg =>
    polygon(
      [
        [x - half, 6],
        [x, -high],
        [x + half, 6],
      ],
      '#8f86c9',
    ) +
    polygon(
      [
        [x, -high],
        [x + half, 6],
        [x + half * 0.2, 6],
      ],
      '#63589c',
    ) +
    polygon(
      [
        [x, -high],
        [x + half * 0.42, -high * 0.56],
        [x + half * 0.16, -high * 0.62],
        [x, -high * 0.42],
        [x - half * 0.18, -high * 0.62],
        [x - half * 0.42, -high * 0.56],
      ],
      '#ffffff',
    );
  // The list is in painting order, so the low middle peak at 360 stands before its neighbours. The
  // half width is cut so that a foot goes at most 10 past the frame: for x 30, half 60 becomes 40
  // and the left foot lands at -10.
  return (
    raised(
      [
        [30, 40, 60],
        [110, 56, 66],
        [196, 38, 60],
        [276, 50, 64],
        [444, 50, 64],
        [524, 38, 60],
        [610, 56, 66],
        [690, 40, 60],
        [360, 34, 70],
      ]
        .map(([x, high, half]) =>
          peak(Math.min(WIDE - 24, Math.max(24, x)), high, Math.min(half, x + 10, WIDE + 10 - x)),
        )
        .join(''),
      5,
    ) +
    sign('#4c3c97', '#c9d3e6', 'cut') +
    thing('crossed-swords', MIDDLE, 4, 62)
  );
};

/** Tents by the fire, and a line of pennants. */
export const campfire = (): Svg => {
  const tent =
    polygon(
      [
        [16, 6],
        [76, -56],
        [136, 6],
      ],
      '#ffb347',
    ) +
    polygon(
      [
        [76, -56],
        [136, 6],
        [84, 6],
      ],
      '#e0812a',
    ) +
    polygon(
      [
        [76, -40],
        [90, 6],
        [62, 6],
      ],
      '#6b3a1c',
    ) +
    rect(74, -62, 4, 10, '#6b3a1c', 1);
  // Pennants and rope both end at MIDDLE, so the mirrored half meets them there without a gap. The
  // tent is painted last because the rope starts just inside its slope.
  return (
    raised(
      mirrored(
        pennants([120, -34], [MIDDLE, -40], 10, ['#9a7be0', '#ffd45c', '#f0647a'], 26) +
          rope([80, -50], [MIDDLE, -40], 6) +
          tent,
      ),
      5,
    ) +
    raised(beam(-6, 16, '#9a6237'), 3) +
    sign('#7a4526', '#d9a05c') +
    thing('fire', MIDDLE, 2, 62)
  );
};

/** Full stands under the floodlights. */
export const stadium = (): Svg => {
  const shirts = ['#ff5f78', '#ffd45c', '#5ec4ff', '#ffffff', '#7be08a', '#c79bff'];
  const light =
    ellipse(66, -38, 74, 34, '#fff6c4', { 'fill-opacity': 0.3 }) +
    rect(62, -20, 8, 30, '#5a6480') +
    rect(16, -60, 100, 42, '#3a4460', 7) +
    rect(16, -60, 100, 38, '#6b7899', 7) +
    times(8, (n) => {
      // Four columns in two rows: n 5 gives x 54 and y -32.
      const [x, y] = [30 + (n % 4) * 24, n < 4 ? -50 : -32];
      return circle(x, y, 9, '#ffe88f') + circle(x - 1, y - 1, 6, '#ffffff');
    });
  // The white beam is painted after the crowd and cuts it off below -12. The shirt index mixes n
  // squared with n % 5 so that no plain stripe pattern appears: n 3 gives 12 % 6 = 0, n 5 gives 25
  // % 6 = 1. The 6 must stay the length of shirts.
  return (
    raised(
      beam(-24, 30, '#7a5fc0') +
        times(54, (n) => circle(4 + n * 13.4, n % 2 ? -24 : -17, 8, shirts[(n * n + (n % 5)) % 6])) +
        beam(-12, 16, '#ffffff') +
        mirrored(light),
      5,
    ) +
    sign('#5433a8', '#ffc53d', 'cut') +
    thing('trophy', MIDDLE, 2, 62)
  );
};

/** Two airships come over the clouds. */
export const airships = (): Svg => {
  const ship =
    ellipse(92, -32, 66, 24, '#a5304a') +
    ellipse(90, -34, 64, 22, '#f0566f') +
    path('M30 -40Q90 -70 150 -40Q90 -54 30 -40Z', '#ffffff', { 'fill-opacity': 0.4 }) +
    path('M28 -34Q90 -26 154 -34L150 -26Q90 -16 34 -26Z', '#ffd45c') +
    polygon(
      [
        [36, -34],
        [10, -54],
        [14, -14],
      ],
      '#ffd45c',
    ) +
    rect(72, -12, 42, 14, '#6b3f28', 5);
  // Clouds are 80 wide at a pitch of 51, so they overlap into one bank. Height alternates by two
  // and size by three, so the pattern repeats after six.
  const clouds = times(15, (n) => ellipse(n * 51, 2 - 5 * (n % 2), 40, 19 + 5 * (n % 3), '#ffffff'));
  return (
    raised(mirrored(ship), 5) +
    moulded(clouds, 5, '#7a6fc0') +
    sign('#3c55b5', '#ffd45c', 'swallow') +
    thing('globe-showing-europe-africa', MIDDLE, 0, 56)
  );
};
