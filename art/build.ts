import { createHash } from 'node:crypto';
import { existsSync } from 'node:fs';
import { copyFile, mkdir, readdir, readFile, rm, writeFile } from 'node:fs/promises';
import { dirname, join, relative, resolve } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import sharp from 'sharp';
import type { ResourceEntry, ResourceList, SheetFile } from '../src/engine/resource/format.ts';
import { pack, type Drawn } from './pack.ts';
import { gray, rasterise, svgOf } from './raster.ts';
import type { PictureGroup, Recipe } from './recipe.ts';

const here = dirname(fileURLToPath(import.meta.url));
const defaultCache = resolve(here, '../.cache/art');

/** What one load group came to: its files lie in the cache under the same addresses as in the game's resource folder. */
interface Built {
  hash: string;
  resources: Record<string, ResourceEntry>;
  files: string[];
}

interface State {
  sources: string;
  groups: Record<string, Built>;
  list: ResourceList;
}

export interface Outcome {
  list: ResourceList;
  files: string[];
  /** One line for each picture or sound that could not be made, its key first. */
  problems: string[];
}

/**
 * Draws every picture, makes every sound, and writes them with the resource list under `out/resource`.
 * A broken recipe is told on the console and left out; the game shows its neutral tile for it.
 */
export async function buildArt({ out }: { out: string }): Promise<void> {
  const state = await readState(defaultCache);
  const sources = await hashOfSources();
  let files = Object.values(state?.groups ?? {}).flatMap((group) => group.files);
  let list = state?.list;
  if (!list || state?.sources !== sources || !files.every((file) => existsSync(join(defaultCache, file)))) {
    const made = await buildGroups(await loadRecipes(), { cache: defaultCache, sources });
    for (const problem of made.problems) console.error(`art: ${problem}`);
    ({ list, files } = made);
  }
  await publish(files, list, join(out, 'resource'));
}

/** Everything the recipe files offer. */
export async function loadRecipes(): Promise<PictureGroup[]> {
  const folder = join(here, 'recipes');
  const groups: PictureGroup[] = [];
  for (const file of (await readdir(folder)).filter((name) => /^[^.]+\.ts$/.test(name)).sort()) {
    const found = (await import(pathToFileURL(join(folder, file)).href)) as Record<string, unknown>;
    groups.push(...Object.values(found).filter(isPictureGroup));
  }
  return groups;
}

const isPictureGroup = (value: unknown): value is PictureGroup =>
  typeof value === 'object' && value !== null && 'pictures' in value && 'group' in value;

/** Draws the groups whose drawings changed and takes the others from the cache. */
export async function buildGroups(
  groups: readonly PictureGroup[],
  { cache, sources = '' }: { cache: string; sources?: string },
): Promise<Outcome> {
  const before = (await readState(cache))?.groups ?? {};
  const problems: string[] = [];
  const built: Record<string, Built> = {};
  const list: ResourceList = { groups: {}, resources: {} };
  const sheets = mergeByGroup(groups);
  await Promise.all(
    [...sheets].map(async ([name, parts]) => {
      const jobs = describe(parts, problems);
      const hash = hashOf(JSON.stringify(jobs));
      const known = before[name];
      const fresh = known?.hash === hash && known.files.every((file) => existsSync(join(cache, file)));
      built[name] = fresh ? known : await drawGroup(name, jobs, hash, cache, problems);
    }),
  );
  for (const [name, parts] of sheets) {
    const keys = Object.keys(built[name].resources);
    Object.assign(list.resources, built[name].resources);
    for (const load of new Set([name, ...parts.flatMap((part) => part.alsoIn)]))
      (list.groups[load] ??= []).push(...keys);
  }
  // With a problem open, the next run looks again and tells it again.
  await mkdir(cache, { recursive: true });
  const state: State = { sources: problems.length ? '' : sources, groups: built, list };
  await writeFile(join(cache, 'state.json'), JSON.stringify(state));
  return { list, files: Object.values(built).flatMap((group) => group.files), problems };
}

function mergeByGroup(groups: readonly PictureGroup[]): Map<string, PictureGroup[]> {
  const merged = new Map<string, PictureGroup[]>();
  for (const part of groups) merged.set(part.group, [...(merged.get(part.group) ?? []), part]);
  return merged;
}

interface Job {
  key: string;
  svg: string;
  scale: number;
  recipe: Omit<Recipe, 'draw'>;
}

