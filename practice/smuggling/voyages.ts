// A voyage is planned when it begins; what was planned happens, in order, whenever somebody looks at it.
import type { GResBattle, VoyageEvent } from '../../data/schema/messages.d.ts';
import { RedPointType } from '../../src/boot/main/RedPointType.ts';
import { DubaiSecretaryType } from '../../src/secretary/islands/formulas.ts';
import {
  coinsFor,
  EventType,
  VoyageLeg,
  PirateOrders,
  PirateResult,
  secondsFor,
} from '../../src/trade/blackMarket/voyage.ts';
import { attackerWon, fight, sideOf } from '../contest/battle.ts';
import { secretaryAddition } from '../islands/secretaries.ts';
import {
  asRewards,
  corner,
  due,
  type Goods,
  named,
  type Player,
  refuse,
  rowsBy,
  table,
  together,
} from '../kit/index.ts';
import { raiseRedPoint } from '../redPoints.ts';
import { StaffPostKind } from '../staff/roster.ts';
import { attributesOf, crewOf, peersOf, scaled, smuggler, smugglingSetting } from './boat.ts';

/** The types of `NavigationLuckyState`. */
const Luck = { Prices: 1, Hold: 2, Morale: 3 };
/** Shares of the load. */
const LOSS = { mishap: 0.02, dumped: 0.08, boarded: 0.2, robbed: 0.1 };
const BOOTY = 0.1;
const RAID_CHANCE = 0.4;
const MISHAPS = 10;

export interface Order {
  level_id: number;
  goods_id: number;
  destination_id: number;
}

export interface Voyage extends Order {
  start_time: number;
  /** The seconds of one way. */
  leg: number;
  distance: number;
  capacity: number;
  black_money: number;
  lucky_status: number;
  have_lucky_status: number;
  morale: number;
  finds: Goods;
  /** What is still to happen, the earliest first. */
  plan: { time: number; kind: EventType }[];
  logs: VoyageEvent[];
  /** By the time of their event. */
  battles: Record<number, GResBattle | undefined>;
  calledAt: number;
  helpers: number[];
}

const logbook = corner('smuggling-voyage', () => ({ last: null as Voyage | null }));
const missionRow = rowsBy('NavigationMission', 'Level', 'Goods');

const comesHome = due('smuggler-comes-home', (player) => raiseRedPoint(player, RedPointType.BlackModelHaveReward));

export const endOf = ({ start_time, leg }: Pick<Voyage, 'start_time' | 'leg'>): number => start_time + 2 * leg;

/** Once its takings are collected, a voyage is over and done with. */
export function closeLogbook(player: Player): void {
  logbook(player).last = null;
}

/** The voyage that runs, or waits to be collected, as it stands now. */
export function voyageOf(player: Player): Voyage | null {
  const voyage = logbook(player).last;
  // Catches up on all that has fallen due since the last look. Only the head of the plan is
  // tested, so the plan must stay sorted by time.
  while (voyage?.plan.length && voyage.plan[0].time <= player.seconds) {
    const [{ time, kind }] = voyage.plan.splice(0, 1);
    // The outcome is worked out before the entry is written, from the orders and crew as they
    // stand at this look, but logged under the planned time. A kind without a handler is logged
    // with the defaults.
    log(voyage, kind, time, HAPPENINGS[kind]?.(player, voyage, time) ?? {});
  }
  return voyage;
}

export function voyageUnderWay(player: Player): Voyage | null {
  const voyage = voyageOf(player);
  return voyage && player.seconds < endOf(voyage) ? voyage : null;
}

/**
 * Checks the order, rolls the omen and lays out the plan. All refusals come before the first roll
 * and before the logbook is written, so a refused order changes nothing here.
 */
