import { randomUUID } from 'node:crypto';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { ResourceList } from '../src/engine/resource/format.ts';
import { type Coming, comingOf, joinLists, loadsOf } from './coming.ts';
import type { DrawnGroup } from './draw.ts';
import { filesBelow, hashOf, type Save } from './files.ts';
import type { PictureGroup } from './recipe.ts';
import { Sources } from './Sources.ts';
import { Store } from './Store.ts';

/** A group ends with one long step, the packing of its sheets; others draw meanwhile. Still more would only fill memory. */
export const GROUPS_AT_ONCE = Math.min(5, availableParallelism());
const SOUND = 'Sound';

/** What one load group came to. */
interface Built extends DrawnGroup {
  /** Its name in the store, where its files lie under the same addresses as in the game's resource folder. */
  piece: string;
  addresses: string[];
  problems: string[];
}

export interface Art {
  list: ResourceList;
  /** Address in the game's resource folder → the file in the store. */
  files: Map<string, string>;
  /** One line for each picture or sound that could not be made, its key first. The game shows its neutral tile. */
  problems: string[];
}

interface Options {
  store: Store;
  /** As small as can be, for a real line. That takes four times as long, and looks the same. */
  packed?: boolean;
  /** Stands for all the code behind a group. Without it, each recipe has to draw its text to show what has changed. */
  codeOf?: (parts: readonly PictureGroup[]) => string;
}

type Work = Map<string, { parts: PictureGroup[]; build: () => Promise<Built> }>;

/** Draws one group after the other, in any order. */
export interface Workshop {
  coming: Record<string, Coming>;
  draw: (group: string) => Promise<Art>;
  /** Only what no work tree has made before is made. */
  drawAll: () => Promise<Art>;
}

/** Every picture and sound of the game, if nothing has to be made for it. */
export function readyArt(packed = false): Art | undefined {
  const store = Store.shared();
  const known = store.find<{ list: ResourceList; built: Built[] }>(nameOfAll(new Sources(), packed));
  return known?.built.every(({ piece }) => store.has(piece)) ? artOf(known.list, known.built, store) : undefined;
}

const nameOfAll = (sources: Sources, packed: boolean) =>
  `all-${packed ? 'packed-' : ''}${codeIn(sources, [...recipeFiles(), 'art/build.ts'])}`;

const codeIn = (sources: Sources, files: string[]) => sources.hashOf([...files, 'art/draw.ts', 'package-lock.json']);

/** Every picture and sound of the game. */
export async function buildArt(packed = false): Promise<Art> {
  return await (await openWorkshop(packed)).drawAll();
}

/** The same group by group, for whoever cannot wait for all. */
export async function openWorkshop(packed = false): Promise<Workshop> {
  const store = Store.shared();
  const sources = new Sources();
  // All sources are read before the recipes run: what somebody changes meanwhile is not what is drawn here.
  const name = nameOfAll(sources, packed);
  const sounds = sources.hashOf(['art/sound/record.ts']);
  const recipes = await recipesWithFiles();
  const filesOf = (parts: readonly PictureGroup[]) => parts.map((part) => recipes.get(part)!);
  const codeOf = (parts: readonly PictureGroup[]) => codeIn(sources, filesOf(parts));
  const work = workOf([...recipes.keys()], { store, packed, codeOf });
  work.set(SOUND, { parts: [], build: () => buildSounds(store, sounds) });
  return {
    coming: Object.fromEntries([...work].map(([group, { parts }]) => [group, comingOf(parts)])),
    async draw(group) {
      const { parts, build } = work.get(group)!;
      const built = await build();
      return artOf(listOf(group, parts, built), [built], store);
    },
    async drawAll() {
      const { list, built } = await buildAll(work);
      const art = artOf(list, built, store);
      // With a problem open, the next run looks again and tells it again.
      if (art.problems.length === 0) {
        await store.keep(name, () => ({ list, built: built.map((one) => ({ ...one, resources: {} })) }));
      }
      store.tidy();
      return art;
    },
  };
}

/** Draws the groups whose drawings changed and takes the others from the store. */
export async function buildGroups(groups: readonly PictureGroup[], options: Options): Promise<Art> {
  const { list, built } = await buildAll(workOf(groups, options));
  return artOf(list, built, options.store);
}

/** Everything the recipe files offer. */
export async function loadRecipes(): Promise<PictureGroup[]> {
  return [...(await recipesWithFiles()).keys()];
}

/** The setting `ART_RECIPES` names another folder of them, for tests. */
function recipeFiles(): string[] {
  const folder = process.env.ART_RECIPES ?? join(import.meta.dirname, 'recipes');
  return filesBelow(folder)
    .filter((name) => name.endsWith('.ts') && !name.endsWith('.test.ts'))
    .map((name) => join(folder, name));
}

