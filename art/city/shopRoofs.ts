/*
 * Draws the roofs of shops: each painter takes the plan of the walls and the paints, and returns
 * solids together with the height at which something may stand on them. Most build one picture
 * from back to front and hang it on a thin solid whose declared height ends at about 1, so that
 * signs or plants placed at `top` count as above it, however high the picture rises. The table of
 * roofs gives them all one signature, and the side wings pick from the flat ones.
 */
import { grown, hipRoof, plan, spire, type Plan } from './civic.ts';
import { mix, shade } from '../paint/colour.ts';
import {
  airUnit,
  block,
  edgeLight,
  LEFT,
  lined,
  parapetRoof,
  planter,
  RIGHT,
  standing,
  type Side,
  type Wall,
} from './house.ts';
import { onGround, project } from '../paint/iso.ts';
import { bush, tree } from './plants.ts';
import type { Solid } from '../paint/stack.ts';
import { circle, curve, path, polygon, rect, stroke, type Point, type Svg } from '../paint/svg.ts';

const white = '#ffffff';

/** What it takes to draw a roof: the colour of its rims, the trade's second colour, and that of the walls below. */
interface Paint {
  colour: string;
  accent: string;
  wall: string;
}

/** A roof upon walls that end at height 0, and how high above them its middle carries what stands there. */
interface Roof {
  solids: Solid[];
  /**
   * Often lower than the drawn peak, so that what stands there sinks in a little: the greenhouse
   * has its ridge at 26 and gives 20.
   */
  top: number;
}

/** Behind a low wall, for things to stand on. */
function deck(
  walls: Plan,
  { colour }: Paint,
  floor: string,
  flat: (width: number, depth: number) => Svg = () => '',
): Roof {
  // The floor lies 4 below the rim's upper edge, at 7 - 4 = 3, which is also the `top` returned.
  const [out, high, rim] = [2.5, 7, 5];
  const at = grown(walls, out);
  // Measures of the widened plan. `flat` receives them less the rim and a gap of 4 on each side: a
  // width of 105 leaves 105 - 10 - 8 = 87.
  const { column, row, width, depth } = at;
  const roof = block({
    ...at,
    base: -0.6,
    height: high + 0.6,
    colour,
    roof: colour,
    top:
      parapetRoof(column, row, width, depth, high, colour, { floor, rim, deep: 4 }) +
      onGround(column + rim + 4, row + depth - rim - 4, high - 4, flat(width - 2 * rim - 8, depth - 2 * rim - 8)) +
      edgeLight(column, row, width, depth, high),
  });
  // The rim is drawn up to 7, but the declared height stops at 1, below the floor at 3. With the
  // true height, things on the floor would overlap the roof they stand on.
  return { solids: [{ ...roof, height: [-0.6, 1] }], top: 3 };
}

/** Lamps along the upper edge of a wall. */
export const bulbs =
  (y: number, r = 2.1, pitch = 9): Wall =>
  (side, length) => {
    // At least two, spread evenly with half a gap at either end: a length of 100 at a pitch of 9
    // gives 11 lamps, the first at about 4.5.
    const count = Math.max(2, Math.round(length / pitch));
    return Array.from({ length: count }, (_, n) =>
      circle(((n + 0.5) * length) / count, y, r, n % 2 ? '#ffe27a' : side.isLeft ? '#fff3c8' : '#fffbe6'),
    ).join('');
  };

/** A broad, bright band with lamps. */
function lamps(walls: Plan, { wall: colour, accent }: Paint): Roof {
  // `colour` is here that of the walls below and serves only the floor; the band itself takes the
  // accent.
  const at = grown(walls, 4);
  const { column, row, width, depth } = at;
  const high = 14;
  const roof = block({
    ...at,
    base: -2,
    height: high + 2,
    colour: accent,
    roof: accent,
    // The band is 16 high, so its lamps sit at 8, clear of the white lines along both edges.
    wall: (side, length, height) =>
      rect(0, 0, length, 2.4, side.tint(white)) +
      rect(0, height - 2.4, length, 2.4, side.tint(white)) +
      bulbs(height / 2, 2.7, 10)(side, length, height),
    top:
      parapetRoof(column, row, width, depth, high, accent, { floor: shade(colour, 1.3), rim: 4, deep: 6 }) +
      edgeLight(column, row, width, depth, high),
  });
  // The floor is sunk by 6, the same as `deep`, so things stand at 14 - 6 = 8, behind the band.
  return { solids: [{ ...roof, height: [-2, 1] }], top: high - 6 };
}

