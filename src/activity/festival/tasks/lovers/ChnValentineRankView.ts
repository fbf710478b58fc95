/*
 * Shows the ranking that ChnValentineRewardRankData holds and shares with the view of the rewards.
 * Opening and refreshing both send a request and set no rows themselves; the rows follow when the
 * answer has been stored there and the refresh command is heard.
 */
import { text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import type { CollectRank } from '../../../../net/messages.ts';
import { RankBase } from '../../../../social/rank/RankBase.ts';
import type { Medallist } from '../../../../ui/pieces/PodiumPlace.tsx';
import { showHomeMenu } from '../shared/homeMenu.ts';
import { ChnValentineRankItem } from './ChnValentineRankItem.ts';

const TEXT = { nobody: 745415, updated: 745422 };

/** Who has collected most on lovers' day, across all servers. */
export class ChnValentineRankView extends RankBase<CollectRank> {
  protected override readonly scene = 'Fair';

  override onCreate(): void {
    super.onCreate();
    this.initRank(text(TEXT.nobody), ChnValentineRankItem, false);
    this.refreshTime_label.text = text(TEXT.updated);
    this.podium.onPlaceTap((index, place) => {
      const row = this.rank_list[index];
      showHomeMenu(place, { ...row, level: row.level });
    });
    // The panel gets a copy, so sorting or cutting its own rows would leave the shared ranking as
    // it is. Listening starts before the request below, whose answer is announced by this command.
    this.hear(lumo.ActivityCommand.ChnValentineRankView_Refresh, () =>
      this.setData([...lumo.ChnValentineRewardRankData.rankList]),
    );
    lumo.ChnValentineRewardRankData.getRankList();
  }

  override onrefresh(): void {
    super.onrefresh();
    lumo.ChnValentineRewardRankData.getRankList();
  }

  protected override medallist(row: CollectRank): Medallist {
    const { head_id: head, head_url, hanger_id, rid, nick: name, value } = row;
    return { role: { head, head_url, hanger_id, rid }, name, score: lumo.Utils.ConvertNumberCommon(value) };
  }
}
