import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { joinSchema } from '../data/schema/join.ts';
import { builtInTexts } from '../data/texts/builtInTexts.ts';
import type { ResourceList } from '../src/engine/resource/format.ts';

/** Puts what ships with the client beside its pictures, and into their list: the message schema and the first texts. */
export function addDataFiles(out: string): void {
  const folder = join(out, 'resource');
  const listFile = join(folder, 'default.res.json');
  const list = JSON.parse(readFileSync(listFile, 'utf8')) as ResourceList;
  const add = (group: string, key: string, url: string, text: string) => {
    writeFileSync(join(folder, url), text);
    list.resources[key] = { type: 'text', url };
    list.groups[group] = [key];
  };
  mkdirSync(join(folder, 'data'), { recursive: true });
  add('proto', 'game_proto', 'data/game.proto', joinSchema());
  add('LanguageCn', 'LanguageCn_txt', 'data/LanguageCn.txt', JSON.stringify(builtInTexts()));
  writeFileSync(listFile, JSON.stringify(list));
}
