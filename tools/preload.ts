import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { hashOf, writeWhole } from '../art/files.ts';
import { AppConfig } from '../src/core/platform/AppConfig.ts';
import { pictureOfSheet, type ResourceList } from '../src/engine/resource/format.ts';

/**
 * Names what the login screen needs in the page itself, so that the browser fetches it beside the program instead of
 * after it. The page also gets a copy of the resource list for itself: while another release is laid over this one, its
 * list may be there before its pictures.
 */
export function withPreloads(page: string, resourceFolder: string): string {
  const list = readFileSync(join(resourceFolder, 'default.res.json'), 'utf8');
  const ownList = `default.res-${hashOf(list)}.json`;
  writeWhole(join(resourceFolder, ownList), list);
  const lines = [
    `<meta name="default.res.json" content="${ownList}">`,
    ...launchFiles(JSON.parse(list), ownList).map(
      (file) => `<link rel="preload" as="fetch" crossorigin="anonymous" href="./resource/${file}">`,
    ),
  ];
  return page.replace('</head>', () => `${lines.map((line) => `  ${line}\n  `).join('')}</head>`);
}

function launchFiles({ groups, resources }: ResourceList, ownList: string): string[] {
  const files = new Set([`${ownList}?v=${AppConfig.VERSION}`]);
  for (const key of [...groups.lanuch, ...groups.LanguageCn]) {
    const { type, url } = resources[key];
    files.add(url);
    if (type === 'sheet') files.add(pictureOfSheet(url));
  }
  return [...files];
}
