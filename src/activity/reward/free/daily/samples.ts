/*
 * Opens the daily list and the feast for the tour, first moving the feast player's clock to 12:30
 * of his day.
 */
import type { Samples } from '../../../../../tests/tour/sample.ts';
import { lumo } from '../../../../lumo.ts';

export const samples: Samples = {
  DailyActivityList: (game) => game.open(lumo.ActivityCommand.DailyActivityList),
  DailyFeastView: {
    // Lunch is served.
    arrange: (player) => void (player.clockOffset += new Date(player.now()).setHours(12, 30) - player.now()),
    open: (game) => game.open(lumo.ActivityCommand.DailyFeastView),
  },
};
