// Rivals give banquets of their own, come when they are called, and play, toast and send gifts like anybody else.
import { due, every, MINUTE, named, type Player, type Row, settingIn, table, type World } from '../kit/index.ts';
import {
  attended,
  endOf,
  enliven,
  guestBook,
  type Hall,
  handFortune,
  hallNamed,
  invite,
  newGuest,
  News,
  openHall,
  type Packet,
  runningHalls,
  split,
  typeOf,
} from './halls.ts';

/** Always on: the first is full, the second nearly over. */
const PLACES = [1, 2, 3, 1, 2];
/**
 * Places count from 1 along PLACES and aren't banquet types: place 2 holds a hall of type 2, but
 * place 4 holds one of type 1.
 */
const [FULL, ENDING] = [1, 2];
/**
 * Counted in the unit of TimeLimit, from which it's taken to get the age of the hall at place
 * ENDING.
 */
const LAST_MINUTES = 100;
/**
 * Delays after one call. Each brings one rival at most, so a call fills four seats at best.
 */
const CALLED = [3, 7, 12, 18];
/** Whoever is invited gets something of the evening. */
const WORTH_COMING = 5 * MINUTE;
const FORTUNE_EVERY = 2.5 * MINUTE;
const WISHES = 3;

/** Rivals of the level at which banquets open. */
const society = ({ rivals }: World): Player[] =>
  rivals.filter(({ role }) => role.company_level >= settingIn('System', 'Party_Open_Level'));

/**
 * A type can have several ways of joining. The dice choose among them, and the row gives both the
 * guest's JoinType and the atmosphere he brings.
 */
const rowsOf = (type: number): Row<'PartyJoin'>[] => table('PartyJoin').filter(({ PartyType }) => PartyType === type);

/** Those who give no banquet and are not in this one. */
function strangers(hall: Hall, { world }: Player): Player[] {
  const busy = runningHalls({ world, seconds: world.seconds });
  // A host is bound to his hall and a guest to the full one. Guests of the other halls still count
  // as free, so rivalArrives has to take them off their old list.
  const isBusy = (rid: number): boolean =>
    busy.some((one) => one.host === rid || (one.place === FULL && one.guests.some((guest) => guest.rid === rid)));
  return society(world).filter(({ role }) => !isBusy(role.rid) && !hall.guests.some(({ rid }) => rid === role.rid));
}

/** Keeps up the evening's banquets among rivals. */
export function keepRivalsHosting(player: Player): void {
  const { world } = player;
  const running = runningHalls(player);
  PLACES.forEach((type, n) => {
    const place = n + 1;
    if (running.some((hall) => hall.place === place)) return;
    // Hosts are looked up afresh for each place, unlike `running`, so a rival who has just opened
    // a hall in this loop isn't picked for the next.
    const hosts = society(world).filter(({ role }) => !runningHalls(player).some(({ host }) => host === role.rid));
    const host = world.dice.pick(hosts);
    const { TimeLimit, PeopleLimit, AtmosphereTarget } = typeOf({ type });
    // With a TimeLimit of 600, say, the ending hall is 500 old at once, and the others between 30
    // and 300.
    const age = place === ENDING ? TimeLimit - LAST_MINUTES : world.dice.between(30, TimeLimit / 2);
    const hall = openHall(host, type, place, age);
    // The count includes the host, so one fewer is drawn below: 10 places call for 9 guests. If
    // fewer strangers are free, the hall simply stays emptier.
    const count = place === FULL ? PeopleLimit : world.dice.between(4, 7);
    const guests = world.dice.shuffled(strangers(hall, player)).slice(0, count - 1);
    for (const { role } of guests) {
      const row = world.dice.pick(rowsOf(type));
      hall.guests.push({ ...newGuest(role.rid, row.JoinType), atmosphere: row.AtmosphereAdd });
    }
    // The evening has gone on without the player, and each of them has done his part.
    const sofar = (AtmosphereTarget * (player.seconds - hall.create_time)) / TimeLimit / hall.guests.length;
    // An even share of what the target asks by now, varied per guest. With a target of 6000, half
    // the time gone and 10 guests, that is 300, so each gains 150 to 330.
    for (const guest of hall.guests) guest.atmosphere += Math.round((sofar * world.dice.between(50, 110)) / 100);
    // Summed only after the shares are dealt out, so that the hall's total agrees with its guests'
    // own figures.
    hall.atmosphere = hall.guests.reduce((sum, { atmosphere }) => sum + atmosphere, 0);
  });
}

