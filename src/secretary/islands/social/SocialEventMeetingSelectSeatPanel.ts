/*
 * Takes the player through one ticket, from the picking of seats to the prizes. The ticket is read
 * from SocialEventData, which must hold it before the panel is constructed. Picks gather in
 * `chosen`; confirming checks their number, asks the player, checks the money and sends the
 * request. The refresh notice that follows turns the panel to its result. Every change is drawn by
 * `showSeats`, which rebuilds all the seats.
 */
import { MoneyEvent } from '../../../core/MoneyEvent.ts';
import { rich, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { letGo } from '../../../net/holds.ts';
import { isWaiting } from '../../../net/request.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { MEETING_SEATS } from '../formulas.ts';
import { ask, green } from '../wording.ts';
import { SocialEventData } from './SocialEventData.ts';
import { type Seat, SocialEventMeetingSelectSeatItem } from './SocialEventMeetingSelectSeatItem.ts';

const TEXT = {
  invitation: 726671,
  count: 726672,
  question: 726676,
  result: 726677,
  allChosen: 726681,
  stillToChoose: 726682,
};

/** The meeting itself: the player picks his seats, pays, and sees what lay under them. */
export class SocialEventMeetingSelectSeatPanel extends BasePanel {
  declare lblDescription: Rich;
  declare lblCount: Rich;
  declare seats: ListBox<Seat>;
  declare btnRandom: ComButton;
  declare btnConfirm: ComButton;
  declare btnOk: ComButton;

  /**
   * A ticket never allows more seats than the hall has. `chooseAtRandom` needs this limit, as it
   * could not otherwise fill the ticket with different seats.
   */
  private readonly allowed = Math.min(SocialEventData.curTicketTotalNumber, MEETING_SEATS);
  /** In the order in which they were picked. */
  private readonly chosen = new Set<number>();
  /** The answer to an earlier ticket, whose hall was left, is not for this one. */
  private hasPaid = false;
  /**
   * Turns true only with a refresh notice after paying; from then on the picks are frozen and the
   * prizes are shown.
   */
  private isOver = false;

  constructor() {
    super();
    this.initApp('sceneOper/island/SocialEventMeetingSelectSeatPanelSkin');
  }

  override onCreate(): void {
    super.onCreate();
    // Empties what an earlier meeting left, so that its prizes are not shown for this one.
    SocialEventData.meetingRewards = [];
    this.seats.rowClass = SocialEventMeetingSelectSeatItem;
    this.seats.onItemTap(({ seat }) => this.toggle(seat));
    this.btnConfirm.price = SocialEventData.curTicketCost;
    this.tap(this.btnRandom, this.chooseAtRandom);
    this.tap(this.btnConfirm, this.confirm);
    this.tap(this.btnOk, () => lumo.UpManager.history());
    this.hear(lumo.IslandsCommand.SocialEventMeetingSeatsInfo_Refresh, () => {
      // A notice that comes before this panel has paid only redraws the seats.
      this.isOver = this.hasPaid;
      this.showSeats();
    });
    // Attending changes the figures on the other pages, so they are requested again on leaving,
    // though only while there is a session. The hold on 'items' is let go in either case.
    this.atEnd(() => {
      if (lumo.CSocket.hasSession) SocialEventData.GReqIslandActivityMain();
      letGo('items');
    });
    this.showSeats();
  }

  /** Once the ticket is being paid, the seats are what they are. */
  private get isSettled(): boolean {
    // Covers both the time while the answer is awaited and the time after it.
    return this.isOver || isWaiting(lumo.ConfigProto.GReqIslandJoinMeeting);
  }

  private showSeats(): void {
    const { meetingRewards, curTicketExp } = SocialEventData;
    const { chosen, isOver } = this;
    this.seats.items = Array.from({ length: MEETING_SEATS }, (_, seat) => ({
      seat,
      isSelect: chosen.has(seat),
      prize: isOver ? meetingRewards.find((reward) => reward.seat === seat)?.rewards?.items[0] : undefined,
    }));
    this.lblDescription.text = isOver ? rich(TEXT.result, green(curTicketExp)) : rich(TEXT.invitation);
    // With 4 seats allowed and 3 picked, the line gives 3 and 1. Afterwards it is empty, unless no
    // seat held a prize.
    if (isOver) this.lblCount.text = meetingRewards.length ? '' : rich('islands.noPrize');
    else this.lblCount.text = rich(TEXT.count, green(chosen.size), green(this.allowed - chosen.size));
    this.btnRandom.visible = this.btnConfirm.visible = !isOver;
    this.btnOk.visible = isOver;
  }

  private toggle(seat: number): void {
    if (this.isSettled) return;
    // `delete` tells whether the seat was picked, so a second tap takes it back even when the
    // ticket is full. Only a new pick has to pass the limit.
    if (!this.chosen.delete(seat)) {
      if (this.chosen.size >= this.allowed) return lumo.MessageTip.AddMessageInfo(text(TEXT.allChosen));
      this.chosen.add(seat);
    }
    this.showSeats();
  }

  /** Fills the ticket up; a full one is drawn anew. */
  private chooseAtRandom(): void {
    if (this.isSettled) return;
    if (this.chosen.size >= this.allowed) this.chosen.clear();
    // The set ignores a number drawn twice, so the loop goes by its size and not by the number of
    // draws. Seats already picked by hand are kept.
    while (this.chosen.size < this.allowed) this.chosen.add(lumo.Utils.random(0, MEETING_SEATS - 1));
    this.showSeats();
  }

  private confirm(): void {
    // The ticket is read once here, so the question, the payment and the request all speak of the
    // same one.
    const { curTicketCost: price, curTicketLevel, curTicketExp } = SocialEventData;
    if (this.isSettled || !price) return;
    const missing = this.allowed - this.chosen.size;
    // With 4 allowed and 3 picked, 1 is missing: the player is told so and nothing is asked or
    // sent.
    if (missing > 0) return lumo.MessageTip.AddMessageInfo(text(TEXT.stillToChoose, missing));
    const attend = (): void => {
      // Checked again, because the question and the money check lie between the tap and this
      // point.
      if (this.isSettled) return;
      // Set before the request, so that the notice its answer brings is taken as the result.
      this.hasPaid = true;
      SocialEventData.GReqIslandJoinMeeting(curTicketLevel, [...this.chosen], curTicketExp).for(this, {});
    };
    ask(rich(TEXT.question), () =>
      lumo.MoneyManager.MoneyCheck(price.money, price.amount, MoneyEvent.IslandMeetingTicket, attend),
    );
  }
}
