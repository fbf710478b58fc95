/*
 * Checks that the keys of tasks and achievements can make progress on the practice server. It
 * joins the server's sources into one text and searches that for the calls that count a key.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { table } from '../practice/tables.ts';
import { ACHIEVEMENT_KEYS, DAILY_DEEDS } from '../practice/task/centre.ts';
import { measures } from '../practice/task/measures.ts';

const folder = new URL('../practice/', import.meta.url);
/**
 * Tests are left out, or a call made only there would pass for counting.
 */
const practice = readdirSync(folder, { recursive: true, encoding: 'utf8' })
  .filter((file) => /(?<!\.test)\.ts$/.test(file))
  .map((file) => readFileSync(new URL(file, folder), 'utf8'))
  .join('\n');

/** Nobody can count these before the request that does them has its rule. */
const DONE_BY: Record<string, string | undefined> = {
  chat: 'GReqGroupChat',
  clanTitle: 'GReqClanUpgradeTitle',
  exchangeSilverNum: 'GReqClanSilverExchange',
  // The highest challenge that is won, not the number of wins.
  pveWin: 'GReqClanPve',
};

/**
 * For example, happened(player, 'founded', {}) counts "founded"; the key must stand there as a
 * literal in single quotes.
 */
const isCounted = (key: string): boolean =>
  key in measures ||
  /^open\w+View$/.test(key) ||
  new RegExp(`(happened\\([^,]+,|counts\\()\\s*'${key}'`).test(practice);
/**
 * The excuse ends once a rule for the request appears; a key without a request has none.
 */
const hasNoRule = (request?: string): boolean => !!request && !practice.includes(`on('${request}'`);

test('every task and achievement is counted by the practice server', () => {
  const keys = [
    ...table('TaskNew').map(({ Key }) => Key),
    ...table('TaskDaily').map(({ Index }) => DAILY_DEEDS[Index]),
    ...table('TaskAchievement').map(({ Index }) => ACHIEVEMENT_KEYS[Index]),
  ];
  const uncounted = [...new Set(keys)].filter((key) => !isCounted(key) && !hasNoRule(DONE_BY[key]));
  expect(uncounted, 'Tell each with happened(player, key, {}), or read it off with counts(key, …)').toEqual([]);
});
