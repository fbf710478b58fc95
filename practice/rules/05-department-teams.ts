/*
 * Shows and changes the staff seated in a department's team, either by filling it in one go or by
 * placing one member in a numbered seat. Placing someone also settles the cards of the newcomer
 * and of whoever held the seat.
 */
import { SEAT_NUMBERS } from '../../src/shop/robbing/terms.ts';
import { give, MoneyEvent, on, refuse } from '../kit/index.ts';
import { fillTeam, seatsOf, teamToTell, worksIn } from '../robbing/teams.ts';
import { memberOf } from '../staff/roster.ts';

on('GReqDepartmentNegoInfo', ({ department_type }, player) => ({
  department_type,
  staffs: teamToTell(player, department_type),
}));

on('GReqDepartmentNegoOneKey', ({ department_type }, player) => {
  fillTeam(player, department_type);
  const staffs = teamToTell(player, department_type);
  return staffs.length ? { staffs } : refuse('refused.departmentEmpty');
});

/** The newcomer brings no cards of his own to the seat; those that are not handed to him go to the bag. */
on('GReqDepartmentNegoSet', ({ staff_id, department_type, seat, move_equip }, player) => {
  const seats = seatsOf(player, department_type);
  const staff = memberOf(player, staff_id);
  if (!SEAT_NUMBERS.includes(seat) || !worksIn(staff, department_type)) refuse('refused.noSuchPost');
  if (seats.includes(staff_id)) refuse('refused.staffBusy');
  // Seats count from 1, so seat 1 is index 0. splice(0) empties the former holder's card list and
  // hands over its contents, so no card stays with him while also going elsewhere.
  const left = seats[seat - 1] ? memberOf(player, seats[seat - 1]).card_list.splice(0) : [];
  // With move_equip the newcomer takes over these cards and only his own go to the bag; without it
  // both sets go there.
  const spare = move_equip ? staff.card_list : [...staff.card_list, ...left];
  staff.card_list = move_equip ? left : [];
  give(player, { item: spare.map((id) => ({ id, num: 1 })) }, MoneyEvent.StaffFire);
  seats[seat - 1] = staff_id;
});
