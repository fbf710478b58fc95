import { palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { group, path } from '../paint/svg.ts';
import { picture, pictures } from '../recipe.ts';

const SHIELD = 'M60 3Q82 16 110 16V58Q110 98 60 118Q10 98 10 58V16Q38 16 60 3Z';

const EMBLEMS = [
  ['lion', '#d9475f'],
  ['eagle', '#3279ab'],
  ['dragon-face', '#7a55c8'],
  ['anchor', '#bfe6fa'],
  ['sheaf-of-rice', '#2f7d55'],
  ['gem-stone', '#24406e'],
  ['fire', '#5a3a2a'],
  ['rocket', '#14a3ae'],
  ['crown', '#a8326e'],
];

const shield = (colour: string, scale: number) =>
  group(path(SHIELD, colour), `translate(60 60) scale(${scale}) translate(-60 -60)`);

export const clanEmblems = pictures(
  'FClanHead',
  Object.fromEntries(
    EMBLEMS.map(([thing, colour], index) => [
      `FClanHead_ClanHead${index + 1}_png`,
      picture(
        120,
        120,
        () =>
          shield(shade(palette.yellow, 0.75), 1) +
          shield(palette.yellow, 0.95) +
          shield(colour, 0.83) +
          icon(thing, 29, 26, 62),
      ),
    ]),
  ),
);
