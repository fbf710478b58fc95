/*
 * Names the states in which the two tabs and the stock panel are opened as samples. Where a state
 * needs it, arrange first changes the practice player, and open then sends the command that leads
 * there.
 */
import { ownership } from '../../../practice/company/holders.ts';
import type { Samples, Visitor } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

const shares = (game: Visitor) => game.open(lumo.CompanyCommand.COMPANY, { index: 2 });
const tab = (index: number) => (game: Visitor) => game.open(lumo.CompanyCommand.DIVIDEND, index);
const allow = { cut: { caption: 'A long name is whole in the list below the pie.' } };

export const samples: Samples = {
  CompanyStockPanel: { open: shares, allow },
  'CompanyStockPanel.alone': { arrange: (player) => void (ownership(player).stakes = []), open: shares },
  CompanyDividendPanel: tab(0),
  'CompanyDividendPanel.waiting': {
    arrange: (player) => void (ownership(player).dividend_end_time = player.seconds + 245),
    open: tab(0),
  },
  CompanyCapitalPanel: tab(1),
  'CompanyCapitalPanel.young': { arrange: (player) => void (player.role.company_level = 5), open: tab(1) },
  'CompanyCapitalPanel.underWay': {
    arrange(player) {
      ownership(player).add_capital_end_time = player.seconds + 540;
      // The first three stakes get the flags 2, 0 and 1, so that declined, undecided and joined
      // all occur when there are three or more.
      ownership(player).stakes.forEach((stake, n) => (stake.add_money_flag = (n + 2) % 3));
    },
    open: tab(1),
  },
};
