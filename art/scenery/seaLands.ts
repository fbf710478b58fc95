// The lands of the trade's sea. They give way to every lane of the chart and reach out to every harbour.
import { type ChartedPort, chartedPorts, lanes, pointsOf, SEA_HEIGHT, SEA_WIDTH } from '../../src/trade/sea/chart.ts';
import { curve, type Point } from '../paint/svg.ts';

/** Backbones of continents and islands: from, to, and how far the land reaches from there. */
// prettier-ignore
const RIDGES = [
  [300, 330, 470, 350, 150], [240, 130, 560, 150, 135], [330, -40, 640, -20, 110], [1090, 230, 1560, 220, 165],
  [1000, 60, 1640, 30, 150], [1620, 170, 1720, 190, 90], [1280, 340, 1400, 330, 90], [380, 860, 500, 860, 120],
  [420, 950, 420, 1180, 140], [360, 1300, 560, 1320, 110], [1340, 980, 1520, 1030, 130], [1290, 1140, 1560, 1220, 130],
  [1180, 1340, 1640, 1360, 90], [900, 650, 990, 640, 92], [940, 560, 960, 700, 62], [840, 1100, 900, 1090, 58],
  [1560, 600, 1620, 610, 66], [1900, 880, 1950, 920, 58], [1880, 560, 1930, 590, 54], [790, 190, 810, 150, 36],
  [60, 1240, 100, 1250, 30], [1860, 90, 1950, 70, 40], [1010, 1230, 1030, 1220, 24], [730, 1230, 735, 1235, 22],
];

/** The water that is kept clear beside a lane, and around a harbour's sign. */
const [FAIRWAY, BASIN] = [24, 46];

/** From one x to another by the shorter way round the world. */
const across = (from: number, to: number): number => to - from - Math.round((to - from) / SEA_WIDTH) * SEA_WIDTH;

export const away = (x: number, y: number, to: { x: number; y: number }): number =>
  Math.sqrt(across(x, to.x) ** 2 + (to.y - y) ** 2);

/** The point that lies so far inland from a harbour. */
export function inland({ x, y, shore }: ChartedPort, far: number): { x: number; y: number } {
  const angle = (shore * Math.PI) / 180;
  return { x: x + Math.cos(angle) * far, y: y + Math.sin(angle) * far };
}

/** Soft bumps between -1 and 1, so many of them round the world. */
export function bumps(x: number, y: number, count: number): number {
  const [u, v] = [(x / SEA_WIDTH) * count, (y / SEA_WIDTH) * count];
  const corner = (i: number, j: number): number => {
    const seed = Math.sin((((i % count) + count) % count) * 127.1 + j * 311.7 + count) * 43758.5453;
    return (seed - Math.floor(seed)) * 2 - 1;
  };
  const blend = (from: number, to: number, t: number): number => from + (to - from) * t * t * (3 - 2 * t);
  const [i, j] = [Math.floor(u), Math.floor(v)];
  const row = (n: number): number => blend(corner(i, n), corner(i + 1, n), u - i);
  return blend(row(j), row(j + 1), v - j);
}

/** The larger of two heights, with the corner between them filled in. */
const merged = (one: number, other: number, soft: number): number =>
  Math.max(one, other) + Math.max(0, soft - Math.abs(one - other)) ** 2 / (4 * soft);

const fairways = lanes.flatMap(({ stretches }) => stretches.flatMap(pointsOf)).filter((_, n) => n % 2 === 0);
const towns = chartedPorts.map((port) => inland(port, 92));

/** About how far inland a point lies; at sea, how far from the coast, as a negative number. */
export function heightAt(x: number, y: number): number {
  let height = -400;
  for (const [x1, y1, x2, y2, reach] of RIDGES) {
    const [px, py, dx, dy] = [across(x1, x), y - y1, x2 - x1, y2 - y1];
    const along = Math.max(0, Math.min(1, (px * dx + py * dy) / (dx * dx + dy * dy)));
    height = merged(height, reach - Math.sqrt((px - dx * along) ** 2 + (py - dy * along) ** 2), 30);
  }
  height += bumps(x, y, 17) * 26 + bumps(x, y, 41) * 12;
  for (const town of towns) height = merged(height, 54 - away(x, y, town), 30);
  height += bumps(x, y, 83) * 4;
  if (height < -BASIN) return height;
  let clear = Infinity;
  for (const point of fairways) clear = Math.min(clear, away(x, y, point) - FAIRWAY);
  for (const port of chartedPorts) clear = Math.min(clear, away(x, y, port) - BASIN);
  // Only the land gives way: the shallows keep their shape.
  return -merged(-height, -Math.max(clear, -12), 8);
}

const STEP = 8;
/** The survey goes so many steps beyond each edge, where its outlines close unseen. */
const BEYOND = 5;
const [COLUMNS, ROWS] = [SEA_WIDTH, SEA_HEIGHT].map((size) => Math.ceil(size / STEP) + 2 * BEYOND + 1);
const placeOf = (node: number): Point => [
  ((node % COLUMNS) - BEYOND) * STEP,
  (Math.floor(node / COLUMNS) - BEYOND) * STEP,
];

let survey: number[] | undefined;

/** Path data of all that lies above a height; to be filled even-odd. */
export function outlineAt(level: number): string {
  const heights = (survey ??= Array.from({ length: COLUMNS * ROWS }, (_, node) => {
    const [column, row] = [node % COLUMNS, Math.floor(node / COLUMNS)];
    const isRim = !column || !row || column === COLUMNS - 1 || row === ROWS - 1;
    return isRim ? -1000 : heightAt(...placeOf(node));
  }));
  // In each square the outline runs from a side where the land begins to the next where it ends.
  const next = new Map<string, { side: string; at: Point }>();
  for (let node = 0; node < COLUMNS * (ROWS - 1) - 1; node++) {
    const corners = [node, node + 1, node + 1 + COLUMNS, node + COLUMNS];
    const crossings = corners.flatMap((from, n) => {
      const to = corners[(n + 1) % 4];
      if (heights[from] > level === heights[to] > level) return [];
      const share = (level - heights[from]) / (heights[to] - heights[from]);
      const [[x1, y1], [x2, y2]] = [placeOf(from), placeOf(to)];
      const at: Point = [x1 + (x2 - x1) * share, y1 + (y2 - y1) * share];
      return [{ side: `${Math.min(from, to)} ${Math.max(from, to)}`, at, begins: heights[to] > level }];
    });
    crossings.forEach(({ side, begins }, n) => begins && next.set(side, crossings[(n + 1) % crossings.length]));
  }
  let data = '';
  for (let side of next.keys()) {
    const loop: Point[] = [];
    for (let step = next.get(side); step; step = next.get(side)) {
      next.delete(side);
      loop.push(step.at);
      side = step.side;
    }
    data += `${loop.map(([x, y], n) => (n ? curve`L${x} ${y}` : curve`M${x} ${y}`)).join('')}Z`;
  }
  return data;
}
