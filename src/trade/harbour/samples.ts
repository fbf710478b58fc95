import type { Player } from '../../../practice/kit/index.ts';
import { boatOf, cargoFrom, warehouse } from '../../../practice/trade/fleet.ts';
import type { Samples, Visitor } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

const boat = (id: number) => lumo.TradeData.boat_list[id];

const atBerth =
  (boat_id: number, tab = 0) =>
  async (game: Visitor): Promise<void> => {
    await game.open(lumo.TradeCommand.TRADE_MAP);
    await game.open(lumo.TradeCommand.TRADE_PORT_DETAIL, { boat_id, port_id: boat(boat_id).end_harbour });
    if (tab) lumo.UpManager.currentTagPanal?.selectTab(tab);
  };

const inShipyard =
  (id: number) =>
  async (game: Visitor): Promise<void> => {
    await game.open(lumo.TradeCommand.TRADE_MAP);
    await game.open(lumo.TradeCommand.TRADE_BOAT_BUY, boat(id));
  };

const laden = (player: Player): void => void Object.assign(boatOf(player, 2), cargoFrom(player, 25, 2));

export const samples: Samples = {
  TradePortView: { like: 'tycoon', open: atBerth(1) },
  'TradePortView.wanted': { like: 'tycoon', open: atBerth(3) },
  TradeStoreDetail: { like: 'tycoon', arrange: laden, open: atBerth(2, 1) },
  'TradeStoreDetail.empty': {
    like: 'tycoon',
    arrange: (player) => void (warehouse(player).list = []),
    open: atBerth(1, 1),
  },
  TradeStoreUpgrade: {
    like: 'tycoon',
    async open(game) {
      await atBerth(1, 1)(game);
      await game.open(lumo.TradeCommand.TRADE_STORE_UPGRADE);
    },
  },
  PortShopView: { like: 'tycoon', open: atBerth(1, 2) },
  'PortShopView.empty': { like: 'tycoon', open: atBerth(3, 1) },
  TradeBuyBoat: inShipyard(1),
  'TradeBuyBoat.lease': { like: 'tycoon', open: inShipyard(4) },
  'TradeBuyBoat.renewal': { like: 'tycoon', open: inShipyard(2) },
  'TradeBuyBoat.vip': inShipyard(6),
  TradeShipCDView: {
    like: 'tycoon',
    arrange: (player) => void (boatOf(player, 1).supply_time_end = player.seconds + 900),
    async open(game) {
      await atBerth(1)(game);
      await game.tap(game.view('TradePortView').m_pButton);
    },
  },
};
