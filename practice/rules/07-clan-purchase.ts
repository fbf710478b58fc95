// Clans contend for the seats of four markets. A seat scores for as long as it is held. Midnight settles: a clan's share
// of each market brings customers to all its members' shops for a day, and the seats begin anew.
import { ClanSkillType } from '../../src/core/shared/clanTypes.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { addsToClanInfo, findClan, membersOf, ownClan, placesIn, skillRow } from '../clan/clans.ts';
import { clanOf, membership } from '../clan/membership.ts';
import { remind } from '../clan/posts.ts';
import { attackerWon, fight, sideOf, strengthOfSide } from '../contest/battle.ts';
import {
  corner,
  dayOf,
  diceFor,
  dueInWorld,
  happened,
  HOUR,
  kindOf,
  midnight,
  MINUTE,
  MsgRule,
  on,
  type Player,
  refuse,
  rivalsAct,
  sendMail,
  table,
  tried,
  when,
  type World,
} from '../kit/index.ts';
import type { Argument } from '../kit/mail.ts';
import { addsCustomers } from '../shop/figures.ts';
import { who } from '../social/chat.ts';

declare module '../kit/happenings.ts' {
  interface Happenings {
    joinClanGroupBuying: object;
  }
}

const REFUSED = { noSeat: 'refused.clanNoSeat', team: 308110, isProtected: 311112, holdsOne: 321783 } as const;
/** What a whole market brings to each shop, before its factor. */
const CUSTOMERS = 30;
/** Where the reminder of a lost seat leads. */
const MARKETS_TAB = 0;

/**
 * A seat and the company that holds it. The time is on the world's clock, and 0 means unprotected
 * from the start.
 */
interface Holder {
  seat: number;
  rid: number;
  /** The end of its protection. */
  time: number;
}

/**
 * The scores are complete only up to scoredUntil; what the holders earned since then is added by
 * scored. A market whose day is over is not continued but opened anew.
 */
interface Market {
  day: number;
  scoredUntil: number;
  holders: Holder[];
  /** By company. */
  scores: Record<number, number>;
}

/** What a clan has won in one market. */
interface Prize {
  clan_id: number;
  customers: number;
  until: number;
}

/**
 * byType has only markets that marketOf has stored. Prizes last from one settlement to the next,
 * which replaces them.
 */
const markets = corner('clan-markets', () => ({
  byType: {} as Record<number, Market | undefined>,
  prizes: [] as Prize[],
}));

/**
 * Types count from 1 and rows from 0. Type 0 or one past the end finds no row and is refused.
 */
const typeRow = (type: number) => table('GroupPurchaseType')[type - 1] ?? refuse(REFUSED.noSeat);
const seatRow = (seat: number) => table('GroupPurchasePosition')[seat - 1] ?? refuse(REFUSED.noSeat);

/** Every third seat is left empty; weak and strong rivals take turns on the others, and the second is protected. */
function openMarket(world: World, type: number): Market {
  const day = dayOf(world.seconds);
  // The dice depend on type and day, so a market that was looked at but not stored comes out the
  // same next time, given the same rivals.
  const dice = diceFor('clan-market', type, day);
  const rivals = dice.shuffled(world.rivals.filter((rival) => membership(rival).clan_id));
  const holders: Holder[] = [];
  for (const { Number: seat, Position, ProtectionTime } of table('GroupPurchasePosition')) {
    // A rival fits if his post is high enough for the seat, a low number being a high post, and if
    // he holds no seat here yet. Up to six of the shuffled ones are then ordered by company level.
    const fit = rivals
      .filter((rival) => membership(rival).position <= Position && !holders.some(({ rid }) => rid === rival.role.rid))
      .slice(0, 6)
      .sort((a, b) => a.role.company_level - b.role.company_level);
    // Odd seats take the highest level of the six, even seats the lowest. So seat 1 gets the
    // strongest, 2 the weakest, 3 nobody, 4 the weakest and 5 the strongest of those still
    // unseated.
    const rival = fit.at(seat % 2 ? -1 : 0);
    if (rival && seat % 3)
      holders.push({ seat, rid: rival.role.rid, time: seat === 2 ? world.seconds + ProtectionTime : 0 });
  }
  // Starts at the day's midnight and not at the present, so the first holders are credited with
  // the hours already gone.
  return { day, scoredUntil: midnight(world.seconds), holders, scores: {} };
}

