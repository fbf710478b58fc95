import { AT_ONCE, resources } from '../engine/resource/Resources.ts';
import { lumo } from '../lumo.ts';
import { debug } from './debug.ts';
import { LocalData } from './LocalData.ts';
import type { Archive, ArchiveEntry } from './platform/archive.ts';
import { addressOf } from './platform/published.ts';
import { type Dictionary, dictionary } from './tables/KeyedTable.ts';
import { stringFormat } from './utils/text.ts';

type Key = string | number;
type Rows = (string | number)[][];

const ENGLISH = 3;

/**
 * Every text the player sees, by number or name. What the client brings along lies below, what the platform publishes
 * above.
 */
export class Language {
  static readonly KEY_LAN = 'lan_key';
  static readonly KEY_RANDOM_NAME_CN = 'RandomNameCn';

  static #instance: Language | undefined;

  /** The words of our screens. They may come before or after the platform's texts. */
  readonly #words = dictionary<string>();
  /** One table for the process: skins bind to it, so rows are only ever added and replaced. */
  readonly #texts = Object.create(this.#words) as Dictionary<string>;
  /** Table of names → "type_id" → name. */
  readonly #names = dictionary<Map<string, string>>();
  #load = 0;
  #type = 0;

  static getInstance(): Language {
    return (this.#instance ??= new Language());
  }

  static getLanguage(key: Key): string {
    return this.getInstance().getLanguage(key) || '';
  }

  static getLanguageNum(key: number): string {
    return this.getLanguage(key);
  }

  /** The text itself, so that callers can test and use it at once. */
  static IsExist(key: Key): string | undefined {
    return this.getInstance().getLanguage(key) || undefined;
  }

  /** 1 Chinese, 3 English: what the player has chosen, which counts from the next login on. */
  static storedType(): number {
    return Number(LocalData.getData('LanguageType')) || lumo.SourceUtils.defaultLanguageType();
  }

  /** Whether the texts on show are English. */
  static isEnglish(): boolean {
    return this.getInstance().#type === ENGLISH;
  }

  getLanguage(key: Key): string | undefined {
    return this.#texts[key];
  }

  getLanguageFormat(key: Key, ...values: unknown[]): string {
    const text = this.#texts[key];
    return text ? stringFormat(text, ...values) : '##Not Exist##';
  }

  getObject(): Dictionary<string> {
    return this.#texts;
  }

  /** An English name where the game is English and the server has published one. */
  getRandomNameWithTypeNameId(type: number, id: number): string {
    const key = `${type}_${id}`;
    const english = Language.isEnglish() ? this.#names.RandomNameEn?.get(key) : undefined;
    return english || (this.#names[Language.KEY_RANDOM_NAME_CN]?.get(key) ?? '');
  }

  loadLocalLan(): void {
    this.#type = Language.storedType();
    const english = Language.isEnglish() && resources.text('LanguageEn_txt');
    store(parse({ text: () => english || resources.text('LanguageCn_txt') }), this.#texts);
  }

  /** Brings the words of our screens in the chosen language; false when they did not arrive whole. */
  async loadWords(): Promise<boolean> {
    const words = `Words${suffix(this.#type)}`;
    if (!(await resources.loadGroup(words, AT_ONCE))) return false;
    const table = parse({ text: () => resources.text(`${words}_txt`) });
    if (!table) resources.discard(`${words}_txt`);
    // The player may have chosen another language meanwhile.
    else if (words === `Words${suffix(this.#type)}`) store(table, this.#words);
    return !!table;
  }

  /** Fetches texts and names of the chosen language; calls back once both are in. */
  loadConfig(callback: () => void, target?: unknown): void {
    this.#type = Language.storedType();
    const load = ++this.#load;
    let awaited = 2;
    const fetch = (file: string, take: (entries: ArchiveEntry[]) => void): void => {
      lumo.SourceUtils.getZipResByUrl(addressOf(file), (archive: Archive) => {
        // A download that an earlier login began must neither replace newer texts nor count for this one.
        if (load !== this.#load) return;
        take([...archive.values()]);
        if (--awaited === 0) callback.call(target);
      });
    };
    const [texts, names] = Language.archives;
    fetch(texts, ([table]) => store(table && parse(table), this.#texts));
    fetch(names, (tables) => tables.forEach((table) => this.#storeNames(parse(table))));
  }

  /** The platform's texts, in the language that the next login will have, and names. */
  static get archives(): [texts: string, names: string] {
    return [`h5-Language${suffix(Language.storedType())}`, 'h5-RandomName'];
  }

  #storeNames(table: TextTable | undefined): void {
    if (!table) return;
    const names = new Map<string, string>();
    for (const [type, id, text] of table.data) {
      const key = `${type}_${id}`;
      if (!names.has(key)) names.set(key, String(text ?? ''));
    }
    this.#names[table.name] = names;
  }
}

const suffix = (type: number): 'En' | 'Cn' => (type === ENGLISH ? 'En' : 'Cn');

function store(table: TextTable | undefined, texts: Dictionary<string>): void {
  for (const [key, text] of table?.data ?? []) texts[key] = String(text ?? '');
}

interface TextTable {
  name: string;
  data: Rows;
}

const parsed = new WeakMap<ArchiveEntry, TextTable>();

/** Reads a table whole before any of it is stored. */
function parse(entry: ArchiveEntry): TextTable | undefined {
  const known = parsed.get(entry);
  if (known) return known;
  const text = entry.text();
  try {
    const { name, data } = JSON.parse(text);
    if (Array.isArray(data) && data.every(Array.isArray)) {
      const table = { name: String(name), data };
      parsed.set(entry, table);
      return table;
    }
  } catch {
    // Told below, like every other text that is no table.
  }
  debug(`text table left out, not a list of rows: ${text.slice(0, 40)}`);
  return undefined;
}
