/*
 * Plays the car auction and the carport through their screens against a practice world, and checks
 * both what the player sees and what the world holds. Most tests start a game, open a view by its
 * command, move the clock and then tap. Time matters throughout: a sale has to have started before
 * a bid counts, and its end is worked out from the sale itself. Rivals bid when a test makes them,
 * so the order of bids is known.
 */
import { expect, test } from 'vitest';
import { carport, heldCars, luckyCarOf, parkCar } from '../../../practice/cars/carport.ts';
import { bidOnCar, currentSale, endOf, priceAfter } from '../../../practice/cars/sale.ts';
import { dividendTaxOf } from '../../../practice/company/holders.ts';
import { claimMail, give, hasGoods, inbox, MoneyEvent } from '../../../practice/kit/index.ts';
import { play } from '../../../tests/support/play.ts';
import { SecretaryType } from '../../core/shared/SecretaryType.ts';
import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { GResCarOpen } from '../../net/messages.ts';
import { CarAuctionLog } from './CarAuctionLog.ts';
import type { RoleCarItem } from './RoleCarItem.ts';

// Covers the whole way: the empty place, a bid before the start, a rival's lead, two bids of the
// player's, and the car in the carport.
test('from an empty place to the auction, where a car is won against a rival', async () => {
  const game = await play({ manners: '' });
  const { player, world } = game;
  const [money, income] = [player.role.personal_cash, Number(lumo.ShopData.ExpIncome)];
  await game.open(lumo.RoleCommand.ROLE_CARINFO);
  await game.tap(game.row<RoleCarItem>(game.view(lumo.RoleCarView).CarGroup.list, 0).AddBtn);
  const view = game.view(lumo.CarMainView);
  const sale = currentSale(world);
  const { StartPersonalCash, AddPersonalCash } = lumo.Config.Car[sale.car_id]!;
  // Too early on purpose: the button is grey by now but still answers with the message.
  await game.tap(view.ToPrice);
  expect(game.toasts).toContain(text(722094));

  // So late that each bid holds the auction open.
  await game.skip({ seconds: endOf(sale) - world.seconds - 10 });
  bidOnCar(sale, world.rivals[0], priceAfter(sale, 0));
  await game.until(() => view.HasPer.visible);
  await game.tap(view.ToPrice);
  await game.confirm();
  // A second press within a second of the first would be dropped.
  await game.wait(1000);
  // A raise of one's own asks nothing, and costs only the difference.
  await game.tap(view.ToPrice);
  // The rival opens at the starting price, the player goes one step over him and then one over
  // himself. With 5000 and a step of 500, 6000 is gone. Being in the lead greys the button.
  expect([player.role.personal_cash, view.ToPrice.gray]).toEqual([
    money - StartPersonalCash - 2 * AddPersonalCash,
    true,
  ]);

  // The end is asked for again, because the late bids have moved it.
  await game.skip({ seconds: endOf(sale) - world.seconds });
  await game.until(() => view.NoPer.visible);
  expect(view.NoPer.text).toContain(player.role.nick);
  // The news does not lie on the bids.
  expect(view.NoPer.localToGlobal(0, view.NoPer.height).y).toBeLessThanOrEqual(view.DetailTip1.localToGlobal(0, 0).y);
  const [letter] = inbox(player).mails;
  // The letter carries no goods, since the car went straight to the carport.
  expect([letter.type, hasGoods(letter)]).toEqual([SecretaryType.MCarBuySend, false]);
  expect(lumo.RoleData.CarData).toMatchObject([{ car_id: sale.car_id }]);
  expect(Number(lumo.ShopData.ExpIncome)).toBeGreaterThan(income);
});

// There is room when the bid is made; the two cars that fill the places come before the end of the
// sale.
test('a car that finds the garage full waits in its letter', async () => {
  const game = await play();
  const { player, world } = game;
  await game.open(lumo.CarCommand.CAR_OPEN);
  const sale = currentSale(world);
  // Goes past the start, without which the bid would be turned away.
  await game.skip({ seconds: 21 });
  await game.tap(game.view(lumo.CarMainView).ToPrice);
  world.act(() => [7, 8].forEach((id) => parkCar(player, id)));
  await game.skip({ seconds: endOf(sale) - world.seconds });
  const [letter] = inbox(player).mails;
  // The places are cleared first, so that the car can be taken out of the letter.
  carport(player).cars = [];
  world.act(() => claimMail(player, letter));
  expect(heldCars(player)).toMatchObject([{ car_id: sale.car_id }]);
});

// One car already stands there, so a gift of two fails as a whole; in the emptied carport the same
// gift fits.
test('two cars of one kind want two places', async () => {
  const { player, world } = await play();
  const claim = () => world.act(() => give(player, { car: [{ id: 7, num: 2 }] }, MoneyEvent.TaskAward));
  world.act(() => parkCar(player, 3));
  expect(claim).toThrow('34004');
  carport(player).cars = [];
  claim();
  expect(heldCars(player)).toMatchObject([{ car_id: 7 }, { car_id: 7 }]);
});

