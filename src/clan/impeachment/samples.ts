/*
 * Prepares the two impeachment windows for the tour. Each arrange seats the player in the same
 * clan, as member or as director, before open raises the window by its command.
 */
import { seatAs } from '../../../practice/clan/posts.ts';
import type { Samples } from '../../../tests/tour/sample.ts';
import { ClanPosition } from '../../core/shared/clanTypes.ts';
import { lumo } from '../../lumo.ts';

const NEGLECTED_CLAN = 9004;

export const samples: Samples = {
  CheckImpeachmentView: {
    arrange: (player) => void seatAs(player, ClanPosition.Member, NEGLECTED_CLAN),
    open: (game) => game.open(lumo.ClanCommand.CheckImpeachmentView, 0),
  },
  ImpeachmentView: {
    arrange(player, world) {
      const [first, second, third] = [9, 15, 21].map((seat) => world.rivals[seat].role.rid);
      // Two against one fills two thirds of the bar, and an end 3000 seconds ahead keeps the vote
      // running.
      const vote = { initiator_rid: first, time: player.seconds + 3000, endorse: [first, second], opposing: [third] };
      seatAs(player, ClanPosition.Director, NEGLECTED_CLAN).impeachment = vote;
    },
    open: (game) => game.open(lumo.ClanCommand.ImpeachmentView, 0),
    polls: 'GReqClanImpeachmentPresidentInfo',
  },
};
