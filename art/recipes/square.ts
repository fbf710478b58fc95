import { palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { skyline } from '../paint/scenes.ts';
import { circle, clipped, ellipse, gradient, path, polygon, rect, starPoints, type Svg } from '../paint/svg.ts';
import { arrow, field, iconPicture, inner } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const { blue, green, red, violet, yellow, frame } = palette;
const [BRONZE, SILVER, STONE] = ['#e0995a', '#c5d4e0', '#f7f1e3'];

/** A cup of one metal on a coloured foot, with its sign on the bowl. */
const cup = (metal: string, foot: string, sign: Svg, crest: Svg = '') =>
  picture(200, 200, () => {
    const bowl = 'M48 40 H152 V72 C152 112 130 134 100 134 C70 134 48 112 48 72 Z';
    const handle = { stroke: shade(metal, 0.8), 'stroke-width': 11, 'stroke-linecap': 'round' };
    return (
      crest +
      path('M52 56 C10 44 14 110 66 112 M148 56 C190 44 186 110 134 112', 'none', handle) +
      path('M88 128 H112 C110 148 116 154 130 162 H70 C84 154 90 148 88 128 Z', shade(metal, 0.84)) +
      path(bowl, metal) +
      clipped(
        path(bowl, '#fff'),
        ellipse(164, 84, 36, 76, shade(metal, 0.86)) + rect(58, 50, 9, 48, '#ffffff', 5, { opacity: 0.55 }),
      ) +
      rect(42, 32, 116, 14, shade(metal, 1.15), 7) +
      circle(100, 86, 30, shade(metal, 0.76)) +
      circle(100, 85, 27, '#fffaf0') +
      sign +
      rect(60, 158, 80, 28, foot, 6) +
      rect(82, 166, 36, 11, shade(metal, 1.12), 3) +
      rect(50, 182, 100, 14, shade(foot, 0.72), 6)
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
  FSquare_ItemBg1_png: field('#2f86c8', 18, { border: '#7cc6f5', borderWidth: 3 }),
  FSquare_ItemBg2_png: field(frame, 18),
  FSquare_Chosen_png: picture(64, 64, () => rect(3, 3, 58, 58, 'none', 16, { stroke: yellow, 'stroke-width': 6 }), {
    grid: inner(64, 64, 22),
  }),
});

function plaza(): Svg {
  const pennants = Array.from({ length: 15 }, (_, n) => {
    const x = n * 46;
    return path(`M${x} 0 h36 l-18 24 Z`, [red, yellow, green, violet][n % 4]);
  });
  return (
    skyline(658, 250) +
    rect(0, 232, 658, 68, '#e6d9bb') +
    rect(0, 226, 658, 10, palette.grass) +
    pennants.join('') +
    ellipse(150, 286, 128, 12, '#00000022') +
    rect(36, 262, 228, 26, shade(STONE, 0.9), 6) +
    rect(58, 242, 184, 24, STONE, 6) +
    rect(80, 220, 140, 26, '#ffffff', 6) +
    path('M124 220 H176 L192 300 H108 Z', red) +
    icon('potted-plant', 0, 232, 60) +
    icon('potted-plant', 240, 232, 60)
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

/** Apart from the cups, which the map shows at every login. */
export const squareScene = pictures('FSquareScene', {
  FSquareScene_Plaza_png: picture(658, 300, () => clipped(rect(0, 0, 658, 300, '#fff', 18), plaza())),
  FSquareScene_Rays_png: picture(280, 262, rays),
  FSquareScene_Ask_png: iconPicture('information', 60),
  FCommon_ArrowUp2_png: arrow(32, green, 'up'),
  FCommon_ArrowDown2_png: arrow(32, red, 'down'),
});
