/*
 * Sample entries that set the world to the 'sales' season in `arrange` and then bring up a panel
 * through a command in `open`. The second also writes festival data for two activity types before
 * it opens its panel on one of them.
 */
import { chooseSeason } from '../../../practice/kit/index.ts';
import type { Samples } from '../../../tests/tour/sample.ts';
import { ActivityTyps } from '../../core/shared/activityTypes.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  ActivityCenter: {
    arrange: (_, world) => chooseSeason(world, 'sales'),
    open: (game) => game.open(lumo.ActivityCommand.Act_Activities, undefined),
  },
  LanternAndLoverPanel: {
    arrange: (_, world) => chooseSeason(world, 'sales'),
    // It borrows two pages of the activity centre, so that it depends on no festival.
    async open(game) {
      for (const type of [ActivityTyps.Activty_Seven, ActivityTyps.Activty_Signature]) {
        // Infinity is later than any clock time, so neither page has an end that could pass.
        lumo.LanternAndLoverData.festivalData[type] = { end_time: Infinity };
      }
      await game.open(lumo.ActivityCommand.LanternAndLover, ActivityTyps.Activty_Signature);
    },
  },
};
