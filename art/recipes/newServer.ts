import { palette } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { poster } from '../paint/poster.ts';
import { iconPicture, plaque } from '../paint/widgets.ts';
import { pictures } from '../recipe.ts';

type Thing = [name: string, x: number, y: number, size: number];

const heap = (colour: string, ...things: Thing[]) =>
  poster(colour, () => things.map(([name, x, y, size]) => icon(name, x, y, size)).join(''));

const VIOLET = '#7654c8';

/** By the type of their tab. */
const TABS: Record<number, string> = {
  1: 'credit-card',
  2: 'office-building',
  3: 'shield',
  4: 'bullseye',
  5: 'wrapped-gift',
  6: 'alarm-clock',
  30: 'coin',
  32: 'fire',
};

/** The contests of the first days: what is counted, and the colour of the day. */
const CONTESTS: [thing: string, colour: string, beside: string][] = [
  ['convenience-store', palette.orange, 'shopping-bags'],
  ['world-map', palette.green, 'triangular-flag'],
  ['office-worker', palette.blue, 'graduation-cap'],
  ['shield', VIOLET, 'crossed-swords'],
  ['money-bag', palette.red, 'coin'],
  ['chart-increasing', palette.blue, 'dollar-banknote'],
];

export const newServer = pictures('FNewServer', {
  ...Object.fromEntries(Object.entries(TABS).map(([type, thing]) => [`FNS_Activty_${type}_png`, plaque(thing)])),
  FNS_Closed_png: iconPicture('hourglass-not-done', 40),
  FNS_ActivtyBg_1_png: heap(
    palette.blue,
    ['credit-card', 440, 24, 92],
    ['wrapped-gift', 484, 18, 166],
    ['coin', 444, 120, 64],
  ),
  FNS_ActivtyBg_2_png: heap('#1d8f96', ['office-building', 432, 66, 112], ['trophy', 500, 18, 160]),
  FNS_ActivtyBg_3_png: heap(VIOLET, ['shield', 434, 76, 100], ['trophy', 500, 18, 160]),
  FNS_ActivtyBg_4_png: heap(palette.green, ['bullseye', 444, 22, 164], ['rocket', 570, 78, 92]),
  ...Object.fromEntries(
    CONTESTS.flatMap(([thing, colour, beside], place) => [
      [`FActivity_Rank_Icon${place + 1}_png`, plaque(thing)],
      [
        `FActivity_Rank_Img${place + 1}_jpg`,
        heap(colour, [beside, 438, 24, 80], [thing, 486, 22, 160], ['glowing-star', 438, 126, 56]),
      ],
    ]),
  ),
});
