/*
 * Lists the prizes the chest may hold. The panel receives cars, items and money in one array and
 * turns them into the common reward entries its list shows, through entryOf, which the record of
 * past prizes uses too.
 */
import { ActivityRewardType } from '../../../../core/shared/ActivityRewardType.ts';
import type { GResCar, GResItem, GResMoneyType } from '../../../../net/messages.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../../ui/pieces/ListBox.tsx';
import type { ServerRewardEntry } from '../../../awards/rewardEntries.ts';

const { Car, Item, Coin } = ActivityRewardType;

export type ChestPrize = GResCar | GResItem | GResMoneyType;

/** All that the chest may hold. */
export class TreasuryPreviewPanel extends BasePanel<readonly ChestPrize[]> {
  declare m_ListView: ListBox<ServerRewardEntry>;

  constructor(prizes: readonly ChestPrize[]) {
    super(prizes);
    this.initApp('activity/Treasury/TreasuryPreviewPanelSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.m_ListView.items = this.viewData.map(entryOf);
  }
}

/**
 * Tells the kinds apart by which field is present, not by its value. Money is what remains, and
 * its amount is in value where cars and items have number.
 */
export function entryOf(prize: ChestPrize): ServerRewardEntry {
  if ('car_id' in prize) return { itemId: prize.car_id, itemType: Car, itemCount: prize.number };
  if ('item_id' in prize) return { itemId: prize.item_id, itemType: Item, itemCount: prize.number };
  return { itemId: prize.money_type, itemType: Coin, itemCount: prize.value };
}
