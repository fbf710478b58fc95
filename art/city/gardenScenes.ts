/*
 * Draws the small scenes that can fill a strip of garden, such as a market, a ball game or a
 * building site. A scene takes a Strip, hands it drawings and returns nothing; callers reach the
 * scenes through the exported table at the end. Ground goes through flat, things with height go
 * through put or tree, and most places are fractions of the strip's length and width, so a scene
 * stretches with it. People and some colours come from the strip's roll, one running sequence, so
 * adding or moving a call changes whatever is rolled after it.
 */
import { shade } from '../paint/colour.ts';
import { block, lined } from './house.ts';
import { icon } from '../paint/icon.ts';
import { shadow, SLOPE } from '../paint/iso.ts';
import {
  anybody,
  ball,
  facingLeft,
  guitar,
  passerby,
  picnic,
  shoppingBag,
  type Passerby,
  type Pose,
} from './passersby.ts';
import { fountain, kiosk, parasol, slide, swing } from './parkThings.ts';
import { bush, type RoundLeaves } from './plants.ts';
import { at, circle, ellipse, group, path, polygon, rect, stroke, type Svg } from '../paint/svg.ts';

/**
 * A strip of garden to be filled: x runs along it, y across it, both towards the player. What stands is drawn as if x ran
 * down to the right.
 */
export interface Strip {
  /**
   * Scenes mix fractions of this with fixed margins, so both measures have to be well above the
   * margins subtracted from them, such as the 18 in paved.
   */
  long: number;
  wide: number;
  /**
   * Has to stay below 1 and not go under 0: cafe multiplies it by 4 and uses the floor as an
   * index, so a full 1 would give no colour.
   */
  roll: () => number;
  /** What lies `above` other flat things covers them. */
  flat(drawing: Svg, above?: number): void;
  /** Leaves out what a house behind it would cut off. */
  put(x: number, y: number, drawing: Svg, high?: number): void;
  /**
   * The size is a wish. The strip may plant something smaller, or nothing, where a house stands
   * close behind.
   */
  tree(x: number, y: number, size: number, leaves: RoundLeaves): void;
}

const white = '#ffffff';
const paving = { plain: '#fbeecb', edge: '#c9a46a' } as const;

/**
 * The border is what the smaller sheet leaves uncovered. It lies 2 further in on every side, and
 * its corner radius is 2 less, so the rim keeps its width round the corners. A strip of 160 by 80
 * gets 146 by 66 under 142 by 62.
 */
const paved = ({ long, wide }: Strip, fill: string = paving.plain, edge: string = paving.edge): Svg =>
  rect(7, 7, long - 14, wide - 14, edge, 10) + rect(9, 9, long - 18, wide - 18, fill, 8);
/**
 * Joints lie 16 apart, starting at 22. For a length of 160 there are floor(130 / 16) = 8 of them,
 * the last at 134, so at least 24 stays free before the far end. A strip too short for one gets
 * none, as a negative length gives an empty array.
 */
const slabs = ({ long, wide }: Strip, colour = '#ecd9ac'): Svg =>
  Array.from({ length: Math.floor((long - 30) / 16) }, (_, n) => rect(22 + n * 16, 10, 1.2, wide - 20, colour)).join(
    '',
  ) +
  Array.from({ length: Math.floor((wide - 30) / 16) }, (_, n) => rect(10, 22 + n * 16, long - 20, 1.2, colour)).join(
    '',
  );

/**
 * What is passed in `more` wins over what was rolled, even a key set to undefined, which is how
 * scenes take a rolled `wears` away. The roll happens in either case, so overriding a field does
 * not shift later people.
 */
const somebody = ({ roll }: Strip, pose: Pose = 'stands', isSeen = true, more: Partial<Passerby> = {}): Svg =>
  passerby({ ...anybody(roll), ...more }, pose, isSeen);

