// A won robbing takes a share of a shop's customers for a while. Each of the winner's shops of that type on that map
// gains as many.
import type { GResBattle, RobbedShop, Shop } from '../../data/schema/messages.d.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { PERCENT_PER_POINT } from '../../src/shop/robbing/terms.ts';
import { company } from '../company.ts';
import { DepartmentType } from '../company/departments.ts';
import { attackerWon, fight } from '../contest/battle.ts';
import { companySetting } from '../company/holders.ts';
import { corner, dueInWorld, MsgRule, type Player, refuse, sendMail, when, type World } from '../kit/index.ts';
import { groundOf } from '../land/ground.ts';
import { addsCustomers, figuresOf } from '../shop/figures.ts';
import { robbedUntil, type Run, shopOn } from '../shop/neighbourhood.ts';
import { NO_SUCH_SHOP } from '../shop/premises.ts';
import { who } from '../social/chat.ts';
import { findHouse, recordFight, type Target } from './duels.ts';
import { attackOf, defenceOf } from './teams.ts';

export type ShopTarget = Target & Run;
/**
 * Holds both sides by their rid in place of role_info, which depends on who is being told and is
 * filled in by robbingToTell.
 */
export type Robbing = Omit<RobbedShop, 'role_info'> & { robber: number; owner: number };

const { Relations } = DepartmentType;
/** The fewest points with which a duel is won. */
const NARROW_WIN = 4;

/**
 * Kept by the world, as both sides need it, with end times on the world's clock. A running robbing
 * also has an entry in robbedUntil and a timer; rob sets all three and release removes them
 * together.
 */
export const robbings = corner('robbings', () => ({ running: [] as Robbing[] }));

/**
 * Refuses in the same way whether there is no such house or the house is not a shop.
 */
export function findShop(seeker: Player, buildingId: number): ShopTarget {
  const target = findHouse(seeker, buildingId);
  const run = target && shopOn(target);
  return run ? { ...target, ...run } : refuse(NO_SUCH_SHOP);
}

export const robbingOf = (world: World, buildingId: number): Robbing | undefined =>
  robbings(world).running.find(({ building_id }) => building_id === buildingId);

const isAlike = (a: Pick<Shop, 'map_type' | 'building_type'>, b: typeof a): boolean =>
  a.map_type === b.map_type && a.building_type === b.building_type;

/** A company holds one shop of a type on a map at a time. */
export const heldLike = ({ world, role }: Player, shop: Shop): Robbing | undefined =>
  robbings(world).running.find((robbing) => robbing.robber === role.rid && isAlike(robbing, shop));

export const shopsLike = (player: Player, shop: Shop): Shop[] =>
  company(player).shops.filter((own) => isAlike(own, shop));

/** As one side is told of it: with the other side's name, and on its own clock. */
export function robbingToTell({ robber, owner, ...robbing }: Robbing, to: Player): RobbedShop {
  const other = to.world.playerOf(to.role.rid === robber ? owner : robber)?.role;
  // Moves the end by the difference between the two clocks: if the player's is 100 seconds ahead,
  // an end at 5,000 is told to him as 5,100.
  const end_time = robbing.end_time + to.seconds - to.world.seconds;
  return { ...robbing, end_time, role_info: other ? { rid: other.rid, nick: other.nick, head: other.head } : null };
}

/**
 * Leaves the recording to rob and fightBack, so that rivalRobs can try out a duel before it picks
 * a robber.
 */
export const duelBetween = (attacker: Player, defender: Player): GResBattle =>
  fight(attackOf(attacker, Relations), defenceOf(defender, Relations));

/** The customers that a win with so many points takes. */
export function spoilsOf({ owner, shop, holdings }: ShopTarget, points = NARROW_WIN): number {
  const { isRunning, listed } = figuresOf(owner, shop, holdings, groundOf(owner, shop.map_type));
  return isRunning ? Math.floor((listed.total_population * PERCENT_PER_POINT * points) / 100) : 0;
}

/**
 * The caller must see to it beforehand that the shop is not being robbed already and that the
 * robber holds none like it, as rivalRobs does.
 */
