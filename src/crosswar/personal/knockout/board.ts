// Where everything of the bracket stands. The skin places by it, and the pictures of the lines are drawn from it.
// Slots 1 to 4 stand along the top and 5 to 8 along the bottom; their winners meet in the middle.

type Point = readonly [x: number, y: number];

/** The whole page, and on it the bracket between its heading and its tip. */
export const SCENE = { width: 658, height: 976 };
export const BOARD = { top: 92, width: SCENE.width, height: 812 };
export const HEAD = { width: 160, height: 160 };
export const RING = { width: 136, height: 60 };

const [MIDDLE, CENTRE] = [BOARD.width / 2, BOARD.height / 2];
const [QUARTER_Y, SEMI_Y, BEND_Y] = [206, 286, 342];
/** How far the finalists' lines swing out, so that each comes in on the side of its score. */
const SWING = 104;
const LINE_MARGIN = 12;

const column = (slot: number): number => ((slot % 4) + 0.5) * (BOARD.width / 4);
const pairX = (pair: number): number => ((pair % 2) + 0.5) * MIDDLE;
const flipped = (y: number, isBelow: boolean): number => (isBelow ? BOARD.height - y : y);

/** The middles of the heads, in the order of the slots. */
export const heads: Point[] = Array.from({ length: 8 }, (_, n) => [column(n), flipped(HEAD.height / 2, n >= 4)]);

/** The middles of the rings, by their ids. */
export const rings: Record<number, Point> = {
  1: [pairX(0), QUARTER_Y],
  4: [pairX(1), QUARTER_Y],
  2: [pairX(2), flipped(QUARTER_Y, true)],
  3: [pairX(3), flipped(QUARTER_Y, true)],
  5: [MIDDLE, SEMI_Y],
  6: [MIDDLE, flipped(SEMI_Y, true)],
  7: [MIDDLE, CENTRE],
};

/** A line's picture: its box on the board, and its course inside that box. */
function line(id: string, isBelow: boolean, ...course: Point[]) {
  const points = course.map(([x, y]): Point => [Math.round(x), flipped(y, isBelow)]);
  const [xs, ys] = [points.map(([x]) => x), points.map(([, y]) => y)];
  const [x, y] = [Math.min(...xs) - LINE_MARGIN, Math.min(...ys) - LINE_MARGIN];
  const [width, height] = [Math.max(...xs) + LINE_MARGIN - x, Math.max(...ys) + LINE_MARGIN - y];
  return { id, x, y, width, height, points: points.map(([px, py]): Point => [px - x, py - y]) };
}

export const lines = [
  ...heads.map(([x], n) => line(`0_${n}`, n >= 4, [x, HEAD.height + 4], [x, QUARTER_Y], [pairX(n >> 1), QUARTER_Y])),
  ...[0, 1, 2, 3].map((n) => line(`1_${n}`, n >= 2, [pairX(n), QUARTER_Y], [pairX(n), SEMI_Y], [MIDDLE, SEMI_Y])),
  ...[MIDDLE - SWING, MIDDLE + SWING].map((x, n) =>
    line(`2_${n}`, n === 1, [MIDDLE, SEMI_Y], [MIDDLE, BEND_Y], [x, BEND_Y], [x, CENTRE], [MIDDLE, CENTRE]),
  ),
];
