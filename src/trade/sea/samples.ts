import { putFleetToSea } from '../../../practice/trade/underSail.ts';
import type { Samples, Visitor } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';
import { TradeMapState } from '../tradeTypes.ts';

async function openMap(game: Visitor, port_id?: number): Promise<void> {
  await game.open(lumo.TradeCommand.TRADE_MAP, { port_id });
  await game.wait(300);
}

/** The tycoon's fifth boat lies laden by the world's edge. */
async function chooseDestination(game: Visitor): Promise<void> {
  await openMap(game);
  const view_data = { boat_id: 5, port_id: 22 };
  await game.open(lumo.TradeCommand.TRADE_MAP_SWITCH_STATE, { map_state: TradeMapState.TRAVEL, view_data });
}

export const samples: Samples = {
  TradeMapView: { like: 'tycoon', open: (game) => openMap(game, 25) },
  'TradeMapView.empty': (game) => openMap(game),
  'TradeMapView.sailing': { like: 'tycoon', arrange: (player) => putFleetToSea(player), open: (game) => openMap(game) },
  'TradeMapView.choosing': { like: 'tycoon', open: chooseDestination },
  'TradeMapView.picker': {
    like: 'tycoon',
    async open(game) {
      await openMap(game, 25);
      await game.tap(game.view('TradeMapView').portInView(25)!.ImgGroup);
    },
  },
  'TradeMapView.bought': {
    like: 'tycoon',
    async open(game) {
      await openMap(game);
      await game.open(lumo.TradeCommand.TRADE_MAP_BUYBOAT, { boat_id: 5 });
      await game.wait(700);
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
