import { Config, type Row } from '../../core/tables/Config.ts';

export type SkillLevel = Row<'RoleSkillLevel'>;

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
}