/** As it is now. A day on which nobody plays in it comes to nothing. */
function lookAt(world: World, type: number): Market {
  // A market that is not stored for today is built for this one look and then dropped.
  const known = markets(world).byType[type];
  return scored(world, type, known?.day === dayOf(world.seconds) ? known : openMarket(world, type));
}

/** The same, to play in: it will be settled. */
function marketOf(world: World, type: number): Market {
  // One settlement serves all markets, so it is booked only if none is waiting. Storing a market
  // without it would leave its scores without prizes.
  if (!settlement.pending(world).length) settlement.at(world, midnight(world.seconds, 1), {});
  return (markets(world).byType[type] = lookAt(world, type));
}

/** As if the player had held a seat for so long today. */
export const scoreInMarket = ({ world, role }: Player, type: number, score: number): void =>
  void (marketOf(world, type).scores[role.rid] = score);

function scored(world: World, type: number, market: Market): Market {
  const { Index } = typeRow(type);
  const hours = (world.seconds - market.scoredUntil) / HOUR;
  // Moving the mark at once keeps time from being counted twice: a second call at the same moment
  // adds zero hours.
  market.scoredUntil = world.seconds;
  // The filter does two jobs: it credits the holders and drops those who are gone or have no clan.
  // Callers can therefore rely on a remaining holder having both a player and a clan.
  market.holders = market.holders.filter(({ rid, seat }) => {
    const holder = world.playerOf(rid);
    const clan = holder && findClan(world, membership(holder).clan_id);
    if (!clan) return false;
    const raise = 1 + skillRow(clan, ClanSkillType.GroupNumber).GroupNumAdd / 1000;
    // Two hours on a seat with Integral 10 in a market with Index 2 and a GroupNumAdd of 50 give 2
    // * 10 * 2 * 1.05 = 42 points.
    market.scores[rid] = (market.scores[rid] ?? 0) + hours * seatRow(seat).Integral * Index * raise;
    return true;
  });
  return market;
}

/** The clans that have a score, the best first. */
function standingsOf(world: World, { scores }: Market) {
  const byClan = new Map<number, number>();
  for (const [rid, score] of Object.entries(scores)) {
    const scorer = world.playerOf(Number(rid));
    const id = scorer && membership(scorer).clan_id;
    // Scores are kept by company and added up under the clan each one is in now. Companies without
    // a clan count neither here nor in the total.
    if (id) byClan.set(id, (byClan.get(id) ?? 0) + score);
  }
  const total_score = [...byClan.values()].reduce((sum, score) => sum + score, 0);
  return [...byClan]
    .sort(([, a], [, b]) => b - a)
    .map(([clan_id, score]) => {
      const clan = findClan(world, clan_id)!;
      return {
        clan_id,
        clan_name: clan.name,
        clan_head: clan.head,
        level: clan.level,
        max_member: placesIn(clan),
        score,
        total_score,
      };
    });
}

/** Of a clan in one market, and of all clans there. */
function scoresIn(market: Market, world: World, clanId: number) {
  const standings = standingsOf(world, market);
  const score = standings.find(({ clan_id }) => clan_id === clanId)?.score ?? 0;
  // Every row carries the same total, so the first will do; without any scores both numbers are 0.
  return { score, total_score: standings[0]?.total_score ?? 0 };
}

