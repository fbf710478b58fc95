import { AppConfig } from '../../core/platform/AppConfig.ts';

/** The plots on whose right the canal runs, and those on its other side. */
const CANAL = { left: [42, 43, 44], right: [11, 47, 48] };

const rest = (value: number, by: number): number => ((value % by) + by) % by;

/** Where a block lies in the pattern in which the city repeats. */
function placeInPattern(col: number, row: number): number {
  const { MAP_CITY_COL_NUM: up, MAP_CITY_ROW_NUM: side } = AppConfig;
  const apart = 2 * up - 1;
  const down = Math.floor((row - col) / apart);
  return rest(row - col, apart) * side + rest(col + (up - 1) * down, side);
}

const cityPlots = new Map(AppConfig.CITY_VERTICES.map(([col, row, plot]) => [placeInPattern(col, row), plot]));
const townPlots = new Map(AppConfig.TOWN_VERTICES.map(([col, row, plot]) => [`${col}_${row}`, plot]));

/** The plot that a block belongs to: no street runs between two of the same. */
export const plotOf = (mapType: number, col: number, row: number): number | undefined =>
  mapType === AppConfig.MAP_TOWN ? townPlots.get(`${col}_${row}`) : cityPlots.get(placeInPattern(col, row));

/** Whether the city's canal, and no street, lies between a plot and the one to its right. */
export const isAtCanal = (mapType: number, left: number, right: number): boolean =>
  mapType !== AppConfig.MAP_TOWN && CANAL.left.includes(left) && CANAL.right.includes(right);
