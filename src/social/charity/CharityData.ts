/*
 * Keeps the player's charity record, the settled ranking and the lottery's pools, bets and winners
 * in static fields that the views share. The queries that fill these fields store the answer first
 * and notify afterwards, so a view that hears the notification reads the new values. Giving,
 * claiming and betting go out as requests: their answers adjust the stored values on the spot, and
 * each request also names, under reads, the queries that fetch the same data.
 */
import { freshAtLogout } from '../../core/atLogout.ts';
import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type { CharityDonor, GResCharityInfo, LotteryDraw, LotteryPool } from '../../net/messages.ts';
import { isWaiting, query, request } from '../../net/request.ts';
import { lotteryKinds } from './terms.ts';

const BET_IS_PLACED = 340309;
const PRIZES = 3;

export type OwnDonor = Partial<CharityDonor> & { lucky_state?: number };

interface LotteryWin {
  type: number;
  rid: number | string;
  /** 0 while the prize is not taken. */
  state: number;
  win_type: number;
}

type ByKind<T> = Record<number, T | undefined>;

/** The charity centre: the player's gifts, the ranking of the settled day, and the lottery. Views fetch what they show. */
export class CharityData {
  static self_charity_data: OwnDonor | undefined = undefined;
  static last_charity_list: CharityDonor[] = [];
  static cur_lottery_pool: ByKind<LotteryPool> = {};
  static bet_end_time: number | undefined = undefined;
  static ticket_bet_list: ByKind<number> = {};
  static lottery_Pool_list: ByKind<LotteryPool> = {};
  static lottery_win_list: ByKind<LotteryWin[]> = {};

  /**
   * Static initialisers run from top to bottom, so the fields above already hold their starting
   * values when the class is handed over here.
   */
  static readonly onClear = freshAtLogout(this);

  // ── Giving ─────────────────────────────────────────────────────────────────────────────────────────────────────

  /** With an answer at hand, nothing is asked. */
  static getSelfCharityData(answer?: GResCharityInfo): void {
    // This path only stores the answer: it sends no notification and leaves the red point as it
    // is.
    if (answer) return this.setSelfCharityData(answer);
    query(ConfigProto.GReqCharityInfo, {}, (fresh) => {
      this.setSelfCharityData(fresh);
      // The votes have been claimed, or it is too late.
      const hasWon = (this.self_charity_data?.yesterday_money ?? 0) > 0;
      // The point stays lit only if yesterday's gifts are above 0 and state is still 0. With 500
      // given and state 1 it goes out.
      if (!hasWon || !this.isCharityReward()) lumo.RedPoint.putOut(lumo.RedPointType.Charity);
      notify(lumo.CharityCommand.CHARITY_TOP_REFRESH);
    });
  }

  static setSelfCharityData({ charity_info, lucky_state }: GResCharityInfo): void {
    // An answer without charity_info leaves the old record standing. The copy takes lucky_state
    // in, so one object holds both, and later local changes do not reach the answer.
    if (charity_info) this.self_charity_data = { ...charity_info, lucky_state };
  }

  static getCharityYesterdayRank() {
    return query(ConfigProto.GReqCharityYesterdayRank, {}, ({ list }) => {
      this.last_charity_list = list.map((donor) => ({ ...donor }));
      notify(lumo.CharityCommand.CHARITY_Ranl_REFRESH);
    });
  }

  static getCharityDonation(amount: number) {
    // Whole money only: 12.9 is sent, and later added to the total, as 12.
    const money = Math.trunc(amount);
    const answered = (): void => {
      // The record may not have been fetched yet, so an empty one is started and its total counts
      // from 0.
      const own = (this.self_charity_data ??= {});
      own.donation_money = (own.donation_money ?? 0) + money;
      lumo.MainTaskModule.CheckFinishTask('charityDonation');
    };
    return request(ConfigProto.GReqCharityDonation, { money }, { answered, reads: () => this.getSelfCharityData() });
  }

  static getCharityGetVotes(callback?: () => void) {
    const answered = (): void => {
      // Set before the callback runs, so that isCharityReward already answers false there.
      (this.self_charity_data ??= {}).state = 1;
      callback?.();
    };
    return request(ConfigProto.GReqCharityGetVotes, {}, { answered, reads: () => this.getSelfCharityData() });
  }

  static isCharityReward(): boolean {
    // An unfetched record has no state, and undefined is not 0, so nothing counts as claimable
    // before the answer.
    return this.self_charity_data?.state === 0;
  }

  /** What a place in the ranking wins; 0 stands for all who gave and are not ranked. */
  static votesOf(rank: number): number {
    return Number(lumo.Config.CharityRank[rank]?.Vote ?? 0);
  }

