import { IEffectType } from '../anim/celebration/IEffectType.ts';
import { freshAtLogout } from '../core/atLogout.ts';
import { atMidnight } from '../core/atMidnight.ts';
import { AppConfig } from '../core/platform/AppConfig.ts';
import { type ArenaHours, arenaHours } from '../core/shared/clanHours.ts';
import {
  type ClanAdmission,
  ClanDonationLogType,
  ClanJoinDelay,
  ClanPosition,
  ClanRight,
  type ClanSkillType,
  PostChange,
} from '../core/shared/clanTypes.ts';
import { Config } from '../core/tables/Config.ts';
import { hasRow } from '../core/tables/hasRow.ts';
import { whereabouts } from '../core/whereabouts.ts';
import { notify, rich, text } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import { ConfigProto } from '../net/ConfigProto.ts';
import type * as Net from '../net/messages.ts';
import { type Failure, isWaiting, query, request } from '../net/request.ts';
import { CASH_UNIT, donationPoints } from './economy/formulas.ts';
import { figure, isOwn } from './economy/shown.ts';
import { ClanInfo } from './model/ClanInfo.ts';
import type { ClanInvestData } from './model/ClanInvestData.ts';
import { clanSetting } from './model/clanSetting.ts';
import type { ClanMemberRecord } from './model/records.ts';
import { storeClan } from './model/storeClan.ts';

const TEXT = {
  levelTooLow: 310014,
  applied: 730053,
  closed: 730054,
  leftThisOne: 730063,
  leftAnother: 730057,
  unknown: 'clan.unknownError',
  leftDistrict: 598913,
  thrownOutOfDistrict: 598914,
  handedOver: 310010,
  appointed: 310008,
  dismissed: 310009,
  expelled: 710002,
  anotherExpelled: 304009,
  autoMailSaved: 303393,
  rightsSaved: 301281,
  donated: 711205,
  offerAccepted: 360001,
  offerRefused: 360002,
};
const LOG_THROTTLE = 5000;

interface Allotment {
  rid: number;
  item_id: number;
  allot_num: number;
  expire_time: number;
}

const tell = (key: number | string, ...values: (string | number)[]): void =>
  lumo.MessageTip.AddMessageInfo(rich(key, ...values));
const asEntry = (clan: Net.ClanListing) => ({ ...clan, clan_name: clan.clan_name ?? '', nick: clan.nick ?? '' });
const newestFirst = <Entry extends { time: number }>(log: Entry[]): Entry[] => log.sort((a, b) => b.time - a.time);

/** An answer may come when the player has gone on to another market. */
const isOpenMarket = (type: number): boolean => type === lumo.ClanData.purchase_type_id;

/** All that is asked about the clan by more than one screen. `ClanInfo` keeps the answers. */
export class ClanMudule {
  /** The tab on which the hub opens next. */
  static INFO_TAG = 0;
  static SKILL_SELECT = 1;
  /** The next information answer opens the hub, or the list of clans. */
  static show_info_view = false;
  static ReceivedClanListNum = 0;
  static IsClanListBottom = false;
  /** A founding that is celebrated as soon as the clan can be shown. */
  static Init_Data: object | null = null;
  static m_clanInvest: ClanInvestData | null = null;
  static cancel_invest_id = 0;
  /** The last answer to an offer: 1 accepted, 0 refused. */
  static invest_state = 0;
  static req_log_time?: number = undefined;

  static {
    freshAtLogout(this);
    atMidnight(() => {
      // The markets begin anew.
      ClanInfo.GroupBuying = {};
      // The list of members follows the answer.
      if (ClanInfo.ClanId > 0) this.SendClanInfo();
      if (!this.m_clanInvest) return;
      this.GReqClanMemberInvestmentList();
      this.GReqClanMemberInvestmentLogList();
    });
  }

  // ── The own clan ───────────────────────────────────────────────────────────────────────────────────────────────

