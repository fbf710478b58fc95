/*
 * Describes how to bring the sea map and the travel window into the states worth looking at, and
 * how to compare what client and server know. A sample names the player it resembles, may arrange
 * that player's fleet beforehand, and opens its view through the game's own commands. The books
 * write both sides as lines of text in one format, so that equal records give equal lists.
 */
import type { StoredGoods } from '../../../data/schema/messages.d.ts';
import { type Boat, fleet, voyages, warehouse } from '../../../practice/trade/fleet.ts';
import { putFleetToSea } from '../../../practice/trade/underSail.ts';
import type { Books, Samples, Visitor } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';
import { TradeMapState } from '../tradeTypes.ts';

/**
 * Without a harbour the map chooses its own place to open on.
 */
async function openMap(game: Visitor, port_id?: number): Promise<void> {
  await game.open(lumo.TradeCommand.TRADE_MAP, { port_id });
  await game.wait(300);
}

/** The tycoon's fifth boat lies laden by the world's edge. */
async function chooseDestination(game: Visitor): Promise<void> {
  // The map has to be open first: the switch of state that follows acts on it.
  await openMap(game);
  const view_data = { boat_id: 5, port_id: 22 };
  await game.open(lumo.TradeCommand.TRADE_MAP_SWITCH_STATE, { map_state: TradeMapState.TRAVEL, view_data });
}

const wide = { m_pMapGroup: 'The sea is wider than the screen.' };
const ofTycoon = {
  like: 'tycoon',
  allow: {
    cut: wide,
    overlap: { m_pBoatTipsView: 'It sails over the harbours.' },
    untapped: { Group_Place: 'Harbours are all alike: tapped on the empty map.', m_pListView: 'Tapped there too.' },
  },
} as const;

/**
 * Spreading the tycoon's sample copies its allowances as one object, so they are spread again
 * here; otherwise the new entry would replace them all.
 */
const onTheDrawnMap = {
  ...ofTycoon,
  allow: { ...ofTycoon.allow, aged: { TradeMapView: 'Nobody gets so far before the map is drawn.' } },
};

export const samples: Samples = {
  TradeMapView: { ...ofTycoon, open: (game) => openMap(game, 25) },
  'TradeMapView.empty': { open: (game) => openMap(game), allow: { cut: wide } },
  'TradeMapView.sailing': { ...ofTycoon, arrange: (player) => putFleetToSea(player), open: (game) => openMap(game) },
  'TradeMapView.choosing': { ...onTheDrawnMap, open: chooseDestination },
  'TradeMapView.picker': {
    ...onTheDrawnMap,
    async open(game) {
      await openMap(game, 25);
      // Harbour 25 is certain to be in view only because the map was opened on it.
      await game.tap(game.view('TradeMapView').portInView(25)!.ImgGroup);
    },
  },
  PortTravelView: {
    like: 'tycoon',
    async open(game) {
      await chooseDestination(game);
      await game.open(lumo.TradeCommand.TRADE_TRAVEL, { boat_id: 5, port_id: 9 });
    },
  },
};

/**
 * The client keeps the number of voyages on the boat and the server keeps it apart, hence the
 * function. Sorting makes the order of the boats irrelevant; it goes by text, so 10 comes before
 * 2, but alike on both sides.
 */
const boatsIn = <Any extends Boat>(boats: readonly Any[], begunOf: (boat: Any) => number): string[] =>
  boats
    .map((boat) => {
      const { boat_id, goods_num, goods_id, goods_type, end_harbour, travel_time_end } = boat;
      return `${boat_id}: ${goods_num} of ${goods_id}/${goods_type}, to ${end_harbour} until ${travel_time_end}, voyage ${begunOf(boat)}`;
    })
    .sort();

/**
 * Only the goods are sorted, so the level stays the first line.
 */
const goodsIn = (level: number, list: readonly StoredGoods[]): string[] => [
  `level ${level}`,
  ...list.map((one) => `${one.number} of ${one.goods_id}/${one.type} at ${one.goods_price}`).sort(),
];

export const books: Books = {
  boats: {
    isOfWindow: true,
    client() {
      // An empty list gives undefined instead of an empty book, because it cannot be told from a
      // fleet that has not arrived yet.
      const boats = lumo.TradeData.GetMyBoatList();
      return boats.length ? boatsIn(boats, ({ travel_count }) => travel_count) : undefined;
    },
    // A boat without an entry has made no voyage, which must read as 0 to match the client.
    server: (player) => boatsIn(fleet(player).boats, ({ boat_id }) => voyages(player).of[boat_id] ?? 0),
  },
  warehouse: {
    isOfWindow: true,
    // An empty one looks like one that has not been told.
    client: () =>
      lumo.TradeData.store_list.length ? goodsIn(lumo.TradeData.store_level, lumo.TradeData.store_list) : undefined,
    server: (player) => goodsIn(warehouse(player).level, warehouse(player).list),
  },
};
