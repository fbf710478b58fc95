/*
 * Builds the scenery that stands on a window's upper edge, one function for each town scene. Each
 * returns a string of SVG drawn about the line y = 0, with negative numbers above it. Parts are
 * joined in painting order, so what comes later lies over what came before; sign and middle
 * ornament therefore stand near the end. No state is kept between calls.
 */
import { shade } from '../../paint/colour.ts';
import { moulded, raised } from '../../paint/moulded.ts';
import {
  circle,
  clipped,
  curve,
  gradient,
  path,
  polygon,
  rect,
  starPoints,
  stroke,
  times,
  type Svg,
} from '../../paint/svg.ts';
import { beam, MIDDLE, mirrored, sign, thing, things, WIDE } from './signs.ts';

/** Striped cloth that leans forward over the shop front, with a scalloped edge. */
function awning(colour: string, count = 13): Svg {
  const [top, fold, left, right, slant] = [-44, -4, -8, WIDE + 8, 20];
  const step = (right - left) / count;
  // The top edge is 20 shorter at either end than the fold but holds as many stripes, so they
  // widen on the way down. Both edges must divide by the same count.
  const upper = (n: number): number => left + slant + (n * (right - left - 2 * slant)) / count;
  const light = gradient([
    [0, '#ffffff', 0.36],
    [0.5, '#ffffff', 0],
    [1, '#3b1a2a', 0.24],
  ]);
  const cloth = times(count, (n) => {
    // Even stripes take the colour, so an odd count such as 13 ends in colour on both sides. The
    // 0.5 added at the right lets neighbours overlap, or hairlines could show between them.
    const fill = n % 2 ? '#ffffff' : colour;
    const x = left + n * step;
    return (
      polygon(
        [
          [upper(n), top],
          [upper(n + 1) + 0.5, top],
          [x + step + 0.5, fold],
          [x, fold],
        ],
        fill,
      ) + path(curve`M${x} ${fold}h${step}v9a${step / 2} ${step / 2.6} 0 0 1 ${-step} 0Z`, shade(fill, 0.86))
    );
  });
  return (
    light.define +
    raised(cloth, 6) +
    polygon(
      [
        [left + slant, top],
        [right - slant, top],
        [right, fold],
        [left, fold],
      ],
      light.fill,
    ) +
    rect(left + slant - 4, top - 5, right - left - 2 * slant + 8, 9, shade(colour, 0.6), 4) +
    rect(left + slant - 4, top - 5, right - left - 2 * slant + 8, 6, shade(colour, 1.25), 3)
  );
}

export const highStreet = (): Svg => awning('#f0425c') + sign('#b3243f', '#ffd45c');

/** Gables side by side. */
export const town = (): Svg => {
  const walls = ['#ffe0a8', '#ffb59c', '#bfe6f7', '#fff1d6', '#c9ecbf', '#ffd0d8'];
  const roofs = ['#e8574a', '#3f8fd2', '#f09a35', '#4aa86e', '#a05fc9', '#e8574a'];
  const step = (WIDE + 8) / 11;
  return (
    raised(
      times(11, (n) => {
        // The rises need one entry for each of the eleven gables. A wall starts at 4 - rise and is
        // rise + 2 high, so its foot lies at 6 whatever the rise: 40 runs from -36 to 6, with the
        // ridge at -58.
        const [x, rise] = [n * step - 4, [24, 36, 20, 34, 26, 40, 26, 34, 20, 36, 24][n]];
        const [wall, roof] = [walls[n % 6], roofs[n % 6]];
        return (
          rect(x + 3, -rise + 4, step - 6, rise + 2, wall) +
          rect(x + step / 2, -rise + 4, step / 2 - 3, rise + 2, shade(wall, 0.86)) +
          rect(x + step / 2 - 7, -rise + 9, 14, 13, '#3f6f96', 2) +
          polygon(
            [
              [x - 3, -rise + 6],
              [x + step / 2, -rise - 18],
              [x + step + 3, -rise + 6],
            ],
            roof,
          ) +
          polygon(
            [
              [x + step / 2, -rise - 18],
              [x + step + 3, -rise + 6],
              [x + step / 2, -rise + 6],
            ],
            shade(roof, 0.78),
          )
        );
      }),
      4,
    ) +
    raised(beam(-4, 13, '#d5e4ee'), 3) +
    sign('#2a6ea8', '#ffd45c')
  );
};