  static SendClanInfo() {
    const failed = (why: Failure): void => {
      if (this.show_info_view && why === 'silence') tell('request.unanswered');
      this.SetShowInfoView(false);
    };
    return request(ConfigProto.PRO_REQ_CLANINFO, {}, { answered: (answer) => this.GetRoleClanInfoRes(answer), failed });
  }

  /** Opens nothing: who has looked at the list of clans is at something else by now. */
  static readAnew() {
    return request(ConfigProto.PRO_REQ_CLANINFO, {}, (answer) => this.GetRoleClanInfoRes(answer, false));
  }

  static CheckJoinClan(): void {
    this.SetShowInfoView(true);
    this.SendClanInfo();
  }

  /** He has just joined it, or founded it. */
  static enter(clanId: number): void {
    ClanInfo.belongTo(clanId);
    this.CheckJoinClan();
  }

  static ShowInfoClan(): void {
    this.SetShowInfoView(false);
    this.SendClanInfo();
  }

  /** After an application or a founding without a good answer: who is in a clan by now is taken there. */
  static findOwnClan(): void {
    this.SetShowInfoView(false);
    this.SendClanInfo().for({}, ({ clan_id }) => clan_id && notify(lumo.ClanCommand.ClanInfoSubView));
  }

  static SetShowInfoView(opens: boolean): void {
    this.show_info_view = opens;
  }

  static SetConfigClanDetail(): void {
    ClanInfo.ConfigClanDetail = lumo.ClanUtil.getClanLevelConfig(ClanInfo.ClanLevel);
  }

  static GetRoleClanInfoRes(answer: Net.GResClanInfo, opens = this.show_info_view): void {
    const { ClanCommand, MapModel } = lumo;
    if (!answer.clan_id) {
      // Nobody may have heard how it ended, and the role may have told already that it has. Who had none is left in peace
      // with the list of clans.
      if (ClanInfo.ClanId || ClanInfo.ConfigClanDetail) this.endMembership(false);
      if (opens) notify(ClanCommand.ClanListPanel);
      return;
    }
    const hasJoined = !ClanInfo.ConfigClanDetail && !lumo.LoadControl.IS_LOADING;
    storeClan(answer);
    this.SetConfigClanDetail();
    // What he pays there depends on his clan.
    if (hasJoined) lumo.PurchaseModule.ReqPurchaseScan();
    this.settleRedPoints();
    const side = Number(Config.ClanDistrictLevel?.[answer.map_level]?.Size ?? 0);
    // The own district is looked up under 0 unless it is entered as a visitor.
    if (side) for (const key of [0, answer.clan_id]) MapModel.setMapSize(`${key}_${AppConfig.MAP_CITY_E}`, side, side);

    if (opens) notify(ClanCommand.ClanInfoSubView);
    this.show_info_view = false;
    this.celebrateFounding();
    this.SendClanSkillUI(answer.clan_id);
    this.SendClanUserList();
    if (ClanInfo.ImpeachmentState === 1) this.SendImpeachmentInfo();
  }

  /** Its push may come before the clan can be shown, or after. */
  static celebrateFounding(): void {
    if (!this.Init_Data || !ClanInfo.ConfigClanDetail) return;
    lumo.EffectManager.startupEffect(IEffectType.CreateClan, this.Init_Data);
    this.Init_Data = null;
  }

  static SendClanUserList() {
    return query(ConfigProto.PRO_REQ_ClAN_MEMBER_LIST, {}, (answer) => this.GetClanUserListRes(answer));
  }

  static GetClanUserListRes({ list: sent, vicepresidents, directors, impeachment }: Net.GResClanMemberList): void {
    // It may have left the server before a change that is shown already. That one's answer brings another.
    if (isWaiting(ConfigProto.GReqClanMemberFunction)) return;
    const list = sent.map((member) => ({ ...member, nick: member.nick ?? '' }));
    list.sort((a, b) => a.position - b.position || b.level - a.level);
    ClanInfo.ClanRoles = { list, vicepresidents, directors, JoinRoles: ClanInfo.ClanRoles.JoinRoles };
    ClanInfo.ImpeachmentState = impeachment;
    if (this.m_clanInvest) this.countInvestments();
    notify(lumo.ClanCommand.refresh_ClanMainView);
  }

