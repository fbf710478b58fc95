// The rivals rob the players' shops, and fight for their own.
import { areFellows } from '../clan/membership.ts';
import { company } from '../company.ts';
import { attackerWon } from '../contest/battle.ts';
import { due, MINUTE, type Player, rivalsAct, when } from '../kit/index.ts';
import { DISTRICTS } from '../land/district.ts';
import { duelBetween, fightBack, findShop, heldLike, rob, robbingOf, robbings } from './robbings.ts';

const AFTER_LOGIN = 3 * MINUTE;

/** The smallest rival that can win comes for a shop in a district, but no fellow of the clan does. One at a time. */
export function rivalRobs(player: Player): void {
  const { world, role } = player;
  const shops = company(player).shops.filter(
    ({ map_type, expected_income }) => DISTRICTS.includes(map_type) && expected_income > 0,
  );
  if (!shops.length || robbings(world).running.some(({ owner }) => owner === role.rid)) return;
  const shop = world.dice.pick(shops);
  const able = world.rivals.filter((rival) => !areFellows(rival, player) && !heldLike(rival, shop));
  able.sort((a, b) => a.role.company_level - b.role.company_level);
  const robber = able.find((rival) => attackerWon(duelBetween(rival, player))) ?? able.at(-1);
  if (robber) rob(robber, findShop(player, shop.building_id));
}

const firstTry = due('rival-robs-first', (player) => {
  if (player.line) rivalRobs(player);
});

when('login', (player) => {
  firstTry.cancel(player);
  if (player.world.isLively) firstTry.after(player, AFTER_LOGIN, {});
});

rivalsAct('rivals-rob', 40 * MINUTE, (_, player) => rivalRobs(player));

export const rivalFightsBack = due('rival-fights-back', (player, { building_id }: { building_id: number }) => {
  const robbing = robbingOf(player.world, building_id);
  const owner = robbing?.robber === player.role.rid && player.world.playerOf(robbing.owner);
  if (owner) fightBack(owner, robbing);
});
