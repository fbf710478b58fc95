import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { WorldRichTop } from '../../../net/messages.ts';
import { type RankLine, RankRowItem } from '../../../social/rank/RankRowItem.ts';

const SERVER = 744202;

/** A player in one of the rankings by gold spent, with his server. */
export abstract class RichRankingsRow extends RankRowItem<WorldRichTop> {
  protected abstract readonly caption: number;

  protected describe(row: WorldRichTop): RankLine {
    this.roleHead.role = row;
    const { nick, level, gold_consume, server_name } = row;
    const postfix = lumo.Utils.currencyForamt(gold_consume);
    return { name: nick, level, prefix: text(this.caption), postfix, detail: `${text(SERVER)} ${server_name ?? ''}` };
  }
}
