import { mirrored } from '../paint/form.ts';
import { tilted } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { raised } from '../paint/moulded.ts';
import { faced } from '../paint/sceneParts.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { at, circle, ellipse, gradient, path, rect, type Svg, times } from '../paint/svg.ts';
import { candy, fence } from '../city/visitors.ts';
import { coinFace } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const [WIDTH, HEIGHT] = [870, 1374];

const MIDDLE = WIDTH / 2;
const bothSides = (inside: Svg): Svg => inside + mirrored(WIDTH, inside);
const thing = (name: string, x: number, y: number, size: number, turn = 0): Svg =>
  raised(tilted(name, x, y, size, turn), 9, '#12062e');

/** An old house under pointed roofs, with light in its upper windows; drawn from the left of its foot. */
const manor = (): Svg => {
  const line = { stroke: '#1c0c40', 'stroke-width': 5, 'stroke-linejoin': 'round' };
  const roof = (left: number, right: number, eaves: number, top: number): Svg =>
    faced('#a8459a', 'across', (fill) =>
      path(`M${left} ${eaves}L${(left + right) / 2} ${top}L${right} ${eaves}Z`, fill, line),
    );
  const wall = (x: number, y: number, width: number): Svg =>
    faced('#6a48b8', 'down', (fill) => rect(x, y, width, -y, fill, 0, line), 0.5);
  const pane = (x: number, y: number): Svg =>
    path(`M${x} ${y + 44}V${y + 14}a14 14 0 0 1 28 0V${y + 44}Z`, '#ffd25a', line) +
    path(`M${x + 14} ${y}V${y + 44}M${x} ${y + 22}H${x + 28}`, 'none', { ...line, 'stroke-width': 4 });
  return (
    wall(64, -210, 120) +
    roof(46, 202, -206, -286) +
    wall(8, -250, 72) +
    roof(-6, 94, -246, -336) +
    pane(30, -232) +
    pane(30, -150) +
    pane(98, -190) +
    pane(140, -190) +
    pane(98, -110) +
    pane(140, -110)
  );
};

/** The visitor floats before a moon as large as a house; pumpkins light the way to two that nobody lives in. */
const night = (): Svg => {
  const [sky, moon, hill] = [
    gradient([
      [0, '#1c0f52'],
      [0.4, '#5a2aa0'],
      [0.68, '#e0608a'],
      [0.8, '#ffb060'],
    ]),
    gradient(
      [
        [0, '#ffe999'],
        [0.7, '#ffcf66'],
        [1, '#ffae3f'],
      ],
      'radial',
    ),
    gradient([
      [0, '#7a4fc0'],
      [0.25, '#4a2a8c'],
      [1, '#1e0f4a'],
    ]),
  ];
  const roll = dice(31);
  const stars = times(60, () =>
    circle(roll() * WIDTH, roll() * 560, 1.6 + roll() * 2.8, '#fff3c4', { 'fill-opacity': 0.8 }),
  );
  const craters = [
    [250, 470, 40],
    [610, 520, 54],
    [560, 780, 34],
    [300, 760, 48],
  ].map(([x, y, r]) => circle(x, y, r, '#f0bf5a', { 'fill-opacity': 0.45 }));
  // No bats behind the words.
  return (
    [sky, moon, hill].map(({ define }) => define).join('') +
    rect(0, 0, WIDTH, HEIGHT, sky.fill) +
    stars +
    sunburst(MIDDLE, 620, 760, '#ffd98a', 0.4, 24) +
    halo(MIDDLE, 620, 440, '#ffe9a0', 0.8) +
    circle(MIDDLE, 620, 292, moon.fill) +
    craters.join('') +
    [
      [104, 430, 120, -10],
      [768, 412, 130, 12],
      [112, 660, 84, 8],
      [764, 640, 90, -8],
    ]
      .map(([x, y, size, turn]) => thing('bat', x, y, size, turn))
      .join('') +
    path(`M0 1010Q${MIDDLE} 930 ${WIDTH} 1010V${HEIGHT}H0Z`, '#3a1f78') +
    bothSides(at(62, 1040, manor())) +
    path(`M0 1090Q${MIDDLE} 990 ${WIDTH} 1090V${HEIGHT}H0Z`, hill.fill) +
    ellipse(MIDDLE, 1130, 330, 40, '#ffd98a', { 'fill-opacity': 0.22 }) +
    thing('jack-o-lantern', 130, 1160, 190, -8) +
    thing('jack-o-lantern', 744, 1170, 200, 8) +
    thing('jack-o-lantern', 248, 1240, 130, 6) +
    thing('candy', 622, 1262, 110, -12)
  );
};

const golden = (): Svg => {
  const glow = gradient(
    [
      [0, '#ffe39a'],
      [0.35, '#f59a3d'],
      [1, '#8f1626'],
    ],
    'radial',
  );
  const lantern = (x: number, y: number, size: number): Svg =>
    rect(x - 2, 0, 4, y - size * 0.4, '#ffc861') + thing('red-paper-lantern', x, y, size);
  const heap = times(6, (row) =>
    times(12, (n) => {
      const x = n * 82 - (row % 2) * 41 - 20;
      return coinFace(x, 1170 + row * 38 - Math.abs(x + 42 - MIDDLE) * 0.16, 88, '#ffc53d', '');
    }),
  );
  return (
    glow.define +
    rect(0, 0, WIDTH, HEIGHT, glow.fill) +
    sunburst(MIDDLE, 620, 900, '#fff3b0', 0.5, 24) +
    halo(MIDDLE, 620, 420, '#fff6cf', 0.85) +
    bothSides(lantern(126, 230, 150) + lantern(246, 110, 104)) +
    raised(heap, 7, '#5a2400') +
    thing('gem-stone', 160, 1168, 110, -12) +
    thing('money-bag', 720, 1150, 160, 6)
  );
};

const sweet = (colour: string, stripe: string) => picture(129, 129, () => at(64.5, 64.5, candy(colour, stripe)));

export const visitorPlaces = pictures('FVisitors', {
  FVisitors_Night_jpg: picture(WIDTH, HEIGHT, night, { alone: true }),
  FVisitors_Fence_png: picture(WIDTH, 234, () => fence(WIDTH, 234)),
  FVisitors_Gold_jpg: picture(WIDTH, HEIGHT, golden, { alone: true }),
  FActivity_Hallowmas_candies1_png: sweet('#f0647a', '#ffffff'),
  FActivity_Hallowmas_candies2_png: sweet('#4cc38a', '#ffe27a'),
});
