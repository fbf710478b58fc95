/*
 * Handles what the client asks about a company's employees: paging through them, hiring, firing,
 * posting them and reporting a team's capability. Handlers that receive staff ids first resolve
 * them to the asking player's own people, then check the rules, and leave the change itself to the
 * roster functions. Moves into a post go through seat and moves out of one through unseat.
 * Complete face collections also feed a bonus into the shop sales figures.
 */
import type { Shop, Staff } from '../../data/schema/messages.d.ts';
import { SalesAdditionType } from '../../src/shop/model/enums.ts';
import { sumOf } from '../../src/shop/model/formulas.ts';
import { hireTicketOf } from '../../src/staff/model/formulas.ts';
import { departmentOfPost, isOnShopFloor, kindOfPost, slotOfPost } from '../../src/staff/model/posts.ts';
import { company } from '../company.ts';
import { happened, itemCount, MoneyEvent, on, pageOf, pay, type Player, refuse, table } from '../kit/index.ts';
import { addsSales } from '../shop/figures.ts';
import {
  capabilityOf,
  collection,
  dismiss,
  employ,
  levelRow,
  makeStaff,
  memberOf,
  membersOf,
  requireRoom,
  roomInShop,
  seat,
  staffOf,
  StaffPost,
  StaffPostKind,
  staffSetting,
  teamOf,
  unseat,
  type Workplace,
} from '../staff/roster.ts';

declare module '../kit/happenings.ts' {
  interface Happenings {
    /** By the player's own hiring; `staffIdentity` tells of everybody who joins. */
    staffHired: { count: number };
  }
}

/** Whoever logs in waits for one page after the other. */
const PAGE = 200;
const TEAM_SEATS = 6;

on('GReqScanStaff', ({ page }, player) => {
  const { list, is_end } = pageOf(staffOf(player), page, PAGE);
  return { staff_list: list, is_end };
});

on('GReqScanStaffCollect', (_, player) => ({ heads: collection(player).heads }));

/** Every class of faces that is complete. */
addsSales(SalesAdditionType.SAT_STAFF_COLLECT, (player) => {
  // One missing face spoils its whole star class, so the classes with gaps are gathered and the
  // Addition of the others is summed. If class 3 has four faces and three are met, 3 lands in the
  // set and adds 0.
  const met = new Set(collection(player).heads);
  const incomplete = new Set(table('Staff').flatMap(({ IconId, Star }) => (met.has(IconId) ? [] : Star)));
  return sumOf(table('StaffCollection'), ({ Star, Addition }) => (incomplete.has(Star) ? 0 : Addition));
});

// ── Coming and going ───────────────────────────────────────────────────────────────────────────────────────────────

on('GReqStaffHires', ({ hire_type }, player, { dice }) => {
  const way = table('StaffRecruitCost').find(({ TypeId }) => TypeId === hire_type) ?? refuse('refused.noSuchHiring');
  if (player.role.company_level < way.NeedLevel) refuse('staff.opensAtLevel', way.NeedLevel);
  // The batch shrinks to the room there is: a setting of 10 with room for 4 brings four people.
  // The price below is per batch, so it does not shrink along.
  const count = Math.min(requireRoom(player), staffSetting(`Recruit_Num_${hire_type}`));
  const ticket = hireTicketOf(hire_type);
  // A single ticket replaces the whole price; without one, both NeedCash and NeedGold are charged.
  const price = itemCount(player, ticket)
    ? { item: [{ id: ticket, num: 1 }] }
    : { cash: way.NeedCash, gold: way.NeedGold };
  pay(player, price, MoneyEvent.StaffHire);

  const grades = table('StaffRecruit').filter(({ TypeId }) => TypeId === hire_type);
  const starts = table('StaffRecruitStar').filter(({ Type }) => Type === hire_type);
  const staffs = Array.from({ length: count }, () => {
    const savvy = dice.pick(grades, ({ GetChance }) => GetChance).SavvyId;
    const stars = dice.pick(starts, ({ GetChance }) => GetChance).StaffStar;
    return employ(player, makeStaff(player, { savvy, stars }));
  });
  happened(player, 'staffHired', { count });
  return { staffs };
});

