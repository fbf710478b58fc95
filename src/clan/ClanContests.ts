import { notify } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import { ConfigProto } from '../net/ConfigProto.ts';
import type { GResClanGveStage } from '../net/messages.ts';
import { request } from '../net/request.ts';
import { ClanArenaRequests } from './ClanArenaRequests.ts';

/** The requests of `ClanMudule` for the contests. */
export class ClanContests extends ClanArenaRequests {
  static GReqClanActivityOccupied() {
    return request(ConfigProto.GReqClanActivityOccupied, {}, ({ arena, group_buy, land_mark }) => {
      const { ClanInfo } = lumo;
      ClanInfo.ArenaOccupied = arena;
      ClanInfo.GroupBuyOccupied = group_buy;
      ClanInfo.LandMarkOccupied = land_mark;
      notify(lumo.ClanCommand.refresh_ClanActivitySubView);
    });
  }

  static GReqClanGveList() {
    return request(ConfigProto.GReqClanGveList, {}, ({ list }) =>
      notify(lumo.ClanCommand.refresh_TeamAthleticsSubView, list),
    );
  }

  static GReqGveStage(stage: number, callback?: () => void) {
    const answered = (answer: GResClanGveStage): void => {
      this.GetGveStage(answer);
      callback?.();
    };
    return request(ConfigProto.GReqClanGveStage, { stage: Number(stage) }, answered);
  }

  static GetGveStage({ push_cd, ...record }: GResClanGveStage): void {
    lumo.ClanInfo.GveData = record;
    lumo.ClanInfo.PushCD = push_cd;
    notify(lumo.ClanCommand.refresh_TeamAthleticsSubView, record);
  }

  static GReqStaffSetPosition(staffId: number, position: number, _slot = 0, moveCards = 0) {
    return lumo.StaffSeating.seatInTeam(staffId, position, moveCards, {
      answered: () => lumo.StaffModule.GReqStaffCapability(),
      failed: () => notify(lumo.ClanCommand.refresh_EditTeamSubView, undefined),
    });
  }
}
