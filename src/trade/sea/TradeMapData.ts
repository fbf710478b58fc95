import { BerZerUtils } from '../../core/BerZerUtils.ts';
import type { Point } from '../../engine/geometry.ts';

interface Curve {
  controls: Point[];
  /** Half the number of its points. */
  count: number;
}

/** A leg is one curve, or by harbour a half that ends where the other begins, or at the world's edge. */
export interface MarkedLeg extends Curve {
  halves: Record<number, Curve & { end: Point }>;
}

/** The sea lanes by "smaller-larger" harbour. The first map that opens reads them; all maps share them for good. */
export class TradeMapData {
  static mapCtilPointsObject: Record<string, MarkedLeg> = {};
  static mapPort2PortPointsObject: Record<string, Point[]> = {};
}

/** "3-5_10" bends leg 3-5 and adds 10 to its count; "3-5:3" ends the half of 3, "3-5:*" both; "3-5:3_6" bends a half. */
export function readMarkers(markers: readonly (Point & { name: string })[]): Record<string, MarkedLeg> {
  const legs: Record<string, MarkedLeg> = {};
  for (const { name, x, y } of markers) {
    const [target, count] = name.split('_');
    const [key, port] = target.split(':');
    const leg = (legs[key] ??= { controls: [], count: 0, halves: {} });
    if (count === undefined) {
      const ports = port.includes('*') ? key.split('-') : [port];
      for (const id of ports) leg.halves[Number(id)] = { end: { x, y }, controls: [], count: 0 };
    } else {
      const curve = port === undefined ? leg : leg.halves[Number(port)];
      curve.controls.push({ x, y });
      curve.count += Number(count);
    }
  }
  return legs;
}

export function sampleLeg(key: string, leg: MarkedLeg, anchorOf: (port: number) => Point): Point[] {
  const [one, other] = key.split('-').map(Number);
  const along = ({ count, controls }: Curve, from: Point, to: Point): Point[] =>
    BerZerUtils.getBerZerPoints(count, from, to, controls);
  const [first, second] = [leg.halves[one], leg.halves[other]];
  if (!first && !second) return along(leg, anchorOf(one), anchorOf(other));
  return [
    ...(first ? along(first, anchorOf(one), first.end) : []),
    ...(second ? along(second, second.end, anchorOf(other)) : []),
  ];
}

/** No step of a lane is this long, but the one over the world's edge. */
const JUMP = 500;

/** The same way without its jumps: beyond an edge it goes on into the neighbouring copy of the world. */
export function unwrapped(path: readonly Point[], width: number): Point[] {
  let before = path[0]?.x;
  return path.map(({ x, y }) => {
    if (Math.abs(x - before) >= JUMP) x -= Math.sign(x - before) * width;
    before = x;
    return { x, y };
  });
}
