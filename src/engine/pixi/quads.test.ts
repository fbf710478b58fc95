import { expect, test } from 'vitest';
import { Rect } from '../geometry.ts';
import type { NineGrid } from '../resource/format.ts';
import { quadsOf, type PictureShape } from './quads.ts';

const whole: PictureShape = {
  source: { width: 100, height: 100 },
  frame: new Rect(10, 20, 40, 20),
  width: 40,
  height: 20,
  trim: null,
};
/** The same pixels as the middle of a picture whose edges, 10 and 5 wide, were empty. */
const cut: PictureShape = { ...whole, width: 60, height: 30, trim: new Rect(10, 5, 40, 20) };

/** Each rectangle as left, top, right, bottom in the box, then the same in the file's pixels. */
function rectangles(
  picture: PictureShape,
  width: number,
  height: number,
  grid: NineGrid | null,
  tile: boolean,
  window?: Rect,
) {
  const { positions, uvs } = quadsOf(picture, width, height, grid, tile, window);
  const list: number[][] = [];
  for (let i = 0; i < positions.length; i += 8) {
    const at = [0, 1, 4, 5];
    list.push([...at.map((k) => positions[i + k]), ...at.map((k) => Math.round(uvs[i + k] * 1000) / 10)]);
  }
  return list;
}

test('a picture fills its box, less the edges that were cut off', () => {
  expect(rectangles(whole, 80, 20, null, false)).toEqual([[0, 0, 80, 20, 10, 20, 50, 40]]);
  expect(rectangles(cut, 120, 30, null, false)).toEqual([[20, 5, 100, 25, 10, 20, 50, 40]]);
});

test('through a window only what lies inside it is seen, at the size it had', () => {
  expect(rectangles(whole, 80, 20, null, false, new Rect(60, -5, 80, 15))).toEqual([[60, 0, 80, 10, 40, 20, 50, 30]]);
  expect(rectangles(whole, 80, 20, null, false, new Rect(80, 0, 80, 20))).toEqual([]);
});

test('with a grid only the middle stretches', () => {
  const columns = rectangles(whole, 100, 20, [10, 0, 20, 20], false);
  expect(columns).toEqual([
    [0, 0, 10, 20, 10, 20, 20, 40],
    [10, 0, 90, 20, 20, 20, 40, 40],
    [90, 0, 100, 20, 40, 20, 50, 40],
  ]);
  expect(rectangles(whole, 100, 50, [10, 5, 20, 10], false)).toHaveLength(9);
});

test('a box too small for both ends shrinks them together', () => {
  expect(rectangles(whole, 10, 20, [30, 0, 0, 20], false)).toEqual([
    [0, 0, 7.5, 20, 10, 20, 40, 40],
    [7.5, 0, 10, 20, 40, 20, 50, 40],
  ]);
});

test('tiles repeat, and the last one is cut where the box ends', () => {
  expect(rectangles(whole, 100, 20, null, true).map((r) => [r[0], r[2], r[6]])).toEqual([
    [0, 40, 50],
    [40, 80, 50],
    [80, 100, 30],
  ]);
  // The empty edges of a cut picture stay between the tiles.
  expect(rectangles(cut, 120, 30, null, true).map((r) => [r[0], r[2]])).toEqual([
    [10, 50],
    [70, 110],
  ]);
});

test('a box without size draws nothing', () => {
  expect(rectangles(whole, 0, 20, null, false)).toEqual([]);
  expect(rectangles(whole, NaN, 20, null, true)).toEqual([]);
});

test('an outline leaves out the clear sides, strip by strip without a gap, and each point keeps its own pixel', () => {
  // Three strips of 35 places: all of it, the middle, and a point at the left.
  const { positions, uvs } = quadsOf({ ...whole, outline: '0z7s00' }, 70, 30, null, false);
  expect([...positions]).toEqual([
    ...[0, 0, 70, 0, 70, 10, 0, 10],
    ...[0, 10, 70, 10, 56, 20, 0, 20],
    ...[0, 20, 56, 20, 0, 30, 0, 30],
  ]);
  for (let n = 0; n < positions.length; n += 2) {
    expect(uvs[n]).toBeCloseTo((10 + (positions[n] * 40) / 70) / 100);
    expect(uvs[n + 1]).toBeCloseTo((20 + (positions[n + 1] * 20) / 30) / 100);
  }
});
