import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { QuizRank } from '../../../net/messages.ts';
import { type RankLine, RankRowItem } from '../../../social/rank/RankRowItem.ts';

const TEXT = { time: 723105, score: 723401 };

export class KnowRankItem extends RankRowItem<QuizRank> {
  protected describe(row: QuizRank): RankLine {
    this.roleHead.role = row;
    return {
      name: row.nick,
      level: row.company_level,
      prefix: text(TEXT.score),
      postfix: lumo.Utils.ConvertNumberCommon(row.score),
      detail: text(TEXT.time) + lumo.Utils.formatTime(row.used_time),
    };
  }
}
