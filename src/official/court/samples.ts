import { seat } from '../../../practice/official/government.ts';
import { raiseMansion } from '../../../practice/official/mansions.ts';
import type { Samples } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';
import { PALACE } from './mansions.ts';

const [GOVERNOR, RESIDENCE] = [2403, 5004];

async function callAt(game: { wait(ms: number): Promise<unknown> }, type: number): Promise<void> {
  lumo.OfficialModule2.openMansionPanel(true, lumo.OfficialModule.buildings[type]);
  await game.wait(600);
}

export const samples: Samples = {
  OfficialCourtView: {
    like: 'tycoon',
    async open(game) {
      await game.open(lumo.OfficialCommand.OFFICIAL_HALL);
      await game.tap(game.view('PopTabView').getTabWithIndex(2)!);
    },
  },
  OfficialMansionView: { like: 'tycoon', open: (game) => callAt(game, PALACE) },
  'OfficialMansionView.history': {
    like: 'tycoon',
    async open(game) {
      await callAt(game, PALACE);
      await game.tap(game.view('OfficialMansionView').Btn_History);
    },
  },
  'OfficialMansionView.own': {
    like: 'tycoon',
    arrange(player) {
      seat(player, GOVERNOR);
      raiseMansion(player, RESIDENCE);
    },
    open: (game) => callAt(game, RESIDENCE),
  },
};
