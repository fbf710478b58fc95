/*
 * Describes how the tour reaches each holding page, by opening the window about a suitable holder
 * and tapping another tab where needed. `about` builds the shared steps, and single samples spread
 * it to add their own arrangement or allowance.
 */
import { seat } from '../../../practice/official/government.ts';
import type { Sample, Samples } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

/**
 * Ids of posts, not of people: `open` looks up the first holder and needs his `unique_id`, so each
 * post must be occupied.
 */
const [AT_EASE, IMPEACHED, IN_REFERENDUM, SHIELDED, PRESIDENT] = [1303, 1202, 2102, 1402, 1000];

/** The window about a post's first holder, on the tab that it chooses or on another. */
const about = (post: number, tab?: number): Sample & object => ({
  like: 'tycoon',
  async open(game) {
    lumo.OfficialModule2.openDelatePanel(lumo.DataUserOfficialInfo.GetOfficialData(post)!.unique_id);
    await game.wait(600);
    // Tab 0 counts as none given, which leaves the window on the tab it chose itself.
    if (tab) await game.tap(game.view('PopTabView').getTabWithIndex(tab)!);
  },
});

export const samples: Samples = {
  OfficialDelateView: about(AT_EASE),
  'OfficialDelateView.shielded': about(SHIELDED),
  'OfficialDelateView.unfit': about(PRESIDENT),
  OfficialDelateVoteView: {
    ...about(IMPEACHED),
    allow: { cut: { Lbl_AgreeVotes: 'The bar behind the votes is as long as their share.' } },
  },
  OfficialPublicView: about(AT_EASE, 1),
  OfficialPublicVoteView: about(IN_REFERENDUM),
  OfficialRecallView: { ...about(AT_EASE, 2), arrange: (player) => void seat(player, PRESIDENT) },
};
