import { freshAtLogout } from '../../core/atLogout.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type {
  AuctionLot,
  AuctionRecord,
  AuctionWinner,
  GResAuctionInfo,
  GResAuctionResult,
  GResAutoAuctionMain,
  GResNewAuctionInfo,
  OpenBidOrder,
  SealedBid,
  SealedBidOrder,
} from '../../net/messages.ts';
import { query, request } from '../../net/request.ts';
import { AuctionAssistantSwitchType, type AuctionType, LotEvent, RoundState } from './auctionTypes.ts';
import { auctionSetting, roundUntil } from './terms.ts';

const TEXT = { won: 740816, lost: 740817, bidPlaced: 740825, saved: 9999205, switched: 9999207 };

export type LotInfo = Omit<AuctionLot, 'records'>;
type OpenOrder = Omit<OpenBidOrder, 'total_value' | 'today_num'>;
type SealedOrder = Omit<SealedBidOrder, 'total_value' | 'today_num'>;
type SavedOrders = Omit<GResAutoAuctionMain, 'old_auction' | 'new_auction'> & {
  old_auction: OpenOrder[];
  new_auction: SealedOrder[];
};

/** The two auctions of the auction house, and the secretary who bids in them. */
export class AuctionData {
  /** The auction in which a bid of the player's waits for its result; 0 for none. */
  static auction_type = 0;
  /** The auction that the assistant attends; 0 for none. */
  static auto_type = 0;
  static auction_info: LotInfo | null = null;
  static luxury_auction_info: GResNewAuctionInfo | null = null;
  static luxury_bidder: SealedBid[] = [];
  /** Who has won a luxury round, and when that was told. */
  private static result: { winner: AuctionWinner | null; time: number } = { winner: null, time: 0 };
  /** As long as that, news of a result is about the luxury round in which the player has bid. */
  private static awaitsResultUntil = 0;
  static assistant_switch: number = AuctionAssistantSwitchType.OFF;
  /** The assistant's state as it last came. */
  static temp_assistant_data: GResAutoAuctionMain | null = null;
  /** The same with every save since: what edits are compared with. */
  static assistant_data: SavedOrders | null = null;

  static readonly clear = freshAtLogout(this);

  static get winer(): AuctionWinner | null {
    return this.result.winner;
  }

  static set winer(winner: AuctionWinner | null) {
    this.result = { winner, time: lumo.Utils.getServerTime() };
  }

  /** The player has bid in this luxury round, and is to be told of a defeat. The news of its result may get lost. */
  static get show_luxury_fail(): boolean {
    return lumo.Utils.getServerTime() < this.awaitsResultUntil;
  }

  static set show_luxury_fail(hasBid: boolean) {
    const start = this.luxury_auction_info?.start_time ?? lumo.Utils.getServerTime();
    // While bids are taken for the next round, its own result cannot be told yet.
    this.awaitsResultUntil = hasBid ? start + roundUntil(RoundState.Result) + auctionSetting('Bidding_Time') : 0;
  }

  static GetIsInAuctionTime(): boolean {
    const minute = this.FormatTime4(lumo.Utils.getServerTime());
    return Object.values(lumo.Config.AuctionTime).some(
      ({ StartTime, EndTime }) => StartTime <= minute && minute < EndTime,
    );
  }

  /** The minute of the day. */
  static FormatTime4(seconds: number): number {
    const date = new Date(seconds * 1000);
    return date.getHours() * 60 + date.getMinutes();
  }

  static GReqAuctionMain() {
    return query(ConfigProto.GReqAuctionMain, {}, ({ action_type, auto_type }) => {
      this.auction_type = action_type;
      this.auto_type = auto_type;
      notify(lumo.AuctionCommand.AUCTION_LIST_REFRESH);
    });
  }

  // ── The traditional auction ────────────────────────────────────────────────────────────────────────────────────

  static AuctionInfoReq() {
    return query(ConfigProto.PRO_REQ_AUCTION_INFO, {}, (answer) => this.AunctionInfoResp(answer));
  }

  static AunctionInfoResp({ auction }: GResAuctionInfo): void {
    if (!auction) return;
    const { records, ...auction_info } = auction;
    const auction_detail = historyOf(records, this.auction_info?.item_id);
    this.auction_info = auction_info;
    notify(lumo.AuctionCommand.AUCTION_REFRESH, { auction_info, auction_detail });
  }

  static AuctionBidReq(bid_price: number) {
    return request(
      ConfigProto.PRO_REQ_AUCTION_BID,
      { bid_price },
      { answered: () => this.AuctionBidResp(), reads: () => this.AuctionInfoReq() },
    );
  }

