import { createHash } from 'node:crypto';
import {
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  utimesSync,
  writeFileSync,
} from 'node:fs';
import { readFile, writeFile } from 'node:fs/promises';
import { join, resolve } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import { promisify } from 'node:util';
import { brotliCompress } from 'node:zlib';
import { drawnFrom } from '../art/drawnFrom.ts';

const cache = resolve('.cache');
const resourceFolder = join(cache, 'public');

/** What the client is made of beside its pictures; a change here makes a new build. */
const clientInputs = ['src', 'data', 'content', 'index.html', 'vite.config.ts', 'tsconfig.json', 'package-lock.json'];
const resourceInputs = ['art', 'data', 'content', 'tools/dataFiles.ts', ...drawnFrom];

/**
 * The folder of the built client, made new only when something it is made of has changed.
 * `production` is what players get; `test` also has the hooks by which tests find a part on the stage.
 */
export async function buildClient(mode: 'production' | 'test' = 'production'): Promise<string> {
  return await alone(async () => {
    await makeResources();
    const folder = join(cache, 'client', `${mode}-${fingerprint([...clientInputs, resourceFolder])}`);
    if (existsSync(folder)) utimesSync(folder, new Date(), new Date());
    else await bundle(mode, folder);
    return folder;
  });
}

/** Draws the pictures and makes the sounds whose recipes changed, in the folder that is served beside the page. */
export async function buildResources(): Promise<void> {
  await alone(makeResources);
}

async function makeResources(): Promise<void> {
  const stamp = join(cache, 'resources.stamp');
  const inputs = fingerprint(resourceInputs);
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === inputs && existsSync(resourceFolder)) return;
  console.error('Drawing pictures…');
  const [{ buildArt }, { addDataFiles }] = await Promise.all([import('../art/build.ts'), import('./dataFiles.ts')]);
  await buildArt({ out: resourceFolder });
  addDataFiles(resourceFolder);
  writeFileSync(stamp, inputs);
}

async function bundle(mode: string, folder: string): Promise<void> {
  console.error('Building the client…');
  const { build } = await import('vite');
  const unfinished = `${folder}.unfinished`;
  const environment = process.env.NODE_ENV;
  // Under the test runner this says "test", and libraries would be built with their checks.
  process.env.NODE_ENV = 'production';
  try {
    await build({ mode, logLevel: 'warn', build: { outDir: unfinished, emptyOutDir: true } });
  } finally {
    if (environment === undefined) delete process.env.NODE_ENV;
    else process.env.NODE_ENV = environment;
  }
  await packTexts(unfinished);
  renameSync(unfinished, folder);
  forgetOldBuilds();
}

/** Leaves programs and data packed as tightly as can be beside the plain files, as web hosts like to find them. */
async function packTexts(folder: string): Promise<void> {
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter(
    (file) => /\.(js|css|json|txt|proto)$/.test(file) && statSync(join(folder, file)).size > 1000,
  );
  const pack = promisify(brotliCompress);
  await Promise.all(
    files.map(async (file) => {
      const path = join(folder, file);
      await writeFile(`${path}.br`, await pack(await readFile(path)));
    }),
  );
}

/** A server may still be serving an older build, so the last few stay. */
function forgetOldBuilds(): void {
  const clients = join(cache, 'client');
  const byAge = readdirSync(clients)
    .map((name) => ({ path: join(clients, name), used: statSync(join(clients, name)).mtimeMs }))
    .sort((a, b) => b.used - a.used);
  for (const { path } of byAge.slice(6)) rmSync(path, { recursive: true, force: true });
}

/** Tells two states of these files apart by names, sizes and times, which is enough and takes no reading. */
function fingerprint(paths: string[]): string {
  const hash = createHash('sha256');
  const add = (path: string) => {
    const stat = statSync(path, { throwIfNoEntry: false });
    if (!stat) return;
    if (stat.isDirectory()) {
      for (const name of readdirSync(path).sort()) add(join(path, name));
    } else if (!/\.test\.|\.generated\.ts$|\.d\.ts$/.test(path)) {
      hash.update(`${path}\0${stat.size}\0${stat.mtimeMs}\0`);
    }
  };
  paths.forEach(add);
  return hash.digest('hex').slice(0, 16);
}

/** Lets one build run at a time, also between two commands started side by side. */
async function alone<T>(work: () => Promise<T>): Promise<T> {
  const lock = join(cache, 'build.lock');
  mkdirSync(cache, { recursive: true });
  for (let tries = 0; !takeLock(lock); tries++) {
    if (tries === 20) console.error(`Waiting for another build, which holds ${lock}…`);
    await sleep(100);
  }
  try {
    return await work();
  } finally {
    rmSync(lock, { force: true });
  }
}

function takeLock(lock: string): boolean {
  try {
    writeFileSync(lock, String(process.pid), { flag: 'wx' });
    return true;
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code !== 'EEXIST') throw error;
  }
  // A command that was killed leaves its lock behind.
  const owner = existsSync(lock) ? Number(readFileSync(lock, 'utf8')) : 0;
  if (owner && !isRunning(owner)) rmSync(lock, { force: true });
  return false;
}

function isRunning(pid: number): boolean {
  try {
    process.kill(pid, 0);
    return true;
  } catch (error) {
    return (error as NodeJS.ErrnoException).code === 'EPERM';
  }
}
