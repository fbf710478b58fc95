/*
 * Adapts a market record to the common exchange row, supplying its costs, prizes and counts, the
 * action of swapping and the words for a shortage.
 */
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { GResExchangeItemInfo } from '../../../net/messages.ts';
import { type Exchange, ExchangeRow } from '../../exchange/ExchangeRow.ts';
import { prizesOf } from '../../awards/prizesOf.ts';

const TEXT = { swap: 722704, lack: 722797 };

export class ExchangeMarketItem extends ExchangeRow<GResExchangeItemInfo> {
  protected override readonly words = { left: 722703, noneLeft: 722798 };

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity', 'ExchangeMarketItem');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.cb_exchange.text = text(TEXT.swap);
  }

  exchangeOf({ formula, rewards, finish, condition }: GResExchangeItemInfo): Exchange {
    // parseReward names the fields typeId and value, while an Exchange wants id and num: { type:
    // 1, typeId: 7, value: 3 } becomes { type: 1, id: 7, num: 3 }.
    const costs = lumo.ActivityData.parseReward(formula).map(({ type, typeId: id, value: num }) => ({ type, id, num }));
    return { costs, rewards: prizesOf(rewards), made: finish, limit: condition };
  }

  /**
   * The record's type is what the exchange is asked by, not its place in the list.
   */
  exchange({ type }: GResExchangeItemInfo): void {
    lumo.ExchangeMarketData.exchangeItem(type);
  }

  lackOf(): string {
    return text(TEXT.lack);
  }
}
