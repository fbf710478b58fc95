import { chooseSeason } from '../../../../../practice/kit/index.ts';
import type { Samples } from '../../../../../tests/tour/sample.ts';
import { ActivityTyps } from '../../../../core/shared/activityTypes.ts';
import { lumo } from '../../../../lumo.ts';

export const samples: Samples = {
  OnlineAwardPanel: {
    arrange: (_, world) => chooseSeason(world, 'sales'),
    open: (game) => game.open(lumo.ActivityCommand.OnlineAward),
  },
  FestivalLoginView: {
    arrange: (_, world) => chooseSeason(world, 'winter'),
    open: (game) => game.open(lumo.ActivityCommand.FestivalLogin),
  },
  CumulativeLogin: {
    like: 'tycoon',
    arrange: (_, world) => chooseSeason(world, 'sales'),
    open: (game) => game.open(lumo.ActivityCommand.LanternAndLover, ActivityTyps.CumulativeLogin),
  },
};