/** A counter full of goods below a striped roof. */
function stall(colour: string, goods: readonly string[]): Svg {
  // Centred on the origin, so a stall is placed by the middle of its counter.
  const counter = block({
    column: -15,
    row: -6,
    width: 30,
    depth: 12,
    base: 0,
    height: 10,
    colour: '#c98a52',
    roof: '#f0d9a8',
  });
  // The heaps follow the counter's slope: each step of x moves them down by SLOPE, and 11 lifts
  // them to about the top of a counter 10 high. Goods repeat when there are fewer than four, so
  // with three colours the last heap looks like the first.
  const piles = [-10, -3.4, 3.2, 9.8].map((x, n) =>
    at(
      x,
      x * SLOPE - 11,
      [
        [-2.4, 0],
        [2.2, 1],
        [0, -2.6],
      ]
        .map(([dx, dy]) => circle(dx, dy, 2.7, goods[n % goods.length]))
        .join(''),
    ),
  );
  // Given by its foot; the post reaches 33 upwards, since y grows downwards.
  const post = (x: number, y: number): Svg => rect(x - 1, y - 33, 2, 33, '#8a5a3a');
  // The roof falls towards the customers.
  const stripes = Array.from({ length: 6 }, (_, n) => {
    // Six stripes share the 38 from -19 to 19, so the first runs from -19 to about -12.67.
    // Neighbours share an edge and leave no gap.
    const [a, b] = [-19 + (n * 38) / 6, -19 + ((n + 1) * 38) / 6];
    const fill = n % 2 ? white : colour;
    // The lower edge of the cloth, 18 to the left of the upper one and 18 further down. Both
    // pieces of a stripe use it, which keeps them joined.
    const edge = [
      [a - 10, a * SLOPE - 23],
      [b - 10, b * SLOPE - 23],
    ] as const;
    // First the sloping cloth, then a strip 5 high that hangs from its lower edge, darker so that
    // the fold shows.
    return (
      polygon([[a + 8, a * SLOPE - 41], [b + 8, b * SLOPE - 41], edge[1], edge[0]], fill) +
      polygon([edge[0], edge[1], [b - 10, b * SLOPE - 18], [a - 10, a * SLOPE - 18]], shade(fill, 0.84))
    );
  });
  // Later parts cover earlier ones, so the order goes from back to front: rear posts, counter,
  // goods, front posts, roof. Moving the front posts before the counter would put them behind it.
  return (
    shadow(5, 3, 30, 13, 0.24) +
    lined(post(-9, -13) + post(21, 5), 2) +
    counter.draw +
    piles.join('') +
    lined(post(-20, -5) + post(10, 12), 2) +
    lined(stripes.join(''), 2.4)
  );
}

function market(strip: Strip): void {
  const { long, wide } = strip;
  strip.flat(paved(strip) + slabs(strip));
  // Matched by index to the roof colours below; another stall needs a row here too.
  const wares = [
    ['#f0425c', '#ffb52e', '#7cc83c'],
    ['#ff8a2e', '#ffe06a', '#f0425c'],
    ['#9a5fd0', '#7cc83c', '#ff9fb8'],
  ];
  ['#f0526c', '#2f9fe8', '#3fb878'].forEach((colour, n) => {
    const x = long * (0.2 + n * 0.29);
    strip.put(x, wide * 0.52, stall(colour, wares[n]), 38);
    // The outer stalls get a customer, and the middle is left free for the person placed after the
    // loop. The bag is part of the same drawing, so both are kept or left out together.
    if (n !== 1) strip.put(x + 10, wide * 0.82, somebody(strip, 'holds', false) + at(-8, -1, shoppingBag('#ffc02e')));
  });
  strip.put(long * 0.5, wide * 0.84, facingLeft(somebody(strip)));
}

