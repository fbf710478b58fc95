/*
 * Runs the page of the open auction, turning each answer about the lot into stage, countdown,
 * slider, bid button and spoken lines. poll asks AuctionData, whose answer comes back as
 * AUCTION_REFRESH and goes through UpdateInfo. That stores the lot and its terms first, because
 * cost_money, RefreshTip and SetIsEnableAuctionBid read them from the fields. A bid leaves through
 * AuctionBid at the price the slider stands for.
 */
import { markup, rich, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { AuctionRecord } from '../../net/messages.ts';
import type { LotInfo } from './AuctionData.ts';
import { AuctionType, LotEvent } from './auctionTypes.ts';
import { inFull, inRed, onPaddle, Saleroom } from './Saleroom.ts';
import { auctionSetting, isAdmitted, type LotTerms } from './terms.ts';

const TEXT = {
  nextLot: 740830,
  newBid: 740831,
  sold: 740833,
  unsold: 740834,
  openedLine: 740835,
  bidLine: 740836,
  closed: 740837,
  notNow: 740849,
  needsLevel: 740851,
};

const isOpening = ({ state }: AuctionRecord): boolean => state === LotEvent.Opened || state === LotEvent.FirstOpened;

/** The traditional auction: open bids, each higher than the last, until the time is up. */
export class AuctionView extends Saleroom {
  private auction_info: LotInfo | null = null;

  override onCreate(): void {
    // Registered before super.onCreate, so that a refresh set off in there would be heard too.
    this.hear(lumo.AuctionCommand.AUCTION_REFRESH, (body) => this.UpdateInfo(body.auction_info, body.auction_detail));
    super.onCreate();
  }

  protected override poll(): void {
    lumo.AuctionData.AuctionInfoReq();
  }

  /** The bid that the slider stands for. */
  get cost_money(): number {
    const [price, terms] = [this.auction_info?.price ?? 0, this.auction_config];
    if (!terms) return 0;
    // A price below OriginalPrice counts as no bid yet, and the first bid is then OriginalPrice
    // whatever the slider says. After that, a price of 500, an AddPrice of 50 and a slider at 3
    // give 650.
    return price >= terms.OriginalPrice ? price + this.SliderBuy.getValue() * terms.AddPrice : terms.OriginalPrice;
  }

  UpdateInfo(info: LotInfo, history: readonly AuctionRecord[]): void {
    const terms = lumo.Config.Auction[info.item_id];
    this.auction_info = info;
    this.auction_config = terms;
    const now = lumo.Utils.getServerTime();
    // Both ends are exclusive: at start_time itself the lot does not run yet, which agrees with
    // the >= that leads to showPause below.
    const isRunning = info.start_time < now && now < info.end_time;
    // Within auction hours the room stays on between two lots, so this can hold while isRunning
    // does not.
    const isOn = isRunning || lumo.AuctionData.GetIsInAuctionTime();
    const isBefore = info.start_time > now;

    // Steps are rounded up: a MaxPrice of 1000, cash of 730 and an AddPrice of 100 give 8.
    if (terms) this.fitSlider(Math.ceil(Math.min(terms.MaxPrice, lumo.RoleData.Cash) / terms.AddPrice));
    this.SliderBuy.visible = info.price > 0;
    this.lblFirstBid.visible = !this.SliderBuy.visible;
    if (!isOn) {
      this.SetIsEnableAuction(false);
      if (isBefore) {
        this.is_current_detail = false;
        this.countdown.until = info.start_time;
      }
    } else if (info.item_id > 0) {
      this.SetIsEnableAuction(true);
      this.SetIsEnableAuctionBid(isRunning);
      if (info.start_time >= now) this.showPause(info, history);
      else if (terms) this.showLot(terms, info);
    }

    this.showHistory(history, isBefore);
    // showHistory sets the flag when it has something to tell, so chat steps in only when the room
    // is off and nothing was told. Setting the flag keeps chat from starting again until a lot
    // still to come clears it.
    if (!this.is_current_detail && !isOn) {
      this.is_current_detail = true;
      this.chat();
    }
  }

  private fitSlider(steps: number): void {
    // The range begins at 1, since a raise of 0 steps would only repeat the standing price. Later
    // refreshes change just the maximum instead of setting the slider up again under the player's
    // hand.
    if (this.isOnce) this.SliderBuy.initSlider(1, Math.max(steps, 1), 1);
    else this.SliderBuy.setMaximum(Math.max(steps, 1));
    this.isOnce = false;
  }

  private showLot(terms: LotTerms, { end_time }: LotInfo): void {
    this.showItem(terms);
    this.countdown.until = end_time;
    this.RefreshTip();
  }

  /** Between two lots the last one stays on the stage with its prices; without one, the next stands there already. */
  private showPause({ item_id, start_time }: LotInfo, history: readonly AuctionRecord[]): void {
    // The history runs from new to old, so this is the latest bid or result, past the openings of
    // the coming lot. Its item also replaces the terms that UpdateInfo took from the coming one,
    // so that prices match what is on the stage.
    const last = history.find((record) => !isOpening(record));
    const terms = lumo.Config.Auction[last?.item_id ?? item_id];
    this.auction_config = terms;
    if (terms && !this.lblItem.text) this.showItem(terms);
    this.RefreshTip();
    this.awaitStart(start_time);
  }

  protected override RefreshTip(): void {
    const [terms, cash] = [this.auction_config, lumo.RoleData.Cash];
    if (!terms) return;
    this.showSliderTip(Math.max(this.SliderBuy.getValue(), 1) * terms.AddPrice);
    // Cash already frozen is taken off: a bid of 650 with 500 frozen leaves 150 due.
    const due = this.cost_money - (this.auction_info?.freeze_cash ?? 0);
    this.showCost(due, cash >= (due < terms.OriginalPrice ? terms.AddPrice : this.cost_money));
  }

  protected override SetIsEnableAuctionBid(enable: boolean): void {
    // The defaults serve a call before any lot has come: a price of 0 hides the leader and lowers
    // all paddles.
    const { rid = 0, head = 0, price = 0 } = this.auction_info ?? {};
    this.showBidding(enable);
    this.btnBid.gray = !enable || !isAdmitted(AuctionType.TraditionAuction) || rid === lumo.RoleData.RoleID;
    this.leader.visible = price > 0;
    if (price > 0) this.leader.role = { head, rid };
    this.bidders.show(price > 0 ? [{ rid, caption: onPaddle(price) }] : []);
  }

  /** While the next lot waits, the end of the last one is told; from its start on, its own bids. */
  private showHistory(history: readonly AuctionRecord[], isBefore: boolean): void {
    if (!history.length) return;
    // The newest record may be the opening of the lot still to come; without it the end of the
    // last lot stands first.
    const waiting = isBefore && isOpening(history[0]) ? history.slice(1) : history;
    const told = isBefore ? waiting : this.is_init ? biddingOf(history) : [];
    // Called before the return below, so that the sold mark goes away even when there is nothing
    // to tell.
    this.showSold(isBefore && this.itemBlock.visible && told[0]?.state === LotEvent.Sold);
    // Leaves the words on show as they are, and also is_current_detail, which UpdateInfo reads
    // next.
    if (!told.length) return;
    this.announce(callOf(told[0]), told.slice(1).map(lineOf));
    this.is_current_detail = true;
  }

  protected override AuctionBid(): void {
    if (!this.auction_info) return;
    // Comes before the check of the time, so a player who is not admitted hears of the level even
    // while no bids are taken.
    if (!isAdmitted(AuctionType.TraditionAuction)) {
      lumo.MessageTip.AddMessageError(text(TEXT.needsLevel, auctionSetting('Join_Level')));
    } else if (!this.enable_auction_bid) lumo.MessageTip.AddMessageInfo2Tag(TEXT.notNow);
    else lumo.AuctionData.AuctionBidReq(this.cost_money);
  }
}

/** The bids and the opening of the lot that runs. */
function biddingOf(history: readonly AuctionRecord[]): AuctionRecord[] {
  const taken: AuctionRecord[] = [];
  for (const record of history) {
    if (record.state !== LotEvent.Bid && !isOpening(record)) continue;
    // A second Opened ends the walk and is left out, whereas FirstOpened is taken before it ends
    // it. Thus Bid, Opened, FirstOpened keeps all three, and Bid, Opened, Opened keeps two.
    if (record.state === LotEvent.Opened && taken.some(({ state }) => state === LotEvent.Opened)) break;
    taken.push(record);
    if (record.state === LotEvent.FirstOpened) break;
  }
  return taken;
}

/** In the auctioneer's words. */
function callOf(record: AuctionRecord): string {
  const { state, round, price, item_id } = record;
  const bidder = markup`<font color='0x287B22'>${record.nick ?? ''}</font>`;
  if (isOpening(record)) return rich(TEXT.nextLot, inRed(lumo.IconHelper.getItemName(item_id)));
  if (state === LotEvent.Bid)
    return rich(TEXT.newBid, bidder, round, markup(lumo.Utils.getRichCash()), inRed(inFull(price)));
  if (state === LotEvent.Sold) return rich(TEXT.sold, bidder);
  return rich(state === LotEvent.Unsold ? TEXT.unsold : TEXT.closed);
}

function lineOf(record: AuctionRecord): string {
  // In the older lines every result reads as closed, whether sold or not.
  if (record.state !== LotEvent.Bid) return rich(isOpening(record) ? TEXT.openedLine : TEXT.closed);
  return rich(TEXT.bidLine, record.nick ?? '', lumo.Utils.ConvertNumberCommon(record.price, 2, false));
}
