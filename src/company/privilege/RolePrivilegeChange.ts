import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { Config } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { PrivilegeCards } from './PrivilegeCards.ts';
import { PrivilegeChangeItem } from './PrivilegeChangeItem.ts';
import { type CardRecipe, type CardRow, type CardWish, PrivilegeWorkshop } from './PrivilegeWorkshop.ts';

const EXCHANGE = 741731;
const TAB = 1;

/** Several cards of a kind for a higher one, or for a building's drawing. */
export class RolePrivilegeChange extends PrivilegeWorkshop {
  override onCreate(): void {
    this.choices.rowClass = PrivilegeChangeItem;
    this.lblTitle.text = text('privilege.chooseResult');
    this.btnMake.text = text(EXCHANGE);
    super.onCreate();
  }

  protected override get rows(): CardRow[] {
    return Object.values(Config.PreciousCard).filter((row) => row.ExchangeItem && row.ExchangeCostSilver);
  }

  protected override recipeOf(row: CardRow): CardRecipe {
    return { item: row.ItemId, count: row.ExchangeCostNum, silver: row.ExchangeCostSilver, result: row.ExchangeItem };
  }

  protected override isWished(row: CardRow, { index, cardId = 0 }: NonNullable<CardWish>): boolean {
    return index === TAB && cardId === (PrivilegeCards.buildingOf(cardId) ? row.ExchangeItem : row.ItemId);
  }

  protected override make(row: CardRow): void {
    PrivilegeCards.exchange(row.ItemId).for(this, () =>
      lumo.EffectManager.startupEffect(IEffectType.CardCompound, row),
    );
  }
}
