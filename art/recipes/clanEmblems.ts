/*
 * Draws a clan's crests and the medals of its titles as SVG text, and gathers both under their
 * picture names. Two tables hold the choices, and a row's place gives the number in its name: the
 * lion stands first and becomes FClanHead_ClanHead1_png, so a row put in the middle renames those
 * after it. A gradient comes in two parts, and its define has to go into the same output as its
 * fill.
 */
import { palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { circle, clipped, ellipse, gradient, group, path, polygon, rect, starPoints, type Svg } from '../paint/svg.ts';
import { picture, pictures } from '../recipe.ts';

/**
 * Mirrored about x 60, which is why the darker half in shield can start there as a plain
 * rectangle.
 */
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

/** Light from the top left, and a darker right half, as a ridge down the middle gives it. */
function shield(colour: string, scale: number): Svg {
  const paint = gradient(
    [
      [0, shade(colour, 1.45)],
      [0.5, colour],
      [1, shade(colour, 0.62)],
    ],
    'across',
  );
  const ridge = clipped(path(SHIELD, '#000000'), rect(60, 0, 60, 120, '#000000', 0, { 'fill-opacity': 0.1 }));
  return paint.define + group(path(SHIELD, paint.fill) + ridge, `translate(60 60) scale(${scale}) translate(-60 -60)`);
}

const gloss = (): Svg => {
  const light = gradient([
    [0, '#ffffff', 0.42],
    [1, '#ffffff', 0],
  ]);
  // Fitted to the innermost shield, not the outer one: at scale 0.79 its sides stand at 60 - 50 *
  // 0.79 = 20.5 and at 99.5, and this light runs from 21 to 99.
  return light.define + path('M60 14Q78 24 99 25V46Q60 34 21 46V25Q42 24 60 14Z', light.fill);
};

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
function medal(metal: string, thing: string, rank: number): Svg {
  const across = (colour: string, light = 1.5, dark = 0.6) =>
    gradient(
      [
        [0, shade(colour, light)],
        [0.5, colour],
        [1, shade(colour, dark)],
      ],
      'across',
    );
  const [rays, rim, field, ribbon] = [
    across(shade(metal, 0.82)),
    across(metal, 1.7),
    across('#2f6ba8', 1.3),
    across(palette.red),
  ];
  // The ribbon's tails come first so that the rays and discs hide their upper ends. The field sits
  // 0.8 lower than the dark disc behind it, which leaves 2.8 of dark above and 1.2 below, like the
  // shadow in a hollow.
  return (
    rays.define +
    rim.define +
    field.define +
    ribbon.define +
    path('M52 110L36 172L66 158L84 176L90 116Z', shade(palette.red, 0.72)) +
    path('M128 110L144 172L114 158L96 176L90 116Z', ribbon.fill) +
    polygon(starPoints(90, 80, 66 + rank * 1.7, 60, 8 + 2 * rank), rays.fill) +
    circle(90, 80, 58, rim.fill) +
    circle(90, 80, 49, shade(metal, 0.55)) +
    circle(90, 80.8, 47, field.fill) +
    icon(thing, 54, 44, 72)
  );
}

/**
 * Rows of TITLES put the colour first and rows of EMBLEMS put it second; both are strings, so the
 * types do not catch a swap. The dark layer's shift of 10.8 is 60 * (1 - 0.82), which keeps it
 * centred on 60 60 like the layers from shield.
 */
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
          shield('#a86a12', 1) +
          shield(palette.yellow, 0.95) +
          path(SHIELD, shade(colour, 0.5), { transform: 'translate(10.8 10.8) scale(0.82)' }) +
          shield(colour, 0.79) +
          gloss() +
          ellipse(62, 88, 22, 5, '#000000', { 'fill-opacity': 0.25 }) +
          icon(thing, 27, 24, 66),
      ),
    ]),
  ]),
);
