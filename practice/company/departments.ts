import type { Department } from '../../data/schema/messages.d.ts';
import { departmentPost } from '../../src/core/shared/departments.ts';
import { departmentOfPost, kindOfPost, slotOfPost, StaffPostKind } from '../../src/staff/model/posts.ts';
import { company } from '../company.ts';
import { type Dice, type Player, refuse, type Row, rowsBy } from '../kit/index.ts';
import { employAt, holderOf, type Traits } from '../staff/roster.ts';

export { DepartmentType } from '../../src/core/shared/departments.ts';

type Level = Row<'CompanyDepartmentLevel'>;

export function ymdOf(seconds: number): number {
  const date = new Date(seconds * 1000);
  return date.getFullYear() * 10000 + (date.getMonth() + 1) * 100 + date.getDate();
}

/** A department as it is today: `operation_num` begins anew each midnight. Lower it to grant further uses. */
export function departmentOf(player: Player, type: number | null | undefined): Department {
  const department = company(player).departments[(type ?? 0) - 1] ?? refuse('refused.noDepartment');
  const ymd = ymdOf(player.seconds);
  if (department.ymd !== ymd) Object.assign(department, { ymd, operation_num: 0 });
  return department;
}

export const departmentLevel = rowsBy('CompanyDepartmentLevel', 'Id', 'Level');

/** What a department yields at its present level. */
export const yieldOf = (player: Player, type: number): Level =>
  departmentLevel(type, company(player).departments[type - 1].level)!;

/** Counts one of the day's trainings, publicities or researches; refuses when none is left. */
export function countOperation(player: Player, type: number): void {
  const { TrainNum, AdvertisingNum, ResearchNum } = yieldOf(player, type);
  // A department has only its own of the three.
  const limit = TrainNum || AdvertisingNum || ResearchNum;
  if (++departmentOf(player, type).operation_num > limit) refuse('refused.departmentSpent');
}

export const cooldownLeft = (player: Player, type: number): number =>
  Math.max(0, departmentOf(player, type).operation_time - player.seconds);

/** Answers when it ends. */
export function startCooldown(player: Player, type: number, seconds: number): number {
  const department = departmentOf(player, type);
  department.last_operation_time = player.seconds;
  return (department.operation_time = player.seconds + seconds);
}

/** The row of a post that the company has opened. */
export function openPost(player: Player, position: number): Level {
  const [type, slot] = [departmentOfPost(position), slotOfPost(position)];
  const isOpen = kindOfPost(position) === StaffPostKind.Department && slot <= departmentOf(player, type).level;
  return (isOpen && departmentLevel(type, slot)) || refuse('refused.noSuchPost');
}

/** Somebody who just fits the post. */
export const traitsFor = (post: Level): Traits => ({
  level: post.ChargeLevel,
  stars: Math.max(1, post.ChargeStar),
  skills: post.Skill,
  skillLevel: post.SkillLevel,
});

/** For a grown company: gives a department its level, and somebody to each of its first so many posts that is vacant. */
export function staffDepartment(player: Player, type: number, level: number, posts = level, dice?: Dice): void {
  company(player).departments[type - 1].level = level;
  for (let slot = 1; slot <= posts; slot++) {
    const position = departmentPost(type, slot);
    if (!holderOf(player, position)) employAt(player, position, traitsFor(departmentLevel(type, slot)!), { dice });
  }
}
