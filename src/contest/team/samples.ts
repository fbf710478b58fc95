/*
 * Sets up the team editor and its picker for display, each in its usual state and with nobody to
 * show.
 */
import { staffOf, StaffPost, StaffPostKind, dismiss, teamOf, unseat } from '../../../practice/staff/roster.ts';
import type { Samples } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  EditTeamSubView: (game) => game.open(lumo.ClanCommand.EditTeamSubView),
  'EditTeamSubView.empty': {
    arrange: (player) => teamOf(player, StaffPostKind.Contest).forEach((staff) => unseat(player, staff)),
    open: (game) => game.open(lumo.ClanCommand.EditTeamSubView),
  },
  SelectStaffSubView: {
    like: 'tycoon',
    async open(game) {
      await game.open(lumo.ClanCommand.EditTeamSubView);
      // The editor must be open first, since it is the one that hears this message and lays the
      // picker for seat 2 over itself.
      await game.open(lumo.ClanCommand.refresh_EditTeamSubView, 2);
    },
  },
  'SelectStaffSubView.empty': {
    arrange(player) {
      // The picker offers idle staff, so dismissing them leaves its list empty.
      for (const staff of staffOf(player)) if (staff.position === StaffPost.IDLE) dismiss(player, staff);
    },
    async open(game) {
      await game.open(lumo.ClanCommand.EditTeamSubView);
      await game.open(lumo.ClanCommand.refresh_EditTeamSubView, 2);
    },
  },
};
