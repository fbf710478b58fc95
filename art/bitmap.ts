/** Pixels as they come: four bytes each, colour not multiplied by alpha. */
export interface Bitmap {
  width: number;
  height: number;
  data: Buffer;
}

export interface Cut {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** The smallest rectangle that holds everything visible; one pixel where there is nothing. */
export function visibleArea({ width, height, data }: Bitmap): Cut {
  const row = width * 4;
  /** Looks only at every so many bytes: down a column, or along a row. */
  const isClear = (from: number, to: number, step: number): boolean => {
    for (let alpha = from + 3; alpha < to; alpha += step) if (data[alpha]) return false;
    return true;
  };
  let [left, top, right, bottom] = [0, 0, width, height];
  while (top < bottom && isClear(top * row, (top + 1) * row, 4)) top++;
  if (top === bottom) return { x: 0, y: 0, width: 1, height: 1 };
  while (isClear((bottom - 1) * row, bottom * row, 4)) bottom--;
  while (isClear(top * row + left * 4, bottom * row, row)) left++;
  while (isClear(top * row + (right - 1) * 4, bottom * row, row)) right--;
  return { x: left, y: top, width: right - left, height: bottom - top };
}
