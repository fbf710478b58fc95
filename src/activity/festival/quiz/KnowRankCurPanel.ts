import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { QuizRank } from '../../../net/messages.ts';
import { KnowRankYesPanel } from './KnowRankYesPanel.ts';

const TEXT = { refreshed: 723403, nobody: 723404 };

/** Who is ahead in the quiz that is running. */
export class KnowRankCurPanel extends KnowRankYesPanel {
  override onCreate(): void {
    super.onCreate();
    this.refreshTime_label.text = text(TEXT.refreshed);
    this.NoticeLabel.text = text(TEXT.nobody);
  }

  override comeIntoView(): void {
    super.comeIntoView();
    this.scrollTo(this.box.start);
    this.beginAnew();
  }

  protected override beginAnew(): void {
    lumo.KnowledgeData.cur_rank_list = {};
    lumo.KnowledgeData.isNull = false;
    lumo.KnowledgeData.GReqAnswerScoreRanking(1);
  }

  override getListData(): QuizRank[] {
    return this.joined(lumo.KnowledgeData.cur_rank_list);
  }
}