/** Slopes of tiles around a flat middle, with eaves all around. */
function tiles(walls: Plan, { accent }: Paint): Roof {
  // Wider by 2 than the plan of the slopes, which leaves a strip of eaves showing around them.
  const eaves = grown(walls, 6);
  // The declared heights meet at 0, although the eaves are drawn up to 2. That keeps the two from
  // overlapping and puts the slopes clearly on top.
  return {
    solids: [
      {
        ...block({ ...eaves, base: -2, height: 4, colour: mix(accent, white, 0.75), roof: shade(accent, 0.9) }),
        height: [-2, 0],
      },
      { ...hipRoof(grown(walls, 4), 2, 17, accent, 0.42), height: [0, 1] },
    ],
    top: 18,
  };
}

/** Striped cloth. */
function tent(walls: Plan, { accent }: Paint): Roof {
  const at = grown(walls, 7);
  const [rise, share] = [20, 0.46];
  const { column, row, width, depth } = at;
  // Measured on the shorter side, so the flat top never closes: 100 by 60 gives an inset of 13.8
  // and leaves 72.4 by 32.4.
  const inset = (Math.min(width, depth) / 2) * share;
  const p = (c: number, r: number, z: number): Point => project(column + c, row + r, z);
  // Always odd, so a slope begins and ends with the accent colour: a length of 100 gives 2 * 4 + 1
  // = 9 stripes.
  const count = (long: number): number => 2 * Math.round(long / 24) + 1;
  // The slope at the back comes first, since everything after it may cover it.
  let draw = polygon(
    [p(0, depth, 0), p(width, depth, 0), p(width - inset, depth - inset, rise), p(inset, depth - inset, rise)],
    shade(accent, 1.2),
  );
  // `from` walks along the lower edge and `to` along the upper one, both for a part between 0 and
  // 1, so one routine serves slopes facing different ways. It adds to `draw`, and therefore the
  // order of its calls is the order of painting.
  const stripe = (from: (part: number) => Point, to: (part: number) => Point, long: number, { tint }: Side): void => {
    const stripes = count(long);
    for (let n = 0; n < stripes; n++) {
      const colour = tint(n % 2 ? white : accent);
      const [a, b] = [from(n / stripes), from((n + 1) / stripes)];
      // Points from `b` back to `a`, because the flap below a stripe is drawn in that direction.
      // It drops 2, sags on the way with its control point 7 below the middle, and closes at `a`.
      const [dx, dy] = [a[0] - b[0], a[1] - b[1]];
      draw +=
        polygon([a, b, to((n + 1) / stripes), to(n / stripes)], colour) +
        path(curve`M${a[0]} ${a[1]}L${b[0]} ${b[1]}v2q${dx / 2} ${7 + dy / 2} ${dx} ${dy}z`, shade(colour, 0.88));
    }
  };
  // This slope faces away from the viewer, so it goes before the flat top and the two front
  // slopes.
  stripe(
    (k) => p(0, depth * (1 - k), 0),
    (k) => p(inset, inset + (depth - 2 * inset) * (1 - k), rise),
    depth,
    LEFT,
  );
  draw += polygon(
    [
      p(inset, inset, rise),
      p(width - inset, inset, rise),
      p(width - inset, depth - inset, rise),
      p(inset, depth - inset, rise),
    ],
    shade(accent, 1.5),
  );
  // The two front slopes meet at the front corner, and both start and end there with an accent
  // stripe.
  stripe(
    (k) => p(width * k, 0, 0),
    (k) => p(inset + (width - 2 * inset) * k, inset, rise),
    width,
    LEFT,
  );
  stripe(
    (k) => p(width, depth * k, 0),
    (k) => p(width - inset, inset + (depth - 2 * inset) * k, rise),
    depth,
    RIGHT,
  );
  // The block lends only its place; its own picture is replaced by the cloth.
  return {
    solids: [{ ...block({ ...at, base: -2, height: 1, colour: white }), height: [-2, 1], draw: lined(draw) }],
    top: rise - 2,
  };
}

