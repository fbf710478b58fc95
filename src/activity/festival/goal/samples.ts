import { chooseSeason, type Player, type World } from '../../../../practice/kit/index.ts';
import type { Samples, Visitor } from '../../../../tests/tour/sample.ts';
import { lumo } from '../../../lumo.ts';

/** On a server that opened two days ago it is everybody's third day. */
const thirdDay = (_: Player, world: World): void => chooseSeason(world, 'opening');
const openTab = (tab: number, day: number) => async (game: Visitor) => {
  await game.open(lumo.ActivityCommand.SevenDayGoalCenter);
  const view = game.view('SevenDayGoalCenter');
  view.tabs.selectedIndex = tab;
  view.selectDay(day);
  await game.wait(200);
};

export const samples: Samples = {
  SevenDayGoalCenter: {
    arrange: thirdDay,
    open: (game) => game.open(lumo.ActivityCommand.SevenDayGoalCenter),
  },
  SevenDayGoalLogin: { arrange: thirdDay, open: openTab(0, 7) },
  SevenDayGoalTask: { arrange: thirdDay, open: openTab(1, 2) },
  'SevenDayGoalTask.toCome': { arrange: thirdDay, open: openTab(2, 5) },
  SevenDayGoalGift: { arrange: thirdDay, open: openTab(3, 3) },
  'SevenDayGoalGift.toCome': { arrange: thirdDay, open: openTab(3, 5) },
  SevenDayGoalLoginPreView: (game) => game.open(lumo.ActivityCommand.SevenDayGoalLoginPopView, 7),
};