addsToClanInfo(({ world }, { id }) => {
  // Only looks, so showing a clan's info neither stores a market nor books a settlement. The sum
  // is rounded once at the end: 1.5 and 1.5 make 3, not 2.
  const scores = table('GroupPurchaseType').map((row) => scoresIn(lookAt(world, row.GroupPurchase), world, id).score);
  return { group_score: Math.floor(scores.reduce((sum, score) => sum + score, 0)) };
});

export const clanHoldsMarketSeat = (player: Player): boolean =>
  table('GroupPurchaseType')
    .flatMap((_, index) => marketOf(player.world, index + 1).holders)
    .map(({ rid }) => player.world.playerOf(rid))
    .some((holder) => holder && membership(holder).clan_id === membership(player).clan_id);

on('GReqClanGroupBuyingView', (_, player, world) => {
  const { id } = ownClan(player);
  const list = table('GroupPurchaseType').map(({ GroupPurchase: type }) => {
    const market = marketOf(world, type);
    const occupied = market.holders.filter(({ rid }) => membership(world.playerOf(rid)!).clan_id === id).length;
    return { type, occupied, ...scoresIn(market, world, id) };
  });
  return { list };
});

on('GReqClanGroupBuyingCompeteUI', ({ type }, player, world) => {
  ownClan(player);
  const market = marketOf(world, type);
  return {
    list: market.holders.map(({ seat, rid, time }) => {
      const holder = world.playerOf(rid)!;
      const [{ nick, head, company_level }, { clan_id, clan_name }] = [holder.role, clanOf(holder)];
      return { occupied: seat, rid, time, nick, head, level: company_level, clan_id, clan_name };
    }),
    top_three_list: standingsOf(world, market)
      .slice(0, 3)
      .map(({ clan_name, clan_head, score }) => ({ clanName: clan_name, clanHead: clan_head, score, type })),
  };
});

on('GReqClanGroupBuyingScoreRank', ({ type }, player, world) => {
  const [clan, market] = [ownClan(player), marketOf(world, type)];
  const clan_list = standingsOf(world, market);
  const member_list = membersOf(world, clan)
    .flatMap(({ role: { rid } }) => (rid in market.scores ? [{ rid, score: market.scores[rid] }] : []))
    .sort((a, b) => b.score - a.score);
  // A search without result gives -1, so rank 0 means not ranked. The scores below then read index
  // -1, find nothing and fall back to 0.
  const rank = clan_list.findIndex(({ clan_id }) => clan_id === clan.id) + 1;
  const self_rank = member_list.findIndex(({ rid }) => rid === player.role.rid) + 1;
  const [score, self_score] = [clan_list[rank - 1]?.score ?? 0, member_list[self_rank - 1]?.score ?? 0];
  return { rank, score, self_rank, self_score, clan_list, member_list };
});

/** Gives the battle, if the seat was held. */
function contend(attacker: Player, type: number, seat: number) {
  const { world } = attacker;
  // This also credits the present holder up to now, which has to happen before the seat changes
  // hands.
  const market = marketOf(world, type);
  const { Position, ProtectionTime } = seatRow(seat);
  const held = market.holders.find((one) => one.seat === seat);
  const defender = held && world.playerOf(held.rid);
  // Position is the lowest post admitted: with 2, members whose post is 1 or 2 may contend and
  // those with 3 may not.
  if (membership(attacker).position > Position) refuse('refused.clanPost');
  if (market.holders.some(({ rid }) => rid === attacker.role.rid)) refuse(REFUSED.holdsOne);
  if (held && held.time > world.seconds) refuse(REFUSED.isProtected);
  if (defender && membership(defender).clan_id === membership(attacker).clan_id) refuse(REFUSED.noSeat);
  // An empty seat is taken without a fight, and then there is no battle to return.
  const battle = defender ? fight(sideOf(attacker), sideOf(defender)) : undefined;
  if (!battle || attackerWon(battle)) {
    const taken = { seat, rid: attacker.role.rid, time: world.seconds + ProtectionTime };
    // Only the seat passes on. What the former holder has scored stays in the market's scores.
    market.holders = [...market.holders.filter((one) => one.seat !== seat), taken];
    if (defender && kindOf(defender) !== 'rival') {
      const detail = [...who(attacker), [MsgRule.GroupBuyType, type] as const];
      sendMail(defender, SecretaryType.RClanGroupBuyingSeatBeRob, { detail, hidden: [MARKETS_TAB] });
    }
  }
  return battle;
}

