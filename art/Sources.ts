import { existsSync, readFileSync } from 'node:fs';
import { dirname, join, relative, resolve } from 'node:path';
import { filesBelow, hashOf } from './files.ts';

const IMPORT =
  /^(?:import|export)\s+(?!type\s)(?:[^;'"]*?\sfrom\s*)?['"](\.[^'"]+)['"]|\bimport\(['"](\.[^'"]+)['"]\)/gm;
const READS_FILES = /from ['"]node:fs\b/;
/** The build's own helpers, which only write, and the reader of the icon set. */
const READ_NO_CONTENT = ['art/files.ts', 'art/paint/iconSet.ts'];

interface Source {
  hash: string;
  needs: string[];
}

/**
 * Tells what code is made of by following its imports, so that nobody keeps a list of it. Code that reads files is taken
 * to read the tables and texts. Every file is read once: make a new one to see a change.
 */
export class Sources {
  private readonly read = new Map<string, Source>();

  constructor(
    private readonly root = resolve(import.meta.dirname, '..'),
    private readonly withContent = true,
  ) {}

  /** For code that is only bundled, and so reads nothing. */
  static ofCodeAlone(): Sources {
    return new Sources(undefined, false);
  }

  /** The same in every checkout as long as these files, and all they need, say the same. */
  hashOf(files: readonly string[]): string {
    const all = new Set(files.map((file) => resolve(this.root, file)));
    for (const file of all) for (const needed of this.source(file).needs) all.add(needed);
    const nameOf = (file: string): string => relative(this.root, file).replaceAll('\\', '/');
    const lines = [...all].map((file) => `${nameOf(file)} ${this.source(file).hash}`);
    return hashOf(lines.sort().join('\n'));
  }

  private source(file: string): Source {
    let source = this.read.get(file);
    if (!source) {
      const text = existsSync(file) ? readFileSync(file, 'utf8') : '';
      source = { hash: hashOf(text), needs: /\.tsx?$/.test(file) ? this.needsOf(file, text) : [] };
      this.read.set(file, source);
    }
    return source;
  }

  private needsOf(file: string, code: string): string[] {
    const imported = [...code.matchAll(IMPORT)].map(([, named, called]) => resolve(dirname(file), named ?? called));
    const isExcepted = READ_NO_CONTENT.some((name) => file === join(this.root, name));
    if (!this.withContent || !READS_FILES.test(code) || isExcepted) return imported;
    const content = join(this.root, 'content');
    const published = filesBelow(content).filter((name) => !name.endsWith('.ts'));
    return [...imported, ...published.map((name) => join(content, name))];
  }
}