  static AuctionBidResp(): void {
    this.AuctionInfoReq();
    lumo.MessageTip.AddMessageInfo2Tag(TEXT.bidPlaced);
    lumo.MainTaskModule.CheckFinishTask(lumo.TaskKey.auctionTimes);
  }

  static AuctionResultResp({ item_id }: GResAuctionResult): void {
    if (item_id > 0) lumo.MainTaskModule.CheckFinishTask(lumo.TaskKey.auctionWinCount);
    lumo.MessageTip.AddMessageInfo2Tag(item_id > 0 ? TEXT.won : TEXT.lost);
  }

  // ── The luxury auction ─────────────────────────────────────────────────────────────────────────────────────────

  static GReqNewAuctionInfo() {
    const answered = (answer: GResNewAuctionInfo): void => {
      this.luxury_auction_info = answer;
      this.luxury_bidder = answer.bid;
      // That of an earlier round may be the last that was told.
      if (answer.state === RoundState.Bidding || this.result.time < answer.start_time) this.winer = null;
      notify(lumo.AuctionCommand.LUXURY_AUCTION_REFRESH);
    };
    // After hours it is refused, and the page says when the next lot comes.
    return request(ConfigProto.GReqNewAuctionInfo, {}, { answered, failed() {} });
  }

  /** `sure`: the player has confirmed a bid that takes much of the cash. */
  static GReqNewAuctionBid(round: number, value: number, sure: boolean) {
    const answered = (): void => {
      this.GReqAuctionMain();
      this.show_luxury_fail = true;
    };
    return request(
      ConfigProto.GReqNewAuctionBid,
      { round, value, sure },
      { answered, reads: () => this.GReqAuctionMain() },
    );
  }

  // ── The assistant ──────────────────────────────────────────────────────────────────────────────────────────────

  static GReqAutoAuctionSwitch(to: AuctionAssistantSwitchType | AuctionType) {
    const answered = (): void => {
      this.assistant_switch = to;
      notify(lumo.AuctionCommand.AUCTION_ASSISTANT_SWITCH);
      lumo.MessageTip.AddMessageInfo2Tag(TEXT.switched + to);
    };
    return request(
      ConfigProto.GReqAutoAuctionSwitch,
      { switch: to },
      { answered, reads: () => this.GReqAutoAuctionMain() },
    );
  }

  static GReqAutoAuctionMain() {
    return request(ConfigProto.GReqAutoAuctionMain, {}, (answer) => {
      this.assistant_switch = answer.switch;
      this.temp_assistant_data = answer;
      this.assistant_data = structuredClone(answer);
      notify(lumo.AuctionCommand.AUCTION_ASSISTANT_REFRESH);
    });
  }

  static GReqAutoAuctionSetting(open: OpenOrder[], sealed: SealedOrder[], openBudget: number, sealedBudget: number) {
    const orders = {
      old_auction: open,
      new_auction: sealed,
      old_target_value: Math.trunc(openBudget),
      new_target_value: Math.trunc(sealedBudget),
    };
    const answered = (): void => {
      if (this.assistant_data) Object.assign(this.assistant_data, structuredClone(orders));
      notify(lumo.AuctionCommand.AUCTION_ASSISTANT_SAVE_END);
      lumo.MessageTip.AddMessageInfo2Tag(TEXT.saved);
    };
    return request(ConfigProto.GReqAutoAuctionSetting, orders, answered);
  }

  static GReqAutoAuctionReset(auction_type: AuctionType) {
    const reads = () => this.GReqAutoAuctionMain();
    return request(ConfigProto.GReqAutoAuctionReset, { auction_type }, { answered: reads, reads });
  }

  /** An answer names neither its filter nor its page, so only one is on its way at a time. */
  static GReqAuctionLog(item_id: number, success: number, page = 0) {
    return request(ConfigProto.GReqAuctionLog, { item_id, success, page }, (answer) =>
      notify(lumo.AuctionCommand.AUCTION_ASSISTANT_LOG_REFRESH, answer),
    );
  }
}

/** The records, newest first, as far as they tell of the item that was held so far; results count for any item. */
export function historyOf(records: readonly AuctionRecord[], heldItem: number | undefined): AuctionRecord[] {
  const history: AuctionRecord[] = [];
  for (const record of records) {
    const { state } = record;
    const isResult = state === LotEvent.Unsold || state === LotEvent.Sold;
    if (!isResult && heldItem !== undefined && record.item_id !== heldItem) break;
    history.push(record);
    if (state === LotEvent.Sold || state === LotEvent.FirstOpened) break;
  }
  return history;
}
