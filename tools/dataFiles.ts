import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { joinSchema } from '../data/schema/join.ts';
import { builtInTexts } from '../data/texts/builtInTexts.ts';
import type { ResourceList } from '../src/engine/resource/format.ts';

/** What ships with the client beside its pictures: the message schema, and the first texts in both languages. */
export function dataFiles(): { group: string; key: string; url: string; text: string }[] {
  return [
    { group: 'proto', key: 'game_proto', url: 'data/game.proto', text: joinSchema() },
    ...(['Cn', 'En'] as const).map((language) => ({
      group: 'LanguageCn',
      key: `Language${language}_txt`,
      url: `data/Language${language}.txt`,
      text: JSON.stringify(builtInTexts(language)),
    })),
  ];
}

/** Puts them into a built client, and into its list of resources. */
export function addDataFiles(out: string): void {
  const folder = join(out, 'resource');
  const listFile = join(folder, 'default.res.json');
  const list = JSON.parse(readFileSync(listFile, 'utf8')) as ResourceList;
  mkdirSync(join(folder, 'data'), { recursive: true });
  for (const { group, key, url, text } of dataFiles()) {
    writeFileSync(join(folder, url), text);
    list.resources[key] = { type: 'text', url };
    list.groups[group] = [...new Set(list.groups[group]).add(key)];
  }
  writeFileSync(listFile, JSON.stringify(list));
}
