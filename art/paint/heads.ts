/*
 * Draws the wide scenes for the heads of windows, on a sheet of 600 by 150 whose middle strips can
 * be stretched. headScene turns a Scene, which is plain data and one drawing function, into a
 * Recipe: sky, things, a light at the left, then a veil of deep colour under the words. Since the
 * strip from x 236 to 248 and the one from y 24 to 40 are stretched, what crosses them has to be
 * level or upright there, and scenery is split or skipped around them. Rolled scenes fix their
 * seed and depend on the order of their rolls. officeRoom and shine are plain drawings at a size
 * the caller gives.
 */
import { mix, shade } from './colour.ts';
import { haze } from './form.ts';
import { dice } from './iso.ts';
import { cloud } from './scenes.ts';
import { at, circle, clipped, gradient, group, path, polygon, rect, type Svg, times } from './svg.ts';
import { picture, type Recipe } from '../recipe.ts';

// The scenes behind the heads of windows. At the left, where a person or a picture stands, it is day; at the right the
// same scene lies in one deep colour, quiet enough for light letters.

const [WIDTH, HEIGHT] = [600, 150];
/** Above all that stands in a scene, its sky or wall stretches with what the head holds. */
const SKY = [24, 16] as const;
/** Nothing stands here: it stretches with the window. */
const GAP = [236, 12] as const;

/**
 * Extra attributes for a shape, to be handed over as its last argument.
 */
const soft = (opacity: number) => ({ 'fill-opacity': opacity });

/**
 * Only the colours of the back, the deep colour and the things are required; headScene fills in
 * the rest, with veil 0.76, dusk 0.2 and white light.
 */
interface Scene {
  /** From top to bottom. */
  back: readonly [top: string, bottom: string];
  /** What all takes on under the words. */
  deep: string;
  /** How much of it. */
  veil?: number;
  /** Where the day ends and the quiet begins, as a part of the width. Below 0 it is quiet all over. */
  dusk?: number;
  /** The light behind whoever stands at the left. */
  light?: string;
  /**
   * A function rather than a finished drawing, so that building the table of scenes draws nothing.
   * headScene calls it from within the drawing callback.
   */
  things: () => Svg;
}

/** Light along the upper edge, and a thick dark one below: the scene is a plate like those under it. */
const rim = (width: number, height: number, dark: string): Svg =>
  path(`M0 ${height - 22}a18 18 0 0 0 18 18H${width - 18}a18 18 0 0 0 18 -18V${height}H0Z`, dark, soft(0.6)) +
  rect(1, 1, width - 2, height - 2, 'none', 17, { stroke: '#ffffff', 'stroke-width': 2, 'stroke-opacity': 0.35 });

/**
 * The grid handed over at the end is made of GAP and SKY: start 236 and 24, extent 12 and 16.
 * Changing either constant moves the strip that stretches, and the fixed coordinates of the scenes
 * have to move with it.
 */
export const headScene = ({
  back: [top, bottom],
  deep,
  veil = 0.76,
  dusk = 0.2,
  light = '#ffffff',
  things,
}: Scene): Recipe =>
  picture(
    WIDTH,
    HEIGHT,
    () => {
      // The first colour is at the top and the second at the bottom, the order in which Scene
      // names them.
      const back = gradient([
        [0, top],
        [1, bottom],
      ]);
      // With dusk 0.2 the veil is clear up to x 120, full from 222 to 480, and eases to 0.7 of its
      // strength at the right edge. With dusk -1 the first two stops both land on 0 and both carry
      // the full veil, so the scene is quiet from its left edge on.
      const words = gradient(
        [
          [Math.max(0, dusk), deep, dusk < 0 ? veil : 0],
          [Math.max(0, dusk + 0.17), deep, veil],
          [0.8, deep, veil],
          [1, deep, veil * 0.7],
        ],
        'right',
      );
      // The order matters here. The veil lies over things and haze, since it is what quiets them,
      // and the rim comes last so that the edges look alike on both sides. The haze is left out
      // when there is no day side for it to light. The clip and the rim share a corner of 18.
      return clipped(
        rect(0, 0, WIDTH, HEIGHT, '#ffffff', 18),
        back.define +
          words.define +
          rect(0, 0, WIDTH, HEIGHT, back.fill) +
          things() +
          (dusk < 0 ? '' : haze(96, 92, 128, 104, light, 0.6)) +
          rect(0, 0, WIDTH, HEIGHT, words.fill) +
          rim(WIDTH, HEIGHT, shade(deep, 0.5)),
      );
    },
    { grid: [GAP[0], SKY[0], GAP[1], SKY[1]], alone: true },
  );

