import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { IslandIncomeRankBean } from '../../../net/messages.ts';
import { RankBase } from '../../../social/rank/RankBase.ts';
import type { Medallist } from '../../../ui/pieces/PodiumPlace.tsx';
import { showHomeMenu } from '../../festival/tasks/shared/homeMenu.ts';
import { RoyalRankListItem } from './RoyalRankListItem.ts';

const TEXT = { nobody: 745415, updated: 745422 };

export class RoyalRankListView extends RankBase<IslandIncomeRankBean> {
  protected override readonly scene = 'Islands';

  override onCreate(): void {
    super.onCreate();
    this.initRank(text(TEXT.nobody), RoyalRankListItem, false);
    this.refreshTime_label.text = text(TEXT.updated);
    this.podium.onPlaceTap((index, place) => {
      const row = this.rank_list[index];
      showHomeMenu(place, { ...row, level: row.company_level });
    });
    this.hear(lumo.ActivityCommand.RoyalRankListView_Refresh, () => this.updateData());
    lumo.RoyalRankData.getRankList();
  }

  updateData(): void {
    this.setData([...lumo.RoyalRankData.rankList]);
  }

  override onrefresh(): void {
    super.onrefresh();
    lumo.RoyalRankData.getRankList();
  }

  protected override medallist(row: IslandIncomeRankBean): Medallist {
    const { head_id: head, head_url, hanger_id, rid, nick: name, income } = row;
    return { role: { head, head_url, hanger_id, rid }, name, score: lumo.Utils.ConvertNumberCommon(income) };
  }
}
