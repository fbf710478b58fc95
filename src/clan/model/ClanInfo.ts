import { freshAtLogout } from '../../core/atLogout.ts';
import { AppConfig } from '../../core/platform/AppConfig.ts';
import { ClanPosition, type ClanRight, type ClanSkillType, hasRight } from '../../core/shared/clanTypes.ts';
import { Config, type Row } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { BagItem, CarportCar, ClanInvestmentEntry, ClanInvestmentEvent } from '../../net/messages.ts';
import type { ClanRule } from '../../net/messages.ts';
import { clanWindows } from '../inClan.ts';
import type {
  ClanGveStage,
  ClanImpeachment,
  ClanListEntry,
  ClanMemberRecord,
  ClanPurchaseScores,
  ClanPurchaseSeats,
  ClanRoster,
  ClanSkillRecord,
} from './records.ts';

const TEXT = { online: 300305, beforeTitles: 300720 };
const POST_COLUMNS = ['President', 'VicePresident', 'Director'] as const;

/** What stays as it is when the player leaves a clan. */
const OUTLASTING = new Set<string>([
  'Head_Url',
  'Hanger_ID',
  'QQNumber',
  'DistributePoint',
  'JoinTime',
  'ExpandMapNum',
  'PushCD',
  'CanCreateClan',
  'RulesList',
  'SilverNum',
  'LastSilverNum',
  'SkillDonationToday',
  'CardDonationToday',
  'Althletice',
] satisfies (keyof typeof ClanInfo)[]);

/** All that the client knows of the player's clan and of his standing in it. Ask `ClanId` first: 0 is no clan. */
export class ClanInfo {
  // ── The clan ───────────────────────────────────────────────────────────────────────────────────────────────────

  static ClanId = 0;
  /** The emblem. */
  static ClanHead = 1;
  static ClanName = '';
  static ClanLevel = 0;
  static CreateTime = 0;
  /** Of members. */
  static Count = 0;
  static CashStorage = 0;
  static InsideNotice: string | null = null;
  static OutNotice: string | null = null;
  static QQNumber?: number = undefined;
  /** 1 anybody may join, 2 by approval, 3 nobody. */
  static MemberVerifySetting = 1;
  /** Of the clan's district. */
  static MapLevel = 0;
  static ExpandMapNum?: number = undefined;
  /** The row of the clan's level, with the places that its skill adds. */
  static ConfigClanDetail?: Row<'ClanLevel'> | null = null;
  static PresidentRoleId = 0;
  static PresidentNick: string | null = null;
  static PresidentLevel: number | null = null;
  static PresidentLastTime = 0;
  /** The president's; so are the next two. */
  static Head = 0;
  static Head_Url: number | string = 0;
  static Hanger_ID = 0;
  /** How often the emblem has been changed. */
  static ChangeHeadNum = 0;
  /** 1 while a vote against the president runs. */
  static ImpeachmentState = 0;
  static ImpeachmentData: ClanImpeachment | null = null;
  static LastImpeachmentTime = 0;
  /** What vice presidents may do, a bit for each right. */
  static routinePower = 0;
  /** The same for directors, whatever the name says. */
  static vicePower = 0;

  // ── The player in it ───────────────────────────────────────────────────────────────────────────────────────────

  static Position: ClanPosition | 0 = 0;
  static JoinTime?: number = undefined;
  /** His title. */
  static MemberLevel = 0;
  static Honor = 0;
  static DistributePoint?: number = undefined;
  static DonateTotal = 0;
  static DonationNumToday = 0;
  static SkillDonationToday = 0;
  /** Contribution points. */
  static DonationNum = 0;
  static ZoneDonationNum = 0;
  static CardDonationToday = 0;
  static RoleDonateLevel = 0;
  static RoleDonateNum = 0;

  // ── Contests ───────────────────────────────────────────────────────────────────────────────────────────────────

  /** In athletics: the type and mission at hand, the furthest reached, and the challenges left today. */
  static Type = 0;
  static Stage = 0;
  static PassedType = 0;
  static PassedStage = 0;
  static Times = 0;
  /** The mission that is chosen on each type's page. */
  static Althletice: Record<number, number> = {};
  static GveType = 0;
  static GveTimes = 0;
  static GveData: Partial<ClanGveStage> = {};
  /** No call for help before this time. */
  static PushCD?: number = undefined;
  /** In tenths of a percent. */
  static LandMarkAdd = 0;
  static GroupBuyingAdd = 0;
  static GroupScore = 0;
  static LandMarkTimes = 0;
  static ArenaOccupied = 0;
  static GroupBuyOccupied = 0;
  static LandMarkOccupied = 0;
  static GroupBuying: Partial<ClanPurchaseScores> = {};
  static GroupBuyingRank: Partial<ClanPurchaseSeats> = {};

  // ── Lists and counters of single screens ───────────────────────────────────────────────────────────────────────

  static ClanRoles: ClanRoster = { list: null };
  static ClanSkill: ClanSkillRecord[] = [];
  static ClanList: ClanListEntry[] = [];
  /** When false, founding costs the dearer price. */
  static CanCreateClan?: boolean = undefined;
  static RulesList?: ClanRule[] = undefined;
  static ClanBag: BagItem[] = [];
  static ClanCar?: CarportCar[] = undefined;
  static InvestedList: ClanInvestmentEntry[] = [];
  static InvestLogList: ClanInvestmentEvent[] = [];
  static TotalDividend = 0;
  /** Unknown until the investments have been counted. */
  static CanInvestCash?: number = undefined;
  static SilverExchangeNumber = 0;
  static SilverDonationNum = 0;
  static SilverNum = 0;
  static SilverResidueDonation = 0;
  static SilverOperation_time = 0;
  static LastSilverNum = 0;

