/*
 * Drives the square into three states: freshly opened, with a cooling cup chosen, and with the
 * progressive cup's description open.
 */
import type { Samples } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';
import { SquareCupType } from './cups.ts';

export const samples: Samples = {
  SquareView: (game) => game.open(lumo.SquareCommand.MAIN),
  'SquareView.cooling': {
    like: 'tycoon',
    async open(game) {
      await game.open(lumo.SquareCommand.MAIN);
      const view = game.view('SquareView');
      view.onChange(SquareCupType.ForbesReward);
      await game.tap(view.AcceptBtn);
      // A claim moves the choice to the head of the list again, so the cooling cup has to be
      // chosen once more.
      view.onChange(SquareCupType.ForbesReward);
    },
    allow: { aged: { SquareView: 'It takes the cup of each day.' } },
  },
  async 'SquareView.progress'(game) {
    await game.open(lumo.SquareCommand.MAIN);
    const view = game.view('SquareView');
    view.onChange(SquareCupType.ProgressiveReward);
    await game.wait(50);
    await game.tap(view.img_desc);
  },
};
