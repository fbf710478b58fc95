/*
 * Plays the sea map against the practice server: trading, departures, refused and lost answers,
 * and the handling of the map by finger. A test starts a game of its own, mostly as the tycoon,
 * opens the map by command and then taps real views, comparing the client's records, the server's
 * and what is on the screen. Two tests need no game and check only that the practice harbours
 * offer worthwhile trade. Times and positions are exact, so the waits between steps are part of
 * what is tested.
 */
import { expect, test, vi } from 'vitest';
import { table } from '../../../practice/kit/index.ts';
import { warehouse } from '../../../practice/trade/fleet.ts';
import { harbourAt } from '../../../practice/trade/harbours.ts';
import { putFleetToSea } from '../../../practice/trade/underSail.ts';
import { play, type Playing } from '../../../tests/support/play.ts';
import { text } from '../../core/words.ts';
import { TouchInput } from '../../engine/display/TouchInput.ts';
import { lumo } from '../../lumo.ts';
import { TradeBoatState, TradeGoodsType, TradeMapState } from '../tradeTypes.ts';
import { chartedPorts, lanes, SEA_WIDTH } from './chart.ts';
import type { TradeMapView } from './TradeMapView.ts';

/**
 * The wait gives the map time to fill before its view is handed out; tests that provoke trouble
 * wait for its rows themselves.
 */
async function openMap(game: Playing, port_id?: number): Promise<TradeMapView> {
  await game.open(lumo.TradeCommand.TRADE_MAP, { port_id });
  await game.wait(200);
  return game.view(lumo.TradeMapView);
}

/** As the harbour's sail button does. */
function prepare(game: Playing, boat_id: number): Promise<unknown> {
  // A boat that lies in a harbour is found under the end of its last voyage, so that is where the
  // new one starts.
  const view_data = { boat_id, port_id: lumo.TradeData.boat_list[boat_id].end_harbour };
  return game.open(lumo.TradeCommand.TRADE_MAP_SWITCH_STATE, { map_state: TradeMapState.TRAVEL, view_data });
}

async function tapPort(game: Playing, view: TradeMapView, port: number): Promise<void> {
  // The harbour may be off the screen, where it could be neither found nor tapped, so the map
  // moves there first.
  view.location2Port(port);
  await game.tap(view.portInView(port)!.ImgGroup);
}

const setSail = (game: Playing): Promise<unknown> => game.tap(game.view(lumo.PortTravelView).m_pButton);
/**
 * The screen is 750 wide, so 375 is its middle; one unit is left for rounding.
 */
const isCentred = (view: TradeMapView, port: number): boolean =>
  Math.abs(view.portInView(port)!.centerPoint.x - 375) < 1;

test('every harbour sells something that a neighbour buys for more than it and its freight cost', () => {
  const { TransportCost } = table('TradeBoat')[0];
  for (const { id } of chartedPorts) {
    const goods = harbourAt(id, 0).list.filter(({ type }) => type === TradeGoodsType.TGT_SELLQUALITY);
    // The sum of a lane's harbours less this one is the neighbour: for lane 7-25 seen from 25, 7 +
    // 25 - 25 = 7. With a freight cost of 0.15 and a length of 400 the bid has to exceed the price
    // by more than 60.
    const pays = lanes
      .filter(({ ports }) => ports.includes(id))
      .some(({ ports: [one, other], length }) =>
        harbourAt(one + other - id, 0).list.some(
          (bid) =>
            bid.type === TradeGoodsType.TGT_PURCHASE &&
            goods.some(
              ({ goods_id, price }) => goods_id === bid.goods_id && bid.price > price + length * TransportCost,
            ),
        ),
      );
    expect(pays, `harbour ${id}`).toBe(true);
  }
});