/** Ice cream from a cart, and whoever waits for it. */
function iceCream(strip: Strip): void {
  const { long, wide } = strip;
  strip.flat(paved(strip, '#fdf0d4') + slabs(strip, '#f0dcb4'));
  // The sunshade is four triangles from one tip, each 9 wide. The rim term lifts the outer ones:
  // at x = -18 the edge lies at -39 - 13.5 * 0.12 = -40.62, at x = -9 it lies at -39.54, which
  // makes the rim look curved.
  const cart =
    shadow(4, 2, 20, 8, 0.24) +
    block({ column: -11, row: -6, width: 22, depth: 12, base: 4, height: 11, colour: '#ff9fc0', roof: white }).draw +
    lined(circle(-7, 0, 4, white) + circle(7, 6, 4, white), 2) +
    at(0, -13, lined(rect(-1, -30, 2, 30, '#8fa3b0'), 2)) +
    at(0, -16, icon('soft-ice-cream', -9, -17, 18)) +
    lined(
      [-18, -9, 0, 9]
        .map((x, n) =>
          polygon(
            [
              [0, -52],
              [x, -39 + Math.abs(x + 4.5) * -0.12],
              [x + 9, -39 + Math.abs(x + 4.5) * -0.12],
            ],
            n % 2 ? '#ff6f9a' : white,
          ),
        )
        .join(''),
      2.4,
    );
  // Asks for more room than a person does, because the sunshade reaches far above the cart.
  strip.put(long * 0.78, wide * 0.56, cart, 42);
  // The queue runs back from the cart in steps of 16, whatever the length of the strip. At a
  // length of 150 the first stands at 93 and the fifth at 29. The second and the fifth hold
  // something.
  for (let n = 0; n < 5; n++)
    strip.put(long * 0.62 - n * 16, wide * 0.6, somebody(strip, n % 3 === 1 ? 'holds' : 'stands'));
  strip.put(long * 0.9, wide * 0.74, facingLeft(somebody(strip, 'stands', true, { wears: 'apron', top: '#ff9fc0' })));
  strip.tree(10, wide - 12, 40, 'linden');
}

/** A song, and a half circle of listeners. */
function music(strip: Strip): void {
  const { long, wide } = strip;
  const [x, y] = [long / 2, wide * 0.54];
  // Bound by the width on narrow strips: the centre lies at 0.54 of it, and 0.46 more just reaches
  // the near edge. From a width of about 96 the cap of 44 holds, as the listeners stand at fixed
  // distances.
  const ring = Math.min(wide * 0.46, 44);
  // Circles painted over one another become rings: at a radius of 44 the orange one shows between
  // 22 and about 27.
  strip.flat(
    rect(10, wide / 2 - 9, long - 20, 18, '#f3dfae', 9) +
      circle(x, y, ring + 2, paving.edge) +
      circle(x, y, ring, '#fbeecb') +
      circle(x, y, ring * 0.62, '#ffd9a0') +
      circle(x, y, ring * 0.5, '#fbeecb'),
  );
  strip.put(x - 4, y - 4, somebody(strip, 'holds', true, { wears: 'straw', top: '#e5484f' }) + at(6, -16, guitar()));
  // Placed by itself with a height of 20, so the notes have their own test for room, apart from
  // the singer's.
  strip.put(x + 7, y - 20, icon('musical-notes', -2, -44, 16), 20);
  // Offsets from the centre of the circle. The two with dx above 20 stand to the right and are
  // turned towards the singer; the two nearest the player are drawn with isSeen off.
  for (const [dx, dy, pose] of [
    [30, -8, 'cheers'],
    [30, 12, 'stands'],
    [12, 26, 'stands'],
    [-10, 30, 'waves'],
  ] as const)
    strip.put(x + dx, y + dy, dx > 20 ? facingLeft(somebody(strip, pose)) : somebody(strip, pose, false));
  strip.tree(14, wide * 0.6, 42, 'cherry');
  strip.tree(long - 12, wide - 12, 40, 'plane');
}