/** Hills that run under everything: where the gap is, they are level. */
const hills = (colour: string, heights: readonly [left: number, top: number, level: number, right: number]): Svg => {
  // Heights are counted up from the foot and turned into y, which grows downwards: 52, 74, 44 and
  // 62 become 98, 76, 106 and 88.
  const [left, top, level, right] = heights.map((high) => HEIGHT - high);
  const [from, to] = [GAP[0], GAP[0] + GAP[1]];
  // The control points next to the gap lie at the level height, so both slopes arrive flat and
  // meet the straight piece without a kink. The value top is itself a control point: it pulls the
  // left hill upwards, but the curve stays below it.
  return path(
    `M0 ${left}C60 ${top} 150 ${level} ${from} ${level}H${to}C380 ${level} 460 ${right} ${WIDTH} ${right}V${HEIGHT}H0z`,
    colour,
  );
};

/**
 * Position and size of four clouds that are the same wherever they appear; the scenes differ in
 * colour alone.
 */
const clouds = (colour: string): Svg =>
  [
    [190, 62, 0.34],
    [34, 54, 0.3],
    [352, 60, 0.36],
    [540, 66, 0.42],
  ]
    .map(([x, y, size]) => at(x, y, cloud(colour), size))
    .join('');

/** Houses in the sun, with roofs of their own; lower under the words. */
function town(fronts: readonly string[], roof: string, pane: string, seed = 5): Svg {
  // Width, height and the space after a house are rolled on each pass, even for a house that is
  // then skipped. Adding or moving a roll would change the houses that follow.
  const roll = dice(seed);
  let houses = '';
  // Starts left of the edge, so the first house is cut off by it. The step is at least 32, which
  // brings the loop to its end.
  for (let x = -14, n = 0; x < WIDTH; n++) {
    // Houses are 30 to 50 wide. Those that begin left of the gap are 58 to 92 high and the others
    // 44 to 78, which keeps them lower beneath the words.
    const [wide, high] = [30 + roll() * 20, (x < GAP[0] ? 58 : 44) + roll() * 34];
    const [top, end, front] = [HEIGHT - high, x + wide, fronts[n % fronts.length]];
    // Skips a house whose wall would touch the stretched strip, since it would be pulled out of
    // shape. The counter and x still move on, so colours and roofs keep their turn.
    if (end < GAP[0] - 2 || x > GAP[0] + GAP[1]) {
      // Wall first, then a shaded strip over its right 30 percent, then the roof. The second house
      // and every third after it get a gable, the rest a flat edge.
      houses +=
        rect(x, top, wide, high, front, 3) +
        rect(x + wide * 0.7, top, wide * 0.3, high, '#1c2b5a', 2, soft(0.16)) +
        (n % 3 === 1
          ? path(`M${x - 3} ${top + 2}L${x + wide / 2} ${top - 15}L${end + 3} ${top + 2}z`, roof)
          : rect(x - 2, top - 4, wide + 4, 7, mix(front, roof, 0.5), 3));
      // Windows are 7 wide and keep a little over 2 from the right wall. A house from x 100 to 140
      // gets them at 106, 118 and 130, as the next one would begin past the limit of 131.
      for (let y = top + 11; y < HEIGHT - 14; y += 15)
        for (let left = x + 6; left < end - 9; left += 12) houses += rect(left, y, 7, 9, pane, 1.5, soft(0.9));
    }
    // Leaves 2 to 10 between one house and the next.
    x = end + 2 + roll() * 8;
  }
  return houses;
}

/**
 * Drawn around its foot at 0 0 and moved there after scaling, so a tree of any size stands on the
 * given point.
 */
const tree = (x: number, foot: number, size: number, colour: string): Svg =>
  group(
    rect(-3, -22, 6, 24, '#8a5a3a', 2) +
      circle(-11, -30, 14, shade(colour, 0.86)) +
      circle(11, -30, 14, shade(colour, 0.8)) +
      circle(0, -42, 17, colour) +
      circle(-5, -47, 8, '#ffffff', soft(0.22)),
    `translate(${x} ${foot}) scale(${size})`,
  );

/** Strings from edge to edge of what keeps its size: neither the stretched gap nor the sky pulls at them. */
const STRINGS = [
  [0, 118],
  [118, GAP[0]],
  [GAP[0] + GAP[1], 424],
  [424, WIDTH],
] as const;
/**
 * Hangs count things on each of the four strings. A string sags along a curve whose control point
 * is at 16, so it is 8 deep in the middle, and that keeps both lamps and bunting above y 24, where
 * the sky starts to stretch.
 */
const hung = (count: number, draw: (x: number, y: number, n: number) => Svg): Svg =>
  STRINGS.map(
    ([from, to]) =>
      path(`M${from} 0Q${(from + to) / 2} 16 ${to} 0`, 'none', {
        stroke: '#ffffff',
        'stroke-width': 1.6,
        'stroke-opacity': 0.6,
      }) +
      times(count, (n) => {
        // Dividing by count + 1 leaves both ends of the string free. With five things they hang at
        // sixths.
        const part = (n + 1) / (count + 1);
        // The same curve as the string: with ends at 0 and control at 16, y is 2 · part · (1 -
        // part) · 16. At the middle that gives 8, so things touch the string. Change the 16 above
        // and this 32 has to follow.
        return draw(from + (to - from) * part, 32 * part * (1 - part), n);
      }),
  ).join('');

