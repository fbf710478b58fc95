import { readFileSync, readdirSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

const folder = fileURLToPath(new URL('.', import.meta.url));

/** The message files of this folder, in the order in which they are joined. */
function schemaFiles(): string[] {
  return readdirSync(folder)
    .filter((name) => name.endsWith('.proto'))
    .sort()
    .map((name) => folder + name);
}

/** The one schema text ("game_proto") that client and server load. Comments stay at home. */
export function joinSchema(): string {
  return schemaFiles()
    .map((file) => readFileSync(file, 'utf8').replace(/^\s*\/\/.*\n|\s*\/\/.*$|^\s*\n/gm, ''))
    .join('');
}
