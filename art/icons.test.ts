import { expect, test } from 'vitest';
import { badge, icon, tinted } from './paint/icon.ts';
import { at, type Svg } from './paint/svg.ts';
import { rasterise } from './raster.ts';

/** The colours of the visible pixels in a picture of 40 by 40. */
async function coloursOf(drawing: Svg): Promise<number[][]> {
  const { data } = await rasterise(`<svg xmlns="http://www.w3.org/2000/svg" width="40" height="40">${drawing}</svg>`);
  const pixels = Array.from({ length: 1600 }, (_, n) => [...data.subarray(4 * n, 4 * n + 4)]);
  return pixels.filter(([, , , alpha]) => alpha > 250);
}

const isRed = ([r, g, b]: number[]): boolean => r > 180 && g < 110 && b < 130;

test('a thing is drawn where a picture names it, also inside moved groups', async () => {
  const pixels = await coloursOf(at(4, 4, icon('red-heart', 0, 0, 16), 2));
  expect(pixels.filter(isRed).length).toBeGreaterThan(250);
});

test('a tinted thing has shades of that colour alone', async () => {
  const pixels = await coloursOf(tinted(icon('red-heart', 0, 0, 40), '#8fa5b5'));
  expect(pixels.length).toBeGreaterThan(300);
  expect(pixels.filter(([r, g, b]) => r > g || g > b)).toEqual([]);
});

test('a sign has a white edge around it', async () => {
  const pixels = await coloursOf(badge('red-heart', 6, 6, 28));
  expect(pixels.filter(isRed).length).toBeGreaterThan(200);
  expect(pixels.filter((pixel) => pixel.slice(0, 3).every((channel) => channel > 250)).length).toBeGreaterThan(60);
});

test('a thing that there is not is told by its name', () => {
  expect(() => icon('no-such-thing', 0, 0, 40)).toThrow('"no-such-thing"');
});
