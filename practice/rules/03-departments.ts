/*
 * Answers department requests by listing departments, raising them by a level and ending their
 * cooldowns for gold, and also checks whoever is proposed for a department post. Raising runs
 * through its conditions before payment, then changes the department and announces the new level
 * through the happening declared here.
 */
import { departmentColumns, departmentPost, departmentTypes } from '../../src/core/shared/departments.ts';
import { idsOf } from '../../src/core/shared/idsOf.ts';
import { kindOfPost, StaffPostKind } from '../../src/staff/model/posts.ts';
import { exchangeSpeedUpPrice } from '../clan/exchange.ts';
import { company } from '../company.ts';
import {
  cooldownLeft,
  departmentLevel,
  departmentOf,
  DepartmentType,
  openPost,
  startCooldown,
} from '../company/departments.ts';
import { exchangeRate, happened, MoneyEvent, MsgRule, on, pay, refuse, table, when } from '../kit/index.ts';

declare module '../kit/happenings.ts' {
  interface Happenings {
    departmentLevel: { type: number; level: number };
  }
}

on('GReqDepartmentList', (_, player) => ({ list: departmentTypes.map((type) => departmentOf(player, type)) }));

on('GReqDepartmentUp', (request, player) => {
  const department = departmentOf(player, request.type);
  const { department_id: type, level } = department;
  // A level without a row of its own is past the top, so it is refused before a price is read from
  // it.
  const next = departmentLevel(type, level + 1) ?? refuse('refused.departmentAtTop');
  const limits = table('CompanyDepartmentLimit').find(({ CompanyLv }) => CompanyLv === player.role.company_level);
  // Types count from 1 and columns from 0, so type 1 reads the first column. A company level
  // without a limit row counts as 0, which refuses the raise. With a limit of 4, a department at
  // level 3 may rise and one at level 4 may not.
  if (level >= (limits?.[departmentColumns[type - 1]] ?? 0)) refuse('refused.departmentOutgrowsCompany');

  const held = new Set(company(player).staff.map(({ position }) => position));
  // Each level has one post, and those of the levels reached so far must be filled. At level 0 the
  // loop does not run.
  for (let slot = 1; slot <= level; slot++) if (!held.has(departmentPost(type, slot))) refuse('refused.postVacant');

  pay(player, { cash: next.UpgradeCash }, [MoneyEvent.UpDepartment, MsgRule.DepartmentName, type]);
  department.level++;
  happened(player, 'departmentLevel', { type, level: department.level });
  return {};
});

when('postAsked', (player, { staff, position }) => {
  if (kindOfPost(position) !== StaffPostKind.Department) return;
  const post = openPost(player, position);
  const needed = idsOf(post.Skill);
  // A post that lists no skills passes here, because every is true for an empty list.
  const hasSkills = needed.every((id) =>
    staff.skills.some(({ skill_id, level }) => skill_id === id && level >= post.SkillLevel),
  );
  if (!hasSkills || staff.stars < post.ChargeStar || staff.level < post.ChargeLevel) refuse('refused.unfitForPost');
});

const COOLDOWN_RATES: Record<number, string> = {
  [DepartmentType.Relations]: 'PrCd_Gold',
  [DepartmentType.Marketing]: 'MarketingCd_Gold',
  [DepartmentType.Purchase]: 'PurchaseCd_Gold',
};

on('GReqDepartmentCleanCd', (request, player) => {
  const type = departmentOf(player, request.type).department_id;
  // With 90 left, Value1 of 60 and Value2 of 2, Purchase costs ceil(180 / 60) = 3, while the step
  // rule gives ceil(1.5) * 2 = 4.
  const { Value1, Value2 } = exchangeRate(COOLDOWN_RATES[type] ?? 'Cd_Gold');
  const left = cooldownLeft(player, type);
  // Purchasing is charged by the second, the others by each step that has begun.
  const usual =
    type === DepartmentType.Purchase ? Math.ceil((left * Value2) / Value1) : Math.ceil(left / Value1) * Value2;
  const gold = type === DepartmentType.Finance ? exchangeSpeedUpPrice(player, left) : usual;
  pay(player, { gold }, type === DepartmentType.Marketing ? MoneyEvent.StrikeCDCosts : MoneyEvent.DepartmentCleanCd);
  startCooldown(player, type, 0);
  return {};
});
