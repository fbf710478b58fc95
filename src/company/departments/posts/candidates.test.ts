/*
 * Feeds judgeSkills fifteen skills whose levels equal their ids, and checks both the order and the
 * cut of the result.
 */
import { expect, test } from 'vitest';
import { judgeSkills } from './candidates.ts';

test('needed skills come first wherever they stand, and others only from the first twelve', () => {
  const skills = Array.from({ length: 15 }, (_, index) => ({ skill_id: index + 1, level: index + 1 }));
  // Needed skills keep the member's order, so 2 precedes 15; 99 is not held and yields no entry.
  const judged = judgeSkills(skills, { skills: [15, 2, 99], skillLevel: 3 });
  expect(judged.slice(0, 3)).toEqual([
    { skill_id: 2, level: 2, state: 2, need_lv: 3 },
    { skill_id: 15, level: 15, state: 1, need_lv: 3 },
    { skill_id: 1, level: 1, state: -1, need_lv: 0 },
  ]);
  // Skills 13 and 14 are neither needed nor among the first twelve.
  expect(judged.at(-1)!.skill_id).toBe(12);
});
