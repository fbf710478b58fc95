import { freshAtLogout } from '../../core/atLogout.ts';
import { lumo } from '../../lumo.ts';
import type {
  CombatCompetitor,
  CombatPurchase,
  CombatRing,
  GResIndividualCoin,
  GResIndividualCombatHotRank,
  GResKonckoutInfo,
} from '../../net/messages.ts';
import { text } from '../../core/words.ts';
import { FINALISTS, levelOf, PCWST, RINGS, ROUNDS, stageOfRing } from './stages.ts';
import { COIN_PICTURE, WAR_COIN } from './terms.ts';

/** One of the last eight. */
export interface Competitor extends CombatCompetitor {
  /** His slot in the bracket, from 1. */
  index: number;
  winCount: number;
  /** Whether he won the last of his rings that is decided. */
  isWin: boolean;
  fight: number;
  votes: number;
  /** The coins that a vote for him pays. */
  reward: number;
}

export interface RingState {
  /** So many rounds can be replayed. */
  canSeeNum: number;
  leftNum: number;
  rightNum: number;
}

/** By seeding, so that the two best can only meet in the final. */
const SLOTS = [1, 5, 7, 3, 4, 8, 6, 2];
/** By ring, the seeds whose score stands on the left. */
const LEFT_RANKS: Record<number, number[]> = { 1: [1], 2: [2], 3: [3], 4: [4], 5: [1, 8], 6: [2, 7], 7: [1, 8, 4, 5] };
const DAY = 86400;
const PLACINGS = ['Eight', 'Four', 'Second', 'Winer'];
const MONEY_KEYS = ['cash', 'silver', 'gold', 'bindingGold', 'personalCash', 'coin'];
const STAGE_NAMES: Partial<Record<PCWST, number>> = {
  [PCWST.POINT_RACE_CG]: 717201,
  [PCWST.SENIOR_RACE_CG]: 717231,
  [PCWST.QUARTER_RACE_CG]: 717241,
  [PCWST.HALF_RACE_CG]: 717242,
  [PCWST.FINAL_RACE_CG]: 717243,
};

/** Role ids repeat from server to server. */
export const keyOf = ({ server_id, rid }: { server_id: number; rid: number }): string => `${server_id}_${rid}`;

/** What the client knows of the personal cross-server war, and what the bracket makes of it. */
export class PCWData {
  static activityStepType = PCWST.NOT_YET_START;
  /** The furthest stage that the player has reached. */
  static roleStepType = PCWST.NOT_YET_START;
  static apply = false;
  static score = 0;
  /** The ranking of the running race is final. */
  static is_settle = false;
  static create_time = 0;

  static coin = 0;
  static shopItemBoughtTimes = new Map<number, CombatPurchase>();
  static IsStopPlayCoin = false;
  static coinData: GResIndividualCoin | null = null;

  static competitorsInfo = new Map<string, Competitor>();
  static ringInfo = new Map<number, RingState>();
  /** The lines to light, as "1_3": level and position. */
  static winPath: string[] = [];
  static first_battle = 0;
  static second_battle = 0;
  static third_battle = 0;

  static had_worship = false;
  static hotEndTime = 0;
  static myBetCompetitor: string | null = null;

  private static startOf(stage: PCWST): number {
    const row = Object.values(lumo.Config.SingleCompetitionTime).find(({ Stage }) => Stage === stage);
    return this.create_time + (row?.StartTime ?? 0);
  }

  /** The day on which a stage begins; its hour, where a whole war takes less than a day. */
  static whenBegins(stage: PCWST): string {
    const isShort = this.startOf(PCWST.RACE_END) - this.startOf(PCWST.SIGNUP) < DAY;
    return lumo.Utils.dateFormat(isShort ? 'hh:mm' : 'yyyy.MM.dd', this.startOf(stage));
  }

  // ── The bracket ────────────────────────────────────────────────────────────────────────────────────────────────

