import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { AppConfig } from '../src/core/platform/AppConfig.ts';
import { pictureOfSheet, type ResourceList } from '../src/engine/resource/format.ts';

/**
 * Names what the login screen needs in the page itself, so that the browser fetches it beside the program instead of
 * after it.
 */
export function withPreloads(page: string, resourceFolder: string): string {
  const links = launchFiles(resourceFolder).map(
    (file) => `  <link rel="preload" as="fetch" crossorigin="anonymous" href="./resource/${file}">\n  `,
  );
  return page.replace('</head>', () => `${links.join('')}</head>`);
}

function launchFiles(folder: string): string[] {
  const read = (file: string): unknown => JSON.parse(readFileSync(join(folder, file), 'utf8'));
  const { groups, resources } = read('default.res.json') as ResourceList;
  const files = new Set([`default.res.json?v=${AppConfig.VERSION}`]);
  for (const key of [...groups.lanuch, ...groups.LanguageCn]) {
    const { type, url } = resources[key];
    files.add(url);
    if (type === 'sheet') files.add(pictureOfSheet(url));
  }
  return [...files];
}
