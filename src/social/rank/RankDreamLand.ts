/*
 * Ranks players by the expected income of their island. The window supplies only the particulars:
 * `showKept` does the asking and the showing, and podium and rows take their figure from the same
 * field, `expect_income`.
 */
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { IslandRank } from '../../net/messages.ts';
import { aboutPlayer } from '../../ui/menu/rowMenu.ts';
import type { MenuEntry } from '../../ui/menu/UIMenu.ts';
import type { Medallist } from '../../ui/pieces/PodiumPlace.tsx';
import { KeptRank } from './KeptRank.ts';
import { type RankLine, RankRowItem } from './RankRowItem.ts';

/**
 * `caption` and `notice` reach `showKept` through the spread; `score` is for the row, as the words
 * before its figure.
 */
const TEXT = { caption: 400796, notice: 400771, score: 400772 };

/** Whose dream island earns the most. */
export class RankDreamLand extends KeptRank<'DreamLandTopList'> {
  protected override readonly scene = 'Islands';

  override onCreate(): void {
    super.onCreate();
    this.showKept({
      ...TEXT,
      field: 'DreamLandTopList',
      protocol: lumo.ConfigProto.GReqTopDreamLand,
      arrived: lumo.RankCommand.RANK_DREAM_LAND_REFRESH,
      rowClass: RankDreamLandItem,
      withMenu: true,
    });
  }

  protected override menuOf({ rid, company_level }: IslandRank): MenuEntry[] {
    return aboutPlayer(rid, company_level);
  }

  /**
   * That this method exists at all is what makes `RankBase` show the podium.
   */
  protected override medallist(row: IslandRank): Medallist {
    return { role: row, name: row.nick, score: lumo.Utils.ConvertNumberCommon(row.expect_income) };
  }
}

export class RankDreamLandItem extends RankRowItem<IslandRank> {
  protected describe(row: IslandRank): RankLine {
    this.roleHead.role = row;
    const postfix = lumo.Utils.ConvertNumberCommon(row.expect_income);
    return { name: row.nick, level: row.company_level, prefix: text(TEXT.score), postfix, change: row.rank_change };
  }
}