  // ── Finding, joining, leaving ──────────────────────────────────────────────────────────────────────────────────

  static GetClanList(page = 1) {
    const options = { ...this.forThisList(this.ClanListRes) };
    return request(ConfigProto.PRO_REQ_CLAN_LIST, { current_num: page }, options);
  }

  /** Whoever opens a new list gets nothing that was asked for an earlier one. */
  private static forThisList<Answer>(take: (answer: Answer) => void) {
    const { ClanList } = lumo.ClanInfo;
    const answered = (answer: Answer): void => {
      if (ClanInfo.ClanList === ClanList) take.call(this, answer);
    };
    return { again: true, answered };
  }

  static ClanListRes({ list, total, can_create }: Net.GResClanList): void {
    this.ReceivedClanListNum += list.length;
    this.IsClanListBottom = this.ReceivedClanListNum >= total;
    ClanInfo.ClanList.push(...list.map(asEntry));
    ClanInfo.CanCreateClan = can_create;
    notify(lumo.ClanCommand.refresh_ClanListPanel);
  }

  static SendGReqClanSearch(clan_name: string) {
    return request(ConfigProto.PRO_REQ_CLAN_SEARCH, { clan_name }, this.forThisList(this.GetClanSearch));
  }

  static GetClanSearch({ list }: Net.GResClanSearch): void {
    ClanInfo.ClanList = list.map(asEntry);
    notify(lumo.ClanCommand.refresh_ClanListPanel);
  }

  static SendJoinClanRes(clanId: number): void {
    const level = clanSetting('Clan_Join_Need_Level');
    if (lumo.RoleData.CompanyLevel < level) return lumo.MessageTip.AddMessageError(text(TEXT.levelTooLow, level));
    const answered = (answer: Net.GResClanJoin): void => {
      if (!answer.clan_id) return explainDelay(answer, clanId);
      this.enter(answer.clan_id);
      lumo.MainTaskModule.CheckFinishTask('clanLevel');
    };
    request(ConfigProto.PRO_REQ_CLAN_JOIN, { clan_id: clanId }, { answered, reads: () => this.findOwnClan() });
  }

  static QuitClan() {
    const answered = (): void => this.GResClanExit();
    return request(ConfigProto.PRO_REQ_CLAN_EXIT, {}, { answered, reads: () => this.SendClanInfo() });
  }

  static GResClanExit(): void {
    this.endMembership(false);
  }

  /** Notices that he can no longer follow are gone, and only who has no clan is reminded of it. */
  private static settleRedPoints(): void {
    const { RedPoint, RedPointType, ToolBarCommand } = lumo;
    if (!ClanInfo.may(ClanRight.Verify)) RedPoint.removePoint(RedPointType.ClanVerify);
    if (!ClanInfo.ClanId) {
      for (const type of RedPoint.litTypes) {
        if (RedPoint.isClanRedPoint(type)) RedPoint.removePoint(type);
      }
    }
    notify(ToolBarCommand.UPDATE_RED_POINT_UI);
  }

  private static endMembership(isExpelled: boolean): void {
    const isLooking = ClanInfo.IsOpenClanView;
    ClanInfo.onClear();
    this.settleRedPoints();
    this.onClearData();
    this.onExitClan(isExpelled);
    lumo.PurchaseModule.ReqPurchaseScan();
    if (isLooking) lumo.UpManager.close();
  }

  /** What he held in the district stays with the clan. */
  static onClearData(): void {
    const { GameData, SceneData, StaffData } = lumo;
    for (const buildings of [GameData.ShopList, GameData.PublicList]) {
      for (const { map_type, building_id, building_type } of Object.values(buildings)) {
        if (map_type !== AppConfig.MAP_CITY_E) continue;
        StaffData.setLeisureByBuildingId(building_id, building_type);
        delete buildings[building_id];
      }
    }
    SceneData.clearBlockFromMap(AppConfig.MAP_CITY_E);
  }

