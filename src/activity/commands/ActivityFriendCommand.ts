import { sayMissing } from '../../core/unbuilt.ts';
import { note } from '../../core/words.ts';
import { ActivityFestivalCommand } from './ActivityFestivalCommand.ts';

/** The share of `ActivityCommand` for invitations, sharing and the gifts of single platforms. */
export class ActivityFriendCommand extends ActivityFestivalCommand {
  static readonly Invite_Friends = this.answers<unknown>('Invite_Friends', sayMissing);
  static readonly ActivityWeiduan = this.answers<unknown>('ActivityWeiduan', sayMissing);
  static readonly QQSevenPanel = this.answers<unknown>('QQSevenPanel', sayMissing);
  static readonly CertificationOfGiftPanel = this.answers<unknown>('CertificationOfGiftPanel', sayMissing);
  static readonly WanBaShare = this.answers<unknown>('WanBaShare', sayMissing);
  static readonly ActivitySharePanel = this.answers<unknown>('ActivitySharePanel', sayMissing);

  static readonly CertificationOfGiftPanel_RefreshVerify = this.answers<unknown>(
    'CertificationOfGiftPanel_RefreshVerify',
  );

  static readonly ActivityInviteRedPoint = note<unknown>('ActivityInviteRedPoint');
  static readonly MyInviteView_Refresh = note<unknown>('MyInviteView_Refresh');
  static readonly Invite_Friends_Refresh = note<unknown>('Invite_Friends_Refresh');
  static readonly FriendNumberRewardInfo_Refresh = note<unknown>('FriendNumberRewardInfo_Refresh');
  static readonly FriendLevelRewardInfos_Refresh = note<unknown>('FriendLevelRewardInfos_Refresh');
  static readonly FriendRechargeReward_Refresh = note<unknown>('FriendRechargeReward_Refresh');
  static readonly WanBaShareRefresh = note<unknown>('WanBaShareRefresh');
  static readonly WanBaShareClose = note<unknown>('WanBaShareClose');
  static readonly ActivityShareRefresh = note<unknown>('ActivityShareRefresh');
  static readonly CertificationOfGiftPanel_Refresh = note<unknown>('CertificationOfGiftPanel_Refresh');
}