export function setSail(player: Player, order: Order, start_time = player.seconds): Voyage {
  const { dice } = player.world;
  const { level_id, goods_id, destination_id } = order;
  const mission = missionRow(level_id, goods_id) ?? refuse('refused.noSuchCargo');
  const course =
    table('NavigationCourse').find((row) => row.Destination === destination_id) ?? refuse('refused.noSuchCargo');
  const boat = attributesOf(player);
  if (smuggler(player).level < mission.NeedBoatLevel) refuse('refused.smugglerTooSmall', mission.NeedBoatLevel);
  if (course.Distance > boat.Voyage) refuse('refused.outOfRange');

  const omen = dice.pick(table('NavigationLuckyState'), ({ ChanceWeight }) => ChanceWeight);
  const comesTrue = dice.chance(0.2 + boat.Lucky / 100);
  // Gives 0 unless the omen comes true and is of the type asked for, so 1 + luck leaves the other
  // figures as they are. A Value of 20,000 gives 0.2, and a hold of 500 then becomes 600.
  const luck = (type: number): number => (comesTrue && omen.Type === type ? omen.Value / 100_000 : 0);
  const capacity = Math.round(boat.Capacity * (1 + luck(Luck.Hold)));
  const haggled = secretaryAddition(player, DubaiSecretaryType.TypeTwo);
  const leg = Math.round(secondsFor(course.Distance, boat.Speed));

  // One lucky event is certain and the second may turn out unlucky, so there are at least two
  // kinds and the division below never meets zero. With pirates twice and a raid there are five.
  const kinds = [EventType.lucky, dice.chance(0.4 + boat.Lucky / 100) ? EventType.lucky : EventType.nolucky];
  // Pirates lie in wait on either way.
  for (let way = 0; way < 2; way++) if (dice.chance(mission.PirateChance / 1000)) kinds.push(EventType.pirate);
  if (dice.chance(RAID_CHANCE)) kinds.push(EventType.loot);
  const stretch = (2 * leg) / kinds.length;
  // Each event gets a stretch of its own and falls between 20 and 80 percent of it, which keeps
  // the plan in order and inside the voyage. With a leg of 600 seconds and four events a stretch
  // is 300; the second event with a draw of 50 comes 450 seconds after the start.
  const plan = dice.shuffled(kinds).map((kind, n) => ({
    kind,
    time: start_time + Math.round(stretch * (n + dice.between(20, 80) / 100)),
  }));

  const voyage: Voyage = {
    level_id,
    goods_id,
    destination_id,
    start_time,
    leg,
    distance: course.Distance,
    capacity,
    black_money: Math.round(coinsFor(capacity, mission.UnitCoin, course, haggled) * (1 + luck(Luck.Prices))),
    lucky_status: omen.Type,
    have_lucky_status: Number(comesTrue),
    morale: luck(Luck.Morale),
    finds: {},
    plan,
    logs: [],
    battles: {},
    calledAt: 0,
    helpers: [],
  };
  logbook(player).last = voyage;
  comesHome.at(player, endOf(voyage), {});
  return voyage;
}

/** Where a boat is, as the messages tell it. */
export function whereabouts(trip: Pick<Voyage, 'start_time' | 'leg' | 'distance'>, now: number) {
  const left_time = Math.max(0, trip.start_time + trip.leg - now);
  const left_time_all = Math.max(0, endOf(trip) - now);
  // Rounded up, so a boat with time left on a real course never shows 0. With a distance of 100
  // and a leg of 600, 150 seconds left make 25.
  const miles = (seconds: number): number => Math.ceil((trip.distance * seconds) / trip.leg);
  return {
    trade_status: left_time ? VoyageLeg.Out : left_time_all ? VoyageLeg.Back : VoyageLeg.Home,
    left_time,
    left_time_all,
    left_distance: miles(left_time || left_time_all),
    left_distance_all: miles(left_time_all),
    achieve_targe_time: trip.start_time + trip.leg,
    achieve_time: endOf(trip),
  };
}

export function progressOf(voyage: Voyage | null, now: number) {
  const { capacity = 0, black_money = 0, finds = {} } = voyage ?? {};
  // Without a voyage, a trip that ended long ago stands in and reads as home. Its leg is 1 because
  // whereabouts divides by it, and NEVER then blanks the two times of arrival.
  const trip = voyage
    ? whereabouts(voyage, now)
    : { ...whereabouts({ start_time: 0, leg: 1, distance: 0 }, now), ...NEVER };
  return { ...trip, capacity, black_money, reward: asRewards(finds) };
}

const NEVER = { achieve_targe_time: 0, achieve_time: 0 };

/** What an escort adds to a voyage, and earns for itself. */
export const escortPay = ({ black_money }: Pick<Voyage, 'black_money'>): number =>
  Math.ceil((black_money * smugglingSetting('Assist_Addition')) / 1000);

export function escort(voyage: Voyage, helper: Player, time: number): void {
  // Reckoned before the takings grow, so each escort also earns on what earlier ones added. At an
  // Assist_Addition of 50, takings of 10,000 give the first 500 and the second 525.
  const gain = escortPay(voyage);
  voyage.helpers.push(helper.role.rid);
  voyage.black_money += gain;
  log(voyage, EventType.assist, time, { value: `${nameOf(helper)}+${gain}` });
}

// ── What happens at sea ────────────────────────────────────────────────────────────────────────────────────────────

type Told = Partial<VoyageEvent>;

