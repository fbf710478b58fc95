// Items and cars go into the clan's warehouse for points, and come out of it for points.
import type { BagItem } from '../../data/schema/messages.d.ts';
import { ClanDonationLogType, ClanPosition, ClanRight } from '../../src/core/shared/clanTypes.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { carport, carRow, heldCars, parkCar } from '../cars/carport.ts';
import {
  type Clan,
  fellowOf,
  findClan,
  holdsRight,
  membersOf,
  ownClan,
  presidentOf,
  requireRight,
} from '../clan/clans.ts';
import { membership } from '../clan/membership.ts';
import { remind, tellChanged } from '../clan/posts.ts';
import { clanShare } from '../clan/share.ts';
import { storeCar, storeItems, treasury, writeLog } from '../clan/treasury.ts';
import {
  addStacks,
  DAY,
  type Dice,
  FOREVER,
  happened,
  kindOf,
  MINUTE,
  MsgRule,
  on,
  type Player,
  refuse,
  rivalsAct,
  share,
  table,
  takeStacks,
} from '../kit/index.ts';

/**
 * Merges the event into the kit's own list, so that the call of happened in earn is checked
 * against this payload.
 */
declare module '../kit/happenings.ts' {
  interface Happenings {
    /** `count` is the honour earned. */
    clanHonor: { count: number };
  }
}

const REFUSED = {
  unwanted: 'refused.clanUnwanted',
  gone: 'refused.clanNotInStore',
  points: 'refused.clanPoints',
} as const;
/**
 * An item that stays in the warehouse: an officer's request for it is refused, and the rivals'
 * allotment passes over it.
 */
const KEPT_ITEM = 9007;
/**
 * The mark on goods handed out by the clan: is_clan on an item, receive_type on a car. A car that
 * carries it cannot be donated again.
 */
const FROM_CLAN = 1;
/** Rivals stop giving to a warehouse that holds so many stacks, or cars. */
const WELL_STOCKED = { items: 24, cars: 4 };

const itemRow = (id: number) => table('Item').find(({ Key }) => Key === id);

/**
 * Both rewards grow with the count, but the event tells of the honour alone. Three items at
 * ClanHonor 10 and ClanGivePoint 5 add 30 honour and 15 points, and the event carries 30.
 */
function earn(
  giver: Player,
  { ClanHonor, ClanGivePoint }: { ClanHonor: number; ClanGivePoint: number },
  count = 1,
): void {
  membership(giver).honor += count * ClanHonor;
  membership(giver).distribute_point += count * ClanGivePoint;
  happened(giver, 'clanHonor', { count: count * ClanHonor });
}

function charge(recipient: Player, points: number): void {
  // A balance that just covers the price passes: 50 points less 50 leaves 0, which is not below
  // zero.
  if ((membership(recipient).distribute_point -= points) < 0) refuse(REFUSED.points);
}

/** Without what has expired, or is all handed out. */
function stockOf(player: Player) {
  // Reading the stock also prunes it, as the filtered lists are written back. The entries
  // themselves are not copied, so a caller that lowers a stack's number changes the clan's own
  // stack. What expires in this very second is already out.
  const stock = treasury(player.world, ownClan(player));
  stock.items = stock.items.filter(({ number, expire_time }) => number > 0 && expire_time > player.seconds);
  stock.cars = stock.cars.filter(({ expiry_time }) => expiry_time > player.seconds);
  return stock;
}

on('GReqClanWarehouse', (_, player) => ({ list: stockOf(player).items }));
on('GReqCarClanOpen', (_, player) => ({ car_list: stockOf(player).cars }));

on('GReqClanDrawingsDonate', ({ item_id, number, expire_time }, player) => {
  const clan = ownClan(player);
  const row = itemRow(item_id);
  // An id without a row is refused like an item that may not be donated. The lower limit matters
  // because earn multiplies by number.
  if (!row?.IsDonateClan || number < 1) refuse(REFUSED.unwanted);
  // A missing or zero expire_time stands for an item that does not expire, so it is stored as
  // FOREVER; stockOf would drop a zero as long expired.
  const stack = { item_id, number, expire_time: expire_time || FOREVER, is_clan: 0 };
  // The stack leaves the bag first, so that a refusal here would come before the warehouse or the
  // points have changed.
  takeStacks(player, [stack]);
  storeItems(clan, player, stack);
  earn(player, row, number);
  return {};
});

on('GReqCarClanDonate', ({ id }, player) => {
  const clan = ownClan(player);
  const car = heldCars(player).find((one) => one.id === id) ?? refuse('refused.noCar');
  // Without the second test a car could go round between clan and member and earn honour at each
  // donation.
  if (!carRow(car.car_id).IsDonateClan || car.receive_type === FROM_CLAN) refuse(REFUSED.unwanted);
  const own = carport(player);
  own.cars = own.cars.filter((one) => one.id !== id);
  // The exclusive mark holds a car's id, so it is cleared rather than left pointing at a car that
  // is gone.
  if (own.exclusive === id) own.exclusive = 0;
  storeCar(clan, player, car.car_id, car.expiry_time);
  earn(player, carRow(car.car_id));
  return {};
});

/**
 * An item without a row costs nothing here. The rivals' allotment skips such free items, while an
 * officer may still hand them out.
 */
const priceOf = ({ item_id }: BagItem): number => itemRow(item_id)?.GiveNeedPoint ?? 0;

/**
 * The charge comes first, so a recipient who is short of points stops the allotment while the
 * stack is still whole. A stack brought down to 0 stays in the list until the next stockOf drops
 * it. An officer who serves himself gets the goods and the log entry, but no reminder.
 */
