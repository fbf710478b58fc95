// The banquet's festive rooms, and what stands in them.
import { rivals } from '../people/cast.ts';
import { palette, shade } from '../paint/colour.ts';
import { arch, chandelier, edged, faint, GOLD, light, wash } from './hotel.ts';
import { contour } from '../paint/form.ts';
import { icon } from '../paint/icon.ts';
import { moulded } from '../paint/moulded.ts';
import { person, type Person } from '../people/person.ts';
import {
  at,
  circle,
  clipped,
  ellipse,
  gradient,
  group,
  path,
  type Point,
  polygon,
  rect,
  stroke,
  type Svg,
  times,
} from '../paint/svg.ts';
import { coinFace } from '../paint/widgets.ts';

export const [ROSE, CREAM] = ['#c23f57', '#fff4df'];

/** A window on the town at night, between drawn curtains. */
const nightWindow = (x: number, y: number, width: number, height: number): Svg =>
  arch(x - 8, y - 8, width + 16, height + 8, GOLD) +
  clipped(
    arch(x, y, width, height, '#000000'),
    wash(x, y, width, height, '#141b45', '#5b3f86') +
      times(9, (n) => circle(x + ((n * 37) % width), y + 14 + ((n * 29) % (height / 2)), 1.8, '#fff6cf')) +
      times(5, (n) => {
        // The multiply and remainder give 30, 33, 36, 39 and 42 for the five houses, the same in
        // every drawing. The lower row of lit panes ends 28 below the roof (8 + 13 + 7), so even
        // the lowest house has room for both rows.
        const high = 30 + ((n * 47) % 44);
        const [left, wide] = [x + (n * width) / 5, width / 5 - 2];
        return (
          rect(left, y + height - high, wide, high, '#262257') +
          times(4, (k) => rect(left + 4 + (k % 2) * 9, y + height - high + 8 + Math.floor(k / 2) * 13, 5, 7, '#ffd867'))
        );
      }),
  ) +
  rect(x + width / 2 - 2, y, 4, height, GOLD) +
  [-1, 1]
    .map((side) => {
      // The side is -1 for the left curtain and 1 for the right, and its sign mirrors one path for
      // both. At x 0 and width 74 the left cloth hangs from -14 to about 17 and the right one from
      // 88 back to about 57, which leaves the middle of the pane open.
      const edge = side < 0 ? x - 14 : x + width + 14;
      const inner = edge - side * width * 0.42;
      return path(
        `M${edge} ${y - 12}H${inner}Q${inner + side * 4} ${y + height * 0.5} ${edge - side * 12} ${y + height * 0.66}L${edge - side * 18} ${y + height}H${edge}Z`,
        shade(ROSE, 0.86),
      );
    })
    .join('');

/** A swag of cloth from wall to wall. */
const garland = (width: number, y: number, swags: number): Svg =>
  times(swags, (n) => {
    // The pull point of each curve lies 58 below the line, and a quadratic curve reaches half of
    // that, so the cloth hangs 29 deep at its middle. Each swag draws the gold knob at its left
    // end only; its right end gets the knob of the next one.
    const [left, step] = [(n * width) / swags, width / swags];
    return (
      path(`M${left} ${y}Q${left + step / 2} ${y + 58} ${left + step} ${y}V${y - 10}H${left}Z`, ROSE) +
      path(`M${left} ${y}Q${left + step / 2} ${y + 58} ${left + step} ${y}`, 'none', edged(GOLD, 4)) +
      circle(left, y, 9, GOLD)
    );
  });

/** Boards that run away from the eye. */
function floor(width: number, top: number, height: number, colour: string): Svg {
  // Seventeen seams fan out around the middle, where n = 8 gives an upright one. At width 720 the
  // last starts at x 600 and ends at 984, far outside the room, so the clip below is needed to cut
  // it off.
  const boards = times(17, (n) => {
    const far = ((n - 8) * width) / 24;
    return stroke(
      [
        [width / 2 + far, top],
        [width / 2 + far * 2.6, top + height],
      ],
      shade(colour, 0.84),
      3,
    );
  });
  return clipped(
    rect(0, top, width, height, '#000000'),
    wash(0, top, width, height, shade(colour, 0.82), shade(colour, 1.12)) + boards,
  );
}

