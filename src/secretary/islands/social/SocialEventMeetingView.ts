/*
 * Offers two tickets to a meeting and opens the hall for the one that is tapped. `offer` fills a
 * ticket's card and, on a tap, leaves the ticket in SocialEventData, where the seat panel picks it
 * up. Nothing is paid here. The line of meetings left, and whether the buttons are barred, follow
 * the refresh notice.
 */
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import type { Row } from '../../../core/tables/Config.ts';
import { notify, text } from '../../../core/words.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { SocialEventData } from './SocialEventData.ts';
import { meetingsADay, meetingsLeft } from './SocialEventItem.ts';

const TEXT = { seats: 726662, experience: 726716, noneLeft: 726680 };

/** The two tickets to a meeting: the first is paid in silver, the second in gold. */
export class SocialEventMeetingView extends BasePanel {
  declare lblLeft: Rich;
  declare lblNormalSeats: Label;
  declare lblNormalExp: Label;
  declare btnNormal: ComButton;
  declare lblVipSeats: Label;
  declare lblVipExp: Label;
  declare btnVip: ComButton;

  constructor() {
    super();
    this.initApp('sceneOper/island/SocialEventMeetingViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    // Goes by the order of the table: its first row is the normal ticket, its second the VIP one.
    const [normal, vip] = lumo.Config.MapDubaiSocialMeetingTicket;
    // A price without silver becomes 0; Number(undefined) would give NaN.
    const silver = { money: MoneyTypeConfig.MTC_SILVER, amount: Number(normal.TicketPrice.silver ?? 0) };
    const gold = { money: MoneyTypeConfig.MTC_GOLD, amount: Number(vip.TicketPrice.gold ?? 0) };
    this.offer(normal, silver, this.btnNormal, this.lblNormalSeats, this.lblNormalExp);
    this.offer(vip, gold, this.btnVip, this.lblVipSeats, this.lblVipExp);
    this.hear(lumo.IslandsCommand.SocialEvenMainView_Refresh, this.showLeft);
    // Draws at once from the figures already held; later notices bring it up to date.
    this.showLeft();
  }

  private offer(
    ticket: Row<'MapDubaiSocialMeetingTicket'>,
    price: { money: number; amount: number },
    button: ComButton,
    seats: Label,
    experience: Label,
  ): void {
    seats.text = text(TEXT.seats, ticket.SeatNumber);
    experience.text = text(TEXT.experience, ticket.Experience);
    button.price = price;
    this.tap(button, () => {
      // All four values are written before the notice, since the seat panel reads them while it is
      // being constructed and created.
      SocialEventData.curTicketLevel = ticket.TicketType;
      SocialEventData.curTicketCost = price;
      SocialEventData.curTicketTotalNumber = ticket.SeatNumber;
      SocialEventData.curTicketExp = ticket.Experience;
      notify(lumo.IslandsCommand.SocialEventMeetingSelectSeat_Open);
    });
  }

  private showLeft(): void {
    this.lblLeft.text = meetingsLeft();
    // With 3 meetings out of 3 attended, both buttons get the reason; null takes it away once the
    // count allows another.
    const whyNot = SocialEventData.meeting_times >= meetingsADay() ? text(TEXT.noneLeft) : null;
    this.btnNormal.whyNot = this.btnVip.whyNot = whyNot;
  }
}