/**
 * Taken in turn with n % 5, so a sixth lamp has the colour of the first, and each string starts
 * anew.
 */
const GAY = ['#ffd95c', '#ff7f8a', '#5fd6c0', '#ffffff', '#8fb4ff'];

/**
 * A faint halo under a smaller bulb of the same colour, both 3 below the string.
 */
const lamps = (): Svg =>
  hung(6, (x, y, n) => circle(x, y + 3, 7, GAY[n % 5], soft(0.3)) + circle(x, y + 3, 3.8, GAY[n % 5]));

/**
 * The upper edge lies on the string and the point hangs 15 below, so the lowest flag ends at y 23.
 */
const bunting = (): Svg => hung(5, (x, y, n) => path(`M${x - 8} ${y}h16l-8 15z`, GAY[n % 5]));

/** Cloth in even folds. */
function curtain(from: number, to: number, colour: string): Svg {
  // Describes a single fold, dark at both sides and lightest at a third of its width; the cloth is
  // this fold repeated.
  const fold = gradient(
    [
      [0, shade(colour, 0.66)],
      [0.35, shade(colour, 1.2)],
      [0.65, colour],
      [1, shade(colour, 0.62)],
    ],
    'right',
  );
  // Folds are about 22 wide and then fitted to the cloth: 44 makes two of 22, 20 makes one of 20.
  // The cloth has to be at least 11 wide, as anything less rounds to no fold at all and a division
  // by zero.
  const count = Math.round((to - from) / 22);
  const wide = (to - from) / count;
  // The extra 0.5 laps each fold under the next, which hides hairlines between them.
  return fold.define + times(count, (n) => rect(from + n * wide, 0, wide + 0.5, HEIGHT, fold.fill));
}

/** A stage between its curtains, in the light of its lamps. */
function stage(): Svg {
  // A cone 14 wide at the top and 102 at y 140. Lean moves the foot sideways, and the four beams
  // below are placed so that none crosses the gap.
  const beam = (x: number, lean: number): Svg =>
    polygon(
      [
        [x, 0],
        [x + 14, 0],
        [x + lean + 62, 140],
        [x + lean - 40, 140],
      ],
      '#fff2c0',
      soft(0.3),
    );
  // The floor at y 124 covers the feet of the beams, the curtains stand before the floor, and the
  // valance hides the top of both. Floor and valance run the full width as level bands, so they
  // can stretch.
  return (
    beam(52, 30) +
    beam(156, -40) +
    beam(330, 30) +
    beam(500, -30) +
    rect(0, 124, WIDTH, 26, '#b5622f') +
    rect(0, 124, WIDTH, 3, '#ffd08a') +
    curtain(0, 44, '#e0344f') +
    curtain(556, WIDTH, '#e0344f') +
    rect(0, 0, WIDTH, 15, '#c42543') +
    rect(0, 15, WIDTH, 4, '#ffc94d')
  );
}

/** A pennant on its mast. */
const pennant = (x: number, foot: number, colour: string): Svg =>
  rect(x - 2, foot - 84, 4, 84, '#fff0d0', 2) +
  path(`M${x + 2} ${foot - 82}l34 11l-34 13z`, colour) +
  circle(x, foot - 86, 4, '#ffc94d');

/** A bay by day: ships, a lighthouse, and waves at its foot. */
function bay(): Svg {
  // Drawn with the top of the hull at 0, so y is the height at which the ship sits and scaling
  // leaves that line in place.
  const ship = (x: number, y: number, size: number, sail: string): Svg =>
    group(
      path('M-1 -40V-5H-24z', '#ffffff') + path('M3 -50V-5H32z', sail) + path('M-28 0H34L24 13H-18z', '#d8433f'),
      `translate(${x} ${y}) scale(${size})`,
    );
  // Runs over the full width as one shape, filled down to the bottom edge. It is level across the
  // gap, where a curve would be drawn out.
  const wave = (y: number, high: number, colour: string): Svg => {
    // Relative curves, each starting where the last one ended, so a row ends exactly at its far
    // side. Six over 236 and nine over 352 are both about 39 wide, which makes the two sides
    // match.
    const crests = (from: number, to: number, count: number): string => {
      const wide = (to - from) / count;
      return Array.from({ length: count }, () => `q${wide / 2} ${high} ${wide} 0`).join('');
    };
    return path(`M0 ${y}${crests(0, GAP[0], 6)}h${GAP[1]}${crests(GAP[0] + GAP[1], WIDTH, 9)}V${HEIGHT}H0z`, colour);
  };
  // The sea starts at 103 and covers the feet of the hills at 104. The nearer wave is painted
  // after the farther one, so it lies over it.
  return (
    clouds('#ffffff') +
    path('M0 104Q34 80 78 104z', '#4fb573') +
    path('M420 104Q490 76 540 94T600 88V104z', '#4fb573') +
    rect(0, 103, WIDTH, 47, '#1f9fd0') +
    path('M14 98L18 56H34L38 98Z', '#ffffff') +
    path('M16 84L17 70H35L36 84Z', '#f0506a') +
    rect(16, 46, 20, 11, '#ffe08a', 2) +
    path('M13 47L26 35L39 47Z', '#f0506a') +
    ship(196, 104, 0.9, '#ffd65a') +
    ship(510, 104, 0.7, '#ffd65a') +
    wave(116, 9, '#2fb4dc') +
    wave(130, 10, '#1787be')
  );
}

