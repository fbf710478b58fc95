// The house at the head of a company: ivory and gold, in steps up to a golden dome.
import * as civic from './civic.ts';
import { grown, middle, plan, type Plan } from './civic.ts';
import { block, LINE, lined, row, standing, type Wall } from './house.ts';
import { SLOPE } from '../paint/iso.ts';
import { fountain } from './parkThings.ts';
import { both, deck, green, hall, ONE, shrub, site, SLAB } from './site.ts';
import type { Solid } from '../paint/stack.ts';
import { circle, curve, path, rect, times, type Svg } from '../paint/svg.ts';
import { visitors } from './townFronts.ts';

/**
 * Keep six hex digits here and in ivory: side.tint cuts the text into pairs, and a short form such
 * as #fc2 would end in NaN.
 */
export const gold = { plain: '#ffc52e', deep: '#d98f16', light: '#ffe88a' } as const;
export const ivory = '#fff3d6';
export const red = '#e8304a';

/** Tall windows between golden pillars, from the foot of a wall to its top. */
export const bays =
  (floors: number, pitch = 13): Wall =>
  (side, length, height) => {
    // With a height of 62 and two floors, each is 31: a window starts 6.2 down and is 22.3 tall,
    // leaving 2.5 below it. Under 13 a storey, the ledge of 2.6, painted last, would run over the
    // window tops.
    const each = height / floors;
    // The pitch is only a wish: a length of 102 at 13 gives 8 bays of 12.75, so they fill the wall
    // exactly. Even the shortest wall gets two.
    return (
      row(length, Math.max(2, Math.round(length / pitch)), 0.62, (x, wide) =>
        times(floors, (n) => {
          const top = n * each + each * 0.2;
          const tall = each * 0.72;
          return (
            rect(x - 1.2, top - 1.2, wide + 2.4, tall + 2.4, side.tint(gold.plain), 2) +
            rect(x, top, wide, tall, side.glass, 1.2) +
            path(curve`M${x} ${top + tall * 0.62}L${x + wide} ${top + tall * 0.1}V${top}H${x}z`, side.shine)
          );
        }),
      ) + times(floors, (n) => rect(0, n * each, length, 2.6, side.tint(gold.plain)))
    );
  };

/** A golden dome on a ring of windows, with a flag on its top. */
export function goldenDome(column: number, line: number, base: number, r: number): Solid[] {
  const ring = r * 0.46;
  const high = r * 1.16;
  const ry = r * SLOPE;
  // One outline of the dome, narrowed by k and moved to x but kept at full height. Its foot is the
  // near half of an ellipse, at y 0.
  const shell = (k: number, x: number, fill: string): Svg =>
    path(
      curve`M${x - r * k} 0C${x - r * k} ${-high * 0.72} ${x - r * k * 0.52} ${-high * 0.96} ${x} ${-high}C${x + r * k * 0.52} ${-high * 0.96} ${x + r * k} ${-high * 0.72} ${x + r * k} 0A${r * k} ${ry * k} 0 0 1 ${x - r * k} 0z`,
      fill,
    );
  // Up is negative here too. For r 25 the dome ends at -29, top is -34 and the flag's tip is at
  // -57.75. The pole runs down to -30, where the ball painted after it hides its end.
  const top = -high - r * 0.2;
  const mast = r * 0.95;
  // Only the widest shell gets the dark line. The lighter ones lie over it, each further left,
  // towards the sun: for r 25 the second spans -24 to 18 of -25 to 25, so deep gold stays visible
  // on the right.
  const draw =
    lined(shell(1, 0, gold.deep)) +
    shell(0.84, -r * 0.12, gold.plain) +
    shell(0.4, -r * 0.3, gold.light) +
    shell(0.13, -r * 0.36, '#fffbe2') +
    path(curve`M${r * 0.3} ${-high * 0.88}Q${r * 0.62} ${-high * 0.5} ${r * 0.56} ${ry * 0.8}`, 'none', {
      stroke: gold.deep,
      'stroke-width': 1.4,
    }) +
    rect(-1.4, top - mast, 2.8, mast + 4, ivory, 1, { stroke: LINE, 'stroke-width': 1.6 }) +
    circle(0, top + 2, r * 0.15, gold.light, { stroke: LINE, 'stroke-width': 1.8 }) +
    path(
      curve`M1 ${top - mast}q${mast * 0.28} ${mast * 0.1} ${mast * 0.5} 0t${mast * 0.44} 0v${mast * 0.52}q${-mast * 0.22} ${mast * 0.1} ${-mast * 0.44} 0t${-mast * 0.5} 0z`,
      red,
      { stroke: LINE, 'stroke-width': 2, 'stroke-linejoin': 'round' },
    );
  // The dome's drawing has its foot at y 0, so it must stand at base + ring, exactly where the
  // drum ends.
  return [
    civic.drum(column, line, base, r * 0.94, ring, ivory, { windows: 9, bands: gold.plain, roof: ivory }),
    standing(column, line, base + ring, r * 0.9, high + mast, draw),
  ];
}

