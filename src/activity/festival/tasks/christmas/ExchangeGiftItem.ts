/*
 * Fits one Christmas exchange into the common exchange row: it names the costs, the prizes and the
 * limit, and passes the trade on to ChristmasData.
 */
import type { Row } from '../../../../core/tables/Config.ts';
import { text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import { type Exchange, ExchangeRow } from '../../../exchange/ExchangeRow.ts';
import { firstPrizes } from '../shared/firstPrizes.ts';

const TOO_FEW = 710782;

export type GiftExchange = Row<'FestivalActivity'> & { hasTimes: number };

/** Small things of Christmas for a gift. */
export class ExchangeGiftItem extends ExchangeRow<GiftExchange> {
  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/Christmas', 'ExchangeItem');
  }

  protected override get namesAll(): boolean {
    return true;
  }

  exchangeOf({ ExchangeFormula, ExchangeReward, ExchangeTimes, hasTimes }: GiftExchange): Exchange {
    return { costs: ExchangeFormula.item, rewards: firstPrizes(ExchangeReward), made: hasTimes, limit: ExchangeTimes };
  }

  lackOf(): string {
    return text(TOO_FEW);
  }

  /**
   * Nothing is redrawn here. After the answer ChristmasData raises the count and sends the event
   * on which the page rebuilds its rows.
   */
  exchange({ Type }: GiftExchange): void {
    lumo.ChristmasData.exchangeItem(Type);
  }
}
