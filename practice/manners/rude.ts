import { diceFor } from '../kit/Dice.ts';
import { ownNames } from '../kit/texts.ts';
import { isRecord } from '../merge.ts';

/** Names have only letters, figures and dots, and may be left out. */
const NAMES = ['constructor', '1e5', '...', ''];
/** What else players write may hold anything, and is only so long. */
const sayings = (most: number): string[] => [
  ' ',
  `${' '.repeat(most - 2)}hi`,
  `a${'\n'.repeat(most - 2)}b`,
  'W'.repeat(most),
];
/** The texts of the practice world that are names of others, and what others have written; none that is the player's. */
const OTHERS: [odd: readonly string[], ...texts: string[]][] = [
  [NAMES, 'rival.', 'guest.', 'chat.stranger', 'rivalClan.', 'consortium.1', 'consortium.2', 'war.team.1'],
  [
    sayings(60),
    'chat.line.',
    'chat.clan.',
    'chat.consortium.',
    'chat.far.',
    'chat.reply.',
    'chat.puzzled.',
    'match.chat.',
    'contest.',
  ],
  [sayings(60), 'chat.past.3', 'chat.past.5', 'chat.past.7', 'chat.past.9', 'letter.words', 'declaration.'],
  [sayings(60), 'clanNotice.', 'clanRule.', 'clanDues.', 'consortiumTrial.'],
  [sayings(24), 'banquet.wish.'],
];
let heard: { texts: Map<string, readonly string[]>; any: RegExp } | undefined;

/** What others have named and written reads odd, and alike wherever it is told; otherwise with another seed. */
export function rude<T>(value: T, seed: string): T {
  if (typeof value === 'string') {
    const { texts, any } = (heard ??= textsOfOthers());
    return value.replace(any, (text) => diceFor('rude', seed, text).pick(texts.get(text)!)) as T;
  }
  if (Array.isArray(value)) return value.map((one: unknown) => rude(one, seed)) as T;
  if (!isRecord(value) || value instanceof Uint8Array) return value;
  return Object.fromEntries(Object.entries(value).map(([key, one]) => [key, rude(one, seed)])) as T;
}

function textsOfOthers(): NonNullable<typeof heard> {
  const texts = new Map(
    OTHERS.flatMap(([odd, ...keys]) => keys.flatMap(ownNames).map((text): [string, readonly string[]] => [text, odd])),
  );
  const longestFirst = [...texts.keys()].sort((a, b) => b.length - a.length);
  return { texts, any: new RegExp(longestFirst.map((text) => text.replace(/[^\p{L}\d ]/gu, '\\$&')).join('|'), 'g') };
}
