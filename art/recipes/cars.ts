import { paints } from '../paint/car.ts';
import { palette, shade } from '../paint/colour.ts';
import { icon, tinted } from '../paint/icon.ts';
import { hosts } from '../paint/hosts.ts';
import { person } from '../paint/person.ts';
import { beams, faced, framed, shine } from '../paint/places.ts';
import {
  at,
  circle,
  clipped,
  ellipse,
  gradient,
  path,
  polygon,
  rect,
  starPoints,
  stroke,
  type Svg,
} from '../paint/svg.ts';
import { numbered, picture, pictures } from '../recipe.ts';

/** A car from the side, heading right, with its wheels on the line y = 116. */
interface Model {
  paint: string;
  body: string;
  windows: string;
  /** Where the posts between the windows stand. */
  posts: number[];
  /** Rear axle, front axle, radius. */
  wheels: [number, number, number];
  /** The ends of the body, and the height of the lamps. */
  lamps: [number, number, number];
  extra?: Svg;
}

const [INK, CHROME, GOLD] = ['#232b3a', '#dfe8ee', '#f3c95b'];

// oxfmt-ignore
const models: Model[] = [
  { paint: '#ffc53d', body: 'M34 102 Q28 80 52 68 Q68 32 112 32 Q142 32 156 62 Q192 68 194 96 L194 102 Z',
    windows: 'M66 66 Q78 40 111 40 Q136 40 147 66 Z', posts: [108], wheels: [68, 160, 17], lamps: [36, 190, 82] },
  { paint: '#4cc38a', body: 'M42 102 L42 66 L54 36 Q56 32 64 32 L126 32 Q134 32 138 38 L156 64 Q184 68 186 84 L186 102 Z',
    windows: 'M54 64 L62 40 L128 40 L146 64 Z', posts: [96], wheels: [70, 158, 16], lamps: [42, 185, 78],
    extra: rect(54, 28, 82, 7, '#ffffff', 3) },
  { paint: '#3aa0e8', body: 'M16 102 L16 68 L30 42 Q32 38 40 38 L132 38 Q140 38 144 43 L164 66 Q206 70 209 84 L209 102 Z',
    windows: 'M29 65 L38 45 L136 45 L154 65 Z', posts: [66, 108], wheels: [56, 170, 17], lamps: [16, 208, 79],
    extra: rect(52, 22, 44, 13, '#c98a4b', 4) + rect(98, 26, 26, 9, '#f0647a', 3) + rect(42, 33, 90, 4, INK, 2) },
  { paint: '#f59a45', body: 'M24 96 L24 32 Q24 24 32 24 L132 24 Q138 24 141 30 L152 56 L196 60 Q204 61 204 70 L204 96 Z',
    windows: 'M33 56 L33 32 L132 32 L142 56 Z', posts: [64, 102], wheels: [62, 166, 22], lamps: [24, 204, 68],
    extra: rect(12, 46, 13, 38, INK, 6) + rect(36, 18, 92, 4, INK, 2) },
  { paint: '#cdd8e2', body: 'M10 102 L10 76 Q12 68 44 66 Q66 42 102 42 Q128 42 152 66 Q208 68 216 86 L216 102 Z',
    windows: 'M60 66 Q76 49 102 49 Q122 49 140 66 Z', posts: [100], wheels: [52, 174, 17], lamps: [10, 212, 80],
    extra: path('M76 86 L150 84 L146 89 Z', '#3aa0e8') },
  { paint: '#f0425c', body: 'M12 102 Q8 72 34 68 L66 68 Q76 76 100 74 L136 68 Q204 68 215 90 L215 102 Z',
    windows: 'M118 48 L123 47 L144 68 L128 71 Z', posts: [], wheels: [52, 172, 18], lamps: [13, 208, 82],
    extra: path('M68 70 L64 54 Q70 49 77 54 L84 74 Z', '#f5deb3') + stroke([[106, 60], [114, 73]], INK, 4) },
  { paint: '#39415a', body: 'M8 102 L6 70 L46 64 Q78 48 112 50 Q136 52 158 70 Q200 76 220 94 L218 102 Z',
    windows: 'M70 66 Q90 55 112 56 Q130 58 145 71 Z', posts: [], wheels: [50, 174, 19], lamps: [7, 208, 84],
    extra: path('M2 52 L34 56 L33 60 L22 60 L22 67 L17 68 L16 59 L3 58 Z', GOLD) + path('M76 78 L104 80 L80 94 Z', GOLD) },
  { paint: '#f7f2e6', body: 'M4 102 L4 76 Q6 68 26 66 L40 44 Q42 40 50 40 L146 40 Q152 40 156 46 L168 64 L214 66 Q221 67 221 74 L221 102 Z',
    windows: 'M38 65 L48 47 L148 47 L159 65 Z', posts: [72, 100, 128], wheels: [42, 186, 17], lamps: [4, 219, 76],
    extra: rect(10, 72, 200, 3, GOLD) + rect(217, 68, 6, 28, GOLD, 2) + polygon(starPoints(212, 59, 7, 3), GOLD) },
];

