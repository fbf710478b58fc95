import { type ArenaHours, arenaHours } from '../core/shared/clanHours.ts';
import { Config } from '../core/tables/Config.ts';
import { notify } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import { ConfigProto } from '../net/ConfigProto.ts';
import type { GResClanArenaRob, GResClanArenaSearch } from '../net/messages.ts';
import { request } from '../net/request.ts';

/** The requests of `ClanMudule` for the arena. */
export class ClanArenaRequests {
  static IsClanBattleOpen(): ArenaHours {
    return arenaHours(String(Config.SystemStr.Clan_Battle_Time?.Value ?? ''), lumo.Utils.getServerTime());
  }

  static GReqClanArenaView() {
    return request(ConfigProto.GReqClanArenaView, {}, ({ info, time, buy_time }) => {
      const { ClanArenaData } = lumo;
      // An open matching view rests on its level's record, so the records stay and take the new figures.
      const known = (type: number) => ClanArenaData.ClanArenaInfo?.find((level) => level.type === type);
      ClanArenaData.ClanArenaInfo = info.map((level) => Object.assign(known(level.type) ?? level, level));
      ClanArenaData.SearchTime = time;
      ClanArenaData.BuyTimes = buy_time;
      notify(lumo.ClanCommand.refresh_ClanAreanLevelList);
    });
  }

  static GReqClanArenaSearch(type: number, callback?: (found: GResClanArenaSearch) => void) {
    const answered = (found: GResClanArenaSearch): void => callback?.(found);
    return request(ConfigProto.GReqClanArenaSearch, { type }, { answered, reads: () => this.GReqClanArenaView() });
  }

  static GReqClanArenaRob(type: number, position: number, callback?: (fight: GResClanArenaRob) => void) {
    const answered = (fight: GResClanArenaRob): void => callback?.(fight);
    const reads = () => this.GReqClanArenaView();
    return request(ConfigProto.GReqClanArenaRob, { type, position }, { answered, reads });
  }

  static GReqClanArenaBuy(callback?: () => void) {
    return request(
      ConfigProto.GReqClanArenaBuy,
      {},
      {
        answered: ({ time, buy_time }) => {
          lumo.ClanArenaData.SearchTime = time;
          lumo.ClanArenaData.BuyTimes = buy_time;
          callback?.();
        },
        reads: () => this.GReqClanArenaView(),
      },
    );
  }

  static GReqClanArenaRank() {
    return request(ConfigProto.GReqClanArenaRank, { type: lumo.ClanArenaData.currClanLevel }, ({ clan_list }) => {
      lumo.ClanArenaData.clanScoreList = clan_list;
    });
  }
}