/** A small one for the corner of a roof. */
export const turret = (column: number, line: number, z: number): Solid[] => [
  civic.drum(column, line, z, 9, 15, ivory, { windows: 4, bands: gold.plain, roof: ivory }),
  civic.dome(column, line, z + 15, 10, gold.plain, { tall: 1.3 }),
];

/** A storey of the tower, with a golden ledge that its roof lies behind. */
export const tier = (at: Plan, base: number, high: number, floors: number, floor: string = ivory): Solid[] => [
  hall(at, high, ivory, bays(floors), base),
  deck(at, base + high, gold.plain, floor, 5),
];

/** Steps, four pillars and a golden gable before the door. */
export function porch(column: number, line: number): Solid[] {
  const [half, out] = [29, 22];
  // Here line is the row of the wall behind the porch; smaller rows lie nearer the viewer, so the
  // floor and then the steps reach out from it by subtraction.
  const base = plan(column - half, line - out, 2 * half, out);
  // The heights build on each other: the floor is 9 thick, the pillars start at SLAB + 9, and
  // their 32 brings the gable to SLAB + 41. The two inner pillars stand 20 apart to leave the door
  // free.
  return [
    civic.steps(plan(column - half, line - out - 14, 2 * half, 14), 9, 3, ivory),
    block({ ...base, base: SLAB, height: 9, colour: ivory }),
    ...[-half + 5, -10, 10, half - 5].map((c) => civic.pillar(column + c, line - out + 5, SLAB + 9, 4, 32, '#fffaf0')),
    civic.gableRoof(grown(base, 2), SLAB + 41, 17, gold.plain, true, ivory),
  ];
}

/** Doors of gold under an arch, in the middle of the wall towards the forecourt. */
export const portal: Wall = (side, length, height) =>
  side.isLeft
    ? civic.arch(length / 2, height, 34, height * 0.94, ivory, gold.deep) +
      civic.arch(length / 2, height, 25, height * 0.8, gold.plain, LINE) +
      rect(length / 2 - 0.8, height * 0.3, 1.6, height * 0.7, gold.deep) +
      circle(length / 2 - 4, height * 0.66, 1.6, '#fff8dc') +
      circle(length / 2 + 4, height * 0.66, 1.6, '#fff8dc')
    : '';

export function headquarters(): Svg {
  // All three footprints share the middle column 87, as 14 + 146 / 2 shows. The porch and the
  // carpet repeat that number by hand, so moving the podium means moving them as well.
  const [podium, main, upper] = [plan(14, 70, 146, 92), plan(36, 84, 102, 66), plan(54, 96, 66, 44)];
  const [c, r] = middle(upper);
  // Each level is the wall below plus 4 for its deck: 38 + 4, 62 + 4 and 38 + 4 give 46, 112 and
  // 154. A wall height changed in the list below must change here too, or the parts above float or
  // sink.
  const [first, second, third] = [SLAB + 42, SLAB + 42 + 66, SLAB + 42 + 66 + 42];
  // The turrets stand 8 in from the podium's edges, at three corners; the back one, at (22, 154),
  // has none.
  return site(
    ONE,
    'plaza',
    [
      hall(podium, 38, ivory, both(bays(1, 18), portal)),
      deck(podium, first - 4, gold.plain, '#8ed25c'),
      ...tier(main, first, 62, 2),
      ...tier(upper, second, 38, 1),
      ...goldenDome(c, r, third, 25),
      ...[turret(22, 78, first), turret(152, 78, first), turret(152, 154, first)].flat(),
      ...[
        shrub(60, 76, 12, '#ff7fa6', first),
        shrub(86, 76, 12, '#ff7fa6', first),
        shrub(112, 76, 12, '#ff7fa6', first),
      ],
      ...porch(87, 70),
      ...[standing(34, 36, SLAB, 20, 40, fountain(23)), standing(140, 36, SLAB, 20, 40, fountain(23))],
      ...[civic.flag(14, 14, SLAB, 58, red), civic.flag(150, 12, SLAB, 58, red)],
      ...visitors(72, [80, 20], [94, 28], [58, 12]),
      ...[green(14, 60, 'fir', 40), green(162, 56, 'fir', 40)],
    ],
    rect(71, ONE - 60, 32, 60, gold.plain) + rect(75, ONE - 60, 24, 60, red),
  );
}
