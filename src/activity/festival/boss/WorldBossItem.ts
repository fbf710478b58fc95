import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { WorldBossRank } from '../../../net/messages.ts';
import { type RankLine, RankRowItem } from '../../../social/rank/RankRowItem.ts';

const SCORE = 716102;

export class WorldBossItem extends RankRowItem<WorldBossRank> {
  protected describe(row: WorldBossRank): RankLine {
    this.roleHead.role = row;
    const postfix = lumo.Utils.ConvertNumberCommon(row.def_point);
    return { name: row.nick, level: row.company_level, prefix: text(SCORE), postfix };
  }
}
