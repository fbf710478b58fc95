import { palette, shade } from '../paint/colour.ts';
import { icon, lit } from '../paint/icon.ts';
import { circle, clipped, gradient, path, polygon, rect, starPoints, stroke, type Svg } from '../paint/svg.ts';
import { TIERS } from '../paint/tiers.ts';
import { arrow, field, glow, iconPicture } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

const { yellow: gold, green, violet } = palette;
const WHITE = '#ffffff';
const [WIDTH, HEIGHT] = [658, 230];
/** From left to right: light where the letters are dark, and the other way round. */
const METALS = [
  ['#f6d9b8', '#cf9257'],
  ['#5d7890', '#a9bccc'],
  ['#fff8d9', '#f7c440'],
  ['#1f3350', '#3f7fb8'],
  ['#3b2585', '#a783f0'],
];

const card = (rank: number): Recipe =>
  picture(WIDTH, HEIGHT, () => {
    const [from, to] = METALS[rank];
    const metal = gradient(
      [
        [0.25, from],
        [1, to],
      ],
      'right',
    );
    const plate = (fill: string): Svg => rect(0, 0, WIDTH, HEIGHT - 8, fill, 26);
    const rings = [190, 140, 92].map((r) => circle(544, 88, r, WHITE, { 'fill-opacity': 0.12 })).join('');
    const stars = Array.from({ length: rank + 1 }, (_, n) =>
      polygon(starPoints(44 + 28 * n, 81, 12, 5.5), gold, { stroke: shade(gold, 0.6), 'stroke-width': 1.5 }),
    );
    return (
      rect(0, 8, WIDTH, HEIGHT - 8, shade(to, 0.6), 26) +
      metal.define +
      plate(metal.fill) +
      clipped(plate(WHITE), rings) +
      rect(8, 8, WIDTH - 16, HEIGHT - 24, 'none', 19, { stroke: WHITE, 'stroke-opacity': 0.45, 'stroke-width': 2 }) +
      stars.join('') +
      icon(TIERS[rank][1], 468, 14, 152)
    );
  });

/** Lies over a card's item picture while the cards melt together. */
const melting = (colour: string): Recipe =>
  picture(110, 110, () =>
    rect(3, 19, 104, 74, shade(colour, 1.8), 12, { 'fill-opacity': 0.45, stroke: WHITE, 'stroke-width': 4 }),
  );

export const privilegeCards = pictures(
  'FPrivilege',
  {
    ...Object.fromEntries(
      TIERS.flatMap(([colour], rank) => [
        [`FPrivilege_card_${rank + 1}_png`, card(rank)],
        [`FPrivilege_effect_${rank + 1}_png`, glow(190, shade(colour, 1.5))],
        [`FPrivilege_e_${9041 + rank}_png`, melting(colour)],
      ]),
    ),
    FPrivilege_Active_png: picture(
      130,
      130,
      () =>
        polygon(starPoints(65, 68, 60, 52, 16), shade(green, 0.65)) +
        polygon(starPoints(65, 64, 60, 52, 16), green) +
        circle(65, 64, 42, 'none', { stroke: WHITE, 'stroke-width': 3 }) +
        stroke(
          [
            [44, 65],
            [59, 80],
            [87, 49],
          ],
          WHITE,
          12,
        ),
    ),
    FPrivilege_Shine_png: picture(240, HEIGHT, () =>
      path('M110 0 H200 L110 230 H20 Z M214 0 H236 L146 230 H124 Z', WHITE, { 'fill-opacity': 0.55 }),
    ),
    FPrivilege_Drawing_png: iconPicture('scroll', 76),
    FPrivilege_Arrow_png: arrow(72, gold, 'right'),
  },
  { gray: false },
);

const coins = (colour: string): Recipe =>
  picture(84, 84, () => {
    const coin = (x: number, y: number): Svg =>
      circle(x, y + 4, 24, shade(colour, 0.68)) +
      circle(x, y, 24, colour) +
      circle(x, y, 17, shade(colour, 1.35)) +
      polygon(starPoints(x, y, 12, 5.5), shade(colour, 0.8));
    return lit(coin(42, 26) + coin(26, 52) + coin(58, 54), 0, 0, 84);
  });

const crest = (): Svg => {
  const halo = gradient(
    [
      [0.3, '#ffe9a0', 0.7],
      [1, '#ffe9a0', 0],
    ],
    'radial',
  );
  const leaf = (side: number, n: number): Svg => {
    const [tip, y] = [105 + side * (102 - n * 9), 70 + n * 28];
    return path(`M105 ${y + 44} Q${tip} ${y + 46} ${tip} ${y} L105 ${y + 16} Z`, shade(gold, 1.2 - n * 0.16));
  };
  return (
    halo.define +
    circle(105, 104, 96, halo.fill) +
    lit(
      [2, 1, 0].map((n) => leaf(-1, n) + leaf(1, n)).join('') +
        circle(105, 123, 68, shade(gold, 0.65)) +
        circle(105, 118, 68, gold) +
        circle(105, 118, 58, shade(violet, 0.62)),
      0,
      0,
      210,
    ) +
    icon('crown', 65, -6, 80)
  );
};

export const vip = pictures('FMainRole_VIP', {
  FMainRole_VIP_Stage_png: field(shade(violet, 0.62), 22, { border: gold, borderWidth: 3 }),
  FMainRole_VIP_Crest_png: picture(210, 200, crest),
  FMainRole_VIP_Gold_png: coins(gold),
  FMainRole_VIP_Silver_png: coins('#b4c4d2'),
  FMainRole_VIP_Ticket_png: iconPicture('admission-tickets', 116),
  FMainRole_VIP_Gift_png: iconPicture('wrapped-gift', 84),
});