/** Vegetables in rows, and who looks after them. */
function allotment(strip: Strip): void {
  const { long, wide } = strip;
  // One colour for each bed, picked by index, so this list has to be as long as `count`.
  const crops = ['#ff8a2e', '#7cc83c', '#f0425c', '#b9e06a'];
  const [count, gap] = [4, 8];
  // What remains after 12 at either end and the gaps. At a length of 160 that is (160 - 24 - 24) /
  // 4 = 28, with beds starting at 12, 48, 84 and 120 and the last ending at 148.
  const across = (long - 24 - gap * (count - 1)) / count;
  const beds = Array.from({ length: count }, (_, n) => {
    const x = 12 + n * (across + gap);
    // Two plants to a row, rows 9 apart. A width of 80 gives 5 rows from 22 to 58, within a bed
    // that ends at 66.
    const rows = Array.from({ length: Math.floor((wide - 34) / 9) }, (_, k) =>
      [0.26, 0.74]
        .map(
          (side) =>
            circle(x + across * side, 22 + k * 9, 4.4, '#4f9e3c') +
            circle(x + across * side, 21 + k * 9, 2.6, crops[n]),
        )
        .join(''),
    );
    return (
      rect(x - 1.5, 12.5, across + 3, wide - 25, '#7a4a32', 4) +
      rect(x, 14, across, wide - 28, '#a86f48', 3) +
      rows.join('')
    );
  });
  strip.flat(rect(5, 6, long - 10, wide - 12, '#f3dfae', 6) + beds.join(''));
  const can = lined(rect(-4, -8, 8, 8, '#2f9fe8', 1.5) + stroke([[4, -4] as const, [9, -9]], '#2f9fe8', 2), 1.8);
  // Just under the middle, which falls in the gap between the second and third bed: 78 on a strip
  // of 160, where the gap runs from 76 to 84.
  strip.put(
    long * 0.49,
    wide * 0.62,
    somebody(strip, 'holds', true, { wears: 'straw', top: '#3fb878' }) + at(13, -8, can),
  );
  const basket = lined(
    rect(-6, -6, 12, 6, '#c98a4c', 2) + [-3, 0, 3].map((x) => circle(x, -7, 2.4, '#ff8a2e')).join(''),
    1.8,
  );
  // In the next gap. The basket is added after the figure has been turned, so it stays on the
  // right instead of being mirrored along.
  strip.put(
    long * 0.74,
    wide * 0.8,
    facingLeft(somebody(strip, 'stands', true, { wears: 'straw' })) + at(13, 1, basket),
  );
}

/** A digger, a heap of sand, and men in helmets. */
function works(strip: Strip): void {
  const { long, wide } = strip;
  // The pit is two sheets with the same right and near edges. The inner one starts 4 later in both
  // directions, so a lighter wall shows on the left and far sides alone and the hole looks deep.
  strip.flat(
    rect(6, 6, long - 12, wide - 12, '#c79a62', 7) +
      rect(9, 9, long - 18, wide - 18, '#e6c288', 6) +
      rect(long * 0.5, wide * 0.3, long * 0.38, wide * 0.44, '#a8754a', 8) +
      rect(long * 0.5 + 4, wide * 0.3 + 4, long * 0.38 - 4, wide * 0.44 - 4, '#8a5c3c', 6),
  );
  // Stacked from the bottom up. The body starts at 5 although the part below it is 6 high, so no
  // slit opens between them, and the cab sits exactly on top at 5 + 9 = 14. The arm comes last and
  // lies over all of it.
  const digger =
    shadow(4, 3, 26, 11, 0.26) +
    block({ column: -12, row: -9, width: 26, depth: 5, base: 0, height: 6, colour: '#4a4458' }).draw +
    block({ column: -12, row: -9, width: 26, depth: 18, base: 5, height: 9, colour: '#ffb81e' }).draw +
    block({ column: -1, row: -6, width: 11, depth: 12, base: 14, height: 12, colour: '#9fd6f0', roof: '#ffd04a' })
      .draw +
    lined(
      stroke(
        [
          [14, -8],
          [27, -27],
          [40, -8],
        ],
        '#ffb81e',
        4.4,
      ) + path('M34 -9h11l-1 9q-8 2 -10 -4z', '#5a5468'),
      2.4,
    );
  strip.put(long * 0.3, wide * 0.56, digger, 34);
  // The darker piece on the right repeats the heap's flank, so the light seems to come from the
  // left.
  const heap =
    shadow(4, 2, 18, 7, 0.2) +
    lined(path('M-17 2Q-9 -18 0 -18T17 2Q0 8 -17 2z', '#f0cf8a'), 2.2) +
    path('M1 -17Q10 -14 16 2Q8 5 3 5Q6 -8 1 -17z', '#d8ae66');
  strip.put(long * 0.62, wide * 0.28, heap, 18);
  const vest = { wears: 'helmet', top: '#ff7a2e', isLong: false } as const;
  strip.put(long * 0.62, wide * 0.84, somebody(strip, 'waves', true, vest));
  strip.put(long * 0.86, wide * 0.6, facingLeft(somebody(strip, 'holds', true, vest)));
  // With a height of 10 the cones need little room and can stay where a person would be left out.
  for (const x of [0.1, 0.3, 0.46, 0.78, 0.92]) strip.put(long * x, wide - 9, cone(), 10);
}

