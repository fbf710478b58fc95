/*
 * Develops staff through levels, stars, training courses and skills. The handlers follow a common
 * path: find the member or batch, check what the step requires, take payment, roll against a
 * chance where there is one, then change the member and rescore him. Payment comes before the
 * roll, so a failure costs the full price. Free courses are counted per day, and a raised chance
 * for the next study is remembered per member until he studies.
 */
import type { Staff } from '../../data/schema/messages.d.ts';
import { MoneyTypeConfig } from '../../src/core/MoneyTypeConfig.ts';
import { RoleSkillType } from '../../src/company/role/RoleSkillType.ts';
import { raisedSalary, skillTypeOf, staffSkillIds } from '../../src/staff/model/formulas.ts';
import {
  courseValues,
  levelChanceOf,
  levelPriceOf,
  SkillPrices,
  starOfferOf,
  type TrainType,
} from '../../src/staff/model/prices.ts';
import { trainingPrice } from '../activity/sales.ts';
import { countOperation, DepartmentType, ymdOf } from '../company/departments.ts';
import {
  addsToRole,
  corner,
  daily,
  exchangeRate,
  happened,
  MoneyEvent,
  moneyOf,
  on,
  pay,
  type Player,
  refuse,
  table,
} from '../kit/index.ts';
import { skillValue, standing } from '../role/standing.ts';
import { levelRow, memberOf, membersOf, rescore, staffSetting } from '../staff/roster.ts';

declare module '../kit/happenings.ts' {
  interface Happenings {
    staffTrained: { count: number };
  }
}

const { MTC_CASH, MTC_SILVER, MTC_GOLD } = MoneyTypeConfig;
const TOP_SKILL_LEVEL = 15017;

/**
 * Chances are held in thousandths and the dice take a fraction, so 250 becomes 0.25.
 */
const succeeds = ({ world }: Player, perMille: number): boolean => world.dice.chance(perMille / 1000);

/** Whatever is asked for, it is paid in gold or in the one other money that it takes. */
const goldOr = (other: number, asked: number): number =>
  asked === MTC_GOLD || asked === other ? asked : refuse('refused.wrongMoney');

function batchOf(player: Player, staffIds: readonly number[]): Staff[] {
  const batch = membersOf(player, staffIds);
  // The role's skill adds to the base limit, so with a setting of 5 and a skill value of 2 a batch
  // of 7 passes and one of 8 is refused.
  const limit = staffSetting('Batch_Train_Num') + skillValue(player, RoleSkillType.TrainRate);
  return batch.length <= limit ? batch : refuse('refused.batchTooLarge', limit);
}

const lackedSkills = ({ skills }: Staff): number[] =>
  staffSkillIds.filter((id) => !skills.some(({ skill_id }) => skill_id === id));

// ── Levels and stars ───────────────────────────────────────────────────────────────────────────────────────────────

on('GReqStaffUpgrade', ({ money_type, staff_ids }, player) => {
  const money = goldOr(MTC_CASH, money_type);
  const list = batchOf(player, staff_ids).map((staff) => {
    // Members are tried one by one, each with his own price and roll, so some of a batch can rise
    // while others stay.
    const skill_id = tryLevel(player, staff, money);
    return { staff_id: staff.staff_id, level: staff.level, skill_id };
  });
  // The whole batch counts as trained, including members whose roll failed.
  happened(player, 'staffTrained', { count: list.length });
  return { list };
});

/** Answers the skill that came with the new level, or 0. */
function tryLevel(player: Player, staff: Staff, money: number): number {
  const next = levelRow(staff.level + 1) ?? refuse('staff.topLevel');
  // These are thresholds only. Experience, ability and loyalty are compared but not used up by the
  // new level.
  if (staff.exp < next.NeedExperience || staff.ability < next.NeedAbility || staff.loyalty < next.NeedLoyalty) {
    refuse('refused.staffNotReady');
  }
  const exchange = exchangeRate('Cash_Gold');
  const talent = table('StaffSavvy')[staff.savvy];
  pay(player, moneyOf(money, levelPriceOf(next, money, exchange)), MoneyEvent.StaffUpgrade);
  // On a failed roll the member stays as he was. The handler tells this from a rise without a new
  // skill by the level it reports.
  if (!succeeds(player, levelChanceOf(next.Level, talent, money, staffSetting('Sure_Upgrade_Level')))) return 0;

  staff.level = next.Level;
  staff.salary = raisedSalary(staff.salary, next.SalaryIncreaseRate);
  // The limit on skills is tested first, so a member who has reached his talent's limit gets no
  // roll for a new one.
  const learns = staff.skills.length < talent.UpgradeSkillLimit && succeeds(player, talent.SkillChance);
  const skill_id = learns ? player.world.dice.pick(lackedSkills(staff)) : 0;
  if (skill_id) staff.skills.push({ skill_id, level: 1 });
  // The score is renewed last, after level, salary and skills have their new values.
  rescore(staff);
  return skill_id;
}

