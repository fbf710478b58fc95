import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { note, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { GResWanbaDailyInfo } from '../../net/messages.ts';
import type { ShareOffer } from '../reward/free/sharing/WanBaShare.ts';

const TITLE = {
  invitations: 731000,
  shortcut: 280001,
  dailyGift: 744240,
  realName: 266,
  share: 722800,
};
const INVITATION_TABS = [731001, 731002, 731003, 731004];
const INVITATIONS = [
  'MyInviteView',
  'FriendNumberRewardView',
  'FriendLevelRewardView',
  'FriendRechargeRewardView',
] as const;

/** The share of `ActivityCommand` for invitations, sharing and the gifts of single platforms. */
export class ActivityFriendCommand extends FeatureCommand {
  static readonly Invite_Friends = this.answers('Invite_Friends', (tab: number | undefined) =>
    lumo.UpManager.tabView(
      text(TITLE.invitations),
      INVITATION_TABS.map((key) => text(key)),
      INVITATIONS,
      tab ?? 0,
    ),
  );
  static readonly ActivityWeiduan = this.answers('ActivityWeiduan', () =>
    lumo.UpManager.popView(new lumo.ActivityWeiduan(undefined), text(TITLE.shortcut)),
  );
  static readonly QQSevenPanel = this.answers('QQSevenPanel', (gift: GResWanbaDailyInfo) =>
    lumo.UpManager.popSmallView(new lumo.QQSeven(gift), text(TITLE.dailyGift)),
  );
  static readonly CertificationOfGiftPanel = this.answers('CertificationOfGiftPanel', () =>
    lumo.UpManager.popSmallView(new lumo.CertificationOfGiftPanel(undefined), text(TITLE.realName)),
  );
  static readonly WanBaShare = this.answers('WanBaShare', (offers: ShareOffer | ShareOffer[]) =>
    lumo.UpManager.popSmallView(new lumo.WanBaShare(offers), text(TITLE.share)),
  );
  static readonly ActivitySharePanel = this.answers('ActivitySharePanel', () =>
    lumo.UpManager.popSmallView(new lumo.ActivitySharePanel(undefined), text(TITLE.share)),
  );

  static readonly CertificationOfGiftPanel_RefreshVerify = this.answers('CertificationOfGiftPanel_RefreshVerify');

  static readonly ActivityInviteRedPoint = note<boolean>('ActivityInviteRedPoint');
  static readonly MyInviteView_Refresh = note('MyInviteView_Refresh');
  static readonly Invite_Friends_Refresh = note('Invite_Friends_Refresh');
  static readonly FriendNumberRewardInfo_Refresh = note('FriendNumberRewardInfo_Refresh');
  static readonly FriendLevelRewardInfos_Refresh = note('FriendLevelRewardInfos_Refresh');
  static readonly FriendRechargeReward_Refresh = note('FriendRechargeReward_Refresh');
  static readonly WanBaShareRefresh = note<ShareOffer>('WanBaShareRefresh');
  static readonly WanBaShareClose = note('WanBaShareClose');
  static readonly ActivityShareRefresh = note('ActivityShareRefresh');
  static readonly CertificationOfGiftPanel_Refresh = note('CertificationOfGiftPanel_Refresh');
}