  /** Takes him home, should he stand in the district. */
  static onExitClan(isExpelled = false): void {
    if (lumo.SceneData.MapType !== AppConfig.MAP_CITY_E || lumo.SceneData.isOnlyLook) return;
    this.onClearData();
    lumo.MapModel.initMapWithGame();
    tell(isExpelled ? TEXT.thrownOutOfDistrict : TEXT.leftDistrict);
  }

  // ── Posts ──────────────────────────────────────────────────────────────────────────────────────────────────────

  /** The clan and its members are read anew, whatever the answer. */
  static SendClanRoleManager(rid: number, state: PostChange, callback?: () => void) {
    const reads = () => this.SendClanInfo();
    const answered = (): void => {
      callback?.();
      reads();
    };
    return request(ConfigProto.GReqClanMemberFunction, { rid, state }, { answered, reads });
  }

  static GResClanSendMessageData({ rid, state }: Net.GResClanSendMessage): void {
    if (!isOwn(rid) && state !== PostChange.Expel) return;
    this.DealReturnData({ rid, state });
    // The clan's card names its president.
    if (state === PostChange.President) this.SendClanInfo();
  }

  static DealReturnData({ rid, state, nick = '' }: { rid: number; state: PostChange; nick?: string }): void {
    const isMe = isOwn(rid);
    if (state === PostChange.Changed) {
      if (isMe) this.SendClanInfo();
      return;
    }
    if (state === PostChange.Expel && isMe) return this.beExpelled();

    if (state === PostChange.Expel) {
      const member = ClanInfo.GetClanUser(rid);
      if (member) {
        ClanInfo.ClanRoles.list = ClanInfo.ClanRoles.list!.filter((other) => other !== member);
        ClanInfo.Count = ClanInfo.ClanRoles.list.length;
        tell(TEXT.anotherExpelled, member.nick);
      }
    } else {
      // The first four changes bear the number of the post that they give.
      const post = state as number as ClanPosition;
      ClanInfo.changePost(rid, post);
      if (isMe) ClanInfo.Position = post;
      else if (post === ClanPosition.President) ClanInfo.Position = ClanPosition.VicePresident;
      if (!isMe) announcePost(nick, post);
    }
    notify(lumo.ClanCommand.refresh_ClanMainView);
  }

  private static beExpelled(): void {
    // He may be told twice.
    if (!ClanInfo.ClanId) return;
    this.endMembership(true);
    tell(TEXT.expelled);
  }

  static SendImpeachmentInfo() {
    return query(ConfigProto.GReqClanImpeachmentPresidentInfo, {}, (answer) =>
      this.GetClanImpeachmentPresidentInfo(answer),
    );
  }

  static GetClanImpeachmentPresidentInfo(answer: Net.GResClanImpeachmentPresidentInfo): void {
    const save_time = Math.floor(lumo.Utils.getServerTime());
    ClanInfo.ImpeachmentData = { ...answer, initiator_nick: answer.initiator_nick ?? '', save_time };
    notify(lumo.ClanCommand.refresh_ImpeachmentView);
  }

  // ── Administration ─────────────────────────────────────────────────────────────────────────────────────────────

  static ReqClanMemberVerifyList() {
    return query(ConfigProto.GReqClanVerifyUI, {}, ({ list }) => {
      ClanInfo.ClanRoles.JoinRoles = list;
      notify(lumo.ClanCommand.refresh_ClanMemberVerifyView);
      notify(lumo.ClanCommand.refresh_ClanInfoSubView);
    });
  }

  static ReqModifyClanMemberVerifySetting(verify_type: ClanAdmission) {
    const answered = (): void => {
      ClanInfo.MemberVerifySetting = verify_type;
      notify(lumo.ClanCommand.refresh_ClanMemberVerifyView);
    };
    const reads = () => this.SendClanInfo();
    return request(ConfigProto.GReqClanVerifySetting, { verify_type }, { answered, reads });
  }

