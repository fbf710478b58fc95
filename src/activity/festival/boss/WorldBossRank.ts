import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { WorldBossRank as BossRank } from '../../../net/messages.ts';
import { RankBase } from '../../../social/rank/RankBase.ts';
import { aboutPlayer } from '../../../ui/menu/rowMenu.ts';
import type { MenuEntry } from '../../../ui/menu/UIMenu.ts';
import type { Medallist } from '../../../ui/pieces/PodiumPlace.tsx';
import { WorldBossItem } from './WorldBossItem.ts';

const TEXT = { refreshed: 716105, nobody: 716106 };

/** Who has hit the boss hardest today. */
export class WorldBossRank extends RankBase<BossRank> {
  protected override readonly scene = 'Stadium';

  override onCreate(): void {
    super.onCreate();
    this.initRank(text(TEXT.nobody), WorldBossItem, true);
    this.refreshTime_label.text = text(TEXT.refreshed);
    this.hear(lumo.ActivityCommand.WorldBossRankRefresh, (list) => this.setData(list));
    lumo.WorldBossData.getRankList();
  }

  override onrefresh(): void {
    super.onrefresh();
    lumo.WorldBossData.getRankList();
  }

  protected override menuOf({ rid, company_level }: BossRank): MenuEntry[] {
    return aboutPlayer(rid, company_level);
  }

  protected override medallist(row: BossRank): Medallist {
    return { role: row, name: row.nick, score: lumo.Utils.ConvertNumberCommon(row.def_point) };
  }
}
