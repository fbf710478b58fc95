/*
 * Sample entries for the two login tabs and for the calendar's tip. All set the 'sales' season and
 * reach their tab through `openTab`.
 */
import { chooseSeason } from '../../../practice/kit/index.ts';
import type { Samples, Visitor } from '../../../tests/tour/sample.ts';
import { ActivityTyps } from '../../core/shared/activityTypes.ts';
import { lumo } from '../../lumo.ts';

const openTab = (type: ActivityTyps) => (game: Visitor) => game.open(lumo.ActivityCommand.Act_Activities, type);

export const samples: Samples = {
  SevenDays: {
    like: 'tycoon',
    arrange: (_, world) => chooseSeason(world, 'sales'),
    open: openTab(ActivityTyps.Activty_Seven),
  },
  SignatureView: {
    like: 'tycoon',
    arrange: (_, world) => chooseSeason(world, 'sales'),
    open: openTab(ActivityTyps.Activty_Signature),
  },
  'SignatureView.tip': {
    arrange: (_, world) => chooseSeason(world, 'sales'),
    async open(game) {
      await openTab(ActivityTyps.Activty_Signature)(game);
      // Only a gift that is not due shows its tip; if the sixth were due, this tap would try to
      // sign in instead.
      await game.tap(game.view('SignatureView').calendar.list.rowAt(5)!);
    },
  },
};
