/*
 * Turns a contestant's record into the line that the common rank row writes, with the score
 * converted as on the podium so that both read alike.
 */
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { topNegoScoreBean } from '../../../net/messages.ts';
import { type RankLine, RankRowItem } from '../../../social/rank/RankRowItem.ts';

const SCORE = 715152;

export class TopNegoScoreRankItem extends RankRowItem<topNegoScoreBean> {
  protected describe(row: topNegoScoreBean): RankLine {
    // The head is set directly, since the returned line holds only words and the level.
    this.roleHead.role = row;
    const postfix = lumo.Utils.ConvertNumberCommon(row.score);
    return { name: row.nick, level: row.company_level, prefix: text(SCORE), postfix };
  }
}
