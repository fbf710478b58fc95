import { text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { CheckBox } from '../../../ui/controls/CheckBox.ts';
import { CComponent } from '../../../ui/panel/CComponent.ts';
import type { DiscountCard } from './MallData.ts';

const USE_CARD = 740051;

/** A discount card to tick, with how many of those held the purchase takes. */
export class SelectCardBox extends CComponent {
  declare checkBox: CheckBox;
  declare imgCard: Image;
  declare lblCard: Label;
  readonly data: DiscountCard;

  constructor(card: DiscountCard) {
    super();
    this.data = card;
    this.skinName = lumo.Utils.getAppSkin('mall', 'SelectCardBoxSkin');
    this.imgCard.source = lumo.IconHelper.getItemIcon(card.item_id);
    this.changeUseNum(0);
  }

  get select(): boolean {
    return this.checkBox.isSelect();
  }

  set select(selected: boolean) {
    this.checkBox.setSelect(selected);
  }

  addOnClickListener(target: unknown, handler: (checked: boolean) => unknown): void {
    this.checkBox.addOnClickListener(target, handler);
  }

  changeUseNum(count: number): void {
    const { item_id } = this.data;
    const num = (this.data.num = lumo.BagData.GetNum(item_id));
    this.lblCard.text = text(USE_CARD, `${lumo.IconHelper.getItemName(item_id)} (${count}/${num})`);
  }
}
