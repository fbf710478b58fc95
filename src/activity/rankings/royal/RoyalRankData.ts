import { freshAtLogout } from '../../../core/atLogout.ts';
import { notify } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { GPokerGroupRankReward, IslandIncomeRankBean } from '../../../net/messages.ts';
import { query } from '../../../net/request.ts';

/** Whose islands have brought in the most, across all servers. */
export class RoyalRankData {
  static rankList: IslandIncomeRankBean[] = [];
  /** From 1; -1 when the player is not in it. */
  static myRank = -1;
  /** Whether the ranking has been told. */
  static isKnown = false;
  static rewardData: GPokerGroupRankReward[] = [];
  /** Of the ranking. */
  static startTime = 0;
  static endTime = 0;
  /** Of its button. */
  static showEndTime = 0;
  /** The list has not been looked at. */
  static RoyalRankRedPoint = true;

  static readonly clear = freshAtLogout(this);

  static isOpen(): boolean {
    return this.showEndTime > lumo.Utils.getServerTime();
  }

  static getRankList() {
    return query(lumo.ConfigProto.GReqIslandIncomeTopRank, {}, ({ list }) => {
      const place = list.findIndex(({ rid }) => rid === lumo.RoleData.RoleID);
      Object.assign(this, { rankList: list, myRank: place < 0 ? -1 : place + 1, isKnown: true });
      notify(lumo.ActivityCommand.RoyalRankListView_Refresh);
      notify(lumo.ActivityCommand.RoyalRankRewardView_Refresh);
    });
  }
}
