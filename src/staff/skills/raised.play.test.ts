import { expect, test } from 'vitest';
import { play } from '../../../tests/support/play.ts';
import { lumo } from '../../lumo.ts';

test('a raised skill is celebrated: only the news of it do that', async () => {
  const game = await play();
  const staff = lumo.StaffData.everybody.find(({ skill }) => skill[0]?.level === 2)!;
  const { staff_id, skill } = staff;
  const { skill_id } = skill[0];
  lumo.StaffGrowth.raiseSkills(staff_id, [skill_id], 2);
  await game.wait(500);
  const news = { staff_id, skill_id, new_skill_level: 3, expected_income_info: { expected_income: 5000 } };
  lumo.EffectsNotify.getInstance().nofify(1235206, news);
  expect(await game.celebrate()).toHaveLength(1);
});