/** A glass roof on steel ribs, with the company's star. */
export const campus = (): Svg => {
  const glass = gradient([
    [0, '#e9fbff'],
    [0.45, '#8fd8fa'],
    [1, '#3d9fe0'],
  ]);
  // T mirrors the control point at 170 to 550, which makes the arch even about 360. The edge below
  // repeats this curve without the sides; change both together.
  const roof = 'M-10 4V-16Q170 -50 360 -50T730 -16V4Z';
  // Ribs and shines run from -60 to 10, beyond the roof above and below; clipping trims them to
  // the arch.
  const ribs = times(12, (n) => rect(n * 62 + 14, -60, 5, 70, '#f2f7fb') + rect(n * 62 + 19, -60, 2.5, 70, '#2b6593'));
  const shines = times(12, (n) =>
    polygon(
      [
        [n * 62 + 40, -60],
        [n * 62 + 58, -60],
        [n * 62 + 30, 10],
        [n * 62 + 12, 10],
      ],
      '#ffffff',
      { 'fill-opacity': 0.32 },
    ),
  );
  const edge = (colour: string, width: number): Svg =>
    path('M-10 -16Q170 -50 360 -50T730 -16', 'none', {
      stroke: colour,
      'stroke-width': width,
      'stroke-linecap': 'round',
    });
  return (
    glass.define +
    raised(path(roof, '#3d9fe0'), 6) +
    clipped(path(roof, '#ffffff'), path(roof, glass.fill) + shines + ribs) +
    edge('#2b5578', 13) +
    edge('#dbe7ef', 8) +
    sign('#1f6fb5', '#dbe7ef', 'cut') +
    medal(MIDDLE, -30, 24, '#1f6fb5')
  );
};

/** A gold disc with a star on a coloured ground. */
function medal(x: number, y: number, r: number, colour: string): Svg {
  // The gold is 1.5 smaller and 1.5 higher than the brown disc, so they meet at the top and 3 of
  // brown is left at the foot as a shaded rim. The star's radius is r - 8, so r has to be larger
  // than 8.
  return (
    raised(circle(x, y, r, '#9c5f0c'), 4) +
    circle(x, y - 1.5, r - 1.5, '#ffcf4a') +
    circle(x, y - 1.5, r - 6, shade(colour, 0.9)) +
    polygon(starPoints(x, y - 1, r - 8, (r - 8) * 0.46), '#ffe88f')
  );
}

/** A shelf with what has come in. */
export const depot = (): Svg =>
  things('package', 34, -2, 76) +
  things('package', 104, -2, 62) +
  things('toolbox', 170, -2, 60) +
  thing('wrapped-gift', 246, -2, 58) +
  thing('puzzle-piece', 302, -2, 48) +
  thing('gem-stone', 418, -2, 50) +
  thing('package', 476, -2, 58) +
  raised(beam(-10, 18, '#c98a4b'), 4) +
  sign('#8a5227', '#e8b46c', 'cut') +
  thing('old-key', MIDDLE, -2, 52);

/** A stone cornice on its dentils, with a gable over the sign. */
export const townHall = (): Svg => {
  const face = gradient([
    [0, '#fffaf0'],
    [1, '#e0cfa6'],
  ]);
  const block = (x: number, y: number, wide: number, high: number): Svg =>
    rect(x, y, wide, high, '#9c8352', 3) + rect(x, y, wide, high - 3, face.fill, 3);
  // A larger inset gives a smaller triangle inside the first: 9 spans 177 to 543 across and -49 to
  // -25 in height. Three of them, one on another, make edge, frame and pane.
  const gable = (by: number, fill: string): Svg =>
    polygon(
      [
        [150 + by * 3, -16 - by],
        [MIDDLE, -58 + by],
        [570 - by * 3, -16 - by],
      ],
      fill,
      { 'stroke-linejoin': 'round' },
    );
  const pennant = (x: number): Svg =>
    rect(x, -58, 4, 44, '#7a5a2c', 2) +
    path(`M${x + 4} -56q12 -6 22 0t20 0v20q-10 6 -20 0t-22 0z`, '#3a8fdc') +
    path(`M${x + 26} -56q10 6 20 0v20q-10 6 -20 0z`, '#2a72b8');
  // The cornice from -20 to 0 comes after pennants, dentils and gables because it hides the feet
  // of the poles, the tops of the dentils and the base of the gable.
  return (
    face.define +
    raised(pennant(64) + pennant(612) + times(19, (n) => block(2 + n * 38.2, -2, 20, 14)) + gable(0, '#a38a58'), 6) +
    gable(3, '#fff7e2') +
    gable(9, '#cfe6f5') +
    block(-10, -20, WIDE + 20, 20) +
    mirrored(moulded(rect(-4, -38, 46, 20, '#f1e4c6', 4) + rect(-10, -44, 58, 9, '#f1e4c6', 3), 3, '#6b5020')) +
    sign('#2b5f93', '#ffd45c', 'hollow') +
    medal(MIDDLE, -36, 21, '#2b5f93')
  );
};

