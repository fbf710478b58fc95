import { palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { sunburst } from '../paint/sunburst.ts';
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
  tag,
  times,
} from '../paint/svg.ts';
import { coinFace } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

const WIDTH = 658;

/** In the light of a stage, or waiting in the colour of its event. */
const [WAITING, LIT] = [
  ['#ffffff', '#d2d2d2'],
  ['#fff3a8', '#ffb52e'],
] as const;

const lightOn = ([light, foot]: readonly [string, string]) =>
  gradient(
    [
      [0, light],
      [1, foot],
    ],
    'radial',
  );

// ── A road ──

/** One bend: from the stop before, at the other side, down to its own, which stands at the left. */
const BEND = { height: 232, from: 500, to: 158 };

function bend(): Svg {
  const { height, from, to } = BEND;
  const d = `M${from} -4V6C${from} 96 ${to} 60 ${to} ${height - 20}V${height + 4}`;
  const line = (colour: string, width: number, more = {}): Svg =>
    tag('path', { d, fill: 'none', stroke: colour, 'stroke-width': width, ...more });
  const tuft = (x: number, y: number): Svg =>
    stroke(
      [
        [x - 7, y - 9],
        [x, y],
        [x + 1, y - 13],
        [x + 2, y],
        [x + 9, y - 8],
      ],
      '#5f9f3a',
      3.5,
    );
  return (
    line('#4f8a34', 74, { 'stroke-opacity': 0.35 }) +
    line('#b9803f', 66) +
    line('#ffdf9e', 56) +
    line('#fffaf0', 6, { 'stroke-dasharray': '17 15', 'stroke-linecap': 'round' }) +
    [
      [300, 30],
      [404, 110],
      [250, 222],
      [600, 222],
      [30, 224],
    ]
      .map(([x, y]) => tuft(x, y))
      .join('') +
    raised(
      icon('deciduous-tree', 8, 0, 60) +
        icon('evergreen-tree', 330, 0, 58) +
        icon('tulip', 384, 26, 34) +
        icon('sunflower', 74, 20, 36) +
        icon('deciduous-tree', 590, 0, 60),
      4,
      '#2f5a14',
      0.4,
    )
  );
}

/** The same bend among the stars: a rocket's trail. */
function trail(): Svg {
  const { height, from, to } = BEND;
  const d = `M${from} -4V6C${from} 96 ${to} 60 ${to} ${height - 20}V${height + 4}`;
  const line = (colour: string, width: number, more = {}): Svg =>
    tag('path', { d, fill: 'none', stroke: colour, 'stroke-width': width, ...more });
  const roll = dice(29);
  const stars = times(34, () => {
    const [x, y, size] = [8 + roll() * 642, 6 + roll() * 220, 2 + roll() * 5];
    return polygon(starPoints(x, y, size, size / 2.6, 4), '#fff3c4', { 'fill-opacity': 0.4 + roll() * 0.6 });
  });
  return (
    stars +
    line('#ff8a3c', 58, { 'stroke-opacity': 0.28 }) +
    line('#ffb347', 38, { 'stroke-opacity': 0.55 }) +
    line('#ffe9a0', 16) +
    icon('ringed-planet', 4, 0, 66) +
    icon('rocket', 330, 4, 66) +
    icon('full-moon', 596, 0, 52)
  );
}

/** What a stop's prizes stand on. */
const stand = (light: readonly [string, string]): Recipe => {
  const [width, height] = [340, 172];
  return picture(width, height, () => {
    const { define, fill } = lightOn(light);
    return (
      define +
      rect(0, 8, width, height - 8, shade(light[1], 0.6), 46) +
      rect(0, 0, width, height - 13, '#ffffff', 46) +
      clipped(
        rect(6, 6, width - 12, height - 25, '#000000', 40),
        rect(0, 0, width, height, fill) + sunburst(width / 2, height / 2, 250, '#ffffff', 0.55, 18),
      )
    );
  });
};

