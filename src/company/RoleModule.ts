import type {
  CarportCar,
  GResCarportOpen,
  GResDreamVisit,
  GResDreamVisitList,
  GResDreamVisitReward,
  GResHangerList,
  GResPersonalCash,
  GResReceiveCarList,
  GResTitle,
  GResTitleList,
  GResUseHanger,
  RoleTitle,
  VipCode,
  Visitor,
} from '../net/messages.ts';
import { freshAtLogout } from '../core/atLogout.ts';
import { atMidnight } from '../core/atMidnight.ts';
import { dictionary } from '../core/tables/KeyedTable.ts';
import { whereabouts } from '../core/whereabouts.ts';
import { notify, rich, text } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import { query, request } from '../net/request.ts';

const TEXT = {
  failed: 123,
  useFailed: 27007,
  frameOwned: 107006,
  frameAgain: 107007,
  sure: 720251,
  usualGreeting: 731412,
  effectChanged: 731425,
  greetingChanged: 731494,
  welcome: 731495,
  alreadyThere: 731496,
  visitLater: 731497,
  cardTitle: 741701,
  noCard: 741711,
  beginCard: 741712,
  replaceCard: 741713,
  extendCard: 741714,
  lowerCard: 741717,
  itemNames: 900000,
};
/** A page with fewer visitors is the last, and is asked for again. */
const VISITORS_PER_PAGE = 10;
/** The finer editions of a car are numbered in steps of this above it. */
const CAR_EDITION_STEP = 50;
const FRAME_WORN = 1;
const FRAME_FOR_GOOD = -1;

/** A stack of the bag. */
interface Stack {
  item_id: number;
  expire_time?: number;
}

/** A title the player has, or could put in use now. */
export type TitleRecord = RoleTitle & { canActivate?: boolean };

export interface HeadWindow {
  itemID: number;
  hanger_id: number;
  expiryTime: number;
  unlock: boolean;
}

/** The role's own things that come and go: cars, titles, head windows, personal cash, and visitors of the company. */
export class RoleModule {
  /** The unread first, then the newest. */
  static ProcessCode_list: VipCode[] = [];
  static can_share_code = true;

  static company_visit_map = dictionary<Visitor>();
  static company_visit_list: Visitor[] = [];
  static company_visit_page = 0;
  /** What other players read when they visit. */
  static greetings = '';
  static visit_traffic = 0;
  /** Somebody came since the player last looked. */
  static has_new_visitor = false;

  /** By "type_index". */
  static titleList = dictionary<TitleRecord>();
  static costellation_building: number[] = [];
  static headWindow: HeadWindow[] = [];

  static {
    // The new day's lucky car.
    atMidnight(() => this.CarportOpenReq());
  }

  static readonly clear = freshAtLogout(this);

  // ── Visits ───────────────────────────────────────────────────────────────────────────────────────────────────

  static hasNewVisitor(_notice?: unknown): void {
    this.has_new_visitor = true;
    lumo.MapBlockManager.updateBoard();
  }

  /** Whether the player has to wait before the next visit. */
  static checkCompanyVisitCd(): boolean {
    return Number(lumo.RoleData.RoleDetail?.dream_visit_cd) > lumo.Utils.getServerTime();
  }

  /** Goes to another player's town: to the company building, or to a given block. */
  static GReqDreamVisit(rid: number | string, x = -1, y = -1): void {
    const { MessageTip, Utils } = lumo;
    if (Number(rid) === lumo.SceneData.visitId) {
      MessageTip.AddMessageInfo2Tag(TEXT.alreadyThere);
      return;
    }
    const wait = Number(lumo.RoleData.RoleDetail?.dream_visit_cd) - Utils.getServerTime();
    if (wait > 0) {
      MessageTip.AddMessageInfo(rich(TEXT.visitLater, Utils.formatTime3(wait)));
      return;
    }
    whereabouts.move();
    request(
      lumo.ConfigProto.GReqDreamVisit,
      { other_rid: Number(rid) },
      {
        answered: (answer) => this.GResDreamVisit(answer, { x, y }),
        addsTo: () => lumo.RoleData.RoleDetail?.dream_visit_cd,
        done: () => this.markVisited(Number(rid)),
        reads: () => lumo.RoleData.reload(),
      },
    );
  }

