/*
 * Draws the scenery of events as SVG text: a winding road, treasury shelves, market stalls, and
 * the podiums and packs for winners. Fragments are joined with + from back to front, wrapped into
 * recipes of a fixed size and exported in four groups. Nearly everything wide shares one width,
 * and the hoards made for the shelves are drawn again inside the packs, so a change to either
 * shows in several groups. A gradient's define has to go into the same drawing as the shapes that
 * use its fill.
 */
import { mix, palette, shade } from '../paint/colour.ts';
import { icon, tinted } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { BEND, lightOn, LIT, stand, WAITING, winding } from '../windows/road.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import {
  at,
  circle,
  clipped,
  gradient,
  path,
  polygon,
  rect,
  starPoints,
  stroke,
  type Svg,
  times,
  topRounded,
} from '../paint/svg.ts';
import { goldDrift, openChest } from '../scenery/treasure.ts';
import { coinFace } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

/**
 * Several drawings count on this number without naming it, such as the 14 curtain folds of 47,
 * which make 658, and the cup at 582. A new width has to be carried over to them.
 */
const WIDTH = 658;

// ── A road ──

function bend(): Svg {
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
  // The same line is laid again and again, widest first, so each narrower one leaves a rim of the
  // one before: 66 under 56 shows 5 of brown on either side.
  return (
    winding('#4f8a34', 74, { 'stroke-opacity': 0.35 }) +
    winding('#b9803f', 66) +
    winding('#ffdf9e', 56) +
    winding('#fffaf0', 6, { 'stroke-dasharray': '17 15', 'stroke-linecap': 'round' }) +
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
      icon('evergreen-tree', 326, -2, 66) +
        icon('tulip', 400, 4, 38) +
        icon('hibiscus', 20, 4, 34) +
        icon('sunflower', 62, 2, 36) +
        icon('sunflower', 572, 2, 34) +
        icon('tulip', 612, 2, 36) +
        icon('rock', 232, 6, 34),
      4,
      '#2f5a14',
      0.4,
    )
  );
}

/** The same bend among the stars: a rocket's trail. */
function trail(): Svg {
  const roll = dice(29);
  const stars = times(34, () => {
    // Each star takes four numbers from the shared roll, these three and then its opacity, so one
    // more call would shift the values of all the stars after it.
    const [x, y, size] = [8 + roll() * 642, 6 + roll() * 220, 2 + roll() * 5];
    return polygon(starPoints(x, y, size, size / 2.6, 4), '#fff3c4', { 'fill-opacity': 0.4 + roll() * 0.6 });
  });
  return (
    stars +
    winding('#ff8a3c', 58, { 'stroke-opacity': 0.28 }) +
    winding('#ffb347', 38, { 'stroke-opacity': 0.55 }) +
    winding('#ffe9a0', 16) +
    icon('ringed-planet', 4, 0, 66) +
    icon('rocket', 330, 4, 66) +
    icon('full-moon', 596, 0, 52)
  );
}

/** Wood around something to read, no higher than one line needs. */
const board = (): Svg =>
  rect(0, 0, 120, 72, '#6a3410', 18) +
  moulded(rect(0, 0, 120, 65, '#d99448', 18), 4, '#6a3208') +
  rect(8, 8, 104, 49, '#fffaec', 12);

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
  FEventRoad_Trail_png: picture(WIDTH, BEND, trail),
  FEventRoad_Bend_png: picture(WIDTH, BEND, bend),
  FEventRoad_Sign_png: picture(120, 72, board, { grid: [30, 28, 60, 12] }),
  FEventRoad_Stand_png: stand(WAITING),
  FEventRoad_StandLit_png: stand(LIT),
});

// ── The shelves of a treasury ──

const SHELF = { height: 214, top: 146 };

/** Behind what stands on a shelf: a niche with round corners, lit from within. */
const wall = (light: readonly [string, string]): Recipe =>
  picture(WIDTH, SHELF.top, () => {
    const { define, fill } = lightOn(light);
    const height = SHELF.top;
    // Both stops have the same colour and only the opacity falls, so the shadow keeps the tint of
    // the wall as it fades out.
    const shadow = gradient([
      [0, shade(light[1], 0.3), 0.55],
      [1, shade(light[1], 0.3), 0],
    ]);
    // The inner shape starts 7 down but keeps the full height, so it runs past the lower edge. The
    // dark rim therefore shows at the top and sides only, and the niche stands open towards the
    // shelf.
    return (
      define +
      shadow.define +
      topRounded(0, 0, WIDTH, height, shade(light[1], 0.42), 24) +
      clipped(
        topRounded(7, 7, WIDTH - 14, height, '#000000', 18),
        rect(0, 0, WIDTH, height, fill) +
          sunburst(470, height - 20, 560, '#ffffff', 0.55, 26) +
          rect(0, 7, WIDTH, 26, shadow.fill),
      )
    );
  });

