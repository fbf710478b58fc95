import { notify } from '../../../../core/words.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../../ui/pieces/ListBox.tsx';
import { type LuckyEntry, PLACES } from './luckyGoods.ts';

/** What lucky coins buy. */
export class ScoreShopView extends BasePanel {
  declare lbl_coins: Label;
  declare list: ListBox<LuckyEntry>;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/LuckyShop/StoreShopSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { ActivityCommand, Config, LuckyShopData } = lumo;
    const goods = Object.values(Config.LuckyStoreExchange).map(({ Type }) => Type);
    const free = Array<number>((PLACES - (goods.length % PLACES)) % PLACES).fill(0);
    this.list.items = [...goods, ...free].map((id) => ({ id, state: 0, isExchange: true }));
    this.list.onItemTap(({ id }) => notify(ActivityCommand.LuckyChangePanel, { id, type: 1 }));
    this.hear(ActivityCommand.ScoreShopView_Refresh, () => this.onrefresh());
    this.onrefresh();
    LuckyShopData.GReqLuckyShoppingList();
  }

  override onrefresh(): void {
    const { LuckyShopScore, isScoreKnown } = lumo.LuckyShopData;
    this.lbl_coins.text = isScoreKnown ? lumo.Utils.ConvertNumberCommon(LuckyShopScore) : '';
  }
}