/** The ballroom: windows on the night, chandeliers, and a red carpet to the host. */
export function ballroom(width: number, height: number, ground: number): Svg {
  // Most of what hangs here is measured from this middle in fixed steps, but the windows start at
  // shares of the width. As each is 74 wide, their row is a true mirror only near width 779 (74 /
  // 0.095). The order of the sum is the order of depth: the floor goes over the foot of the wall,
  // the carpet over the floor, and the chandeliers over everything.
  const middle = width / 2;
  return (
    wash(0, 0, width, ground, '#5a1636', '#b24a5f') +
    times(12, (n) => rect((n * width) / 12 + 4, ground - 46, width / 12 - 8, 40, '#8d2f49', 5)) +
    rect(0, ground - 56, width, 7, GOLD) +
    [0.075, 0.25, 0.655, 0.83].map((share) => nightWindow(width * share, 104, 74, 130)).join('') +
    // The wall behind the host.
    arch(middle - 84, 60, 168, ground - 60, GOLD) +
    arch(middle - 75, 69, 150, ground - 69, '#8e1f3b') +
    light(middle, 170, 130, '#ffdf9a') +
    [-1, 1].map((side) => icon('red-paper-lantern', middle + side * 62 - 22, 118, 44)).join('') +
    garland(width, 52, 6) +
    floor(width, ground, height - ground, '#d99a63') +
    polygon(
      [
        [middle - 62, ground],
        [middle + 62, ground],
        [middle + 170, height],
        [middle - 170, height],
      ],
      '#b32b45',
    ) +
    [-1, 1]
      .map((side) =>
        stroke(
          [
            [middle + side * 58, ground],
            [middle + side * 160, height],
          ],
          GOLD,
          5,
        ),
      )
      .join('') +
    chandelier(middle - 205, 74, 0.42) +
    chandelier(middle, 58, 0.46) +
    chandelier(middle + 205, 74, 0.42)
  );
}

/** A laid table, seen from where its guests face. */
export function laidTable(width: number, height: number, dishes: readonly string[]): Svg {
  // Both sizes follow the height so that dishes fit above the cloth. At height 100 the table top
  // lies at 46 and a dish is 48 high, from about 4.7 to 52.7: it reaches a little below the line
  // and seems to stand on the table, not behind it.
  const [top, size] = [height * 0.46, height * 0.48];
  const folds = times(Math.round(width / 26), (n) =>
    rect(n * 26 + 8, top + 12, 10, height - top - 12, '#eadfce', 5, faint(0.7)),
  );
  // The folds start 12 below the edge and are painted before the white oval, which hides their
  // upper ends where it hangs deeper than that.
  return (
    path(`M0 ${top}H${width}V${height}H0Z`, CREAM) +
    folds +
    rect(0, height - 9, width, 9, GOLD) +
    ellipse(width / 2, top, width / 2, height * 0.13, '#ffffff') +
    ellipse(width / 2, top, width / 2 - 8, height * 0.1, '#fbf1e0') +
    dishes
      .map((dish, n) => {
        // Each dish stands in the middle of an equal share: three on a width of 300 stand at 50,
        // 150 and 250. An empty list draws the bare table, since nothing then divides by its
        // length.
        const x = ((n + 0.5) * width) / dishes.length;
        return (
          ellipse(x, top + 5, size * 0.5, size * 0.12, '#e5d6bf') + icon(dish, x - size / 2, top - size * 0.86, size)
        );
      })
      .join('')
  );
}

const GOWNS = ['#1f2a4f', '#b3243f', '#22665c', '#7a2f86', '#2f6fb0', '#d0568a', '#3d3350', '#c9862b'];

