/*
 * Builds the animated landmarks of the city. A maker takes what stays fixed, such as colours and
 * sizes, and returns a `Scene`, which draws the whole picture anew for a moment and keeps no state
 * between calls. The moment mostly becomes one of four steps through `Math.floor(moment * 4)`,
 * which picks lit lamps, window seeds or colours; `afloat` follows a sine instead. The parts are
 * `Solid`s, handed to `park` on large plots or straight to `site` on the small one. Whoever lifts
 * a `Solid` has to shift its drawing and its height range together.
 */
import { grown, middle, plan } from './civic.ts';
import { mix, shade } from '../paint/colour.ts';
import { contour } from '../paint/form.ts';
import { type Leaves } from './plants.ts';
import { awning, block, curtain, lined, planter, standing, storeys } from './house.ts';
import { icon, tinted } from '../paint/icon.ts';
import { project, shadow, SLOPE } from '../paint/iso.ts';
import { bench, fountain, lamp } from './parkThings.ts';
import { both, deck, doorway, green, hall, shrub, sign, site, SLAB, trees, FOUR, ONE } from './site.ts';
import { at, circle, curve, path, type Point, rect, type Svg } from '../paint/svg.ts';
import * as civic from './civic.ts';
import type { Solid } from '../paint/stack.ts';

const white = '#ffffff';
const gold = '#f2c14e';

/** A landmark's drawing at a moment of its short loop, from 0 to 1. */
export type Scene = (moment: number) => Svg;

/** Lamps that take turns. */
export const blinking = (
  spots: readonly Point[],
  moment: number,
  r = 3.4,
  colours = ['#ffe27a', '#ff9fb8', '#8fe0ff', '#ffffff'],
): Svg =>
  spots
    .map(([x, y], n) =>
      (n + Math.floor(moment * 4)) % 4 < 2
        ? circle(x, y, r * 1.9, colours[n % colours.length], { 'fill-opacity': 0.3 }) +
          circle(x, y, r, colours[n % colours.length])
        : circle(x, y, r * 0.7, '#c3ccd2'),
    )
    .join('');

/** What a large plot has around its landmark. */
export function park(
  ground: Parameters<typeof site>[1],
  solids: readonly Solid[],
  flat = '',
  leaves: [Leaves, Leaves] = ['linden', 'plane'],
): Svg {
  // Columns and rows of the trees along three sides; the side with the low rows gets planters and
  // lamps instead. Kinds alternate and sizes go 56, 60, 64 by `n % 3`, so changing the order of
  // the list changes the whole border.
  const edge: [number, number][] = [
    [26, 322],
    [92, 330],
    [158, 332],
    [224, 332],
    [290, 330],
    [326, 286],
    [330, 214],
    [330, 140],
    [20, 256],
    [20, 188],
  ];
  return site(
    FOUR,
    ground,
    [
      ...edge.map(([c, r], n) => green(c, r, leaves[n % 2], 56 + (n % 3) * 4)),
      ...[
        planter(40, 14, SLAB, 62, 9, '#f0647a'),
        planter(246, 14, SLAB, 62, 9, '#ffc53d'),
        planter(325, 40, SLAB, 9, 56, '#ff9fb8'),
      ],
      ...[lamp(20, 24), lamp(328, 22), lamp(174, 16)],
      ...solids,
    ],
    flat,
  );
}

/**
 * Flat discs on the ground with one middle; they have to be joined from wide to narrow, or the
 * smaller ones vanish under the larger.
 */
export const ring = (r: number, fill: string): Svg => circle(174, 174, r, fill);
export const pond = (by: number): Svg =>
  rect(by, by, FOUR - 2 * by, FOUR - 2 * by, '#e6d8bc', 60) +
  rect(by + 6, by + 6, FOUR - 2 * by - 12, FOUR - 2 * by - 12, '#5db4e0', 56) +
  rect(by + 18, by + 18, FOUR - 2 * by - 36, FOUR - 2 * by - 36, '#7cc9ef', 46);

/** Anything upright in the middle of its plot, with the city's dark line around it. */
export const upright = (draw: Svg, side = FOUR, radius = 40, high = 200): Solid =>
  standing(side / 2, side / 2, SLAB, radius, high, draw && contour(draw, 3, 2.4) + draw);

/** Somebody drawn about the middle of his feet, so high. */
type Statue = readonly [draw: () => Svg, high: number];

