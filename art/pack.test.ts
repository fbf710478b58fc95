/*
 * Packs small made-up pictures and reads them back through the frames, as a round trip. This
 * covers trimming, stretchable pictures that must stay whole, and the division into pages.
 */
import { expect, test } from 'vitest';
import { pack, type Drawn } from './pack.ts';
import type { Bitmap } from './bitmap.ts';

function bitmap(width: number, height: number, pixel: (x: number, y: number) => number[]): Bitmap {
  const data = Buffer.alloc(width * height * 4);
  for (let y = 0; y < height; y++) for (let x = 0; x < width; x++) data.set(pixel(x, y), (y * width + x) * 4);
  return { width, height, data };
}

/** A picture as the client would put it together again from its place in the sheet. */
function takeOut(pages: ReturnType<typeof pack>, key: string): Bitmap {
  const page = pages.find(({ frames }) => frames[key])!;
  // A frame leaves these out when nothing was cut off, and then the picture is as large as its
  // cut.
  const { x, y, w, h, offX = 0, offY = 0, sourceW = w, sourceH = h } = page.frames[key];
  return bitmap(sourceW, sourceH, (px, py) => {
    const [cx, cy] = [px - offX, py - offY];
    // What was trimmed away is not in the sheet and has to come back as clear pixels.
    if (cx < 0 || cy < 0 || cx >= w || cy >= h) return [0, 0, 0, 0];
    const at = ((y + cy) * page.width + x + cx) * 4;
    return [...page.data.subarray(at, at + 4)];
  });
}

/**
 * Visible are columns 6 to 29 and rows 4 to 29, so 24 by 26 pixels remain after trimming. The seed
 * changes both width and blue, which keeps pictures with different seeds from sharing a place.
 */
const framed = (key: string, seed: number): Drawn => ({
  key,
  bitmap: bitmap(40 + seed, 30, (x, y) => (x > 5 && y > 3 && x < 30 ? [x * 6, y * 8, seed, 255] : [0, 0, 0, 0])),
});

test('every picture comes out of the sheet as it went in', () => {
  const drawn = Array.from({ length: 25 }, (_, i) => framed(`Picture${i}`, i));
  const empty: Drawn = { key: 'Empty', bitmap: bitmap(9, 7, () => [0, 0, 0, 0]) };
  const pages = pack([...drawn, empty]);
  for (const { key, bitmap: original } of [...drawn, empty]) expect(takeOut(pages, key)).toEqual(original);
});

test('a stretchable picture keeps its clear border, for its grid counts from its corner', () => {
  const [{ frames }] = pack([{ ...framed('Frame', 0), grid: [8, 6, 10, 10] }]);
  expect(frames.Frame).toMatchObject({ w: 40, h: 30, grid: [8, 6, 10, 10] });
  expect(frames.Frame.offX).toBeUndefined();
  // Both have the same pixels, but one is trimmed and the other is not, so they must not share a
  // place.
  const [{ frames: both }] = pack([framed('Plain', 0), { ...framed('Frame', 0), grid: [8, 6, 10, 10] }]);
  expect(both.Frame).toMatchObject({ w: 40, h: 30 });
});

test('more than one page holds goes to a second one', () => {
  // Two of 1500 do not fit into 2048 either beside or above each other. Their reds differ because
  // equal pictures would share one place, and so one page.
  const large = (key: string, red: number): Drawn => ({ key, bitmap: bitmap(1500, 1500, () => [red, 0, 0, 255]) });
  const pages = pack([large('One', 1), large('Two', 2)]);
  expect(pages.map(({ frames }) => Object.keys(frames))).toHaveLength(2);
  expect(pages.every(({ width, height }) => width <= 2048 && height <= 2048)).toBe(true);
  // One that is larger than the pages may be has a page of its own.
  const small = pack([large('Large', 1), framed('Frame', 0)], 1000);
  // Sorted, since the order of the pages does not matter here.
  expect(small.map(({ frames }) => Object.keys(frames)).sort()).toEqual([['Frame'], ['Large']]);
});
