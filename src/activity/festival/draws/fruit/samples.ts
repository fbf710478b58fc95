/*
 * Brings the fruit machine's page, the popup of its first money prize and its gift popup onto the
 * screen, in a world in the sales season.
 */
import { chooseSeason } from '../../../../../practice/kit/index.ts';
import type { Sample, Samples, Visitor } from '../../../../../tests/tour/sample.ts';
import { ActivityTyps } from '../../../../core/shared/activityTypes.ts';
import { lumo } from '../../../../lumo.ts';

const openPage = (game: Visitor) => game.open(lumo.ActivityCommand.LanternAndLover, ActivityTyps.FruitRoller);
const page: Sample = { like: 'tycoon', arrange: (_, world) => chooseSeason(world, 'sales'), open: openPage };

export const samples: Samples = {
  FruitRollerView: page,
  FruitMoneyAwardInfo: { ...page, open: (game) => game.open(lumo.ActivityCommand.FruitMachineMoneyAward, 1) },
  FruitMachineRewardPanel: {
    ...page,
    // Reached through the first gift on the score bar, so the page has to be open before the tap.
    async open(game) {
      await openPage(game);
      await game.tap(game.view('FruitRollerView').scoreBar.gifts.children[0]);
    },
  },
};
