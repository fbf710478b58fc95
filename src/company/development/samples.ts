/*
 * Opens the research bench in three states for the tour: an ordinary building, the building the
 * panel picks itself for a tycoon, and a locked one.
 */
import type { Samples } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

const bench =
  (public_type: number): Samples['DevelopmentCompositePanel'] =>
  (game) =>
    game.open(lumo.DevelopmentCommand.DevelopmentResearchPanel, { public_type });

export const samples: Samples = {
  DevelopmentCompositePanel: bench(2003),
  'DevelopmentCompositePanel.ready': {
    like: 'tycoon',
    open: (game) => game.open(lumo.DevelopmentCommand.DevelopmentResearchPanel),
  },
  'DevelopmentCompositePanel.locked': bench(2010),
};
