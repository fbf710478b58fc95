import { lumo } from '../../../lumo.ts';
import { makeBuiltInGuides } from './builtInGuides.ts';
import type { GuideRow, TalkRow } from './rows.ts';
import { talkRows } from './talks.ts';

/** By step number, and so in the order of the steps. */
type GuideSteps = Record<number, GuideRow>;

/** The guides whose lines are reported, as a new player hears them. */
const DIALOGUE_ORDER = [999, 1001, 2001, 3001, 4001, 37001, 5001, 12001, 6001, 7001, 3002, 8001, 9001, 3003, 6003];

/** The table of all guides. It is made afresh at every login, for its rows are written to. */
export class GuideCfg {
  /** Where the rows gather while the table is made. */
  static CsvConfig: GuideRow[] | null = [];
  static TalkConfig: TalkRow[] | null = [];
  static Config: Record<number, GuideSteps> | null = null;
  /** By family: from this company level on, its tasks start no guide. */
  static LevelConfig: Record<number, number> = {};
  static m_pDotIndex: readonly number[] = [];

  static loadConfig(): void {
    if (this.Config) return;
    this.initTalk();
    this.initCfg();
    this.initLevelConfig();
    const table: Record<number, GuideSteps> = {};
    for (const row of [...this.TalkConfig!, ...this.CsvConfig!]) (table[row.Id] ??= {})[row.Step] = row;
    this.Config = table;
    this.TalkConfig = this.CsvConfig = null;
  }

  static initTalk(): void {
    this.TalkConfig = talkRows();
    this.m_pDotIndex = DIALOGUE_ORDER;
  }

  static initCfg(): void {
    makeBuiltInGuides();
  }

  static initLevelConfig(): void {
    this.LevelConfig = { 3000: 15, 12000: 15, 18000: 15 };
  }

  static clear(): void {
    this.CsvConfig = [];
    this.TalkConfig = [];
    this.Config = null;
    this.LevelConfig = {};
  }

  static familyOf(id: number): number {
    return 100 * Math.floor(id / 100);
  }

  static isGuide(id: number): boolean {
    return this.getGuideSteps(id) !== null;
  }

  /** Whether the task's button may start a guide. */
  static isGuideInTaskList(id: number): boolean {
    return lumo.RoleData.CompanyLevel < (this.LevelConfig[this.familyOf(id)] ?? Infinity) && this.isGuide(id);
  }

  static getDefaultConfig(id: number): GuideSteps | null {
    return this.Config?.[this.familyOf(id)] ?? null;
  }

  /** The guide's own steps or else its family's, never some of both. */
  static getGuideSteps(id: number): GuideSteps | null {
    return this.Config?.[id] ?? this.getDefaultConfig(id);
  }

  static getGuideConfig(id: number, step: number): GuideRow | null {
    return this.getGuideSteps(id)?.[step] ?? null;
  }

  /** A line's place among those that are reported, or -1. */
  static getGuideIndex(id: number, step: number): number {
    return this.m_pDotIndex
      .flatMap((guide) => Object.values(this.Config?.[guide] ?? {}))
      .filter(({ Key }) => typeof Key === 'number')
      .findIndex(({ Id, Step }) => Id === id && Step === step);
  }
}
