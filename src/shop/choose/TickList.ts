import { lumo } from '../../lumo.ts';
import type { CheckBox } from '../../ui/controls/CheckBox.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';
import type { ShopListViewContentType } from '../model/enums.ts';
import type { ShopRecord } from '../model/records.ts';
import type { Rise, Ticked } from './TickRow.ts';

/** The first step of a purchase or a campaign: which shops is it for? */
export abstract class TickList<Item extends Ticked> extends BasePanel {
  declare list: ListBox<Item>;
  declare checkAll: CheckBox;
  declare lblSelected: Rich;
  declare btnNext: ComButton;

  /** The shop that the tab was opened for. It alone is ticked, until the player ticks for himself. */
  first_shop_id = lumo.ShopData.curr_building_id;
  handle_data_list: Item[] = [];
  private readonly rises = new Map<number, Rise>();

  protected abstract onListSelect(row: Item): void;
  protected abstract CheckAllBtnClick(isChecked: boolean): void;

  override get losesWhenRedrawn(): boolean {
    return this.list.items.some(({ is_select }) => is_select);
  }

  override onCreate(): void {
    super.onCreate();
    this.list.onItemTap((row) => this.onListSelect(row));
    this.checkAll.addOnClickListener(this, this.CheckAllBtnClick);
  }

  /** How a figure has grown since the shop was last handed to the choose list. */
  protected riseOf(
    shop: ShopRecord,
    type: ShopListViewContentType,
    figure: 'inventory' | 'popularity',
  ): Rise | undefined {
    const before = lumo.ShopData.getPreUsedData(type, shop.building_id);
    if (before && shop[figure] > before[figure]) {
      this.rises.set(shop.building_id, { from: before[figure], to: shop[figure] });
      lumo.ShopData.clearPreUsedData(shop.building_id);
    }
    return this.rises.get(shop.building_id);
  }
}
