import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { WorldRichTop } from '../../../net/messages.ts';
import { RankBase } from '../../../social/rank/RankBase.ts';
import type { RankRowItem } from '../../../social/rank/RankRowItem.ts';
import type { Medallist } from '../../../ui/pieces/PodiumPlace.tsx';
import { RichRanking } from './RichRanking.ts';

const TEXT = { updated: 725008, nobody: 'rankings.nobody' };
const AGAIN = 10_000;

/** One of the rankings by gold spent. */
export abstract class RichRankingsList extends RankBase<WorldRichTop> {
  protected override readonly scene = 'Exchange';

  protected abstract get type(): RichRanking;
  protected abstract get rowClass(): new () => RankRowItem<WorldRichTop>;

  override onCreate(): void {
    super.onCreate();
    this.initRank(text(TEXT.nobody), this.rowClass, false);
    this.refreshTime_label.text = text(TEXT.updated);
    this.rankupdate();
    if (this.type !== RichRanking.yesterday) this.every(AGAIN, this.rankupdate);
  }

  private rankupdate(): void {
    lumo.RichRankingsData.GReqSendWorldRichTop(this.type).for(this, { shows: ({ list }) => this.setData(list) });
  }

  protected override medallist(row: WorldRichTop): Medallist {
    return { role: row, name: row.nick, score: lumo.Utils.currencyForamt(row.gold_consume) };
  }
}
