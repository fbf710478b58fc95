import { palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { cloud } from '../paint/scenes.ts';
import {
  at,
  circle,
  clipped,
  ellipse,
  gradient,
  type Point,
  polygon,
  rect,
  starPoints,
  type Svg,
} from '../paint/svg.ts';
import { iconPicture } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

/** A lawn under a clear sky, for a building that is shown off. */
const site = (): Svg => {
  const sky = gradient([
    [0, '#6fc0ee'],
    [1, '#e6f6fd'],
  ]);
  const all =
    rect(0, 0, 572, 400, sky.fill) +
    at(90, 70, cloud(), 1) +
    at(440, 110, cloud(), 0.7) +
    ellipse(286, 400, 460, 170, palette.grass) +
    ellipse(286, 300, 230, 74, shade(palette.grass, 1.25));
  return sky.define + clipped(rect(0, 0, 572, 400, '#ffffff', 18), all);
};

/** A fund's page: its treasure in a burst of light, on a ground that dark letters stand out from. */
const fund = (colour: string, thing: string): Recipe =>
  picture(572, 210, () => {
    const ground = gradient(
      [
        [0, shade(colour, 1.75)],
        [0.6, shade(colour, 1.5)],
        [1, colour],
      ],
      'right',
    );
    const far = (turn: number): Point => [
      470 + 600 * Math.cos(turn * 2 * Math.PI),
      105 + 600 * Math.sin(turn * 2 * Math.PI),
    ];
    const rays = Array.from({ length: 12 }, (_, n) =>
      polygon([[470, 105], far(n / 12), far((n + 0.5) / 12)], '#ffffff', { 'fill-opacity': 0.14 }),
    );
    const all =
      rect(0, 0, 572, 210, ground.fill) +
      rays.join('') +
      circle(470, 105, 84, '#ffffff', { 'fill-opacity': 0.3 }) +
      icon(thing, 402, 36, 136);
    return ground.define + clipped(rect(0, 0, 572, 210, '#ffffff', 18), all);
  });

const gifts = (): Svg => {
  const ground = gradient([
    [0, '#3a86c8'],
    [1, '#7a5ac8'],
  ]);
  const all = [
    rect(0, 0, 572, 420, ground.fill),
    circle(286, 220, 190, '#ffffff', { 'fill-opacity': 0.12 }),
    ...(
      [
        ['parachute', 60, 90, 100],
        ['parachute', 410, 70, 110],
        ['wrapped-gift', 186, 130, 200],
        ['wrapped-gift', 70, 270, 90],
        ['wrapped-gift', 420, 260, 100],
        ['sparkles', 380, 190, 60],
      ] as const
    ).map(([name, x, y, size]) => icon(name, x, y, size)),
  ];
  return ground.define + clipped(rect(0, 0, 572, 420, '#ffffff', 18), all.join(''));
};

/** The turning light behind a gift. */
const rays = (): Svg => {
  const light = gradient(
    [
      [0, '#fff6c2'],
      [0.45, '#ffdf80', 0.75],
      [1, '#ffdf80', 0],
    ],
    'radial',
  );
  return light.define + polygon(starPoints(320, 320, 316, 130, 16), light.fill) + circle(320, 320, 190, light.fill);
};

export const promotions = pictures('FPromotions', {
  FPromotions_Site_png: picture(572, 400, site),
  FPromotions_Crown_png: iconPicture('crown', 130),
  FPromotions_Football_png: iconPicture('soccer-ball', 130),
  FPromotions_Gifts_png: picture(572, 420, gifts),
  FPromotions_Rays_png: picture(640, 640, rays),
  FPromotions_Chosen_png: picture(176, 120, () =>
    rect(4, 4, 168, 112, 'none', 16, { stroke: palette.orange, 'stroke-width': 7 }),
  ),
  FActivity_Fund1_png: iconPicture('coin', 76),
  FActivity_Fund2_png: iconPicture('gem-stone', 76),
  FActivity_Fund3_png: iconPicture('crown', 76),
  FActivity_SuperfundBg1_jpg: fund('#5aa5dc', 'money-bag'),
  FActivity_SuperfundBg2_jpg: fund('#b07ad8', 'gem-stone'),
  FActivity_SuperfundBg3_jpg: fund('#f0a24a', 'crown'),
});
