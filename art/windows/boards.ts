import { picture, type Recipe } from '../recipe.ts';
import { mix, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { page } from './pageGround.ts';
import { hours, standing, townAt } from '../paint/sceneParts.ts';
import { at, blurred, circle, clipped, ellipse, gradient, group, path, rect, type Svg, times } from '../paint/svg.ts';

// What papers are pinned to and things stand on. A window looks straight at it, and its letters run down to the foot, so
// all of it is calm. Light falls from the top left.

const soft = (opacity: number) => ({ 'fill-opacity': opacity });

/** The part of a page that stretches with the window. */
const BAND = [230, 320] as const;

/** Things by name, middle and size. */
type Things = readonly (readonly [name: string, middle: number, size: number])[];

/** All that a page lies on, with what stands at its foot where the page is short. */
export const board = (draw: (width: number, height: number) => Svg, things: Things = []): Recipe =>
  picture(
    page.width,
    page.height,
    () =>
      clipped(
        rect(0, 0, page.width, page.height, '#ffffff', 18),
        draw(page.width, page.height) +
          things.map(([name, middle, size]) => standing(name, middle, page.height - 108, size)).join(''),
      ),
    { alone: true, grid: [0, BAND[0], page.width, BAND[1]] },
  );

const fromTo = (from: string, to: string, draw: (fill: string) => Svg, direction?: 'down' | 'across' | 'radial') => {
  const { define, fill } = gradient(
    [
      [0, from],
      [1, to],
    ],
    direction,
  );
  return define + draw(fill);
};

/** Light from the top left, and dark corners. */
const lamp = (width: number, height: number, strength = 1, colour = '#fff0c0'): Svg => {
  const { define, fill } = gradient(
    [
      [0, colour, 0.42 * strength],
      [0.55, colour, 0.05 * strength],
      [1, '#2a1408', 0.3 * strength],
    ],
    'radial',
  );
  return define + ellipse(width * 0.45, height * 0.36, width * 0.95, height * 0.78, fill);
};

/** A frame of wood about the page, with the shadow that it throws inwards. */
const woodenFrame = (width: number, height: number, wood: string, wide: number): Svg => {
  const ring = (inset: number, colour: string, line: number, opacity = 1): Svg =>
    rect(inset, inset, width - 2 * inset, height - 2 * inset, 'none', Math.max(4, 20 - inset), {
      stroke: colour,
      'stroke-width': line,
      'stroke-opacity': opacity,
    });
  return (
    blurred(ring(wide + 3, '#3a1d0a', 9, 0.55), 4) +
    ring(wide / 2, wood, wide + 2) +
    ring(2, shade(wood, 1.35), 3) +
    ring(wide - 0.5, shade(wood, 0.62), 2.5)
  );
};

/** A photo of the town, held by a strip of tape. */
const photo = (x: number, y: number, turn: number): Svg => {
  const [wide, high] = [190, 176];
  const inside = clipped(
    rect(14, 14, wide - 28, high - 62, '#ffffff', 4),
    at(14, 14, townAt(hours.noon, wide - 28, high - 62, high - 62, 9)),
  );
  return group(
    blurred(rect(x + 4, y + 8, wide, high, '#2a1408', 4, soft(0.45)), 5) +
      rect(x, y, wide, high, '#fffdf6', 5) +
      at(x, y, inside) +
      rect(x + wide / 2 - 46, y - 14, 92, 30, '#ffe08a', 2, soft(0.85)) +
      icon('red-heart', x + wide / 2 - 17, y + high - 42, 34),
    `rotate(${turn} ${x + wide / 2} ${y + high / 2})`,
  );
};

/** A ticket stub and a star, for the other corner. */
const keepsakes = (x: number, y: number): Svg =>
  group(
    blurred(rect(x + 4, y + 6, 168, 84, '#2a1408', 8, soft(0.4)), 4) +
      rect(x, y, 168, 84, '#e5605a', 8) +
      rect(x + 8, y + 8, 152, 68, 'none', 4, { stroke: '#ffd9c9', 'stroke-width': 2.5, 'stroke-dasharray': '7 5' }) +
      icon('ferris-wheel', x + 52, y + 10, 64),
    `rotate(-7 ${x + 84} ${y + 42})`,
  ) + pin(x + 82, y + 6, '#ffc53d');

/** Cork in a wooden frame. */
export const corkBoard = (width: number, height: number): Svg => {
  const roll = dice(7);
  const crumb = (): Svg => {
    const [x, y, r] = [roll() * width, roll() * height, 1.5 + roll() * 4];
    return ellipse(x, y, r * 1.3, r, roll() > 0.45 ? '#8f5424' : '#ffdca2', soft(0.16 + roll() * 0.2));
  };
  return (
    fromTo('#e9b478', '#cf8f50', (fill) => rect(0, 0, width, height, fill)) +
    times(520, crumb) +
    photo(432, 672, 4) +
    keepsakes(84, 716) +
    lamp(width, height, 0.8) +
    woodenFrame(width, height, '#a9622d', 13)
  );
};

/** Upright boards, as at the back of a cupboard. */
const panelling = (width: number, height: number, wood: string, count: number): Svg => {
  const wide = width / count;
  return (
    fromTo(shade(wood, 1.08), shade(wood, 0.86), (fill) => rect(0, 0, width, height, fill)) +
    times(count, (n) => {
      const x = n * wide;
      return (
        rect(x, 0, wide, height, n % 2 ? '#ffffff' : '#2a1408', 0, soft(0.05)) +
        rect(x, 0, 2.5, height, shade(wood, 0.6), 0, soft(0.8)) +
        rect(x + 2.5, 0, 2, height, shade(wood, 1.4), 0, soft(0.6))
      );
    })
  );
};

/** The inside of a cupboard. */
export const cupboard =
  (wood: string, boards = 7) =>
  (width: number, height: number): Svg =>
    panelling(width, height, wood, boards) +
    fromTo(shade(wood, 1.35), shade(wood, 1.1), (fill) => rect(0, height - 120, width, 120, fill)) +
    rect(0, height - 122, width, 5, shade(wood, 0.6), 0, soft(0.7)) +
    lamp(width, height, 1, shade(wood, 1.45)) +
    woodenFrame(width, height, mix(wood, '#c07a3a', 0.5), 9);

/** A shelf's board, lit on top, with the shade that it throws on the wall below. */
export const shelf = (width: number, wood: string): Recipe =>
  picture(
    width,
    40,
    () =>
      fromTo('#1e0d04', '#1e0d04', (fill) => rect(0, 22, width, 16, fill, 0, soft(0.16))) +
      rect(0, 22, width, 9, '#1e0d04', 0, soft(0.22)) +
      fromTo(shade(wood, 1.5), shade(wood, 1.2), (fill) => rect(0, 0, width, 9, fill)) +
      fromTo(wood, shade(wood, 0.74), (fill) => rect(0, 8, width, 16, fill)) +
      rect(0, 8, width, 2, shade(wood, 1.7), 0, soft(0.7)),
    { grid: [8, 2, width - 16, 4] },
  );

/** Newsprint: lit at its upper left, with the fold across its middle. */
export const newsprint = picture(
  200,
  240,
  () => {
    const paper = gradient(
      [
        [0, '#fffdf5'],
        [0.6, '#f8efd9'],
        [1, '#ead9b6'],
      ],
      'across',
    );
    return (
      paper.define +
      rect(4, 6, 194, 233, '#2b1626', 8, { 'fill-opacity': 0.3 }) +
      rect(2, 4, 196, 232, '#cdb88e', 7) +
      rect(0, 0, 197, 232, '#a58c5c', 7) +
      rect(1.5, 1.5, 194, 229, paper.fill, 6)
    );
  },
  { grid: [20, 20, 160, 190] },
);

/** The double line between two articles. */
export const newsRule = picture(40, 6, () => rect(0, 0, 40, 2, '#5a474a') + rect(0, 4, 40, 1, '#5a474a'), {
  grid: [4, 1, 32, 1],
});

/** A round-headed pin, its point in the paper. */
const pin = (x: number, y: number, colour: string, r = 11): Svg =>
  blurred(ellipse(x + r * 0.7, y + r * 0.9, r * 0.95, r * 0.6, '#1e0d04', soft(0.5)), 2) +
  circle(x, y, r, shade(colour, 0.66)) +
  circle(x - 0.5, y - 1.5, r - 1.5, colour) +
  ellipse(x - r * 0.32, y - r * 0.45, r * 0.36, r * 0.26, '#ffffff', soft(0.85));

/** A sheet that hangs a little askew, its lower corner curled; so large with what it throws its shadow on. */
export const note = (width: number, height: number, turn: number, pinColour: string): Recipe =>
  picture(width, height, () => {
    const [left, top, right, foot, curl] = [8, 12, width - 8, height - 12, 34];
    const sheet = `M${left} ${top}H${right}V${foot - curl}Q${right - 6} ${foot - 6} ${right - curl} ${foot}H${left}Z`;
    const paper = gradient([
      [0, '#ffffff'],
      [0.8, '#fbfbfb'],
      [1, '#eeeeee'],
    ]);
    return (
      group(
        blurred(path(sheet, '#2a1408', { transform: 'translate(4 7)', 'fill-opacity': 0.42 }), 4) +
          paper.define +
          path(sheet, paper.fill) +
          path(
            `M${right} ${foot - curl}Q${right - 6} ${foot - 6} ${right - curl} ${foot}Q${right - curl + 5} ${foot - curl + 7} ${right} ${foot - curl}Z`,
            '#d6d6d6',
          ),
        `rotate(${turn} ${width / 2} ${height / 2})`,
      ) + pin(width / 2, 16, pinColour, 12)
    );
  });

/** A strip of tape that holds a card. */
export const tape = (turn: number, colour: string): Recipe =>
  picture(92, 40, () =>
    group(
      rect(6, 8, 80, 24, colour, 1, soft(0.88)) +
        times(5, (n) => rect(14 + n * 16, 8, 5, 24, '#ffffff', 0, soft(0.28))) +
        rect(6, 30, 80, 2, '#1e0d04', 0, soft(0.14)),
      `rotate(${turn} 46 20)`,
    ),
  );

/** A board's front, for what stands on it or is written there. */
export const plank = (wood: string): Recipe =>
  picture(
    120,
    72,
    () =>
      rect(0, 6, 120, 66, '#1e0d04', 12, soft(0.3)) +
      rect(0, 0, 120, 66, shade(wood, 0.62), 12) +
      rect(0, 0, 120, 61, shade(wood, 1.45), 12) +
      fromTo(shade(wood, 1.12), shade(wood, 0.9), (fill) => rect(0, 3, 120, 58, fill, 11)) +
      [18, 36, 48].map((y) => rect(10, y, 100, 1.5, shade(wood, 0.72), 0, soft(0.4))).join(''),
    { grid: [16, 16, 88, 36] },
  );

/** A desk seen from above: a blotter of leather on wood. */
export const desk = (width: number, height: number): Svg =>
  panelling(width, height, '#b9743f', 5) +
  blurred(rect(17, 20, width - 30, height - 32, '#2a1408', 16, soft(0.5)), 5) +
  rect(14, 14, width - 28, height - 28, '#24604f', 16) +
  fromTo('#3d8a72', '#286653', (fill) => rect(16, 15, width - 32, height - 32, fill, 15), 'across') +
  rect(28, 27, width - 56, height - 56, 'none', 9, {
    stroke: '#bfe3b4',
    'stroke-width': 2,
    'stroke-dasharray': '9 6',
    'stroke-opacity': 0.5,
  }) +
  lamp(width, height, 0.7);

/** A wall for portraits: striped paper above panels of wood. */
export const portraitWall = (width: number, height: number): Svg => {
  const rail = height - 96;
  const panel = (n: number): Svg =>
    rect(22 + n * 164, rail + 30, 146, 52, '#7a3f4d', 6, soft(0.35)) +
    rect(24 + n * 164, rail + 33, 144, 50, '#ffffff', 6, soft(0.1));
  return (
    fromTo('#f7cfd2', '#eab0b9', (fill) => rect(0, 0, width, height, fill)) +
    times(12, (n) => rect(n * 60, 0, 28, height, '#ffffff', 0, soft(0.24))) +
    fromTo('#a75a68', '#7f3d4d', (fill) => rect(0, rail, width, height - rail, fill)) +
    rect(0, rail - 8, width, 16, '#c98a4b') +
    rect(0, rail - 8, width, 4, '#f3cf94') +
    rect(0, rail + 8, width, 6, '#3a1420', 0, soft(0.25)) +
    times(4, panel) +
    lamp(width, height, 0.7)
  );
};

/** Bricks in a back street. */
export const brickWall = (width: number, height: number): Svg => {
  const roll = dice(19);
  const [wide, high] = [86, 36];
  const row = (n: number): Svg =>
    times(Math.ceil(width / wide) + 1, (m) => {
      const x = m * wide - (n % 2 ? wide / 2 : 0);
      const light = roll();
      return (
        rect(x + 2, n * high + 2, wide - 4, high - 4, light > 0.5 ? '#b9604f' : '#a95447', 4) +
        rect(x + 4, n * high + 3, wide - 8, 3, '#ffd0b0', 1, soft(0.12 + light * 0.2))
      );
    });
  const street = height - 122;
  return (
    rect(0, 0, width, height, '#7c3a34') +
    times(Math.ceil(height / high), row) +
    fromTo('#a9a7b4', '#77758a', (fill) => rect(0, street, width, height - street, fill)) +
    rect(0, street - 8, width, 14, '#cfcdd9') +
    rect(0, street + 6, width, 6, '#2a1408', 0, soft(0.25)) +
    lamp(width, height)
  );
};

/** The boards of a quay, with water along its side. */
export const quay = (width: number, height: number): Svg => {
  const high = 50;
  const plank = (n: number): Svg =>
    fromTo(n % 2 ? '#d9b88a' : '#cfa974', n % 2 ? '#c39a66' : '#bb8f5b', (fill) =>
      rect(0, n * high, width, high - 3, fill, 3),
    ) +
    rect(0, n * high + 2, width, 2.5, '#fff0cf', 0, soft(0.5)) +
    [26, width - 26].map((x) => circle(x, n * high + high / 2, 4, '#7a5230', soft(0.7))).join('');
  return rect(0, 0, width, height, '#6f4a2a') + times(Math.ceil(height / high), plank) + lamp(width, height, 0.8);
};

/** A chart of the sea, with a course on it. */
export const seaChart = (width: number, height: number): Svg => {
  const line = { stroke: '#ffffff', 'stroke-width': 2, 'stroke-opacity': 0.28 };
  const island = (x: number, y: number, size: number): Svg =>
    group(
      path('M-60 6C-66 -26 -22 -44 10 -34C46 -40 70 -8 52 20C34 44 -44 44 -60 6Z', '#bfeaf0', soft(0.6)) +
        group(
          path('M-60 6C-66 -26 -22 -44 10 -34C46 -40 70 -8 52 20C34 44 -44 44 -60 6Z', '#f1dba0') +
            path('M-40 2C-42 -18 -14 -28 8 -20C32 -24 44 -4 32 12C18 26 -30 24 -40 2Z', '#9fcf7d'),
          'scale(0.82)',
        ),
      `translate(${x} ${y}) scale(${size})`,
    );
  return (
    fromTo('#6cc6dc', '#2f8fb5', (fill) => rect(0, 0, width, height, fill), 'across') +
    times(8, (n) => path(`M${n * 98 + 2} 0V${height}`, 'none', line)) +
    times(10, (n) => path(`M0 ${n * 98 + 20}H${width}`, 'none', line)) +
    island(120, 150, 1.3) +
    island(600, 330, 1) +
    island(90, 610, 0.9) +
    island(520, 780, 1.5) +
    path(`M170 190C330 260 480 200 560 330S260 520 150 610S330 800 440 790`, 'none', {
      stroke: '#ffffff',
      'stroke-width': 6,
      'stroke-dasharray': '16 14',
      'stroke-linecap': 'round',
      'stroke-opacity': 0.75,
    }) +
    icon('compass', 600, 76, 72) +
    lamp(width, height, 0.5)
  );
};

/** A glasshouse: panes, the lawn outside, and a bench of young plants before them. */
export const glasshouse = (width: number, height: number): Svg => {
  const lawn = height - 150;
  const top = height - 118;
  const bench =
    fromTo('#a05a2c', '#6b3415', (fill) => rect(0, top, width, 130, fill)) +
    times(6, (n) => rect(n * 118 + 4, top + 32, 106, 100, '#4a210c', 8, soft(0.4))) +
    rect(0, top + 20, width, 12, '#32140a', 0, soft(0.45)) +
    fromTo('#f0bb78', '#c47f3f', (fill) => rect(0, top - 4, width, 26, fill)) +
    rect(0, top - 4, width, 4, '#ffe9c4');
  return (
    fromTo('#bfe9f5', '#effbe9', (fill) => rect(0, 0, width, height, fill)) +
    ellipse(160, lawn + 40, 330, 120, '#9ad48c') +
    ellipse(560, lawn + 50, 340, 140, '#7fc477') +
    fromTo('#8ccf7e', '#5aa860', (fill) => rect(0, lawn + 40, width, 110, fill)) +
    times(
      5,
      (n) =>
        rect(n * 172 - 6, 0, 10, lawn + 44, '#ffffff') + rect(n * 172 + 4, 0, 3, lawn + 44, '#4b8f86', 0, soft(0.25)),
    ) +
    times(
      4,
      (n) => rect(0, n * 230 - 4, width, 9, '#ffffff') + rect(0, n * 230 + 5, width, 3, '#4b8f86', 0, soft(0.2)),
    ) +
    path(`M0 0H210L0 ${height * 0.6}Z`, '#ffffff', soft(0.3)) +
    lamp(width, height, 0.3) +
    bench
  );
};

/** It holds a sheet at its upper edge. */
export const paperClip = (): Svg =>
  path('M10 20V52a8 8 0 0 0 16 0V14a6 6 0 0 0 -12 0V48', 'none', {
    stroke: '#4f6b80',
    'stroke-width': 5,
    'stroke-linecap': 'round',
  }) +
  path('M9 20V52a8 8 0 0 0 16 0V14a6 6 0 0 0 -12 0V48', 'none', {
    stroke: '#dbe8f1',
    'stroke-width': 2.5,
    'stroke-linecap': 'round',
  });