  private static markVisited(rid: number): void {
    const visitor = this.company_visit_map[rid];
    if (!visitor || visitor.is_visit) return;
    visitor.is_visit = true;
    notify(lumo.RoleCommand.ROLE_VIP_VISIT_REFRESH);
  }

  static GResDreamVisit(answer: GResDreamVisit, { x, y } = { x: -1, y: -1 }): void {
    const { RoleData, Utils, Config } = lumo;
    const { RoleDetail: detail } = RoleData;
    if (detail) {
      const from = Math.max(detail.dream_visit_cd, Utils.getServerTime());
      detail.dream_visit_cd = from + Number(Config.CompanySystem.Visit_Cd?.Value ?? 0);
      detail.dream_prestige_count = answer.dream_prestige_count;
    }
    this.markVisited(answer.other_rid);
    const visit = { ...answer, greetings: answer.greetings || text(TEXT.usualGreeting), x, y };
    const prestige = Math.max(1, RoleData.VipLevel) * RoleData.CompanyLevel;
    const welcome = answer.state ? rich(TEXT.welcome, answer.nick ?? '', prestige) : '';
    lumo.SceneData.visitMap(visit, () => welcome && lumo.MessageTip.AddMessageInfo(welcome));
    notify(lumo.ToolBarCommand.ResetBtn);
  }

  static GReqDreamVisitReward(rid: number | string): void {
    const answered = (answer: GResDreamVisitReward): void => this.GResDreamVisitReward(answer);
    const reads = (): void => lumo.RoleData.reload();
    request(lumo.ConfigProto.GReqDreamVisitReward, { other_rid: Number(rid) }, { answered, reads });
  }

  static GResDreamVisitReward({ prestige }: GResDreamVisitReward, shows = true): void {
    const { RoleData, MoneyTypeConfig } = lumo;
    RoleData.PrestigeExp += prestige;
    if (RoleData.RoleDetail) RoleData.RoleDetail.dream_prestige_count++;
    if (shows) flyIn(MoneyTypeConfig.REPUTATION, prestige);
  }

  static GReqDreamVisitList(page: number) {
    return request(lumo.ConfigProto.GReqDreamVisitList, { page }, { answered: (answer) => this.takeVisitors(answer) });
  }

  private static takeVisitors({ visit_list, visit_traffic, greetings }: GResDreamVisitList): void {
    for (const visitor of visit_list) this.company_visit_map[visitor.visitor_rid] = visitor;
    this.company_visit_list = Object.values(this.company_visit_map);
    this.visit_traffic = visit_traffic;
    this.greetings = greetings ?? '';
    notify(lumo.RoleCommand.ROLE_VIP_VISIT_REFRESH);
    if (visit_list.length >= VISITORS_PER_PAGE) this.company_visit_page++;
  }

  static GReqSetGreetings(greetings: string) {
    return request(lumo.ConfigProto.GReqSetGreetings, { greetings }, () => {
      lumo.MessageTip.AddMessageInfo2Tag(TEXT.greetingChanged);
      this.greetings = greetings;
    });
  }

  /** The clouds in which visitors arrive. */
  static GReqOwnSpecialEffects() {
    return query(lumo.ConfigProto.GReqOwnSpecialEffects, {}, ({ types }) =>
      notify(lumo.RoleCommand.EffectManagerRefresh, types),
    );
  }

  static GReqChangeSpecialEffects(type: number) {
    return request(lumo.ConfigProto.GReqChangeSpecialEffects, { type }, () => {
      lumo.RoleData.special_effects = type;
      lumo.MessageTip.AddMessageInfo2Tag(TEXT.effectChanged);
      notify(lumo.RoleCommand.EffectManagerRefresh, undefined);
    });
  }

  // ── Blocked players ────────────────────────────────────────────────────────────────────────────────────────────────

  static addShieldPlayer(rid: number | string) {
    return request(
      lumo.ConfigProto.GReqForbidChat,
      { rid: Number(rid) },
      { change: () => block(Number(rid), true), toldBy: [lumo.ConfigProto.PRO_REQ_ROLEINFO], answered() {} },
    );
  }

  static removeShieldPlayer(rid: number | string) {
    return request(
      lumo.ConfigProto.GReqRecoverChat,
      { rid: Number(rid) },
      { change: () => block(Number(rid), false), toldBy: [lumo.ConfigProto.PRO_REQ_ROLEINFO], answered() {} },
    );
  }

