import type { Bend } from './bent.ts';

/** Half of a head's width, and how far its middle comes round when it turns. */
const [HALF, ROUND] = [84, 19];

const rise = (value: number): number => Math.max(0, Math.min(1, value));

/** Hair stands up from the head. */
const full = (y: number): number => 7 * rise((122 - y) / 62);

/** How far the far side gives way, most at the eye. */
const dip = (x: number, y: number): number =>
  rise((x - 222) / 26) *
  (8 * Math.exp(-(((y - 164) / 24) ** 2)) + 2 * rise((164 - y) / 60) - 1.5 * Math.exp(-(((y - 204) / 18) ** 2)));

/**
 * What is drawn from the front as it looks on a head that is turned: everything comes round to one side, where it grows
 * narrow, and the far cheek is short, with a dip at the eye. On the near side hair has the depth of the head.
 * What is asymmetric is drawn for a head that is turned to the right.
 */
export function turned(turn: number): Record<'onFace' | 'onHair' | 'onHat' | 'onBack', Bend> & { side: 1 | -1 } {
  const side = turn < 0 ? -1 : 1;
  const far = Math.max(0.6, Math.min(1, Math.abs(turn)));
  const put = (x: number, y: number) => [side > 0 ? x : 360 - x, y] as const;
  const round = (x: number, y: number): number => {
    const across = 1 - ((x - 180) / HALF) ** 2;
    const down = y < 165 ? 1 - ((165 - y) / 130) ** 2 : 1 - rise((y - 250) / 120);
    return x + ROUND * far * Math.max(0, across) * Math.max(0, down);
  };
  const onHat: Bend = (x, y) => {
    const depth = 10 * rise((150 - x) / 44) * rise((230 - y) / 50) * rise((y - 30) / 50);
    return put(round(x, y) - far * (depth + dip(x, y)), y);
  };
  return {
    side,
    onFace: (x, y) => put(round(x, y) - far * dip(x, y), y),
    onHat,
    onHair: (x, y) => onHat(x, y - full(y)),
    onBack: (x, y) => put(x - 9 * far, y),
  };
}

/** The same for shoulders and clothes, which turn a little with the head but are lit as they stand. */
export const onBody =
  (turn: number): Bend =>
  (x, y) => [x + 13 * turn * Math.max(0, 1 - ((x - 180) / 160) ** 2), y];
