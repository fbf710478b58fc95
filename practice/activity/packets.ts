// Packets of money for everybody: one every few minutes, and rivals are quick.
import type { RedPacket, RedPacketLog } from '../../data/schema/messages.d.ts';
import { MoneyTypeConfig } from '../../src/core/MoneyTypeConfig.ts';
import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { diceFor, give, kindOf, MINUTE, moneyOf, MoneyEvent, named, type Player, seasonOf } from '../kit/index.ts';
import { runs } from './timetable.ts';

const ROUND = 4 * MINUTE;
/** So many are listed that were sent, and so many that will be. */
const [SENT, TO_COME] = [6, 5];
const WISHES = 8;
/** Seconds from one rival's grab to the next. */
const PACE = [4, 40] as const;
const TOO_LATE = 1;

const { MTC_CASH, MTC_SILVER, MTC_BINDING_GOLD } = MoneyTypeConfig;
/** These take turns. */
const POOLS = [
  { reward_type: MTC_SILVER, reward_total: 1200, reward_limit: 10 },
  { reward_type: MTC_CASH, reward_total: 2_000_000, reward_limit: 16 },
  { reward_type: MTC_BINDING_GOLD, reward_total: 60, reward_limit: 8 },
];

const packets = runs(ActivityTyps.RichRedPacket, {
  button: 'RedPacketBtn',
  details(player, tell) {
    const current = Math.floor((player.seconds - seasonOf(player).start) / ROUND);
    const first = Math.max(1, current - SENT + 1);
    const redPackets = Array.from({ length: current + TO_COME - first + 1 }, (_, n) => packetOf(player, first + n));
    tell('GResRedPacketInfo', { redPackets });
  },
});

/** When the player took a share of each, to the millisecond: whoever was first stays first. */
const grabs = packets.progress(() => ({ at: {} as Record<number, number | undefined> }));

const poolOf = (type: number) => POOLS[type % POOLS.length];
const sendTime = (player: Player, type: number): number => seasonOf(player).start + type * ROUND;

function packetOf(player: Player, type: number): RedPacket {
  return {
    type,
    ...poolOf(type),
    send_time: sendTime(player, type),
    is_over: sharesOf(player, type).length >= poolOf(type).reward_limit,
    is_reward: grabs(player).at[type] !== undefined,
    word: named(`packets.wish.${1 + (type % WISHES)}`),
  };
}

/** The pool in so many parts of chance, each at least one. */
function partsOf(type: number): number[] {
  const { reward_total, reward_limit } = poolOf(type);
  const roll = diceFor('packet-parts', type);
  let left = reward_total;
  return Array.from({ length: reward_limit }, (_, place) => {
    const others = reward_limit - place - 1;
    const part = others ? roll.between(1, Math.max(1, Math.floor((2 * left) / (others + 1)) - 1)) : left;
    left -= part;
    return part;
  });
}

/** Who has taken how much by now: each takes the next part. */
export function sharesOf(player: Player, type: number): RedPacketLog[] {
  const roll = diceFor('packet-rivals', type);
  let time = sendTime(player, type);
  const rivals = roll.shuffled(player.world.rivals).map((who) => ({ who, time: (time += roll.between(...PACE)) }));
  const players = player.world.companies.flatMap((who) => {
    const at = kindOf(who) === 'rival' ? undefined : grabs(who).at[type];
    return at === undefined ? [] : { who, time: at };
  });
  const parts = partsOf(type);
  return [...players, ...rivals]
    .filter((one) => one.time <= player.now() / 1000)
    .sort((a, b) => a.time - b.time)
    .slice(0, parts.length)
    .map(({ who: { role }, time: at }, place) => {
      return {
        rid: role.rid,
        nick: role.nick,
        server_name: named('packets.server'),
        value: parts[place],
        time: Math.floor(at),
      };
    });
}

export function grab(player: Player, type: number) {
  packets.require(player);
  const { at } = grabs(player);
  const isSent = type > 0 && sendTime(player, type) <= player.seconds;
  if (!isSent || at[type] !== undefined || sharesOf(player, type).length >= poolOf(type).reward_limit) {
    return { result: TOO_LATE, value: 0 };
  }
  at[type] = player.now() / 1000;
  const log = sharesOf(player, type).find(({ rid }) => rid === player.role.rid)!;
  give(player, moneyOf(poolOf(type).reward_type, log.value), MoneyEvent.BanquetRedPacket);
  return { result: 0, log, value: log.value };
}
