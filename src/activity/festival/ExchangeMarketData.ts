import { ConfigProto } from '../../net/ConfigProto.ts';
import type { GResExchangeItemActivity, GResExchangeItemInfo } from '../../net/messages.ts';
import { lumo } from '../../lumo.ts';
import { request } from '../../net/request.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { type Dictionary, dictionary } from '../../core/tables/KeyedTable.ts';
import { ActivityRewardType } from '../../core/shared/ActivityRewardType.ts';

interface Cost {
  itemId: number;
  itemType: number;
  itemCount: number;
}

/** The exchange market: items against rewards, each exchange a limited number of times. */
export class ExchangeMarketData {
  static startTime = 0;
  static endTime = 0;
  /** By their type. */
  static exchangeList: Dictionary<GResExchangeItemInfo> = dictionary();

  static getData(message: GResExchangeItemActivity): void {
    this.startTime = message.start_time;
    this.endTime = message.end_time;
    this.exchangeList = dictionary();
    for (const exchange of message.info) this.exchangeList[exchange.type] = exchange;
  }

  static exchangeItem(type: number): void {
    const answered = (): void => {
      const exchange = this.exchangeList[type];
      if (exchange) exchange.finish++;
      lumo.ApplicationFacade.sendNotification(lumo.ActivityCommand.ExchangeMarket_Refresh);
    };
    request(ConfigProto.GReqActivityExchangeItem, { type }, { answered, ifBusy: 'queue' });
  }

  static checkCanExchange(): boolean {
    return Object.values(this.exchangeList).some(({ condition, finish, formula }) => {
      return condition > finish && lumo.ActivityData.ParseServerGResRewards(formula).every(isCovered);
    });
  }
}

function isCovered({ itemType, itemId, itemCount }: Cost): boolean {
  const held = itemType === ActivityRewardType.Coin ? balance(itemId) : lumo.BagData.GetNum(itemId);
  return held >= Number(itemCount);
}

/** As the market shows it: gold pays where binding gold is missing. */
function balance(money: number): number {
  const { Cash, Silver, Gold, BindingGold, PersonalCash } = lumo.RoleData;
  switch (money) {
    case MoneyTypeConfig.MTC_CASH:
      return Number(Cash);
    case MoneyTypeConfig.MTC_SILVER:
      return Number(Silver);
    case MoneyTypeConfig.MTC_GOLD:
      return Number(Gold);
    case MoneyTypeConfig.MTC_BINDING_GOLD:
      return Number(BindingGold) + Number(Gold);
    case MoneyTypeConfig.MTC_PERSONAL_CASH:
      return Number(PersonalCash);
    default:
      return 0;
  }
}