/**
 * Stands below a function that calls it. That works because scenes run after the whole module has
 * been loaded; calling one while it loads would fail.
 */
const cone = (): Svg =>
  lined(
    polygon(
      [
        [-3.6, 0],
        [-1, -10],
        [1, -10],
        [3.6, 0],
      ],
      '#ff6a2e',
    ) + rect(-2.4, -6, 4.8, 2.2, white),
    1.8,
  );

/** Blankets on the lawn. */
function lawnParty(strip: Strip): void {
  const { long, wide } = strip;
  // No ground is laid here, so whatever lies below the strip shows through as the lawn.
  strip.put(long * 0.27, wide * 0.6, picnic(strip.roll));
  strip.put(long * 0.8, wide * 0.62, picnic(strip.roll));
  strip.put(long * 0.52, wide * 0.76, somebody(strip, 'cheers', true, { isChild: true }) + at(16, 4, ball('#ffdf4a')));
  strip.tree(long * 0.52, wide * 0.3, 46, 'plane');
  strip.tree(long - 10, wide - 10, 38, 'linden');
}

/** Everybody on a mat, and one who shows how. */
function exercise(strip: Strip): void {
  const { long, wide } = strip;
  // Every second place is nearer the player, at 0.78 of the width instead of 0.58, so that those
  // in front do not hide their neighbours.
  const places = [0.16, 0.34, 0.52, 0.7].map((x, n) => [long * x, wide * (n % 2 ? 0.78 : 0.58)] as const);
  // Four pupils and the teacher, who comes fifth in the list of mats; one more place needs one
  // more colour.
  const colours = ['#ff8fb4', '#6fc8f0', '#ffd35a', '#b596f0', '#7ddc9a'];
  // Centred on the place, so the feet stand in the middle of the mat.
  const mat = ([x, y]: readonly [number, number], n: number): Svg => rect(x - 8, y - 12, 16, 24, colours[n], 2);
  const teacher = [long * 0.89, wide * 0.66] as const;
  strip.flat([...places, teacher].map(mat).join(''));
  for (const place of places) strip.put(...place, somebody(strip, 'cheers', true, { wears: undefined }));
  strip.put(...teacher, facingLeft(somebody(strip, 'cheers', true, { wears: undefined, top: '#ff8a3c' })));
  strip.put(8, wide * 0.5, bush(14, '#ffb3cd'), 14);
}

// ── Games ────────────────────────────────────────────────────────────────────────────────────────────────────────────

