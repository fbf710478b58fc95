import sharp from 'sharp';
import { withIcons } from './icons.ts';
import { restartDefinitions, type Svg } from './paint/svg.ts';
import type { Recipe } from './recipe.ts';

/** Pixels as they come: four bytes each, colour not multiplied by alpha. */
export interface Bitmap {
  width: number;
  height: number;
  data: Buffer;
}

/** A drawing that several pictures show is made once. */
const drawings = new WeakMap<Recipe['draw'], Svg>();

function drawingOf({ draw }: Recipe): Svg {
  let drawing = drawings.get(draw);
  if (drawing === undefined) {
    restartDefinitions();
    drawing = draw();
    drawings.set(draw, drawing);
  }
  return drawing;
}

/** A picture's drawing as a whole SVG file, at the number of pixels it is stored with. */
export function svgOf(recipe: Recipe, scale: number): string {
  const [width, height] = [Math.round(recipe.width * scale), Math.round(recipe.height * scale)];
  if (!(width > 0 && height > 0)) throw new Error(`has no size (${recipe.width} x ${recipe.height})`);
  const inside = drawingOf(recipe);
  if (/NaN|undefined/.test(inside)) throw new Error('draws at a place that is no number');
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" ` +
    `viewBox="0 0 ${recipe.width} ${recipe.height}">${inside}</svg>`
  );
}

export async function rasterise(svg: string): Promise<Bitmap> {
  const { data, info } = await sharp(await withIcons(svg))
    .ensureAlpha()
    .raw()
    .toBuffer({ resolveWithObject: true });
  return { width: info.width, height: info.height, data };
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
