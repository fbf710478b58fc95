import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ACCOUNT_TIME, TIE_BOUTS, ProgressState } from './stages.ts';

const { BeforeStart, Apply, PointRace, MatchRace, WeedOut_8, WeedOut_2, RaceEnd } = ProgressState;

/** Times are seconds of the server. */
interface TimetableRow {
  /** From 1. */
  Index: number;
  Type: ProgressState;
  StartTime: number;
  /** The fighting ends. */
  EndTime: number;
  /** The wording moves on to the next row. */
  TransformTime: number;
}

/** The rows that are known by their place. */
export const rowOf = { apply: 0, firstGroups: 1, secondGroups: 2, final: 6 } as const;

const TEXT = {
  pointRace: 714601,
  matchRace: 714603,
  untilStart: 714608,
  untilNextRound: 714106,
  untilMatchRace: 714617,
  untilKnockOut: 714618,
  untilBoutEnds: 714805,
};
/** First texts of families: by stage, by bout from 1, by row. */
const FAMILY = { stageName: 714817, untilNextStage: 714615, bout: 290520, nextDates: 714121 };
const TABS = { pointRace: [714600, 714701], matchRace: [714651, 714701], knockOut: [714800, 714900] } as const;

const now = (): number => lumo.Utils.getServerTime();

/** The timetable's half of `CrossWarData`, and called on that. It has no timers: a view asks when it wants to know. */
export class CrossWarSchedule {
  static readonly ACCOUNT_TIME = ACCOUNT_TIME;

  static allTimes: TimetableRow[] = [];
  /** 0 while there is no timetable. */
  static startTime = 0;
  /** The stage by the rows' starts. */
  static stage = BeforeStart;
  static stageIdx = 0;
  /** The stage that the screens speak of, which moves on a little earlier. */
  static titleState = BeforeStart;
  static titleIdx = 0;
  /** The stage whose titles the open panel shows. */
  static lastState = BeforeStart;

  static updateStage(): void {
    const [rows, time] = [this.allTimes, now()];
    // A row for the prizes may follow, but not before the final's results are in.
    const index = rows.findLastIndex((row, place) => time >= row.StartTime && (place <= rowOf.final || this.isEnd()));
    // Before the season it still is the end of the last one.
    const row = rows.at(index);
    const isOver = index < 0 || (row!.Type === WeedOut_2 && time >= row!.EndTime);
    this.stage = !row ? BeforeStart : isOver ? RaceEnd : row.Type;
    this.stageIdx = row ? rows.indexOf(row) : 0;
  }

  static updateTitleStage(rename = true): void {
    const rows = this.allTimes;
    const index = rows.findIndex(({ TransformTime }) => now() < TransformTime);
    this.titleState = index < 0 ? RaceEnd : rows[index].Type;
    this.titleIdx = index < 0 ? Math.max(0, rows.length - 1) : index;
    if (!rename || this.titleState === this.lastState) return;
    const panel = lumo.UpManager.currentTagPanal;
    if (!panel?.viewStrs.includes('CrossWarFactory')) return;
    this.lastState = this.titleState;
    this.getTitleName().forEach((title, tab) => panel.replaceTab(tab, text(title)));
  }

  /** Of the war panel's first two tabs. */
  static getTitleName(): readonly [number, number] {
    if (this.titleState === PointRace) return TABS.pointRace;
    return this.titleState === MatchRace ? TABS.matchRace : TABS.knockOut;
  }

  // ── Times ──────────────────────────────────────────────────────────────────────────────────────────────────────

  static getConfig(): TimetableRow[] {
    return this.allTimes;
  }

  static getStageIdx(): number {
    return this.stageIdx;
  }

  static getCurrentStartTime(): number {
    return this.allTimes[this.stageIdx]?.StartTime ?? 0;
  }

  static getCurrentEndTime(): number {
    return this.allTimes[this.stageIdx]?.EndTime ?? 0;
  }

  static getTimeArray(): [start: number, end: number, transform: number] {
    const row = this.allTimes[this.titleIdx];
    return row ? [row.StartTime, row.EndTime, row.TransformTime] : [0, 0, 0];
  }

