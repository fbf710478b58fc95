/*
 * Keeps what the server has told of the player's team and season, and answers the screens'
 * questions about it. `CrossWarModule` writes the static fields, while the methods combine them
 * with the timetable and the stages inherited from `CrossWarSchedule`. `stage` and `titleState`
 * are separate values: the second is the stage that the screens speak of, and it may run ahead of
 * the server's figures. Several answers also depend on the server's clock, so they have to be
 * asked again and not stored.
 */
import { freshAtLogout } from '../../core/atLogout.ts';
import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { WarApplicant, WarCandidate, WarChartRow, WarMember, WarPairing, WarTeam } from '../../net/messages.ts';
import { CrossWarSchedule, rowOf } from './CrossWarSchedule.ts';
import { ProgressState, TeamStateType, VerifyAutoType } from './stages.ts';

const { BeforeStart, Apply, PointRace, MatchRace, WeedOut_8, WeedOut_4, RaceEnd } = ProgressState;

const TEXT = {
  noTeam: 714104,
  outInPointRace: 714610,
  outInMatchRace: 714614,
  lastEight: 714831,
  lastFour: 714832,
  unplaced: 714814,
  seatsEmpty: 711171,
  editSeats: 307900,
};
/** By the last rank that earns it. */
const PLACINGS = [
  { upTo: 1, result: 714834, grade: 714834 },
  { upTo: 2, result: 714833, grade: 714833 },
  { upTo: 4, result: TEXT.lastFour, grade: 714812 },
  { upTo: 8, result: TEXT.lastEight, grade: 714811 },
];
/**
 * The first match counts, so the table must stay in rising order. Rank 3 passes over 1 and 2 and
 * lands on `upTo: 4`; rank 0 and rank 9 have no placing.
 */
const placingOf = (rank: number) => (rank >= 1 ? PLACINGS.find(({ upTo }) => rank <= upTo) : undefined);

/**
 * `panel` is the leader's three views joined by underscores, and `tab` counts from 0, so 1 is the
 * applications tab. Both must follow the order that `showWar` uses.
 */
const APPLICATIONS = { key: 'CROSSWAR_TEAM', panel: 'CrossWarTeam_CrossWarTeamVerify_CrossWarReward', tab: 1 };

/** The team war's season as the player's team lives it. */
export class CrossWarData extends CrossWarSchedule {
  static readonly TeamMemberLimit = 5;
  /** Seconds between two looks at a running knock-out round. */
  static readonly REFRESH_INVAL = 5;

  /**
   * Null means no team. `CrossWarModule` sorts the roles by seat before it stores them.
   */
  static teamData: WarTeam | null = null;
  static teamId = '';
  /** The team's own group, from 0. */
  static groupId = 0;
  /**
   * Undefined until the server has told it; `getScore` then reads it as 0.
   */
  static score: number | undefined = undefined;
  /** Matches left in the running race. */
  static scoreTime = 0;
  static buyTime = 0;
  static rank = 0;
  /** The stage in which the rank was reached. */
  static rankType = BeforeStart;
  static isAfterApply = false;
  static beOut = false;

  static searchList: WarCandidate[] = [];
  static teamEditList: WarMember[] = [];
  /**
   * By the group's number, best score first and without the teams that have no points.
   */
  static allRank = new Map<number, WarChartRow[]>();
  /** By the server's number of the stage. */
  static weeOutInfo = new Map<number, WarPairing[]>();
  /**
   * Undefined until the list has been asked for, which an empty list would not tell.
   */
  static TeamVerifyList: WarApplicant[] | undefined = undefined;
  static AutoTag = VerifyAutoType.Manual;
  /** Applications wait for the leader. */
  static isShowRedPoint = false;

  static {
    freshAtLogout(this);
  }

  /** They are one season's. */
  static forgetCharts(): void {
    this.allRank = new Map();
    this.weeOutInfo = new Map();
  }

  // ── The team ───────────────────────────────────────────────────────────────────────────────────────────────────

  static getTeamList(): WarMember[] {
    return this.teamData?.roles ?? [];
  }

  static getTeamLeaderId(): number {
    return this.teamData?.leader_id ?? 0;
  }

  static getTeamName(): string {
    // A list with members proves that `teamData` is set, hence the assertion.
    return this.getTeamList().length ? (this.teamData!.team_name ?? '') : text(TEXT.noTeam);
  }

  static isLeader(): boolean {
    // Without a team the leader's id reads as 0, so the null check keeps that 0 from being
    // compared with the player's own id.
    return this.teamData !== null && this.getTeamLeaderId() === lumo.RoleData.RoleID;
  }

  static isOwnTeam(tid: number | string): boolean {
    // `teamId` is kept as text, so a number is turned into text before the two are compared.
    return String(tid) === this.teamId;
  }

  static getEidtRids(): number[] {
    return this.teamEditList.map(({ rid }) => rid);
  }

  /** Whether the company's own six are seated; if not, it offers to seat them. */
  static isCanJoinTeam(): boolean {
    // More than a question: a `false` has already put the offer on the screen, so callers simply
    // stop.
    if (lumo.ClanUtil.checkTeamEnable(lumo.StaffData.GetAthleticsStaff())) return true;
    lumo.UpManager.offer(text(TEXT.seatsEmpty), text(TEXT.editSeats), () => notify(lumo.ClanCommand.EditTeamSubView));
    return false;
  }

