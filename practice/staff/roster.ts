import type { Staff, StaffSkill } from '../../data/schema/messages.d.ts';
import {
  firstEventHead,
  loyaltyRatioOf,
  plainScoreOf,
  raisedSalary,
  skillScoreOf,
  staffSkillIds,
  withBonus,
} from '../../src/staff/model/formulas.ts';
import {
  isInBuilding,
  isOnShopFloor,
  isSupervisor,
  kindOfPost,
  slotOfPost,
  StaffPost,
  StaffPostKind,
} from '../../src/staff/model/posts.ts';
import { company } from '../company.ts';
import {
  corner,
  type Dice,
  give,
  happened,
  MoneyEvent,
  type Player,
  refuse,
  type Row,
  settingIn,
  table,
} from '../kit/index.ts';

export { postOf, StaffPost, StaffPostKind } from '../../src/staff/model/posts.ts';

export interface Workplace {
  building_id: number;
  building_type: number;
}

declare module '../kit/happenings.ts' {
  interface Happenings {
    /** Staff have joined the company. */
    staffIdentity: { count: number };
    /**
     * The player asks for this post for this member, and nothing has changed yet. Whoever owns the post's table
     * listens, and refuses a member who does not fit.
     */
    postAsked: { staff: Staff; position: number; building_id: number };
    /** A member has changed his post; one who leaves the company becomes idle first. */
    staffMoved: { staff: Staff; from: Workplace & { position: number } };
  }
}

const NOWHERE: Workplace = { building_id: 0, building_type: 0 };
const NO_ROOM = 290013;

/** The heads that have ever worked for a company. */
export const collection = corner('staff-collection', () => ({ heads: [] as number[] }));

// ── Looking up ─────────────────────────────────────────────────────────────────────────────────────────────────────

export const staffOf = (player: Player): Staff[] => company(player).staff;

export const memberOf = (player: Player, staffId: number): Staff =>
  staffOf(player).find(({ staff_id }) => staff_id === staffId) ?? refuse('refused.noSuchStaff');

/** Those that a request names: at least one, and each once. */
export function membersOf(player: Player, staffIds: readonly number[]): Staff[] {
  if (!staffIds.length) refuse('refused.noSuchStaff');
  return [...new Set(staffIds)].map((id) => memberOf(player, id));
}

/** All who work in a shop or public building. */
export const staffIn = (player: Player, buildingId: number): Staff[] =>
  staffOf(player).filter((staff) => staff.building_id === buildingId && isInBuilding(staff.position));

/** In the order of their posts. */
export const teamOf = (player: Player, kind: StaffPostKind): Staff[] =>
  staffOf(player)
    .filter(({ position }) => kindOfPost(position) === kind)
    .sort((a, b) => slotOfPost(a.position) - slotOfPost(b.position));

export const holderOf = (player: Player, position: number, buildingId = 0): Staff | undefined =>
  staffOf(player).find((staff) => staff.position === position && staff.building_id === buildingId);

export const levelRow = (level: number): Row<'StaffLevel'> | undefined => table('StaffLevel')[level - 1];

export const staffSetting = (key: string): number => settingIn('StaffSystem', key);

// ── Room and scores ────────────────────────────────────────────────────────────────────────────────────────────────

const COMPANY_BUILDINGS = [2071, 2072];

export function staffLimitOf(player: Player): number {
  const offices = company(player).publics.filter(({ building_type }) => COMPANY_BUILDINGS.includes(building_type));
  const added = offices.flatMap(({ building_type, director_num }) => [
    table('BuildingPublic').find(({ PublicType }) => PublicType === building_type)?.AddStaffNum,
    ...table('BuildingPublicDirector')
      .filter(({ PublicType, Director }) => PublicType === building_type && Number(Director) <= director_num)
      .map(({ DirectorAddStaffNum }) => DirectorAddStaffNum),
  ]);
  return added.reduce<number>((sum, more) => sum + Number(more ?? 0), companyRow(player).StaffNum);
}

/** The places that are left; refuses when there is none. */
export function requireRoom(player: Player): number {
  const room = staffLimitOf(player) - staffOf(player).length;
  return room > 0 ? room : refuse(NO_ROOM);
}

/** How many more clerks a shop takes. */
export function roomInShop(player: Player, shop: Workplace & { scale_size: number }): number {
  const size = table('BuildingSize').find((row) => row.Type === shop.building_type && row.SizeId === shop.scale_size);
  return (size?.MaxStaff ?? 0) - floorOf(player, shop.building_id).length;
}

