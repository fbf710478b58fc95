/*
 * Lists past bids of the assistant, filtered by item and by outcome. Both filters lead to one
 * method, which remembers the pair, marks the outcome button and gives the list a new loader of
 * pages. The list calls that loader with a page number and gets the entries or a failure back.
 * Each row then words its entry by whether the bid won.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { figure, rich, text } from '../../../core/words.ts';
import { TouchEvent } from '../../../engine/events.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import type { AuctionLogEntry } from '../../../net/messages.ts';
import { isWaiting } from '../../../net/request.ts';
import type { SelectTag } from '../../../ui/filter/SelectTag.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { AuctionType } from '../auctionTypes.ts';
import { lotsOf } from '../terms.ts';
import type { AuctionItemRadioBtn } from './AuctionItemRadioBtn.ts';

/**
 * The entries outcomes, won and lost are bases to which a number is added: won with auction type 1
 * gives 9999330.
 */
const TEXT = {
  outcomes: 9999310,
  allItems: 9999320,
  won: 9999329,
  lost: 9999339,
  empty: 9999400,
  balance: 742304,
  cash: 742322,
};

/** What the assistant bid on and how it ended, the newest first. It lies in the money log's skin. */
export class AuctionAssistantLog extends BasePanel {
  declare kinds: SelectTag;
  declare btnAll: AuctionItemRadioBtn;
  declare btnGains: AuctionItemRadioBtn;
  declare btnCosts: AuctionItemRadioBtn;
  declare records: ListBox<AuctionLogEntry>;

  /**
   * No filter uses -1, so the first call of show in onCreate is not taken for a repeat.
   */
  private cur_item_id = -1;
  private cur_log_type = -1;

  constructor(data?: unknown) {
    super(data);
    this.initApp('role/MoneyLogSkin');
  }

  /**
   * Each button's name is the number of its outcome. It is sent to the server and also picks the
   * button's title.
   */
  private get outcomeButtons(): AuctionItemRadioBtn[] {
    return [this.btnAll, this.btnGains, this.btnCosts];
  }

  override onCreate(): void {
    super.onCreate();
    this.records.rowClass = AuctionAssistantLogItem;
    this.records.empty = text(TEXT.empty);
    this.records.emptyPicture = 'FCat_Paper_png';
    this.kinds.m_pMaxHeight = Infinity;
    // The value 0 stands for all items. The list is filled before the listener is added, so
    // filling it cannot set off a request.
    this.kinds.dataSource = [
      { title: text(TEXT.allItems), value: 0 },
      ...lotsOf(AuctionType.TraditionAuction).map(({ ItemID }) => ({
        title: lumo.IconHelper.getItemName(ItemID),
        value: ItemID,
      })),
    ];
    // Changes one filter and keeps the other as it stands; the outcome buttons do the reverse.
    this.kinds.addSelectListener(this, () => this.show(Number(this.kinds.selectData?.value), this.cur_log_type));
    for (const button of this.outcomeButtons) {
      button.setTitle(text(TEXT.outcomes + Number(button.name)));
      this.tap(button, () => this.show(this.cur_item_id, Number(button.name)), { spring: true });
    }
    // A tap anywhere on the panel folds the item list away.
    this.listen(this, TouchEvent.TAP, () => (this.kinds.isShowContent = false));
    this.show(0, 0);
  }

  private show(item: number, outcome: number): void {
    // A repeat is ignored while there are records or a request is under way, which saves loading
    // the same pages again.
    const isSame = item === this.cur_item_id && outcome === this.cur_log_type;
    // A filter whose first page never came may be chosen again.
    if (isSame && (this.records.items.length || isWaiting(ConfigProto.GReqAuctionLog))) return;
    this.cur_item_id = item;
    this.cur_log_type = outcome;
    for (const button of this.outcomeButtons) button.currentState = Number(button.name) === outcome ? 'down' : 'up';
    // The loader uses the arguments and not the fields, so its later pages keep the filter that it
    // was made for.
    this.records.pages((page, done, failed) =>
      lumo.AuctionData.GReqAuctionLog(item, outcome, page).for(this, { answered: ({ logs }) => done(logs), failed }),
    );
  }
}

export class AuctionAssistantLogItem extends ListItemRenderer<AuctionLogEntry> {
  declare imgItem: Image;
  declare content: Rich;
  declare lblTime: Label;
  declare lblBalance: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('auction', 'AuctionAssistantLogItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { auction_type, item_id, is_success, value, winner_nick, winner_value, time, current_value } = this.data;
    const item = lumo.IconHelper.getItemName(item_id);
    this.imgItem.source = lumo.IconHelper.getItemIcon(item_id);
    // Passes the flag both ways, since a row that showed a lost bid may show a won one next.
    lumo.Utils.setGray(this.imgItem, !is_success);
    // A lost bid also names the winner and the winning amount. The nick can be missing and is then
    // left blank.
    this.content.text = is_success
      ? rich(TEXT.won + auction_type, figure(value), item)
      : rich(TEXT.lost + auction_type, figure(value), winner_nick ?? '', figure(winner_value), item);
    this.lblTime.text = lumo.Utils.dateFormat('yyyy-MM-dd hh:mm', time);
    this.lblBalance.text = text(TEXT.balance, text(TEXT.cash)) + figure(current_value);
  }
}