function describe(parts: readonly PictureGroup[], problems: string[]): Job[] {
  const jobs = new Map<string, Job>();
  for (const { pictures, scale } of parts) {
    for (const [key, { draw, ...recipe }] of Object.entries(pictures)) {
      try {
        if (jobs.has(key)) throw new Error('has two recipes');
        jobs.set(key, { key, svg: svgOf({ draw, ...recipe }, scale), scale, recipe });
      } catch (error) {
        problems.push(`${key}: ${messageOf(error)}`);
      }
    }
  }
  return [...jobs.values()];
}

async function drawGroup(name: string, jobs: Job[], hash: string, cache: string, problems: string[]): Promise<Built> {
  const built: Built = { hash, resources: {}, files: [] };
  const save = async (path: string, bytes: Buffer | string) => {
    await mkdir(dirname(join(cache, path)), { recursive: true });
    await writeFile(join(cache, path), bytes);
    built.files.push(path);
    return path;
  };
  const drawn: Drawn[] = [];
  await Promise.all(
    jobs.map(async ({ key, svg, recipe }, index) => {
      try {
        if (recipe.alone) {
          const opaque = key.endsWith('_jpg');
          const image = sharp(Buffer.from(svg));
          const bytes = await (opaque ? image.flatten() : image)
            .webp({ quality: 82, alphaQuality: 90, effort: 5 })
            .toBuffer();
          const url = await save(`picture/${key}-${hashOf(bytes)}.webp`, bytes);
          built.resources[key] = { type: 'image', url, ...(recipe.grid && { grid: recipe.grid }) };
          return;
        }
        const bitmap = await rasterise(svg);
        drawn[index * 2] = { key, bitmap, grid: recipe.grid };
        if (recipe.gray) drawn[index * 2 + 1] = { key: `Gray_${key}`, bitmap: gray(bitmap), grid: recipe.grid };
      } catch (error) {
        problems.push(`${key}: ${messageOf(error)}`);
      }
    }),
  );
  const pages = pack(drawn.filter(Boolean));
  for (const [index, page] of pages.entries()) {
    const sheet = index ? `${name}_page${index + 1}` : name;
    const raw = { width: page.width, height: page.height, channels: 4 as const };
    const bytes = await sharp(page.data, { raw }).webp({ nearLossless: true, quality: 60, effort: 4 }).toBuffer();
    const image = `${sheet}-${hashOf(bytes)}.webp`;
    await save(`sheet/${image}`, bytes);
    const file: SheetFile = { image, scale: jobs[0].scale, frames: page.frames };
    const text = JSON.stringify(file);
    const url = await save(`sheet/${sheet}-${hashOf(text)}.json`, text);
    built.resources[`${sheet}_json`] = { type: 'sheet', url, keys: Object.keys(page.frames) };
  }
  return built;
}

/** Copies what is new into the game's resource folder and clears away what it replaces. */
async function publish(files: readonly string[], list: ResourceList, folder: string): Promise<void> {
  const wanted = new Set(files);
  for (const part of ['sheet', 'picture', 'sound']) {
    const there = await readdir(join(folder, part), { recursive: true, withFileTypes: true }).catch(() => []);
    for (const entry of there.filter((found) => found.isFile())) {
      const path = relative(folder, join(entry.parentPath, entry.name)).replaceAll('\\', '/');
      if (!wanted.delete(path)) await rm(join(folder, path));
    }
  }
  for (const path of wanted) {
    await mkdir(dirname(join(folder, path)), { recursive: true });
    await copyFile(join(defaultCache, path), join(folder, path));
  }
  await mkdir(folder, { recursive: true });
  await writeFile(join(folder, 'default.res.json'), JSON.stringify(list));
}

async function readState(cache: string): Promise<State | undefined> {
  try {
    return JSON.parse(await readFile(join(cache, 'state.json'), 'utf8')) as State;
  } catch {
    return undefined;
  }
}

async function hashOfSources(): Promise<string> {
  const names = (await readdir(here, { recursive: true }))
    .filter((name) => name.endsWith('.ts') && !name.endsWith('.test.ts'))
    .sort();
  const texts = await Promise.all(names.map((name) => readFile(join(here, name), 'utf8')));
  return hashOf(names.map((name, i) => `${name}\n${texts[i]}`).join('\n') + sharp.versions.sharp);
}

const hashOf = (content: string | Buffer) => createHash('sha256').update(content).digest('hex').slice(0, 10);

const messageOf = (error: unknown) => (error instanceof Error ? error.message : String(error));

if (process.argv[1] && resolve(process.argv[1]) === fileURLToPath(import.meta.url)) {
  const out = process.argv[2] ?? resolve(here, '../.cache/art-out');
  const start = performance.now();
  await buildArt({ out });
  console.log(`art: ${out} in ${Math.round(performance.now() - start)} ms`);
}
