import type {
  GResRoleInfo,
  GResCompanyInfo,
  RoleDetail,
  RoleMedal,
  ForbiddenRole,
  CarportCar,
  IncomeExpenseDay,
  Shareholder,
} from '../net/messages.ts';
import { atLogout } from '../core/atLogout.ts';
import { atMidnight } from '../core/atMidnight.ts';
import type { ServerListReply } from '../boot/login/ServerRanges.ts';
import { hostPlatform } from '../core/hostPlatform.ts';
import { debug } from '../core/debug.ts';
import { notify } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import { request } from '../net/request.ts';
import { beginsAnew } from './dailyCount.ts';

type PlatformCallback = (reply: unknown) => void;
type ServerListCallback = (reply: ServerListReply) => void;

/** The secretaries whose button shows a man. */
const MALE_SECRETARIES = [1, 2];

/** The player's own role and company: who they are, what they have, and how far they have come. */
export class RoleData {
  /** None until the game server has answered the login, 0 while there is no role yet. */
  static RoleID: number | null = null;
  static Nick = 'nick';
  static Actor = 0;
  static Head = 0;
  /** Address of the picture that the platform has of the player. */
  static Head_img = '';
  /** Whether that picture is shown instead of the built-in head. */
  static isHead: boolean | number = false;
  static isCacheLogin = false;
  static CompanyName = 'null';
  static OnlineTime = 0;
  static gm = 0;

  static Cash = 0;
  static Silver = 0;
  static Gold = 0;
  static BindingGold = 0;
  static PersonalCash = 0;
  /** What the company information shows as its earnings. */
  static ExIncome = 0;
  static CumulativeRecharge = 0;

  static CompanyLevel = 1;
  static CompanyLevelRank = 0;
  static VipLevel = 0;
  /** Points gathered towards the next VIP level. */
  static VipProgress = 0;
  static Honor = 0;
  static CharmExp = 0;
  static PrestigeExp = 0;
  static LeaderExp = 0;

  static SecretaryID = 0;
  /** The skill of the secretary who accompanies the player now. */
  static secretary_skill_id = 0;
  static skill_id: number[] = [];

  /** Counters and cooldowns as the server keeps them; features change them in place. None between two logins. */
  static RoleDetail: RoleDetail | null = null;
  static ElectionVote = 0;
  static ImpeachVote = 0;
  static UnlockDreamBlockCount = 0;
  static FirstRechargeGifted: number | undefined;
  static recharge_gift_id = 0;
  static recharge_gift_cash = 0;
  static visited_official: number[] | null = null;
  static add_staff_num = 0;
  /** In thousandths. */
  static black_trade_addition = 0;

  static LuckyCarId: number | undefined;
  static CarData: CarportCar[] = [];
  /** The privilege card last put in use; whether it still counts says `preciousCard`. */
  static precious_card: number | null = null;
  static precious_card_time: number | null = null;
  /** Clouds of the map change: 0 plain, 1 Christmas, 2 poker. */
  static special_effects = 0;
  /** The frame around the head, 0 for none. */
  static hangerID = 0;
  static RoleMedals: RoleMedal[] = [];

  static WechatPush: boolean | number = false;
  /** Players whose chat is hidden. */
  static ForbidList: ForbiddenRole[] = [];

  static ProfitRateData: Partial<GResCompanyInfo> = {};
  static Shareholder: Shareholder[] = [];
  /** Income and expenses of seven days: today first as they arrive, today last once the report has drawn them. */
  static IncomeList: IncomeExpenseDay[] = [];

  /** Who invited the player, as the platform knows it. */
  static investor_id = 0;
  static currRoleInvestorInfo: unknown = null;

  static {
    atMidnight(() => {
      const own = this.RoleDetail;
      if (own)
        Object.assign(own, { dream_prestige_count: 0, poach_count: 0, total_login_day: own.total_login_day + 1 });
      this.visited_official = [];
    });
  }

  // ── What others keep ───────────────────────────────────────────────────────────────────────────────────────────

  static get CompanyCreateTime(): number {
    return lumo.AppConfig.CompanyCreateTime;
  }

  /** 0 without a clan, and so with the consortium. */
  static get ClanId(): number {
    return lumo.ClanInfo.ClanId;
  }

  static get ClanName(): string {
    return lumo.ClanInfo.ClanName;
  }

  static get ConsortiumId(): number {
    return lumo.ConsortiumData.ConsortiumId;
  }

  // ── The role ───────────────────────────────────────────────────────────────────────────────────────────────────