function field({ long, wide }: Strip, colour: string, marks: Svg): Svg {
  // The white boundary lies 16 in from the edge, which is why the games begin and end their own
  // marks at 16. They are added last and so lie over the turf.
  const line = { stroke: white, 'stroke-width': 1.8 };
  return (
    rect(6, 6, long - 12, wide - 12, shade(colour, 1.2), 4) +
    rect(11, 11, long - 22, wide - 22, colour, 1) +
    rect(16, 16, long - 32, wide - 32, 'none', 0, line) +
    marks
  );
}
const chalk = (...points: readonly (readonly [number, number])[]): Svg => stroke(points, white, 1.8);
const ring = (x: number, y: number, r: number): Svg => circle(x, y, r, 'none', { stroke: white, 'stroke-width': 1.8 });

/** A frame with a net, as wide as a goal or a court: it stands across the strip. */
function net(half: number, high: number): Svg {
  // The far end is up to the right and the near end down to the left, the direction in which y
  // runs. The middle is the origin.
  const [far, near] = [
    [half, -half * SLOPE],
    [-half, half * SLOPE],
  ] as const;
  // Pairs of foot and top. The polygon below goes far foot, near foot, near top, far top; another
  // order would cross its sides.
  const posts = [[far, [far[0], far[1] - high]] as const, [near, [near[0], near[1] - high]] as const];
  return (
    polygon([far, near, posts[1][1], posts[0][1]], white, { 'fill-opacity': 0.42 }) +
    lined(posts.map((post) => stroke(post, white, 1.8)).join('') + stroke([posts[0][1], posts[1][1]], white, 2), 1.6)
  );
}

function football(strip: Strip): void {
  const { long, wide } = strip;
  const [x, y] = [long / 2, wide / 2];
  strip.flat(field(strip, '#6cbf4a', chalk([x, 16], [x, wide - 16]) + ring(x, y, 11)));
  // The goals stand 4 inside the boundary line at either end.
  strip.put(20, y, net(11, 15), 20);
  strip.put(long - 20, y, net(11, 15), 20);
  // Children need less room than the 38 assumed for a grown-up, hence the 28 given with these
  // players.
  const team = (top: string): Partial<Passerby> => ({ top, isChild: true, wears: undefined });
  strip.put(long * 0.36, wide * 0.62, somebody(strip, 'walks', true, team('#f0425c')), 28);
  strip.put(long * 0.5, wide * 0.72, ball(), 8);
  strip.put(long * 0.62, wide * 0.7, facingLeft(somebody(strip, 'walks', true, team('#2f7fe8'))), 28);
  strip.put(long * 0.76, wide * 0.48, facingLeft(somebody(strip, 'cheers', true, team('#2f7fe8'))), 28);
  strip.put(long * 0.22, wide * 0.7, somebody(strip, 'stands', true, team('#f0425c')), 28);
}

function tennis(strip: Strip): void {
  const { long, wide } = strip;
  const y = wide / 2;
  // The side lines lie 14 per cent in from the boundary: at a width of 82 that is 16 + 50 * 0.14 =
  // 23.
  const inner = 16 + (wide - 32) * 0.14;
  // Inside the first callback `at` is a number and hides the imported helper of that name.
  strip.flat(
    field(
      strip,
      '#e08a5c',
      [inner, wide - inner].map((at) => chalk([16, at], [long - 16, at])).join('') +
        chalk([long * 0.3, inner], [long * 0.3, wide - inner]) +
        chalk([long * 0.7, inner], [long * 0.7, wide - inner]) +
        chalk([long * 0.3, y], [long * 0.7, y]),
    ),
  );
  // Drawn with the grip at the origin, so that the offset given with it is the place of the hand:
  // 30 up for a raised arm, 17 up for a lowered one.
  const racket = lined(stroke([[0, 0] as const, [2, -5]], '#8a5a3a', 1.8) + ellipse(4, -10, 4, 5, '#f7f3c8'), 1.6);
  const player = { top: white, legs: white, wears: undefined } as const;
  strip.put(long / 2, y, net(wide / 2 - 12, 9), 12);
  strip.put(long * 0.2, wide * 0.62, somebody(strip, 'waves', true, player) + at(12, -30, racket));
  strip.put(long * 0.84, wide * 0.62, facingLeft(somebody(strip, 'holds', true, player) + at(10, -17, racket)));
  // The place is the spot on the ground; the ball itself is drawn 22 above it.
  strip.put(long * 0.62, wide * 0.56, circle(0, -22, 2, '#e8f04a'), 22);
}

