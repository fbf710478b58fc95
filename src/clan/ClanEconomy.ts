import { atLogout } from '../core/atLogout.ts';
import { ClanDonationLogType, ClanPosition, ClanSkillType } from '../core/shared/clanTypes.ts';
import { Config } from '../core/tables/Config.ts';
import { notify, rich } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import { ConfigProto } from '../net/ConfigProto.ts';
import type {
  ClanPurchaseSeat,
  GResCarClanOpen,
  GResClanAllLog,
  GResClanConsumeLog,
  GResClanDonation,
  GResClanExpectIncome,
  GResClanGroupBuyingCompeteUI,
  GResClanGroupBuyingScoreRank,
  GResClanMemberInvestmentList,
  GResClanMemberInvestmentLogList,
  GResClanSilverExchangeUI,
  GResClanSkillDonateLog,
  GResClanSkillUI,
  GResClanWarehouse,
  GResTopClanMap,
} from '../net/messages.ts';
import { request } from '../net/request.ts';
import type { ClanInvestData } from './model/ClanInvestData.ts';
import type { ClanMemberRecord } from './model/records.ts';
import { ClanContests } from './ClanContests.ts';
import { CASH_UNIT, donationPoints } from './economy/formulas.ts';
import { figure, isOwn } from './economy/shown.ts';

const TEXT = { donated: 711205, offerAccepted: 360001, offerRefused: 360002 };
const LOG_THROTTLE = 5000;

interface Allotment {
  rid: number;
  item_id: number;
  allot_num: number;
  expire_time: number;
}

const newestFirst = <Entry extends { time: number }>(log: Entry[]): Entry[] => log.sort((a, b) => b.time - a.time);

/** An answer may come when the player has gone on to another market. */
const isOpenMarket = (type: number): boolean => type === lumo.ClanData.purchase_type_id;

/** The requests of `ClanMudule` for the clan's economy. */
export class ClanEconomy extends ClanContests {
  static m_clanInvest: ClanInvestData | null = null;
  static cancel_invest_id = 0;
  /** The last answer to an offer: 1 accepted, 0 refused. */
  static invest_state = 0;
  static req_log_time?: number = undefined;

  static {
    atLogout(() => (lumo.ClanMudule.req_log_time = undefined));
  }

  // ── Skills ─────────────────────────────────────────────────────────────────────────────────────────────────────

  static SendClanSkillUI(_clanId?: number) {
    return request(ConfigProto.PRO_REQ_CLAN_SKILLUI, {}, (answer) => this.GetClanSkillUI(answer));
  }

  /** Tells nobody: the skills' tab may be animating the records that these replace. */
  static GetClanSkillUI({ list }: GResClanSkillUI): void {
    lumo.ClanInfo.ClanSkill = list;
    lumo.ClanMudule.SetConfigClanDetail();
  }

  static SendClanSkillUP(type: ClanSkillType, money: number) {
    const answered = () => this.GResClanSkillUp(money);
    const reads = () => [lumo.ClanMudule.SendClanInfo(), this.SendClanSkillUI()];
    return request(ConfigProto.GReqClanSkillUP, { type, money }, { answered, reads });
  }

  static GResClanSkillUp(money: number): void {
    lumo.ClanInfo.SkillDonationToday += money;
    lumo.ClanInfo.CashStorage -= money;
    notify(lumo.ClanCommand.refresh_ClanSkillUI);
  }

  static GReqClanSkillDonateLog(type: ClanSkillType, callback?: (answer: GResClanSkillDonateLog) => void) {
    return request(ConfigProto.GReqClanSkillDonateLog, { type }, (answer) => callback?.(answer));
  }

  // ── Donations and the warehouse ────────────────────────────────────────────────────────────────────────────────

  static ReqDonationLog(type: ClanDonationLogType) {
    return request(ConfigProto.GReqClanAllLog, { type }, (answer) => this.GetClanAllLogRes(answer));
  }

  static GetClanAllLogRes({ type, log }: GResClanAllLog): void {
    const { ClanCommand } = lumo;
    switch (type) {
      case ClanDonationLogType.LOG_TYPE_GOLD:
        return notify(ClanCommand.refresh_ClanGoldDonationView, newestFirst(log));
      case ClanDonationLogType.LOG_TYPE_DRAWING:
        return notify(ClanCommand.refresh_ClanDrawingDonationView, newestFirst(log));
      case ClanDonationLogType.LOG_TYPE_PUT_IN:
        return notify(ClanCommand.refresh_ClanWarehousePutInLogView, log);
      case ClanDonationLogType.LOG_TYPE_ALLOT:
        return notify(ClanCommand.refresh_ClanWarehouseAllotLogView, log);
    }
  }