  static getCompetitorsInfo(list: readonly CombatCompetitor[]): void {
    const seeds = list.toSorted((a, b) => a.rank - b.rank).slice(0, FINALISTS);
    const seated = seeds.map((seed, place): [string, Competitor] => {
      // Each stage seeds anew, and the list of votes may be open meanwhile.
      const { fight = 0, votes = 0, reward = 0 } = this.competitorsInfo.get(keyOf(seed)) ?? {};
      return [keyOf(seed), { ...seed, index: SLOTS[place], winCount: 0, isWin: false, fight, votes, reward }];
    });
    this.competitorsInfo = new Map(seated);
  }

  static initRingInfo(record: GResKonckoutInfo | null): void {
    this.winPath = [];
    for (const competitor of this.competitorsInfo.values()) Object.assign(competitor, { winCount: 0, isWin: false });
    this.ringInfo = new Map(RINGS.map((ring) => [ring, { canSeeNum: 0, leftNum: 0, rightNum: 0 }]));
    if (record) this.addRingInfo(record);
  }

  static addRingInfo({ round, rings }: GResKonckoutInfo): void {
    for (const ring of rings) {
      const isPast = this.activityStepType > stageOfRing(ring.ring_id);
      this.applyRing(ring, isPast ? ROUNDS : Math.min(round, ROUNDS));
    }
  }

  private static applyRing({ ring_id, infos }: CombatRing, canSeeNum: number): void {
    if (infos.length < 2) return;
    const [ahead, behind] = infos.toSorted((a, b) => b.score - a.score);
    const leader = ahead.score > behind.score ? this.competitorsInfo.get(keyOf(ahead)) : undefined;
    const [left, right] = !leader
      ? infos
      : LEFT_RANKS[ring_id]?.includes(leader.rank)
        ? [ahead, behind]
        : [behind, ahead];
    this.ringInfo.set(ring_id, { canSeeNum, leftNum: left.score, rightNum: right.score });
    if (!leader || canSeeNum < ROUNDS) return;

    const level = levelOf(ring_id);
    const path = `${level}_${Math.ceil(leader.index / 2 ** level) - 1}`;
    // A decided ring may be told again.
    if (this.winPath.includes(path)) return;
    this.winPath.push(path);
    leader.winCount++;
    leader.isWin = true;
    const loser = this.competitorsInfo.get(keyOf(behind));
    if (loser) loser.isWin = false;
  }

  static updataHotInfo(record: GResIndividualCombatHotRank): void {
    this.hotEndTime = record.end_time;
    this.myBetCompetitor = record.rid && record.server_id !== null ? keyOf(record) : null;
    const payouts = Object.values(lumo.Config.SingleCompetitionHotReward);
    for (const entry of record.hot_ranks) {
      const competitor = this.competitorsInfo.get(keyOf(entry));
      if (!competitor) continue;
      competitor.fight = entry.fight;
      competitor.votes = entry.votes;
      competitor.reward = payouts.find(({ Rank }) => Rank === entry.rank)?.RewardCoin ?? 0;
    }
  }

  // ── Coins ──────────────────────────────────────────────────────────────────────────────────────────────────────

  static getBoughtTimes(type: number): number {
    return this.shopItemBoughtTimes.get(type)?.buy_time ?? 0;
  }

  /** Coins that arrived during a battle would give its end away. */
  static stopPlayCoin(): void {
    this.IsStopPlayCoin = true;
  }

  static startPlayCoin(): void {
    const held = this.coinData;
    this.IsStopPlayCoin = false;
    this.coinData = null;
    lumo.PCWModel.GResIndividualCoin(held);
  }

  // ── Names and pictures ─────────────────────────────────────────────────────────────────────────────────────────

  static getRewardMoneyType(key: string): number | undefined {
    return MONEY_KEYS.indexOf(key) + 1 || undefined;
  }

  static getCoinIconSrc(moneyType: number): string {
    if (moneyType === WAR_COIN) return COIN_PICTURE;
    return moneyType < WAR_COIN ? lumo.Utils.getCoinIconSrc(moneyType) : '';
  }

  static getNameByStepType(stage: PCWST): string {
    const name = STAGE_NAMES[stage];
    return name ? text(name) : '';
  }

  static getRankImg(winCount: number): string {
    return `FPersonalCW_${PLACINGS[Math.min(winCount, PLACINGS.length - 1)]}_png`;
  }

  static readonly clear = freshAtLogout(this);
}
