import { expect, test } from 'vitest';
import { play } from '../../../tests/support/play.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

const iconOf = (view: InstanceType<typeof lumo.BusinessView>, name: string) =>
  view.getGuideNode({ Param: name as never });

test('a young company sees only what its level opens, and no empty heading', async () => {
  const game = await play({ given: (player) => void (player.role.company_level = 3) });
  await game.open(lumo.DepartmentCommand.DEPARTMENT_BUSINESS);
  const view = game.view(lumo.BusinessView);
  expect(['Bank', 'Function82', 'Friend'].map((name) => !!iconOf(view, name))).toEqual([true, false, false]);
  expect(game.read()).toContain(text(291116));
  expect(game.read()).not.toContain(text(404));
});

test('an entry opens its screen over the launcher, which comes back with fresh dots', async () => {
  const game = await play();
  await game.open(lumo.DepartmentCommand.DEPARTMENT_BUSINESS);
  const view = game.view(lumo.BusinessView);
  expect(iconOf(view, 'Friend')?.Notice.visible).toBe(false);
  await game.tap(text(291116));
  expect(game.shows(lumo.StaffFire)).toBe(true);
  lumo.RedPoint.setData({ red_point_type: lumo.RedPointType.Rival, red_point_id: 0 });
  lumo.UpManager.history();
  await game.wait(400);
  expect(iconOf(view, 'Friend')?.Notice.visible).toBe(true);
});