  static editClanQQNumber(qq_number: number, callback?: () => void, target?: unknown) {
    const answered = (): void => {
      ClanInfo.QQNumber = qq_number;
      callback?.call(target);
    };
    return request(ConfigProto.GReqEditClanQQNumber, { qq_number }, { answered, reads: () => this.SendClanInfo() });
  }

  static getClanRulesList() {
    return query(ConfigProto.GReqClanRulesList, {}, ({ list }) => {
      ClanInfo.RulesList = list;
      notify(lumo.ClanCommand.refresh_ClanRulesPanel);
    });
  }

  static editClanRules(list: Net.ClanRule[]) {
    return request(ConfigProto.GReqEditClanRules, { list }, () => {
      ClanInfo.RulesList = list;
      notify(lumo.ClanCommand.refresh_ClanRulesPanel, { type: 0 });
    });
  }

  static GReqClanAutoMailList() {
    return query(ConfigProto.GReqClanAutoMailList, {}, (answer) =>
      notify(lumo.ClanCommand.refresh_ClanAutoMailView, answer),
    );
  }

  static GReqClanEditClanAutoMail(list: Net.ClanAutoMail[]) {
    return request(ConfigProto.GReqEditClanAutoMail, { list }, () => tell(TEXT.autoMailSaved));
  }

  static GReqSetClanPermission(vice_president_permission: number, director_permission: number) {
    const answered = (): void => {
      ClanInfo.routinePower = vice_president_permission;
      ClanInfo.vicePower = director_permission;
      tell(TEXT.rightsSaved);
    };
    const masks = { vice_president_permission, director_permission };
    return request(ConfigProto.GReqSetClanPermission, masks, { answered, reads: () => this.SendClanInfo() });
  }

  // ── Skills ─────────────────────────────────────────────────────────────────────────────────────────────────────

  static SendClanSkillUI(_clanId?: number) {
    return query(ConfigProto.PRO_REQ_CLAN_SKILLUI, {}, (answer) => this.GetClanSkillUI(answer));
  }

  /** Tells nobody: the skills' tab may be animating the records that these replace. */
  static GetClanSkillUI({ list }: Net.GResClanSkillUI): void {
    ClanInfo.ClanSkill = list;
    this.SetConfigClanDetail();
  }

  static SendClanSkillUP(type: ClanSkillType, money: number) {
    const answered = () => this.GResClanSkillUp(money);
    const reads = () => [this.SendClanInfo(), this.SendClanSkillUI()];
    return request(ConfigProto.GReqClanSkillUP, { type, money }, { answered, reads });
  }

  static GResClanSkillUp(money: number): void {
    ClanInfo.SkillDonationToday += money;
    ClanInfo.CashStorage -= money;
    notify(lumo.ClanCommand.refresh_ClanSkillUI);
  }

  static GReqClanSkillDonateLog(type: ClanSkillType, callback?: (answer: Net.GResClanSkillDonateLog) => void) {
    return query(ConfigProto.GReqClanSkillDonateLog, { type }, (answer) => callback?.(answer));
  }

  // ── Donations and the warehouse ────────────────────────────────────────────────────────────────────────────────

  static ReqDonationLog(type: ClanDonationLogType) {
    return query(ConfigProto.GReqClanAllLog, { type }, (answer) => this.GetClanAllLogRes(answer));
  }

  static GetClanAllLogRes({ type, log }: Net.GResClanAllLog): void {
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
  static GResClanDonation({ number, demote_rid, promote_director }: Net.GResClanDonation): void {
    const cash = CASH_UNIT * number;
    const points = donationPoints(cash, Config.ClanLevel[ClanInfo.ClanLevel]?.DonateRate ?? 0);
    tell(TEXT.donated, figure(cash), points);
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
      this.SendClanUserList();
    }
    lumo.MainTaskModule.CheckFinishTask(lumo.TaskKey.clanDonation);
  }

  static ReqClanWarehouse() {
    return query(ConfigProto.GReqClanWarehouse, {}, (answer) => this.GetWarehouseRes(answer));
  }

