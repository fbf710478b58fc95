/*
 * Opens the investment pages for the tour, mostly as president; the empty list is had by seating a
 * director in clan 9001 instead.
 */
import { seatAs } from '../../../practice/clan/posts.ts';
import type { Samples } from '../../../tests/tour/sample.ts';
import { ClanPosition } from '../../core/shared/clanTypes.ts';
import { lumo } from '../../lumo.ts';
import { as, onTab, type Open, president } from '../donation/samples.ts';

const investments: Open = (game) => game.open(lumo.ClanCommand.ClanInvestSelect);

export const samples: Samples = {
  ClanInvestedList: president(investments),
  'ClanInvestedList.empty': as(ClanPosition.Director, investments, (player) =>
    seatAs(player, ClanPosition.Director, 9001),
  ),
  ClanInvestedLog: president(onTab(investments, 1)),
  ClanInvestSelect: president(async (game) => {
    await investments(game);
    // Goes by way of the list's button, which leads on for a president alone.
    await game.tap(game.view('ClanInvestedList').btnInvest);
  }),
  ClanInvestIntroView: president((game) =>
    game.open(lumo.ClanCommand.ClanInvestIntroView, lumo.ClanInfo.ClanRoles.list![2]),
  ),
};