  // ── VIP codes ──────────────────────────────────────────────────────────────────────────────────────────────────────

  static RoleScanVipCodeRep() {
    return query(lumo.ConfigProto.GReqRoleScanVipCode, {}, ({ codes }) => {
      this.ProcessCode_list = codes.toSorted((a, b) => a.read - b.read || b.time - a.time || a.use_rid - b.use_rid);
      notify(lumo.RoleCommand.ROLE_CODE_REFRESH);
    });
  }

  static RoleDeleteVipCodeReq(id: number, callback?: () => void) {
    return request(
      lumo.ConfigProto.GReqRoleDeleteVipCode,
      { id },
      { answered: () => callback?.(), reads: () => this.RoleScanVipCodeRep() },
    );
  }

  static DeleteCode(id: number): void {
    this.ProcessCode_list = this.ProcessCode_list.filter((code) => code.id !== id);
  }

  // ── Privilege cards ────────────────────────────────────────────────────────────────────────────────────────────────

  /** What hiring for gold costs under the card in force, as a factor. */
  static PrivilegeOnSale(): number {
    const card = lumo.Config.PreciousCard[lumo.RoleData.preciousCard];
    return card ? card.DepartmentRecruitDiscount / 1000 : 1;
  }

  /** Asks what needs asking, then puts the card in use. `fromBag` also closes the bag's window of the item. */
  static checkPrivilegeCardUse({ item_id, expire_time }: Stack, fromBag = false): void {
    const { UpManager, MessageTip } = lumo;
    const stack = lumo.BagData.usable(item_id, expire_time);
    if (!stack) {
      if (lumo.MallData.canBuy(item_id)) notify(lumo.MallCommand.MALL_BUYTOOL, { id: item_id });
      else MessageTip.AddMessageError(text(TEXT.noCard));
      return;
    }
    const leave = (): void => void (fromBag && UpManager.history(false));
    const use = (): void => {
      this.usePrivilegeCard(stack);
      leave();
    };
    const inForce = lumo.RoleData.preciousCard;
    if (item_id < inForce) {
      MessageTip.AddMessageInfo2Tag(TEXT.lowerCard);
      leave();
    } else if (fromBag && !inForce) {
      use();
    } else {
      UpManager.ask(cardQuestion(item_id, inForce), text(TEXT.sure), use, text(TEXT.cardTitle));
    }
  }

  static usePrivilegeCard({ item_id, expire_time }: Stack) {
    return request(
      lumo.ConfigProto.PRO_REQ_USEITEM,
      { item_id, expire_time, use_num: 1 },
      {
        hold: ['labels'],
        refusal: TEXT.useFailed,
        answered: () => this.takePrivilegeCard(item_id),
        reads: () => lumo.RoleData.reload(),
      },
    );
  }

  private static takePrivilegeCard(item_id: number): void {
    const role = lumo.RoleData;
    const inForce = role.preciousCard;
    if (item_id >= inForce) {
      const from = item_id === inForce ? Number(role.precious_card_time) : lumo.Utils.getServerTime();
      role.precious_card = item_id;
      role.precious_card_time = from + (lumo.Config.PreciousCard[item_id]?.Time ?? 0);
    }
    lumo.EffectManager.startupEffect(lumo.IEffectType.MainRolePrivilegeCard, { item_id, show: false });
  }

  // ── Personal cash ──────────────────────────────────────────────────────────────────────────────────────────────

  static GReqPersonalCash(): void {
    request(lumo.ConfigProto.GReqPersonalCash, {}, (answer) => this.GResPersonalCash(answer));
  }

  static GResPersonalCash({ personal_cash }: GResPersonalCash): void {
    const rise = personal_cash - lumo.RoleData.PersonalCash;
    if (rise > 0) flyIn(lumo.MoneyTypeConfig.MTC_PERSONAL_CASH, rise);
    lumo.RoleData.PersonalCash = personal_cash;
    if (!lumo.PushNotify.IsStopPlayCoin) notify(lumo.MenuCommand.UPDATEINFO);
  }

  // ── Cars ───────────────────────────────────────────────────────────────────────────────────────────────────────

  static CarportOpenReq() {
    return query(lumo.ConfigProto.GReqCarportOpen, {}, (answer) => this.CarportOpenResp(answer));
  }

