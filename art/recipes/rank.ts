/*
 * Draws a small honours stage, a board and three metal plates for the leading places. Places count
 * from 1, so METALS is read at place - 1, and its three tones run from light to dark. The stage
 * puts curtains, podium, trophy and a dark strip over a lit wall, and the podium is built from
 * step once for each place.
 */
import { mix, palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { beams, confetti, faced, framed, hero, shine, softShadow } from '../paint/sceneParts.ts';
import { at, gradient, path, polygon, rect, type Svg } from '../paint/svg.ts';
import { inner } from '../paint/widgets.ts';
import { numbered, picture, pictures } from '../recipe.ts';

const [WIDTH, HEIGHT] = [658, 150];
const METALS = [
  ['#fff3b8', '#ffd45e', '#e59a12'],
  ['#f7fbff', '#d3dfec', '#8fa6be'],
  ['#ffeedb', '#f2bd8c', '#c27a41'],
];

/** A heavy curtain from one side, its folds in the light of the stage. */
const curtain = (left: number, wide: number, folds: number): Svg => {
  const fold = gradient(
    [
      [0, '#d2476b'],
      [0.45, '#9c2a4c'],
      [1, '#5b1533'],
    ],
    'right',
  );
  // Each fold is drawn half a unit wider than the pitch, so neighbours overlap and no seam shows.
  // A curtain 30 wide with 2 folds has a pitch of 15.
  const pitch = wide / folds;
  return (
    fold.define +
    Array.from({ length: folds }, (_, n) => rect(left + n * pitch, -6, pitch + 0.5, HEIGHT + 12, fold.fill)).join('')
  );
};

/**
 * Here place must be 1, 2 or 3, as it picks both metal and medal. The medal ends 4 above the
 * front's upper edge, which sets it on the lid, 8 deep.
 */
const step = (x: number, high: number, place: number): Svg => {
  const front = gradient([
    [0, METALS[place - 1][1]],
    [1, METALS[place - 1][2]],
  ]);
  return (
    front.define +
    rect(x, HEIGHT - high, 62, high, front.fill) +
    polygon(
      [
        [x - 2, HEIGHT - high],
        [x + 5, HEIGHT - high - 8],
        [x + 57, HEIGHT - high - 8],
        [x + 64, HEIGHT - high],
      ],
      METALS[place - 1][0],
    ) +
    icon(['1st', '2nd', '3rd'][place - 1] + '-place-medal', x + 3, HEIGHT - high - 60, 56)
  );
};

/** The stage on which the best are honoured. The middle is left to the line with the player's own place. */
const stage = picture(WIDTH, HEIGHT, () => {
  const wall = gradient([
    [0, '#2a1440'],
    [1, '#7b3272'],
  ]);
  // The podium is shifted left by 458, then scaled by 0.8 and set at (486, 30), so its base of 150
  // lands on 30 + 120 = 150, the lower edge. Its left end meets the dark strip, which stops at 146
  // + 340 = 486. The first place is drawn last because its lid overlaps those of its neighbours.
  return framed(
    WIDTH,
    HEIGHT,
    wall.define +
      rect(0, 0, WIDTH, HEIGHT, wall.fill) +
      beams([552, -30], 420, 22, '#ffe9a8', 0.12) +
      shine(552, 70, 130, '#ffd98a', 0.75) +
      confetti(WIDTH, HEIGHT, 34, 5, [palette.yellow, '#ff8fa8', '#8fd8ff', '#ffffff']) +
      curtain(0, 30, 2) +
      curtain(WIDTH - 22, 22, 1) +
      softShadow(552, HEIGHT - 4, 130, 0.6) +
      at(486, 30, at(-458, 0, step(458, 26, 2) + step(584, 16, 3) + step(521, 46, 1)), 0.8) +
      hero('trophy', 96, 76, 124) +
      rect(146, 48, 340, 54, '#2a1440', 27, { 'fill-opacity': 0.72 }),
  );
});

/** The plate of one of the first three: metal with light on it. */
const plate = (metal: string[]) =>
  picture(
    110,
    154,
    () => {
      const face = gradient([
        [0, mix(metal[0], '#ffffff', 0.4)],
        [1, mix(metal[1], '#ffffff', 0.5)],
      ]);
      return (
        face.define +
        rect(0, 4, 110, 150, palette.edge, 18, { 'fill-opacity': 0.14 }) +
        rect(0, 0, 110, 151, shade(metal[2], 0.86), 18) +
        rect(0, 0, 110, 149, metal[2], 18) +
        rect(3, 3, 104, 144, face.fill, 15) +
        path('M18 5H92a13 13 0 0 1 13 13V40H5V18a13 13 0 0 1 13-13Z', '#ffffff', { 'fill-opacity': 0.35 })
      );
    },
    { grid: [40, 74, 30, 6] },
  );

/**
 * The same METALS entry colours a podium step and the plate of that place, so they change
 * together.
 */
export const rank = pictures('FRank', {
  FRank_Stage_png: stage,
  /** Hangs in the scene of a podium, and tells the player's own place. */
  FRank_Board_png: picture(
    64,
    64,
    () =>
      rect(0, 0, 64, 64, '#1c0f33', 16, { 'fill-opacity': 0.35 }) +
      rect(0, 0, 64, 60, '#ffd25e', 16) +
      faced('#3d1d5c', 'down', (fill) => rect(4, 4, 56, 52, fill, 12)),
    { grid: inner(64, 64, 22) },
  ),
  ...numbered(3, (place) => [[`FRank_Place${place}_png`, plate(METALS[place - 1])]]),
});
