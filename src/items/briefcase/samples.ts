/*
 * Brings the briefcase windows into the states that the tour shows: filled, empty and in the
 * middle of an opening. The record is reached by a tap in the main window, because that window
 * loads the list and hands it over.
 */
import { finds } from '../../../practice/items/luck.ts';
import { stacksOf, takeStacks } from '../../../practice/kit/index.ts';
import type { Samples, Visitor } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

async function showRecord(game: Visitor): Promise<void> {
  await game.open(lumo.BagCommand.OpenBriefcase);
  await game.tap(game.view('OpenBriefcasePanel').lbl_record);
}

export const samples: Samples = {
  OpenBriefcasePanel: (game) => game.open(lumo.BagCommand.OpenBriefcase),
  'OpenBriefcasePanel.empty': {
    // With every stack taken, both counters read 0 and the button is gray.
    arrange: (player) => takeStacks(player, stacksOf(player)),
    open: (game) => game.open(lumo.BagCommand.OpenBriefcase),
  },
  'OpenBriefcasePanel.opening': {
    async open(game) {
      await game.open(lumo.BagCommand.OpenBriefcase);
      await game.tap(game.view('OpenBriefcasePanel').open_btn);
    },
    allow: { aged: { OpenBriefcasePanel: 'The first opening has taken all keys.' } },
  },
  OpenBriefcaseIntroPanel: (game) => game.open(lumo.BagCommand.OpenBriefcaseIntro),
  OpenBriefcaseRecord: showRecord,
  'OpenBriefcaseRecord.empty': { arrange: (_, world) => void (finds(world).list = []), open: showRecord },
};
