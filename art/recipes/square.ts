import { palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { faced, hours, shine, softShadow, standing, townAt } from '../paint/sceneParts.ts';
import { circle, clipped, gradient, path, polygon, rect, starPoints, type Svg } from '../paint/svg.ts';
import { arrow, iconPicture, inner } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const { blue, green, red, violet, yellow, frame } = palette;
const [BRONZE, SILVER, STONE] = ['#e0995a', '#c5d4e0', '#f7f1e3'];

/** A cup of one metal on a coloured foot, with its sign on the bowl. */
const cup = (metal: string, foot: string, sign: Svg, crest: Svg = '') =>
  picture(200, 200, () => {
    const bowl = 'M48 40 H152 V72 C152 112 130 134 100 134 C70 134 48 112 48 72 Z';
    const polished = gradient(
      [
        [0, shade(metal, 0.82)],
        [0.2, shade(metal, 1.6)],
        [0.38, shade(metal, 1.1)],
        [0.7, metal],
        [1, shade(metal, 0.6)],
      ],
      'right',
    );
    const handles = 'M52 56 C10 44 14 110 66 112 M148 56 C190 44 186 110 134 112';
    const handle = (colour: string, width: number) => ({
      stroke: colour,
      'stroke-width': width,
      'stroke-linecap': 'round',
    });
    return (
      softShadow(100, 194, 78, 0.5) +
      crest +
      polished.define +
      path(handles, 'none', handle(shade(metal, 0.62), 13)) +
      path(handles, 'none', handle(metal, 8)) +
      path(handles, 'none', { ...handle(shade(metal, 1.6), 2.5), transform: 'translate(-1.5 -2)' }) +
      path('M88 128 H112 C110 148 116 154 130 162 H70 C84 154 90 148 88 128 Z', polished.fill) +
      path(bowl, polished.fill) +
      rect(42, 34, 116, 15, shade(metal, 0.66), 7) +
      rect(42, 31, 116, 13, polished.fill, 6.5) +
      circle(100, 88, 31, shade(metal, 0.6)) +
      circle(100, 85, 28, '#fffaf0') +
      sign +
      faced(foot, 'right', (fill) => rect(60, 158, 80, 28, fill, 6)) +
      rect(82, 166, 36, 11, polished.fill, 3) +
      faced(shade(foot, 0.74), 'right', (fill) => rect(50, 182, 100, 14, fill, 6))
    );
  });

const emblem = (name: string): Svg => icon(name, 80, 65, 40);
const starAt = (x: number, y: number, size: number, colour: string): Svg =>
  polygon(starPoints(x, y, size, size * 0.48), colour);

export const square = pictures('FSquare', {
  FSquare_SquareCup1_png: cup(yellow, green, emblem('building-construction')),
  FSquare_SquareCup2_png: cup(BRONZE, frame, starAt(100, 86, 21, BRONZE)),
  FSquare_SquareCup3_png: cup(
    SILVER,
    blue,
    starAt(100, 86, 21, blue),
    starAt(84, 17, 14, yellow) + starAt(116, 17, 14, yellow),
  ),
  FSquare_SquareCup4_png: cup(yellow, red, emblem('gem-stone'), icon('crown', 74, -6, 52)),
  FSquare_SquareCup5_png: cup('#7fdcb0', frame, emblem('rocket')),
  FSquare_SquareCup6_png: cup('#b9a0f2', shade(violet, 0.7), emblem('handshake')),
  FSquare_Chosen_png: picture(64, 64, () => rect(3, 3, 58, 58, 'none', 16, { stroke: yellow, 'stroke-width': 6 }), {
    grid: inner(64, 64, 22),
  }),
});

function plaza(): Svg {
  const pennants = Array.from({ length: 15 }, (_, n) => {
    const x = n * 46;
    return faced([red, yellow, green, violet][n % 4], 'right', (fill) => path(`M${x} 0 h36 l-18 26 Z`, fill));
  });
  const steps = ([x, y, wide, high]: number[], tone: string): Svg =>
    faced(tone, 'down', (fill) => rect(x, y, wide, high, fill, 6)) + rect(x, y, wide, 5, '#ffffff', 3);
  return (
    townAt(hours.morning, 658, 360, 310, 3) +
    faced('#dcc79c', 'down', (fill) => rect(0, 296, 658, 64, fill)) +
    faced(palette.grass, 'down', (fill) => rect(0, 286, 658, 14, fill)) +
    shine(150, 190, 210, '#fff6cf', 0.9) +
    pennants.join('') +
    softShadow(150, 348, 170, 0.5) +
    steps([36, 322, 228, 26], shade(STONE, 0.86)) +
    steps([58, 302, 184, 24], shade(STONE, 0.94)) +
    steps([80, 280, 140, 26], '#f4eee2') +
    faced(red, 'right', (fill) => path('M124 280 H176 L192 360 H108 Z', fill)) +
    standing('potted-plant', 30, 354, 76) +
    standing('potted-plant', 272, 354, 76)
  );
}

function rays(): Svg {
  const light = gradient(
    [
      [0, '#fff6c2'],
      [0.55, '#fff6c2', 0.8],
      [1, '#fff6c2', 0],
    ],
    'radial',
  );
  return light.define + polygon(starPoints(140, 124, 138, 84, 14), light.fill);
}

/** The niche of one cup, lit from behind while that can be had. */
const niche = (colour: string, border: string, light: number) =>
  picture(
    174,
    232,
    () =>
      rect(0, 0, 174, 232, shade(colour, 0.5), 20) +
      faced(border, 'down', (fill) => rect(0, 0, 174, 226, fill, 20)) +
      clipped(
        rect(5, 5, 164, 216, '#000000', 16),
        faced(colour, 'down', (fill) => rect(0, 0, 174, 232, fill)) +
          polygon(starPoints(87, 78, 190, 30, 12), '#ffffff', { 'fill-opacity': 0.1 * light }) +
          shine(87, 78, 96, '#fff0b8', 0.85 * light) +
          // The ground of the cup's name.
          rect(0, 138, 174, 100, shade(colour, 0.55), 0, { 'fill-opacity': 0.55 }) +
          rect(0, 136, 174, 4, border, 0, { 'fill-opacity': 0.8 }),
      ),
    { grid: inner(174, 232, 20) },
  );

/** Apart from the cups, which the map shows at every login. */
export const squareScene = pictures('FSquareScene', {
  FSquareScene_Plaza_png: picture(658, 360, () => clipped(rect(0, 0, 658, 360, '#fff', 18), plaza())),
  FSquare_ItemBg1_png: niche('#b33a68', '#ffcf5e', 1),
  FSquare_ItemBg2_png: niche('#7a5470', '#b596ac', 0.35),
  FSquareScene_Rays_png: picture(280, 262, rays),
  FSquareScene_Ask_png: iconPicture('information', 60),
  /** In the colours of the rankings' arrows. */
  FCommon_ArrowUp2_png: arrow(32, red, 'up'),
  FCommon_ArrowDown2_png: arrow(32, green, 'down'),
});