async function recipesWithFiles(): Promise<Map<PictureGroup, string>> {
  const recipes = new Map<PictureGroup, string>();
  for (const file of recipeFiles()) {
    const found = (await import(pathToFileURL(file).href)) as Record<string, unknown>;
    for (const group of Object.values(found).flat().filter(isPictureGroup)) recipes.set(group, file);
  }
  return recipes;
}

const isPictureGroup = (value: unknown): value is PictureGroup =>
  typeof value === 'object' && value !== null && 'pictures' in value && 'group' in value;

/** Several files may add to one group. */
function workOf(groups: readonly PictureGroup[], { store, packed = false, codeOf }: Options): Work {
  const byName = new Map<string, PictureGroup[]>();
  for (const part of groups) byName.set(part.group, [...(byName.get(part.group) ?? []), part]);
  const painters = new Sources().hashOf(['art/draw.ts']);
  return new Map(
    [...byName].map(([group, parts]) => [
      group,
      { parts, build: () => buildPictures(parts, store, packed, painters, codeOf?.(parts)) },
    ]),
  );
}

async function buildAll(work: Work): Promise<{ list: ResourceList; built: Built[] }> {
  const built = await fewAtATime([...work.values()].map(({ build }) => build));
  return { list: joinLists([...work].map(([group, { parts }], n) => listOf(group, parts, built[n]))), built };
}

/** What the resource list says of one group. */
function listOf(group: string, parts: readonly PictureGroup[], { resources }: DrawnGroup): ResourceList {
  if (parts[0]?.sheets) return { groups: {}, resources: {} };
  for (const entry of Object.values(resources)) {
    if (parts.length && entry.type !== 'image' && !parts[0].scenery) entry.ahead = true;
  }
  return { groups: loadsOf(group, parts, resources), resources };
}

/** Unchanged code is not even run; changed code that draws what it drew before is not rasterised. */
async function buildPictures(
  parts: PictureGroup[],
  store: Store,
  packed: boolean,
  painters: string,
  code?: string,
): Promise<Built> {
  const { group, scale, sheets, font, soft } = parts[0];
  const note = code && `${group}-${packed ? 'packed-' : ''}from-${code}`;
  const piece = note && store.find<string>(note);
  const known = piece && store.find<Built>(piece);
  if (known) return known;

  // The painters are loaded only when there is something to paint.
  const { describe, drawGroup, rasteriser } = await import('./draw.ts');
  const problems: string[] = [];
  const jobs = describe(parts, problems);
  const hash = hashOf(JSON.stringify([painters, rasteriser, scale, sheets, font, soft, packed, jobs]));
  const built = await findOrMake(store, `${group}-${hash}`, (save, told) =>
    drawGroup(parts[0], jobs, packed, save, told),
  );
  problems.push(...built.problems);
  if (note && problems.length === 0) await store.keep(note, () => built.piece);
  return { ...built, problems };
}

function buildSounds(store: Store, code: string): Promise<Built> {
  return findOrMake(store, `${SOUND}-${code}`, async (save, problems) => {
    const { recordSounds } = await import('./sound/record.ts');
    return { resources: await recordSounds(save, problems) };
  });
}

async function findOrMake(
  store: Store,
  name: string,
  make: (save: Save, problems: string[]) => Promise<DrawnGroup>,
): Promise<Built> {
  const known = store.find<Built>(name);
  if (known) return known;
  const files = new Map<string, Buffer | string>();
  const problems: string[] = [];
  const made = await make(async (address, content) => (files.set(address, content), address), problems);
  // What failed may work the next time, so nobody must find it under its name.
  const piece = problems.length > 0 ? `${name}-${randomUUID()}` : name;
  return await store.keep(piece, async (save) => {
    const addresses = await Promise.all([...files].map((file) => save(...file)));
    return { ...made, piece, addresses, problems };
  });
}

async function fewAtATime<T>(work: (() => Promise<T>)[]): Promise<T[]> {
  const results: T[] = [];
  const waiting = work.entries();
  const worker = async () => {
    for (const [index, one] of waiting) results[index] = await one();
  };
  await Promise.all(Array.from({ length: GROUPS_AT_ONCE }, worker));
  return results;
}

function artOf(list: ResourceList, built: Built[], store: Store): Art {
  const files = built.flatMap(({ piece, addresses }) =>
    addresses.map((address) => [address, store.pathOf(piece, address)] as const),
  );
  return { list, files: new Map(files), problems: built.flatMap(({ problems }) => problems) };
}
