import sharp, { type WebpOptions } from 'sharp';
import {
  type Outline,
  pictureOfSheet,
  type ResourceEntry,
  type SheetFile,
  type SheetFrame,
} from '../src/engine/resource/format.ts';
import { hashOf, messageOf, type Save } from './files.ts';
import type { Bitmap } from './bitmap.ts';
import { outlineOf } from './outline.ts';
import { pack, type Drawn, type Page } from './pack.ts';
import { iconSetVersion } from './paint/iconSet.ts';
import { placeholderOf } from './placeholder.ts';
import { type Drawings, rasterise, svgOf } from './raster.ts';
import type { PictureGroup, Recipe } from './recipe.ts';

// No picture is rasterised twice, so the library's own cache would only hold memory.
sharp.cache(false);

/** Another version may give other pixels. */
export const rasteriser = `${sharp.versions.sharp} ${iconSetVersion}`;

/**
 * Sides of the sheets that come while a panel opens: to make room for larger ones takes a graphics card more than a
 * frame. What is there before, or shown by every panel, lies on as few sheets as possible.
 */
const QUICK_SHEET = 1448;

/** Stored pixels per game unit of what has a file of its own. It is so large that more would only weigh. */
const LARGE = 1.5;

/** In game units. Smaller pictures are not worth the corners of an outline. */
const LARGE_AREA = 150 * 150;

/** Says the same as the pixels do, with the least work for the encoder. */
const LOSSLESS: WebpOptions = { lossless: true, quality: 1, effort: 0 };

/** For a real line every file is as small as can be. On one's own machine it only has to be there soon. */
const ENCODING = {
  packed: {
    alone: { quality: 82, alphaQuality: 90, effort: 4 },
    sheet: { quality: 92, alphaQuality: 100, smartSubsample: true, effort: 5 },
    soft: { quality: 86, alphaQuality: 85, smartSubsample: true, effort: 5 },
    animation: { quality: 80, alphaQuality: 85, effort: 2 },
  },
  quick: {
    alone: { quality: 82, alphaQuality: 90, effort: 1 },
    sheet: LOSSLESS,
    soft: LOSSLESS,
    animation: { quality: 80, alphaQuality: 85, effort: 0 },
  },
} satisfies Record<string, Record<string, WebpOptions>>;

/** A picture ready to be rasterised: all that its look depends on, as data. */
interface Job {
  key: string;
  svg: string;
  recipe: Omit<Recipe, 'draw'>;
}

/** Lets every recipe of one group draw its picture as text. A recipe that fails is told by its key and left out. */
export function describe(parts: readonly PictureGroup[], problems: string[]): Job[] {
  const jobs = new Map<string, Job>();
  const drawings: Drawings = new Map();
  for (const { pictures, scale } of parts) {
    for (const [key, { draw, ...recipe }] of Object.entries(pictures)) {
      try {
        if (jobs.has(key)) throw new Error('has two recipes');
        if (scale !== parts[0].scale && !recipe.alone)
          throw new Error(`has scale ${scale} in a sheet of scale ${parts[0].scale}`);
        const pixels = recipe.alone ? Math.min(scale, LARGE) : scale;
        jobs.set(key, { key, svg: svgOf({ draw, ...recipe }, pixels, drawings), recipe });
      } catch (error) {
        problems.push(`${key}: ${messageOf(error)}`);
      }
    }
  }
  return [...jobs.values()];
}

/** What one group adds to the resource list. */
export interface DrawnGroup {
  resources: Record<string, ResourceEntry>;
}

export async function drawGroup(
  part: PictureGroup,
  jobs: readonly Job[],
  packed: boolean,
  save: Save,
  problems: string[],
): Promise<DrawnGroup> {
  const encoding = ENCODING[packed ? 'packed' : 'quick'];
  const resources: Record<string, ResourceEntry> = {};
  const drawn: Drawn[] = [];
  const alone = new Map<string, Promise<Alone>>();
  const fileOf = (svg: string, opaque: boolean) => {
    if (!alone.has(svg)) alone.set(svg, drawAlone(svg, opaque, encoding.alone, save));
    return alone.get(svg)!;
  };
  // Many frames of an animation show the same moment.
  const bitmaps = new Map<string, Promise<Bitmap>>();
  const bitmapOf = (svg: string) => {
    if (!bitmaps.has(svg)) bitmaps.set(svg, rasterise(svg));
    return bitmaps.get(svg)!;
  };
  await Promise.all(
    jobs.map(async ({ key, svg, recipe }, index) => {
      try {
        if (recipe.alone) {
          const { url, outline, small } = await fileOf(svg, key.endsWith('_jpg'));
          const { width, height, grid } = recipe;
          const size = part.scale === 1 ? {} : { width, height };
          // A map shows its ground by textures that have come, never by key.
          const placeholders = part.scenery ? '' : placeholderOf(small, width, height, grid);
          resources[key] = {
            type: 'image',
            url,
            ...size,
            ...(grid ? { grid } : outline && { outline }),
            ...(placeholders && { placeholders }),
          };
        } else drawn[index] = { key, bitmap: await bitmapOf(svg), grid: recipe.grid };
      } catch (error) {
        problems.push(`${key}: ${messageOf(error)}`);
      }
    }),
  );
  const inSheet = drawn.filter(Boolean);
  if (part.sheets) {
    await saveByAddress(part.sheets, inSheet, part.scale, encoding.animation, save);
    return { resources: {} };
  }
  await saveSheets(part, inSheet, resources, encoding[part.soft ? 'soft' : 'sheet'], save);
  return { resources };
}

