/*
 * Describes the states in which the clan's member windows are shown, each as a player to arrange
 * and a way to open the window. membersAs builds the samples that differ only by post, and others
 * spread asPresident to reuse its arrangement with an opening of their own.
 */
import { seatAs } from '../../../practice/clan/posts.ts';
import type { Sample, Samples } from '../../../tests/tour/sample.ts';
import { ClanPosition } from '../../core/shared/clanTypes.ts';
import { lumo } from '../../lumo.ts';

const membersAs = (post: ClanPosition): Sample => ({
  arrange: (player) => void seatAs(player, post),
  async open(game) {
    // Must be set before the hub opens, so that it comes up on the members' tab.
    lumo.ClanMudule.INFO_TAG = 1;
    await game.open(lumo.ClanCommand.ClanInfoSubView);
  },
});
const asPresident = membersAs(ClanPosition.President);

export const samples: Samples = {
  ClanRolesSubView: asPresident,
  'ClanRolesSubView.member': membersAs(ClanPosition.Member),
  ClanSetPowerView: { ...asPresident, open: (game) => game.open(lumo.ClanCommand.ClanSetPowerView) },
  AppointVicePresident: {
    ...asPresident,
    open: (game) => game.open(lumo.ClanCommand.AppointVicePresident, lumo.ClanInfo.ClanRoles.list!.at(-1)!),
  },
  ClanMemberVerifyView: {
    like: 'tycoon',
    async open(game) {
      await game.open(lumo.ClanCommand.ClanMemberVerifyView);
      await game.tap(game.view('ClanMemberVerifyView').btnSetting);
    },
  },
  'ClanMemberVerifyView.empty': {
    // Empties the applicants of the very clan that seatAs returns, before the window is opened.
    arrange: (player) => void (seatAs(player, ClanPosition.Director).applicants = []),
    open: (game) => game.open(lumo.ClanCommand.ClanMemberVerifyView),
  },
};
