import { readFileSync, rmSync, statSync } from 'node:fs';
import { readFile, writeFile } from 'node:fs/promises';
import { basename, join, resolve } from 'node:path';
import { promisify } from 'node:util';
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { brotliCompress } from 'node:zlib';
import { type Art, buildArt, readyArt } from '../art/build.ts';
import { filesBelow, hashOf, place, writeWhole } from '../art/files.ts';
import { Sources } from '../art/Sources.ts';
import type { ResourceList } from '../src/engine/resource/format.ts';
import { dataFiles } from './dataFiles.ts';
import { licensesOf } from './licenses.ts';
import { Painters } from './Painters.ts';
import { withPreloads } from './preload.ts';
import { shelved } from './shelf.ts';

/** `production` is what players get; `test` also has the hooks by which tests find a part on the stage. */
type Mode = 'production' | 'test';

/** What is served beside the page, by address: files of the art store, and texts. */
export interface Resources {
  files: Map<string, string>;
  texts: Map<string, string>;
}

/** The resource list, in the resource folder. */
export const LIST = 'default.res.json';

/** Milliseconds between two words of a step that takes long. */
const WORD_EVERY = 2500;

/**
 * The folder of the built client. Program and pictures are made apart and only when what they are made of has changed.
 * `packed` makes all as small as it can be, which matters on a real line, and takes its time.
 */
export async function buildClient(mode: Mode = 'production', { packed = false } = {}): Promise<string> {
  return await assembleClient(mode, makeResources(packed), packed);
}

export async function assembleClient(mode: Mode, making: Promise<Resources>, packed = false): Promise<string> {
  const [resources, program] = await Promise.all([making, makeProgram(mode)]);
  const code = Sources.ofCodeAlone().hashOf(['tools/preload.ts', 'tools/licenses.ts']);
  const hash = hashOf(JSON.stringify([basename(program), [...resources.files], [...resources.texts], code, packed]));
  return await shelved(`client-${mode}-${hash}`, async (folder) => {
    for (const file of filesBelow(program)) place(join(program, file), join(folder, file));
    publish(resources, join(folder, 'resource'));
    const page = join(folder, 'index.html');
    writeWhole(page, withPreloads(readFileSync(page, 'utf8'), join(folder, 'resource')));
    const libraries = join(folder, 'licenses.json');
    writeWhole(join(folder, 'licenses.txt'), licensesOf(JSON.parse(readFileSync(libraries, 'utf8'))));
    rmSync(libraries);
    if (packed) await packTexts(folder);
  });
}

/** Brings the folder up to date that the development server shows beside the page. */
export async function buildResources(): Promise<void> {
  const resources = await makeResources();
  const folder = resolve('.cache/public/resource');
  publish(resources, folder);
  for (const file of filesBelow(folder)) {
    const isWanted = resources.files.has(file) || resources.texts.has(file) || file.endsWith('.unfinished');
    if (!isWanted) rmSync(join(folder, file), { force: true });
  }
}

async function makeResources(packed = false): Promise<Resources> {
  let count = '';
  const { list, files, problems } = await telling(
    () => `Drawing pictures…${count}`,
    async () => {
      const ready = readyArt(packed);
      if (ready) return ready;
      const onDrawn = (...[, , done, total]: [string, Art, number, number]) => (count = ` ${done} of ${total} groups`);
      await new Painters({ packed, onDrawn }).finished;
      return readyArt(packed) ?? (await buildArt(packed));
    },
  );
  for (const problem of problems) console.error(`art: ${problem}`);
  return withTexts(list, files);
}

export function withTexts(list: ResourceList, files: Map<string, string>): Resources {
  const texts = new Map<string, string>();
  for (const { group, key, url, text } of dataFiles()) {
    const address = url.replace('.', `-${hashOf(text)}.`);
    texts.set(address, text);
    list.resources[key] = { type: 'text', url: address };
    (list.groups[group] ??= []).push(key);
  }
  return { files, texts: texts.set(LIST, JSON.stringify(list)) };
}

function publish({ files, texts }: Resources, folder: string): void {
  const inode = (path: string) => statSync(path, { throwIfNoEntry: false })?.ino;
  for (const [address, file] of files) {
    if (inode(file) !== inode(join(folder, address))) place(file, join(folder, address));
  }
  for (const [address, text] of texts) writeWhole(join(folder, address), text);
}

async function makeProgram(mode: Mode): Promise<string> {
  const code = filesBelow('src').filter((file) => !/\.test\.|\.generated\.ts$|\.d\.ts$/.test(file));
  const settings = ['index.html', 'vite.config.ts', 'tsconfig.json', 'package-lock.json'];
  const hash = Sources.ofCodeAlone().hashOf([...code.map((file) => `src/${file}`), ...settings]);
  return await shelved(`program-${mode}-${hash}`, async (folder) => {
    console.error('Building the client…');
    await telling(
      () => 'Still building…',
      () => bundle(mode, folder),
    );
  });
}

async function bundle(mode: Mode, outDir: string): Promise<void> {
  // The bundler would keep hundreds of megabytes that the painters need.
  Object.assign(process.env, { MIMALLOC_PURGE_DELAY: '0', MIMALLOC_ARENA_EAGER_COMMIT: '0' });
  const { build } = await import('vite');
  const environment = process.env.NODE_ENV;
  // Under the test runner this says "test", and libraries would be built with their checks.
  process.env.NODE_ENV = 'production';
  try {
    await build({ mode, logLevel: 'warn', build: { outDir, copyPublicDir: false } });
  } finally {
    if (environment === undefined) delete process.env.NODE_ENV;
    else process.env.NODE_ENV = environment;
  }
  // It leaves much behind, which by itself would go only after a minute.
  setFlagsFromString('--expose-gc');
  (runInNewContext('gc') as () => void)();
}

/** Leaves programs and data packed as tightly as can be beside the plain files, as web hosts like to find them. */
async function packTexts(folder: string): Promise<void> {
  const pack = promisify(brotliCompress);
  const paths = filesBelow(folder)
    .map((file) => join(folder, file))
    .filter((path) => /\.(js|css|json|txt|proto)$/.test(path) && statSync(path).size > 1000);
  await telling(
    () => 'Packing…',
    () => Promise.all(paths.map(async (path) => writeFile(`${path}.br`, await pack(await readFile(path))))),
  );
}

let hasSpoken = false;

/** Quick work says nothing, and slow work is never silent for long: after a slow step, the next one speaks at once. */
export async function telling<T>(word: () => string, work: () => Promise<T>): Promise<T> {
  const start = performance.now();
  const tell = (): void => {
    const seconds = Math.round((performance.now() - start) / 1000);
    console.error(seconds ? `${word()} ${seconds} s` : word());
    hasSpoken = true;
  };
  if (hasSpoken) tell();
  const timer = setInterval(tell, WORD_EVERY);
  try {
    return await work();
  } finally {
    clearInterval(timer);
  }
}