/** Eaves that swing up at the corners. */
function pagoda(walls: Plan, { accent }: Paint): Roof {
  const { column, row, width, depth } = grown(walls, 9);
  const inset = Math.min(width, depth) * 0.22;
  // Corners lie at 7, and the eaves bend towards a control point at -5. A curve goes only half the
  // way there, so the middle of an edge ends at 0.25 * 7 + 0.5 * -5 + 0.25 * 7 = 1.
  const [rise, tip, sag] = [18, 7, -5];
  const p = (c: number, r: number, z: number): Point => project(column + c, row + r, z);
  // The curve is drawn twice: once closed, as the slope, and once open, so that the gold line
  // follows the eaves alone and not the ridges.
  const side = (a: Point, m: Point, b: Point, c: Point, d: Point, fill: string): Svg =>
    path(curve`M${a[0]} ${a[1]}Q${m[0]} ${m[1]} ${b[0]} ${b[1]}L${c[0]} ${c[1]}L${d[0]} ${d[1]}z`, fill) +
    path(curve`M${a[0]} ${a[1]}Q${m[0]} ${m[1]} ${b[0]} ${b[1]}`, 'none', {
      stroke: '#ffd867',
      'stroke-width': 3,
      'stroke-linecap': 'round',
    });
  const [left, front, right, back] = [p(0, 0, tip), p(width, 0, tip), p(width, depth, tip), p(0, depth, tip)];
  // The corners of the flat middle, in the same order as the outer ones, so that equal places
  // belong together.
  const [l, f, r, b] = [
    p(inset, inset, rise),
    p(width - inset, inset, rise),
    p(width - inset, depth - inset, rise),
    p(inset, depth - inset, rise),
  ];
  // Ribs start at height -5 * 0.4 + 2 = 0 on the outer edge and end at the same share of the inner
  // one, so they fan in with the slope.
  const ribs = [0.2, 0.4, 0.6, 0.8].flatMap((k) => [
    stroke([p(width * k, 0, sag * 0.4 + 2), p(inset + (width - 2 * inset) * k, inset, rise)], shade(accent, 0.8), 1.3),
    stroke(
      [p(width, depth * k, sag * 0.4 + 2), p(width - inset, inset + (depth - 2 * inset) * k, rise)],
      shade(accent, 0.56),
      1.3,
    ),
  ]);
  // Back slopes first, then the flat middle, and the two front slopes with their gold edges over
  // both.
  const draw =
    polygon([back, right, r, b], shade(accent, 1.15)) +
    polygon([left, back, b, l], shade(accent, 1.1)) +
    polygon([l, f, r, b], shade(accent, 1.35)) +
    side(left, p(width / 2, 0, sag), front, f, l, LEFT.tint(shade(accent, 1.1))) +
    side(front, p(width, depth / 2, sag), right, r, f, RIGHT.tint(accent)) +
    ribs.join('');
  // Takes the plan of the walls, not the widened one: the eaves hang over without claiming ground
  // around the house.
  return { solids: [{ ...block({ ...walls, base: -1, height: 1, colour: white }), draw: lined(draw) }], top: 17 };
}

