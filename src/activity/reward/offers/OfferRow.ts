import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import type { ActivityRewardType } from '../../../core/shared/ActivityRewardType.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ItemIcon } from '../../../ui/icons/ItemIcon.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';

/** One thing that an offer holds, and what it is good for. */
export interface Prize {
  itemId: number;
  type: ActivityRewardType;
  title: string;
  /** May be marked up. */
  content: string;
  /** In large figures at the end of the row; a car may come alone. */
  amount?: string;
}

/** A row for each thing that an offer holds. */
export abstract class OfferRow<T extends Prize = Prize> extends ListItemRenderer<T> {
  declare m_itemIcon: ItemIcon;
  declare lblTitle: Label;
  declare lblContent: Rich;
  declare lblCount: Label;

  constructor(skin: string) {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity', skin);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    if (!this.data) return;
    const { itemId, type, title, content, amount = '' } = this.data;
    this.m_itemIcon.setItemId(itemId, type);
    // The row itself is the picture's ground.
    this.m_itemIcon.setBgVisible(false);
    this.lblTitle.text = title;
    this.lblContent.text = content;
    this.lblContent.visible = content !== '';
    this.lblCount.text = amount;
  }
}
