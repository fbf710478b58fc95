import { text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import { closeWindow } from '../../../../ui/panel/closeWindow.ts';
import { GiftPanel } from '../GiftPanel.ts';

const TEXT = { tip: 722502, days: 722503, claim: 722504, allTaken: 722598, wait: 722599 };

/** The present for the current stage of staying online. */
export class OnlineAwardPanel extends GiftPanel {
  private shownStage = 0;

  override onCreate(): void {
    super.onCreate();
    this.scene = 'Evening';
    this.imgGift.source = 'FFreeRewards_Online_png';
    this.m_Get.text = text(TEXT.claim);
    this.tap(this.m_Get, this.claim);
    this.hear(lumo.ActivityCommand.OnlineAward_Refresh1, () => this.onrefresh());
    this.every(1000, this.showTime);
    this.onrefresh();
  }

  override onrefresh(): void {
    const { OnlineAwardData, ActivityData } = lumo;
    const gifts = OnlineAwardData.getOLAwardData();
    if (!gifts) return;
    if (this.shownStage !== gifts.type) {
      this.shownStage = gifts.type;
      const stage = gifts.infos.find(({ type }) => type === gifts.type);
      this.showRewards(ActivityData.ParseServerGResRewards(stage?.rewards));
    }
    this.m_Tip.text = `${text(TEXT.tip)}\n${text(TEXT.days, OnlineAwardData.getCurDay(gifts.end_time, false))}`;
    this.showTime();
  }

  private showTime(): void {
    const gifts = lumo.OnlineAwardData.getOLAwardData();
    const left = gifts?.lack_time ?? 0;
    const stage = text('free.stage', gifts?.type ?? 1, gifts?.infos.length ?? 1);
    this.lblName.text = left > 0 ? `${stage}  ${lumo.Utils.formatTime(left)}` : stage;
    this.m_Get.gray = left > 0;
  }

  private claim(): void {
    const { MessageTip, OnlineAwardData } = lumo;
    const left = OnlineAwardData.getOLAwardData()?.lack_time ?? 0;
    if (left > 0) return MessageTip.AddMessageError(text(TEXT.wait, lumo.Utils.formatTime(left)));
    OnlineAwardData.claim().for(this, ({ is_end }) => {
      if (is_end !== 1) return this.onrefresh();
      closeWindow(this);
      MessageTip.AddMessageInfo2Tag(TEXT.allTaken);
    });
  }
}
