/*
 * Says how to bring each charity and lottery page on screen for the tour, some with a richer
 * player or with emptied data. The names are those of the views, with a suffix for a variant.
 */
import type { Samples } from '../../../tests/tour/sample.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  CharityReward: (game) => game.open(lumo.CharityCommand.CHARITY_MAIN),
  'CharityReward.lucky': { like: 'tycoon', open: (game) => game.open(lumo.CharityCommand.CHARITY_MAIN) },
  CharityRankList: { like: 'tycoon', open: (game) => game.open(lumo.CharityCommand.CHARITY_TOP, { index: 1 }) },
  // The list is emptied after the page has opened, as opening it may fill the list; the refresh
  // then draws the empty state.
  async 'CharityRankList.empty'(game) {
    await game.open(lumo.CharityCommand.CHARITY_TOP, { index: 1 });
    lumo.CharityData.last_charity_list = [];
    game.view('CharityRankList').onrefresh();
  },
  TicketBetView: (game) => game.open(lumo.CharityCommand.CHARITY_TICKET),
  async TicketRewardView(game) {
    lumo.UpManager.tabOneView(text('lottery.title'), text('lottery.results'), 'TicketRewardView');
    // The tab is opened without a promise to wait for, so a pause gives the page time to appear.
    await game.wait(500);
  },
};