/** Somebody in evening wear, with a glass in hand or a sign for a friend. */
export function guest(number: number): Svg {
  // The copy gets its own hat and list of belongings, so the shared cast stays as it is for other
  // pictures. The number wraps round the cast, so it may be as large as one likes, but it has to
  // be a whole number from 0 up: a negative one would find nobody.
  const who: Person = { ...rivals[number % rivals.length], hat: undefined, has: [] };
  // Every choice hangs on the number alone, so the same number gives the same choices. Odd guests
  // hold a glass and even ones make a gesture: 1 clinks glasses, 3 has wine and 5 a cocktail,
  // while 0 cheers, 2 agrees and 4 waves. As the lists have lengths such as 5, 3 and 8, neighbours
  // rarely match.
  const dressed = person({
    ...who,
    mood: (['laughs', 'grins', 'beams', 'smiles', 'winks'] as const)[number % 5],
    holds: number % 2 ? ['wine-glass', 'clinking-glasses', 'cocktail-glass'][number % 3] : undefined,
    gesture: number % 2 ? undefined : (['cheers', 'waves', 'agrees'] as const)[number % 3],
    tilt: 0,
    suit: GOWNS[number % GOWNS.length],
    shirt: '#ffffff',
    wear: who.woman ? 'bow' : 'tie',
    tie: number % 3 ? GOLD : '#ffffff',
  });
  // The flower is an extra layer at a fixed place, joined after the person so that it lies on top.
  // It does not follow the pose, which is one reason to keep the tilt at 0.
  const flower = who.woman ? icon(['cherry-blossom', 'rosette', 'hibiscus'][number % 3], 214, 62, 52) : '';
  return dressed + flower;
}

/** A scene with round corners, as heads of popups show it. */
export const framed = (width: number, height: number, inside: Svg): Svg =>
  clipped(rect(0, 0, width, height, '#000000', 18), inside);

/**
 * Stars are scattered by multiplying and taking remainders, so the sky is the same each time. On
 * 400 by 200 star 4 lands at 388 and 8.4 and, as every fourth, gets the larger radius. The factor
 * 0.7 keeps them all in the upper part.
 */
const nightSky = (width: number, height: number): Svg =>
  wash(0, 0, width, height, '#10163d', '#4a3a86') +
  times(30, (n) => circle((n * 97) % width, ((n * 53) % height) * 0.7, n % 4 ? 1.6 : 2.8, '#fff6cf', faint(0.85)));

/** The town below a night sky. */
export const nightTown = (width: number, height: number): Svg =>
  nightSky(width, height) +
  group(clipped(rect(0, height * 0.62, width, height * 0.38, '#000000'), skylineAtNight(width, height)), undefined, {
    opacity: 0.95,
  });

/**
 * The arrow stands below the function that uses it, which works because it is looked up only when
 * that function runs. A call while this module is still loading, above this line, would throw.
 */
const skylineAtNight = (width: number, height: number): Svg =>
  times(Math.ceil(width / 44), (n) => {
    // The remainder runs from 0 to 22, so houses take 0.14 to 0.36 of the height. That stays under
    // the 0.38 that the clip in nightTown leaves open; taller houses would lose their roofs. The
    // clip also cuts the last house at the right and the panes that run below a low house.
    const high = height * (0.14 + ((n * 37) % 23) / 100);
    return (
      rect(n * 44, height - high, 40, high, n % 2 ? '#232156' : '#2d2a6b', 3) +
      times(6, (k) =>
        (n + k) % 3
          ? rect(n * 44 + 7 + (k % 2) * 16, height - high + 9 + Math.floor(k / 2) * 15, 8, 9, '#ffd867', 2)
          : '',
      )
    );
  });

/** Glasses are clear as air: on a coin of their own they show on any plate. */
export const socialCoin = (x: number, y: number, size: number): Svg =>
  coinFace(x, y, size, '#d83f74', icon('clinking-glasses', x + size * 0.2, y + size * 0.16, size * 0.6));

