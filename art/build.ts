import { existsSync } from 'node:fs';
import { copyFile, mkdir, readFile, rm, stat } from 'node:fs/promises';
import { dirname, join, resolve } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import type { ResourceEntry, ResourceList } from '../src/engine/resource/format.ts';
import { drawnFrom } from './drawnFrom.ts';
import { filesBelow, hashOf, writeWhole, type Save } from './files.ts';
import type { PictureGroup } from './recipe.ts';

const here = dirname(fileURLToPath(import.meta.url));
const defaultCache = resolve(here, '../.cache/art');

/** What one load group came to. Its files lie in the cache under the same addresses as in the game's resource folder. */
interface Built {
  hash: string;
  resources: Record<string, ResourceEntry>;
  /** In the list, but in no load group. */
  onDemand: Record<string, ResourceEntry>;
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
    const made = await buildGroups(await loadRecipes(), { cache: defaultCache, sources, sounds: true });
    for (const problem of made.problems) console.error(`art: ${problem}`);
    ({ list, files } = made);
    const wanted = new Set(['state.json', ...files]);
    for (const file of await filesBelow(defaultCache))
      if (!wanted.has(file)) await rm(join(defaultCache, file), { force: true });
  }
  await publish(files, list, join(out, 'resource'));
}

/** Everything the recipe files offer. */
export async function loadRecipes(): Promise<PictureGroup[]> {
  const folder = join(here, 'recipes');
  const groups: PictureGroup[] = [];
  for (const file of (await filesBelow(folder)).filter((name) => name.endsWith('.ts') && !name.endsWith('.test.ts'))) {
    const found = (await import(pathToFileURL(join(folder, file)).href)) as Record<string, unknown>;
    groups.push(...Object.values(found).flat().filter(isPictureGroup));
  }
  return groups;
}

const isPictureGroup = (value: unknown): value is PictureGroup =>
  typeof value === 'object' && value !== null && 'pictures' in value && 'group' in value;

/** Draws the groups whose drawings changed and takes the others from the cache. */
export async function buildGroups(
  groups: readonly PictureGroup[],
  { cache, sources = '', sounds = false }: { cache: string; sources?: string; sounds?: boolean },
): Promise<Outcome> {
  // The painters are loaded only when there is something to paint: most starts of the game find everything done.
  const { describe, drawGroup } = await import('./draw.ts');
  const painters = await hashOfFiles(['draw.ts', 'pack.ts', 'raster.ts']);
  const before = (await readState(cache))?.groups ?? {};
  const problems: string[] = [];

  /** Takes a group from the cache, or makes it when what it is made of has changed. */
  const build = async (
    group: string,
    hash: string,
    make: (save: Save) => Promise<Omit<Built, 'hash' | 'files'>>,
  ): Promise<Built> => {
    const known = before[group];
    if (known?.hash === hash && known.files.every((file) => existsSync(join(cache, file)))) return known;
    const files: string[] = [];
    const save = async (address: string, content: Buffer | string) => {
      await writeWhole(join(cache, address), content);
      files.push(address);
      return address;
    };
    const told = problems.length;
    const made = await make(save);
    return { hash: problems.length > told ? '' : hash, ...made, files };
  };
  const buildPictures = (parts: readonly PictureGroup[]) => {
    const jobs = describe(parts, problems);
    const { group, scale, gray, sheets, font, soft } = parts[0];
    const hash = hashOf(JSON.stringify([painters, scale, gray, sheets, font, soft, jobs]));
    return build(group, hash, (save) => drawGroup(parts[0], jobs, save, problems));
  };
  const buildSounds = async () => {
    const players = (await filesBelow(join(here, 'sound'))).map((file) => `sound/${file}`);
    return await build('Sound', await hashOfFiles(players), async (save) => {
      const { recordSounds } = await import('./sound/record.ts');
      return { resources: await recordSounds(save, problems), onDemand: {} };
    });
  };

  const byName = new Map<string, PictureGroup[]>();
  for (const part of groups) byName.set(part.group, [...(byName.get(part.group) ?? []), part]);
  const built = Object.fromEntries(
    await Promise.all([...byName].map(async ([name, parts]) => [name, await buildPictures(parts)] as const)),
  );
  if (sounds) built.Sound = await buildSounds();

  const list: ResourceList = { groups: {}, resources: {} };
  for (const [name, parts] of byName) {
    const { resources, onDemand } = built[name];
    if (parts[0].sheets) continue;
    Object.assign(list.resources, resources, onDemand);
    const loads = new Set([name, ...parts.flatMap((part) => part.alsoIn)]);
    for (const load of loads) (list.groups[load] ??= []).push(...Object.keys(resources));
  }
  if (sounds) {
    Object.assign(list.resources, built.Sound.resources);
    list.groups.Sound = Object.keys(built.Sound.resources);
  }
  // With a problem open, the next run looks again and tells it again.
  const state: State = { sources: problems.length ? '' : sources, groups: built, list };
  await writeWhole(join(cache, 'state.json'), JSON.stringify(state));
  return { list, files: Object.values(built).flatMap((group) => group.files), problems };
}

/** Copies what is new into the game's resource folder and clears away what it replaces. */
async function publish(files: readonly string[], list: ResourceList, folder: string): Promise<void> {
  const missing = new Set(files);
  for (const part of ['sheet', 'picture', 'sound', 'assets/effects']) {
    for (const file of await filesBelow(join(folder, part))) {
      const address = `${part}/${file}`;
      if (!missing.has(address)) await rm(join(folder, address));
      // Effects keep their addresses when they are drawn anew.
      else if (await isNewer(join(folder, address), join(defaultCache, address))) missing.delete(address);
    }
  }
  for (const file of missing) {
    await mkdir(dirname(join(folder, file)), { recursive: true });
    await copyFile(join(defaultCache, file), join(folder, file));
  }
  await writeWhole(join(folder, 'default.res.json'), JSON.stringify(list));
}

async function isNewer(copy: string, original: string): Promise<boolean> {
  const [copied, drawn] = await Promise.all([stat(copy), stat(original)]);
  return copied.mtimeMs >= drawn.mtimeMs;
}

async function readState(cache: string): Promise<State | undefined> {
  try {
    return JSON.parse(await readFile(join(cache, 'state.json'), 'utf8')) as State;
  } catch {
    return undefined;
  }
}

async function hashOfSources(): Promise<string> {
  const names = (await filesBelow(here)).filter((name) => name.endsWith('.ts') && !name.endsWith('.test.ts'));
  return await hashOfFiles([...names, ...drawnFrom.map((file) => `../${file}`)]);
}

async function hashOfFiles(names: readonly string[]): Promise<string> {
  const texts = await Promise.all(names.map((name) => readFile(join(here, name), 'utf8')));
  return hashOf(names.map((name, i) => `${name}\n${texts[i]}`).join('\n'));
}

if (process.argv[1] && resolve(process.argv[1]) === fileURLToPath(import.meta.url)) {
  const out = process.argv[2] ?? resolve(here, '../.cache/art-out');
  const start = performance.now();
  await buildArt({ out });
  console.log(`art: ${out} in ${Math.round(performance.now() - start)} ms`);
}
