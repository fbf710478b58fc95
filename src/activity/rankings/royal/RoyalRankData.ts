import { atLogout } from '../../../core/atLogout.ts';
import { notify } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { GPokerGroupRankReward, IslandIncomeRankBean } from '../../../net/messages.ts';
import { request } from '../../../net/request.ts';

const fresh = () => ({
  rankList: [] as IslandIncomeRankBean[],
  /** From 1; -1 when the player is not in it. */
  myRank: -1,
  rewardData: [] as GPokerGroupRankReward[],
  /** Of the ranking. */
  startTime: 0,
  endTime: 0,
  /** Of its button. */
  showEndTime: 0,
});

/** Whose islands have brought in the most, across all servers. */
export class RoyalRankData {
  static rankList = fresh().rankList;
  static myRank = -1;
  static rewardData = fresh().rewardData;
  static startTime = 0;
  static endTime = 0;
  static showEndTime = 0;

  static {
    atLogout(() => Object.assign(this, fresh()));
  }

  static isOpen(): boolean {
    return this.showEndTime > lumo.Utils.getServerTime();
  }

  static getRankList() {
    return request(lumo.ConfigProto.GReqIslandIncomeTopRank, {}, ({ list }) => {
      const place = list.findIndex(({ rid }) => rid === lumo.RoleData.RoleID);
      Object.assign(this, { rankList: list, myRank: place < 0 ? -1 : place + 1 });
      notify(lumo.ActivityCommand.RoyalRankListView_Refresh);
      notify(lumo.ActivityCommand.RoyalRankRewardView_Refresh);
    });
  }
}