/** Wood around something to read. */
const board = (): Svg =>
  rect(0, 0, 120, 100, '#8a5426', 18) +
  moulded(rect(0, 0, 120, 93, '#d99448', 18), 4, '#6a3208') +
  rect(8, 8, 104, 77, '#fffaec', 12);

export const eventRoad = pictures('FEventRoad', {
  FEventRoad_Land_png: picture(
    96,
    96,
    () => rect(0, 0, 96, 96, '#79b84c', 20) + rect(0, 4, 96, 92, '#a3d86a', 20) + rect(5, 9, 86, 82, '#aee074', 16),
    { grid: [30, 30, 36, 36] },
  ),
  FEventRoad_Space_png: picture(
    96,
    96,
    () => rect(0, 0, 96, 96, '#141a4e', 20) + rect(0, 4, 96, 92, '#2a2f86', 20) + rect(5, 9, 86, 82, '#30369a', 16),
    { grid: [30, 30, 36, 36] },
  ),
  FEventRoad_Trail_png: picture(WIDTH, BEND.height, trail),
  FEventRoad_Bend_png: picture(WIDTH, BEND.height, bend),
  FEventRoad_Sign_png: picture(120, 100, board, { grid: [30, 30, 60, 36] }),
  FEventRoad_Stand_png: stand(WAITING),
  FEventRoad_StandLit_png: stand(LIT),
});

// ── The shelves of a treasury ──

const SHELF = { height: 222, top: 152 };

/** Behind what stands on a shelf. */
const wall = (light: readonly [string, string]): Recipe =>
  picture(WIDTH, SHELF.top, () => {
    const { define, fill } = lightOn(light);
    const height = SHELF.top;
    return (
      define +
      rect(0, 0, WIDTH, height, shade(light[1], 0.8)) +
      rect(12, 0, WIDTH - 24, height, fill) +
      sunburst(190, height / 2 + 6, 420, '#ffffff', 0.5, 22) +
      rect(12, 0, WIDTH - 24, 12, shade(light[1], 0.45), 0, { 'fill-opacity': 0.4 })
    );
  });

/** The shelf itself, with a strip of paper for what is to be reached. */
function shelf(): Svg {
  const height = SHELF.height - SHELF.top + 6;
  return (
    rect(0, 0, WIDTH, height, '#7a431a') +
    rect(0, 0, WIDTH, 14, '#f3bd74') +
    rect(0, 14, WIDTH, height - 20, '#cf8a42') +
    times(5, (n) => rect(0, 22 + n * 11, WIDTH, 2, '#a8652a', 0, { 'fill-opacity': 0.35 })) +
    rect(16, 20, 438, 46, '#8a4f20', 12) +
    rect(16, 17, 438, 46, '#fffaec', 12)
  );
}

const coin = (x: number, y: number, size = 34): Svg => coinFace(x, y, size, palette.yellow, '');
/** Coins seen from the side, one upon the other. */
const pile = (x: number, foot: number, count: number): Svg =>
  times(
    count,
    (n) =>
      ellipse(x, foot - n * 9, 22, 9, '#a8640c') +
      ellipse(x, foot - 3 - n * 9, 22, 9, '#ffc53d') +
      ellipse(x, foot - 4 - n * 9, 15, 5, '#ffe48a'),
  );

function chest(x: number, y: number): Svg {
  return (
    moulded(
      path(`M${x} ${y + 30}C${x} ${y - 16} ${x + 110} ${y - 16} ${x + 110} ${y + 30}Z`, '#a85a24'),
      5,
      '#4a1c04',
    ) +
    rect(x + 6, y + 20, 98, 16, '#3a1806', 4) +
    times(6, (n) => coin(x + 4 + n * 15, y + 4 - (n % 2) * 9, 30)) +
    moulded(rect(x - 3, y + 32, 116, 56, '#c8742e', 10), 6, '#4a1c04') +
    rect(x + 12, y + 32, 12, 56, '#ffc53d') +
    rect(x + 86, y + 32, 12, 56, '#ffc53d') +
    moulded(rect(x + 42, y + 36, 26, 28, '#ffd95c', 6), 3, '#8a4a04') +
    circle(x + 55, y + 48, 5, '#5a2a06')
  );
}

