/*
 * Keeps the square's figures, works out the order of the cups and claims their rewards. An answer
 * from the server is stored first, then the cups are sorted from it, and only then are the views
 * told to refresh. A claim goes the same way without a new answer: it changes the cooldown and,
 * for the clan's cup, the last threshold, and sorts again. All state is static and shared with
 * ConfigEntrepreneurSquare, which reads last_clan_income from here.
 */
import { freshAtLogout } from '../../core/atLogout.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type { GResESMainInfo } from '../../net/messages.ts';
import { isWaiting, query, request } from '../../net/request.ts';
import { ConfigEntrepreneurSquare } from './ConfigEntrepreneurSquare.ts';
import { CommonSquareCupType, cooldownFields, cupImage, SquareCupType, SuqareCupRewardCashType } from './cups.ts';

export interface CupRow {
  cup_type: SquareCupType;
  /** It can be claimed now. */
  enable: boolean;
  /**
   * Its cooldown still runs, whether or not its condition is met.
   */
  is_cd: boolean;
  /**
   * False again after each sorting, since the rows are built anew.
   */
  cup_select: boolean;
}

/** The entrepreneurs' square: what the cups are measured against, and until when each of them cools. */
export class SquareModule {
  static population = 0;
  static rank = 0;
  static yesterday_rank = 0;
  static rise_flag = 0;
  /**
   * From here on, the server time in seconds at which a cup has cooled; 0 has long passed, so that
   * cup is not cooling.
   */
  static outstand_cd = 0;
  static rank1000_cd = 0;
  static rank500_cd = 0;
  static forbes_cd = 0;
  static rise_cd = 0;
  static solidarity_cd = 0;
  static clan_income = 0;
  /** The threshold for which the clan's cup was last claimed. */
  static last_clan_income = 0;
  static cup_data_list: CupRow[] = [];
  /** The picture of the last cup that can be claimed. It outlives the view, for the red dot and the map. */
  static getSquareRewardEnable: string | null = null;

  static {
    // Static parts run in the order they are written, so the fields above already have their
    // starting values here.
    freshAtLogout(this);
  }

  /**
   * False while a claim is on its way, so a second tap need not send another.
   */
  static get ClickAcceptEnable(): boolean {
    return !isWaiting(ConfigProto.GReqESReceiveAward);
  }

  static OpenSquareView() {
    return query(ConfigProto.GReqESMainInfo, {}, (answer) => this.SquareInfoResp(answer));
  }

  static SquareInfoResp(answer: GResESMainInfo): void {
    this.SetSquareData(answer);
    notify(lumo.SquareCommand.REFRESH_MAIN);
  }

  static SetSquareData(answer: Partial<GResESMainInfo>): void {
    this.store(answer);
    this.CupSortList();
  }

  private static store(answer: Partial<GResESMainInfo>): void {
    const fields = ['population', 'rank', 'yesterday_rank', 'rise_flag', ...Object.values(cooldownFields)] as const;
    // A field that the answer lacks becomes 0 and does not keep its old value. CleanData relies on
    // this and clears everything with an empty answer.
    for (const field of fields) this[field] = answer[field] ?? 0;
    this.clan_income = answer.expect_income ?? 0;
    this.last_clan_income = answer.expect_income_level ?? 0;
  }

  static CleanData(): void {
    this.store({});
    // An empty list is also how ReceiveAwardResp knows that the view is closed. The picture in
    // getSquareRewardEnable is left as it is.
    this.cup_data_list = [];
  }

  /** First what can be claimed, then what cools (the highest first), then what is out of reach. */
  static CupSortList(): void {
    const { ConstructionReward, SolidarityReward } = SquareCupType;
    // This order decides the order within each group below. The clan's cup drops out altogether
    // once its last threshold is claimed.
    const cups = [ConstructionReward, ...CommonSquareCupType, SolidarityReward]
      .filter((type) => !ConfigEntrepreneurSquare.CheckCupMaxLevel(type))
      .map((cup_type) => ({
        cup_type,
        isMet: ConfigEntrepreneurSquare.GetCupEnable(cup_type, this.valueFor(cup_type)),
        is_cd: this.GetCupCdTime(cup_type) > 0,
      }));
    const ready = cups.filter(({ isMet, is_cd }) => isMet && !is_cd);
    const cooling = cups.filter(({ isMet, is_cd }) => isMet && is_cd).reverse();
    // With A and B ready, C and D cooling and E unmet, the list reads A, B, D, C, E, and B gives
    // the picture for the map.
    this.cup_data_list = [...ready, ...cooling, ...cups.filter(({ isMet }) => !isMet)].map(
      ({ cup_type, isMet, is_cd }) => ({ cup_type, enable: isMet && !is_cd, is_cd, cup_select: false }),
    );
    const last = ready.at(-1);
    this.getSquareRewardEnable = last ? cupImage(last.cup_type) : null;
  }

