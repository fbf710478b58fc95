import { freshAtLogout } from '../../../../core/atLogout.ts';
import { notify } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import type { CollectRank } from '../../../../net/messages.ts';
import { request } from '../../../../net/request.ts';

/** The ranking of lovers' day. */
export class ChnValentineRewardRankData {
  static rankList: CollectRank[] = [];
  /** The player's place in it, from 1; -1 when he is not in it. */
  static myRank = -1;
  /** Whether it has been told. */
  static isKnown = false;

  static {
    freshAtLogout(this);
  }

  static getRankList() {
    return request(
      lumo.ConfigProto.GReqNewSingleCollectTaskRank,
      {},
      {
        shows: ({ rank }) => this.take(rank),
        answered({ rank }) {
          // It may have been news of the tasks, which have the same number.
          if (!rank.length) lumo.ActivityData.getActivityDetailedInfo([lumo.ActivityTyps.ChnValentine]);
        },
      },
    );
  }

  static take(rank: CollectRank[]): void {
    const place = rank.findIndex(({ rid }) => rid === lumo.RoleData.RoleID);
    Object.assign(this, { rankList: rank, myRank: place < 0 ? -1 : place + 1, isKnown: true });
    notify(lumo.ActivityCommand.ChnValentineRankView_Refresh);
    notify(lumo.ActivityCommand.ChnValentineRewardRankView_Refresh);
  }
}
