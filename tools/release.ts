import { cpSync, rmSync } from 'node:fs';
import { buildClient } from './build.ts';

rmSync('dist', { recursive: true, force: true });
cpSync(await buildClient(), 'dist', { recursive: true });
console.log('The client is in dist/: plain files for any web host.');
process.exit(0);
