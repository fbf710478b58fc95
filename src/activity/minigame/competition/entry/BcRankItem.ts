/*
 * Draws one row of a competition chart. `describe` fills the head and the server line itself and
 * returns the rest, the company's name, level and income, as a line for `RankRowItem`.
 */
import type { Label } from '../../../../engine/kit/Label.ts';
import { text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import type { CompetitionRank } from '../../../../net/messages.ts';
import { type RankLine, RankRowItem } from '../../../../social/rank/RankRowItem.ts';

const INCOME = 370010;

/** A company and its income. The trend is not shown. */
export class BcRankItem extends RankRowItem<CompetitionRank> {
  declare label_server: Label;

  constructor() {
    super('activity/BusinessCompetition/BcRankItemSkin');
  }

  protected describe(row: CompetitionRank): RankLine {
    const { company_name, company_level, incomme, server_name } = row;
    this.roleHead.role = row;
    // A row without a server name hides the line; it is set both ways, as the same item may get
    // another row.
    this.label_server.visible = Boolean(server_name);
    this.label_server.text = server_name ?? '';
    const postfix = lumo.Utils.currencyForamt(incomme);
    return { name: company_name, level: company_level, prefix: text(INCOME), postfix };
  }
}