  static initData(role: GResRoleInfo): void {
    this.Nick = role.nick ?? '';
    this.Actor = role.actor;
    this.Head = role.head;
    this.Honor = role.honor;
    this.CharmExp = role.charm_exp;
    this.PrestigeExp = role.prestige_exp;
    this.LeaderExp = role.leader_exp;
    this.Cash = role.cash;
    this.Silver = role.silver;
    this.Gold = role.gold;
    this.PersonalCash = role.personal_cash;
    this.BindingGold = role.binding_gold;
    this.CompanyLevel = role.company_level;
    this.VipLevel = role.vip_level;
    this.VipProgress = role.vip_progress;
    lumo.AppConfig.CompanyCreateTime = role.create_time;
    this.SecretaryID = role.secretary_id;
    this.OnlineTime = role.online_time;
    lumo.ClanInfo.belongTo(role.clan_id, role.clan_name ?? '');
    lumo.ConsortiumData.ConsortiumId = role.consortium_id;
    this.ExIncome = role.income;
    this.LuckyCarId = role.lucky_car_id;
    this.precious_card = role.precious_card;
    this.precious_card_time = role.precious_card_time;
    this.WechatPush = role.wxpush_switch;
    this.ForbidList = role.forbid_list;
    this.visited_official = role.visited_official;
    this.gm = role.gm;
    this.secretary_skill_id = role.secretary_skill_id;
    this.skill_id = role.skill_id;
    this.add_staff_num = role.add_staff_num;
    this.black_trade_addition = role.black_trade_addition;
    this.special_effects = role.special_effects;
    this.hangerID = role.hanger_id;
    if (Array.isArray(role.role_medals)) this.RoleMedals = role.role_medals;
    lumo.ShopData.ExpIncome = role.expected_income;
    this.takeDetail(role.role_detail);

    const { RoleID, CompanyLevel, VipLevel, Nick, Gold, ClanName } = this;
    hostPlatform().role_info_call?.(Number(RoleID), CompanyLevel, VipLevel, Nick, Gold, ClanName);
  }

  private static takeDetail(detail: RoleDetail | null): void {
    this.RoleDetail = detail;
    this.ElectionVote = detail?.election_vote ?? 0;
    this.ImpeachVote = detail?.impeach_vote ?? 0;
    this.UnlockDreamBlockCount = detail?.dream_island_unlocked_count ?? 0;
    this.FirstRechargeGifted = detail?.first_recharge_gifted ?? 0;
    this.CumulativeRecharge = detail?.accumulate_recharge_money ?? 0;
    this.recharge_gift_id = detail?.recharge_gift_id ?? 0;
    this.recharge_gift_cash = detail?.recharge_gift_cash ?? 0;
    lumo.ClanInfo.LastSilverNum = detail?.last_silver_num ?? 0;
    Object.assign(lumo.IslandsModel, {
      hotelLevel: detail?.dubai_hotel_level ?? 0,
      dubai_area: detail?.dubai_area ?? 0,
      IslandSecretaryList: detail?.dubai_secretarys ?? [],
      dubai_unlock: Boolean(detail?.dubai_unlock),
    });
  }

  static updateRoleData(callback?: () => void, owner?: unknown) {
    const money = (): string => [this.Cash, this.Silver, this.Gold, this.BindingGold].join();
    let before = money();
    const lacks = ({ skill_id }: GResRoleInfo): boolean => !skill_id.every((skill) => this.skill_id.includes(skill));
    const shows = (role: GResRoleInfo): void => {
      const { skill_id: known } = this;
      const isNew = lacks(role);
      // What has been spent meanwhile would be there again, if the answer was written before that.
      if (money() !== before) request(lumo.ConfigProto.PRO_REQ_MONEYINFO);
      this.initData(role);
      before = money();
      // The news of a hired secretary has been lost, or is still to come. Her skill opens with her welcome.
      if (isNew) this.skill_id = known;
    };
    const answered = (role: GResRoleInfo): void => {
      if (!lacks(role)) return;
      // Another may have come with her.
      const open = (): unknown => (this.skill_id = [...new Set([...role.skill_id, ...this.skill_id])]);
      lumo.SecretaryModule.loadAssistants().for({}, { free: open });
    };
    const asked = request(lumo.ConfigProto.PRO_REQ_ROLEINFO, {}, { shows, answered });
    if (callback) asked.for({}, () => callback.call(owner));
    return asked;
  }

  /** For a request's `reads`. What is open shows what has come of it. */
  static reload(): void {
    this.updateRoleData(() => {
      notify(lumo.MenuCommand.UPDATEINFO);
      lumo.UpManager.refreshCurrentPanel();
    });
  }

  /** Between two logins: the other fields stay until the next role comes. */
  static readonly clear = atLogout(() => {
    this.currRoleInvestorInfo = null;
    this.investor_id = 0;
    this.RoleDetail = null;
    this.IncomeList = [];
    this.Shareholder = [];
    this.CompanyLevelRank = 0;
    this.ProfitRateData = {};
  });

