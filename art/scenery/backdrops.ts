/*
 * Builds the scenery behind a counter as strings of SVG, where whatever is appended later covers
 * what came before. `settingOf` looks a place up in `PLACES`, has it drawn in its own deep colour,
 * and then lays shade, bright extras and light over it. The places are put together from small
 * helpers for walls, openings, shelves, cloth and the like, which share one system of coordinates:
 * y is negative upwards from the counter, and x runs from -SIDE to SIDE. Places with irregular
 * rows take their numbers from `dice`, one after the other, so an extra roll in the middle shifts
 * those that follow.
 */
import { shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { faced } from '../paint/sceneParts.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import {
  circle,
  clipped,
  ellipse,
  gradient,
  group,
  path,
  polygon,
  rect,
  starPoints,
  times,
  type Svg,
} from '../paint/svg.ts';

// The places behind whoever stands at a counter, built like a stage: light comes from one large opening behind his head, in
// front of it stand things with a line of their own, and the edges lie in the shade. The middle of the counter's upper edge
// is at (0, 0).

/** How far a place reaches to both sides, and up. */
export const [SIDE, TALL] = [470, 300] as const;

/**
 * Touches the fill alone; a stroke on the same shape keeps its full strength.
 */
const soft = (opacity: number) => ({ 'fill-opacity': opacity });
const GOLD = '#ffc445';

/** The line around what is built here: a deep shade of the place, thinner than that of people. */
const lined = (deep: string, width = 3.5) => ({ stroke: deep, 'stroke-width': width, 'stroke-linejoin': 'round' });

const wall = (top: string, foot: string): Svg => {
  const { define, fill } = gradient([
    [0, top],
    [1, foot],
  ]);
  // Ends at y = 20, below the counter's edge, so that no gap can open at y = 0.
  return define + rect(-SIDE, -TALL, 2 * SIDE, TALL + 20, fill);
};

/** Something with corners, lit along its upper edge. */
const box = (x: number, y: number, wide: number, high: number, colour: string, deep: string, r = 5): Svg =>
  faced(colour, 'across', (fill) => rect(x, y, wide, high, fill, r, lined(deep))) +
  rect(x + 4, y + 3, wide - 8, 3.5, '#ffffff', 2, soft(0.45));

/** Something round and upright. */
const post = (x: number, y: number, wide: number, high: number, colour: string, deep: string): Svg =>
  faced(colour, 'right', (fill) => rect(x - wide / 2, y, wide, high, fill, 3, lined(deep)), 0.5) +
  rect(x - wide * 0.3, y + 4, wide * 0.14, high - 8, '#ffffff', 2, soft(0.4));

/** At the left and at the right. */
const sides = (x: number, draw: (x: number) => Svg): Svg => draw(-x) + draw(x);

/** So much wider and higher than what one sees through it. */
type Outline = (by: number) => string;

/**
 * `top` is the crown of the arch at `by` 0. The curve starts at `top + wide / 2` whatever `by` is,
 * so the centre stays put and the frame is equally thick all round: for 168 and -226 the curve
 * starts at -142 and crowns at -226, and with `by` 14 at -240. The foot stays at 10, so there is
 * no sill.
 */
const arch =
  (wide: number, top: number): Outline =>
  (by) => {
    const r = wide / 2 + by;
    return `M${-r} 10V${top + wide / 2}a${r} ${r} 0 0 1 ${2 * r} 0V10Z`;
  };

/**
 * Grows to both sides and up, but not down: 196 wide with its top at -200 becomes 224 wide with
 * its top at -214 when `by` is 14.
 */
const gate =
  (wide: number, top: number): Outline =>
  (by) =>
    `M${-wide / 2 - by} 10V${top - by}H${wide / 2 + by}V10Z`;

/**
 * The arc ends 0.1 below its start because SVG leaves out an arc whose two ends coincide; `Z`
 * closes the tiny gap.
 */
const round =
  (r: number, middle: number): Outline =>
  (by) =>
    `M${-r - by} ${middle}a${r + by} ${r + by} 0 1 1 0 0.1Z`;

/** An opening with its frame, and what lies beyond it. */
const opening = (outline: Outline, frame: string, deep: string, beyond: Svg): Svg =>
  faced(frame, 'across', (fill) => path(outline(14), fill, lined(deep, 4))) +
  clipped(path(outline(0), '#000000'), beyond) +
  path(outline(0), 'none', lined(deep, 4));