  static showApplyRedPoint(): void {
    const { UpManager } = lumo;
    const panel = UpManager.CurrentTagPanel;
    // Other windows of the war have a different second tab or none, so the mark is set on the
    // leader's window alone.
    if (panel instanceof lumo.PopTabView && panel.name === APPLICATIONS.panel) {
      UpManager.showTagTips(panel, APPLICATIONS.key, [APPLICATIONS.tab]);
    }
  }

  static hideApplyRedPoint(): void {
    lumo.UpManager.hideTagTips(APPLICATIONS.key, APPLICATIONS.tab);
  }

  // ── Its state ──────────────────────────────────────────────────────────────────────────────────────────────────

  /** It has signed up and is still in the running. */
  static isApply(): boolean {
    return this.teamData !== null && this.isAfterApply && this.stage !== RaceEnd && !this.beOut;
  }

  static isOut(): boolean {
    return this.beOut;
  }

  static isWar(): boolean {
    // During sign-up the answer differs by team. One that has signed up is at war at once, the
    // others when the stage's end time is reached.
    if (this.titleState !== Apply) return this.titleState !== BeforeStart;
    return this.isApply() || lumo.Utils.getServerTime() >= this.getCurrentEndTime();
  }

  static isNoTeamAndNoWar(): boolean {
    return this.getTeamList().length === 0 && !this.isWar();
  }

  static isLeaderAndNoWar(): boolean {
    return this.isLeader() && !this.isWar();
  }

  static isMemberAndNoWar(): boolean {
    return !this.isLeader() && !this.isWar();
  }

  static isWaitting(): boolean {
    // Needs the timetable, whose rows are read below. A signed-up team waits through sign-up until
    // the second groups start: with a start at 1000 it still waits at 999.5 and no longer at 1000.
    // In the point and match races it waits once the running stage has reached its end time, and
    // in the knock-out rounds throughout.
    if (this.beOut || this.isEnd() || !this.isAfterApply) return false;
    if (this.isWeedOut()) return true;
    const now = lumo.Utils.getServerTimeMill() / 1000;
    if (this.stage === Apply && this.isApply()) return now < this.allTimes[rowOf.secondGroups].StartTime;
    return now >= this.getCurrentEndTime();
  }

  /** It fights for points. */
  static isScore(): boolean {
    const stage = this.titleState;
    return (
      this.teamData !== null && (stage === PointRace || stage === MatchRace || (stage === Apply && this.isApply()))
    );
  }

  static getTeamState(): TeamStateType {
    // The order decides. `isMemberAndNoWar` is also true of a player without a team, so that case
    // has to be ruled out first, and a waiting team may also pass `isApply`, so waiting is asked
    // before it.
    if (this.isNoTeamAndNoWar()) return TeamStateType.NoTeam;
    if (this.isWaitting()) return TeamStateType.Waitting;
    if (this.isLeaderAndNoWar()) return TeamStateType.HeaderHaveTeam;
    if (this.isMemberAndNoWar()) return TeamStateType.MemberHaveTeam;
    if (this.isApply()) return TeamStateType.AfterApply;
    if (this.isOut()) return TeamStateType.MacthIsOut;
    return this.isEnd() ? TeamStateType.End : TeamStateType.NoApplyAndWar;
  }

  // ── Its results ────────────────────────────────────────────────────────────────────────────────────────────────

  static getMacthTime(): number {
    return this.teamData ? this.scoreTime : 0;
  }

  static getCurrentRank(): number {
    return this.rank;
  }

  /** The screens speak of the match race, but the server's figures are still those of the groups. */
  static isBeforeMatchRace(): boolean {
    // The title moves on to the match race before that race begins. Until then `getScore` shows 0
    // in place of the points from the groups.
    return this.titleState === MatchRace && lumo.Utils.getServerTime() < this.getTimeArray()[0];
  }

  static getScore(): number {
    return !this.teamData || this.isBeforeMatchRace() ? 0 : (this.score ?? 0);
  }

  static getScoreStrNoOut(): string {
    const stage = this.titleState;
    if (stage === PointRace || stage === MatchRace) return String(this.getScore());
    return text(stage === WeedOut_8 ? TEXT.lastEight : stage === WeedOut_4 ? TEXT.lastFour : TEXT.unplaced);
  }

  /** Of a team that is out, or done. */
  static getScoreStr(): string {
    // Falling out in one of the two races outweighs the rank, which is used for the later stages.
    // Rank 3 reads as the last four, rank 12 as unplaced.
    if (this.rankType === PointRace) return text(TEXT.outInPointRace);
    if (this.rankType === MatchRace) return text(TEXT.outInMatchRace);
    return text(placingOf(this.rank)?.result ?? TEXT.unplaced);
  }

  static getGradeStr(rank: number): string {
    // Unlike `getScoreStr`, a rank below the eighth gives an empty text here.
    const placing = placingOf(rank);
    return placing ? text(placing.grade) : '';
  }
}
