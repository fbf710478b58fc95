/*
 * Shows one lottery draw as a row: the ticket's picture, name and time, and up to three winners in
 * order of prize. A tap on a link inside a winner's line opens that player's card.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { notify, rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { LotteryDraw } from '../../net/messages.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { RichTextEvent } from '../../ui/text/RichTextEvent.ts';

const TEXT = { name: 340410, firstPrize: 340421, winner: 340451 };

export class TicketRewardListItem extends ListItemRenderer<LotteryDraw> {
  declare img_ticket: Image;
  declare lbl_title: Label;
  declare lbl_time: Label;
  declare winners: Group;
  declare first: Rich;
  declare second: Rich;
  declare third: Rich;

  constructor() {
    super();
    this.skinName = 'Charity/TicketRewardRecordItemSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // One listener on the surrounding group serves all three lines. The link carries the winner's
    // rid as its text.
    this.listen(this.winners, RichTextEvent.Link, (link: RichTextEvent) =>
      notify(lumo.RoleCommand.ROLE_CARDINFO, link.text),
    );
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { lottery_type, time, infos } = this.data;
    const name = text(TEXT.name + lottery_type);
    this.img_ticket.source = `FCharityCenter_Ticket${lottery_type}_png`;
    this.lbl_title.text = name;
    this.lbl_time.text = lumo.Utils.dateFormat('yyyy-MM-dd(hh:mm:ss)', time);
    // The place in the list is the prize, counted from 0, so text 340421 + 0 names the first
    // prize. Visibility is set both ways, so a row given another draw shows again what it had
    // hidden.
    for (const [prize, line] of [this.first, this.second, this.third].entries()) {
      const winner = infos.at(prize);
      // Its medal goes with it.
      line.parent!.visible = !!winner;
      // A missing nick becomes an empty text. The name goes in as an argument of rich, so markup
      // in it appears as plain characters.
      if (winner)
        line.text = rich(TEXT.winner, winner.rid, winner.nick ?? '', name, text(TEXT.firstPrize + prize), winner.money);
    }
  }
}
