import { ItemId } from '../../core/shared/itemTypes.ts';
import { Config } from '../../core/tables/Config.ts';
import { clock } from '../../core/utils/clock.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { Official } from '../../net/messages.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { DataUserOfficialInfo as Store } from '../model/DataUserOfficialInfo.ts';
import { facesVote } from '../model/holdingWindow.ts';
import { popupOf } from '../popupOf.ts';

export const [NO_IMPEACHMENT, NO_REFERENDUM] = [741139, 741299];
const TICKET_SHELF = 2;
const FROM_HOURS = 3;

export const ticketsHeld = (): number => lumo.BagData.GetNum(ItemId.ImpeachTicket);

export const buyTickets = (): void =>
  notify(lumo.MallCommand.MALL_BUYTOOL, { id: ItemId.ImpeachTicket, type: TICKET_SHELF });

export const secondsUntil = (moment: number | null): number => Number(moment) - clock.getServerTime();

export const timeLeft = (seconds: number): string => lumo.TimeUtil.FormatTime6(seconds, FROM_HOURS);

/** A page of the window about one holder. Its data is the holding's unique id. */
export abstract class HoldingPage extends BasePanel<number> {
  protected readonly unique_id = Number(this.viewData);
  /** What the player is told when the window closes by itself. */
  protected endText = NO_IMPEACHMENT;
  private lastSeen!: Official;

  /** The newest record; of a holding that is gone, the last one. */
  protected get official(): Official {
    return (this.lastSeen = Store.GetOfficial(this.unique_id) ?? this.lastSeen);
  }

  protected get post() {
    return Config.Official[this.official.official_id];
  }

  /** What the side that won the challenge gains. */
  protected get referendumBonus(): string {
    return `${this.post.ReferendumAddiction / 10}%`;
  }

  protected get isVoting(): boolean {
    return facesVote(this.official);
  }

  protected abstract showHolding(): void;

  /** The term may have ended on the way here. */
  protected begin(): void {
    if (Store.GetOfficial(this.unique_id)) this.showHolding();
    else this.later(this.closeAtEnd);
  }

  /** Says whether the term is over, and then closes the window. */
  protected closesWithTerm(): boolean {
    const isOver = !Store.IsWork(this.unique_id);
    if (isOver) this.closeAtEnd();
    return isOver;
  }

  /** The page's own window, whatever lies on top of it. */
  protected closeAtEnd(): void {
    const [popup, { endText }] = [popupOf(this), this];
    if (popup && lumo.UpManager.dismiss(popup)) lumo.MessageTip.AddMessageError2Tag(endText);
  }
}
