import { history } from '../../../practice/rules/03-company-history.ts';
import type { Samples, Visitor } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';
import type { PhylogenyItemView } from './PhylogenyItemView.ts';

const contents = (game: Visitor) => game.open(lumo.CompanyCommand.COMPANY, { index: 3 });

export const samples: Samples = {
  CompanyPhylogenyView: contents,
  'CompanyPhylogenyView.empty': { arrange: (player) => void (history(player).list = []), open: contents },
  async CompanyPhylogenyDesc(game) {
    await contents(game);
    const newest = game.view('CompanyPhylogenyView').days.list.rowAt(0) as PhylogenyItemView | null;
    if (newest) await game.tap(newest.grpMilestones.children[0]);
  },
};
