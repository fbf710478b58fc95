import { moneyLog } from '../../../practice/kit/index.ts';
import type { Samples, Visitor } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

const openLog = (game: Visitor) => game.open(lumo.RoleCommand.ROLE_MONEY_INFO, 1);

export const samples: Samples = {
  RoleMoneyInfo: (game) => game.open(lumo.RoleCommand.ROLE_MONEY_INFO),
  RoleMoneyLog: openLog,
  'RoleMoneyLog.kinds': {
    like: 'tycoon',
    async open(game) {
      await openLog(game);
      await game.tap(game.view('RoleMoneyLog').kinds);
    },
  },
  'RoleMoneyLog.empty': { arrange: (player) => void (moneyLog(player).entries = []), open: openLog },
};