on('GReqClanGroupBuyingCompetePK', ({ type, location }, player) => {
  ownClan(player);
  // A gap in the side counts as an incomplete team and is refused before the market is touched.
  if (sideOf(player).includes(null)) refuse(REFUSED.team);
  const battle = contend(player, type, location);
  // Reported for a lost battle as well, but not when contend refuses.
  happened(player, 'joinClanGroupBuying', {});
  return { battle };
});

/** Every clan that has scored is told who won each market. */
const settlement = dueInWorld('clan-markets', (world) => {
  const kept = markets(world);
  const winners: Argument[] = [];
  // The old prizes go first, so customers won at one settlement are never added to those of the
  // next.
  kept.prizes = [];
  for (const { GroupPurchase: type, Index, EffectTime } of table('GroupPurchaseType')) {
    const market = kept.byType[type];
    // Credits the holders up to this moment before ranking. Dropping clans with a score of 0 also
    // keeps the division below from having a total of 0.
    const standings = market ? standingsOf(world, scored(world, type, market)).filter(({ score }) => score) : [];
    for (const { clan_id, score, total_score } of standings) {
      // With Index 2 a market is worth 60 customers, so 25 of 100 points bring 15. Rounding up
      // gives even a tiny share one customer.
      const customers = Math.ceil((CUSTOMERS * Index * score) / total_score);
      kept.prizes.push({ clan_id, customers, until: world.seconds + EffectTime });
    }
    const [best] = standings;
    if (best) winners.push([MsgRule.ClanGroupBuyResult, best.clan_id, best.clan_name, type]);
  }
  kept.byType = {};
  // Comes after the loop over the markets, because customersWon reads the finished prizes and the
  // mail lists every winner.
  for (const member of world.companies) {
    if (customersWon(member)) remind(member, SecretaryType.RClanGroupBuyingResult, ...winners);
  }
});

function customersWon(member: Player): number {
  const { world } = member;
  // Prizes belong to the clan, so they count for whoever is a member at the moment of asking. An
  // expired one is passed over here and removed only by the next settlement.
  return markets(world)
    .prizes.filter(({ clan_id, until }) => clan_id === membership(member).clan_id && until > world.seconds)
    .reduce((sum, { customers }) => sum + customers, 0);
}

addsCustomers('group_buy_add_population', customersWon);

/** His seats and his score do not go with him to another clan. */
when('clanLeft', ({ world, role }) => {
  for (const market of Object.values(markets(world).byType)) {
    if (!market) continue;
    market.holders = market.holders.filter(({ rid }) => rid !== role.rid);
    // Scores are added up by a company's present clan, so without this the points would move along
    // to the new one.
    delete market.scores[role.rid];
  }
});

/** Only a stronger rival comes for the player's seat. */
rivalsAct('clan-purchase', 10 * MINUTE, (rival, player) => {
  const { world } = player;
  for (const [type, kept] of Object.entries(markets(world).byType)) {
    // Reads the stored markets as they are. A day without anyone having opened them leaves nothing
    // to raid.
    const seat = kept?.holders.find(({ rid }) => rid === player.role.rid)?.seat;
    if (!seat || !membership(rival).clan_id || strengthOfSide(sideOf(rival)) <= strengthOfSide(sideOf(player)))
      continue;
    // contend refuses a rival whose post is too low, who holds a seat in this market already or
    // who meets protection or a clan mate. With tried, the loop goes on to the next market.
    tried(() => contend(rival, Number(type), seat));
  }
});
