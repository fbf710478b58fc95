import type { Department } from '../../data/schema/messages.d.ts';
import { company } from '../company.ts';
import { type Player, refuse, type Row, table } from '../kit/index.ts';

export { DepartmentType } from '../../src/core/shared/departments.ts';

type Level = Row<'CompanyDepartmentLevel'>;

function ymdOf(seconds: number): number {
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

export const departmentLevel = (type: number, level: number): Level | undefined =>
  table('CompanyDepartmentLevel').find(({ Id, Level }) => Id === type && Level === level);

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
