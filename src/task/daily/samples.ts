import { happened } from '../../../practice/kit/index.ts';
import type { Player } from '../../../practice/Player.ts';
import { achieved, today } from '../../../practice/task/centre.ts';
import type { Samples } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

/** One box is open, one can be opened, and a task waits to be claimed. */
function busyMorning(player: Player): void {
  happened(player, 'staffHired', { count: 2 });
  happened(player, 'shopRestocked', {});
  for (let round = 0; round < 3; round++) happened(player, 'takingsCollected', {});
  happened(player, 'sharesBought', {});
  happened(player, 'bankCredit', { cash: 1000 });
  happened(player, 'openBriefcase', { count: 1 });
  Object.assign(today(player), { claimed: [10, 60, 70, 100], boxes: [1] });
}

export const samples: Samples = {
  TaskDaily: { arrange: busyMorning, open: (game) => game.open(lumo.TaskCommand.TASK_DAILY) },
  'TaskDaily.fresh': {
    async open(game) {
      await game.open(lumo.TaskCommand.TASK_DAILY);
      await game.tap(game.view('TaskDaily').boxes[4]);
    },
    allow: { overlap: { tipView: 'A tip lies over the list.' } },
  },
  TaskAchievement: {
    // Shops and staff wait to be claimed, and the last level of the skills is won.
    arrange: (player) => void Object.assign(achieved(player).levels, { 20: 1, 30: 1, 100: 3 }),
    open: (game) => game.open(lumo.TaskCommand.TASK_ACHIEVEMENT),
  },
  'TaskAchievement.waiting': (game) => game.open(lumo.TaskCommand.TASK_ACHIEVEMENT),
};
