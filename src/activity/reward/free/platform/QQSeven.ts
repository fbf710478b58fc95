import { notify, text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import { ConfigProto } from '../../../../net/ConfigProto.ts';
import type { GResWanbaDailyInfo } from '../../../../net/messages.ts';
import { request } from '../../../../net/request.ts';
import { returnToMap } from '../../../../ui/panel/closeWindow.ts';
import { tableRewards } from '../entries.ts';
import { GiftPanel } from '../GiftPanel.ts';

const TEXT = { title: 744240, due: 744241, taken: 744242, claim: 744245, done: 314 };

/** The daily gift of the host, for whoever came by its link. */
export class QQSeven extends GiftPanel<GResWanbaDailyInfo> {
  override onCreate(): void {
    super.onCreate();
    this.scene = 'Dawn';
    this.imgGift.source = 'FFreeRewards_Daily_png';
    this.lblName.text = text(TEXT.title);
    this.showRewards(tableRewards(lumo.GameConfig.selectOne('ActivityWanbaGift', { Id: this.viewData.id })?.Reward));
    this.tap(this.m_Get, this.act);
    this.canLeave = false;
    this.keepGuideAway();
    this.showState();
  }

  private showState(): void {
    const isTaken = Boolean(this.viewData.flag);
    this.m_Tip.text = text(isTaken ? TEXT.taken : TEXT.due);
    this.m_Get.text = text(isTaken ? TEXT.done : TEXT.claim);
  }

  private act(): void {
    const gift = this.viewData;
    if (gift.flag) return this.leave();
    const answered = (): void => void (gift.flag = 1);
    request(ConfigProto.GReqWanbaDailyReward, { id: gift.id }, answered).for(this, {
      answered: () => this.leave(),
      failed: () => {
        this.canLeave = true;
        this.offerShares();
      },
    });
  }

  private leave(): void {
    if (returnToMap(this, false)) this.offerShares();
  }

  /** Rewards for earlier shares follow. */
  private offerShares(): void {
    const { ActivityCommand, ActivityData } = lumo;
    const waiting = ActivityData.WanBaShareCanRewardData;
    if (waiting.length) notify(ActivityCommand.WanBaShare, waiting);
  }
}
