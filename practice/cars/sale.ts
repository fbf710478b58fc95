// The car auction: one car at a time, brought in when somebody looks. Every bidder's money stays held until the end.
import type { CarBid } from '../../data/schema/messages.d.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import {
  corner,
  dueInWorld,
  give,
  MoneyEvent,
  MsgRule,
  type Player,
  sendMail,
  settingIn,
  table,
  tried,
  type World,
} from '../kit/index.ts';
import { carRow } from './carport.ts';

const ON_SHOW = 20;
/** So long the result stays up. */
const KEPT = 10;

interface CarSale {
  car_id: number;
  start_time: number;
  /** The leader first. */
  bids: CarBid[];
  /** What each player has put down, by id. Rivals bid on their good name. */
  stakes: Record<number, number>;
  /** No rival goes higher. */
  limit: number;
}

export const showroom = corner('showroom', () => ({ sale: null as CarSale | null }));

const setting = (key: string): number => settingIn('System', key);

export const endOf = ({ start_time, bids }: CarSale): number =>
  Math.max(start_time + setting('Npc_Car_Bid_Limit_Time'), (bids[0]?.time ?? 0) + setting('Npc_Car_Fianl_Time'));

export function currentSale(world: World): CarSale {
  const room = showroom(world);
  if (room.sale && world.seconds < endOf(room.sale) + KEPT) return room.sale;
  const others = table('Car').filter(({ CarId }) => CarId !== room.sale?.car_id);
  const car = world.dice.pick(others, ({ SellRate }) => SellRate);
  const limit = world.dice.between(car.StartPersonalCash, car.MaxPersonalCash);
  room.sale = { car_id: car.CarId, start_time: world.seconds + ON_SHOW, bids: [], stakes: {}, limit };
  hammerFalls.at(world, endOf(room.sale), {});
  rivalsTurn.cancel(world);
  rivalsTurn.at(world, room.sale.start_time + world.dice.between(3, 8), {});
  return room.sale;
}

/** The first bid is the opening price, whatever it would add. */
export const priceAfter = (sale: CarSale, increase: number): number =>
  sale.bids.length ? sale.bids[0].price + increase : carRow(sale.car_id).StartPersonalCash;

export function bidOnCar(sale: CarSale, { role, world }: Player, price: number): void {
  sale.bids.unshift({ rid: role.rid, name: role.nick, price, time: world.seconds });
}

const rivalsTurn = dueInWorld('car-rival', (world) => {
  const { sale } = showroom(world);
  if (!sale || !world.isLively || world.seconds >= endOf(sale)) return;
  const price = priceAfter(sale, carRow(sale.car_id).AddPersonalCash * world.dice.between(1, 3));
  const others = world.rivals.filter(({ role }) => role.rid !== sale.bids[0]?.rid);
  if (price <= sale.limit) bidOnCar(sale, world.dice.pick(others), price);
  rivalsTurn.after(world, world.dice.between(5, 12), {});
});

const hammerFalls = dueInWorld('car-sold', (world) => {
  const { sale } = showroom(world);
  if (!sale) return;
  if (world.seconds < endOf(sale)) return hammerFalls.at(world, endOf(sale), {});
  for (const [rid, personalCash] of Object.entries(sale.stakes)) {
    const bidder = world.playerOf(Number(rid));
    if (!bidder) continue;
    const car = [MsgRule.CarId, sale.car_id] as const;
    if (sale.bids[0].rid === bidder.role.rid) {
      // Should the garage have filled up since the bid, the letter brings the car.
      const won = { car: [{ id: sale.car_id, etime: carRow(sale.car_id).ExpiryTime }] };
      const goods = tried(() => give(bidder, won, MoneyEvent.CarBidCost)) ? undefined : won;
      sendMail(bidder, SecretaryType.MCarBuySend, { detail: [personalCash, car], goods });
    } else {
      give(bidder, { personalCash }, MoneyEvent.CarBidReceive);
      sendMail(bidder, SecretaryType.RCarReturn, { detail: [car, personalCash] });
    }
  }
});
