// The banquets that are on: who hosts, who has come, and what has happened in each.
import type { BanquetBroadcast, BanquetWelfare } from '../../data/schema/messages.d.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import {
  corner,
  due,
  type Fields,
  MsgRule,
  named,
  type Player,
  refuse,
  type Row,
  sendMail,
  settingIn,
  share,
  table,
  type World,
} from '../kit/index.ts';
import { announce, who } from '../social/chat.ts';

const INVITATION = 31;
const BANQUET_OVER = 59005;
const KEPT_NEWS = 40;
/** Wine in a glass that has just been filled. */
export const FRESH_GLASS = 20;

/** Broadcasts are numbered from these; the texts of each kind lie at the same numbers. */
export enum News {
  Join = 51000,
  DrinksUp = 52001,
  PartnerDrinks = 52002,
  BothFill = 52003,
  Dance = 53001,
  Firework = 54001,
  RedPacket = 55001,
  Blessing = 56001,
  BlessingSet = 56002,
  Fortune = 57001,
}

export interface Guest {
  rid: number;
  /** 0 for the host. */
  join_type: number;
  atmosphere: number;
  drink: number;
  drink_cup: number;
  sobered: number;
  /** How often each dance was danced, and each kind of packet sent. */
  dances: Record<number, number>;
  packets: Record<number, number>;
}

export interface Packet {
  id: number;
  type: number;
  rid: number;
  words: string;
  create_time: number;
  /** What is still inside. */
  left: number[];
  taken: { rid: number; value: number }[];
}

export interface Wish {
  id: number;
  type: number;
  rid: number;
  create_time: number;
  taken: number[];
}

export interface Hall {
  id: number;
  type: number;
  host: number;
  create_time: number;
  push_time: number;
  atmosphere: number;
  guests: Guest[];
  news: Required<Fields<BanquetBroadcast>>[];
  packets: Packet[];
  wishes: Wish[];
  /** Rivals' halls are opened anew by their place in the list; 0 for a player's. */
  place: number;
}

export interface Fortune {
  fortune_id: number;
  fortune_type: number;
  create_time: number;
}

const halls = corner('banquets', () => ({ list: [] as Hall[] }));

/** What a company keeps from one banquet to the next. */
export const guestBook = corner('banquet-guest', () => ({
  /** Where it is; 0 for nowhere. */
  hall: 0,
  joined: 0,
  hosted: 0,
  points: 0,
  blessings: {} as Record<number, number>,
  fortunes: [] as Fortune[],
  lastFortune: 0,
}));

export const banquetShare = share('banquet', [], (player, { kind }) => {
  if (kind !== 'tycoon') return;
  Object.assign(guestBook(player), { points: 860, blessings: { 1: 2, 2: 1, 3: 1, 5: 1, 6: 1, 7: 1, 8: 1, 10: 3 } });
});

export const typeOf = ({ type }: Pick<Hall, 'type'>): Row<'PartyType'> =>
  table('PartyType').find(({ PartyType }) => PartyType === type) ?? refuse('refused.banquetGone');
export const endOf = (hall: Hall): number => hall.create_time + typeOf(hall).TimeLimit;
export const setting = (key: string): number => settingIn('PartySystem', key);
const isHeldBy = ({ host }: Hall, { rid }: Guest): boolean => host === rid;
/** The host has a row of his own. */
export const drinkRow = (hall: Hall, guest: Guest): Row<'PartyDrink'> =>
  table('PartyDrink').find(({ JoinType }) => JoinType === (isHeldBy(hall, guest) ? 0 : guest.join_type))!;

export function runningHalls(who: { world: World; seconds: number }): Hall[] {
  return halls(who.world).list.filter((hall) => endOf(hall) > who.seconds);
}

export const hallNamed = (world: World, id: number): Hall | undefined => halls(world).list.find((one) => one.id === id);

/** The banquet at which a company is, for a rule that needs one. */
export function attended(player: Player): { hall: Hall; guest: Guest } {
  const hall = hallNamed(player.world, guestBook(player).hall);
  const guest = hall?.guests.find(({ rid }) => rid === player.role.rid);
  if (!hall || !guest || endOf(hall) <= player.seconds) return refuse(BANQUET_OVER);
  return { hall, guest };
}

export function newGuest(rid: number, join_type = 0): Guest {
  return { rid, join_type, atmosphere: 0, drink: 0, drink_cup: 2 * FRESH_GLASS, sobered: 0, dances: {}, packets: {} };
}

// ── Beginning and end ──────────────────────────────────────────────────────────────────────────────────────────────

export function openHall(host: Player, type: number, place = 0, age = 0): Hall {
  const { world, role } = host;
  const hall: Hall = {
    id: world.newId(),
    type,
    host: role.rid,
    place,
    create_time: host.seconds - age,
    push_time: 0,
    atmosphere: 0,
    guests: [newGuest(role.rid)],
    news: [],
    packets: [],
    wishes: [],
  };
  const kept = halls(world);
  // Ended ones are of no use to anybody; the clock of a company may run a little behind.
  kept.list = [...kept.list.filter((old) => endOf(old) + 3600 > world.seconds && old.place !== (place || -1)), hall];
  return hall;
}