const sky = (...colours: string[]): Svg => {
  // Spreads the colours evenly, three of them at 0, 0.5 and 1. At least two are needed, since a
  // single one would divide 0 by 0.
  const { define, fill } = gradient(colours.map((colour, n) => [n / (colours.length - 1), colour]));
  return define + rect(-SIDE, -TALL, 2 * SIDE, TALL + 20, fill);
};

/**
 * The Arena picks from these with the literal factors 6 for shirts and 4 for skins, and the Hall
 * takes petals modulo 4. Whoever changes the length of a list has to change those numbers too.
 */
const SHIRTS = ['#ff5a6e', '#ffc93a', '#3fc4f0', '#ffffff', '#b07af8', '#3fd08a'];
const SKINS = ['#fbd3b8', '#e0a47a', '#a8683f', '#7a4528'];
const PETALS = ['#f0506a', '#3fa6f0', '#ffd24a', '#4fc88a'];

/**
 * Its cut-off sides at -140 and 150 have to stay outside the opening that clips it; the widest one
 * used with it reaches 108 to either side.
 */
const hill = (colour: string): Svg =>
  faced(colour, 'down', (fill) => path('M-140 -34Q-60 -78 10 -48T150 -60V20H-140Z', fill));

/** The roofs of the city, far off in the haze. */
export function roofs(colour: string, pane: string, seed: number, tall = 96): Svg {
  const roll = dice(seed);
  let row = '';
  // Starts at -235 and stops once a house would begin at 235 or beyond, so the last one may stick
  // out past that. A gap of 2 stays between neighbours.
  for (let x = -SIDE / 2; x < SIDE / 2;) {
    // With `tall` at 96, heights run from 48 to about 115. A house 96 high gets floor(96 / 17) = 5
    // rows of panes, the first of them 9 below the roof.
    const [wide, high] = [30 + roll() * 22, tall * (0.5 + roll() * 0.7)];
    row +=
      rect(x, -high, wide, high + 10, colour, 3) +
      rect(x + wide * 0.68, -high, wide * 0.32, high + 10, '#1c2b6a', 2, soft(0.18)) +
      rect(x, -high, wide, 4, '#ffffff', 2, soft(0.6)) +
      times(Math.floor(high / 17), (n) =>
        times(2, (m) => rect(x + 5 + m * 10, 9 - high + n * 17, 6, 9, pane, 1, soft(roll() < 0.6 ? 0.95 : 0.3))),
      );
    x += wide + 2;
  }
  return row;
}

/**
 * Capital and base are drawn after the shaft to lie across it. At 1.36 times its width, starting
 * 0.68 to the left, they stay centred: a shaft of 44 gets rings just under 60 wide.
 */
const column = (x: number, wide: number, colour: string, deep: string): Svg =>
  post(x, -TALL, wide, TALL + 10, colour, deep) +
  box(x - wide * 0.68, -214, wide * 1.36, 15, colour, deep, 4) +
  box(x - wide * 0.68, -22, wide * 1.36, 30, colour, deep, 4);

/** A long flag with a star. */
const flag = (x: number, top: number, wide: number, high: number, colour: string, deep: string): Svg =>
  faced(
    colour,
    'right',
    (fill) =>
      path(
        `M${x - wide / 2} ${top}h${wide}v${high}l${-wide / 2} ${wide * 0.36}l${-wide / 2} ${-wide * 0.36}z`,
        fill,
        lined(deep),
      ),
    0.55,
  ) +
  polygon(starPoints(x, top + high * 0.46, wide * 0.3, wide * 0.14), GOLD, lined(deep, 2)) +
  faced(GOLD, 'down', (fill) => rect(x - wide / 2 - 6, top - 6, wide + 12, 10, fill, 5, lined(deep, 3)));

const ingot = (x: number, foot: number, deep: string): Svg =>
  faced('#ffbf2e', 'down', (fill) => path(`M${x} ${foot}l9 -22h36l9 22z`, fill, lined(deep, 3))) +
  path(`M${x + 13} ${foot - 19}h28l1.5 4h-31z`, '#fff6c4');

