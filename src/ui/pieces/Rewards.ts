import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { ActivityRewardType } from '../../core/shared/ActivityRewardType.ts';
import { Group } from '../../engine/display/Group.ts';
import { lumo } from '../../lumo.ts';
import type { ItemIcon } from '../icons/ItemIcon.ts';

export interface Reward {
  item_id: number | string;
  amount?: number | null;
  /** Without it, the first ids are money and all others items. */
  kind?: ActivityRewardType;
}

/** What an item's icon is drawn for. */
const ICON = 130;

/** Framed pictures of what is won, with their amounts, in as many lines as they need. */
export class Rewards extends Group {
  private _items: readonly Reward[] = [];
  private _size = 104;

  constructor() {
    super();
    this.setLayout({ layout: 'tile', snug: true, gap: 12, horizontalAlign: 'center' });
  }

  get items(): readonly Reward[] {
    return this._items;
  }

  set items(items: readonly Reward[] | null) {
    this._items = items ?? [];
    this.show();
  }

  /** Of one icon. */
  set size(size: number) {
    this._size = size;
    this.show();
  }

  /** In the order of the items. */
  get icons(): readonly ItemIcon[] {
    return this.children as readonly ItemIcon[];
  }

  private show(): void {
    while (this.numChildren > this._items.length) this.removeChildAt(this.numChildren - 1);
    const scale = this._size / ICON;
    this._items.forEach(({ item_id, amount, kind }, i) => {
      const icon = this.icons[i] ?? this.addChild(new lumo.ItemIcon());
      const isMoney = Number(item_id) <= MoneyTypeConfig.MTC_CLAN;
      icon.scaleX = icon.scaleY = scale;
      icon.setItemId(item_id, kind ?? (isMoney ? ActivityRewardType.Coin : undefined));
      // The amount stays as large on the screen, however small the icon is.
      icon.setNum(amount == null ? '' : lumo.Utils.ConvertNumberCommon(amount, 1), Math.round(25 / scale));
    });
  }

  // Icons let go of their looks when they leave the stage.
  protected override onLeaveStage(): void {
    super.onLeaveStage();
    this.removeChildren();
  }

  protected override onEnterStage(): void {
    super.onEnterStage();
    if (!this.numChildren) this.show();
  }
}
