/*
 * Builds boats, ships, containers and a buoy as SVG text. Hulls, cabins and cargo are bodies with
 * a ground plan in columns and rows and two heights; of each, the sides that face the player are
 * drawn, then the top. Nothing is sorted by depth, so the order in which pieces are joined decides
 * what covers what. A finished boat is laid on its wake and gets a dark contour. A flag shared by
 * the whole module turns the plan before projection, so a picture has to be built while that flag
 * is set.
 */
import { shade } from '../paint/colour.ts';
import { contour, INK } from '../paint/form.ts';
import { project as iso, SLOPE } from '../paint/iso.ts';
import { circle, curve, ellipse, path, polygon, rect, stroke, times, type Point, type Svg } from '../paint/svg.ts';

type Place = readonly [column: number, row: number];

/**
 * Read whenever a point or a direction is converted, so it counts at the moment of drawing, not
 * when the finished text is used.
 */
let isTurned = false;

/** Everything here points down-right; drawn within this it points down-left. */
export function turned(draw: () => Svg): Svg {
  // Calls must not be nested: the inner one would clear the flag on leaving, and the rest of the
  // outer picture would come out unturned.
  isTurned = true;
  try {
    return draw();
  } finally {
    // Needed after an exception too, or later pictures would stay turned.
    isTurned = false;
  }
}

/**
 * A quarter turn about (0, 0): the bow's direction (1, 0) becomes (0, -1), and (0, 1) becomes (1,
 * 0). It has no offset, so it serves directions as well as points.
 */
const turn = ([column, row]: Place): Place => (isTurned ? [row, -column] : [column, row]);
const project = (column: number, row: number, height = 0): Point => iso(...turn([column, row]), height);

/** Whether a side that is turned there can be seen. */
const isSeen = (out: Place): boolean => {
  // After the turn, a side faces the player when it looks towards higher columns or lower rows:
  // (1, 0) and (0, -1) pass, (-1, 0) and (0, 1) do not. Equal values are a side seen edge-on,
  // which is left out.
  const [column, row] = turn(out);
  return column > row;
};

/**
 * A body with upright sides on any ground plan, its corners in order from the left one over the front. Under it the plan
 * may be smaller by a share, as a hull is.
 */
export function prism(
  corners: readonly Place[],
  base: number,
  top: number,
  colour: string,
  roof = shade(colour, 1.35),
  taper = 1,
): Svg {
  // The mean of the corners, towards which the lower plan shrinks. For a hull of 40 by 15 it lies
  // at column 4.3, since more corners stand near the bow; a taper of 0.86 then brings the bow in
  // from 20 to 17.8 and the stern from -20 to -16.6.
  const [mc, mr] = [0, 1].map((n) => corners.reduce((sum, corner) => sum + corner[n], 0) / corners.length);
  const low = corners.map(([c, r]): Place => [mc + (c - mc) * taper, mr + (r - mr) * taper]);
  const sides = corners.map((a, n) => {
    const next = (n + 1) % corners.length;
    const b = corners[next];
    // Outwards, when the corners go round over the front.
    const out: Place = [b[1] - a[1], a[0] - b[0]];
    // With the corners in the opposite order `out` would point inwards, and the far sides would be
    // drawn instead of the near ones.
    if (!isSeen(out)) return '';
    const [nc, nr] = turn(out);
    const far = Math.hypot(nc, nr) || 1;
    // Worked out from the turned direction, so the light keeps its place on the screen: 0.97 for a
    // side facing higher columns, 0.82 for one facing lower rows, and down to about 0.78 for the
    // last that can still be seen.
    const light = 0.82 + 0.15 * Math.max(0, nc / far) - 0.06 * Math.max(0, -nc / far);
    return polygon(
      [project(...a, top), project(...b, top), project(...low[next], base), project(...low[n], base)],
      shade(colour, light),
    );
  });
  return (
    sides.join('') +
    polygon(
      corners.map(([c, r]) => project(c, r, top)),
      roof,
    )
  );
}

/** A hull's plan: its bow points down-right, its middle lies at (0, 0). */
const hull = (long: number, wide: number, by = 0): Place[] => {
  // `by` comes off on every side: hull(40, 15, 2) has halves of 18 and 5.5. The corners run from
  // the stern over the bow, the order that `prism` and `wake` need to find the outward direction.
  const [l, w] = [long / 2 - by, wide / 2 - by];
  return [
    [-l, -w],
    [l * 0.45, -w],
    [l * 0.8, -w * 0.62],
    [l, 0],
    [l * 0.8, w * 0.62],
    [l * 0.45, w],
    [-l, w],
  ];
};