test('whatever a harbour sells, another one in its view buys', () => {
  const offers = chartedPorts.map(({ id, x }) => ({ x, list: harbourAt(id, 0).list }));
  // Distance is measured the shorter way round the world. Harbours 1 and 17 lie at 110 and 1800,
  // which is 1690 apart on the chart but 246 over the edge, and so in view of each other.
  const isInView = (one: number, other: number): boolean => {
    const away = Math.abs(one - other);
    return Math.min(away, SEA_WIDTH - away) < 340;
  };
  // Collecting descriptions instead of a yes or no lets a failure name the goods and the harbour.
  // The index counts from 0, harbours from 1.
  const lonely = offers.flatMap(({ x, list }, n) => {
    const wanted = offers
      .filter((other) => isInView(x, other.x))
      .flatMap((other) => other.list.filter(({ type }) => type === TradeGoodsType.TGT_PURCHASE));
    return list
      .filter(
        ({ type, goods_id }) =>
          type !== TradeGoodsType.TGT_PURCHASE && !wanted.some((bid) => bid.goods_id === goods_id),
      )
      .map(({ goods_id }) => `goods ${goods_id} of harbour ${n + 1}`);
  });
  expect(lonely).toEqual([]);
});

test('a refused boat, lease, purchase or departure leaves the fleet as it was', async () => {
  const game = await play({ like: 'tycoon' });
  const { TradeData, TradeModule } = lumo;
  const view = await openMap(game);
  // A deep copy is needed because requests change these records in place.
  const before = structuredClone(TradeData.boat_list);
  const [offer] = TradeData.port_list[25].list;
  // The refusals are set before the first request, so that none of the four can succeed.
  for (const name of ['BuyBoat', 'ContinBuyBoat', 'BoatBuyGoods', 'BoatTravelStart'] as const)
    game.refuse(`GReqTrade${name}`);
  TradeData.ReqTradeBuyBoat(TradeData.boat_list[4], 2, 2000);
  await game.wait(50);
  TradeData.ReqTradeContinBuyBoat(TradeData.boat_list[2], 1, 30_000);
  await game.wait(50);
  TradeModule.ReqTradeBoatBuyGoods(1, offer.goods_id, offer.type, offer.price, 10);
  // The purchase shows in the hold at once, before any answer. This proves that there is something
  // for the refusal to take back.
  expect(TradeData.boat_list[1].goods_num).toBe(10);
  await prepare(game, 5);
  await tapPort(game, view, 9);
  await setSail(game);
  expect([TradeData.boat_list, TradeData.is_buy, TradeData.map_state]).toEqual([before, false, 0]);
  // The row comes back to life a little later than the records, so it is waited for.
  await game.until(() => view.getListBoatItem(5)!.isEnable);
});

test('a map that opens while a departure still waits for its answer takes taps on the boats', async () => {
  const game = await play({ like: 'tycoon' });
  const view = await openMap(game);
  // The answer never comes, so the departure is still pending when the map is closed and opened
  // again.
  game.lose('GReqTradeBoatTravelStart');
  await prepare(game, 5);
  await tapPort(game, view, 9);
  await setSail(game);
  lumo.UpManager.closeAll(false);
  await game.tap((await openMap(game)).getListBoatItem(1)!);
  expect(game.shows(lumo.TradePortView)).toBe(true);
});

test('cargo moves between boats and the warehouse alike on both sides, also when asked for at once', async () => {
  const game = await play({ like: 'tycoon' });
  const { TradeData, TradeModule } = lumo;
  await openMap(game);
  const [{ goods_id, type, goods_price }] = TradeData.store_list;
  // The second request goes out before the first is answered. Together the 80 pieces empty the
  // warehouse, so a client that reckoned from an outdated stock would end with a remainder.
  TradeModule.ReqTradeBoatLoadGoods(1, goods_id, type, 30);
  TradeModule.ReqTradeBoatLoadGoods(2, goods_id, type, 50);
  await game.wait(100);
  expect([TradeData.store_list, TradeData.boat_list[1].goods_num]).toEqual([[], 30]);
  expect(TradeData.boat_list[2]).toMatchObject({ goods_num: 50, goodsOriginalPrice: goods_price });
  TradeModule.ReqTradeBoatUnloadGoods(1, 30, goods_id, type);
  await game.wait(100);
  // After goods have come back the client's list must equal the server's own, entry by entry.
  expect(TradeData.store_list).toEqual(warehouse(game.player).list);
  // This answer finds the map closed and its records gone.
  game.hold('GReqTradeBoatUnloadGoods');
  // The answer is held until the map has been left, and released only then. It must neither fail
  // nor bring the boats back into the empty list.
  TradeModule.ReqTradeBoatUnloadGoods(2, 10, goods_id, type);
  await game.tap(game.view(lumo.TradeMapView).Img_Back);
  await game.release('GReqTradeBoatUnloadGoods');
  expect(TradeData.GetMyBoatList()).toEqual([]);
});

