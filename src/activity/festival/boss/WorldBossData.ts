import { atLogout, freshAtLogout } from '../../../core/atLogout.ts';
import { atMidnight } from '../../../core/atMidnight.ts';
import type { Row } from '../../../core/tables/Config.ts';
import { notify, text } from '../../../core/words.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import type { GResWorldBossDelHP, GResWorldBossFight, GResWorldBossUI } from '../../../net/messages.ts';
import { query, request } from '../../../net/request.ts';

/** The boss's window has the names of its pages; its third tab has the point rewards. */
const VIEW = 'WorldBoss_WorldBossRank_IntegralReward_ExtraReward';
const REWARDS = { key: 'WorldBoss', tab: 2 };
export const BOSS_HOURS = { days: 'World_Boss_Date_For_Week', times: 'World_Boss_Time' };

const TEXT = { won: 716054, teamIncomplete: 711171, toTeam: 307900 };
/** A push of lost health is played in steps of 1 to 8 points. */
const [LARGEST_STEP, DROP_TIME, MOST_STEPS] = [8, 2000, 40];

interface BossRecord {
  current_hp: number;
  total_hp: number;
  boss_level: number;
  killed: boolean;
}

const NO_BOSS = { current_hp: 0, total_hp: 0, boss_level: 0 };

export type PointReward = Row<'WorldBossPointReward'> & { is_get: boolean };

/** The boss that all companies of the server fight together. */
export class WorldBossData {
  /** Null until the server has told of it. */
  static BossInfo: BossRecord | null = null;
  static def_point = 0;
  /** Seconds; -1 before the boss comes, 0 once the day's hours are over. */
  static left_time = 0;
  static pk_times = 0;
  static bought_times = 0;
  static rewardList: PointReward[] = [];
  /** The steps of the running drop that are still to come. */
  private static steps: (() => void)[] = [];

  static {
    atMidnight(() => this.getRewardInfo());
    atLogout(() => this.stopDrop());
    freshAtLogout(this);
  }

  /** Whether the boss's window lies on top. */
  private static get isInView(): boolean {
    return lumo.UpManager.CurrentPanel?.name === VIEW;
  }

  // ── Point rewards ──────────────────────────────────────────────────────────────────────────────────────────────

  static getRewardInfo(): void {
    query(ConfigProto.GReqWorldBossRewardInfo, {}, ({ def_point, types }) => {
      this.def_point = def_point;
      const rows = lumo.GameConfig.select('WorldBossPointReward') ?? [];
      this.rewardList = rows.map((row) => ({ ...row, is_get: types.includes(row.Type) }));
      if (!this.checkHaveReward()) lumo.UpManager.hideTagTips(REWARDS.key, REWARDS.tab);
      lumo.MenuBtnData.RefreshBtn('DailyActivityBtn');
      notify(lumo.ActivityCommand.WorldBossRewardInfo);
    });
  }

  static checkHaveReward(): boolean {
    return this.rewardList.some(({ is_get, NeedPoint }) => !is_get && NeedPoint <= this.def_point);
  }

  static worldBossPoint(): boolean {
    return lumo.ActivityData.IsDailyOpen(BOSS_HOURS.days, BOSS_HOURS.times) || this.checkHaveReward();
  }

  static getReward(type: number): void {
    const answered = ({ result }: { result: boolean }): void => void (result && this.getRewardInfo());
    request(ConfigProto.GReqWorldBossGetReward, { type }, { answered, reads: () => this.getRewardInfo() });
  }

  static markRewards(): void {
    if (!this.isInView) return;
    if (this.checkHaveReward()) this.showMark();
    else lumo.UpManager.hideTagTips(REWARDS.key, REWARDS.tab);
  }

  static showMark(): void {
    lumo.UpManager.showTagTips(lumo.UpManager.currentTagPanal, REWARDS.key, [REWARDS.tab]);
  }

  // ── The boss ───────────────────────────────────────────────────────────────────────────────────────────────────

  /** Takes what the server told unasked, or asks: with 1 as the page opens, with 0 as it closes. */
  static getWorldBossInfo(source: GResWorldBossUI | number): void {
    if (typeof source !== 'number') {
      this.store(source);
      return notify(lumo.ActivityCommand.WorldBossRefresh);
    }
    const shows = (state: GResWorldBossUI): void => this.getWorldBossInfo(state);
    const answered = (state: GResWorldBossUI): void => this.store(state);
    request(ConfigProto.GReqWorldBossUI, { operation: source }, source === 1 ? { shows } : { answered });
  }

