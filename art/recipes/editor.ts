/*
 * Draws the pieces of a building editor: a plot of land seen at a slant, grounds for free and
 * taken cells, panels, buttons and signs. gridPoint turns a column and row into a point of the
 * picture, square builds diamonds from it, and chunk makes the whole plot out of these. The green
 * panels take their colours from the tones under src and change with them. Where a side is to stay
 * straight, the shape runs past the picture so that its round corners fall outside.
 */
import { tones } from '../../src/ui/skins/tones.ts';
import { css, palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { at, circle, ellipse, gradient, path, type Point, polygon, rect, starPoints, stroke } from '../paint/svg.ts';
import { arrow, card, field, iconPicture, roundButton, sign } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const white = '#ffffff';
const CELLS = 12;

/** A point of the grid: its diamond of 534 by 302 begins 11 right of and 5 below the picture's corner. */
const gridPoint = (column: number, row: number): Point => [
  11 + ((column + row) * 534) / 2 / CELLS,
  5 + ((CELLS + column - row) * 302) / 2 / CELLS,
];

/**
 * Corners go round in the order left, bottom, right, top, since columns run down to the right and
 * rows up to the right. square(0, 0, 12) gives 11 156, 278 307, 545 156 and 278 5, the whole plot.
 */
const square = (column: number, row: number, side: number): Point[] =>
  [
    [0, 0],
    [side, 0],
    [side, side],
    [0, side],
  ].map(([across, up]) => gridPoint(column + across, row + up));

const chunk = picture(556, 312, () => {
  const whole = square(0, 0, CELLS);
  const cells = Array.from({ length: CELLS * CELLS }, (_, n) => [n % CELLS, Math.floor(n / CELLS)]);
  const mown = cells
    .filter(([column, row]) => (column + row) % 2)
    .map(([column, row]) => polygon(square(column, row, 1), '#b9ee8a'));
  const lines = Array.from({ length: CELLS - 1 }, (_, n) => [
    stroke([gridPoint(n + 1, 0), gridPoint(n + 1, CELLS)], white, 1, { 'stroke-opacity': 0.45 }),
    stroke([gridPoint(0, n + 1), gridPoint(CELLS, n + 1)], white, 1, { 'stroke-opacity': 0.45 }),
  ]);
  // The first corner is added again at the end so that the stroke closes. It is used twice: the
  // yellow one lies under the plot, which covers its inner half, and the white one goes on last,
  // over the ends of the grid lines.
  const kerb = (colour: string, width: number) => stroke([...whole, whole[0]], colour, width);
  const light = gradient(
    [
      [0, white, 0.3],
      [0.5, white, 0],
      [1, '#1f6b2a', 0.22],
    ],
    'across',
  );
  return (
    light.define +
    kerb(palette.yellow, 9) +
    // Lighter than the town around it, which lies in daylight too.
    polygon(whole, '#cdf7a4') +
    mown.join('') +
    polygon(whole, light.fill) +
    lines.flat().join('') +
    kerb(white, 3.5)
  );
});

/** A piece of the bar of sizes. It is white, and tinted by its state. */
const segment = (left: number, right: number) =>
  picture(120, 76, () => {
    // An end given 30 runs past the picture's 120 by more than the corner radius of 18. So
    // segment(0, 30) is round on the left and straight on the right, and segment(30, 30) is
    // straight on both sides, which lets the pieces join without a notch.
    const slab = (top: number, height: number, fill: string) => rect(-left, top, 120 + left + right, height, fill, 18);
    return slab(6, 70, '#b9c6cf') + slab(0, 70, white);
  });

const pageArrow = (turn: 1 | -1) =>
  picture(
    48,
    96,
    () =>
      rect(6, 16, 36, 64, palette.blue, 18) +
      at(
        0,
        24,
        sign(48, white, 5, [
          [-0.08 * turn, -0.22],
          [0.1 * turn, 0],
          [-0.08 * turn, 0.22],
        ])(24),
      ),
  );

const badge = (colour: string, drawing: string) =>
  picture(36, 36, () => circle(18, 18, 18, white) + circle(18, 18, 15.5, colour) + drawing);

/** Stretched over the cells of the building in hand. */
const ground = (colour: string) =>
  picture(64, 64, () => rect(0, 0, 64, 64, white, 14) + rect(4, 4, 56, 56, colour, 10), { grid: [16, 16, 32, 32] });

const chosenCell = picture(
  44,
  44,
  () => {
    const light = gradient([
      [0, '#fffbe8'],
      [1, '#ffe08a'],
    ]);
    return (
      light.define +
      rect(0, 0, 44, 44, '#d18a12', 16) +
      rect(0, 0, 44, 41, palette.yellow, 16) +
      rect(4, 4, 36, 33, light.fill, 12)
    );
  },
  { grid: [18, 18, 8, 4] },
);

/**
 * Dock and Head use a shape 120 high in a picture of 80. Dock starts it at 0, so its lower corners
 * fall outside and the upper ones are round; Head starts at -40 and gets the reverse. The second
 * shape, moved by 5, leaves a thin line of the other tone along the round side.
 */
export const editor = pictures('FSceneOper', {
  FSceneOper_Chunk_png: chunk,
  FSceneOper_GroundFree_png: ground('#1fae62'),
  FSceneOper_GroundTaken_png: ground('#e5233d'),
  FSceneOper_Plate_png: field(shade(css(tones.Green.edge), 0.72), 22, { border: css(tones.Green.head) }),
  FSceneOper_Tip_png: field('#fff8e1', 18, { border: palette.yellow }),
  FSceneOper_Dock_png: picture(
    80,
    80,
    () => rect(0, 0, 80, 120, css(tones.Green.head), 28) + rect(0, 5, 80, 120, css(tones.Green.frame), 28),
    {
      grid: [32, 36, 16, 16],
    },
  ),
  FSceneOper_Head_png: picture(
    80,
    80,
    () => rect(0, -40, 80, 120, css(tones.Green.edge), 28) + rect(0, -45, 80, 120, css(tones.Green.frame), 28),
    {
      grid: [32, 16, 16, 16],
    },
  ),
  FSceneOper_Site_png: iconPicture('building-construction', 104),
  FSceneOper_Cell_png: card('#fafdff', '#bcdcc8', 16),
  FSceneOper_CellChosen_png: chosenCell,
  FSceneOper_Return_png: roundButton(
    76,
    palette.yellow,
    sign(76, palette.yellowText, 8, [
      [0.08, -0.21],
      [-0.13, -0.01],
      [0.08, 0.19],
    ]),
  ),
  FSceneOper_Confirm_png: roundButton(
    104,
    palette.green,
    sign(104, white, 12, [
      [-0.22, 0],
      [-0.06, 0.16],
      [0.23, -0.17],
    ]),
  ),
  FSceneOper_Cancel_png: roundButton(
    80,
    palette.red,
    sign(
      80,
      white,
      9,
      [
        [-0.17, -0.18],
        [0.17, 0.16],
      ],
      [
        [0.17, -0.18],
        [-0.17, 0.16],
      ],
    ),
  ),
  FSceneOper_Left_png: pageArrow(-1),
  FSceneOper_Right_png: pageArrow(1),
  FSceneOper_SizeStart_png: segment(0, 30),
  FSceneOper_SizeCenter_png: segment(30, 30),
  FSceneOper_SizeEnd_png: segment(30, 0),
  FSceneOper_Grow_png: arrow(40, palette.green, 'right'),
  FSceneOper_Tanhao_png: badge(
    palette.dot,
    stroke(
      [
        [18, 10],
        [18, 19],
      ],
      white,
      4.5,
    ) + circle(18, 26, 2.6, white),
  ),
  FSceneOper_Recommend_png: badge(palette.green, polygon(starPoints(18, 18.5, 11, 5), white)),
  FSceneOper_Help_png: picture(
    52,
    42,
    () =>
      circle(26, 21, 16, palette.yellow) +
      path('M20.5 17 a5.5 5.5 0 1 1 8.5 4.6 q-3 1.6 -3 3.4', 'none', {
        stroke: palette.yellowText,
        'stroke-width': 3.4,
        'stroke-linecap': 'round',
      }) +
      circle(26, 30.5, 2.1, palette.yellowText),
  ),
  FSceneOper_Max_png: picture(36, 34, () => icon('crown', 1, -1, 34)),
  FSceneOper_OneKeyGlow_png: picture(248, 118, () => {
    // With the first stop at 0.55 the inner part keeps one strength, and the fading to nothing
    // takes place in the outer 45 percent alone, around the panel that is 18 smaller on each side.
    const light = gradient(
      [
        [0.55, '#fff2a8', 0.95],
        [1, '#fff2a8', 0],
      ],
      'radial',
    );
    return light.define + ellipse(124, 59, 124, 59, light.fill) + rect(18, 18, 212, 82, '#fff7cc', 28);
  }),
  FSceneOper_Lock_png: iconPicture('locked', 28),
  FSceneOper_Leaf_png: iconPicture('deciduous-tree', 36),
  FSceneOper_Traffic_png: iconPicture('person-walking', 36),
});
