/*
 * Fills a row of the winners' list from one `KoiWinnerDetail`, with rank, head, name, server and
 * blessings spent.
 */
import { ListItemRenderer } from '../../../../core/ListItemRenderer.ts';
import { text } from '../../../../core/words.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { KoiWinnerDetail } from '../../../../net/messages.ts';
import type { RoleHead } from '../../../../ui/icons/RoleHead.ts';
import type { RankBadge } from '../../../../ui/pieces/RankBadge.tsx';

const TEXT = { server: 734474, company: 734475, spent: 734476 };

/** One winner of a koi prize. */
export class FancyCarpDrawRankItem extends ListItemRenderer<KoiWinnerDetail> {
  declare rank: RankBadge;
  declare head: RoleHead;
  declare lblNick: Label;
  declare lblServer: Label;
  declare lblSpent: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/DoubleEleven', 'FancyCarpDrawRankItem');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { rid, nick, company_level, server_name, head_id, head_url, hanger_id, consume_blessing } = this.data;
    // The rank is just the place in the list, so the first row, at index 0, shows 1. It holds only
    // because `FancyCarpDrawListView` sorts before it sets the items; equal spending still gets
    // different ranks.
    this.rank.rank = this.itemIndex + 1;
    // The head wants `head` where the message says `head_id`; the other names are the same.
    this.head.role = { head: head_id, head_url, hanger_id, rid };
    this.lblNick.text = text(TEXT.company, nick ?? '', company_level);
    this.lblServer.text = text(TEXT.server, server_name ?? '');
    this.lblSpent.text = text(TEXT.spent, consume_blessing);
  }
}