  private static readonly forget = freshAtLogout(this);

  /** The player has left, or was expelled. */
  static onClear(): void {
    const outlasting = Object.entries(ClanInfo).filter(([name]) => OUTLASTING.has(name));
    ClanInfo.forget();
    Object.assign(ClanInfo, Object.fromEntries(outlasting));
    lumo.ClanMudule.m_clanInvest = null;
  }

  /** Says which clan the player is in. A joining or a founding does not tell its name yet. */
  static belongTo(clanId: number, name = this.ClanName): void {
    this.ClanId = clanId;
    this.ClanName = name;
  }

  /** Also where another window covers it. */
  static get IsOpenClanView(): boolean {
    const { panels, CurrentPanel } = lumo.UpManager;
    return [...panels, CurrentPanel].some((panel) => panel && clanWindows.has(panel));
  }

  // ── Posts and rights ───────────────────────────────────────────────────────────────────────────────────────────

  static isViceUp(): boolean {
    return this.isNeedPresidentUp(ClanPosition.VicePresident);
  }

  static isDirectorUp(): boolean {
    return this.isNeedPresidentUp(ClanPosition.Director);
  }

  /** Whether he holds that office or a higher one. To be a member is no office. */
  static isNeedPresidentUp(post: number): boolean {
    return post < ClanPosition.Member && this.Position > 0 && this.Position <= post;
  }

  static isRoutineOpen(bit: number): boolean {
    return hasBit(this.routinePower, bit);
  }

  static isDirectorOpen(bit: number): boolean {
    return hasBit(this.vicePower, bit);
  }

  /** Whether his post holds that right. */
  static may(right: ClanRight): boolean {
    return hasRight(this.Position, right, this.routinePower, this.vicePower);
  }

  /** What a post adds to its holder's sales in this clan, in percent. */
  static additionOf(post: number, row = this.ConfigClanDetail): number {
    return (row?.[POST_COLUMNS[post - 1] ?? 'Member'] ?? 0) / 10;
  }

  /** In his own clan's district, an officer may clear the blocks of those below him. */
  static canRemoveBlock(ownersPost: number): boolean {
    const { MapType, isOnlyLook } = lumo.SceneData;
    if (MapType !== AppConfig.MAP_CITY_E || isOnlyLook || !this.Position) return false;
    const lowestPost = Number(Config.ClanSystem.Clean_ClanDistrict_Land_Power?.Value);
    return this.Position <= lowestPost && this.Position < ownersPost;
  }

  /** What his post adds to his shops' sales, in percent. */
  static AddPositionFun(): number {
    return this.ClanId ? this.additionOf(this.Position) : 0;
  }

  /** In the list of members, and in its counts of officers. */
  static changePost(rid: number, post: ClanPosition): void {
    const roster = this.ClanRoles;
    const member = this.GetClanUser(rid);
    if (!member || !roster.list) return;
    for (const other of roster.list) {
      if (post === ClanPosition.President && other.position === post) other.position = ClanPosition.VicePresident;
    }
    member.position = post;
    const holders = (wanted: ClanPosition): number => roster.list!.filter(({ position }) => position === wanted).length;
    roster.vicepresidents = holders(ClanPosition.VicePresident);
    roster.directors = holders(ClanPosition.Director);
  }

  /** What is allotted costs its recipient's points. */
  static spendPoints(rid: number, points: number): void {
    const recipient = this.GetClanUser(rid);
    if (recipient) recipient.used_honor -= points;
    if (rid === lumo.RoleData.RoleID) this.DistributePoint = (this.DistributePoint ?? 0) - points;
  }

  static earnPoints(points: number): void {
    this.spendPoints(Number(lumo.RoleData.RoleID), -points);
  }

  // ── Looking up ─────────────────────────────────────────────────────────────────────────────────────────────────

  static getMemberNumber(level: number): number {
    return Config.ClanLevel[level]?.MemberNumber ?? 0;
  }

  /** What a plain member gains at that level, in percent. */
  static getMember(level: number): number {
    return (Config.ClanLevel[level]?.Member ?? 0) / 10;
  }

  static getPosition(post: number): string {
    return text(lumo.ClanUtil.GetClanPositionLanguage(post));
  }

  static getOnline(isOnline: number | boolean): string | undefined {
    return isOnline ? text(TEXT.online) : undefined;
  }

  static getHeaderName(title: number): string {
    return title >= 1 && title <= lumo.ClanConfig.MaxMemberLevel ? text(TEXT.beforeTitles + title) : '';
  }

  static GetSkillValue(type: ClanSkillType): ClanSkillRecord | null {
    return this.ClanSkill.slice(0, lumo.ClanUtil.SKILLSIZE).find((skill) => skill.type === type) ?? null;
  }

  static getSkillLevel(type: ClanSkillType): number {
    return this.GetSkillValue(type)?.skill_level ?? 0;
  }

  static GetClanUser(rid: number): ClanMemberRecord | null {
    return this.ClanRoles.list?.find((member) => member.rid === Number(rid)) ?? null;
  }

  static GetRoleDonateNum(): number {
    return this.DonateTotal;
  }

  /** The league of the purchase contest in which a clan of this level plays. */
  static GetMyClanScreen(): number | undefined {
    return Object.values(Config.GroupPurchaseType).find(
      ({ ClanLevelMin, ClanLevelMax }) => ClanLevelMin <= this.ClanLevel && this.ClanLevel <= ClanLevelMax,
    )?.GroupPurchase;
  }
}

const hasBit = (mask: number, bit: number): boolean => ((mask >> bit) & 1) === 1;