const floorOf = (player: Player, shopId: number): Staff[] =>
  staffIn(player, shopId).filter(({ position }) => isOnShopFloor(position));

const companyRow = ({ role }: Player) => table('CompanyLevel')[role.company_level - 1];

/** To be called after any change to level, stars, skills or loyalty. */
export function rescore(staff: Staff): Staff {
  staff.skill_score = skillScoreOf(staff.skills);
  staff.score = plainScoreOf(staff.level, staff.skills, table('StaffStar')[staff.stars]?.ScoreRate);
  staff.loyalty_ratio = loyaltyRatioOf(staff.loyalty, levelRow(staff.level)?.LoyaltyLimit);
  return staff;
}

type Bonus = (player: Player, inContest: boolean) => number;
const PERSONNEL = 1;

const bonuses: Bonus[] = [
  (player) => companyRow(player).StaffScoreAddition - 1000,
  (player) => {
    const { level } = company(player).departments[PERSONNEL - 1];
    const row = table('CompanyDepartmentLevel').find(({ Id, Level }) => Id === PERSONNEL && Level === level);
    return Number(row?.StaffScoreAdd ?? 0);
  },
];

/** A further bonus on all scores of a company, per mille: a secretary's, a clan's. */
export function addsStaffScore(bonus: Bonus): void {
  bonuses.push(bonus);
}

/** With cards and bonuses, as the client's `GetStaffScore`. */
export function capabilityOf(player: Player, staff: Staff, inContest = false): number {
  const cards = staff.card_list.map((id) => table('Equipment').find(({ ItemId }) => ItemId === id)?.StaffScoreAddition);
  const all = [...cards, ...bonuses.map((bonus) => bonus(player, inContest))];
  return withBonus(
    staff.score,
    all.reduce<number>((sum, one) => sum + (one ?? 0), 0),
  );
}

// ── New people ─────────────────────────────────────────────────────────────────────────────────────────────────────

/** What a new member must be; the rest is left to chance. The three values are at least these. */
export interface Traits {
  level?: number;
  stars?: number;
  savvy?: number;
  head?: number;
  interest?: number;
  /** Ids, or a table's cell: "101|102", "#". */
  skills?: readonly number[] | number | string;
  /** Of each of those skills. */
  skillLevel?: number;
  exp?: number;
  ability?: number;
  loyalty?: number;
}

/** Somebody who works for nobody yet, with all that his level needs. */
export function makeStaff(player: Player, traits: Traits = {}, dice: Dice = player.world.dice): Staff {
  const level = Math.min(Math.max(traits.level ?? 1, 1), table('StaffLevel').length);
  const savvy = traits.savvy ?? dice.between(1, 3);
  const [row, start] = [levelRow(level)!, table('StaffBeginningValue')[0]];
  const heads = table('Staff').filter(({ Star }) => Math.abs(Star - savvy) <= 1);
  // A face that is there already comes again only when all are.
  const unseen = heads.filter(({ IconId }) => !staffOf(player).some(({ head }) => head === IconId));
  const firstSalary = dice.between(start.SalaryMin, start.SalaryMax) + 10 * savvy;
  const loyalty = Math.round(
    (row.LoyaltyLimit * dice.between(start.LoyaltyMin, start.LoyaltyMax)) / levelRow(1)!.LoyaltyLimit,
  );
  return rescore({
    staff_id: player.world.newId(),
    head: traits.head ?? dice.pick(unseen.length ? unseen : heads).IconId,
    family_name: dice.between(0, 99),
    ...NOWHERE,
    is_manager: false,
    position: StaffPost.IDLE,
    stars: Math.min(traits.stars ?? 1, table('StaffStar').length - 1),
    level,
    savvy,
    interest: traits.interest ?? dice.pick(table('StaffInterest'), ({ GetChance }) => GetChance).TypeId,
    salary: table('StaffLevel')
      .slice(1, level)
      .reduce((salary, { SalaryIncreaseRate }) => raisedSalary(salary, SalaryIncreaseRate), firstSalary),
    loyalty: Math.max(loyalty, row.NeedLoyalty, traits.loyalty ?? 0),
    ability: Math.max(row.NeedAbility, dice.between(start.AbilityMin, start.AbilityMax), traits.ability ?? 0),
    exp: Math.max(row.NeedExperience, dice.between(start.ExperienceMin, start.ExperienceMax), traits.exp ?? 0),
    status: 1,
    point: 0,
    skill_score: 0,
    score: 0,
    skills: skillsOf(traits),
    upgraded: 0,
    loyalty_ratio: 0,
    card_list: [],
  });
}

