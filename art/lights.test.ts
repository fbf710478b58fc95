import { expect, test } from 'vitest';
import { chunky, moulded, raised } from './paint/moulded.ts';
import { blurred, rect, type Svg } from './paint/svg.ts';
import { rasterise } from './raster.ts';

/** Draws it in a square of 100, and tells the pixels at some places: red, green, blue and alpha. */
async function colours(drawing: Svg, ...places: [x: number, y: number][]): Promise<number[][]> {
  const { data } = await rasterise(
    `<svg xmlns="http://www.w3.org/2000/svg" width="100" height="100" viewBox="0 0 100 100">${drawing}</svg>`,
  );
  return places.map(([x, y]) => [...data.subarray(4 * (100 * y + x), 4 * (100 * y + x) + 4)]);
}

const grey = rect(20, 20, 60, 60, '#808080');

test('a moulded shape is bright above, dark below, and keeps its colour in the middle', async () => {
  const [[above], [middle], [below]] = await colours(moulded(grey), [50, 21], [50, 50], [50, 78]);
  expect(above).toBeGreaterThan(150);
  expect(middle).toBe(128);
  expect(below).toBeLessThan(115);
});

test('what the picture cuts off is not shaded there', async () => {
  const cut = rect(-50, -50, 200, 200, '#808080');
  const shown = await colours(moulded(cut), [1, 50], [98, 50], [50, 1], [50, 98]);
  expect(shown.map(([red]) => red)).toEqual([128, 128, 128, 128]);
});

test('a whole thing gets a dark line around it', async () => {
  const [line, nothing] = await colours(chunky(grey), [19, 50], [8, 50]);
  expect(line[0]).toBeLessThan(90);
  expect(line[3]).toBeGreaterThan(100);
  expect(nothing[3]).toBe(0);
});

test('a raised thing throws its shadow to the lower right, and what is soft in it reaches beyond it', async () => {
  const [left, right] = await colours(raised(grey), [16, 50], [84, 50]);
  expect(right[3]).toBeGreaterThan(left[3] + 20);
  const [glow] = await colours(moulded(blurred(grey, 5)), [14, 50]);
  expect(glow[3]).toBeGreaterThan(10);
});
