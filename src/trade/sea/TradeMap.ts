/*
 * Draws the fleet from the model and marks the harbours that suit a cargo. A refresh sets sail for
 * boats that are not yet under way here, picks one route to show and then fills the harbours; a
 * boat that arrives asks the view for the next refresh. Taps either go to the view or leave as
 * notifications. The second half rates harbours for the boat whose destination is being chosen,
 * from prices, load and freight, and both the marks and the search for the nearest good harbour
 * rest on that rating.
 */
import { Config } from '../../core/tables/Config.ts';
import { Utils } from '../../core/Utils.ts';
import { whereabouts } from '../../core/whereabouts.ts';
import { notify } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import { TouchEvent } from '../../engine/events.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { ConfigTradeCourseShortest } from '../ConfigTradeCourseShortest.ts';
import { TradeCommand } from '../TradeCommand.ts';
import { TradeData } from '../TradeData.ts';
import { type BoatRecord, TradeGoodsType, TradeMapState } from '../tradeTypes.ts';
import { estimatedFreight } from '../voyage.ts';
import { hotLevel } from './hotPorts.ts';
import { SeaDrawing } from './SeaDrawing.ts';
import type { TradeMapView } from './TradeMapView.ts';
import type { TradePort } from './TradePort.ts';

const [NO_BOAT_HERE, HERE_ALREADY] = [104081, 104582];
/** Where nothing pays, so many harbours that lose the least are marked. */
const BEST_OF_THE_BAD = 5;

/** By harbour: how well the cargo sells there. */
type HotPorts = Record<number, number>;

/** One copy of the trade's sea: the player's boats in their harbours and on their ways, and where a cargo sells. */
export class TradeMap extends SeaDrawing<TradeMapView> {
  /**
   * The type admits every number, but onCreate expects the skin to hold groups 1 to BOAT_MAX_NUM.
   */
  [boat: `Group_Boat${number}`]: Group;

  readonly BOAT_MAX_NUM = 6;
  /** Whose route and tips are shown; 0 for none. */
  m_iSelectBoatId = 0;
  /** By boat: whether it is sailing on this copy. */
  m_pBoatTweenList: Record<number, boolean> = {};
  /** A boat has sailed since the map opened. */
  isMoveAni = false;

  protected override usualSkin(): AnySkin {
    return lumo.TradeMapSkin;
  }

  override onCreate(): void {
    super.onCreate();
    for (let id = 1; id <= this.BOAT_MAX_NUM; id++) {
      const boat = Object.assign(this.getBoatView(id), { name: `boat_${id}`, visible: false });
      this.tap(boat, (event) => {
        // Otherwise the tap would go on to the map's own listener below, which hides the route
        // that this tap has just shown.
        event.stopPropagation();
        this.view.onShowBoatLineAndTips(id);
      });
    }
    for (const port of this.ports) this.tap(port.ImgGroup, () => this.onPortTap(port), { spring: true });
    this.listen(this, TouchEvent.TAP, () => this.view.hideBoatLineAndTips());
  }

  getBoatView(id: number): Group {
    return this[`Group_Boat${id}`];
  }

  /** The boat whose destination is being chosen. */
  private get boatToSend(): BoatRecord | undefined {
    // Without view data the lookup falls to id 0, which stands for no boat.
    return TradeData.boat_list[this.view.openViewData?.boat_id ?? 0];
  }

  /**
   * While a destination is being chosen, a tap sends the boat there. At other times the number of
   * boats in the harbour decides: two or more open the picker, one opens its details, none gives a
   * message.
   */
  private onPortTap({ index: port_id, boat_list }: TradePort): void {
    if (this.view.map_state === TradeMapState.TRAVEL) {
      const boat = this.boatToSend;
      // A boat in harbour lies where its last voyage ended, so end_harbour is its present berth.
      if (boat?.end_harbour === port_id) lumo.MessageTip.AddMessageError2Tag(HERE_ALREADY);
      else if (boat) notify(TradeCommand.TRADE_TRAVEL, { boat_id: boat.boat_id, port_id });
    } else if (boat_list.length > 1) this.view.showBoatSelectView(port_id, boat_list);
    else if (boat_list.length) notify(TradeCommand.TRADE_PORT_DETAIL, { boat_id: boat_list[0], port_id });
    else lumo.MessageTip.AddMessageInfo2Tag(NO_BOAT_HERE);
  }

