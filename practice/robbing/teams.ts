// The negotiation teams of the relations, marketing and development departments.
import type { NegotiationSeat, Staff } from '../../data/schema/messages.d.ts';
import { TEAM_SEATS } from '../../src/shop/robbing/terms.ts';
import { departmentOfPost, kindOfPost } from '../../src/staff/model/posts.ts';
import { DepartmentType } from '../company/departments.ts';
import { type Side, sideOf } from '../contest/battle.ts';
import { corner, kindOf, type Player, refuse, when } from '../kit/index.ts';
import { capabilityOf, staffOf, StaffPost, StaffPostKind } from '../staff/roster.ts';

/**
 * Also the gate for seatsOf, which refuses a department that is not listed here.
 */
export const DEPARTMENTS_WITH_TEAMS = [DepartmentType.Relations, DepartmentType.Marketing, DepartmentType.Development];

/** By department, the staff ids in the order of the seats; 0 where one is empty. */
export const teams = corner('department-teams', () => ({ seats: {} as Record<number, number[] | undefined> }));

/**
 * Makes the row of empty seats on first use and hands out the stored array itself, not a copy.
 * What fillTeam writes into it is therefore kept.
 */
export function seatsOf(player: Player, department: number): number[] {
  if (!DEPARTMENTS_WITH_TEAMS.includes(department)) refuse('refused.noDepartment');
  return (teams(player).seats[department] ??= Array<number>(TEAM_SEATS).fill(0));
}

export const worksIn = ({ position }: Staff, department: number): boolean =>
  kindOfPost(position) === StaffPostKind.Department && departmentOfPost(position) === department;

/**
 * Keeps one place per seat, with undefined where the id is 0 or matches nobody on the staff.
 */
const teamOf = (player: Player, department: number): (Staff | undefined)[] =>
  seatsOf(player, department).map((id) => staffOf(player).find(({ staff_id }) => staff_id === id));

/**
 * Seats are told from 1, and empty ones are left out without renumbering the rest: ids 7, 0, 9
 * give seats 1 and 3.
 */
export const teamToTell = (player: Player, department: number): NegotiationSeat[] =>
  teamOf(player, department).flatMap((staff, place) =>
    staff
      ? { staffId: staff.staff_id, capability: capabilityOf(player, staff), position: staff.position, seat: place + 1 }
      : [],
  );

/** The department's best take the seats that are empty. */
export function fillTeam(player: Player, department: number): void {
  const seats = seatsOf(player, department);
  // Those already seated are left out, or somebody could be given a second seat.
  const waiting = staffOf(player)
    .filter((staff) => worksIn(staff, department) && !seats.includes(staff.staff_id))
    .sort((a, b) => capabilityOf(player, b) - capabilityOf(player, a));
  // Taken seats stay as they are and the waiting are used up from the best down. Seats 7, 0, 0
  // with only 9 waiting become 7, 9, 0.
  seats.forEach((id, place) => (seats[place] = id || (waiting.shift()?.staff_id ?? 0)));
}

/**
 * A single 0 is enough to refuse.
 */
export function requireWholeTeam(player: Player, department: number): void {
  if (seatsOf(player, department).includes(0)) refuse('refused.teamTooSmall');
}

/** A rival's departments have only their heads, so it attacks with its contest team. */
export const attackOf = (player: Player, department: number): Side =>
  kindOf(player) === 'rival' ? sideOf(player) : sideOf(player, teamOf(player, department));

/** And it is defended by its clerks. */
export function defenceOf(player: Player, department: number): Side {
  // Everyone but a rival defends with the same team that attacks.
  if (kindOf(player) !== 'rival') return attackOf(player, department);
  const clerks = staffOf(player).filter(({ position }) => position === StaffPost.CLERK);
  return sideOf(player, clerks.slice(0, TEAM_SEATS));
}

// Clears the seat of someone who has left the department. By now the staff member holds the new
// position and `from` the old one, so a move within the same department keeps the seat.
when('staffMoved', (player, { staff, from }) => {
  const department = departmentOfPost(from.position);
  if (kindOfPost(from.position) !== StaffPostKind.Department || worksIn(staff, department)) return;
  // Read directly, because seatsOf would refuse a department without a team and create seats for
  // one not used yet.
  const seats = teams(player).seats[department];
  // Set to 0 rather than removed, so the other members keep their places.
  if (seats?.includes(staff.staff_id)) seats[seats.indexOf(staff.staff_id)] = 0;
});
