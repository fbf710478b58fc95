/*
 * Fills a ranking panel with this server's competition chart. `onCreate` sets up the empty text
 * and the row class, then calls `ask`, which listens for the refresh event and requests the chart;
 * the list is read from `ActivityBcData` when the event comes.
 */
import { text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import type { CompetitionRank } from '../../../../net/messages.ts';
import { RankBase } from '../../../../social/rank/RankBase.ts';
import type { Medallist } from '../../../../ui/pieces/PodiumPlace.tsx';
import { BcRankItem } from './BcRankItem.ts';

const TEXT = { empty: 400781, note: 'competition.chartNote' };

/** This server's companies, by the income of their best game. */
export class BcLocalRank extends RankBase<CompetitionRank> {
  protected override readonly scene = 'City';

  override onCreate(): void {
    super.onCreate();
    this.initRank(text(TEXT.empty), BcRankItem, false);
    this.refreshTime_label.text = text(TEXT.note);
    this.ask();
  }

  /**
   * Subclasses replace this to show another chart. Listening comes before the request so that the
   * answer finds a listener.
   */
  protected ask(): void {
    const { ActivityBcCommand, ActivityBcData, ActivityBcModule } = lumo;
    this.hear(ActivityBcCommand.BC_LOCAL_RANK_REFRESH, () => this.setData(ActivityBcData.localRankList));
    ActivityBcModule.GReqBcServerChart();
  }

  protected override medallist(row: CompetitionRank): Medallist {
    return { role: row, name: row.company_name, score: lumo.Utils.ConvertNumberCommon(row.incomme) };
  }
}
