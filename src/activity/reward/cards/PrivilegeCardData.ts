/*
 * Keeps the player's cards as the server last listed them, and answers which are held and where a
 * reward waits. A list may be pushed or asked for; either way getPrivilegeCardInfo replaces the
 * whole record, sets up the menu button and announces YearOrMonthCard_Refresh. Taking a reward
 * changes nothing here directly: the list is fetched again and brings the new state. A fresh list
 * is also asked for at midnight.
 */
import { freshAtLogout } from '../../../core/atLogout.ts';
import { atMidnight } from '../../../core/atMidnight.ts';
import { CARDTYPE } from '../../../core/shared/paidGoods.ts';
import { notify } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import type { GResPrivilegeCardList, PrivilegeCard } from '../../../net/messages.ts';
import { query, request } from '../../../net/request.ts';
import { sellsLess } from '../../data/sellsLess.ts';

type CardName = 'Year' | 'Month' | 'Week' | 'Day';

const DAY = 86400;
const TAKEN = 1;

/**
 * A card whose type is not in this table is left out of the record.
 */
const NAMES: Record<number, CardName | undefined> = {
  [CARDTYPE.MONTHCARD]: 'Month',
  [CARDTYPE.YEARCARD]: 'Year',
  [CARDTYPE.DAYCARD]: 'Day',
  [CARDTYPE.WEEKCARD]: 'Week',
};
/** The tabs of their window, in their order. */
export const CARD_TABS = ['Month', 'Week', 'Year'] as const;

/**
 * Builds a new object at each call, so a card missing from the next list becomes null instead of
 * lingering.
 */
const noCards = (): Record<CardName, PrivilegeCard | null> => ({ Year: null, Month: null, Week: null, Day: null });

/** The cards that the player holds, for a day, a week, a month or a year. */
export class PrivilegeCardData {
  /**
   * DayCard counts the day card's `card_time` down in here between two lists.
   */
  static PrivilegeCardInfo = noCards();

  static readonly clear = freshAtLogout(this);

  static {
    atMidnight(() => this.GetPrivilegeCardInfo());
  }

  /** Takes a list that has come, or asks for one. */
  static GetPrivilegeCardInfo(message?: GResPrivilegeCardList): void {
    if (message) this.getPrivilegeCardInfo(message);
    else query(ConfigProto.GReqPrivilegeCardList, {}, (answer) => this.getPrivilegeCardInfo(answer));
  }

  static getPrivilegeCardInfo({ list }: GResPrivilegeCardList): void {
    const { AppConfig, MenuBtnData, SourceUtils } = lumo;
    // The list is then dropped whole: record and button stay as they were, and no refresh is
    // announced.
    if (sellsLess()) return;
    this.PrivilegeCardInfo = noCards();
    for (const card of list) {
      const name = NAMES[card.card_type];
      if (name) this.PrivilegeCardInfo[name] = card;
    }
    MenuBtnData.AddBtn({
      name: 'YearCardBtn',
      icon: AppConfig.IsChecking ? 'FActivity1_YearCardIcon_png' : 'FActivity_YearCardIcon_png',
      lan: 239,
      visible: () => !SourceUtils.isWechatLimit(),
      point: () => this.CheckPrivilegeCardInfo().length > 0,
      effct: () => false,
      command: () => notify(lumo.ActivityCommand.Privilege_Card, undefined),
    });
    notify(lumo.ActivityCommand.YearOrMonthCard_Refresh);
  }

  /** The tabs on which a reward waits. */
  static CheckPrivilegeCardInfo(): number[] {
    // With a reward waiting on the week card alone this gives [1]. The day card has no tab, so its
    // reward never counts here.
    return CARD_TABS.flatMap((name, tab) => (this.canGetCardReward(name) ? [tab] : []));
  }

  static canGetCardReward(name: CardName): boolean {
    const card = this.PrivilegeCardInfo[name];
    // Rounded up, a single remaining second still makes one day; only 0 rules the card out.
    return card !== null && Math.ceil(card.card_time / DAY) > 0 && card.can_reward !== TAKEN;
  }

  static haveCard(name: CardName): boolean {
    // Held means that time is left, whether or not today's reward is taken.
    return Boolean(this.PrivilegeCardInfo[name]?.card_time);
  }

  /** The list that follows tells what has become of the card. */
  static takeCardReward(type: CARDTYPE) {
    const reads = (): void => this.GetPrivilegeCardInfo();
    return request(ConfigProto.GReqPrivilegeCardReward, { Privilege_Card_type: type }, { reads });
  }
}