/** On the water: the ship's shadow, and foam along the sides that are seen. */
const wake = (long: number, wide: number): Svg => {
  const line = hull(long * 0.94, wide * 0.98);
  const bump = 5 + long / 26;
  const foam = line.map((a, n) => {
    const b = line[(n + 1) % line.length];
    const out: Place = [b[1] - a[1], a[0] - b[0]];
    if (!isSeen(out)) return '';
    const far = Math.hypot(...out);
    // A whole number of waves, at least one, so that the foam ends exactly at the corners.
    const count = Math.max(1, Math.round(far / bump));
    const along = (k: number, off = 0): Point =>
      project(a[0] + (b[0] - a[0]) * k + (out[0] / far) * off, a[1] + (b[1] - a[1]) * k + (out[1] / far) * off);
    const [[x, y], bumps] = [
      along(0),
      times(count, (k) => {
        // The control point stands 0.7 of a wave outside the side, and a quadratic curve reaches
        // half as far: with a wave of 7, for a boat of 52, the foam swells by about 2.5.
        const [[cx, cy], [ex, ey]] = [along((k + 0.5) / count, bump * 0.7), along((k + 1) / count)];
        return curve`Q${cx} ${cy} ${ex} ${ey}`;
      }),
    ];
    return curve`M${x} ${y}` + bumps;
  });
  const shadow = hull(long * 0.98, wide * 1.26).map(([c, r]) => project(c, r));
  const edge = { 'stroke-width': 1.6 + long / 60, 'stroke-linecap': 'round', 'stroke-linejoin': 'round' };
  return (
    polygon(shadow, '#0e4478', { 'fill-opacity': 0.3 }) + path(foam.join(''), '#d8f2fc', { stroke: '#ffffff', ...edge })
  );
};

const cabin = (
  c: number,
  r: number,
  width: number,
  depth: number,
  base: number,
  high: number,
  colour: string,
  glass = true,
): Svg => {
  const corners: Place[] = [
    [c, r],
    [c + width, r],
    [c + width, r + depth],
    [c, r + depth],
  ];
  // A strip of glass 0.34 of the height tall, from `k` upwards. It keeps 2 away from the corners,
  // so `width` and `depth` have to exceed 4.
  const band = (k: number): Svg =>
    glass
      ? polygon(
          [
            project(c + 2, r, base + high * k),
            project(c + width - 2, r, base + high * k),
            project(c + width - 2, r, base + high * (k + 0.34)),
            project(c + 2, r, base + high * (k + 0.34)),
          ],
          '#7fb7dc',
        ) +
        polygon(
          [
            project(c + width, r + 2, base + high * k),
            project(c + width, r + depth - 2, base + high * k),
            project(c + width, r + depth - 2, base + high * (k + 0.34)),
            project(c + width, r + 2, base + high * (k + 0.34)),
          ],
          '#b5def5',
        )
      : '';
  return prism(corners, base, base + high, colour) + band(0.42);
};

/** On its wake, with a dark line around it. */
const afloat = (long: number, wide: number, boat: Svg): Svg => wake(long, wide) + contour(boat, 2.2, 2.2) + boat;

/** A boat with two benches. */
export const rowingBoat = (colour: string): Svg =>
  afloat(
    40,
    15,
    prism(hull(40, 15), 0, 7, colour, '#8a5f41', 0.86) +
      prism(hull(40, 15, 2), 4, 4.5, '#c58f63', '#d9a877') +
      [-8, 4]
        .map((c) =>
          polygon([project(c, -6, 6), project(c + 4, -6, 6), project(c + 4, 6, 6), project(c, 6, 6)], '#f1dcb9'),
        )
        .join(''),
  );

export const motorBoat = (colour: string): Svg =>
  afloat(
    58,
    21,
    prism(hull(58, 21), 0, 9, '#ffffff', '#f3f7f9', 0.84) +
      prism(hull(58, 21), 6.5, 9, colour, '#fbfdfe') +
      cabin(-14, -7, 24, 14, 9, 9, '#ffffff') +
      prism(
        hull(16, 12).map(([c, r]): Place => [c + 17, r]),
        9,
        10.5,
        colour,
      ),
  );