  // ── The lottery ────────────────────────────────────────────────────────────────────────────────────────────────

  static get isCanBetting(): boolean {
    return !isWaiting(ConfigProto.GReqLotteryBetting);
  }

  static getLotteryScan() {
    return query(ConfigProto.GReqLotteryScan, {}, ({ lottery_pool }) => {
      for (const pool of lottery_pool) this.AddCurLotteryPoolInfo(pool);
      // The last pool's time serves for the whole lottery; an empty list gives 0, while undefined
      // means that no scan has been answered.
      this.bet_end_time = lottery_pool.at(-1)?.time ?? 0;
      notify(lumo.CharityCommand.CHARITY_TICKET_REFRESH);
    });
  }

  static getCharityRoleLottery() {
    return query(ConfigProto.GReqCharityRoleLottery, {}, ({ lottery_list }) => {
      // Emptied first, because a kind absent from the answer must fall back to 0 bets instead of
      // keeping its old count.
      this.ticket_bet_list = {};
      for (const { type, bet_num } of lottery_list) this.UpdateTicketBet(type, bet_num);
      notify(lumo.CharityCommand.CHARITY_TICKET_REFRESH);
    });
  }

  static getLotteryRecord(callback?: (records: LotteryDraw[]) => void) {
    return query(ConfigProto.GReqLotteryScanRecord, {}, ({ records }) => callback?.(records));
  }

  static GReqLotteryBetting(kind: number, count: number) {
    const answered = ({ gold }: { gold: number }): void => {
      const pool = this.GetCurLotteryPoolInfo(kind);
      // The answer brings only the new gold, so the other fields come from the stored pool. If
      // that kind has not been scanned yet, there is nothing to complete and the step is skipped.
      if (pool) this.AddCurLotteryPoolInfo({ ...pool, gold });
      lumo.MessageTip.AddMessageInfo(text(BET_IS_PLACED));
      // The count is added to what is held: 3 bets and 2 more make 5. UpdateTicketBet, by
      // contrast, replaces the number.
      this.AddTicketBetCount(kind, count);
      notify(lumo.CharityCommand.CHARITY_TICKET_REFRESH);
    };
    const bet = { lottery_type: kind, betting_num: count };
    return request(ConfigProto.GReqLotteryBetting, bet, {
      answered,
      reads: () => [this.getLotteryScan(), this.getCharityRoleLottery()],
    });
  }

  static AddCurLotteryPoolInfo(pool: LotteryPool): void {
    this.cur_lottery_pool[pool.type] = pool;
  }

  static GetCurLotteryPoolInfo(kind: number): LotteryPool | undefined {
    return this.cur_lottery_pool[kind];
  }

  static AddLotteryPoolInfo(pool: LotteryPool): void {
    this.lottery_Pool_list[pool.type] = pool;
  }

  static GetLotteryPoolInfo(kind: number): LotteryPool | undefined {
    return this.lottery_Pool_list[kind];
  }

  static UpdateTicketBet(kind: number, count: number): void {
    this.ticket_bet_list[kind] = count;
  }

  static AddTicketBetCount(kind: number, count: number): void {
    this.UpdateTicketBet(kind, this.GetTicketBetNum(kind) + count);
  }

  static GetTicketBetNum(kind: number): number {
    return this.ticket_bet_list[kind] ?? 0;
  }

  static AddLotteryInfo(win: LotteryWin): void {
    // Winners stay in the order they were added, which isLotteryWin relies on when it takes the
    // first few.
    (this.lottery_win_list[win.type] ??= []).push(win);
  }

  static GetLotteryInfoListByType(kind: number): LotteryWin[] {
    return this.lottery_win_list[kind] ?? [];
  }

  static setLotteryState(state: number): void {
    for (const wins of Object.values(this.lottery_win_list)) for (const win of wins ?? []) win.state = state;
  }

  /** Whether a prize waits for the player, in that lottery or in any. */
  static isLotteryWin(kind?: number): boolean {
    // Kind 0 counts as no kind too, and asks about each of lotteryKinds in turn.
    if (!kind) return lotteryKinds.some((one) => this.isLotteryWin(one));
    // Only the first three winners of a kind are looked at; the player in fourth place has no
    // prize waiting.
    const winners = this.GetLotteryInfoListByType(kind).slice(0, PRIZES);
    // The rid may come as text, hence the conversion: '42' matches RoleID 42. A player who is not
    // among them yields undefined, which is not 0, and so false.
    return winners.find(({ rid }) => Number(rid) === lumo.RoleData.RoleID)?.state === 0;
  }
}
