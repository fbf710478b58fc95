import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { Config } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { PrivilegeCards } from './PrivilegeCards.ts';
import { PrivilegeComposeItem } from './PrivilegeChangeItem.ts';
import { type CardRecipe, type CardRow, type CardWish, PrivilegeWorkshop } from './PrivilegeWorkshop.ts';

const TEXT = { compose: 741735, choose: 741736 };
const TAB = 2;

/** Chips into a card. */
export class RolePrivilegeCompose extends PrivilegeWorkshop {
  override onCreate(): void {
    this.choices.rowClass = PrivilegeComposeItem;
    this.lblTitle.text = text(TEXT.choose);
    this.btnMake.text = text(TEXT.compose);
    super.onCreate();
  }

  protected override get rows(): CardRow[] {
    return Object.values(Config.PreciousCard);
  }

  protected override recipeOf(row: CardRow): CardRecipe {
    return { item: row.MixNeedChip, count: row.MixNeedChipNum, silver: row.MixNeedSilver, result: row.ItemId };
  }

  protected override isWished(row: CardRow, { index, cardId }: NonNullable<CardWish>): boolean {
    return index === TAB && (row.ItemId === cardId || row.MixNeedChip === cardId);
  }

  protected override make(row: CardRow): void {
    PrivilegeCards.compose(row.MixNeedChip).for(this, () =>
      lumo.EffectManager.startupEffect(IEffectType.CardCompose, row),
    );
  }
}