  static GetWarehouseRes({ list }: Net.GResClanWarehouse): void {
    ClanInfo.ClanBag = list;
    notify(lumo.ClanCommand.refresh_ClanWarehouseItemListView);
    notify(lumo.ClanCommand.refresh_ClanWarehouseAllotView);
  }

  static ReqAllotItem({ rid, item_id, allot_num, expire_time }: Allotment) {
    const answered = (): void => {
      const stack = ClanInfo.ClanBag.find((one) => one.item_id === item_id && one.expire_time === expire_time);
      if (stack) stack.number -= allot_num;
      ClanInfo.spendPoints(rid, allot_num * Config.Item[item_id].GiveNeedPoint);
      notify(lumo.ClanCommand.allowSucceed, allot_num);
    };
    const fields = { rid, item_id, number: allot_num, expire_time };
    // Another officer may have been quicker to spend his points.
    const reads = () => [this.ReqClanWarehouse(), this.SendClanInfo()];
    return request(ConfigProto.GReqClanAllotItems, fields, { answered, reads });
  }

  static CarClanOpenReq() {
    return query(ConfigProto.GReqCarClanOpen, {}, (answer) => this.CarClanOpenResp(answer));
  }

  static CarClanOpenResp({ car_list }: Net.GResCarClanOpen): void {
    ClanInfo.ClanCar = car_list.filter(hasRow('Car', 'car_id'));
    notify(lumo.ClanCommand.refresh_ClanWarehouseCarList);
    notify(lumo.ClanCommand.refresh_ClanWarehouseAllotCarView);
  }

  // ── Silver exchange ────────────────────────────────────────────────────────────────────────────────────────────

  static ReqSilverExchangeUI() {
    return query(ConfigProto.GReqClanSilverExchangeUI, {}, (answer) => this.GetClanSilverExchangeUIRes(answer));
  }

  static GetClanSilverExchangeUIRes(answer: Net.GResClanSilverExchangeUI): void {
    ClanInfo.SilverExchangeNumber = answer.number;
    ClanInfo.SilverDonationNum = answer.donation_num;
    ClanInfo.SilverNum = answer.silver_num;
    ClanInfo.SilverResidueDonation = answer.residue_donation;
    ClanInfo.SilverOperation_time = answer.operation_time;
    notify(lumo.ClanCommand.refresh_ClanSilverExchangeView);
  }

  // ── Investment ─────────────────────────────────────────────────────────────────────────────────────────────────

  static GReqClanMemberInvestmentList(callback?: () => void) {
    return query(ConfigProto.GReqClanMemberInvestmentList, {}, (answer) => {
      this.GResClanMemberInvestmentList(answer);
      callback?.();
    });
  }

  static GResClanMemberInvestmentList({ total_dividend, investment_list }: Net.GResClanMemberInvestmentList): void {
    ClanInfo.TotalDividend = total_dividend;
    ClanInfo.InvestedList = investment_list;
    this.countInvestments();
  }

  private static countInvestments(): void {
    this.m_clanInvest = new lumo.ClanInvestData();
    this.m_clanInvest.CountClanInvest();
    notify(lumo.ClanCommand.refresh_ClanInvestSelect);
    notify(lumo.ClanCommand.refresh_ClanInvestedList);
  }

  static GReqClanMemberInvestmentLogList(): void {
    const now = lumo.Utils.getServerTimeMill();
    const isRecent = this.req_log_time !== undefined && now - this.req_log_time < LOG_THROTTLE;
    if (isRecent && !whereabouts.isRenewing) return;
    this.req_log_time = now;
    request(
      ConfigProto.GReqClanMemberInvestmentLogList,
      {},
      {
        again: true,
        shows: (answer) => this.GResClanMemberInvestmentLogList(answer),
        failed: () => (this.req_log_time = undefined),
      },
    );
  }

  static GResClanMemberInvestmentLogList({ list }: Net.GResClanMemberInvestmentLogList): void {
    ClanInfo.InvestLogList = newestFirst(list);
    notify(lumo.ClanCommand.refresh_ClanInvestedLog);
  }

