import { palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { poster } from '../paint/poster.ts';
import { circle, ellipse, path, polygon, rect, type Svg } from '../paint/svg.ts';
import { field, item } from '../paint/widgets.ts';
import { numbered, picture, pictures, type Recipe } from '../recipe.ts';

/** Fortune, success, long life and joy, by the thing that stands for each. */
const WORDS = ['four-leaf-clover', 'coin', 'peach', 'two-hearts'];
const [PINK, TEAL, RED] = ['#d8508c', '#1d8f96', '#cf3f36'];
const PAPER_GOLD = '#ffd980';

const diamond = (x: number, y: number, reach: number, colour: string): Svg =>
  polygon(
    [
      [x, y - reach],
      [x + reach, y],
      [x, y + reach],
      [x - reach, y],
    ],
    colour,
    { stroke: colour, 'stroke-width': 8, 'stroke-linejoin': 'round' },
  );

/** A word as it is hung on doors: red paper on its corner, with its charm. */
const word = (thing: string): Recipe =>
  picture(
    110,
    110,
    () =>
      diamond(55, 58, 46, shade(RED, 0.7)) +
      diamond(55, 54, 46, RED) +
      diamond(55, 54, 37, PAPER_GOLD) +
      diamond(55, 54, 33, '#fff6dc') +
      icon(thing, 28, 27, 54),
  );

/** A lantern with the word's charm: lit for the chosen tab. */
const lantern = (thing: string, isLit: boolean): Recipe =>
  picture(158, 112, () => {
    const paper = isLit ? RED : '#b98b86';
    const gold = isLit ? PAPER_GOLD : '#e3cfae';
    return (
      (isLit ? ellipse(79, 56, 76, 54, '#ffd34d', { 'fill-opacity': 0.35 }) : '') +
      rect(76, 0, 6, 14, shade(gold, 0.8)) +
      ellipse(79, 56, 60, 40, shade(paper, 0.8)) +
      ellipse(79, 54, 60, 40, paper) +
      ellipse(79, 54, 34, 40, shade(paper, 1.12)) +
      rect(50, 10, 58, 11, gold, 4) +
      rect(50, 88, 58, 11, gold, 4) +
      path('M72 99 h4 v12 h-4 Z M82 99 h4 v12 h-4 Z', gold) +
      circle(79, 54, 28, isLit ? '#fff6dc' : '#f1e8dd') +
      icon(thing, 57, 32, 44)
    );
  });

const tab = (colour: string): Recipe => field(colour, 18);

export const collectedItems = pictures('CollectItems', {
  Item_9875_png: item('puzzle-piece', 'sparkles'),
  Item_9876_png: word(WORDS[0]),
  Item_9877_png: word(WORDS[1]),
  Item_9878_png: word(WORDS[2]),
  Item_9879_png: word(WORDS[3]),
  Item_9871_png: item('bell', 'ribbon'),
  Item_9872_png: item('candy', 'snowflake'),
  Item_9873_png: item('star', 'sparkles'),
});

export const collectEvents = pictures('FCollect', {
  FCollect_Lovers_png: poster(
    PINK,
    () =>
      icon('cherry-blossom', 428, 20, 54) +
      icon('milky-way', 462, 18, 120) +
      icon('bouquet', 556, 70, 96) +
      icon('two-hearts', 470, 84, 84),
  ),
  FCollect_Pieces_png: poster(
    shade(palette.blue, 0.85),
    () => icon('puzzle-piece', 436, 20, 96) + icon('puzzle-piece', 540, 44, 74) + icon('wrapped-gift', 470, 70, 96),
  ),
  FCollect_Words_png: poster(
    RED,
    () =>
      icon('red-paper-lantern', 440, 6, 92) + icon('red-paper-lantern', 560, 10, 92) + icon('firecracker', 500, 66, 92),
  ),
  FCollect_Pig_png: poster(
    '#d98a1f',
    () => icon('red-paper-lantern', 432, 4, 82) + icon('pig', 470, 34, 150) + icon('coin', 430, 126, 56),
  ),
  FCollect_Koi_png: poster(
    TEAL,
    () => icon('lotus', 440, 112, 78) + icon('tropical-fish', 468, 22, 136) + icon('coin', 590, 128, 50),
  ),
  FCollect_Blessings_png: poster(
    TEAL,
    () => icon('red-paper-lantern', 470, 24, 130) + icon('sparkles', 576, 26, 56) + icon('lotus', 560, 112, 78),
  ),
  FCollect_Draw_png: poster(
    shade(TEAL, 0.8),
    () => icon('tropical-fish', 462, 44, 130) + icon('crown', 494, 6, 62) + icon('sparkles', 590, 30, 52),
  ),
  FCollect_Christmas_png: poster(
    shade(palette.green, 0.75),
    () => icon('christmas-tree', 470, 14, 160) + icon('wrapped-gift', 578, 104, 76) + icon('bell', 434, 24, 56),
  ),
  FCollect_Fish_png: item('tropical-fish'),
  FCollect_TabPink_png: tab(PINK),
  FCollect_TabPinkOff_png: tab('#f7dbe7'),
  FCollect_TabBlue_png: tab(palette.frame),
  FCollect_TabBlueOff_png: tab('#cfe3ee'),
  ...numbered(WORDS.length, (n) => [
    [`CollectWordSelect_${n - 1}_Normal_png`, lantern(WORDS[n - 1], false)],
    [`CollectWordSelect_${n - 1}_Selected_png`, lantern(WORDS[n - 1], true)],
  ]),
});
