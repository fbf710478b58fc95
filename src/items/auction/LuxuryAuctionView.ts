/*
 * Runs the page of the sealed auction, where the amounts stay hidden until the round reaches its
 * result. poll has AuctionData fetch the round, and the refresh note then makes UpdateInfo store
 * it and redraw slider, countdown, paddles and lines. The end of the countdown only stops the
 * bidding; the next answer brings the new state. AuctionBid fixes round and value, asks first if
 * the bid takes much of the cash, and sends it through AuctionData.
 */
import { rich, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { GResNewAuctionInfo, SealedBid } from '../../net/messages.ts';
import { Countdown } from '../../ui/pieces/Countdown.ts';
import { toggleTip } from '../toggleTip.ts';
import { AuctionType, RoundState } from './auctionTypes.ts';
import { inRed, onPaddle, Saleroom } from './Saleroom.ts';
import { auctionSetting, conditionsOf, isAdmitted, roundUntil } from './terms.ts';

const TEXT = {
  bidLine: 740836,
  notNow: 740849,
  needsLevelAndVip: 740856,
  bidding: 740861,
  winner: 740862,
  noWinner: 740863,
  sealedLine: 740864,
  opening: 740868,
  largeBid: 740878,
  outOfHours: 740881,
  tenThousand: 600910,
};
const LINES = 5;

const cash = (): number => lumo.RoleData.Cash;

/** The luxury auction: one sealed bid each, all opened at the end of the round. */
export class LuxuryAuctionView extends Saleroom {
  private auction_info: GResNewAuctionInfo | null = null;

  override onCreate(): void {
    this.imgRoom.source = 'FAuction_Stage2_png';
    this.imgAuctioneer.source = 'FOtherHead_AuctionHead_2_png';
    this.btnHelp.visible = true;
    toggleTip(this, this.btnHelp, this.tip);
    // The room starts out shut, until an answer shows that it is on.
    this.SetIsEnableAuction(false);
    this.hear(lumo.AuctionCommand.LUXURY_AUCTION_REFRESH, () => this.UpdateInfo());
    this.hear(lumo.AuctionCommand.LUXURY_AUCTION_WAITTING, () => this.UpdateWaitting());
    // What comes next, only the server's answer tells.
    this.listen(this.countdown, Countdown.END, () => this.SetIsEnableAuctionBid(false));
    super.onCreate();
  }

  protected override poll(): void {
    lumo.AuctionData.GReqNewAuctionInfo();
  }

  /** The bid that the slider stands for. */
  get cost_money(): number {
    const terms = this.auction_config;
    // Here the slider starts at 0, so the lowest bid is OriginalPrice itself. With 1000, an
    // AddPrice of 100 and the slider at 4 this gives 1400.
    return terms ? terms.OriginalPrice + this.SliderBuy.getValue() * terms.AddPrice : 0;
  }

  UpdateInfo(): void {
    const { luxury_auction_info: info, auction_type, winer } = lumo.AuctionData;
    if (!info) return;
    const terms = lumo.Config.AuctionBidding[info.item_id];
    // Compares with the round held so far, so it must come before auction_info is replaced. A new
    // start_time has the slider set up afresh; a setup still pending from before, for want of
    // cash, stays pending.
    this.isOnce ||= info.start_time !== this.auction_info?.start_time;
    this.auction_info = info;
    this.auction_config = terms;
    const { start_time, bid, state } = info;
    const now = lumo.Utils.getServerTime();
    // Covers the time for bids only. Within auction hours isOn also holds while the envelopes are
    // opened and the result is told.
    const isRunning = start_time < now && now < start_time + auctionSetting('Bidding_Time');
    const isInHours = lumo.AuctionData.GetIsInAuctionTime();
    const isOn = isRunning || isInHours;

    // Rounded down, so that no step goes beyond the cash: 1750 with an OriginalPrice of 1000 and
    // an AddPrice of 200 gives 3 steps, a top bid of 1600. Too little cash gives a negative
    // number, which fitSlider expects.
    if (terms) this.fitSlider(Math.floor((cash() - terms.OriginalPrice) / terms.AddPrice));
    if (!isOn) {
      this.SetIsEnableAuction(false);
      if (start_time > now) {
        this.is_current_detail = false;
        this.countdown.until = start_time;
      }
    } else if (info.item_id > 0) {
      // An auction_type of this auction means that the player's bid already waits for its result,
      // which bars a second one.
      const mayBid = auction_type !== AuctionType.LuxuryAuction && !!terms && cash() >= terms.OriginalPrice;
      this.SetIsEnableAuction(true);
      this.SetIsEnableAuctionBid(isRunning && mayBid && state === RoundState.Bidding);
      if (terms) this.showItem(terms);
      this.RefreshTip();
      if (start_time >= now) this.awaitStart(start_time);
      else this.countdown.until = start_time + roundUntil(state);
      // Before the result a paddle shows who has bid but not how much, the player's own included.
      this.bidders.show(
        bid.map(({ rid, value }) => ({ rid, caption: state === RoundState.Result ? onPaddle(value) : '?' })),
      );
      // A round may reach its result without a winner, and then nothing is marked as sold.
      this.showSold(state === RoundState.Result && !!winer);
    }

    // Takes the latest five in their order: of eight bids, the fourth to the eighth.
    const lines = bid.slice(-LINES).map((one) => GetDetailInfo(one, state));
    this.announce(isInHours ? GetCurrentDetail(info.item_id, state) : rich(TEXT.outOfHours), lines);
    // The day's last envelopes may be opened after hours.
    if (!this.is_current_detail && !isOn && !lines.length) {
      // Keeps chat from starting again with each refresh, as long as no start_time still to come
      // clears the flag above.
      this.is_current_detail = true;
      this.chat();
    }
  }

  /** The server has no round to tell of. */
  UpdateWaitting(): void {
    const { AuctionData, Utils } = lumo;
    if (!AuctionData.GetIsInAuctionTime()) {
      this.SetIsEnableAuction(false);
      this.chat();
    }
    const minute = AuctionData.FormatTime4(Utils.getServerTime());
    // StartTime is a minute of the day: at 14:30 the minute is 870, and an entry at 900 is found.
    // The first match in table order is taken, so the entries must run from early to late for it
    // to be the nearest.
    const next = Object.values(lumo.Config.AuctionTime).find(({ StartTime }) => StartTime > minute);
    // With no later start today, the countdown is left alone.
    if (next) this.awaitStart(Utils.getCurDayTime(0, next.StartTime, 0));
  }

  private fitSlider(steps: number): void {
    const slider = this.SliderBuy;
    // Cash does not reach OriginalPrice: the slider rests at 0, and isOnce stays set so that a
    // proper setup follows once there is enough.
    if (steps < 0) slider.initSlider(0, 1, 0);
    else if (this.isOnce) slider.initSlider(0, steps, 0);
    else slider.setMaximum(steps);
    slider.setStepValue(1);
    if (steps >= 0) this.isOnce = false;
  }

  protected override RefreshTip(): void {
    this.showSliderTip(this.cost_money);
    this.showCost(this.cost_money, cash() >= this.cost_money);
  }

  protected override SetIsEnableAuctionBid(enable: boolean): void {
    // An empty list gives undefined here, which matches no RoleID.
    const hasLastWord = this.auction_info?.bid.at(-1)?.rid === lumo.RoleData.RoleID;
    const isGrey = !enable || !isAdmitted(AuctionType.TraditionAuction) || hasLastWord;
    this.showBidding(enable);
    this.btnBid.gray = isGrey;
    this.SliderBuy.setGray(isGrey);
    this.SliderBuy.touchChildren = !isGrey;
  }

  protected override AuctionBid(): void {
    if (!this.auction_info) return;
    const { AuctionData, MessageTip } = lumo;
    if (!isAdmitted(AuctionType.LuxuryAuction)) {
      const { companyLv, vipLv } = conditionsOf(AuctionType.LuxuryAuction);
      return MessageTip.AddMessageInfo(text(TEXT.needsLevelAndVip, companyLv, vipLv));
    }
    // With a bid already pending, the player is not sent to the guide for more cash; the next
    // check answers instead.
    if (cash() < (this.auction_config?.OriginalPrice ?? 0) && !AuctionData.auction_type) {
      return void lumo.FailGuideUtil.Instance.Show(lumo.FailGuideType.Cash);
    }
    if (!this.enable_auction_bid) return MessageTip.AddMessageInfo2Tag(TEXT.notNow);
    // Polls go on behind the question: what is sent is what was asked about.
    const [{ round }, value] = [this.auction_info, this.cost_money];
    // The rate counts in thousandths: at a rate of 300 and cash of 10,000, a bid of 2,999 goes out
    // at once, while 3,000 is asked about.
    if (value * 1000 < cash() * auctionSetting('Bidding_Max_Cash_Rate')) {
      return void AuctionData.GReqNewAuctionBid(round, value, false);
    }
    const question = rich(TEXT.largeBid, lumo.Utils.ConvertNumberCommon(value), Math.round((value / cash()) * 100));
    // Declining sends nothing. Only this path passes true, after the player has agreed.
    lumo.UpManager.dialog(question, (agreed) => agreed && AuctionData.GReqNewAuctionBid(round, value, true));
  }
}

function GetCurrentDetail(item: number, state: RoundState): string {
  const { winer } = lumo.AuctionData;
  if (state === RoundState.Bidding) return rich(TEXT.bidding, inRed(lumo.IconHelper.getItemName(item)));
  if (state === RoundState.Closed) return rich(TEXT.opening);
  // Reached in any state but Bidding and Closed. AuctionData drops the winner of an earlier round
  // before it sends the refresh, so a name here does not come from that one.
  return winer ? rich(TEXT.winner, inRed(winer.nick ?? '')) : rich(TEXT.noWinner);
}

function GetDetailInfo(bid: SealedBid, state: RoundState): string {
  const nick = bid.nick ?? '';
  return state === RoundState.Result ? rich(TEXT.bidLine, nick, ConvertNumber(bid.value)) : rich(TEXT.sealedLine, nick);
}

/** In full up to a hundred million, from there on in ten thousands. */
function ConvertNumber(value: number): string {
  const { Utils } = lumo;
  // Written as a negation so that NaN takes this way too.
  if (!(Math.abs(value) >= 100_000_000)) return Utils.ConvertNumberCommon(value, 2, false);
  // What is left below ten thousand is cut off, not rounded: 123,456,789 becomes 12,345 and the
  // word for ten thousand.
  return Utils.ConvertNumberCommon(Math.floor(value / 10_000), 0, false) + text(TEXT.tenThousand);
}
