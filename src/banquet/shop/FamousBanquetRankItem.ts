/*
 * Draws a guest's row in the banquet ranking, handing name, level and atmosphere to the shared
 * rank row through describe.
 */
import type { BanquetGuest } from '../../../data/schema/messages.d.ts';
import { text } from '../../core/words.ts';
import { figuresOf } from '../party.ts';
import { type RankLine, RankRowItem } from '../../social/rank/RankRowItem.ts';

const TEXT = { level: 725241, brought: 725242 };

export class FamousBanquetRankItem extends RankRowItem<BanquetGuest & { rank: number }> {
  protected override dataChanged(): void {
    super.dataChanged();
    // Written after the parent has drawn, so this line with name and level is the one that stays.
    if (this.data) this.itemLv.text = (this.data.nick ?? '') + text(TEXT.level) + this.data.company_level;
  }

  protected override describe({ nick, company_level, head, hanger_id, atmosphere }: BanquetGuest): RankLine {
    this.roleHead.role = { head, hanger_id };
    return { name: nick, level: company_level, prefix: text(TEXT.brought), postfix: figuresOf(atmosphere) };
  }
}
