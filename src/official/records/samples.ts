/*
 * Brings up the record pages as samples: two request the votes on the holder of one post and wait
 * for the page, and one opens the backers' list with no rows.
 */
import type { Samples } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

const IMPEACHED = 1202;

function askForVotes(): void {
  // The post must have a holder in the store, because its rid is read without a check.
  lumo.OfficialModule.ImpeachRecordInfo(IMPEACHED, lumo.DataUserOfficialInfo.GetOfficialData(IMPEACHED)!.rid);
}

export const samples: Samples = {
  VoteInfoView: {
    like: 'tycoon',
    async open(game) {
      askForVotes();
      await game.wait(600);
    },
  },
  'VoteInfoView.empty': { like: 'tycoon', open: (game) => game.open(lumo.OfficialCommand.OFFICIAL_VOTE_INFO, 2) },
  VoteClanInfoView: {
    like: 'tycoon',
    async open(game) {
      askForVotes();
      await game.wait(600);
      await game.tap(game.view('PopTabView').getTabWithIndex(1)!);
    },
  },
};
