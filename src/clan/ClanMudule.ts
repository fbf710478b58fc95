import { IEffectType } from '../anim/celebration/IEffectType.ts';
import { atLogout } from '../core/atLogout.ts';
import { atMidnight } from '../core/atMidnight.ts';
import { AppConfig } from '../core/platform/AppConfig.ts';
import { type ClanAdmission, ClanJoinDelay, ClanPosition, ClanRight, PostChange } from '../core/shared/clanTypes.ts';
import { Config } from '../core/tables/Config.ts';
import { notify, rich, text } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import { ConfigProto } from '../net/ConfigProto.ts';
import type * as Net from '../net/messages.ts';
import { isWaiting, request } from '../net/request.ts';
import { ClanEconomy } from './ClanEconomy.ts';
import { isOwn } from './economy/shown.ts';
import { clanSetting } from './model/clanSetting.ts';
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
};

const tell = (key: number | string, ...values: (string | number)[]): void =>
  lumo.MessageTip.AddMessageInfo(rich(key, ...values));
const asEntry = (clan: Net.ClanListing) => ({ ...clan, clan_name: clan.clan_name ?? '', nick: clan.nick ?? '' });

/** The clan's requests. Here are those of membership and administration; it inherits the economy and the contests. */
export class ClanMudule extends ClanEconomy {
  /** The tab on which the hub opens next. */
  static INFO_TAG = 0;
  static SKILL_SELECT = 1;
  /** The next information answer opens the hub, or the list of clans. */
  static show_info_view = false;
  static ReceivedClanListNum = 0;
  static IsClanListBottom = false;
  /** A founding that is celebrated as soon as the clan can be shown. */
  static Init_Data: object | null = null;

  static {
    atLogout(() => {
      this.INFO_TAG = 0;
      this.SKILL_SELECT = 1;
      this.show_info_view = false;
      this.Init_Data = this.m_clanInvest = null;
    });
    atMidnight(() => {
      // The markets begin anew.
      lumo.ClanInfo.GroupBuying = {};
      // The list of members follows the answer.
      if (lumo.ClanInfo.ClanId > 0) this.SendClanInfo();
      if (!this.m_clanInvest) return;
      this.GReqClanMemberInvestmentList();
      this.GReqClanMemberInvestmentLogList();
    });
  }

  // ── The own clan ───────────────────────────────────────────────────────────────────────────────────────────────

  static SendClanInfo() {
    return request(
      ConfigProto.PRO_REQ_CLANINFO,
      {},
      { answered: (answer) => this.GetRoleClanInfoRes(answer), failed: () => this.SetShowInfoView(false) },
    );
  }

  /** Opens nothing: who has looked at the list of clans is at something else by now. */
  static readAnew() {
    return request(ConfigProto.PRO_REQ_CLANINFO, {}, (answer) => this.GetRoleClanInfoRes(answer, false));
  }

  static CheckJoinClan(): void {
    this.SetShowInfoView(true);
    this.SendClanInfo();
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
    lumo.ClanInfo.ConfigClanDetail = lumo.ClanUtil.getClanLevelConfig(lumo.ClanInfo.ClanLevel);
  }

  static GetRoleClanInfoRes(answer: Net.GResClanInfo, opens = this.show_info_view): void {
    const { ClanCommand, ClanInfo, MapModel } = lumo;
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
    if (!this.Init_Data || !lumo.ClanInfo.ConfigClanDetail) return;
    lumo.EffectManager.startupEffect(IEffectType.CreateClan, this.Init_Data);
    this.Init_Data = null;
  }

  static SendClanUserList() {
    return request(ConfigProto.PRO_REQ_ClAN_MEMBER_LIST, {}, (answer) => this.GetClanUserListRes(answer));
  }

  static GetClanUserListRes({ list: sent, vicepresidents, directors, impeachment }: Net.GResClanMemberList): void {
    const { ClanInfo } = lumo;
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
    return request(ConfigProto.PRO_REQ_CLAN_LIST, { current_num: page }, this.forThisList(this.ClanListRes));
  }

