import { readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { strToU8, zipSync } from 'fflate';
import { TABLE_COLUMNS } from '../src/core/tables/columns.ts';
import { addDrawingItems, addDrawingTexts } from './drawings.ts';
import { addSeaCourses } from './seaCourses.ts';

/** One file of an archive: a table's name and its rows of bare values. */
export interface Entry {
  name: string;
  data: unknown[][];
}

export interface Content {
  entries: Entry[];
  /** What is wrong with the source files; whatever is not named here is in the entries. */
  faults: string[];
}

export interface Tables extends Content {
  /** By table and column, the types that headings state: "BoardId: number | string". */
  stated: Record<string, Record<string, string | undefined> | undefined>;
}

const HOME = fileURLToPath(new URL('.', import.meta.url));
/** The oldest time a zip can hold, so that equal content makes equal bytes. */
const SAME_TIME = new Date(1980, 0, 1);

/** Whose words the archives have: the practice server says "practice.730007" in place of 730007. */
type Publisher = 'practice' | 'platform';

/** Which folder an archive is made of, and how. */
const ARCHIVES: Record<string, { folder: string; read: (folder: string, publisher: Publisher) => Content }> = {
  'h5-config': { folder: 'tables', read: (folder) => readTables(folder) },
  'h5-LanguageCn': { folder: 'texts', read: (folder, publisher) => readNumberedTexts(folder, 'Cn', publisher) },
  'h5-LanguageEn': { folder: 'texts', read: (folder, publisher) => readNumberedTexts(folder, 'En', publisher) },
  'h5-RandomName': { folder: 'names', read: (folder) => readNames(folder) },
};

export const archiveNames = Object.keys(ARCHIVES);

const made = new Map<string, { stamp: string; bytes: Uint8Array }>();

/**
 * The archive that a platform publishes under this name, made anew only when one of its files has changed; nothing for
 * an unknown name.
 */
export function buildArchive(
  name: string,
  report: (fault: string) => void,
  home = HOME,
  publisher: Publisher = 'practice',
): Uint8Array | undefined {
  if (!Object.hasOwn(ARCHIVES, name)) return undefined;
  const folder = join(home, ARCHIVES[name].folder);
  const stamp = sources(folder)
    .map((file) => [file, statSync(file)] as const)
    .map(([file, { size, mtimeMs }]) => `${file} ${size} ${mtimeMs}`)
    .join('\n');
  const id = [folder, name, publisher].join();
  const kept = made.get(id);
  if (kept?.stamp === stamp) return kept.bytes;
  const { entries, faults } = ARCHIVES[name].read(folder, publisher);
  faults.forEach(report);
  const bytes = zipSync(
    Object.fromEntries(entries.map((entry) => [`${entry.name}.json`, strToU8(JSON.stringify(entry))])),
    // Hundreds of small tables have much in common: the practice server packs them as a whole. Most hosts pack no archives.
    { mtime: SAME_TIME, level: publisher === 'practice' ? 0 : 9 },
  );
  made.set(id, { stamp, bytes });
  return bytes;
}

function sources(folder: string): string[] {
  return readdirSync(folder)
    .filter((file) => file.endsWith('.tsv'))
    .sort()
    .map((file) => join(folder, file));
}

const nameOf = (file: string): string => file.replace(/^.*[/\\]/, '').replace(/\.tsv$/, '');

/** The heading and the rows of a file; a row that is all blank only parts others. */
function readRows(file: string): { heading: string[]; rows: string[][] } {
  const lines = readFileSync(file, 'utf8')
    .replace(/^\uFEFF/, '')
    .split(/\r?\n/);
  const [heading = [], ...rows] = lines.filter((line) => line.trim()).map((line) => line.split('\t'));
  return { heading, rows };
}

/**
 * A cell as the client will read it: numbers, true, false, null, lists and records are themselves, everything else is
 * text. A number that is to stay text stands in quotes.
 */
function cell(text: string): unknown {
  if (!/^(-?(0|[1-9]\d*)(\.\d+)?|true|false|null|[[{"].*[\]}"])$/.test(text)) return text;
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

/** The static tables. Their files name the columns in any order; the client knows them by place. */
export function readTables(folder = join(HOME, 'tables')): Tables {
  const stated: Tables['stated'] = {};
  const entries: Entry[] = [];
  const faults: string[] = [];
  for (const file of sources(folder)) {
    const name = nameOf(file);
    const { heading: titles, rows } = readRows(file);
    const typed = titles.map((title) => title.split(/:\s*(.*)/, 2));
    const heading = typed.map(([column]) => column);
    const columns: readonly string[] | undefined = Object.hasOwn(TABLE_COLUMNS, name)
      ? TABLE_COLUMNS[name as keyof typeof TABLE_COLUMNS]
      : undefined;
    const strange = heading.filter((column, n) => !columns?.includes(column) || heading.indexOf(column) !== n);
    const long = rows.findIndex((row) => row.length > heading.length);
    if (!columns) faults.push(`table ${name}: the client knows no such table`);
    else if (heading.length === 0) faults.push(`table ${name}: it has no heading`);
    else if (strange.length)
      faults.push(`table ${name}: no column ${strange.join(', ')}; it has ${columns.join(', ')}`);
    else if (long >= 0) faults.push(`table ${name}: row ${long + 1} has more values than there are columns`);
    else {
      stated[name] = Object.fromEntries(typed);
      const places = columns.map((column) => heading.indexOf(column));
      entries.push({ name, data: rows.map((row) => places.map((n) => (n < 0 ? null : cell(row[n] ?? '')))) });
    }
  }
  addDrawingItems(entries);
  addSeaCourses(entries);
  return { entries, faults, stated };
}

/** All texts of one language in one entry. A text without a translation shows in Chinese. */
export function readTexts(folder = join(HOME, 'texts'), language: 'Cn' | 'En' = 'Cn'): Content {
  const texts = new Map<string, string>();
  const homes = new Map<string, string>();
  const faults: string[] = [];
  for (const file of sources(folder)) {
    const { heading, rows } = readRows(file);
    if (heading[0] !== 'key') faults.push(`texts ${nameOf(file)}: the first line must be key, Chinese, English`);
    for (const [key, chinese, english] of rows) {
      const home = homes.get(key);
      homes.set(key, home ?? nameOf(file));
      if (home) faults.push(`texts: ${key} is written twice, in ${home}.tsv and in ${nameOf(file)}.tsv`);
      else if (chinese === undefined) faults.push(`texts ${nameOf(file)}: ${key} has no text`);
      else texts.set(key, language === 'En' ? english || chinese : chinese);
    }
  }
  addDrawingTexts(texts);
  return { entries: [{ name: `Language${language}`, data: [...texts] }], faults };
}

/** What a platform publishes: texts with names ship with the client (data/texts/builtInTexts.ts). */
function readNumberedTexts(folder: string, language: 'Cn' | 'En', publisher: Publisher): Content {
  const { entries, faults } = readTexts(folder, language);
  const numbered = entries.map(({ name, data }) => {
    const ours = new Map(data as [string, string][]);
    const texts = [...ours].filter(([key]) => /^\d+$/.test(key));
    return { name, data: texts.map(([key, text]) => [key, ours.get(`${publisher}.${key}`) ?? text]) };
  });
  return { entries: numbered, faults };
}

/** The names from which staff and companies are called: a table each, with rows of type, id and text. */
export function readNames(folder = join(HOME, 'names')): Content {
  const faults: string[] = [];
  const entries = sources(folder).map((file) => {
    const { heading, rows } = readRows(file);
    if (heading[0] !== 'type') faults.push(`names ${nameOf(file)}: the first line must be type, id, text`);
    const data = rows.flatMap(([type, id, text], n) => {
      if (Number(type) >= 0 && Number(id) >= 0 && text) return [[Number(type), Number(id), text]];
      faults.push(`names ${nameOf(file)}: row ${n + 1} is not type, id and text`);
      return [];
    });
    return { name: nameOf(file), data };
  });
  return { entries, faults };
}