function basketball(strip: Strip): void {
  const { long, wide } = strip;
  const [x, y] = [long / 2, wide / 2];
  // Both coloured fields are 28 long and touch the boundary: the first starts at 16, the other
  // ends at long - 44 + 28 = long - 16.
  strip.flat(
    field(
      strip,
      '#5b8fe0',
      rect(16, y - 12, 28, 24, '#ff9a4a', 0, { stroke: white, 'stroke-width': 1.8 }) +
        rect(long - 44, y - 12, 28, 24, '#ff9a4a', 0, { stroke: white, 'stroke-width': 1.8 }) +
        chalk([x, 16], [x, wide - 16]) +
        ring(x, y, 10),
    ),
  );
  // The board is drawn aslant so that it stands across the strip like a net, and the ring comes
  // last to lie over it.
  const hoop =
    shadow(2, 0, 6, 3, 0.24) +
    lined(
      rect(-1.2, -38, 2.4, 38, '#5a6478') +
        polygon(
          [
            [9, -43],
            [-5, -35],
            [-5, -25],
            [9, -33],
          ],
          white,
        ),
      2,
    ) +
    ellipse(6, -29, 5, 2.4, 'none', { stroke: '#f0425c', 'stroke-width': 2 });
  strip.put(16, y + 3, hoop, 40);
  const player = (top: string): Partial<Passerby> => ({ top, legs: top, wears: undefined, isLong: false });
  strip.put(long * 0.4, wide * 0.62, facingLeft(somebody(strip, 'cheers', true, player('#ffc02e'))));
  // A drawing of its own, 44 above the ground, beside the player with raised arms.
  strip.put(long * 0.34, wide * 0.6, circle(0, -44, 3.6, '#ff8a2e', { stroke: '#43263f', 'stroke-width': 1.2 }), 30);
  strip.put(long * 0.58, wide * 0.78, facingLeft(somebody(strip, 'waves', true, player('#f0425c'))));
  strip.put(long * 0.76, wide * 0.56, facingLeft(somebody(strip, 'walks', true, player('#ffc02e'))));
}

// ── Old favourites ───────────────────────────────────────────────────────────────────────────────────────────────────

function playground(strip: Strip): void {
  const { long, wide } = strip;
  strip.flat(
    rect(8, 8, long - 16, wide - 16, '#c9a46a', 14) +
      rect(10, 10, long - 20, wide - 20, '#fbe2a6', 13) +
      circle(long * 0.2, wide * 0.66, 12, '#f2b84b') +
      circle(long * 0.2, wide * 0.66, 9, '#fbe3a3'),
  );
  const child = { isChild: true } as const;
  strip.put(long * 0.46, wide * 0.6, slide(), 30);
  strip.put(long * 0.8, wide * 0.56, swing(), 34);
  // Sits in the round pit painted at the same fifth of the length.
  strip.put(long * 0.2, wide * 0.68, somebody(strip, 'sits', true, child) + at(9, 0, cone()), 28);
  strip.put(long * 0.62, wide * 0.78, facingLeft(somebody(strip, 'cheers', true, child)), 28);
  strip.put(long * 0.34, wide * 0.84, somebody(strip, 'waves'));
  strip.tree(10, wide - 10, 40, 'linden');
}