/** The shelf itself, with a strip of paper for what is to be reached. */
function shelf(): Svg {
  const height = SHELF.height - SHELF.top;
  const wood = gradient([
    [0, '#e8a556'],
    [1, '#b86f2c'],
  ]);
  // With a height of 68 the front ends at 64 while the dark shape behind it ends at 68, which
  // leaves a lip of 4.
  const front = `V${height - 24}a20 20 0 0 1 -20 20H20a20 20 0 0 1 -20 -20Z`;
  return (
    wood.define +
    path(`M0 4H${WIDTH}V${height - 20}a20 20 0 0 1 -20 20H20a20 20 0 0 1 -20 -20Z`, '#6a3410') +
    path(`M0 4H${WIDTH}${front}`, wood.fill) +
    rect(0, 0, WIDTH, 13, '#8a4a1a', 6) +
    rect(0, 0, WIDTH, 10, '#ffd79a', 5) +
    rect(16, 18, 438, 44, '#8a4f20', 14) +
    rect(16, 16, 438, 43, '#fffaec', 14)
  );
}

const coin = (x: number, y: number, size = 34): Svg => coinFace(x, y, size, palette.yellow, '');

/** How wide a hoard lies, from the one end of its shelf to the other. */
const HOARD = { width: 640, foot: 140, top: 455 };

/** Coins in a drift that rises to the right, where the best of it stands among them. */
const drift = (high: number, best: Svg): Svg =>
  goldDrift(HOARD.width, HOARD.foot, high + 12, (x) => 4 + high * Math.exp(-(((x - HOARD.top) / 170) ** 2))) +
  raised(best, 4, '#3a1a04', 0.5) +
  goldDrift(HOARD.width, HOARD.foot, 0, () => 0);

/** What lies there, from a few coins to a king's treasure. */
const hoards: readonly (() => Svg)[] = [
  () => drift(30, icon('coin', 452, 26, 96) + icon('coin', 526, 50, 76)),
  () => drift(40, icon('purse', 462, 4, 126)),
  () => drift(52, icon('money-bag', 482, -8, 142) + icon('gem-stone', 410, 50, 80)),
  () => drift(58, openChest(438, 4, 0.74)),
  () => drift(70, openChest(438, 4, 0.74) + icon('crown', 376, 48, 80) + icon('gem-stone', 574, 72, 62)),
];

/** From a seedling to a tree that bears gold. */
const plants: readonly (() => Svg)[] = [
  () => drift(14, icon('seedling', 470, 18, 116)),
  () => drift(20, icon('potted-plant', 468, 0, 134)),
  () => drift(28, icon('sunflower', 462, -4, 136)),
  () => drift(36, icon('deciduous-tree', 456, -8, 142)),
  () => drift(56, icon('deciduous-tree', 450, -10, 144) + coin(482, 20, 34) + coin(530, 10, 34) + coin(508, 50, 34)),
];

/**
 * The place in the list gives the number in the name, counted from 1. A stage put in between
 * renames all that follow it.
 */
const growing = (name: string, stages: readonly (() => Svg)[]) =>
  Object.fromEntries(
    stages.map((draw, n) => [`FEventShelf_${name}${n + 1}_png`, picture(HOARD.width, HOARD.foot, draw)]),
  );

export const eventShelf = pictures('FEventShelf', {
  FEventShelf_Wall_png: wall(WAITING),
  FEventShelf_WallLit_png: wall(LIT),
  FEventShelf_Shelf_png: picture(WIDTH, SHELF.height - SHELF.top, shelf, { grid: [200, 24, 100, 20] }),
  ...growing('Hoard', hoards),
  ...growing('Plant', plants),
});

// ── A market stall ──

const STALL = { height: 232, roof: 46, counter: 172 };

/** A row of scallops in two colours. */
function awning(colour: string): Svg {
  const [count, high] = [14, STALL.roof];
  const step = WIDTH / count;
  // The straight sides end at 46 - 23.5 = 22.5 and a half circle of radius 23.5 closes the strip
  // below, so its lowest point is at 46, the height of the roof.
  const strip = (n: number, from: number, fill: string): Svg =>
    path(`M${n * step} ${from}H${(n + 1) * step}V${high - step / 2}a${step / 2} ${step / 2} 0 0 1 ${-step} 0Z`, fill);
  return (
    times(count, (n) => strip(n, 0, n % 2 ? '#fff8ea' : colour)) +
    rect(0, 0, WIDTH, 8, '#ffffff', 0, { 'fill-opacity': 0.35 })
  );
}

