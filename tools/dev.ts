import { type ChildProcess, fork } from 'node:child_process';
import { once } from 'node:events';
import { existsSync } from 'node:fs';
import { type AddressInfo, createServer as createListener } from 'node:net';
import { join, relative } from 'node:path';
import { createServer, resolveConfig } from 'vite';
import { filesBelow } from '../art/files.ts';
import { Sources } from '../art/Sources.ts';
import { openBrowser } from './openBrowser.ts';

/** Milliseconds in which an editor saves all it has. */
const PAUSE = 150;

const practicePort = await freePort();
let practice: { child: ChildProcess; ended: Promise<unknown> } | undefined;

/** What Vite does not reload by itself, each with the folders that it is made of beside what those import. */
const parts = [
  { name: 'pictures and texts', folders: ['art', 'data', 'content'], renew: renewResources, state: '' },
  { name: 'rules', folders: ['practice', 'data', 'content'], renew: renewPractice, state: '' },
];
await renewChanged();

const { server: usual } = await resolveConfig({ configFile: false }, 'serve');
const vite = await createServer({
  server: {
    port: Number(process.env.PORT ?? 8301),
    // The practice world has the key that signs logins.
    fs: { deny: [...usual.fs.deny, '**/.practice/**'] },
    // As the practice server itself says: no page of another site may frame the game.
    headers: { 'Content-Security-Policy': "frame-ancestors 'none'" },
    watch: { ignored: ['**/.cache/builds/**', '**/.cache/art/**'] },
    proxy: {
      // The platform answers under many names, so whatever is no file of ours is its business.
      '^/': {
        target: `http://127.0.0.1:${practicePort}`,
        ws: true,
        bypass: (request) => (isOurs(request.url ?? '/') ? request.url : undefined),
      },
    },
  },
});
await vite.listen();
const url = vite.resolvedUrls?.local[0] ?? '';
console.log(`Lumo is ready for work at ${url}; the practice desk is at ${url}desk`);
openBrowser(url);

let pause: NodeJS.Timeout | undefined;
let renewing = Promise.resolve();
vite.watcher.on('all', (_event, file) => {
  if (relative('.', file).startsWith('.')) return;
  clearTimeout(pause);
  pause = setTimeout(() => (renewing = renewing.then(reloadChanged).catch(console.error)), PAUSE);
});

for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) {
  process.once(signal, () => void Promise.allSettled([vite.close(), endPractice()]).then(() => process.exit(0)));
}

async function reloadChanged(): Promise<void> {
  const names = await renewChanged();
  if (names.length === 0) return;
  console.log(`Reloaded ${names.join(', ')}.`);
  vite.ws.send({ type: 'full-reload' });
}

/** The names of what is new. What fails says why itself, and is tried again at its next change. */
async function renewChanged(): Promise<string[]> {
  const sources = new Sources();
  const renewed = parts.map(async (part) => {
    const files = part.folders.flatMap((folder) => filesBelow(folder).map((file) => join(folder, file)));
    const state = sources.hashOf(files.filter((file) => !/\.test\.|\.d\.ts$|\.generated\./.test(file)));
    if (state === part.state) return [];
    part.state = state;
    return (await part.renew()) ? [part.name] : [];
  });
  return (await Promise.all(renewed)).flat();
}

async function renewResources(): Promise<boolean> {
  const [code] = await once(fork('tools/run.mjs', ['devResources']), 'exit');
  return code === 0;
}

async function renewPractice(): Promise<boolean> {
  await endPractice();
  const child = fork('tools/run.mjs', ['devPractice', String(practicePort)]);
  practice = { child, ended: once(child, 'exit') };
  return await Promise.race([once(child, 'message').then(() => true), practice.ended.then(() => false)]);
}

async function endPractice(): Promise<void> {
  if (practice?.child.connected) practice.child.disconnect();
  await practice?.ended;
}

async function freePort(): Promise<number> {
  const listener = createListener().listen(0, '127.0.0.1');
  await once(listener, 'listening');
  const { port } = listener.address() as AddressInfo;
  await once(listener.close(), 'close');
  return port;
}

function isOurs(address: string): boolean {
  const { pathname, searchParams } = new URL(address, 'http://localhost');
  if (searchParams.has('action')) return false;
  return pathname.startsWith('/@') || existsSync(join('.', pathname)) || existsSync(join('.cache/public', pathname));
}
