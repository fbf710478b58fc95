import type { Samples } from '../../../../../tests/tour/sample.ts';
import { lumo } from '../../../../lumo.ts';

export const samples: Samples = {
  DailyActivityList: (game) => game.open(lumo.ActivityCommand.DailyActivityList),
  DailyFeastView: (game) => game.open(lumo.ActivityCommand.DailyFeastView),
};