  /** Which of the row's three times comes next; 0 also when all have passed. */
  static getTimeChapter(): number {
    const next = this.getTimeArray().findIndex((time) => now() < time);
    return Math.max(0, next);
  }

  private static boutEnds(): number[] {
    const [start, end] = this.getTimeArray();
    return Array.from({ length: TIE_BOUTS }, (_, bout) => start + ((bout + 1) * (end - start)) / TIE_BOUTS);
  }

  /** How many bouts of a knock-out round are over. */
  static getTitleChapter(): number {
    return this.isWeedOutFromStage(this.titleState) ? this.boutEnds().filter((end) => now() >= end).length : 0;
  }

  /** What the panel counts down to. */
  static getNextTime(): number {
    const [times, chapter] = [this.getTimeArray(), this.getTimeChapter()];
    if (!this.isWeedOutFromStage(this.titleState)) return times[chapter === 1 ? 2 : chapter];
    return this.boutEnds().find((end) => end > now()) ?? times[chapter];
  }

  // ── Wording ────────────────────────────────────────────────────────────────────────────────────────────────────

  /** What stands before the countdown. */
  static getShowNextStr(): string {
    const [stage, chapter] = [this.titleState, this.getTimeChapter()];
    if (this.isWeedOutFromStage(stage)) {
      return chapter < 2 ? this.getBoutCaption(this.getNameByType(stage)) : text(FAMILY.untilNextStage + stage);
    }
    if (chapter === 0) return text(TEXT.untilStart);
    if (stage === Apply || (stage === PointRace && this.titleIdx === rowOf.firstGroups))
      return text(TEXT.untilNextRound);
    return text(stage === PointRace && this.titleIdx === rowOf.secondGroups ? TEXT.untilMatchRace : TEXT.untilKnockOut);
  }

  static getBoutCaption(stageName: string): string {
    return text(TEXT.untilBoutEnds, stageName, text(FAMILY.bout + Math.min(this.getTitleChapter() + 1, TIE_BOUTS)));
  }

  /** Day and hours of the next row. */
  static getNextTimeScope(): string {
    const row = this.allTimes[this.titleIdx + 1];
    if (!row) return '';
    const { dateFormat, dateSpan, monthName } = lumo.Utils;
    const day = [monthName(row.StartTime), dateFormat('d', row.StartTime)];
    return text(FAMILY.nextDates + this.titleIdx, ...day, ...dateSpan('hh:mm', row.StartTime, row.EndTime));
  }

  static getNameByType(stage: ProgressState): string {
    if (stage === PointRace) return text(TEXT.pointRace);
    return text(stage === MatchRace ? TEXT.matchRace : FAMILY.stageName + stage);
  }

  /** Only a stage with fights in it has one. */
  static getMatchName(stage: ProgressState): string {
    return stage >= PointRace && stage <= WeedOut_2 ? this.getNameByType(stage) : '';
  }

  // ── Where the season stands ────────────────────────────────────────────────────────────────────────────────────

  static isWeedOutFromStage(stage: ProgressState): boolean {
    return stage >= WeedOut_8 && stage <= WeedOut_2;
  }

  static isWeedOut(): boolean {
    return this.isWeedOutFromStage(this.stage);
  }

  /** The results of the round are being counted. */
  static isAccount(): boolean {
    const since = now() - this.getCurrentEndTime();
    return this.titleState >= MatchRace && this.titleState <= WeedOut_2 && since >= 0 && since < ACCOUNT_TIME;
  }

  static isEnd(): boolean {
    return now() >= (this.allTimes[rowOf.final]?.EndTime ?? Infinity) + ACCOUNT_TIME;
  }

  /** Free places of a team can no longer be filled. */
  static isPastDeadline(): boolean {
    return this.titleState >= Apply && now() >= (this.allTimes[rowOf.apply]?.EndTime ?? 0);
  }

  static isShowMenu(): boolean {
    const rows = this.allTimes;
    return rows.length > 0 && now() >= rows[0].StartTime && now() <= rows.at(-1)!.TransformTime;
  }
}
