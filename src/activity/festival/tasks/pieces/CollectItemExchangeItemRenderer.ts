/*
 * Describes one trade to the shared ExchangeRow: what it costs, what it brings, how often it was
 * made and how often it may be. Sending it is left to CollectItemModule, whose lock keeps a second
 * trade from starting while one is under way.
 */
import { text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import type { CollectExchange } from '../../../../net/messages.ts';
import { type Exchange, ExchangeRow } from '../../../exchange/ExchangeRow.ts';
import { prizesOf } from '../../../awards/prizesOf.ts';

const TOO_FEW = 710786;

/** So many pieces for a prize. */
export class CollectItemExchangeItemRenderer extends ExchangeRow<CollectExchange> {
  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/CollectItem', 'CollectItemExchangeItemSkin');
  }

  exchangeOf({ formula, condition, finish, rewards }: CollectExchange): Exchange {
    // One item and one car have room, and every kind of money.
    const prizes = { items: rewards?.items.slice(0, 1), cars: rewards?.cars.slice(0, 1), money: rewards?.money };
    // With a formula of 5, a condition of 3 and a finish of 1, the trade costs 5 pieces and has
    // been made once out of 3 times.
    return {
      costs: [{ id: lumo.CollectItemModule.itemId(), num: formula }],
      rewards: prizesOf(prizes),
      made: finish,
      limit: condition,
    };
  }

  lackOf(): string {
    return text(TOO_FEW, lumo.IconHelper.getItemName(lumo.CollectItemModule.itemId()));
  }

  override mayExchange(): boolean {
    // The end of the event is checked first, and the lock is looked at when that check returned
    // false.
    return !lumo.CollectItemModule.leaveIfOver() && !lumo.CollectItemModule.exchangeLock;
  }

  exchange({ type }: CollectExchange): void {
    lumo.CollectItemModule.GReqSingleCollectExchage(type);
  }
}