  // ── Boats ──────────────────────────────────────────────────────────────────────────────────────────────────────

  /** Draws boats and harbours as the model has them. */
  refreshPortTips(): void {
    const sailing = TradeData.GetMyBoatList().filter((boat) => TradeData.isAtSea(boat) && TradeData.isHeld(boat));
    for (const boat of sailing) this.setSail(boat);
    const { isRenewing } = whereabouts;
    const chosen = isRenewing ? this.m_iSelectBoatId : this.view.doMovaAniBoatId;
    // With boats 2 and 5 at sea and boat 3 chosen, an ordinary refresh falls back to 5, the last
    // of them; while renewing, no route is shown, so that none opens unasked.
    const shown = sailing.find(({ boat_id }) => boat_id === chosen) ?? (isRenewing ? undefined : sailing.at(-1));
    // Forced, because the boat may be selected already and an unforced call would then hide its
    // route.
    if (shown) this.onShowBoatLineAndTips(shown.boat_id, true);
    else this.hideBoatLineAndTips();
    const berths = TradeData.GetPortBerthBoat();
    for (const port of this.ports) {
      // A harbour without an entry has no boats, and its old list must not stay behind.
      port.boat_list = berths[port.index]?.boat_list ?? [];
      port.onrefresh(port.index, port.boat_list.length, port.boat_list.at(-1));
      // Takes off the marks that showPortTravelState put on.
      port.showHot(0);
    }
  }

  private setSail({ boat_id, start_harbour, end_harbour, travel_time_start, travel_time_end }: BoatRecord): void {
    this.isMoveAni = true;
    // Refreshes come while boats are under way; a boat that is already moving keeps its course
    // instead of starting twice.
    if (this.m_pBoatTweenList[boat_id]) return;
    this.m_pBoatTweenList[boat_id] = true;
    const [whole, left] = [travel_time_end - travel_time_start, travel_time_end - Utils.getServerTime()];
    const path = this.getBoatPathPoints(start_harbour, end_harbour);
    const boat = this.getBoatView(boat_id);
    // A boat joins its path at the point that matches the time gone by. With 101 points, a voyage
    // of 400 and 100 left, that is floor(100 * 300 / 400) = 75, and the rest of the path takes the
    // 100 that remain.
    this.sail(boat, path, Math.floor(((path.length - 1) * (whole - left)) / whole), left, () => {
      boat.visible = false;
      // It still counts as sailing, so that the refresh does not send it off again.
      this.view.onrefresh();
      this.m_pBoatTweenList[boat_id] = false;
    });
  }

  /**
   * A boat that has landed stays hidden even when the others are shown again.
   */
  showMoveBoat(show: boolean): void {
    for (const [id, isSailing] of Object.entries(this.m_pBoatTweenList)) {
      this.getBoatView(Number(id)).visible = show && isSailing;
    }
  }

  doStartTravelAni(port: number, done?: () => unknown): void {
    // If this copy has no such harbour, done is not called.
    this.getPortView(port)?.doStartTravelAni(done);
  }

  /** Shows a boat's route and tips; for the boat that has them already it hides them, unless forced. */
  onShowBoatLineAndTips(id: number, force = false): void {
    const boat = TradeData.boat_list[id];
    // Worked out before the hiding below, which sets m_iSelectBoatId to 0 and would make each tap
    // look like a new choice.
    const show = force || id !== this.m_iSelectBoatId;
    this.hideBoatLineAndTips();
    if (!boat || !show) return;
    this.m_iSelectBoatId = id;
    this.moveTipsTo(this.getBoatView(id));
    this.showTravelLine(true, boat.start_harbour, boat.end_harbour);
    // The countdown in the tips may have hidden them when an earlier voyage ended.
    this.m_pBoatTipsView.visible = true;
    this.m_pBoatTipsView.onrefreshView(id);
  }