/** New houses in their frames under two cranes. */
function site(): Svg {
  // The arm reaches from 26 left of x to 66 right of it. That puts the first crane between 124 and
  // 216, short of the gap. The counterweight sits at the short end, the load at the long one.
  const crane = (x: number, top: number, colour: string): Svg =>
    rect(x, top, 7, 150 - top, colour) +
    times(Math.floor((140 - top) / 12), (n) =>
      path(`M${x} ${top + n * 12}l7 12`, 'none', { stroke: '#7a3a10', 'stroke-width': 1.6, 'stroke-opacity': 0.5 }),
    ) +
    rect(x - 26, top + 6, 92, 5, colour) +
    path(`M${x + 3} ${top - 8}L${x + 64} ${top + 6}H${x - 22}Z`, 'none', { stroke: colour, 'stroke-width': 2.5 }) +
    rect(x - 26, top + 6, 14, 12, '#7a4a2a', 2) +
    rect(x + 50, top + 11, 2, 26, '#7a4a2a') +
    rect(x + 42, top + 36, 18, 10, '#e8665f', 2);
  // Floors are 18 high and counted up from y 146. The four posts are spaced by (wide - 5) / 3, so
  // the last ends flush with the wall: a width of 62 puts them at 0, 19, 38 and 57.
  const frame = (x: number, wide: number, floors: number): Svg =>
    rect(x, 146 - floors * 18, wide, floors * 18, '#ffe3b0', 0, soft(0.75)) +
    times(floors, (n) => rect(x - 3, 146 - (n + 1) * 18, wide + 6, 5, '#d9703a')) +
    times(4, (n) => rect(x + (n * (wide - 5)) / 3, 146 - floors * 18, 5, floors * 18, '#d9703a'));
  // Draws whole stripes only, 20 apart. The barrier beneath crosses the gap in plain yellow, and
  // the stripes are laid separately on each side of it because slanted shapes would be distorted.
  const stripes = (from: number, to: number): Svg =>
    times(Math.floor((to - from) / 20), (n) => path(`M${from + n * 20 + 8} 137h10l-8 13h-10z`, '#3a2a2a'));
  return (
    clouds('#fff6e0') +
    frame(-8, 62, 4) +
    frame(178, 50, 3) +
    frame(300, 76, 3) +
    frame(452, 56, 4) +
    crane(150, 52, '#ffb52e') +
    crane(536, 50, '#ffb52e') +
    rect(0, 137, WIDTH, 13, '#ffc83d') +
    stripes(0, GAP[0]) +
    stripes(GAP[0] + GAP[1], WIDTH)
  );
}

/** Stalls under striped awnings. */
function stalls(): Svg {
  // One stall between two edges. The first ends at 228 and the second begins at 256, so the gap
  // stays free.
  const stall = (from: number, to: number, colour: string, goods: readonly string[]): Svg => {
    // Stripes are about 24 wide and fitted to the stall: 228 gives ten of 22.8, and 168 gives
    // seven of 24.
    const count = Math.round((to - from) / 24);
    const wide = (to - from) / count;
    return (
      rect(from + 4, 40, 5, 110, '#a8683a') +
      rect(to - 9, 40, 5, 110, '#a8683a') +
      rect(from, 112, to - from, 38, '#c98546', 3) +
      rect(from, 112, to - from, 6, '#efb069', 3) +
      times(Math.floor((to - from - 10) / 17), (n) => circle(from + 14 + n * 17, 106, 9, goods[n % goods.length])) +
      times(count, (n) => {
        // Each stripe goes straight down through the part of the sky that stretches, and its round
        // end hangs below y 48, where nothing stretches in height. The extra 0.4 closes the seam
        // to the next stripe.
        const [x, fill] = [from + n * wide, n % 2 ? '#ffffff' : colour];
        return rect(x, 0, wide + 0.4, 48, fill) + circle(x + wide / 2, 48, wide / 2, fill);
      }) +
      rect(from, 0, to - from, 8, '#3a1c30', 0, soft(0.16))
    );
  };
  return (
    stall(0, 228, '#f0506a', ['#ff8a3d', '#ffd23d', '#e0405a']) +
    stall(256, 424, '#f59a2e', ['#8fd04a', '#ffd23d']) +
    stall(436, 604, '#f0506a', ['#e0405a', '#8fd04a'])
  );
}

