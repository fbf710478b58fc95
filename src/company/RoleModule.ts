import type {
  GResCarportOpen,
  GResDreamVisit,
  GResDreamVisitReward,
  GResHangerList,
  GResPersonalCash,
  GResReceiveCarList,
  GResTitle,
  GResTitleList,
  RoleTitle,
} from '../net/messages.ts';
import { dictionary } from '../core/tables/KeyedTable.ts';
import { lumo } from '../lumo.ts';
import { request } from '../net/request.ts';

interface VisitorRecord {
  visitor_rid: number;
  is_visit: boolean;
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
  static company_visit_map = dictionary<VisitorRecord>();
  static company_visit_list: VisitorRecord[] = [];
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

  static clearVisits(): void {
    this.company_visit_map = dictionary();
    this.company_visit_list = [];
    this.company_visit_page = 0;
    this.has_new_visitor = false;
  }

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
    const { MessageTip, Language, Utils } = lumo;
    if (Number(rid) === lumo.SceneData.visitId) {
      MessageTip.AddMessageInfo2Tag(731496);
      return;
    }
    const wait = Number(lumo.RoleData.RoleDetail?.dream_visit_cd) - Utils.getServerTime();
    if (wait > 0) {
      MessageTip.AddMessageInfo(Utils.stringFormat(Language.getLanguage(731497), Utils.formatTime3(wait)));
      return;
    }
    request(lumo.ConfigProto.GReqDreamVisit, { other_rid: Number(rid) }, (answer) =>
      this.GResDreamVisit(answer, { x, y }),
    );
  }

  static GResDreamVisit(answer: GResDreamVisit, { x, y } = { x: -1, y: -1 }): void {
    const { RoleData, Utils, Language, Config } = lumo;
    const { RoleDetail: detail } = RoleData;
    if (detail) {
      const from = Math.max(detail.dream_visit_cd, Utils.getServerTime());
      detail.dream_visit_cd = from + Number(Config.CompanySystem.Visit_Cd?.Value ?? 0);
      detail.dream_prestige_count = answer.dream_prestige_count;
    }
    const visitor = this.company_visit_map[answer.other_rid];
    if (visitor) visitor.is_visit = true;
    const visit = { ...answer, greetings: answer.greetings || Language.getLanguage(731412), x, y };
    const prestige = Math.max(1, RoleData.VipLevel) * RoleData.CompanyLevel;
    const host = Utils.escapeRich(answer.nick);
    const welcome = answer.state ? Utils.stringFormat(Language.getLanguage(731495), host, prestige) : '';
    lumo.SceneData.visitMap(visit, () => welcome && lumo.MessageTip.AddMessageInfo(welcome));
    notify(lumo.ToolBarCommand.ResetBtn);
  }

  static GReqDreamVisitReward(rid: number | string): void {
    request(lumo.ConfigProto.GReqDreamVisitReward, { other_rid: Number(rid) }, (answer) =>
      this.GResDreamVisitReward(answer),
    );
  }

  static GResDreamVisitReward({ prestige }: GResDreamVisitReward, shows = true): void {
    const { RoleData, MoneyTypeConfig } = lumo;
    RoleData.PrestigeExp += Number(prestige);
    if (RoleData.RoleDetail) RoleData.RoleDetail.dream_prestige_count++;
    if (shows) flyIn(MoneyTypeConfig.REPUTATION, Number(prestige));
  }

  // ── Personal cash ──────────────────────────────────────────────────────────────────────────────────────────────

  static GReqPersonalCash(): void {
    request(lumo.ConfigProto.GReqPersonalCash, {}, (answer) => this.GResPersonalCash(answer));
  }

  static GResPersonalCash({ personal_cash }: GResPersonalCash): void {
    const rise = Number(personal_cash) - lumo.RoleData.PersonalCash;
    if (rise > 0) flyIn(lumo.MoneyTypeConfig.MTC_PERSONAL_CASH, rise);
    lumo.RoleData.PersonalCash = Number(personal_cash);
  }

  // ── Cars ───────────────────────────────────────────────────────────────────────────────────────────────────────

  static CarportOpenReq(): void {
    request(lumo.ConfigProto.GReqCarportOpen, {}, (answer) => this.CarportOpenResp(answer));
  }

  static CarportOpenResp({ exclusive_car, lucky_car, car_list }: GResCarportOpen): void {
    const role = lumo.RoleData;
    if (role.RoleDetail) role.RoleDetail.exclusive_car_id = exclusive_car;
    role.LuckyCarId = lucky_car;
    role.CarData = [];
    this.addCarList({ car_list }, false);
  }

  static addCarList({ car_list }: GResReceiveCarList, shows = true): void {
    for (const car of car_list) {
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
      request(lumo.ConfigProto.GReqTitleList, {}, (answer) => this.getRoleTitleList(answer));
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

  static GReqHangerList(): void {
    request(lumo.ConfigProto.GReqHangerList, {}, (answer) => this.GResHangerList(answer));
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
}

const titleKey = ({ type, index }: { type: number; index: number }): string => `${type}_${index}`;

/** Several items open the same head window: the one with the lowest number stands for it. */
function allHeadWindows(): HeadWindow[] {
  const windows = new Map<number, HeadWindow>();
  for (const { Id, ItemId } of Object.values(lumo.Config.RoleHeadWindows)) {
    const hanger_id = Number(Id);
    if (windows.has(hanger_id)) continue;
    windows.set(hanger_id, { itemID: Number(ItemId), hanger_id, expiryTime: 0, unlock: false });
  }
  return [...windows.values()];
}

function flyIn(money: number, amount: number, picture?: string): void {
  lumo.GainEffectManager.getInstance().AddMessage(money, amount, null, picture);
}

function notify(name: string): void {
  lumo.ApplicationFacade.sendNotification(name);
}
