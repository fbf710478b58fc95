import { ownClan } from '../../../practice/clan/clans.ts';
import type { Samples } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

const ACTIVITIES_TAB = 3;

export const samples: Samples = {
  ClanActivitySubView: {
    like: 'tycoon',
    async open(game) {
      lumo.ClanMudule.INFO_TAG = ACTIVITIES_TAB;
      await game.open(lumo.ClanCommand.ClanInfoSubView);
    },
  },
  'ClanActivitySubView.young': {
    like: 'tycoon',
    arrange: (player) => void Object.assign(ownClan(player), { level: 1, cash: 0 }),
    async open(game) {
      lumo.ClanMudule.INFO_TAG = ACTIVITIES_TAB;
      await game.open(lumo.ClanCommand.ClanInfoSubView);
    },
  },
};
