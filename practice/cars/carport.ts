/*
 * Keeps each player's cars, decides how many fit, and feeds them into sales, tasks, tax and the
 * role data. Cars from gifts and from the starting share both come in through parkCar, which
 * checks for room before it stores a car and tells the client. Expired cars stay in the stored
 * list, so whatever depends on cars still held has to read heldCars instead.
 */
import type { CarportCar } from '../../data/schema/messages.d.ts';
import { SalesAdditionType } from '../../src/shop/model/enums.ts';
import { exemptsFromTax } from '../company/holders.ts';
import {
  addsToRole,
  corner,
  dayOf,
  diceFor,
  FOREVER,
  gives,
  type Player,
  refuse,
  type Row,
  share,
  table,
} from '../kit/index.ts';
import { addsSales } from '../shop/figures.ts';
import { counts } from '../task/measures.ts';

const CARPORT_FULL = 34004;

/** `lucky` is the lucky car as the player was last told it. */
export const carport = corner('carport', () => ({ level: 1, exclusive: 0, lucky: 0, cars: [] as CarportCar[] }));

export const carRow = (id: number): Row<'Car'> =>
  table('Car').find(({ CarId }) => CarId === id) ?? refuse('refused.noCar');

export const heldCars = (player: Player): CarportCar[] =>
  carport(player).cars.filter(({ expiry_time }) => expiry_time >= player.seconds);

/**
 * The dice are seeded with the day, so repeated calls agree all day and for every player, with
 * nothing stored.
 */
export function luckyCarOf({ seconds }: Player): number {
  return diceFor('lucky-car', dayOf(seconds)).pick(table('Car').filter(({ CanBeLucky }) => CanBeLucky)).CarId;
}

export const placesFor = (player: Player): number =>
  table('CarportLevel').find(({ Level }) => Level === carport(player).level)?.MaxPackingNum ?? 0;

export function requireSpace(player: Player): void {
  if (heldCars(player).length >= placesFor(player)) refuse(CARPORT_FULL);
}

/** Without `seconds` the car is the company's for ever. `receive_type` is 1 for one that its clan has allotted. */
export function parkCar(player: Player, id: number, seconds?: number, receive_type = 0): void {
  requireSpace(player);
  // A `seconds` of 0 counts like none at all, and a long term is capped at FOREVER.
  const expiry_time = seconds ? Math.min(FOREVER, player.seconds + seconds) : FOREVER;
  const car = { id: player.world.newId(), car_id: carRow(id).CarId, expiry_time, receive_type };
  carport(player).cars.push(car);
  player.push('GResReceiveCarList', { car_list: [car] });
}

gives('car', (player, cars) => {
  for (const { id, num = 1, etime, time } of Object.values(cars)) {
    for (let parked = 0; parked < num; parked++) parkCar(player, id, etime ?? time);
  }
});

/**
 * Sums one class of car only: with additions of 5 and 3 at Luxury 0 and 10 at Luxury 1,
 * additionOf(0) gives 8 and additionOf(1) gives 10.
 */
const additionOf = (luxury: number) => (player: Player) =>
  heldCars(player)
    .map(({ car_id }) => carRow(car_id))
    .reduce((sum, { Luxury, Addition }) => sum + (Luxury === luxury ? Addition : 0), 0);

addsSales(SalesAdditionType.SAT_ROLE_CAR, additionOf(0));
addsSales(SalesAdditionType.SAT_ROLE_LUXURY_CAR, additionOf(1));
counts('carNum', (player) => heldCars(player).length);
exemptsFromTax((player) => carport(player).cars.some(({ car_id }) => car_id === carport(player).lucky));

addsToRole((player) => {
  const { level, exclusive } = carport(player);
  return { lucky_car_id: luckyCarOf(player), role_detail: { carport_level: level, exclusive_car_id: exclusive } };
});

export const carportShare = share('carport', [], (player, { kind, level, dice }) => {
  const own = carport(player);
  if (kind === 'tycoon') {
    // The level must rise before the cars are parked, since parkCar refuses once the places of the
    // current level are taken.
    own.level = 4;
    parkCar(player, 8);
    for (const id of [7, 6]) parkCar(player, id, carRow(id).ExpiryTime);
  } else if (kind === 'rival' && level >= 6) {
    // Better companies may draw higher ids: level 23 draws from 1 to 5, level 6 from 1 to 2. This
    // relies on car ids running from 1 without gaps.
    parkCar(player, dice.between(1, Math.min(table('Car').length, Math.ceil(level / 5))));
  }
  // This is the id of the parked car, not its `car_id`, and 0 when nothing was parked.
  own.exclusive = own.cars[0]?.id ?? 0;
});
