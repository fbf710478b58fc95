/*
 * Draws whole-page posters and the plate that carries their text. Each scene is a function that
 * returns SVG text; page() paints a sky over the full size and lays the scene on it. Scenes are
 * built from back to front, and share the middle line, the height of the foot and helpers such as
 * the lanterns and the heap of coins.
 */
import { galleon } from '../city/galleon.ts';
import { icon, tilted } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { openPacket } from '../scenery/redPacket.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { at, circle, ellipse, gradient, path, polygon, rect, type Svg, times } from '../paint/svg.ts';
import { ghost, godOfWealth, witch } from '../city/visitors.ts';
import { coinFace, field } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

// Pages that announce something are one picture, down to their frame. What is to be read lies on a plate over its foot.

const [WIDTH, HEIGHT] = [690, 911];
const MIDDLE = WIDTH / 2;
/** Above the plate of letters. */
const FOOT = 600;

/**
 * The sky is made inside the drawing function, so its definition travels with the picture that
 * uses it. Below its last stop the last colour goes on, which is why a sky may end at 0.36 when
 * the scene covers the rest.
 */
const page = (sky: readonly (readonly [number, string])[], draw: () => Svg): Recipe =>
  picture(
    WIDTH,
    HEIGHT,
    () => {
      const ground = gradient(sky);
      return ground.define + rect(0, 0, WIDTH, HEIGHT, ground.fill) + draw();
    },
    { alone: true },
  );

type Thing = readonly [name: string, x: number, y: number, size: number, turn?: number];
const things = (...list: readonly Thing[]): Svg =>
  list.map(([name, x, y, size, turn]) => tilted(name, x, y, size, turn)).join('');

/** Who knocks at the player's door that night, before a moon as large as a house. */
const hallowmas = (): Svg => {
  const roll = dice(31);
  // Each star takes three rolls in turn, for x, y and radius; one more roll in between would move
  // all the stars after it.
  const stars = times(44, () =>
    circle(roll() * WIDTH, roll() * 420, 1.4 + roll() * 2.4, '#fff3c4', { 'fill-opacity': 0.8 }),
  );
  // The curve rises only half as far as its control point: hill(520) is highest at 485, in the
  // middle.
  const hill = (y: number, colour: string): Svg =>
    path(`M0 ${y}Q${MIDDLE} ${y - 70} ${WIDTH} ${y}V${HEIGHT}H0Z`, colour);
  // The paler disc sits 14 up and to the left of the moon's, leaving a darker rim at the lower
  // right. The houses come between the two hills, the visitors after both.
  return (
    stars +
    sunburst(MIDDLE, 320, 560, '#ffd98a', 0.36, 24) +
    halo(MIDDLE, 340, 360, '#ffe9a0', 0.8) +
    circle(MIDDLE, 340, 232, '#ffd772') +
    circle(MIDDLE - 14, 326, 214, '#ffe591') +
    [
      [220, 210, 30],
      [470, 250, 40],
      [330, 480, 26],
    ]
      .map(([x, y, r]) => circle(x, y, r, '#f0bf5a', { 'fill-opacity': 0.5 }))
      .join('') +
    things(['bat', 76, 190, 84, -10], ['bat', 618, 176, 92, 12], ['bat', 350, 150, 56, 6]) +
    hill(520, '#3a1f78') +
    things(['derelict-house', 66, 420, 200], ['derelict-house', 632, 416, 190]) +
    hill(560, '#5a35a0') +
    at(206, 530, ellipse(0, 24, 104, 13, '#0c0920', { 'fill-opacity': 0.35 }) + ghost(0.2, false), 0.78) +
    at(466, 546, witch(0.1, false), 0.8) +
    things(['jack-o-lantern', 64, 512, 124, -8], ['jack-o-lantern', 634, 520, 108, 8])
  );
};

/**
 * The cord hangs from the top edge and is drawn first, so the lantern covers its end: for y 196
 * and size 110 it stops at 152.
 */
const lantern = (x: number, y: number, size: number): Svg =>
  rect(x - 2, 0, 4, y - size * 0.4, '#ffc861') + things(['red-paper-lantern', x, y, size]);

/**
 * Two pairs, mirrored around the middle: 70 + 620 and 156 + 534 both make 690.
 */
const lanterns = (): Svg =>
  lantern(70, 196, 110) + lantern(620, 196, 110) + lantern(156, 116, 74) + lantern(534, 116, 74);

/** So much gold that the letters stand in it. */
const heap = (): Svg =>
  times(8, (row) =>
    times(10, (n) => {
      // Coins of 84 stand 80 apart and so overlap, with odd rows shifted by half a step. The last
      // term lifts them towards the sides, by 33.5 at x -30 but 1.5 at x 290, which leaves a
      // shallow hollow in the middle.
      const x = n * 80 - (row % 2) * 40 - 30;
      return coinFace(x, FOOT - 6 + row * 40 - Math.abs(x + 40 - MIDDLE) * 0.1, 84, '#ffc53d', '');
    }),
  );