  static CarportOpenResp({ exclusive_car, lucky_car, car_list }: GResCarportOpen): void {
    const role = lumo.RoleData;
    if (role.RoleDetail) role.RoleDetail.exclusive_car_id = exclusive_car;
    role.LuckyCarId = lucky_car;
    role.CarData = [];
    this.addCarList({ car_list }, false);
  }

  /** The carport numbers its money by itself: 1 pays in gold, 2 in silver. */
  static CarportUpReq(money_type: 1 | 2) {
    return request(
      lumo.ConfigProto.GReqCarportUp,
      { money_type },
      {
        answered: () => {
          if (lumo.RoleData.RoleDetail) lumo.RoleData.RoleDetail.carport_level++;
          notify(lumo.RoleCommand.ROLE_CARINFO_REFRESH);
        },
        reads: () => lumo.RoleData.reload(),
      },
    );
  }

  static CarAbandonReq(id: number) {
    return request(lumo.ConfigProto.GReqCarAbandon, { id }, { reads: () => this.CarportOpenReq() });
  }

  static CarClanDonateReq(id: number) {
    return request(lumo.ConfigProto.GReqCarClanDonate, { id }, { reads: () => this.CarportOpenReq() });
  }

  static CarSetExclusive(id: number, callback?: () => void) {
    const answered = (answer: { id: number }): void => {
      if (lumo.RoleData.RoleDetail) lumo.RoleData.RoleDetail.exclusive_car_id = answer.id;
      callback?.();
    };
    const reads = () => this.CarportOpenReq();
    return request(lumo.ConfigProto.GReqCarSetExclusive, { id }, { answered, reads });
  }

  /** Any edition of it counts, and so does one whose time is up. */
  static checkHasLuckyCar(): boolean {
    const { CarData, LuckyCarId: lucky } = lumo.RoleData;
    return !!lucky && CarData.some(({ car_id }) => (car_id - lucky) % CAR_EDITION_STEP === 0);
  }

  static addCarList({ car_list }: GResReceiveCarList, shows = true): void {
    const isNew = ({ id }: CarportCar): boolean => !lumo.RoleData.CarData.some((held) => held.id === id);
    for (const car of car_list.filter(isNew)) {
      lumo.RoleData.CarData.push(car);
      if (shows) flyIn(0, 1, lumo.IconHelper.getCarIcon(car.car_id));
    }
    notify(lumo.RoleCommand.ROLE_CARINFO_REFRESH);
    notify(lumo.ClanCommand.refresh_ClanCarDonationView);
  }

  // ── Titles ─────────────────────────────────────────────────────────────────────────────────────────────────────

  /** Without a message it asks for the titles; the answer comes back here, and so does every single title. */
  static getRoleTitleList(message?: Partial<GResTitleList> | GResTitle): void {
    if (!message) {
      query(lumo.ConfigProto.GReqTitleList, {}, (answer) => this.getRoleTitleList(answer));
      return;
    }
    if ('titles' in message || 'activite_title' in message) this.takeTitles(message);
    else this.takeTitle(message as GResTitle);
    this.costellation_building = message.costellation_building ?? [];
    notify(lumo.RoleCommand.RoleTitleListRefresh);
  }

  private static takeTitles({ titles, activite_title }: Partial<GResTitleList>): void {
    this.titleList = dictionary();
    for (const title of activite_title ?? []) this.titleList[titleKey(title)] = { ...title, canActivate: true };
    for (const title of titles ?? []) this.titleList[titleKey(title)] = title;
  }

  private static takeTitle(title: GResTitle): void {
    if (title.end_time) this.titleList[titleKey(title)] = title;
    else delete this.titleList[titleKey(title)];
  }

  // ── Head windows ───────────────────────────────────────────────────────────────────────────────────────────────

  static GReqHangerList() {
    return query(lumo.ConfigProto.GReqHangerList, {}, (answer) => this.GResHangerList(answer));
  }

  static GResHangerList({ hangerList }: GResHangerList): void {
    if (this.headWindow.length === 0) this.headWindow = allHeadWindows();
    const owned = new Map(hangerList.map((hanger) => [hanger.hanger_id, hanger]));
    for (const entry of this.headWindow) {
      entry.unlock = owned.has(entry.hanger_id);
      entry.expiryTime = owned.get(entry.hanger_id)?.expiry_time ?? 0;
    }
    notify(lumo.RoleCommand.ROLE_HEAD_WINDOW_REFRESH);
  }

