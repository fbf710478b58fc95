/*
 * Hires staff for gold straight into a post, for department posts and for shop supervisors. A
 * department hunt always yields someone once it is paid, while a supervisor hunt may come back
 * empty and keeps a tally for each shop and post.
 */
import { huntPrice } from '../../src/core/shared/departments.ts';
import { isSupervisor, slotOfPost } from '../../src/staff/model/posts.ts';
import { company } from '../company.ts';
import { openPost, traitsFor } from '../company/departments.ts';
import { tryHunt, vainHunts } from '../company/hunts.ts';
import { MoneyEvent, on, pay, type Player, refuse, table } from '../kit/index.ts';
import { cardInForce } from '../role/privilege.ts';
import { employAt, holderOf, requireRoom } from '../staff/roster.ts';

/** Per mille. */
const SUPERVISOR_RATE = 450;

/** In thousandths of the full price. */
const priceLevel = (player: Player): number => cardInForce(player)?.DepartmentRecruitDiscount ?? 1000;

on('GReqStaffHeadHunting', ({ position }, player) => {
  const post = openPost(player, position);
  if (!post.HuntingOpen) refuse('refused.postNotHunted');
  if (holderOf(player, position)) refuse('refused.postHeld');
  // Room and vacancy are settled before payment, so the gold is not taken for someone who could
  // not be employed.
  requireRoom(player);
  pay(player, { gold: huntPrice(post.HireGold, priceLevel(player)) }, MoneyEvent.StaffHeadHire);
  return { staff: employAt(player, position, traitsFor(post)) };
});

on('GReqShopSupervisorHunting', ({ position, shop_id }, player) => {
  const shop = company(player).shops.find(({ building_id }) => building_id === shop_id) ?? refuse('refused.noSuchPost');
  // The keeper has the first job, and each level of the shop opens the next.
  const level = slotOfPost(position) - 1;
  // Slot 2 looks up level 1 and slot 4 level 3, so the post in slot 4 needs a shop of at least
  // level 3.
  const job = table('BuildingShopLevel').find(({ Level }) => Level === level);
  if (!isSupervisor(position) || !job || level > shop.level) return refuse('refused.noSuchPost');
  requireRoom(player);
  // The price is due whether or not anyone is found.
  pay(player, { gold: job.HuntingCost }, MoneyEvent.StaffHeadHire);

  const { shops } = vainHunts(player);
  let tally = shops.find((one) => one.shop_id === shop_id && one.position_id === position);
  // The new tally is stored and used as one and the same object, so what tryHunt writes to it is
  // kept for the next hunt.
  if (!tally) shops.push((tally = { shop_id, position_id: position, accumulate_count: 0 }));
  const isFound = tryHunt(player, tally, SUPERVISOR_RATE, job.HuntingCost);
  const traits = { level: job.SupervisorLevel, stars: job.SupervisorStar };
  // An unsuccessful hunt answers with no staff but still reports the count reached.
  return {
    accumulate_hunting_account: tally.accumulate_count,
    staff: isFound ? employAt(player, position, traits, { at: shop }) : null,
  };
});