function sideView({
  paint,
  body,
  windows,
  posts,
  wheels: [rear, front, r],
  lamps: [back, nose, y],
  extra = '',
}: Model): Svg {
  const coat = gradient([
    [0, shade(paint, 1.35)],
    [0.55, paint],
    [1, shade(paint, 0.82)],
  ]);
  const axle = 116 - r;
  const wheel = (x: number): Svg =>
    circle(x, axle, r, INK) +
    circle(x, axle, r * 0.64, CHROME) +
    polygon(starPoints(x, axle, r * 0.58, r * 0.2), '#7d8fa0') +
    circle(x, axle, 2.5, INK);
  const panels =
    rect(0, axle - 3, 225, 20, shade(paint, 0.66)) +
    rect(0, y - 7, 225, 2, '#ffffff', 0, { 'fill-opacity': 0.45 }) +
    posts
      .map((x) => rect(x, 66, 1.2, 32, shade(paint, 0.7)) + rect(x + 6, y - 2, 9, 2.5, shade(paint, 0.55), 1))
      .join('') +
    [rear, front].map((x) => circle(x, axle, r + 4, shade(paint, 0.42))).join('') +
    ellipse(nose - 3, y + 1, 9, 4.5, '#fff6c8') +
    rect(back - 4, y - 4, 11, 8, '#e0344f', 3);
  const glass =
    path(windows, '#2c5379') +
    path('M96 20 L116 20 L92 80 L72 80 Z', '#ffffff', { 'fill-opacity': 0.25 }) +
    posts.map((x) => rect(x - 2, 20, 5, 60, paint)).join('');
  return (
    coat.define +
    ellipse(112, 116, (nose - back) / 2 + 4, 7, palette.edge, { 'fill-opacity': 0.3 }) +
    path(body, coat.fill, { stroke: shade(paint, 0.6), 'stroke-width': 1.2, 'stroke-linejoin': 'round' }) +
    clipped(path(body, '#000000'), panels) +
    clipped(path(windows, '#000000'), glass) +
    extra +
    wheel(rear) +
    wheel(front)
  );
}

/** Cars are known by fifty pictures at most: the models, and then the same in other paints. */
export const cars = pictures(
  'Cars',
  numbered(49, (n) => {
    const model = models[(n - 1) % models.length];
    const paint = n <= models.length ? model.paint : paints[(n + Math.floor(n / models.length)) % paints.length];
    return [[`Car${n}_png`, picture(225, 130, () => sideView({ ...model, paint }))]];
  }),
);

const beam = (x: number, spread: number, y: number): Svg =>
  polygon(
    [
      [x - 8, 0],
      [x + 8, 0],
      [x + spread, y],
      [x - spread, y],
    ],
    '#ffffff',
    { 'fill-opacity': 0.09 },
  );

/** The car in the light, and who calls the bids. */
const calling = picture(572, 210, () =>
  framed(
    572,
    210,
    faced('#3b6fc4', 'right', (fill) => rect(0, 0, 572, 210, fill)) +
      Array.from({ length: 13 }, (_, n) => rect(n * 47, 0, 13, 168, '#12285a', 0, { 'fill-opacity': 0.22 })).join('') +
      beams([370, -30], 330, 16, '#fff3c4', 0.3) +
      shine(370, 110, 170, '#ffeaa8', 0.85) +
      faced('#b9783f', 'down', (fill) => rect(0, 164, 572, 50, fill)) +
      rect(0, 164, 572, 4, '#ffdca0') +
      ellipse(372, 186, 176, 20, '#3a2010', { 'fill-opacity': 0.5 }) +
      faced('#ffc53d', 'right', (fill) => ellipse(372, 181, 176, 20, fill)) +
      ellipse(372, 177, 170, 17, '#f4fbff') +
      at(216, 12, sideView(models[5]), 1.4) +
      at(-18, 14, person(hosts.Showman.who), 0.56),
  ),
);

