/*
 * Two states of the same rival's card: one with cars, a frame and a privilege card, the other with
 * none of the frame, privilege and clan. Each is arranged in the world before the card is opened.
 */
import { carport, parkCar } from '../../../practice/cars/carport.ts';
import { membership } from '../../../practice/clan/membership.ts';
import { frames, unlockFrame } from '../../../practice/role/frames.ts';
import { privilege } from '../../../practice/role/privilege.ts';
import type { Samples, Visitor } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

const FIRST_RIVAL = 10_000_001;

const open = (game: Visitor) => game.open(lumo.RoleCommand.ROLE_CARDINFO, FIRST_RIVAL);

export const samples: Samples = {
  RoleCardInfo: {
    arrange(player, world) {
      const rival = world.playerOf(FIRST_RIVAL)!;
      rival.role.company_level = 30;
      carport(rival).level = 3;
      for (const car of [3, 6]) parkCar(rival, car);
      frames(rival).worn = unlockFrame(rival, 9501);
      // The end is counted from the player's clock, so the privilege still has 3000 seconds to
      // run.
      Object.assign(privilege(rival), { card: 9045, until: player.seconds + 3000 });
    },
    open,
  },
  'RoleCardInfo.plain': {
    arrange(_, world) {
      const rival = world.playerOf(FIRST_RIVAL)!;
      frames(rival).worn = privilege(rival).until = membership(rival).clan_id = 0;
    },
    open,
  },
};
