/*
 * Brings the treasury's panels onto the screen for a tour: each sample arranges a world in the
 * sales season and opens the hub at the treasury, and the popups then need one more tap on the
 * page.
 */
import { chooseSeason } from '../../../../../practice/kit/index.ts';
import { win } from '../../../../../practice/rules/37-treasury.ts';
import type { Sample, Samples, Visitor } from '../../../../../tests/tour/sample.ts';
import { ActivityTyps } from '../../../../core/shared/activityTypes.ts';
import { lumo } from '../../../../lumo.ts';

const openPage = (game: Visitor) => game.open(lumo.ActivityCommand.LanternAndLover, ActivityTyps.Treasury);
const page: Sample = { like: 'tycoon', arrange: (_, world) => chooseSeason(world, 'sales'), open: openPage };

/** The page, and then whatever this control opens. */
const behind = (control: 'm_gpPreview' | 'm_gpRecord'): Sample => ({
  ...page,
  async open(game) {
    await openPage(game);
    await game.tap(game.view('TreasuryPanel')[control]);
  },
});

export const samples: Samples = {
  TreasuryPanel: page,
  TreasuryPreviewPanel: behind('m_gpPreview'),
  TreasuryRecordPanel: {
    ...behind('m_gpRecord'),
    // Takes the place of the arrange that the spread brings in, so the season has to be chosen
    // again here.
    arrange(_, world) {
      chooseSeason(world, 'sales');
      for (const rival of world.rivals.slice(0, 9)) win(rival);
    },
  },
  'TreasuryRecordPanel.empty': behind('m_gpRecord'),
};