export const showroom = pictures('FCar', {
  FCar_Calling_png: calling,
  FCar_Showroom_png: picture(658, 470, () => {
    const wall = gradient([
      [0, '#17395e'],
      [0.6, '#3f8cc6'],
      [1, '#8fd0f0'],
    ]);
    const towers = Array.from({ length: 14 }, (_, n) => {
      const high = 60 + ((n * 53) % 90);
      return rect(n * 48 - 6, 290 - high, 42, high, '#ffffff', 3, { 'fill-opacity': 0.13 });
    });
    return clipped(
      rect(0, 0, 658, 470, '#000000', 18),
      wall.define +
        rect(0, 0, 658, 290, wall.fill) +
        towers.join('') +
        [0, 1, 2, 3, 4].map((n) => rect(n * 163, 0, 6, 290, palette.edge, 0, { 'fill-opacity': 0.35 })).join('') +
        rect(0, 286, 658, 184, '#c4dcec') +
        rect(0, 286, 658, 8, '#8fb4cd') +
        beam(200, 130, 330) +
        beam(458, 130, 330) +
        ellipse(329, 338, 270, 44, palette.frame) +
        ellipse(329, 328, 270, 44, palette.yellow) +
        ellipse(329, 325, 262, 40, '#ffffff') +
        ellipse(329, 325, 226, 30, '#e3f0f8') +
        icon('potted-plant', -6, 212, 92) +
        icon('potted-plant', 572, 212, 92),
    );
  }),
});

/** A place in the garage: lamps on the wall, a floor of tiles, and a dark foot for what is written there. */
const bay = (wall: string, inside: Svg): Svg => {
  const [width, height, floor, foot] = [322, 268, 146, 204];
  const joints = Array.from({ length: 9 }, (_, n) => {
    const out = (n - 4) * 44;
    return `M${161 + out} ${floor}L${161 + out * 1.9} ${foot}`;
  });
  return (
    rect(0, 2, width, height - 2, '#0d2440', 18) +
    clipped(
      rect(3, 3, width - 6, height - 10, '#000000', 15),
      faced(wall, 'down', (fill) => rect(0, 0, width, floor, fill)) +
        [0, 1, 2, 3].map((n) => rect(0, 30 + n * 30, width, 3, '#0d2440', 0, { 'fill-opacity': 0.22 })).join('') +
        shine(161, 96, 150, '#d8f0ff', 0.75) +
        faced('#9fb8cc', 'down', (fill) => rect(0, floor, width, 70, fill)) +
        path(joints.join('') + `M0 ${floor + 20}H${width}M0 ${floor + 42}H${width}`, 'none', {
          stroke: '#4f7391',
          'stroke-width': 2,
          'stroke-opacity': 0.6,
        }) +
        rect(0, floor, width, 4, '#ffffff', 0, { 'fill-opacity': 0.65 }) +
        inside +
        faced('#1c4a7a', 'down', (fill) => rect(0, foot, width, 70, fill)) +
        rect(0, foot, width, 4, '#7fc4f0'),
    )
  );
};

const cone = (x: number): Svg =>
  ellipse(x, 190, 24, 6, '#16304a', { 'fill-opacity': 0.4 }) +
  faced('#ff8a2a', 'right', (fill) =>
    path(`M${x - 6} 140h12l13 46h-38Z`, fill, { stroke: '#5a2208', 'stroke-width': 3.5, 'stroke-linejoin': 'round' }),
  ) +
  path(`M${x - 10.5} 158h21l3.5 13h-28Z`, '#ffffff') +
  rect(x - 25, 182, 50, 9, '#f0701a', 4, { stroke: '#5a2208', 'stroke-width': 3 });

export const carport = pictures('FMainRole_Car', {
  FMainRole_CarBg1_png: picture(322, 268, () =>
    bay(
      '#3f7fd0',
      ellipse(161, 188, 146, 18, '#1c3a58', { 'fill-opacity': 0.5 }) +
        faced('#ffc53d', 'right', (fill) => ellipse(161, 183, 146, 18, fill)) +
        ellipse(161, 180, 140, 15, '#f4fbff'),
    ),
  ),
  FMainRole_CarBg2_png: picture(322, 268, () =>
    bay(
      '#4b86c4',
      polygon(
        [
          [70, 150],
          [252, 150],
          [288, 202],
          [34, 202],
        ],
        'none',
        { stroke: '#ffd35c', 'stroke-width': 7, 'stroke-linejoin': 'round' },
      ) +
        cone(44) +
        cone(278),
    ),
  ),
  /** Behind a car in a list. */
  FMainRole_CarStand_png: picture(262, 160, () =>
    clipped(
      rect(0, 0, 262, 160, '#000000', 14),
      rect(0, 0, 262, 160, palette.frame) +
        beam(131, 96, 150) +
        beam(131, 60, 150) +
        rect(0, 106, 262, 54, '#3f7aa6') +
        ellipse(131, 127, 118, 14, '#8fc3e4'),
    ),
  ),
  FMainRole_SpecialCar_png: picture(52, 52, () => icon('crown', 0, 0, 52)),
  FMainRole_SpecialCar_Gray_png: picture(52, 52, () => tinted(icon('crown', 0, 0, 52), '#7d93a6')),
});