test('whoever is outbid has the money back at the end', async () => {
  // While a slow line is waited for, the hammer would fall before anybody bids more.
  const game = await play({ manners: '' });
  const { player, world } = game;
  const money = player.role.personal_cash;
  await game.open(lumo.CarCommand.CAR_OPEN);
  const sale = currentSale(world);
  await game.skip({ seconds: 21 });
  await game.tap(game.view(lumo.CarMainView).ToPrice);
  // The stake leaves the purse with the bid, not at the end of the sale.
  expect(player.role.personal_cash).toBeLessThan(money);
  // The money has to come back without the auction screen being open.
  await game.close();
  sale.limit = Infinity;
  // Rivals bid only during this stretch; after it the sale is left to run out.
  world.isLively = true;
  await game.skip({ seconds: 15 });
  world.isLively = false;
  await game.skip({ minutes: 3 });
  // The purse holds exactly what it did before the bid, and no car has come.
  expect([lumo.RoleData.PersonalCash, heldCars(player)]).toEqual([money, []]);
  expect(inbox(player).mails.some(({ type }) => type === SecretaryType.RCarReturn)).toBe(true);
});

// The question about the first car is left open until the second one is on sale.
test('a bid that is confirmed too late does not go to the next car', async () => {
  const game = await play();
  const { world } = game;
  await game.open(lumo.CarCommand.CAR_OPEN);
  const [view, sale] = [game.view(lumo.CarMainView), currentSale(world)];
  await game.skip({ seconds: 21 });
  bidOnCar(sale, world.rivals[0], priceAfter(sale, 0));
  await game.until(() => view.HasPer.visible);
  await game.tap(view.ToPrice);
  await game.skip({ seconds: endOf(sale) - world.seconds + 10 });
  // The opening price shows again only when the view has taken in a sale without bids, which here
  // is the next car.
  await game.until(() => view.StageGroup.visible);
  // The next sale is open for bids by now, so the empty list of bids is not owed to an early
  // start.
  await game.skip({ seconds: 21 });
  await game.confirm();
  expect([game.toasts.at(-1), currentSale(world).bids]).toEqual([text('car.gone'), []]);
});

// The slider's 50 steps are left over from the first car and must not count while the slider is
// hidden.
test('an opening bid does not go as far over a quicker rival as was chosen for the car before', async () => {
  const game = await play();
  const { player, world } = game;
  await game.open(lumo.CarCommand.CAR_OPEN);
  const [view, sale] = [game.view(lumo.CarMainView), currentSale(world)];
  await game.skip({ seconds: 21 });
  bidOnCar(sale, world.rivals[0], priceAfter(sale, 0));
  await game.until(() => view.SliderBuy.visible);
  view.SliderBuy.setValue(50, true);
  await game.skip({ seconds: endOf(sale) - world.seconds + 10 });
  await game.until(() => view.StageGroup.visible);
  await game.skip({ seconds: 21 });
  const next = currentSale(world);
  const { StartPersonalCash, AddPersonalCash } = lumo.Config.Car[next.car_id]!;
  // With the answers held back the view does not learn of the rival's bid and still takes the
  // player's for the opening one.
  game.hold('GReqCarOpen');
  bidOnCar(next, world.rivals[0], priceAfter(next, 0));
  await game.tap(view.ToPrice);
  // One step over the rival and no more: with 5000 and a step of 500 the stake is 5500, where 50
  // steps would have made 30000.
  expect(next.stakes[player.role.rid]).toBe(StartPersonalCash + AddPersonalCash);
});

// Each dot is lit by a pushed message first, so that its going out is due to the visit.
test.each([
  ['Car', 'car_open'],
  ['Auction', 'auction_silver'],
] as const)('the dot of the entry "%s" goes out on a visit', async (dot, wayIn) => {
  const game = await play();
  const isLit = (): boolean => lumo.RedPointType[dot] in lumo.RedPoint.data;
  await game.push('GResRedPointInfo', { red_point_type: lumo.RedPointType[dot], red_point_id: 0 });
  expect(isLit()).toBe(true);
  await game.open(wayIn);
  expect(isLit()).toBe(false);
});

test('a reward tells what its car adds', async () => {
  await play();
  expect(lumo.IconHelper.getCarDesc(8)).toContain('+8%');
});

test('a lucky car that is no longer on auction opens nothing', async () => {
  const game = await play();
  // One more than the car on sale, so the wish cannot be met.
  lumo.CarModule.luckCarId = currentSale(game.world).car_id + 1;
  notify(lumo.CarCommand.CAR_OPEN);
  await game.wait(500);
  expect([game.shows(lumo.CarMainView), game.toasts]).toEqual([false, [text(710134)]]);

  // A way in that failed is forgotten.
  lumo.CarModule.luckCarId = currentSale(game.world).car_id + 1;
  // The refused request has to clear the wish as well; otherwise the next opening, which wishes
  // for no car, would be turned away too.
  game.refuse('GReqCarOpen');
  notify(lumo.CarCommand.CAR_OPEN);
  await game.wait(500);
  await game.open(lumo.CarCommand.CAR_OPEN);
  expect(game.shows(lumo.CarMainView)).toBe(true);
});

