import { freshAtLogout } from '../../../../core/atLogout.ts';
import { ActivityTyps } from '../../../../core/shared/activityTypes.ts';
import { notify } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import { ConfigProto } from '../../../../net/ConfigProto.ts';
import type { GResScratchCard } from '../../../../net/messages.ts';
import { request } from '../../../../net/request.ts';
import { noted } from '../../../data/noted.ts';

const TICKET_IS_DRAWN = 421018;

/** Scratch tickets, and what their score buys. */
export class ScratchTicketData {
  static ScratchTicketTimes = 0;
  static ScratchTicketChange = false;

  static readonly clear = freshAtLogout(this);

  /** A card counts its tickets as used with the first stroke; if the draw fails after all, the record sets that right. */
  static GReqScratchCard(times: number) {
    const answered = (answer: GResScratchCard): void => {
      lumo.MessageTip.AddMessageInfo2Tag(TICKET_IS_DRAWN);
      notify(lumo.ActivityCommand.ScratchCardView_Refresh, answer);
    };
    // The next card may be scratched before the last has its answer.
    return request(
      ConfigProto.GReqScratchCard,
      { times },
      { again: true, ...noted(ActivityTyps.ScratchTicket, answered) },
    );
  }

  static GReqScratchExchange(type: number, cost: number) {
    const answered = (): void => {
      notify(lumo.ActivityCommand.ScratChangeView_ChangeScore, cost);
      notify(lumo.ActivityCommand.ScratchTicketView_ChangeScore, cost);
      notify(lumo.ActivityCommand.LanternAndLoverPanel_Refresh);
    };
    return request(ConfigProto.GReqScratchExchange, { type }, noted(ActivityTyps.ScratchTicket, answered));
  }

  static hasScratchTimesOrExchange(): boolean {
    return this.ScratchTicketTimes > 0 || this.ScratchTicketChange;
  }
}
