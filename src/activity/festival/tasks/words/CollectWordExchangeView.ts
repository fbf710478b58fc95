import { text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import { CollectExchangeView } from '../shared/CollectExchangeView.ts';

export interface WordExchange {
  /** The key of its formula. */
  type: number;
  hasTimes: number;
}

/** What sets of words can be traded for. */
export class CollectWordExchangeView extends CollectExchangeView<WordExchange> {
  constructor() {
    super('FCollect_Words_png', text('collect.words'));
  }

  override onCreate(): void {
    super.onCreate();
    this.m_pListView.rowClass = lumo.CollectWordExchangeItem;
    this.hear(lumo.ActivityCommand.CollectWordTaskFresh, () => this.onrefresh());
    this.showPeriod(lumo.CollectWordData);
    this.onrefresh();
  }

  override onrefresh(): void {
    this.m_pListView.items = Object.values(lumo.Config.CollectActivity).map(({ Type }) => {
      return { type: Type, hasTimes: lumo.CollectWordData.timesUsed(Type) };
    });
  }
}