  // ── VIP ────────────────────────────────────────────────────────────────────────────────────────────────────────

  static updataVIPInfo(points: number): void {
    this.addVipPoints(points, this.VipLevel);
    notify(lumo.MenuCommand.UPDATEINFO);
  }

  /** Rises as long as the points cover a whole level; what is left counts towards the next one. */
  private static addVipPoints(points: number, level: number): void {
    const levels = lumo.Config.Vip;
    const above = (from: number): number => (from + 1 < levels.length ? from + 1 : from);
    const total = (of: number): number => levels[of]?.Total ?? Infinity;
    const next = above(level);
    const afterNext = above(next);
    if (this.VipProgress + points < total(next)) {
      this.VipProgress += points;
      return;
    }
    const rest = points - (total(next) - this.VipProgress);
    this.VipLevel = next;
    if (afterNext !== next && rest >= total(afterNext)) {
      this.VipProgress = 0;
      this.addVipPoints(rest, next);
    } else {
      this.VipProgress = rest;
    }
  }

  // ── What follows from the fields ───────────────────────────────────────────────────────────────────────────────

  /** The privilege card in force, 0 for none. */
  static get preciousCard(): number {
    return Number(this.precious_card_time) > lumo.Utils.getServerTime() ? Number(this.precious_card) : 0;
  }

  static getMedalData(medal: number): RoleMedal | null {
    return this.RoleMedals.find(({ medal_id }) => medal_id === medal) ?? null;
  }

  /** The player's part of the company, in percent. */
  static getMySharePercent(): number | undefined {
    return this.Shareholder.find(({ member_id }) => member_id === Number(this.RoleID))?.share;
  }

  /** How often a way of training was used for free today. */
  static getTrainFree(type: number, way: number): number {
    return usedToday(this.RoleDetail?.staff_train_free.find((one) => one.type === type && one.way === way));
  }

  static addTrainFree(type: number, way: number): void {
    const records = this.RoleDetail?.staff_train_free;
    const record = records?.find((one) => one.type === type && one.way === way);
    if (record) record.count = usedToday(record) + 1;
    else records?.push({ type, way, count: 1, ymd: lumo.Utils.getServerTimeYmd() });
  }

  /** How often a way of publicity was used for free today. */
  static getPublicizeFree(way: number): number {
    return usedToday(this.RoleDetail?.publicize_free.find(({ type }) => type === way));
  }

  static addPublicizeFree(way: number): void {
    const records = this.RoleDetail?.publicize_free;
    const record = records?.find(({ type }) => type === way);
    if (record) record.count = usedToday(record) + 1;
    else records?.push({ type: way, count: 1, ymd: lumo.Utils.getServerTimeYmd() });
  }

  /** The most staff that one training takes. */
  static GetPeopleLimit(): number {
    const basic = Number(lumo.Config.StaffSystem.Batch_Train_Num?.Value ?? 0);
    return basic + lumo.RoleSkillManager.getSkillValue(lumo.RoleSkillType.TrainRate);
  }

  private static get validCars(): CarportCar[] {
    return this.CarData.filter(({ expiry_time }) => expiry_time >= lumo.Utils.getServerTime());
  }

  static GetRoleCarNum(): number {
    return this.validCars.length;
  }

  /** Whether so many more cars would not fit; without a number, whether one would not. */
  static CheckCarPortFull(adding = 0): boolean {
    const places = lumo.Config.CarportLevel[this.RoleDetail?.carport_level ?? 0]?.MaxPackingNum ?? 0;
    return this.GetRoleCarNum() + Math.max(1, adding) > places;
  }

  /** What the cars add to the shops' sales, in percent. */
  static GetCarAddition(): number {
    return additionOf(this.validCars);
  }

  static GetCarAdditionByType(luxury = 0): number {
    return additionOf(this.validCars.filter(({ car_id }) => Number(lumo.Config.Car[car_id]?.Luxury) === luxury));
  }

  /** 1 male, 0 female, as the heads are drawn. */
  static get Sex(): number {
    return this.Head % 2;
  }

  /** The picture that game masters have instead of a head. */
  static isGGMM(): string | null {
    return this.gm ? 'FRoleHead_Admin_png' : null;
  }

  static GetSecretarySex(): number {
    return MALE_SECRETARIES.includes(this.SecretaryID) ? 1 : 0;
  }

  /**
   * The secretary who stands beside the player for a skill: the others follow in the table's order, one a skill. Without
   * a skill it is the player's own.
   */
  static accompanySecID(skill = this.secretary_skill_id): number | undefined {
    if (!skill) return this.SecretaryID;
    const secretaries = lumo.GameConfig.select('SecretarySetting', { PlatformId: 1 }) ?? [];
    return secretaries.filter(({ Index }) => Index !== this.SecretaryID)[skill - 1]?.Index;
  }

