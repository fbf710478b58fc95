import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { hashOf } from '../art/files.ts';
import { AppConfig } from '../src/core/platform/AppConfig.ts';
import { pictureOfSheet, type ResourceList } from '../src/engine/resource/format.ts';

/**
 * Names what the login screen needs in the page itself, so that the browser fetches it beside the program instead of
 * after it. The page also says which edition of the resource list it goes with.
 */
export function withPreloads(page: string, resourceFolder: string): string {
  const list = readFileSync(join(resourceFolder, 'default.res.json'), 'utf8');
  const edition = hashOf(list);
  const lines = [
    `<meta name="resources" content="${edition}">`,
    ...launchFiles(JSON.parse(list), edition).map(
      (file) => `<link rel="preload" as="fetch" crossorigin="anonymous" href="./resource/${file}">`,
    ),
  ];
  return page.replace('</head>', () => `${lines.map((line) => `  ${line}\n  `).join('')}</head>`);
}

function launchFiles({ groups, resources }: ResourceList, edition: string): string[] {
  const files = new Set([`default.res.json?v=${AppConfig.VERSION}-${edition}`]);
  for (const key of [...groups.lanuch, ...groups.LanguageCn]) {
    const { type, url } = resources[key];
    files.add(url);
    if (type === 'sheet') files.add(pictureOfSheet(url));
  }
  return [...files];
}
