import { text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import { type Exchange, ExchangeRow } from '../../../exchange/ExchangeRow.ts';
import { firstPrizes } from '../shared/firstPrizes.ts';
import type { WordExchange } from './CollectWordExchangeView.ts';

const TOO_FEW = 710785;

/** A set of words for a prize. */
export class CollectWordExchangeItem extends ExchangeRow<WordExchange> {
  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/CollectWord', 'CollectWordExchangeItemSkin');
  }

  exchangeOf({ type, hasTimes }: WordExchange): Exchange {
    const { ExchangeFormula, ExchangeReward, ExchangeTimes } = lumo.Config.CollectActivity[type];
    return { costs: ExchangeFormula.item, rewards: firstPrizes(ExchangeReward), made: hasTimes, limit: ExchangeTimes };
  }

  lackOf(): string {
    return text(TOO_FEW);
  }

  override mayExchange(): boolean {
    return !lumo.CollectWordData.leaveIfOver();
  }

  exchange({ type }: WordExchange): void {
    lumo.CollectWordData.GReqCollectWordExchage(type);
  }
}
