/*
 * Asks the server for the clan mates who want an escort and fills the list when REFRESH_ASSIST
 * brings them.
 */
import type { AssistedBoat } from '../../../net/messages.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import { BlackMarketCommand } from '../BlackMarketCommand.ts';
import { BlackMarketModel } from '../BlackMarketModel.ts';

/** The clan mates at sea who have called for help. */
export class BmAssistList extends BasePanel {
  declare boats: ListBox<AssistedBoat>;
  declare label_null: Label;

  constructor() {
    super();
    this.initApp('BlackMarket/BmAssistListSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.hear(BlackMarketCommand.REFRESH_ASSIST, ({ list }) => (this.boats.items = list));
    // The first request is the same one that a new day makes, so both go through one method.
    this.beginDay();
  }

  override beginDay(): void {
    BlackMarketModel.GReqBtAssistMain();
  }
}
