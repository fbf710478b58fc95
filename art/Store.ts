import { spawnSync } from 'node:child_process';
import { existsSync, readdirSync, readFileSync, statSync, utimesSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { makeWhole, removeWhole, writeWhole, type Save } from './files.ts';

/** What nobody has asked for in so many milliseconds is thrown away. */
const SHELF_LIFE = 7 * 24 * 3600 * 1000;
const LABEL = 'label.json';

/**
 * Finished work, each piece in a folder named after what it was made of. A piece appears whole and never changes, so
 * any number of commands use the store at once without a lock.
 */
export class Store {
  constructor(readonly folder: string) {}

  /** The one that all work trees of this repository share, unless the setting `ART_STORE` names another. */
  static shared(): Store {
    if (process.env.ART_STORE) return new Store(resolve(process.env.ART_STORE));
    const root = resolve(import.meta.dirname, '..');
    const git = existsSync(join(root, '.git'))
      ? spawnSync('git', ['rev-parse', '--git-common-dir'], { cwd: root, encoding: 'utf8' })
      : null;
    return new Store(git?.status === 0 ? resolve(root, git.stdout.trim(), 'lumo-art') : join(root, '.cache/art'));
  }

  /** Asking keeps the piece from being thrown away. */
  has(name: string): boolean {
    try {
      utimesSync(join(this.folder, name), new Date(), new Date());
      return true;
    } catch {
      return false;
    }
  }

  /** What the maker of a piece said about it. */
  find<Label>(name: string): Label | undefined {
    return this.has(name) ? (JSON.parse(readFileSync(this.pathOf(name, LABEL), 'utf8')) as Label) : undefined;
  }

  /** Keeps the files that `make` saves, and what it says about them. When it throws, nothing is kept. */
  async keep<Label>(name: string, make: (save: Save) => Promise<Label> | Label): Promise<Label> {
    await makeWhole(join(this.folder, name), async (draft) => {
      const label = await make(async (address, content) => {
        writeWhole(join(draft, address), content);
        return address;
      });
      writeWhole(join(draft, LABEL), JSON.stringify(label));
    });
    return this.find<Label>(name)!;
  }

  pathOf(name: string, address: string): string {
    return join(this.folder, name, address);
  }

  tidy(): void {
    for (const name of readdirSync(this.folder)) {
      const used = statSync(join(this.folder, name), { throwIfNoEntry: false })?.mtimeMs ?? Infinity;
      if (Date.now() - used > SHELF_LIFE) removeWhole(join(this.folder, name));
    }
  }
}
