import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import type { Group } from '../../../engine/display/Group.ts';
import { lumo } from '../../../lumo.ts';
import { MallCounter, mostAtOnce } from './MallCounter.ts';
import type { LimitLine } from './MallData.ts';
import { discounted, FULL_PRICE, stockOf } from './prices.ts';
import { SelectCardBox } from './SelectCardBox.ts';

/** Buys from the limited shop, where one discount card lowers the gold price of one item. */
export class MallLimitBuyTool extends MallCounter<LimitLine> {
  declare cards: Group;
  readonly item_info: LimitLine;
  curSelectCard: SelectCardBox | null = null;

  constructor(line: LimitLine) {
    super(line);
    this.item_info = line;
    this.initApp('mall/MallLimitBuyToolSkin');
  }

  protected get offer() {
    const line = this.item_info;
    const card = this.curSelectCard?.data;
    const allowed = (line.limit_buy_number && stockOf(line)) || mostAtOnce();
    return {
      id: line.item_id,
      money: line.money_type,
      unitPrice: discounted(line.current_spend, card?.discount ?? FULL_PRICE),
      most: Math.min(allowed, card?.num ?? allowed),
    };
  }

  override onCreate(): void {
    super.onCreate();
    const { money_type, current_spend } = this.item_info;
    const usable = money_type === MoneyTypeConfig.MTC_GOLD ? lumo.MallData.getCanUseCard(current_spend) : [];
    this.cards.visible = usable.length > 0;
    for (const card of usable) {
      const box = this.cards.addChild(new SelectCardBox(card));
      box.addOnClickListener(this, (checked) => this.choose(checked ? box : null));
    }
    this.hear(lumo.BagCommand.REFRESH_LIST, this.onrefresh);
  }

  override onrefresh(): void {
    super.onrefresh();
    for (const box of this.cards.children as SelectCardBox[])
      box.changeUseNum(box === this.curSelectCard ? this.count : 0);
  }

  private choose(box: SelectCardBox | null): void {
    if (this.curSelectCard) {
      this.curSelectCard.select = false;
      this.curSelectCard.changeUseNum(0);
    }
    this.curSelectCard = box;
    this.sp_select_num.setMaximum(this.offer.most);
    this.sp_select_num.setValue(1, true);
  }

  protected override showPrice(): void {
    super.showPrice();
    this.curSelectCard?.changeUseNum(this.count);
  }

  protected buy(count: number): void {
    const card = this.curSelectCard?.data.item_id;
    const bought = lumo.MallData.buyLimitItem(this.item_info.item_id, count, card);
    bought.for(this, { done: () => lumo.UpManager.dismiss(this) });
  }
}
