/*
 * Runs the part of an auction screen that stays the same whichever auction is on. Creating the
 * panel wires the slider and the bid button, asks the server once and then starts a repeating
 * timer that calls poll. What an answer means is left to the subclass, which passes it on through
 * the protected show methods here. Those methods can be called again with the same values on each
 * poll, so the costly or visible effects are guarded by what is already on screen. The visibility
 * of itemBlock, history and stamp serves as shared state that other methods read back.
 */
import { markup, rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { Ease } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import type { SelectProgress } from '../../ui/bars/SelectProgress.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { Countdown } from '../../ui/pieces/Countdown.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import type { Bidders } from '../Bidders.tsx';
import { type LotTerms, openingHours } from './terms.ts';

const TEXT = { bidding: 722004, paused: 740841, closed: 740842, hours: 740843, holds: 740844, firstIdle: 740882 };
/**
 * Added to firstIdle at most, so the ids run from 740882 to 740900, both ends included.
 */
const FURTHER_IDLE_LINES = 18;
const POLL = 1000;
const COST = { met: 0x86f7ff, unmet: 0xff0000 };

export const inFull = (amount: number): string => lumo.Utils.ConvertNumberCommon(amount, 0, false);
export const inRed = (words: string) => markup`<font color='0xCE6C6C'>${words}</font>`;
export const onPaddle = (amount: number): string => lumo.Utils.ConvertNumberCommon(amount, 2, true, 10_000);

/** What the two auctions' screens share: the stage, the slider, the bid button, and asking the server every second. */
export abstract class Saleroom extends BasePanel {
  declare imgRoom: Image;
  declare imgAuctioneer: Image;
  declare imgGavel: Image;
  declare stamp: Group;
  declare bidders: Bidders;
  declare lblTitle: Label;
  declare leader: RoleHead;
  declare countdown: Countdown;
  declare btnHelp: Image;
  declare tip: Group;
  declare itemBlock: Group;
  declare imgItem: Image;
  declare lblItem: Label;
  declare lblContent: Label;
  declare lblStartPrice: Label;
  declare lblStep: Label;
  declare closedHint: Group;
  declare richHours: Rich;
  declare richCurrent: Rich;
  /** What is to come: while the room is closed it hangs where the bids were, once nobody tells of them any more. */
  declare imgStore: Image;
  declare bids: Group;
  declare history: Group;
  declare noHistory: Group;
  declare lblFirstBid: Label;
  declare Down: Group;
  declare SliderBuy: SelectProgress;
  declare costBlock: Group;
  declare lblCost: Label;
  declare btnBid: ComButton;

  protected auction_config: LotTerms | undefined;
  protected enable_auction_bid = false;
  /** An item has been shown. */
  protected is_init = false;
  /** The auctioneer has had something to say in this phase. */
  protected is_current_detail = false;
  /** The slider has not been set up yet, for the luxury auction's round. */
  protected isOnce = true;
  /**
   * Ends the running timer. It is null until onrefresh has started the first one.
   */
  private stopPolling: (() => void) | null = null;

  constructor(data?: unknown) {
    super(data);
    lumo.RedPoint.putOut(lumo.RedPointType.Auction);
    this.initApp('auction/AuctionViewSkin');
  }

  protected abstract poll(): void;
  protected abstract AuctionBid(): void;
  /** Shows what the slider stands for. */
  protected abstract RefreshTip(): void;
  protected abstract SetIsEnableAuctionBid(enable: boolean): void;

  override onCreate(): void {
    super.onCreate();
    // The tip's words come from RefreshTip, so the slider must not write its own over them.
    this.SliderBuy.canAutoChangeTipText(false);
    this.SliderBuy.setTipVisible(true);
    this.SliderBuy.addChangeCallBack(() => this.RefreshTip());
    this.tap(this.btnBid, () => this.AuctionBid());
    // Asks at once, so the subclass's poll has to work while the panel is still being created.
    this.poll();
    this.onrefresh();
  }

  override onrefresh(): void {
    // Without this each refresh would leave the old timer running and add one more poll per
    // second.
    this.stopPolling?.();
    this.stopPolling = this.every(POLL, () => this.poll());
  }

  /**
   * Opens or closes the room. Opening only switches the parts over; closing also clears what the
   * last round left behind. The parts must be switched before showBids, which reads
   * itemBlock.visible.
   */
  protected SetIsEnableAuction(enable: boolean): void {
    // Once true this stays true, also after the room closes again.
    this.is_init ||= enable;
    for (const part of [this.btnBid, this.itemBlock, this.costBlock, this.Down]) part.visible = enable;
    this.closedHint.visible = !enable;
    this.showBids();
    if (enable) return;
    this.SetIsEnableAuctionBid(false);
    this.richHours.text =
      `<font color='0xF8E18E'>${rich(TEXT.closed)} </font>` +
      `<font color='0x86F7FF'>${rich(TEXT.hours, ...openingHours(), '')}</font>`;
    this.countdown.until = null;
    this.bidders.show([]);
    this.showSold(false);
    lumo.Utils.setGray(this.imgItem);
  }

  protected showBidding(enable: boolean): void {
    this.enable_auction_bid = enable;
    this.lblTitle.text = text(enable ? TEXT.bidding : TEXT.paused);
  }

  protected awaitStart(start: number): void {
    lumo.Utils.setGray(this.imgItem);
    this.countdown.until = start;
  }

  protected showItem({ ItemID, OriginalPrice, AddPrice }: LotTerms): void {
    // An item without an entry here has no range to tell of, and its content line is left empty.
    const range = lumo.Config.ItemRangeRandom[ItemID];
    this.imgItem.source = lumo.IconHelper.getItemIcon(ItemID);
    this.lblItem.text = lumo.IconHelper.getItemName(ItemID);
    this.lblContent.text = range
      ? text(
          TEXT.holds,
          lumo.Utils.ConvertNumberCommon(range.NumberMin),
          lumo.Utils.ConvertNumberCommon(range.NumberMax),
        )
      : '';
    this.lblStartPrice.text = inFull(OriginalPrice);
    // Compares the formatted step, so that repeated polls with the same terms leave the slider's
    // tip alone. RefreshTip runs while lblStep still holds the old text.
    if (this.lblStep.text !== inFull(AddPrice)) this.RefreshTip();
    this.lblStep.text = inFull(AddPrice);
  }

  protected showSliderTip(amount: number): void {
    const figure = lumo.Utils.ConvertNumberCommon(amount);
    this.SliderBuy.setTipText(`${lumo.Utils.getRichCash()}<font color='#4d6d7c'>${figure}</font>`);
  }

  protected showCost(amount: number, canPay: boolean): void {
    this.lblCost.text = inFull(amount);
    this.lblCost.textColor = canPay ? COST.met : COST.unmet;
  }

  /** What the auctioneer says, and the lines below the stage. */
  protected announce(current: string, lines: readonly string[] = []): void {
    this.richCurrent.text = current;
    // Must be set before showBids, which shows the bids as long as there is history, even if the
    // item is hidden.
    this.history.visible = lines.length > 0;
    this.noHistory.visible = !lines.length;
    // Goes by the places in the skin, not by the lines: with three places and two lines the third
    // is emptied, and a fourth line would be dropped.
    for (let n = 0; n < this.history.numChildren; n++) (this.history.getChildAt(n) as Rich).text = lines[n] ?? '';
    this.showBids();
  }

  private showBids(): void {
    this.bids.visible = this.itemBlock.visible || this.history.visible;
    this.imgStore.visible = !this.bids.visible;
  }

  protected chat(): void {
    // Rounding makes the first and last of the lines half as likely as the others.
    this.announce(rich(TEXT.firstIdle + Math.round(FURTHER_IDLE_LINES * Math.random())));
  }

  /** The gavel falls once, as the stamp comes down. */
  protected showSold(isSold: boolean): void {
    // The stamp's visibility remembers the last state, so a repeated "sold" does not start the
    // gavel again.
    if (isSold === this.stamp.visible) return;
    this.stamp.visible = isSold;
    if (!isSold) return;
    this.tween(this.imgGavel).to({ rotation: -50 }, 160).to({ rotation: 25 }, 80).to({ rotation: 0 }, 240);
    // Sets where the stamp starts from, so it must come before the tween that brings it to full
    // size. The gavel is at its lowest after 160 + 80 = 240, while the stamp is landing between
    // 120 and 340.
    Object.assign(this.stamp, { scaleX: 2.4, scaleY: 2.4, alpha: 0 });
    this.tween(this.stamp).wait(120).to({ scaleX: 1, scaleY: 1, alpha: 1 }, 220, Ease.backOut);
  }
}
