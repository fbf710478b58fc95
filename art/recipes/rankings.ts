import { palette } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { poster } from '../paint/poster.ts';
import { pictures } from '../recipe.ts';

type Thing = [name: string, x: number, y: number, size: number];

const heap = (colour: string, ...things: Thing[]) =>
  poster(colour, () => things.map(([name, x, y, size]) => icon(name, x, y, size)).join(''));

export const rankings = pictures('FRankings', {
  FActivity_OfficialStrive_jpg: heap(
    palette.blue,
    ['classical-building', 456, 16, 170],
    ['ballot-box-with-ballot', 574, 104, 82],
  ),
  FRankings_Rich_png: heap('#c23a52', ['coin', 436, 120, 64], ['money-bag', 468, 22, 164], ['gem-stone', 576, 104, 78]),
  FRankings_Richest_png: heap('#7654c8', ['gem-stone', 434, 110, 72], ['trophy', 470, 16, 170]),
  FRankings_Royal_png: heap('#2f55a4', ['desert-island', 430, 96, 88], ['crown', 484, 20, 156]),
});