  /** Whoever opens a new list gets nothing that was asked for an earlier one. */
  private static forThisList<Answer>(take: (answer: Answer) => void) {
    const { ClanList } = lumo.ClanInfo;
    const answered = (answer: Answer): void => {
      if (lumo.ClanInfo.ClanList === ClanList) take.call(this, answer);
    };
    return { again: true, answered };
  }

  static ClanListRes({ list, total, can_create }: Net.GResClanList): void {
    this.ReceivedClanListNum += list.length;
    this.IsClanListBottom = this.ReceivedClanListNum >= total;
    lumo.ClanInfo.ClanList.push(...list.map(asEntry));
    lumo.ClanInfo.CanCreateClan = can_create;
    notify(lumo.ClanCommand.refresh_ClanListPanel);
  }

  static SendGReqClanSearch(clan_name: string) {
    return request(ConfigProto.PRO_REQ_CLAN_SEARCH, { clan_name }, this.forThisList(this.GetClanSearch));
  }

  static GetClanSearch({ list }: Net.GResClanSearch): void {
    lumo.ClanInfo.ClanList = list.map(asEntry);
    notify(lumo.ClanCommand.refresh_ClanListPanel);
  }

  static SendJoinClanRes(clanId: number): void {
    const level = clanSetting('Clan_Join_Need_Level');
    if (lumo.RoleData.CompanyLevel < level) return lumo.MessageTip.AddMessageError(text(TEXT.levelTooLow, level));
    const answered = (answer: Net.GResClanJoin): void => {
      if (!answer.clan_id) return explainDelay(answer, clanId);
      lumo.ClanInfo.ClanId = answer.clan_id;
      this.CheckJoinClan();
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
    const { ClanInfo, RedPoint, RedPointType, ToolBarCommand } = lumo;
    if (!ClanInfo.may(ClanRight.Verify)) RedPoint.removePoint(RedPointType.ClanVerify);
    if (!ClanInfo.ClanId) {
      for (const type of RedPoint.litTypes) {
        if (RedPoint.isClanRedPoint(type)) RedPoint.removePoint(type);
      }
    }
    notify(ToolBarCommand.UPDATE_RED_POINT_UI);
  }

  private static endMembership(isExpelled: boolean): void {
    const isLooking = lumo.ClanInfo.IsOpenClanView;
    lumo.ClanInfo.onClear();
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
    const { ClanInfo } = lumo;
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
      changePost(rid, post);
      if (isMe) ClanInfo.Position = post;
      else if (post === ClanPosition.President) ClanInfo.Position = ClanPosition.VicePresident;
      if (!isMe) announcePost(nick, post);
    }
    notify(lumo.ClanCommand.refresh_ClanMainView);
  }

  private static beExpelled(): void {
    // He may be told twice.
    if (!lumo.ClanInfo.ClanId) return;
    this.endMembership(true);
    tell(TEXT.expelled);
  }

  static SendImpeachmentInfo() {
    return request(ConfigProto.GReqClanImpeachmentPresidentInfo, {}, (answer) =>
      this.GetClanImpeachmentPresidentInfo(answer),
    );
  }

  static GetClanImpeachmentPresidentInfo(answer: Net.GResClanImpeachmentPresidentInfo): void {
    const save_time = Math.floor(lumo.Utils.getServerTime());
    lumo.ClanInfo.ImpeachmentData = { ...answer, initiator_nick: answer.initiator_nick ?? '', save_time };
    notify(lumo.ClanCommand.refresh_ImpeachmentView);
  }

  // ── Administration ─────────────────────────────────────────────────────────────────────────────────────────────

  static ReqClanMemberVerifyList() {
    return request(ConfigProto.GReqClanVerifyUI, {}, ({ list }) => {
      lumo.ClanInfo.ClanRoles.JoinRoles = list;
      notify(lumo.ClanCommand.refresh_ClanMemberVerifyView);
      notify(lumo.ClanCommand.refresh_ClanInfoSubView);
    });
  }

