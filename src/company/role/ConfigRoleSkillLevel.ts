import { Config, type Row } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import { RoleSkillType } from './RoleSkillType.ts';

export type SkillLevel = Row<'RoleSkillLevel'>;

const TEXT = { effects: 111200, values: 111300 };
/** The values of these count things; all others are thousandths. */
const COUNTING = [RoleSkillType.TrainRate, RoleSkillType.SilverManagement];

/** The levels of the role's skills. Level 0 says when a skill opens, level 1 what learning it costs. */
export class ConfigRoleSkillLevel {
  static #skills = new Map<number, SkillLevel[]>();
  static #indexed: SkillLevel[] | undefined;

  /** Indexes the table, once for each download. */
  static initData(): void {
    if (this.#indexed === Config.RoleSkillLevel) return;
    this.#indexed = Config.RoleSkillLevel;
    this.#skills = new Map();
    for (const row of Config.RoleSkillLevel) {
      const levels = this.#skills.get(row.SkillId) ?? [];
      levels[row.SkillLevel] = row;
      this.#skills.set(row.SkillId, levels);
    }
  }

  static get skillNum(): number {
    this.initData();
    return this.#skills.size;
  }

  /** By level. */
  static getSkillsById(skill: number): readonly SkillLevel[] {
    this.initData();
    return this.#skills.get(skill) ?? [];
  }

  static getSkillInfo(skill: number, level: number): SkillLevel | undefined {
    return this.getSkillsById(skill)[level];
  }

  /** What the skill acts on. */
  static effectName(skill: number): string {
    return text(TEXT.effects + skill);
  }

  static effectValue(skill: number, level: SkillLevel | undefined): string {
    const value = level?.AdditionValue ?? 0;
    return text(TEXT.values + skill, COUNTING.includes(skill) ? value : value / 10);
  }

  /** Both, in one line. */
  static effectAt(skill: number, level: number): string {
    return `${this.effectName(skill)} ${this.effectValue(skill, this.getSkillInfo(skill, level))}`;
  }
}
