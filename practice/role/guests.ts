// Who has visited a company. Each guest brings customers to the shops of its town for a while.
import { TOWN } from '../company.ts';
import { corner, DAY, dayOf, HOUR, MINUTE, type Player, share, table } from '../kit/index.ts';
import { addsCustomers } from '../shop/figures.ts';

/**
 * Also taken off a stored time to get back to the moment of arrival.
 */
const STAY = HOUR;
/**
 * Limits the list alone; the count of visits goes on rising.
 */
const MOST_KEPT = 50;
const TYCOONS_GUESTS = 14;

/** A visit's `time` is when its customers leave. */
export const guestBook = corner('guest-book', () => ({
  guests: [] as { visitor_rid: number; traffic: number; time: number }[],
  count: 0,
}));

/**
 * Adds up the guests who are still here, capped by the host's level. The table is read by
 * position, so its rows must run in order from level 1.
 */
export function visitTraffic(host: Player): number {
  const staying = guestBook(host).guests.filter(({ time }) => time > host.seconds);
  const limit = table('CompanyLevel')[host.role.company_level - 1].VisitCustomerLimit;
  return Math.min(
    limit,
    staying.reduce((sum, { traffic }) => sum + traffic, 0),
  );
}

/** Today, that is. */
export const hasVisited = (guest: Player, host: Player): boolean =>
  guestBook(host).guests.some(
    ({ visitor_rid, time }) => visitor_rid === guest.role.rid && dayOf(time - STAY) === dayOf(guest.seconds),
  );

function enter(host: Player, { role }: Player, arrival: number): void {
  const book = guestBook(host);
  // A guest without a VIP level counts as level 1: company level 12 brings 12, and with VIP level
  // 3 it brings 36.
  const traffic = Math.max(1, role.vip_level) * role.company_level;
  const others = book.guests.filter(({ visitor_rid }) => visitor_rid !== role.rid);
  // A returning guest moves to the front with a fresh hour instead of standing in the book twice.
  book.guests = [{ visitor_rid: role.rid, traffic, time: arrival + STAY }, ...others].slice(0, MOST_KEPT);
  book.count++;
}

export function receive(host: Player, guest: Player): void {
  enter(host, guest, guest.seconds);
  host.push('GResDreamVisitNotice', {});
}

addsCustomers('dream_visit_raise_population', (host, { map_type }) => (map_type === TOWN ? visitTraffic(host) : 0));

export const guestShare = share('guests', [], (player, { kind, level, dice }) => {
  // Set before the visits below, each of which adds one: 50 with 14 guests becomes 64.
  guestBook(player).count = level * dice.between(2, 9);
  if (kind !== 'tycoon') return;
  // Every fourth guest, from the first on, came a day ago and has left the shops. The others came
  // between a minute and half an hour ago, so their customers are still there.
  dice
    .shuffled(player.world.rivals)
    .slice(0, TYCOONS_GUESTS)
    .forEach((rival, n) => enter(player, rival, player.seconds - (n % 4 ? dice.between(MINUTE, STAY / 2) : DAY)));
});