  /** A secretary's skill has opened. */
  static setSkillId(skill: number): void {
    this.skill_id.push(skill);
  }

  // ── Reports and questions to the platform ──────────────────────────────────────────────────────────────────────

  /** Tells the app's shell who plays: 2 in the game, 3 company level raised. */
  static sendGameRoleInfo(event: number): void {
    const { id, name } = lumo.AppConfig.Server;
    const clan = lumo.ClanInfo;
    lumo.NativeHelper.setGameRoleInfo(
      event,
      id,
      name,
      this.Nick,
      Number(this.RoleID),
      this.Gold,
      this.VipLevel,
      this.CompanyLevel,
      this.Head,
      clan.ClanId,
      clan.ClanName || '无',
      String(this.CompanyCreateTime),
      false,
      String(lumo.Utils.getServerTime()),
    );
  }

  /** A start that hangs: 1 in the state load, 2 in the connection. */
  static sendErrorReport(event: number): void {
    const address = `${lumo.SourceUtils.getServerConfig()}api_for_backstage/monitoring`;
    const query = { sid: lumo.AppConfig.Server.id, event, time: lumo.Utils.getTime() };
    lumo.HttpClient.getByUrl(address, debug, null, query, 'text');
  }

  /** The game servers, each with the role that this account has there. */
  static getServerList(callback: ServerListCallback, owner: unknown, failed?: () => void): void {
    this.askForServers(lumo.AppConfig.SERVER_CONFIG, callback, owner, failed);
  }

  static getComServerList(callback: ServerListCallback, owner: unknown, failed?: () => void): void {
    this.askForServers(lumo.SourceUtils.getComposeServerConfig(), callback, owner, failed);
  }

  private static askForServers(
    address: string,
    callback: ServerListCallback,
    owner: unknown,
    failed?: () => void,
  ): void {
    const { VERSION, PLATFORM, IS_TEST, channel } = lumo.AppConfig;
    const query = {
      action: 'server.lists',
      ver: VERSION.slice(0, 8),
      open_id: lumo.LocalData.getOpenId(),
      platform: PLATFORM,
      is_test: IS_TEST,
      channel: channel || 0,
    };
    lumo.HttpClient.getByUrl(address, callback, owner, query, 'JSON', failed);
  }

  /** Tells the platform the company's level, where it has named the player to us. */
  static pushAchievement(callback: PlatformCallback = debug, owner?: unknown): void {
    const { OPEN_DATA, Server, PLATFORM } = lumo.AppConfig;
    if (!OPEN_DATA) return;
    const { openid, openkey } = OPEN_DATA;
    const query = { openid, openkey, sid: Server.id || 1, platform: PLATFORM, level: this.CompanyLevel };
    askPlatform({ action: 'tencent.setAchievement', ...query }, callback, owner);
  }

  /** The ranking of the player's friends on the platform. */
  static getQQRankList(callback: PlatformCallback, owner?: unknown): void {
    const { OPEN_DATA, PLATFORM } = lumo.AppConfig;
    if (!OPEN_DATA) return;
    const { openid, openkey } = OPEN_DATA;
    askPlatform({ action: 'tencent.getRankList', openid, openkey, platform: PLATFORM }, callback, owner);
  }

  static loginGame(...login: Parameters<typeof lumo.SourceUtils.loginGame>): void {
    lumo.SourceUtils.loginGame(...login);
  }

  static normalVersion(callback: PlatformCallback, owner?: unknown): void {
    askPlatform({ action: 'user.normalVersion', server_id: lumo.AppConfig.Server.id || 1 }, callback, owner);
  }

  /** Called where publishers once counted new roles and logins; nobody asks for that any more. */
  static sendRoleCreateReport(): void {}

  static sendRoleLoginReport(): void {}
}

function usedToday(record: { count: number; ymd: number } | undefined): number {
  if (!record) return 0;
  if (beginsAnew(record)) record.count = 0;
  return record.count;
}

/** Each car counts with its whole percents. */
function additionOf(cars: readonly CarportCar[]): number {
  return cars.reduce((sum, { car_id }) => sum + Math.trunc((lumo.Config.Car[car_id]?.Addition ?? 0) / 10), 0);
}

/** The query goes as a record, which is encoded and never logged: it may hold the player's key. */
function askPlatform(query: Record<string, string | number>, callback: PlatformCallback, owner: unknown): void {
  lumo.HttpClient.getByUrl(lumo.SourceUtils.getServerConfig(), callback, owner, query, 'JSON');
}
