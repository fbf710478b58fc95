/*
 * Keeps the server's answers about invitations and tells the pages when they change. A getter that
 * queries replaces its static field and then sends a notification; the pages read the field when
 * they hear it. The two claiming methods hand `request` the queries that bring the affected fields
 * up to date. All of it belongs to one account and is reset at logout.
 */
import { freshAtLogout } from '../../../../core/atLogout.ts';
import { notify } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import { ConfigProto } from '../../../../net/ConfigProto.ts';
import type {
  FriendLevelReward,
  GResFriendNumRewardInfo,
  GResRechargeProfit,
  InviteReward,
  InvitedFriend,
} from '../../../../net/messages.ts';
import { query, request } from '../../../../net/request.ts';

/** Not an invitation: the host's group page, where one can post. */
export const HOST_GROUP = 4;
const BY_NUMBER = 2;

/** What the player has for friends who came by his invitation. */
export class InviteData {
  /**
   * The fields are partial because the host's page is listed too, with neither level nor count.
   */
  static myInviteList: (Partial<InviteReward> & { type: number })[] = [];
  static friendsInvitedList: (Omit<InvitedFriend, 'nickname'> & { name: string })[] = [];
  /**
   * Null means not yet answered, which readers must allow for.
   */
  static friendNumberRewardInfo: GResFriendNumRewardInfo | null = null;
  static friendLevelRewardInfos: FriendLevelReward[] = [];
  static friendRechargeProfitInfo: GResRechargeProfit | null = null;

  /**
   * Static fields are set up in order, so here the ones above already hold their empty values.
   */
  static readonly clear = freshAtLogout(this);

  static getMyInvite() {
    return query(ConfigProto.GReqMyInvite, {}, ({ list }) => {
      const now = lumo.Utils.getServerTime();
      let isWaiting = false;
      // Emptied when the answer is there, not when it is asked for, so the old list stays visible
      // meanwhile.
      this.myInviteList = [];
      for (const tier of list) {
        const row = lumo.GameConfig.selectOne('InviteReward', { Type: tier.type, Level: tier.level });
        // A tier without a row in the table is neither listed nor lights the dot.
        if (!row) continue;
        this.myInviteList.push({ ...tier });
        // Two things light the dot: a reward to claim, or a goal not reached with the pause over.
        // With a goal of 5, a count of 1 and a pause that has ended, it is lit.
        if (tier.can_reward || (row.Value > tier.count && tier.invite_cd_time <= now)) isWaiting = true;
      }
      notify(lumo.ActivityCommand.ActivityInviteRedPoint, isWaiting);
      if (lumo.SourceUtils.isWanBa() && lumo.AppConfig.OPEN_DATA?.qua.app === 'SQ') {
        this.myInviteList.push({ type: HOST_GROUP, can_reward: 0 });
      }
      // Puts the host's page, type 4, behind types 1 to 3.
      this.myInviteList.sort((a, b) => a.type - b.type);
      notify(lumo.ActivityCommand.MyInviteView_Refresh);
    });
  }

  static getInviteReward(type: number, level: number) {
    const reads = (): void => {
      this.getMyInvite();
      // The friend count has its own list of claimed steps, which `getMyInvite` does not renew.
      if (type === BY_NUMBER) this.getFriendNumRewardInfo();
    };
    return request(ConfigProto.GReqReceiveReward, { type, level }, { reads });
  }

  static getFriendsInvited() {
    return query(ConfigProto.GReqFriendsInvited, {}, ({ list }) => {
      // `nickname` becomes `name`, and a missing one an empty string.
      this.friendsInvitedList = list.map(({ nickname, ...friend }) => ({ ...friend, name: nickname ?? '' }));
      notify(lumo.ActivityCommand.Invite_Friends_Refresh);
    });
  }

  static getFriendNumRewardInfo() {
    return query(ConfigProto.GReqFriendNumRewardInfo, {}, (info) => {
      this.friendNumberRewardInfo = info;
      notify(lumo.ActivityCommand.FriendNumberRewardInfo_Refresh);
    });
  }

  static getFriendLevelRewardInfos() {
    return query(ConfigProto.GReqFriendLevelRewardInfos, {}, ({ datailList }) => {
      this.friendLevelRewardInfos = datailList;
      notify(lumo.ActivityCommand.FriendLevelRewardInfos_Refresh);
    });
  }

  static getFriendLevelReward(quota: number) {
    // Reads the counts again, so that the row shows one claim more.
    return request(ConfigProto.GReqGetFriendLevelReward, { quota }, { reads: () => this.getFriendLevelRewardInfos() });
  }

  static getRechargeProfit() {
    return query(ConfigProto.GReqRechargeProfit, {}, (info) => {
      this.friendRechargeProfitInfo = info;
      notify(lumo.ActivityCommand.FriendRechargeReward_Refresh);
    });
  }

  static getProfit() {
    return request(ConfigProto.GReqGetProfit, {}, { reads: () => this.getRechargeProfit() });
  }
}
