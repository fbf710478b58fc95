/** Pixels as they come: four bytes each, colour not multiplied by alpha. */
export interface Bitmap {
  width: number;
  height: number;
  data: Buffer;
}

/** The same picture without its colours, a little paler, as switched-off things look. */
export function gray(bitmap: Bitmap): Bitmap {
  const data = Buffer.from(bitmap.data);
  for (let i = 0; i < data.length; i += 4) {
    const light = data[i] * 0.3 + data[i + 1] * 0.59 + data[i + 2] * 0.11;
    data[i] = data[i + 1] = data[i + 2] = Math.round(light * 0.88 + 22);
  }
  return { ...bitmap, data };
}

export interface Cut {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** The smallest rectangle that holds everything visible; one pixel where there is nothing. */
export function visibleArea({ width, height, data }: Bitmap): Cut {
  let [left, top, right, bottom] = [width, height, -1, -1];
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      if (data[(y * width + x) * 4 + 3] === 0) continue;
      if (x < left) left = x;
      if (x > right) right = x;
      if (y < top) top = y;
      bottom = y;
    }
  }
  return right < 0
    ? { x: 0, y: 0, width: 1, height: 1 }
    : { x: left, y: top, width: right - left + 1, height: bottom - top + 1 };
}