export function sailingBoat(colour: string): Svg {
  // The mast's foot on the deck. The rigging is measured from here in screen units, so within
  // `turned` the hull turns while the sails keep their shape and side.
  const mast = project(-2, 0, 8);
  const [x, y] = mast;
  return afloat(
    52,
    17,
    prism(hull(52, 17), 0, 8, '#ffffff', '#e7c79c', 0.84) +
      prism(hull(52, 17), 5.6, 8, colour, '#e7c79c') +
      rect(x - 1.1, y - 74, 2.2, 74, '#a97b52') +
      path(curve`M${x + 2} ${y - 72}Q${x + 26} ${y - 30} ${x + 24} ${y + 2}L${x + 2} ${y - 8}z`, '#ffffff') +
      path(
        curve`M${x + 2} ${y - 40}Q${x + 18} ${y - 26} ${x + 24} ${y - 14}L${x + 24} ${y - 6}Q${x + 14} ${y - 18} ${x + 2} ${y - 28}z`,
        colour,
      ) +
      path(curve`M${x - 2} ${y - 66}Q${x - 16} ${y - 30} ${x - 20} ${y - 12}L${x - 2} ${y - 4}z`, '#e4eef4') +
      polygon(
        [
          [x, y - 74],
          [x - 10, y - 77],
          [x, y - 81],
        ],
        '#f0425c',
      ),
  );
}

/** For tours on the canal. */
export const tourBoat = (colour: string): Svg =>
  afloat(
    80,
    25,
    prism(hull(80, 25), 0, 10, colour, '#f3e3c8', 0.88) +
      [-26, -14, -2, 10]
        .map((c) =>
          polygon([project(c, -8, 12), project(c + 5, -8, 12), project(c + 5, 8, 12), project(c, 8, 12)], '#3aa0e8'),
        )
        .join('') +
      [
        [-32, -9],
        [-32, 9],
        [20, -9],
        [20, 9],
      ]
        .map(([c, r]) => stroke([project(c, r, 10), project(c, r, 24)], '#ffffff', 1.5))
        .join('') +
      prism(
        [
          [-35, -11],
          [23, -11],
          [23, 11],
          [-35, 11],
        ],
        24,
        26,
        '#ffffff',
        '#fdf6e6',
      ) +
      polygon([project(-35, -4, 26), project(23, -4, 26), project(23, 4, 26), project(-35, 4, 26)], colour),
  );

/** A white ship with decks of cabins. */
export function cruiseShip(long = 210): Svg {
  // The decks mix shares of the length with fixed amounts. The top one loses 4 + 9 from half the
  // width, so the ship has to be longer than 130, where that half is just 13.
  const wide = long * 0.2;
  // `by` moves both ends in and takes 0.3 of itself off each side. At a length of 210, deck(8, 36,
  // 13, 0.5) runs from column -82.3 to 44.5 and reaches 14.6 to either side.
  const deck = (by: number, base: number, high: number, front: number): Svg => {
    const l = long / 2;
    const [c0, c1, r] = [-l * 0.86 + by, l * front - by, wide / 2 - 4 - by * 0.3];
    // Each window takes 9, a gap of 4 and then 5 of glass. Rounding down keeps the last one on the
    // wall: a deck of 126.8 gets 14, which end at 126.
    const windows = Array.from({ length: Math.floor((c1 - c0) / 9) }, (_, n) => {
      const c = c0 + 4 + n * 9;
      return polygon(
        [
          project(c, -r, base + high * 0.3),
          project(c + 5, -r, base + high * 0.3),
          project(c + 5, -r, base + high * 0.75),
          project(c, -r, base + high * 0.75),
        ],
        n % 5 === 2 ? '#ffdb86' : '#86bfe6',
      );
    });
    return (
      prism(
        [
          [c0, -r],
          [c1, -r],
          [c1 + 6, 0],
          [c1, r],
          [c0, r],
        ],
        base,
        base + high,
        '#f7fafb',
        '#ffffff',
      ) + windows.join('')
    );
  };
  const funnel = (c: number): Svg => {
    const [x, y] = project(c, 0, 74);
    return (
      rect(x - 8, y - 26, 16, 26, '#d94a5a') +
      rect(x, y - 26, 8, 26, '#f0647a') +
      rect(x - 8, y - 26, 16, 6, '#24577f') +
      ellipse(x, y - 26, 8, 8 * SLOPE, '#1d3f5c')
    );
  };
  // From the water upwards, each deck standing on the one before: 22 + 14 = 36, 36 + 13 = 49, 49 +
  // 12 = 61. The rear funnel precedes the front one, which is nearer.
  return afloat(
    long,
    wide,
    prism(hull(long, wide), 0, 22, '#1f62b8', '#e7c79c', 0.9) +
      prism(hull(long, wide), 17, 22, '#ffffff', '#e7c79c') +
      deck(0, 22, 14, 0.6) +
      deck(8, 36, 13, 0.5) +
      deck(16, 49, 12, 0.38) +
      deck(30, 61, 11, 0.2) +
      funnel(-long * 0.2) +
      funnel(-long * 0.06),
  );
}

