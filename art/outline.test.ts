/*
 * Draws a sheet by hand, decodes the outline that is made of a part of it, and checks that nothing
 * visible is left outside.
 */
import { expect, test } from 'vitest';
import type { Bitmap } from './bitmap.ts';
import { outlineOf } from './outline.ts';

/** Clear but for a disc, a thin line that rises from it, and a rectangle somewhere else on the sheet. */
const sheet: Bitmap = { width: 300, height: 260, data: Buffer.alloc(300 * 260 * 4) };
const isVisible = (x: number, y: number): boolean => Math.hypot(x - 100, y - 120) < 60 || (x === 150 && y < 120);
// An alpha of 1 is the faintest there is, so the outline has to count whatever is not fully clear.
for (let y = 0; y < 260; y++)
  for (let x = 0; x < 300; x++) if (isVisible(x, y) || x > 220) sheet.data[(y * 300 + x) * 4 + 3] = 1;

test('all that is visible lies within the outline', () => {
  const [left, top, width, height] = [20, 0, 200, 200];
  const outline = outlineOf(sheet, { x: left, y: top, width, height })!;
  // Each digit in base 36 is a place from 0 to 35 across the width: z, which is 35, stands for 200
  // pixels here.
  const sides = Array.from(outline, (digit) => (parseInt(digit, 36) / 35) * width);
  const strips = sides.length / 2;
  let covered = 0;
  for (let y = 0; y < height; y++) {
    const strip = Math.floor((y / height) * strips);
    const [from, to] = [sides[2 * strip], sides[2 * strip + 1]];
    covered += (to - from) / width / height;
    for (let x = 0; x < width; x++) if (isVisible(x + left, y + top)) expect(from <= x && x < to).toBe(true);
  }
  // Without this an outline as large as the whole rectangle would pass too.
  expect(covered).toBeLessThan(0.5);
});

test('what fills its rectangle has none', () => {
  // From 221 on all pixels are visible, so the outline would hold more than the 0.9 it may.
  expect(outlineOf(sheet, { x: 221, y: 0, width: 70, height: 260 })).toBeUndefined();
});
