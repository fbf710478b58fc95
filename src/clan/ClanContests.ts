import { notify } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import { ConfigProto } from '../net/ConfigProto.ts';
import { request } from '../net/request.ts';
import { ClanArenaRequests } from './ClanArenaRequests.ts';

/** The requests of `ClanMudule` for the contests. */
export class ClanContests extends ClanArenaRequests {
  /** The roster changes at once, and changes back on a refusal. With `moveCards` 1 he takes over the seat's cards. */
  static GReqStaffSetPosition(staffId: number, position: number, _slot = 0, moveCards = 0) {
    return request(
      ConfigProto.PRO_REQ_STAFFSETPOSITION,
      { staff_id: staffId, position, move_equip: moveCards },
      {
        change: () => lumo.StaffSeating.takeSeat(staffId, position, moveCards === 1),
        answered: () => lumo.StaffModule.GReqStaffCapability(),
        failed: () => notify(lumo.ClanCommand.refresh_EditTeamSubView, 'se'),
      },
    );
  }
}
