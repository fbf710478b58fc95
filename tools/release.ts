import { copyFileSync, cpSync, mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { archiveNames, buildArchive } from '../content/build.ts';
import { buildClient } from './build.ts';

const client = await buildClient('production', { packed: true });
rmSync('dist', { recursive: true, force: true });
cpSync(client, 'dist', { recursive: true });
copyFileSync('tools/settings.js', 'dist/settings.js');
rmSync('dist-platform', { recursive: true, force: true });
mkdirSync('dist-platform');
for (const name of archiveNames) {
  writeFileSync(`dist-platform/${name}.zip`, buildArchive(name, console.error, undefined, 'platform')!);
}
console.log(
  'The client is in dist/: plain files for any web host. What the platform server publishes is in dist-platform/.',
);
process.exit(0);