/** Sparks that fly out of one point. */
export const blossom = (x: number, y: number, reach: number, colour: string, second: string, rays = 18): Svg =>
  light(x, y, reach * 1.1, colour) +
  times(rays, (n) => {
    // The half step puts the tails between the dots of the second ring: with 18 rays the tails fly
    // at 10, 30, 50 degrees and the dots sit at 0, 20, 40.
    const angle = ((n + 0.5) / rays) * 2 * Math.PI;
    // Long and short tails take turns, which comes out evenly only for an even number of rays.
    // With an odd number the first and the last are both short, side by side.
    const far = reach * (n % 2 ? 1 : 0.66);
    // These turn a place on the ray into a point: the first argument of the local helper is the
    // share of the way out, the second a distance square to the ray. The sinking grows with the
    // square of the way, so a ray of 100 drops 1.75 halfway and 7 at its tip. Inside this callback
    // the helper hides the imported function of the same name.
    const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
    const wide = Math.max(2, reach / (n % 2 ? 17 : 22));
    // They sink a little as they burn out.
    const at = (way: number, aside = 0): Point => [
      x + cos * far * way - sin * aside,
      y + sin * far * way + cos * aside + far * 0.07 * way * way,
    ];
    // The four corners run from a sharp start to the widest place at 0.84, the tip at 1, and back
    // on the other side.
    const tail = (from: number, half: number, fill: string): Svg =>
      polygon([at(from), at(0.84, half), at(1), at(0.84, -half)], fill);
    return tail(0.16, wide, n % 2 ? colour : second) + tail(0.5, wide * 0.5, '#fffbe6');
  }) +
  times(rays, (n) => {
    const angle = (n / rays) * 2 * Math.PI;
    // Every third dot flies just beyond the long tails and the others stop short of them. The glow
    // painted first reaches 1.1, so it still lies behind the farthest.
    const far = reach * (n % 3 ? 0.86 : 1.02);
    const [px, py, r] = [x + Math.cos(angle) * far, y + Math.sin(angle) * far * 0.98, Math.max(1.6, reach / 40)];
    return circle(px, py, r, n % 2 ? '#fffbe6' : colour);
  });

// ── The table of the feast ─────────────────────────────────────────────────────────────────────────────────────────

const BOTTLE = 'M17 6h14v42q0 10 8 17q7 7 7 18v56q0 9 -9 9H11q-9 0 -9 -9V83q0 -11 7 -18q8 -7 8 -17Z';

/** 48 wide and 150 high; its neck is in the middle of its upper edge. */
export const bottle = (glass: string, label: string): Svg =>
  at(
    2.4,
    5,
    contour(path(BOTTLE, glass) + rect(15, 0, 18, 20, GOLD, 4), 6, 4) +
      moulded(path(BOTTLE, glass), 6, shade(glass, 0.3)) +
      path('M9 86q0 -8 5 -14q4 -5 6 -11v32H9Z', '#ffffff', faint(0.4)) +
      moulded(rect(2, 92, 44, 34, label), 3, '#8a5a3a') +
      rect(2, 97, 44, 3, GOLD) +
      rect(2, 118, 44, 3, GOLD) +
      circle(24, 109, 7, shade(glass, 0.9)) +
      moulded(rect(15, 0, 18, 22, '#ffc53d', 4), 3, '#8a4a04'),
    0.9,
  );

/** The bowl is 100 by 80, open at the top, on a stem. */
const BOWL = 'M6 0C4 44 18 79 50 80C82 79 96 44 94 0Z';

/**
 * This shares the outline of the glass, so both fit when drawn at the same place and scale. The
 * liquid fills the whole bowl to the rim and has to go under the glass, whose bowl is only faintly
 * filled and lets it show.
 */
export const wine = (): Svg =>
  clipped(
    path(BOWL, '#000000'),
    wash(0, 0, 100, 80, '#ff6f8c', '#c4163f') + ellipse(30, 34, 9, 30, '#ffffff', faint(0.2)),
  );

/**
 * The dark shapes come first and are a little larger than the light ones over them, which leaves
 * the outline: a line of 9 under one of 4 shows 2.5 on either side, and a stem of 13 under one of
 * 6 shows 3.5.
 */
export const glass = (): Svg =>
  path(BOWL, 'none', edged('#3a2238', 9)) +
  rect(43.5, 78, 13, 40, '#3a2238', 3) +
  ellipse(50, 119, 34, 9, '#3a2238') +
  path(BOWL, '#e9f6ff', { 'fill-opacity': 0.2, ...edged('#f4fbff', 4) }) +
  path('M22 12Q22 44 36 62', 'none', { ...edged('#ffffff', 5), 'stroke-opacity': 0.6, 'stroke-linecap': 'round' }) +
  rect(47, 80, 6, 34, '#e3f2fb') +
  ellipse(50, 118, 30, 7, '#e3f2fb') +
  ellipse(50, 116, 26, 4.5, '#ffffff');