/**
 * Each row has one ingot fewer and moves 27 to the right, about half a step, so it rests over the
 * joints below. Three rows hold 3, 2 and 1. An ingot is 54 wide and 22 high, which leaves a gap of
 * 1 both ways.
 */
const ingots = (x: number, foot: number, rows: number, deep: string): Svg =>
  times(rows, (row) => times(rows - row, (n) => ingot(x + n * 55 + row * 27, foot - row * 23, deep)));

const SPINES = ['#e0485a', '#f2a63a', '#3fae7a', '#3f86d8', '#9a62d8', '#f4e2b4', '#e8703a'];

/** Large books on a board. */
function books(from: number, to: number, foot: number, seed: number, deep: string): Svg {
  const roll = dice(seed);
  let row = '';
  // A book may begin anywhere short of `to - 12` and is less than 21 wide, so the row can run up
  // to 9 past `to`. The board below ends at `to + 6`.
  for (let x = from; x < to - 12;) {
    const [wide, high, colour] = [13 + roll() * 8, 38 + roll() * 14, SPINES[Math.floor(roll() * SPINES.length)]];
    row +=
      rect(x, foot - high, wide, high, colour, 2, lined(deep, 2.5)) +
      rect(x + 2.5, foot - high + 3, 3, high - 6, '#ffffff', 1, soft(0.4)) +
      rect(x + 1, foot - high + 9, wide - 2, 4, '#ffe08a');
    x += wide;
  }
  return row + box(from - 6, foot, to - from + 12, 9, '#b8703a', deep, 2);
}

/** Cloth in folds that hangs down from above. */
function cloth(from: number, to: number, high: number, colour: string, deep: string): Svg {
  // The number of folds is rounded first and the width then divided by it, so that they fill the
  // span exactly: 346 gives 14 folds of about 24.7. However narrow the cloth, it has two.
  const count = Math.max(2, Math.round((to - from) / 24));
  const fold = gradient(
    [
      [0, shade(colour, 0.52)],
      [0.32, shade(colour, 1.22)],
      [0.6, colour],
      [1, shade(colour, 0.46)],
    ],
    'right',
  );
  const wide = (to - from) / count;
  // The hem lies at y = `-high`, so -4 lets the cloth end 4 below the counter's edge. The extra
  // 0.5 makes neighbouring folds overlap, as hairlines of the background could otherwise show
  // between them.
  return (
    fold.define +
    times(count, (n) => rect(from + n * wide, -TALL, wide + 0.5, TALL - high, fold.fill)) +
    rect(from, -TALL, to - from, TALL - high, 'none', 0, lined(deep, 4))
  );
}

const crate = (x: number, foot: number, size: number): Svg => icon('package', x - size / 2, foot - size, size);

/** A lamp on a cord, with its light below. */
const lamp = (x: number, y: number, colour: string, deep: string): Svg =>
  rect(x - 1.5, -TALL, 3, TALL + y, deep) +
  halo(x, y + 24, 90, '#ffe9a0', 0.75) +
  faced(colour, 'right', (fill) => path(`M${x - 29} ${y + 20}q5 -27 29 -27t29 27z`, fill, lined(deep, 3))) +
  ellipse(x, y + 20, 27, 6, '#fffbe0', lined(deep, 2.5));

interface Place {
  /** What the edges sink into. */
  deep: string;
  /** The light that lies on all. */
  light: string;
  /**
   * `settingOf` shades it by 0.8 for the posts at both ends.
   */
  wood: string;
  /**
   * Gets `deep` handed in, so that the lines match the shade laid over them later.
   */
  draw: (deep: string) => Svg;
  /** What the shade of the edges does not reach. */
  lit?: (deep: string) => Svg;
}

/**
 * `satisfies` checks each entry against `Place` while the keys stay literal, which is what
 * `PlaceName` is made of. Annotating the constant with the Record type would widen that to any
 * string.
 */
