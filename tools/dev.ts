import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { createServer } from 'vite';
import { startPractice } from '../practice/server.ts';
import { buildResources } from './build.ts';
import { openBrowser } from './openBrowser.ts';
import { writeTypes } from './writeTypes.ts';

writeTypes();
await buildResources();
const practice = await startPractice({ port: 0, worldFile: '.practice/world.json' });

const vite = await createServer({
  server: {
    port: Number(process.env.PORT ?? 8301),
    proxy: {
      // The platform answers under many names, so whatever is no file of ours is its business.
      '^/': {
        target: practice.url,
        ws: true,
        bypass: (request) => (isOurs(request.url ?? '/') ? request.url : undefined),
      },
    },
  },
});
await vite.listen();
const url = vite.resolvedUrls?.local[0] ?? '';
console.log(`Lumo is ready for work at ${url}`);
openBrowser(url);

for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) {
  process.once(signal, () => void Promise.allSettled([vite.close(), practice.close()]).then(() => process.exit(0)));
}

function isOurs(address: string): boolean {
  const { pathname, searchParams } = new URL(address, 'http://localhost');
  if (searchParams.has('action')) return false;
  return pathname.startsWith('/@') || existsSync(join('.', pathname)) || existsSync(join('.cache/public', pathname));
}
