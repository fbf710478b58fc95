/*
 * Opens the preview popup with the data it was constructed with, and hands the list to the box of
 * tiles once it is created.
 */
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../../ui/pieces/ListBox.tsx';
import type { ServerRewardEntry } from '../../../awards/rewardEntries.ts';

export interface GiftPreview {
  /**
   * Passed on to the base class with the rest; nothing here writes it to a label.
   */
  title: string;
  list: ServerRewardEntry[];
}

/** What a pack or an extra reward holds. */
export class ShowGiftPackPanel extends BasePanel<GiftPreview> {
  declare rewards: ListBox<ServerRewardEntry>;

  constructor(preview: GiftPreview) {
    super(preview);
    this.initApp('mall/TimeLimit/ShowGiftPackPanelSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.rewards.items = this.viewData.list;
  }
}
