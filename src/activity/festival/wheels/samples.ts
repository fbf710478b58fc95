import { chooseSeason } from '../../../../practice/kit/index.ts';
import type { Samples, Visitor } from '../../../../tests/tour/sample.ts';
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { lumo } from '../../../lumo.ts';

const openTab = (type: ActivityTyps) => (game: Visitor) => game.open(lumo.ActivityCommand.LanternAndLover, type);

export const samples: Samples = {
  CoinLuckyRoller: {
    like: 'tycoon',
    arrange: (_, world) => chooseSeason(world, 'sales'),
    open: openTab(ActivityTyps.CoinLuckyRoller),
  },
};
