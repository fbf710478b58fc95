/*
 * Turns an entry of the poker ranking into its row: describe sets the head directly on roleHead,
 * but returns name, level and captioned score for the base class to show.
 */
import { lumo } from '../../../lumo.ts';
import { text } from '../../../core/words.ts';
import type { PokerRankBean } from '../../../net/messages.ts';
import { type RankLine, RankRowItem } from '../../../social/rank/RankRowItem.ts';

const SCORE = 732801;

export class PokerGameRankItem extends RankRowItem<PokerRankBean> {
  protected describe({ rid, nick, company_level, score, head_id, head_url, hanger_id }: PokerRankBean): RankLine {
    this.roleHead.setHeadId(head_id, rid, head_url, hanger_id);
    return { name: nick, level: company_level, prefix: text(SCORE), postfix: lumo.Utils.ConvertNumberCommon(score) };
  }
}