  static ReqModifyClanMemberVerifySetting(verify_type: ClanAdmission) {
    const answered = (): void => {
      lumo.ClanInfo.MemberVerifySetting = verify_type;
      notify(lumo.ClanCommand.refresh_ClanMemberVerifyView);
    };
    const reads = () => this.SendClanInfo();
    return request(ConfigProto.GReqClanVerifySetting, { verify_type }, { answered, reads });
  }

  static editClanQQNumber(qq_number: number, callback?: () => void, target?: unknown) {
    const answered = (): void => {
      lumo.ClanInfo.QQNumber = qq_number;
      callback?.call(target);
    };
    return request(ConfigProto.GReqEditClanQQNumber, { qq_number }, { answered, reads: () => this.SendClanInfo() });
  }

  static getClanRulesList() {
    return request(ConfigProto.GReqClanRulesList, {}, ({ list }) => {
      lumo.ClanInfo.RulesList = list;
      notify(lumo.ClanCommand.refresh_ClanRulesPanel);
    });
  }

  static editClanRules(list: Net.ClanRule[]) {
    return request(ConfigProto.GReqEditClanRules, { list }, () => {
      lumo.ClanInfo.RulesList = list;
      notify(lumo.ClanCommand.refresh_ClanRulesPanel, { type: 0 });
    });
  }

  static GReqClanAutoMailList() {
    return request(ConfigProto.GReqClanAutoMailList, {}, (answer) =>
      notify(lumo.ClanCommand.refresh_ClanAutoMailView, answer),
    );
  }

  static GReqClanEditClanAutoMail(list: Net.ClanAutoMail[]) {
    return request(ConfigProto.GReqEditClanAutoMail, { list }, () => tell(TEXT.autoMailSaved));
  }

  static GReqSetClanPermission(vice_president_permission: number, director_permission: number) {
    const answered = (): void => {
      lumo.ClanInfo.routinePower = vice_president_permission;
      lumo.ClanInfo.vicePower = director_permission;
      tell(TEXT.rightsSaved);
    };
    const masks = { vice_president_permission, director_permission };
    return request(ConfigProto.GReqSetClanPermission, masks, { answered, reads: () => this.SendClanInfo() });
  }
}

function explainDelay({ type, end_time, last_clan_id }: Net.GResClanJoin, wanted: number): void {
  if (type === ClanJoinDelay.Applied) return tell(TEXT.applied);
  if (type === ClanJoinDelay.Closed) return tell(TEXT.closed);
  if (type !== ClanJoinDelay.LeftLately) return tell(TEXT.unknown);
  const wait = end_time - lumo.Utils.getServerTime();
  if (wait > 0) tell(last_clan_id === wanted ? TEXT.leftThisOne : TEXT.leftAnother, lumo.Utils.formatTime(wait));
}

/** In the list of members, and in its counts of officers. */
function changePost(rid: number, post: ClanPosition): void {
  const roster = lumo.ClanInfo.ClanRoles;
  const member = lumo.ClanInfo.GetClanUser(rid);
  if (!member || !roster.list) return;
  for (const other of roster.list) {
    if (post === ClanPosition.President && other.position === post) other.position = ClanPosition.VicePresident;
  }
  member.position = post;
  const holders = (wanted: ClanPosition): number => roster.list!.filter(({ position }) => position === wanted).length;
  roster.vicepresidents = holders(ClanPosition.VicePresident);
  roster.directors = holders(ClanPosition.Director);
}

function announcePost(nick: string, post: ClanPosition): void {
  if (post === ClanPosition.President) tell(TEXT.handedOver, nick);
  else if (post === ClanPosition.Member) tell(TEXT.dismissed, nick);
  else tell(TEXT.appointed, nick, lumo.ClanInfo.getPosition(post));
}