/** What lies there, from a few coins to a king's treasure. */
const hoards: readonly (() => Svg)[] = [
  () => pile(66, 128, 2) + pile(112, 128, 4) + coin(124, 104),
  () => pile(40, 122, 5) + pile(84, 128, 8) + pile(130, 126, 4) + coin(142, 104),
  () => pile(28, 126, 6) + icon('money-bag', 34, 26, 108) + pile(148, 128, 5) + coin(128, 106),
  () => pile(26, 126, 5) + chest(38, 42) + pile(158, 130, 4) + coin(16, 104, 30),
  () =>
    pile(20, 126, 9) + icon('crown', 64, -2, 66) + chest(38, 42) + pile(160, 128, 8) + icon('gem-stone', 116, 88, 46),
];

/** From a seedling to a tree that bears gold. */
const plants: readonly (() => Svg)[] = [
  () => icon('seedling', 52, 48, 84),
  () => icon('potted-plant', 42, 34, 98),
  () => icon('herb', 88, 60, 66) + icon('sunflower', 22, 18, 114),
  () => icon('deciduous-tree', 24, 0, 132),
  () =>
    icon('deciduous-tree', 22, -6, 138) + coin(54, 24, 30) + coin(96, 16, 30) + coin(78, 52, 30) + pile(146, 128, 5),
];

const growing = (name: string, stages: readonly (() => Svg)[]) =>
  Object.fromEntries(
    stages.map((draw, n) => [
      `FEventShelf_${name}${n + 1}_png`,
      picture(184, 140, () => raised(draw(), 4, '#3a1a04', 0.45)),
    ]),
  );

export const eventShelf = pictures('FEventShelf', {
  FEventShelf_Wall_png: wall(WAITING),
  FEventShelf_WallLit_png: wall(LIT),
  FEventShelf_Shelf_png: picture(WIDTH, SHELF.height - SHELF.top + 6, shelf, { grid: [60, 30, 340, 12] }),
  ...growing('Hoard', hoards),
  ...growing('Plant', plants),
});

// ── A market stall ──

const STALL = { height: 232, roof: 46, counter: 172 };

/** A row of scallops in two colours. */
function awning(colour: string): Svg {
  const [count, high] = [14, STALL.roof];
  const step = WIDTH / count;
  const strip = (n: number, from: number, fill: string): Svg =>
    path(`M${n * step} ${from}H${(n + 1) * step}V${high - step / 2}a${step / 2} ${step / 2} 0 0 1 ${-step} 0Z`, fill);
  return (
    times(count, (n) => strip(n, 0, n % 2 ? '#fff8ea' : colour)) +
    rect(0, 0, WIDTH, 8, '#ffffff', 0, { 'fill-opacity': 0.35 })
  );
}

const stall = (colour: string): Recipe =>
  picture(
    WIDTH,
    STALL.height,
    () => {
      const { height, counter } = STALL;
      const back = gradient([
        [0, '#8a4a20'],
        [0.35, '#c98242'],
        [1, '#f0b878'],
      ]);
      return (
        back.define +
        rect(6, 4, WIDTH - 12, counter, back.fill) +
        times(
          2,
          (n) =>
            rect(n ? WIDTH - 18 : 0, 4, 18, height - 14, '#7a431a') +
            rect(n ? WIDTH - 18 : 0, 4, 13, height - 14, '#b06a2c'),
        ) +
        rect(0, counter, WIDTH, height - counter - 8, '#7a431a', 8) +
        rect(0, counter - 4, WIDTH, 14, '#ffd092', 6) +
        rect(0, counter + 8, WIDTH, height - counter - 22, '#d08c46', 4) +
        raised(awning(colour), 5, '#3a1804', 0.5)
      );
    },
    { grid: [60, 70, WIDTH - 120, 80] },
  );