/** A figure of gold, or in its own colours, on a round base. */
function figure(
  thing: string,
  size: number,
  /** `tall` is how much larger it is than others on such a base. */
  options: { colour?: string; metal?: string; sparkle?: number; tall?: number } = {},
): Svg {
  const { colour = '#d8cfbd', metal, sparkle = 0, tall = 1 } = options;
  const r = size * 0.34;
  // The base is 0.28 of the size high, 0.08 plus 0.2, and the icon's lower edge lies another `0.06
  // * tall` of the size above it. For size 176 the base ends near 49 and the icon starts near 60.
  // An empty `thing` adds no icon, which `monumentOf` uses to get the bare base.
  const drawing = thing && icon(thing, (-size * tall) / 2, -size * (0.28 + 1.06 * tall), size * tall);
  const stars: Point[] = [
    [-0.5, -1.2],
    [0.52, -1.05],
    [-0.44, -0.6],
    [0.46, -0.46],
    [0, -1.42],
    [0.3, -1.36],
  ].map(([x, y]) => [x * size, y * size]);
  return (
    civic.drum(0, 0, 0, r * 1.5, size * 0.08, shade(colour, 0.94)).draw +
    civic.drum(0, 0, size * 0.08, r * 1.15, size * 0.2, colour).draw +
    shadow(0, -size * 0.28, r * 0.8, r * 0.3, 0.18) +
    (metal ? tinted(drawing, metal) : drawing) +
    blinking(stars, sparkle, size * 0.022, ['#fff6c9', '#ffffff', '#ffe27a'])
  );
}

/** The same in the middle of its plot; who is drawn as people are has a line of his own. */
function monumentOf(thing: string | Statue, size: number, options: Parameters<typeof figure>[2], high: number): Solid {
  if (typeof thing === 'string') return upright(figure(thing, size, options), FOUR, 60, high);
  const [draw, tall] = thing;
  // The city's line goes around the base and its stars here, before the statue is added, so the
  // statue does not get a second one.
  const base = upright(figure('', size, options), FOUR, 60, high);
  // Scales the statue's own height to `size * tall`: size 142 and a height of 71 give a factor of
  // 2. The feet land on top of the base, 0.28 of the size up.
  const statue = at(0, -size * 0.28, draw(), (size * (options?.tall ?? 1)) / tall);
  const cast = options?.metal ? tinted(statue, options.metal) : statue;
  return { ...base, draw: base.draw + at(...project(FOUR / 2, FOUR / 2, SLAB), cast) };
}

export const monument =
  (thing: string, colour: string, metal?: string): Scene =>
  (moment) =>
    park(
      'plaza',
      [
        upright(figure(thing, 176, { colour, metal, sparkle: moment }), FOUR, 60, 240),
        ...[statuette(84, 84), statuette(264, 84), statuette(84, 264)],
      ],
      ring(118, '#dccba9') + ring(112, '#f8f0e0') + ring(84, mix(colour, white, 0.6)) + ring(79, '#f8f0e0'),
    );

const statuette = (c: number, r: number): Solid => standing(c, r, SLAB, 12, 40, fountain(15));

/** A figure in a garden under snow. */
export const winterGarden =
  (thing: string | Statue, colour: string): Scene =>
  (moment) =>
    park(
      'snow',
      [monumentOf(thing, 158, { colour, sparkle: moment, tall: 1.6 }, 300)],
      ring(118, '#d3e6f3') + ring(110, '#e4f1fa') + ring(84, mix(colour, white, 0.6)) + ring(79, '#e4f1fa'),
      ['frosted', 'frosted'],
    );

/** The signs of the zodiac: a ring of twelve pillars, and stars that come and go. */
export const zodiac =
  (thing: string | Statue, colour: string): Scene =>
  (moment) => {
    const pillars = Array.from({ length: 12 }, (_, n) => {
      // Pillars stand 30 degrees apart, and the extra 0.26, about 15 degrees, keeps them off the
      // lines straight along the row and the column of the middle. The first lands near column
      // 288, row 204.
      const angle = (n * Math.PI) / 6 + 0.26;
      return civic.pillar(
        174 + Math.cos(angle) * 118,
        174 + Math.sin(angle) * 118,
        SLAB,
        5,
        74,
        mix(colour, white, 0.72),
      );
    });
    // A night sky lying flat on the ground, whose seven stars stay put; those that come and go
    // belong to the figure, through `sparkle`. Its edge at 104 stays inside the pillars at 118.
    const sky =
      ring(104, shade(colour, 0.66)) +
      ring(98, shade(colour, 0.5)) +
      [
        [-50, 20],
        [-20, 60],
        [30, 50],
        [62, 10],
        [40, -44],
        [-14, -62],
        [-60, -34],
      ]
        .map(([x, y]) => circle(174 + x, 174 + y, 3.4, '#fff6c9'))
        .join('');
    return park(
      'plaza',
      [monumentOf(thing, 142, { colour, metal: gold, sparkle: moment }, 200), ...pillars],
      ring(138, '#dccba9') + ring(132, '#f8f0e0') + sky,
    );
  };