function skillsOf({ skills = [], skillLevel = 1 }: Traits): StaffSkill[] {
  const ids = typeof skills === 'object' ? skills : String(skills).split('|').map(Number);
  return [...new Set(ids)].filter((id) => id > 0).map((skill_id) => ({ skill_id, level: Math.max(1, skillLevel) }));
}

/** So many different skills, by chance. */
export const someSkills = (dice: Dice, count: number): number[] => dice.shuffled(staffSkillIds).slice(0, count);

/** Takes somebody on, idle. Whether there is room is the caller's question: `requireRoom`. */
export function employ(player: Player, staff: Staff): Staff {
  const { heads } = collection(player);
  if (staff.head < firstEventHead && !heads.includes(staff.head)) heads.push(staff.head);
  staffOf(player).push(staff);
  happened(player, 'staffIdentity', { count: 1 });
  return staff;
}

/** Makes a member who fits a post, takes him on and seats him: for a hunt, or for a grown company. */
export function employAt(
  player: Player,
  position: number,
  traits: Traits,
  { at, dice }: { at?: Workplace; dice?: Dice } = {},
): Staff {
  const staff = employ(player, makeStaff(player, traits, dice));
  seat(player, staff, position, at);
  return staff;
}

/** Staff from an item: the client reveals them as it does a hire. */
export function giveStaff(player: Player, all: readonly Traits[]): void {
  if (requireRoom(player) < all.length) refuse(NO_ROOM);
  player.push('GResStarStaffList', { staffs: all.map((traits) => employ(player, makeStaff(player, traits))) });
}

// ── Posts ──────────────────────────────────────────────────────────────────────────────────────────────────────────

/** A place holds one person: a keeper who is displaced stays as a clerk, anybody else becomes idle. */
export function seat(player: Player, staff: Staff, position: number, at = NOWHERE, takeCards = false): void {
  const isSingle = position !== StaffPost.IDLE && position !== StaffPost.CLERK;
  const holder = isSingle ? holderOf(player, position, at.building_id) : undefined;
  if (holder === staff) return;
  if (holder && takeCards) staff.card_list.push(...holder.card_list.splice(0));
  if (holder && position === StaffPost.KEEPER) move(player, holder, StaffPost.CLERK, at);
  else if (holder) unseat(player, holder);
  move(player, staff, position, at);
}

/** He becomes idle, and his cards go back into the bag. */
export function unseat(player: Player, staff: Staff): void {
  const item = staff.card_list.splice(0).map((id) => ({ id, num: 1 }));
  give(player, { item }, MoneyEvent.StaffFire);
  move(player, staff, StaffPost.IDLE, NOWHERE);
}

/** He leaves the company. */
export function dismiss(player: Player, staff: Staff): void {
  unseat(player, staff);
  company(player).staff = staffOf(player).filter(({ staff_id }) => staff_id !== staff.staff_id);
}

function move(player: Player, staff: Staff, position: number, { building_id, building_type }: Workplace): void {
  const from = { position: staff.position, building_id: staff.building_id, building_type: staff.building_type };
  Object.assign(staff, { position, building_id, building_type, is_manager: isSupervisor(position) });
  for (const id of new Set([from.building_id, building_id])) {
    const shop = company(player).shops.find((one) => one.building_id === id);
    if (shop) shop.staff_num = floorOf(player, id).length;
    const building = company(player).publics.find(({ public_id }) => public_id === id);
    if (building) building.director_num = staffIn(player, id).length;
  }
  happened(player, 'staffMoved', { staff, from });
}

// ── Wages ──────────────────────────────────────────────────────────────────────────────────────────────────────────

/** A day's wages, before the boss's skill. */
export const wageBillOf = (player: Player): number => staffOf(player).reduce((sum, { salary }) => sum + salary, 0);

/** For whoever settles the day and finds the cash short. */
export function leaveWagesUnpaid(player: Player): void {
  const loss = staffSetting('Unpaid_Loyalty_Down');
  for (const staff of staffOf(player)) rescore(Object.assign(staff, { loyalty: Math.max(0, staff.loyalty - loss) }));
  player.push('GResNotEnoughMaintainCosts', {});
}
