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
  /** On the icon. */
  count?: string;
}

/** A row for each thing that an offer holds. */
export abstract class OfferRow<T extends Prize = Prize> extends ListItemRenderer<T> {
  declare m_itemIcon: ItemIcon;
  declare lblTitle: Label;
  declare lblContent: Rich;

  constructor(skin: string) {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity', skin);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    if (!this.data) return;
    const { itemId, type, title, content, count = '' } = this.data;
    this.m_itemIcon.setItemId(itemId, type);
    this.m_itemIcon.setNum(count);
    this.lblTitle.text = title;
    this.lblContent.text = content;
    this.lblContent.visible = content !== '';
  }
}