interface Tower {
  colour: string;
  high: number;
  /** Half of its width at the foot, the waist and the top. */
  widths?: readonly [number, number, number];
  /**
   * Drums instead of square blocks; their windows do not change with the moment.
   */
  round?: boolean;
  top?: 'spire' | 'deck' | 'dome' | 'crown';
  line?: string;
}

/** A tower in stages; its windows light up and go dark. */
export function skyscraper(
  { colour, high, widths = [44, 40, 36], round = false, top = 'deck', line = white }: Tower,
  moment: number,
  c = 174,
  r = 190,
): Solid[] {
  const stages = 6;
  const each = high / stages;
  const solids: Solid[] = [];
  let half = widths[0];
  for (let n = 0; n < stages; n++) {
    // Goes from 0 at the foot to 1 at the top in steps of 0.2. Widths of 44, 40 and 36 give 44,
    // 42.4, 40.8, 39.2, 37.6 and 36; the exact waist, at 0.5, falls between two stages.
    const part = n / (stages - 1);
    half =
      part < 0.5
        ? widths[0] + (widths[1] - widths[0]) * part * 2
        : widths[1] + (widths[2] - widths[1]) * (part - 0.5) * 2;
    const base = SLAB + n * each;
    // A new seed at each step relights the windows. Within the loop a step adds at most 3, so with
    // 5 between stages no two of them share a seed. Below, the extra 0.5 of height makes a stage
    // reach into the next and closes the joint.
    const seed = n * 5 + Math.floor(moment * 4);
    solids.push(
      round
        ? civic.drum(c, r, base, half * 1.1, each + 0.5, colour, { windows: 13, rows: 3, bands: line })
        : block({
            ...plan(c - half, r - half, 2 * half),
            base,
            height: each + 0.5,
            colour,
            wall: curtain(3, { pitch: 13, line: shade(colour, 1.3), seed }),
          }),
    );
    if (!round)
      solids.push(
        block({ ...plan(c - half - 2, r - half - 2, 2 * half + 4), base: base + each, height: 3, colour: line }),
      );
  }
  // The 3 clears the ledge on top of the last square stage. `half` still holds the width of that
  // stage, and the tops are measured by it.
  const z = SLAB + high + 3;
  if (top === 'spire')
    solids.push(civic.drum(c, r, z, half * 0.5, 12, line), civic.spire(c, r, z + 12, half * 0.3, high * 0.34, colour));
  else if (top === 'dome') solids.push(civic.dome(c, r, z, half * 0.9, colour));
  else if (top === 'crown')
    solids.push(civic.drum(c, r, z, half * 0.8, 14, gold), civic.spire(c, r, z + 14, half * 0.6, 34, gold));
  else
    solids.push(
      block({ ...plan(c - half * 0.5, r - half * 0.5, half), base: z, height: 9, colour: line }),
      civic.flag(c, r, z + 9, 30, '#f0425c'),
    );
  return solids;
}

const lobby = (colour: string): Solid[] => {
  const low = plan(98, 92, 152, 168);
  return [hall(low, 24, mix(colour, white, 0.6), storeys(1, { pitch: 17, ledge: white }))];
};

export const tower =
  (what: Tower): Scene =>
  (moment) => {
    // The lobby's walls are 24 high and the tower stands on them, but `skyscraper` starts from the
    // slab. Range and drawing therefore rise by the same 24; with only one of them shifted, the
    // tower would be stacked as if it stood inside the lobby.
    const solids = skyscraper(what, moment).map((solid): Solid => ({
      ...solid,
      height: [solid.height[0] + 24, solid.height[1] + 24],
      draw: at(0, -24, solid.draw),
    }));
    return park('plaza', [...lobby(what.colour), ...solids, standing(174, 52, SLAB, 20, 50, fountain(24))]);
  };

