import { expect, test } from 'vitest';
import { Rect } from '../geometry.ts';
import type { NineGrid } from '../resource/format.ts';
import { ovalOf, quadsOf, type PictureShape } from './quads.ts';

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

test('what is rounded off still covers the oval in its box, each point with its own pixel', () => {
  const { positions, uvs } = ovalOf(quadsOf(whole, 80, 20, null, false));
  const corners = Array.from({ length: positions.length / 2 }, (_, n) => [positions[2 * n], positions[2 * n + 1]]);
  for (let turn = 0; turn < 16; turn++) {
    const [x, y] = [Math.cos((turn * Math.PI) / 8), Math.sin((turn * Math.PI) / 8)];
    // No corner row lets a tangent of the oval cut into it.
    const reach = Math.max(...corners.map(([cx, cy]) => ((cx - 40) / 40) * x + ((cy - 10) / 10) * y));
    expect(reach).toBeGreaterThanOrEqual(0.9999);
  }
  expect(corners).not.toContainEqual([0, 0]);
  corners.forEach(([x, y], n) => {
    expect(uvs[2 * n]).toBeCloseTo((10 + x / 2) / 100);
    expect(uvs[2 * n + 1]).toBeCloseTo((20 + y) / 100);
  });
});
