import { cargoShip, cruiseShip, sailingBoat } from './boats.ts';
import * as civic from './civic.ts';
import { grown, middle, plan } from './civic.ts';
import { mix, shade } from './colour.ts';
import { smugglersShip } from './furniture.ts';
import { fountain } from './gardens.ts';
import { tree, type Leaves } from './greens.ts';
import { block, curtain, curve, planter, standing, storeys, type Wall } from './house.ts';
import { icon, tinted } from './icon.ts';
import { project, SLOPE } from './iso.ts';
import { bench, FOUR, lamp, ONE, pavilion, tent, wheelPark } from './publicHouses.ts';
import { both, deck, green, hall, shrub, sign, site, SLAB, trees } from './site.ts';
import type { Solid } from './stack.ts';
import { at, circle, ellipse, path, polygon, rect, stroke, type Point, type Svg } from './svg.ts';

const white = '#ffffff';
const gold = '#f2c14e';

/** A landmark's drawing at a moment of its short loop, from 0 to 1. */
type Scene = (moment: number) => Svg;

export interface Landmark {
  side: number;
  draw: Scene;
  /** How far it reaches above the middle of its ground. */
  high: number;
}

/** Lamps that take turns. */
const blinking = (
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
function park(
  ground: Parameters<typeof site>[1],
  solids: readonly Solid[],
  flat = '',
  leaves: [Leaves, Leaves] = ['linden', 'plane'],
): Svg {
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

const ring = (r: number, fill: string, c = 174, row = 174): Svg => circle(c, row, r, fill);
const pond = (by: number): Svg =>
  rect(by, by, FOUR - 2 * by, FOUR - 2 * by, '#e6d8bc', 60) +
  rect(by + 6, by + 6, FOUR - 2 * by - 12, FOUR - 2 * by - 12, '#5db4e0', 56) +
  rect(by + 18, by + 18, FOUR - 2 * by - 36, FOUR - 2 * by - 36, '#7cc9ef', 46);

/** Anything upright in the middle of its plot. */
const upright = (draw: Svg, side = FOUR, radius = 40, high = 200, z = SLAB): Solid =>
  standing(side / 2, side / 2, z, radius, high, draw);

/** A figure of gold, or in its own colours, on a round base. */
function figure(thing: string, size: number, options: { colour?: string; metal?: string; sparkle?: number } = {}): Svg {
  const { colour = '#d8cfbd', metal, sparkle = 0 } = options;
  const r = size * 0.34;
  const drawing = icon(thing, -size / 2, -size * 1.34, size);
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
    ellipse(0, -size * 0.28, r * 0.8, r * 0.3, '#163a5c', { 'fill-opacity': 0.18 }) +
    (metal ? tinted(drawing, metal) : drawing) +
    blinking(stars, sparkle, size * 0.022, ['#fff6c9', '#ffffff', '#ffe27a'])
  );
}

const monument =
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

/** The signs of the zodiac: a ring of twelve pillars, and stars that come and go. */
const zodiac =
  (thing: string, colour: string): Scene =>
  (moment) => {
    const pillars = Array.from({ length: 12 }, (_, n) => {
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
      [upright(figure(thing, 142, { colour, metal: gold, sparkle: moment }), FOUR, 50, 200), ...pillars],
      ring(138, '#dccba9') + ring(132, '#f8f0e0') + sky,
    );
  };

interface Tower {
  colour: string;
  high: number;
  /** Half of its width at the foot, the waist and the top. */
  widths?: readonly [number, number, number];
  round?: boolean;
  top?: 'spire' | 'deck' | 'dome' | 'crown';
  line?: string;
}

/** A tower in stages; its windows light up and go dark. */
function skyscraper(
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
    const part = n / (stages - 1);
    half =
      part < 0.5
        ? widths[0] + (widths[1] - widths[0]) * part * 2
        : widths[1] + (widths[2] - widths[1]) * (part - 0.5) * 2;
    const base = SLAB + n * each;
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

const tower =
  (what: Tower): Scene =>
  (moment) => {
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
  options: { round?: boolean; size?: number; wall?: string; c?: number; r?: number } = {},
): Solid[] {
  const { round = false, size = 66, wall = '#fbf1e0', c = 174, r = 184 } = options;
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
        hall(body, high, wall, both(storeys(1, { pitch: 15, tall: 0.5, ledge: '#d24a3c' })), z),
        civic.hipRoof(grown(body, 13), z + high, 19, colour, 0.7),
      );
    }
    z += high + (round ? 15 : 13);
  }
  solids.push(civic.spire(c, r, z + 4, 8, 34, gold));
  return solids;
}

