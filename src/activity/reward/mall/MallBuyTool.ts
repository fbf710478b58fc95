import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { MallCounter, mostAtOnce } from './MallCounter.ts';
import { leftThisWeek, type MallGoods } from './MallData.ts';

const PRIVILEGE_CARDS = { first: 9041, last: 9044, note: 740031 };

export interface MallWish {
  id: number;
  type?: number;
  /** Called after each purchase. */
  callback?: () => unknown;
}

/** Buys an article of the mall, and stays open for more. */
export class MallBuyTool extends MallCounter<MallWish> {
  readonly tool_data: MallGoods;
  readonly successCallback: MallWish['callback'];

  constructor(wish: MallWish) {
    super(wish);
    this.tool_data = lumo.MallData.getItemInfo(wish)!;
    this.successCallback = wish.callback;
    this.initApp('mall/MallBuyToolSkin');
  }

  protected get offer() {
    const goods = this.tool_data;
    const most = goods.tool_buyMax ? leftThisWeek(goods) : mostAtOnce();
    return { id: goods.tool_id, money: MoneyTypeConfig.MTC_GOLD, unitPrice: goods.gold_price, most };
  }

  override onCreate(): void {
    super.onCreate();
    const { tool_id, tool_describe } = this.tool_data;
    const { first, last, note } = PRIVILEGE_CARDS;
    if (first <= tool_id && tool_id <= last) this.lbl_tool_describe.text = tool_describe + text(note);
  }

  protected buy(count: number): void {
    const goOn = (): void => {
      const { most } = this.offer;
      if (most) this.sp_select_num.setMaximum(most);
      this.showPrice();
      this.successCallback?.();
      if (!most) lumo.UpManager.dismiss(this);
    };
    lumo.MallData.buyItem(this.tool_data, count).for(this, { done: goOn });
  }
}