function tryStar(player: Player, staff: Staff, moneyType: number): number {
  const [money, rows] = [goldOr(MTC_SILVER, moneyType), table('StaffStar')];
  // Rows are indexed by the number of stars. The next row must exist for there to be a step up,
  // but the offer is read from the present one: going from 2 to 3 stars uses row 2.
  if (!rows[staff.stars + 1]) refuse('staff.topStars');
  const { amount, chance } = starOfferOf(rows[staff.stars], money);
  pay(player, trainingPrice(player, 'StaffStarDiscount', money, amount), MoneyEvent.StaffUpStar);
  if (!succeeds(player, chance)) return 0;
  staff.stars++;
  rescore(staff);
  return 1;
}

on('GReqStaffUpstar', ({ staff_id, money_type }, player) => ({
  success: tryStar(player, memberOf(player, staff_id), money_type),
}));

on('GReqBatchStaffUpstar', ({ money_type, staff_ids }, player) => ({
  batch_staff: batchOf(player, staff_ids).map((staff) => ({
    staff_id: staff.staff_id,
    success: tryStar(player, staff, money_type),
  })),
}));

// ── Courses ────────────────────────────────────────────────────────────────────────────────────────────────────────

const freeCourses = daily('free-courses', () => ({ taken: [] as { type: number; way: number; count: number }[] }));

// The stored records carry no date, so the present day is added whenever the role is told.
addsToRole((player) => ({
  role_detail: { staff_train_free: freeCourses(player).taken.map((one) => ({ ...one, ymd: ymdOf(player.seconds) })) },
}));

function takesFreeCourse(player: Player, type: number, way: number, freeTimes: number): boolean {
  const { taken } = freeCourses(player);
  const record = taken.find((one) => one.type === type && one.way === way);
  // A type and way without a record counts as 0 taken. With two free times, counts of 0 and 1 pass
  // and a count of 2 means payment.
  if ((record?.count ?? 0) >= freeTimes) return false;
  if (record) record.count++;
  else taken.push({ type, way, count: 1 });
  return true;
}

function capsOf({ level }: Staff) {
  const last = table('StaffLevel').at(-1)!;
  // Experience and ability are capped by the last row of the level table, whatever the member's
  // level. Loyalty is capped by his own level and so gets more room as he rises.
  return { exp: last.NeedExperience, ability: last.NeedAbility, loyalty: levelRow(level)!.LoyaltyLimit };
}

on('GReqStaffTrainList', ({ type, way, staff_ids }, player, { dice }) => {
  const course = table('StaffTrain').find(({ TypeId, Way }) => TypeId === type && Way === way);
  if (!course) return refuse('refused.noSuchCourse');
  const [staffs, { field, least, most }] = [batchOf(player, staff_ids), courseValues[type as TrainType]];
  countOperation(player, DepartmentType.Administration);
  // One free time covers the whole batch, whatever its size. Otherwise the price is per head, so a
  // course at 200 costs 800 for four members.
  if (!takesFreeCourse(player, type, way, course.FreeTimes)) {
    const price = moneyOf(course.MustGold ? MTC_GOLD : MTC_CASH, course.NeedMoney * staffs.length);
    pay(player, price, MoneyEvent.StaffTrain);
  }
  for (const staff of staffs) {
    const cap = capsOf(staff)[field];
    if (staff[field] >= cap) refuse(`staff.train.capped.${type}`);
    // The gain is cut off at the cap: at 95 of 100, a draw of 10 ends at 100.
    staff[field] = Math.min(cap, staff[field] + dice.between(course[least], course[most]));
    rescore(staff);
  }
  const role = standing(player);
  // The role gains for each member trained, on free courses as well as paid ones.
  role.leader_exp += course.GetLeadership * staffs.length;
  role.charm_exp += course.GetCharm * staffs.length;
  happened(player, 'staffTrained', { count: staffs.length });
  return { staffs, leader_exp: role.leader_exp, charm_exp: role.charm_exp };
});

// ── Skills ─────────────────────────────────────────────────────────────────────────────────────────────────────────

function pricesOf({ skills }: Staff): SkillPrices {
  const tables = {
    costs: table('StaffSkillBaseCost'),
    levels: table('StaffSkillLevel'),
    studies: table('StaffSkillStudy'),
  };
  // The prices are built with the number of skills the member has now, so they have to be made
  // afresh once that number changes.
  return new SkillPrices(tables, skills.length);
}

const skillOf = (staff: Staff, skillId: number) =>
  staff.skills.find(({ skill_id }) => skill_id === skillId) ?? refuse('refused.skillLacking');

function requireLacked(staff: Staff, skillId: number): void {
  if (!lackedSkills(staff).includes(skillId)) refuse('refused.skillKnown');
}

