import { freshAtLogout } from '../../core/atLogout.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { GResBtBoatInfo, GResBtTradeMain, GResBtTradeNewLogs, OtherSmuggler } from '../../net/messages.ts';
import { HOME_PORT } from '../sea/chart.ts';
import { type BoatAttributes, CREW_SLOTS, EventType, VoyageLeg, sumAttributes } from './voyage.ts';

const PORT_NAMES = 105100;
/** A record with a wild start or end must not fill the log without end. */
const MOST_CALM_ENTRIES = 2000;

/** The voyage. `end_time` is ours, and absent until the server has spoken. */
export type MainRecord = Omit<GResBtTradeMain, 'logs'> & { end_time?: number };

const AT_REST: MainRecord = {
  trade_status: 0,
  destination_id: 0,
  goods_id: 0,
  capacity: 0,
  black_money: 0,
  reward: null,
  haved_reward: 0,
  boat_level: 0,
  start_time: 0,
  left_time: 0,
  left_time_all: 0,
  left_distance: 0,
  left_distance_all: 0,
  achieve_targe_time: 0,
  achieve_time: 0,
  lucky_status: 0,
  have_lucky_status: 0,
  pirates_setting: 0,
  assist_request_time: 0,
};

export interface LogEntry {
  event_type: number;
  event_id: number;
  result: number;
  event_time: number;
  value?: string | null;
  trave_state?: number | null;
}

const madeUp = (event_type: EventType, event_time: number): LogEntry => ({
  event_type,
  event_time,
  event_id: 0,
  result: 0,
});

const now = (): number => lumo.Utils.getServerTime();

/** The player's smuggling boat and its voyage. */
export class BlackMarketData {
  static readonly DREAM_PORT = HOME_PORT;

  static mainData: MainRecord = { ...AT_REST };
  static boatData: GResBtBoatInfo | null = null;
  /** Oldest first: the server's events, and what the client tells of the stretches between them. */
  static eventLog: LogEntry[] = [];
  static otherBoats: OtherSmuggler[] = [];
  /** The cargo that waits for a destination; 0 for none. */
  static selectGoodsLvl = 0;
  static selectGoodsId = 0;
  /** The crew slot that is being filled. */
  static team_position_id = 0;
  static haveReward = false;
  /** The moments of the last robbery and of the last change of target; 0 for never. */
  static lootTime = 0;
  static lootMatchingTime = 0;
  /** Won by the robbery whose replay is running. */
  static addBlackCoin = 0;

  static readonly clear = freshAtLogout(this);

  static setting(key: string): number {
    return Number(lumo.Config.NavigationSystem[key]?.Value ?? 0);
  }

  static isOpenBlackMarket(): boolean {
    return lumo.RoleData.CompanyLevel >= Number(lumo.Config.NavigationSystem.Open_Level?.Value);
  }

  static getPortName(id: number): string {
    return text(PORT_NAMES + id);
  }

  static setAddBlackCoin(coins: number): void {
    this.addBlackCoin = coins;
  }

  // ── Boat and crew ──────────────────────────────────────────────────────────────────────────────────────────────

  static getBoatAttr(): BoatAttributes | undefined {
    if (!this.boatData) return undefined;
    const parts = this.boatData.parts.map(({ part_id, level }) => this.partRow(part_id, level));
    return sumAttributes([lumo.Config.NavigationTradeBoat[this.boatData.level], ...parts]);
  }

  static partRow(partId: number, level: number) {
    return lumo.Config.NavigationTradeParts[`${partId}_${level}`];
  }

  /** With the boss. */
  static getTeamsNum(): number {
    const crew = lumo.StaffData.getPirates();
    return 1 + CREW_SLOTS.filter((slot) => crew[slot]).length;
  }

  static hasFullCrew(): boolean {
    return this.getTeamsNum() > CREW_SLOTS.length;
  }

  // ── The voyage ─────────────────────────────────────────────────────────────────────────────────────────────────

  static takeMain({ logs, ...voyage }: GResBtTradeMain): void {
    this.mainData = { ...voyage, end_time: voyage.left_time_all + now() };
    this.eventLog = [...logs];
    this.dealWithEventLog();
  }

  static updateData({ logs: _, ...progress }: GResBtTradeNewLogs): void {
    Object.assign(this.mainData, progress);
  }

  static isEnd(): boolean {
    return now() >= (this.mainData.end_time ?? Infinity);
  }

  static isTraving(): boolean {
    return (this.mainData.end_time ?? -Infinity) >= now() && this.mainData.destination_id !== 0;
  }

  static rewardWaits(): boolean {
    return !this.mainData.haved_reward && this.isEnd();
  }

  /** Of the leg that the boat is on. */
  static getSailPercent(): number {
    const distance = lumo.Config.NavigationCourse[this.mainData.destination_id]?.Distance;
    if (!distance || this.isEnd()) return 0;
    return ((distance - this.mainData.left_distance) / distance) * 100;
  }

  /** Seconds until the clan may be called again; 0 or less when it may. */
  static getAssistCd(): number {
    return this.waitAfter(this.mainData.assist_request_time, 'Assist_Request_CD');
  }

  /** What is left of the wait that a setting puts after a moment. Moment 0 has never been. */
  static waitAfter(moment: number, key: string): number {
    return moment ? moment + this.setting(key) - now() : 0;
  }

  // ── The log ────────────────────────────────────────────────────────────────────────────────────────────────────

  static clearNormalEvent(): void {
    this.eventLog = this.eventLog.filter(({ event_type }) => event_type <= EventType.loot);
  }

  static dealWithEventLog(): void {
    const { lucky_status, start_time, trade_status, left_distance_all } = this.mainData;
    const { achieve_targe_time, achieve_time } = this.mainData;
    const log = this.eventLog;
    if (lucky_status) log.push(madeUp(EventType.start, start_time));
    if (!log.length && !left_distance_all) log.push(madeUp(EventType.fill, 1));
    if (lucky_status && trade_status !== VoyageLeg.Out) log.push(madeUp(EventType.ret, achieve_targe_time));

    const interval = this.setting('No_Event_interval');
    const sailed = (this.isEnd() ? achieve_time : now()) - start_time;
    const calm = start_time && interval > 0 ? Math.min(Math.floor(sailed / interval), MOST_CALM_ENTRIES) : 0;
    for (let k = 1; k <= calm; k++) log.push(madeUp(EventType.normal, start_time + k * interval));

    if (lucky_status && this.isEnd()) log.push(madeUp(EventType.end, now() + 1));
    log.sort((a, b) => a.event_time - b.event_time);
  }
}