/**
 * Pairs of column and row on a grid of three by three, counted from 0 at the upper left. There are
 * entries for 1 to 6 only, and dieFace fails on any other face.
 */
const PIPS: Record<number, [number, number][]> = {
  1: [[1, 1]],
  2: [
    [0, 0],
    [2, 2],
  ],
  3: [
    [0, 0],
    [1, 1],
    [2, 2],
  ],
  4: [
    [0, 0],
    [2, 0],
    [0, 2],
    [2, 2],
  ],
  5: [
    [0, 0],
    [2, 0],
    [1, 1],
    [0, 2],
    [2, 2],
  ],
  6: [
    [0, 0],
    [2, 0],
    [0, 1],
    [2, 1],
    [0, 2],
    [2, 2],
  ],
};

/** A die that shows this face, in a square of the given size. */
export function dieFace(face: number, size: number): Svg {
  const ivory = gradient(
    [
      [0, '#ffffff'],
      [0.55, '#f6f8ff'],
      [1, '#cfdaf0'],
    ],
    'across',
  );
  // The spot looks hollow through its layers: a white rim peeps out below, a darker disc gives the
  // shadow, and a smaller disc of ink is pushed down and to the right.
  const pip = (column: number, row: number): Svg => {
    // The middle row lies at 0.45 of the size, not at half, because the ivory ends at 0.88 to
    // leave room for the side below. At size 100 the middle spot of a five sits at 50 and 45.
    const [x, y, r] = [size * (0.27 + column * 0.23), size * (0.23 + row * 0.22), size * (face === 1 ? 0.135 : 0.08)];
    const ink = face === 1 || face === 4 ? palette.dot : '#27406b';
    return (
      circle(x, y + r * 0.16, r, '#ffffff') +
      circle(x, y, r, shade(ink, 0.7)) +
      circle(x + r * 0.1, y + r * 0.16, r * 0.84, ink)
    );
  };
  return (
    ivory.define +
    // The dark line that things have, and the side that one sees below.
    rect(size * 0.02, 0, size * 0.96, size, '#3a2f52', size * 0.2) +
    rect(size * 0.05, size * 0.03, size * 0.9, size * 0.94, '#8fa3cc', size * 0.18) +
    rect(size * 0.05, size * 0.03, size * 0.9, size * 0.85, ivory.fill, size * 0.18) +
    rect(size * 0.13, size * 0.06, size * 0.74, size * 0.06, '#ffffff', size * 0.03) +
    PIPS[face].map(([column, row]) => pip(column, row)).join('')
  );
}

/** A silk bag with a golden knot. */
export function pouch(size: number): Svg {
  const bag =
    moulded(path('M32 38C4 56 0 102 30 105H80C110 102 106 56 78 38Z', '#ee2f4c'), 6, '#5a0620') +
    moulded(path('M22 13Q38 23 55 12Q72 23 88 13L77 38H33Z', '#ff5d76'), 4, '#5a0620') +
    moulded(rect(28, 33, 54, 11, '#ffc53d', 5), 3, '#8a4a04') +
    moulded(circle(55, 74, 21, '#ffc53d'), 4, '#8a4a04') +
    circle(55, 74, 15, '#fff3c4') +
    icon('four-leaf-clover', 41, 60, 28);
  // The same outlines again without moulding, as the shape that the contour goes round. A change
  // to the bag or its band above has to be made here too. The coin and the clover lie inside the
  // bag and add nothing to the edge.
  const shape =
    path('M32 38C4 56 0 102 30 105H80C110 102 106 56 78 38Z', '#000000') +
    path('M22 13Q38 23 55 12Q72 23 88 13L77 38H33Z', '#000000') +
    rect(28, 33, 54, 11, '#000000', 5);
  // The bag is drawn on a grid of 110 and scaled as a whole, so size 55 halves the outline
  // together with the rest.
  return at(0, 0, contour(shape, 5, 4) + bag, size / 110);
}
