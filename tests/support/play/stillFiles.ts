import { loadRecipes } from '../../../art/build.ts';
import type { ResourceList, SheetFile } from '../../../src/engine/resource/format.ts';
import type { Loader } from '../../../src/engine/resource/Loader.ts';
import { dataFiles } from '../../../tools/dataFiles.ts';

const CLICK = 'click.mp3';

/**
 * The client's own files with nothing drawn: every picture has the size of its recipe, so layouts are true and a key
 * without a recipe is told. Any other address goes to `download`.
 */
export async function stillFiles(download: (url: string) => Promise<Uint8Array | string>): Promise<Loader> {
  const list: ResourceList = { groups: {}, resources: {} };
  list.groups.Sound = [];
  // With the click, the login screen tries whether a phone survives sounds.
  list.resources.BtnClick_mp3 = { type: 'sound', url: CLICK };
  const sheets = new Map<string, SheetFile['frames']>();
  for (const { group, pictures, font, alsoIn, sheets: addresses } of await loadRecipes()) {
    const frames = sheets.get(group) ?? {};
    const join = (key: string): void => {
      for (const name of [group, ...alsoIn]) list.groups[name] = [...new Set(list.groups[name]).add(key)];
    };
    for (const [key, { width: w, height: h, grid, alone }] of Object.entries(pictures)) {
      if (alone) {
        list.resources[key] = { type: 'image', url: key, width: w, height: h, grid };
        join(key);
        continue;
      }
      frames[key] = { x: 0, y: 0, w, h, grid };
    }
    sheets.set(group, frames);
    if (addresses) {
      const share = Math.ceil(Object.keys(frames).length / addresses.length);
      const entries = Object.entries(frames);
      addresses.forEach((url, n) => sheets.set(url, Object.fromEntries(entries.slice(n * share, (n + 1) * share))));
      continue;
    }
    const key = `${group}_${font ? 'fnt' : 'json'}`;
    list.resources[key] = { type: font ? 'font' : 'sheet', url: group, keys: font ? [] : Object.keys(frames) };
    join(key);
  }

  const files = new Map([...sheets].map(([url, frames]) => [url, JSON.stringify({ scale: 1, frames })]));
  for (const { group, key, url, text } of dataFiles()) {
    list.resources[key] = { type: 'text', url };
    (list.groups[group] ??= []).push(key);
    files.set(url, text);
  }
  files.set('default.res.json', JSON.stringify(list));

  return {
    async text(url) {
      const path = url.replace(/\?.*/s, '');
      const text = files.get(path) ?? files.get(path.replace(/^resource\//, ''));
      if (text === undefined) throw new Error('there is no such file');
      return text;
    },
    // Bytes that come again are the same object again, so that an archive is read only once.
    bytes: async (url) =>
      url.includes(CLICK) ? new ArrayBuffer(0) : ((await download(url)) as Uint8Array<ArrayBuffer>).buffer,
    picture: async () => ({ handle: { destroy() {} }, width: 1, height: 1 }),
  };
}
