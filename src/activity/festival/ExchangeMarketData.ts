/*
 * Holds the offers of the exchange market and carries out exchanges. A message from the server
 * replaces the period and the whole list; an exchange then raises its own count when answered, and
 * the page is told to redraw.
 */
import { freshAtLogout } from '../../core/atLogout.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type { GResExchangeItemActivity, GResExchangeItemInfo } from '../../net/messages.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { request } from '../../net/request.ts';
import { type Dictionary, dictionary } from '../../core/tables/KeyedTable.ts';
import { held } from '../exchange/held.ts';

/** The exchange market: items against rewards, each exchange a limited number of times. */
export class ExchangeMarketData {
  static startTime = 0;
  static endTime = 0;
  /** By their type. */
  static exchangeList: Dictionary<GResExchangeItemInfo> = dictionary();

  static {
    freshAtLogout(this);
  }

  static getData(message: GResExchangeItemActivity): void {
    this.startTime = message.start_time;
    this.endTime = message.end_time;
    this.exchangeList = dictionary();
    for (const exchange of message.info) this.exchangeList[exchange.type] = exchange;
  }

  static exchangeItem(type: number): void {
    const answered = (_: object, isKnown: boolean): void => {
      // Looked up at the answer and not before the request, since `getData` may have replaced the
      // list meanwhile.
      const exchange = this.exchangeList[type];
      // With `isKnown` set the count is left as it is.
      if (exchange && !isKnown) exchange.finish++;
      notify(lumo.ActivityCommand.ExchangeMarket_Refresh);
    };
    request(
      ConfigProto.GReqActivityExchangeItem,
      { type },
      {
        answered,
        addsTo: () => this.exchangeList[type]?.finish,
        reads: () => lumo.ActivityData.getActivityDetailedInfo([lumo.ActivityTyps.ExchangeMarket]),
      },
    );
  }

  /**
   * True as soon as one offer has exchanges left and the player holds enough of each cost. An
   * offer with `condition` 5 and `finish` 5 is out, however full the bag.
   */
  static checkCanExchange(): boolean {
    return Object.values(this.exchangeList).some(({ condition, finish, formula }) => {
      return (
        condition > finish &&
        lumo.ActivityData.ParseServerGResRewards(formula).every(
          ({ itemType, itemId, itemCount }) => held(itemId, itemType) >= itemCount,
        )
      );
    });
  }
}