  hideBoatLineAndTips(onlyWhenSelected = true): void {
    // By default nothing is done when no boat is selected; pass false to clear lines and tips that
    // were drawn without a selection.
    if (this.m_iSelectBoatId || !onlyWhenSelected) this.hideLinesAndTips();
    this.m_iSelectBoatId = 0;
  }

  // ── Where to sell ──────────────────────────────────────────────────────────────────────────────────────────────

  showPortTravelState(berth: number): void {
    const levels = this.getHotPorts();
    for (const port of this.ports) {
      // The harbour where the boat lies is no destination, yet it can still bear a mark.
      if (port.index !== berth) port.setTravelState();
      // Without a rating the marks stay as they are; a harbour missing from the rating gets 0.
      if (levels) port.showHot(levels[port.index] ?? 0);
    }
  }

  /**
   * The way is measured from end_harbour, the boat's berth, so this holds for a boat that has
   * arrived.
   */
  getVoyageCcost({ boat_id, end_harbour, goods_num }: BoatRecord, port: number): number {
    const distance = ConfigTradeCourseShortest.getDistance(end_harbour, port);
    return estimatedFreight(Config.TradeBoat[boat_id], goods_num, distance);
  }

  /** Nothing for an empty boat, nor for goods that are newer than our tables. */
  getHotPorts(): HotPorts | undefined {
    const boat = this.boatToSend;
    const goods = boat && Config.TradeGoods[boat.goods_id];
    if (!goods) return undefined;
    const best = goods.SalePriceMax * boat.goods_num;
    const levels: HotPorts = {};
    const buyers: { port: number; profit: number }[] = [];
    for (const { harbour_id: port, list } of Object.values(TradeData.port_list)) {
      const cost = this.getVoyageCcost(boat, port);
      levels[port] = 0;
      for (const { type, goods_id, price } of list) {
        if (type !== TradeGoodsType.TGT_PURCHASE || goods_id !== boat.goods_id) continue;
        // Ten goods bought for 200 in all, sold at 30 with a freight of 50, bring 300 - 200 - 50 =
        // 50. With a highest price of 40, hotLevel weighs that against 400 - 50 = 350.
        const profit = price * boat.goods_num - boat.goods_cost - cost;
        // A level of 0 does not wipe out one that an earlier entry of the same harbour earned.
        levels[port] = hotLevel(profit, best - cost) || levels[port];
        // Losing sales are kept too, since the fallback below chooses among them.
        buyers.push({ port, profit });
      }
    }
    // If no harbour has a level above 0, the best buyers get level 1 over the zeros.
    return this.getHotsCount(levels) ? levels : { ...levels, ...this.getTopFiveHotPorts(buyers) };
  }

  getHotsCount(levels: HotPorts): number {
    return Object.values(levels).filter((level) => level > 0).length;
  }

  getTopFiveHotPorts(buyers: { port: number; profit: number }[]): HotPorts {
    // Sorts the caller's array in place, best first: -30, -10, -20 becomes -10, -20, -30. A
    // harbour listed twice takes two of the five places but yields one mark.
    buyers.sort((one, other) => other.profit - one.profit);
    return Object.fromEntries(buyers.slice(0, BEST_OF_THE_BAD).map(({ port }) => [port, 1]));
  }

  /** The marked harbour that is the cheapest to reach; 0 without any. */
  getNearHotPort(): number {
    let [nearest, least] = [0, Infinity];
    for (const [port, level] of Object.entries(this.getHotPorts() ?? {})) {
      // The assertion holds because without a boat there is no rating, and the loop does not run.
      const cost = this.getVoyageCcost(this.boatToSend!, Number(port));
      // At equal cost the later one wins, which is the higher harbour number, as number-like keys
      // come in ascending order.
      if (level > 0 && cost <= least) [nearest, least] = [Number(port), cost];
    }
    return nearest;
  }
}