  static HandleClanCancelInvestment(rid: number | string) {
    const answered = (): void => {
      this.cancel_invest_id = Number(rid);
      this.GResWithdrawInvestment();
    };
    const reads = () => this.GReqClanMemberInvestmentList();
    return request(ConfigProto.GReqWithdrawInvestment, { rid: Number(rid) }, { answered, reads });
  }

  static GResWithdrawInvestment(): void {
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
    return query(ConfigProto.GReqClanGroupBuyingView, {}, (answer) =>
      notify(lumo.ClanCommand.refresh_ClanPurchasePanel, answer),
    );
  }

  static GReqGroupBuyingCompeteUI(type: number) {
    return query(ConfigProto.GReqClanGroupBuyingCompeteUI, { type }, (answer) => {
      if (isOpenMarket(type)) this.GResGroupBuyingCompeteUIData(answer);
    });
  }

  static GResGroupBuyingCompeteUIData({ list, top_three_list }: Net.GResClanGroupBuyingCompeteUI): void {
    const occupied_arr: Net.ClanPurchaseSeat[] = [];
    for (const seat of list) occupied_arr[seat.occupied] = seat;
    const rank = top_three_list.map(({ clanName, clanHead, score, type }) => ({
      clan_name: clanName,
      clan_head: clanHead,
      score,
      type,
    }));
    ClanInfo.GroupBuyingRank = { occupied_arr, rank };
    notify(lumo.ClanCommand.refresh_ClanPurchaseMessageSub);
  }

  static GReqGroupBuyingScoreRank(type: number) {
    return query(ConfigProto.GReqClanGroupBuyingScoreRank, { type }, (answer) => {
      if (isOpenMarket(type)) this.GResGroupBuyingScoreRankData(answer);
    });
  }

  static GResGroupBuyingScoreRankData(answer: Net.GResClanGroupBuyingScoreRank): void {
    const clan_role_rank = answer.member_list.flatMap(({ rid, head_url, score }) => {
      const member = this.getMemberInfo(rid);
      if (!member) return [];
      const { head, nick, level, vip, position, hanger_id } = member;
      return [{ rid, head, head_url, nick, level, vip, position, score, hanger_id }];
    });
    const { rank, score, self_score, self_rank, clan_list: clan_score_rank } = answer;
    ClanInfo.GroupBuying = { rank, score, self_score, self_rank, clan_score_rank, clan_role_rank };
    notify(lumo.ClanCommand.refresh_ClanPurchaseMessageSub);
  }

  // ── Contests ───────────────────────────────────────────────────────────────────────────────────────────────────

  static GReqClanActivityOccupied() {
    return query(ConfigProto.GReqClanActivityOccupied, {}, ({ arena, group_buy, land_mark }) => {
      ClanInfo.ArenaOccupied = arena;
      ClanInfo.GroupBuyOccupied = group_buy;
      ClanInfo.LandMarkOccupied = land_mark;
      notify(lumo.ClanCommand.refresh_ClanActivitySubView);
    });
  }

  static GReqClanGveList() {
    return query(ConfigProto.GReqClanGveList, {}, ({ list }) =>
      notify(lumo.ClanCommand.refresh_TeamAthleticsSubView, list),
    );
  }

  static GReqGveStage(stage: number, callback?: () => void) {
    const shows = (answer: Net.GResClanGveStage): void => this.GetGveStage(answer);
    return request(ConfigProto.GReqClanGveStage, { stage: Number(stage) }, { shows, answered: () => callback?.() });
  }

  static GetGveStage({ push_cd, ...record }: Net.GResClanGveStage): void {
    ClanInfo.GveData = record;
    ClanInfo.PushCD = push_cd;
    notify(lumo.ClanCommand.refresh_TeamAthleticsSubView, record);
  }