  /** Always the player's own donation, whether it comes as an answer or as a push. */
  static GResClanDonation({ number, demote_rid, promote_director }: GResClanDonation): void {
    const { ClanInfo } = lumo;
    const cash = CASH_UNIT * number;
    const points = donationPoints(cash, Config.ClanLevel[ClanInfo.ClanLevel]?.DonateRate ?? 0);
    lumo.MessageTip.AddMessageInfo(rich(TEXT.donated, figure(cash), points));
    ClanInfo.DonationNum += points;
    ClanInfo.CashStorage += cash;
    ClanInfo.DonateTotal += cash;

    const own = this.getMemberInfo(lumo.RoleData.RoleID);
    if (own) {
      ClanInfo.RoleDonateNum = own.donate += cash;
      own.today_donate += cash;
    }
    const demoted = this.getMemberInfo(demote_rid);
    if (demoted) demoted.position = ClanPosition.Member;
    if (promote_director) {
      ClanInfo.Position = ClanPosition.Director;
      if (own) own.position = ClanPosition.Director;
      lumo.ClanMudule.SendClanUserList();
    }
    lumo.MainTaskModule.CheckFinishTask(lumo.TaskKey.clanDonation);
  }

  static ReqClanWarehouse() {
    return request(ConfigProto.GReqClanWarehouse, {}, (answer) => this.GetWarehouseRes(answer));
  }

  static GetWarehouseRes({ list }: GResClanWarehouse): void {
    lumo.ClanInfo.ClanBag = list;
    notify(lumo.ClanCommand.refresh_ClanWarehouseItemListView);
    notify(lumo.ClanCommand.refresh_ClanWarehouseAllotView);
  }

  static ReqAllotItem({ rid, item_id, allot_num, expire_time }: Allotment) {
    const answered = (): void => {
      const stack = lumo.ClanInfo.ClanBag.find((one) => one.item_id === item_id && one.expire_time === expire_time);
      if (stack) stack.number -= allot_num;
      this.spendPoints(rid, allot_num * Config.Item[item_id].GiveNeedPoint);
      notify(lumo.ClanCommand.allowSucceed, allot_num);
    };
    const fields = { rid, item_id, number: allot_num, expire_time };
    // Another officer may have been quicker to spend his points.
    const reads = () => [this.ReqClanWarehouse(), lumo.ClanMudule.SendClanInfo()];
    return request(ConfigProto.GReqClanAllotItems, fields, { answered, reads });
  }

  /** What is allotted costs its recipient's points. */
  static spendPoints(rid: number, points: number): void {
    const recipient = this.getMemberInfo(rid);
    if (recipient) recipient.used_honor -= points;
    if (isOwn(rid)) lumo.ClanInfo.DistributePoint = (lumo.ClanInfo.DistributePoint ?? 0) - points;
  }

  static earnPoints(points: number): void {
    this.spendPoints(Number(lumo.RoleData.RoleID), -points);
  }

  static CarClanOpenReq() {
    return request(ConfigProto.GReqCarClanOpen, {}, (answer) => this.CarClanOpenResp(answer));
  }

  static CarClanOpenResp({ car_list }: GResCarClanOpen): void {
    lumo.ClanInfo.ClanCar = car_list;
    notify(lumo.ClanCommand.refresh_ClanWarehouseCarList);
    notify(lumo.ClanCommand.refresh_ClanWarehouseAllotCarView);
  }

  // ── Silver exchange ────────────────────────────────────────────────────────────────────────────────────────────

  static ReqSilverExchangeUI() {
    return request(ConfigProto.GReqClanSilverExchangeUI, {}, (answer) => this.GetClanSilverExchangeUIRes(answer));
  }

  static GetClanSilverExchangeUIRes(answer: GResClanSilverExchangeUI): void {
    const { ClanInfo } = lumo;
    ClanInfo.SilverExchangeNumber = answer.number;
    ClanInfo.SilverDonationNum = answer.donation_num;
    ClanInfo.SilverNum = answer.silver_num;
    ClanInfo.SilverResidueDonation = answer.residue_donation;
    ClanInfo.SilverOperation_time = answer.operation_time;
    notify(lumo.ClanCommand.refresh_ClanSilverExchangeView);
  }

  // ── Investment ─────────────────────────────────────────────────────────────────────────────────────────────────

  static GReqClanMemberInvestmentList(callback?: () => void) {
    return request(ConfigProto.GReqClanMemberInvestmentList, {}, (answer) => {
      this.GResClanMemberInvestmentList(answer);
      callback?.();
    });
  }

  static GResClanMemberInvestmentList({ total_dividend, investment_list }: GResClanMemberInvestmentList): void {
    lumo.ClanInfo.TotalDividend = total_dividend;
    lumo.ClanInfo.InvestedList = investment_list;
    this.countInvestments();
  }

  protected static countInvestments(): void {
    this.m_clanInvest = new lumo.ClanInvestData();
    this.m_clanInvest.CountClanInvest();
    notify(lumo.ClanCommand.refresh_ClanInvestSelect);
    notify(lumo.ClanCommand.refresh_ClanInvestedList);
  }

