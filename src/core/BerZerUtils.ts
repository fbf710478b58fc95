import type { Point } from '../engine/geometry.ts';

/** Points along Bézier curves: sea routes, flying coins. */
export class BerZerUtils {
  /**
   * 2n points from the start up to, but without, the end. Two control points make a cubic curve, one a quadratic.
   * With `rotated`, each point has the direction of the curve in degrees.
   */
  static getBerZerPoints(
    n: number,
    start: Point,
    end: Point,
    controls: readonly Point[],
    rotated = false,
  ): (Point & { rotation?: number })[] {
    const points = controls.length === 2 ? [start, ...controls, end] : [start, controls[0], end];
    const xs = points.map(({ x }) => x);
    const ys = points.map(({ y }) => y);
    return Array.from({ length: 2 * n }, (_, k) => {
      const t = k / (2 * n);
      const point = { x: Math.floor(curve(t, xs)), y: Math.floor(curve(t, ys)) };
      if (!rotated) return point;
      return { ...point, rotation: (Math.atan2(slope(t, ys), slope(t, xs)) * 180) / Math.PI };
    });
  }

  static get2BerZerValue(t: number, start: number, control: number, end: number): number {
    return Math.floor(curve(t, [start, control, end]));
  }

  static get3BerZerValue(t: number, start: number, control1: number, control2: number, end: number): number {
    return Math.floor(curve(t, [start, control1, control2, end]));
  }

  static get2BerZerRotation(t: number, start: number, control: number, end: number): number {
    return slope(t, [start, control, end]);
  }

  static get3BerZerRotation(t: number, start: number, control1: number, control2: number, end: number): number {
    return slope(t, [start, control1, control2, end]);
  }
}

/** One coordinate at t: between neighbours, then between the results, until one is left. */
function curve(t: number, values: readonly number[]): number {
  if (values.length === 1) return values[0];
  return curve(
    t,
    values.slice(1).map((value, i) => values[i] * (1 - t) + value * t),
  );
}

function slope(t: number, values: readonly number[]): number {
  const steps = values.slice(1).map((value, i) => value - values[i]);
  return steps.length * curve(t, steps);
}
