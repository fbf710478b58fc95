import { rich, text } from '../../../../core/words.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { ScratchCardRewardBean } from '../../../../net/messages.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../../ui/pieces/ListBox.tsx';

const TEXT = { points: 421012, question: 421014, tooFew: 421016 };

export interface ScratchOffer {
  rewards: readonly ScratchCardRewardBean[];
  score: number;
}

/** The points that tickets bring buy prizes that are certain. */
export class ScratchChangeView extends BasePanel<ScratchOffer> {
  declare label_score: Label;
  declare list_reward: ListBox<ScratchCardRewardBean>;

  private score = 0;

  constructor(offer: ScratchOffer) {
    super(offer);
    this.initApp('activity/ScratchTicket/ScratchChangeSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.list_reward.items = this.viewData.rewards;
    this.list_reward.onItemTap((prize) => this.ask(prize));
    this.hear(lumo.ActivityCommand.ScratChangeView_ChangeScore, (points) => this.showScore(this.score - points));
    // An exchange whose answer was lost is found in the page's record.
    this.hear(lumo.ActivityCommand.ScratchTicketView_Refresh, ({ score }) => this.showScore(score));
    this.showScore(this.viewData.score);
  }

  private showScore(score: number): void {
    this.score = score;
    this.label_score.text = text(TEXT.points) + lumo.Utils.ConvertNumberCommon(score);
  }

  private ask({ type, exchange, rewards }: ScratchCardRewardBean): void {
    const [prize] = lumo.ActivityData.ParseServerGResRewards(rewards);
    const name = prize ? lumo.IconHelper.ActivityRewardName(prize.itemType, prize.itemId) : '';
    lumo.UpManager.dialog(rich(TEXT.question, lumo.Utils.ConvertNumberCommon(exchange), name), (ok: boolean) => {
      if (!ok || this.m_bIsClose) return;
      if (exchange > this.score) lumo.MessageTip.AddMessageError2Tag(TEXT.tooFew);
      else lumo.ScratchTicketData.GReqScratchExchange(type, exchange);
    });
  }
}