  /** What a cup's thresholds are compared with. */
  static valueFor(type: SquareCupType): number {
    if (type === SquareCupType.ConstructionReward) return this.population;
    // The ranking cups take the place from RoleData, not from rank above.
    return type === SquareCupType.SolidarityReward ? this.clan_income : lumo.RoleData.CompanyLevelRank;
  }

  static isSquareReward(): string | null {
    return this.getSquareRewardEnable;
  }

  // ── Claiming ───────────────────────────────────────────────────────────────────────────────────────────────────

  /** Seconds; above 0 while the cup cools. */
  static GetCupCdTime(type: SquareCupType): number {
    // An end at 1000 leaves 60 at server time 940; at 1060 it gives -60, and the cup has cooled.
    return this[cooldownFields[type]] - lumo.Utils.getServerTime();
  }

  static UpdateCupCd(type: SquareCupType): void {
    this[cooldownFields[type]] = lumo.Utils.getServerTime() + ConfigEntrepreneurSquare.setting('Gift_Time');
  }

  /**
   * The amount comes from the caller, not from the answer, and is added only once the claim is
   * answered. The money goes in before the cups are sorted and the views refresh.
   */
  static ReceiveAward(type: SquareCupType, amount: number, kind: SuqareCupRewardCashType) {
    const { MTC_CASH, MTC_SILVER } = MoneyTypeConfig;
    const answered = (): void => {
      lumo.MoneyManager.MoneyAdd(kind === SuqareCupRewardCashType.SCRCT_CASH ? MTC_CASH : MTC_SILVER, amount);
      this.ReceiveAwardResp(type);
    };
    return request(ConfigProto.GReqESReceiveAward, { award_type: type }, { answered, reads: () => this.reload() });
  }

  static ReceiveAwardResp(type: SquareCupType): void {
    lumo.MainTaskModule.CheckFinishTask('entrepreneurSquare');
    // With the view closed the figures are gone, and only the server knows what is left to claim.
    if (!this.cup_data_list.length) return this.reload();
    if (type === SquareCupType.SolidarityReward) {
      // The target is read while last_clan_income is still the old one, and then becomes the
      // threshold last claimed. This has to come before the sorting, which measures the clan's cup
      // against the next target.
      this.last_clan_income = ConfigEntrepreneurSquare.GetNeedCondition(type, this.clan_income)[0] ?? 0;
    }
    // Set before sorting, or the cup just claimed would still be listed as ready.
    this.UpdateCupCd(type);
    this.CupSortList();
    notify(lumo.SquareCommand.REFRESH_MAIN);
    lumo.MapBlockManager.updateBoard();
  }

  private static reload(): void {
    this.OpenSquareView().for({}, () => this.updateSigns());
  }

  /** The cup over the building, and the red dot. */
  static updateSigns(): void {
    // Only puts the dot out and does not light it; the map is redrawn in either case.
    if (!this.isSquareReward()) lumo.RedPoint.putOut(lumo.RedPointType.Square);
    lumo.MapBlockManager.updateBoard();
  }

  // ── Readers ────────────────────────────────────────────────────────────────────────────────────────────────────

  static GetCupSortlist(): CupRow[] {
    // Hands out the list itself, not a copy. The next sorting puts a new array in its place, so a
    // reader has to ask again after a refresh.
    return this.cup_data_list;
  }

  static GetPopulation(): number {
    return this.population;
  }

  static GetRank(): number {
    return this.rank;
  }

  static GetRiseFlag(): number {
    return this.rise_flag;
  }

  static GetOutStandCD(): number {
    return this.outstand_cd;
  }

  static GetRank1000CD(): number {
    return this.rank1000_cd;
  }

  static GetRank500CD(): number {
    return this.rank500_cd;
  }

  static GetForbesCD(): number {
    return this.forbes_cd;
  }

  static GetRiseCD(): number {
    return this.rise_cd;
  }

  static GetSolidarityCd(): number {
    return this.solidarity_cd;
  }
}