  static GReqClanMemberInvestmentLogList(): void {
    const now = lumo.Utils.getServerTimeMill();
    if (this.req_log_time !== undefined && now - this.req_log_time < LOG_THROTTLE) return;
    this.req_log_time = now;
    request(ConfigProto.GReqClanMemberInvestmentLogList, {}, (answer) => this.GResClanMemberInvestmentLogList(answer));
  }

  static GResClanMemberInvestmentLogList({ list }: GResClanMemberInvestmentLogList): void {
    lumo.ClanInfo.InvestLogList = newestFirst(list);
    notify(lumo.ClanCommand.refresh_ClanInvestedLog);
  }

  static HandleClanCancelInvestment(rid: number | string) {
    const answered = (): void => {
      this.cancel_invest_id = Number(rid);
      this.GResWithdrawInvestment();
    };
    return request(
      ConfigProto.GReqWithdrawInvestment,
      { rid: Number(rid) },
      { answered, reads: () => this.GReqClanMemberInvestmentList() },
    );
  }

  static GResWithdrawInvestment(): void {
    const { ClanInfo } = lumo;
    const offer = ClanInfo.InvestedList.find(({ rid }) => rid === this.cancel_invest_id);
    ClanInfo.CashStorage += offer?.investment_cash ?? 0;
    ClanInfo.InvestedList = ClanInfo.InvestedList.filter((one) => one !== offer);
    this.countInvestments();
    this.GReqClanMemberInvestmentLogList();
  }

  static HandleGReqInvestmentEmailReply(decision: number) {
    const state = (this.invest_state = decision === 1 ? 1 : 0);
    return request(ConfigProto.GReqInvestmentEmailReply, { state }, () =>
      lumo.MessageTip.AddMessageInfo2Tag(state ? TEXT.offerAccepted : TEXT.offerRefused),
    );
  }

  // ── Purchase contest ───────────────────────────────────────────────────────────────────────────────────────────

  static GReqClanGroupBuyingView() {
    return request(ConfigProto.GReqClanGroupBuyingView, {}, (answer) =>
      notify(lumo.ClanCommand.refresh_ClanPurchasePanel, answer),
    );
  }

  static GReqGroupBuyingCompeteUI(type: number) {
    return request(ConfigProto.GReqClanGroupBuyingCompeteUI, { type }, (answer) => {
      if (isOpenMarket(type)) this.GResGroupBuyingCompeteUIData(answer);
    });
  }

  static GResGroupBuyingCompeteUIData({ list, top_three_list }: GResClanGroupBuyingCompeteUI): void {
    const occupied_arr: ClanPurchaseSeat[] = [];
    for (const seat of list) occupied_arr[seat.occupied] = seat;
    const rank = top_three_list.map(({ clanName, clanHead, score, type }) => ({
      clan_name: clanName,
      clan_head: clanHead,
      score,
      type,
    }));
    lumo.ClanInfo.GroupBuyingRank = { occupied_arr, rank };
    notify(lumo.ClanCommand.refresh_ClanPurchaseMessageSub);
  }

  static GReqGroupBuyingScoreRank(type: number) {
    return request(ConfigProto.GReqClanGroupBuyingScoreRank, { type }, (answer) => {
      if (isOpenMarket(type)) this.GResGroupBuyingScoreRankData(answer);
    });
  }

  static GResGroupBuyingScoreRankData(answer: GResClanGroupBuyingScoreRank): void {
    const clan_role_rank = answer.member_list.flatMap(({ rid, head_url, score }) => {
      const member = this.getMemberInfo(rid);
      if (!member) return [];
      const { head, nick, level, vip, position, hanger_id } = member;
      return [{ rid, head, head_url, nick, level, vip, position, score, hanger_id }];
    });
    lumo.ClanInfo.GroupBuying = {
      rank: answer.rank,
      score: answer.score,
      self_score: answer.self_score,
      self_rank: answer.self_rank,
      clan_score_rank: answer.clan_list,
      clan_role_rank,
    };
    notify(lumo.ClanCommand.refresh_ClanPurchaseMessageSub);
  }

  // ── Looking up ─────────────────────────────────────────────────────────────────────────────────────────────────

  static getMemberInfo(rid: number | string | null): ClanMemberRecord | null {
    return lumo.ClanInfo.GetClanUser(Number(rid));
  }

  static getTopClanMap(callback?: (answer: GResTopClanMap) => void) {
    return request(ConfigProto.GReqTopClanMap, {}, (answer) => callback?.(answer));
  }

  static getClanExpectIncome(callback?: (answer: GResClanExpectIncome) => void) {
    return request(ConfigProto.GReqClanExpectIncome, {}, (answer) => callback?.(answer));
  }

  static GReqClanConsumeLog(callback: (answer: GResClanConsumeLog) => void = () => {}) {
    return request(ConfigProto.GReqClanConsumeLog, {}, callback);
  }
}