/** Roofs one above the other, as towers of the east have them. */
function pagoda(
  tiers: number,
  colour: string,
  options: { round?: boolean; size?: number; wall?: string } = {},
): Solid[] {
  const { round = false, size = 66, wall = '#fbf1e0' } = options;
  const [c, r] = [174, 184];
  const solids: Solid[] = [];
  let z = SLAB;
  for (let n = 0; n < tiers; n++) {
    const half = size * (1 - (n / tiers) * 0.58);
    const high = 30 - n * 1.5;
    if (round) {
      solids.push(
        civic.drum(c, r, z, half * 1.05, high, wall, { windows: 11 }),
        coneRoof(c, r, z + high, half * 1.5, 24, colour),
      );
    } else {
      const body = plan(c - half, r - half, 2 * half);
      solids.push(
        hall(body, high, wall, storeys(1, { pitch: 15, tall: 0.5, ledge: '#d24a3c' }), z),
        civic.hipRoof(grown(body, 13), z + high, 19, colour, 0.7),
      );
    }
    // The next storey starts below the top of the roof, 13 up a roof of 19 or 15 up a cone of 24,
    // and so hides its upper end. Walls lose 1.5 in height per storey, from 30, so more than 20
    // tiers would leave none.
    z += high + (round ? 15 : 13);
  }
  solids.push(civic.spire(c, r, z + 4, 8, 34, gold));
  return solids;
}

function coneRoof(c: number, r: number, z: number, radius: number, high: number, colour: string): Solid {
  // A circle on the ground is seen as an ellipse, flattened by `SLOPE`. The dark shape is the
  // whole roof, the lighter one covers its right part and the gold line follows the eaves in
  // front. The top is cut off flat, 0.6 of the radius wide, because something stands on it.
  const ry = radius * SLOPE;
  const draw =
    path(
      curve`M${-radius} 0Q${-radius * 0.3} ${-high * 0.4} ${-radius * 0.3} ${-high}h${radius * 0.6}Q${radius * 0.3} ${-high * 0.4} ${radius} 0A${radius} ${ry} 0 0 1 ${-radius} 0z`,
      shade(colour, 0.86),
    ) +
    path(
      curve`M${radius * 0.1} ${ry}Q${radius * 0.1} ${-high * 0.3} ${radius * 0.06} ${-high}h${radius * 0.24}Q${radius * 0.3} ${-high * 0.4} ${radius} 0A${radius} ${ry} 0 0 1 ${radius * 0.1} ${ry}z`,
      colour,
    ) +
    path(curve`M${-radius} 0A${radius} ${ry} 0 0 0 ${radius} 0`, 'none', { stroke: gold, 'stroke-width': 2.4 });
  return standing(c, r, z, radius * 0.7, high, lined(draw));
}

export const temple =
  (tiers: number, colour: string, options: Parameters<typeof pagoda>[2] = {}): Scene =>
  (moment) => {
    const posts = [
      [110, 60],
      [238, 60],
      [110, 92],
      [238, 92],
    ].map(([c, r], n) => {
      // The same rhythm as in `blinking`: lanterns 0 and 1 glow at step 0, then 0 and 3 at step 1,
      // so two of the four are lit at a time. A radius of 0 puts the glow out.
      const glow = (n + Math.floor(moment * 4)) % 4 < 2;
      return standing(
        c,
        r,
        SLAB,
        4,
        40,
        rect(-1.6, -36, 3.2, 36, '#8a4a3a') +
          circle(0, -40, glow ? 13 : 0, '#ffd35c', { 'fill-opacity': 0.35 }) +
          icon('red-paper-lantern', -10, -50, 20),
      );
    });
    const base = block({ ...plan(92, 102, 164, 164), base: SLAB, height: 9, colour: '#efe6d4' });
    // Lifted by the height of the plinth, in range and drawing alike. The steps climb the same 9
    // and end at row 102, where the plinth begins.
    const raised = pagoda(tiers, colour, options).map((solid): Solid => ({
      ...solid,
      height: [solid.height[0] + 9, solid.height[1] + 9],
      draw: at(0, -9, solid.draw),
    }));
    return park(
      'plaza',
      [base, civic.steps(plan(138, 76, 72, 26), 9), ...raised, ...posts],
      rect(150, 250, 48, 98, '#e3d4b8'),
      ['cherry', 'fir'],
    );
  };