interface Alone {
  url: string;
  outline?: Outline;
  /** Enough of it to know its colour by. */
  small: Bitmap;
}

async function drawAlone(svg: string, opaque: boolean, quality: WebpOptions, save: Save): Promise<Alone> {
  const bitmap = await rasterise(svg, opaque);
  const { data, width, height } = bitmap;
  const bytes = await encode(bitmap, quality);
  const url = await save(`picture/${hashOf(bytes)}.webp`, bytes);
  const small = sharp(data, { raw: { width, height, channels: 4 } }).resize(64, 64, { fit: 'fill' });
  return {
    url,
    outline: opaque ? undefined : outlineOf(bitmap, { x: 0, y: 0, width, height }),
    small: { width: 64, height: 64, data: await small.raw().toBuffer() },
  };
}

async function saveSheets(
  { group, scale, font, scenery }: PictureGroup,
  drawn: readonly Drawn[],
  resources: Record<string, ResourceEntry>,
  quality: WebpOptions,
  save: Save,
): Promise<void> {
  const largest = scenery || group === 'FCommon' ? undefined : QUICK_SHEET;
  const pictures = new Map(drawn.map((picture) => [picture.key, picture]));
  const plateFor = (key: string) => {
    const { bitmap, grid } = pictures.get(key)!;
    return placeholderOf(bitmap, bitmap.width / scale, bitmap.height / scale, grid);
  };
  for (const [index, page] of pack(drawn, largest).entries()) {
    if (!scenery && !font) {
      for (const frame of Object.values(page.frames)) if (isLarge(frame, scale)) outline(page, frame);
    }
    const sheet = index ? `${group}_page${index + 1}` : group;
    const bytes = await encode(page, quality);
    const text = JSON.stringify({ scale, frames: page.frames } satisfies SheetFile);
    const url = `sheet/${sheet}-${hashOf(hashOf(bytes) + text)}.json`;
    await save(pictureOfSheet(url), bytes);
    await save(url, text);
    if (font) {
      resources[`${sheet}_fnt`] = { type: 'font', url };
      continue;
    }
    const keys = Object.keys(page.frames);
    const placeholders = scenery ? '' : keys.map(plateFor).join(',').replace(/,+$/, '');
    resources[`${sheet}_json`] = { type: 'sheet', url, keys, ...(placeholders && { placeholders }) };
  }
}

/** Spreads an animation evenly over the files that the client will ask for. */
async function saveByAddress(
  addresses: readonly string[],
  drawn: readonly Drawn[],
  scale: number,
  quality: WebpOptions,
  save: Save,
): Promise<void> {
  const each = Math.ceil(drawn.length / addresses.length);
  // All or none: with another number of corners a moment would not fit into the place of the one before.
  const areOutlined = drawn.some(({ bitmap }) => isLarge({ w: bitmap.width, h: bitmap.height }, scale));
  for (const [index, address] of addresses.entries()) {
    const pages = pack(drawn.slice(index * each, (index + 1) * each));
    if (pages.length !== 1) throw new Error(`${address} holds ${pages.length} pages; one is what the client reads`);
    if (areOutlined) for (const frame of Object.values(pages[0].frames)) outline(pages[0], frame, 1);
    const path = address.replace(/^resource\//, '').replace(/\.json$/, '');
    await save(`${path}.webp`, await encode(pages[0], quality));
    await save(`${path}.json`, JSON.stringify({ scale, frames: pages[0].frames } satisfies SheetFile));
  }
}

const isLarge = ({ w, h }: { w: number; h: number }, scale: number): boolean => w * h > LARGE_AREA * scale ** 2;

function outline(page: Page, frame: SheetFrame, most?: number): void {
  const { x, y, w: width, h: height, grid } = frame;
  if (!grid) frame.outline = outlineOf(page, { x, y, width, height }, most);
}

const encode = ({ data, width, height }: Bitmap, options: WebpOptions) =>
  sharp(data, { raw: { width, height, channels: 4 } })
    .webp(options)
    .toBuffer();
