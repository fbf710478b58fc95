/*
 * Keeps what each player has invested in the purchase centres and works out from it who leads
 * there and what goods cost him. The rivals' stakes are rolled from the centre's id and merged
 * with the players' counted money into one ranking. Ranks, powers and prices are derived from that
 * ranking at each call, so a change to a stake shows at once and needs no refresh. Different
 * treatment and restrictions belong to a single player's own clock: the first lives in a timer,
 * the second in a list with end times.
 */
import type { DifferentTreatment, RestrictedClan } from '../../data/schema/messages.d.ts';
import { powerDecreases, powersOf, restOfServerDay, shareOf } from '../../src/contest/purchase/terms.ts';
import { SecretarySkill } from '../../src/core/shared/secretaryTypes.ts';
import { centrePrice } from '../../src/shop/model/formulas.ts';
import { membership } from '../clan/membership.ts';
import {
  corner,
  diceFor,
  due,
  HOUR,
  kindOf,
  type Player,
  roleInfo,
  settingIn,
  table,
  type World,
} from '../kit/index.ts';

export interface Stake {
  center_id: number;
  /**
   * Ranks, powers and the centre's total go by this sum alone; pending money has no weight in them
   * yet.
   */
  counted: number;
  /** Invested since the last settlement. */
  pending: number;
  dividends: number;
}

/** The smallest centre's largest stake. Each further centre is larger, and each further investor smaller. */
const FIRST_STAKE = 600_000;
/**
 * The second centre's largest stake is thus 600,000 × 1.25 = 750,000, and the investor after it
 * holds 750,000 × 0.72 = 540,000.
 */
const [GROWTH, DECLINE] = [1.25, 0.72];
const RIVAL_INVESTORS = 12;
const TREATMENT_LASTS = 2 * HOUR;
const NEWS_KEPT = 30;

export const stakes = corner('purchase-stakes', () => ({ list: [] as Stake[] }));

/** What goes on at the centres. Every player has a clock of his own, and so his own view of it. */
export const affairs = corner('purchase-affairs', () => ({
  /** The newest first. */
  news: [] as DifferentTreatment[],
  restrictions: [] as (RestrictedClan & { center_id: number })[],
}));

export const setting = (key: string): number => settingIn('PurchaseSystem', key);

/**
 * The order matters: a centre's place in this list is the exponent of its growth in rivalStakes.
 */
export const centreIds = (): number[] => table('BuildingShop').map(({ ShopType }) => ShopType);

export const stakeOf = (player: Player, id: number): Stake | undefined =>
  stakes(player).list.find(({ center_id }) => center_id === id);

/**
 * Calling it again is harmless, as a stake that exists is returned untouched. The result is the
 * object in the list itself, so a caller may write to it.
 */
export function openStake(player: Player, center_id: number): Stake {
  if (!stakeOf(player, center_id)) stakes(player).list.push({ center_id, counted: 0, pending: 0, dividends: 0 });
  return stakeOf(player, center_id)!;
}

/** The rivals' stakes never change, so they are rolled and not kept. */
function rivalStakes({ rivals }: World, id: number) {
  const largest = FIRST_STAKE * GROWTH ** centreIds().indexOf(id);
  // The dice must fall alike for the same id at each call, or the ranks would jump between two
  // looks at one centre. At the first centre the stakes run 600,000, 432,000 and 311,000, the last
  // rounded from 311,040.
  return diceFor('purchase-centre', id)
    .shuffled(rivals)
    .slice(0, RIVAL_INVESTORS)
    .map((company, place) => ({ company, cash: Math.round((largest * DECLINE ** place) / 1000) * 1000 }));
}

export type Centre = ReturnType<typeof centreOf>;

/** A centre as of the last settlement: its investors and their clans, the largest first. */
export function centreOf(world: World, id: number) {
  // Rivals are left out because their money comes from rivalStakes below.
  const players = world.companies.filter((company) => kindOf(company) !== 'rival');
  // Someone with pending money alone is dropped here and so has rank 0. In a tie a player stands
  // before a rival, since the sort is stable and players are listed first.
  const investors = [
    ...players.map((company) => ({ company, cash: stakeOf(company, id)?.counted ?? 0 })),
    ...rivalStakes(world, id),
  ]
    .filter(({ cash }) => cash > 0)
    .sort((a, b) => b.cash - a.cash);
  const total = investors.reduce((sum, { cash }) => sum + cash, 0);
  const byClan = new Map<number, { clan_id: number; cash: number; members: Player[] }>();
  // The investors come largest first, so each clan's members do too, and members[0] is its largest
  // investor. Someone without a clan still counts in the centre's total.
  for (const { company, cash } of investors) {
    const { clan_id } = membership(company);
    if (!clan_id) continue;
    const clan = byClan.get(clan_id) ?? { clan_id, cash: 0, members: [] };
    byClan.set(clan_id, { clan_id, cash: clan.cash + cash, members: [...clan.members, company] });
  }
  return {
    id,
    total,
    pending: players.reduce((sum, player) => sum + (stakeOf(player, id)?.pending ?? 0), 0),
    investors,
    clans: [...byClan.values()].sort((a, b) => b.cash - a.cash),
  };
}

