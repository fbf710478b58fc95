import { shade } from '../paint/colour.ts';
import { sleigh } from '../scenery/eventHeads.ts';
import { icon, inOneColour } from '../paint/icon.ts';
import { poster } from '../scenery/poster.ts';
import { koi } from '../scenery/koi.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { doorPaper, wordLantern } from '../scenery/luckyWords.ts';
import { tree } from '../city/plants.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { at, clipped, ellipse, gradient, rect, type Svg, times } from '../paint/svg.ts';
import { iconPicture, item } from '../paint/widgets.ts';
import { numbered, picture, pictures, type Recipe } from '../recipe.ts';

const [PINK, TEAL] = ['#d8508c', '#1d8f96'];

const word = (number: number): Recipe => picture(110, 110, () => at(55, 53, doorPaper(number, 47)));

/** Lit for the chosen tab. */
const lantern = (number: number, isLit: boolean): Recipe =>
  picture(
    158,
    112,
    () =>
      (isLit ? ellipse(79, 54, 78, 54, '#ffd34d', { 'fill-opacity': 0.4 }) : '') +
      at(79, 54, wordLantern(number, isLit), 0.94),
  );

const tab = (colour: string): Recipe =>
  picture(48, 64, () => moulded(rect(0, 0, 48, 61, colour, 18), 4, shade(colour, 0.35)), { grid: [20, 24, 8, 16] });

export const collectedItems = pictures('CollectItems', {
  Item_9875_png: item('puzzle-piece', 'sparkles'),
  Item_9876_png: word(0),
  Item_9877_png: word(1),
  Item_9878_png: word(2),
  Item_9879_png: word(3),
  Item_9871_png: item('bell', 'ribbon'),
  Item_9872_png: item('candy', 'snowflake'),
  Item_9873_png: item('star', 'sparkles'),
});

export const collectEvents = pictures('FCollect', {
  FCollect_Koi_png: poster(
    TEAL,
    () => icon('lotus', 446, 124, 64) + koi(550, 92, 1.2, -28) + icon('coin', 590, 128, 50),
  ),
  FCollect_Blessings_png: poster(TEAL, wishingTree),
  FCollect_Christmas_png: sleigh(),
  FCollect_Shore_png: picture(658, 208, () => shore(DAY, '#07405f')),
  FCollect_Dusk_png: picture(658, 208, () => shore(DUSK, '#4a1458')),
  FCollect_People_png: picture(40, 40, () =>
    moulded(inOneColour(icon('busts-in-silhouette', 0, 0, 40), '#3f9be0'), 3, '#0c2c5a'),
  ),
  FCollect_Clock_png: iconPicture('alarm-clock', 40),
  FCollect_Crown_png: iconPicture('crown', 40),
  FCollect_TabPink_png: tab(PINK),
  FCollect_TabPinkOff_png: tab('#f7dbe7'),
  FCollect_TabBlue_png: tab('#e8862a'),
  FCollect_TabBlueOff_png: tab('#f8dcae'),
  ...numbered(4, (n) => [
    [`CollectWordSelect_${n - 1}_Normal_png`, lantern(n - 1, false)],
    [`CollectWordSelect_${n - 1}_Selected_png`, lantern(n - 1, true)],
  ]),
});

/** Lanterns with wishes hang in a tree by the pond. */
function wishingTree(): Svg {
  const lanterns = [
    [484, 74, 74],
    [558, 92, 88],
    [628, 66, 70],
    [594, 4, 66],
    [522, 2, 62],
  ] as const;
  return (
    at(562, 238, tree('cherry', 262)) +
    raised(lanterns.map(([x, y, size]) => icon('red-paper-lantern', x - size / 2, y, size)).join(''), 5, '#5a0a34') +
    koi(494, 176, 0.66, -10)
  );
}

/** From the light in the middle outwards. */
const DAY = ['#7ff0e0', '#1fa8b0', '#0b4f7a'] as const;
const DUSK = ['#ffe08a', '#f0706a', '#7a2f8a'] as const;

const water = ([light, middle, end]: readonly [string, string, string] = DAY) =>
  gradient(
    [
      [0, light],
      [0.45, middle],
      [1, end],
    ],
    'radial',
  );

/** Words stand in the deep water at the left and a prize in the light; the koi that brings it looks over the edge. */
function shore(colours: readonly [string, string, string], depth: string): Svg {
  const [width, height, rise] = [658, 208, 26];
  const ground = water(colours);
  const deep = gradient(
    [
      [0, depth, 0.94],
      [0.42, depth, 0.7],
      [0.62, depth, 0],
    ],
    'right',
  );
  const leaf = (x: number, y: number, size: number): Svg =>
    moulded(ellipse(x, y, size, size * 0.7, '#3fae5c'), 5, '#0c4a34');
  const frame = rect(0, rise, width, height - rise, '#ffffff', 20);
  const fish = raised(koi(574, 94, 1.76, -50), 8, '#04304a');
  return (
    ground.define +
    deep.define +
    clipped(
      frame,
      rect(-130, -162, 1040, 560, ground.fill) +
        sunburst(390, 118, 380, '#ffffff', 0.4, 18) +
        times(3, (n) =>
          ellipse(390, 122, 110 + n * 58, 78 + n * 44, 'none', {
            stroke: '#e8fffb',
            'stroke-width': 4,
            'stroke-opacity': 0.4 - n * 0.1,
          }),
        ) +
        halo(390, 118, 150, '#fff3b0', 0.95) +
        rect(0, 0, width, height, deep.fill) +
        raised(leaf(640, 192, 46) + leaf(470, 204, 30), 5, '#04304a') +
        icon('lotus', 612, 142, 56),
    ) +
    clipped(rect(0, 0, width, 120, '#ffffff') + frame, fish)
  );
}

/** Seen from above: carps swim round what they are to bring, which lies on the water in the light. */
function pond(): Svg {
  const [width, height] = [658, 420];
  const ground = water();
  const ripples = times(5, (n) =>
    ellipse(329, 222, 130 + n * 62, 92 + n * 44, 'none', {
      stroke: '#e8fffb',
      'stroke-width': 4,
      'stroke-opacity': 0.42 - n * 0.07,
    }),
  );
  const leaf = (x: number, y: number, size: number): Svg =>
    moulded(ellipse(x, y, size, size * 0.72, '#3fae5c'), 6, '#0c4a34') +
    icon('lotus', x - size * 0.6, y - size, size * 1.2);
  return (
    ground.define +
    clipped(
      rect(0, 0, width, height, '#ffffff', 20),
      rect(-60, -60, width + 120, height + 120, ground.fill) +
        sunburst(329, 222, 420, '#ffffff', 0.4, 18) +
        ripples +
        halo(329, 222, 190, '#fff3b0', 1) +
        raised(
          koi(112, 196, 1.45, -62) + koi(546, 236, 1.45, 118) + koi(204, 322, 0.75, -150) + koi(498, 112, 0.75, 30),
          9,
          '#04304a',
        ) +
        raised(leaf(40, 350, 54) + leaf(618, 372, 62) + leaf(616, 66, 46), 6, '#04304a'),
    )
  );
}

export const koiPond = pictures(
  'FKoiPond',
  { FKoiPond_Prize_png: picture(658, 420, pond) },
  { scale: 1.5, soft: true },
);
