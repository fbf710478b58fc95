/*
 * Shows the standings with PCWRankItem as the row and the first places as medallists. onCreate
 * sets up the list, starts to listen and only then sends the request, whose number is the group in
 * viewData.
 */
import { notify, text } from '../../../core/words.ts';
import type { CombatRankRow } from '../../../net/messages.ts';
import { RankBase } from '../../../social/rank/RankBase.ts';
import type { Medallist } from '../../../ui/pieces/PodiumPlace.tsx';
import { PCWCommand } from '../PCWCommand.ts';
import { PCWModel } from '../PCWModel.ts';
import { PCWRankItem } from './PCWRankItem.ts';

const TEXT = { refreshed: 717753, nobody: 717754 };

/** The standings of the group that it is opened with; of the senior race for 0. */
export class PCWRankView extends RankBase<CombatRankRow, number> {
  protected override readonly scene = 'Stadium';

  override needMenu = false;

  override onCreate(): void {
    super.onCreate();
    this.initRank(text(TEXT.nobody), PCWRankItem, true);
    this.refreshTime_label.text = text(TEXT.refreshed);
    // Listening starts before the request below, so that its answer cannot be missed.
    this.hear(PCWCommand.PCWRankViewRefresh, ({ rank_object }) => {
      this.setData(rank_object);
      // myRank is read after setData has taken in the new standings. Without a place of the
      // player's own nothing is passed on to the arena.
      if (this.myRank) notify(PCWCommand.PCWArenaRankRefresh, this.myRank);
    });
    PCWModel.GReqIndividualCombatRank(this.viewData);
  }

  protected override medallist(row: CombatRankRow): Medallist {
    return { role: row, name: row.nick, score: String(row.score) };
  }
}
