/*
 * Checks that question marks, Chinese question words and a leading English one count as questions.
 */
import { expect, test } from 'vitest';
import { replyTo } from './talk.ts';

test.each([
  ['怎么派公关团队？', 'puzzled'],
  ['这里能开酒店吗', 'puzzled'],
  ['Where is my bag', 'puzzled'],
  ['大家好', 'reply'],
  ['That is how it goes', 'reply'],
])('"%s" gets a %s answer', (said, kind) => {
  expect(replyTo(said)).toBe(kind);
});