/** Towers with pointed roofs around a hall. */
export const castle =
  (wall: string, roofs: string, ghostly = false): Scene =>
  (moment) => {
    const body = plan(96, 110, 156, 132);
    const glass = ghostly ? 0.7 : 0.2;
    // The first four stand on the corners of `body`, which spans columns 96 to 252 and rows 110 to
    // 242, so both have to be moved together. About every 32 of height gets a row of windows: 168
    // gives 5.
    const turrets = (
      [
        [96, 110, 96, 19],
        [252, 110, 112, 21],
        [96, 242, 120, 19],
        [252, 242, 100, 19],
        [174, 184, 168, 27],
      ] as const
    ).flatMap(([c, r, high, radius]) => [
      civic.drum(c, r, SLAB, radius, high, wall, { windows: 7, rows: Math.round(high / 32), bands: shade(wall, 0.8) }),
      civic.spire(c, r, SLAB + high, radius * 1.25, radius * 2.6, roofs),
    ]);
    const keep = [
      hall(
        body,
        58,
        wall,
        both(storeys(2, { pitch: 22, lamps: glass, seed: 3 + Math.floor(moment * 4) }), (side, length, height) =>
          side.isLeft ? civic.arch(length / 2, height, 24, 38, '#5b4132', shade(wall, 1.3)) : '',
        ),
      ),
      civic.hipRoof(grown(body, 4), SLAB + 58, 34, shade(roofs, 0.92), 0.8),
    ];
    // The spire below is 27 * 2.6, about 70 high; a flag planted 68 up sinks its foot into the
    // tip. The colour changes halfway through the loop.
    const flags = [civic.flag(174, 184, SLAB + 168 + 68, 30, moment < 0.5 ? '#f0425c' : '#ff6f83')];
    const extra = ghostly
      ? [
          [60, 60],
          [132, 50],
          [224, 56],
          [292, 70],
        ].map(([c, r]) => standing(c, r, SLAB, 12, 30, icon('jack-o-lantern', -15, -27, 30)))
      : [standing(174, 52, SLAB, 22, 50, fountain(24))];
    return park(
      ghostly ? 'sand' : 'lawn',
      [...keep, ...turrets, ...flags, ...extra],
      rect(160, 236, 28, 112, '#e6d8bc'),
      ghostly ? ['fir', 'maple'] : ['linden', 'cherry'],
    );
  };

/** Something that floats, rocking a little. */
export const afloat =
  (draw: () => Svg, size: number): Scene =>
  (moment) => {
    // One full wave in a loop, so the end meets the beginning. The drawing's offset goes from 2 up
    // to -2 at a quarter and down to 6 at three quarters.
    const sway = Math.sin(moment * 2 * Math.PI);
    // `upright` is called with an empty drawing just for its ranges, and an empty drawing gets no
    // outline; the real one then replaces it. `size` is a scale here, not a length.
    return park(
      'plaza',
      [
        {
          ...upright('', FOUR, 90, 200),
          draw: at(
            ...project(174, 174),
            `<g transform="translate(0 ${(2 - sway * 4).toFixed(1)}) scale(${size})">${draw()}</g>`,
          ),
        },
      ],
      pond(58),
      ['palm', 'linden'],
    );
  };

export const hotel =
  (colour: string, thing: string): Scene =>
  (moment) => {
    // Together they form an L, as the wing ends at row 176 where the main house begins. The decks
    // lie 4 above the height of the walls, because the walls start on the slab.
    const [main, wing] = [plan(70, 176, 208, 96), plan(70, 70, 76, 106)];
    const seed = Math.floor(moment * 4);
    return park(
      'sand',
      [
        hall(main, 130, '#fdf6ea', storeys(7, { pitch: 19, ledge: colour, seed, lamps: 0.3 })),
        deck(main, 134, colour, '#f4ead3'),
        hall(wing, 76, '#fdf6ea', storeys(4, { pitch: 19, ledge: colour, seed: seed + 5, lamps: 0.3 })),
        deck(wing, 80, colour, '#f4ead3'),
        sign(...middle(main), 137, 34, colour, thing),
        ...trees([176, 52, 'palm', 78], [300, 60, 'palm', 82], [306, 148, 'palm', 76]),
      ],
      rect(160, 198, 130, 92, '#ffffff', 30) +
        rect(165, 203, 120, 82, '#5dbfe8', 26) +
        rect(180, 216, 60, 14, '#b5e4f9', 7),
      ['palm', 'palm'],
    );
  };