/** A storehouse with its goods on the shelves. */
function store(): Svg {
  // Both shelves share these dice, so the upper row has to be drawn first to keep its crates and
  // those of the row below as they are.
  const roll = dice(4);
  const row = (foot: number): Svg => {
    let crates = '';
    // A last crate may begin just before x 580 and run past the right edge, where the post drawn
    // later and the rounded clip cut it off.
    for (let x = 6; x < WIDTH - 20;) {
      const [wide, high] = [26 + roll() * 18, 20 + roll() * 12];
      const colour = ['#e2a05a', '#d9823f', '#5fb0c8', '#f2c46a', '#c8694a'][Math.floor(roll() * 5)];
      // The same test as for houses: a crate that touches the strip is left out, but its size and
      // colour have been rolled already and x moves on.
      if (x + wide < GAP[0] - 2 || x > GAP[0] + GAP[1])
        crates +=
          rect(x, foot - high, wide, high, colour, 3) +
          rect(x, foot - high, wide, 5, '#ffffff', 3, soft(0.3)) +
          rect(x + wide / 2 - 3, foot - high, 6, high, '#7a3f1c', 0, soft(0.3));
      x += wide + 4 + roll() * 8;
    }
    return crates + rect(0, foot, WIDTH, 7, '#8a4f2a') + rect(0, foot, WIDTH, 2, '#ffd9a0', 0, soft(0.7));
  };
  // The posts come last and cover crates that pass behind them. Those at 226 and 250 stand on
  // either side of the gap, so level shelves are all that crosses it.
  return row(88) + row(136) + [0, 226, 250, 420, 592].map((x) => rect(x, 0, 8, HEIGHT, '#6f3c20')).join('');
}

/** What crosses the sky is upright and even, so that it may stretch. */
const column = (x: number, wide: number, colour: string): Svg => {
  // Shading runs across the shaft and not down it, so the column can grow taller without the light
  // changing.
  const round = gradient(
    [
      [0, shade(colour, 0.86)],
      [0.35, shade(colour, 1.15)],
      [1, shade(colour, 0.7)],
    ],
    'right',
  );
  // The capital ends at y 19 and the base begins at 126, so the strip from 24 to 40 meets nothing
  // but the plain shaft. Both are painted after the shaft to cover its ends.
  return (
    round.define +
    rect(x, 10, wide, 122, round.fill) +
    rect(x - 5, 10, wide + 10, 9, shade(colour, 0.94), 2) +
    rect(x - 5, 126, wide + 10, 10, shade(colour, 0.9), 2)
  );
};

/** A hall of marble between red hangings. */
const hall = (): Svg =>
  [60, 150, 300, 400, 500]
    .map((x) => rect(x, 12, 50, 116, '#a9e0ff', 4) + rect(x + 23, 12, 4, 116, '#ffffff'))
    .join('') +
  [0, 116, 206, 262, 362, 462, 566].map((x) => column(x, 24, '#f7ead2')).join('') +
  [34, 180, 336, 436, 536].map((x) => curtain(x, x + 20, '#e0405a')).join('') +
  rect(0, 0, WIDTH, 11, '#e8c98a') +
  rect(0, 11, WIDTH, 3, '#b98a3e') +
  rect(0, 134, WIDTH, 16, '#c8435a') +
  rect(0, 134, WIDTH, 3, '#ffd98a');

/** A bank's strong room: its round door at the left, gold at its foot. */
function strongRoom(): Svg {
  // An ingot 34 wide at its foot and 24 at its top, with a pale edge along the upper side.
  const bar = (x: number, y: number): Svg =>
    path(`M${x} ${y}l5 -11h24l5 11z`, '#ffcb3d') + path(`M${x + 5} ${y - 11}h24l1.5 3.5h-27z`, '#fff0a8');
  // Three bars, then two, then one. Each row is shifted by 18, half the spacing of 36, and raised
  // by 12, so a bar 11 high leaves a thin line below the next.
  const pile = (x: number): Svg =>
    bar(x, 146) + bar(x + 36, 146) + bar(x + 72, 146) + bar(x + 18, 134) + bar(x + 54, 134) + bar(x + 36, 122);
  // Draws as many whole columns as fit, 34 apart: six on the left and ten on the right. The top
  // row starts at y 44, below the sky that stretches.
  const boxes = (from: number, to: number): Svg =>
    times(Math.floor((to - from) / 34), (n) =>
      [44, 70, 96]
        .map(
          (y) =>
            rect(from + n * 34 + 2, y, 30, 22, '#f4d08a', 3) +
            rect(from + n * 34 + 2, y, 30, 4, '#ffffff', 3, soft(0.5)) +
            circle(from + n * 34 + 17, y + 13, 3.5, '#a8702a'),
        )
        .join(''),
    );
  // The piles come after the floor because they stand on it, and the last begins at -30 so that
  // the left edge cuts it.
  return (
    boxes(0, GAP[0]) +
    boxes(GAP[0] + GAP[1] + 2, WIDTH) +
    rect(0, 128, WIDTH, 22, '#a5642a') +
    pile(146) +
    pile(470) +
    pile(-30)
  );
}