/** A plus parts the values of an entry, so a name must not hold one. */
const nameOf = ({ role }: Player): string => role.nick.replaceAll('+', '＋');
/**
 * The moment of turning already counts as the way back, as it does in whereabouts.
 */
const isOutward = ({ start_time, leg }: Voyage, time: number): boolean => time < start_time + leg;

function log(voyage: Voyage, event_type: EventType, event_time: number, told: Told): void {
  const trave_state = isOutward(voyage, event_time) ? VoyageLeg.Out : VoyageLeg.Back;
  // What the event tells is spread last, so it replaces the defaults before it.
  voyage.logs.push({ event_type, event_time, trave_state, event_id: 0, result: 0, value: '', ...told });
}

/** On the way out goods are lost, and with them their pay; on the way home, coins. */
function lose(voyage: Voyage, share: number, time: number): { goods: number; coins: number } {
  const goods = isOutward(voyage, time) ? Math.floor(voyage.capacity * share) : 0;
  // Coins go on both ways, goods only on the way out. A share of 0.08 of 500 goods and 10,000
  // coins takes 40 goods and 800 coins going out, but just the 800 coins coming home. Rounding
  // down can spare a small load altogether.
  const coins = Math.floor(voyage.black_money * share);
  voyage.capacity -= goods;
  voyage.black_money -= coins;
  return { goods, coins };
}

const HAPPENINGS: Partial<Record<EventType, (player: Player, voyage: Voyage, time: number) => Told>> = {
  [EventType.lucky]({ world }, voyage) {
    const { Type, Reward } = world.dice.pick(table('NavigationLuckyEvent'), ({ ChanceWeight }) => ChanceWeight);
    voyage.finds = together(voyage.finds, Reward);
    return { event_id: Type };
  },

  [EventType.nolucky]({ world }, voyage, time) {
    lose(voyage, LOSS.mishap, time);
    // The number picks which mishap is told; the loss is the same for all of them.
    return { event_id: world.dice.between(1, MISHAPS) };
  },

  [EventType.pirate](player, voyage, time) {
    const { dice } = player.world;
    // Orders to run give two chances to avoid a fight. With a Lucky of 50 the boat escapes half
    // the time, dumps goods in a quarter of the cases and must fight in the last quarter.
    if (smuggler(player).pirates_setting === PirateOrders.Run) {
      if (dice.chance(0.25 + attributesOf(player).Lucky / 200)) return { result: PirateResult.Escaped };
      if (dice.chance(0.5)) {
        lose(voyage, LOSS.dumped, time);
        return { result: PirateResult.Dumped, value: String(LOSS.dumped * 100) };
      }
    }
    // Pirates pick on crews of their own size: the boat's armour and the crew's spirits tip the scales.
    const ours = scaled(sideOf(player, StaffPostKind.Crew), (dice.between(70, 140) + 5 * voyage.level_id) / 100);
    const faces = crewOf(dice.pick(peersOf(player)));
    // The pirates borrow the faces of a random peer's crew but take the scaled scores seat by
    // seat. A face keeps its own score where the player's side has nobody in that seat, and empty
    // seats stay empty.
    const [captain, ...gang] = faces.map((face, seat) => face && { ...face, score: ours[seat]?.score ?? face.score });
    const pirates = [captain && { ...captain, rid: 0, nick: named('pirates'), is_npc: 1 }, ...gang];
    // The pirates are the attacking side, so attackerWon means that the player has lost. Morale
    // counts for the player's crew only.
    const battle = (voyage.battles[time] = fight(pirates, crewOf(player, voyage.morale)));
    if (!attackerWon(battle)) {
      voyage.black_money += Math.ceil(voyage.black_money * BOOTY);
      return { result: PirateResult.Won };
    }
    const { goods, coins } = lose(voyage, LOSS.boarded, time);
    // Tells the goods lost going out and the coins lost coming home, or the coins as well when the
    // loss of goods rounds down to 0.
    return { result: PirateResult.Lost, value: String(goods || coins) };
  },

  [EventType.loot](player, voyage, time) {
    const robber = player.world.dice.pick(peersOf(player));
    const battle = (voyage.battles[time] = fight(crewOf(robber), crewOf(player, voyage.morale)));
    const taken = attackerWon(battle) ? lose(voyage, LOSS.robbed, time).coins : 0;
    // Four parts joined by a plus: whether the robber won, its name, the place and the coins
    // taken. The order is part of the message, and nameOf keeps a plus in a nick from adding a
    // fifth.
    return { value: [attackerWon(battle), nameOf(robber), named('smuggling.sea'), taken].join('+') };
  },
};