/**
 * The running board of the quotes in its brass, and the bell that opens the trade. Its light has one colour: what rises is
 * red on the bourse and green on the stock market.
 */
export const exchange = (): Svg => {
  const glow = (points: readonly (readonly [number, number])[], colour: string): Svg =>
    stroke(points, colour, 9, { 'stroke-opacity': 0.25 }) + stroke(points, colour, 3.5);
  const colour = '#ffc94d';
  const quote = (x: number, up: boolean): Svg => {
    // Down is positive, so -1 turns the arrow upwards, with its base at -12 and its point at -27.
    // The line beside it follows the same sign and ends at -28 when rising, at -10 when falling.
    const tip = up ? -1 : 1;
    return (
      polygon(
        [
          [x - 9, -19 - tip * 7],
          [x + 9, -19 - tip * 7],
          [x, -19 + tip * 8],
        ],
        colour,
      ) +
      glow(
        [
          [x + 18, -19 - tip * 7],
          [x + 30, -19 - tip * 2],
          [x + 40, -19 - tip * 5],
          [x + 56, -19 + tip * 9],
        ],
        colour,
      )
    );
  };
  return (
    raised(beam(-44, 50, '#e8ae3c'), 6) +
    rect(0, -35, WIDE, 31, '#06182b', 5) +
    rect(0, -35, WIDE, 5, '#000000', 3, { 'fill-opacity': 0.4 }) +
    times(8, (n) => quote(22 + n * 91, n % 3 !== 1)) +
    sign('#123a63', '#f2bd4b', 'cut') +
    thing('bell', MIDDLE, -2, 58)
  );
};

/** The launching tower lies along the edge, between two rockets that are off. */
export const rocketYard = (): Svg => {
  const [top, foot] = [-32, -2];
  // Each brace ends at the foot where the next begins, which makes one zigzag; fifteen of 48 reach
  // 720. The beams are painted later and cover the tips.
  const braces = times(15, (n) =>
    stroke(
      [
        [n * 48, foot],
        [n * 48 + 24, top],
        [n * 48 + 48, foot],
      ],
      '#ffffff',
      6,
    ),
  );
  return (
    raised(
      stroke(
        [
          [0, (top + foot) / 2],
          [WIDE, (top + foot) / 2],
        ],
        '#8c2f1c',
        26,
        { 'stroke-opacity': 0.55 },
      ) +
        braces +
        beam(top - 7, 13, '#f2603c') +
        beam(foot - 4, 13, '#f2603c'),
      5,
    ) +
    things('rocket', 84, 4, 70) +
    sign('#274f9c', '#ffb347', 'cut') +
    thing('glowing-star', MIDDLE, 0, 54)
  );
};

/** The unfolded map, with pins and a compass. */
export const lookout = (): Svg => {
  const [folds, step] = [12, (WIDE + 12) / 12];
  // The folds take turns at -34 and -44. Each strip uses its own edge and the next one's, so
  // neighbours meet at the same height.
  const edge = (n: number): number => (n % 2 ? -44 : -34);
  const sheet = times(folds, (n) =>
    polygon(
      [
        [n * step - 6, edge(n)],
        [(n + 1) * step - 5.5, edge(n + 1)],
        [(n + 1) * step - 5.5, 8],
        [n * step - 6, 8],
      ],
      n % 2 ? '#e6cf9c' : '#fff3d0',
    ),
  );
  // The steps of the curve add up to 102 across and 0 down, so each land closes flat on the map's
  // foot at 8. Being a little transparent, it lets the folds show through.
  const lands = times(6, (n) =>
    path(`M${n * 126 + 10} 8q14 -34 44 -26t40 -6t18 32z`, n % 2 ? '#7cc8ee' : '#8fcf74', { 'fill-opacity': 0.85 }),
  );
  return (
    raised(sheet, 5) +
    lands +
    path('M30 -14Q90 -34 150 -16T280 -20T440 -16T570 -22T690 -14', 'none', {
      stroke: '#e8443f',
      'stroke-width': 5,
      'stroke-dasharray': '12 9',
      'stroke-linecap': 'round',
    }) +
    things('round-pushpin', 84, 2, 58) +
    sign('#2c7a52', '#ffe29a') +
    thing('compass', MIDDLE, 0, 56)
  );
};