/** The bourse's hall, its boards full of prices that end higher than they began. */
function exchange(): Svg {
  // One set of dice for the five boards, which are drawn from left to right. Another board or bar
  // in between would change the prices after it.
  const roll = dice(12);
  const board = (x: number, wide: number): Svg => {
    const count = Math.floor((wide - 12) / 12);
    return (
      rect(x, 46, wide, 78, '#0b5a52', 6) +
      rect(x, 46, wide, 3, '#a8f0d0', 2) +
      times(count, (n) => {
        // The rise outweighs the chance. On a board with 7 bars the first is 14 to 28 high and the
        // last about 43 to 57, so it ends higher whatever is rolled.
        const high = 14 + (n / count) * 34 + roll() * 14;
        // The colour is rolled after the height, so each bar uses two rolls. Bars stand on y 116
        // and grow upwards.
        return rect(x + 9 + n * 12, 116 - high, 8, high, roll() < 0.28 ? '#ff7f7a' : '#ffe06a', 2);
      })
    );
  };
  // The boards end at 228 on the left and start at 258 on the right, so the gap shows bare wall
  // between level bands.
  return (
    [8, 128].map((x) => board(x, 100)).join('') +
    [258, 372, 486].map((x) => board(x, 104)).join('') +
    rect(0, 0, WIDTH, 10, '#0f7a68') +
    rect(0, 132, WIDTH, 18, '#0b6a5e') +
    rect(0, 132, WIDTH, 3, '#8fe8c8')
  );
}

/** An office high above the city in the morning. */
const office = (): Svg =>
  clouds('#ffffff') +
  town(['#8fc4f0', '#b5d8f5', '#7fb0e6'], '#5f8fd0', '#ffffff', 9) +
  [-3, 112, 228, 360, 480, 594].map((x) => rect(x, 0, 9, 136, '#f4f7ff')).join('') +
  rect(0, 0, WIDTH, 8, '#f4f7ff') +
  rect(0, 128, WIDTH, 22, '#d98a4f') +
  rect(0, 128, WIDTH, 4, '#ffc488') +
  path('M204 128l3 -16h16l3 16z', '#f0647a') +
  path('M214 112C196 104 194 86 199 80C209 86 214 98 214 112C215 94 224 82 233 84C237 94 227 108 214 112z', '#3fb573');

/** A blackboard with what was last explained on it. */
function blackboard(): Svg {
  // Shared by the curves and the figures, so that they look drawn with the same chalk.
  const chalk = { stroke: '#ffffff', 'stroke-width': 3, 'stroke-linecap': 'round', 'stroke-opacity': 0.6 };
  // Two axes, a line of prices and the head of its arrow in one path, 78 wide from the given x.
  const curve = (x: number): Svg =>
    path(
      `M${x} 54V116H${x + 78}M${x + 6} 108L${x + 26} 92L${x + 42} 98L${x + 70} 62M${x + 58} 62H${x + 70}V74`,
      'none',
      chalk,
    );
  // The ring is made of two half arcs, because an SVG arc that ends where it began draws nothing.
  return (
    curve(10) +
    curve(146) +
    curve(506) +
    path('M280 100a14 14 0 1 0 28 0a14 14 0 1 0 -28 0M330 114l16 -28l16 28zM388 88h24v24h-24z', 'none', chalk) +
    rect(0, 0, WIDTH, 9, '#d9964f') +
    rect(0, 9, WIDTH, 2, '#7a4a20') +
    rect(0, 134, WIDTH, 16, '#d9964f') +
    rect(0, 134, WIDTH, 3, '#ffd09a') +
    [200, 420, 470].map((x, n) => rect(x, 129, 20, 6, ['#ffffff', '#ffd65a', '#ff9fb0'][n], 3)).join('')
  );
}

/** A studio on the air. */
const studio = (): Svg =>
  [150, 112, 76].map((r, n) => circle(96, 96, r, ['#3fc4e6', '#6ad6ee', '#a0e8f5'][n], soft(0.75))).join('') +
  [
    [300, 60, 74],
    [404, 50, 88],
    [516, 62, 66],
  ]
    .map(
      ([x, y, wide]) =>
        rect(x, y, wide, 46, '#e9fbff', 12) +
        path(`M${x + 16} ${y + 44}l2 18l18 -18z`, '#e9fbff') +
        [0, 1, 2].map((n) => circle(x + wide / 2 - 16 + n * 16, y + 23, 5, '#2f9fd0')).join(''),
    )
    .join('') +
  rect(0, 136, WIDTH, 14, '#1f78b8') +
  rect(0, 136, WIDTH, 3, '#a0ecff');