test('the last checks: voyages left, a hold that is not full, the hour, and the lease', async () => {
  // Nine minutes before midnight a voyage can run into the next day, which is what the second
  // question below is about.
  const game = await play({ like: 'tycoon', at: new Date(2026, 5, 10, 23, 51).getTime() });
  const view = await openMap(game);
  const boat = lumo.TradeData.boat_list[2];
  await prepare(game, 2);
  // A harbour without a market is a destination all the same.
  delete lumo.TradeData.port_list[10];
  await tapPort(game, view, 10);
  // Six voyages use up the day's allowance, so the departure ends in a toast.
  boat.travel_count = 6;
  await setSail(game);
  expect(game.toasts).toContain(text(104581));
  // Resetting the voyages lets the first check pass. A lease with 20 seconds left ends before the
  // boat could arrive, so the last check stops it.
  Object.assign(boat, { travel_count: 0, hold_time_end: lumo.Utils.getServerTime() + 20 });
  await setSail(game);
  // The questions come one after the other, and the pattern fixes their order: first the hold that
  // is not full, then midnight.
  expect([await game.confirm(), await game.confirm()].join()).toMatch(/没有装满.*零点/s);
  expect(game.read()).toContain(text(711101));
  // However far the checks get, nothing may have been sent to the server.
  expect(game.requests).not.toContain('GReqTradeBoatTravelStart');
});

test('the map opens on a boat that can sell, unless a harbour is named; new offers keep the friendliness', async () => {
  const game = await play({ like: 'tycoon' });
  let view = await openMap(game);
  // Boat 3 can sell at harbour 7, as the states further down show, so the map starts there.
  expect(isCentred(view, 7)).toBe(true);
  const { mapLevel } = lumo.ApplicationMediator.app();
  // The level below is veiled just as long as the map covers it.
  expect(mapLevel.veiled).toBe(true);
  await game.tap(view.Img_Close);
  expect(mapLevel.veiled).toBe(false);
  view = await openMap(game, 13);
  expect(isCentred(view, 13)).toBe(true);
  await tapPort(game, view, 13);
  expect(game.toasts).toContain(text(104081));
  const until = lumo.TradeData.port_update_time;
  // The skip passes the time at which the offers run out. The new ones arrive by a request, so the
  // later time has to be waited for.
  await game.skip({ seconds: 310 });
  await game.until(() => lumo.TradeData.port_update_time > until);
  expect(lumo.TradeData.port_list[25].friendly).toBe(260);

  const offers = structuredClone(lumo.TradeData.port_list[7]);
  const state = () => view.getListBoatItem(3)!.boat_state;
  expect(state()).toBe(TradeBoatState.CanSell);
  // Without offers nobody in harbour 7 buys the cargo, and the boat falls back from selling to
  // merely ready.
  await game.push('GResTradeHarbourList', { list: [{ ...offers, list: [] }], end_time: until });
  expect(state()).toBe(TradeBoatState.Ready);
  // Whatever changes the cargo, the badges follow.
  Object.assign(lumo.TradeData.port_list[7], offers);
  // The offers were put back into the record without any message, so the badge has to notice by
  // itself, which takes a moment.
  await game.until(() => state() === TradeBoatState.CanSell);
});

