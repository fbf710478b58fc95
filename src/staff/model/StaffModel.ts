import { Config } from '../../core/tables/Config.ts';
import type { Staff } from '../../net/messages.ts';
import { loyaltyRatioOf } from './formulas.ts';

export interface StaffSkillEntry {
  skill_id: number;
  level: number;
}

/** A member as a message tells of him (`skills`), or another record (`skill`). */
export type StaffSource = Partial<Staff> & { skill?: readonly StaffSkillEntry[] };

const NUMBERS = [
  'staff_id',
  'head',
  'family_name',
  'building_id',
  'building_type',
  'position',
  'stars',
  'level',
  'savvy',
  'interest',
  'salary',
  'loyalty',
  'ability',
  'exp',
  'status',
  'point',
  'skill_score',
  'score',
  'upgraded',
] as const;

/** One member of staff. */
export class StaffModel {
  staff_id = 0;
  /** Names the picture, the voice and the second half of the name. */
  head = 0;
  family_name = 0;
  building_id = 0;
  /** Says nothing of the kind of post: ask `position` for that. */
  building_type = 0;
  /** A supervisor. A keeper is none. */
  is_manager = false;
  position = 0;
  stars = 0;
  level = 0;
  savvy = 0;
  interest = 0;
  salary = 0;
  loyalty = 0;
  ability = 0;
  exp = 0;
  status = 0;
  point = 0;
  skill_score = 0;
  /** Without any bonus; `StaffData.GetStaffScore` adds them. */
  score = 0;
  skill: StaffSkillEntry[] = [];
  upgraded = 0;
  loyalty_ratio = 0;
  /** Item ids. */
  card_list: number[] = [];

  static loadData(entry: StaffSource): StaffModel {
    const record = new StaffModel();
    for (const field of NUMBERS) record[field] = entry[field] ?? 0;
    record.is_manager = Boolean(entry.is_manager);
    record.skill = (entry.skill ?? entry.skills ?? []).map(({ skill_id, level }) => ({ skill_id, level }));
    record.card_list = [...(entry.card_list ?? [])];
    record.loyalty_ratio = loyaltyRatioOf(record.loyalty, Config.StaffLevel[record.level]?.LoyaltyLimit);
    return record;
  }

  /** Leaves behind whatever a list has written onto the record for its own rows. */
  copyData(): StaffModel {
    return StaffModel.loadData(this);
  }
}
