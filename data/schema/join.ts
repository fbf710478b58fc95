import { readFileSync, readdirSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

const folder = fileURLToPath(new URL('.', import.meta.url));

/** All message files of this folder, one after the other as they are written. */
export function schemaSource(): string {
  const files = readdirSync(folder).filter((name) => name.endsWith('.proto'));
  return files
    .sort()
    .map((name) => readFileSync(folder + name, 'utf8'))
    .join('');
}

/** The one schema text ("game_proto") that client and server load. Comments stay at home. */
export const joinSchema = (): string => schemaSource().replace(/^\s*\/\/.*\n|\s*\/\/.*$|^\s*\n/gm, '');
