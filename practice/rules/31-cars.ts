/*
 * Handles the car auction and the player's carport. Opening and bidding work on the world's
 * current sale, whose stakes hold by rid the price each bidder last bid, so that a higher bid
 * costs only the difference. The carport requests read and change the player's own record, and
 * ownCar refuses a car he does not hold.
 */
import { RedPointType } from '../../src/boot/main/RedPointType.ts';
import { carport, carRow, heldCars, luckyCarOf, requireSpace } from '../cars/carport.ts';
import { bidOnCar, currentSale, endOf, priceAfter } from '../cars/sale.ts';
import { happened, isOpenTo, MoneyEvent, on, openingLevel, pay, type Player, refuse, table } from '../kit/index.ts';
import { clearRedPoint } from '../redPoints.ts';

declare module '../kit/happenings.ts' {
  interface Happenings {
    carAuctionTimes: object;
  }
}

const BIDS_SHOWN = 20;
const IN_GOLD = 1;

// bid_time is undefined before the first bid, and my_price until this player has bid.
on('GReqCarOpen', (_, player, world) => {
  clearRedPoint(player, RedPointType.Car);
  const sale = currentSale(world);
  const { car_id, start_time, bids, stakes } = sale;
  return {
    car_id,
    start_time,
    bid_time: bids[0]?.time,
    now_price: priceAfter(sale, 0),
    my_price: stakes[player.role.rid],
    round: bids.length,
    price_list: bids.slice(0, BIDS_SHOWN),
  };
});

on('GReqCarBid', ({ add_money }, player, world) => {
  if (!isOpenTo(player, 'Car')) refuse('refused.carLevel', openingLevel('Car'));
  const sale = currentSale(world);
  // The start second belongs to the sale, the end second does not.
  if (world.seconds < sale.start_time || world.seconds >= endOf(sale)) refuse('refused.noBidding');
  requireSpace(player);
  const step = carRow(sale.car_id).AddPersonalCash;
  // The first bid skips this test. Later ones must add a positive multiple of the step: with a
  // step of 500, 1000 passes and 750 does not.
  if (sale.bids.length && !(add_money > 0 && add_money % step === 0)) refuse('refused.oddBid');
  const { rid } = player.role;
  const price = priceAfter(sale, add_money);
  // The old stake has to be read before it is overwritten below. After a bid of 3000, a price of
  // 5000 costs 2000 more.
  pay(player, { personalCash: price - (sale.stakes[rid] ?? 0) }, MoneyEvent.CarBidCost);
  sale.stakes[rid] = price;
  bidOnCar(sale, player, price);
  happened(player, 'carAuctionTimes', {});
  return {};
});

// ── The carport ──

const ownCar = (player: Player, id: number) => heldCars(player).find((car) => car.id === id) ?? refuse('refused.noCar');

on('GReqCarportOpen', (_, player) => {
  // Object.assign writes the present cars and lucky car back into the carport record, so opening
  // it also refreshes it.
  const own = Object.assign(carport(player), { cars: heldCars(player), lucky: luckyCarOf(player) });
  return { exclusive_car: own.exclusive, lucky_car: own.lucky, car_list: own.cars };
});

on('GReqCarportUp', ({ money_type }, player) => {
  const level = ++carport(player).level;
  const next = table('CarportLevel').find(({ Level }) => Level === level) ?? refuse('refused.carportTop');
  if (money_type === IN_GOLD) pay(player, { gold: next.UpgradeNeedGold }, MoneyEvent.CarportUpGold);
  else pay(player, { silver: next.UpgradeNeedSilver }, MoneyEvent.CarportUpSilver);
  return {};
});

on('GReqCarAbandon', (request, player) => {
  const { id } = ownCar(player, request.id);
  const own = carport(player);
  own.cars = own.cars.filter((car) => car.id !== id);
  // 0 stands for no exclusive car; otherwise the id would point to a car that is gone.
  if (own.exclusive === id) own.exclusive = 0;
  return {};
});

on('GReqCarSetExclusive', ({ id }, player) => ({ id: (carport(player).exclusive = ownCar(player, id).id) }));