const boxes = ['#f0425c', '#2f8fec', '#ffb81e', '#2fb878', '#ff8a2e', '#8a5fe8', '#4a6488'];

/** A container, standing on a place. */
export function container(c: number, r: number, z: number, n: number): Svg {
  const [w, d, high] = [34, 13, 13];
  // `n` has to be a whole number from 0 up, as a negative remainder would find no colour; hence
  // the absolute value in `cargoShip`.
  const colour = boxes[n % boxes.length];
  const ribs = Array.from({ length: 6 }, (_, k) => {
    const along = c + w * ((k + 0.5) / 6);
    return stroke([project(along, r, z + 1), project(along, r, z + high - 1)], shade(colour, 0.7), 1);
  });
  return (
    prism(
      [
        [c, r],
        [c + w, r],
        [c + w, r + d],
        [c, r + d],
      ],
      z,
      z + high,
      colour,
    ) + ribs.join('')
  );
}

export function cargoShip(long = 240): Svg {
  const wide = long * 0.22;
  const l = long / 2;
  let load = '';
  // At a length of 240 the rows stand at 10.4, -3.6 and -17.6. The step of 14 leaves a gap of 1
  // between containers, which are 13 deep.
  for (let r = wide / 2 - 16; r > -wide / 2; r -= 14) {
    for (let k = 0; k < Math.floor((long * 0.62) / 35); k++) {
      // Multiples of 3 do not change the remainder by 3, so `k` varies the colours but not the
      // height: at 240 the three rows are 2, 3 and 1 high. The 60 added below keeps that remainder
      // from going negative.
      const n = k * 3 + Math.round(r);
      for (let high = 0; high < 1 + ((n + 60) % 3); high++)
        load += container(-l * 0.5 + k * 35, r, 18 + high * 13, Math.abs(n + high * 2));
    }
  }
  const [stern, side] = [-l * 0.94, wide / 2 - 5];
  const storey = (n: number): Svg => {
    // Each storey is shorter at both ends than the one below, 36, 31 and 26 long. Three of them,
    // 13 high, end at 18 + 39 = 57, where the funnel stands.
    const [from, to, base] = [stern + n * 2, stern + 36 - n * 3, 18 + n * 13];
    const pane = (a: Place, b: Place): Svg =>
      polygon(
        [project(...a, base + 4), project(...b, base + 4), project(...b, base + 10), project(...a, base + 10)],
        n === 2 ? '#2f7fd0' : '#5aaee8',
      );
    const panes = [0, 1, 2].map((k) => pane([from + 4 + k * 10, -side], [from + 10 + k * 10, -side]));
    const ahead = [0, 1, 2, 3].map((k) => {
      const step = (2 * side - 4) / 4;
      return pane([to, -side + 3 + k * step], [to, -side + 3 + (k + 0.7) * step]);
    });
    return (
      prism(
        [
          [from, -side],
          [to, -side],
          [to, side],
          [from, side],
        ],
        base,
        base + 13,
        '#ffffff',
        n === 2 ? '#f0425c' : '#ffffff',
      ) +
      panes.slice(0, n ? 2 : 3).join('') +
      ahead.join('')
    );
  };
  const [x, y] = project(stern + 14, 0, 57);
  const funnel =
    rect(x - 7, y - 22, 14, 24, '#1f62b8', 2) +
    rect(x + 1, y - 22, 6, 24, '#174a8c', 1) +
    rect(x - 7, y - 16, 14, 6, '#ffc53d') +
    ellipse(x, y - 22, 7, 7 * SLOPE, '#1d2f4c');
  // The load comes last because it stands nearer to the bow than the storeys: at 240 it begins at
  // column -60, and the lowest storey ends at -76.8.
  return afloat(
    long,
    wide,
    prism(hull(long, wide), 0, 18, '#d83a48', '#b9c6cd', 0.9) +
      prism(hull(long, wide), 10, 18, '#1f5aa0', '#b9c6cd') +
      prism(hull(long, wide), 16, 18, '#ffffff', '#c3d0da') +
      [0, 1, 2].map(storey).join('') +
      funnel +
      load,
  );
}

/**
 * In screen units around (0, 0), so `turned` has no effect on it.
 */
export const buoy = (colour: string): Svg =>
  ellipse(0, 1, 9, 4, '#c8ebf9') +
  rect(-4, -10, 8, 10, colour, 2) +
  rect(-4, -7, 8, 3, '#ffffff') +
  polygon(
    [
      [-3, -10],
      [3, -10],
      [0, -18],
    ],
    colour,
  ) +
  circle(0, -19, 2, '#fff3c0');