export const PLACES = {
  /** The hall of a house with a long name: columns, flags, and a window to the east. */
  Hall: {
    deep: '#241052',
    light: '#ffe08a',
    wood: '#a85a8c',
    // The petals of the window are drawn upright around the origin, then turned, then moved to its
    // centre, as SVG applies the rightmost transform first. Twelve steps of 30 degrees close the
    // circle, and as 12 is a multiple of 4, no two neighbours share a colour, not even the last
    // and the first.
    draw: (deep) =>
      wall('#4a2c9c', '#7a4ccc') +
      opening(
        round(114, -122),
        GOLD,
        deep,
        sky('#ff8a3f', '#ffc04a', '#ffe99a') +
          sunburst(0, -122, 130, '#fffbe0', 0.8, 16) +
          times(12, (n) =>
            group(
              path('M0 -64C22 -84 18 -104 0 -112C-18 -104 -22 -84 0 -64Z', PETALS[n % 4], lined(deep, 3)),
              `translate(0 -122) rotate(${n * 30 + 15})`,
            ),
          ),
      ) +
      sides(246, (x) => flag(x, -206, 62, 112, x < 0 ? '#e8405c' : '#2f8fe0', deep)) +
      sides(168, (x) => column(x, 44, '#a98af0', deep)) +
      sides(322, (x) => column(x, 44, '#a98af0', deep)),
  },
  /** Behind the round door lies the gold. */
  Vault: {
    deep: '#0c1f44',
    light: '#ffd45a',
    wood: '#5f94cc',
    draw: (deep) =>
      wall('#1f4a8a', '#2f6ab8') +
      times(6, (row) => times(13, (n) => box(n * 72 - 468, row * 50 - 296, 66, 44, '#3f7cc8', deep, 6))) +
      times(6, (row) => times(13, (n) => circle(n * 72 - 435, row * 50 - 272, 5, GOLD, lined(deep, 2.5)))) +
      circle(0, -116, 142, '#10264e') +
      faced('#b8cde0', 'across', (fill) => circle(0, -116, 136, fill, lined(deep, 5)), 0.45) +
      times(16, (n) => {
        // The half step keeps bolts off the exact top and sides: the first sits at 11.25 degrees.
        // Their radius of 121 is midway between the gold at 106 and the rim at 136.
        const turn = ((n + 0.5) * Math.PI) / 8;
        return circle(Math.cos(turn) * 121, Math.sin(turn) * 121 - 116, 6.5, '#f4fafe', lined(deep, 2.5));
      }) +
      faced('#ff9d1e', 'down', (fill) => circle(0, -116, 106, fill, lined(deep, 5))) +
      sunburst(0, -116, 106, '#fff3a8', 0.95, 18) +
      ingots(-330, 4, 3, deep) +
      ingots(150, 4, 3, deep),
  },
  /** Full shelves on either side of the way in. */
  Store: {
    deep: '#43200e',
    light: '#ffe9a0',
    wood: '#c07838',
    draw: (deep) => {
      const kinds = ['package', 'amphora', 'wrapped-gift', 'toolbox', 'basket', 'package', 'teapot', 'card-file-box'];
      // Boards lie at -164, -86 and -8. Three icons of 54 at steps of 55 just fit into 172. The
      // right side starts two further on in `kinds`, so that it does not mirror the left: the
      // middle row takes 5, 0, 3 at the left and 7, 2, 5 at the right. The 8 is the length of
      // `kinds`.
      const shelves = (from: number, isFull: boolean): Svg =>
        rect(from, -TALL, 172, TALL + 10, '#8a4a20', 0, lined(deep)) +
        times(3, (row) => {
          const foot = row * 78 - 164;
          return (
            times(isFull ? 3 : 0, (n) =>
              icon(kinds[(n * 3 + row * 5 + (from > 0 ? 2 : 0)) % 8], from + 4 + n * 55, foot - 54, 54),
            ) + box(from - 4, foot, 180, 11, '#e09a50', deep, 3)
          );
        });
      return (
        wall('#a8602c', '#d08a44') +
        opening(
          gate(196, -200),
          '#e8a85a',
          deep,
          sky('#1f9fe8', '#7fd6f4', '#fff0b0') + sunburst(0, -110, 240, '#fffbe0', 0.6, 16) + hill('#5fc45f'),
        ) +
        shelves(-286, true) +
        shelves(114, true) +
        shelves(-466, false) +
        shelves(294, false)
      );
    },
    /** The awning over the way in. */
    lit: (deep) =>
      times(8, (n) => {
        // Eight strips of 30 span -120 to 120, wider than the framed gate at 112 either way. Their
        // rounded ends hang down to -179 and so cover its upper edge at -200.
        const x = n * 30 - 120;
        return faced(n % 2 ? '#ffffff' : '#f0405a', 'down', (fill) =>
          path(`M${x} -${TALL}h30v106a15 15 0 0 1 -30 0z`, fill, lined(deep, 3)),
        );
      }),
  },
  /** The gate is up, and all tools hang in their places. */
  Garage: {
    deep: '#0a3038',
    light: '#fff0b0',
    wood: '#d9822e',
    // The slats come after the opening because the raised gate hangs in front of the view. They
    // take up its top, down to -196.
    draw: (deep) =>
      wall('#1a7a88', '#2fa6ac') +
      opening(
        gate(262, -250),
        '#ffb52e',
        deep,
        sky('#1f9fe8', '#7fd6f4', '#fff0b0') +
          sunburst(0, -110, 260, '#fffbe0', 0.6, 16) +
          roofs('#7fc0e8', '#ffffff', 6),
      ) +
      times(4, (n) => box(-130, n * 17 - 262, 260, 15, '#d4e4ea', deep, 2)) +
      sides(236, (x) => box(x - 84, -138, 168, 12, '#e8a53f', deep, 3)) +
      sides(236, (x) => icon('toolbox', x - 70, -204, 68) + icon('wrench', x + 6, -204, 64)) +
      sides(224, (x) => icon('wheel', x - 80, -84, 92) + icon('fuel-pump', x + 14, -92, 92)),
  },
  /** Books up to the ceiling, and the evening at the window. */
  Study: {
    deep: '#2a160c',
    light: '#ffd98a',
    wood: '#a85a34',
    // Left and right get seeds 20 apart instead of going through `sides`, so the rows of books
    // differ. The posts follow last and cover the ends of the boards.
    draw: (deep) =>
      wall('#6a3a20', '#8a5230') +
      opening(
        arch(168, -226),
        '#c88a4a',
        deep,
        sky('#e8604a', '#ffa24a', '#ffe08a') + sunburst(0, -110, 230, '#fffbe0', 0.6, 16),
      ) +
      [-186, -118, -50, 16]
        .map((y, n) => books(-300, -106, y, n + 3, deep) + books(108, 306, y, n + 23, deep))
        .join('') +
      sides(106, (x) => post(x, -TALL, 16, TALL + 10, '#c88a4a', deep)) +
      sides(312, (x) => post(x, -TALL, 22, TALL + 10, '#c88a4a', deep)),
  },
  /** High above the city. */
  Office: {
    deep: '#142a5c',
    light: '#fff3c0',
    wood: '#d0904a',
    // The sky takes the place of a wall here. Distance comes from the order: the pale, tall roofs
    // first, the darker and lower ones in front, then the posts of the window.
    draw: (deep) =>
      sky('#2488e0', '#7fc8f4', '#fff0c0') +
      sunburst(0, -110, 330, '#fffbe0', 0.6, 20) +
      roofs('#8fc8f0', '#ffffff', 5, 170) +
      roofs('#4f8fd8', '#ffe9a0', 9, 92) +
      sides(136, (x) => post(x, -TALL, 15, TALL + 10, '#e8eefa', deep)) +
      sides(250, (x) => post(x, -TALL, 15, TALL + 10, '#e8eefa', deep)) +
      box(-SIDE, -TALL, 2 * SIDE, 66, '#3a5cb0', deep, 0) +
      sides(168, (x) => lamp(x, -218, '#f0506a', deep)) +
      sides(196, (x) => icon('potted-plant', x - 52, -96, 104)),
  },
  /** Prices that end higher than they began, across the whole hall. */
  Bourse: {
    deep: '#04262e',
    light: '#a8ffd0',
    wood: '#b87434',
    draw: (deep) => {
      const roll = dice(4);
      return (
        wall('#0c4a50', '#16766c') +
        faced(GOLD, 'across', (fill) => rect(-334, -226, 668, 190, fill, 16, lined(deep, 4))) +
        faced('#0f5a60', 'down', (fill) => rect(-322, -214, 644, 166, fill, 9, lined(deep, 3))) +
        sunburst(0, -120, 320, '#5fffc0', 0.4, 20) +
        times(4, (n) => rect(-318, n * 38 - 192, 636, 2, '#ffffff', 0, soft(0.16))) +
        times(21, (n) => {
          // The climb from left to right outweighs the chance in it: the first bar is 34 to 56
          // high, the last about 122 to 144. Standing on -52, even the highest stays inside the
          // board, whose top is at -214.
          const high = 34 + (n / 21) * 92 + roll() * 22;
          // A roll of its own decides the colour, so a red bar need not be lower than the one
          // before it.
          return faced(roll() < 0.26 ? '#ff5a6e' : '#2fe08a', 'right', (fill) =>
            rect(n * 30 - 312, -52 - high, 19, high, fill, 3, lined(deep, 2.5)),
          );
        })
      );
    },
  },
  /** What was last explained is still on the board. */
  Academy: {
    deep: '#5a2410',
    light: '#fff3c0',
    wood: '#d08a44',
    draw: (deep) => {
      // Shared by all three drawings; the circle and the triangle spread it first and then replace
      // the stroke, which only works in that order.
      const chalk = { stroke: '#f4fff4', 'stroke-width': 5, 'stroke-linecap': 'round', 'stroke-linejoin': 'round' };
      return (
        wall('#f2a63a', '#ffd070') +
        faced('#c8803f', 'across', (fill) => rect(-214, -252, 428, 216, fill, 12, lined(deep, 4))) +
        faced('#1f8a68', 'across', (fill) => rect(-198, -238, 396, 186, fill, 6, lined(deep, 3)), 0.7) +
        path('M-176 -76V-170M-176 -76H-98M-170 -88L-150 -112L-134 -102L-104 -150', 'none', chalk) +
        circle(136, -182, 24, 'none', { ...chalk, stroke: '#ffe27a' }) +
        path('M108 -92L138 -138L168 -92Z', 'none', { ...chalk, stroke: '#ffb0c0' }) +
        sides(276, (x) => icon(x < 0 ? 'books' : 'globe-showing-europe-africa', x - 48, -96, 96))
      );
    },
    // The windows are kept out of `draw` so that the shade of the edges does not dull the daylight
    // in them.
    lit: (deep) =>
      sides(
        274,
        (x) =>
          box(x - 46, -238, 92, 112, '#ffffff', deep, 6) +
          rect(x - 35, -227, 70, 90, '#4fc0ff', 3, lined(deep, 3)) +
          rect(x - 34, -164, 68, 26, '#6fd050') +
          rect(x - 3, -227, 6, 90, '#ffffff'),
      ),
  },
  /** The curtain is up, and the lamps are on. */
  Stage: {
    deep: '#3a0a2c',
    light: '#ffdf8a',
    wood: '#e0703f',
    draw: (deep) =>
      wall('#8a1f6a', '#f0705a') +
      sunburst(0, -120, 360, '#ffe9a0', 0.75, 20) +
      cloth(-SIDE, -124, -4, '#d92848', deep) +
      cloth(124, SIDE, -4, '#d92848', deep) +
      times(10, (n) => {
        // Ten swags of 94 make up 940, exactly twice `SIDE`. The cord along each hem is drawn
        // twice, 12 wide in the deep colour and then 7 in gold, which leaves an outline of 2.5 on
        // both sides.
        const x = n * 94 - 470;
        return (
          faced('#e83a58', 'down', (fill) => path(`M${x} -${TALL}h94v66q-47 58 -94 0z`, fill, lined(deep)), 0.55) +
          path(`M${x} -234q47 58 94 0`, 'none', { stroke: deep, 'stroke-width': 12 }) +
          path(`M${x} -234q47 58 94 0`, 'none', { stroke: GOLD, 'stroke-width': 7 })
        );
      }),
  },
  /** Under the lights, before a full house. */
  Arena: {
    deep: '#160c4a',
    light: '#c8e0ff',
    wood: '#d8565a',
    draw: (deep) => {
      const roll = dice(11);
      return (
        wall('#1c1a7a', '#4a3ae0') +
        sunburst(0, -130, 380, '#a8c8ff', 0.5, 22) +
        times(3, (row) => {
          // Seats climb towards the sides: the back row lies at -168 in the middle and about 24.5
          // higher at the edges. Rows run from back to front, so each covers the lower part of the
          // one behind.
          const rise = (x: number): number => row * 52 - 168 - (x * x) / 9000;
          // A quadratic curve passes halfway between its control point and the middle of its ends.
          // Taking `2 * rise(0) - rise(SIDE)` as the control therefore makes the edge follow
          // `rise` itself, 16 lower, and people and stand stay together.
          return (
            path(
              `M-${SIDE} ${rise(SIDE) + 16}Q0 ${2 * rise(0) - rise(SIDE) + 16} ${SIDE} ${rise(SIDE) + 16}V20H-${SIDE}Z`,
              row % 2 ? '#4a3ed0' : '#372ea8',
              lined(deep),
            ) +
            times(25, (n) => {
              // Odd rows move by 19, half a seat, so that heads show between those in front.
              const x = n * 38 - 456 + (row % 2) * 19;
              const [y, shirt, skin] = [rise(x) - roll() * 6, Math.floor(roll() * 6), Math.floor(roll() * 4)];
              return (
                path(`M${x - 17} ${y + 40}q0 -26 17 -26t17 26z`, SHIRTS[shirt], lined(deep, 3)) +
                circle(x, y + 6, 12, SKINS[skin], lined(deep, 3))
              );
            })
          );
        }) +
        // They sit in the dark.
        rect(-SIDE, -TALL, 2 * SIDE, TALL + 20, '#241a8a', 0, soft(0.34))
      );
    },
    // Drawn after the shade, and the halo before the housing, so that it glows out from behind.
    // The six bulbs form two rows of three.
    lit: (deep) =>
      sides(
        148,
        (x) =>
          halo(x, -212, 92, '#ffffff', 0.9) +
          box(x - 46, -242, 92, 50, '#6f80d8', deep, 8) +
          times(6, (n) =>
            circle(x - 28 + (n % 3) * 28, -229 + Math.floor(n / 3) * 23, 10, '#fffde8', lined(deep, 2.5)),
          ),
      ),
  },
  /** A loading bay, its gate open to the harbour. */
  Depot: {
    deep: '#0f2a4c',
    light: '#ffe9a8',
    wood: '#c07838',
    // Within the harbour the island comes after the lighthouse, since its crest at about -62 hides
    // the tower's foot at -60. On each side the third crate is drawn last because it overlaps the
    // two below it.
    draw: (deep) =>
      wall('#2f6ab0', '#4a8fd0') +
      times(12, (n) => rect(n * 80 - 470, -TALL, 4, TALL + 10, deep, 0, soft(0.3))) +
      opening(
        gate(292, -222),
        '#ffb52e',
        deep,
        sky('#ff8a4a', '#ffc45a', '#fff0b0') +
          sunburst(0, -96, 260, '#fffbe0', 0.8, 18) +
          rect(-160, -70, 320, 90, '#2fa6d0') +
          rect(-160, -70, 320, 5, '#e8fbff', 0, soft(0.8)) +
          path('M-126 -96H-60L-72 -62H-114Z', '#d8433f', lined(deep, 3)) +
          box(-112, -122, 20, 26, '#ffd24a', deep, 2) +
          box(-90, -116, 20, 20, '#3fae7a', deep, 2) +
          faced('#ffffff', 'right', (fill) => path('M88 -60L94 -166H122L128 -60Z', fill, lined(deep, 3.5))) +
          path('M90 -88L92 -112H124L126 -88ZM94 -136L95 -158H121L122 -136Z', '#f0405a') +
          box(93, -188, 30, 22, '#ffe27a', deep, 3) +
          path('M88 -188L108 -208L128 -188Z', '#f0405a', lined(deep, 3.5)) +
          path('M60 -40Q108 -84 156 -40V20H60Z', '#4fae62', lined(deep, 3.5)),
      ) +
      sides(196, (x) => crate(x, 6, 96)) +
      sides(286, (x) => crate(x, 6, 96)) +
      sides(238, (x) => crate(x, -66, 96)),
  },
  /** The door stands open to whoever wants to come in. */
  Door: {
    deep: '#1c1c4c',
    light: '#ffd98a',
    wood: '#8a74c8',
    // Only bricks whose remainder is 0 are drawn, one in four along a row: 0, 4, 8 and 12 in the
    // first, 1, 5 and 9 in the second. Odd rows shift by 38, half a step, as in a real bond.
    draw: (deep) =>
      wall('#4a58b0', '#6f7fd0') +
      times(8, (row) =>
        times(13, (n) =>
          (n * 7 + row * 5) % 4
            ? ''
            : rect(n * 76 - 470 - (row % 2) * 38, row * 38 - 296, 70, 32, '#3a4698', 7, soft(0.6)),
        ),
      ) +
      opening(
        arch(216, -240),
        '#e0985a',
        deep,
        sky('#ff9a4a', '#ffc85a', '#fff0b0') + sunburst(0, -110, 240, '#fffbe0', 0.8, 16) + hill('#7fc850'),
      ) +
      sides(166, (x) => halo(x, -170, 70, '#ffdf8a', 0.9) + icon('red-paper-lantern', x - 36, -214, 72)) +
      sides(190, (x) => icon('potted-plant', x - 56, -104, 112)) +
      sides(280, (x) => flag(x, -216, 62, 112, '#e8405c', deep)),
  },
  /** A pigeonhole for everybody. */
  Post: {
    deep: '#0f3a2c',
    light: '#fff3c0',
    wood: '#46a884',
    draw: (deep) => {
      const mail = [
        'envelope',
        '',
        'love-letter',
        'package',
        'envelope',
        '',
        'rolled-up-newspaper',
        'envelope',
        'package',
      ];
      return (
        wall('#1f8a62', '#3fb584') +
        box(-344, -262, 688, 268, '#e0a05a', deep, 10) +
        times(4, (row) =>
          times(9, (n) => {
            // As 4 and 9 have no common divisor, the nine holes of a row go through the whole of
            // `mail` once, and each further row starts 7 later. With another length of list, the 9
            // has to follow.
            const [x, y, thing] = [n * 74 - 332, row * 64 - 250, mail[(n * 4 + row * 7) % 9]];
            return (
              rect(x, y, 66, 56, '#7a4420', 5, lined(deep, 3)) +
              rect(x, y, 66, 14, '#2c1408', 5, soft(0.4)) +
              (thing && icon(thing, x + 7, y + 6, 52))
            );
          }),
        )
      );
    },
  },
} as const satisfies Record<string, Place>;