// The wait outlasts the request, whose failure takes back the wish for the screen. The answer
// released afterwards may refresh, but not open.
test('an auction that is answered very late does not come over another window', async () => {
  const game = await play();
  game.hold('GReqCarOpen');
  notify(lumo.CarCommand.CAR_OPEN);
  await game.wait(11_000);
  await game.open(lumo.ChatCommand.CHAT);
  await game.release('GReqCarOpen');
  await game.wait();
  expect(game.shows(lumo.CarMainView)).toBe(false);
});

test('the log counts down, and marks the opening and the end', async () => {
  await play();
  const now = lumo.Utils.getServerTime();
  // The figures fit an end 120 seconds after the start or 15 after the last bid, whichever is
  // later. Started 115 ago with a bid 5 ago, that leaves the larger of 5 and 10. The rounds run
  // from newest to oldest; with 20 bids the opening is missing.
  const cases: [started: number, lastBid: number, bids: number, left: number, rounds: number[]][] = [
    [-20, 0, 0, 20, []],
    [115, 5, 1, 10, [1, -99]],
    [120, 0, 0, 0, [-101, -99]],
    [120, 60, 1, 0, [-100, 1, -99]],
    [130, 15, 1, 0, [-100, 1, -99]],
    [60, 1, 20, 60, Array(20).fill(1)],
  ];
  for (const [started, lastBid, bids, left, rounds] of cases) {
    const log = new CarAuctionLog();
    const price_list = Array(bids).fill({ name: 'A' });
    // Without bids the bid time is 0, so the start alone decides the end.
    log.follow({
      car_id: 1,
      start_time: now - started,
      bid_time: bids && now - lastBid,
      round: 1,
      price_list,
    } as GResCarOpen);
    expect([log.secondsLeft, log.entries.map(({ round }) => round)]).toEqual([left, rounds]);
    // The opening is the oldest entry and carries the start of the sale, not the time of the
    // answer.
    if (rounds.includes(-99)) expect(log.entries.at(-1)?.time).toBe(now - started);
  }
});

// Two cars fill the carport at the outset, the lucky one in the first row.
test('a full carport bars bidding until it is extended; cars are chosen and given up', async () => {
  const game = await play({ given: (player) => [luckyCarOf(player), 8].forEach((id) => parkCar(player, id)) });
  const { player } = game;
  await game.open(lumo.CarCommand.CAR_OPEN);
  // Instead of bidding, the tap offers the way to the carport, and the consent opens it.
  await game.tap(game.view(lumo.CarMainView).ToPrice);
  await game.confirm();
  const view = game.view(lumo.RoleCarView);
  expect([view.HasLuckyCar.text, dividendTaxOf(player)]).toEqual([text(118307), 0]);
  await game.tap(view.SilverBtn);
  await game.confirm();
  // The upgrade adds one place to the two that are taken.
  expect([view.CarGroup.items.length, lumo.CarModule.getRemainPackingNum()]).toEqual([3, 1]);

  await game.tap(game.row<RoleCarItem>(view.CarGroup.list, 1).SpecialCarButton);
  await game.confirm();
  // The choice is kept by the id of the single car, not by its kind.
  expect(carport(player).exclusive).toBe(heldCars(player)[1].id);
  await game.tap(game.row<RoleCarItem>(view.CarGroup.list, 0).CloseBtn);
  await game.confirm();
  // The car that is left moves up into the first row, and the free places follow it.
  expect(view.CarGroup.items.map(({ car }) => car?.car_id)).toEqual([8, undefined, undefined]);
  expect(dividendTaxOf(player)).toBeGreaterThan(0);
});

// The answers are lost on the way, yet after the wait the view shows the new state.
test('an extension and the choice of a car show although their answers are lost', async () => {
  const game = await play({ given: (player) => parkCar(player, 8) });
  await game.open(lumo.RoleCommand.ROLE_CARINFO);
  const view = game.view(lumo.RoleCarView);
  // Noted before the upgrade, as only growth is checked and not a fixed number.
  const places = view.CarGroup.items.length;
  game.loseAnswer('GReqCarSetExclusive');
  await game.tap(game.row<RoleCarItem>(view.CarGroup.list, 0).SpecialCarButton);
  await game.confirm();
  await game.wait(11_000);
  expect(game.row<RoleCarItem>(view.CarGroup.list, 0).imgSpecial.source).toBe('FMainRole_SpecialCar_png');

  game.loseAnswer('GReqCarportUp');
  await game.tap(view.SilverBtn);
  await game.confirm();
  await game.wait(11_000);
  expect(view.CarGroup.items.length).toBeGreaterThan(places);
});
