/*
 * Shows the open listings that fit a filter and fetches further pages as the player scrolls.
 * `search` starts over at page 0 and `scan` asks for one page; the answer is stored in
 * `TradeCenterData`, whose refresh note makes `showListings` rebuild the list from all that is
 * stored. The row class and the listeners are set before the first search, so that its answer
 * finds them ready.
 */
import type { OfferedChip } from '../../../data/schema/messages.d.ts';
import { Utils } from '../../core/Utils.ts';
import type { TouchEvent } from '../../engine/events.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { Scroller } from '../../engine/kit/Scroller.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { type ChipFilter, fitsFilter } from './chipKinds.ts';
import { ChipTradeItem } from './ChipTradeItem.ts';
import { TradeCenterCommand } from './TradeCenterCommand.ts';
import { TradeCenterData } from './TradeCenterData.ts';

/** So near the list's end, the next page is asked for. */
const PAGE_AHEAD = 200;

/**
 * A listing counts as ended in the very second of its `end_time`.
 */
const isOpen = ({ end_time }: OfferedChip): boolean => end_time > Utils.getServerTime();

/** What other players offer. */
export class ChipTradeView extends BasePanel<ChipFilter | undefined> {
  declare list_chip: ListBox<OfferedChip>;
  declare chip_scroller: Scroller;
  declare lbl_chip_tip: Label;
  declare lblFilter: Label;
  declare btn_select: ComButton;

  /**
   * Each search puts a new object here and nothing changes it in place, so `scan` can tell by
   * identity whether its search is still the current one.
   */
  private filter: ChipFilter = { drawType: 0, chipType: 0 };
  private nextPage = 0;

  constructor(filter?: ChipFilter) {
    super(filter);
    this.initApp('TradeCenter/ChipTradeViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    lumo.MainTaskModule.ReqTaskFinishByKey(lumo.TaskKey.openTradeCenterView);
    this.list_chip.rowClass = ChipTradeItem;
    this.hear(TradeCenterCommand.TRADE_CENTER_REFRESH, this.showListings);
    this.listen(this.chip_scroller, Scroller.CHANGE_END, () => {
      if (this.chip_scroller.maxScrollY - this.chip_scroller.scrollY <= PAGE_AHEAD) this.scan();
    });
    // A listing runs out without any note from the data, so the clock has to look for it. The list
    // is rebuilt just when a shown listing has ended.
    this.every(1000, () => {
      if (!this.list_chip.items.every(isOpen)) this.showListings();
    });
    // Must come before `offerFilter`, which reads `this.filter` to mark the entries chosen at the
    // start.
    this.search({ drawType: this.viewData?.drawType ?? 0, chipType: this.viewData?.chipType ?? 0 });
    this.offerFilter();
  }

  private offerFilter(): void {
    const tag = (key: keyof ChipFilter, kind: 'draw' | 'chip') => {
      const data = TradeCenterData.getChipTradeFilterData(kind);
      // A kind that has no entry falls back to index 0, which stands for all.
      return { key, data, index: data[this.filter[key]] ? this.filter[key] : 0 };
    };
    const choices = new lumo.UIOrganizeHelper();
    choices.setDatas({ order: [], filter: [tag('drawType', 'draw'), tag('chipType', 'chip')] });
    choices.setGrpSearchListLayout();
    choices.grpSearchList.setLayout({ horizontalAlign: 'center' });
    choices.addSureFilterListener(this, () =>
      this.search({ drawType: Number(choices.Filter.drawType), chipType: Number(choices.Filter.chipType) }),
    );
    this.tap(this.btn_select, (event: TouchEvent) => {
      event.stopPropagation();
      choices.OpenView(this.btn_select, 20, false);
    });
    this.atEnd(() => choices.onDestroy());
  }

  private search(filter: ChipFilter): void {
    this.filter = filter;
    this.nextPage = 0;
    this.chip_scroller.scrollY = 0;
    const building = TradeCenterData.getChipTradeFilterData('draw')[filter.drawType];
    const chip = TradeCenterData.getChipTradeFilterData('chip')[filter.chipType];
    this.lblFilter.text = [building, chip].flatMap((entry) => entry?.title ?? []).join(' · ');
    this.scan();
  }

  /**
   * The page is counted before its answer comes, so a scroll in the meantime asks for the next
   * one. If pages 3 and 4 both fail, in either order, `nextPage` ends at 3. Page 4 may then be
   * fetched twice, which adds no doubles because listings are stored by id. A failure from an
   * earlier search leaves the count alone.
   */
  private scan(): void {
    const { filter } = this;
    const page = this.nextPage++;
    TradeCenterData.getChipScan(filter.drawType, filter.chipType, page).for(this, {
      // The next scroll asks for that page again.
      failed: () => {
        if (this.filter === filter) this.nextPage = Math.min(this.nextPage, page);
      },
    });
  }

  /**
   * The store also holds listings from other searches and ended ones, hence the filter. Sorting by
   * id keeps the order the same whichever page arrives first.
   */
  private showListings(): void {
    this.list_chip.items = TradeCenterData.getChipTradeData()
      .filter((listing) => isOpen(listing) && fitsFilter(listing.item_id, this.filter))
      .sort((a, b) => a.chip_id - b.chip_id);
    this.lbl_chip_tip.visible = !this.list_chip.items.length;
  }
}
