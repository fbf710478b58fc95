import type { Shape } from '../../engine/kit/Shape.ts';

export const CHART = { width: 510, height: 250, dayPitch: 85 };
/** Bright lines, each with an edge that is dark enough for the morning's light. */
export const CURVES = {
  income: { colour: 0x7cea11, edge: 0x1c7a1f },
  expense: { colour: 0xf36847, edge: 0xa32a12 },
} as const;
export const GRID_LINES = [1, 2, 3, 4, 5] as const;

const UNITS = [
  { size: 100_000_000, name: 600911 },
  { size: 10_000, name: 600910 },
  { size: 1000, name: 600909 },
];

export interface Scale {
  /** The amount at the chart's upper edge. */
  top: number;
  /** The text of the unit in which the axis counts. */
  unit: number;
  /** From the lowest grid line up. */
  labels: string[];
}

export function scaleFor(amounts: readonly number[]): Scale {
  const largest = Math.max(...amounts.map(Math.abs));
  let top = 1000;
  while (top < largest) top *= 10;
  const { size, name } = UNITS.find((unit) => top >= unit.size)!;
  return { top, unit: name, labels: GRID_LINES.map((line) => String((top * line) / (size * GRID_LINES.length))) };
}

/** One amount a day, the oldest first: a line with a dot for each, over a wash of its colour if it has one. */
export function drawCurve(
  shape: Shape,
  amounts: readonly number[],
  top: number,
  { colour, edge }: (typeof CURVES)[keyof typeof CURVES],
  wash = 0,
): void {
  const { height, dayPitch } = CHART;
  const points = amounts.map((value, day) => [dayPitch * day, height - Math.ceil((height * Math.abs(value)) / top)]);
  const trace = (): void => points.forEach(([x, y], day) => (day ? shape.lineTo(x, y) : shape.moveTo(x, y)));
  if (wash) {
    trace();
    shape.lineTo(points.at(-1)![0], height).lineTo(0, height).closePath().fill(colour, wash);
  }
  trace();
  shape.stroke(10, edge);
  for (const [x, y] of points) shape.circle(x, y, 11).fill(edge);
  trace();
  shape.stroke(4, colour);
  for (const [x, y] of points) shape.circle(x, y, 8).fill(colour);
}