  static GReqStaffSetPosition(staffId: number, position: number, _slot = 0, moveCards = 0) {
    return lumo.StaffSeating.seatInTeam(staffId, position, moveCards, {
      answered: () => lumo.StaffModule.GReqStaffCapability(),
      failed: () => notify(lumo.ClanCommand.refresh_EditTeamSubView, undefined),
    });
  }

  static IsClanBattleOpen(): ArenaHours {
    return arenaHours(String(Config.SystemStr.Clan_Battle_Time?.Value ?? ''), lumo.Utils.getServerTime());
  }

  static GReqClanArenaView() {
    return query(ConfigProto.GReqClanArenaView, {}, ({ info, time, buy_time }) => {
      const { ClanArenaData } = lumo;
      // An open matching view rests on its level's record, so the records stay and take the new figures.
      const known = (type: number) => ClanArenaData.ClanArenaInfo?.find((level) => level.type === type);
      ClanArenaData.ClanArenaInfo = info.map((level) => Object.assign(known(level.type) ?? level, level));
      ClanArenaData.SearchTime = time;
      ClanArenaData.BuyTimes = buy_time;
      notify(lumo.ClanCommand.refresh_ClanAreanLevelList);
    });
  }

  static GReqClanArenaSearch(type: number, answered: (found: Net.GResClanArenaSearch) => void = () => {}) {
    return request(ConfigProto.GReqClanArenaSearch, { type }, { answered, reads: () => this.GReqClanArenaView() });
  }

  static GReqClanArenaRob(type: number, position: number, answered: (fight: Net.GResClanArenaRob) => void = () => {}) {
    const reads = () => this.GReqClanArenaView();
    return request(ConfigProto.GReqClanArenaRob, { type, position }, { answered, reads });
  }

  static GReqClanArenaBuy(callback?: () => void) {
    const answered = ({ time, buy_time }: Net.GResClanArenaBuy): void => {
      lumo.ClanArenaData.SearchTime = time;
      lumo.ClanArenaData.BuyTimes = buy_time;
      callback?.();
    };
    return request(ConfigProto.GReqClanArenaBuy, {}, { answered, reads: () => this.GReqClanArenaView() });
  }

  static GReqClanArenaRank() {
    return query(ConfigProto.GReqClanArenaRank, { type: lumo.ClanArenaData.currClanLevel }, ({ clan_list }) => {
      lumo.ClanArenaData.clanScoreList = clan_list;
    });
  }

  // ── Looking up ─────────────────────────────────────────────────────────────────────────────────────────────────

  static getMemberInfo(rid: number | string | null): ClanMemberRecord | null {
    return ClanInfo.GetClanUser(Number(rid));
  }

  static getTopClanMap(callback?: (answer: Net.GResTopClanMap) => void) {
    return query(ConfigProto.GReqTopClanMap, {}, (answer) => callback?.(answer));
  }

  static getClanExpectIncome(callback?: (answer: Net.GResClanExpectIncome) => void) {
    return query(ConfigProto.GReqClanExpectIncome, {}, (answer) => callback?.(answer));
  }

  static GReqClanConsumeLog(callback: (answer: Net.GResClanConsumeLog) => void = () => {}) {
    return request(ConfigProto.GReqClanConsumeLog, {}, callback);
  }
}

function explainDelay({ type, end_time, last_clan_id }: Net.GResClanJoin, wanted: number): void {
  if (type === ClanJoinDelay.Applied) return tell(TEXT.applied);
  if (type === ClanJoinDelay.Closed) return tell(TEXT.closed);
  if (type !== ClanJoinDelay.LeftLately) return tell(TEXT.unknown);
  const wait = end_time - lumo.Utils.getServerTime();
  if (wait > 0) tell(last_clan_id === wanted ? TEXT.leftThisOne : TEXT.leftAnother, lumo.Utils.formatTime(wait));
}

function announcePost(nick: string, post: ClanPosition): void {
  if (post === ClanPosition.President) tell(TEXT.handedOver, nick);
  else if (post === ClanPosition.Member) tell(TEXT.dismissed, nick);
  else tell(TEXT.appointed, nick, ClanInfo.getPosition(post));
}
