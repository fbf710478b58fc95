import { expect, test, vi } from 'vitest';
import { Rect } from '../geometry.ts';
import { maskOf } from './Loader.ts';
import { Texture, TextureSource } from './Texture.ts';

test('tells opaque pixels of a sheet picture, with a mask of half the size and edges that were cut off', () => {
  // A file of 8 × 4 pixels, of which the right half is opaque.
  const pixels = Array.from({ length: 4 * 2 * 4 }, (_, i) => (i % 4 === 3 && (i >> 2) % 4 >= 2 ? 255 : 0));
  const readAlpha = vi.fn(() => maskOf(pixels, 4, 2));
  const source = new TextureSource({ destroy() {} }, 8, 4, readAlpha);
  // Shown at twice its size, with ten units of nothing on the left.
  const texture = new Texture(source, new Rect(2, 0, 4, 4), 18, 8, new Rect(10, 0, 8, 8));
  expect(readAlpha).not.toHaveBeenCalled();
  expect([5, 11, 13, 14, 17, 18].map((x) => texture.opaqueAt(x, 4))).toEqual([false, false, false, true, true, false]);
  expect(readAlpha).toHaveBeenCalledTimes(1);
});

test('where nothing is known of the pixels, the whole picture can be hit', () => {
  const texture = new Texture(new TextureSource({ destroy() {} }, 8, 4), new Rect(0, 0, 8, 4), 8, 4);
  expect(texture.opaqueAt(1, 1)).toBe(true);
});
