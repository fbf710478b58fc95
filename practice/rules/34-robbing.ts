/*
 * Handles the robbing of shops: listing, inspecting a target, attacking, fighting back and giving
 * up. A won attack leaves a running robbing in the world, found by the shop's building id, and the
 * later requests start from that record and check which side the player is on. Attacks and
 * counterattacks each spend a turn of the Relations department.
 */
import { areFellows, membership } from '../clan/membership.ts';
import { DepartmentType } from '../company/departments.ts';
import { attackerWon, strengthOfSide } from '../contest/battle.ts';
import { incomeToTell, kindOf, MINUTE, on, refuse } from '../kit/index.ts';
import { DISTRICTS } from '../land/district.ts';
import { records, replayOf, spendTurn } from '../robbing/duels.ts';
import { rivalFightsBack } from '../robbing/rivals.ts';
import {
  fightBack,
  findShop,
  heldLike,
  release,
  rob,
  robbingOf,
  robbings,
  robbingToTell,
  shopsLike,
  spoilsOf,
} from '../robbing/robbings.ts';
import { defenceOf, requireWholeTeam } from '../robbing/teams.ts';

const { Relations } = DepartmentType;
const RIVAL_ANSWERS_AFTER = 8 * MINUTE;

on('GReqShopRobList', (_, player, world) => {
  // The same running list read from either side; the side names the field that must hold the
  // player's rid.
  const asSide = (side: 'robber' | 'owner') =>
    robbings(world)
      .running.filter((robbing) => robbing[side] === player.role.rid)
      .map((robbing) => robbingToTell(robbing, player));
  return { rob_infos: asSide('robber'), robbed_infos: asSide('owner') };
});

/** Of an own shop, the other side is whoever holds it. */
on('GReqDefendInfo', ({ building_shop_id }, player, world) => {
  const target = findShop(player, building_shop_id);
  const robbing = robbingOf(world, building_shop_id);
  // With no robbing the rid falls back to 0, no player is found and the request is refused.
  const other =
    target.owner === player ? (world.playerOf(robbing?.robber ?? 0) ?? refuse('refused.notRobbed')) : target.owner;
  return {
    nick: other.role.nick,
    head: other.role.head,
    clan_id: membership(other).clan_id,
    score: strengthOfSide(defenceOf(other, Relations)),
    can_rob: !heldLike(player, target.shop),
    is_robbed: Boolean(robbing),
    can_rob_traffic: robbing?.population ?? spoilsOf(target),
  };
});

on('GReqShopRobFight', ({ building_id }, player, world) => {
  const target = findShop(player, building_id);
  const { owner, shop } = target;
  const isFriend = owner === player || areFellows(player, owner);
  // The player's own shops of the same kind, which would profit; without one there is nothing to
  // gain and the attack is refused.
  const gaining = shopsLike(player, shop);
  if (isFriend || !DISTRICTS.includes(shop.map_type) || !gaining.length || heldLike(player, shop))
    refuse('refused.cannotRob');
  if (robbingOf(world, building_id)) refuse('refused.robbedAlready');
  requireWholeTeam(player, Relations);
  // Comes after the checks, so that a refused attack does not use up the turn.
  spendTurn(player, Relations, 'Pr_Attack_Cd');

  const { battle, robbing } = rob(player, target);
  // No robbing means that the attack failed, and the client gets only the battle.
  if (!robbing) return { battle };
  const affected_shops = gaining.map(({ building_id, building_type, map_type, x, y }) => {
    return { building_id, building_type, map_type, x, y, population: robbing.population };
  });
  player.push('GResEIShopRob', { expected_income_info: { expected_income: incomeToTell(player) }, affected_shops });
  // Only in a lively world does a robbed rival answer, eight minutes later.
  if (world.isLively && kindOf(owner) === 'rival') rivalFightsBack.after(player, RIVAL_ANSWERS_AFTER, { building_id });
  return { battle, shop_rob: robbingToTell(robbing, player) };
});

on('GReqShopRobFightBack', ({ building_id }, player, world) => {
  const robbing = robbingOf(world, building_id);
  // Also covers a shop that nobody is robbing, where the owner is undefined.
  if (robbing?.owner !== player.role.rid) return refuse('refused.notRobbed');
  spendTurn(player, Relations, 'Pr_Attack_Cd');
  const battle = fightBack(player, robbing);
  // The one who fights back is the attacker in this battle. The new income is pushed only if he
  // wins.
  if (attackerWon(battle)) {
    const expected_income_info = { expected_income: incomeToTell(player) };
    player.push('GResEIShopRobFightBack', { expected_income_info, population: robbing.population, building_id });
  }
  return { battle, building_id };
});

on('GReqShopRobGiveUp', ({ building_id }, player, world) => {
  const robbing = robbingOf(world, building_id);
  // Only the robber can give up, and the owner is told once the shop is released.
  if (robbing?.robber !== player.role.rid) return refuse('refused.notRobbed');
  release(world, building_id);
  world.playerOf(robbing.owner)?.push('GResShopRobbedRemove', { building_id });
  return { building_id };
});

on('GReqShopRobRecordList', (_, player) => ({ records: records(player).robbing }));
on('GReqViewShopRobRecord', replayOf('robbing'));
