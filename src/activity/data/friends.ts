import { ActivityTyps } from '../../core/shared/activityTypes.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type {
  FriendLevelReward,
  GResFriendNumRewardInfo,
  GResRechargeProfit,
  InviteReward,
  InvitedFriend,
} from '../../net/messages.ts';
import { request } from '../../net/request.ts';
import type { ShareOffer } from '../reward/free/sharing/WanBaShare.ts';

/** Not an invitation: the host's group page, where one can post. */
export const HOST_GROUP = 4;
const BY_NUMBER = 2;
const SHARE = { unshared: 0, claimable: 1, claimed: 2 };
/** A company this young has enough to look at. */
const SETTLED_AFTER = 120;

type InviteTier = Partial<InviteReward> & { type: number };

export const freshFriends = () => ({
  myInviteList: [] as InviteTier[],
  friendsInvitedList: [] as (Omit<InvitedFriend, 'nickname'> & { name: string })[],
  friendNumberRewardInfo: null as GResFriendNumRewardInfo | null,
  friendLevelRewardInfos: [] as FriendLevelReward[],
  friendRechargeProfitInfo: null as GResRechargeProfit | null,
  WanBaShareCanRewardData: [] as ShareOffer[],
});

const command = () => lumo.ActivityCommand;

/** The share of `ActivityData` for invitations and sharing. */
export const friends = {
  ...freshFriends(),

  // ── Invitations ──

  getMyInvite() {
    return request(ConfigProto.GReqMyInvite, {}, ({ list }) => {
      const now = lumo.Utils.getServerTime();
      let isWaiting = false;
      this.myInviteList = [];
      for (const tier of list) {
        const row = lumo.GameConfig.selectOne('InviteReward', { Type: tier.type, Level: tier.level });
        if (!row) continue;
        this.myInviteList.push({ ...tier });
        if (tier.can_reward || (row.Value > tier.count && tier.invite_cd_time <= now)) isWaiting = true;
      }
      notify(command().ActivityInviteRedPoint, isWaiting);
      if (lumo.SourceUtils.isWanBa() && lumo.AppConfig.OPEN_DATA?.qua.app === 'SQ') {
        this.myInviteList.push({ type: HOST_GROUP, can_reward: 0 });
      }
      this.myInviteList.sort((a, b) => a.type - b.type);
      notify(command().MyInviteView_Refresh);
    });
  },

  getInviteReward(type: number, level: number) {
    const reads = (): void => {
      this.getMyInvite();
      if (type === BY_NUMBER) this.getFriendNumRewardInfo();
    };
    return request(ConfigProto.GReqReceiveReward, { type, level }, { reads });
  },

  getFriendsInvited() {
    return request(ConfigProto.GReqFriendsInvited, {}, ({ list }) => {
      this.friendsInvitedList = list.map(({ nickname, ...friend }) => ({ ...friend, name: nickname ?? '' }));
      notify(command().Invite_Friends_Refresh);
    });
  },

  getFriendNumRewardInfo() {
    return request(ConfigProto.GReqFriendNumRewardInfo, {}, (info) => {
      this.friendNumberRewardInfo = info;
      notify(command().FriendNumberRewardInfo_Refresh);
    });
  },

  getFriendLevelRewardInfos() {
    return request(ConfigProto.GReqFriendLevelRewardInfos, {}, ({ datailList }) => {
      this.friendLevelRewardInfos = datailList;
      notify(command().FriendLevelRewardInfos_Refresh);
    });
  },

  getFriendLevelReward(quota: number) {
    return request(ConfigProto.GReqGetFriendLevelReward, { quota }, { reads: () => this.getFriendLevelRewardInfos() });
  },

  getRechargeProfit() {
    return request(ConfigProto.GReqRechargeProfit, {}, (info) => {
      this.friendRechargeProfitInfo = info;
      notify(command().FriendRechargeReward_Refresh);
    });
  },

  getProfit() {
    return request(ConfigProto.GReqGetProfit, {}, { reads: () => this.getRechargeProfit() });
  },

  // ── Sharing ──

  /** Asks whether a moment is worth a share, or (`succ` 1) tells that it was shared or is claimed. */
  WanBaShowShare(type: number, condition = 0, succ: 0 | 1 = 0) {
    const isOffered = lumo.GameConfig.selectOne('ShareReward', { Type: type, Condition: condition });
    if (!lumo.SourceUtils.isWanBaOrWeiXin() || !isOffered) return null;
    return request(ConfigProto.GReqShare, { type, condition, succ }, ({ has }) => {
      const isOnTop = lumo.UpManager.CurrentPanel instanceof lumo.WanBaShare;
      const offer = { Type: type, Condition: condition, Finish: has === SHARE.claimable };
      if (succ === 0) {
        if (has !== SHARE.claimed) notify(command().WanBaShare, offer);
      } else if (has === SHARE.claimable) {
        if (isOnTop) notify(command().WanBaShareRefresh, offer);
        else notify(command().WanBaShare, offer);
      } else if (has === SHARE.claimed && isOnTop) {
        notify(command().WanBaShareClose);
      }
    });
  },

  getWanBaShareCanRewardData(list: readonly { type: number; condition: number }[]): void {
    const waiting = this.WanBaShareCanRewardData;
    for (const { type, condition } of list) {
      if (waiting.some(({ Type, Condition }) => Type === type && Condition === condition)) continue;
      waiting.push({ Type: type, Condition: condition, Finish: true });
    }
  },

  /** Once for each version of the client, shows a player the game's official account. */
  showWechatTip(): void {
    const { AppConfig, LocalData, Utils } = lumo;
    if (AppConfig.CompanyCreateTime + SETTLED_AFTER > Utils.getServerTime()) return;
    if (!AppConfig.wechat_account?.switch || AppConfig.is_follow !== 0) return;
    if (LocalData.getVersion() === AppConfig.Packaged_Version) return;
    LocalData.setVersion(AppConfig.Packaged_Version);
    notify(command().Act_Activities, ActivityTyps.ActivityAddWechat);
  },
};
