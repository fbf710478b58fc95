import { palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { circle, group, path, polygon, starPoints } from '../paint/svg.ts';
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

/** From the lowest title up: the metal of its medal, and what that bears. */
const TITLES = [
  ['#c98a5a', 'seedling'],
  ['#c98a5a', 'handshake'],
  ['#b4c3cf', 'briefcase'],
  ['#b4c3cf', 'shield'],
  ['#ffc53d', 'glowing-star'],
  ['#ffc53d', 'trophy'],
  ['#b48cf2', 'gem-stone'],
  ['#f0647a', 'crown'],
];

/** Each title's medal has more rays than the one before. */
const medal = (metal: string, thing: string, rank: number) =>
  path('M52 110L36 172L66 158L84 176L90 116Z', shade(palette.red, 0.8)) +
  path('M128 110L144 172L114 158L96 176L90 116Z', palette.red) +
  polygon(starPoints(90, 80, 66 + rank * 1.7, 60, 8 + 2 * rank), shade(metal, 0.78)) +
  circle(90, 80, 58, metal) +
  circle(90, 80, 47, palette.frame) +
  icon(thing, 57, 47, 66);

export const clanEmblems = pictures(
  'FClanHead',
  Object.fromEntries([
    ...TITLES.map(([metal, thing], rank) => [
      `FClanHead_ClanTitle${rank + 1}_png`,
      picture(180, 180, () => medal(metal, thing, rank)),
    ]),
    ...EMBLEMS.map(([thing, colour], index) => [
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
  ]),
);