/** Round houses under domes, as on other worlds. */
export const domes =
  (colour: string, thing: string): Scene =>
  (moment) => {
    // The dome whose `n` plus the step is divisible by 4 lights up: number 0 first, none at the
    // next step, then number 2 and last number 1.
    const dome = (c: number, r: number, radius: number, n: number): Solid[] => [
      civic.drum(c, r, SLAB, radius, radius * 0.5, white, { windows: 11 }),
      civic.dome(
        c,
        r,
        SLAB + radius * 0.5,
        radius,
        (n + Math.floor(moment * 4)) % 4 === 0 ? shade(colour, 1.3) : colour,
      ),
    ];
    return park(
      'plaza',
      [
        ...dome(184, 196, 74, 0),
        ...dome(92, 96, 38, 1),
        ...dome(264, 104, 42, 2),
        sign(174, 60, SLAB, 24, colour, thing),
      ],
      ring(132, '#e3d4b8') + ring(124, '#f8f0e0'),
    );
  };

/** A giant thing as a house, with a door and a shop beside it. */
export const giant =
  (thing: string, colour: string, ground: Parameters<typeof site>[1] = 'plaza'): Scene =>
  (moment) => {
    const low = plan(82, 82, 74, 60);
    // Fourteen times 0.449 is about 6.29, one full turn, so the lamps close into a ring; `SLOPE`
    // flattens it to lie on the ground.
    const glow: Point[] = Array.from({ length: 14 }, (_, n) => [
      Math.cos(n * 0.449) * 118,
      Math.sin(n * 0.449) * 118 * SLOPE,
    ]);
    return park(ground, [
      { ...upright('', FOUR, 20, 2), draw: at(...project(186, 190, SLAB), blinking(glow, moment)) },
      standing(196, 200, SLAB, 60, 220, shadow(10, 4, 92, 34, 0.18) + icon(thing, -106, -196, 212)),
      hall(low, 36, mix(colour, white, 0.4), storeys(1, { pitch: 19, ledge: colour })),
      civic.hipRoof(grown(low, 5), SLAB + 36, 20, colour),
    ]);
  };

/** A house with its door and awnings under the giant thing that it is about. */
export const small =
  (thing: string, colour: string, high = 62): Scene =>
  (moment) => {
    const body = plan(30, 52, 114, 94);
    // Nine lamps along the upper edge of the wall at row 52, 114 / 8 = 14.25 apart. They are
    // projected already, so the `Solid` that carries them adds no shift and claims just a sliver
    // by the corner.
    const lights: Point[] = Array.from({ length: 9 }, (_, n) => project(30 + (n * 114) / 8, 52, SLAB + high));
    const windows = storeys(Math.round(high / 30), { pitch: 21, ledge: colour, lamps: 0.3, seed: 2 });
    const cloth = [colour, white] as const;
    return site(ONE, 'plaza', [
      hall(body, high, mix(colour, white, 0.35), both(windows, doorway(shade(colour, 0.5)))),
      awning(true, { ...body, z: SLAB + 31 }, 8, 106, cloth, { out: 16 }),
      awning(false, { ...body, column: 144, z: SLAB + 31 }, 8, 86, cloth, { out: 16 }),
      deck(body, SLAB + high, colour, mix(colour, white, 0.6)),
      { column: [29, 30], row: [51, 52], height: [SLAB + high - 1, SLAB + high], draw: blinking(lights, moment) },
      standing(...middle(body), SLAB + high + 3, 40, 130, shadow(8, 2, 48, 18, 0.22) + icon(thing, -64, -120, 136)),
      ...trees([16, 20, 'linden', 46], [158, 24, 'cherry', 46], [160, 156, 'linden', 48]),
      shrub(90, 24, 16, '#ffc2d1'),
      bench(50, 18),
    ]);
  };

/**
 * Makes a new tower for each moment, since the colour is all that changes: a round tower does not
 * use the window seed. With three colours the four steps show 0, 1, 2 and 0 again. The list must
 * not be empty, as the remainder by 0 picks no colour.
 */
export const hourglass =
  (colours: readonly string[], widths: readonly [number, number, number], high: number): Scene =>
  (moment) =>
    tower({
      colour: colours[Math.floor(moment * 4) % colours.length],
      high,
      widths,
      round: true,
      top: 'spire',
      line: white,
    })(moment);