/** Bent over the house like a barrel, its end to the player's right. */
function vault(walls: Plan, { accent }: Paint): Roof {
  const { column, row, width, depth } = grown(walls, 3);
  // The height follows the depth and stops growing at 24, from a depth of about 86.
  const [rise, steps] = [Math.min(24, depth * 0.28), 10];
  // Eleven points of half an ellipse, from the front eaves over the crest to the back. All lie 2
  // higher than the bare curve, level with the rim they rest on.
  const arc = Array.from({ length: steps + 1 }, (_, n): [number, number] => {
    const angle = (n * Math.PI) / steps;
    return [row + (depth * (1 - Math.cos(angle))) / 2, Math.sin(angle) * rise + 2];
  });
  let draw = '';
  // From the back strip to the front one, so nearer strips cover farther ones. The shade follows
  // the sine: 0.86 at the back, 1.36 at the crest and about 1.01 at the front.
  for (let n = steps - 1; n >= 0; n--) {
    const [[r0, z0], [r1, z1]] = [arc[n], arc[n + 1]];
    draw += polygon(
      [
        project(column, r0, z0),
        project(column + width, r0, z0),
        project(column + width, r1, z1),
        project(column, r1, z1),
      ],
      shade(accent, 0.86 + 0.5 * Math.sin(((n + 1) * Math.PI) / steps)),
    );
  }
  const ribs = [0.25, 0.5, 0.75].map((k) =>
    stroke(
      arc.map(([r, z]) => project(column + width * k, r, z)),
      shade(accent, 1.5),
      1.8,
    ),
  );
  // The outline of the end wall, shrunk by `k` towards the middle of its foot at height 2. The
  // glass at 0.84 lies inside the white at 1 and leaves it as a frame.
  const end = (k: number): Point[] =>
    arc.map(([r, z]) => project(column + width, row + depth / 2 + (r - row - depth / 2) * k, 2 + (z - 2) * k));
  const rim = block({ column, row, width, depth, base: -2, height: 4, colour: white }).draw;
  // The solid ends at 1, although the rim is drawn up to 2 and the barrel far higher.
  return {
    solids: [
      {
        ...block({ column, row, width, depth, base: -2, height: 3, colour: white }),
        draw:
          rim +
          lined(draw + polygon(end(1), white)) +
          ribs.join('') +
          polygon(end(1), RIGHT.tint(white)) +
          polygon(end(0.84), RIGHT.glass) +
          stroke(
            [project(column + width, row + depth / 2, 2), project(column + width, row + depth / 2, rise)],
            white,
            2,
          ),
      },
    ],
    top: rise - 3,
  };
}

/** A house of glass for plants. */
function greenhouse(walls: Plan, { accent }: Paint): Roof {
  const { column, row, width, depth } = walls;
  // Low walls of 9 carry a roof of 17, which puts the ridge at 26.
  const [foot, rise] = [9, 17];
  const p = (c: number, r: number, z: number): Point => project(column + c, row + r, z);
  const base = block({
    ...walls,
    base: 0,
    height: foot,
    colour: '#c9f0dc',
    // Six panes to a wall whatever its length, each 1 short at both ends, so 2 of the wall's
    // colour remain as a bar between them.
    wall: (side, length, height) =>
      Array.from({ length: 6 }, (_, n) =>
        rect((n * length) / 6 + 1, 1.5, length / 6 - 2, height - 2, n % 2 ? side.glass : '#8fd8a8'),
      ).join(''),
  }).draw;
  const frame = { 'stroke-opacity': 0.95 };
  // Each bar runs from the front foot over the ridge to the back foot in one stroke; shares 0 and
  // 1 trace the two ends.
  const panes = [0, 0.2, 0.4, 0.6, 0.8, 1].map((k) =>
    stroke([p(width * k, 0, foot), p(width * k, depth / 2, foot + rise), p(width * k, depth, foot)], white, 1.8, frame),
  );
  // The back slope lies under the front one, and the bars, ridge and foot lines come after the
  // panes, which would otherwise hide them.
  const draw =
    base +
    lined(
      polygon(
        [
          p(0, 0, foot),
          p(0, depth / 2, foot + rise),
          p(width, depth / 2, foot + rise),
          p(width, depth, foot),
          p(width, 0, foot),
        ],
        white,
      ),
    ) +
    polygon(
      [p(0, depth, foot), p(width, depth, foot), p(width, depth / 2, foot + rise), p(0, depth / 2, foot + rise)],
      '#d7f7ee',
    ) +
    polygon(
      [p(0, 0, foot), p(width, 0, foot), p(width, depth / 2, foot + rise), p(0, depth / 2, foot + rise)],
      '#bdf3dc',
    ) +
    polygon(
      [
        p(width * 0.3, 0, foot),
        p(width * 0.5, 0, foot),
        p(width * 0.7, depth / 2, foot + rise),
        p(width * 0.5, depth / 2, foot + rise),
      ],
      '#eafff6',
    ) +
    polygon([p(width, 0, foot), p(width, depth, foot), p(width, depth / 2, foot + rise)], '#76c0ae') +
    panes.join('') +
    stroke([p(0, depth / 2, foot + rise), p(width, depth / 2, foot + rise)], accent, 3) +
    stroke([p(0, 0, foot), p(width, 0, foot), p(width, depth, foot)], accent, 2.4);
  return { solids: [{ ...block({ ...walls, base: 0, height: 1, colour: white }), draw }], top: foot + rise - 6 };
}