export function rob(robber: Player, target: ShopTarget): { battle: GResBattle; robbing?: Robbing } {
  const { world } = robber;
  const { owner, shop } = target;
  const battle = duelBetween(robber, owner);
  // Recorded before the outcome is looked at, so a lost attack also appears in both sides'
  // records.
  recordFight('robbing', [robber, owner], target, battle);
  if (!attackerWon(battle)) return { battle };
  const { building_id, building_type, level, map_type, server_id, x, y } = shop;
  // The number of customers is fixed at the moment of the win and does not follow later changes of
  // the shop.
  const robbing = {
    robber: robber.role.rid,
    owner: owner.role.rid,
    population: spoilsOf(target, battle.atk_point),
    building_id,
    building_type,
    level,
    map_type,
    server_id,
    x,
    y,
    end_time: runsOut.after(world, companySetting('Pr_Attack_Effect_Cd'), { building_id }),
  };
  robbings(world).running.push(robbing);
  robbedUntil(world).shops[building_id] = robbing.end_time;
  owner.push('GResShopRobFightSuccess', { robbed_info: robbingToTell(robbing, owner) });
  const whereAndWhat = [[MsgRule.MapType, map_type] as const, [MsgRule.Building, building_type] as const];
  const detail = [...who(robber), ...whereAndWhat, robbing.population, String(building_id)];
  sendMail(owner, SecretaryType.RShopBeatedWin, { detail });
  return { battle, robbing };
}

export function fightBack(owner: Player, robbing: Robbing): GResBattle {
  const { building_id } = robbing;
  const robber = owner.world.playerOf(robbing.robber) ?? refuse('refused.notRobbed');
  // The sides are turned round: the owner now attacks, and the robber's defence has to hold.
  const battle = duelBetween(owner, robber);
  recordFight('robbing', [owner, robber], findShop(owner, building_id), battle, { fight_back: true });
  const outcome = attackerWon(battle) ? SecretaryType.RShopBeatBack : SecretaryType.RShopBeatBackFail;
  sendMail(robber, outcome, { detail: [...who(owner), [MsgRule.Building, robbing.building_type]] });
  // A failed attempt changes nothing about the robbing, which runs on to its end.
  if (!attackerWon(battle)) return battle;
  release(owner.world, building_id);
  robber.push('GResShopRobFightBackSuccess', { building_id });
  return battle;
}

/** The customers come back, and nobody is told. */
export function release(world: World, building_id: number): void {
  const all = robbings(world);
  all.running = all.running.filter((robbing) => robbing.building_id !== building_id);
  delete robbedUntil(world).shops[building_id];
  // A timer left behind would go by the building's id alone and cut short a later robbing of the
  // same shop.
  runsOut.cancel(world, { building_id });
}

/**
 * Also called for buildings that nobody is robbing, hence the early return. The robbing is looked
 * up before the release, because both sides' rids are still needed to tell them.
 */
function end(world: World, { building_id }: { building_id: number }): void {
  const robbing = robbingOf(world, building_id);
  if (!robbing) return;
  release(world, building_id);
  world.playerOf(robbing.robber)?.push('GResShopRobRemove', { building_id });
  world.playerOf(robbing.owner)?.push('GResShopRobbedRemove', { building_id });
}

/**
 * Stands below end, which it takes as a value at load time. The functions above use it only once
 * they are called, when it is already set.
 */
const runsOut = dueInWorld('robbing-runs-out', end);

when('buildingRemoved', ({ world }, { building }) => end(world, building));

// The robbing carries a copy of the shop's position, which would otherwise still point to the old
// place.
when('buildingRelocated', ({ world }, { building, to }) => {
  const robbing = robbingOf(world, building.building_id);
  if (robbing) Object.assign(robbing, { x: to.x, y: to.y });
});

// Each shop alike gains the full number: with 120 customers taken, two such shops of the robber
// gain 120 each, while the robbed shop's figure is 120 once.
addsCustomers('rob_add_population', (player, shop) => heldLike(player, shop)?.population ?? 0);
addsCustomers('robbed_reduced_population', ({ world }, shop) => robbingOf(world, shop.building_id)?.population ?? 0);
