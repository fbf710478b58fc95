import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { Config } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { Cost } from '../../ui/pieces/Cost.tsx';
import { ShopListViewContentType } from '../model/enums.ts';
import type { ChooseOption } from '../model/ShopData.ts';
import { publicityPrice } from './supplies.ts';

/** A ratio of a purchase knows its price, the cooldown that follows it, and whether the shelves are as full already. */
export type ChooseEntry = ChooseOption & { realCost?: number; totalCd?: number; isStocked?: boolean };

const TEXT = { fame: 599311, free: 719009, fillings: 599395 };

/** A way of publicity, or a ratio of a purchase. */
export class ShopChooseItem extends ListItemRenderer<ChooseEntry> {
  declare imgIcon: Image;
  declare lblTitle: Label;
  declare lblEffect: Label;
  declare cost: Cost;
  declare tagFree: Group;
  declare lblFree: Label;
  declare grpCooldown: Group;
  declare lblCooldown: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('shop', 'ShopChooseItemSkin');
  }

  protected override dataChanged(): void {
    const entry = this.data;
    if (!entry) return;
    this.lblTitle.text = text(entry.itemName);
    if (entry.type === ShopListViewContentType.SLVCT_PURCHASE) this.showRatio(entry);
    else this.showWay(entry.index);
  }

  private showWay(way: number): void {
    const { PopularityDown, PopularityUp } = Config.PopularityWay[way];
    const free = lumo.ShopData.getPublicizRemainFreeTime(way);
    this.imgIcon.source = `FShop_UpGradeType${way}_png`;
    this.lblEffect.text = text(TEXT.fame, `${PopularityDown}~${PopularityUp}`);
    this.cost.price = free ? null : publicityPrice(way, lumo.ShopData.currChooseNum);
    this.tagFree.visible = free > 0;
    this.lblFree.text = text(TEXT.free) + free;
  }

  private showRatio({ index, realCost = 0, totalCd = 0, isStocked = false }: ChooseEntry): void {
    this.imgIcon.source = `FShop_PurchaseType${index}_png`;
    this.lblEffect.text = text(TEXT.fillings + index);
    this.cost.price = isStocked ? null : { money: MoneyTypeConfig.MTC_CASH, amount: realCost };
    this.tagFree.visible = isStocked;
    this.lblFree.text = text('shopWork.stocked');
    this.grpCooldown.visible = !isStocked;
    this.lblCooldown.text = `+${lumo.Utils.formatTime(totalCd)}`;
  }
}