  static GReqUseHanger(hanger_id: number) {
    const show = (): void => notify(lumo.RoleCommand.ROLE_HEAD_WINDOW_REFRESH);
    const answered = ({ type }: GResUseHanger): void => {
      if (type !== FRAME_WORN) return lumo.MessageTip.AddMessageError(text(TEXT.failed));
      lumo.RoleData.hangerID = hanger_id;
      show();
    };
    return request(
      lumo.ConfigProto.GReqUseHanger,
      { hanger_id },
      { answered, reads: () => lumo.RoleData.updateRoleData(show) },
    );
  }

  static checkRoleHeadWindowIsUnlocked(item: number): boolean | undefined {
    return this.headWindow.find(({ itemID }) => itemID === item)?.unlock;
  }

  /** One whose time has run out is locked again, whatever the last list said. */
  static ownsHeadWindow(id: number): boolean {
    const entry = this.headWindow.find(({ hanger_id }) => hanger_id === id);
    return !!entry?.unlock && (entry.expiryTime === FRAME_FOR_GOOD || entry.expiryTime > lumo.Utils.getServerTime());
  }

  static getHangerID(item: number): number {
    return lumo.Config.RoleHeadWindows[item]?.Id ?? 0;
  }

  /** Uses the item of a head window. `activate` says that the windows' own view asked, and will put it on. */
  static checkRoleHeadWindowUse({ item_id, expire_time }: Stack, activate = false): void {
    const fields = { item_id, expire_time, use_num: 1 };
    const answered = (): void => {
      if (activate) notify(lumo.RoleCommand.ROLE_HEAD_WINDOW_ACTIVATE, fields);
      else notify(lumo.RoleCommand.ROLE_HEAD_WINDOW_CHANGE, undefined);
    };
    const use = (): void =>
      void request(lumo.ConfigProto.PRO_REQ_USEITEM, fields, {
        refusal: TEXT.useFailed,
        answered,
        reads: () => this.GReqHangerList(),
      });
    // The list knows a window by its first item only, and this may be another of them.
    if (!this.ownsHeadWindow(this.getHangerID(item_id))) return use();
    lumo.UpManager.dialog2(
      rich(TEXT.frameOwned, itemName(item_id)),
      (agreed) => agreed && use(),
      '',
      text(TEXT.frameAgain),
    );
  }
}

const itemName = (item: number): string => text(TEXT.itemNames + item);

function cardQuestion(card: number, inForce: number): string {
  const row = lumo.Config.PreciousCard[card];
  const [name, percent, time] = [
    itemName(card),
    Number(row?.AdditionValue) / 10,
    lumo.Utils.formatTime3(Number(row?.Time)),
  ];
  if (!inForce) return rich(TEXT.beginCard, name, percent, time);
  if (card === inForce) return rich(TEXT.extendCard, name, time);
  return rich(TEXT.replaceCard, name, percent, name, itemName(inForce));
}

/** Puts a player on the list of the blocked, or takes them off. Returns how to undo that. */
function block(rid: number, isBlocked: boolean): () => unknown {
  const role = lumo.RoleData;
  const others = role.ForbidList.filter((entry) => entry.rid !== rid);
  const wasBlocked = others.length < role.ForbidList.length;
  role.ForbidList = isBlocked ? [...others, { rid }] : others;
  return () => block(rid, wasBlocked);
}

const titleKey = ({ type, index }: { type: number; index: number }): string => `${type}_${index}`;

/** Several items open the same head window: the one with the lowest number stands for it. */
function allHeadWindows(): HeadWindow[] {
  const windows = new Map<number, HeadWindow>();
  for (const { Id: hanger_id, ItemId: itemID } of Object.values(lumo.Config.RoleHeadWindows)) {
    if (windows.has(hanger_id)) continue;
    windows.set(hanger_id, { itemID, hanger_id, expiryTime: 0, unlock: false });
  }
  return [...windows.values()];
}

function flyIn(money: number, amount: number, picture?: string): void {
  lumo.GainEffectManager.getInstance().AddMessage(money, amount, null, picture);
}