/** From 1; 0 for none. */
export const investorRank = ({ investors }: Centre, player: Player): number =>
  investors.findIndex(({ company }) => company === player) + 1;

/**
 * The whole clan shares the rank, even a member who has invested nothing himself.
 */
export const clanRank = ({ clans }: Centre, player: Player): number =>
  clans.findIndex(({ clan_id }) => clan_id === membership(player).clan_id) + 1;

export const powersAt = (centre: Centre, player: Player) =>
  powersOf(shareOf(stakeOf(player, centre.id)?.counted ?? 0, centre.total), investorRank(centre, player), setting);

/**
 * The waiting timer is itself the record that a treatment is on; treatedUntil reads it, and no
 * separate flag has to be reset.
 */
const treatmentEnds = due('purchase-treatment-ends', (player, { center_id }: { center_id: number }) => {
  player.push('GResPurchaseDifferentListen', { center_id, open_dif_treat: 0, dif_cd: 0 });
});

/** When different treatment ends; 0 while there is none. */
export const treatedUntil = (player: Player, id: number): number =>
  treatmentEnds.pending(player).find(({ center_id }) => center_id === id)?.at ?? 0;

/**
 * The line goes to the front whatever its time, so past events must be reported oldest first for
 * the list to stay in order.
 */
export function report(player: Player, doer: Player, center_id: number, time = player.seconds): void {
  const { clan_id, clan_name } = membership(doer);
  const line = { clan_id, clan_name, rid: doer.role.rid, name: doer.role.nick, center_id, time };
  affairs(player).news = [line, ...affairs(player).news].slice(0, NEWS_KEPT);
}

/**
 * A treatment does not outlast the server day: started 40 minutes before its end, it lasts 40
 * minutes and not two hours.
 */
export function treat(player: Player, doer: Player, center_id: number): void {
  const seconds = Math.min(TREATMENT_LASTS, restOfServerDay(player.seconds));
  const dif_cd = treatmentEnds.after(player, seconds, { center_id });
  report(player, doer, center_id);
  player.push('GResPurchaseDifferentListen', { center_id, open_dif_treat: 1, dif_cd });
}

/**
 * Restrictions that have run out are passed over here, and stay stored until the next call of
 * restrict sweeps them away.
 */
export const restrictionsAt = (player: Player, id: number) =>
  affairs(player).restrictions.filter(({ center_id, time }) => center_id === id && time > player.seconds);

export const isRestricted = (player: Player, id: number): boolean =>
  restrictionsAt(player, id).some(({ clan_id }) => clan_id === membership(player).clan_id);

/**
 * A second restriction of the same clan at the same centre replaces the first, so its time starts
 * afresh and does not add up.
 */
export function restrict(player: Player, center_id: number, target: Omit<RestrictedClan, 'time'>): void {
  const { clan_id, clan_name } = target;
  const clan = { clan_id, clan_name, time: player.seconds + setting('Absolute_Holder_Power_Forbid_Time') };
  const others = affairs(player).restrictions.filter(
    (one) => one.time > player.seconds && (one.center_id !== center_id || one.clan_id !== clan_id),
  );
  affairs(player).restrictions = [...others, { ...clan, center_id }];
  player.push('GResPurchaseRestrictListen', { center_id, clan });
}

/** What his powers and a different treatment make of the price of a type of shop's goods. */
export function priceAt(player: Player, id: number, base: number): number {
  const isTreated = treatedUntil(player, id) > 0;
  // The position of his clan matters only during a treatment, so without one, and without counted
  // money, the ranking need not be built.
  if (!isTreated && !stakeOf(player, id)?.counted) return base;
  const centre = centreOf(player.world, id);
  const discount = powersAt(centre, player).reduce((sum, power) => sum + setting(powerDecreases[power - 1]), 0);
  return centrePrice(base, discount / 10, isTreated ? differenceFor(centre, player) / 10 : 0);
}

/**
 * Below zero is cheaper, above zero dearer. The leading clan is checked first, so a newcomer in it
 * gets the decrease and not merely the protection from the increase.
 */
function differenceFor(centre: Centre, player: Player): number {
  if (clanRank(centre, player) === 1) return -setting('Difference_Power_Price_Decrease');
  const { skill_id, role_detail } = roleInfo(player);
  const secretaryBuys = skill_id?.includes(SecretarySkill.Purchase) && role_detail?.auto_purchase_switch === 1;
  const isSpared = secretaryBuys || player.role.company_level < setting('Rookie_Protect_Level');
  return isSpared ? 0 : setting('Difference_Power_Price_Increase');
}