// In the first case the request for the harbours gets no answer, in the second the connection
// breaks while the map opens. Either way the rows can appear only after another request.
test.each([
  { trouble: 'silence', open: (game: Playing) => (game.lose('GReqTradeHarbourList'), openMap(game)) },
  { trouble: 'a broken line', open: (game: Playing) => game.breakLine(() => openMap(game)) },
])('after $trouble the map asks again, and news of one harbour change no other', async ({ open }) => {
  const game = await play({ like: 'tycoon' });
  await open(game);
  const view = game.view(lumo.TradeMapView);
  await game.until(() => view.getListBoatItem(1) !== null);
  const { port_list: ports } = lumo.TradeData;
  const count = Object.keys(ports).length;
  // The message names one harbour and gives neither friendliness nor offers. The old friendliness
  // of 260 stays, the missing offers become an empty list, and the number of harbours does not
  // change.
  await game.push('GResTradeHarbourList', { list: [{ harbour_id: 25 }] });
  expect([Object.keys(ports).length, ports[25].friendly, ports[25].list]).toEqual([count, 260, []]);
});

test("behind the smugglers' chart the sea map keeps its boats", async () => {
  const game = await play({ like: 'tycoon' });
  const view = await openMap(game);
  await game.open(lumo.BlackMarketCommand.CREATE_TRADEMAP);
  await game.wait(200);
  await game.tap(game.view(lumo.TradeBmMapView).Img_Back);
  // This is the view from before the other chart was opened: its rows must still be there and
  // still take taps.
  await game.tap(view.getListBoatItem(1)!);
  expect(game.shows(lumo.TradePortView)).toBe(true);
});

test('boats in one harbour fan out, and a finger beside them puts them away', async () => {
  const game = await play({ like: 'tycoon' });
  const view = await openMap(game);
  await tapPort(game, view, 25);
  // Places for boats that are not in this harbour remain as hidden children, so only the visible
  // ones are counted.
  const shown = view.BoatSelectView.Group_Boats.children.filter(({ visible }) => visible);
  expect(shown.map(({ name, x, y }) => [name, x, y]).join(' ')).toBe('1,0,114.5 2,229,114.5');
  // The point lies beside the boats, and the tap must both hide them and return the map to its
  // common state.
  await game.tap({ x: 100, y: 300 });
  expect([view.map_state, view.BoatSelectView.visible]).toEqual([TradeMapState.COMMON, false]);
});

test('a boat at sea is found from its row, and a tap on it hides and shows its route', async () => {
  const game = await play({ like: 'tycoon', given: (player) => putFleetToSea(player) });
  const view = await openMap(game);
  await game.tap(view.getListBoatItem(2)!.ContentGroup);
  // The sea is drawn in several copies side by side, each with its own boat 2. The one wanted has
  // its boat near the middle of the screen, where the tap on the row has brought it.
  const map = view.maps.find((copy) => Math.abs(copy.getBoatView(2).globalBounds.x - 375) < 100)!;
  const lines = (): string[] => map.Group_Line.children.filter(({ visible }) => visible).map(({ name }) => name);
  expect([lines(), game.read(map.m_pBoatTipsView)]).toEqual([['line_10-3'], expect.stringMatching(/珊瑚岛.*琥珀湾/s)]);
  // A lane is charted once, the smaller harbour first; the voyage from 10 to 3 must run through
  // the same points backwards.
  expect(map.getBoatPathPoints(10, 3)).toEqual(map.getBoatPathPoints(3, 10)!.reverse());
  // The route was already shown by the tap on the row, so the first tap on the boat hides it and
  // the second brings it back.
  await game.tap(map.getBoatView(2));
  expect(lines()).toEqual([]);
  await game.tap(map.getBoatView(2));
  expect(lines()).toEqual(['line_10-3']);
});

test('a boat sails straight where the chart lacks a leg of its route', async () => {
  const game = await play({ like: 'tycoon' });
  const { m_pMap0 } = await openMap(game);
  // The chart has no lane 3-20, so a course that consists of this leg alone forces the straight
  // way.
  vi.spyOn(lumo.ConfigTradeCourseShortest, 'getCourselist').mockReturnValue([['3', '20', '500']]);
  // Sampled points stop short of the end, so the last is only required to lie within 20 of the
  // harbour, while the first must be the harbour itself.
  const [path, ports] = [m_pMap0.getBoatPathPoints(3, 20), [3, 20].map((id) => m_pMap0.getPortView(id)!.bezierPoint)];
  expect([path[0], Math.hypot(path.at(-1)!.x - ports[1].x, path.at(-1)!.y - ports[1].y) < 20]).toEqual([
    ports[0],
    true,
  ]);
});