/** A line in the chat with a link to the banquet. */
export function invite(hall: Hall, host: Player): void {
  const listeners = host.world.present.filter((player) => player !== host && !guestBook(player).hall);
  announce(listeners, INVITATION, [...who(host), [MsgRule.BanquetType, hall.type], hall.id, hall.type]);
}

const banquetEnds = due('banquet-ends', (player, { id }: { id: number }) => {
  const [hall, book] = [hallNamed(player.world, id), guestBook(player)];
  if (book.hall === id) Object.assign(book, { hall: 0, fortunes: [] });
  if (!hall || hall.atmosphere < typeOf(hall).AtmosphereTarget) return;
  const letter = { brief: [named('banquet.gift')], detail: [named('banquet.giftLetter')] };
  sendMail(player, SecretaryType.MSystemGMReward, { ...letter, goods: typeOf(hall).RankGif });
});

/** A player goes in, and stays until the end: nobody leaves a banquet before that. */
export function attend(player: Player, hall: Hall): void {
  Object.assign(guestBook(player), { hall: hall.id, fortunes: [], lastFortune: player.seconds });
  banquetEnds.at(player, endOf(hall), { id: hall.id });
}

// ── What happens there ─────────────────────────────────────────────────────────────────────────────────────────────

interface Deed {
  news: number;
  atmosphere: number;
  social?: number;
  /** What the sentence names besides guest and gain. */
  what?: string | number;
  remark?: string;
  packet?: Packet;
  wish?: Wish;
}

const inHall = (hall: Hall, world: World): Player[] =>
  world.present.filter((player) => guestBook(player).hall === hall.id);

/** A guest does something: the hall hears of it, and the guest of what it brought. */
export function enliven(hall: Hall, player: Player, deed: Deed): void {
  const { news: type, atmosphere, social = 0, what = 0, remark = '', packet, wish } = deed;
  const guest = hall.guests.find(({ rid }) => rid === player.role.rid)!;
  guest.atmosphere += atmosphere;
  hall.atmosphere += atmosphere;
  guestBook(player).points += social;
  const broadcast = {
    type,
    remark,
    create_time: player.seconds,
    value: [player.role.nick, what, atmosphere].join('_'),
  };
  hall.news = [...hall.news, broadcast].slice(-KEPT_NEWS);
  for (const other of inHall(hall, player.world)) {
    const welfare = welfareOf(other, packet ? [packet] : [], wish ? [wish] : [], []);
    const counts = packet && other === player ? { red_packet_times: packetCounts(guest) } : {};
    const { atmosphere: total, guests } = hall;
    other.push('GResBanquetMainPush', { atmosphere: total, member_num: guests.length, broadcast, welfare, ...counts });
  }
  player.push('GResBanquetPointPush', { add_atmosphere: atmosphere, add_social: social });
}

export const packetCounts = ({ packets }: Guest): string =>
  Object.entries(packets)
    .map((pair) => pair.join('_'))
    .join('|');

/** These gifts as one guest finds them. His own packets are there to be looked at. */
export function welfareOf(
  player: Player,
  packets: readonly Packet[],
  wishes: readonly Wish[],
  fortune: readonly Fortune[],
): Fields<BanquetWelfare> {
  const { rid: own } = player.role;
  const nick = (rid: number): string => player.world.playerOf(rid)?.role.nick ?? '';
  return {
    redPackets: packets.map(({ id, rid, create_time, taken }) => {
      const is_reward = rid === own || taken.some((share) => share.rid === own);
      return { red_packet_id: id, nick: nick(rid), create_time, is_reward };
    }),
    blessingPackets: wishes.map(({ id, rid, create_time, taken }) => {
      return { blessing_packet_id: id, rid, nick: nick(rid), create_time, is_reward: taken.includes(own) };
    }),
    fortune: [...fortune],
  };
}

/** A question comes up for one guest; the client forgets it after a while, and so does the hall. */
export function handFortune(player: Player): void {
  const { hall } = attended(player);
  const book = guestBook(player);
  const kinds = player.world.dice.between(1, FORTUNES);
  const fortune = { fortune_id: player.world.newId(), fortune_type: kinds, create_time: player.seconds };
  book.lastFortune = player.seconds;
  book.fortunes = [...book.fortunes, fortune];
  const welfare = welfareOf(player, [], [], [fortune]);
  player.push('GResBanquetMainPush', { atmosphere: hall.atmosphere, member_num: hall.guests.length, welfare });
}

/** So many questions have been written. */
const FORTUNES = 6;

/** Shares of a packet: whole pieces of gold, none of them empty. */
export function split({ dice }: World, gold: number, count: number): number[] {
  const cuts = dice
    .shuffled(Array.from({ length: gold - 1 }, (_, n) => n + 1))
    .slice(0, count - 1)
    .sort((a, b) => a - b);
  return [...cuts, gold].map((cut, n) => cut - (cuts[n - 1] ?? 0));
}