/** A garden with its fountain. */
const park = (): Svg =>
  clouds('#ffffff') +
  hills('#8fdc6a', [52, 74, 44, 62]) +
  [
    [18, 112, 1.1, '#3fae5a'],
    [176, 116, 1.05, '#ff9fbc'],
    [214, 122, 0.8, '#3fae5a'],
    [290, 116, 0.9, '#3fae5a'],
    [352, 118, 0.7, '#ff9fbc'],
    [496, 112, 0.9, '#3fae5a'],
    [560, 116, 1.1, '#ff9fbc'],
  ]
    .map(([x, y, size, colour]) => tree(Number(x), Number(y), Number(size), String(colour)))
    .join('') +
  hills('#54bf58', [26, 34, 24, 30]);

/** Striped tents on a green. */
const tents = (): Svg =>
  [
    [-10, 76, '#f0506a'],
    [160, 66, '#ffb52e'],
    [286, 72, '#f0506a'],
    [404, 60, '#7a6af0'],
    [510, 80, '#ffb52e'],
  ]
    .map(([left, breadth, tint]) => {
      // The rows mix numbers and text, so TypeScript sees each item as either. These calls change
      // no value and only settle the type.
      const [x, wide, colour] = [Number(left), Number(breadth), String(tint)];
      const part = wide / 5;
      return (
        times(5, (n) => rect(x + n * part, 96, part + 0.4, 42, n % 2 ? '#ffffff' : colour)) +
        times(5, (n) => {
          // The roof is 10 wider than the walls and is also cut in five, so its panels are 2 wider
          // than the stripes below. A tent 76 wide at -10 has its roof from -15 to 71.
          const from = x - 5 + (n * (wide + 10)) / 5;
          // All five panels meet in one point above the middle. As their number is odd, both outer
          // ones have the tent's own colour.
          return path(`M${x + wide / 2} 54L${from} 98h${(wide + 10) / 5}z`, n % 2 ? '#ffffff' : colour);
        }) +
        circle(x + wide / 2, 53, 4, '#ffc94d')
      );
    })
    .join('');

/** The office behind a picture that stands in its middle, without words. */
export function officeRoom(width: number, height: number): Svg {
  // A sky of its own, since headScene is not involved here: the room is drawn at the asked size
  // and needs no stretching.
  const sky = gradient([
    [0, '#58b4f5'],
    [1, '#d3f0ff'],
  ]);
  // The town and the clouds are made for a sheet 150 high. Moving them down by the difference
  // keeps them at the foot of a taller room. They remain 600 wide, and a wider room shows sky
  // beyond them.
  const foot = height - HEIGHT;
  // The outer bars are half outside, so 4 of each remains visible. The inner two lie evenly, 104
  // from the middle to the centre of each, and leave room for the picture.
  const mullions = [-4, width / 2 - 108, width / 2 + 100, width - 4].map((x) => rect(x, 0, 8, height, '#f4f7ff'));
  return clipped(
    rect(0, 0, width, height, '#ffffff', 16),
    sky.define +
      rect(0, 0, width, height, sky.fill) +
      at(0, foot, clouds('#ffffff') + town(['#8fc4f0', '#b5d8f5', '#7fb0e6'], '#5f8fd0', '#ffffff', 9)) +
      rect(0, 0, width, 8, '#f4f7ff') +
      mullions.join('') +
      rect(0, height - 22, width, 22, '#d98a4f') +
      rect(0, height - 22, width, 4, '#ffc488'),
  );
}

/** Light behind a picture, with broad rays that fade before they end. */
export function shine(size: number): Svg {
  // The middle of the square and the length of the rays in one.
  const r = size / 2;
  // Fades to nothing at the rim, so that neither the ends of the rays nor the edge of the glow can
  // be seen.
  const fading = (middle: number) =>
    gradient(
      [
        [0, '#ffffff', middle],
        [0.45, '#fff3d6', middle * 0.6],
        [1, '#ffe2a8', 0],
      ],
      'radial',
    );
  const [rays, glow] = [fading(0.62), fading(1)];
  const beams = Array.from({ length: 10 }, (_, n) => {
    // Ten rays stand 36 degrees apart, and a quarter step to each side makes each 18 degrees wide,
    // as wide as the space after it. The first runs from -9 to 9 degrees.
    const [from, to] = [n - 0.25, n + 0.25].map((at) => (at * Math.PI) / 5);
    // Angles are counted from straight up and clockwise, hence sine for x and minus cosine for y.
    // Each ray is a triangle with its point in the middle.
    return `M${r} ${r}L${r + r * Math.sin(from)} ${r - r * Math.cos(from)}L${r + r * Math.sin(to)} ${r - r * Math.cos(to)}Z`;
  });
  // The glow is laid over the rays and is a little smaller: for a size of 200 the rays reach 100
  // and the glow 88.
  return rays.define + glow.define + path(beams.join(''), rays.fill) + circle(r, r, r * 0.88, glow.fill);
}

