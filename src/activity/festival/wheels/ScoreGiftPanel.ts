import { text } from '../../../core/words.ts';
import type { GResRewards } from '../../../net/messages.ts';
import { lumo } from '../../../lumo.ts';
import { pointsForDraw, type Scores } from './ScoreBar.ts';
import { ShowExtraRewardPanel } from './ShowExtraRewardPanel.ts';

const TEXT = { claim: 744161, taken: 744162, needed: 744163 };

/** A gift of a score bar: what it holds, and its button. Each wheel says where its scores are and how to claim. */
export abstract class ScoreGiftPanel extends ShowExtraRewardPanel {
  constructor(
    rewards: GResRewards | null,
    private readonly index = -1,
  ) {
    super(rewards);
  }

  protected abstract scores(): Scores | null | undefined;
  /** Gifts are known by the draws that they need. */
  protected abstract claim(times: number): void;

  override onCreate(): void {
    super.onCreate();
    this.tap(this.btn_get, this.take);
    this.onrefresh();
  }

  override onrefresh(): void {
    const gift = this.gift;
    const reached = gift !== undefined && this.scores()!.wheel_times >= gift.need_times;
    this.btn_get.visible = true;
    this.btn_get.text = text(gift?.have_reward ? TEXT.taken : TEXT.claim);
    this.btn_get.gray = !reached || Boolean(gift.have_reward);
    this.lbl_tip.text = text(TEXT.needed, pointsForDraw * (gift?.need_times ?? 0));
  }

  private get gift() {
    return this.index < 0 ? undefined : this.scores()?.point_reward[this.index];
  }

  private take(): void {
    if (this.btn_get.gray || !this.gift) return;
    this.claim(this.gift.need_times);
    lumo.UpManager.history(false);
  }
}
