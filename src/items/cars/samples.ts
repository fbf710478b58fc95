import { carport, carRow, parkCar } from '../../../practice/cars/carport.ts';
import { bidOnCar, currentSale, priceAfter } from '../../../practice/cars/sale.ts';
import type { Player, World } from '../../../practice/kit/index.ts';
import type { Samples, Visitor } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

function bidding(_: Player, world: World): void {
  const sale = Object.assign(currentSale(world), { car_id: 6 });
  world.moveClock(25);
  for (const rival of world.rivals.slice(0, 5)) bidOnCar(sale, rival, priceAfter(sale, carRow(6).AddPersonalCash));
}

/** The screen opens only on the server's answer. */
async function auction(game: Visitor): Promise<void> {
  await game.open(lumo.CarCommand.CAR_OPEN);
  for (let n = 0; n < 100 && !game.find('CarMainView'); n++) await game.wait(50);
}

const garage = (game: Visitor) => game.open(lumo.RoleCommand.ROLE_CARINFO);

async function record(game: Visitor): Promise<void> {
  await auction(game);
  await game.tap(game.view('CarMainView').logCard);
}

const ofItsHour = { aged: { contentList: 'It tells of the auction that ran when it was opened.' } };

export const samples: Samples = {
  CarMainView: {
    arrange: bidding,
    open: auction,
    polls: 'GReqCarOpen',
    allow: { once: { ToPrice: 'It takes one press a second.' } },
  },
  'CarMainView.onShow': { open: auction, polls: 'GReqCarOpen' },
  CarRecordView: { arrange: bidding, open: record, allow: ofItsHour },
  'CarRecordView.empty': { open: record, allow: ofItsHour },
  RoleCarView: { like: 'tycoon', open: garage },
  'RoleCarView.empty': garage,
  'RoleCarView.top': {
    arrange(player) {
      carport(player).level = 6;
      for (const id of [1, 2, 3, 4, 5]) parkCar(player, id, carRow(id).ExpiryTime);
    },
    open: garage,
  },
};
