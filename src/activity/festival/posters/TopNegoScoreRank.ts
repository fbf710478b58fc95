/*
 * Shows the ranking of companies by negotiation score. It starts with the rows handed over as
 * viewData and replaces them whenever fresh details arrive, while menuOf and medallist translate a
 * row for the common ranking window.
 */
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { topNegoScoreBean } from '../../../net/messages.ts';
import { RankBase } from '../../../social/rank/RankBase.ts';
import type { MenuEntry } from '../../../ui/menu/UIMenu.ts';
import { UIMenuType } from '../../../ui/menu/UIMenuType.ts';
import type { Medallist } from '../../../ui/pieces/PodiumPlace.tsx';
import { TopNegoScoreRankItem } from './TopNegoScoreRankItem.ts';

const TEXT = { settled: 715155, nobody: 400751 };

export class TopNegoScoreRank extends RankBase<topNegoScoreBean, topNegoScoreBean[]> {
  protected override readonly scene = 'Exchange';

  override onCreate(): void {
    super.onCreate();
    this.initRank(text(TEXT.nobody), TopNegoScoreRankItem, true);
    this.refreshTime_label.text = text(TEXT.settled);
    // The rows go in after initRank has been given their row class and the words for an empty
    // ranking.
    this.setData(this.viewData);
    // The same command feeds TopNegoScoreInfo, so the rows are copied and each window has an array
    // of its own.
    this.hear(lumo.ActivityCommand.TopNegoScoreRefresh, ({ bean }) => this.setData([...bean]));
  }

  protected override menuOf({ rid, company_level }: topNegoScoreBean): MenuEntry[] {
    return [[UIMenuType.OtherRoleInfo, [rid, company_level]]];
  }

  protected override medallist(row: topNegoScoreBean): Medallist {
    return { role: row, name: row.nick, score: lumo.Utils.ConvertNumberCommon(row.score) };
  }
}