/** Smaller from step to step, as what is dear is shown. */
function steps(walls: Plan, { wall: colour, accent }: Paint): Roof {
  // Taken from the shorter side, so that a long narrow house narrows equally in both directions.
  const less = Math.min(walls.width, walls.depth) * 0.13;
  // `by` widens the plan, or narrows it when negative; `base` and `high` must continue the tier
  // below, since nothing here checks for gaps.
  const tier = (by: number, base: number, high: number, trim: string): Svg => {
    const at = grown(walls, by);
    const { column, row, width, depth } = at;
    return (
      block({
        ...at,
        base,
        height: high,
        colour,
        roof: shade(colour, 1.4),
        wall: (side, length, height) =>
          rect(0, 0, length, 3, side.tint(trim)) + rect(0, height - 1.4, length, 1.4, side.tint(white)),
      }).draw + edgeLight(column, row, width, depth, base + high)
    );
  };
  // Bottom to top, as each tier covers part of the roof beneath: they span -1 to 5, 5 to 10 and 10
  // to 15. With a shorter side of 100, the plans change by 4, -13 and -26.
  const draw = tier(4, -1, 6, accent) + tier(-less, 5, 5, accent) + tier(-2 * less, 10, 5, accent);
  return { solids: [{ ...block({ ...walls, base: -1, height: 1, colour }), draw }], top: 15 };
}

/** One broad, thin plate that reaches far out. */
function slab(walls: Plan, { colour, accent }: Paint): Roof {
  const at = grown(walls, 8);
  const { column, row, width, depth } = at;
  // Stands back behind the walls and reaches up to 3, one into the plate that begins at 2, so no
  // gap opens between them.
  const core = block({ ...grown(walls, -3), base: -1, height: 4, colour: shade(colour, 0.8) }).draw;
  const plate = block({
    ...at,
    base: 2,
    height: 8,
    colour: white,
    roof: '#f3f8fb',
    // Starts 2 below the upper edge, which leaves a white line above the accent.
    wall: (side, length, height) => rect(0, 2, length, height - 2, side.tint(accent)),
    top:
      onGround(column + 9, row + depth - 9, 9, rect(0, 0, width - 18, depth - 18, mix(accent, white, 0.62), 5)) +
      edgeLight(column, row, width, depth, 10),
  }).draw;
  return { solids: [{ ...block({ ...walls, base: -1, height: 1, colour }), draw: core + plate }], top: 10 };
}