on('GReqStaffFire', ({ staff_ids }, player) => {
  const leaving = membersOf(player, staff_ids);
  // Leaving costs the player silver: two people whose level rows say 50 and 80 cost 130 together.
  // A level without a row adds 0.
  const silver = leaving.reduce((sum, { level }) => sum + (levelRow(level)?.FireSilver ?? 0), 0);
  pay(player, { silver }, MoneyEvent.StaffFire);
  for (const staff of leaving) dismiss(player, staff);
});

// ── Posts ──────────────────────────────────────────────────────────────────────────────────────────────────────────

const shopOf = (player: Player, id: number): Shop =>
  company(player).shops.find(({ building_id }) => building_id === id) ?? refuse('refused.noSuchPost');

function moveIn({ building_id, list }: { building_id: number; list: number[] }, player: Player) {
  const shop = shopOf(player, building_id);
  const coming = membersOf(player, list);
  // Both checks cover the whole list before anybody is seated, so a refusal here leaves nobody
  // moved. Three people for a shop with room for two are turned away together.
  if (coming.some(({ position }) => position !== StaffPost.IDLE)) refuse('refused.staffBusy');
  if (coming.length > roomInShop(player, shop)) refuse('refused.shopStaffFull');
  for (const staff of coming) seat(player, staff, StaffPost.CLERK, shop);
  return { building_id };
}

on('GReqStaffAdjustInList', moveIn);
on('GReqStaffShopToShop', moveIn);

on('GReqStaffAdjustOutList', ({ building_id, list }, player) => {
  for (const staff of membersOf(player, list)) {
    if (staff.building_id !== building_id) refuse('refused.noSuchStaff');
    unseat(player, staff);
  }
});

on('GReqStaffOffPosition', ({ staff_id }, player) => unseat(player, memberOf(player, staff_id)));

on('GReqStaffSetPosition', ({ staff_id, position, building_id, move_equip }, player) => {
  const staff = memberOf(player, staff_id);
  // Position 0 stands for no post, so the building in the request does not matter.
  if (!position) return unseat(player, staff);
  const at = workplaceOf(player, staff, position, building_id);
  // Told before seat runs, so listeners get the post asked for and not one already taken. A post
  // without a building reports 0.
  happened(player, 'postAsked', { staff, position, building_id: at?.building_id ?? 0 });
  seat(player, staff, position, at, move_equip === 1);
});

/** The building of a post that has one. Refuses a post that the company does not have. */
function workplaceOf(player: Player, staff: Staff, position: number, buildingId: number): Workplace | undefined {
  // Departments count from 1, so department 3 needs an entry at index 2. Posts of other kinds must
  // carry department 0, and slots start at 1 for every kind.
  const [kind, department, slot] = [kindOfPost(position), departmentOfPost(position), slotOfPost(position)];
  const { departments, publics } = company(player);
  const isKnown = kind === StaffPostKind.Department ? Boolean(departments[department - 1]) : department === 0;
  if (!isKnown || slot < 1) refuse('refused.noSuchPost');
  switch (kind) {
    case StaffPostKind.Department:
      return undefined;
    case StaffPostKind.Shop: {
      const shop = shopOf(player, buildingId);
      // Somebody already on this shop's floor may change to another floor post even when it is
      // full, because that takes no extra room. Anybody else needs a free place.
      const isThere = staff.building_id === buildingId && isOnShopFloor(staff.position);
      if (isOnShopFloor(position) && !isThere && roomInShop(player, shop) <= 0) refuse('refused.shopStaffFull');
      return shop;
    }
    case StaffPostKind.Director: {
      const building = publics.find(({ public_id }) => public_id === buildingId);
      if (!building || slot > building.max_director_num) refuse('refused.noSuchPost');
      return { building_id: buildingId, building_type: building.building_type };
    }
    case StaffPostKind.Contest:
    case StaffPostKind.Crew:
    case StaffPostKind.Hotel:
      // These posts belong to no building, so undefined is the accepted answer here and not a
      // failure.
      return slot <= TEAM_SEATS ? undefined : refuse('refused.noSuchPost');
    default:
      return refuse('refused.noSuchPost');
  }
}

// ── Teams ──────────────────────────────────────────────────────────────────────────────────────────────────────────

const capabilities = (kind: StaffPostKind) => (_: object, player: Player) => ({
  staffCpaInfos: teamOf(player, kind).map((staff) => ({
    staffId: staff.staff_id,
    capability: capabilityOf(player, staff, kind === StaffPostKind.Contest),
  })),
});

on('GReqStaffCapability', capabilities(StaffPostKind.Contest));
