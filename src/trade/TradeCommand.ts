/*
 * Gathers the commands of the sea trade in one class. Those made by answers with a handler open a
 * map, a tabbed panel or a small popup through UpManager; those made by note carry a message
 * between views that are already open, with the type of what they bring. The handlers read lumo
 * only when a command is run, so the views need not be loaded before this class.
 */
import { FeatureCommand } from '../core/FeatureCommand.ts';
import { note, text } from '../core/words.ts';
import type { Point } from '../engine/geometry.ts';
import { lumo } from '../lumo.ts';
import { BOAT_NAME, type BoatAtPort, type BoatRecord, PORT_NAME, type TradeMapState } from './tradeTypes.ts';
import { TradeUtil } from './TradeUtil.ts';

const [GOODS_TAB, STORE_TAB, SHOP_TAB] = [106201, 106301, 106001];
const [ENLARGE_TITLE, NOTICE_TITLE] = [106351, 720153];

/** Goods that fly from or to a point of the stage. */
export interface FlyingGoods {
  goods_pos: Point;
  goods_id: number;
}

/** The ways into the sea trade, and what its views tell each other. */
export class TradeCommand extends FeatureCommand {
  static readonly TRADE_MAP = this.answers('trade_map', (at: { port_id?: number } | false | undefined) => {
    // Turns false into undefined, so the map gets either a place to show or nothing.
    lumo.UpManager.popFullMainView('TradeMapView', '', at || undefined);
  });

  static readonly TRADE_PORT_DETAIL = this.answers('trade_port_detail', (berth: BoatAtPort) => {
    // Titles and views are matched by position, so the store has to be put in at the same place in
    // both lists. At the store's harbour there are three tabs with the store second; elsewhere
    // goods and shop remain. The panel opens on tab 0.
    const hasStore = berth.port_id === TradeUtil.GetStoreHarbour();
    const tabs = hasStore ? [GOODS_TAB, STORE_TAB, SHOP_TAB] : [GOODS_TAB, SHOP_TAB];
    const views = ['TradePortView', ...(hasStore ? (['TradeStoreDetail'] as const) : []), 'PortShopView'] as const;
    lumo.UpManager.tabView(text(PORT_NAME + berth.port_id), lumo.UpManager.tabTitles(tabs), views, 0, berth);
  });

  static readonly TRADE_BOAT_BUY = this.answers('trade_boat_buy', (asked: BoatRecord | undefined) => {
    // Without a boat in the request, the second entry of the boat list is offered. If that is
    // missing too, no popup opens.
    const boat = asked ?? lumo.TradeData.boat_list[1];
    // Name texts lie in a row by id: boat 2 is read from BOAT_NAME + 2, just as harbours are from
    // PORT_NAME.
    if (boat) lumo.UpManager.popSmallView(new lumo.TradeBuyBoat(boat), text(BOAT_NAME + boat.boat_id));
  });

  static readonly TRADE_STORE_UPGRADE = this.answers('trade_store_upgrade', () => {
    // Until the warehouse's list has come, there is no level to raise.
    if (lumo.TradeData.store_level) lumo.UpManager.popSmallView(new lumo.TradeStoreUpgrade(), text(ENLARGE_TITLE));
  });

  /** Has the map centre on a boat at sea. */
  static readonly TRADE_MAP_LOCATION = this.answers<number>('TRADE_MAP_LOCATION');

  static readonly TRADE_TRAVEL = this.answers('TRADE_TRAVEL', (voyage: BoatAtPort) => {
    lumo.UpManager.popSmallView(new lumo.PortTravelView(voyage), text(BOAT_NAME + voyage.boat_id));
  });

  static readonly TRADE_BOAT_SHIPCD = this.answers('TRADE_BOAT_SHIPCD', (boat: BoatRecord) => {
    lumo.UpManager.popSmallView(new lumo.TradeShipCDView(boat), text(NOTICE_TITLE));
  });

  // ── Heard by the sea map ───────────────────────────────────────────────────────────────────────────────────────

  static readonly TRADE_MAP_REFRESH = note('TRADE_MAP_REFRESH');
  static readonly TRADE_MAP_SHOW_PORTVIEW = note<BoatAtPort>('TRADE_MAP_SHOW_PORTVIEW');
  /**
   * State and berth travel in one message, so a listener has both when it switches.
   */
  static readonly TRADE_MAP_SWITCH_STATE = note<{ map_state: TradeMapState; view_data: BoatAtPort }>(
    'TRADE_MAP_SWITCH_STATE',
  );
  /** `goods_price` is what a unit has cost once the freight is paid. */
  static readonly TRADE_MAP_TRAVELSTART = note<BoatAtPort & { goods_price?: number }>('TRADE_MAP_TRAVELSTART');
  static readonly TRADE_MAP_BUYBOAT = note<{ boat_id: number }>('TRADE_MAP_BUYBOAT');
  static readonly TRADE_MAP_BLACK_POINT = note('TRADE_MAP_BLACK_POINT');
  static readonly REFRESH_TRADE_BOAT_STATE = note('REFRESH_TRADE_BOAT_STATE');

  // ── Heard by a harbour's tabs ──────────────────────────────────────────────────────────────────────────────────

  static readonly REFRESH_TRADE_PORT_DELIVERY = note('REFRESH_TRADE_PORT_DELIVERY');
  static readonly REFRESH_TRADE_STORE_DETAIL = note('REFRESH_TRADE_STORE_DETAIL');
  static readonly Anim_Buy_Goods = note<FlyingGoods>('Anim_Buy_Goods');
  static readonly Anim_Smuggling = note('Anim_Smuggling');
  static readonly Anim_Save_Goods = note<FlyingGoods>('Anim_Save_Goods');
}
