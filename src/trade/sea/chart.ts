// The chart of the sea. The painting, the skins of both maps and the table of shortest routes are all made from it.
import { BerZerUtils } from '../../core/BerZerUtils.ts';
import type { Point } from '../../engine/geometry.ts';

/** The world's right edge continues its left. */
export const SEA_WIDTH = 1936;
export const SEA_HEIGHT = 1334;
/** The company's own harbour. */
export const HOME_PORT = 25;

export interface ChartedPort extends Point {
  id: number;
  /** Where its town lies as seen from the water, in degrees clockwise from the east. */
  shore: number;
}

/** Counted from 1: x, y, shore. */
// prettier-ignore
export const chartedPorts: readonly ChartedPort[] = [
  [110, 400, -25], [300, 540, -90], [520, 520, -120], [670, 330, -165], [220, 790, 15],
  [440, 690, 65], [660, 850, 180], [620, 1080, -165], [230, 1080, -10], [900, 990, 115],
  [780, 640, 0], [1110, 620, 180], [900, 320, -35], [1090, 440, -80], [1330, 470, -90],
  [1600, 400, -105], [1800, 300, -140], [1500, 690, -45], [1150, 1060, 0], [1260, 830, 50],
  [1500, 860, 115], [1700, 1050, 180], [1830, 820, 30], [1790, 560, -5], [950, 800, -90],
].map(([x, y, shore], n) => ({ id: n + 1, x, y, shore }));

/** The two harbours of a leg, the smaller first, and the point that its curve bends towards. */
// prettier-ignore
const LEGS = [
  [1, 2, 140, 560], [2, 3, 410, 590], [2, 5, 220, 650], [2, 6, 350, 640], [3, 4, 680, 490], [3, 6, 500, 620],
  [3, 11, 650, 610], [4, 11, 760, 480], [4, 13, 790, 380], [5, 6, 280, 680], [5, 9, 140, 930], [6, 7, 670, 660],
  [7, 8, 720, 970], [7, 11, 700, 730], [7, 25, 800, 880], [8, 10, 740, 970], [10, 19, 1040, 970], [10, 25, 900, 890],
  [11, 14, 810, 450], [11, 25, 740, 850], [12, 14, 1140, 530], [12, 15, 1250, 590], [12, 20, 1220, 700],
  [12, 25, 1160, 830], [13, 14, 930, 460], [14, 15, 1200, 520], [15, 16, 1490, 500], [15, 18, 1380, 620],
  [16, 17, 1750, 420], [16, 24, 1720, 460], [18, 20, 1360, 720], [18, 21, 1470, 780], [18, 23, 1650, 790],
  [19, 20, 1110, 900], [20, 21, 1380, 780], [20, 25, 1100, 880], [21, 22, 1720, 870], [21, 23, 1660, 820],
  [22, 23, 1790, 950], [23, 24, 1740, 690],
];

/** Legs over the world's edge: the smaller harbour lies by the left edge, and they cross at that y. */
const CROSSINGS = [
  [1, 17, 390],
  [5, 23, 750],
  [9, 22, 1110],
];

interface Stretch {
  from: Point;
  control: Point;
  to: Point;
  /** Half the number of its points. */
  count: number;
}

interface Lane {
  ports: readonly [smaller: number, larger: number];
  /** One curve, or one on each side of the edge. */
  stretches: readonly Stretch[];
  length: number;
}

/** A dash and the gap after it: every step of a boat is half of that, on whichever lane. */
const DASH = 20;

export function pointsOf({ from, control, to, count }: Stretch): Point[] {
  return BerZerUtils.getBerZerPoints(count, from, to, [control]);
}

function lane(one: number, other: number, ...curves: [Point, Point, Point][]): Lane {
  let length = 0;
  const stretches = curves.map(([from, control, to]) => {
    const points = [...pointsOf({ from, control, to, count: 8 }), to];
    const way = points.slice(1).reduce((sum, { x, y }, n) => sum + Math.hypot(x - points[n].x, y - points[n].y), 0);
    length += way;
    return { from, control, to, count: Math.round(way / DASH) };
  });
  return { ports: [one, other], stretches, length: Math.round(length) };
}

const port = (id: number): Point => chartedPorts[id - 1];

export const lanes: readonly Lane[] = [
  ...LEGS.map(([one, other, x, y]) => lane(one, other, [port(one), { x, y }, port(other)])),
  ...CROSSINGS.map(([one, other, y]) =>
    lane(
      one,
      other,
      [port(one), { x: port(one).x / 2, y }, { x: 0, y }],
      [{ x: SEA_WIDTH, y }, { x: (SEA_WIDTH + port(other).x) / 2, y }, port(other)],
    ),
  ),
];

/** The lanes as the markers of a map's skin, each half's end before its control point. */
export function laneMarkers(): (Point & { name: string })[] {
  return lanes.flatMap(({ ports: [one, other], stretches: [first, second] }) => {
    const key = `${one}-${other}`;
    if (!second) return [{ name: `${key}_${first.count}`, ...first.control }];
    return [
      { name: `${key}:${one}`, ...first.to },
      { name: `${key}:${one}_${first.count}`, ...first.control },
      { name: `${key}:${other}`, ...second.from },
      { name: `${key}:${other}_${second.count}`, ...second.control },
    ];
  });
}

type Leg = [from: number, to: number, distance: number];

/** By harbour: the legs of the shortest way there. */
export function coursesFrom(start: number): Map<number, Leg[]> {
  const courses = new Map<number, Leg[]>([[start, []]]);
  const reach = new Map([[start, 0]]);
  const open = [start];
  for (const from of open) {
    for (const { ports, length } of lanes.filter((one) => one.ports.includes(from))) {
      const to = ports[0] === from ? ports[1] : ports[0];
      const distance = reach.get(from)! + length;
      if (distance >= (reach.get(to) ?? Infinity)) continue;
      reach.set(to, distance);
      courses.set(to, [...courses.get(from)!, [from, to, length]]);
      open.push(to);
    }
  }
  return courses;
}
