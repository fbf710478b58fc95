/*
 * Shows the ranking of companies across servers, with the company level as the score. The view
 * sets up the kept list and its podium entries, while the row item works out how far a company has
 * moved since its last rank.
 */
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { WorldRank } from '../../net/messages.ts';
import type { Medallist } from '../../ui/pieces/PodiumPlace.tsx';
import { KeptRank } from './KeptRank.ts';
import { type RankLine, RankRowItem } from './RankRowItem.ts';

const TEXT = { caption: 400791, notice: 400781, server: 400782 };

/** The companies of all servers. Those of other servers have no card here, so no row opens a menu. */
export class RankWorld extends KeptRank<'WorldRoleTopList'> {
  protected override readonly scene = 'World';

  override onCreate(): void {
    super.onCreate();
    this.showKept({
      ...TEXT,
      field: 'WorldRoleTopList',
      protocol: lumo.ConfigProto.GReqWorldTopRole,
      arrived: lumo.RankCommand.RANK_WORLD_REFRESH,
      rowClass: RankWorldItem,
      withMenu: false,
    });
    // Reported on creation, without waiting for the ranking to arrive.
    lumo.MainTaskModule.ReqTaskFinishByKey('openTopRankView');
  }

  protected override medallist(row: WorldRank): Medallist {
    return { role: row, name: row.nick, score: `Lv ${row.company_level}` };
  }
}

export class RankWorldItem extends RankRowItem<WorldRank> {
  /**
   * The change is positive for a rise: from rank 12 to 9 gives 3, from 9 to 12 gives -3. A
   * last_rank of 0 means there was none, and gives 1.
   */
  protected describe(row: WorldRank): RankLine {
    this.roleHead.role = row;
    // A newcomer has risen, from wherever.
    const change = row.last_rank > 0 ? row.last_rank - row.rank : 1;
    return { name: row.nick, level: row.company_level, prefix: text(TEXT.server), postfix: row.server_name, change };
  }
}
