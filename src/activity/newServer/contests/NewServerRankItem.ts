import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { type LevelRank, RankItem } from '../../../social/rank/RankItem.ts';
import type { RankLine } from '../../../social/rank/RankRowItem.ts';
import { CLAN_CONTEST } from './contests.ts';

const SCORES = 724203;
/** Its caption holds the figure. */
const WORDED = 1;

/** A company or a clan in a contest, which every row names: it says what its `value` counts. */
export type ContestRank = LevelRank & { type?: number; value?: number };

export class NewServerRankItem extends RankItem {
  protected override describe(row: ContestRank): RankLine {
    const { type = WORDED, value = 0, nick, company_level } = row;
    if (type === CLAN_CONTEST) return { ...super.describe({ ...row, itemType: 'clanLevel' }), change: undefined };
    this.roleHead.role = { ...row, head: row.head ?? null };
    return {
      name: nick ?? '',
      level: company_level ?? 0,
      prefix: text(SCORES + 10 * type, value),
      postfix: type === WORDED ? '' : lumo.Utils.ConvertNumberCommon(value),
    };
  }
}