function replaceSkill(staff: Staff, oldId: number, skill_id: number): { skill_id: number } {
  // The existing entry is overwritten, so the new skill takes the old one's place in the list and
  // starts again at level 1.
  Object.assign(skillOf(staff, oldId), { skill_id, level: 1 });
  rescore(staff);
  return { skill_id };
}

function studyFor(staff: Staff, skillId: number) {
  // A skill already known is refused first, then a member with no further study on offer, and last
  // one whose level is too low.
  requireLacked(staff, skillId);
  const study = pricesOf(staff).study(skillId) ?? refuse('staff.skill.full');
  return staff.level >= study.NeedLevel ? study : refuse('staff.skill.needsLevel', study.NeedLevel);
}

/** Whose next study has a better chance. Asked for again, after a lost answer or a login, it costs nothing more. */
const raisedOdds = corner('staff-raised-odds', () => ({ staff_ids: [] as number[] }));

on('GReqStaffAddSkillStudyChance', ({ staff_id, skill_id }, player) => {
  const study = studyFor(memberOf(player, staff_id), skill_id);
  // The study is checked before this, so even a repeated request is refused if the skill could not
  // be studied.
  const { staff_ids } = raisedOdds(player);
  if (staff_ids.includes(staff_id)) return {};
  const price = trainingPrice(player, 'StaffLuckyDiscount', MTC_GOLD, study.GetChanceNeedGold);
  pay(player, price, MoneyEvent.StaffAddSkillStudyChance);
  // Only the member is remembered, not the skill, so the raised chance also holds if he goes on to
  // study a different one.
  staff_ids.push(staff_id);
  return {};
});

on('GReqStaffSkillStudy', ({ staff_id, skill_id }, player) => {
  const staff = memberOf(player, staff_id);
  const study = studyFor(staff, skill_id);
  pay(player, { silver: study.NeedSilver }, MoneyEvent.StaffSkillStudy);
  const odds = raisedOdds(player);
  const isRaised = odds.staff_ids.includes(staff_id);
  // The raised chance is used up before the roll, so it is spent whether the study succeeds or
  // fails.
  odds.staff_ids = odds.staff_ids.filter((id) => id !== staff_id);
  // With a base chance of 300 and a raise of 200, the roll is made at 500 in a thousand.
  if (!succeeds(player, study.ServerChance + (isRaised ? study.ServerGetChance : 0))) return { stat: 0 };
  staff.skills.push({ skill_id, level: 1 });
  happened(player, 'skillLearned', {});
  rescore(staff);
  return { stat: 1 };
});

on('GReqStaffSkillUpgrade', ({ staff_id, money_type, skill_ids }, player) => {
  const [staff, money] = [memberOf(player, staff_id), goldOr(MTC_SILVER, money_type)];
  // A skill named twice is tried once. Each has its own price and roll, so one request can raise
  // some skills and leave others.
  for (const skillId of new Set(skill_ids)) {
    const skill = skillOf(staff, skillId);
    const { amount, chance } = pricesOf(staff).upgrade(skill, money) ?? refuse(TOP_SKILL_LEVEL);
    pay(player, trainingPrice(player, 'StaffSkillDiscount', money, amount), MoneyEvent.StaffSkillUpgrade);
    if (succeeds(player, chance)) skill.level++;
  }
  // One rescore after the loop covers all the skills raised in it.
  return { skills: rescore(staff).skills };
});

on('GReqStaffSkillTransform', ({ staff_id, skill_id, money_type }, player, { dice }) => {
  const [staff, money] = [memberOf(player, staff_id), goldOr(MTC_SILVER, money_type)];
  // The replacement is drawn from skills of the same type that the member lacks, and if there are
  // none the request is refused before payment.
  const others = lackedSkills(staff).filter((id) => skillTypeOf(id) === skillTypeOf(skill_id));
  if (!others.length) refuse('refused.skillKnown');
  const amount = pricesOf(staff).swap(skill_id, money);
  pay(player, trainingPrice(player, 'StaffSkillDiscount', money, amount), MoneyEvent.StaffSkillTransform);
  return replaceSkill(staff, skill_id, dice.pick(others));
});

on('GReqStaffSkillSpecify', ({ staff_id, skill_id, target_id }, player) => {
  const staff = memberOf(player, staff_id);
  // Looking up the old skill and checking the target come before payment, so a wrong choice of
  // either costs nothing.
  const old = skillOf(staff, skill_id);
  requireLacked(staff, target_id);
  const price = trainingPrice(player, 'StaffSkillDiscount', MTC_GOLD, pricesOf(staff).aim(target_id));
  pay(player, price, MoneyEvent.StaffSkillSelect);
  // A failed roll keeps the old skill and its level, and 0 tells the client that nothing was
  // replaced.
  if (!succeeds(player, staffSetting('Skill_Specify_Chance'))) return { skill_id: 0 };
  return replaceSkill(staff, old.skill_id, target_id);
});
