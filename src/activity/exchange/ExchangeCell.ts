/*
 * Draws one thing of an exchange, as a cost or as a prize. Whether `stock` is passed decides
 * which: a cost gets a coloured line below its icon, a prize has its amount on the icon.
 */
import { figure } from '../../core/words.ts';
import { ActivityRewardType } from '../../core/shared/ActivityRewardType.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import type { ActivityReItem } from '../awards/ActivityReItem.ts';
import type { TypedRewardEntry } from '../awards/rewardEntries.ts';

/** One thing of an exchange: a cost says below how much of it the bag holds. */
export class ExchangeCell extends CComponent {
  declare icon: ActivityReItem;
  declare stock: Rich;
  declare lblName: Label;

  protected override usualSkin(): AnySkin {
    return lumo.ExchangeCellSkin;
  }

  show({ type, typeId, value, etime }: TypedRewardEntry, isNamed: boolean, stock?: number): void {
    this.takeUsualSkin();
    const [need, has] = [value, stock ?? 0].map(figure);
    // A stock of 0 is still a cost; only leaving it out makes a prize.
    const isCost = stock !== undefined;
    this.icon.setReward(type, typeId, isCost ? '' : need, '', etime);
    this.stock.visible = isCost;
    // Compares the raw numbers, not the formatted ones. A need of 5 with 3 in stock is red, with 5
    // it is green. For a prize the result does not matter, as the line is hidden.
    const colour = Number(stock) >= value ? '#209D0F' : '#E43571';
    // A balance is on the bar already, and a long figure.
    this.stock.text =
      type === ActivityRewardType.Coin ? `<color=${colour}>${need}</color>` : `<color=${colour}>${has}</color>/${need}`;
    this.lblName.visible = isNamed;
    this.lblName.text = isNamed ? lumo.IconHelper.ActivityRewardName(type, typeId) : '';
  }
}