function allot(officer: Player, recipient: Player, stack: BagItem, number: number): void {
  const { item_id, expire_time } = stack;
  charge(recipient, number * priceOf(stack));
  stack.number -= number;
  addStacks(recipient, [{ item_id, number, expire_time, is_clan: FROM_CLAN }]);
  writeLog(ownClan(officer), ClanDonationLogType.LOG_TYPE_ALLOT, officer, item_id, number, recipient);
  if (recipient === officer) return;
  remind(recipient, SecretaryType.RClanItems, [MsgRule.ItemID, item_id], number);
  tellChanged([recipient]);
}

on('GReqClanAllotItems', ({ rid, item_id, number, expire_time }, player) => {
  requireRight(player, ClanRight.Allot);
  // One item can lie in several stacks with different ends, so the id alone would not tell which
  // of them is meant.
  const stack = stockOf(player).items.find((one) => one.item_id === item_id && one.expire_time === expire_time);
  if (!stack || item_id === KEPT_ITEM || number < 1 || number > stack.number) refuse(REFUSED.gone);
  allot(player, fellowOf(player, rid), stack, number);
  return {};
});

on('GReqCarClanAllot', ({ id, rid }, player) => {
  const clan = requireRight(player, ClanRight.Allot);
  const [recipient, stock] = [fellowOf(player, rid), stockOf(player)];
  const { car_id, expiry_time } = stock.cars.find((car) => car.id === id) ?? refuse(REFUSED.gone);
  charge(recipient, carRow(car_id).GiveNeedPoint);
  // The car leaves the warehouse only after the charge has passed. It is matched by id, since two
  // cars may share a car_id.
  stock.cars = stock.cars.filter((car) => car.id !== id);
  // The warehouse keeps the moment of expiry, while parkCar is given the time that remains: an
  // expiry at second 10,000, allotted at second 4,000, gives 6,000. stockOf has dropped expired
  // cars, so this is above zero.
  parkCar(recipient, car_id, expiry_time - player.seconds, FROM_CLAN);
  writeLog(clan, ClanDonationLogType.LOG_TYPE_ALLOT, player, car_id, 1, recipient);
  return {};
});

// ── Rivals ───────────────────────────────────────────────────────────────────────────────────────────────────────

function giveItems(rival: Player, clan: Clan, dice: Dice): number {
  const { Key } = dice.pick(table('Item').filter((row) => row.IsDonateClan && (row.Key < 600 || row.Key > 9000)));
  // One gift in four expires, after some days between 3 and 9; the others last.
  const expire_time = dice.chance(0.25) ? rival.seconds + dice.between(3, 9) * DAY : FOREVER;
  storeItems(clan, rival, { item_id: Key, number: dice.between(1, 4), expire_time });
  return Key;
}

function giveCar(rival: Player, clan: Clan, dice: Dice): void {
  const { CarId, ExpiryTime } = dice.pick(table('Car').filter(({ IsDonateClan }) => IsDonateClan));
  // ExpiryTime is a length of time, so the current second is added to get the moment that the
  // warehouse stores.
  storeCar(clan, rival, CarId, rival.seconds + ExpiryTime);
}

share('clan-warehouse', [clanShare], (player, { kind, dice }) => {
  if (kind !== 'rival') return;
  const clan = ownClan(player);
  const item = giveItems(player, clan, dice);
  // A rival without office gives one item and is done. One in office also gives a car, and the log
  // gets an allotment to the last member in the list; that entry moves no stock and costs no
  // points.
  if (membership(player).position === ClanPosition.Member) return;
  giveCar(player, clan, dice);
  writeLog(clan, ClanDonationLogType.LOG_TYPE_ALLOT, player, item, 1, membersOf(player.world, clan).at(-1));
});

/** Who may not help himself is handed the dearest item that his points pay for. */
rivalsAct('clan-allotment', 10 * MINUTE, (_, player) => {
  const clan = findClan(player.world, membership(player).clan_id);
  const president = clan && presidentOf(player.world, clan);
  // Only a clan under a rival president hands things out by itself, and a player who holds the
  // allotting right is left to choose on his own.
  if (!president || kindOf(president) !== 'rival' || holdsRight(player, ClanRight.Allot)) return;
  const points = membership(player).distribute_point;
  // The price is held to the player's points, so the charge in allot cannot refuse. With 50 points
  // and prices of 20, 45 and 60 the item at 45 is chosen, which leaves 5. The sort works on a
  // filtered copy and leaves the stock in its order.
  const [dearest] = stockOf(player)
    .items.filter((stack) => stack.item_id !== KEPT_ITEM && priceOf(stack) > 0 && priceOf(stack) <= points)
    .sort((a, b) => priceOf(b) - priceOf(a));
  if (dearest) allot(president, player, dearest, 1);
});

rivalsAct('clan-warehouse', 5 * MINUTE, (_, player) => {
  const { world } = player;
  const clan = findClan(world, membership(player).clan_id);
  const givers = clan ? membersOf(world, clan).filter((member) => world.rivals.includes(member)) : [];
  if (!clan || !givers.length) return;
  const [giver, { items, cars }] = [world.dice.pick(givers), stockOf(player)];
  // With fewer than 4 cars there is one chance in five of a car. Otherwise an item is given if
  // there are fewer than 24 stacks, so a warehouse with both full gets nothing.
  if (cars.length < WELL_STOCKED.cars && world.dice.chance(0.2)) giveCar(giver, clan, world.dice);
  else if (items.length < WELL_STOCKED.items) giveItems(giver, clan, world.dice);
});
