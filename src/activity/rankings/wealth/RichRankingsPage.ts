import { notify, rich, text } from '../../../core/words.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { GResWorldRichTopRewardInfo } from '../../../net/messages.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import type { RichRanking } from './RichRanking.ts';

const TEXT = { month: 744113, day: 744114, paid: 725003 };

/** What the places of a ranking by gold spent win, and how much the player has spent. */
export abstract class RichRankingsPage extends BasePanel {
  declare big_rank: ComButton;
  /** When the ranking runs. */
  declare label_rank: Label;
  declare label_content: Rich;
  declare label_rewardtip: Rich;
  declare lbl_tip: Label;

  protected abstract get type(): RichRanking;
  protected abstract get list(): ListBox<GResWorldRichTopRewardInfo>;
  protected abstract readonly words: { content: number; tip: number };
  protected abstract openRanking(): void;

  override onCreate(): void {
    super.onCreate();
    this.tap(this.big_rank, this.openRanking);
    lumo.ActivityReItem.explainIn(this, this.list);
    lumo.RichRankingsData.GReqSendWorldRichTopRewardInfo(this.type).for(this, { shows: () => this.onrefresh() });
    this.onrefresh();
  }

  override onrefresh(): void {
    const info = lumo.RichRankingsData.RichRankingAwardInfo[this.type];
    if (!info) return;
    // English has but a blank for the day.
    const pattern = `MM${text(TEXT.month)}dd${text(TEXT.day).trim()} hh:mm`;
    this.label_rank.text = lumo.Utils.dateSpan(pattern, info.start_time, info.end_time).join(' - ');
    this.label_content.text = rich(this.words.content, info.gold_num);
    this.label_rewardtip.text = text(this.words.tip);
    this.lbl_tip.text = text(TEXT.paid);
    this.list.items = info.rewards;
  }

  protected open(note: 'RichRankingsListView' | 'RichTotleRankingsListView'): void {
    notify(lumo.ActivityCommand[note]);
  }
}