/** Battlements and a turret at three corners. */
function castle(walls: Plan, paint: Paint): Roof {
  const base = deck(walls, { ...paint, colour: white }, '#a5db7e');
  // Must equal the widening inside `deck`, and the teeth's base of 7 its rim height, or the teeth
  // would float beside the wall.
  const { column, row, width, depth } = grown(walls, 2.5);
  const colours = ['#f0645a', '#3aa9ea', '#8fd05a', '#9a7be0'];
  let teeth = '';
  // About one tooth every 15. The loops run from 1 to one less than this, which keeps the corners
  // free: a length of 105 counts 7 and gets six teeth.
  const count = (long: number): number => Math.round(long / 15);
  // Counting down from the far row brings each tooth nearer to the viewer than the last, so it may
  // cover it.
  for (let n = 1; n < count(depth); n++)
    teeth += block({
      column: column + width - 5,
      row: row + depth - (n * depth) / count(depth) - 4,
      width: 5,
      depth: 8,
      base: 7,
      height: 6,
      colour: colours[n % 4],
    }).draw;
  let front = '';
  // Along the other front edge growing columns lead to the front corner, so the order is again
  // from back to front. The colours are shifted by two against the first row.
  for (let n = 1; n < count(width); n++)
    front += block({
      column: column + (n * width) / count(width) - 4,
      row,
      width: 8,
      depth: 5,
      base: 7,
      height: 6,
      colour: colours[(n + 2) % 4],
    }).draw;
  // Centred on the point given. The walls go from -6 to 20, and the spire receives that same 20 to
  // sit on them.
  const turret = (c: number, r: number, colour: string): Svg =>
    block({
      ...plan(c - 7, r - 7, 14),
      base: -6,
      height: 26,
      colour: white,
      wall: (side, length) => rect(length / 2 - 2.5, 7, 5, 8, side.glass, 2.5),
    }).draw + spire(c, r, 20, 12, 26, colour).draw;
  // Only the picture changes; place and declared height stay those of the deck, which builds a new
  // solid on each call. The turret at the back corner goes under the deck's picture, the left and
  // right ones over it, and the front corner has none.
  base.solids[0] = {
    ...base.solids[0],
    draw:
      turret(column + 4, row + depth - 4, '#9a7be0') +
      base.solids[0].draw +
      teeth +
      front +
      turret(column + 4, row + 4, '#f0645a') +
      turret(column + width - 4, row + depth - 4, '#3aa9ea'),
  };
  return base;
}

/** A gable upon pillars, as a temple has it, to the player's right. */
function pediment(walls: Plan, { accent, colour }: Paint): Roof {
  const { column, row, width, depth } = grown(walls, 5);
  // The slope stops growing at 24, from a depth of about 92.
  const [foot, rise] = [5, Math.min(24, depth * 0.26)];
  const p = (c: number, r: number, z: number): Point => project(column + c, row + r, z);
  // The back slope comes before the front one, then the gable over their ends. Its inner field
  // keeps 16 percent of the depth free on either side and 4 below the peak, which leaves a pale
  // frame.
  const draw =
    block({
      column,
      row,
      width,
      depth,
      base: -2,
      height: foot + 2,
      colour: '#fff4dc',
      wall: (side, length) => rect(0, 0, length, 1.8, side.tint('#e6b84f')),
    }).draw +
    polygon(
      [p(0, depth, foot), p(width, depth, foot), p(width, depth / 2, foot + rise), p(0, depth / 2, foot + rise)],
      shade(accent, 1.2),
    ) +
    polygon(
      [p(0, 0, foot), p(width, 0, foot), p(width, depth / 2, foot + rise), p(0, depth / 2, foot + rise)],
      LEFT.tint(shade(accent, 1.1)),
    ) +
    polygon([p(width, 0, foot), p(width, depth, foot), p(width, depth / 2, foot + rise)], RIGHT.tint('#fff4dc')) +
    polygon(
      [p(width, depth * 0.16, foot + 3), p(width, depth * 0.84, foot + 3), p(width, depth / 2, foot + rise - 4)],
      RIGHT.tint(colour),
    ) +
    stroke([p(width, 0, foot), p(width, depth / 2, foot + rise), p(width, depth, foot)], '#e6b84f', 2.4);
  // At a depth of 100 the ridge is at 29 and things stand at 5 + 24 - 8 = 21.
  return { solids: [{ ...block({ ...walls, base: -1, height: 1, colour }), draw: lined(draw) }], top: foot + rise - 8 };
}

/**
 * Like the three painters below, it draws from a corner at 0, 0 and fills exactly the size that
 * `deck` hands over.
 */
