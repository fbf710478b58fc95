import { readTexts } from '../../content/build.ts';
import { isRecord } from '../merge.ts';

export type Language = 'Cn' | 'En';

/** Texts under such keys are names and sayings of the practice world. */
const OURS = 'practice.';
/** One argument of a message, without the marks between arguments. */
const PART = /[^◎◆★|,_+]+/g;
/** A name, without the number after it. */
const WORDS = /\D+/g;

const tables: Partial<Record<Language, Map<string, string>>> = {};
let english: Map<string, string> | undefined;

const textsIn = (language: Language): Map<string, string> =>
  (tables[language] ??= new Map(readTexts(undefined, language).entries[0].data as [string, string][]));

/** A text of `content/texts`, with its placeholders filled. */
export function textIn(language: Language, key: string | number, ...values: (string | number)[]): string {
  const text = textsIn(language).get(String(key));
  if (text === undefined) throw new Error(`There is no text ${key}`);
  let next = 0;
  return text.replace(/%[sd]/g, (mark) => String(translated(values[next++] ?? mark, language)));
}

/**
 * A name or saying of the practice world, to be kept and sent like any text: `named('rival.3')` is the text
 * `practice.rival.3`. It is kept in Chinese; an English player reads it in English wherever a message holds it.
 */
export const named = (key: string): string => textIn('Cn', OURS + key);

/** All names of the practice world that begin so, such as "rival.", in both languages. */
export const ownNames = (beginning: string): string[] =>
  [...textsIn('Cn'), ...textsIn('En')].flatMap(([key, name]) => (key.startsWith(OURS + beginning) ? name : []));

/** A message, or a part of one, as a player of that language gets it. */
export function translated<T>(value: T, language: Language): T {
  if (language === 'Cn') return value;
  if (typeof value === 'string') return inEnglish(value) as T;
  if (Array.isArray(value)) return value.map((one: unknown) => translated(one, language)) as T;
  if (!isRecord(value) || value instanceof Uint8Array) return value;
  return Object.fromEntries(Object.entries(value).map(([key, one]) => [key, translated(one, language)])) as T;
}

function inEnglish(text: string): string {
  const known = (english ??= new Map(
    [...textsIn('Cn')].filter(([key]) => key.startsWith(OURS)).map(([key, chinese]) => [chinese, textIn('En', key)]),
  ));
  const nameIn = (words: string): string => known!.get(words) ?? words;
  // A face in a saying is a number too.
  return known.get(text) ?? text.replace(PART, (part) => known!.get(part) ?? part.replace(WORDS, nameIn));
}

/** Whether what a player typed is this name, in either language. */
export const isSameName = (name: string, typed: string): boolean =>
  inEnglish(name).toLowerCase() === inEnglish(typed).toLowerCase();

/** Whether what a player typed is a part of this name, in either language. */
export const isPartOf = (name: string, typed: string): boolean =>
  [name, inEnglish(name)].some((spelling) => spelling.toLowerCase().includes(typed.toLowerCase()));
