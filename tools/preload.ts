import { existsSync, readFileSync } from 'node:fs';
import type { HtmlTagDescriptor, Plugin } from 'vite';
import type { ResourceList, SheetFile } from '../src/engine/resource/format.ts';
import { AppConfig } from '../src/core/platform/AppConfig.ts';

const list = '.cache/public/resource/default.res.json';

/**
 * Names what the login screen needs in the page itself, so that the browser fetches it beside the program instead of
 * after it.
 */
export function preloadLaunch(): Plugin {
  return {
    name: 'preload-launch',
    apply: 'build',
    transformIndexHtml: () => launchFiles().map(preload),
  };
}

function launchFiles(): string[] {
  if (!existsSync(list)) return [];
  const { groups, resources } = JSON.parse(readFileSync(list, 'utf8')) as ResourceList;
  const files = new Set([`default.res.json?v=${AppConfig.VERSION}`]);
  for (const key of [...groups.lanuch, ...groups.LanguageCn]) {
    const { type, url } = resources[key];
    files.add(url);
    if (type !== 'sheet') continue;
    const sheet = JSON.parse(readFileSync(`.cache/public/resource/${url}`, 'utf8')) as SheetFile;
    files.add(url.replace(/[^/]+$/, sheet.image));
  }
  return [...files];
}

function preload(file: string): HtmlTagDescriptor {
  return {
    tag: 'link',
    attrs: { rel: 'preload', as: 'fetch', crossorigin: 'anonymous', href: `./resource/${file}` },
    injectTo: 'head',
  };
}