/** Glazed tiles with a golden edge, and a lantern below either end. */
const tiles = (): Svg =>
  times(16, (n) => moulded(rect(n * 41.5 - 3, -8, 40, 42, '#1f8f7a', 10), 4, '#0a3f3a')) +
  moulded(rect(-6, 30, WIDTH + 12, 12, '#ffc53d', 6), 4, '#8a4a04') +
  icon('red-paper-lantern', 0, 34, 54) +
  icon('red-paper-lantern', WIDTH - 54, 34, 54);

/** Snow lies on it, and coloured lamps hang from the edge. */
const snow = (): Svg =>
  awning('#2f9a5c') +
  times(14, (n) =>
    circle(n * 47 + 23, 46, 8, ['#ff5a5a', '#ffd34d', '#5ab8ff', '#ff9ad0'][n % 4], {
      stroke: '#3a1804',
      'stroke-width': 2,
    }),
  ) +
  moulded(
    path(
      `M-6 -8H${WIDTH + 6}V14Q${WIDTH - 30} 30 ${WIDTH - 70} 16Q560 8 510 20T410 18Q360 8 320 20T210 16Q160 8 120 22T30 18Q10 24 -6 14Z`,
      '#ffffff',
    ),
    5,
    '#7fa8cc',
  );

interface Stall {
  /** From under the roof down to the counter. */
  wall: readonly [string, string, string];
  wood: string;
  roof: () => Svg;
}

/**
 * The as const keeps wall a tuple of three colours; as a plain array of strings it would not fit
 * Stall when spread into a call.
 */
const WOODEN = { wall: ['#8a4a20', '#c98242', '#f0b878'], wood: '#d08c46' } as const;

/**
 * The stretching rows run from 92 to 152. The lanterns end at 88 and the counter begins at 168, so
 * a taller stall gains back wall only. The 60 kept at either side hold the lanterns, which are 54
 * wide.
 */
const stall = ({ wall, wood, roof }: Stall): Recipe =>
  picture(
    WIDTH,
    STALL.height,
    () => {
      const { height, counter } = STALL;
      const back = gradient([
        [0, wall[0]],
        [0.35, wall[1]],
        [1, wall[2]],
      ]);
      const deep = shade(wood, 0.56);
      // The roof comes last so that it hangs over the posts and the back wall. Each post is
      // painted dark at 18 and again lighter at 13, which leaves a shaded strip of 5 on its right.
      return (
        back.define +
        rect(6, 4, WIDTH - 12, counter, back.fill) +
        times(
          2,
          (n) =>
            rect(n ? WIDTH - 18 : 0, 4, 18, height - 14, deep) +
            rect(n ? WIDTH - 18 : 0, 4, 13, height - 14, shade(wood, 0.84)),
        ) +
        rect(0, counter, WIDTH, height - counter - 8, deep, 8) +
        rect(0, counter - 4, WIDTH, 14, mix(wood, '#ffe9b8', 0.75), 6) +
        rect(0, counter + 8, WIDTH, height - counter - 22, wood, 4) +
        raised(roof(), 5, '#3a1804', 0.5)
      );
    },
    { grid: [60, 92, WIDTH - 120, 60] },
  );

/**
 * The foot colour ends the gradient and, darkened, makes the rim of 7 below the white edge.
 */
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
  FEventStall_Red_png: stall({ wall: ['#6a1020', '#c8303a', '#ff8a5a'], wood: '#c23a34', roof: tiles }),
  FEventStall_Blue_png: stall({
    wall: ['#2a5f9a', '#5aaee8', '#c8ecff'],
    wood: '#3f8fd0',
    // Wrapped in a function because awning needs a colour, while stall calls roof with nothing.
    roof: () => awning('#3f95e0'),
  }),
  FEventStall_Green_png: stall({ wall: ['#3a2a5a', '#7a5a8a', '#ffc88a'], wood: '#a8643a', roof: snow }),
  FEventStall_Orange_png: stall({ ...WOODEN, roof: () => awning('#f08a2c') }),
  /** What is given lies on the one, what comes for it on the other. */
  FEventStall_Give_png: mat('#e4f4ff', '#8cc4ee'),
  FEventStall_Get_png: mat('#fffbd0', '#ffbe38'),
});

// ── What winners get ──

const STEP = { height: 206, top: 146 };
const PACK = 222;

