import { shade } from '../paint/colour.ts';
import { hosted, eventHosts } from '../paint/eventHosts.ts';
import { icon, inOneColour } from '../paint/icon.ts';
import { poster } from '../paint/poster.ts';
import { koi } from '../paint/koi.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { doorPaper, wordLantern } from '../paint/luckyWords.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { at, circle, clipped, ellipse, gradient, path, rect, type Svg, times } from '../paint/svg.ts';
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
  FCollect_Blessings_png: hosted(
    TEAL,
    eventHosts.florist,
    ['red-paper-lantern', 'lotus'],
    ['lotus', 'red-paper-lantern'],
  ),
  FCollect_Draw_png: poster(
    shade(TEAL, 0.8),
    () => koi(532, 118, 1.1, -14) + icon('crown', 494, 6, 62) + icon('sparkles', 590, 30, 52),
  ),
  FCollect_Christmas_png: hosted(
    '#2f9a5c',
    { ...eventHosts.grandmother, hat: 'beanie', hatColour: '#d8323c' },
    ['christmas-tree', 'wrapped-gift'],
    ['evergreen-tree', 'snowman'],
  ),
  /** A prize lies in the light at the left of the one, and above in the other. */
  FCollect_Pool_png: picture(658, 206, () =>
    pool(658, 206, [150, 116], koi(574, 48, 0.98, -14) + koi(436, 36, 0.6, 172)),
  ),
  FCollect_Garden_png: picture(658, 256, garden),
  FCollect_Fish_png: picture(110, 110, () => koi(58, 55, 0.82, -35)),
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

const water = () =>
  gradient(
    [
      [0, '#7ff0e0'],
      [0.45, '#1fa8b0'],
      [1, '#0b4f7a'],
    ],
    'radial',
  );

/** A part of the pond, as the ground of a row. */
function pool(width: number, height: number, [x, y]: readonly [number, number], fish: Svg): Svg {
  const ground = water();
  return (
    ground.define +
    rect(0, 6, width, height - 6, '#06344e', 20) +
    clipped(
      rect(0, 0, width, height - 8, '#ffffff', 20),
      rect(x - width, y - height, width * 2, height * 2, ground.fill) +
        sunburst(x, y, 300, '#ffffff', 0.4, 16) +
        halo(x, y, 130, '#fff3b0', 0.9) +
        raised(fish, 6, '#04304a') +
        rect(0, 0, width, 4, '#ffffff', 0, { 'fill-opacity': 0.5 }),
    )
  );
}

/** The gift stands on the bank, a koi swims round its prize; what is known of the draw is cut into the jetty before them. */
function garden(): Svg {
  const [width, height, jetty] = [658, 256, 200];
  const ground = water();
  const grass = gradient(
    [
      [0, '#b4ea62'],
      [1, '#4fae46'],
    ],
    'across',
  );
  const wood = gradient([
    [0, '#c98546'],
    [1, '#8a4e2c'],
  ]);
  const bank = (by: number): string =>
    `M-20 -20H${300 + by}Q${262 + by} 30 ${296 + by} 78Q${328 + by} 122 ${288 + by} 160Q${276 + by} 190 ${300 + by} 260H-20Z`;
  const stone = (x: number, y: number, size: number): Svg =>
    moulded(ellipse(x, y, size, size * 0.72, '#c3cbd6'), 4, '#3a4a5c');
  const leaf = (x: number, y: number, size: number): Svg =>
    moulded(ellipse(x, y, size, size * 0.7, '#3fae5c'), 5, '#0c4a34');
  return (
    ground.define +
    grass.define +
    wood.define +
    clipped(
      rect(0, 0, width, height, '#ffffff', 20),
      rect(120, -160, 620, 520, ground.fill) +
        sunburst(404, 116, 340, '#ffffff', 0.4, 18) +
        halo(404, 116, 150, '#fff3b0', 0.95) +
        times(3, (n) =>
          ellipse(404, 122, 100 + n * 58, 74 + n * 44, 'none', {
            stroke: '#e8fffb',
            'stroke-width': 4,
            'stroke-opacity': 0.4 - n * 0.1,
          }),
        ) +
        raised(leaf(626, 24, 40) + leaf(524, 184, 34), 5, '#04304a') +
        icon('lotus', 600, -12, 56) +
        raised(koi(578, 108, 1.5, -58), 8, '#04304a') +
        path(bank(14), '#0b5a70', { 'fill-opacity': 0.45 }) +
        path(bank(6), '#f2dca0') +
        path(bank(-4), grass.fill) +
        raised(stone(296, 30, 17) + stone(304, 56, 12) + stone(308, 142, 19) + stone(286, 168, 13), 4, '#0b3a4a') +
        times(9, (n) => {
          const [x, y] = [16 + ((n * 97) % 250), 16 + ((n * 61) % 170)];
          return circle(x, y, 4.4, ['#ffffff', '#ffd34d', '#ff9cc4'][n % 3]) + circle(x, y, 1.6, '#f0a020');
        }) +
        rect(0, jetty - 7, width, 12, '#06344e', 0, { 'fill-opacity': 0.45 }) +
        rect(0, jetty, width, height - jetty, wood.fill) +
        rect(0, jetty, width, 5, '#f2b878') +
        times(5, (n) => rect(104 + n * 118, jetty, 3, height - jetty, '#5a2f1c', 0, { 'fill-opacity': 0.4 })),
    )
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
  { scale: 1.5, gray: false, soft: true },
);