/** Three masts under full sail, a golden band along the hull and a cabin at the stern. */
export function tallShip(long = 190): Svg {
  const wide = long * 0.22;
  const l = long / 2;
  const edge = { stroke: INK, 'stroke-width': 1.5, 'stroke-linejoin': 'round' };
  /** Spread across the ship, and full of the wind that comes from behind. */
  const sail = (c: number, low: number, high: number, half: number): Svg => {
    const corner = (side: number, z: number, out: number): Point => project(c, side * half * out, z);
    const [a, b, d, e] = [corner(-1, high, 0.84), corner(1, high, 0.84), corner(1, low, 1), corner(-1, low, 1)];
    // Where the wind pushes the middle of the sail. Its distance from the resting place, on the
    // screen, is what the edges below share in parts.
    const belly = project(c + half * 0.62, 0, (low + high) / 2 - 2);
    const [ox, oy] = project(c, 0, (low + high) / 2);
    const [dx, dy] = [belly[0] - ox, belly[1] - oy];
    // Bends the edge between two corners by `part` of that distance. The curve goes half as far as
    // its control point, so 0.7 moves the middle of the edge by 0.35.
    const q = (one: Point, other: Point, part: number): string =>
      curve`Q${(one[0] + other[0]) / 2 + dx * part} ${(one[1] + other[1]) / 2 + dy * part} ${other[0]} ${other[1]}`;
    const shape = curve`M${a[0]} ${a[1]}` + q(a, b, 0.2) + q(b, d, 0.7) + q(d, e, 0.8) + q(e, a, 0.7) + 'z';
    // The first two edges again, then back over the diagonal: the half in the light. It covers
    // part of the shape's rim, so the outline follows after it.
    const lit = curve`M${a[0]} ${a[1]}` + q(a, b, 0.2) + q(b, d, 0.7) + q(d, a, 0.2) + 'z';
    return path(shape, '#dfe7f4') + path(lit, '#fffdf4') + path(shape, 'none', edge) + stroke([a, b], '#8a5a3a', 2.8);
  };
  const mast = (c: number, high: number, half: number, flag: string): Svg => {
    const [[x, y], deck] = [project(c, 0, high), project(c, 0, 24)];
    const sails = [0, 1, 2].map((n) => {
      // Shares of the height above the water, not above the deck. On the mast of 138 the sails
      // span 33 to 63, 68 to 98 and 102 to 132.
      const [from, to] = [0.24 + n * 0.25, 0.24 + n * 0.25 + 0.22];
      return sail(c, high * from, high * to, half * (1 - n * 0.17));
    });
    return (
      stroke([deck, [x, y - 6]], '#8a5a3a', 3.6) +
      path(curve`M${x} ${y - 6}q9 -5 18 0t18 -1l-5 7q-8 3 -16 0t-15 3z`, flag) +
      sails.join('')
    );
  };
  const jib = (from: number, to: number, high: number): Svg => {
    const [top, fore, aft] = [project(from, 0, high), project(to, 0, 34), project(from + 8, 0, 32)];
    return path(
      curve`M${top[0]} ${top[1]}L${fore[0]} ${fore[1]}Q${(fore[0] + aft[0]) / 2} ${(fore[1] + aft[1]) / 2 - 6} ${aft[0]} ${aft[1]}z`,
      '#fffdf4',
      edge,
    );
  };
  // The golden band's prism also paints a top at 20, across the deck; the next prism covers it and
  // puts the deck back at 26. The masts go from stern to bow, so that nearer sails lie over
  // farther ones.
  return afloat(
    long,
    wide,
    prism(hull(long, wide), 0, 26, '#b5433c', '#e7b983', 0.88) +
      prism(hull(long, wide), 15, 20, '#ffc93a', '#e7b983', 0.99) +
      prism(hull(long, wide), 20, 26, '#7c2f3a', '#e7b983') +
      cabin(-l * 0.98, -wide * 0.42, l * 0.36, wide * 0.84, 26, 15, '#b5433c') +
      stroke([project(l * 0.9, 0, 26), project(l * 1.32, 0, 42)], '#8a5a3a', 4) +
      mast(-l * 0.5, 108, wide * 0.62, '#ffc93a') +
      mast(0, 138, wide * 0.78, '#f0425c') +
      mast(l * 0.46, 116, wide * 0.68, '#ffc93a') +
      jib(l * 0.6, l * 1.26, 92),
  );
}
