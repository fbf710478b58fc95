/*
 * Names three states of the income page for the tour, which differ only in the company level set
 * before the page is opened.
 */
import type { Samples, Visitor } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

const advice = (game: Visitor) => game.open(lumo.CompanyCommand.ExpectedIncome);

export const samples: Samples = {
  ExpectedIncome: { arrange: (player) => void (player.role.company_level = 15), open: advice },
  'ExpectedIncome.reached': { arrange: (player) => void (player.role.company_level = 6), open: advice },
  'ExpectedIncome.atTop': { arrange: (player) => void (player.role.company_level = 60), open: advice },
};
