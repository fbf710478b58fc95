/*
 * Sets up three moments of the replay for the sample tour: the middle of a fight, a victory and a
 * defeat. All use the same two line-ups, with the sides swapped for the defeat, and the last two
 * call `Settlement` to reach the result without the show.
 */
import type { Samples } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';
import type { Replay } from './battle.ts';
import { battleOf, lineUpOf } from './sampleBattle.ts';

/**
 * Attacking with these gives 5 to 2: seat 1 is lost by 1860 to 2050, and seat 3 is a tie at 990.
 * The other way round it is 1 to 6.
 */
const STRONG = [12800, 1860, 1540, 990, 1210, 1175, 860];
const WEAK = [9400, 2050, 1320, 990, null, 740, 655];

function replay(own: (number | null)[], other: (number | null)[], rival: string): Replay {
  return { battle: battleOf(lineUpOf(own, '', 1), lineUpOf(other, rival, 4)) };
}

export const samples: Samples = {
  AthleticeVsView: {
    async open(game) {
      await game.open(lumo.ClanCommand.AthleticeVsView, replay(STRONG, WEAK, game.rival));
      // `AScore` is the defender's tally; it first shows a 1 after the second duel, 1860 against
      // 2050.
      const view = game.view('AthleticeVsView');
      // From the end of the second duel to the heat of the third.
      while (!view.AScore.text.includes('1')) await game.wait(50);
      await game.wait(1300);
    },
    allow: { aged: { AthleticeVsView: 'The replay has come to its end.' } },
  },
  'AthleticeVsView.won': {
    async open(game) {
      await game.open(lumo.ClanCommand.AthleticeVsView, replay(STRONG, WEAK, game.rival));
      game.view('AthleticeVsView').Settlement();
      await game.wait(700);
    },
  },
  'AthleticeVsView.lost': {
    like: 'tycoon',
    async open(game) {
      await game.open(lumo.ClanCommand.AthleticeVsView, replay(WEAK, STRONG, game.rival));
      game.view('AthleticeVsView').Settlement();
      await game.wait(700);
    },
  },
};
