import type { IslandPlot, Point as Place } from '../../core/platform/mapLayout.ts';
import type { Point } from '../../engine/geometry.ts';
import { lumo } from '../../lumo.ts';

/** The left, lower, right and upper corner of what a tap has to meet, in the units of the layout. */
type Outline = readonly [left: Place, bottom: Place, right: Place, top: Place];

// oxfmt-ignore
const LOCKS: Record<string, Outline | undefined> = {
  '1': [[0, 70], [90, 120], [180, 70], [90, 0]],
  '1_2': [[0, 105], [85, 150], [250, 55], [165, 0]],
  '2_1': [[0, 55], [170, 150], [250, 105], [90, 0]],
  '2_2': [[0, 80], [140, 150], [260, 80], [140, 0]],
};

// oxfmt-ignore
const HOTEL: Outline = [[0, 250], [160, 340], [315, 250], [160, 160]];

export function isInLock(point: Point, plot: IslandPlot | undefined, unit: number): boolean {
  const outline = LOCKS[plot?.block_type ?? ''];
  return outline !== undefined && plot?.lock !== undefined && isIn(point, outline, plot.lock, unit);
}

export function isInHotel(point: Point, hotel: Place | undefined, unit: number): boolean {
  return hotel !== undefined && isIn(point, HOTEL, hotel, unit);
}

/** Whether the diamond of the cell around that middle holds the point. */
export function isInCell(point: Point, middle: Place | undefined, scale: number): boolean {
  if (!middle) return false;
  const { MAP_BLOCK_WIDTH, MAP_BLOCK_HEIGHT } = lumo.AppConfig;
  const [x, y] = [point.x - middle[0] * scale, point.y - middle[1] * scale];
  return Math.abs(x) / (MAP_BLOCK_WIDTH / 2) + Math.abs(y) / (MAP_BLOCK_HEIGHT / 2) < scale;
}

/** An edge is outside. */
function isIn({ x, y }: Point, outline: Outline, [left, top]: Place, unit: number): boolean {
  const corners = outline.map(([dx, dy]): Place => [(left + dx) * unit, (top + dy) * unit]);
  return corners.every(([x1, y1], i) => {
    const [x2, y2] = corners[(i + 1) % corners.length];
    // The corners go round against the clock, so that the inside lies to the left of each edge.
    return (x2 - x1) * (y - y1) - (y2 - y1) * (x - x1) < 0;
  });
}