/**
 * The god comes after the heap and stands before the coins; in redPacket() the heap comes later
 * and covers what reaches into it.
 */
const wealth = (): Svg =>
  sunburst(MIDDLE, 360, 640, '#fff3b0', 0.5, 24) +
  halo(MIDDLE, 360, 330, '#fff6cf', 0.85) +
  lanterns() +
  heap() +
  at(MIDDLE, FOOT + 10, godOfWealth(0.2, 'waits'), 1.04);

const redPacket = (): Svg =>
  sunburst(MIDDLE, 360, 640, '#fff3b0', 0.45, 24) +
  halo(MIDDLE, 340, 330, '#fff6cf', 0.85) +
  lanterns() +
  at(MIDDLE - 146, 152, openPacket(1), 4.05) +
  heap() +
  things(['coin', 92, 430, 92, -14], ['coin', 604, 400, 104, 12], ['sparkles', 560, 300, 70]);

const sea = (): Svg => {
  const depth = gradient([
    [0, '#4f9cc8'],
    [0.3, '#1f5a8a'],
    [1, '#0e2f54'],
  ]);
  // The moon's reflection: it starts at the same x 560 and is at most as wide, 92, fading
  // downwards from 0.6 to 0.15.
  const glints = times(10, (n) =>
    rect(560 + (n % 3) * 9, 412 + n * 19, 92 - (n % 4) * 18, 5, '#ffe9a6', 2.5, { 'fill-opacity': 0.6 - n * 0.05 }),
  );
  // The remainders scatter the waves without dice, alike each time: n = 4 gives x 692 % 650 = 42
  // and y 426 + 244 % 200 = 470.
  const swell = times(16, (n) =>
    rect((n * 173) % 650, 426 + ((n * 61) % 200), 52, 3, '#8fc6e6', 1.5, { 'fill-opacity': 0.45 }),
  );
  return depth.define + rect(0, 400, WIDTH, HEIGHT - 400, depth.fill) + glints + swell;
};

/** It begins so far above the plate that things can stand on it. */
const QUAY = 566;

const quay = (): Svg =>
  rect(0, QUAY, WIDTH, HEIGHT, '#3b1c14') +
  times(9, (n) => {
    // Boards are 88 apart at the far edge and 128 at the near one, so they seem to come towards
    // the viewer. The middle one, n = 4, runs from 301 to 386 above and from 281 to 405 below; the
    // dark ground shows in the gaps.
    const [top, foot] = [(n - 4) * 88 + MIDDLE - 44, (n - 4) * 128 + MIDDLE - 64];
    const board: [number, number][] = [
      [top, QUAY + 6],
      [top + 85, QUAY + 6],
      [foot + 124, HEIGHT],
      [foot, HEIGHT],
    ];
    return polygon(board, n % 2 ? '#b06a38' : '#9a5a30') + rect(top, QUAY + 6, 85, 5, '#e8ab6c');
  });

/** The market's ship lies in the moonlight, and what is for sale waits on the quay. */
const blackMarket = (): Svg =>
  icon('crescent-moon', 560, 92, 92) +
  sea() +
  at(140, 96, galleon(), 1.12) +
  quay() +
  things(['package', 82, 548, 120], ['gem-stone', 172, 586, 62], ['coin', 234, 584, 54]);

/**
 * The scenes are handed over uncalled, and page() runs them when it draws. The plate is a picture
 * of its own, so one serves all the pages.
 */
export const posterPages = pictures(
  'FPosterPages',
  {
    FPosterPages_Hallowmas_png: page(
      [
        [0, '#1c0f52'],
        [0.34, '#5a2aa0'],
        [0.5, '#e0608a'],
        [0.6, '#ffb060'],
      ],
      hallowmas,
    ),
    FPosterPages_Wealth_png: page(
      [
        [0, '#a31a2a'],
        [0.4, '#f08a3c'],
        [1, '#8f1626'],
      ],
      wealth,
    ),
    FPosterPages_RedPack_png: page(
      [
        [0, '#b5243a'],
        [0.4, '#f59a4a'],
        [1, '#8f1626'],
      ],
      redPacket,
    ),
    FPosterPages_BlackMarket_png: page(
      [
        [0, '#10264a'],
        [0.36, '#3a7aa6'],
      ],
      blackMarket,
    ),
    FPosterPages_Plate_png: field('#3a1236', 24, { opacity: 0.92, border: '#ffd979', borderWidth: 4 }),
  },
  { scale: 1.5 },
);