test.each([1000, 1334, 1800])(
  'at a height of %i painting and harbours cover the screen wherever it is',
  async (high) => {
    const game = await play();
    await game.resize(high);
    const view = await openMap(game);
    // A scale of 0 is asked for to get the smallest one allowed, at which the 1334 of the sea just
    // fill the height.
    view.mapScaleTo(0, { x: 0, y: 0 });
    expect(view.scale * 1334).toBeCloseTo(view.height);
    const tiles = view.m_pMapGroup.children.slice(0, 6);
    // The range of 10000 goes round the world about five times, and steps of 97 bring the seams to
    // many different places on the screen.
    for (let x = -5000; x < 5000; x += 97) {
      view.setMapPosition(x, -300);
      for (const point of [1, 375, 749]) {
        const tile = tiles.filter((one) => one.visible && one.hitTestPoint(point, 10));
        const copy = view.maps.find((one) => one.hitTestPoint(point, 10))!;
        const half = copy.globalToLocal(point, 10).x < SEA_WIDTH / 2 ? view.m_pBackground1 : view.m_pBackground2;
        // Comparing with a list of one also proves that exactly one tile lies under the point: a
        // hole would give an empty list, an overlap two entries.
        expect(tile.map((one) => (one as typeof half)!.texture === half!.texture)).toEqual([true]);
      }
    }
  },
);

test('the map follows a finger and glides on, zooms between two, and stays put under the list', async () => {
  const game = await play();
  const view = await openMap(game);
  // Touches are fed in directly because two fingers and single moves have to be controlled one by
  // one.
  const fingers = new TouchInput(view.stage!);
  const { x } = view.getMapPosition();
  await game.drag(view.getListBoatItem(1)!.ContentGroup, { by: { x: 300 } });
  // A drag that begins on the list belongs to the list, so the map must not have moved at all.
  expect(view.getMapPosition().x).toBe(x);

  const home = view.portInView(25)!.centerPoint;
  fingers.begin(1, home.x, home.y);
  fingers.move(1, home.x - 100, home.y - 50);
  await game.wait(20);
  fingers.end(1, home.x - 100, home.y - 50);
  // The map follows the finger sideways by 100, but the 50 upwards are lost: y stays at 0.
  expect(view.getMapPosition()).toEqual({ x: x - 100, y: 0 });
  await game.wait(400);
  // A finger that covered 100 in about 20 ms lets the map glide some 395 further. The precision of
  // -1 allows less than 5 either way.
  expect(view.getMapPosition().x).toBeCloseTo(x - 100 - 3000 / 7.6, -1);
  // The drag began on a harbour. No toast shows that it did not count as a tap there, and the
  // children take touches again once the glide is over.
  expect([game.toasts, view.touchChildren]).toEqual([[], true]);
  const before = view.getMapPosition().x;
  await game.swipe({ x: 300, y: 600 }, { x: 208 }, { takes: 1300, busy: 150 });
  // After a slow swipe of 208 the map may glide only a little, to about 224 in all.
  expect(Math.abs(view.getMapPosition().x - before - 224)).toBeLessThanOrEqual(16);

  const between = view.convertToNodeSpace(350, 600);
  fingers.begin(1, 300, 600);
  fingers.begin(2, 400, 600);
  // Each move raises the scale by 0.1 at most, so even a thousandth of a unit is enough to take
  // the next step towards the wide spread. The fourth move changes nothing, as 1.30 is the limit.
  const scales = [490, 490.001, 490, 490.001].map((to) => (fingers.move(2, to, 600), view.scale.toFixed(2)));
  expect(scales).toEqual(['1.10', '1.20', '1.30', '1.30']);
  // The spot midway between the fingers, at 350, must stay under them while the map grows.
  expect(view.convertToNodeSpace(350, 600).x).toBeCloseTo(between.x, -1);
  fingers.end(2, 490, 600);
  // After a zoom the finger that is left must not drag the map, or it would jump as soon as the
  // other is lifted.
  const still = view.getMapPosition();
  fingers.move(1, 100, 600);
  fingers.end(1, 100, 600);
  expect(view.getMapPosition()).toEqual(still);
});
