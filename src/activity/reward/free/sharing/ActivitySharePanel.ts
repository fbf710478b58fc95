import { text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import { GiftPanel } from '../GiftPanel.ts';

const TEXT = { share: 722803, period: 722805, about: 722806, due: 722807, shared: 722808 };

/** The reward for sharing the game from the app. */
export class ActivitySharePanel extends GiftPanel {
  override onCreate(): void {
    super.onCreate();
    const { ActivityCommand, ActivityData, ActivityShareData, AppConfig, Utils } = lumo;
    const { start_date, end_date } = ActivityShareData.openData ?? {};
    const dates = Utils.dateSpan('yyyy.MM.dd', start_date, end_date);
    this.scene = 'Evening';
    this.imgGift.source = 'FFreeRewards_Share_png';
    this.lblName.text = text(TEXT.about);
    this.m_Get.text = text(TEXT.share);
    // It can be tapped again: whether a second share pays is the server's to say.
    this.tap(this.m_Get, () => ActivityShareData.share());
    this.hear(ActivityCommand.ActivityShareRefresh, () => showState());
    this.atEnd(() => (AppConfig.shareType = null));
    const showState = (): void => {
      this.showRewards(ActivityData.ParseServerGResRewards(ActivityShareData.rewardData));
      const state = text(ActivityShareData.is_shared ? TEXT.shared : TEXT.due);
      this.m_Tip.text = `${text(TEXT.period, ...dates)}\n${state}`;
    };
    showState();
  }
}