function coneRoof(c: number, r: number, z: number, radius: number, high: number, colour: string): Solid {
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
  return standing(c, r, z, radius * 0.7, high, draw);
}

const temple =
  (tiers: number, colour: string, options: Parameters<typeof pagoda>[2] = {}): Scene =>
  (moment) => {
    const posts = [
      [110, 60],
      [238, 60],
      [110, 92],
      [238, 92],
    ].map(([c, r], n) => {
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
    const raised = pagoda(tiers, colour, options).map((solid): Solid => ({
      ...solid,
      height: [solid.height[0] + 9, solid.height[1] + 9],
      draw: at(0, -9, solid.draw),
    }));
    return park(
      'plaza',
      [base, civic.steps(true, plan(138, 76, 72, 26), 9), ...raised, ...posts],
      rect(150, 250, 48, 98, '#e3d4b8'),
      ['cherry', 'fir'],
    );
  };

/** Towers with pointed roofs around a hall. */
const castle =
  (wall: string, roofs: string, ghostly = false): Scene =>
  (moment) => {
    const body = plan(96, 110, 156, 132);
    const glass = ghostly ? 0.7 : 0.2;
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
const afloat =
  (draw: () => Svg, size: number): Scene =>
  (moment) => {
    const sway = Math.sin(moment * 2 * Math.PI);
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

const hotel =
  (colour: string, thing: string): Scene =>
  (moment) => {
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
const domes =
  (colour: string, thing: string): Scene =>
  (moment) => {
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
const giant =
  (thing: string, colour: string, ground: Parameters<typeof site>[1] = 'plaza'): Scene =>
  (moment) => {
    const low = plan(82, 82, 74, 60);
    const glow: Point[] = Array.from({ length: 14 }, (_, n) => [
      Math.cos(n * 0.449) * 118,
      Math.sin(n * 0.449) * 118 * SLOPE,
    ]);
    return park(ground, [
      { ...upright('', FOUR, 20, 2), draw: at(...project(186, 190, SLAB), blinking(glow, moment)) },
      standing(
        196,
        200,
        SLAB,
        60,
        220,
        ellipse(10, 4, 92, 34, '#163a5c', { 'fill-opacity': 0.18 }) + icon(thing, -106, -196, 212),
      ),
      hall(low, 36, mix(colour, white, 0.4), storeys(1, { pitch: 19, ledge: colour })),
      civic.hipRoof(grown(low, 5), SLAB + 36, 20, colour),
    ]);
  };

const small =
  (thing: string, colour: string, high = 62): Scene =>
  (moment) => {
    const body = plan(30, 52, 114, 94);
    const lights: Point[] = Array.from({ length: 9 }, (_, n) => project(30 + (n * 114) / 8, 52, SLAB + high));
    return site(ONE, 'plaza', [
      hall(
        body,
        high,
        mix(colour, white, 0.35),
        storeys(Math.round(high / 30), { pitch: 21, ledge: colour, lamps: 0.3, seed: 2 }),
      ),
      deck(body, SLAB + high, colour, mix(colour, white, 0.6)),
      { column: [29, 30], row: [51, 52], height: [SLAB + high - 1, SLAB + high], draw: blinking(lights, moment) },
      sign(...middle(body), SLAB + high + 3, 33, colour, thing),
      ...trees([16, 20, 'linden', 46], [158, 24, 'cherry', 46], [160, 156, 'linden', 48]),
      shrub(90, 24, 16, '#ffc2d1'),
      bench(50, 18),
    ]);
  };

const clockTower: Scene = (moment) => {
  const body = plan(62, 66, 50);
  const face: Wall = (side, length) => rect(0, 0, length, 3, side.tint(gold)) + civic.clock(length / 2, 26, 17);
  return site(
    ONE,
    'lawn',
    [
      hall(plan(26, 100, 122, 52), 46, '#e6c98f', storeys(2, { pitch: 15, ledge: gold })),
      civic.hipRoof(plan(22, 96, 130, 60), SLAB + 46, 20, '#5d7488', 0.8),
      hall(body, 150, '#e6c98f', both(storeys(5, { pitch: 13, tall: 0.7, ledge: gold, seed: Math.floor(moment * 4) }))),
      hall(grown(body, 3), 50, '#efd9a8', face, SLAB + 150),
      civic.hipRoof(grown(body, 7), SLAB + 200, 44, '#5d7488'),
      civic.spire(87, 91, SLAB + 240, 5, 24, gold),
      ...trees([18, 24, 'linden', 46], [156, 30, 'linden', 46], [134, 26, 'cherry', 42]),
    ],
    rect(80, 120, 15, 54, '#f1e6cb'),
  );
};

const carousel: Scene = (moment) => {
  const horses = Array.from({ length: 6 }, (_, n) => {
    const angle = ((n + moment) / 6) * 2 * Math.PI;
    const [x, y] = [Math.cos(angle) * 44, Math.sin(angle) * 44 * SLOPE];
    return {
      y,
      draw: rect(x - 0.8, y - 58, 1.6, 56, gold) + icon('carousel-horse', x - 14, y - 36 + Math.sin(angle * 3) * 4, 28),
    };
  }).toSorted((a, b) => a.y - b.y);
  const roof = tent(0, 0, 66, ['#f0647a', '#fff3d6']).draw;
  return site(ONE, 'plaza', [
    standing(
      87,
      87,
      SLAB,
      56,
      140,
      civic.drum(0, 0, 0, 66, 8, '#f7d58a', { bands: '#f0647a' }).draw +
        at(0, -8, rect(-5, -60, 10, 60, gold) + horses.map(({ draw }) => draw).join('')) +
        at(0, -54, `<g transform="scale(1 .72)">${roof}</g>`),
    ),
    ...trees([16, 158, 'linden', 48], [158, 158, 'cherry', 48], [158, 16, 'linden', 44], [16, 16, 'cherry', 44]),
  ]);
};

const swingingShip: Scene = (moment) => {
  const angle = Math.sin(moment * 2 * Math.PI) * 24;
  const leg = (x: number): Svg =>
    stroke(
      [
        [x, 0],
        [0, -124],
      ],
      '#e6eef2',
      7,
    );
  return site(ONE, 'plaza', [
    standing(
      87,
      87,
      SLAB,
      50,
      140,
      ellipse(6, 4, 66, 24, '#163a5c', { 'fill-opacity': 0.16 }) +
        at(0, -14, leg(-56) + leg(56)) +
        `<g transform="translate(0 -124) rotate(${angle.toFixed(1)}) translate(0 92) scale(.78)">${smugglersShip()}</g>` +
        at(0, 12, leg(-56) + leg(56)) +
        circle(0, -116, 9, gold),
    ),
    ...trees([16, 158, 'linden', 48], [158, 158, 'plane', 48], [158, 16, 'palm', 52]),
  ]);
};

const wealthGate: Scene = (moment) => {
  const post = (c: number): Solid => block({ ...plan(c, 150, 22), base: SLAB, height: 128, colour: '#d24a3c' });
  const glow: Point[] = Array.from({ length: 10 }, (_, n) => project(70 + n * 24, 148, 132));
  return park('plaza', [
    ...[post(62), post(130), post(204), post(272)],
    block({ ...plan(50, 144, 252, 34), base: 132, height: 14, colour: gold }),
    civic.hipRoof(plan(116, 136, 122, 50), 146, 34, '#3f8f6f', 0.8),
    civic.hipRoof(plan(42, 140, 84, 42), 146, 24, '#3f8f6f', 0.8),
    civic.hipRoof(plan(228, 140, 84, 42), 146, 24, '#3f8f6f', 0.8),
    { column: [50, 52], row: [142, 143], height: [131, 132], draw: blinking(glow, moment) },
    sign(174, 84, SLAB, 30, '#d24a3c', 'wrapped-gift'),
  ]);
};

const arch: Scene = (moment) => {
  const body = plan(84, 140, 180, 70);
  const front: Wall = (side, length, height) =>
    side.isLeft
      ? civic.arch(length / 2, height, 56, 104, '#c9b48c', white) +
        civic.arch(length / 2 + 5, height, 46, 98, '#a99673') +
        civic.arch(length * 0.16, height, 24, 62, '#c9b48c', white) +
        civic.arch(length * 0.84, height, 24, 62, '#c9b48c', white) +
        rect(0, 26, length, 3, white)
      : civic.arch(length / 2, height, 30, 84, '#c9b48c', white) + rect(0, 26, length, 3, white);
  return park(
    'plaza',
    [
      hall(body, 140, '#efe2c4', front),
      block({ ...grown(body, 6), base: SLAB + 140, height: 10, colour: '#fbf4e4' }),
      hall(grown(body, -6), 16, '#efe2c4', (side, length) => rect(8, 5, length - 16, 2, side.tint(white)), SLAB + 150),
      civic.flag(174, 175, SLAB + 166, 40, moment < 0.5 ? '#3aa0e8' : '#5bb4f0'),
    ],
    ring(140, '#dccba9') + ring(132, '#f8f0e0'),
  );
};

const cathedral: Scene = (moment) => {
  const nave = plan(118, 96, 112, 176);
  const bell = (c: number): Solid[] => [
    hall(plan(c, 74, 50), 146, '#ecdfc8', both(storeys(3, { pitch: 25, tall: 0.7, ledge: white, lamps: 0.2 }))),
    block({ ...plan(c - 3, 71, 56), base: SLAB + 146, height: 7, colour: '#fbf4e4' }),
  ];
  const rose: Wall = (side, length, height) =>
    side.isLeft
      ? circle(length / 2, height * 0.34, 19, white) +
        circle(length / 2, height * 0.34, 16, ['#a685dc', '#3aa0e8', '#f0647a', '#ffc53d'][Math.floor(moment * 4)]) +
        civic.arch(length / 2, height, 26, 46, '#7a5a44', white)
      : '';
  return park(
    'lawn',
    [
      hall(nave, 84, '#e7d8bd', storeys(1, { pitch: 24, tall: 0.66 })),
      civic.gableRoof(grown(nave, 4), SLAB + 84, 50, '#5d7488', true, '#e7d8bd'),
      ...bell(96),
      ...bell(202),
      hall(plan(146, 76, 56, 22), 96, '#ecdfc8', rose),
      civic.spire(174, 200, SLAB + 128, 9, 70, '#5d7488'),
    ],
    rect(150, 268, 48, 80, '#e6d8bc'),
  );
};

const stadium: Scene = (moment) => {
  const oval = (r: number, up: number, fill: string): Svg => ellipse(0, -up, r, r * SLOPE, fill);
  const mesh = Array.from({ length: 26 }, (_, n) => {
    const angle = Math.PI - (n * Math.PI) / 25;
    const [x, y] = [Math.cos(angle) * 150, Math.sin(angle) * 150 * SLOPE];
    return stroke(
      [
        [x, y],
        [x * 0.96 + (n % 2 ? 12 : -12), y * 0.96 - 52],
      ],
      white,
      2,
    );
  });
  const lights: Point[] = Array.from({ length: 16 }, (_, n) => [
    Math.cos(n * 0.393) * 140,
    Math.sin(n * 0.393) * 140 * SLOPE - 52,
  ]);
  return park('plaza', [
    {
      ...upright('', FOUR, 110, 80),
      draw: at(
        ...project(174, 174, SLAB),
        civic.drum(0, 0, 0, 150, 52, '#c9d3da').draw +
          mesh.join('') +
          oval(150, 52, '#e6edf1') +
          oval(118, 44, '#f0647a') +
          oval(104, 36, '#f4f7f9') +
          oval(90, 28, '#f0647a') +
          oval(76, 18, '#7fcf6a') +
          oval(70, 18, '#8edb76') +
          blinking(lights, moment),
      ),
    },
  ]);
};

const loopTower: Scene = (moment) => {
  const seed = Math.floor(moment * 4);
  const glass = (n: number) => curtain(n, { pitch: 13, seed, line: '#8fa7b6' });
  return park('plaza', [
    hall(plan(110, 200, 50), 190, '#5d7488', glass(12)),
    hall(plan(216, 110, 50), 190, '#5d7488', glass(12)),
    hall(plan(110, 110, 50, 90), 46, '#5d7488', glass(3)),
    hall(plan(160, 110, 56, 50), 46, '#5d7488', glass(3)),
    hall(plan(110, 200, 156, 50), 46, '#6f8799', glass(3), SLAB + 190),
    hall(plan(216, 110, 50, 90), 46, '#6f8799', glass(3), SLAB + 190),
  ]);
};

const twins: Scene = (moment) => {
  const one = (c: number, r: number): Solid[] =>
    skyscraper(
      { colour: '#8fb4cc', high: 228, widths: [36, 33, 22], round: true, top: 'spire', line: '#eef4f7' },
      moment,
      c,
      r,
    );
  const bridge = block({
    ...plan(128, 168, 92, 12),
    base: 118,
    height: 12,
    colour: '#dbe7ee',
    wall: (side, length) => rect(4, 3, length - 8, 6, side.glass),
  });
  return park('plaza', [...one(112, 172), bridge, ...one(238, 172), standing(174, 60, SLAB, 20, 40, fountain(24))]);
};

const balloons: Scene = (moment) => {
  const sway = Math.sin(moment * 2 * Math.PI) * 5;
  const colours = ['#f0647a', '#ffc53d', '#3aa0e8', '#4cc38a', '#9a7be0', '#f59a45'];
  const bunch = Array.from({ length: 19 }, (_, n) => {
    const [x, y] = [Math.cos(n * 2.4) * Math.sqrt(n) * 15 + sway, -214 - 46 + Math.sin(n * 2.4) * Math.sqrt(n) * 14];
    return (
      stroke(
        [
          [0, -112],
          [x, y + 14],
        ],
        '#b9c6cd',
        0.8,
      ) +
      ellipse(x, y, 14, 17, colours[n % 6]) +
      ellipse(x - 4, y - 6, 4, 5, white, { 'fill-opacity': 0.6 })
    );
  });
  const house = plan(140, 150, 68, 60);
  return park(
    'lawn',
    [
      hall(house, 48, '#f7dfae', storeys(1, { pitch: 22, ledge: white })),
      civic.gableRoof(grown(house, 6), SLAB + 48, 32, '#9a7be0', true, '#f7dfae', 'red-heart'),
      {
        column: [173, 175],
        row: [179, 181],
        height: [SLAB + 84, 400],
        draw: at(...project(174, 180, SLAB), bunch.join('')),
      },
    ],
    rect(164, 198, 20, 150, '#f1e6cb'),
  );
};

const village: Scene = (moment) => {
  const cabin = (c: number, r: number, colour: string): Solid[] => [
    hall(plan(c, r, 58, 48), 34, '#a8703f', storeys(1, { pitch: 18, lamps: 0.8 })),
    civic.gableRoof(plan(c - 5, r - 5, 68, 58), SLAB + 34, 28, '#f4f8fa', true, colour, 'wrapped-gift'),
  ];
  const lights: Point[] = [
    [-30, -30],
    [-16, -62],
    [20, -46],
    [6, -88],
    [34, -20],
    [-8, -18],
    [-4, -112],
  ];
  return park(
    'lawn',
    [
      ...cabin(60, 190, '#d24a3c'),
      ...cabin(210, 90, '#3f8f6f'),
      ...cabin(60, 80, '#3a8fd0'),
      standing(
        210,
        216,
        SLAB,
        24,
        170,
        tree('fir', 150) + blinking(lights, moment) + icon('glowing-star', -14, -172, 28),
      ),
      standing(160, 110, SLAB, 10, 50, icon('snowman', -20, -42, 40)),
    ],
    rect(0, 0, FOUR, FOUR, '#eef6fa', 10),
    ['fir', 'fir'],
  );
};

const playground: Scene = (moment) => wheelPark(moment);

const hourglass =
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

const waterPark: Scene = () => {
  const slides = ['#f0647a', '#ffc53d', '#4cc38a'].map((colour, n): Solid => {
    const c = 96 + n * 62;
    const [x, y] = project(c, 268, 110);
    const way = curve`M${x} ${y}q34 40 0 62t-26 66`;
    const lane = (fill: string, width: number): Svg =>
      path(way, 'none', { stroke: fill, 'stroke-width': width, 'stroke-linecap': 'round' });
    return {
      column: [c - 10, c + 10],
      row: [190, 280],
      height: [SLAB, 120],
      draw:
        stroke([project(c, 276, SLAB), project(c, 276, 112)], '#9fb0bb', 5) +
        lane(shade(colour, 0.8), 19) +
        lane(colour, 15) +
        lane('#c8ecfb', 6),
    };
  });
  const pool =
    rect(50, 130, 250, 170, white, 50) +
    rect(56, 136, 238, 158, '#5dbfe8', 46) +
    rect(74, 154, 202, 122, '#7fd0f2', 36);
  return park('sand', slides, pool, ['palm', 'palm']);
};

/** A flag on the square's pole. */
export const wavingFlag: Scene = (moment) => {
  const [x, y] = project(174, 174, 140);
  const wave = (from: number): number => Math.sin((moment + from) * 2 * Math.PI) * 5;
  return (
    path(
      curve`M${x + 4} ${y}C${x + 34} ${y + wave(0)} ${x + 62} ${y - wave(0.2)} ${x + 96} ${y + wave(0.5)}v58C${x + 62} ${y + 58 - wave(0.2)} ${x + 34} ${y + 58 + wave(0)} ${x + 4} ${y + 58}z`,
      '#e8394f',
    ) + icon('star', x + 14, y + 10 + wave(0) * 0.4, 24)
  );
};

/** Lamps around a landmark whose house does not move. */
export const lampsAround =
  (side: number): Scene =>
  (moment) => {
    const edge = Array.from({ length: 16 }, (_, n): Point => {
      const angle = (n / 16) * 2 * Math.PI;
      return project(side / 2 + Math.cos(angle) * side * 0.45, side / 2 + Math.sin(angle) * side * 0.45, SLAB + 4);
    });
    return blinking(edge, moment);
  };

const four = (draw: Scene, high = 330): Landmark => ({ side: FOUR, draw, high });
const one = (draw: Scene, high = 190): Landmark => ({ side: ONE, draw, high });

/** Landmarks by their type. */
export const landmarks: Record<number, Landmark> = {
  2051: one(small('telescope', '#5a6ab8')),
  2052: one(small('tropical-fish', '#3aa0e8')),
  2053: one(small('hotel', '#c96c7c', 92)),
  2054: one(small('honey-pot', '#f0b04a')),
  2055: one((moment) =>
    site(ONE, 'plaza', [
      upright(
        civic.drum(0, 0, 0, 46, 14, '#c3d0d8').draw +
          blinking(
            [
              [-40, -4],
              [0, 22],
              [40, -4],
            ],
            moment,
          ),
        ONE,
        40,
        30,
      ),
      ...trees([16, 16, 'linden', 44], [158, 158, 'linden', 48], [16, 158, 'cherry', 46], [158, 16, 'cherry', 44]),
    ]),
  ),
  2056: one((moment) =>
    site(ONE, 'plaza', [
      upright(
        civic.drum(0, 0, 0, 46, 14, gold).draw +
          blinking(
            [
              [-40, -4],
              [0, 22],
              [40, -4],
            ],
            moment,
          ),
        ONE,
        40,
        30,
      ),
      ...trees([16, 16, 'linden', 44], [158, 158, 'linden', 48], [16, 158, 'cherry', 46], [158, 16, 'cherry', 44]),
    ]),
  ),
  2057: one(swingingShip),
  2058: one(carousel),
  2059: one(small('counterclockwise-arrows-button', '#4f8fd0', 120), 260),
  2060: one((moment) => `<g transform="scale(.5)">${castle('#f7dbe6', '#7a8fe0')(moment)}</g>`),
  2061: one(small('ringed-planet', '#7a5fc0')),
  2062: one(small('sauropod', '#4fae62')),
  2063: one(small('microscope', '#4fa0b4')),
  2064: one(small('bowling', '#e8745a')),
  2065: one(small('circus-tent', '#f0647a')),
  2066: one(small('soft-ice-cream', '#f7a9bf', 48)),
  2067: four(waterPark, 260),
  2068: one(clockTower, 330),
  2069: one(small('banana', '#f7cf3f', 120), 260),
  2080: four(monument('trophy', '#4cae68')),
  2081: four((moment) =>
    park(
      'lawn',
      [
        pavilion(174, 174, '#e0566c', 60),
        ...trees(
          [90, 90, 'cherry', 96],
          [260, 96, 'cherry', 104],
          [96, 262, 'cherry', 104],
          [256, 262, 'cherry', 112],
          [174, 60, 'cherry', 84],
        ),
        {
          ...upright('', FOUR, 1, 1),
          height: [300, 301],
          draw: at(
            ...project(174, 174),
            blinking(
              [
                [-90, -60],
                [-30, -120],
                [60, -90],
                [110, -30],
                [-120, 10],
                [20, -20],
              ],
              moment,
              3,
              ['#ffc2d6', '#ffdfe9'],
            ),
          ),
        },
      ],
      ring(96, '#f1e6cb'),
      ['cherry', 'cherry'],
    ),
  ),
  2082: four((moment) =>
    park('plaza', [{ ...upright('', FOUR, 80, 120), draw: at(...project(174, 174), lotusHall(moment)) }], pond(50), [
      'linden',
      'cherry',
    ]),
  ),
  2083: four((moment) =>
    park('lawn', [{ ...upright('', FOUR, 90, 120), draw: at(...project(174, 174), magpieBridge(moment)) }], pond(56), [
      'cherry',
      'linden',
    ]),
  ),
  2084: four(monument('trophy', gold)),
  2085: four(castle('#c9b48c', '#5a4f86'), 400),
  2086: four((moment) =>
    park(
      'plaza',
      [
        block({ ...plan(120, 120, 108), base: SLAB, height: 16, colour: '#efe4cd' }),
        civic.pillar(174, 174, SLAB + 16, 8, 120, '#f6f2e8'),
        sign(174, 80, SLAB, 28, '#d24a3c', 'star'),
      ],
      ring(130, '#d9694f') + ring(122, '#f8f0e0'),
    ),
  ),
  2087: four(hotel('#c98a64', 'palm-tree')),
  2088: four(temple(2, '#5a6ab8', { size: 84, wall: '#f2ecfb' })),
  2089: four(arch),
  2090: four(castle('#8d7f9c', '#4c4374', true), 400),
  2091: four(cathedral, 380),
  2092: four(zodiac('scorpion', '#8a4f9c')),
  2093: four(twins, 460),
  2094: four(zodiac('bow-and-arrow', '#c9694f')),
  2095: four(giant('wrapped-gift', '#f0647a')),
  2096: four(monument('man-superhero', '#3a6fc0')),
  2097: four(hourglass(['#a685dc', '#f0647a', '#ffc53d', '#4cc38a'], [50, 22, 34], 330), 560),
  2098: four(wealthGate),
  2099: four(zodiac('goat', '#5f8f6f')),
  2100: four(domes('#4fb4d8', 'tropical-fish')),
  2101: four(giant('slot-machine', '#d24a5a')),
  2102: four(monument('money-bag', '#d24a3c', gold)),
  2103: four(monument('dragon-face', '#d24a3c')),
  2104: four(monument('airplane', '#4f8fd0')),
  2105: four(giant('red-paper-lantern', '#d24a3c')),
  2106: four(giant('dumpling', '#c98a64')),
  2107: four(tower({ colour: '#7a5fc0', high: 190, top: 'crown' }), 420),
  2108: four(domes('#b9a98c', 'rock')),
  2109: four(giant('crescent-moon', '#5a6ab8')),
  2110: four(tower({ colour: '#4fa0b4', high: 260, widths: [46, 30, 44], top: 'crown' }), 480),
  2111: four(tower({ colour: '#d24a3c', high: 250, widths: [34, 40, 56], line: gold }), 440),
  2112: four(hotel('#4fa07f', 'mountain')),
  2113: four(afloat(smugglersShip, 1.5)),
  2114: four(balloons, 420),
  2115: four(stadium, 260),
  2116: four(castle('#6b5a7c', '#a83a4a', true), 400),
  2117: four(zodiac('people-hugging', '#f0b04a')),
  2118: four(temple(3, '#4fa0b4')),
  2119: four(zodiac('crab', '#d9694f')),
  2120: four(giant('candle', '#f0b04a')),
  2121: four(zodiac('lion', '#e0a93c')),
  2122: four(playground, 360),
  2123: four(giant('hibiscus', '#f0647a', 'lawn')),
  2124: four(afloat(() => sailingBoat('#f0647a'), 2.7)),
  2125: four(playground, 360),
  2126: four(giant('glowing-star', '#7a8fe0')),
  2127: four(hotel('#7a8fe0', 'cityscape')),
  2128: four(loopTower, 420),
  2129: four(giant('rabbit', '#7a8fe0')),
  2130: four(zodiac('woman-fairy', '#7fbf8f')),
  2131: four(tower({ colour: '#9a7be0', high: 280, widths: [52, 36, 14], top: 'spire' }), 540),
  2132: four(hotel('#3fa9b8', 'beach-with-umbrella')),
  2133: four(castle('#7c6a94', '#2f2a4a', true), 400),
  2134: four(tower({ colour: '#e0566c', high: 210, widths: [46, 38, 46], top: 'crown' }), 420),
  2135: four(tower({ colour: '#3a8fd0', high: 210, widths: [46, 38, 46], top: 'crown' }), 420),
  2136: four(zodiac('balance-scale', '#4f8fd0')),
  2137: four(monument('turkey', '#c98a64')),
  2138: four(hourglass(['#3c4a56', '#f4f7f9'], [42, 38, 32], 260), 500),
  2139: four(domes('#7a8fe0', 'robot')),
  2140: four(village, 300),
  2141: four(temple(7, '#3f9c8a', { size: 48, wall: '#bfe3dc' }), 480),
  2142: four(giant('crescent-moon', '#e0a93c', 'sand')),
  2143: four(giant('rose', '#e0566c', 'lawn')),
  2144: four(temple(3, '#3a6fc0', { round: true, size: 76, wall: '#d9694f' })),
  2145: four(zodiac('amphora', '#3fa9d0')),
  2146: four(monument('pig', '#d24a3c', gold)),
  2147: four(afloat(() => icon('swan', -60, -104, 120), 1.6)),
  2148: four(zodiac('fish', '#4f8fd0')),
  2149: four(tower({ colour: '#8fb4cc', high: 280, widths: [50, 44, 26], top: 'deck' }), 480),
  2150: four(tower({ colour: '#3a8fd0', high: 220, widths: [44, 40, 34], round: true, top: 'dome' }), 420),
  2151: four(zodiac('ram', '#c96c7c')),
  2152: four(zodiac('ox', '#a8703f')),
  2153: four(giant('musical-keyboard', '#3c4a56')),
  2154: four(monument('woman-fairy', '#a685dc')),
  2155: four(temple(5, gold, { round: true, size: 70, wall: '#fbe7b0' }), 420),
  2156: four(giant('snowman', '#5fb4e4', 'lawn')),
  2157: four(monument('mouse', '#d24a3c', gold)),
  2158: four(afloat(() => cruiseShip(180), 1)),
  2159: four(afloat(() => cargoShip(180), 1)),
  2160: four(tower({ colour: '#4cae8c', high: 200, top: 'dome' }), 400),
};

function lotusHall(moment: number): Svg {
  const petal = (angle: number, long: number, fill: string): Svg =>
    `<g transform="scale(1 .66) rotate(${angle})">${path(curve`M0 0Q${-long * 0.3} ${-long * 0.55} 0 ${-long}Q${long * 0.3} ${-long * 0.55} 0 0z`, fill)}</g>`;
  const ringOf = (long: number, fill: string, turn: number): Svg =>
    Array.from({ length: 10 }, (_, n) => petal(n * 36 + turn, long, n % 2 ? fill : shade(fill, 1.25))).join('');
  return (
    ringOf(128, '#f48fb1', 0) +
    at(0, -12, ringOf(100, '#f8b0c8', 18)) +
    at(0, -26, ringOf(72, '#fccfe0', 0)) +
    civic.drum(0, 0, 26, 30, 34, '#fff6da', { windows: 9 }).draw +
    at(0, -60, civic.dome(0, 0, 0, 30, gold).draw) +
    blinking(
      [
        [-110, -10],
        [-60, 44],
        [0, 66],
        [60, 44],
        [110, -10],
      ],
      moment,
    )
  );
}

function magpieBridge(moment: number): Svg {
  const at2 = (part: number, side: number, up = 0): Point =>
    project((part * 2 - 1) * 140, side, 8 + 62 * (1 - (part * 2 - 1) ** 2) + up);
  const parts = Array.from({ length: 25 }, (_, n) => n / 24);
  const band = (side: number, up: number, down: number, fill: string): Svg =>
    polygon(
      [...parts.map((part) => at2(part, side, up)), ...parts.toReversed().map((part) => at2(part, side, down))],
      fill,
    );
  const rail = (side: number): Svg =>
    parts.map((part) => stroke([at2(part, side), at2(part, side, 18)], white, 2.4)).join('') +
    stroke(
      parts.map((part) => at2(part, side, 18)),
      '#d9694f',
      5,
    );
  const lanterns = [0.1, 0.3, 0.5, 0.7, 0.9].map((part, n) => {
    const [x, y] = at2(part, -22, 40);
    return (
      ((n + Math.floor(moment * 4)) % 2 ? circle(x, y, 16, '#ffd35c', { 'fill-opacity': 0.35 }) : '') +
      icon('red-paper-lantern', x - 12, y - 12, 24)
    );
  });
  return (
    rail(22) +
    parts
      .slice(1)
      .map((part, n) =>
        polygon([at2(parts[n], 22), at2(part, 22), at2(part, -22), at2(parts[n], -22)], n % 2 ? '#f3e6cd' : '#e7d6b6'),
      )
      .join('') +
    band(-22, 0, -16, '#d8c6a4') +
    rail(-22) +
    lanterns.join('')
  );
}