const mat = (light: string, foot: string): Recipe =>
  picture(
    96,
    96,
    () => {
      const { define, fill } = lightOn([light, foot]);
      return (
        define +
        rect(0, 6, 96, 90, shade(foot, 0.6), 22) +
        rect(0, 0, 96, 89, '#ffffff', 22) +
        rect(5, 5, 86, 78, fill, 18)
      );
    },
    { grid: [30, 30, 36, 28] },
  );

export const eventStall = pictures('FEventStall', {
  FEventStall_Red_png: stall('#e8505a'),
  FEventStall_Blue_png: stall('#3f95e0'),
  FEventStall_Green_png: stall('#35a86c'),
  FEventStall_Orange_png: stall('#f08a2c'),
  /** What is given lies on the one, what comes for it on the other. */
  FEventStall_Give_png: mat('#e4f4ff', '#8cc4ee'),
  FEventStall_Get_png: mat('#fffbd0', '#ffbe38'),
});

// ── What winners get ──

const STEP = { height: 206, top: 146 };

/** A curtain in the light of a lamp, and the step of a podium before it. */
function podium(velvet: string, metal: string): Svg {
  const { height, top } = STEP;
  const folds = times(14, (n) => {
    const fold = gradient(
      [
        [0, shade(velvet, 0.62)],
        [0.5, shade(velvet, 1.16)],
        [1, shade(velvet, 0.7)],
      ],
      'right',
    );
    return fold.define + rect(n * 47, 0, 47.5, top, fold.fill);
  });
  const front = gradient([
    [0, shade(metal, 1.5)],
    [0.5, metal],
    [1, shade(metal, 0.8)],
  ]);
  const beam = gradient([
    [0, '#fff6cf', 0.75],
    [1, '#fff6cf', 0.1],
  ]);
  return (
    front.define +
    beam.define +
    clipped(
      rect(0, 0, WIDTH, height, '#ffffff', 20),
      folds +
        path(`M330 -10H400L620 ${top}H150Z`, beam.fill) +
        path(`M60 -10H96L150 ${top}H6Z`, beam.fill) +
        rect(0, top - 14, WIDTH, 16, shade(metal, 1.7)) +
        rect(0, top, WIDTH, height - top, shade(metal, 0.55)) +
        rect(0, top, WIDTH, height - top - 8, front.fill) +
        rect(0, top, WIDTH, 3, '#ffffff', 0, { 'fill-opacity': 0.7 }),
    )
  );
}

const step = (velvet: string, metal: string): Recipe =>
  picture(WIDTH, STEP.height, () => podium(velvet, metal), { grid: [300, 100, 40, 20] });

/** A shelf with light and all, for rows that are either this or a step. */
const pack = (): Svg => {
  const { define, fill } = lightOn(['#e4f2ff', '#4a8ff0']);
  return (
    define +
    rect(0, 0, WIDTH, SHELF.top, fill) +
    sunburst(230, 76, 420, '#ffffff', 0.5, 22) +
    rect(0, 0, WIDTH, 10, '#1d4a9c', 0, { 'fill-opacity': 0.4 }) +
    at(0, SHELF.top - 6, shelf())
  );
};

export const winners = pictures('FWinners', {
  FWinners_Pack_png: picture(WIDTH, SHELF.height, pack),
  FWinners_Step1_png: step('#c22f48', '#ffc02e'),
  FWinners_Step2_png: step('#3f63c8', '#b4c4d4'),
  FWinners_Step3_png: step('#2b8f74', '#dc8f4e'),
  FWinners_Step4_png: step('#7a62b8', '#a98cdc'),
});
