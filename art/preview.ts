import { writeFile } from 'node:fs/promises';
import { resolve } from 'node:path';
import sharp, { type OverlayOptions } from 'sharp';
import { loadRecipes } from './build.ts';
import { prepared } from './blurs.ts';
import { svgOf } from './raster.ts';

/**
 * Contact sheets to look at: `npx tsx art/preview.ts FCommon [part of a key]` writes `.cache/preview-FCommon.png`
 * and lists each picture's size and stretchable middle.
 */
const [wanted = 'FCommon', part = ''] = process.argv.slice(2);
const [across, cell, label] = [8, 170, 26];

const recipes = (await loadRecipes())
  .filter(({ group }) => group === wanted)
  .flatMap(({ pictures }) => Object.entries(pictures))
  .filter(([key]) => key.includes(part));

const layers: OverlayOptions[] = [];
for (const [index, [key, recipe]] of recipes.entries()) {
  const [x, y] = [(index % across) * cell, Math.floor(index / across) * (cell + label)];
  const scale = Math.min(1, (cell - 12) / Math.max(recipe.width, recipe.height));
  const name = key.replace(`${wanted}_`, '').replace(/_(png|jpg)$/, '');
  const caption = `<svg width="${cell}" height="${label}"><text x="6" y="17" font-size="13" font-family="sans-serif">${name}</text></svg>`;
  layers.push({ input: Buffer.from(caption), left: x, top: y + cell });
  try {
    layers.push({
      input: await sharp(await prepared(svgOf(recipe, scale)))
        .png()
        .toBuffer(),
      left: x + 6,
      top: y + 6,
    });
  } catch (error) {
    console.error(`${key}: ${error instanceof Error ? error.message : error}`);
  }
}
const [width, height] = [across * cell, Math.max(1, Math.ceil(recipes.length / across)) * (cell + label)];
const file = resolve(import.meta.dirname, `../.cache/preview-${wanted}.png`);
await writeFile(
  file,
  await sharp({ create: { width, height, channels: 4, background: '#9db7c6' } })
    .composite(layers)
    .png()
    .toBuffer(),
);
for (const [key, recipe] of recipes)
  console.log(`${key}  ${recipe.width} x ${recipe.height}${recipe.grid ? `  grid ${recipe.grid.join(' ')}` : ''}`);
console.log(file);
