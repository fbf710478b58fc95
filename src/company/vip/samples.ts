/*
 * Sets up the VIP windows for the tour, in their usual state and in special ones such as the top
 * level, little silver or no codes. `arrange` changes the player's data and `open` brings up the
 * window.
 */
import { issueVipCode, vip } from '../../../practice/role/vip.ts';
import type { Samples, Visitor } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

/**
 * Tab 0 holds the level, tab 1 the codes.
 */
const openVip = (tab: number) => (game: Visitor) => game.open(lumo.RoleCommand.ROLE_VIP, tab);
const openSilver = (game: Visitor) => game.open(lumo.RoleCommand.ROLE_VIP_SLIVERUP);

export const samples: Samples = {
  RoleVip: openVip(0),
  'RoleVip.top': { like: 'tycoon', open: openVip(0) },
  RoleVipSliverUp: openSilver,
  'RoleVipSliverUp.short': { arrange: (player) => void (player.role.silver = 40), open: openSilver },
  async RoleVipCodeUp(game) {
    await game.open(lumo.RoleCommand.ROLE_VIP_CODEUP);
    // The code is typed but not confirmed, so the window is shown with a filled field.
    await game.type(game.view('RoleVipCodeUp').input, 'LUMOVIP');
  },
  ProcessCode: { arrange: (player) => void issueVipCode(player, 1280), open: openVip(1) },
  'ProcessCode.empty': { arrange: (player) => void (vip(player).codes = []), open: openVip(1) },
};