function rivalArrives(hall: Hall, player: Player): boolean {
  const { dice } = player.world;
  const free = strangers(hall, player);
  // Checked at the moment of arrival, since a called rival may find the hall filled or over by
  // then.
  if (!free.length || hall.guests.length >= typeOf(hall).PeopleLimit || endOf(hall) <= player.seconds) return false;
  const rival = dice.pick(free);
  // Leaving comes before joining, so that he is a guest in one running hall only.
  for (const other of runningHalls(player)) other.guests = other.guests.filter(({ rid }) => rid !== rival.role.rid);
  const row = dice.pick(rowsOf(hall.type));
  hall.guests.push(newGuest(rival.role.rid, row.JoinType));
  // The atmosphere goes through `enliven` together with the news, whereas keepRivalsHosting writes
  // it straight into the guest.
  enliven(hall, rival, { news: News.Join + 1, what: row.JoinType, atmosphere: row.AtmosphereAdd });
  return true;
}

const calledGuest = due('banquet-guest', (player, { id }: { id: number }) => {
  // Only the id waits with the call, so the hall is looked up again and a call for one that is
  // gone does nothing.
  const hall = hallNamed(player.world, id);
  if (hall) rivalArrives(hall, player);
});

/** They come one by one. */
export function callRivals(hall: Hall, host: Player): void {
  for (const seconds of CALLED) calledGuest.after(host, seconds, { id: hall.id });
}

// ── What they do there ─────────────────────────────────────────────────────────────────────────────────────────────

const rivalsIn = (hall: Hall, { rivals }: World): Player[] =>
  rivals.filter(({ role }) => hall.guests.some(({ rid }) => rid === role.rid));

/** The last shares are kept for the players who are there. */
export function rivalTakesShare(hall: Hall, packet: Packet, world: World): void {
  // The sender counts as having taken, so no rival opens his own packet.
  const hasTaken = (rid: number): boolean => rid === packet.rid || packet.taken.some((one) => one.rid === rid);
  const waiting = world.companies.filter(
    (player) => guestBook(player).hall === hall.id && !hasTaken(player.role.rid),
  ).length;
  const taker = rivalsIn(hall, world).find(({ role }) => !hasTaken(role.rid));
  // With 3 shares left and 2 players waiting, a rival takes one; with 2 left he goes without. The
  // test also proves that `left` isn't empty before the shift.
  if (taker && packet.left.length > waiting) packet.taken.push({ rid: taker.role.rid, value: packet.left.shift()! });
}

export function newPacket(hall: Hall, sender: Player, row: Row<'PartyRedPacket'>, words: string): Packet {
  const { world, role, seconds } = sender;
  // The gold is divided at once. Takers move shares from the front of `left` to `taken`, so what
  // is left needs no reckoning later.
  const packet: Packet = {
    id: world.newId(),
    type: row.RedPacketType,
    rid: role.rid,
    words,
    create_time: seconds,
    taken: [],
    left: split(world, row.Gold, row.GiveOthersNum),
  };
  hall.packets.push(packet);
  const { AtmosphereAdd: atmosphere, SocialPointAdd: social } = row;
  enliven(hall, sender, {
    news: News.RedPacket,
    what: row.Gold,
    atmosphere,
    social,
    packet,
    remark: `${packet.id}_${words}`,
  });
  return packet;
}

export function rivalSendsPacket(hall: Hall, world: World): Packet | null {
  const [senders, { dice }] = [rivalsIn(hall, world), world];
  if (!senders.length) return null;
  const row = dice.pick(table('PartyRedPacket').slice(0, 2));
  const packet = newPacket(hall, dice.pick(senders), row, named(`banquet.wish.${dice.between(1, WISHES)}`));
  // One to three tries follow at once, but a try comes to nothing when the remaining shares are
  // kept for players or no rival is left to take one.
  for (let n = dice.between(1, 3); n > 0; n--) rivalTakesShare(hall, packet, world);
  return packet;
}

