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
    ['classical-building', 424, 26, 150],
    ['ballot-box-with-ballot', 546, 92, 90],
  ),
  FRankings_Rich_png: heap(
    palette.orange,
    ['money-bag', 414, 60, 116],
    ['gem-stone', 516, 22, 88],
    ['coin', 524, 108, 76],
  ),
  FRankings_Richest_png: heap('#7654c8', ['gem-stone', 416, 70, 92], ['trophy', 494, 26, 146]),
  FRankings_Royal_png: heap(palette.green, ['desert-island', 414, 50, 136], ['crown', 520, 20, 116]),
});