export type PlaceName = keyof typeof PLACES;

/** A beam through the air, that runs out to both sides and down. */
const shaft = (from: number, wide: number, light: string): Svg => {
  const across = gradient(
    [
      [0, light, 0],
      [0.45, light, 0.22],
      [1, light, 0],
    ],
    'right',
  );
  // The shift up and back makes the slant turn about the upper edge instead of y = 0. The top
  // stays where it is and the foot moves about 194 to the right: a beam from -290 to -194 lands
  // between -96 and 0.
  return (
    across.define +
    group(rect(from, -TALL, wide, TALL + 10, across.fill), `translate(0 ${-TALL}) skewX(32) translate(0 ${TALL})`)
  );
};

/** A place by the middle of its counter's upper edge, with the light on all that stands there. */
export function settingOf(name: PlaceName): Svg {
  // The cast to `Place` is needed because most entries have no `lit`, and the literal type would
  // not let it be read from all of them.
  const { deep, light, wood, draw, lit } = PLACES[name] as Place;
  // Clear up to about a third of the way out, then ever denser towards the rim, so the middle with
  // whoever stands there stays bright.
  const dusk = gradient(
    [
      [0.34, deep, 0],
      [0.66, deep, 0.42],
      [1, deep, 0.8],
    ],
    'radial',
  );
  // The order is the lighting: the place and its end posts go under the shade, `lit` goes above
  // it, and the glow and the beams fall on everything. The shade reaches down to 30, further than
  // the walls at 20, so no unshaded strip is left at the foot.
  return (
    draw(deep) +
    // Where the next one begins.
    sides(SIDE, (x) => post(x, -TALL, 34, TALL + 10, shade(wood, 0.8), deep)) +
    dusk.define +
    rect(-SIDE, -TALL, 2 * SIDE, TALL + 30, dusk.fill) +
    (lit?.(deep) ?? '') +
    halo(0, -120, 170, light, 0.34) +
    // What falls in from the upper left.
    shaft(-290, 96, light) +
    shaft(-170, 30, light)
  );
}