const lawn = (width: number, depth: number): Svg =>
  rect(0, 0, width, depth, '#a5db7e', 5) + rect(6, 6, width - 12, depth - 12, '#b9e690', 4);

/**
 * Seams every 8, beginning at 8 so that none falls on the edge: a depth of 87 has ten.
 */
const planks = (width: number, depth: number): Svg =>
  rect(0, 0, width, depth, '#dcae7c', 2) +
  Array.from({ length: Math.floor(depth / 8) }, (_, n) => rect(0, (n + 1) * 8, width, 1, '#c4915f')).join('');

/**
 * The lighter water is set off centre: it leaves 4 of the darker one at the start of each
 * direction and 8 at the end.
 */
const water = (width: number, depth: number): Svg =>
  rect(0, 0, width, depth, '#fff4dc', 6) +
  rect(5, 5, width - 10, depth - 10, '#34b4dc', 8) +
  rect(9, 9, width - 22, depth - 22, '#5fcdec', 8) +
  [0.25, 0.5, 0.78].map((k) => rect(width * k - 8, depth * (1 - k), 18, 2.4, '#c4f2fb', 1.2)).join('');

/**
 * The circle follows the shorter side, so it stays inside the lines on a long, narrow roof.
 */
const court = (width: number, depth: number): Svg =>
  rect(0, 0, width, depth, '#2f9fd0', 2) +
  rect(4, 4, width - 8, depth - 8, '#ef8a4a', 0, { stroke: white, 'stroke-width': 1.8 }) +
  rect(width / 2 - 0.9, 4, 1.8, depth - 8, white) +
  circle(width / 2, depth / 2, Math.min(width, depth) * 0.2, 'none', { stroke: white, 'stroke-width': 1.8 });

/**
 * `satisfies` checks every entry against the common signature but keeps the exact names as keys,
 * so a misspelt roof is an error where the table is used.
 */
export const roofs = {
  lamps,
  tiles,
  tent,
  pagoda,
  vault,
  greenhouse,
  steps,
  slab,
  castle,
  pediment,
  // Inside the arrow, `deck` is the function above and not this entry, so it does not call itself.
  deck: (walls: Plan, paint: Paint) => deck(walls, paint, '#dcae7c', planks),
  garden: (walls: Plan, paint: Paint) => deck(walls, paint, '#c9e6a8', lawn),
  pool: (walls: Plan, paint: Paint) => deck(walls, paint, '#fff4dc', water),
  court: (walls: Plan, paint: Paint) => deck(walls, paint, '#2f9fd0', court),
} satisfies Record<string, (walls: Plan, paint: Paint) => Roof>;

/** The lower wings of a large house: a terrace, a garden or the machines. */
export function sideRoof(walls: Plan, paint: Paint, n: number): Solid[] {
  const { column, row, width, depth } = walls;
  // Shares of the plan become a place on it; the 3 is the height of the deck's floor and has to
  // change with it.
  const at = (c: number, r: number) => [column + width * c, row + depth * r, 3] as const;
  // Neighbouring numbers give different roofs: 3 is a garden, 4 a terrace, 5 the machines. The
  // last calls `deck` without a floor painter, so its floor stays plain.
  switch (n % 3) {
    case 0:
      return [
        ...roofs.garden(walls, paint).solids,
        standing(...at(0.75, 0.25), 4, 24, tree('linden', 30)),
        standing(...at(0.25, 0.7), 4, 24, tree('cherry', 26)),
        standing(...at(0.3, 0.25), 4, 10, bush(16, '#ffffff')),
      ];
    case 1:
      return [
        ...roofs.deck(walls, paint).solids,
        planter(...at(0.14, 0.14), width * 0.6, 7, '#ff9fb8'),
        standing(...at(0.6, 0.65), 4, 24, tree('linden', 26)),
      ];
    default:
      return [...deck(walls, paint, '#d5dfe6').solids, airUnit(...at(0.2, 0.2), 16), airUnit(...at(0.55, 0.55), 16)];
  }
}
