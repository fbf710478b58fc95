import sharp from 'sharp';
import type { Bitmap } from './bitmap.ts';
import { prepared } from './blurs.ts';
import { restartDefinitions, type Svg } from './paint/svg.ts';
import type { Recipe } from './recipe.ts';

/** By what draws them: one that several pictures of a group show is made once. */
export type Drawings = Map<Recipe['draw'], Svg>;

function drawingOf({ draw }: Recipe, drawings: Drawings): Svg {
  let drawing = drawings.get(draw);
  if (drawing === undefined) {
    restartDefinitions();
    drawing = draw();
    drawings.set(draw, drawing);
  }
  return drawing;
}

/** A picture's drawing as a whole SVG file, at the number of pixels it is stored with. */
export function svgOf(recipe: Recipe, scale: number, drawings: Drawings = new Map()): string {
  const [width, height] = [Math.round(recipe.width * scale), Math.round(recipe.height * scale)];
  if (!(width > 0 && height > 0)) throw new Error(`has no size (${recipe.width} x ${recipe.height})`);
  const inside = drawingOf(recipe, drawings);
  if (/NaN|undefined/.test(inside)) throw new Error('draws at a place that is no number');
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" ` +
    `viewBox="0 0 ${recipe.width} ${recipe.height}">${inside}</svg>`
  );
}

/** An opaque picture is black where nothing is drawn. */
export async function rasterise(svg: string, opaque = false): Promise<Bitmap> {
  const { data, info } = await sharp(await prepared(svg))
    .flatten(opaque)
    .ensureAlpha()
    .raw()
    .toBuffer({ resolveWithObject: true });
  return { width: info.width, height: info.height, data };
}
