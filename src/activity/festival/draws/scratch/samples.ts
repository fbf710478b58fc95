import { chooseSeason } from '../../../../../practice/kit/index.ts';
import type { Sample, Samples, Visitor } from '../../../../../tests/tour/sample.ts';
import { ActivityTyps } from '../../../../core/shared/activityTypes.ts';
import { lumo } from '../../../../lumo.ts';

const openPage = (game: Visitor) => game.open(lumo.ActivityCommand.LanternAndLover, ActivityTyps.ScratchTicket);

const page: Sample = { like: 'tycoon', arrange: (_, world) => chooseSeason(world, 'sales'), open: openPage };

/** To and fro, and downwards by less than the width of a stroke. */
const STROKES = Array.from(
  { length: 32 },
  (_, n) => [n % 4 === 1 || n % 4 === 2 ? 0.995 : 0.005, 0.02 + (n >> 1) * 0.064] as const,
);

/** A card that is scratched clean. */
const card = (button: 'btn_one' | 'btn_ten'): Sample => ({
  ...page,
  async open(game) {
    await openPage(game);
    await game.tap(game.view('ScratchTicketView')[button]);
    await game.drag(game.view('ScratchCardView').img_mask, STROKES);
    // The prizes have flown into the bag, and the word of them has gone.
    await game.wait(5000);
  },
  allow: {
    aged: { ScratchCardView: 'Each card has prizes of its own.' },
    cut: { grp_card: 'It is laid bare stroke by stroke.' },
  },
});

export const samples: Samples = {
  ScratchTicketView: page,
  ScratchCardView: card('btn_one'),
  'ScratchCardView.ten': card('btn_ten'),
  ScratchChangeView: {
    ...page,
    async open(game) {
      await openPage(game);
      await game.tap(game.view('ScratchTicketView').img_change);
    },
  },
};
