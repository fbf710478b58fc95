/*
 * Sets up the finance centre for the tour in two states, with offers and without.
 */
import type { Samples } from '../../../tests/tour/sample.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

const allow = { aged: { offers: 'Others sell and buy meanwhile.' } };

export const samples: Samples = {
  FinanceCenterView: {
    like: 'tycoon',
    open: (game) => game.open(lumo.FinanceCenterCommand.FINANCE_CENTER),
    allow,
  },
  'FinanceCenterView.empty': {
    like: 'tycoon',
    async open(game) {
      await game.open(lumo.FinanceCenterCommand.FINANCE_CENTER);
      // The rivals never run out of shares to sell.
      lumo.InvestData.data_list = [];
      // Emptying data_list does not redraw the view by itself; this makes it read the list again.
      notify(lumo.FinanceCenterCommand.FINANCE_CENTER_REFRESH);
    },
    allow,
  },
};