/** A curtain in the light of a lamp, and the step of a podium before it. */
function podium(velvet: string, metal: string, honour: Svg): Svg {
  const { height, top } = STEP;
  // The folds are 47 apart but 47.5 wide, so each overlaps the next and no thin line shows between
  // them.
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
  // The honour comes after the beams and before the step. The edge of the step begins at 132 and
  // the cup is set down at 136, so the edge hides its foot and the cup seems to stand behind it.
  // The clip rounds the corners of everything.
  return (
    front.define +
    beam.define +
    clipped(
      rect(0, 0, WIDTH, height, '#ffffff', 20),
      folds +
        path(`M330 -10H400L620 ${top}H150Z`, beam.fill) +
        path(`M60 -10H96L150 ${top}H6Z`, beam.fill) +
        honour +
        rect(0, top - 14, WIDTH, 16, shade(metal, 1.7)) +
        rect(0, top, WIDTH, height - top, shade(metal, 0.55)) +
        rect(0, top, WIDTH, height - top - 8, front.fill) +
        rect(0, top, WIDTH, 3, '#ffffff', 0, { 'fill-opacity': 0.7 }),
    )
  );
}

/** The cup of a place in the light of its lamp, where few prizes leave it room. */
function cup(metal: string, size: number): Svg {
  const [x, foot] = [582, STEP.top - 10];
  const roll = dice(size);
  const sparks = times(9, () => {
    // The angle runs from half a turn to a full one, where the sine is not positive, so the sparks
    // lie at or above 136 - 44 = 92 and never below. Half way, at 1.5 times pi, a spark is
    // straight above the cup.
    const [far, angle, wide] = [46 + roll() * 44, Math.PI * (1 + roll()), 5 + roll() * 6];
    return polygon(
      starPoints(x + far * Math.cos(angle), foot - 44 + far * Math.sin(angle), wide, wide / 3.2, 4),
      '#fff6cf',
    );
  });
  const drawing = icon('trophy', x - size / 2, foot - size * 0.94, size);
  // Without a metal the trophy keeps the colours of its icon.
  return halo(x, foot - size / 2, 110, '#fff3b0', 0.9) + sparks + raised(metal ? tinted(drawing, metal) : drawing, 5);
}

/**
 * The stretching columns run from 300 to 340, well to the left of the cup and its sparks, so a
 * wider step leaves them in shape.
 */
const step = (velvet: string, metal: string, honour = (): Svg => ''): Recipe =>
  picture(WIDTH, STEP.height, () => podium(velvet, metal, honour()), { grid: [300, 100, 40, 20] });

/** What is got for a price, below the board that says which. */
const pack = (hoard: () => Svg): Svg => {
  const { define, fill } = lightOn(['#e4f2ff', '#3f86ee']);
  const wood = gradient([
    [0, '#e8a556'],
    [1, '#b86f2c'],
  ]);
  // The window runs from 68 to 210, 142 high, for a hoard of 140. The hoard is placed at 210 - 140
  // + 1 = 71, so its foot goes 1 below the window and the clip cuts it without a gap. Across, its
  // 640 leave 1 free on either side of the 642.
  const [board, foot] = [68, PACK - 12];
  return (
    define +
    wood.define +
    rect(0, 0, WIDTH, PACK, '#6a3410', 22) +
    rect(0, 0, WIDTH, PACK - 5, wood.fill, 22) +
    rect(16, 10, 438, 48, '#8a4f20', 14) +
    rect(16, 13, 438, 45, '#fffaec', 14) +
    clipped(
      rect(8, board, WIDTH - 16, foot - board, '#000000', 16),
      rect(0, board, WIDTH, foot - board, fill) +
        sunburst(470, foot - 20, 560, '#ffffff', 0.55, 26) +
        at(9, foot - HOARD.foot + 1, hoard()) +
        rect(0, board, WIDTH, 6, '#1d3a7c', 0, { 'fill-opacity': 0.35 }),
    )
  );
};

/**
 * The slice takes the second to the fourth hoard and counts anew, so FWinners_Pack1_png shows the
 * hoard of FEventShelf_Hoard2_png. Each honour repeats the colours of the step with its number and
 * adds what stands on it.
 */
export const winners = pictures('FWinners', {
  // The larger the pack, the more lies beside it.
  ...Object.fromEntries(
    hoards
      .slice(1, 4)
      .map((hoard, n) => [`FWinners_Pack${n + 1}_png`, picture(WIDTH, PACK, () => pack(hoard), { alone: true })]),
  ),
  FWinners_Step1_png: step('#c22f48', '#ffc02e'),
  FWinners_Step2_png: step('#3f63c8', '#b4c4d4'),
  FWinners_Step3_png: step('#2b8f74', '#dc8f4e'),
  FWinners_Step4_png: step('#7a62b8', '#a98cdc'),
  FWinners_Honour1_png: step('#c22f48', '#ffc02e', () => cup('', 136)),
  FWinners_Honour2_png: step('#3f63c8', '#b4c4d4', () => cup('#c3d2e2', 122)),
  FWinners_Honour3_png: step('#2b8f74', '#dc8f4e', () => cup('#e0935a', 112)),
  FWinners_Honour4_png: step('#7a62b8', '#a98cdc', () => icon('wrapped-gift', 526, 34, 104)),
});