function flowers(strip: Strip): void {
  const { long, wide } = strip;
  const colours = ['#f07f9c', '#ffcb4a', '#b58cec', '#ff945a', '#f07f9c', '#ffffff'];
  // As many beds as fit at 27 each, then stretched to fill the strip. A length of 160 gives 5 beds
  // at a pitch of 28. Below 43 there are none, and the infinite pitch is not used.
  const count = Math.floor((long - 16) / 27);
  const pitch = (long - 20) / count;
  const beds = Array.from({ length: count }, (_, n) => {
    const x = 12 + n * pitch;
    const dots = Array.from({ length: Math.floor((wide - 26) / 8) }, (_, k) =>
      [0.28, 0.72]
        .map((side) => circle(x + (pitch - 6) * side, 16 + k * 8, 3, shade(colours[n % colours.length], 1.3)))
        .join(''),
    );
    // Leaves, then the coloured bed 2 further in, then the lighter dots. Any other order would
    // bury one of them.
    return (
      rect(x - 1, 9, pitch - 4, wide - 18, '#5ea23a', 6) +
      rect(x + 1, 11, pitch - 8, wide - 22, colours[n % colours.length], 5) +
      dots.join('')
    );
  });
  strip.flat(rect(4, 4, long - 8, wide - 8, '#f3dfae', 6) + beds.join(''));
  strip.put(long * 0.4, wide * 0.7, somebody(strip, 'holds', true, { wears: 'dress', isLong: true }));
  strip.put(long * 0.62, wide * 0.74, facingLeft(somebody(strip, 'waves', true, { isLong: false })));
}

/** A kiosk, tables, and a waiter between them. */
function cafe(strip: Strip): void {
  const { long, wide, roll } = strip;
  strip.flat(paved(strip) + slabs(strip));
  // One colour for the kiosk and both parasols, rolled before any guest is.
  const colour = ['#f0647a', '#3aa0e8', '#f59a45', '#4cc38a'][Math.floor(roll() * 4)];
  const table = group(parasol(0, 0, 0, colour).draw, 'scale(1.25)');
  strip.put(long * 0.5, wide * 0.5, kiosk(colour), 38);
  // The left guest is drawn before the table and the right one after it, so the first sits behind
  // it and the other in front.
  strip.put(long * 0.18, wide * 0.62, at(-13, 2, somebody(strip, 'sits')) + table, 34);
  strip.put(long * 0.84, wide * 0.66, table + at(15, 2, facingLeft(somebody(strip, 'sits'))), 34);
  strip.put(long * 0.66, wide * 0.86, somebody(strip, 'holds', true, { wears: 'apron', top: '#33508a' }));
}

/** A round basin with a jet, and somebody who has himself photographed there. */
function basin(strip: Strip): void {
  const { long, wide } = strip;
  const [x, y, size] = [long / 2, wide / 2, wide];
  // Transforms apply from right to left: a bed drawn to the right of the origin is turned first
  // and then moved to the centre. The diagonal turns keep the path along the strip free.
  const beds = [45, 135, 225, 315].map((turn) =>
    group(
      rect(size * 0.33, -9, 13, 18, '#4f9e3c', 5) +
        circle(size * 0.33 + 6, -4, 2.6, '#f0647a') +
        circle(size * 0.33 + 6, 4, 2.6, '#ffc53d'),
      `translate(${x} ${y}) rotate(${turn})`,
    ),
  );
  strip.flat(
    rect(10, y - 8, long - 20, 16, '#f3dfae', 8) +
      circle(x, y, size * 0.47, paving.edge) +
      circle(x, y, size * 0.45, paving.plain) +
      beds.join(''),
  );
  // All round parts follow the width, so they stay in proportion on a long strip: at a width of 80
  // this is 17.6.
  strip.put(x, y, fountain(size * 0.22), 36);
  strip.put(long * 0.84, wide * 0.66, somebody(strip, 'waves'));
  strip.put(long * 0.16, wide * 0.74, facingLeft(somebody(strip, 'holds')));
  strip.tree(10, wide - 12, 42, 'cherry');
}

/** What a strip of garden can be, each with people in it. */
export const gardenScenes = {
  market,
  football,
  basin,
  iceCream,
  allotment,
  playground,
  tennis,
  cafe,
  works,
  music,
  flowers,
  lawnParty,
  basketball,
  exercise,
} satisfies Record<string, (strip: Strip) => void>;
