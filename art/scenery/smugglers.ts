// The five smuggling boats from the side, and the coasts that they pass.
import { palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { whitewashed } from '../city/merchantmen.ts';
import { chunky } from '../paint/moulded.ts';
import { cloud } from '../paint/skyline.ts';
import { faced, shine } from '../paint/sceneParts.ts';
import { at, circle, clipped, curve, ellipse, gradient, path, polygon, rect, stroke, type Svg } from '../paint/svg.ts';

const { yellow, red, blue, green, orange, violet } = palette;
const [GLASS, STEEL, WOOD] = ['#7fd4f5', '#44566b', '#b9814f'];

/**
 * Ordered by level, the first being level 1. The hull is measured from deck to keel, and cargo
 * holds the length of the lowest tier, then the number of tiers.
 */
export const SMUGGLERS = [
  { width: 224, height: 170, hull: 58, paint: '#b5652a', band: '#f3dfb4', decks: 1, cargo: [2, 2] },
  { width: 304, height: 200, hull: 68, paint: '#12a08c', band: '#ffffff', decks: 2, cargo: [3, 2] },
  { width: 416, height: 236, hull: 84, paint: '#1f62c8', band: '#ffffff', decks: 2, cargo: [4, 2] },
  { width: 450, height: 262, hull: 94, paint: '#b02a50', band: '#ffe9a0', decks: 3, cargo: [4, 3] },
  { width: 518, height: 290, hull: 104, paint: '#2a3054', band: yellow, decks: 4, cargo: [5, 3] },
] as const;

/**
 * A count of zero or less draws nothing, which lets callers pass a computed count unchecked.
 */
const each = (count: number, draw: (n: number) => Svg): Svg =>
  Array.from({ length: count }, (_, n) => draw(n)).join('');

const crate = (x: number, y: number, size: number): Svg =>
  rect(x, y, size, size, '#7a4c28', 2) +
  faced('#dba765', 'across', (fill) => rect(x + 3, y + 3, size - 6, size - 6, fill)) +
  stroke(
    [
      [x + 3, y + 3],
      [x + size - 3, y + size - 3],
    ],
    '#8a5a32',
    3,
  );

/**
 * Its ribs stand 8 apart, one fewer than the eights that fit: a width of 48 gets five, from 7 to
 * 41, clear of the right edge.
 */
const container = (x: number, y: number, width: number, colour: string): Svg =>
  rect(x, y, width, 27, shade(colour, 0.72), 2) +
  faced(colour, 'across', (fill) => rect(x + 1.5, y + 1.5, width - 3, 23, fill, 2)) +
  rect(x + 1.5, y + 1.5, width - 3, 2.5, '#ffffff', 1, { 'fill-opacity': 0.45 }) +
  each(Math.floor(width / 8) - 1, (n) => rect(x + 7 + 8 * n, y + 5, 2, 16, shade(colour, 0.8)));

/** Facing right, with its keel on the picture's lower edge. */
export function smuggler(level: number): Svg {
  // Takes levels 1 to 5; any other finds no entry and throws here.
  const { width: w, height: h, hull, paint, band, decks, cargo } = SMUGGLERS[level - 1];
  const deck = h - hull;
  const [left, cabin] = [w * 0.09, w * 0.27];
  // The height of the topmost roof, from which funnel and mast are measured. Level 3 has its deck
  // at 152 and two storeys, so 152 - 68 - 6 = 78.
  const roof = deck - 34 * decks - 6;

  // Its foot reaches 2 below the roof line and is painted before the house, whose red roof then
  // covers the joint.
  const funnel =
    faced(paint, 'right', (fill) =>
      polygon(
        [
          [left + 16, roof + 2],
          [left + 12, roof - 28],
          [left + 36, roof - 28],
          [left + 42, roof + 2],
        ],
        fill,
      ),
    ) +
    rect(left + 13, roof - 22, 25, 7, band) +
    rect(left + 9, roof - 33, 29, 7, '#252d42', 3);
  // From the lowest storey up, each stepping in 3 at the left and 4 at the right. Walls are 40
  // high at a pitch of 34, so that storeys overlap without a gap. Windows are counted from the
  // right end, and at least 11 stays free at the left.
  const house = each(decks, (n) => {
    const [x, y, wide] = [left + 3 * n, deck - 34 * (n + 1) - 4, cabin - 7 * n];
    return (
      whitewashed((fill) => rect(x, y, wide, 40, fill, 4)) +
      rect(x, y + 2, wide, 5, '#3d5a78', 0, { 'fill-opacity': 0.22 }) +
      rect(x - 4, y - 3, wide + 11, 6, n === decks - 1 ? red : '#dbe8f1', 3) +
      each(Math.floor((wide - 12) / 20), (k) => rect(x + wide - 21 - 20 * k, y + 10, 14, 14, GLASS, 3))
    );
  });

  const [from, room] = [left + cabin + 14, w * 0.44];
  const wide = room / cargo[0];
  // Each tier holds one piece fewer than the one below. Crates keep their size and shift by 16,
  // about half a crate, to rest across two; containers share the room by width and stack from the
  // same left end.
  const load = each(cargo[1], (tier) =>
    each(cargo[0] - tier, (n) => {
      if (level <= 2) return crate(from + 33 * n + 16 * tier, deck - 32 * (tier + 1), 32);
      // The n >> 1 keeps a long row from repeating too soon: the lowest tier at level 3 picks 3,
      // 5, 2, 4, where without it the fourth would be 3 again.
      const colour = [orange, green, red, blue, yellow, violet][(n * 2 + tier * 3 + level + (n >> 1)) % 6];
      return container(from + wide * n, deck - 28 * (tier + 1), wide - 2, colour);
    }),
  );

  // The mast rises 26 above the roof but stays at least 8 below the picture's edge. The present
  // boats don't reach that limit: the largest has its top at 18.
  const [mast, top] = [w * 0.83, Math.max(8, roof - 26)];
  const rigging =
    stroke(
      [
        [left + cabin - 20, roof],
        [mast, top + 26],
        [w - 8, deck - 16],
      ],
      STEEL,
      2,
    ) +
    stroke(
      [
        [mast, deck],
        [mast, top],
      ],
      level === 1 ? '#7a4a26' : STEEL,
      5,
    ) +
    path(curve`M${mast - 2} ${top}q-12 -6 -22 0t-22 0l8 11l-8 11q12 6 22 0t22 0Z`, level < 4 ? red : '#252d42') +
    circle(mast - 18, top + 10, 4.5, yellow);

  // The hull's shape, used to clip the plating, which is why the plating can be made of plain
  // oversized rectangles.
  const outline = curve`M4 ${deck - 4}H${w * 0.7}Q${w * 0.8} ${deck - 18} ${w - 2} ${deck - 20}Q${w * 0.95} ${h - hull * 0.3} ${w * 0.84} ${h}H${w * 0.12}Q8 ${h - 8} 4 ${deck - 4}Z`;
  // Follows the outline's upper edge 6 lower. That is half its stroke of 12, so the band just
  // meets the edge.
  const sheer = curve`M0 ${deck + 2}H${w * 0.7}Q${w * 0.8} ${deck - 12} ${w} ${deck - 14}`;
  // Starts 24 above the deck because the bow rises to 20 above it; a lower start would leave the
  // bow unpainted.
  const plating =
    faced(paint, 'across', (fill) => rect(0, deck - 24, w, hull + 24, fill)) +
    faced(shade(level === 1 ? paint : red, 0.68), 'right', (fill) => rect(0, h - hull * 0.42, w, hull, fill)) +
    rect(0, deck + 9, w * 0.8, 3, '#ffffff', 1.5, { 'fill-opacity': 0.3 }) +
    rect(0, h - hull * 0.42 - 3, w, 4, band) +
    path(sheer, 'none', { stroke: band, 'stroke-width': 12 }) +
    each(level + 2, (n) =>
      circle(w * 0.3 + (n * w * 0.45) / (level + 1), deck + hull * 0.32, 4 + level / 2, GLASS, {
        stroke: band,
        'stroke-width': 2.5,
      }),
    );
  // Added after the moulded boat, so they lie over the hull. The buoy grows from 24 to 32 with the
  // level, and the smallest boat has no anchor.
  const fittings =
    icon('ring-buoy', w * 0.12, deck + 2, 22 + 2 * level) +
    (level > 1 ? icon('anchor', w * 0.84, deck + 2, 18 + 2 * level) : '');
  // Its line has room within the picture.
  return at(
    w * 0.0125,
    h * 0.02,
    chunky(rigging + funnel + house + load + clipped(path(outline, '#000'), plating), 4.5, 1.3) + fittings,
    0.975,
  );
}

// ── The sea ────────────────────────────────────────────────────────────────────────────────────────────────────────

export const SEA_HEIGHT = 450;
/**
 * The line where sky meets water, and the mean line of the nearest swell. The hill, lighthouse and
 * waterfront stand by the same HORIZON, so moving it moves them too.
 */
const [HORIZON, SURFACE] = [286, 338];

/** Both edges are open sea, so that any tile joins any other. */
export function seascape(width: number, seed: number, far = '', near = ''): Svg {
  // Clouds, glints and fish all draw from this one roll in turn, so an added or removed draw
  // changes the places of whatever follows it.
  const roll = dice(seed);
  // The margin is measured for the left end of a thing and must hold its whole length. Glints are
  // at most 44 long within 50, and a shoal under 69 within 70, so neither is cut at a tile's edge.
  // The width must exceed twice the margin.
  const inside = (margin: number): number => margin + roll() * (width - 2 * margin);
  const sky = gradient([
    [0, '#2f78cc'],
    [0.55, '#85caf2'],
    [1, '#ffe3b0'],
  ]);
  const surface = gradient([
    [0, '#a5e2f0'],
    [1, '#2f9bdc'],
  ]);
  const depth = gradient([
    [0, '#2b93d2'],
    [0.6, '#1c5f9a'],
    [1, palette.edge],
  ]);
  // One near each end and one in the middle, at fixed places across; height and size vary.
  const clouds = each(3, (n) =>
    at(110 + (n * (width - 220)) / 2, 120 + roll() * 100, `<g opacity=".7">${cloud()}</g>`, 0.45 + roll() * 0.4),
  );
  const glints = each(22, () =>
    rect(inside(50), HORIZON + 6 + roll() * 40, 14 + roll() * 30, 2.5, '#ffffff', 1, { opacity: 0.45 }),
  );
  const fish = each(3, () => {
    const [x, y] = [inside(70), 384 + roll() * 30];
    return each(4, (n) =>
      at(
        x + 17 * n,
        y + ((n * 7) % 15),
        path('M0 0q8 -7 16 0l6 -4v8l-6 -4q-8 7 -16 0Z', '#15466f', { opacity: 0.6 }),
        0.8,
      ),
    );
  });
  /** Whole waves from edge to edge, so that they run on in the next tile. */
  const swell = (down: number, fill: string, foam: number): Svg => {
    // The wave's length is fitted to the width: 640 gives 14 waves of about 45.7. The repeat below
    // must use the same rounded count, or the line would end off the edge. A width under 23 would
    // round to no wave at all.
    const long = width / Math.round(width / 46);
    const waves = `M-2 ${SURFACE + down}h2${curve`q${long / 4} -7 ${long / 2} 0t${long / 2} 0`.repeat(Math.round(width / 46))}h2`;
    return (
      path(`${waves}V${SEA_HEIGHT}H-2Z`, fill, { 'fill-opacity': down ? 0.5 : 1 }) +
      path(waves, 'none', { stroke: '#ffffff', 'stroke-width': 3.5, 'stroke-opacity': foam })
    );
  };
  // From back to front. The water is painted after what was passed as far, and so covers whatever
  // of it hangs below the horizon; near comes last, over swell and fish.
  return [
    sky.define + surface.define + depth.define,
    // Past both edges: a pixel that is only partly covered would show as a dark seam.
    rect(-1, 0, width + 2, HORIZON, sky.fill) + shine(width / 2, HORIZON - 10, 190, '#fff0b8', 0.95) + clouds + far,
    rect(-1, HORIZON, width + 2, SURFACE - HORIZON + 1, surface.fill) + glints,
    swell(-15, '#7fd4f0', 0.55) + swell(0, depth.fill, 0.9) + fish + near,
  ].join('');
}

/** An island on the horizon. */
export const hill = (x: number, width: number, height: number, colour: string): Svg =>
  chunky(
    faced(colour, 'down', (fill) =>
      path(
        curve`M${x} ${HORIZON + 1}c${width * 0.25} -6 ${width * 0.3} ${-height} ${width * 0.5} ${-height}s${width * 0.28} ${height - 6} ${width * 0.5} ${height}v14h${-width}Z`,
        fill,
      ),
    ),
    5,
  );

/**
 * Five stripes of 22 from 176 down end at 286, exactly the horizon, so a change of HORIZON needs
 * new stripes as well. They are straight, and the clip gives them the tower's taper.
 */
export const lighthouse = (x: number): Svg =>
  shine(x, 160, 90, '#fff3b8', 0.9) +
  chunky(
    ellipse(x, HORIZON + 10, 62, 14, '#7d8c99') +
      ellipse(x - 6, HORIZON + 3, 44, 12, '#9fb0be') +
      clipped(
        polygon(
          [
            [x - 24, HORIZON],
            [x - 15, 176],
            [x + 15, 176],
            [x + 24, HORIZON],
          ],
          '#000',
        ),
        each(5, (n) =>
          faced(n % 2 ? '#f0324c' : '#ffffff', 'right', (fill) => rect(x - 24, 176 + 22 * n, 48, 22, fill), 0.7),
        ),
      ) +
      rect(x - 12, 150, 24, 22, '#ffd23a', 3) +
      rect(x - 21, 170, 42, 8, STEEL, 3) +
      polygon(
        [
          [x - 19, 152],
          [x, 130],
          [x + 19, 152],
        ],
        '#f0324c',
      ),
    5,
  );

/** Gabled houses along a stone quay, with a crane and a jetty. */
export function waterfront(): Svg {
  // The quay's level, 12 below the horizon, on which houses and crane stand.
  const ground = HORIZON + 12;
  const houses = each(10, (n) => {
    // Heights run 62, 88, 114, 75, 101 and then repeat, as do the walls. The roofs alternate, so
    // the sixth house still differs from the first.
    const [x, tall] = [44 + 62 * n, 62 + ((n * 37) % 5) * 13];
    const wall = ['#f6d9a8', '#f0a58e', '#bfe0d0', '#f7efe0', '#b8c4ee'][n % 5];
    const y = ground - tall;
    // Two columns, with as many rows of 24 as fit: a house 62 high has two, one of 114 has four.
    // One window in three is lit.
    const windows = each(2 * Math.floor((tall - 12) / 24), (k) =>
      rect(x + 11 + 23 * (k % 2), y + 10 + 24 * (k >> 1), 12, 15, (k + n) % 3 ? '#6f9fc4' : '#ffe08a', 2),
    );
    const tiles = n % 2 ? '#c65a43' : '#5578a0';
    // Half of the gable, left for -1 and right for 1. The eaves stick out 5 past the wall, so
    // neighbouring roofs overlap slightly.
    const slope = (side: number, colour: string): Svg =>
      polygon(
        [
          [x + 29 + side * 34, y + 1],
          [x + 29, y - 27],
          [x + 29, y + 1],
        ],
        colour,
      );
    return (
      faced(wall, 'right', (fill) => rect(x, y, 58, tall, fill)) +
      rect(x, y, 58, 7, '#3a2440', 0, { 'fill-opacity': 0.22 }) +
      windows +
      slope(-1, shade(tiles, 1.2)) +
      slope(1, shade(tiles, 0.78))
    );
  });
  // One line goes up the mast, out to the tip and back past the mast. The rope hangs at 472, the
  // middle of its crate.
  const crane =
    stroke(
      [
        [560, ground],
        [560, 140],
        [470, 116],
        [590, 148],
      ],
      '#e59a2b',
      8,
    ) +
    stroke(
      [
        [472, 118],
        [472, 156],
      ],
      STEEL,
      2,
    ) +
    crate(457, 156, 30) +
    rect(548, 146, 34, 26, yellow, 4) +
    rect(552, 151, 13, 12, GLASS, 2);
  const quay =
    rect(20, ground, 680, 22, '#8fa0ad', 5) +
    rect(16, ground - 3, 688, 8, '#c9d4dc', 4) +
    each(12, (n) => circle(52 + 56 * n, ground + 13, 6, 'none', { stroke: '#39485a', 'stroke-width': 4 }));
  // The lower crates stand on the planks at 314, and the third rests midway across both.
  const jetty =
    each(4, (n) => rect(34 + 54 * n, 318, 11, 110, '#5f4127', 3, { opacity: 0.8 })) +
    rect(22, 314, 200, 13, WOOD, 4) +
    crate(128, 284, 30) +
    crate(160, 284, 30) +
    crate(144, 254, 30);
  // Later groups cover earlier ones: the crane passes before the houses, and the quay's rim hides
  // the feet of both.
  return chunky(houses, 4, 1) + chunky(crane, 3) + chunky(quay + jetty, 4);
}
