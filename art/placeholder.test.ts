import { expect, test } from 'vitest';
import { circle, rect } from './paint/svg.ts';
import { placeholderOf } from './placeholder.ts';
import { rasterise } from './raster.ts';

const hollow = `<rect x="4" y="4" width="92" height="92" fill="none" stroke="#ff0000" stroke-width="8"/>`;

test.each([
  ['a picture that fills its box', rect(0, 0, 100, 100, '#ff8800'), undefined, '100x100 0 f80f'],
  ['round corners', rect(0, 0, 100, 100, '#ffffff', 20), undefined, '100x100 21 ffff'],
  ['a disc', circle(50, 50, 50, '#0000ff'), undefined, '100x100 50 00ff'],
  [
    'a shade that lets the ground through',
    rect(0, 0, 100, 100, '#000000', 0, { opacity: 0.4 }),
    undefined,
    '100x100 0 0006',
  ],
  ['a thing of its own shape', circle(50, 50, 35, '#0000ff'), undefined, ''],
  ['a frame round something else', hollow, [10, 10, 80, 80] as const, ''],
  [
    'a plate with a rim, of which the middle will be seen',
    rect(0, 0, 100, 100, '#ffffff') + hollow,
    [10, 10, 80, 80] as const,
    '100x100 0 ffff',
  ],
])('%s', async (_what, inside, grid, expected) => {
  const bitmap = await rasterise(
    `<svg xmlns="http://www.w3.org/2000/svg" width="200" height="200" viewBox="0 0 100 100">${inside}</svg>`,
  );
  expect(placeholderOf(bitmap, 100, 100, grid && [...grid])).toBe(expected);
});
