/*
 * Draws a shop's till scene and the separate pieces that go with it: a counter top, a printed
 * receipt and the dashes between entries. The pieces are returned as recipes through picture,
 * while till and atTheTill return plain SVG. The scene places the till on the desk and ends in a
 * slot along its lower edge, all measured from the shared WIDTH, DESK and MIDDLE.
 */
import { picture, type Recipe } from '../recipe.ts';
import { palette } from '../paint/colour.ts';
import { contour } from '../paint/form.ts';
import { tilted } from '../paint/icon.ts';
import { moulded } from '../paint/moulded.ts';
import { coinStack, faced, framed, shine, standing } from '../paint/sceneParts.ts';
import { sunburst } from '../paint/sunburst.ts';
import { circle, gradient, path, rect, type Svg, times } from '../paint/svg.ts';

/**
 * DESK is the height at which the desk begins, less a 4 high bright rim; what stands on it has its
 * foot 16 or 20 lower.
 */
const [WIDTH, DESK] = [658, 134];
const [MIDDLE, RED] = [322, '#ee4a5e'];

/** Rings up what comes in and what goes out: 190 wide, by the middle of its foot. */
export function till(x: number, foot: number): Svg {
  // Two rows of five, numbered from the upper left. Key 7 is column 2 of the lower row, so cream
  // at x - 12; the last column is green in both rows.
  const key = (n: number): Svg => {
    const [column, row] = [n % 5, Math.floor(n / 5)];
    const colour = column === 4 ? palette.green : row ? '#fff8e6' : '#ffd75a';
    return moulded(rect(x - 66 + column * 27, foot - 74 + row * 17, 22, 13, colour, 4), 3, '#7a1c30');
  };
  // Kept as one string because the contour and the moulded form must have the same shape.
  const body =
    path(`M${x - 84} ${foot - 30}L${x - 72} ${foot - 84}H${x + 72}L${x + 84} ${foot - 30}Z`, RED) +
    rect(x - 56, foot - 122, 112, 42, RED, 10) +
    rect(x - 94, foot - 36, 188, 36, '#c93349', 7);
  // The drawer is filled from the back: its dark inside, notes, coins, and then the golden front,
  // which covers the lowest 4 of the notes.
  return (
    contour(body, 7) +
    moulded(body, 8, '#5a1226') +
    rect(x - 46, foot - 114, 92, 26, '#123a3f', 6) +
    times(5, (n) => rect(x - 38 + n * 16, foot - 107, 10, 13, '#6ff0b4', 2)) +
    times(10, key) +
    rect(x - 84, foot - 29, 168, 20, '#5a1226', 5) +
    times(3, (n) => rect(x - 76 + n * 52, foot - 34, 48, 20, n % 2 ? '#8be0a0' : '#54c47c', 3)) +
    times(3, (n) => circle(x - 52 + n * 52, foot - 25, 6, '#e9ffe4')) +
    faced('#ffc53d', 'down', (fill) => rect(x - 98, foot - 18, 196, 20, fill, 6)) +
    rect(x - 16, foot - 12, 32, 6, '#8a4f08', 3)
  );
}

/** The slot below the till, where the receipt comes out, over the scene's whole width. */
const slot = (top: number): Svg =>
  faced('#c9d6e2', 'down', (fill) => rect(0, top, WIDTH, 22, fill)) +
  rect(0, top, WIDTH, 2.5, '#ffffff') +
  rect(14, top + 8, WIDTH - 28, 10, '#1b2734', 5) +
  rect(14, top + 17, WIDTH - 28, 1.5, '#f4f9fd', 1);

/** The counter's enamelled top, as large as its window likes. */
export const counterTop = (): Recipe =>
  picture(
    96,
    220,
    () =>
      rect(0, 0, 96, 220, '#0d4a4c', 18) +
      rect(2, 1, 92, 217, '#6fd0c4', 17) +
      faced('#1f8a86', 'down', (fill) => rect(4, 5, 88, 211, fill, 15), 0.74),
    { grid: [24, 24, 48, 172] },
  );

/** What the till has printed: it hangs from the slot and ends where it was torn off. */
export const receipt = (): Recipe => {
  // The teeth share the width exactly, about 20 each, so a new width or count needs no other
  // change.
  const [width, height, teeth] = [622, 130, 31];
  const wide = width / teeth;
  // Runs from right to left, as the sheet's outline reaches it at the lower right. Each tooth goes
  // down to 124 and back up to 112, and the last ends at the left edge. The shadow, 6 lower, then
  // just fits the height of 130.
  const torn = times(
    teeth,
    (n) => `L${width - (n + 0.5) * wide} ${height - 6}L${width - (n + 1) * wide} ${height - 18}`,
  );
  const sheet = `M0 0H${width}V${height - 18}${torn}Z`;
  return picture(
    width,
    height,
    () => {
      // Darkens the upper 18 of the sheet and fades out downwards, as if it came from under the
      // slot.
      const curl = gradient([
        [0, '#5b4a3a', 0.5],
        [1, '#5b4a3a', 0],
      ]);
      return (
        curl.define +
        path(sheet, '#1c0f08', { transform: 'translate(0 6)', 'fill-opacity': 0.35 }) +
        path(sheet, '#fffcf2') +
        rect(0, 0, 5, height - 20, '#efe6d2') +
        rect(width - 5, 0, 5, height - 20, '#efe6d2') +
        rect(0, 0, width, 18, curl.fill)
      );
    },
    { grid: [10, 24, width - 20, 40] },
  );
};

/** Between two entries. */
export const dashes = (): Recipe =>
  picture(576, 4, () => times(36, (n) => rect(n * 16 + 3, 0.5, 10, 3, '#c9bca3', 1.5)));

/** Coins come to the till from the left, and notes fly off at the right. */
export function atTheTill(height: number): Svg {
  const wall = gradient(
    [
      [0, '#1c8f86'],
      [0.44, '#ffd988'],
      [1, '#ec6a55'],
    ],
    'right',
  );
  // Painted from the wall forwards, with the slot last. The till reaches down to 152 and the slot
  // takes the lowest 22, so a height under 174 would lay the slot over the till's foot.
  return framed(
    WIDTH,
    height,
    wall.define +
      rect(0, 0, WIDTH, height, wall.fill) +
      sunburst(MIDDLE, 70, 420, '#ffffff', 0.3, 18) +
      shine(MIDDLE, 66, 190, '#fff6cf', 0.95) +
      faced('#b9713c', 'down', (fill) => rect(0, DESK - 4, WIDTH, height, fill)) +
      rect(0, DESK - 4, WIDTH, 4, '#ffd9a0') +
      coinStack(44, DESK + 16, 6, 30) +
      coinStack(104, DESK + 20, 3, 30) +
      tilted('coin', 66, 30, 46, -18) +
      tilted('coin', 132, 52, 54, 12) +
      tilted('coin', 196, 92, 58, -8) +
      till(MIDDLE, DESK + 16) +
      tilted('money-with-wings', 500, 84, 84, -6) +
      tilted('money-with-wings', 604, 48, 74, 8) +
      standing('shopping-bags', 600, DESK + 20, 62) +
      slot(height - 22),
  );
}