/**
 * The day sky shared by several scenes, top colour first. Marked as const, it is a pair and not a
 * list of any length, which Scene asks for.
 */
const BRIGHT_SKY = ['#45aef5', '#c4ecff'] as const;

/** What a window's head may show, by name. */
export const headScenes = {
  Town: {
    back: BRIGHT_SKY,
    deep: '#0f55b4',
    // The hills come last, to hide the feet of the houses.
    things: () =>
      clouds('#ffffff') +
      town(['#ffd27a', '#ff9f8a', '#f7f0e0', '#8fdcc8'], '#e0576a', '#5f9fd8') +
      hills('#5fc45f', [12, 18, 12, 16]),
  },
  Sunset: {
    back: ['#ff8a4f', '#ffe08a'],
    deep: '#a83248',
    light: '#fff3b0',
    // The sun is painted first, so clouds and houses pass before it. It stands at x 96, where
    // headScene also centres its light.
    things: () =>
      circle(96, 84, 50, '#fff0a0') +
      clouds('#ffd9b0') +
      town(['#e8606a', '#c84a78', '#f08a5a'], '#8f3a6a', '#ffe89a', 11) +
      rect(0, 138, WIDTH, 12, '#8f2f5a'),
  },
  Park: { back: BRIGHT_SKY, deep: '#0e6b4a', things: park },
  Clan: {
    back: ['#8a6af0', '#e0b8ff'],
    deep: '#4a2aa0',
    // The pennants are planted between two rows of hills, and the nearer row covers the feet of
    // their masts. Their tops stay at y 44 or lower, below the sky that stretches.
    things: () =>
      clouds('#f7ecff') +
      hills('#9a7be8', [40, 58, 34, 50]) +
      [
        [16, 134, '#ff6f7f'],
        [196, 134, '#ffc94d'],
        [300, 134, '#ff6f7f'],
        [420, 138, '#5fd6c0'],
        [540, 134, '#ffc94d'],
      ]
        .map(([x, y, colour]) => pennant(Number(x), Number(y), String(colour)))
        .join('') +
      hills('#6a48cc', [18, 30, 16, 24]),
  },
  Harbour: { back: BRIGHT_SKY, deep: '#0a5f8c', things: bay },
  Site: { back: ['#ffb04a', '#ffe9b0'], deep: '#a04a14', light: '#fff6d0', things: site },
  Feast: {
    back: ['#f0508a', '#ffb08a'],
    deep: '#96245f',
    light: '#fff0b8',
    // The lamps hang over the finished town, and the strip of ground from y 138 covers the feet of
    // the houses.
    things: () =>
      town(['#d84a80', '#b83a78', '#f0707f'], '#8f2a68', '#ffe89a', 7) + rect(0, 138, WIDTH, 12, '#8a2560') + lamps(),
  },
  Fair: {
    back: ['#3fc8e0', '#d0f8ee'],
    deep: '#0d6678',
    // From far to near: hills, tents, the green that hides the tents' lower edge, and the bunting
    // above them.
    things: () => hills('#8fe08a', [40, 54, 36, 46]) + tents() + hills('#4fb86a', [14, 20, 12, 18]) + bunting(),
  },
  Stage: { back: ['#7a2a9a', '#e05a9a'], deep: '#6a1a5a', light: '#ffeeb0', things: stage },
  /** Behind a prize in the middle. */
  Gala: { back: ['#7a2a9a', '#e05a9a'], deep: '#8a1f6a', dusk: -1, veil: 0.4, things: stage },
  Market: { back: ['#1fa88a', '#7fe0b0'], deep: '#06544c', veil: 0.86, light: '#e0ffd8', things: exchange },
  Bank: { back: ['#e8a83f', '#ffe3a0'], deep: '#85460f', light: '#fff6cc', things: strongRoom },
  Office: { back: BRIGHT_SKY, deep: '#2a4fae', things: office },
  /** Behind a head that is smaller than who presents a window. */
  Profile: { back: BRIGHT_SKY, deep: '#2a4fae', dusk: 0.06, things: office },
  School: { back: ['#2f9a78', '#2a8a6a'], deep: '#125a48', light: '#c8ffe0', things: blackboard },
  Stalls: { back: ['#ffe2a8', '#ffc98a'], deep: '#a83a30', veil: 0.84, light: '#fff6d8', things: stalls },
  Store: { back: ['#ffcf8a', '#f0a860'], deep: '#7a3f1c', light: '#fff0c8', things: store },
  Hall: { back: ['#fff2d8', '#f5d8a8'], deep: '#8a1f3f', veil: 0.93, light: '#fffbe8', things: hall },
  Studio: { back: ['#2f9fe0', '#5fd0ee'], deep: '#0c5590', light: '#e8ffff', things: studio },
} satisfies Record<string, Scene>;
