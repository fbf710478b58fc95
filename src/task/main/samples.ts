/*
 * Sets up states in which the views of this folder can be opened as samples: arrange changes the
 * player's progress, and open starts the view by its command.
 */
import { progress } from '../../../practice/task/progress.ts';
import { table } from '../../../practice/tables.ts';
import type { Samples } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  TaskMainView: {
    // A task of each strand is open, and the first is done.
    arrange(player) {
      const open = [12005, 54001, 6012];
      // The three tasks must leave the claimed ones to be open, while 12006 is added as claimed.
      progress(player).claimed = progress(player).claimed.filter((task) => !open.includes(task));
      progress(player).claimed.push(12006);
      progress(player).reached = [12005];
    },
    open: (game) => game.open(lumo.MainTaskCommand.TaskMainView),
  },
  'TaskMainView.empty': {
    // With every task of the table claimed, none is left to list.
    arrange: (player) => void (progress(player).claimed = table('TaskNew').map(({ TaskId }) => TaskId)),
    open: (game) => game.open(lumo.MainTaskCommand.TaskMainView),
  },
  TaskInvestView: {
    open: (game) => game.open(lumo.MainTaskCommand.TaskInvestView, () => lumo.UpManager.closeAll(false)),
    stays: 'The offer can only be accepted.',
  },
};
