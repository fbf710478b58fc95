import type { Row } from '../../../core/tables/Config.ts';
import { lumo } from '../../../lumo.ts';
import type { StaffModel, StaffSkillEntry } from '../../../staff/model/StaffModel.ts';

/** A post that is to be filled, and the least that it asks for. */
export interface Post {
  position: number;
  level: number;
  stars: number;
  skills: number[];
  skillLevel: number;
  exp: number;
  ability: number;
  loyalty: number;
  /** The row of a director's post; a department's has none. */
  director: Row<'BuildingPublicDirector'> | null;
  /** Of a director's post. */
  building_id: number;
}

export enum SkillState {
  NotNeeded = -1,
  Missing = 0,
  Enough = 1,
  TooLow = 2,
}

interface JudgedSkill extends StaffSkillEntry {
  state: SkillState;
  need_lv: number;
}

/** A copy of a member's record, with what he has to offer for the post. */
export type Candidate = Omit<StaffModel, 'skill'> &
  Pick<StaffModel, 'copyData'> & {
    skill: JudgedSkill[];
    cond_status_skill_num: number;
    cond_status_skill_lv: number;
    noUseSkillLength: number;
    isCheck: boolean;
  };

/** Skills that the post does not need are listed only from among a member's first so many. */
export const SKILLS_LISTED = 12;

/** The post that whoever opened the panel has named. */
export function postToFill(): Post {
  const { DepartmentData, StaffData } = lumo;
  if (DepartmentData.appoint_type === DepartmentData.AT_PUBLIC) {
    const { row: director, building_id } = lumo.PublicData.vacancy!;
    return {
      position: 100000 * lumo.StaffPostKind.Director + director.Director,
      level: director.DirectorLevel,
      stars: director.DirectorStar,
      skills: StaffData.splitSkillString(String(director.DirectorSkill)),
      skillLevel: director.DirectorSkillLevel,
      exp: director.NeedExp,
      ability: director.NeedAbility,
      loyalty: director.NeedLoyalty,
      director,
      building_id,
    };
  }
  const position = DepartmentData.OPEN_STAFF_POSITION;
  const [, type, slot] = StaffData.getType(position);
  const row = DepartmentData.getCfgCompanyDepartment(type, slot)!;
  return {
    position,
    level: row.ChargeLevel,
    stars: row.ChargeStar,
    skills: StaffData.splitSkillString(row.Skill),
    skillLevel: row.SkillLevel,
    exp: 0,
    ability: 0,
    loyalty: 0,
    director: null,
    building_id: 0,
  };
}

/** The skills that the post needs come first. */
export function judgeSkills(
  skills: readonly StaffSkillEntry[],
  post: Pick<Post, 'skills' | 'skillLevel'>,
): JudgedSkill[] {
  const isNeeded = ({ skill_id }: StaffSkillEntry): boolean => post.skills.includes(skill_id);
  const needed = skills.filter(isNeeded).map((skill) => ({
    ...skill,
    state: skill.level >= post.skillLevel ? SkillState.Enough : SkillState.TooLow,
    need_lv: post.skillLevel,
  }));
  const others = skills.slice(0, SKILLS_LISTED).filter((skill) => !isNeeded(skill));
  return [...needed, ...others.map((skill) => ({ ...skill, state: SkillState.NotNeeded, need_lv: 0 }))];
}

export function asCandidate(record: StaffModel, post: Post): Candidate {
  const [cond_status_skill_num, cond_status_skill_lv] = lumo.StaffData.getCondStatusSkill(record, post.skills);
  const skill = judgeSkills(record.skill, post);
  return Object.assign(lumo.StaffModel.loadData(record), {
    skill,
    cond_status_skill_num,
    cond_status_skill_lv,
    noUseSkillLength: skill.filter(({ state }) => state === SkillState.NotNeeded).length,
    isCheck: false,
  });
}

export const masters = ({ skill }: Candidate, skillId: number): boolean =>
  skill.some(({ skill_id, state }) => skill_id === skillId && state === SkillState.Enough);