  private static store(state: GResWorldBossUI): void {
    this.stopDrop();
    // On a day without him the server may leave him out.
    this.BossInfo = { ...NO_BOSS, ...state.boss_info, killed: state.is_boss_killed };
    this.def_point = state.def_point;
    this.left_time = state.left_time;
    this.pk_times = state.pk_times;
    this.bought_times = state.bought_times;
    this.markRewards();
  }

  /** Somebody has hit it. In view, the loss is played in small steps; a later push takes over from an earlier one. */
  static UpdateBossHP({ total_hp }: GResWorldBossDelHP): void {
    const boss = this.BossInfo;
    if (!boss) return;
    this.stopDrop();
    const left = Math.max(0, total_hp);
    if (!this.isInView) {
      boss.current_hp = left;
      if (!left) boss.killed = true;
      return;
    }
    const sizes = stepsOf(boss.current_hp - left);
    this.steps = sizes.map((size, step) => {
      const isLast = step === sizes.length - 1;
      return clock.after((step * DROP_TIME) / sizes.length, () =>
        this.lose(boss, isLast ? left : Math.max(0, boss.current_hp - size)),
      );
    });
  }

  private static lose(boss: BossRecord, left: number): void {
    boss.current_hp = left;
    if (left > 0) return notify(lumo.ActivityCommand.WorldBossInfoRefresh);
    boss.killed = true;
    notify(lumo.ActivityCommand.WorldBossRefresh);
  }

  private static stopDrop(): void {
    for (const stop of this.steps) stop();
    this.steps = [];
  }

  // ── Fights ─────────────────────────────────────────────────────────────────────────────────────────────────────

  static PKBoss(): void {
    const { ClanCommand, ClanUtil, StaffData, UpManager } = lumo;
    if (!ClanUtil.checkTeamEnable(StaffData.GetAthleticsStaff())) {
      const edit = (): void => notify(ClanCommand.EditTeamSubView, undefined);
      return UpManager.offer(text(TEXT.teamIncomplete), text(TEXT.toTeam), edit);
    }
    request(
      ConfigProto.GReqWorldBossFight,
      {},
      { answered: (answer) => this.showFight(answer), reads: () => this.getWorldBossInfo(1) },
    );
  }

  private static showFight({ pk_times, def_point, get_point, battle }: GResWorldBossFight): void {
    this.pk_times = pk_times;
    this.def_point = def_point;
    // The points are won after a defeat, too.
    const ended = (): void => {
      if (this.isInView && this.checkHaveReward()) this.showMark();
      lumo.MessageTip.AddMessageInfo(text(TEXT.won, lumo.Utils.ConvertNumberCommon(get_point)));
      notify(lumo.ActivityCommand.WorldBossDefPoint);
    };
    notify(lumo.ClanCommand.AthleticeVsView, { battle, ended });
  }

  static BuyPKTimes(): void {
    const answered = ({ pk_times, bought_times }: { pk_times: number; bought_times: number }): void => {
      this.pk_times = pk_times;
      this.bought_times = bought_times;
      notify(lumo.ActivityCommand.WorldBossPKTimes);
    };
    request(ConfigProto.GReqWorldBossBuyTimes, {}, { answered, reads: () => this.getWorldBossInfo(1) });
  }

  static getRankList(): void {
    query(ConfigProto.GReqWorldBossChart, {}, ({ boss_charts }) =>
      notify(lumo.ActivityCommand.WorldBossRankRefresh, boss_charts),
    );
  }
}

/** Random sizes that add up to the loss. A great loss takes larger steps instead of more. */
function stepsOf(loss: number): number[] {
  const largest = Math.max(LARGEST_STEP, Math.ceil((2 * loss) / MOST_STEPS));
  const sizes: number[] = [];
  for (let left = loss; left > 0; left -= sizes.at(-1)!)
    sizes.push(sizes.length < MOST_STEPS - 1 ? Math.min(1 + Math.floor(Math.random() * largest), left) : left);
  return sizes;
}