export function rivalBlesses(hall: Hall, world: World): void {
  const senders = rivalsIn(hall, world);
  if (!senders.length) return;
  const sender = world.dice.pick(senders);
  const { BlessingType, BuyAddAtmosphere } = world.dice.pick(table('PartyBlessingType'));
  const wish = { id: world.newId(), type: BlessingType, rid: sender.role.rid, create_time: sender.seconds, taken: [] };
  // The hall and the news get the same wish object, so both show whoever is added to `taken`
  // later.
  hall.wishes.push(wish);
  enliven(hall, sender, { news: News.Blessing, what: BlessingType, atmosphere: BuyAddAtmosphere, wish });
}

export function rivalPlays(hall: Hall, world: World): void {
  const [players, { dice }] = [rivalsIn(hall, world), world];
  if (!players.length) return;
  const rival = dice.pick(players);
  const sum = dice.between(1, 6) + dice.between(1, 6);
  const dance = dice.pick(table('PartyDance'));
  // Cheaper fireworks are likelier: one that costs 50 weighs 2, one that costs 100 weighs 1. A
  // cost of 0 would break the weighting.
  const firework = dice.pick(table('PartyFirework'), ({ FireworkCost }) => 100 / FireworkCost);
  // Two dice give 2 to 12. Sums of 6 to 8, which are 16 of the 36 throws, mean BothFill; a 5 means
  // DrinksUp and a 9 PartnerDrinks.
  const drinks = sum < 6 ? News.DrinksUp : sum > 8 ? News.PartnerDrinks : News.BothFill;
  // All three turns are prepared and one is picked with equal chance; the others leave no trace in
  // the hall.
  enliven(
    hall,
    rival,
    dice.pick([
      { news: drinks, what: sum, atmosphere: 6 },
      { news: News.Dance, what: dance.DanceType, atmosphere: dance.AtmosphereAdd * dice.between(5, 15) },
      { news: News.Firework, what: firework.FireworkType, atmosphere: firework.AtmosphereAdd },
    ]),
  );
}

every('banquet-life', 4, (player) => {
  const { world } = player;
  const hall = runningHalls(player).find(({ id }) => id === guestBook(player).hall);
  if (!world.isLively || !hall) return;
  const { dice } = world;
  for (const packet of hall.packets) if (dice.chance(0.3)) rivalTakesShare(hall, packet, world);
  // Whoever has had enough goes out for some fresh air.
  for (const guest of hall.guests) {
    // This touches rivals and players without a line; whoever is connected keeps his drink count.
    if (!world.playerOf(guest.rid)?.line && dice.chance(0.02)) guest.drink = 0;
  }
  if (player.seconds - guestBook(player).lastFortune >= FORTUNE_EVERY && attended(player)) handFortune(player);
  // One roll decides, so the bounds add up: 16% arrivals, 34% games, 6% packets, 8% blessings, and
  // 36% nothing. A roll of 0.52 sends a packet.
  const luck = dice.roll();
  if (luck < 0.16) rivalArrives(hall, player);
  else if (luck < 0.5) rivalPlays(hall, world);
  else if (luck < 0.56) rivalSendsPacket(hall, world);
  else if (luck < 0.64) rivalBlesses(hall, world);
});

/** Now and then one of them invites the whole city. */
every('banquet-invitation', 10 * MINUTE, (player) => {
  // A player who is already at a banquet isn't called away to another.
  if (!player.world.isLively || guestBook(player).hall) return;
  keepRivalsHosting(player);
  // Place 1 is passed over because it is full, and a hall about to close because little of it
  // would be left on arrival.
  const open = runningHalls(player).find((hall) => hall.place > FULL && endOf(hall) > player.seconds + WORTH_COMING);
  const host = open && player.world.playerOf(open.host);
  if (host) invite(open, host);
});
